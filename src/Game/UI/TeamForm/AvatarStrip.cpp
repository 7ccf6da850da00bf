/*
 * Keeps a row of portraits that are added at the end and later addressed by their position. choose
 * lights one, puts out the others and scrolls just as far as needed.
 */
#include "Game/UI/TeamForm/AvatarStrip.h"

#include "platform/widget/Lookup.h"

AvatarStrip::AvatarStrip(Size area)
{
	setHorizontal(true);
	resize(area);
	setItemModel("ui_team_avatar");
}

void AvatarStrip::addFace(std::function<void()> choose)
{
	// Counted before the new item is added, so the first is "icon0". Locked places count too,
	// though they get no name.
	std::string name = "icon" + std::to_string(count());
	Widget &face = appendModel();
	face.name = name;
	face.onTap(std::move(choose));
}

void AvatarStrip::addLocked(int openLevel)
{
	Widget &face = appendModel();
	::setText(face, "level", std::to_string(openLevel) + "级");
	::setText(face, "opens", "开启");
}

void AvatarStrip::showFace(int index, const std::string &icon)
{
	if (Widget *face = item(index))
		::setPicture(*face, "face", icon.empty() ? "UI_board/teamItem_white.png" : icon);
}

void AvatarStrip::choose(int index)
{
	for (int i = 0; i < count(); i++)
		setVisible(*item(i), "light", i == index);
	slideTo(index);
}

// As far as needed for the chosen face to be the first or the last in view.
void AvatarStrip::slideTo(int index)
{
	const Widget *face = item(index);
	if (!face)
		return;
	Rect place = face->box();
	float left = -offset().x;
	float wanted = std::min(left, place.x);
	// In a strip 500 wide at rest, a face from 550 to 650 first leaves wanted at 0, then raises it
	// to 150.
	wanted = std::max(wanted, place.x + place.width - size.width);
	if (wanted != left)
		scrollTo({-wanted, 0}, 0.1f);
}
