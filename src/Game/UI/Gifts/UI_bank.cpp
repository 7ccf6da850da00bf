/*
 * Draws the scales, the day's count and the book of exchanges, and asks the server for an exchange
 * at each tap of the button. Two messages come back into it: `BankData` rewrites the numbers and
 * the whole book, `BankExchange` lays a result over the bank. The scales move at the tap itself
 * and do not wait for either.
 */
#include "Game/UI/Gifts/UI_bank.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/BoardParts.h"
#include "message/ids/Player.h"
#include "message/Request.h"
#include "platform/scene/Picture.h"
#include "platform/widget/ListView.h"
#include "platform/widget/MyGui.h"

// Decides both the note in the book and the burst over a result. Each of the three numbers needs
// its own picture, `bank_bomb_02`, `bank_bomb_05` or `bank_bomb_10`.
static bool isLucky(int times) { return times == 2 || times == 5 || times == 10; }

void UI_bank::create()
{
	constexpr int banker = 11004;
	PopUp::create();
	show("ui_activity_bank");
	Widget &place = widget("listLayer");
	Node &figure = showCardArt(place, banker, {.feet = {-150, 0}, .badge = false});
	// Mirrors the banker by turning only the sign, so the scale that `showCardArt` gave is kept.
	figure.scaleX = -figure.scaleX;
	book = &place.make<ListView>();
	book->resize(place.size);
	book->setGap(3);
	// The row laid out in the form serves as the pattern: the book gets a copy, and the original
	// is hidden.
	book->setItemModel(widget("listModel").clone());
	setVisible("listModel", false);
	dip();
	onTap("btn_1", [this] {
		dip();
		request(SEND_PLAYER, C_PLAYER_TRANS).send();
	});

	keepCurrent([] { request(SEND_PLAYER, C_PLAYER_TRANS_UI).send(); });
	on<BankData>([this](const BankData &state) { refreshRecord(state); });
	on<BankExchange>([this](const BankExchange &exchange) { getMoney(exchange); });
	refreshRecord(given<BankData>());
}

void UI_bank::refreshRecord(const BankData &state)
{
	setText("leftNum", std::to_string(state.curTime) + "/" + std::to_string(state.maxTime));
	setNumber("curJin", state.curJin);
	setNumber("curYin", state.curYin);
	// The record holds the whole list, so the book is emptied first; otherwise each message would
	// repeat the earlier rows.
	book->clear();
	for (const BankExchange &exchange : state.record) {
		Widget &row = book->appendModel();
		::setNumber(row, "textJin", exchange.jin);
		::setNumber(row, "textYin", exchange.yin);
		::setText(row, "bombTimes", isLucky(exchange.times) ? std::to_string(exchange.times) + "倍" : "");
	}
	// Brings the last exchange of the record into view.
	book->jumpToBottom();
	setVisible("nothing", state.record.empty());
}

// The beam dips under the gold and comes back; the pans always hang straight.
void UI_bank::dip()
{
	constexpr float atRest = 4, deepest = 9; // degrees
	// Pans and beam turn by equal and opposite angles over the same times: -9 against 9 at the
	// deepest, then -4 against 4 at rest.
	for (auto [part, way] : {std::pair("beam", -1.0f), {"panLeft", 1.0f}, {"panRight", 1.0f}}) {
		// A second tap during the swing starts it over from the present angle instead of running
		// two swings at once.
		widget(part).stopActions();
		widget(part).run(
			sequence(rotateTo(0.25f, way * deepest, ease::soft), rotateTo(0.5f, way * atRest, ease::soft)));
	}
}

void UI_bank::getMoney(const BankExchange &exchange)
{
	auto chest = MyGui::createGui("ui_activity_bank_result");
	chest->name = "result";
	chest->setTouch(true); // covers the bank
	addColorBg(chest.get());
	// The object only lends its icon; the amount comes from the exchange.
	fillObject(*chest, createObj(TYPE_GOLD, 1), {.icon = "moneyIcon"});
	::setNumber(*chest, "num", exchange.yin);
	::onTap(*chest, "close", [shown = chest.get()] { shown->remove(); });
	layer->add(chest, 1);
	if (!isLucky(exchange.times))
		return;
	// The picture names have two digits: 2 becomes "02", 10 stays "10".
	std::string number = (exchange.times < 10 ? "0" : "") + std::to_string(exchange.times);
	constexpr float aboveTheAmount = 130;
	Armature &burst =
		flashArmature(*chest, "UIRes/effect_C5/effect_C5", 0, {VogWinCenterX(), VogWinCenterY() + aboveTheAmount}, 1);
	burst.putOnBone("Layer4", Pictures::get("UIRes/UIProject/UI_res/UI_activity/bank_bomb_" + number + ".png"));
	burst.showDisplay("Layer4", 0);
}
