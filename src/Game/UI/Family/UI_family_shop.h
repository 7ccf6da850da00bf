#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgFamily.h"

// What the family's coins buy, until the shelves are filled again at midnight. Opened, and told anew, with
// `FamilyShop`.
class UI_family_shop : public FullScreen
{
public:
	void create() override;

private:
	void refreshForm(const FamilyShop &shop);

	Rows<FamilyShop::Item> goods;
};
