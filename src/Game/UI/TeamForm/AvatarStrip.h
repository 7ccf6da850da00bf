#pragma once

#include "platform/widget/ListView.h"

// The portraits of a line-up in a row, the chosen one in a light. What doesn't fit slides in when it is chosen.
class AvatarStrip : public ListView
{
public:
	explicit AvatarStrip(Size area);

	void addFace(std::function<void()> choose); // it is found as "icon0", "icon1" ...
	void addLocked(int openLevel);
	void showFace(int index, const std::string &icon); // "" for an empty place
	void choose(int index);

private:
	void slideTo(int index);
};
