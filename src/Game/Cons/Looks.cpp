/*
 * Holds the lookup tables that turn a quality, a currency or a card's role into a colour, a
 * picture or a text. The arrays leave place 0 empty, so quality 0 reads place 1.
 */
#include "Game/Cons/Looks.h"

#include <map>

// These folders must stand above the arrays that use them: globals of one file are initialised
// from top to bottom.
static const std::string boards = "UIRes/UIProject/UI_res/UI_peopleImage/";
static const std::string backgrounds = "UIRes/UIProject/UI_res/UI_bg/";
static const std::string bigWords = "UIRes/UIProject/UI_res/UI_bigWords/";

TextColor colorCfg(int index)
{
	static const std::map<int, TextColor> colors = {
		{color_C, {238, 238, 238}},		 {color_B, {0, 255, 0}},		{color_A, {0, 255, 255}},
		{color_S, {255, 0, 255}},		 {color_SS, {255, 0, 255}},		{color_Title, {255, 255, 0}},
		{color_Words, {125, 0, 0}},		 {color_BuyNum, {255, 255, 0}}, {color_Orange, {241, 145, 73}},
		{color_LightGreen, {0, 255, 0}}, {color_Grey, {125, 125, 125}},
	};
	// Looked up with find(), so an unknown index adds nothing to the map and gets the white
	// default.
	auto found = colors.find(index);
	return found == colors.end() ? TextColor() : found->second;
}

// The same colours as places 1 to 5 of colorCfg(), in hex: 238 is 0xEE. A change to one needs the
// other.
const PictureByColor colorCfg_RGB = {"", "0xEEEEEE", "0x00FF00", "0x00FFFF", "0xFF00FF", "0xFF00FF"};

const PictureByColor cardResPath = {
	"", "card_card_bai.png", "card_card_lv.png", "card_card_lan.png", "card_card_zi.png", "card_card_zi.png"};

const PictureByColor EquipBoardPath = {"",
									   boards + "equip_C.png",
									   boards + "equip_B.png",
									   boards + "equip_A.png",
									   boards + "equip_S.png",
									   boards + "equip_S.png"};

// Here the two lowest qualities share a board as well.
const PictureByColor TreasureBoard = {"",
									  backgrounds + "treasure_board_B.png",
									  backgrounds + "treasure_board_B.png",
									  backgrounds + "treasure_board_A.png",
									  backgrounds + "treasure_board_S.png",
									  backgrounds + "treasure_board_S.png"};

const PictureByColor wordsResPath = {"",
									 "UI_words/itemMark_C.png",
									 "UI_words/itemMark_B.png",
									 "UI_words/itemMark_A.png",
									 "UI_words/itemMark_S.png",
									 "UI_words/itemMark_SS.png"};

const PictureByColor gradeWordsForm = {"", "C", "B", "A", "S", "S+"};

// Places 1 to 5 go by quality and 6 to 9 by CurrencyIcon, so inserting a frame would shift the
// icons.
const std::array<std::string, 10> iconResPath = {"",
												 "UI_board/teamItem_white.png",
												 "UI_board/teamItem_green.png",
												 "UI_board/teamItem_blue.png",
												 "UI_board/teamItem_purple.png",
												 "UI_board/teamItem_purple.png",
												 "UI_decorate/gouyu.png",
												 "UI_decorate/jinbi.png",
												 "UI_decorate/xiaopan.png",
												 "UI_decorate/ui_shihun.png"};

const std::array<std::string, 5> CardType_Res = {"", bigWords + "cardType_att.png", bigWords + "cardType_T.png",
												 bigWords + "cardType_cure.png", bigWords + "cardType_nor.png"};
