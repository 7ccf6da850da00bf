#pragma once

#include "Game/Fight/FightCard.h"
#include "Game/Fight/FightControls.h"
#include "Game/Fight/FightPlayback.h"
#include "Game/Fight/Preload.h"
#include "Game/UI/BaseForm.h"
#include "message/FightSession.h"

class SoulLayer;

// The battle screen: a field with two teams of six, seen from behind the own one, with a few controls at its lower
// edge. It plays a battle that is decided already, wave after wave, and then opens the screen with the result. While it
// is open, the client's command queue waits.
class FightLayer : public BaseForm
{
public:
	FightLayer() : playback(*this) {}

	void create() override;
	void free() override;

	FightCard *getFightCardById(int slot) const;

	// Puts a card on the field, in place of one that holds its slot.
	void addCard(std::shared_ptr<FightCard> card);
	void clearCards();

	// Shows something above the cards, below them, or above the whole field.
	Node &addEffectToFg(std::shared_ptr<Node> node, int effectZ = 0)
	{
		return m_effectLayer->add(std::move(node), effectZ);
	}
	Node &addEffectToBg(std::shared_ptr<Node> node) { return m_landLayer->add(std::move(node)); }
	Node &addEffectToTopEffect(std::shared_ptr<Node> node) { return m_uieffectlayer->add(std::move(node)); }

	// Numbers and words that rise from a card; they can be read over any flash, and over the souls.
	Node &addNumber(std::shared_ptr<Node> node, int numberZ = 0) { return m_numbers->add(std::move(node), numberZ); }

	// Lays a shadow over the whole field, for a cut-in, which takes it away again.
	Node &shadeAll();

	// Darkens every card that isn't raised after it, until it is lifted.
	void darken();
	void lighten();
	bool isDark() const { return bool(overlay); }

	void shake();							// once a frame at most
	int getFrontZ() { return ++lastFront; } // above all cards so far
	bool isPve() const { return fighttype != FIGHT_TYPE_PVP; }

	void updateName();
	void dropSoul(Point from, int amount); // flies to the counter, which has it at the latest when the result comes
	void dropChest(Point at);			   // is counted at once

	// Everybody walks into the next part of the field; takes 2.8 s.
	void walkIn();

	// Leaves out the rest of the battle.
	void jump();

	// Ends the battle and opens its result; the second time it does nothing.
	void Over();

	std::shared_ptr<FightSession> session;
	std::vector<std::shared_ptr<FightCard>> m_fightCards;
	int m_step = 1; // the wave
	int fighttype = FIGHT_TYPE_PVE;
	bool isshowName = true;
	bool m_isOvered = false;

	Node *m_layer = nullptr; // what shakes: map, ground, cards, effects
	Node *m_map = nullptr, *m_landLayer = nullptr, *m_cardLayer = nullptr, *m_effectLayer = nullptr;
	Node *m_uieffectlayer = nullptr; // above all of these
	Node *m_fightuilayer = nullptr;	 // the controls; lines of dialogue too
	Node *m_numbers = nullptr;		 // above all
	FightControls controls;
	FightPlayback playback;

private:
	// Holds the client's queue as long as the screen is open.
	struct Holder : CmdHooks
	{
		void startCmd(Cmd &) override {}
		void runCmd(Cmd &, float) override {}
	};

	void build(); // once all art is there
	void buildLayers();
	SoulLayer &souls() const;
	void placeMap();
	void update(float dt);

	Holder holder;
	std::shared_ptr<Preload> art;
	Ref<Node> overlay, curtain;
	int lastFront = 0;
	bool m_isShakEd = false;
};
