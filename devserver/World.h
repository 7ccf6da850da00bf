#pragma once

#include "People.h"

#include <memory>
#include <set>

namespace devserver {
class Guest;

// What all players share: the accounts, and what the server needs of the game's tables.
class World
{
public:
	// Reads the tables in the folder, and beside it the numbers of what is said in battles. Without them cards are weak
	// and there is nothing to fight.
	explicit World(const std::string &tables);

	std::map<std::string, std::shared_ptr<Account>> accounts;

	// Who plays which account right now.
	std::map<int, Guest *> online;

	// Brings back the players of an earlier run from a file and keeps them there from now on. A damaged file is set
	// aside.
	void keepIn(const std::string &path);
	void save();
	bool changed = false; // since it was last saved

	// What a feature remembers of the world: a struct of its own, with a KEPT list, under a name of its own.
	//
	//     auto &ladder = guest.world.own<Ladder>("ladder");
	template <typename T> T &own(const std::string &feature) { return features.get<T>(feature); }

	// Lets all of it begin anew. Players keep their accounts.
	void forget() { features = {}; }

	// The sixty others, who grow from day to day, one of them by his id, and their families.
	const std::vector<Person> &people();
	const Person *person(int id);
	const std::vector<PeoplesFamily> &families();

	// A sheet of the server's own data, such as "mails".
	const Sheet &sheet(const std::string &name);

	// Makes an account; its name must be free.
	std::shared_ptr<Account> enlist(const std::string &name, const std::string &password);

	bool roleExists(const std::string &role) const;
	std::string freeRoleName() const;

	// The leader of each stage of a chapter, first stage first; none for a chapter that doesn't exist. The elite
	// chapters have the same stages as the story's.
	const std::vector<int> &stages(int chapter) const;

	// Where the battles of a chapter are fought: in the land that its stage map shows.
	int ground(int chapter) const;

	// Whether there is a skill, or a dialogue for a battle, of that number.
	bool hasSkill(int id) const { return skills.contains(id); }
	int skillNamed(const std::string &name) const; // 0 when there is none
	bool hasDialogue(int id) const { return dialogues.contains(id); }

private:
	std::string dataFolder;
	std::map<std::string, Sheet> sheets;
	std::vector<Person> others;
	int64_t othersDay = 0; // when they were as they are in `others`

	std::string file;
	Own features;

	void readDialogues(const std::string &folder);

	std::map<int, std::vector<int>> chapters;
	std::map<int, int> grounds;
	std::set<int> skills, dialogues;
	std::map<std::string, int> namedSkills;
};
}
