#pragma once

#include <string>
#include <vector>

class Node;
class Widget;

// What the screens of the evening's boss share.

// She stands in the middle of a panel and fills most of it, her feet so far above its lower edge.
void showBoss(Widget &place, float feet);

// Her music is an exclusive effect: it ends what sounded before.
void playBossMusic();

// Writes the three best into the labels "range1" to "range3"; a place that nobody holds shows a dash.
void showBestThree(Node &screen, const std::vector<std::string> &lines);
