/*
 * Draws three pop-ups: the helpers of a stall, of whom one can be won over, the log of what was
 * taken, and the plain rules. The helpers are listed once, from the `StallRecord` the form was
 * opened with, and a choice sends the request and closes the form. The log's rows are replaced by
 * each `GrabLog` that comes.
 */
#include "Game/UI/Beach/UI_fight_beach_grab.h"

#include "Game/Cons/Requests.h"
#include "Game/Fight/Fight.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Beach/Stalls.h"
#include "message/ids/Beach.h"
#include "platform/scene/Stage.h"

// ---- helpers ----

static void fillHelper(Widget &row, const StallPlayer &helper)
{
	setText(row, "playerLevel", "LV" + std::to_string(helper.level));
	setText(row, "playerName", helper.name);
	fillAvatars(row, helper.cardForm);
	onTap(row, "innerLayer", [id = helper.id] { viewLineup(id); });
}

void UI_fight_beach_grab::create()
{
	constexpr float rowHeight = 230, aroundList = 130, aroundBoard = 200;
	PopUp::create();
	show("ui_fight_beach_grab");
	const StallRecord stall = given<StallRecord>();
	// The list grows by 230 for each helper until the window leaves no more room. Two helpers make
	// it 460 and the board 590, provided the window is at least 790 high.
	float least = VogGetWinSize().height - aroundBoard - aroundList;
	Widget &board = widget("Layer");
	board.resize({board.size.width, aroundList + std::min(least, rowHeight * float(stall.aidPlayer.size()))});
	helpers = Rows<StallPlayer>(*this, "listLayer", "ui_fight_beach_grab_item",
								[this](Widget &row, const StallPlayer &helper) {
									fillHelper(row, helper);
									::onTap(row, "btn_grab", [this, id = helper.id] { grab(id); });
								});
	helpers.show(stall.aidPlayer);
}

void UI_fight_beach_grab::grab(int helper)
{
	clearFightHooks();
	// The stall is read from what the form was opened with, so the form closes only after the
	// request.
	askForStall(C_BEACH_ASSISTGRAB, given<StallRecord>(), helper);
	closeForm();
}

// ---- the log ----

// Names are players' own, and stand as they are.
static Markup wordsOf(const GrabLog::Row &entry)
{
	constexpr int stallTaken = 2;
	const Color people = rgb(0xff00ff), words = rgb(0xffffff), stall = rgb(0x00ff00);
	bool whole = entry.type == stallTaken;
	Markup line(TextStyle{.size = 20});
	line.color(people).plain(entry.actName).color(words).plain("抢走了");
	line.color(people).plain(entry.posName).color(words).plain("在");
	line.tagged(districtTag(entry.area_id)).plain(std::to_string(entry.street_id) + "号街区");
	// Type 2 ends with the stall itself. Every other type goes on behind the stall's name and adds
	// the helper, so `aidName` matters only there.
	if (whole)
		line.color(words).plain("的");
	line.color(stall).plain(stallName(entry.beach_type));
	if (!whole)
		line.color(words).plain("中的助手").color(people).plain(entry.aidName);
	return line;
}

static void fillEntry(Widget &row, const GrabLog::Row &entry)
{
	setText(row, "label_time", entry.time);
	widget(row, "words").setMarkup(wordsOf(entry));
}

void UI_fight_beach_grab_info::create()
{
	PopUp::create();
	show("ui_fight_beach_grab_info");
	log = Rows<GrabLog::Row>(*this, "listLayer", "ui_fight_beach_grab_info_item", fillEntry);
	log.whenEmpty("一整天没人动手，稀奇");
	on<GrabLog>([this](const GrabLog &news) { log.show(news.rows); });
}

// ---- the rules ----

void UI_fight_beach_rule::create()
{
	PopUp::create();
	show("ui_fight_beach_rule");
}
