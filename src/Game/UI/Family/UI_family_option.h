#pragma once

#include "Game/UI/Boards/PopUp.h"

// How new members come into the family: with the leader's consent or at once, and from which level. Opened with a
// `FamilyJoinRule`.
class UI_family_option : public PopUp
{
public:
	void create() override;

private:
	void choose(bool asksFirst);
	void confirm();
};
