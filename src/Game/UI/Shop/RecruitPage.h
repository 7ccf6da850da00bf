#pragma once

class Node;
class Widget;

// The shop's inn: four ways to recruit partners, each with what it costs now, and a look at who may come.
Widget &buildRecruitPage(Widget &place);

// Shows prices, scrolls and free draws as they are now.
void refreshRecruitPage(Node &page);
