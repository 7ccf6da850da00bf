#pragma once

#include "World.h"

namespace devserver {
// What somebody is in his family; the numbers travel.
enum Post
{
	PlainMember = 1,
	Elder = 2,
	Chief = 3
};

// A family as it is now. Twelve are there from the beginning; players found more.
struct Family
{
	struct Member
	{
		int player = 0, post = PlainMember;
		std::map<int64_t, int> activity; // by day

		KEPT(Member, player, post, activity)
	};
	struct Request
	{
		int player = 0;
		int64_t since = 0;

		KEPT(Request, player, since)
	};
	struct Line
	{
		int64_t day = 0;
		std::string text;

		KEPT(Line, day, text)
	};

	// An open chapter of its dungeon. The life of the stages is everybody's to take.
	struct Chapter
	{
		std::vector<int> life;	 // left of each stage
		std::map<int, int> best; // what each player dealt in his best fight
		int killer = 0;			 // who ended it
		std::string killTime;

		KEPT(Chapter, life, best, killer, killTime)
	};

	int id = 0;
	std::string name, manifesto, notice;
	int joinLevel = 22;
	bool asks = true; // whoever wants to come in has to ask
	int level = 1, activity = 0, tokens = 0, towardsToken = 0;
	std::vector<Member> members;
	std::vector<Request> requests;
	std::vector<Line> log; // the newest last
	std::map<int, Chapter> dungeon;
	int64_t hour = 0; // up to which its people have lived

	Member *member(int player);
	int chief() const;
	int places() const { return 20 + 3 * level; }

	void take(int player, Post post = PlainMember);
	void drop(int player);
	void write(const std::string &text);
	void gain(int more); // activity, which brings levels and tokens

	KEPT(Family, id, name, manifesto, notice, joinLevel, asks, level, activity, tokens, towardsToken, members, requests,
		 log, dungeon, hour)
};

// All families by their ids. As time passes, their people fight in their dungeons, answer who knocks, and knock where
// there is room.
std::map<int, Family> &familiesOf(World &world);

// Where a player belongs; nothing for those who belong nowhere.
Family *familyOf(World &world, int player);
std::string familyNameOf(World &world, int player); // ""

// Takes a player in, as the log tells.
void welcome(World &world, Family &family, int player, Post post = PlainMember);

// The family gains what its member spends of his stamina, up to a limit a day.
constexpr int activityPerDay = 400;
void beActive(World &world, int player, int stamina);

// A player's name in a line of the log.
std::string logName(World &world, int player);

constexpr int activityPerToken = 40000, mostTokens = 3, highestFamilyLevel = 10;
int activityFor(int nextLevel);

// ---- the dungeon ----

constexpr int firstFamilyChapter = 73001, lastFamilyChapter = 73004;

// Whether the family may open a chapter: its level is high enough, and the chapter before it is cleared.
bool isReached(const Family &family, int chapter);

// Opens a chapter, or sets it back to its beginning, for a token.
void beginChapter(World &world, Family &family, int chapter, int player);

// Takes life from a stage; true when that was the last of it.
bool strikeStage(World &world, Family &family, int chapter, int stage, int player, int64_t damage);
}
