/*
 * Shows the notice of a newly opened feature. create() looks the feature up by the number given,
 * fills the notice and ties its key to go(), which opens the feature's form, starts its guide and
 * closes the notice. If the notice goes any other way while the game runs on, free() has GuideObj
 * announce again; `followed` tells the two cases apart.
 */
#include "Game/UI/Guide/UI_openguide.h"

#include "Game/tables/Tables.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Guide/GuideLayer.h"
#include "Game/UI/Guide/GuideObj.h"
#include "Game/UI/Guide/GuideScript.h"
#include "sdk/Tracking.h"

// The medal drops in and bounces; the rest follows.
static void appear(Widget &notice)
{
	for (const char *name : {"halo", "medal", "openPic"}) {
		Widget &part = ::widget(notice, name);
		// Read before the part is lifted by 500, as this is where the drop has to end.
		Point rest = part.at;
		part.at.y += 500;
		part.run(moveTo(0.5f, rest, ease::bounceOut));
	}
	for (const char *name : {"text2", "strip", "text3", "bt_go"}) {
		Widget &part = ::widget(notice, name);
		part.opacity = 0;
		// The drop takes 0.5 s, so these begin to show just before the medal rests.
		part.run(sequence(wait(0.45f), fadeIn(0.25f)));
	}
}

void UI_openguide::create()
{
	PopUp::create();
	z = aboveScreens;
	layer->setPriority(beforeScreens);
	const ModuleCfg *feature = getModuleCfg(given<NewFeature>().moduleId);
	if (!feature)
		return closeForm();
	Widget &notice = show("ui_systemopen");
	setPicture("openPic", feature->modulePicPath);
	setText("plate", feature->plate);
	setMarkup("text2", "[c 0xFFFF00] 恭喜您开启了[c 0x00FFFF]［" + feature->moduleName + "］[c 0xFFFF00] 系统");
	setText("text3", feature->moduleDesc);
	onTap("bt_go", [this, feature] { go(*feature); });
	appear(notice);
}

void UI_openguide::go(const ModuleCfg &feature)
{
	// free() reads this, so it has to be set before the form closes.
	followed = true;
	sendFirstLogInfo({20, 32, 45});
	if (feature.formName == "MainUI")
		GameUIManager::returnToUI("MainUI");
	else
		open(feature.formName);
	playGuide(std::to_string(feature.scriptId));
	closeForm();
}

void UI_openguide::free()
{
	if (!followed && !GameUIManager::leavingGame)
		GuideObj::GetInstance().announceAgain();
}
