/*
 * Offers the partners who are not in the team yet and puts the chosen one at the place that the
 * screen was opened with. The rows are filled anew whenever the cards change. A choice must pass
 * fightsAlready() before the line-up is touched, and a refused one leaves the list open for
 * another.
 */
#include "Game/UI/TeamForm/UI_team_assistList.h"

#include "engine/SoundManager.h"
#include "Game/objs/SortOrders.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "message/Changes.h"
#include "message/ids/Player.h"
#include "message/Request.h"

void UI_team_assistList::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 100);
	show("ui_team_assistList", Above::nothing);
	place = given<LineUpPlace>();
	rows = {*this, "listBoard", "ui_team_assistItem",
			[this](Widget &row, const std::shared_ptr<Card> &card) { fill(row, card); }};
	findAs("btn_go", [this] { return rows.inFirstRow("btn_go"); });
	showCards();
	on<CardsChanged>([this] { showCards(); });
	// Asked only at the opening; a list that runs empty later brings no speech.
	if (rows.records().empty())
		letGuideSpeak(*layer, "主人您还没有可上阵的伙伴呦~赶紧去商店里招募新伙伴吧！");
}

void UI_team_assistList::showCards()
{
	List<Card> cards = player().m_cardList;
	cards.sort(sortCard);
	std::vector<std::shared_ptr<Card>> free;
	std::copy_if(cards.begin(), cards.end(), std::back_inserter(free), [](auto &card) { return !card->isInTeam(); });
	rows.show(std::move(free));
}

void UI_team_assistList::fill(Widget &row, const std::shared_ptr<Card> &card)
{
	fillCardRow(row, card);
	::onTap(row, "btn_go", [this, card] { choose(card); });
	::onTap(row, "btn_view",
			[this, card] { request(SEND_PLAYER, C_PLAYER_VIEW_COOCHANGE).i(card->m_guid).i(place.cardPos).send(); });
}

// Nobody fights beside himself; in the cheer team he may stand twice.
static bool fightsAlready(const Card &card, int exceptPlace)
{
	// Kinds are compared, not single cards, and only in places 0 to 5. The place to be filled is
	// left out because its partner makes room: at place 2 he may be replaced by another card of
	// his own kind.
	for (int slot = 0; slot < 6; slot++)
		if (auto other = player().getCardByPos(slot); other && slot != exceptPlace && other->m_dataId == card.m_dataId)
			return true;
	return false;
}

void UI_team_assistList::choose(const std::shared_ptr<Card> &card)
{
	if (fightsAlready(*card, place.cardPos))
		return front().toast("相同伙伴不可同时上阵");
	player().changeCardByPos(card, place.cardPos);
	card->playCardEffect(CARD_EFFECT_COMMON);
	SoundManager::playEffect("sound/uiEffect/common_add_queue.mp3");
	closeForm();
}
