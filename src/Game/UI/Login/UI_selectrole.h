#pragma once

#include "Game/UI/BaseForm.h"

// A new player chooses a name and the first of three partners.
class UI_selectrole : public BaseForm
{
public:
	void create() override;

private:
	void placeFront(Widget &front);
	void showPartners();
	void choosePartner(int partner);
	void createRole();

	int chosen = -1;
};
