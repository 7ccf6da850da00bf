#pragma once

#include "Guest.h"
#include "Strength.h"
#include "Technique.h"

namespace devserver {
// A card on the field, at one of the six places of its side: 0 to 2 in front, 3 to 5 behind.
struct Fighter
{
	int place = 0;
	int cardId = 0;
	Strength strength;
	int hp = 0, rage = 0; // left of its hit points, and of 10,000
	int bossKind = 0;	  // 1 larger, 2 a giant in the middle; nothing can hinder either
	int costume = 0;
	int soulDrop = 0; // what flies to the battle screen's counter when he falls
	Rewards drops;	  // and what he leaves behind in a chest

	int attackLook = 1, skillLook = 2; // which choreography the client plays
	Technique attack, skill;

	// What he uses in his awakened form, and whether he is in it: until the wave ends.
	struct Form
	{
		Technique attack, skill;
		int attackLook = 0, skillLook = 0;
	} awakened;
	bool isAwake = false;

	// What he can do once in a battle with another card beside him.
	struct PairSkill
	{
		int partner = 0; // 0: nothing, or it is done
		int look = 0;
		Technique technique;
	} pair;

	// What lasts on it, and for how many of its turns more.
	struct State
	{
		Touch touch;
		int amount, turns;
	};
	std::vector<State> states;

	int rounds = 0;		 // on the field
	int criticals = 0;	 // blows to come that are critical for sure
	bool dodges = false; // the next blow, for sure
	bool buried = false;
	int last = 0; // the flags of the last blow that somebody's turn brought him

	// Hit points travel in ten-thousandths.
	int shownHp() const { return hp <= 0 ? 0 : std::max(1, int(int64_t(hp) * 10000 / strength.stats.hp)); }
};
using Side = std::vector<Fighter>;

// A rested fighter, who uses what his card says.
Fighter fighter(const World &world, int place, int cardId, const Strength &strength);

// A player's line-up as it stands on the field.
Side lineUp(const World &world, Account &account);
Side lineUp(const World &world, const Person &person);

// Lays what a victory will bring on the enemies, who leave it where they fall: each thing on another one, and of the
// money that the battle screen counts a part on each, five on a leader.
void spread(const Rewards &loot, std::vector<Side> &enemies, RewardKind counted = Soul);

// A battle, fought to its end before the client sees anything of it.
//
//     Battle battle = fight(lineUp(guest.world, account), {rival});
//     tellWaves(guest, battle);
//     tellResult(guest, battle.won, {{Silver, 0, 500}}, "先喝口热汤");
//     tellField(guest, {.kind = FIGHT_TYPE_PVP, .map = 50001, .other = rivalsName}, battle);
struct Battle
{
	struct Wave
	{
		bool won = false;
		int rounds = 0;
		ByteWriter record; // both teams and all that they did
	};
	std::vector<Wave> waves;
	bool won = false;	// all waves
	int64_t damage = 0; // that the own side dealt
};

// Fights wave after wave until one is lost: life and rage last through them. A wave is lost after so many rounds.
Battle fight(Side own, const std::vector<Side> &enemies, int rounds = 20);

// Opens a battle for the client and sends its waves. The dialogues before and after each may be left out.
using Dialogues = std::vector<std::pair<int, int>>;
void tellWaves(Guest &guest, const Battle &battle, const Dialogues &dialogues = {});

// How a battle ended, which the client shows behind it: with what it brought, or with a word for who has lost. A battle
// that isn't `shown` has only this.
void tellResult(Guest &guest, bool won, const Rewards &rewards, const std::string &comfort = "", bool shown = true);

// Lets the client play what was sent. Send the result first.
struct FieldOfBattle
{
	int kind = 1; // how the client shows it: 1 a stage, 3 another player, 4 a stage that gives silver
	int map = 50001;
	std::string other;
	bool canSkip = true;
	std::string own; // who stands on the left; "" the player himself
};
void tellField(Guest &guest, const FieldOfBattle &field, const Battle &battle);
}
