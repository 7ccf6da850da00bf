#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Rows.h"
#include "message/MsgDecisive.h"

// The peak battle: three opponents to fight for points, or, while the contest rests, the three who lead it. Further
// pages name those who have taken points from the player, and what his peak coins buy.
class UI_force : public FullScreen
{
public:
	void create() override;

private:
	Widget &addPage(const std::string &layout);
	void showTab(int tab);

	void refreshPlayer(const PeakState &news);
	void showCounters();
	void showRefresh();
	void showOpponent(int number);

	void refreshConvert(const PeakShop &shop);
	void updateConvertItem(const PeakShopChange &change);

	PeakState state;
	Tabs tabs;
	Rows<PeakEnemies::Row> enemies;
	Rows<DecisiveShopItem> goods;
	Ref<Widget> enemyPage, shopPage;
};
