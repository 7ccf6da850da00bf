/*
 * Draws the dungeon's chapters and turns taps on them into requests. Two values decide how a row
 * looks: `state` tells whether the chapter is locked, `bt_state` which of the `Key` stages it is
 * in. Each `FamilyDungeon` message redraws the token line and the whole list, so the rows keep no
 * state of their own.
 */
#include "Game/UI/Family/UI_family_fuben.h"

#include "Game/tables/Rules.h"
#include "Game/UI/Boards/BoardParts.h"
#include "message/ids/Family.h"
#include "message/Request.h"
#include "platform/widget/Image.h"

// What a chapter offers to this member.
enum Key
{
	// These are compared with `bt_state` as the server sends it, so the numbers must not be
	// shifted.
	openable = 1,
	running = 2,
	cleared = 3,
};

// Only builds the action. Command and chapter are captured by value, so it can run long after the
// row was filled.
static std::function<void()> ask(int command, int chapter)
{
	return [=] { request(SEND_FAMILY, command).i(chapter).send(); };
}

// Opens or resets the chapter for one of the family's tokens, after a question.
static void spendToken(const FamilyDungeon::Chapter &chapter, const std::string &name)
{
	// A cleared chapter is reset, one in another stage is opened; both the question and the
	// command follow from this one test.
	bool again = chapter.bt_state == cleared;
	front().ask({"您确定要使用1个家族令牌" + std::string(again ? "重置" : "开启") + "团队副本[" + name + "]吗?", "确定",
				 ask(again ? C_GUILD_CHAPTER_RESET : C_GUILD_CHAPTER_OPEN, chapter.id), "取消"});
}

static void showPictures(Widget &row, const FuBenCfg &record, bool locked)
{
	for (auto [name, picture] : {std::pair("bgPic", record.bgPic), {"namePic", record.namePic}}) {
		auto &image = widget<Image>(row, name);
		image.setPicture(picture);
		image.grey = locked;
	}
}

static void fill(Widget &row, const FamilyDungeon::Chapter &chapter)
{
	const FuBenCfg &record = recordOrEmpty<FuBenCfg>(chapter.id);
	// A chapter can be entered while it runs and after it is cleared. The token button shows
	// before it is opened and after it is cleared, so a running chapter has the progress bar in
	// place of that button.
	bool locked = chapter.state == 0, entered = chapter.bt_state == running || chapter.bt_state == cleared;
	bool hasKey = chapter.bt_state == openable || chapter.bt_state == cleared;
	row.name = std::to_string(chapter.id);
	showPictures(row, record, locked);
	setText(row, "l_info", locked ? record.desctg2 : "今日剩余挑战次数:" + std::to_string(chapter.num));
	setVisible(row, "Slider", !locked && chapter.bt_state == running);
	setPercent(row, "Slider", float(chapter.jindu / 100));
	setText(row, "jindu", valueExchange(chapter.jindu, 1));
	setVisible(row, "tongguan", chapter.bt_state == cleared);

	onTap(row, "bt_view", ask(C_GUILD_CHAPTER_VIEW_INFO, chapter.id));
	setVisible(row, "bt_open", hasKey);
	setText(row, "bt_open", chapter.bt_state == cleared ? "重置" : "开启");
	onTap(row, "bt_open", [chapter, name = record.name] { spendToken(chapter, name); });
	// An empty function is given to a row that can't be entered, so a tap on it sends nothing.
	row.onTap(entered ? ask(C_GUILD_ASK_CHAPTER, chapter.id) : std::function<void()>());
}

void UI_family_fuben::create()
{
	FullScreen::create();
	show("UI_Family_fuben", Above::nothing, Below::nothing);
	chapters = Rows<FamilyDungeon::Chapter>(*this, "scroll", "UI_Family_fuben_item", fill);
	onTap("bt_guize", [] { createShuoMingLayer("规则说明", tables().guizeDesc, "ui_resolve_explain_2"); });
	keepCurrent([] { request(SEND_FAMILY, C_GUILD_CHAPTER_VIEW).send(); });
	on<FamilyDungeon>([this](const FamilyDungeon &dungeon) { refreshForm(dungeon); });
}

void UI_family_fuben::refreshForm(const FamilyDungeon &dungeon)
{
	constexpr int mostTokens = 3;
	// From three tokens on, the line says that the limit is reached and drops the progress. With 2
	// tokens and an `activeValue` of 12000 it reads 12000/40000, followed by the count of 2.
	std::string tokens = "\n当前家族令牌:" + std::to_string(dungeon.lp);
	setMarkup("info", dungeon.lp >= mostTokens ? "[c 0xFFFFFF]家族令牌数量已达上限值!" + tokens
											   : "[c 0x00FF00]" + std::to_string(dungeon.activeValue) +
													 "/40000[c 0xFFFFFF]活跃值获得1个家族令牌" + tokens);
	chapters.show(dungeon.chapters);
}
