#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/ChongZhi/FundRows.h"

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
