#pragma once

#include "Game/UI/Boards/PopUp.h"

struct CardCfg;
struct DropSource;

// A partner's soul stones: how many the player holds, the key that makes a partner of them, and the stages that drop
// them, each with a way there. Opened with `DropsOf`.
class UI_team_dropView : public PopUp
{
public:
	void create() override;

private:
	void showPartner(const CardCfg &card);
	void showCount();
	void addDrop(const DropSource &drop);

	int stone = 0;
};
