/*
 * Shows a partner's three arts from a training record, and sends the requests for a lesson and for
 * keeping its result. create only wires the widgets; the content comes with each
 * TrainingArtRecord, which setUpdateData compares with the one before, stores in shown and then
 * draws. The keys and the price read their values from shown too, so it must be replaced before
 * anything is redrawn.
 */
#include "Game/UI/Lessons/UI_team_spitInfo.h"

#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Lessons/ArtStage.h"
#include "Game/UI/Lessons/UI_team_spitLevelUp.h"
#include "message/Changes.h"
#include "message/ids/Help.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Image.h"

#include <algorithm>

constexpr int books = 8, arts = 3;

void UI_team_spitInfo::create()
{
	FullScreen::create();
	show("ui_team_spitInfo");
	onTap("btn_change", lead("UI_team_spitSelect"));
	onTap("btn_study", [this] { request(SEND_HELP, C_WASH_DO).i(shown.cardId).send(); });
	onTap("btn_exchange", [this] { request(SEND_HELP, C_WASH_SAVE).i(shown.cardId).send(); });
	on<TrainingArtRecord>([this](const TrainingArtRecord &news) { setUpdateData(news); });
	on<ItemsChanged>([this] { showPrice(); });
}

static bool allRose(const TrainingArtRecord &before, const TrainingArtRecord &now)
{
	// Compares art by art whether the old level is below the new one. From 2, 2, 3 to 3, 3, 4 all
	// rose; to 3, 3, 3 the last one didn't.
	return std::ranges::equal(before.valueForm, now.valueForm, std::less(), &TrainingArtRecord::Art::level,
							  &TrainingArtRecord::Art::level);
}

void UI_team_spitInfo::setUpdateData(const TrainingArtRecord &news)
{
	// This has to come before shown is overwritten, since it needs both records. The first record
	// of another partner opens no pop-up, as its levels can't be compared with those of the one
	// before, and neither does a change that is still to be kept.
	bool sameCard = news.cardId == shown.cardId;
	if (sameCard && !news.isChange && allRose(shown, news))
		open("UI_team_spitLevelUp", ArtsRose{news.valueForm[0].level});
	shown = news;
	if (!sameCard)
		showCard();

	// The weakest art decides how many books are lit: levels 5, 3 and 4 light the first three, and
	// the other five turn grey.
	int lowest = std::ranges::min(shown.valueForm, {}, &TrainingArtRecord::Art::level).level;
	for (int number = 1; number <= books; number++) {
		auto &book = widget<Image>("book" + std::to_string(number));
		book.grey = number > lowest;
		book.opacity = book.grey ? 120 : 255;
	}
	for (int art = 0; art < arts; art++)
		showArt(art);
	setEnabled("btn_exchange", shown.isChange);
	showPrice();
}

// The dais stands in the middle of the board, whose height is that of the window's free part.
void UI_team_spitInfo::showCard()
{
	constexpr float figure = 400;
	Widget &board = widget("cardBoard");
	float scale = getSceenProportion() <= SceenProportion_PAD ? 0.8f : 1;
	// Without such a card the board stays as it is.
	if (auto card = player().getCardById(shown.cardId))
		showCardArt(board, *card,
					{.scale = scale, .feet = {board.size.width / 2, (board.size.height - figure) / 2 * scale}});
}

// What it adds, and behind that what the last lesson would change about it.
static std::string changeText(const TrainingArtRecord::Art &art, bool isChange)
{
	// With no change pending, the maximum takes the place of the difference.
	if (!isChange)
		return "[c 0xFF0000]最大" + std::to_string(art.max);
	// A full art shows no difference even if the lesson brought one; showArt hides its arrow by
	// the same test.
	if (art.cur >= art.max)
		return "[c 0x00FF00]已达最大";
	// A negative number brings its own sign, so only the plus is written out: 5 becomes +5, and -3
	// stays -3.
	std::string number = std::to_string(art.temp);
	return art.temp > 0 ? "[c 0x00FF00]+" + number : art.temp < 0 ? "[c 0xFF0000]" + number : "[c 0xFFFFFF]+0";
}

void UI_team_spitInfo::showArt(int art)
{
	static const char *const attributes[] = {"生命", "攻击", "防御"};
	const TrainingArtRecord::Art &now = shown.valueForm[size_t(art)];
	ArtStage stage(art, now.level);
	std::string number = std::to_string(art + 1);
	setMarkup("info" + number,
			  "[c 0xFFFFFF]" + stage.title + "[c 0x00FFFF]" + stage.numeral + "[c 0xFFFFFF]式" + stage.name);
	setMarkup("state" + number, std::string("[c 0x00FFFF](") + attributes[art] + "+" + std::to_string(now.cur) + "  " +
									changeText(now, shown.isChange) + "[c 0x00FFFF])");

	constexpr float gap = 10;
	// Measured after the new text is set, because the arrow's place depends on its width.
	Rect text = widget("state" + number).box();
	int change = shown.isChange && now.cur < now.max ? now.temp : 0;
	for (auto [name, seen] : {std::pair("arrowUp", change > 0), {"arrowDown", change < 0}}) {
		Widget &arrow = widget(name + number);
		arrow.visible = seen;
		// Moves the arrow by what its left edge lacks to the wanted place, wherever it stood
		// before. With the text at 100 and 80 wide, the edge belongs at 190; an arrow at 150 moves
		// by 40, and the next time by 0 if the text is the same.
		arrow.at.x += text.x + text.width + gap - arrow.box().x;
	}
}

void UI_team_spitInfo::showPrice()
{
	setMarkup("textUse", "消耗：" + createObj(TYPE_ITEM, trainingBook)->getName() +
							 "\n[i UIRes/UIProject/UI_res/UI_chat/icon_du.png]" + std::to_string(shown.needNum) + "/" +
							 std::to_string(player().getItemNum(trainingBook)) + "本");
}
