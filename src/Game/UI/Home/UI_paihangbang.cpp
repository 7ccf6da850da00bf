/*
 * Shows one ranking at a time, of players or of families. A tapped key only sends its command to
 * the server; the screen changes when a Ranking message arrives. Then updateRankInfo stores a copy
 * and redraws the captions, the lit key, the first three places and both lists. The row fillers
 * read the own rank and the kind of ranking from that stored copy, so it has to be replaced before
 * the rows are shown.
 */
#include "Game/UI/Home/UI_paihangbang.h"

#include "Game/Cons/Requests.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/RankStyle.h"
#include "message/ids/Ranking.h"

// ---- rows ----

static void fillRank(Widget &row, int rank, bool isOwn)
{
	RankStyle style(rank, isOwn);
	setPicture(row, "board", style.board);
	setPicture(row, "medal", style.medal);
	setVisible(row, "rankNum", style.numbered);
	// Set even where the style hides it; visibility alone decides whether the number is seen.
	setNumber(row, "rankNum", rank);
}

static void fillPlayer(Widget &row, const RankRow &player, int type)
{
	Widget &face = widget(row, "icon");
	bool isKnown = showAvatar(face, {player.iconid, player.fid});
	// The guid is copied into the tap, which therefore outlives the row data of this message. A
	// face that showAvatar does not know gets an empty function, so no lineup opens from it.
	face.onTap(isKnown ? [guid = player.guid] { viewLineup(guid); } : std::function<void()>());
	setText(row, "name", player.name);
	setNumber(row, "level", player.level);
	setText(row, "fname", player.fname.empty() ? "" : "[" + player.fname + "]");
	// The column always holds player.power; only its caption says whether that means points, tower
	// floors or fighting strength.
	setText(row, "lb_info_txt", type == RANK_PEAK ? "积分" : type == RANK_TOWER ? "爬塔层数" : "战斗力");
	setNumber(row, "power", player.power);
}

static void fillFamily(Widget &row, const FamilyRankRow &family)
{
	setText(row, "name", family.name);
	setNumber(row, "level", family.level);
	setText(row, "leadername", family.leadername);
	setNumber(row, "power", family.power);
}

// ---- the screen ----

void UI_paihangbang::create()
{
	FullScreen::create();
	show("ui_paihangbang", Above::purse);
	for (auto [key, command] : {std::pair("select_zhandouli", C_RANKING_BP),
								{"select_jiazu", C_RANKING_GUILD},
								{"select_zhandianfeng", C_RANKING_ZDF},
								{"select_yongzhezhita", C_RANKING_YTOWER},
								{"select_jingjichang", C_RANKING_ARENA}})
		onTap(key, [command = command] { request(SEND_RANKING, command).send(); });

	players = {*this, "list", "ui_paihangbang_geren_item", [this](Widget &row, const RankRow &player) {
				   // The own row is recognised by its rank, not by a guid. A negative myrank means
				   // unranked and matches no row with a rank of 0 or more.
				   fillRank(row, player.rank, player.rank == ranking.myrank);
				   fillPlayer(row, player, ranking.ranktype);
			   }};
	families = {*this, "familyList", "ui_paihangbang_jiazu_item", [this](Widget &row, const FamilyRankRow &family) {
					fillRank(row, family.rank, family.rank == ranking.myrank);
					fillFamily(row, family);
				}};
	players.whenEmpty("还没有人上榜");
	families.whenEmpty("还没有家族上榜");
	on<Ranking>([this](const Ranking &news) { updateRankInfo(news); });
}

// A place of the first three: a player as his leading partner, a family as its crest.
static void showWinner(Widget &place, const RankRow *player, const FamilyRankRow *family)
{
	// With neither a player nor a family the whole place disappears, and its name is emptied as
	// well.
	place.visible = player || family;
	setVisible(place, "figure", player != nullptr);
	setVisible(place, "crest", family != nullptr);
	setText(place, "winner", player ? player->name : family ? family->name : "");
	if (player)
		showCardArt(widget(place, "figure"), player->iconid, {.scale = 0.52f, .movement = 0, .badge = false},
					player->fid);
}

static std::string ownText(const std::string &caption, const std::string &value)
{
	// Each colour mark holds until the next one, so the caption is tinted and the value white. The
	// result has to go through setMarkup.
	return "[c 0xDAF20C]" + caption + " [c 0xFFFFFF]" + value;
}

void UI_paihangbang::updateRankInfo(const Ranking &news)
{
	// Indexed by ranktype, with an empty text at 0. A new kind of ranking needs its caption at its
	// own number.
	static const std::array captions{"", "战斗力:", "总战斗力:", "积分:", "爬塔层数:", "当前荣誉:"};
	ranking = news;
	bool ofFamilies = news.ranktype == RANK_FAMILY, isRanked = news.myrank >= 0;
	// For a family ranking with myrank -1 this reads "我的家族排名:" and "未加入家族", and the score below
	// becomes "无". The same -1 among players gives "未上榜".
	setMarkup("lb_paiming", ownText(ofFamilies ? "我的家族排名:" : "我的排名:", isRanked ? std::to_string(news.myrank)
																				: ofFamilies ? "未加入家族"
																							 : "未上榜"));
	setMarkup("lb_jifen", ownText(captions[size_t(news.ranktype)], isRanked ? std::to_string(news.mypower) : "无"));
	// The lights carry the ranktype in their names, so the kinds from RANK_POWER to RANK_ARENA
	// must stay consecutive and match the layout.
	for (int type = RANK_POWER; type <= RANK_ARENA; type++)
		setVisible("light_" + std::to_string(type), type == news.ranktype);

	// A ranking shorter than three passes null for the rest: with two players and no families,
	// place3 is hidden. The pointers lead into news and are used only during this call.
	for (size_t i = 0; i < 3; i++)
		showWinner(widget("place" + std::to_string(i + 1)), i < news.ranklist.size() ? &news.ranklist[i] : nullptr,
				   i < news.families.size() ? &news.families[i] : nullptr);
	setVisible("list", !ofFamilies);
	setVisible("familyList", ofFamilies);
	// Both lists are refilled each time, so the hidden one keeps no rows of an earlier ranking.
	players.show(news.ranklist);
	families.show(news.families);
	players.list().jumpToTop();
	families.list().jumpToTop();
}
