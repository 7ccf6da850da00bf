/*
 * Builds what is shown for a find: coins, an object or a strong opponent. All three begin with
 * raise, which lays a layer over the screen that keeps touches from what lies beneath. Coins and
 * objects then use present for the guide, the board and the closing; showBoss has its own board
 * and closes by asking for the fight. The layer is returned so that the caller can follow how long
 * it stays.
 */
#include "Game/UI/Discovery/Finds.h"

#include "engine/SoundManager.h"
#include "Game/Cons/Looks.h"
#include "Game/objs/Objects.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/MapFight/AutoExplore.h"
#include "message/ids/Explore.h"
#include "message/Request.h"
#include "platform/base/Random.h"
#include "platform/base/Text.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Lookup.h"

static TouchLayer &raise(TouchLayer &screen)
{
	// The screen holds the layer from here on; the reference returned is good until the layer is
	// removed.
	auto pop = std::make_shared<TouchLayer>();
	pop->takesEveryTouch = true;
	addColorBg(pop.get());
	screen.add(pop, 10);
	return *pop;
}

// The guide comes in from the left, the board swells up at the right. A key closes it, unless the exploration goes on
// by itself: then that does.
static Widget &present(TouchLayer &pop, const std::string &layout, const char *key, const GoOn &goOn)
{
	constexpr float rim = 10, rest = 0.7f;
	Size window = VogGetWinSize();
	auto &guide = pop.make<Sprite>("UIRes/UIProject/UI_res/UI_peopleImage/tevani1.png");
	// The guide starts just outside the left edge and stops with 40 of its width still beyond it.
	float half = guide.size.width / 2;
	guide.at = {-half, window.height / 2};
	guide.run(moveTo(0.5f, {half - 40, window.height / 2}, ease::out));

	Widget &board = pop.load(layout);
	board.anchor = {1, 0.5f};
	board.at = {window.width - rim, window.height / 2};
	board.setScale(0.01f);
	auto close = [&pop] {
		SoundManager::playCloseFormEffect();
		stage().touches.settle(); // the road lies beneath, and a tap there is the next step
		pop.remove();
	};
	// Swelling takes 0.3 seconds and the rest 0.7, so by itself the board is gone after one
	// second. The mode is asked at that moment; if it has been stopped, the board stays for the
	// player to close.
	board.run(sequence(scaleTo(0.2f, 1.4f), scaleTo(0.1f, 1), wait(rest), call([close, goOn] {
						   if (!AutoExplore::running())
							   return;
						   // The layer has to go first: the goOn of UI_discovery asks for no step
						   // while something of the last one is shown.
						   close();
						   goOn();
					   })));
	onTap(board, key, [close] {
		if (!AutoExplore::running())
			close();
	});
	return board;
}

TouchLayer &showCoins(TouchLayer &screen, const ExploreStep &find, const GoOn &goOn)
{
	TouchLayer &pop = raise(screen);
	Widget &board = present(pop, "ui_discovery_complete", "bt_ok", goOn);
	fillObject(board, createObj(TYPE_GOLD, 0, find.gold_num), {.icon = "item", .name = "itemname"});
	setNumber(board, "itemnum", find.gold_num);
	const auto &remarks = tables().discover.coinRemarks(find.baoji_num);
	setText(board, "desc", remarks.empty() ? "" : oneOf(remarks));

	// A baoji_num of 1, 2 or 3 gets the picture price_2, price_4 or price_8; with any other number
	// the mark is hidden.
	static const std::map<int, std::string> marks = {{1, "price_2"}, {2, "price_4"}, {3, "price_8"}};
	auto mark = marks.find(find.baoji_num);
	setVisible(board, "signMark", mark != marks.end());
	if (mark != marks.end())
		setPicture(board, "signMark", "UIRes/UIProject/UI_res/UI_discovery/" + mark->second + ".png");
	return pop;
}

// A partner stands in a frame; everything else lies on the small stage.
static void showFind(Widget &board, const std::shared_ptr<GameData> &object)
{
	Widget &frame = widget(board, "jiangliPic"), &light = widget(board, "light");
	auto card = std::dynamic_pointer_cast<Card>(object);
	setVisible(board, "mark", card != nullptr);
	if (card) {
		// The pictures are looked up one above the quality, so quality 2 takes entry 3. A grade
		// without an entry makes `at` throw.
		auto grade = size_t(card->getQuality()) + 1;
		frame.setPicture(cardResPath.at(grade));
		setPicture(board, "mark", wordsResPath.at(grade));
		showCardArt(frame, *card, {.scale = 1.2f, .feet = {0, 30}, .badge = false});
		light.setScale(2);
	} else {
		constexpr float icon = 96;
		frame.resize({icon, icon});
		IconItem(object).ResetWidget(frame);
	}
	// Comes after the frame has got its picture or its icon size, since the light is centred by
	// the frame's height.
	light.at = frame.at + Point{0, frame.size.height / 2};
	light.run(forever(rotateBy(3, 360)));
	IconItem(object).ResetWidgetForName(widget(board, "itemname"), object->m_num);
}

TouchLayer &showObject(TouchLayer &screen, const ExploreStep &find, const GoOn &goOn)
{
	TouchLayer &pop = raise(screen);
	Widget &board = present(pop, "ui_discovery_addItem", "close", goOn);
	auto [kind, id, count] = find.item;
	auto object = createObj(kind, id, count);
	std::string remark = getItem_Desc(kind, id);
	// A "#" in the remark stands for the object's name. If no object could be made, it is dropped
	// and the board shows the words alone.
	replaceAll(remark, "#", object ? object->getName() : "");
	setText(board, "textWords", remark);
	if (object)
		showFind(board, object);
	return pop;
}

TouchLayer &showBoss(TouchLayer &screen, const ExploreStep &find)
{
	TouchLayer &pop = raise(screen);
	Widget &board = pop.load("ui_discovery_addBattle");
	// The grade chooses banner, word, colour and frame, so it is kept within 1 to 4: a cardLevel
	// of 7 is shown as 4. Banners are counted from 0, hence the -1 below.
	int grade = std::clamp(find.cardLevel, 1, 4);
	setText(board, "text0", tables().discover.banner(grade - 1));
	setPicture(board, "battleGrade", wordsResPath[size_t(grade)]);
	setText(board, "cardname", find.cardName);
	widget(board, "cardname").setTextColor(wordColor(grade));
	Widget &frame = widget(board, "cardBoard");
	frame.setPicture(cardResPath[size_t(grade)]);
	frame.setScale(0.9f);
	showCardArt(frame, find.cardId, {.scale = 1.1f, .feet = {0, 40}, .movement = 0, .badge = false});

	auto meet = [&pop] {
		request(SEND_EXPLORE, C_EXPLORE_CLICK_FIGHT_CARD).send();
		pop.remove();
	};
	// Unlike the key in present, this one also answers during the automatic exploration; the timer
	// below does the same for a player who doesn't tap.
	onTap(board, "recFight", meet);
	pop.after(AutoExplore::autoTimeDelay, [meet] {
		if (AutoExplore::running())
			meet();
	});
	return pop;
}
