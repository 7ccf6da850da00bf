/*
 * Runs the screen of the fight against the boss. Messages from the server set her life, the clocks
 * and the queue of blows; the frame update turns these into a sliding bar, countdowns and numbers
 * that pop up. An attack is only a request, and whether a press may send it depends on resting,
 * which each BossFight sets and rest() clears once restedAt has passed. With automatic attack on,
 * rest() sends the next one itself. About every ten seconds the state is asked for again, unless a
 * battle is open.
 */
#include "Game/UI/Rabbit/UI_rabbit.h"

#include "Game/Fight/Fight.h"
#include "Game/objs/Objects.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Rabbit/Boss.h"
#include "message/Account.h"
#include "message/ids/WorldBoss.h"
#include "message/Request.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"
#include "platform/native/Device.h"
#include "platform/widget/ListView.h"
#include "platform/widget/MyGui.h"

static void attack(bool byItself)
{
	clearFightHooks();
	request(SEND_WORLD_BOSS, C_BOSS_HIT).i(byItself).send();
}

static std::function<void()> inspire(int currency)
{
	return [currency] { request(SEND_WORLD_BOSS, C_BOSS_INSPIRE).i(currency).send(); };
}

void UI_rabbit::create()
{
	FullScreen::create();
	playBossMusic();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg7.jpg");
	show("ui_rabbit", Above::purse, Below::nothing);
	showBoss(widget("imageLayer"), 20);

	constexpr int gold = 1, silver = 2;
	onTap("btn_attack", [this] { press(); });
	onTap("btn_autoAtt", [this] { switchAutoAttack(); });
	onTap("btn_relive", [] { request(SEND_WORLD_BOSS, C_BOSS_RECOVER).send(); });
	onTap("btn_yin", inspire(silver));
	onTap("btn_jin", inspire(gold));
	onTap("btn_form", lead("UI_team_formChange"));

	on<BossFight>([this](const BossFight &state) { refreshData(state); });
	on<BossHits>([this](const BossHits &hits) { recieveHurt(hits); });
	on<BossResult>([this](const BossResult &result) { showResult(result); });
	onFrame([this](float dt) { update(dt); });
}

// ---- what the server tells ----

// The server counts whole seconds: a clock that is right to the second stays as it is.
static void setClock(int64_t &clock, int64_t told)
{
	// With the clock at 100, a told 101 changes nothing and 102 moves it, so that rounding to
	// whole seconds doesn't make the countdown jump.
	if (std::abs(clock - told) > 1)
		clock = told;
}

void UI_rabbit::refreshData(const BossFight &state)
{
	// Must be read before setClock changes endsAt, which is 0 until the first state arrives.
	bool first = endsAt == 0;
	setNumber("price_yin", state.yinNum);
	setNumber("price_jin", state.jinNum);
	setNumber("relive_money", state.reviveCost);
	setNumber("bossLevel", state.bossLevel);
	setNumber("battleNum", state.fightTime);
	setNumber("totleDamage", state.damageNum);
	setText("addDamage", std::to_string(state.addAtt) + "%");
	showLeaders(state.rangeForm);
	setText("curRange", state.rankNum > 0 ? std::to_string(state.rankNum) : "--");

	bossHp.setMaxValue(state.maxHp);
	bossHp.setValue(state.curHp);
	// On the first state and at full life the bar jumps to its place; otherwise moveBar lets it
	// slide there.
	if (first || state.curHp == state.maxHp)
		curPersent = bossHp.getPercent();

	int64_t now = Clock::steadySeconds();
	setClock(endsAt, now + std::max(0, state.leftTime));
	setClock(restedAt, now + std::max(0, state.revive));
	// Set even when no rest is left: rest() then finds the time passed, frees the attack button
	// and goes on with automatic attack.
	resting = true;
	setEnabled("btn_relive", state.revive >= 0);
}

void UI_rabbit::recieveHurt(const BossHits &hits)
{
	showLeaders(hits.leaders);
	damageList.insert(damageList.end(), hits.hits.begin(), hits.hits.end());
	bossHp.setValue(hits.hp);
}

void UI_rabbit::showLeaders(const std::vector<BossDamageRow> &leaders)
{
	std::vector<std::string> lines;
	for (const BossDamageRow &leader : leaders)
		lines.push_back(leader.name + " " + std::to_string(leader.damage));
	showBestThree(*layer, lines);
}

// ---- from frame to frame ----

void UI_rabbit::update(float dt)
{
	moveBar();
	rest();
	setText("curTimer", Utils::getStandardTime(double(std::max<int64_t>(0, endsAt - Clock::steadySeconds()))));
	showHits(dt);
	askAgain(dt);
}

// While others strike, the player's rank changes.
void UI_rabbit::askAgain(float dt)
{
	constexpr float pause = 10;
	// The time runs on during a battle, so a question that fell due meanwhile is sent as soon as
	// the battle has closed.
	untilAsked -= dt;
	if (untilAsked > 0 || GameUIManager::isOpen("FightLayer"))
		return;
	untilAsked = pause;
	request(SEND_WORLD_BOSS, C_BOSS_UI).send(false);
}

void UI_rabbit::moveBar()
{
	constexpr double step = 0.1;
	double reached = bossHp.getPercent();
	// One step a frame at most, and not past the goal: from 50 towards 49.95 it lands on 49.95.
	curPersent = curPersent < reached ? std::min(reached, curPersent + step) : std::max(reached, curPersent - step);
	setPercent("hpBar", float(curPersent));
	setText("hpValue", std::to_string(bossHp.getValue()) + "/" + std::to_string(bossHp.getMaxValue()));
}

void UI_rabbit::rest()
{
	if (!resting)
		return;
	int64_t left = restedAt - Clock::steadySeconds();
	if (left > 0)
		return setText("btn_attack", Utils::getStandardTime(double(left)));
	resting = false;
	setText("btn_attack", "攻击");
	setEnabled("btn_relive", false);
	// If the battle is still open, nothing is sent although resting is already cleared.
	// recoverShow sets it again when the result closes, and rest() comes back here to attack.
	if (isAutoAtt && !GameUIManager::isOpen("FightLayer"))
		attack(true);
}

void UI_rabbit::recoverShow() { resting = true; }

// A few blows are shown at once when many wait.
void UI_rabbit::showHits(float dt)
{
	constexpr float pause = 0.05f;
	untilNextHits -= dt;
	if (untilNextHits >= 0)
		return;
	untilNextHits = pause;
	// With four or fewer waiting they go one by one, about 0.05 seconds apart.
	for (int n = damageList.size() > 4 ? randomBetween(2, 4) : 1; n > 0 && !damageList.empty(); n--) {
		showHit(damageList.front());
		damageList.pop_front();
	}
}

void UI_rabbit::showHit(const BossDamageRow &hit)
{
	Widget &place = widget("imageLayer");
	auto shown = MyGui::createGui("ui_rabbit_hurt");
	::setText(*shown, "damageNum", "-" + std::to_string(hit.damage));
	Widget &name = ::widget(*shown, "playerName"), &tape = ::widget(*shown, "darkTape");
	name.setText(hit.name);
	tape.resize({name.size.width + 6, 40});
	// In a panel narrower than 200 or lower than 100 the upper bound would fall below the lower
	// one; the inner max makes them meet instead.
	shown->at = {randomBetween(100.0f, std::max(100.0f, place.size.width - 100)),
				 randomBetween(50.0f, std::max(50.0f, place.size.height - 50))};
	shown->setScale(0.1f);
	shown->run(sequence(scaleTo(0.2f, 1.5f), scaleTo(0.1f, 1), wait(1.5f), removeSelf()));
	place.add(shown);
}

// ---- what the player does ----

void UI_rabbit::press()
{
	if (resting)
		front().toast("倒计时结束后才可继续攻击，点击复活可立刻结束倒计时！");
	else
		attack(false);
}

void UI_rabbit::switchAutoAttack()
{
	isAutoAtt = !isAutoAtt;
	setText("btn_autoAtt", isAutoAtt ? "取消攻击" : "自动攻击");
	// Switched on during a rest, it sends nothing yet: rest() does so when the time is up.
	if (isAutoAtt && !resting)
		attack(true);
}

// ---- the end of the evening ----

void UI_rabbit::showResult(const BossResult &result)
{
	constexpr int aboveTheBars = 5;
	// Off before the panel appears, so that rest() starts no further attack behind it.
	isAutoAtt = false;
	Widget &panel = load("ui_rabbit_result", aboveTheBars);
	panel.name = "result";
	::setText(panel, "killName", result.killer);
	// An empty name means that nobody struck the last blow, so the picture and both texts are
	// replaced.
	if (result.killer.empty()) {
		::setPicture(panel, "boss", "people/boss_awake.png");
		::setText(panel, "cap_title", "大娘没打够");
		::setText(panel, "killName", "没有人，她还醒着");
	}
	::setNumber(panel, "damageNum", result.damage);
	::setText(panel, "rankNum", result.rank);
	auto &strip = ::widget<ListView>(panel, "listLayer");
	fillRewardStrip(strip, createObjs(result.award), "ui_activity_awardIcon",
					{.icon = "icon", .name = "name", .count = "num"});
	centerStrip(strip);
	::onTap(panel, "close", [this] {
		closeForm();
		// Set before the request goes out, so that the flag already stands when the answer comes.
		account<MsgWorldBoss>().openRequest = true;
		request(SEND_WORLD_BOSS, C_BOSS_UI).send();
	});
}
