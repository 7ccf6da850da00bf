/*
 * Turns card records into face pictures, where an empty path from cardIcon hides the picture.
 */
#include "Game/UI/Art/Avatars.h"

#include "Game/tables/Rules.h"
#include "platform/widget/Lookup.h"

bool showAvatar(Widget &picture, const TeamIcon &card)
{
	std::string face = cardIcon(card.cardId, card.fashion);
	picture.visible = !face.empty();
	if (picture.visible)
		picture.setPicture(face);
	return picture.visible;
}

void fillAvatars(Node &row, const TeamIconList &team, int most)
{
	// Places past the end get an empty TeamIcon, which clears faces of an earlier line-up.
	for (int i = 0; i < most; i++)
		showAvatar(widget(row, "icon" + std::to_string(i + 1)), i < int(team.size()) ? team[i] : TeamIcon{});
}
