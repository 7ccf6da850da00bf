/*
 * Lists the player's partners of one grade, sorted, with the stage of each of their arts. The tabs
 * choose the grade, and showCards rebuilds the list from the player's cards whenever the tab or
 * the cards change. Choosing a partner sends his guid and closes the form without waiting for an
 * answer.
 */
#include "Game/UI/Lessons/UI_team_spitSelect.h"

#include "Game/Cons/Words.h"
#include "Game/objs/Player.h"
#include "Game/objs/SortOrders.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Lessons/ArtStage.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "message/Changes.h"
#include "message/ids/Help.h"
#include "message/Request.h"

void UI_team_spitSelect::create()
{
	FullScreen::create();
	show("ui_team_spitSelect", Above::nothing);
	cards = {*this, "listLayer", "ui_team_spitItem",
			 [this](Widget &row, const std::shared_ptr<Card> &card) { fill(row, card); }};
	cards.whenEmpty("这一级的伙伴还没来报到");
	// Only a change of tab jumps to the top; news of the cards refills the list without that.
	tabs = Tabs(*layer, {"check_SS", "check_S", "check_A"}, [this](int) {
		showCards();
		cards.list().jumpToTop();
	});
	// Starts with the middle tab, grade S.
	tabs.select(1);
	on<CardsChanged>([this] { showCards(); });
}

void UI_team_spitSelect::showCards()
{
	// In the order of the tabs above, whose index picks the grade.
	static constexpr int grades[] = {Quality_SS, Quality_S, Quality_A};
	List<Card> all = player().m_cardList;
	all.sort(sortCard);
	std::vector<std::shared_ptr<Card>> shown;
	std::ranges::copy_if(all, std::back_inserter(shown),
						 [&](auto &card) { return card->getQuality() == grades[tabs.chosen()]; });
	cards.show(std::move(shown));
}

static std::string advanceWord(const Card &card)
{
	// Levels beyond the words take the nearest one: with five words, level 9 gives the last, at
	// index 4, and a negative level the first.
	return duanwei[size_t(std::clamp(card.m_addLevel, 0, int(duanwei.size()) - 1))];
}

void UI_team_spitSelect::fill(Widget &row, const std::shared_ptr<Card> &card)
{
	fillObject(row, card, {.icon = "icon", .name = "name"});
	::setPicture(row, "mark", gradeLetter(*card));
	::setText(row, "info", "等级：" + std::to_string(card->m_level) + "\n" + advanceWord(*card));
	for (int art = 0; art < 3; art++)
		::setText(row, "value" + std::to_string(art + 1), ArtStage(art, card->spitLevel[size_t(art)]).text());
	::onTap(row, "icon", [card] { open("UI_team_soldierShow", ShownObject{card, true}); });
	::onTap(row, "btn_select", [this, guid = card->m_guid] {
		request(SEND_HELP, C_WASH_SELECT).i(guid).send();
		closeForm();
	});
}
