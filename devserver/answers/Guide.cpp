#include "answers/Guide.h"

#include "answers/Answers.h"
#include "answers/Arts.h"
#include "Game/tables/Tables.h"
#include "message/ids/Player.h"

#include <algorithm>

using namespace devserver;

// The tutorial of an account.
struct Guides
{
	std::set<int> seen;
	std::set<int> done; // what they show, whether they came to their end or not
	int asked = 0;		// of this client, since it has logged in

	KEPT(Guides, seen, done)
};

static Guides &guidesOf(const Guest &guest) { return guest.account->own<Guides>("guides"); }

// The features that have a guide, in the order in which a player reaches them.
static const std::vector<const ModuleCfg *> &guides()
{
	static const std::vector<const ModuleCfg *> all = [] {
		constexpr int first = 200000, end = 300000;
		std::vector<const ModuleCfg *> found;
		for (int id = first; id < end; id++)
			if (const ModuleCfg *feature = getModuleCfg(id))
				found.push_back(feature);
		std::ranges::stable_sort(found, {}, &ModuleCfg::openLevel);
		return found;
	}();
	return all;
}

// Some guides lead into a stage or a feature and leave the player there: what he does then ends them.
static bool isDone(const Guest &guest, int guide)
{
	constexpr int story = 70000, trainingArts = 210003;
	static const std::map<int, Stage> stages = {{200000, {story, 0}}, {200003, {story, 1}}, {200005, {story, 2}},
												{200007, {story, 3}}, {200011, {story, 4}}, {200012, {story, 5}}};
	if (guide == trainingArts)
		return hasBeenTaught(*guest.account);
	if (guide == EliteGuide)
		return guidesOf(guest).done.contains(guide);
	auto stage = stages.find(guide);
	return stage != stages.end() && guest.account->state(stage->second) == Cleared;
}

void devserver::askForGuide(Guest &guest)
{
	Guides &own = guidesOf(guest);
	bool ended = own.asked > 0 && isDone(guest, own.asked);
	int next = 0;
	for (const ModuleCfg *guide : guides()) {
		if (guide->openLevel > guest.account->level)
			break;
		if (isDone(guest, guide->id))
			own.seen.insert(guide->id);
		if (!own.seen.contains(guide->id)) {
			next = guide->id;
			break;
		}
	}
	constexpr int tellAtItsEnd = 1;
	if (next != own.asked && (next > 0 || ended))
		guest.tell(REC_PLAYER, S_PLAYER_GUIDNEXT,
				   ByteWriter().i(next > 0 ? next : own.asked).i(tellAtItsEnd).s("").i(ended));
	own.asked = next;
}

static void guideWasSeen(Guest &guest, int guide)
{
	nothing(guest);
	Guides &own = guidesOf(guest);
	own.seen.insert(guide);
	if (own.asked == guide)
		own.asked = 0;
}

void devserver::didWhatIsShown(Guest &guest, int guide) { guidesOf(guest).done.insert(guide); }

static const AtLogin begin([](Guest &guest) {
	Guides &own = guidesOf(guest);
	own.seen.insert(own.done.begin(), own.done.end());
	own.asked = 0;
	askForGuide(guest);
});

static const Answers tutorial = {{SEND_PLAYER, C_PLAYER_GUIDBACK, guideWasSeen}};
