/*
 * Applies the server's replies about the player: cards, line-up, experience, chapters and the
 * tutorial. Most handlers write into the shared player and then announce what changed, while some
 * replies are only read and shown on a screen. A level-up is held back in MsgPlayer until
 * showLevelUp is called, unless the sweep's results are open. playerReplies ties each reply to its
 * reader and handler.
 */
#include "message/MsgPlayer.h"

#include "Game/objs/SortOrders.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/Rules.h"
#include "message/BagRecords.h"
#include "message/Changes.h"
#include "message/Credentials.h"
#include "message/Families.h"
#include "message/ids/Player.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "message/Request.h"

using Cards = std::vector<std::shared_ptr<Card>>;

// The whole list replaces the old one; the locks, which only this client knows, move along.
static void replaceCards(const Cards &cards)
{
	// The old cards are needed below to look up the locks. A list that was moved from has no
	// specified content, hence the clear.
	List<Card> before = std::move(player().m_cardList);
	player().m_cardList.clear();
	for (auto &card : cards) {
		auto known = findByGuid(before, card->m_guid);
		// A card that wasn't there before has no known lock and starts unlocked.
		card->isLocked = known && known->isLocked;
		player().m_cardList.push_back(card);
	}
	player().m_cardList.sort(sortCard);
	changed(CardsChanged{});
}

static void updateCards(const Cards &cards)
{
	BagChanges<Card> news;
	// A card in the state removed is passed on as its guid with a null pointer, the others as they
	// came.
	for (auto &card : cards)
		news.push_back({card->m_guid, card->m_state == Card::removed ? nullptr : card});
	update(player().m_cardList, news);
	changed(CardsChanged{});
}

static void updateCard(const std::shared_ptr<Card> &card)
{
	// One card takes the same way as many, so a removal that arrives alone is handled too.
	updateCards({card});
	if (!anyOpen({"UI_team_soldierStr", "UI_resolve_list", "UI_teamList", "UI_team", "UI_Fashion"}))
		keepWaiting();
}

static void kickCards(const std::vector<int> &guids)
{
	for (int guid : guids)
		player().m_cardList.removeObj(player().getCardById(guid));
	changed(CardsChanged{});
}

using BattleOrder = std::array<int, 6>;

static BattleOrder readBattleOrder(ByteReader &in) { return {in.i(), in.i(), in.i(), in.i(), in.i(), in.i()}; }

static void setBattleOrder(const BattleOrder &order)
{
	player().m_fightList = order;
	changed(LineUpChanged{});
}

static void setCoreCard(int cardId)
{
	// The core card is held in two places, which must be changed together.
	player().coreCardId = cardId;
	hotShowCard().setCoreCard(cardId);
}

struct Experience
{
	int exp;
	int level;
	int maxExp;
};

static Experience readExperience(ByteReader &in) { return {in.i(), in.i(), in.i()}; }

static void setExperience(const Experience &news)
{
	player().m_exp.setMaxValue(news.maxExp);
	player().m_exp.setValue(news.exp);
	player().m_level = news.level;
	changed(PlayerChanged{});
}

static LevelUp readLevelUp(ByteReader &in) { return {readInts(in)}; }

// During a sweep the summary opens over the results; otherwise it waits for the end of a battle.
static void levelRose(const LevelUp &summary)
{
	// The level before is worked out from the player's present level, so setExperience must have
	// stored the new one by now. At level 13 with 3 gained, before is 10: level 12 was crossed and
	// is12Level is set. A gain of 0 or a missing one counts as 1.
	MsgPlayer &waiting = account<MsgPlayer>();
	int64_t now = player().m_level;
	int64_t before = now - std::max(1, summary.at(1)); // a sweep may raise several levels at once
	// The flags are only ever added to here, so a hint that hasn't been shown yet survives the
	// next rise.
	waiting.is12Level |= before < 12 && now >= 12;
	waiting.is25Level |= before < 25 && now >= 25;
	if (front().isOpen("UI_lianzhanjiesuan"))
		present("UI_shengji", summary, OpenNew);
	else
		waiting.levelUp = summary;
}

void showLevelUp()
{
	// The exchange empties the place while taking the summary, so a second call finds nothing and
	// the same rise isn't shown twice.
	if (auto summary = std::exchange(account<MsgPlayer>().levelUp, {}))
		present("UI_shengji", *summary, OpenNew);
}

static StageProgress::Chapter readChapter(ByteReader &in)
{
	StageProgress::Chapter chapter;
	for (int &state : chapter)
		state = in.b();
	return chapter;
}

static std::map<int, StageProgress::Chapter> readProgress(ByteReader &in)
{
	std::map<int, StageProgress::Chapter> save;
	// The count comes from the stream, so the loop also ends as soon as reading fails.
	for (int n = in.i(); n > 0 && in.ok(); n--) {
		// The id needs a statement of its own: in an assignment the right side is evaluated first,
		// so reading it inside the brackets would take the chapter's bytes before it.
		int id = in.i();
		save[id] = readChapter(in);
	}
	return save;
}

static StageChanged readStageChange(ByteReader &in) { return {in.i(), readFromZero(in), in.i()}; }

struct NextGuide
{
	int id;
	int ackNow; // 0: don't wait for its end with the acknowledgement
	std::string accountName;
	int finished;
};

static NextGuide readNextGuide(ByteReader &in) { return {in.i(), in.i(), in.s(), in.i()}; }

void acknowledgeGuide(int id) { request(SEND_PLAYER, C_PLAYER_GUIDBACK).i(id).send(false); }

// Handles the step that the server names next. An empty account name leaves the stored one, and
// finished ends the running guide before the next is started.
static void nextGuide(const NextGuide &next)
{
	if (!next.accountName.empty())
		credentials().usernameText = next.accountName;
	if (next.finished == 1) {
		front().endGuide();
		front().close("GuideLayer");
	}
	// These three ids are acknowledged without runGuide being called. For other ids runGuide is
	// called in any case, and the acknowledgement goes out here only if it returned true and
	// ackNow is 0; with ackNow 1 this function sends none.
	bool onlyAcknowledged = next.id == 200002 || next.id == 200014 || next.id == 200015;
	if (onlyAcknowledged || (front().runGuide(next.id) && next.ackNow == 0))
		acknowledgeGuide(next.id);
}

static OtherPlayer readOtherPlayer(ByteReader &in)
{
	// The team goes into a Player of its own, so looking at somebody else never touches the
	// account's player. The reads must stay in this order: cards, equipment, treasures, jewels,
	// line-up.
	auto other = std::make_shared<Player>();
	for (auto &card : readCards(in))
		other->m_cardList.push_back(card);
	update(other->m_propList, in.list(in.i(), readEquip));
	update(other->m_treasureList, in.list(in.i(), readTreasure));
	update(other->m_jewelList, in.list(in.i(), readJewel));
	other->m_propList.sort(sortEquip);
	other->m_treasureList.sort(sortTreasure);
	other->m_jewelList.sort(sortJewel);
	auto order = readInts(in);
	// The server's count needn't match the places of the line-up. With six places, eight numbers
	// lose the last two, and four leave the last two places at their defaults.
	std::copy_n(order.begin(), std::min(order.size(), other->m_fightList.size()), other->m_fightList.begin());
	return {other};
}

static AdvanceCost readAdvanceCost(ByteReader &in) { return {in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i()}; }

static BankExchange readExchange(ByteReader &in) { return {in.i(), in.i(), in.i()}; }

static BankData readBank(ByteReader &in)
{
	return {in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.list(in.i(), readExchange)};
}

static BondChanges readBonds(ByteReader &in) { return {readInts(in), readInts(in)}; }

static void showBonds(const BondChanges &bonds)
{
	// With no bond won or lost the screen would be empty, so a short text is shown instead.
	if (bonds.form1.empty() && bonds.form2.empty())
		front().toast("并无连携变化！");
	else
		present("UI_team_cooChange", bonds, OpenNew);
}

void playerReplies(Replies &on)
{
	on.family(REC_PLAYER);
	on(S_PLAYER_ALLCARDINFO, readCards, replaceCards);
	on(S_PLAYER_ADDCARD, readCard, updateCard);
	on(S_PLAYER_UPDATE_TEAM, readCards, updateCards);
	on(S_PLAYER_KICKCARD, readInts, kickCards);
	on(S_PLAYER_CORE_CARD, readInt, setCoreCard);
	on.aside(S_PLAYER_FIGHTINDEXINFO, readBattleOrder, setBattleOrder);
	on.show(S_PLAYER_CARD_ADVANCED, readAdvanceCost, "UI_team_soldierAdvanced", RefreshIfOpen);

	on.aside(S_PLAYER_EXPANDLEVEL, readExperience, setExperience);
	on.aside(S_PLAYER_UPDATALEVEL, readLevelUp, levelRose);
	// Here all chapters are replaced at once; the next reply changes the state of a single stage.
	on.aside(S_PLAYER_CHPTER_SAVE, readProgress, [](auto &save) { stageProgress().setAll(std::move(save)); });
	on.aside(S_PLAYER_CHPTER_SAVE_CHANGE, readStageChange, [](const StageChanged &change) {
		stageProgress().ChapterSaveChange(change.chapterId, change.index, change.state);
	});
	on.aside(S_PLAYER_GUIDNEXT, readNextGuide, nextGuide);

	on.show(S_PLAYER_VIEW_DATA, readOtherPlayer, "UI_fight_teamShow", OpenNew);
	on.show(S_PLAYER_TRANS_UI, readBank, "UI_bank", OpenOrRefresh);
	on.show(S_PLAYER_TRANS_RESAULT, readExchange, "UI_bank", RefreshIfOpen);
	on(S_PLAYER_VIEW_COOCHANGE, readBonds, showBonds);
}
