/*
 * Builds a stage's figure from a shadow, an armature that carries the card's figure on a bone, and
 * a name plate. The constructor leaves it in the cleared movement; await and reveal play the
 * others, and reveal ends in await. lookOver is separate and puts a card's figure behind the upper
 * edge of a board.
 */
#include "Game/UI/MapFight/StageFigure.h"

#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/CardArt.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/TextLabel.h"

constexpr Point foot{80, 0};
// The values are the armature's movement numbers, so their order matters.
enum Movement
{
	appears,
	waits,
	cleared
};

StageFigure::StageFigure(const StageCfg &stage) : Panel({180, 200}), height(stage.height)
{
	anchor = {0.5f, 0};
	at = {float(stage.x), float(stage.y)};
	touchable = true;

	auto &shadow = make<Sprite>("boss_yingzi.png");
	shadow.at = foot;
	shadow.opacity = 200;

	stand = &addArmature(*this, "uieffect/effect_guanqiaxuanze", cleared, foot);
	stand->setScale(float(stage.scale));
	if (!stage.figure.empty()) {
		auto figure = std::make_shared<Node>();
		addArmature(*figure, "cards/" + stage.figure, 0);
		stand->putOnBone("Layer1", figure);
	}
	addPlate(stage);
}

void StageFigure::addPlate(const StageCfg &stage)
{
	static const char *const metals[] = {"tong", "yin", "jin"};
	// Out of range values go to the nearest end: 0 gives "tong" and 5 gives "jin".
	const char *metal = metals[std::clamp(stage.plate, 1, 3) - 1];
	auto image = std::make_shared<Image>("UIRes/fubenxuanze/banzi_" + std::string(metal) + ".png");
	image->at = foot + Point{0, -30};
	plate = image.get();
	// The plate hangs below the panel's own area, so its taps are passed on to the figure.
	plate->onTap([this] { tap(); });
	add(image, 2);

	auto &label = plate->make<TextLabel>(stage.name, 20.0f);
	label.name = "name";
	label.anchor = {0.5f, 0.5f};
	label.shrinkTo(102);
	nameLabel = &label;
}

void StageFigure::addAbovePlate(std::shared_ptr<Widget> mark)
{
	mark->at = {0, 35};
	plate->add(std::move(mark));
}

constexpr float overHead = 32;

float StageFigure::arrowTop() const
{
	constexpr float arrow = 118;
	// A height of 100 gives 250.
	return float(height) + overHead + arrow;
}

void StageFigure::hide()
{
	visible = false;
	touchable = false;
}

void StageFigure::reveal()
{
	nameLabel->visible = false;
	stand->play(appears);
	// The name stays hidden while the stone appears; the arrow comes with it afterwards.
	after(0.7f, [this] {
		nameLabel->visible = true;
		await(true);
	});
}

void StageFigure::await(bool isNew)
{
	stand->play(waits);
	if (isNew)
		addArmature(*this, "uieffect/effect_guanqiaxuanze2", 0, foot + Point{0, float(height) + overHead}, -1);
}

void lookOver(Widget &board, int cardId)
{
	constexpr float figure = 290, hat = 66, most = 205, least = 90;
	Rect place = board.box();
	// In a window 960 high, a board at y 200 and 600 high leaves 94, just enough. The feet then
	// stand at 600 + 94 - 290 = 404, and the board hides the rest.
	float room = std::min(VogGetWinSize().height - place.y - place.height - hat, most);
	if (cardId == 0 || room < least)
		return;
	auto rival = std::make_shared<Node>();
	showCardArt(*rival, cardId, {.feet = {place.width / 2, place.height + room - figure}, .badge = false});
	board.add(rival, -1);
}
