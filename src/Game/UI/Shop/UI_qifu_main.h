#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Shop/PrayerPlaque.h"

// The prayer board: a tap on one of five plaques prays for four wishes above them. What is lit gives stars, and stars
// are changed for presents.
class UI_qifu_main : public FullScreen
{
public:
	void create() override;

private:
	void refreshForm();
	void showRack(std::vector<PrayerPlaque> &rack, const std::vector<PrayerState::Plaque> &plaques, bool turn);
	void pray(size_t place);
	void refreshChoice();
	void gatherStars();
	Point middleOf(const Widget &widget) const;
	void fillBar(float dt);
	void moveSometimes();

	PrayerState state;
	std::vector<PrayerPlaque> wishes, choice;
	bool wishesTurn = false, choiceTurns = false; // when the next state comes
	bool flying = false, turning = false;		  // nothing can be tapped
	bool gathering = false;						  // the state waits for the stars of all four
	float stars = -1;							  // what the bar shows, in percent
};
