#pragma once

#include "Game/Fight/BattleCommands.h"
#include "Game/Fight/Fight.h"
#include "Game/Fight/FightLayer.h"
#include "Game/Story/ContentScripts.h"
#include "Game/tables/Tables.h"
#include "Game/UI/GameUIManager.h"
#include "platform/base/Clock.h"
#include "platform/native/Files.h"
#include "platform/scene/Stage.h"
#include "platform/widget/MyGui.h"

// A stage with nothing but the command queue and the screens on it, on which battles and stories play frame by frame.
// Its clock stands still unless it is moved on here.
struct BattleStage
{
	explicit BattleStage(const Stage::Options &options = {.window = false}) : stage(options)
	{
		std::string root = SOURCE_DIR;
		VogFileUtils::setShipped({root + "/build/res", root + "/res", root}, "1.0.0");
		static const bool loaded = loadTables({root + "/data"});
		(void)loaded;
		Clock::set(1'000'000, 0);
		MyGui::forgetAll();
		for (const char *sheet : {"common", "skin"})
			Pictures::loadSheet("UIRes/UIProject/UI_res/UI_" + std::string(sheet) + ".plist");
		registerForm<FightLayer>("FightLayer");
		registerTellers();
		queue().setCmdRuner(CmdType::UI, &GameUIManager::runner());
		stage.everyFrame(life, [](float dt) { queue().update(dt); });
	}
	~BattleStage()
	{
		queue().clear();
		GameUIManager::closeAllUIForm();
		GameUIManager::releaseClosed();
	}

	static CmdManager &queue() { return CmdManager::getInstance(); }
	static std::shared_ptr<FightLayer> battle()
	{
		return std::static_pointer_cast<FightLayer>(GameUIManager::getUIFormByName("FightLayer"));
	}

	static constexpr float step = 1 / 30.0f;

	// Without a window only some frames are drawn: what is drawn decides nothing.
	void frame(float dt = step)
	{
		constexpr int drawn = 15;
		Clock::advance(dt);
		stage.scene->visible = stage.renderer || ++frames % drawn == 0;
		stage.frame(dt);
		stage.scene->visible = true;
		GameUIManager::releaseClosed();
	}

	// Lets time pass until the test holds. False when it took longer than that many seconds.
	template <typename Test> bool until(Test test, float longest = 300)
	{
		for (float t = 0; t < longest; t += step) {
			if (test())
				return true;
			frame();
		}
		return test();
	}
	void pass(float seconds)
	{
		until([] { return false; }, seconds);
	}

	int frames = 0;
	Stage stage;
	Owner life;
};

// A battle of one wave between two teams of the opening battle's cards.
inline std::shared_ptr<FightData> sampleWave()
{
	auto wave = std::make_shared<FightData>();
	wave->iswin = true;
	for (auto [slot, card] : {std::pair{0, 13004}, {1, 13000}, {2, 13005}, {3, 13100}, {4, 13003}, {5, 13117}})
		wave->mteam.push_back({.slot = slot, .cardId = card, .hp = 10000, .rage = 5000});
	for (auto [slot, card] :
		 {std::pair{100, 10001}, {101, 13023}, {102, 11005}, {103, 12024}, {104, 13022}, {105, 10002}})
		wave->oteam.push_back({.slot = slot, .cardId = card, .hp = 10000, .rage = 5000, .soulDrop = 20});
	return wave;
}

// A skill that takes 3000 from each enemy and gives each friend 500.
inline std::shared_ptr<SkillCmd> sampleSkill(int skillId, int user = 1, int flags = 0)
{
	bool own = user < 100;
	auto skill = std::make_shared<SkillCmd>();
	skill->m_skillId = skillId;
	skill->m_pos = user;
	skill->m_hp = 9000;
	skill->m_mp = 1000;
	skill->partners = own ? std::vector{1, 4} : std::vector{101, 104};
	for (int place = 0; place < 6; place++) {
		skill->enemies.push_back({own ? 100 + place : place, flags, 3000, flags & FS_V_SIWANG ? 0 : 7000, 6000});
		skill->ours.push_back({own ? place : 100 + place, 0, -500, 10000, 5000});
	}
	return skill;
}

inline void openBattle(std::vector<std::shared_ptr<const FightData>> waves, int kind = FIGHT_TYPE_PVE)
{
	beginFight();
	FightSession &session = *fightSession();
	session.map = 50001;
	session.fighttype = kind;
	session.canjump = true;
	session.group = int(waves.size());
	session.waves = std::move(waves);
	queueFight();
}

// An open battle whose field stands still, for what happens on it.
struct StillBattle : BattleStage
{
	StillBattle()
	{
		auto wave = sampleWave();
		wave->cmdlist = {pauseFor(1e6)};
		openBattle({wave});
		pass(3.5f);
		field = battle();
		field->playback.clear();
	}

	// Puts every card back as it was at the start.
	void again()
	{
		field->m_effectLayer->removeChildren();
		field->m_numbers->removeChildren();
		field->m_step = 9; // a wave without a walk
		while (int(field->session->waves.size()) < field->m_step)
			field->session->waves.push_back(field->session->waves[0]);
		field->playback.placeWave();
		field->playback.clear();
	}

	void play(std::shared_ptr<const FightCmd> cmd)
	{
		field->playback.addCmd(std::make_shared<FightPlayback::Step>(std::move(cmd)));
	}

	std::shared_ptr<FightLayer> field;
};
