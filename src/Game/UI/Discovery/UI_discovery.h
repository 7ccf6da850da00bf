#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Discovery/ExploreRoad.h"
#include "message/MsgExplore.h"

// The automatic exploration has come to a standstill: the player takes over.
struct ExploreStuck
{
};

// The exploration: each step takes the walker to the next flag, where something or somebody waits. From some level on
// it goes on by itself, until the player stops it or nothing comes of a step.
class UI_discovery : public FullScreen
{
public:
	void create() override;
	void free() override;
	bool isShowSubForm(std::string_view part) const override { return part == "showItem" && found; }

private:
	void updateData();
	void askForAttempts();
	void addRes(const ExploreStep &step);
	void meetSomebody(const ExploreStep &step);

	void tapExplore();
	void tapCheckBox();
	void setAutoLevel(int level);
	void autoClickTanSuo();
	void goOnWhenIdle();

	ExploreRoad road;
	bool m_isDiscoveryIng = false; // a step is under way
	bool found = false;			   // an object was shown
	Ref<TouchLayer> itemLayer;	   // the last one
	Ref<Node> event;			   // what is shown of the last step
};
