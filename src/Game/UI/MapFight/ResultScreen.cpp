/*
 * Common base of the battle result screens: it drops the board in, guards the buttons and closes
 * everything in confirm.
 */
#include "Game/UI/MapFight/ResultScreen.h"

#include "Game/Fight/Fight.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/MapFight/AutoExplore.h"
#include "message/Front.h"
#include "message/Present.h"
#include "platform/native/Bridge.h"
#include "platform/scene/Sprite.h"

void ResultScreen::create()
{
	PopUp::create();
	z = std::max(z, 3);
	// That is 1.5 seconds. Whether the exploration runs is asked when the time is up, not when the
	// screen opens.
	after(3 * AutoExplore::autoTimeDelay, [this] {
		if (!AutoExplore::running())
			return;
		confirm();
		present("UI_discovery", NextExploreStep{});
	});
}

Widget &ResultScreen::showResult(const std::string &layout, const std::string &frame, ResultTitle title, float above)
{
	// The arguments are copied, since the title is added after this call has returned.
	return dropIn(layout, [=, this] { addResultTitle(widget(frame), title, above); });
}

void ResultScreen::onTap(std::string_view button, std::function<void()> function)
{
	BaseForm::onTap(button, [function = std::move(function)] {
		// Asked at each tap, so the buttons answer again once the exploration stops.
		if (!AutoExplore::running())
			function();
	});
}

void ResultScreen::shareOnTap(std::string_view button)
{
	onTap(button, [] {
		if (IosBridge().platform)
			IosBridge().call("WeChat", "share_wechat_image");
		else
			front().toast("分享功能暂不开放");
	});
}

void ResultScreen::confirm()
{
	closeForm();
	if (GameUIManager::isOpen("FightLayer"))
		Fight_confirm();
}
