#pragma once

#include "Game/tables/StageRecords.h"
#include "Game/UI/Boards/PopUp.h"

struct HelpTopic
{
	const HelpCategory *topic = nullptr;
};

// All that helps with one question, each with the way there; opened with a `HelpTopic`.
class UI_xinshoubangzhu_info : public PopUp
{
public:
	void create() override;
};
