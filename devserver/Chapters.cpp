#include "Chapters.h"

#include "News.h"

using namespace devserver;

bool devserver::isElite(int chapter) { return chapter >= 71000; }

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
	int number = chapter % 1000;
	if (isElite(chapter))
		return isCleared(guest, chapter - 1000) && (number == 1 || isCleared(guest, chapter - 1));
	return isCleared(guest, chapter - 1) && guest.account->level >= levelToOpen(number);
}

void devserver::openChapters(Guest &guest)
{
	for (int first : {70001, 71001})
		for (int chapter = first; !guest.world.stages(chapter).empty(); chapter++)
			if (guest.account->state({chapter, 0}) == Closed && isOpen(guest, chapter))
				tellStage(guest, {chapter, 0}, Appeared);
}
