#pragma once

#include "Game/UI/Boards/PopUp.h"

// The sheet on which a family's notice or manifesto is written, opened with `FamilyWords`.
class UI_family_changeNotice : public PopUp
{
public:
	void create() override;

private:
	void showText(const std::string &prompt);
};
