/*
 * Reads chapters with their stages, the features, the paths on the maps, the explore maps and the
 * help pages, and numbers the battle scenes itself. Chapters leave here unfinished: makeChapters
 * later adds names, conditions, rewards and places, and it finds the paths in mapPaths by the
 * picture of the map, so this has to run before it. The help actions are read ahead of the help
 * entries, which point at them.
 */
#include "Game/tables/TableLoader.h"

#include "message/ids/Charge.h"
#include "message/ids/Decisive.h"
#include "message/ids/Explore.h"
#include "message/ids/Gift.h"
#include "message/ids/Help.h"
#include "message/ids/Player.h"
#include "message/ids/WorldBoss.h"
#include "message/MessageIds.h"

namespace {
std::string picture(const std::string &stem, int number, const std::string &end)
{
	return stem + std::to_string(number) + end;
}

// The stages stand as [name, card], those of event chapters with the challenge level behind.
std::vector<StageCfg> stages(Row &row)
{
	std::vector<StageCfg> list;
	Json rows = row.take("stages");
	for (const Json &stage : rows) {
		if (!stage.is_array() || stage.size() < 2 || !stage[0].is_string() || !stage[1].is_number_integer())
			throw BadRow("\"stages\" holds something else than a name and a card");
		StageCfg next;
		next.name = stage[0];
		next.card = stage[1];
		// Stages without a third element have level 0.
		next.level = stage.size() > 2 ? stage[2].get<int>() : 0;
		list.push_back(std::move(next));
	}
	if (list.empty())
		throw BadRow("\"stages\" is empty");
	return list;
}

void takeChapter(Row &row, std::vector<FuBenCfg> &chapters)
{
	FuBenCfg chapter;
	// The last three digits are the chapter's number within its kind, which makeChapters works
	// with.
	chapter.id = row.number("id", 70000, 79999);
	chapter.name = row.text("name");
	// Of this and desctg1, a story chapter has both overwritten by completeStory, and a family
	// chapter keeps only the level. Event chapters keep both as written.
	chapter.desclv = row.numberOr("desclv", 0);
	chapter.desctg1 = row.textOr("desctg1");
	const std::string strips = "UIRes/fubenxuanze/";
	// An activity number wins over bgPic, which is then not asked for.
	if (int activity = row.numberOr("huodong", 0))
		chapter.bgPic = picture(strips + "huodong", activity, ".jpg");
	else
		chapter.bgPic = picture(strips + "guanka", row.number("bgPic", 0, 29), ".jpg");
	// The default is -1 because 0 is a valid map. Without a map subBgPic stays empty.
	int map = row.numberOr("map", -1);
	if (map >= 0)
		chapter.subBgPic = picture("fubenditu/guanka_", map, ".jpg");
	chapter.weituo = {row.textOr("title"), row.textOr("to"), row.textOr("from"), row.textOr("letter")};
	chapter.tiaoguoweituo = row.flag("tiaoguoweituo");
	if (row.flag("story"))
		chapter.kaichangScript = "script/Story_";
	chapter.subfuben = stages(row);
	for (int number : row.numbersOrNone("after")) {
		// The numbers count from 1; anything outside the stages would write past the list.
		if (number < 1 || number > int(chapter.subfuben.size()))
			throw BadRow("\"after\" names a stage that the chapter doesn't have");
		// Marks that a dialogue follows the stage. In a story chapter placeStages replaces the
		// mark by the full name, "710203" for stage 3 of chapter 2.
		chapter.subfuben[number - 1].scripthou = "71";
	}
	chapters.push_back(std::move(chapter));
}

std::vector<Waypoint> waypoints(Row &row)
{
	std::vector<Waypoint> points;
	for (const std::vector<int> &point : row.tuples("pos", 2))
		points.push_back({point[0], point[1]});
	// Holds for the paths of chapters and of explore maps alike.
	if (points.size() < 2)
		throw BadRow("\"pos\" holds fewer than two points");
	return points;
}

void takeFeature(Row &row, std::vector<ModuleCfg> &features)
{
	ModuleCfg feature;
	feature.id = row.number("id", 1);
	feature.guidetype = row.number("guidetype", 0, 2);
	feature.openLevel = row.number("openLevel", 1);
	feature.scriptId = row.numberOr("scriptId", 0);
	feature.formName = row.textOr("formName");
	feature.mFunc = row.textOr("mFunc");
	feature.mainModuleFormName = row.textOr("mainModuleFormName");
	feature.submainModuleFormName = row.textOr("submainModuleFormName");
	feature.moduleName = row.textOr("moduleName");
	feature.moduleDesc = row.textOr("moduleDesc");
	feature.modulePicPath = row.textOr("modulePicPath");
	feature.plate = row.textOr("plate");
	feature.pictype = row.numberOr("pictype", 0);
	feature.non_open_desc = row.textOr("non_open_desc");
	features.push_back(std::move(feature));
}

// The requests that a help page may send, by the names of their commands.
struct NamedRequest
{
	std::string_view name;
	int family, command;
};
// A name in help_go.json has to stand here to be accepted, so a new request needs a row in this
// table first.
constexpr NamedRequest helpRequests[] = {
	{"C_BOSS_UI", SEND_WORLD_BOSS, C_BOSS_UI},
	{"C_CHARGE_UI", SEND_CHONGZHI, C_CHARGE_UI},
	{"C_DECISIVE_UI", SEND_DECISIVE, C_DECISIVE_UI},
	{"C_EXPLORE_REQ_FORM", SEND_EXPLORE, C_EXPLORE_REQ_FORM},
	{"C_GIFT_DAILYSIGN_SENDUI", SEND_GIFT, C_GIFT_DAILYSIGN_SENDUI},
	{"C_GIFT_LEVEL_SENDUI", SEND_GIFT, C_GIFT_LEVEL_SENDUI},
	{"C_GIFT_OPENSERVER_SENDUI", SEND_GIFT, C_GIFT_OPENSERVER_SENDUI},
	{"C_PLAYER_TRANS_UI", SEND_PLAYER, C_PLAYER_TRANS_UI},
	{"C_WASH_VIEW", SEND_HELP, C_WASH_VIEW},
};

void takeHelpGo(Row &row, std::vector<HelpGo> &actions)
{
	HelpGo go;
	go.title = row.text("title");
	go.gate = row.textOr("gate");
	go.open = row.textOr("open");
	go.unless = row.textOr("unless");
	go.returnTo = row.flag("returnTo");
	go.home = row.flag("home");
	go.tab = row.numberOr("tab", -1);
	std::string send = row.textOr("send");
	// The two are equal when both are empty or both are filled, and either case is refused: an
	// action does exactly one thing.
	if (go.open.empty() == send.empty())
		throw BadRow("either opens a screen or sends a request");
	if (!send.empty()) {
		auto known = std::ranges::find(helpRequests, send, &NamedRequest::name);
		if (known == std::end(helpRequests))
			throw BadRow("no help page sends \"" + send + "\"");
		// Family and command are set only for actions that send.
		go.family = known->family;
		go.command = known->command;
	}
	actions.push_back(std::move(go));
}
}

void TableLoader::readStages()
{
	read<FuBenCfg>("chapters.json", takeChapter);
	read<ModuleCfg>("features.json", takeFeature);

	struct Path
	{
		int picture;
		std::vector<Waypoint> points;
	};
	std::vector<Path> paths;
	read("map_paths.json", paths, [](Row &row, std::vector<Path> &into) {
		into.push_back({row.number("map", 0), waypoints(row)});
	});
	// The key has to be spelled exactly as takeChapter builds subBgPic, or placeStages finds no
	// path and leaves the stages where they are. A second row for the same map replaces the first.
	for (Path &path : paths)
		mapPaths[picture("fubenditu/guanka_", path.picture, ".jpg")] = std::move(path.points);

	// The maps stand in the order in which they are visited.
	read<DiscoverCfg>("explore_maps.json", [](Row &row, std::vector<DiscoverCfg> &maps) {
		maps.push_back(
			{row.number("id", 1), picture("fubenditu/guanka_", row.number("map", 0), ".jpg"), waypoints(row)});
	});
	// Keeps the order in a list of its own, next to the records.
	for (const DiscoverCfg &map : records<DiscoverCfg>())
		tables.discoverMapIds.push_back(map.id);

	// These come from no file: k = 3 gives id 50003 with "scene/g3_1.jpg" and "scene/g3_2.jpg".
	for (int k = 1; k <= 21; k++) {
		std::string scene = "scene/g" + std::to_string(k);
		records<MapCfg>().push_back({50000 + k, {scene + "_1.jpg", scene + "_2.jpg"}});
	}

	// A row with an icon begins a category, the rows behind it are its entries.
	read("help_go.json", tables.helpGo, takeHelpGo);
	read("help.json", tables.newerHelp_All, [this](Row &row, std::vector<HelpCategory> &categories) {
		if (std::string icon = row.textOr("icon"); !icon.empty()) {
			// The category starts empty and is filled by the rows that follow, up to the next one
			// with an icon.
			categories.push_back({row.text("category"), "newhelpicons/" + icon + ".png", {}});
			return;
		}
		// There must be a category before back() is called on the list below.
		if (categories.empty())
			throw BadRow("stands before the first category");
		HelpEntry entry{row.text("title"), row.text("desc")};
		auto go = std::ranges::find(tables.helpGo, entry.title, &HelpGo::title);
		// Points into tables.helpGo, which must not grow or be reordered from here on. An entry
		// whose title matches no action gets nullptr, and among equal titles the first action
		// counts.
		entry.go = go == tables.helpGo.end() ? nullptr : &*go;
		categories.back().item_list.push_back(std::move(entry));
	});
}
