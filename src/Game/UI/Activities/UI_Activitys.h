#pragma once

#include "Game/UI/Activities/Activity.h"
#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgActivity.h"

#include <map>

// The events that are on: an icon for each along the upper edge, and the page of one of them below.
class UI_Activitys : public FullScreen
{
public:
	void create() override;

private:
	void createMenuList();
	void dropWhatIsOver();
	void choose(const std::string &eventId);
	void createActivity(const ActivityPage &event);
	void select(const std::string &eventId);
	void showRedPoints();

	std::map<std::string, Widget *> itemtable; // the icons, by event
	std::shared_ptr<Activity> m_curAct;
};
