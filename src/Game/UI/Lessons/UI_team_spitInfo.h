#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgHelp.h"

// Trains a partner in three arts, for hit points, attack and defence. A lesson costs books; the player sees what it
// would change, and keeps it or tries again.
class UI_team_spitInfo : public FullScreen
{
public:
	void create() override;

private:
	void setUpdateData(const TrainingArtRecord &news);
	void showCard();
	void showArt(int art);
	void showPrice();

	TrainingArtRecord shown;
};
