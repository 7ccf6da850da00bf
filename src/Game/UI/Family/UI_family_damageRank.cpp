/*
 * Lays out two rankings, all players and family members, as two panels of one pop-up and switches
 * between them with tabs. Both lists are filled once in `create` through `showRows`, so changing
 * tabs only changes what is visible. The killer's strip belongs to the first tab and appears only
 * if the ranking names a killer.
 */
#include "Game/UI/Family/UI_family_damageRank.h"

#include "Game/Cons/Requests.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Art/RankStyle.h"
#include "Game/UI/Rows.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Image.h"

// The face of a player, which leads to his line-up, and who he is.
static void showPlayer(Widget &row, const DamageRank::Row &player)
{
	showAvatar(widget(row, "icon"), player.iconData.empty() ? TeamIcon() : player.iconData[0]);
	onTap(row, "icon", [id = player.id] { viewLineup(id); });
	setText(row, "info",
			player.name + " LV" + std::to_string(player.level) +
				(player.familyName.empty() ? "" : "\n家族：" + player.familyName));
}

static void fill(Widget &row, const DamageRank::Row &player)
{
	row.setPicture(RankStyle(player.rank).board);
	setVisible(row, "circle", player.rank <= 3);
	setNumber(row, "rankNum", player.rank);
	showPlayer(row, player);
	setText(row, "totleFightNum", "单次伤害：" + std::to_string(player.damage));
}

void UI_family_damageRank::create()
{
	constexpr float aboveList = 250, killersPlace = 150;
	PopUp::create();
	show("UI_Family_damageRank");
	DamageRank ranking = given<DamageRank>();
	auto &title = widget("text1").make<Image>(recordOrEmpty<FuBenCfg>(ranking.id).namePic);
	title.anchor = {1, 0.5f};
	title.at = {-8, 0};

	// The lists take what the window leaves below the fixed parts. In a window 1136 high the
	// family list gets 886, and the list of all players 736 when the killer's strip needs its 150,
	// otherwise 886 too.
	float height = VogGetWinSize().height - aboveList;
	if (ranking.killer)
		showKiller(*ranking.killer);
	showRows("showLayer1", "list1", "text3", height - (ranking.killer ? killersPlace : 0), ranking.allPlayers);
	showRows("showLayer2", "list2", "text4", height, ranking.memberPlayers);
	// `ranking` ends with this method, so the tab handler keeps its own copy of whether there is a
	// killer.
	tabs = Tabs(*layer, {"check_allRank", "check_familyRank"}, [this, killed = ranking.killer.has_value()](int tab) {
		setVisible("topLayer", tab == 0 && killed);
		setVisible("showLayer1", tab == 0);
		setVisible("showLayer2", tab == 1);
	});
	// The form opens on the family's ranking, the second tab.
	tabs.select(1);
}

void UI_family_damageRank::showKiller(const DamageRank::Killer &killer)
{
	showPlayer(widget("topLayer"), killer.who);
	setText("killTime", "击杀时间：" + killer.killTime);
}

void UI_family_damageRank::showRows(const std::string &panel, const std::string &list, const std::string &caption,
									float height, const std::vector<DamageRank::Row> &rows)
{
	constexpr float aboveRows = 25;
	Widget &holder = widget(panel);
	holder.resize({holder.size.width, height});
	widget(caption).at.y = height + aboveRows;
	setVisible(caption, true);
	Rows<DamageRank::Row> players(*this, list, "UI_Family_damageItem", fill);
	players.whenEmpty("还没有人跟守关的过过手");
	players.show(rows);
}
