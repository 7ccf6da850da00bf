#pragma once

#include "Game/objs/Card.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"

// The player's partners for whom there are costumes.
class UI_Fashion : public FullScreen
{
public:
	void create() override;
	Widget *getWidget(std::string_view widgetName) override;

private:
	void refreshSoldier();

	Rows<std::shared_ptr<Card>> cards;
};
