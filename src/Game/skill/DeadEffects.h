#pragma once

#include "Game/Fight/FightCard.h"

// How cards die. Each hides the card, plays its end on copies of it and then calls the function.
void DeadEffectChopHCard(FightCard &card, std::function<void()> onDone); // cut across, the halves slide apart
void DeadEffectChopVCard(FightCard &card, std::function<void()> onDone); // cut down
void DeadEffectBurn(FightCard &card, std::function<void()> onDone);		 // burnt from below
void DeadEffectThrowOut(FightCard &card, std::function<void()> onDone);	 // whirled off the field
