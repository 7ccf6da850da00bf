/*
 * Lays a farewell question over the game at z 2000 and takes every touch; one key closes the form,
 * the other calls quitGame.
 */
#include "Game/UI/Login/UI_exit.h"

#include "engine/SoundManager.h"
#include "Game/UI/Boards/BoardParts.h"
#include "sdk/sdk.h"

void UI_exit::create()
{
	BaseForm::create();
	z = 2000;
	layer->setPriority(-128);
	layer->takesEveryTouch = true;
	SoundManager::playEffect("sound/guide/tevani_63.mp3");
	load("UIRes/UIProject/ui_exit.json");
	setText("text", "主人好残忍,接着陪阿岚玩啊,还有好多好玩的东西呢~~~~别走嘛~~~~~");
	addColorBg(layer.get());
	onTap("bt_1", [this] { closeForm(); });
	onTap("bt_2", quitGame);
}
