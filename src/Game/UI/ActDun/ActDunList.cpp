/*
 * Shows the activity dungeons as rows and leads from a tap to the right form or request. The rows
 * come from the account's dunlist and are filled anew whenever ActDunsChanged arrives; after a new
 * login the list is asked for again. Each row is named by rowName, and getWidget relies on the
 * same names to find the row that the guide wants.
 */
#include "Game/UI/ActDun/ActDunList.h"

#include "Game/Cons/Requests.h"
#include "Game/Fight/Fight.h"
#include "Game/objs/Player.h"
#include "Game/tables/Tables.h"
#include "Game/UI/ActDun/ActDun_BossSelect.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/ActDun.h"
#include "message/ids/Tower.h"
#include "platform/widget/Image.h"

void ActDunList::create()
{
	FullScreen::create();
	show("ui_select_fuben");
	setText("Label_370", "活动副本");
	dungeons = Rows<ActDunRow>(*this, "fuben_list", "ui_huodongfuben_list",
							   [this](Widget &row, const ActDunRow &dungeon) { fill(row, dungeon); });
	// This local show hides the form's own show, which has already loaded the layout above.
	auto show = [this] { dungeons.show(account<MsgActDun>().dunlist); };
	on<ActDunsChanged>(show);
	on<LoggedInAnew>([] { request(SEND_ACTDUN, C_ACTDUN_ASKLIST).send(); });
	show();
}

static std::string rowName(int dungeon)
{
	return dungeon == ActiveDungeon_JEW ? "sarvo" : "dungeon" + std::to_string(dungeon);
}

// The row that the guide points at comes into view.
Widget *ActDunList::getWidget(std::string_view widgetName)
{
	// The search goes through the records and not the widgets, and scrolls to the match before the
	// usual lookup by name.
	for (int index = 0; index < int(dungeons.records().size()); index++)
		if (rowName(dungeons.records()[size_t(index)].id) == widgetName)
			dungeons.list().showRow(index);
	return FullScreen::getWidget(widgetName);
}

// ---- a row ----

static void describe(Widget &row, int dungeon)
{
	std::string title, picture, text;
	// A dungeon with a chapter takes its texts from the table; the boss and the tower have theirs
	// here, and any other id leaves all three empty.
	if (const FuBenCfg *chapter = getFuBenCfg(chapterOf(dungeon))) {
		title = chapter->name;
		picture = chapter->bgPic;
		text = chapter->desctg1;
	} else if (dungeon == ActiveDungeon_BOSS) {
		title = "满潮来袭";
		picture = "UIRes/fubenxuanze/huodong3.jpg";
		text = "每日晚间9:00准时开启!";
	} else if (dungeon == ActiveDungeon_YZZT) {
		title = "观星塔";
		picture = "UIRes/fubenxuanze/huodong5.jpg";
		text = "挑战观星塔可获得大量稀有道具";
	}
	setPicture(row, "bgPic", picture);
	setText(row, "title", title);
	setText(row, "tiaojian", text);
}

// The level that the player lacks for a dungeon, or 0.
static int levelToReach(int dungeon)
{
	const char *form = dungeon == ActiveDungeon_JEW	   ? "UI_jewel_fightStart"
					   : dungeon == ActiveDungeon_YZZT ? "UI_fight_tower"
					   : dungeon == ActiveDungeon_BOSS ? "" // open to everybody
													   : "ActDun_BossSelect";
	const ModuleCfg *feature = getModuleCfgByFormName(form);
	// With an openLevel of 30, a player of level 25 gets 30 and one of level 30 gets 0. A form
	// without an entry in the table asks for no level.
	return feature && player().m_level < feature->openLevel ? feature->openLevel : 0;
}

void ActDunList::fill(Widget &row, const ActDunRow &dungeon)
{
	// Only ids up to ActiveDungeon_JEW show a number of fights, so this hangs on the order of the
	// ids.
	bool jewels = dungeon.id == ActiveDungeon_JEW, counts = dungeon.id <= ActiveDungeon_JEW;
	row.name = rowName(dungeon.id);
	describe(row, dungeon.id);
	int level = levelToReach(dungeon.id);
	// A row is open only if the day and the level both allow it. When both are against it, the
	// text names the level.
	bool isOpen = dungeon.isopen && level == 0;
	::widget<Image>(row, "bgPic").grey = !isOpen;
	::setVisible(row, "open", isOpen);
	::setVisible(row, "closed", !isOpen);
	::setText(row, "opens", level > 0 ? std::to_string(level) + "级开启" : "今日未开启");
	::setVisible(row, "guankaWord", counts);
	::setVisible(row, "guankashu", counts);
	::setText(row, "guankashu", std::to_string(dungeon.num));
	::setVisible(row, "btn_more", jewels && isOpen);
	::onTap(row, "btn_more", [] { request(SEND_ACTDUN, C_ACTDUN_KICKBUYTIME).i(ActiveDungeon_JEW).send(); });
	// The tap depends on isopen alone, so a row that is closed for the player's level still
	// reaches enter.
	row.onTap(dungeon.isopen ? std::function<void()>([this, id = dungeon.id] { enter(id); }) : nullptr);
}

// ---- the ways in ----

void ActDunList::enter(int dungeon)
{
	switch (dungeon) {
	case ActiveDungeon_EXP:
	case ActiveDungeon_GOLD:
		// The list closes only if the map did open; otherwise the player would be left without
		// either.
		if (open("ActDun_BossSelect", ActDunMap{dungeon}))
			closeForm();
		break;
	case ActiveDungeon_JEW:
		clearFightHooks();
		open("UI_jewel_fightStart");
		break;
	case ActiveDungeon_BOSS:
		requestWorldBoss();
		closeForm();
		break;
	case ActiveDungeon_YZZT:
		// The tower's form isn't opened here: once the level is high enough, only a request goes
		// out, and the list stays.
		if (!GameUIManager::tooEarly("UI_fight_tower"))
			request(SEND_TOWER, C_TOWER_UI).send();
	}
}
