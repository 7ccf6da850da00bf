#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "platform/widget/ScrollView.h"

// The inn's guest book: chooses the partner who comes to dinner, among those of the three best grades.
class UI_smill_group : public FullScreen
{
public:
	void create() override;

private:
	void showTab(int tab);
	ScrollView &addPage(int quality);
	void showNewcomers();

	Tabs tabs;
	std::array<Ref<ScrollView>, 3> pages; // each is built when it is first shown
};
