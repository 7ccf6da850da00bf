/*
 * Works out from the stage states in an account which chapters are cleared and which may open, and
 * picks cards foreign to a chapter's story. An elite chapter is numbered 1000 above its daytime
 * twin, whose story it shares. readSpeakers fills the map that passersByIn consults, so it has to
 * run first.
 */
#include "Chapters.h"

#include "News.h"

#include "Game/tables/Tables.h"
#include "platform/base/Json.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

constexpr int firstChapter = 70000, night = 1000;

bool devserver::isElite(int chapter) { return chapter > firstChapter + night && chapter < firstChapter + 2 * night; }
int devserver::byDay(int chapter) { return isElite(chapter) ? chapter - night : chapter; }

bool devserver::isCleared(const Guest &guest, int chapter)
{
	// Counts the cleared stages from 0 up to the first gap. A chapter without stages is not
	// cleared, so it opens nothing behind it.
	int stages = int(guest.world.stages(chapter).size()), cleared = 0;
	while (cleared < stages && guest.account->state({chapter, cleared}) == Cleared)
		cleared++;
	return stages > 0 && cleared == stages;
}

// A chapter opens behind the one before it: in the story once the player's level is high enough, at night once its
// daytime twin is cleared too.
static bool isOpen(const Guest &guest, int chapter)
{
	// 71001 needs only 70001 cleared; 71002 needs both 70002 and 71001.
	int number = chapter % 1000;
	if (isElite(chapter))
		return isCleared(guest, byDay(chapter)) && (number == 1 || isCleared(guest, chapter - 1));
	return isCleared(guest, chapter - 1) && guest.account->level >= levelToOpen(number);
}

// ---- whom a story tells of ----

static std::map<int, std::set<int>> speakers; // their cards, by chapter

void devserver::readSpeakers(const std::string &tables)
{
	// Once any speakers are known, a further call changes nothing.
	if (!speakers.empty())
		return;
	auto read = [](const std::string &file) { return readJson(file).value_or(Json::array()); };
	std::map<std::string, int> cards;
	for (const Json &each : read(tables + "/speakers.json"))
		cards[each.at("id")] = each.at("card");
	// Ends at the first number without a record. Number 3 reads ch03.json, number 12 reads
	// ch12.json; a file that yields nothing counts as an empty list.
	for (int number = 0; const FuBenCfg *chapter = getFuBenCfg(firstChapter + number); number++) {
		std::string file = tables + "/../script/talk/ch" + (number < 10 ? "0" : "") + std::to_string(number) + ".json";
		// A speaker without a card is entered as card 0, which lies outside the range that
		// passersByIn tries.
		for (const Json &lines : read(file))
			for (const Json &line : lines)
				if (line.at(0) == "L" || line.at(0) == "R")
					speakers[chapter->id].insert(cards[line.at(1)]);
	}
}

// Whether somebody wrote the chapter's letter, speaks in it or leads a stage.
static bool tellsOf(const FuBenCfg &chapter, const CardCfg &card)
{
	return speakers[chapter.id].contains(card.id) || chapter.weituo.client == "委托人：" + card.name ||
		   std::ranges::count(chapter.subfuben, card.id, &StageCfg::card) > 0;
}

std::vector<int> devserver::passersByIn(const Guest &guest, int chapter)
{
	constexpr int first = 10000, last = 10042;
	const FuBenCfg &story = recordOrEmpty<FuBenCfg>(byDay(chapter));
	auto isOwn = [&](int card) {
		return std::ranges::any_of(guest.account->order, [&](int guid) {
			const Card *own = guest.account->card(guid);
			return own && own->dataId == card;
		});
	};
	// Each card goes in at a random position among those already chosen, which shuffles the list
	// as it grows.
	std::vector<int> cards;
	for (int card = first; card <= last; card++)
		if (!tellsOf(story, recordOrEmpty<CardCfg>(card)) && !isOwn(card))
			cards.insert(cards.begin() + randomBetween(0, int(cards.size())), card);
	return cards;
}

void devserver::openChapters(Guest &guest)
{
	// Only chapters whose first stage is still closed are announced. Each run ends at the first
	// number without stages.
	for (int first : {70001, 71001})
		for (int chapter = first; !guest.world.stages(chapter).empty(); chapter++)
			if (guest.account->state({chapter, 0}) == Closed && isOpen(guest, chapter))
				tellStage(guest, {chapter, 0}, Appeared);
}
