#pragma once

#include "Game/UI/Bars/FullScreen.h"

class Card;

// The ten partners of a draw, who fly in one after the other. The keys come with the last of them.
class UI_shop_enlistTen : public FullScreen
{
public:
	void create() override;

private:
	void addSoldier(const std::vector<int> &cardIds);
	void recruitMore(int command, int payment);
};
