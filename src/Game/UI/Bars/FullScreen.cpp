/*
 * Marks a form as filling the window and stacks its parts by depth: scenery at -2, bars at 2. A
 * screen calls create first, then show, which loads the layout and adds the chosen bars.
 */
#include "Game/UI/Bars/FullScreen.h"

#include "Game/UI/Bars/MainMenu.h"
#include "Game/UI/Bars/UserInfo.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"

void FullScreen::create()
{
	BaseForm::create();
	fillsWindow = true;
}

Widget &FullScreen::show(const std::string &layout, Above above, Below below)
{
	constexpr int barZ = 2;
	Widget &root = load(layout);
	if (below == Below::menu)
		layer->add(createMainMenu(), barZ);
	if (above == Above::player)
		layer->add(createUserInfo(true), barZ);
	if (above == Above::purse)
		layer->add(createPurse(), barZ);
	return root;
}

void FullScreen::setGround(const std::string &picture, float lowerEdge)
{
	auto ground = std::make_shared<Sprite>(picture);
	// Anchored at its lower edge, the picture stands on lowerEdge whatever its height.
	ground->anchor = {0.5f, 0};
	ground->at = {VogWinCenterX(), lowerEdge};
	layer->add(ground, -2);
}
