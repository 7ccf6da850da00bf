#pragma once

#include "platform/widget/TouchLayer.h"
#include "platform/widget/Widget.h"

class ListView;
class UIListViewExTwo;

// The motions that screens share.

// The first rows of a list slide in from the right, one a little later than the other, and the list shows its top.
void ListEffect(ListView &list, int limit = 6);
void ListEffect(UIListViewExTwo &list);

// The first four rows come from the right and the left by turns, a little too far, and swing back.
void ListEffectCross(ListView &list);

// A node bounces from one place to another, at the start of its way or at its end.
void FastInto(Node &node, Point from, Point to, float seconds);
void FastOut(Node &node, Point from, Point to, float seconds);

// A screen grows out of the place that was tapped.
void UICommonAppearEffect(Widget &screen, Point from, std::function<void()> done = {});

// A big text rises from a place and fades.
void addNumEffect(Node &layer, const std::string &text, std::optional<Point> at = {}, Color color = rgb(0x00ff00),
				  int z = 10);

// A board with a text jumps in, stays a moment and shrinks away.
void addTextBoardEffect(Node &layer, const std::string &text, int z = 5);

// A heart beats once a second.
void beat(Node &heart);

// A currency's icon gives way to a shining one.
void replaceResIcon(Node &parent, const std::string &name, int kind);

// A chat line flies across the upper half of the window.
void createBarrage(const std::string &text);

// What a snatch brought, presented by a runner.
void createGrabEffect(Node &layer, int silver);

// How much the battle power rose or fell.
void showBattleNumChange(int change);
