#include "Game/tables/ItemIds.h"
#include "Game/tables/TableLoader.h"

namespace {
constexpr double bodyHeight = 300;	// of a figure at full size
constexpr int firstChapter = 70000; // the guide's own, where every plate is gold

// "70" and "71" begin the names of the dialogues before and after a stage.
std::string dialogue(const char *kind, int chapterNumber, int stageNumber)
{
	char name[16];
	std::snprintf(name, sizeof name, "%s%02d%02d", kind, chapterNumber, stageNumber);
	return name;
}

// How much the stages of a chapter weigh, from 1 to 3, by their number.
std::vector<int> weights(const FuBenCfg &chapter)
{
	switch (chapter.kind()) {
	case ChapterKind::Family:
		return {1, 2, 1, 2, 1, 2, 3};
	case ChapterKind::Event:
		return chapter.subfuben.size() == 1 ? std::vector{3} : std::vector{1, 1, 2, 2, 3};
	default:
		switch (chapter.subfuben.size()) {
		case 6:
			return {1, 1, 2, 1, 1, 3};
		case 7:
			return {1, 1, 2, 1, 2, 1, 3};
		case 8:
			return {1, 1, 1, 2, 1, 1, 2, 3};
		default:
			return {1, 1, 2, 1, 1, 2, 1, 1, 2, 3};
		}
	}
}

constexpr int grannyDoctor = 12015;

// What clearing a story chapter brings.
std::vector<RewardCfg> storyReward(int n)
{
	static const int gears[] = {21001, 21003, 21004, 21002};
	std::vector<RewardCfg> reward{{TYPE_GOLD, 0, std::min(20000 * (n + 1), 500000)}, {TYPE_PGOLD, 0, 50}};
	if (n == 4)
		reward.push_back({TYPE_CARD, grannyDoctor, 1});
	reward.push_back({TYPE_ITEM, energyPill, 1});
	if (n < 4)
		reward.push_back({TYPE_EQUIP, gears[n], 1});
	else
		reward.push_back({TYPE_ITEM, advancePill, std::min(30 + 10 * (n - 4), 50)});
	if (n > 0)
		reward.push_back({TYPE_ITEM, bronzeScroll, std::min(n, 3)});
	return reward;
}

// What clearing its elite twin brings: `stone` is the soul stone of the card that its last stage drops.
std::vector<RewardCfg> eliteReward(int n, int stone)
{
	std::vector<RewardCfg> reward{{TYPE_GOLD, 0, std::min(20000 * (n + 2), 500000)},
								  {TYPE_PGOLD, 0, std::min(50 + 10 * n, 100)}};
	if (n == 4)
		reward.push_back({TYPE_CARD, grannyDoctor, 1});
	reward.push_back({TYPE_ITEM, energyPill, 1});
	reward.push_back({TYPE_ITEM, advancePill, std::min(140 + 10 * n, 500)});
	reward.push_back({TYPE_ITEM, bronzeScroll, n <= 6 ? 3 : 5});
	if (n >= 5)
		reward.push_back({TYPE_ITEMPOINT, stone, 10});
	return reward;
}

const std::string strips = "UIRes/fubenxuanze/", afterClearing = "开启条件：通关";

void completeStory(FuBenCfg &chapter, int n, const std::string &previous)
{
	chapter.namePic = strips + "guanka" + std::to_string(n) + "_name.png";
	chapter.desclv = std::max(1, 2 * n - 2);
	chapter.desctg1 = n > 0 ? afterClearing + previous : "";
	chapter.desctg2 = chapter.desclv > 1 ? "开启条件：百工坊达到" + std::to_string(chapter.desclv) + "级"
										 : chapter.desctg1; // whoever sees it has the first level
	chapter.tongguan = storyReward(n);
	if (!chapter.kaichangScript.empty())
		chapter.kaichangScript += dialogue("", n, 1);
}

// The same road once more at night, without a word and for more.
FuBenCfg eliteTwin(FuBenCfg chapter, int n, const std::string &previous, int stone)
{
	chapter.id += 1000;
	chapter.desclv = 0;
	chapter.desctg1 = n > 1 ? afterClearing + previous + "（精英）" : "";
	chapter.desctg2 = afterClearing + chapter.name + "（普通）";
	chapter.kaichangScript.clear();
	chapter.tongguan = eliteReward(n, stone);
	for (StageCfg &stage : chapter.subfuben)
		stage.scriptqian = stage.scripthou = "";
	return chapter;
}

void completeFamily(FuBenCfg &chapter, int n, const std::string &previous)
{
	chapter.namePic = strips + "tuandui" + std::to_string(n) + "_name.png";
	chapter.desctg1 = n > 1 ? afterClearing + previous : "";
	chapter.desctg2 = "开启条件：家族达到" + std::to_string(chapter.desclv) + "级";
}
}

void TableLoader::makeChapters()
{
	std::map<int, int> stones = bossStones();
	std::vector<FuBenCfg> &chapters = records<FuBenCfg>();
	std::vector<FuBenCfg> twins;
	std::string previous;
	for (FuBenCfg &chapter : chapters) {
		placeStages(chapter);
		int n = chapter.id % 1000;
		if (chapter.kind() == ChapterKind::Story) {
			completeStory(chapter, n, previous);
			if (n > 0)
				twins.push_back(eliteTwin(chapter, n, previous, stones[chapter.id + 1000]));
		} else if (chapter.kind() == ChapterKind::Family)
			completeFamily(chapter, n, previous);
		else if (!chapter.subBgPic.empty())
			chapter.namePic = strips + "huodong" + std::to_string(n) + "_name.png";
		previous = chapter.name;
	}
	std::ranges::move(twins, std::back_inserter(chapters));
	sort<FuBenCfg>();
}

std::map<int, int> TableLoader::bossStones()
{
	std::map<int, int> stones;
	for (const CardCfg &card : records<CardCfg>())
		for (const DropSource &drop : card.dropfrom) {
			const FuBenCfg *story = find<FuBenCfg>(drop.chapter - 1000);
			if (!story || !story->stage(drop.stage0 + 1))
				missing("a drop stage of chapter", drop.chapter, "card " + card.name);
			else if (!story->stage(drop.stage0 + 2))
				stones[drop.chapter] = card.fragment;
		}
	return stones;
}

void TableLoader::placeStages(FuBenCfg &chapter)
{
	const std::vector<Waypoint> &path = mapPaths[chapter.subBgPic];
	std::vector<int> weight = weights(chapter);
	int count = int(chapter.subfuben.size()), n = chapter.id % 1000;
	for (int i = 0; i < count; i++) {
		StageCfg &stage = chapter.subfuben[i];
		int heavy = i < int(weight.size()) ? weight[i] : 3;
		stage.plate = chapter.id == firstChapter ? 3 : heavy;
		if (!path.empty()) {
			// Fewer stages than places are spread over the whole path.
			size_t place = count > 1 ? i * (path.size() - 1) / (count - 1) : path.size() / 2;
			stage.x = path[place].x;
			stage.y = path[place].y;
		}
		static const double scales[] = {0.45, 0.5, 0.6};
		stage.scale = scales[heavy - 1];
		stage.height = int(bodyHeight * stage.scale);
		if (const CardCfg *card = find<CardCfg>(stage.card))
			stage.figure = card->cardres;
		else
			missing("card", stage.card, "stage " + stage.name);

		// Silver and gold plates have something to say, and so have two chapters at once at their first stage.
		if (chapter.kind() == ChapterKind::Story) {
			if (stage.plate > 1 || (i == 0 && (n == 2 || n == 3)))
				stage.scriptqian = dialogue("70", n, i + 1);
			if (!stage.scripthou.empty())
				stage.scripthou = dialogue("71", n, i + 1);
		}
	}
}
