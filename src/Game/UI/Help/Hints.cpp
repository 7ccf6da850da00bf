/*
 * Decides which hints the assistant can give, and builds their words and the way there. getInfo()
 * tests one kind against the player, the red dots and the counters handed in, and returns nothing
 * if there is no reason for it. Nothing is remembered between calls, so the same kind may give a
 * hint now and none a moment later. The helpers at the top make the actions that run when the
 * player taps; hintSign() gives the picture and plate for a kind.
 */
#include "Game/UI/Help/Hints.h"

#include "Game/Cons/Requests.h"
#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/Tables.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Help/Roads.h"
#include "Game/UI/Jewel/JewelRow.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/OpenWith.h"
#include "message/Account.h"
#include "message/ids/ActDun.h"
#include "message/ids/Decisive.h"
#include "message/ids/Explore.h"
#include "message/ids/Gift.h"
#include "message/ids/Player.h"
#include "message/ids/Tower.h"
#include "message/RedDots.h"

// Kinds count from 1, so kind 1 takes signs[0] and kind 20 signs[19]. The caller must stay within
// 1 to hintKinds, as the index isn't checked.
const HintSign &hintSign(int kind)
{
	static const std::string sheet = "UI_mainmenu/", keys = "UIRes/UIProject/UI_res/UI_button_spc/";
	// The order is that of the cases in getInfo(). Kind 11 never gives a hint but keeps its entry,
	// or the signs after it would all move up by one.
	static const HintSign signs[hintKinds] = {
		{sheet + "smallIcon_01.png", "关卡"},
		{sheet + "smallIcon_04.png", "精英副本"},
		{sheet + "smallIcon_03.png", "活动副本"},
		{keys + "btn_explore.png", "探索"},
		{sheet + "smallIcon_06.png", "竞技场"},
		{sheet + "smallIcon_07.png", "夺宝"},
		{keys + "gift_box1.png"},
		{keys + "gift_box2.png"},
		{keys + "gift_box3.png"},
		{sheet + "mainUI_Btn_111.png"},
		{keys + "btn_tevani.png"},
		{sheet + "mainUI_Btn_107.png"},
		{sheet + "mainUI_Btn_108.png"},
		{"icons/item/item1002.png"},
		{"icons/item/item1001.png"},
		{"UIRes/UIProject/UI_res/UI_activity/chongzhi_month.png"},
		{keys + "btn_dianfeng.png", "战巅峰"},
		{keys + "btn_sarvo.png"},
		{keys + "btn_jewel.png"},
		{"UIRes/UIProject/UI_res/UI_paihangbang/select_yongzheta.png"},
	};
	return signs[kind - 1];
}

// ---- the ways there ----

static std::function<void()> ask(int family, int command)
{
	// The action runs long after this has returned, so both numbers are copied into it.
	return [=] { request(family, command).send(); };
}

// Opens a screen that isn't open yet.
static std::function<void()> visit(const char *form, int tab)
{
	// Whether the form is open is tested at the tap, not when the hint is made. Only the pointer
	// to the name is kept, so `form` has to be a literal or something else that outlives the hint.
	return [=] {
		if (!GameUIManager::isOpen(form))
			open(form, FirstTab{tab});
	};
}

static std::function<void()> fromHome(const char *form)
{
	return [=] { GameUIManager::openFromHome(form); };
}

static void explore()
{
	// The answer to the request opens the screen, so with the screen there already nothing is
	// sent.
	if (!GameUIManager::isOpen("UI_discovery"))
		request(SEND_EXPLORE, C_EXPLORE_REQ_FORM).send();
}

static void goToBank()
{
	// Home comes first, so that the bank's answer finds the other screens put away.
	GameUIManager::returnToUI("MainUI");
	request(SEND_PLAYER, C_PLAYER_TRANS_UI).send();
}

// ---- what there is to do ----

// Words that stand out from the others.
static std::string green(const std::string &words) { return "[c 0x00561F]" + words + "[c 0x7D0000]"; }

// The next stage of the last chapter that is open.
static std::optional<Hint> nextStage(const std::string &kind, const std::vector<int> &chapters, const char *map)
{
	// Goes backwards and stops at the first open chapter it meets, even if that one is fully
	// cleared; earlier chapters aren't looked at then. With chapters 1 to 5 listed and 4 and 5 not
	// opened, it is chapter 3.
	for (auto id = chapters.rbegin(); id != chapters.rend(); ++id) {
		BigStageInfo info = stageProgress().getBigStageInfo(*id);
		if (!info.opened)
			continue;
		const auto &chapter = recordOrEmpty<FuBenCfg>(*id);
		// The bool adds 1 while something is left: with 3 stages cleared it asks for stage 4. Once
		// all are cleared, say 10, it stays at 10 instead of asking for an eleventh.
		const StageCfg *stage = chapter.stage(info.cleared + !info.allCleared);
		// A stage that isn't found leaves its name blank but still gives the hint. The action
		// keeps the chapter's number and not the record.
		return Hint{kind + green("【" + chapter.name + "】") + "中的" +
						green("【" + (stage ? stage->name : "") + "】") + "关卡可以挑战啦！主人请前往吧！",
					[=, chapter = *id] { queueForm(map, ChapterMap{chapter}); }};
	}
	return {};
}

static std::optional<Hint> jewelToCombine()
{
	// The first jewel that fits is enough: ownerPos below 0, at least two to use, and able to
	// grow. Its mix_id names what it becomes.
	for (const auto &jewel : player().m_jewelList)
		if (jewel->ownerPos < 0 && jewel->getUseNum() >= 2 && canGrow(*jewel))
			return Hint{"主人您可以将" +
							green("【" + jewel->getName() + "】合成为【" +
								  recordOrEmpty<JewCfg>(jewel->m_data->mix_id).name + "】") +
							"了，赶快前往合成吧！",
						fromHome("UI_jewel_list")};
	return {};
}

// Each case holds the reason for one kind, and the case number is also the place in hintSign()'s
// table. A new kind needs a case here, a sign there and a larger hintKinds.
std::optional<Hint> getInfo(int kind, const AssistantCounters &counters)
{
	const Player &own = player();
	const RedDots &dots = account<RedDots>();
	int64_t stamina = own.m_Stamina.getValue(), energy = own.m_Energy.getValue();
	// Places count from 1 and are not the hint's kinds: kind 4 asks for left(6), which reads
	// data[5].
	auto left = [&](int place) { return counters.data[size_t(place - 1)]; };
	auto times = [&](int place) { return std::to_string(left(place)); };
	// The words are built before the reason is looked at, as they are arguments. Whatever a text
	// reads must therefore be readable even when the hint isn't given.
	auto when = [&](bool reason, const std::string &text, std::function<void()> go) {
		return reason ? std::optional(Hint{text, std::move(go)}) : std::nullopt;
	};
	switch (kind) {
	case 1:
		// Kind 14 asks for stamina of 5 or less, so at exactly 5 both this hint and the one about
		// buying more can be given.
		return stamina >= 5 ? nextStage("副本", stageProgress().getOpenFuBen(), "UI_selectboss") : std::nullopt;
	case 2:
		return stamina >= 5 && own.m_level >= 15
				   ? nextStage("精英副本", stageProgress().getOpenFuBen_JingYing(), "UI_jy_selectboss")
				   : std::nullopt;
	case 3:
		return when(own.m_level >= 20 && left(1) > 0,
					"活动副本还有" + green(times(1) + "次") + "挑战次数，主人快去挑战吧！",
					ask(SEND_ACTDUN, C_ACTDUN_ASKLIST));
	case 4:
		return when(own.m_level >= 9 && left(6) > 0,
					"[c 0x7D0000]主人您还有" + green(times(6) + "次") + "次探索次数，快去" + green("探索") +
						"有趣儿的事件吧！",
					explore);
	case 5:
		// Full energy is the reason for this kind and the next. Levels 10 to 13 get only the next
		// one, and from 14 on both are given.
		return when(own.m_Energy.isFull() && own.m_level >= 14,
					"主人您的" + green("精力值已满") + "，请前往" + green("竞技场") + "继续挑战更高的名次吧！",
					fromHome("UI_fight"));
	case 6:
		return when(own.m_Energy.isFull() && own.m_level >= 10,
					"主人您的" + green("精力值已满") + "，请前往" + green("夺宝") + "夺取宝物碎片吧！",
					fromHome("UI_grab"));
	case 7:
		return when(dots.lit(RD_GIFT_LOGIN), "主人您今天的" + green("签到礼包") + "还没有领取哦，快前往签个到吧！",
					ask(SEND_GIFT, C_GIFT_DAILYSIGN_SENDUI));
	case 8:
		return when(own.m_level >= 13 && dots.lit(RD_GIFT_SERVER),
					"主人您还有" + green("开服礼包") + "没有领取哦，开服礼包中的奖励丰厚，快前往领取吧！",
					ask(SEND_GIFT, C_GIFT_OPENSERVER_SENDUI));
	case 9:
		return when(own.m_level >= 5 && dots.lit(RD_GIFT_LEVEL),
					"主人您还有" + green("等级礼包") + "没有领取哦，等级礼包中的奖励丰厚，快前往领取吧！",
					ask(SEND_GIFT, C_GIFT_LEVEL_SENDUI));
	case 10:
		return when(left(2) > 0,
					green("云港银行") + "中还有" + green(times(2) + "次") + "兑换次数，主人请前往兑换银币吧！",
					goToBank);
	case 12:
		// The 1 picks the tab with which the form opens; it has no effect on a form that is open
		// already, as visit() then does nothing.
		return when(own.cardCombine() > 0, "主人您可以将" + green("伙伴魂石合成为伙伴") + "了，赶快前往合成吧！",
					visit("UI_teamList", 1));
	case 13:
		return when(own.propCombine() > 0, "主人您可以将" + green("装备碎片合成为装备") + "了，赶快前往合成吧！",
					visit("UI_equip", 1));
	case 14:
		return when(stamina <= 5 && own.m_level >= 5 && left(3) > 0,
					"主人您的" + green("体力不足") + "了，请前往商店" + green("购买体力丹") + "吧！",
					visit("UI_shop", 1));
	case 15:
		return when(energy <= 2 && own.m_level >= 5 && left(4) > 0,
					"主人您的" + green("精力不足") + "了，请前往商店" + green("购买精力丹") + "吧！",
					visit("UI_shop", 1));
	case 16:
		return when(left(5) > 0, "主人您还没有领取今天的" + green("月卡奖励") + "哦，快将金光闪闪的金币收入囊中吧！",
					goToMonthCard);
	case 17:
		return when(own.m_level >= 32 && left(7) > 0,
					"战巅峰中有" + green(times(7) + "次") + "比武次数，主人快去将对手踩在脚下吧！",
					ask(SEND_DECISIVE, C_DECISIVE_UI));
	case 18:
		// Asks for the same list as kind 3, but by a counter of its own.
		return when(own.m_level >= 35 && left(8) > 0,
					green("【萨尔沃的宝藏】") + "还有" + green(times(8) + "次") +
						"挑战次数，主人快去挑战萨尔沃收获珍贵的金蛋吧！",
					ask(SEND_ACTDUN, C_ACTDUN_ASKLIST));
	case 19:
		// The level is tested first, which spares younger players the walk through their jewels.
		return own.m_level >= 35 ? jewelToCombine() : std::nullopt;
	case 20:
		return when(own.m_level >= 40 && left(9) > 0,
					green("观星塔") + "还有" + green(times(9) + "次") +
						"重置次数，主人您可以在重置后进行扫荡，收获爬塔奖励哦！",
					ask(SEND_TOWER, C_TOWER_UI));
	default:
		return {}; // 11 waits for nothing
	}
}
