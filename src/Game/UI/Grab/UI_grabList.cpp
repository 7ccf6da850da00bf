/*
 * Lists players from whom a piece of one treasure can be taken, and sends the attempt. The
 * treasure comes with the opening payload; its id is asked for at once and again for a change of
 * opponents. The answer is read from the account's `MsgGrab` when `GrabListChanged` arrives. Both
 * grab buttons end in `snatch`, differing in command and waiting time.
 */
#include "Game/UI/Grab/UI_grabList.h"

#include "engine/SoundManager.h"
#include "Game/Cons/Words.h"
#include "Game/Fight/Fight.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Snatch.h"
#include "message/Request.h"

// The last digit of a fragment's id is its number in the treasure.
static std::string pieceName(int piece)
{
	// A piece 301013 gives 3 and so the numeral for three; an id ending in 0 gets the word without
	// a number.
	int number = piece % 10;
	return "碎片" + (number > 0 ? std::string(numToChinese[size_t(number)]) : "");
}

static void fillOwner(Widget &row, const GrabOpponent &owner)
{
	setText(row, "textLevel", "LV" + std::to_string(owner.level));
	setText(row, "textName", owner.name);
	setText(row, "pieceName", pieceName(owner.pieceId));
	setMarkup(row, "successPersent", owner.text);
	fillAvatars(row, owner.soldierId, 4);
	// Ten attempts at once are offered only against opponents that are not real players.
	setVisible(row, "btn_grab10", owner.isNpc);
}

static void showEnergy(Node &screen)
{
	const Value &energy = player().m_Energy;
	setText(screen, "jingli", "精力:" + std::to_string(energy.getValue()) + "/" + std::to_string(energy.getMaxValue()));
}

void UI_grabList::create()
{
	FullScreen::create();
	show("ui_grabList", Above::purse);
	owners =
		Rows<GrabOpponent>(*this, "listLayer", "ui_grab_playerItem", [this](Widget &row, const GrabOpponent &owner) {
			constexpr int once = 2, tenTimes = 4; // seconds
			// The closures below copy the owner, so a tap does not depend on the list, which the
			// next answer may replace.
			fillOwner(row, owner);
			::onTap(row, "btn_grab", [this, owner] { snatch(owner, C_DO_SNATCH, once); });
			::onTap(row, "btn_grab10", [this, owner] { snatch(owner, C_SNATCH_10, tenTimes); });
		});
	owners.list().setItemsMargin(4);
	owners.whenEmpty("街上静悄悄的，换一批看看");
	findAs("btn_grab", [this] { return owners.inFirstRow("btn_grab"); });

	onTap("btn_return", [this] {
		// This screen closes itself first; `returnToUI` then clears whatever else lies above the
		// treasures.
		closeForm();
		GameUIManager::returnToUI("UI_grab");
	});
	auto treasure = given<ShownObject>().data;
	// Opened without an object, it asks with id 0.
	auto ask = [id = treasure ? treasure->m_dataId : 0] { request(SEND_SNATCH, C_SNATCH_LIST).i(id).send(); };
	onTap("btn_change", ask);
	on<GrabListChanged>([this] { refreshList(); });
	on<MetersChanged>([this] { showEnergy(*layer); });
	showEnergy(*layer);
	ask();
}

void UI_grabList::refreshList()
{
	// Runs for the first list as well as for a changed one, since both arrive by the same message.
	SoundManager::playEffect("sound/uiEffect/common_shop_refresh_success.mp3");
	owners.show(account<MsgGrab>().playerList);
	ListEffect(owners.list());
}

void UI_grabList::snatch(const GrabOpponent &owner, int command, int seconds)
{
	// Happens even when the tap is then refused.
	clearFightHooks();
	// `snatches` decides whether this tap counts, with a longer time for ten attempts than for
	// one; a refused tap sends nothing and leaves the noted opponent as he was.
	if (!snatches.counts(seconds))
		return;
	// Noted before the request goes out, so that both ids are in place when the answer comes.
	account<MsgGrab>().curPlayerId = owner.id;
	account<MsgGrab>().curPieceId = owner.pieceId;
	request(SEND_SNATCH, command).i(owner.id).i(owner.pieceId).send();
}
