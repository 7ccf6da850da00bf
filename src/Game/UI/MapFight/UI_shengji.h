#pragma once

#include "Game/UI/Boards/PopUp.h"

struct LevelUp;

// The player's level has risen: what grew with it, and the way to what it opened. Opened with a `LevelUp`.
class UI_shengji : public PopUp
{
public:
	void create() override;
	void free() override;

private:
	void showPartner();
	void showValues(const LevelUp &info);
	void showGrowth(const std::string &value, int64_t before, int64_t now, const std::string &after = "_xian");
	void addWays(bool snatch, bool arena);
};
