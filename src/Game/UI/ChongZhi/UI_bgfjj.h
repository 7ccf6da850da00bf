#pragma once

#include "Game/UI/Bars/FullScreen.h"

// What the growth fund pays at a level.
struct FundPayment
{
	int id = 0;
	int needLevel = 0;
	int item_type = 0;
	int item_num = 0;
	int get_state = 0; // 0 not yet, 1 can be claimed, -1 claimed
};

struct FundOffer
{
	std::vector<FundPayment> data;
	int needVipLevel = 0;
	int buyNeedMoney = 0; // 0 once it was bought
};

// Gold that is paid once and comes back with the player's levels, as a screen of its own: `FundOffer`.
class UI_bgfjj : public FullScreen
{
public:
	void create() override;

private:
	void refreshForm(const FundOffer &fund);
};
