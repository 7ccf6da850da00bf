#pragma once

#include <vector>

class BaseForm;
class Widget;

// The icons that lead from one benefit to the next: meals, signing in, gifts and what recharging brings. Three screens
// carry them along their upper edge. Benefits are numbered from 1; none is on offer until `setActivityIds` says so.
void setActivityIds(std::vector<int> benefits);
const std::vector<int> &getActivityIds();
void removeActivityId(int benefit);

// Builds the icons into the screen, and closes the other benefits' screens. Gives the icon of signing in, for its red
// dot, if it is there.
Widget *createMenuList(BaseForm &screen, int selected);

// Puts somebody in front of the board with the text; in low windows he keeps below it.
void addHost(BaseForm &screen, int card, float x);

// Does what a tap on that benefit does.
void clickActivityIndex(int benefit);
