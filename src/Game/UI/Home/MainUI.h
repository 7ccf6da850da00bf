#pragma once

#include "Game/UI/BaseForm.h"
#include "Game/UI/Home/HomeWheel.h"

// The home screen, on which all others stand: the harbour, two wheels that lead into the game, and the keys around
// them.
class MainUI : public BaseForm
{
public:
	void create() override;
	Widget *getWidget(std::string_view widgetName) override;

	// The tutorial turns the wheels and looks for their keys.
	void changeUnbrella();
	void setRocation1(float degrees) { adventure->turned = degrees; }
	void setRocation2(float degrees) { battle->turned = degrees; }
	Widget *getUmbrellaBtn(std::string_view key) const;
	bool isShowL1 = true; // the adventure wheel is shown

private:
	void addBackground();
	void addTopButtons();
	void addWheels();
	void heroAppear();
	void removeAllHero();

	void update(float dt);
	void countOnlineReward();
	void promptNewPlaces();
	void refreshRedDot();
	void refreshButtons();

	HomeWheel *adventure = nullptr, *battle = nullptr;
	std::vector<Ref<Node>> heroes;
	int64_t lastSecond = 0;
};
