/*
 * Gives the team screens cards to show, mostly taken from the player's first card. The functions
 * run against a live player, whose list must hold at least one card. Records that need a special
 * card make one of their own.
 */
#include "play/Samples.h"

#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Lessons/UI_team_spitLevelUp.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/TeamForm/Places.h"
#include "Game/UI/TeamForm/UI_team_advanceSuccess.h"
#include "platform/widget/MyGui.h"

static std::shared_ptr<Card> leader() { return player().m_cardList.ObjAtIndex(0); }

static LineUpPlace freePlace()
{
	auto newcomer = std::make_shared<Card>();
	newcomer->setDataId(13104);
	newcomer->m_guid = 99;
	// This really changes the player: each call adds another card with the same guid, 99, to the
	// list.
	player().m_cardList.push_back(newcomer);
	return {1};
}

static Advance advance()
{
	// Working on a copy leaves the leader as he is; before and after differ by one in m_addLevel.
	Card after = *leader();
	after.m_addLevel++;
	return {*leader(), after};
}

static AwakenedCard awakened()
{
	auto page = std::static_pointer_cast<Widget>(MyGui::createGui("ui_team_soldierInfo"));
	auto card = std::make_shared<Card>();
	card->setDataId(13100);
	// The page is loaded only for its card board. A clone is handed over, as the page itself is
	// let go when the function ends.
	return {card, widget(*page, "cardBoard").clone(), {170, 640}, [] {}};
}

static const Samples team = {
	{"UI_team_assistList", freePlace},
	{"UI_team_cooView", [] { return CardKind{13100}; }},
	{"UI_team_soldierInfo", [] { return LineUpPlace{leader()->m_pos}; }},
	{"UI_team_soldierShow",
	 [] {
		 return ShownObject{leader(), true};
	 }},
	{"UI_team_soldierStr", [] { return OwnCard{leader()->m_guid}; }},
	{"UI_team_soldierAdvanced", [] { return OwnCard{leader()->m_guid}; }},
	{"UI_team_advanceSuccess", advance},
	{"UI_team_spitLevelUp", [] { return ArtsRose{6}; }},
	{"UI_team_fashion", [] { return OwnCard{leader()->m_guid}; }},
	{"UI_team_dropView", [] { return DropsOf{getCardCfg(13118)->fragment}; }},
	{"UI_team_hotTeam",
	 [] {
		 return RecommendedTeams{13100, hotShowCard().at(0).hotTeam};
	 }},
	{"UI_team_rouseShow", awakened},
};
