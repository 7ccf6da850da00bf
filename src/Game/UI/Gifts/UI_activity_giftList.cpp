/*
 * Shows one of three kinds of gift page and claims gifts from it. `kind` decides the title, the
 * wording of the rows, the commands sent and whether a partner is shown; the rows themselves are
 * read from the account's `MsgGift`. Messages drive the changes: a new page goes through
 * `showPage`, changed states refill the rows, and a claim marks its button first and then refills
 * them.
 */
#include "Game/UI/Gifts/UI_activity_giftList.h"

#include "Game/UI/Activities/ClaimRows.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/CenterRow.h"
#include "Game/UI/Art/RewardGrid.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Gift.h"
#include "message/Request.h"
#include "platform/widget/ListView.h"
#include "platform/widget/MyGui.h"

namespace {
struct GiftPage
{
	std::string title;
	int ask, claim; // the commands
};
}
// Each kind needs an entry, because `pages.at` throws for one that has none.
static const std::map<GiftKind, GiftPage> pages = {
	{GiftKind::Level, {"等级礼包", C_GIFT_LEVEL_SENDUI, C_GIFT_LEVEL_CLICKGET}},
	{GiftKind::DailySign, {"签到礼包", C_GIFT_DAILYSIGN_SENDUI, C_GIFT_DAILYSIGN_CLICKGET}},
	{GiftKind::OpenServer, {"开服礼包", C_GIFT_OPENSERVER_SENDUI, C_GIFT_OPENSERVERN_CLICKGET}},
};

static void fill(Widget &row, GiftKind kind, const GiftRow &gift)
{
	std::string step = std::to_string(gift.needLevelOrDay);
	// A need of 20 reads as level 20 on the level page and as the 20th day on the other two.
	setText(row, "title", kind == GiftKind::Level ? "达到" + step + "级可以领取" : "第" + step + "天");
	fillRewardStrip(widget<ListView>(row, "giftList"), createObjs(gift.rewards), "ui_zhunbei_item",
					{.icon = "itemPic", .name = "name", .count = "itemNum", .details = true});
	// A state that `claimState` has no answer for is shown as not yet claimable.
	setClaimButton(widget(row, "btn_get"), claimState(gift.state).value_or(ClaimState::notYet));
	// The server is told the level or day of the gift, not its row. Both values are copied, so the
	// tap does not depend on the record the row was filled from.
	onTap(row, "btn_get",
		  [command = pages.at(kind).claim, day = gift.needLevelOrDay] { request(SEND_GIFT, command).i(day).send(); });
}

// The first gift that can be taken, else the next one; -1 when all are taken.
static int firstOpen(const std::vector<GiftRow> &gifts)
{
	// The whole list is searched for a ready gift before any waiting one counts: taken, waiting,
	// ready gives 2, while taken, waiting, waiting gives 1.
	for (int wanted : {GIFT_READY, GIFT_WAITS})
		if (auto gift = std::ranges::find(gifts, wanted, &GiftRow::state); gift != gifts.end())
			return int(gift - gifts.begin());
	return -1;
}

void UI_activity_giftList::create()
{
	FullScreen::create();
	show("ui_activity_giftList", Above::nothing);
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	// The filler reads `kind` when a row is filled, so the same rows serve all three pages.
	gifts = Rows<GiftRow>(*this, "showLayer", "ui_activity_giftListItem",
						  [this](Widget &row, const GiftRow &gift) { fill(row, kind, gift); });
	gifts.whenEmpty("能领的都领了，明天再来");
	// Measured before `showPartner` first shortens the list, as every later layout starts from
	// this full box.
	listPlace = gifts.list().box();

	// Finds the button of the gift for level or day 5. Without such a gift the index is one past
	// the last record, and `claimButton` gives nullptr if the list has no row there.
	findAs("lingqu_5", [this] {
		auto gift = std::ranges::find(gifts.records(), 5, &GiftRow::needLevelOrDay);
		return claimButton(int(gift - gifts.records().begin()));
	});
	for (const char *firstDay : {"lingqu_qiandao", "lingqu_kaifu"})
		findAs(firstDay, [this] { return claimButton(0); });

	on<GiftPageCame>([this](const GiftPageCame &page) { showPage(page.kind); });
	on<GiftStatesChanged>([this] { gifts.show(account<MsgGift>().pages[kind].rows); });
	on<GiftClaimed>([this](const GiftClaimed &gift) { claimed(gift); });
	// Asks for the page shown at that moment, not for the one the screen was opened with.
	on<LoggedInAnew>([this] { request(SEND_GIFT, pages.at(kind).ask).send(); });
	showPage(given<GiftPageCame>().kind);
}

void UI_activity_giftList::showPage(GiftKind newKind)
{
	// Must come first: the title, the partner and the row filler below all read `kind`.
	kind = newKind;
	::setText(widget("title_bg"), "title", pages.at(kind).title);
	// Settles the height of the list before a row is centred in it.
	showPartner();
	gifts.show(account<MsgGift>().pages[kind].rows);
	if (int open = firstOpen(gifts.records()); open >= 0)
		centerRow(gifts.list(), open);
}

// ---- the partner who comes with a gift ----

namespace {
struct PromisedPartner
{
	std::string when;
	int card = 0;
};
}

// The one of the second day; once he is taken, that of the seventh.
static std::optional<PromisedPartner> promisedPartner(const GiftList &page)
{
	// Days count from 1 and rows from 0, so day 7 is `rows[6]`. A page too short for a day skips
	// it, as does a gift already taken.
	static const std::pair<size_t, std::string> days[] = {{2, "第二天登陆"}, {7, "第七天登陆"}};
	if (page.isShowTextTips > 0)
		return {};
	for (auto &[day, when] : days) {
		if (page.rows.size() < day || page.rows[day - 1].state == GIFT_TAKEN)
			continue;
		// With several cards among the rewards the last one counts; with none, `card` stays 0.
		PromisedPartner promised{when};
		for (const RewardTriple &reward : page.rows[day - 1].rewards)
			if (reward.type == TYPE_CARD)
				promised.card = reward.id;
		return promised;
	}
	return {};
}

static void fill(Widget &frame, const PromisedPartner &promised)
{
	static const std::string grades[] = {"C级", "B级", "A级", "S级", "SS级"};
	const CardCfg *card = getCardCfg(promised.card);
	setVisible(frame, "textArea", card != nullptr);
	if (!card)
		return;
	setText(frame, "loginDay", promised.when);
	// Quality 0 to 4 picks C to SS; values beyond are held at the nearest end.
	setText(frame, "heroMark", grades[std::clamp(card->quality, 0, 4)]);
	setText(frame, "heroName", "“" + card->name + "”");
	for (const char *label : {"heroMark", "heroName"})
		widget(frame, label).setTextColor(qualityColor(card->quality));
	showCardArt(widget(frame, "heroArea"), promised.card, {.feet = {180, -150}, .badge = false});
}

void UI_activity_giftList::showPartner()
{
	// The old frame goes in any case, so a page without a partner gets the full list back.
	if (partner)
		partner->remove();
	Rect place = listPlace;
	auto promised = kind == GiftKind::OpenServer ? promisedPartner(account<MsgGift>().pages[kind]) : std::nullopt;
	if (promised) {
		auto frame = MyGui::createGui("ui_activity_heroItem");
		// The frame takes the upper strip of the list's place: of a height of 500, a frame of 120
		// leaves the list 380 and begins where it ends. Working on a copy of `listPlace` keeps
		// repeated calls from shrinking the list further.
		place.height -= frame->size.height;
		frame->setBox({0, place.y + place.height, frame->size.width, frame->size.height});
		gifts.list().parent()->add(frame, 1);
		partner = Ref(*frame);
		fill(*frame, *promised);
	}
	gifts.list().setBox(place);
}

// ---- claiming ----

void UI_activity_giftList::claimed(const GiftClaimed &gift)
{
	// A claim on another kind's page must not touch the rows now shown, since its row number
	// belongs to that page.
	if (gift.kind != kind)
		return;
	if (Widget *row = gifts.list().row(gift.row))
		setClaimButton(::widget(*row, "btn_get"), ClaimState::claimed, true);
	gifts.show(account<MsgGift>().pages[kind].rows);
}

Widget *UI_activity_giftList::claimButton(int gift)
{
	Widget *row = gifts.list().row(gift);
	return row ? &::widget(*row, "btn_get") : nullptr;
}
