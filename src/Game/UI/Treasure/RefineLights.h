#pragma once

class Node;

// Lights so many of the ten stars "btn_refine_1" to "btn_refine_10".
void lightRefinements(Node &in, int refined);
