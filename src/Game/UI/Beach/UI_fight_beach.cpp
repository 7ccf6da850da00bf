/*
 * Shows one street of the stall war and lets the player move between streets and districts. A move
 * asks the server; the StreetView that comes back replaces street in refresh, which redraws the
 * stalls, the player's own two and the list of streets. The stall keys read street at the time of
 * the tap, so they act on the latest view. Hold times in it count from its curTime. Between a tap
 * on a tile and the answer, chosenStreet runs ahead of it.
 */
#include "Game/UI/Beach/UI_fight_beach.h"

#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Art/CenterRow.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Beach/Stalls.h"
#include "Game/UI/Beach/UI_fight_beach_info.h"
#include "Game/UI/Beach/UI_fight_beach_search.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Beach.h"
#include "message/Request.h"
#include "platform/base/Clock.h"

static void requestStreet(int district, int street) { request(SEND_BEACH, C_BEACH_VIEW).i(district).i(street).send(); }

void UI_fight_beach::create()
{
	FullScreen::create();
	show("ui_fight_beach", Above::nothing, Below::nothing);
	for (size_t slot = 0; slot < street.beach.size(); slot++)
		onTap("btn_beach_" + std::to_string(slot + 1), [this, slot] { inspect(street.beach[slot]); });
	onTap("btn_normal_beach", [this] { visit(street.normal); });
	onTap("btn_special_beach", [this] { visit(street.special); });
	for (int district = 1; district <= goldenDistrict; district++)
		onTap("btn_level_" + std::to_string(district), [district] { requestStreet(district, 1); });
	tiles = Rows<Tile>(*this, "listLayer", "ui_fight_beach_street", fillTile);
	tiles.onTap([this](const Tile &tile) {
		// The tile is marked at once; refresh later takes over the street that the server names.
		chosenStreet = tile.street;
		showStreets();
		requestStreet(street.area_id, chosenStreet);
	});

	onTap("btn_email", lead("UI_fight_beach_mail"));
	onTap("btn_rule_info", lead("UI_fight_beach_rule"));
	onTap("btn_grab_info", [] { request(SEND_BEACH, C_BEACH_LOG).send(); });
	onTap("btn_search", [this] {
		open("UI_fight_beach_search", StallSearch{Ref(widget("btn_search")), street.area_id});
	});
	passLines(widget("scrollText"), passing, account<UIMessage>().beachRadio, widget("ScrollWords"));
	on<StreetView>([this](const StreetView &news) { refresh(news); });
	on<LoggedInAnew>([this] { requestStreet(street.area_id, chosenStreet); });
}

// ---- what the server shows ----

// What was so at one moment as it is at a later one.
static OwnStall later(OwnStall own, int64_t seconds)
{
	// With 45 seconds gone, 600 left become 555, and 30 become 0 rather than a negative time.
	if (own.beach)
		own.beach->holdTime = int(std::max<int64_t>(0, own.beach->holdTime - seconds));
	return own;
}

void UI_fight_beach::refresh(StreetView news)
{
	GameUIManager::closeUIFormByName("UI_fight_beach_search");
	if (news.searched) { // a search says nothing of the player's own stalls
		news.normal = later(street.normal, news.curTime - street.curTime);
		news.special = later(street.special, news.curTime - street.curTime);
	}
	// Compared before street is overwritten, or nothing would ever seem to have changed.
	bool otherDistrict = news.area_id != street.area_id, otherStreet = news.street_id != street.street_id;
	street = std::move(news);
	chosenStreet = street.street_id;
	if (otherDistrict || otherStreet)
		announceStreet();

	for (int district = 1; district <= goldenDistrict; district++) {
		const std::string number = std::to_string(district);
		setVisible("image_level_" + number, district == street.area_id);
		widget("btn_level_" + number).setTouch(district != street.area_id);
	}
	static const char *const states[] = {"未占领", "已占领", "已协助"};
	showOwn("btn_normal_beach", street.normal, states[std::clamp(street.normal.state, 0, 2)]);
	// The caption stops at the second one, as no help is offered in the golden district.
	showOwn("btn_special_beach", street.special, states[std::clamp(street.special.state, 0, 1)]);
	passing = {};
	showStalls();
	showStreets();
	// Comes after showStreets, which fills the rows for the new district. Streets count from 1 and
	// rows from 0: street 7 is row 6, and a street of 0 also gives row 0.
	if (otherDistrict)
		centerRow(tiles.list(), std::max(1, chosenStreet) - 1);
}

// Tells where the player has come to, on a board that fades in and out.
void UI_fight_beach::announceStreet()
{
	constexpr float seconds = 2;
	setMarkup("bannerText", "[c 0xff0000]" + districtName(street.area_id) + "[c 0xffff00]" +
								std::to_string(street.street_id) + "号街区");
	Widget &banner = widget("banner");
	// An earlier announcement may still be fading, and its final hide would cut this one short.
	banner.stopActions();
	banner.visible = true;
	banner.opacity = 0;
	banner.run(sequence(fadeIn(seconds), fadeOut(seconds), hide()));
}

// ---- stalls ----

// A circle of light round the stall that is meant.
static void showLight(Widget &key, const char *name, bool on)
{
	// The old light goes first, so that refreshes don't pile them up. The name keeps the two kinds
	// apart, since a stall can be both sought and the player's own.
	if (Node *before = key.childByName(name))
		before->remove();
	if (!on)
		return;
	Armature &light = addArmature(key, "uieffect/other_qiangtansousuo", 0, {0, -45}, -1);
	light.name = name;
	light.setScale(1.5f);
}

static void fillStall(Widget &key, const StallRecord &stall)
{
	// A slot without a stall is hidden. The keys are reused from street to street, so whatever
	// depends on the holder is also set when there is none.
	key.visible = stall.beach_id > 0;
	key.setPicture(stallPicture(stall.beach_type));
	setText(key, "label_beach_name", gradeName(stall.beach_type));
	showHelpers(key, stall.aidPlayer, stall.holdPlayer && stall.area_id != goldenDistrict);
	const StallPlayer holder = stall.holdPlayer.value_or(StallPlayer());
	showAvatar(widget(key, "icon"), holder.cardForm.empty() ? TeamIcon{} : holder.cardForm.front());
	setVisible(key, "image_vip", holder.vip > 0);
	setText(key, "label_family_name", holder.family.empty() ? "" : "[" + holder.family + "]");
	Markup name;
	if (stall.holdPlayer)
		name.color(rgb(0xffff00)).plain("LV " + std::to_string(holder.level) + " ");
	name.color(rgb(0xffffff)).plain(stall.holdPlayer ? holder.name : "空摊位");
	widget(key, "label_name").setMarkup(name);
}

static int idOf(const OwnStall &own) { return own.beach ? own.beach->beach_id : 0; }

void UI_fight_beach::showStalls()
{
	int own = idOf(street.area_id == goldenDistrict ? street.special : street.normal);
	for (size_t slot = 0; slot < street.beach.size(); slot++) {
		const StallRecord &stall = street.beach[slot];
		Widget &key = widget("btn_beach_" + std::to_string(slot + 1));
		fillStall(key, stall);
		bool sought = street.highlight > 0 && stall.beach_id == street.highlight;
		showLight(key, "sought", sought);
		// An id of 0 stands for no stall, so without the check on own the empty slots would glow.
		showLight(key, "own", own > 0 && stall.beach_id == own);
		if (sought && street.searched)
			front().toast("找到空的摊位，请尽快占领");
	}
}

void UI_fight_beach::showOwn(const char *name, const OwnStall &own, const char *state)
{
	Widget &key = widget(name);
	const StallRecord stall = own.beach.value_or(StallRecord{.beach_type = 6});
	key.setPicture(stallPicture(stall.beach_type));
	::setText(key, "label_state", state);
	::setVisible(key, "label_time", own.beach.has_value());
	// The leading colons are needed here: the screen's members of the same name hide the free
	// functions and search the whole layer instead of this key.
	countDown(::widget(key, "label_time"), stall.holdTime);
	showHelpers(key, stall.aidPlayer, stall.holdPlayer && stall.area_id != goldenDistrict);
}

void UI_fight_beach::inspect(const StallRecord &stall)
{
	if (stall.beach_id <= 0)
		return;
	StallRecord now = stall;
	// The view is older than the tap: 600 seconds at a curTime of 1000 are 510 when the clock says
	// 1090.
	now.holdTime = int(std::max<int64_t>(0, stall.holdTime - (Clock::wallSeconds() - street.curTime)));
	open("UI_fight_beach_info", StallVisit{now, street.normal, street.special});
}

void UI_fight_beach::visit(const OwnStall &own)
{
	if (!own.beach)
		return;
	// The argument lies inside street; the copy stays good even if that is replaced before the
	// request is made up.
	const StallRecord stall = *own.beach;
	inspect(stall);
	requestStreet(stall.area_id, stall.street_id);
}

// ---- streets ----

void UI_fight_beach::fillTile(Widget &tile, const Tile &record)
{
	const std::string picture = "UIRes/UIProject/UI_res/UI_button_spc/btn_street_icon_bg";
	tile.setPicture(picture + (record.chosen ? "_pressed.png" : ".png"));
	tile.setText(std::to_string(record.street));
}

void UI_fight_beach::showStreets()
{
	// Built anew each time, so that the mark moves with chosenStreet; a count of 0 leaves the list
	// empty.
	std::vector<Tile> all;
	for (int number = 1; number <= street.street_count; number++)
		all.push_back({number, number == chosenStreet});
	tiles.show(std::move(all));
}
