/*
 * Shows the stages of one activity dungeon as a map and asks for the details of the stage that is
 * tapped. chapterOf links the dungeon to the chapter in the tables, which supplies both the map
 * and the level on each stage's plate.
 */
#include "Game/UI/ActDun/ActDun_BossSelect.h"

#include "Game/tables/Tables.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "message/ids/ActDun.h"
#include "message/MsgActDun.h"
#include "message/Request.h"
#include "platform/armature/Particles.h"
#include "platform/scene/Stage.h"
#include "platform/widget/TextLabel.h"

int chapterOf(int dungeon)
{
	return dungeon == ActiveDungeon_EXP	   ? 75002
		   : dungeon == ActiveDungeon_GOLD ? 75001
		   : dungeon == ActiveDungeon_JEW  ? 75003
										   : 0;
}

void ActDun_BossSelect::create()
{
	// Stands in when the table has no such chapter; being static, it outlives the call.
	static const FuBenCfg unknown;
	map = given<ActDunMap>();
	const FuBenCfg *chapter = getFuBenCfg(chapterOf(map.huodongid));
	showMap("ui_select_boss", chapter ? *chapter : unknown, map.position);
	setVisible("bt_tongguanjiangli", false);
	setVisible("bt_wei", false);
	layer->make<Particles>("particle/pe_fb_yinghua.plist").at = {VogWinCenterX(), VogGetWinSize().height};
}

void ActDun_BossSelect::onClose() { open("ActDunList"); }

void ActDun_BossSelect::dress(StageFigure &figure, int stage)
{
	auto plate = std::make_shared<Image>("UIRes/fubenxuanze/banzi_kong.png");
	int level = getFuBenCfg(chapterOf(map.huodongid))->stage(stage)->level;
	auto &text = plate->make<TextLabel>("挑战等级" + std::to_string(level), 20.0f);
	text.anchor = {0.5f, 0.5f};
	text.setFont("FZShaoEr.ttf");
	figure.addAbovePlate(plate);
}

void ActDun_BossSelect::tapStage(int stage)
{
	// Captures only the id and not the form, so the way back still works after the form has
	// closed, with the map at its old position.
	comeBackTo(name, [dungeon = map.huodongid](Point position) { return ActDunMap{dungeon, position}; });
	// Stages count from 1 here and from 0 in the request: stage 3 is sent as 2.
	request(SEND_ACTDUN, C_ACTDUN_ASKDUN).i(map.huodongid).i(stage - 1).send();
}
