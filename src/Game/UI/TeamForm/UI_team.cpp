/*
 * Shows the line-up as pages to scroll through, with a strip of portraits that follows them.
 * create() adds an empty page for each place that the player's level opens, and buildNextPage()
 * then fills one a frame. `built` counts the filled pages, and forBuiltPages() keeps updates away
 * from the rest. Whether gear or jewels are shown is one state for all pages, isShowEquip. Taps
 * open other screens or send requests; the change events redraw what is shown.
 */
#include "Game/UI/TeamForm/UI_team.h"

#include "engine/SoundManager.h"
#include "Game/Cons/Levels.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/TeamForm/AvatarStrip.h"
#include "Game/UI/TeamForm/Places.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/ids/Jewel.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"
#include "sdk/Tracking.h"

void UI_team::create()
{
	FullScreen::create();
	load("ui_team_room", -1);
	// The pages come before the portraits, because addFaces() counts them to know how many faces
	// to add.
	addPages();
	show("ui_team_teamList", Above::nothing);
	addFaces();
	turnWhere = given<TeamPage>().turnWhere;
	onFrame([this](float) { buildNextPage(); });

	onTap("btn_assistTeam", [this] {
		auto view = std::make_shared<CheerTeam>();
		layer->add(view, 5);
		cheerTeam = Ref(*view);
	});
	onTap("btn_range", [] {
		open("UI_team_formChange");
		sendLogInfo(23);
	});
	on<CardsChanged>([this] { updateCards(); });
	on<EquipsChanged>([this] { updateEquip(); });
	on<TreasuresChanged>([this] { updateEquip(); });
	on<JewelsChanged>([this] { updateJewel(); });
}

Widget *UI_team::getWidget(std::string_view widgetName)
{
	if (auto order = GameUIManager::getUIFormByName("UI_team_formChange"))
		return order->getWidget(widgetName);
	LineUpPage *shown = page(pages->currentPage());
	auto *found = shown ? dynamic_cast<Widget *>(shown->find(widgetName)) : nullptr;
	return found ? found : FullScreen::getWidget(widgetName);
}

// ---- the pages ----

void UI_team::addPages()
{
	auto view = std::make_shared<PageView>();
	pages = view.get();
	pages->resize(VogGetWinSize());
	layer->add(view);
	// The first level that is too high ends the loop, so a page's index is the same as its slot.
	for (int slot = 0; slot < int(openOpsLevel.size()) && player().m_level >= openOpsLevel[size_t(slot)]; slot++)
		pages->addPage(std::make_shared<LineUpPage>(player(), slot));
	// `faces` is still null here. The handler reads it when a scroll comes, which must be after
	// addFaces().
	pages->onScroll.add(owner(), [this] { faces->choose(pages->currentPage()); });
}

// One a frame, so that the screen opens without a hitch.
void UI_team::buildNextPage()
{
	// Past the last page there is none to build, and that ends the work.
	if (LineUpPage *next = page(built)) {
		next->build();
		wirePage(*next);
		built++;
		return;
	}
	// All pages stand: the frame handler goes, and the switch that wirePage() had turned off on
	// each page takes touches.
	onFrame({});
	forBuiltPages([](LineUpPage &page) { ::widget(page, "btn_mark").setTouch(true); });
	// turnWhere counts from 1, so 5 turns to the page with index 4.
	if (turnWhere >= 4)
		setShowIndex(turnWhere - 1);
}

// What is worn needs somebody who wears it.
static bool isSomebodyThere(int slot)
{
	if (player().getCardByPos(slot))
		return true;
	front().toast("先请一位伙伴上阵，才好给他穿戴");
	return false;
}

static void tapGear(int slot, int place)
{
	if (!isSomebodyThere(slot))
		return;
	if (auto item = gearAt(player(), slot, place))
		open(place < 4 ? "UI_equip_Info" : "UI_treasure_info", ShownObject{item, true});
	else
		open("UI_equip_change", GearPlace{slot, place});
}

static void tapJewel(int slot, int place)
{
	// The level is asked first. A jewel that is already there can be looked at even when nobody
	// stands at the slot, since it belongs to the place; only filling an empty one needs somebody.
	int openLevel = openJewelLevel[size_t(place)];
	if (player().m_level < openLevel)
		front().toast("百工坊等级达到" + std::to_string(openLevel) + "级时开启此宝石位置");
	else if (auto jewel = jewelAt(player(), slot, place))
		open("UI_jewel_info", ShownObject{jewel, true});
	else if (isSomebodyThere(slot))
		open("UI_jewel_select", GearPlace{slot, place});
}

void UI_team::wirePage(LineUpPage &page)
{
	int slot = page.slot;
	::onTap(page, "soldierImage" + std::to_string(slot), [slot] { openPlace(slot); });
	::onTap(page, "oneKey", [this, slot] { oneKey(slot); });
	::onTap(page, "btn_fashuin", [slot] {
		// The card is looked up at the tap, not when the page is wired, because another partner
		// may stand there by then. The check before it keeps the pointer from being null.
		if (isSomebodyThere(slot))
			open("UI_team_fashion", OwnCard{player().getCardByPos(slot)->m_guid});
	});
	::onTap(page, "btn_mark", [this] { changeEquipJewel(); });
	::widget(page, "btn_mark").setTouch(false);
	for (int place = 0; place < 6; place++) {
		::onTap(page, "equip" + std::to_string(place), [=] { tapGear(slot, place); });
		::onTap(page, "jewel_item" + std::to_string(place), [=] { tapJewel(slot, place); });
	}
	page.wearJewels(!isShowEquip);
}

void UI_team::oneKey(int slot) const
{
	if (!isSomebodyThere(slot))
		return;
	if (isShowEquip)
		SoundManager::playEffect("sound/uiEffect/common_equip_success.mp3");
	// Only the slot is sent. Nothing changes on the page until EquipsChanged or JewelsChanged
	// redraws it.
	auto fit = isShowEquip ? request(SEND_EQUIP, C_EQUIP_AUTOEQ) : request(SEND_JEWEL, C_JEW_ONEKEY_TAKEON);
	fit.i(slot).send();
}

// ---- the portraits ----

void UI_team::addFaces()
{
	constexpr Size threeFaces{300, 110};
	auto strip = std::make_shared<AvatarStrip>(threeFaces);
	faces = strip.get();
	widget("TeamList").add(strip);
	for (int slot = 0; slot < pages->pageCount(); slot++)
		faces->addFace([this, slot] {
			sendLogInfo(22);
			setShowIndex(slot);
		});
	showFaces();
	// The next closed place shows the level that opens it: with 4 pages that is openOpsLevel[4].
	// When all places are open, nothing is added.
	if (size_t locked = size_t(pages->pageCount()); locked < openOpsLevel.size())
		faces->addLocked(openOpsLevel[locked]);
	faces->choose(0);
}

void UI_team::showFaces()
{
	for (int slot = 0; slot < pages->pageCount(); slot++) {
		auto card = player().getCardByPos(slot);
		faces->showFace(slot, card ? card->getIcon() : "");
	}
}

void UI_team::setShowIndex(int index)
{
	pages->scrollToPage(index);
	faces->choose(index);
}

// ---- gear or jewels ----

void UI_team::changeEquipJewel()
{
	// Only the way to the jewels asks for a level, that of the first jewel place; the way back to
	// the gear does not.
	if (isShowEquip && player().m_level < openJewelLevel[0])
		return front().toast("需35级开启，为伙伴装备宝石可大幅提升战斗力");
	isShowEquip = !isShowEquip;
	stage().touches.settle();
	for (const char *part : {"night", "stars"})
		setVisible(part, !isShowEquip);
	setVisible("day", isShowEquip);
	forBuiltPages([this](LineUpPage &page) { page.wearJewels(!isShowEquip); });
}

// ---- what the server tells ----

void UI_team::forBuiltPages(const std::function<void(LineUpPage &page)> &function)
{
	// Pages from `built` on are still empty and have no widgets to update.
	for (int i = 0; i < built; i++)
		function(*page(i));
}

void UI_team::updateCards()
{
	forBuiltPages([](LineUpPage &page) { page.showCard(); });
	showFaces();
	// The cheer team is there only after its button was tapped, so the reference is tested first.
	if (cheerTeam)
		cheerTeam->refresh();
}

void UI_team::updateEquip()
{
	forBuiltPages([](LineUpPage &page) { page.showGear(); });
}

void UI_team::updateJewel()
{
	forBuiltPages([](LineUpPage &page) { page.showJewels(); });
}
