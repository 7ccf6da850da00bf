/*
 * Asks the loaded tables for chosen records and compares the answers, and the rules worked out
 * from them, with fixed values. The show overloads turn numbers, lists and rewards into text, so
 * that one table of cases can hold fields of different types. Other tests cover ids without a
 * record, remarks, prices, costumes and the order of the hot cards. The expected values repeat the
 * contents of the data folder, so a change there may have to be followed here.
 */
#include "Game/tables/ItemIds.h"
#include "Game/tables/Rules.h"

#include <gtest/gtest.h>

namespace {
// The tables are loaded once for the suite, and the tests only read them.
class Lookup : public testing::Test
{
protected:
	static void SetUpTestSuite() { ASSERT_TRUE(loadTables({SOURCE_DIR "/data"})); }
};

std::string show(int number) { return std::to_string(number); }
std::string show(const std::string &text) { return text; }
std::string show(std::vector<int> numbers)
{
	std::string text;
	// The blank goes before each number but the first: 1539, 395 and 83 become "1539 395 83".
	for (int number : numbers)
		text += (text.empty() ? "" : " ") + std::to_string(number);
	return text;
}
template <size_t N> std::string show(const std::array<int, N> &numbers)
{
	return show(std::vector(numbers.begin(), numbers.end()));
}
// Written as kind, id and count: kind 9, id 12015, count 1 becomes "9:12015x1". An empty list
// gives an empty text.
std::string show(const std::vector<RewardCfg> &rewards)
{
	std::string text;
	for (const RewardCfg &reward : rewards)
		text += (text.empty() ? "" : " ") + show(reward.kind) + ":" + show(reward.id) + "x" + show(reward.count);
	return text;
}
}

// The expression is used twice: as text, to name the row in a failure, and as a value, for which a
// show overload has to exist.
#define TOLD(what, expected)                                                                                           \
	{                                                                                                                  \
#what, show(what), expected                                                                                    \
	}

TEST_F(Lookup, TellingRows)
{
	struct Case
	{
		const char *what;
		std::string got, expected;
	};
	// The rows are evaluated while the array is built, so the ids in them need a record. The last
	// row cuts after 13 bytes: four Chinese characters of three bytes each and the digit.
	const Case cases[] = {
		TOLD(getCardCfg(13000)->baseData, "1539 395 83"),
		TOLD(getCardCfg(13005)->growData, "1260 150 38"),
		TOLD(getCardCfg(13126)->dower, "0 310012 310054 310244 310582 310596 310256 0 0"),
		TOLD(getCardCfg(19000)->dower, "0 310034 310609 310147 310582 310596 310096 0 0"),
		TOLD(getCardCfg(19012)->dower, "320001 0 0 0 0 0 0 0 0"),
		TOLD(getCardCfg(19013)->cardres, getCardCfg(13001)->cardres),
		TOLD(getCardCfg(19003)->icon_path, "icons/card/13022.png"),
		TOLD(getCardCfg(19007)->icon_path, ""),
		TOLD(int(getCardCfg(13100)->jiban.size()), "6"),
		TOLD(getCardCfg(13000)->jibanid[3], "110001"),
		TOLD(getCardCfg(13000)->jibanid[4], "110104"),
		TOLD(getCardCfg(12040)->jibanid[3], "110103"),
		TOLD(getCardCfg(13102)->s_common, ""),
		TOLD(getCardCfg(13132)->dropfrom[1].chapter, "71039"),
		TOLD(getCardCfg(12031)->dropfrom[0].chapter, "71025"),
		TOLD(getItemCfg(bronzeChest)->price, "1000"),
		TOLD(int(getItemCfg(goldScroll)->canUse), "0"),
		TOLD(getItemCfg(pepperFish)->value, "500 0 0"),
		TOLD(getGearCfg(26001)->icon_path, "icons/gear/gear2001.png"),
		TOLD(getGearCfg(21001)->baseData[1].growth, "75"),
		TOLD(getGearCfg(22021)->gearset, "3001"),
		TOLD(getGearsetCfg(3006)->functions, "0 342014 343014 344014"),
		TOLD(getTreasureCfg(30203)->baseData[2].base, "300"),
		TOLD(getTreasureCfg(32201)->baseData[1].attribute, "15"),
		TOLD(int(getTreasureCfg(32201)->cooData.size()), "3"),
		TOLD(getTreasureRefineCfg(7)->ring_purple.value, "1050"),
		TOLD(getPieceCfg(3301014)->mix_id, "30101"),
		TOLD(getPieceCfg(3220211)->desc, "集齐10个碎片可以合成【" + getGearCfg(22021)->name + "】"),
		TOLD(getJewCfg(40110)->mix_id, "0"),
		TOLD(getJewCfg(40101)->att.value, "1163"),
		TOLD(getJewCfg(40301)->att.value, "78"),
		TOLD(getJewCfg(40601)->att.value, "233"),
		TOLD(getDowerSkillData(310221)->desc, "自身生命每损失10%，受到的伤害降低1%。"),
		TOLD(getDowerSkillData(310222)->desc, "自身生命每损失10%，受到的伤害降低1.6%。"),
		TOLD(getDowerSkillData(300150)->desc, "50%防御"),
		TOLD(getFavorCfg(50)->exp_s, "345650"),
		TOLD(favorNeeded(10, Quality_A), "2680"),
		TOLD(getFuBenCfg(70004)->tongguan, "1:0x100000 2:0x50 9:12015x1 13:1002002x1 13:1104001x30 13:1101001x3"),
		TOLD(getFuBenCfg(70000)->tongguan, "1:0x20000 2:0x50 13:1002002x1 10:21001x1"),
		TOLD(getFuBenCfg(71039)->tongguan, "1:0x500000 2:0x100 13:1002002x1 13:1104001x500 13:1101001x5 14:3131011x10"),
		TOLD(getFuBenCfg(70039)->desctg2, "开启条件：百工坊达到76级"),
		TOLD(getFuBenCfg(71001)->desctg1, ""),
		TOLD(getFuBenCfg(73002)->desctg2, "开启条件：家族达到3级"),
		TOLD(getFuBenCfg(70007)->kaichangScript, "script/Story_0701"),
		TOLD(getFuBenCfg(70006)->kaichangScript, ""),
		TOLD(getFuBenCfg(70002)->subfuben[0].scriptqian, "700201"),
		TOLD(getFuBenCfg(70014)->subfuben[5].scripthou, "711406"),
		TOLD(getFuBenCfg(71014)->subfuben[5].scripthou, ""),
		TOLD(getDiscoverMapIds().front(), "51006"),
		TOLD(getModuleCfgByFormName("UI_resolve_list")->id, "200026"),
		TOLD(getMapCfg(50021)->map[1], "scene/g21_2.jpg"),
		TOLD(tables().chongZhi.tequan_desc[1].substr(0, 13), "累计充值1"),
	};
	for (const Case &one : cases)
		EXPECT_EQ(one.got, one.expected) << one.what;
}

TEST_F(Lookup, UnknownIdsGiveNothing)
{
	// Includes gaps between cards as well as ids outside their range.
	for (int id : {0, 13027, 13099, 19067, 10043, 3130001})
		EXPECT_FALSE(getCardCfg(id)) << id;
	for (int id : {0, 310461, 310480, 310633})
		EXPECT_FALSE(getDowerSkillData(id)) << id;
	// Chapters 70039 and 71001 exist, so 70040 and 71000 lie just past the edges.
	for (int id : {70040, 71000, 71040, 73005})
		EXPECT_FALSE(getFuBenCfg(id)) << id;
	// Card 13000 lists this bond all the same, so whoever follows a card's bonds has to expect
	// null.
	EXPECT_FALSE(getTogetherCfg(110001));
	EXPECT_FALSE(getPieceCfg(3301015));
	// One past the last step and one below the first; a negative level gives null too.
	EXPECT_FALSE(getTreasureRefineCfg(11) || getTreasureRefineCfg(-1));
	EXPECT_FALSE(getFavorCfg(51) || getFavorCfg(-1) || valueNameForm(0) || valueNameForm(33));
	// A module may leave a form name empty, and the empty name must not find such a module.
	EXPECT_FALSE(getModuleCfgByFormName("") || getModuleCfgByFormName("qiandaolibao"));
	// The jewel 40101 has a record, but this general lookup doesn't cover its kind.
	EXPECT_FALSE(GetCfgByTypeAndId(TYPE_JEW, 40101));
	// An unknown kind of money falls back to the silver coin, so the result can be used without a
	// check.
	EXPECT_EQ(GetCfgByTypeAndId(TYPE_GOLD, 99)->name, "银币");
	EXPECT_EQ(recordOrEmpty<CardCfg>(1).name, "") << "an owned card that the client doesn't know can still be drawn";
	EXPECT_EQ(SpitNameData(1, 9), "");
	EXPECT_EQ(tables().discover.banner(4), "");
}

TEST_F(Lookup, RemarksOfRewards)
{
	const std::string stones = getSuiPianDesc(1), gear = getSuiPianDesc(2), treasure = getSuiPianDesc(3);
	// Without this, the comparisons below would also hold if the remarks were all empty.
	EXPECT_TRUE(!stones.empty() && !gear.empty() && !treasure.empty());
	// The digit after the leading 3 picks the remark: 31 stones, 32 gear, 33 treasure, while 34
	// has none. A bare 2 picks gear as well.
	EXPECT_EQ(getItem_Desc(TYPE_ITEMPOINT, 3130001), stones);
	EXPECT_EQ(getItem_Desc(TYPE_ITEMPOINT, 3220011), gear);
	EXPECT_EQ(getItem_Desc(TYPE_ITEMPOINT, 3352006), treasure);
	EXPECT_EQ(getItem_Desc(TYPE_ITEMPOINT, 2), gear);
	EXPECT_EQ(getItem_Desc(TYPE_ITEMPOINT, 3400000), "");
	// For money the id makes no difference.
	EXPECT_EQ(getItem_Desc(TYPE_GOLD, 0), getItem_Desc(TYPE_GOLD, 99));
	EXPECT_EQ(getItem_Desc(TYPE_ITEM, greenStoneBag), "");
	EXPECT_NE(getItem_Desc(TYPE_ITEM, 1003005).find('#'), std::string::npos);
}

// Needs no tables, so it does without the fixture.
TEST(Numbers, AreWrittenAsPlayersReadThem)
{
	// Form 0 writes the number as it is, even beyond 32 bits. Form 1 takes hundredths of a percent
	// and drops closing zeros: 250 gives 2.5%, 1000 gives 10%. An unknown form gives an empty
	// text.
	const std::tuple<double, int, const char *> cases[] = {
		{24, 0, "24"},
		{250, 1, "2.5%"},
		{1000, 1, "10%"},
		{5, 1, "0.05%"},
		{67.5, 0, "67.5"},
		{-5, 0, "-5"},
		{4000000000.0, 0, "4000000000"},
		{7, 2, ""},
	};
	for (auto [value, form, text] : cases)
		EXPECT_EQ(valueExchange(value, form), text);
}

TEST_F(Lookup, LaddersEndWithTheirLastPrice)
{
	// Ladder, number already bought, number wanted and total. The last case is 1710 less than a
	// billion times 200, which is what the cheaper first steps save; its total needs 64 bits.
	const std::tuple<int, int, int, int64_t> cases[] = {
		{19, 3, 4, 95}, {5, 0, 3, 90}, {13, 40, 7, 350}, {6, 17, 5, 495}, {5, 0, 1000000000, 199999998290},
	};
	for (auto [ladder, bought, count, total] : cases)
		EXPECT_EQ(ladderTotal(*getShopCfg(ladder), bought, count), total) << ladder;
	// The ladder has reached its last price here, and the next purchase costs the same.
	EXPECT_EQ(ladderPrice(*getShopCfg(5), 18), 200);
	EXPECT_EQ(ladderPrice(*getShopCfg(5), 19), 200);
}

TEST_F(Lookup, CostumesReplaceTheBodyButNotTheAwakenedOne)
{
	const CardCfg &cook = *getCardCfg(13100);
	const FashionCfg &costume = *getFashionCfg(1310000);
	EXPECT_EQ(cardBody(13100, 0), cook.cardres);
	// An unknown costume counts as none, and the card keeps its own body.
	EXPECT_EQ(cardBody(13100, 99), cook.cardres);
	EXPECT_EQ(cardBody(13100, 1310000), costume.res);
	// The awakened body wins over the costume.
	EXPECT_EQ(cardBody(13100, 1310000, true), cook.z_cardres);
	EXPECT_EQ(cardIcon(13100, 1310000), "icons/card/1310000.png");
	// The card has to be known, even when the costume is.
	EXPECT_EQ(cardIcon(1, 1310000), "");
}

TEST_F(Lookup, TheLeadersCampComesFirst)
{
	HotCardOrder order;
	// Three camps of four cards fill the rows 0 to 11, so the rows 0, 4 and 8 show which camp
	// stands where.
	auto first = [&] {
		std::vector<int> ids;
		for (int row = 0; row < 12; row += 4)
			ids.push_back(order.at(row).id);
		return ids;
	};
	EXPECT_EQ(order.at(0).desc, "") << "camps are named with the first core card";
	EXPECT_NE(order.at(12).desc, "");
	order.setCoreCard(13104);
	EXPECT_EQ(first(), (std::vector{13104, 13117, 13100}));
	EXPECT_NE(order.at(0).desc, "");
	order.setCoreCard(13001);
	EXPECT_EQ(first(), (std::vector{13104, 13117, 13100})) << "other cards lead no camp";
	// Set twice, because choosing the same leader again must not turn the camps further.
	order.setCoreCard(13117);
	order.setCoreCard(13117);
	// The camps move round as in a ring: 13104, 13117, 13100 becomes 13117, 13100, 13104.
	EXPECT_EQ(first(), (std::vector{13117, 13100, 13104}));
	EXPECT_EQ(order.at(44).id, 13103);
	// Row 44 is the last one. Past the end comes an empty record with id 0.
	EXPECT_EQ(order.at(45).id, 0);
}
