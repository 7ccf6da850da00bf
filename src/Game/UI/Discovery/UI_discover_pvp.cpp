/*
 * Shows the rival with his strength and what is to be won, and lets the player fight, give up or
 * go back to the main screen. Those three keys answer only by hand; during the automatic
 * exploration fightAlone sends a different request, the automatic fight, after one second.
 */
#include "Game/UI/Discovery/UI_discover_pvp.h"

#include "Game/Cons/Requests.h"
#include "Game/Fight/Fight.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Discovery/FightAlone.h"
#include "Game/UI/GameUIManager.h"
#include "message/ids/Explore.h"
#include "message/MsgExplore.h"
#include "platform/scene/Stage.h"

void UI_discover_pvp::create()
{
	constexpr float swell = 1;
	PopUp::create();
	Widget &board = show("ui_discover_pvp");
	// Anchored at its centre, the board swells from the middle of the window.
	board.anchor = {0.5f, 0.5f};
	board.at = {VogWinCenterX(), VogWinCenterY()};
	board.setScale(0.01f);
	board.run(sequence(scaleTo(0.2f, 1.1f), scaleTo(0.1f, 1)));

	auto rival = given<ExploreOpponent>();
	setText("title", "遭遇" + rival.oppoName);
	setText("textName", rival.oppoName);
	setNumber("lvNum", rival.oppoLevel);
	setText("textBattleNum", "战斗力 : " + std::to_string(rival.oppobattlePower));
	setNumber("textRange", rival.gold);
	setNumber("textCredit", rival.exp);
	setText("Label_8469", "荣誉 : " + std::to_string(rival.shengwang));
	fillAvatars(*layer, rival.info);
	// Whichever of the six places is tapped, the rival's lineup opens.
	for (int place = 1; place <= 6; place++)
		onTap("icon" + std::to_string(place), [rival] { viewLineup(rival.oppoId); });

	onTapByHand(*this, "zhandou", [] {
		clearFightHooks();
		request(SEND_EXPLORE, C_EXPLORE_PVP_FIGHT).send();
	});
	onTapByHand(*this, "taoming", [] {
		offerToGiveUp([] {
			// The screen closes as soon as this is sent, without waiting for an answer.
			request(SEND_EXPLORE, C_EXPLORE_PVP_TAOMING).send(false);
			GameUIManager::closeUIFormByName("UI_discover_pvp");
		});
	});
	onTapByHand(*this, "tuichu", [] { GameUIManager::returnToUI("MainUI"); });
	fightAlone(*this, swell, request(SEND_EXPLORE, C_EXPLORE_PVP_FIGHT_AUTO));
}
