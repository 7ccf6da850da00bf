/*
 * Puts a figure and the badge of its role under one named node, so that both go together when the
 * next card takes their place. The version for an id fills a temporary card and goes the same way.
 */
#include "Game/UI/Art/CardArt.h"

#include "Game/Cons/Looks.h"
#include "Game/UI/Art/AddArmature.h"
#include "platform/scene/Sprite.h"

Node &showCardArt(Node &holder, const Card &card, const CardArt &look)
{
	if (Node *before = holder.childByName("cardArt"))
		before->remove();
	auto &figure = holder.make<Node>();
	figure.name = "cardArt";
	figure.at = look.feet;
	figure.setScale(look.scale);
	if (std::string body = card.getRes(); !body.empty()) {
		Armature &armature = addArmature(figure, "cards/" + body, look.movement, {}, 0, look.movement == 1 ? 0 : -1);
		if (look.movement == 1)
			armature.onEnd(armature.owner(), [&armature] { armature.play(0); });
	}

	int role = card.m_data->roletype;
	// Role 0 and roles beyond the table get no badge.
	if (look.badge && role > 0 && role < int(CardType_Res.size())) {
		auto &badge = figure.make<Sprite>(CardType_Res[role]);
		badge.anchor = {0, 0};
		badge.at = look.badgeAt;
	}
	return figure;
}

Node &showCardArt(Node &holder, int cardId, const CardArt &look, int costume)
{
	Card card;
	card.setDataId(cardId);
	card.m_fashion = costume;
	return showCardArt(holder, card, look);
}
