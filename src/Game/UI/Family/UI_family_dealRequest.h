#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgFamily.h"

// Players who knock at the family's door, opened with `FamilyRequests`. A row goes when the server has dealt with it.
class UI_family_dealRequest : public FullScreen
{
public:
	void create() override;

private:
	void refreshItem(const std::vector<int> &done);

	Rows<FamilyRequests::Row> players;
};
