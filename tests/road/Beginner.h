#pragma once

#include "Road.h"

#include "message/RedDots.h"

// Somebody who plays such a game for the first time. He taps where the tutorial's hand points; where she shows none, he
// fights the next stage. After a defeat, or when he wants to, he goes round his house: takes what waits for him, fills
// the free places of his team, dresses and trains everybody as far as his purse reaches.
class Beginner
{
public:
	explicit Beginner(Road &road) : road(road) {}

	// From the first start to the home screen.
	void arrive();

	// Plays until something is so; false when nothing he does leads him any further.
	bool playUntil(const std::function<bool()> &reached);

	int pointedAt = 0; // places that the tutorial has shown him
	int defeats = 0, mostInARow = 0;
	bool wantsToTrain = false;

private:
	void act();
	bool follow();
	void skipBattle();
	void fightOn();
	void enterChapter();
	void enterStage();

	bool train();
	bool takeRewards();
	bool takeGifts(RedDot dot, const std::string &entry);
	bool recruit();
	bool fillTeam();
	bool choosePartner(int slot);
	bool strengthenGear(int slot);
	bool raisePartners();
	bool advance(size_t row);

	bool go(const std::string &key);
	bool goRow(const std::string &key, size_t row);
	bool goHome();
	void closeRewards();
	bool tapOneOf(std::initializer_list<const char *> keys);
	void shot(const std::string &name);

	Road &road;
	int inARow = 0;
};
