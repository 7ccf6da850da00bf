#include "Game/UI/TeamForm/UI_team_rouseShow.h"

#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "platform/scene/Stage.h"

constexpr float half = 0.2f; // seconds of half a turn

void UI_team_rouseShow::create()
{
	PopUp::create();
	shown = given<AwakenedCard>();
	if (!shown.card || !shown.cardBoard)
		return closeForm();
	frame = shown.cardBoard.get();
	frame->at = shown.pos;
	layer->add(shown.cardBoard);
	Size window = VogGetWinSize();
	full = {window.width / frame->size.width, window.height / frame->size.height};
	addFaces();
	appear();
}

// The frame has the partner as he is on its face, and the awakened one on its back. What must not look stretched when
// the frame fills the window is made as much narrower before.
void UI_team_rouseShow::addFaces()
{
	constexpr Point feet{0, -128}; // on the dais
	const float narrower = full.height / full.width;
	showCardBoard(*layer, *shown.card);
	showRole(::widget(*frame, "cardType"), *shown.card);
	normal = frame->childByName("cardArt");

	awake = &frame->make<Node>();
	awake->at = feet;
	awake->setScale(0.7f);
	awake->scaleX *= narrower;
	awake->visible = false;
	Armature &figure = addArmature(*awake, "cards/" + shown.card->m_data->z_cardres, 1, {}, 0, 0);
	figure.onEnd(figure.owner(), [&figure] { figure.play(0); });

	::widget(*frame, "tape").scaleX *= 0.7f;
	for (const char *badge : {"soldierMark", "cardType"})
		::widget(*frame, badge).scaleX *= narrower;
}

void UI_team_rouseShow::appear()
{
	Point middle{VogWinCenterX(), VogWinCenterY()};
	darkenBehind(*layer, 255);
	ground = layer->childByName("shade");
	ground->opacity = 0;
	ground->run(fadeIn(2 * half));
	flashArmature(*layer, "cutin/cutin_skill4", 0, middle, 1);
	frame->run(moveTo(2 * half, middle));
	frame->run(sequence(wait(half), call([this] { turnOver(full, true, [this] { ready = true; }); })));

	auto cover = std::make_shared<Panel>(VogGetWinSize());
	cover->onTap([this] {
		if (std::exchange(ready, false))
			goHome();
	});
	layer->add(cover, 2);
}

void UI_team_rouseShow::goHome()
{
	ground->run(fadeOut(2 * half));
	frame->run(moveTo(2 * half, shown.pos));
	turnOver({1, 1}, false, [this] {
		auto callback = shown.callback;
		closeForm();
		callback();
	});
}

// Turns the frame like a card while it grows or shrinks.
void UI_team_rouseShow::turnOver(Size scale, bool awakened, std::function<void()> done)
{
	auto showFace = [this, awakened] {
		normal->visible = !awakened;
		awake->visible = awakened;
	};
	frame->run(sequence(scaleTo(half, 0, (1 + full.height) / 2), call(showFace),
						scaleTo(half, scale.width, scale.height), call(std::move(done))));
}
