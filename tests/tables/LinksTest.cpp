/*
 * Loads the tables from the data folder once and follows the ids in their records to other
 * records. A link is checked by looking its id up with find or a getter. Where the other side has
 * to point back, recordOrEmpty supplies an empty record for an unknown id, so that the comparison
 * fails and not the lookup. The tests only read the shared tables and can run in any order. Fixed
 * counts notice records that were lost, which a loop over the remaining ones would pass over.
 */
#include "Game/tables/Rules.h"
#include "platform/base/Json.h"
#include "platform/base/Log.h"

#include <set>

#include <gtest/gtest.h>

// Every id that a table names leads to a record, and where two tables name each other they agree.

namespace {
class Links : public testing::Test
{
protected:
	static void SetUpTestSuite()
	{
		// Loading can succeed and still log a complaint, as when a refused copy is replaced by the
		// built-in one. The number of logged lines therefore has to stay the same.
		int lines = loggedLines();
		ASSERT_TRUE(loadTables({SOURCE_DIR "/data"}));
		EXPECT_EQ(loggedLines(), lines) << "loading found something to complain about";
	}

	// Marks the test as failed but lets it go on, so that one run can report several broken links.
	void fail(const std::string &what) { ADD_FAILURE() << what; }

	template <typename T> void expect(int id, const std::string &wantedBy)
	{
		if (!tables().find<T>(id))
			fail(wantedBy + " names " + std::to_string(id));
	}
};
}

TEST_F(Links, CardsLeadSomewhere)
{
	std::set<std::pair<int, int>> drops;
	std::set<std::string> names, bodies, lines;
	for (const CardCfg &card : tables().all<CardCfg>()) {
		SCOPED_TRACE(card.name + " " + std::to_string(card.id));
		// A zero is an empty place in the row of talents, not an id.
		for (int talent : card.dower)
			if (talent)
				expect<DowerSkillData>(talent, "dower");
		EXPECT_EQ(card.jiban.size(), card.jibanid.size());
		for (const BondRow &row : card.jiban)
			EXPECT_FALSE(row.name.empty() || row.text.empty());
		// A double card has a second pair of skills, other cards have none.
		EXPECT_EQ(card.z_skill.size(), card.isDoubleCard ? 2u : 0u);
		// A card that belongs to a pair has a third skill, the one that both perform together.
		EXPECT_EQ(card.skill.size(), card.hetirenwu.empty() ? 2u : 3u);
		for (CardPair pair : card.hetirenwu) {
			EXPECT_TRUE(card.id == pair.launcher || card.id == pair.partner);
			// Whichever of the two isn't this card. An unknown id gives a record without pairs,
			// which the next line stops at before the first pair is read.
			const CardCfg &other = recordOrEmpty<CardCfg>(card.id == pair.launcher ? pair.partner : pair.launcher);
			ASSERT_EQ(other.hetirenwu.size(), 1u);
			EXPECT_EQ(other.hetirenwu[0].launcher, pair.launcher);
			EXPECT_EQ(other.skill[2].text, card.skill[2].text);
		}
		for (DropSource drop : card.dropfrom) {
			const FuBenCfg *chapter = getFuBenCfg(drop.chapter);
			// The drop counts stages from zero and stage() from one: a stage0 of 4 is looked up as
			// stage 5.
			ASSERT_TRUE(chapter && chapter->kind() == ChapterKind::Elite && chapter->stage(drop.stage0 + 1));
			EXPECT_TRUE(drops.insert({drop.chapter, drop.stage0}).second) << "a stage drops one card's stones";
		}
		if (card.fragment) {
			// The link has to run both ways, from the card to its stones and from the stones to
			// the card that they make.
			const PieceCfg *stone = getPieceCfg(card.fragment);
			ASSERT_TRUE(stone);
			EXPECT_EQ(stone->mix_id, card.id);
		}
		EXPECT_TRUE(lines.insert(card.long_desc).second) << "says the same as another card";
		// Ids from 19000 on are enemies, which may share name and body with a card: 19013 looks
		// like 13001.
		if (card.id < 19000) {
			EXPECT_TRUE(names.insert(card.name).second);
			EXPECT_TRUE(bodies.insert(card.cardres).second);
		}
	}
	// Has to be adjusted when a card is added.
	EXPECT_EQ(names.size(), 188u);
}

// The records that stage the skills in a battle know a skill's reach, and a pair of cards by the name of its skill.
TEST_F(Links, SkillTextsTellWhatABattleShows)
{
	const std::map<std::string, std::string> reaches{
		{"team", "敌方全体"}, {"row", "所在一排"}, {"col", "所在一列"}, {"allies", "我方全体"}};
	std::set<std::string> named, told;
	const Json skills = readJson(SOURCE_DIR "/data/skills.json").value();
	for (const Json &skill : skills)
		for (int id : skill["ids"]) {
			// The id holds the family in front and the card in the last five digits: 2113000 is
			// family 21 of card 13000.
			int family = id / 100000;
			const CardCfg *card = getCardCfg(id % 100000);
			// Noted before the card is looked up, because this family is compared by name alone.
			if (family == 24)
				named.insert(skill["name"]);
			if (!card || (family != 21 && family != 23))
				continue;
			// Family 21 is told by the second of the usual skills, family 23 by the second of the
			// other pair. at() throws if a card lacks that pair, where [] would read past the end.
			const std::string &text = (family == 21 ? card->skill : card->z_skill).at(1).text;
			// A step is a list with its kind first and its details second. Aims that aren't in the
			// map above are passed over.
			for (const Json &step : skill["steps"])
				if (step[0] == "attack" && reaches.contains(step[1]["aim"])) {
					EXPECT_NE(text.find(reaches.at(step[1]["aim"])), std::string::npos) << card->name << ": " << text;
				}
		}
	for (const CardCfg &card : tables().all<CardCfg>())
		if (card.skill.size() > 2)
			told.insert(card.skill[2].name);
	// Equal sets show a battle skill that no card tells of as well as a card whose skill isn't
	// staged.
	EXPECT_EQ(named, told);
	EXPECT_EQ(told.size(), 17u);
}

TEST_F(Links, BondsAreListedByTheirMembers)
{
	std::set<int> listed;
	for (const CardCfg &card : tables().all<CardCfg>()) {
		int bonds = 0;
		for (int id : card.jibanid) {
			const TogetherCfg *bond = getTogetherCfg(id);
			// Not a fault: card 13000 lists 110001, which has no record. Such ids don't count
			// towards the three bonds below.
			if (!bond)
				continue;
			bonds++;
			listed.insert(id);
			if (card.id < 19000) { // enemies carry the bonds of the card that they stand for
				EXPECT_TRUE(std::ranges::count(bond->ids, card.id)) << card.name << " lists " << bond->name;
			}
		}
		if (card.id < 19000 && card.quality >= Quality_A) {
			EXPECT_EQ(bonds, 3) << card.name;
		}
	}
	for (const TogetherCfg &bond : tables().all<TogetherCfg>())
		EXPECT_TRUE(listed.contains(bond.id)) << bond.name;
}

// Five enemies are the shadows of cards: they have their talents and some of their bonds.
TEST_F(Links, ShadowsRepeatTheirCards)
{
	for (auto [shadow, card] :
		 {std::pair{19000, 13000}, {19001, 13101}, {19002, 13116}, {19003, 13022}, {19004, 13002}}) {
		const CardCfg &copy = recordOrEmpty<CardCfg>(shadow), &original = recordOrEmpty<CardCfg>(card);
		EXPECT_EQ(copy.dower, original.dower) << copy.name;
		// The upper limit also keeps the comparison below from reading past the end of the
		// original's bonds.
		ASSERT_TRUE(copy.jibanid.size() >= 3 && copy.jibanid.size() <= original.jibanid.size()) << copy.name;
		// The shadow has the first bonds of its card, in the same order.
		EXPECT_TRUE(std::equal(copy.jibanid.begin(), copy.jibanid.end(), original.jibanid.begin())) << copy.name;
	}
}

TEST_F(Links, GoodsLeadSomewhere)
{
	const std::string icons = "icons/item/item"; // and a digit for the grade of its frame
	for (const ItemCfg &item : tables().all<ItemCfg>()) {
		if (item.icon_path.starts_with(icons)) {
			// Turns the digit into its number: a path that goes on with "3" needs quality 3.
			EXPECT_EQ(item.icon_path[icons.size()] - '0', item.quality) << item.name << "'s frame has another colour";
		}
		if (item.type() == 1010)
			expect<FashionCfg>(item.value[0], item.name);
		if (item.type() == 1006) {
			// Two steps have to lead back to the start: the value of the item that this one names
			// is this item's id.
			EXPECT_EQ(recordOrEmpty<ItemCfg>(item.value[0]).value[0], item.id) << "chest and key name each other";
		}
	}
	for (const GearCfg &gear : tables().all<GearCfg>())
		if (gear.gearset) {
			const GearsetCfg *set = getGearsetCfg(gear.gearset);
			ASSERT_TRUE(set) << gear.name;
			EXPECT_TRUE(std::ranges::count(set->equips, gear.id)) << gear.name;
		}
	for (const GearsetCfg &set : tables().all<GearsetCfg>()) {
		// The four pieces of a set are listed in a fixed order of places: 2, 1, 0, 3.
		for (int i = 0; i < 4; i++)
			EXPECT_EQ(recordOrEmpty<GearCfg>(set.equips[i]).posType, (std::array{2, 1, 0, 3})[i]) << set.name;
		// Starts at 1, as the first entry stands for no effect; set 3006 has a 0 there.
		for (int i = 1; i < 4; i++)
			expect<DowerSkillData>(set.functions[i], set.name);
	}
	for (const TreasureCfg &treasure : tables().all<TreasureCfg>()) {
		for (int id : treasure.pieceId)
			EXPECT_EQ(recordOrEmpty<PieceCfg>(id).mix_id, treasure.id) << treasure.name;
		for (const TreasureBond &bond : treasure.cooData) {
			// Name and text both have to match one row of the card. An unknown card has no rows
			// and so fails too.
			bool told = false;
			for (const BondRow &row : recordOrEmpty<CardCfg>(bond.cardId).jiban)
				told |= row.name == bond.name && row.text == bond.text;
			EXPECT_TRUE(told) << treasure.name << " and card " << bond.cardId;
		}
	}
	for (const FashionCfg &costume : tables().all<FashionCfg>())
		expect<CardCfg>(costume.cardid, costume.name);
	for (const PieceCfg &piece : tables().all<PieceCfg>())
		EXPECT_FALSE(piece.name.empty() || piece.icon_path.empty()) << piece.id;
}

TEST_F(Links, ListsLeadSomewhere)
{
	// Pointers, since a list of the vectors themselves would copy the pools.
	for (const std::vector<int> *pool : {&getCardViewJin(), &getCardViewYin(), &getCardViewTong()})
		for (int id : *pool)
			expect<CardCfg>(id, "recruiting");
	for (const HotCardCfg &card : tables().hotCards) {
		EXPECT_EQ(recordOrEmpty<CardCfg>(card.id).fragment, card.pieceId);
		for (int id : card.hotTeam) {
			const HotTeamCfg *team = getHotTeamCfg(id);
			ASSERT_TRUE(team);
			EXPECT_EQ(team->teamForm[0], card.id);
			// A set drops repeated members, so a size of 6 means six different cards.
			EXPECT_EQ(std::set(team->teamForm.begin(), team->teamForm.end()).size(), 6u) << id;
			for (int member : team->teamForm)
				expect<CardCfg>(member, "a team");
		}
	}
	for (const RemarkCfg &remark : tables().discover.Item_Desc)
		if (remark.kind == TYPE_ITEM)
			expect<ItemCfg>(remark.dataId, "a remark");
	std::set<std::string> gates;
	// Both fields share one set, so a name may not return in the other field either. Empty names
	// are allowed and aren't counted.
	for (const ModuleCfg &feature : tables().all<ModuleCfg>())
		for (const std::string &key : {feature.mainModuleFormName, feature.submainModuleFormName})
			EXPECT_TRUE(key.empty() || gates.insert(key).second) << key << " stands twice";
	EXPECT_EQ(gates.size(), 24u);
	int entries = 0;
	std::set<std::string> titles;
	for (const HelpCategory &category : tables().newerHelp_All)
		for (const HelpEntry &entry : category.item_list) {
			// Counted apart from the titles, because a title that occurs twice would be one entry
			// in the set.
			entries++;
			titles.insert(entry.title);
		}
	EXPECT_EQ(entries, 77);
	for (const HelpGo &go : tables().helpGo)
		EXPECT_TRUE(titles.contains(go.title)) << go.title;
	EXPECT_EQ(getDiscoverMapIds().size(), 13u);
}

TEST_F(Links, ChaptersLeadSomewhere)
{
	std::set<std::string> bodies;
	// A stage or a speaker may show either body of a card.
	for (const CardCfg &card : tables().all<CardCfg>())
		bodies.insert({card.cardres, card.z_cardres});
	for (const FuBenCfg &chapter : tables().all<FuBenCfg>()) {
		SCOPED_TRACE(chapter.name);
		for (const RewardCfg &reward : chapter.tongguan)
			EXPECT_TRUE(GetCfgByTypeAndId(reward.kind, reward.id));
		// Chapters from 73000 on give nothing for clearing them, and the others have to give
		// something.
		EXPECT_EQ(chapter.tongguan.empty(), chapter.id >= 73000);
		for (const StageCfg &stage : chapter.subfuben) {
			EXPECT_TRUE(bodies.contains(stage.figure)) << stage.name;
			for (const StageCfg &above : chapter.subfuben) {
				// Each pair comes up in both orders, so the one with a negative height is skipped.
				// Chapters without a background of their own aren't measured.
				int aside = std::abs(above.x - stage.x), up = above.y - stage.y;
				if (&above == &stage || up < 0 || chapter.subBgPic.empty())
					continue;
				// At 120 aside, stages need a height difference of at least 44: with 30 their
				// plates would overlap.
				EXPECT_FALSE(aside < 150 && up < 44) << "the plates of " << stage.name << " and " << above.name;
				// With a figure 100 high, a stage 80 aside has to stand at least 120 higher.
				EXPECT_FALSE(aside < 100 && up < stage.height + 20) << above.name << " hides " << stage.name;
			}
		}
	}
	for (const auto &[name, speaker] : tables().speakers)
		EXPECT_TRUE(bodies.contains(speaker.head)) << name;
}

// A text that is drawn as markup would lose what stands behind a stray "[".
TEST_F(Links, NoStrayMarkup)
{
	auto plain = [](const std::string &text) { EXPECT_EQ(text.find('['), std::string::npos) << text; };
	for (const CardCfg &card : tables().all<CardCfg>()) {
		for (const std::string &text : {card.name, card.desc, card.long_desc, card.source})
			plain(text);
		// Joined, so that one search covers both and a failure prints both.
		for (const BondRow &row : card.jiban)
			plain(row.name + row.text);
		for (const std::vector<SkillRow> *rows : {&card.skill, &card.z_skill})
			for (const SkillRow &row : *rows)
				plain(row.name + row.text);
	}
	for (const DowerSkillData &effect : tables().all<DowerSkillData>())
		plain(effect.name + effect.desc);
	// Generic, because each table has its own row type; the loop sees the rows as the ObjectCfg
	// that they share.
	auto objects = [&](const auto &store) {
		for (const ObjectCfg &object : store)
			plain(object.name + object.desc);
	};
	objects(tables().all<ItemCfg>());
	objects(tables().all<GearCfg>());
	objects(tables().all<TreasureCfg>());
	objects(tables().all<PieceCfg>());
	objects(tables().all<JewCfg>());
	objects(tables().all<FashionCfg>());
	for (const FuBenCfg &chapter : tables().all<FuBenCfg>()) {
		plain(chapter.name + chapter.desctg1 + chapter.desctg2 + chapter.weituo.body);
		for (const StageCfg &stage : chapter.subfuben)
			plain(stage.name);
	}
}
