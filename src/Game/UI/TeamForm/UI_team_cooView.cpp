/*
 * Fills one row for each bond in a card's record. The card is given by its kind, so the player
 * need not own it, and bond ids without a record are passed over.
 */
#include "Game/UI/TeamForm/UI_team_cooView.h"

#include "Game/tables/Tables.h"
#include "Game/UI/TeamForm/BondRow.h"
#include "Game/UI/TeamForm/Places.h"
#include "platform/widget/ListView.h"

void UI_team_cooView::create()
{
	PopUp::create();
	shade = 0;
	fillsWindow = true;
	show("ui_team_cooView");
	const CardCfg &card = recordOrEmpty<CardCfg>(given<CardKind>().id);
	setText("title", card.name);
	auto &list = widget<ListView>("listLayer");
	list.setItemModel("ui_team_cooViewItem");
	for (int id : card.jibanid)
		if (const TogetherCfg *bond = getTogetherCfg(id))
			fillBondRow(list.appendModel(), bond->name, bond->dsc, bond->ids);
}
