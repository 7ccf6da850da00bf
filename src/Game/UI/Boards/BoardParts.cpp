/*
 * Builds the pieces that pop-ups share: the shade behind them, the jump with which they appear,
 * the fitting of short texts, and a few ready layers. The ready layers take every touch, so that
 * what lies below can't be used meanwhile. Most pieces work on a node the caller passes in, while
 * `loadingCover` hands back a layer that the caller has to add and remove.
 */
#include "Game/UI/Boards/BoardParts.h"

#include "engine/ResManager.h"
#include "engine/SoundManager.h"
#include "platform/armature/Armature.h"
#include "platform/base/Text.h"
#include "platform/scene/Sprite.h"
#include "platform/widget/Lookup.h"

void darkenBehind(Node &pop, int alpha)
{
	auto shade = std::make_shared<ColorLayer>(rgb(0x000000), alpha);
	shade->name = "shade";
	// Below zero, so that the shade lies behind the board's own children.
	pop.add(shade, -1);
}

void addColorBg(Node *pop, int alpha)
{
	if (!pop)
		return;
	darkenBehind(*pop, alpha);
	SoundManager::playEffect("sound/uiEffect/common_popup_window.mp3");
}

void topboardEffect(Node &board, std::function<void()> popped)
{
	// Scaling works around the anchor, so the anchor moves to the middle and the position moves
	// along to keep the board in place. From a corner anchor of 0, 0 a board of 400 by 200 shifts
	// by 200, 100.
	Point toMiddle{(0.5f - board.anchor.x) * board.size.width, (0.5f - board.anchor.y) * board.size.height};
	if (board.childrenFromCorner) {
		board.at = board.at + toMiddle;
		board.anchor = {0.5f, 0.5f};
	}
	board.setScale(0.01f);
	board.run(sequence(scaleTo(0.2f, 1.4f), call([popped] {
						   if (popped)
							   popped();
					   }),
					   scaleTo(0.1f, 1)));
}

void evenLines(TextLabel &text)
{
	constexpr float step = 12; // half a letter
	const float widest = text.size.width, height = text.textSize().height;
	float width = widest;
	// Narrows the text until it would need one more line, or until it is down to 48; the step
	// added afterwards takes back the last cut.
	while (width > 4 * step && text.textSize().height <= height) {
		width -= step;
		text.setArea(width);
	}
	width += step;

	// Better a little wider and a break behind a comma.
	const std::string words = text.text();
	std::string_view rest = words;
	// Without a set width the text stays on one line, so each beginning can be measured by itself.
	text.setArea(0);
	while (!rest.empty()) {
		// `takeCharacter` also shortens `rest`, which is what moves the loop on.
		if (std::u32string_view(U"，。！？；,!?;").find(takeCharacter(rest)) == std::u32string_view::npos)
			continue;
		text.setText(words.substr(0, words.size() - rest.size()));
		float begun = text.textSize().width + 1;
		// With a width of 200 and at most 300, a beginning that measures 230 with its comma sets
		// the width to 231. One of 150 is passed over, as the text would then need more lines.
		if (begun >= width && begun <= widest) {
			width = begun;
			break;
		}
	}
	text.setText(words);
	text.setArea(width);
}

void loadTextBoard(TouchLayer &pop, const std::string &text)
{
	constexpr float narrowest = 280;
	pop.load("UIRes/UIProject/ui_2secondstopboard.json");
	auto &label = widget<TextLabel>(pop, "text");
	label.setText(text);
	evenLines(label);
	Size words = label.textSize();
	// Words 150 wide would make 240 and get the least width of 280; words 250 wide get 340.
	widget(pop, "bglayer").resize({std::max(words.width + 90, narrowest), words.height + 58});
}

void createShuoMingLayer(const std::string &title, const std::string &text, const std::string &layout)
{
	auto pop = std::make_shared<TouchLayer>();
	pop->takesEveryTouch = true;
	pop->load(layout);
	addColorBg(pop.get());
	setText(*pop, "title", title);
	setMarkup(*pop, "textInfo", text);
	// The plain pointer is on purpose in such handlers: a layer whose own child held a shared
	// pointer to it would never be freed.
	onTap(*pop, "close", [layer = pop.get()] {
		SoundManager::playCloseFormEffect();
		layer->remove();
	});
	VogGetMainScene().add(pop, 1);
}

void letGuideSpeak(TouchLayer &screen, const std::string &words)
{
	auto talk = std::make_shared<TouchLayer>();
	talk->takesEveryTouch = true;
	addColorBg(talk.get());
	talk->load("ui_guide_speaks").onTap([talk = talk.get()] { talk->remove(); });
	setText(*talk, "words", words);
	screen.add(talk, 5);
}

std::shared_ptr<TouchLayer> loadingCover(int touchPriority)
{
	auto cover = std::make_shared<TouchLayer>(touchPriority);
	cover->takesEveryTouch = true;
	ResManager::loadTempRes("ui", "other_loading");
	// If the armature can't be made, the cover still comes back and still stops touches.
	if (auto umbrella = Armature::create("other_loading")) {
		umbrella->at = {VogWinCenterX(), VogWinCenterY()};
		umbrella->play(0);
		cover->add(umbrella);
	}
	return cover;
}
