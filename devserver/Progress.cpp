/*
 * Turns experience into levels and opens the chapters whose conditions are met. `tellProgress`
 * grants the gifts and tells the changes first, and goes on to the summary and `openChapters` if a
 * level was gained. Chapters stand in two parallel rows, from 70001 and from 71001, so 1000 less
 * gives the daytime twin.
 */
#include "Progress.h"

#include "News.h"

#include "Game/Cons/Levels.h"

#include <algorithm>

using namespace devserver;

// ---- chapters ----

bool devserver::isElite(int chapter) { return chapter >= 71000; }

// Counts from the first stage up to one that isn't cleared. A chapter without stages counts as not
// cleared.
bool devserver::isCleared(const Guest &guest, int chapter)
{
	int stages = int(guest.world.stages(chapter).size()), cleared = 0;
	while (cleared < stages && guest.account->state({chapter, cleared}) == Cleared)
		cleared++;
	return stages > 0 && cleared == stages;
}

// A chapter opens behind the one before it: in the story once the player's level is high enough, at night once its
// daytime twin is cleared too.
static bool isOpen(const Guest &guest, int chapter)
{
	// 71003 gives 3 and opens once 70003 and 71002 are cleared; 71001 needs 70001 alone.
	int number = chapter % 1000;
	if (isElite(chapter))
		return isCleared(guest, chapter - 1000) && (number == 1 || isCleared(guest, chapter - 1));
	return isCleared(guest, chapter - 1) && guest.account->level >= levelToOpen(number);
}

void devserver::openChapters(Guest &guest)
{
	// A row ends at the first number that has no stages, so a gap would hide the chapters behind
	// it.
	for (int first : {70001, 71001})
		for (int chapter = first; !guest.world.stages(chapter).empty(); chapter++)
			if (guest.account->state({chapter, 0}) == Closed && isOpen(guest, chapter))
				tellStage(guest, {chapter, 0}, Appeared);
}

// ---- levels ----

static int placesOpen(int level)
{
	return int(std::ranges::count_if(openOpsLevel, [=](int needed) { return needed <= level; }));
}

void devserver::tellProgress(Guest &guest)
{
	constexpr int snatching = 10, arena = 14; // the levels that open them
	Account &account = *guest.account;
	int before = account.level;
	// One reward can bring several levels; what is left over counts towards the next.
	while (account.exp >= account.maxExp()) {
		account.exp -= account.maxExp();
		account.level++;
	}
	int gained = account.level - before;
	// The summary below reads energy and gold by their places in this list.
	Rewards gifts = {
		{Stamina, 0, staminaPerLevel * gained}, {Energy, 0, energyPerLevel * gained}, {Gold, 0, goldPerLevel * gained}};
	account.grant(gifts);
	tellChanges(guest);
	if (gained == 0)
		return;
	// True if this rise crossed the level: from 9 to 11 it holds for 10, from 10 to 11 it doesn't.
	auto opens = [&](int level) { return before < level && account.level >= level; };
	ByteWriter summary;
	summary.i(10).i(gained).i(gifts[1].count).i(placesOpen(account.level)).i(gifts[2].count);
	summary.i(opens(snatching)).i(opens(arena)).i(account.energy.max).i(account.energy.max).i(10).i(10);
	guest.tell(REC_PLAYER, S_PLAYER_UPDATALEVEL, summary);
	openChapters(guest);
}
