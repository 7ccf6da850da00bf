#pragma once

#include "message/MsgExplore.h"
#include "platform/widget/TouchLayer.h"

// What a step has found, presented by the guide over the exploration. `goOn` is called when it has gone while the
// exploration goes on by itself; otherwise the player closes it.
using GoOn = std::function<void()>;
TouchLayer &showCoins(TouchLayer &screen, const ExploreStep &find, const GoOn &goOn);
TouchLayer &showObject(TouchLayer &screen, const ExploreStep &find, const GoOn &goOn);

// Somebody strong stands in the way. The only way on is to fight.
TouchLayer &showBoss(TouchLayer &screen, const ExploreStep &find);
