/*
 * Puts costumed figures on a stage, with a title, a text and a key to the fashion form. The page
 * is built once from its body and sets no handlers, so UI_Activitys builds it anew when an update
 * comes.
 */
#include "Game/UI/Activities/Activity.h"

#include "engine/ResManager.h"
#include "Game/UI/GameUIManager.h"
#include "message/ServerTexts.h"
#include "platform/armature/Armature.h"
#include "platform/scene/Stage.h"

namespace {
// Somebody who shows a costume.
struct Model
{
	std::string figure;
	int x, y, z, percent;
};
}

static Model readModel(ByteReader &in)
{
	// The first value goes unused but has to be read past, for the figure's name follows it.
	in.s();
	return {picturePath(in.s()), in.i(), in.i(), in.i(), in.i()};
}

// They step out one after the other.
static void showModels(Node &stage, const std::vector<Model> &models)
{
	float delay = 0;
	for (const Model &model : models) {
		ResManager::loadTempRes("cards", model.figure);
		auto figure = Armature::create("cards/" + model.figure);
		// A figure that can't be made is left out before the delay grows, so it leaves no gap in
		// the row of entrances.
		if (!figure)
			continue;
		figure->play(0);
		figure->at = {float(model.x), float(model.y)};
		figure->setScale(float(model.percent) / 100);
		figure->opacity = 0;
		// The starts are 0, 0.2 and 0.4 seconds, and each fade takes 0.3, so a figure begins
		// before the one ahead of it has finished. Opacity 0 hides it while it waits.
		figure->run(sequence(wait(delay), fadeIn(0.3f)));
		delay += 0.2f;
		stage.add(figure, model.z);
	}
}

// New costumes on a stage.
bool Act13_Fashion(Activity &page, ByteReader &body)
{
	std::string title = body.s(), info = body.s();
	auto models = body.list(body.count(), readModel);
	if (!body.ok())
		return false;
	page.load("ui_fashion_hd");
	setMarkup(page, "l_title", title);
	setMarkup(page, "l_info", info);
	Widget &stage = widget(page, "showlayer");
	if (getSceenProportion() <= SceenProportion_PAD)
		stage.setScale(0.75f);
	showModels(stage, models);
	onTap(page, "bt_go", [] { GameUIManager::openFromHome("UI_Fashion"); });
	return true;
}
