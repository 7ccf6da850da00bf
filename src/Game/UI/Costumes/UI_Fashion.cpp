/*
 * Lists the player's partners for whom the tables hold at least one costume, and leads from each
 * row to the screen where they are tried on. The rows are filled at the start and again whenever
 * the cards change.
 */
#include "Game/UI/Costumes/UI_Fashion.h"

#include "Game/objs/Player.h"
#include "Game/objs/SortOrders.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "Game/UI/TeamForm/Places.h"
#include "message/Changes.h"

static void fillCard(Widget &row, const std::shared_ptr<Card> &card)
{
	fillCardRow(row, card);
	setVisible(row, "hasGone", card->isInTeam());
	onTap(row, "btn_levelUp", lead("UI_team_fashion", OwnCard{card->m_guid}));
}

void UI_Fashion::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg");
	show("ui_fashion_list");
	cards = {*this, "showLayer1", "ui_fashion_teamItem", fillCard};
	cards.whenEmpty("备着新衣裳的伙伴，还没有一位进门");
	on<CardsChanged>([this] { refreshSoldier(); });
	refreshSoldier();
}

Widget *UI_Fashion::getWidget(std::string_view widgetName)
{
	// The first row is asked before the screen itself, so a name that both know means the one in
	// the row.
	Widget *inFirst = cards.inFirstRow(widgetName);
	return inFirst ? inFirst : FullScreen::getWidget(widgetName);
}

void UI_Fashion::refreshSoldier()
{
	List<Card> all = player().m_cardList;
	all.sort(sortCard);
	std::vector<std::shared_ptr<Card>> shown(all.begin(), all.end());
	std::erase_if(shown, [](auto &card) { return getFashionCfgsForCard(card->m_dataId).empty(); });
	cards.show(std::move(shown));
}
