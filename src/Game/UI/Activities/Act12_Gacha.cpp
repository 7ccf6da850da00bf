/*
 * Runs a recruiting event: a featured partner, a free and a paid draw, and a ranking of players. A
 * Booth, shared by the keys and the news handler, keeps what a draw needs to know between the tap
 * and the answer. Whole bodies go through the show function, which renews the price in the Booth
 * and then the widgets. Smaller news go to showNews, which opens the result of a draw, the rank
 * rewards or the instructions.
 */
#include "Game/UI/Activities/Activity.h"

#include "Game/objs/Card.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Activities/UI_Act_choujiang.h"
#include "Game/UI/Activities/UI_activity_super_reward.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/Rows.h"
#include "message/Records.h"
#include "platform/scene/Stage.h"

namespace {
struct Ranked
{
	std::string act_rank_name;
	int act_rank_num;
};

struct FairRecruiting
{
	std::string caption;
	int card;
	std::string time;
	int leftTime;	   // seconds until the event ends
	int act_needGold;  // 0: the next draw costs nothing
	int leftTime_free; // seconds until the next free draw
	std::vector<Ranked> data;
	int rank, points, gold;
	int untilSure; // draws before one that brings an S partner
};
}

static Ranked readRanked(ByteReader &in) { return {in.s(), in.i()}; }

// The order of the fields is the order of the body, with the ranking in the middle: rank, points,
// gold and untilSure come after it.
static FairRecruiting readRecruiting(ByteReader &in)
{
	return {in.s(), in.i(), in.s(), in.i(), in.i(), in.i(), in.list(in.count(), readRanked),
			in.i(), in.i(), in.i(), in.i()};
}

static RankReward readRankReward(ByteReader &in) { return {in.s(), in.s(), in.i(), readRewards(in)}; }

namespace {
// What the page remembers while it is open, and the draws that it has begun.
struct Booth
{
	std::string id;
	// The price in the last body that was shown; draw chooses the kind of payment by it, and the
	// result form shows it on its key.
	int act_needGold = 0;
	bool free = false; // the last draw was asked for by the free key
	std::string limitDesc;

	void draw(bool asFree)
	{
		constexpr int recruit = 3, freeDraw = 1, unpaid = 2, paid = 3;
		// Kept because showNews takes no such mark from the answer, and the result form hides its
		// second draw after a free one.
		free = asFree;
		// The free key sends 1 whatever the price. The other key sends 2 at a price of 0 and 3 at
		// a price of, say, 280.
		sendEventAction(id, recruit, asFree ? freeDraw : act_needGold <= 0 ? unpaid : paid);
	}
};
}
using BoothPtr = std::shared_ptr<Booth>;

static void fillRanked(Widget &row, const Ranked &ranked, int index)
{
	// The player's own row is found by name and written in green.
	bool own = ranked.act_rank_name == player().m_name;
	setText(row, "left", std::to_string(index + 1) + ". " + ranked.act_rank_name);
	setNumber(row, "right", ranked.act_rank_num);
	for (const char *side : {"left", "right"})
		widget(row, side).setTextColor(own ? rgb(0x00ff00) : rgb(0x4a2c18));
}

static void showFeatured(Activity &page, int cardId)
{
	Widget &role = widget(page, "role");
	role.setScale(getSceenProportion() <= SceenProportion_PAD ? 0.8f : 1);
	showCardArt(role, cardId, {.scale = 0.9f, .feet = {role.size.width / 2, 0}, .movement = 0, .badge = false});
	// A card made for the soldier form alone, with nothing but its data id set.
	auto card = std::make_shared<Card>();
	card->setDataId(cardId);
	role.onTap(lead("UI_team_soldierShow", ShownObject{card}));
}

static void showRecruiting(Activity &page, const FairRecruiting &fair, Rows<Ranked> &ranking)
{
	setText(page, "text", fair.caption);
	setText(page, "act_time", fair.time);
	showFeatured(page, fair.card);
	countDown(widget(page, "Label_21325"), fair.leftTime);
	countDown(widget(page, "free_tips"), fair.leftTime_free, {.atZero = "免费抽取1次"});
	setMarkup(page, "need_gold", recruitPrice(fair.act_needGold));
	// With untilSure at 3 the text promises an S partner after 3 more draws; at 0 or below it says
	// that this very draw brings one.
	setMarkup(page, "info",
			  fair.untilSure > 0 ? "[s 25]再招[c 0x00ff00]" + std::to_string(fair.untilSure) +
									   "[c 0xffffff]次后\n下次招募必得[c 0xff00ff]S级伙伴"
								 : "[s 25]本次招募必得[c 0xff00ff]S级伙伴");
	setMarkup(page, "Label_21345",
			  "[s 23]排名" + std::to_string(fair.rank) + "  积分" + std::to_string(fair.points) + "  金币" +
				  std::to_string(fair.gold));
	ranking.show(fair.data);
}

// News of another kind fall through all branches and change nothing.
static void showNews(const BoothPtr &booth, ByteReader news)
{
	constexpr int drawn = 147, rankRewards = 148, instructions = 149;
	int kind = news.i();
	if (kind == drawn) {
		int card = news.i();
		// Not used, but read before the check, so that news without it are turned down too.
		news.i();
		if (news.ok())
			open("UI_Act_choujiang",
				 FairRecruit{card, booth->free, booth->act_needGold, [booth] { booth->draw(false); }});
	} else if (kind == rankRewards) {
		auto tiers = news.list(news.count(), readRankReward);
		if (news.ok())
			open("UI_activity_super_reward", tiers);
	} else if (kind == instructions) {
		std::string text = news.s();
		if (!news.ok())
			return;
		// Kept, so that the next tap on the key shows the text without asking the server. The key
		// asks again as long as this is empty.
		booth->limitDesc = text;
		createShuoMingLayer("说明", text, "ui_resolve_explain_2");
	}
}

// Recruiting a partner who comes for some days only, with a ranking of who recruits most.
bool Act12_Gacha(Activity &page, ByteReader &body)
{
	constexpr int showRankRewards = 4, explain = 5;
	FairRecruiting fair = readRecruiting(body);
	if (!body.ok())
		return false;
	page.load("ui_activity_supercard");
	auto booth = std::make_shared<Booth>(Booth{page.m_id});
	onTap(page, "bt_free", [booth] { booth->draw(true); });
	onTap(page, "bt_gold", [booth] { booth->draw(false); });
	onTap(page, "Button_21341", page.sends(showRankRewards));
	onTap(page, "bt_shuoming", [booth, ask = page.sends(explain)] {
		if (booth->limitDesc.empty())
			ask();
		else
			createShuoMingLayer("说明", booth->limitDesc, "ui_resolve_explain_2");
	});

	Rows<Ranked> ranking(page, "scroll", "ui_activity_supercard_item", fillRanked);
	// The handler outlives this function, so it holds its own share of the Booth and its own copy
	// of the rows.
	auto show = [&page, booth, ranking](const FairRecruiting &fair) mutable {
		// Must follow each new body, or the next draw would be sent with the wrong kind of
		// payment.
		booth->act_needGold = fair.act_needGold;
		showRecruiting(page, fair, ranking);
	};
	show(fair);
	page.updateUI = [show](ByteReader body) mutable {
		FairRecruiting fair = readRecruiting(body);
		if (body.ok())
			show(fair);
	};
	page.updateData = [booth](ByteReader news) { showNews(booth, std::move(news)); };
	return true;
}
