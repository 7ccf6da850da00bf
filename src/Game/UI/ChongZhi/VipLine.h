#pragma once

class Node;

// The player's VIP level, and what he has to pay for the next one, in the three texts above the recharge screens.
void showVipLine(Node &screen);
