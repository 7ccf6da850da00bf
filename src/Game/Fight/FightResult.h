#pragma once

class FightLayer;

// Opens the result screen of the battle's kind above the battle screen. Without one the battle screen closes.
void showFightResult(FightLayer &field);
