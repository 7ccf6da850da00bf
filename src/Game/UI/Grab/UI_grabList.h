#pragma once

#include "Game/Cons/TapGap.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgGrab.h"

// Who has a fragment of a treasure. Opened with the treasure as a `ShownObject`.
class UI_grabList : public FullScreen
{
public:
	void create() override;

private:
	void refreshList();
	void snatch(const GrabOpponent &owner, int command, int seconds);

	Rows<GrabOpponent> owners;
	TapGap snatches;
};
