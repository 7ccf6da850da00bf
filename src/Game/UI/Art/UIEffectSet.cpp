/*
 * Builds the shared motions from action sequences that are started once and then run by
 * themselves. The list effects read a row's place as its home, push the row aside and let it move
 * back, so the layout must be right before they begin. The passing effects make their own nodes
 * and remove them in the last step, so a caller has nothing to keep or clean up.
 */
#include "Game/UI/Art/UIEffectSet.h"

#include "engine/ResManager.h"
#include "Game/tables/Kinds.h"
#include "Game/UI/Boards/BoardParts.h"
#include "platform/armature/Armature.h"
#include "platform/base/Random.h"
#include "platform/scene/Sprite.h"
#include "platform/widget/ListView.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/UIListViewExTwo.h"

// ---- lists ----

void ListEffect(ListView &list, int limit)
{
	static Ref<ListView> latest;
	static bool ready = true;
	// A repeated call for the same list is ignored while its motion lasts; another list starts at
	// once and becomes the latest.
	if (!ready && latest && latest.get() == &list)
		return;
	latest = Ref(list);
	ready = false;
	// The rows must stand in their places here, because the loop takes those as home.
	list.layOut();
	float total = 0, away = VogGetWinSize().width - 100;
	// The limit itself is not reached: with 6, five rows move. They start together and take 0.08,
	// 0.16 and up to 0.4 seconds, which makes them arrive one by one.
	for (int i = 0; i < list.count() && i + 1 < limit; i++) {
		float seconds = 0.08f * float(i + 1);
		total += seconds;
		Widget &row = *list.item(i);
		row.stopActions();
		Point home = row.at;
		row.at.x += away;
		row.run(moveTo(seconds, home));
	}
	// The wait is the sum of the rows' times, 1.2 seconds for five rows. Only then may the list be
	// animated again, and it is laid out once more.
	list.run(sequence(wait(total), call([shown = &list] {
						  ready = true;
						  shown->layOut();
					  })));
	list.jumpToTop();
}

void ListEffect(UIListViewExTwo &list)
{
	list.jumpToTop();
	float away = VogGetWinSize().width - 100;
	for (int i = 0; Widget *row = list.row(i); i++) {
		// The old motion has to stop before refreshView puts the row back; otherwise it could go
		// on moving the row away from the home read next.
		row->stopActions();
		list.refreshView(); // where it belongs, if it was still on its way
		Point home = row->at;
		row->at.x += away;
		row->run(moveTo(0.08f * float(i + 1), home));
	}
}

void ListEffectCross(ListView &list)
{
	constexpr int rows = 4;
	constexpr float tooFar = 20;
	list.layOut();
	float away = VogGetWinSize().width - 100;
	for (int i = 0; i < std::min(rows, list.count()); i++) {
		Widget &row = *list.item(i);
		float side = i % 2 ? -1 : 1;
		row.stopActions();
		Point home = row.at;
		// Row 0 with home 300 starts at 300 + away, runs to 280 and returns to 300; row 1 comes
		// from the left and turns at 320.
		row.at.x += side * away;
		row.run(sequence(moveTo(0.3f, home - Point{side * tooFar, 0}), moveTo(0.1f, home)));
	}
}

static void bounce(Node &node, Point from, Point to, float seconds, Easing easing)
{
	node.at = from;
	node.run(moveTo(seconds, to, easing));
}

void FastInto(Node &node, Point from, Point to, float seconds)
{
	// Turning bounceOut round in time and value brings the bounces to the start, while the ends
	// stay fixed: t = 0 gives 1 - 1 = 0, and t = 1 gives 1 - 0 = 1.
	bounce(node, from, to, seconds, [](float t) { return 1 - ease::bounceOut(1 - t); });
}

void FastOut(Node &node, Point from, Point to, float seconds) { bounce(node, from, to, seconds, ease::bounceOut); }

// ---- screens and boards ----

void UICommonAppearEffect(Widget &screen, Point from, std::function<void()> done)
{
	Size window = VogGetWinSize();
	screen.resize(window);
	// Anchored in its middle, the screen grows evenly to all sides while it travels to the middle
	// of the window.
	screen.anchor = {0.5f, 0.5f};
	screen.at = from;
	screen.setScale(0);
	// The default for `done` is an empty function, and calling one throws, hence the test inside
	// the call.
	screen.run(sequence(together(moveTo(0.3f, {window.width / 2, window.height / 2}), scaleTo(0.3f, 1)), call([done] {
							if (done)
								done();
						})));
}

void addNumEffect(Node &layer, const std::string &text, std::optional<Point> at, Color color, int z)
{
	auto label = std::make_shared<Label>(text, 50.0f, Label::toned(color, false));
	label->setOutline(3, rgb(0x2a1a24));
	label->anchor = {0.5f, 0};
	label->at = at.value_or(Point{VogWinCenterX(), VogWinCenterY()});
	label->run(sequence(together(moveBy(1.8f, {0, 200}), fadeOut(1.8f)), removeSelf()));
	layer.add(label, z);
}

void addTextBoardEffect(Node &layer, const std::string &text, int z)
{
	auto pop = std::make_shared<TouchLayer>();
	// The layer takes touches until setTouch(false) after 0.3 seconds, when the board has jumped
	// in. It stays for one more second and removes itself.
	pop->takesEveryTouch = true;
	loadTextBoard(*pop, text);
	layer.add(pop, z);
	Widget &board = widget(*pop, "bglayer");
	board.setScale(0.01f);
	board.run(sequence(scaleTo(0.2f, 1.4f), scaleTo(0.1f, 1), call([shown = pop.get()] { shown->setTouch(false); }),
					   wait(0.8f), scaleTo(0.2f, 0.01f), call([shown = pop.get()] { shown->remove(); })));
}

void beat(Node &heart)
{
	// The three parts add up to 1 second, so a change to one must be balanced in another to keep
	// the pace. The beat doesn't end by itself.
	heart.run(forever(sequence(scaleTo(0.12f, 1.08f, ease::out), scaleTo(0.2f, 1, ease::soft), wait(0.68f))));
}

// ---- currencies ----

void replaceResIcon(Node &parent, const std::string &name, int kind)
{
	static const std::map<int, int> movements{{TYPE_GOLD, 3}, {TYPE_PGOLD, 2}, {TYPE_SOULP, 0}, {TYPE_EXPP, 1}};
	Node *icon = parent.find(name);
	auto movement = movements.find(kind);
	// A missing icon or a currency without a movement leaves everything as it is.
	if (!icon || movement == movements.end())
		return;
	ResManager::loadTempRes("UIRes/effect_shanguang", "effect_shanguang");
	auto shine = Armature::create("UIRes/effect_shanguang/effect_shanguang");
	shine->at = icon->at;
	shine->play(movement->second);
	// The icon is hidden, not removed: the shine takes its place and depth under the same parent.
	icon->visible = false;
	icon->parent()->add(shine, icon->z());
}

void createGrabEffect(Node &layer, int silver)
{
	auto pop = std::make_shared<TouchLayer>();
	addColorBg(pop.get());
	Widget &board = pop->load("UIRes/UIProject/ui_grab_grabEffect.json");
	layer.add(pop, 10);
	setText(board, "getMoney", "获得银币:" + std::to_string(silver));
	widget(board, "scaleNode").setScale(0.01f);
	// This sequence lasts 2.4 seconds and ends by removing the layer with the runner in it. The
	// runner's own takes 2.0, so it can grow by 0.4 at most before its exit is cut off.
	widget(board, "scaleNode")
		.run(sequence(scaleTo(0.4f, 1.3f), scaleTo(0.1f, 1), wait(1.7f), scaleTo(0.2f, 0.01f),
					  call([shown = pop.get()] { shown->remove(); })));

	Widget &runner = widget(board, "garuKun");
	float half = runner.size.width / 2, middle = VogWinCenterX(), right = VogGetWinSize().width;
	runner.at = {right + half + 10, 0};
	ResManager::loadTempRes("UIRes/effect_C1_2", "effect_C1_2");
	// Without the armature the runner simply runs without a glow.
	if (auto glow = Armature::create("UIRes/effect_C1_2/effect_C1_2")) {
		glow->at = {0, runner.size.height / 2};
		glow->setScale(1.2f);
		glow->play(0, 0);
		runner.add(glow, -10);
	}
	runner.run(sequence(moveTo(0.4f, {middle, 0}), wait(0.3f),
						repeat(2, sequence(moveBy(0.1f, {0, 30}), moveBy(0.1f, {0, -30}))), wait(0.6f),
						moveTo(0.3f, {-half - 10, 0})));
}

// ---- over the whole window ----

void createBarrage(const std::string &text)
{
	auto line = std::make_shared<Label>();
	line->setFontSize(35);
	line->setText(text);
	line->setOutline(2, rgb(0x2a1a24));
	line->anchor = {0, 0.5f};
	Size window = VogGetWinSize();
	line->at = {window.width + 20, float(randomBetween(int(window.height / 2) + 50, int(window.height) - 50))};
	// The way goes from 20 points beyond the right edge until the line's end is 20 beyond the
	// left. The text must be set before this, as its width counts.
	float way = window.width + line->size.width + 40;
	// The draw makes the speed 3000 / 30 = 100 to 3000 / 10 = 300 points a second, whatever the
	// length: a way of 1500 with a draw of 20 takes 10 seconds.
	float seconds = float(randomBetween(10, 30)) * way / 3000;
	line->run(sequence(moveTo(seconds, {-20 - line->size.width, line->at.y}), removeSelf()));
	VogGetMainScene().add(line, 20);
}

void showBattleNumChange(int change)
{
	if (change == 0)
		return;
	auto caption = std::make_shared<Sprite>("UIRes/UIProject/UI_res/UI_bigWords/ui_battle_num.png");
	caption->anchor = {1, 0.5f};
	// The caption ends at the middle of the window and the number begins there. As its child, the
	// number rises and goes with it.
	caption->at = {VogWinCenterX(), VogWinCenterY()};
	auto &number = caption->make<VogNumLabel>(change > 0 ? "NumberEffect/num_3.png" : "NumberEffect/num_1.png");
	// Only a gain needs a sign added, since to_string writes the minus of a loss.
	number.setText((change > 0 ? "+" : "") + std::to_string(change));
	number.anchor = {0, 0.5f};
	number.setScale(0.8f);
	number.at = {caption->size.width, caption->size.height / 2};
	caption->run(sequence(together(fadeOut(2), moveBy(2, {0, 200})), removeSelf()));
	VogGetMainScene().add(caption, 100);
}
