#pragma once

#include "Game/UI/TeamForm/CardDetail.h"

// Any card in full: one's own, which can be locked here against being decomposed, another player's, or one that is only
// promised.
class UI_team_soldierShow : public CardDetail
{
public:
	void create() override;

private:
	void showLock(const Card &card);
};
