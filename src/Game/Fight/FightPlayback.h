#pragma once

#include "Game/CmdRuner.h"
#include "Game/DialogManager.h"
#include "message/FightData.h"

class FightCard;
class FightLayer;
class Skill_CommonAtt;

// Plays the commands of a battle on its field, one after another, and places the next wave when one is over.
class FightPlayback : public CmdRuner
{
public:
	explicit FightPlayback(FightLayer &field);
	~FightPlayback() override;

	// Places the present wave's cards and queues what happens to them.
	void placeWave();

	// One command while it waits and runs.
	struct Step : Cmd
	{
		explicit Step(std::shared_ptr<const FightCmd> what) : Cmd(CmdType::Fight, int(what->id)), what(std::move(what))
		{
		}
		std::shared_ptr<const FightCmd> what;
	};

	void startCmd(Cmd &cmd) override;
	void runCmd(Cmd &cmd, float dt) override;
	void endCmd(Cmd &cmd) override;

	// The skill that plays, if one does.
	const Skill_CommonAtt *playingSkill() const { return skill.get(); }

private:
	void queue(std::shared_ptr<const FightCmd> cmd) { addCmd(std::make_shared<Step>(std::move(cmd))); }
	void placeOwn(const FightData &wave);
	void placeEnemies(const FightData &wave);
	std::shared_ptr<FightCard> createCard(const FightCardRecord &record);
	void startWalk();
	void startSkill(Cmd &cmd, const std::shared_ptr<const FightCmd> &what);
	void startCardCmd(Cmd &cmd, const FightCmd &what);
	void join(const FightCmd &what);
	void stepOver();
	bool walks() const;

	FightLayer &field;
	std::shared_ptr<const FightData> wave;
	std::unique_ptr<Skill_CommonAtt> skill;
	std::weak_ptr<FightCard> changing;
	Ref<> box; // of the line that is spoken
	float timeLeft = 0;
};
