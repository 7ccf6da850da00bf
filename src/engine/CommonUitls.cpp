#include "engine/CommonUitls.h"

#include "engine/ResManager.h"
#include "engine/SoundManager.h"
#include "Game/Cons/Words.h"
#include "platform/base/Text.h"
#include "platform/scene/Sprite.h"
#include "platform/widget/Image.h"
#include "platform/widget/Lookup.h"

std::vector<std::string> string_split(const std::string &text, const std::string &separator)
{
	std::vector<std::string> pieces;
	size_t from = 0;
	while (from <= text.size()) {
		size_t to = std::min(text.find(separator, from), text.size());
		if (to - from >= 2)
			pieces.push_back(text.substr(from, to - from));
		from = to + separator.size();
	}
	return pieces;
}

void showRedPoint(bool show, Widget *widget, int number)
{
	if (!widget)
		return;
	auto *dot = static_cast<Widget *>(widget->childByName("red"));
	if (!show) {
		if (dot)
			dot->remove();
		return;
	}
	if (!dot) {
		auto image = std::make_shared<Image>("UI_decorate/smallBall.png");
		image->name = "red";
		Rect own = widget->ownRect();
		Point corner{own.x + own.width - image->size.width / 2, own.y + own.height - image->size.height / 2};
		if (widget->childrenFromCorner)
			corner = corner + Point{widget->anchor.x * widget->size.width, widget->anchor.y * widget->size.height};
		image->at = corner;
		widget->add(image, 5);
		dot = image.get();
	}
	if (number <= 0)
		return;
	auto *digits = static_cast<TextLabel *>(dot->childByName("num"));
	if (!digits) {
		digits = &dot->make<TextLabel>("", 18.0f);
		digits->name = "num";
	}
	digits->setText(std::to_string(number));
}

constexpr int pieceTag = 12345;

void removePieceBoard(Widget *image)
{
	if (Node *board = image ? image->childByTag(pieceTag) : nullptr)
		board->remove();
}

void addPieceBoard(Widget *image, int index, Color color)
{
	if (!image)
		return;
	removePieceBoard(image);
	auto board = std::make_shared<Image>();
	board->name = "pieceBoard";
	board->tag = pieceTag;
	board->resize(image->size);
	image->add(board);
	if (index < 1 || index >= int(numToChinese.size()))
		return;
	auto &numeral = board->make<TextLabel>(numToChinese[index], 20.0f, color);
	numeral.name = "pieceIndex";
	numeral.setTextStroke(1.5f);
	numeral.at = {15 - image->size.width / 2, 15 - image->size.height / 2};
}

void darkenBehind(Node &pop, int alpha)
{
	auto shade = std::make_shared<ColorLayer>(rgb(0x000000), alpha);
	shade->name = "shade";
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
	while (width > 4 * step && text.textSize().height <= height) {
		width -= step;
		text.setArea(width);
	}
	width += step;

	// Better a little wider and a break behind a comma.
	const std::string words = text.text();
	std::string_view rest = words;
	text.setArea(0);
	while (!rest.empty()) {
		if (std::u32string_view(U"，。！？；,!?;").find(takeCharacter(rest)) == std::u32string_view::npos)
			continue;
		text.setText(words.substr(0, words.size() - rest.size()));
		float begun = text.textSize().width + 1;
		if (begun >= width && begun <= widest) {
			width = begun;
			break;
		}
	}
	text.setText(words);
	text.setArea(width);
}

void createShuoMingLayer(const std::string &title, const std::string &text)
{
	auto pop = std::make_shared<TouchLayer>();
	pop->takesEveryTouch = true;
	pop->load("UIRes/UIProject/ui_resolve_explain.json");
	addColorBg(pop.get());
	setText(*pop, "title", title);
	setMarkup(*pop, "textInfo", text);
	onTap(*pop, "close", [layer = pop.get()] {
		SoundManager::playCloseFormEffect();
		layer->remove();
	});
	VogGetMainScene().add(pop, 1);
}

std::shared_ptr<TouchLayer> loadingCover(int touchPriority)
{
	auto cover = std::make_shared<TouchLayer>(touchPriority);
	cover->takesEveryTouch = true;
	ResManager::loadTempRes("ui", "other_loading");
	if (auto umbrella = Armature::create("other_loading")) {
		umbrella->at = {VogWinCenterX(), VogWinCenterY()};
		umbrella->play(0);
		cover->add(umbrella);
	}
	return cover;
}

void CCArmatureEffect(const std::shared_ptr<Armature> &armature)
{
	if (armature)
		armature->loopCompleted.add([effect = armature.get()](const std::string &) { effect->remove(); });
}

void SoundAndEffectEventListener(Armature &armature)
{
	armature.frameEvent.add([](const Armature::FrameEvent &event) {
		if (event.bone == "soundevent")
			SoundManager::playEffect(event.text);
	});
}
