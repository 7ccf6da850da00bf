/*
 * Lists the player's partners and soul stones under two tabs, which share one count label. The row
 * functions fill a row and wire its buttons, while refreshSoldier() and refreshPiece() choose the
 * records and their order. A change of cards or stones goes through showTab() again with the
 * chosen tab, so the parts in view, the red point and the list are renewed together.
 */
#include "Game/UI/TeamForm/UI_teamList.h"

#include "Game/objs/SortOrders.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "Game/UI/TeamForm/Places.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/MsgEquip.h"
#include "message/Request.h"
#include "sdk/Tracking.h"

constexpr int quality_A = 2;

// ---- the rows ----

static void fillSoldier(Widget &row, const std::shared_ptr<Card> &card)
{
	fillCardRow(row, card);
	setVisible(row, "hasGone", card->isInTeam());
	setEnabled(row, "btn_gradeUp", card->getQuality() >= quality_A);
	// The taps keep the guid and not the card, so a row's button holds no card alive.
	onTap(row, "btn_gradeUp", [guid = card->m_guid] { openAdvance(guid); });
	onTap(row, "btn_levelUp", [guid = card->m_guid] {
		open("UI_team_soldierStr", OwnCard{guid});
		sendLogInfo(35);
	});
}

static void fillPiece(Widget &row, const std::shared_ptr<Piece> &piece)
{
	int needed = piecesNeeded(pieceType_card, piece->getQuality());
	IconItem icon(piece);
	icon.ResetWidget(widget(row, "icon"));
	icon.ResetWidgetForName(widget(row, "pieceName"));
	icon.addShowInfo(widget(row, "icon"));
	setMarkup(row, "num", stoneCount(piece->m_num, needed));

	bool enough = piece->isCanCompose();
	setEnabled(row, "btn_combine", enough);
	widget(row, "btn_combine").setTextColor(enough ? rgb(0xffff00) : rgb(0x969696));
	onTap(row, "btn_combine", [id = piece->m_dataId] { request(SEND_EQUIP, C_EQUIP_COMPOSE).i(id).send(); });
	onTap(row, "btn_dropView", [id = piece->m_dataId] { open("UI_team_dropView", DropsOf{id}); });
}

// ---- the lists ----

void UI_teamList::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg");
	show("ui_team_list");
	cards = {*this, "showLayer1", "ui_team_teamItem", fillSoldier};
	pieces = {*this, "showLayer2", "ui_team_pieceItem", fillPiece};
	pieces.whenEmpty("还没有魂石，去副本里找找吧");
	// Each partner's row has buttons of these names, so a search by the bare name is answered from
	// the first row.
	for (const char *key : {"btn_gradeUp", "btn_levelUp"})
		findAs(key, [this, key] { return cards.inFirstRow(key); });
	// These names stand for the same button in rows 1 and 2 of the list; a list too short for the
	// row gives null.
	for (int row : {1, 2})
		findAs("btn_levelUp" + std::to_string(row), [this, row] {
			Widget *shown = cards.list().row(row);
			return shown ? findWidget(*shown, "btn_levelUp") : nullptr;
		});
	onTap("btn_fenjie", [] {
		if (!GameUIManager::tooEarly("UI_resolve"))
			open("UI_resolve_list", KilnChoice{KilnGoods::partners});
	});
	onTap("btn_expend", [] { request(SEND_EQUIP, C_PACK_EXPAND).i(PACK_CARD).send(); });

	// showTab() fills `cards` and `pieces`, so both are set up before the tabs that call it.
	tabs = Tabs(*layer, {"check_soldier", "check_soldierPiece"}, [this](int tab) { showTab(tab); });
	tabs.select(given<FirstTab>().tab);
	on<CardsChanged>([this] { showTab(tabs.chosen()); });
	on<PiecesChanged>([this] { showTab(tabs.chosen()); });
}

void UI_teamList::showTab(int tab)
{
	bool soldiers = tab == 0;
	for (const char *part : {"showLayer1", "btn_fenjie", "btn_expend"})
		setVisible(part, soldiers);
	setVisible("showLayer2", !soldiers);
	showRedPoint(player().cardCombine() > 0, &widget("check_soldierPiece"));
	soldiers ? refreshSoldier() : refreshPiece();
}

static std::string share(int count, int room) { return std::to_string(count) + "/" + std::to_string(room); }

// Whoever comes while the list is open comes last, so that no row moves under the finger.
void UI_teamList::refreshSoldier()
{
	List<Card> all = player().m_cardList;
	all.sort(sortCard);
	std::map<int, size_t> known;
	// Remembers at which row each partner stands now: the size before the insertion is the index,
	// so the first gets 0 and the second 1.
	for (auto &card : cards.records())
		known.emplace(card->m_guid, known.size());
	std::vector<std::shared_ptr<Card>> shown(all.begin(), all.end());
	// If 7 and 9 are listed and 5 is new, they get the places 0, 1 and 2. Several newcomers share
	// the last place, and the stable sort leaves them in the order of sortCard. At the first
	// filling nobody is known, so sortCard alone decides.
	std::stable_sort(shown.begin(), shown.end(), [&](auto &a, auto &b) {
		// contains() comes first because known[guid] would insert a missing guid, and known.size()
		// would then change in the middle of the sort.
		auto place = [&](int guid) { return known.contains(guid) ? known[guid] : known.size(); };
		return place(a->m_guid) < place(b->m_guid);
	});
	cards.show(std::move(shown));
	setText("curNum", share(player().m_cardList.size(), player().cardVolume));
}

void UI_teamList::refreshPiece()
{
	pieces.show({player().m_cardPiece.begin(), player().m_cardPiece.end()});
	setText("curNum", share(player().m_cardPiece.size(), player().cardPieceVolume));
}
