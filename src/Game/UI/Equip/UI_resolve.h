#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Equip/KilnOffer.h"

// The kiln: partners, equipment and treasures are melted down, or set back to their beginning, and what was spent on
// them comes back. Its master asks what it may be; what was chosen comes as a `KilnOffer`.
class UI_resolve : public FullScreen
{
public:
	void create() override;

private:
	void showMode(bool isRebirth);
	void speak(const std::string &line);
	void melt(const KilnOffer &offer);

	bool rebirth = false;
	Tabs tabs;
};
