/*
 * Builds what lies at the lower edge of the battle screen and keeps it current. The layer has to
 * make m_fightuilayer before it calls create, and the counters can be updated only after that,
 * since they write through pointers filled there. A tap on the speed button goes to FightSpeed,
 * one on the skip button to the layer's jump.
 */
#include "Game/Fight/FightControls.h"

#include "Game/Fight/FightLayer.h"
#include "Game/Fight/FightSpeed.h"
#include "message/Front.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Panel.h"
#include "QyxConfig.h"

// The middle of its left edge stands there.
static TextLabel &text(Node &parent, Point at, const char *font)
{
	auto &label = parent.make<TextLabel>("", 30.0f);
	label.setFont(font);
	label.setTextStroke(2);
	label.anchor = {0, 0.5f};
	label.at = at;
	return label;
}

static Button &button(Node &parent, const std::string &picture, Point corner, Point at)
{
	auto &made = parent.make<Button>(picture);
	made.anchor = corner;
	made.at = at;
	return made;
}

void FightControls::create(FightLayer &screen)
{
	Node &parent = *screen.m_fightuilayer;
	// A tap on the open field switches the names. The flag stays with the screen, so cards that
	// are added later follow it too.
	auto &field = parent.make<Panel>(VogGetWinSize());
	field.onTap([&screen] {
		screen.isshowName = !screen.isshowName;
		screen.updateName();
	});
	auto &board = parent.make<Sprite>("UI_board/tiao.png");
	board.anchor = {0.5f, 0};
	board.at = {VogWinCenterX(), 0};
	createCounters(screen);
	createSpeed(parent);
	// One kind of battle has a badge in place of the skip button, a scripted one has neither. In
	// both skipLayer stays empty, which letSkipSpeech allows for.
	if (screen.fighttype == FIGHT_TYPE_PVE_JUQING) {
		auto &badge = button(parent, "ui/fightui/ui_juqing.png", {1, 0}, {VogGetWinSize().width - 10, 0});
		badge.name = "juqing";
	} else if (screen.fighttype != FIGHT_TYPE_SCRIPT) {
		createSkip(screen);
	}
}

void FightControls::createCounters(FightLayer &screen)
{
	Node &parent = *screen.m_fightuilayer;
	constexpr float lineY = 21; // the middle of the board
	float middle = VogWinCenterX();
	auto icon = [&](Node &holder, const std::string &name, Point at) {
		auto &picture = holder.make<Sprite>("ui/fightui/" + name);
		picture.anchor = {0.5f, 0};
		picture.at = at;
	};
	icon(parent, screen.fighttype == FIGHT_TYPE_PVE_JINGBI ? "jinbi.png" : "hun.png", {middle + 80, 3});
	souls = &text(parent, {middle + 100, lineY}, "FZShaoEr.ttf");
	addHunYu(0);
	chestPlace = &parent.make<Node>();
	chestPlace->at = {middle, 3};
	icon(*chestPlace, "baoxiang.png", {});
	// The label hangs on chestPlace so that it grows with the icon; 21 - 3 = 18 brings it level
	// with the other labels.
	chests = &text(*chestPlace, {20, lineY - chestPlace->at.y}, "FZShaoEr.ttf");
	chests->setText("x0");
	huihe = &text(parent, {120, lineY}, "fzpww.ttf");
	huihe->name = "huihe";
}

void FightControls::updateHuiHe(int round, int last)
{
	huihe->setText("回合 " + std::to_string(round) + "/" + std::to_string(last));
}

void FightControls::addHunYu(int amount)
{
	m_hunyunum += amount;
	souls->setMarkup("[c 0xFFFFFF]x[c 0xFFFF00]" + std::to_string(m_hunyunum));
}

void FightControls::addBaoXiang()
{
	m_baoxiangnum++;
	// The number is copied now and shown when the icon is largest, 0.3 s later.
	auto count = [label = chests, number = m_baoxiangnum] { label->setText("x" + std::to_string(number)); };
	chestPlace->run(sequence(scaleTo(0.3f, 2), call(count), wait(0.3f), scaleTo(0.3f, 1)));
}

void FightControls::createSpeed(Node &parent)
{
	speed = &button(parent, "", {0, 0}, {});
	speed->name = "speed";
	speed->onTap([this] {
		FightSpeed::next();
		showSpeed();
	});
	FightSpeed::apply();
	showSpeed();
}

void FightControls::showSpeed()
{
	speed->setPicture("ui/fightui/ui_fight_x" + std::to_string(FightSpeed::FIGHT_SPEED) + ".png");
}

void FightControls::createSkip(FightLayer &screen)
{
	constexpr int overSpeech = 11;
	auto keys = std::make_shared<TouchLayer>();
	skipLayer = *keys;
	screen.m_fightuilayer->add(keys, overSpeech);
	auto &skip = button(*keys, "ui/fightui/ui_fight_tiaoguo.png", {1, 0}, {VogGetWinSize().width, 0});
	skip.name = "skip";
	// With this option the button shows in every battle that has one and works before the first
	// skill. Otherwise the session decides whether it shows, and canSkip whether a tap does more
	// than bring up a remark.
	bool always = qyxConfig().isOpenJumpFight == 1;
	skip.visible = screen.session->canjump || always;
	skip.onTap([&screen, always] {
		if (FightSpeed::canSkip || always)
			screen.jump();
		else
			front().toast("正在赶路，不要那么心急！");
	});
}

void FightControls::letSkipSpeech(bool speaks)
{
	constexpr int beforeSpeech = -11;
	if (skipLayer)
		skipLayer->setPriority(speaks ? beforeSpeech : 0);
}
