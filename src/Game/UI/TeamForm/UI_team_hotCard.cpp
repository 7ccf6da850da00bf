/*
 * Fills a full-screen list with one row for each record of the hotShowCard table, in table order.
 * create() copies the records and hands them to Rows together with fillHotCard(), which turns one
 * record into one row. The keys of a row pass its ids on to the forms they open.
 */
#include "Game/UI/TeamForm/UI_team_hotCard.h"

#include "Game/Cons/Looks.h"
#include "Game/objs/Objects.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/Rows.h"
#include "Game/UI/TeamForm/Places.h"

static void fillHotCard(Widget &row, const HotCardCfg &hot)
{
	constexpr int hotTape = 1, coreTape = 2;
	const CardCfg &card = recordOrEmpty<CardCfg>(hot.id);
	setPicture(row, "icon", card.icon_path);
	setPicture(row, "mark", wordsResPath[size_t(card.quality) + 1]);
	widget(row, "name").setTextColor(qualityColor(card.quality));
	setText(row, "name", card.name);
	// Shown from the third skill on: two skills hide it, three show it.
	setVisible(row, "cooSkill", card.skill.size() > 2);
	setVisible(row, "tape", hot.isHot == hotTape);
	setVisible(row, "tape_core", hot.isHot == coreTape);
	setText(row, "textDes", hot.desc);
	// The id is copied, because `hot` is only a reference and the tap comes after this call.
	onTap(row, "icon", [id = hot.id] { open("UI_team_soldierShow", ShownObject{createObj(TYPE_CARD, id)}); });
	onTap(row, "btn_dropView", lead("UI_team_dropView", DropsOf{hot.pieceId}));
	onTap(row, "btn_hotTeam", lead("UI_team_hotTeam", RecommendedTeams{hot.id, hot.hotTeam}));
}

void UI_team_hotCard::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show("ui_main_hotCard", Above::nothing, Below::nothing);
	std::vector<HotCardCfg> cards;
	for (int row = 0; row < hotShowCard().count(); row++)
		cards.push_back(hotShowCard().at(row));
	Rows<HotCardCfg>(*this, "listLayer", "ui_main_hotCardItem", fillHotCard).show(std::move(cards));
}
