#pragma once

#include "Game/UI/Boards/PopUp.h"

// Three ways to worship somebody of the family, from a bow to a feast; opened, and told anew, with `Worships`.
class UI_family_mobai_fangshi : public PopUp
{
public:
	void create() override;
};
