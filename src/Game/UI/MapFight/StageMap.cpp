/*
 * Sets up the map screen of a chapter: the picture in a scroll view, a figure for each stage, the
 * formation button and the player's meters. showMap comes first, because the other methods look up
 * widgets in the layout it loads. Derived maps take part through dress and tapStage, which
 * addStages calls or binds for each figure.
 */
#include "Game/UI/MapFight/StageMap.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "Game/UI/Bars/UserInfo.h"
#include "message/Changes.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"

Point StageMap::position() { return widget<ScrollView>("bgmap").offset(); }

void StageMap::showMap(const std::string &layout, const FuBenCfg &chapter, Point position)
{
	BaseForm::create();
	z = 1;
	fillsWindow = true;
	load(layout);
	setPicture("dunName", chapter.namePic);
	auto &map = widget<ScrollView>("bgmap");
	auto &land = map.content.make<Sprite>(chapter.subBgPic);
	// The picture starts at the content's origin, so stage coordinates count from its lower left
	// corner.
	land.anchor = {0, 0};
	// The content needs its size before the offset is set, as the scrolling limits follow from it.
	map.setContentSize(land.size);
	map.setOffset(position);
	addStages(chapter);
	addFormationButton();
	showPlayer();
	on<PlayerChanged>([this] { showPlayer(); });
	on<MetersChanged>([this] { showPlayer(); });
}

void StageMap::addStages(const FuBenCfg &chapter)
{
	auto &map = widget<ScrollView>("bgmap");
	for (int i = 1; const StageCfg *stage = chapter.stage(i); i++) {
		// The tag is the stage number; it finds the figure of an earlier call here, and the one
		// wanted in bringIntoView.
		if (Node *before = map.content.childByTag(i))
			before->remove();
		auto figure = std::make_shared<StageFigure>(*stage);
		figure->name = "boss" + std::to_string(i);
		figure->tag = i;
		figure->onTap([this, i] {
			SoundManager::playEffect("sound/uiEffect/map_change_customspass.mp3");
			tapStage(i);
		});
		dress(*figure, i);
		map.content.add(figure, 10);
	}
}

void StageMap::bringIntoView(int stage)
{
	constexpr float air = 14; // the head of the screen reaches a little over the map
	auto &map = widget<ScrollView>("bgmap");
	auto *figure = dynamic_cast<StageFigure *>(map.content.childByTag(stage));
	if (!figure)
		return;
	Point offset = map.offset();
	// With a map 900 high, a figure at y 1000 and an arrow top of 250, the limit is -364. An
	// offset of -200 moves there, while -500 stays.
	map.setOffset({offset.x, std::min(offset.y, map.size.height - air - figure->at.y - figure->arrowTop())});
}

void StageMap::addFormationButton()
{
	Widget &close = widget("close");
	const std::string picture = "UIRes/UIProject/UI_res/UI_fuben/btn_formChange";
	auto button = std::make_shared<Button>(picture + ".png", picture + "_press.png");
	button->name = "btn_formChange";
	Rect above = close.box();
	button->anchor = {0.5f, 0.5f};
	button->at = {above.x + above.width / 2, above.y + above.height / 2 - 110};
	button->onTap([] { open("UI_team_formChange"); });
	close.parent()->add(button);
}

void StageMap::showPlayer()
{
	const Player &own = player();
	setNumber("lvnum", own.m_level);
	showMeter(*layer, "LoadingBar_1878", "Label_1879", own.m_exp);
	showMeter(*layer, "LoadingBar_1881", "Label_1882", own.m_Stamina);
}
