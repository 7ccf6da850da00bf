/*
 * Lays out a page for each partner in a scrolling view and keeps a strip of portraits in step with
 * it: a tap on a face scrolls the pages, and scrolling marks the face. The pages are all added at
 * once but still bare, so their count and slots are known from the start, while buildNextPage
 * fills them one by one and `built` tells how far it has come. addPages has to run before
 * addFaces, which makes a face for each page.
 */
#include "Game/UI/Arena/UI_fight_teamShow.h"

#include "engine/SoundManager.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/TeamForm/AvatarStrip.h"
#include "Game/UI/TeamForm/BattleOrder.h"
#include "message/MsgPlayer.h"
#include "platform/widget/MyGui.h"

void UI_fight_teamShow::create()
{
	PopUp::create();
	fillsWindow = true;
	team = given<OtherPlayer>().player;
	if (!team)
		return closeForm();
	Widget &board = show("ui_fight_teamShow");
	addPages(board);
	// At 2, over the pages, which addPages puts at 1.
	board.add(MyGui::createGui("ui_team_teamList"), 2);
	addFaces();

	setVisible("btn_assistTeam", false);
	onTap("btn_range", [this] { showTeamForm(); });
}

// ---- the pages ----

// The cheer team isn't shown, and a free place between two partners isn't either.
static std::vector<std::shared_ptr<Card>> fightersOf(const Player &team)
{
	std::vector<std::shared_ptr<Card>> fighters;
	// Page numbers and slots may differ: partners in slots 0, 2 and 3 become pages 0, 1 and 2, and
	// the page's own slot leads back to the partner.
	for (int slot = 0; slot < 6; slot++)
		if (auto card = team.getCardByPos(slot))
			fighters.push_back(card);
	return fighters;
}

void UI_fight_teamShow::addPages(Widget &board)
{
	auto view = std::make_shared<PageView>();
	pages = view.get();
	pages->resize(board.size);
	board.add(view, 1);
	for (auto &card : fightersOf(*team))
		pages->addPage(std::make_shared<LineUpPage>(*team, card->m_pos));
	// `faces` is still null here; the handler reads it when it runs, after addFaces has set it.
	pages->onScroll.add(owner(), [this] { faces->choose(pages->currentPage()); });
	// The first page is built right away, since it is the one in sight when the screen opens.
	buildNextPage();
	onFrame([this](float) { buildNextPage(); });
}

// One a frame, so that the screen opens without a hitch.
void UI_fight_teamShow::buildNextPage()
{
	// No page at this index means that all are built, and the frame handler is taken off.
	LineUpPage *next = page(built);
	if (!next)
		return onFrame({});
	built++;
	next->build();
	// The switch between equipment and jewels reaches just the pages built so far, so a later page
	// takes up the present choice here.
	next->wearJewels(!isShowEquip);
	::onTap(*next, "btn_mark", [this] { changeEquipJewel(); });
	::onTap(*next, "soldierImage" + std::to_string(next->slot),
			[next] { open("UI_team_soldierShow", ShownObject{next->owner.getCardByPos(next->slot)}); });
}

void UI_fight_teamShow::changeEquipJewel()
{
	isShowEquip = !isShowEquip;
	for (int i = 0; i < built; i++)
		page(i)->wearJewels(!isShowEquip);
}

// ---- the portraits ----

void UI_fight_teamShow::addFaces()
{
	auto strip = std::make_shared<AvatarStrip>(widget("TeamList").size);
	faces = strip.get();
	widget("TeamList").add(strip);
	for (int i = 0; i < pages->pageCount(); i++) {
		faces->addFace([this, i] {
			pages->scrollToPage(i);
			faces->choose(i);
		});
		// The slot can be read although the page may not be built yet.
		faces->showFace(i, team->getCardByPos(page(i)->slot)->getIcon());
	}
	faces->choose(0);
}

// ---- the battle order ----

void UI_fight_teamShow::showTeamForm()
{
	// The close handler gets a bare pointer: with the shared one the view would keep itself alive
	// through its own button.
	auto view = std::make_shared<TouchLayer>();
	view->takesEveryTouch = true;
	addColorBg(view.get());
	view->load("ui_team_formation");
	::setVisible(*view, "cap_hint", false);
	::onTap(*view, "close", [view = view.get()] {
		SoundManager::playCloseFormEffect();
		view->remove();
	});
	for (int position = 0; position < 6; position++) {
		Widget &board = ::widget(*view, "cardBoard" + std::to_string(position + 1));
		auto card = team->getFightingCard(position);
		// A free position still goes to nameStand, as null; it just gets no figure.
		nameStand(board, card.get());
		if (!card)
			continue;
		auto partner = standingPartner(*card);
		partner->at = standOn(board);
		::widget(*view, "teamFormation").add(partner, 1);
	}
	layer->add(view, 5);
}
