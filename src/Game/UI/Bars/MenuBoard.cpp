/*
 * Raises a board of keys from behind the bottom bar and sends it back down. open builds the
 * layout, hangs it on the bar and starts the slide; close slides it down from wherever it is and
 * then removes it. The board's tag tells the bar whether it is up, and close clears that at once.
 */
#include "Game/UI/Bars/MenuBoard.h"

#include "engine/ResManager.h"
#include "engine/SoundManager.h"
#include "platform/armature/Armature.h"
#include "platform/base/Random.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Lookup.h"
#include "QyxConfig.h"

constexpr float slide = 0.2f, raised = 122, hidden = 128;

bool MenuBoard::closeAll(TouchLayer &bar, int tag)
{
	bool wasOpen = bar.childByTag(tag);
	for (int each : {MENU_BOARD1_TAG, MENU_BOARD2_TAG})
		if (Node *open = bar.childByTag(each))
			static_cast<MenuBoard *>(open)->close();
	return wasOpen;
}

MenuBoard &MenuBoard::open(TouchLayer &bar, const char *layout, int tag)
{
	SoundManager::playEffect("sound/uiEffect/common_popup_small.mp3");
	auto menu = std::make_shared<MenuBoard>();
	menu->tag = tag;
	menu->layer = std::make_shared<TouchLayer>();
	menu->layer->tag = UI_LAYER_TAG;
	menu->layer->load(layout);
	menu->add(menu->layer);
	bar.add(menu, -1);
	stage().touches.observe(menu->owner(), [shown = menu.get(), &bar](Point where) {
		// Touches on the bar are left to its keys: if they closed the board here, its own key
		// would take it for gone and raise another.
		if (!bar.hit(where) && !shown->board->windowRect().contains(where))
			shown->close();
	});
	menu->rise();
	stage().touches.settle();
	return *menu;
}

void MenuBoard::rise()
{
	board = &widget(*layer, "SmallBoard");
	addOnlooker();
	layer->setTouch(false);
	Rect box = board->box();
	// The upper edge starts at 128 and the lower one ends at 122: a board 300 high starts at -172,
	// moves by 294 and rests at 122.
	board->setBox({box.x, hidden - box.height, box.width, box.height});
	board->run(sequence(moveBy(slide, {0, raised - hidden + box.height}), call([this] { layer->setTouch(true); })));
}

void MenuBoard::addOnlooker()
{
	bool girl = randomBetween(0, 10) < 7;
	const char *name = girl ? "effect_ui_banshen" : "effect_ui_banshen2";
	ResManager::loadTempRes("UIRes", name);
	auto onlooker = Armature::create(std::string("UIRes/") + name);
	onlooker->at = Point{board->size.width / 2, board->size.height - 5} + (girl ? Point{0, -20} : Point{0, -7});
	board->add(onlooker, girl ? 0 : -10);
	onlooker->play(1);
	onlooker->run(forever(sequence(wait(15), call([shown = onlooker.get()] { shown->play(0); }), wait(1.2f),
								   call([shown = onlooker.get()] { shown->play(1); }))));
}

void MenuBoard::close()
{
	if (std::exchange(closing, true))
		return;
	tag = 0; // its key may raise another
	// Dropping the slide also drops its last step, which would turn touch on again.
	board->stopActions();
	layer->setTouch(false);
	board->run(sequence(moveBy(slide, {0, hidden - board->size.height - board->box().y}), call([this] { remove(); })));
}
