/*
 * Builds one list with two kinds of rows from the `RecommendedTeams` it was opened with. create()
 * first adds the teams, whose stars and members are laid out by repeatSideways(), then the shared
 * skills and bonds through fillBondRow(). Rows are appended from the item model set last, so each
 * loop must stay behind its own setItemModel().
 */
#include "Game/UI/TeamForm/UI_team_hotTeam.h"

#include "Game/objs/Objects.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/TeamForm/BondRow.h"
#include "Game/UI/TeamForm/Places.h"
#include "platform/widget/ListView.h"

// Puts copies of a widget to its right, until there are so many, and hands each to the function.
static void repeatSideways(Widget &first, int count, float step, const std::function<void(Widget &, int)> &fill)
{
	first.visible = count > 0;
	// The model is filled last, so the copies are cloned while it is still bare. With a count of 3
	// and a step of 100 they go to +200 and +100, and the model stays where it is.
	for (int i = count - 1; i > 0; i--) {
		auto next = first.clone();
		next->at.x += step * float(i);
		fill(*next, i);
		first.parent()->add(next);
	}
	fill(first, 0);
}

static void showMember(Widget &icon, int id)
{
	const CardCfg *card = getCardCfg(id);
	icon.visible = card;
	if (!card)
		return;
	icon.setPicture(card->icon_path);
	widget(icon, "name").setTextColor(qualityColor(card->quality));
	setText(icon, "name", card->name);
	icon.onTap([id] { open("UI_team_soldierShow", ShownObject{createObj(TYPE_CARD, id)}); });
}

static void addTeam(Widget &row, const HotTeamCfg &team)
{
	repeatSideways(widget(row, "star"), team.starNum, 50, [](Widget &, int) {});
	repeatSideways(widget(row, "icon"), int(team.teamForm.size()), 100,
				   [&](Widget &icon, int i) { showMember(icon, team.teamForm[size_t(i)]); });
}

void UI_team_hotTeam::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show("ui_main_hotCard", Above::nothing, Below::nothing);
	setText("title", "推荐阵容");
	Widget &place = widget("listLayer");
	auto &list = place.make<ListView>();
	list.resize(place.size);
	list.setGap(5);
	const auto recommended = given<RecommendedTeams>();
	const CardCfg &card = recordOrEmpty<CardCfg>(recommended.cardId);

	list.setItemModel("ui_main_hotTeamItem");
	// The record is looked up before a row is appended, so an unknown id leaves no empty row.
	for (int id : recommended.teams)
		if (const HotTeamCfg *team = getHotTeamCfg(id))
			addTeam(list.appendModel(), *team);

	list.setItemModel("ui_team_cooViewItem");
	// The shared skill is skill[2], which exists only when there are more than two.
	if (card.skill.size() > 2)
		for (auto [launcher, partner] : card.hetirenwu)
			fillBondRow(list.appendModel(), "合体技：" + card.skill[2].name, card.skill[2].text, {launcher, partner});
	for (int id : card.jibanid)
		if (const TogetherCfg *bond = getTogetherCfg(id))
			fillBondRow(list.appendModel(), bond->name, bond->dsc, bond->ids);
}
