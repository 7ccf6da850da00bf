/*
 * Runs the kiln, which either melts things down or sets them back, depending on the tab. A door
 * opens the list with its kind of goods and the current mode; the confirmed choice comes back as a
 * `KilnOffer`, which melt covers with a fire and then sends. The flag `rebirth` steers the
 * pictures, texts and doors, while an offer carries its own mode, so a later change of tab can't
 * alter it.
 */
#include "Game/UI/Equip/UI_resolve.h"

#include "engine/SoundManager.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/GameUIManager.h"
#include "message/ids/Equip.h"
#include "message/Request.h"

static void openShop()
{
	// Goes back to a shop that is already open instead of opening a second one on top.
	if (GameUIManager::isOpen("UI_tevani_main"))
		GameUIManager::returnToUI("UI_tevani_main");
	else
		open("UI_tevani_main");
}

void UI_resolve::create()
{
	FullScreen::create();
	show("ui_resolve", Above::purse);
	setVisible("innerLayer", true);
	tabs = {*layer, {"check_explain", "check_relive"}, [this](int tab) { showMode(tab == 1); }};
	tabs.select(0);

	auto enter = [this](const char *door, KilnGoods goods) {
		onTap(door, [this, goods] {
			SoundManager::playSwitchEffect();
			// `rebirth` is read at the tap, not when the door is wired, so the doors follow the
			// tab.
			open("UI_resolve_list", KilnChoice{goods, rebirth});
		});
	};
	enter("btn_soldier", KilnGoods::partners);
	enter("btn_equip", KilnGoods::equipment);
	enter("btn_deco", KilnGoods::treasures);
	onTap("btn_explain", [this] {
		createShuoMingLayer("规则说明", rebirth ? tables().resolve.chongshengDesc : tables().resolve.fenjieDesc);
	});
	onTap("btn_mysShop", openShop);
	on<KilnOffer>([this](const KilnOffer &offer) { melt(offer); });

	Widget &master = widget("lorne");
	if (getSceenProportion() <= SceenProportion_PAD)
		master.setScale(0.7f);
	// The resting place is kept before the figure is moved out past the left edge, as the slide
	// has to end there.
	Point home = master.at;
	master.at.x = -master.size.width;
	master.run(moveTo(0.5f, home, ease::bounceOut));
}

void UI_resolve::showMode(bool isRebirth)
{
	rebirth = isRebirth;
	const std::string art = "UIRes/UIProject/UI_res/";
	setPicture("bgPic", art + (rebirth ? "UI_bg/ui_bg10.jpg" : "UI_bg/ui_bg8.jpg"));
	setPicture("lorne", art + (rebirth ? "UI_peopleImage/a_vexadasijiao.png" : "UI_peopleImage/lorne.png"));
	widget("halo").tint = rgb(rebirth ? 0xb070ff : 0xff9040);
	std::string act = rebirth ? "重生" : "分解";
	setText("btn_soldier", "伙伴" + act);
	setText("btn_equip", "装备" + act);
	setText("btn_deco", "宝物" + act);
	SoundManager::playEffect(rebirth ? "sound/module/vexa_cs.mp3" : "sound/module/lornedale_fj.mp3", true);
	// The flag serves as index, 0 for melting and 1 for rebirth, so at least two lines are needed.
	if (const auto &lines = tables().resolve.duihua; lines.size() > 1)
		speak(lines[rebirth]);
}

void UI_resolve::speak(const std::string &line)
{
	constexpr float air = 50;
	setMarkup("words", line);
	Widget &bubble = widget("speech");
	Rect before = bubble.box();
	Size words = widget("words").size;
	float height = words.height + air;
	// The bubble keeps its middle while its height follows the text: y 200 and height 100 with 90
	// of words give height 140 and y 180. Repeated calls therefore don't make it wander.
	bubble.setBox({before.x, before.y + (before.height - height) / 2, before.width, height});
	bubble.opacity = 0;
	bubble.run(fadeIn(0.5f));
}

// ---- the fire ----

static void send(const KilnOffer &offer)
{
	// Rebirth sends the goods and one guid, melting the goods, the count and then each guid: three
	// things go out as goods, 3, a, b, c. The first guid is read unchecked, so an empty offer must
	// be stopped before, as melt does.
	bool rebirth = offer.choice.rebirth;
	auto asked = request(SEND_EQUIP, rebirth ? C_CARD_REBORN : C_ALL_SPLITE).i(int(offer.choice.goods));
	if (rebirth) {
		asked.i(offer.guids[0]).send();
		return;
	}
	asked.i(std::ssize(offer.guids));
	for (int guid : offer.guids)
		asked.i(guid);
	asked.send();
}

// Nothing can be touched before the fire has burnt down: what was confirmed is also sent.
void UI_resolve::melt(const KilnOffer &offer)
{
	if (offer.guids.empty())
		return;
	auto cover = std::make_shared<TouchLayer>();
	cover->takesEveryTouch = true;
	layer->add(cover, 10);
	SoundManager::playEffect("sound/uiEffect/common_disintegrate.mp3");
	Armature &fire = addArmature(*cover, "ui/effect_C3", 0, {482, VogGetWinSize().height - 390});
	// The offer is copied because the reference may be gone when the fire ends. The cover is held
	// by a plain pointer: the fire hangs below it, and a shared one would keep both alive.
	fire.onEnd(owner(), [offer, shown = cover.get()] {
		shown->remove();
		send(offer);
	});
}
