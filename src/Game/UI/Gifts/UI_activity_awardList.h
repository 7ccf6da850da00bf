#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/UIMessage.h"

// What was given to the player while he was away, each with its occasion; he fetches one or all.
class UI_activity_awardList : public FullScreen
{
public:
	void create() override;

private:
	void refreshList();

	Rows<Award> list;
};
