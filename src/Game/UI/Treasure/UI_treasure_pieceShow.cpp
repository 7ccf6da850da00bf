/*
 * Shows a treasure's sheet together with its pieces and how many of each the player holds. create
 * lays the pieces out once; after that refreshPieceNum updates the numbers and turns the one key
 * into either composing or snatching. Both steps find a piece's icon by the name that cell builds,
 * so the layout must come first.
 */
#include "Game/UI/Treasure/UI_treasure_pieceShow.h"

#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/Treasure/TreasureSheet.h"
#include "message/Changes.h"
#include "message/ids/Snatch.h"
#include "message/Request.h"
#include "platform/widget/Button.h"
#include "platform/widget/MyGui.h"

#include <algorithm>

void UI_treasure_pieceShow::create()
{
	PopUp::create();
	fillsWindow = true;
	shade = 0;
	treasure = std::dynamic_pointer_cast<Treasure>(given<ShownObject>().data);
	// Everything below reads the treasure, so a missing one or an object of another kind closes
	// the form here.
	if (!treasure)
		return closeForm();
	show("UI_treasure_pieceShow");
	showTreasure(*layer, *treasure);
	layOutPieces();
	on<PiecesChanged>([this] { refreshPieceNum(); });
	refreshPieceNum();
}

// Named by place in the list, not by item id, so the names stay distinct whatever the ids are.
static std::string cell(size_t piece) { return "piece" + std::to_string(piece); }

// Spread evenly over the board.
void UI_treasure_pieceShow::layOutPieces()
{
	const std::vector<int> &pieces = treasure->m_data->pieceId;
	Widget &board = widget("pieceBoard"), &model = widget("pieceItem");
	// The free width is split into equal gaps before, between and after the pieces. Three pieces
	// of width 100 on a board of 500 leave gaps of (500 - 300) / 4 = 50, with middles at 100, 250
	// and 400.
	float width = model.size.width, gap = (board.size.width - width * float(pieces.size())) / float(pieces.size() + 1);
	for (size_t i = 0; i < pieces.size(); i++) {
		auto icon = model.clone();
		icon->name = cell(i);
		icon->at.x = gap + width / 2 + float(i) * (gap + width);
		auto piece = createObj(TYPE_ITEMPOINT, pieces[i], 1);
		IconItem(piece).ResetWidget(*icon);
		addPieceBoard(icon.get(), int(i) + 1, qualityColor(piece->getQuality()));
		board.add(icon);
	}
	// The model served only for cloning and would otherwise stay on the board as an extra piece.
	model.remove();
}

void UI_treasure_pieceShow::refreshPieceNum()
{
	const std::vector<int> &pieces = treasure->m_data->pieceId;
	auto held = [](int id) { return player().getTreasurePieceByNum(id); };
	for (size_t i = 0; i < pieces.size(); i++)
		::setNumber(widget(cell(i)), "num", held(pieces[i]));

	auto &key = widget<Button>("btn_combine");
	// One of each piece is enough. A single missing piece makes the key lead to snatching, and the
	// choice is made afresh whenever the pieces change.
	if (std::ranges::all_of(pieces, [&](int id) { return held(id) > 0; })) {
		key.setText("合成");
		MyGui::dressButton(key, "button/second");
		key.onTap([this] {
			request(SEND_SNATCH, C_COMPOSE).i(treasure->m_dataId).send();
			closeForm();
		});
	} else {
		key.setText("抢夺");
		key.setPictures("UI_button/button_hong.png", "UI_button/button_hong_down.png");
		key.onTap([this] {
			open("UI_grabList", ShownObject{treasure});
			closeForm();
		});
	}
}
