#pragma once

#include <array>
#include <string>

// The colours, frames, boards and marks by which a player tells a quality. All stand at quality + 1, so at one of
// these places; SS draws like S, but for its mark and its letters.
enum ColorIndex
{
	color_C = 1,
	color_B = 2,
	color_A = 3,
	color_S = 4,
	color_SS = 5,
	color_Title = 101,
	color_Words = 102, // on light boards
	color_BuyNum = 103,
	color_Orange = 104,
	color_LightGreen = 105,
	color_Grey = 106,
};

struct TextColor
{
	int r = 255;
	int g = 255;
	int b = 255;
};

// The text colour of an index; white for one that doesn't exist.
TextColor colorCfg(int index);

using PictureByColor = std::array<std::string, 6>;

extern const PictureByColor colorCfg_RGB; // as the markup of a label takes it: "[c 0x00FF00]"
extern const PictureByColor cardResPath;
extern const PictureByColor EquipBoardPath;
extern const PictureByColor TreasureBoard;
extern const PictureByColor wordsResPath;
extern const PictureByColor gradeWordsForm; // the letters as text

// The icon frames, and behind them four small currency icons.
enum CurrencyIcon
{
	icon_gouyu = 6,
	icon_yinbi = 7,
	icon_jinbi = 8,
	icon_shihun = 9,
};
extern const std::array<std::string, 10> iconResPath;

// The badge of a card's role (CardType_...).
extern const std::array<std::string, 5> CardType_Res;
