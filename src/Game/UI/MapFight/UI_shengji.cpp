#include "Game/UI/MapFight/UI_shengji.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/MapFight/ResultTitle.h"
#include "message/MsgPlayer.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "sdk/Tracking.h"

void UI_shengji::create()
{
	PopUp::create();
	z = 10;
	layer->setPriority(-10);
	SoundManager::playEffect("sound/uiEffect/eff_upgrade.mp3");
	shade = 225;

	LevelUp info = given<LevelUp>();
	bool snatch = info.at(5) == 1, arena = info.at(6) == 1;
	dropIn(snatch || arena ? "ui_shengji_big" : "ui_shengji_small",
		   [this] { addResultTitle(widget("bglayer"), ResultTitle::levelUp); });
	showValues(info);
	if (snatch || arena)
		addWays(snatch, arena);
	flashArmature(*layer, "uieffect/effect_C1_1", 0, {VogWinCenterX(), VogWinCenterY()});
}

void UI_shengji::free()
{
	if (!GameUIManager::leavingGame)
		sendFirstLogInfo({18, 30, 43});
}

void UI_shengji::showValues(const LevelUp &info)
{
	int64_t level = player().m_level;
	int64_t energy = player().m_Energy.getValue();
	setText("level_yuan", "Lv:" + std::to_string(level - info.at(1)));
	setText("level_xian", "Lv:" + std::to_string(level));
	setNumber("naili_yuan", energy - info.at(2));
	setNumber("naili_xian", energy);
	setNumber("wujiangnum", info.at(3));
	setNumber("jinbiNum", info.at(4));
	setNumber("enymax_yuan", info.at(7));
	setNumber("enymax_xian", info.at(8));
	setNumber("weituomax_yuan", info.at(9));
	setNumber("weituomax_xian", info.at(10));
}

// A single way stands in the middle.
void UI_shengji::addWays(bool snatch, bool arena)
{
	auto add = [this](const char *button, const char *form, bool opened, bool alone) {
		Widget &way = widget(button);
		way.visible = opened;
		if (alone)
			way.at.x = way.parent()->size.width / 2;
		way.onTap([form] { GameUIManager::openFromHome(form); });
	};
	add("bt_duobao", "UI_grab", snatch, !arena);
	add("bt_jingjichang", "UI_fight", arena, !snatch);
}
