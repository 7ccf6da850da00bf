/*
 * Shows what one attack has done and closes itself after about three seconds. The button and the
 * timer both end in finish, which lets the boss screen go on and then closes the battle and this
 * form.
 */
#include "Game/UI/Rabbit/UI_rabbit_fight_result.h"

#include "Game/UI/GameUIManager.h"
#include "message/FightSession.h"
#include "message/ids/WorldBoss.h"
#include "message/Request.h"

void UI_rabbit_fight_result::create()
{
	PopUp::create();
	show("ui_rabbit_fight_result");
	auto result = given<WorldBossOver>();
	setVisible("textWin", result.isBeat);
	widget("textLayer").at.y = result.isBeat ? 100 : 120;
	countDamage(result.damage);
	setNumber("rongyu", result.rongyu);
	onTap("closeBtn", [this] { finish(); });
	request(SEND_WORLD_BOSS, C_BOSS_UI).send(false);

	// From 3.99 the whole part reads 3, 2 and 1 for about a second each; below 1 the form closes.
	onFrame([this, left = 3.99f](float dt) mutable {
		left -= dt;
		setMarkup("closeTime", "[c 0xFF0000]" + std::to_string(std::max(1, int(left))) + "[c 0xFFFFFF]秒后自动关闭");
		if (left < 1)
			finish();
	});
}

void UI_rabbit_fight_result::countDamage(int damage)
{
	constexpr float seconds = 0.5f;
	Widget &number = widget("damage");
	number.onFrame([=, &number, passed = 0.0f](float dt) mutable {
		passed = std::min(passed + dt, seconds);
		number.setText(std::to_string(int(double(damage) * passed / seconds)));
		// The cap above makes passed equal to seconds exactly, so the last text is the full damage
		// and the handler then removes itself.
		if (passed == seconds)
			number.onFrame({});
	});
}

// Back to the boss, not to where another battle began: the way back that other battles have isn't taken.
void UI_rabbit_fight_result::finish()
{
	if (auto boss = GameUIManager::getUIFormByName("UI_rabbit"))
		boss->recoverShow();
	GameUIManager::closeUIFormByName("FightLayer");
	closeForm();
}
