/*
 * Puts a chapter's letter together and plays its opening. All parts are children of one scaled
 * node, so their places are given in the paper's own units of 592 by 640. Their order in depth
 * matters: the paper lies at 1, the onlooker ends at 2, the rollers are at 3 and the stamp at 4.
 * The paper is open after 0.5 seconds, the onlooker arrives after 0.65, and only then does the
 * stamp fall.
 */
#include "Game/UI/MapFight/UI_weituo.h"

#include "Game/Cons/Looks.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/AddArmature.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/Panel.h"
#include "platform/widget/TextLabel.h"

constexpr float paperWidth = 592, paperHeight = 640;
// The paper opens to nine tenths of its width, 532.8, and the rollers use the same two values to
// stay on its edges.
constexpr float opened = 0.9f * paperWidth, unrolls = 0.5f; // seconds

static void write(Node &paper, const std::string &text, float size, Point at, Point anchor, Size area = {})
{
	TextColor ink = colorCfg(color_Words);
	auto &label = paper.make<TextLabel>("", size, Color{uint8_t(ink.r), uint8_t(ink.g), uint8_t(ink.b)});
	label.setOnPaper(true);
	if (size < 30)
		label.setFont("FZShaoEr.ttf");
	// Only the body passes an area, 440 wide; the other lines are given no width.
	if (area.width > 0)
		label.setArea(area.width, area.height);
	label.setText(text);
	label.anchor = anchor;
	label.at = at;
}

void UI_weituo::create()
{
	BaseForm::create();
	z = 99;
	layer->setPriority(-99);
	layer->takesEveryTouch = true;
	layer->add(std::make_shared<ColorLayer>(rgb(0x000000), 120), -1);

	auto &letter = layer->make<Node>();
	Size window = VogGetWinSize();
	float scale = getSceenProportion() <= SceenProportion_PAD ? 0.9f : 1;
	letter.setScale(scale);
	// Centres the letter by its scaled size, then lowers it by 96 of its own units. In a window
	// 960 high at scale 1 it stands at 160 - 96 = 64.
	letter.at = {(window.width - paperWidth * scale) / 2, (window.height - paperHeight * scale) / 2 - 96 * scale};

	auto paper = std::make_shared<Node>();
	auto &sheet = paper->make<Sprite>("UIRes/weituo/weituo_2.jpg");
	sheet.anchor = {0, 0};
	const FuBenCfg *chapter = getFuBenCfg(given<ChapterLetter>().m_fubenId);
	LetterCfg text = chapter ? chapter->weituo : LetterCfg{};
	write(*paper, text.title, 30, {paperWidth / 2, paperHeight - 100}, {0.5f, 0});
	write(*paper, text.salutation, 25, {76, 480}, {0, 0});
	// The body hangs from its upper edge at 460 and so grows downwards, while the salutation
	// stands on 480 above it.
	write(*paper, text.body, 25, {76, 460}, {0, 1}, {440, 0});
	write(*paper, text.client, 25, {76, 130}, {0, 0});
	auto ok =
		MyGui::createFrom({{"button", "ok"}, {"skin", "button/primary"}, {"size", {200, 72}}, {"text", "知道了"}});
	ok->at = {paperWidth / 2, 75};
	ok->onTap([this] { closeForm(); });
	paper->add(ok);

	unroll(letter, *paper);
	addOnlooker(letter);
}

// The paper shows between two rollers that part from its middle.
void UI_weituo::unroll(Node &letter, Node &paper)
{
	auto opening = std::make_shared<Panel>();
	opening->clips = true;
	opening->add(paper.shared_from_this());
	// The paper is shifted back by as much as the panel moves, so the writing stands still while
	// the gap widens. At a width of 192 the panel is at 200 and the paper at -200.
	auto open = [opening = opening.get(), &paper](float width) {
		opening->resize({width, paperHeight});
		opening->at.x = (paperWidth - width) / 2;
		paper.at.x = -opening->at.x;
	};
	open(0);
	// The time is capped, so the last step lands exactly on the full width, and then the handler
	// removes itself. It keeps a plain pointer to the panel, because a shared one held by the
	// panel itself would keep it alive.
	opening->onFrame([open, opening = opening.get(), passed = 0.0f](float dt) mutable {
		passed = std::min(passed + dt, unrolls);
		open(opened * passed / unrolls);
		if (passed >= unrolls)
			opening->onFrame({});
	});
	letter.add(opening, 1);
	for (float side : {-1.0f, 1.0f}) {
		auto roller = std::make_shared<Sprite>("UIRes/weituo/weituo_1.png");
		roller->anchor.x = side < 0 ? 0.8f : 0.2f;
		roller->at = {paperWidth / 2, paperHeight / 2};
		// Each roller travels 266.4 from the middle; the left one stops at 29.6, where the opened
		// paper begins.
		roller->run(moveBy(unrolls, {side * opened / 2, 0}));
		letter.add(roller, 3);
	}
}

void UI_weituo::addOnlooker(Node &letter)
{
	Armature &onlooker = addArmature(letter, "UIRes/effect_ui_banshen", 1, {paperWidth / 2, 20});
	// The onlooker climbs from 20 to 638 and comes in front of the paper only on arrival.
	onlooker.run(
		sequence(wait(0.25f), moveTo(0.4f, {paperWidth / 2, paperHeight - 2}), call([this, &letter, &onlooker] {
					 onlooker.setZ(2);
					 addStamp(letter);
				 })));
}

void UI_weituo::addStamp(Node &letter)
{
	auto stamp = std::make_shared<Sprite>("UIRes/weituo/weituo_3.png");
	stamp->at = {paperWidth - 120, 150};
	// The stamp starts unseen, three times too large and 30 above its place, and reaches its final
	// look within 0.2 seconds.
	stamp->opacity = 0;
	stamp->setScale(3);
	stamp->run(together(fadeIn(0.2f), scaleTo(0.2f, 1), moveTo(0.2f, {paperWidth - 120, 120})));
	letter.add(stamp, 4);
}
