/*
 * Draws a map with its flags and moves a walker along them, one flag for each call of walkOn.
 * Page, map and flag number are kept in the user options, and build draws the map from them. A
 * step is saved before the walker sets off, so leaving halfway doesn't lose it. Past the last flag
 * turnPage takes the next map, and the walk goes on there.
 */
#include "Game/UI/Discovery/ExploreRoad.h"

#include "engine/SoundManager.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UserOption.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"

constexpr float walkSeconds = 0.8f;
constexpr float shore = 110; // the bar at the window's lower edge covers that much

// The movements of a flag; those of the walker follow.
enum
{
	unvisited,
	visited
};
enum
{
	walks,
	stands
};

// ---- how far he has come ----

static const char *const page = "mapIndex", *const mapId = "disoverMapId", *const flag = "disoverPosIndex";

static void keep(const char *what, int number)
{
	setUserOption(what, number);
	saveUserOption();
}

static Point placeOf(const DiscoverCfg &map, int number)
{
	// Flags are counted from 1, the table's list from 0. The picture is raised by `shore`, so its
	// flags are too.
	const Waypoint &place = map.pos[size_t(number) - 1];
	return {float(place.x), float(place.y) + shore};
}

// What was kept may be of another version of the game: then he begins anew.
static void checkPlace()
{
	std::vector<int> maps = getDiscoverMapIds();
	if (int number = getUserOption(page, 0); number < 1 || number > int(maps.size()))
		keep(page, 1);
	const DiscoverCfg *map = getDiscoverCfg(getUserOption(mapId, 0));
	if (int number = getUserOption(flag, 0); map && number >= 1 && number <= int(map->pos.size()))
		return;
	// The page was put in range above, so it can choose the map here. Without any maps, 0 is kept.
	keep(mapId, maps.empty() ? 0 : maps[size_t(getUserOption(page, 1)) - 1]);
	keep(flag, 1);
}

const DiscoverCfg *ExploreRoad::map() const { return getDiscoverCfg(getUserOption(mapId, 0)); }

// ---- the map ----

ExploreRoad::ExploreRoad(ScrollView &view) : view(view)
{
	checkPlace();
	build();
}

void ExploreRoad::build()
{
	const DiscoverCfg *map = this->map();
	view->removeChildren();
	// Has to be emptied along with the view, so that flag `number` stays at index number - 1.
	flags.clear();
	if (!map)
		return;
	auto &land = view->content.make<Sprite>(map->pic);
	land.anchor = {0, 0};
	land.at = {0, shore};
	view->setContentSize({land.size.width, land.size.height + shore});
	view->jumpToBottom();
	int reached = getUserOption(flag, 1);
	for (int number = 1; number <= int(map->pos.size()); number++)
		flags.emplace_back(addArmature(view->content, "ui/other_tansuodidian", number <= reached ? visited : unvisited,
									   placeOf(*map, number)));
	walker = Ref(addArmature(view->content, "ui/other_tansuo", stands, placeOf(*map, reached), 5));
	lookAt(walker->at, 0.1f);
}

// Brings a place up to the middle of the window, if it lies above that.
void ExploreRoad::lookAt(Point place, float seconds)
{
	// In a window 640 high, at offset -100, a place at 500 appears at 400, above the middle at
	// 320; the view then scrolls to -180.
	float middle = stage().size.height / 2;
	if (view->offset().y + place.y > middle)
		view->scrollTo({view->offset().x, middle - place.y}, seconds);
}

void ExploreRoad::turnPage()
{
	std::vector<int> maps = getDiscoverMapIds();
	// Of 5 maps, page 2 is followed by 3 and page 5 by 5 % 5 + 1 = 1. There must be at least one
	// map.
	int next = getUserOption(page, 1) % int(maps.size()) + 1;
	keep(page, next);
	keep(mapId, maps[size_t(next) - 1]);
	keep(flag, 1);
	build();
}

// ---- the walk ----

void ExploreRoad::walkOn(std::function<void()> finds)
{
	const DiscoverCfg *map = this->map();
	// Without a map nobody walks, but `finds` is still called, so that the caller's step comes to
	// its end.
	if (!map)
		return finds();
	int next = getUserOption(flag, 1) + 1;
	if (next > int(map->pos.size())) {
		turnPage();
		// On the new map flag 1 counts as reached, so the second call makes for flag 2.
		view->after(walkSeconds, [this, finds] { walkOn(finds); });
		return;
	}
	SoundManager::playEffect("sound/uiEffect/common_entrust_move.mp3");
	keep(flag, next);
	Point target = placeOf(*map, next);
	walker->scaleX = target.x > walker->at.x ? 1 : -1;
	walker->play(walks);
	lookAt(target, 0.5f);
	walker->run(sequence(
		moveTo(walkSeconds, target), call([this, next, finds] {
			// The caller hears of the find after 0.8 seconds of walking and 1 second of the
			// exclamation mark.
			constexpr float marvels = 1;
			walker->play(stands);
			flags[size_t(next) - 1]->play(visited);
			Armature &surprise = addArmature(view->content, "ui/other_tanhao", 0, walker->at + Point{0, 120}, 10);
			surprise.run(sequence(wait(marvels), call(finds), removeSelf()));
		})));
}
