/*
 * Scrolls a list until the middle of a row meets the middle of the list; without such a row the
 * list stays put.
 */
#include "Game/UI/Art/CenterRow.h"

#include "platform/widget/ListView.h"
#include "platform/widget/UIListViewExTwo.h"

static void center(ScrollView &list, const Widget *row)
{
	if (!row)
		return;
	Rect box = row->box();
	// A row 100 high at y = 900 in a list 600 high gives 250 - 900 = -650.
	list.setOffset({(list.size.width - box.width) / 2 - box.x, (list.size.height - box.height) / 2 - box.y});
}

void centerRow(ListView &list, int index) { center(list, list.item(index)); }

void centerRow(UIListViewExTwo &list, int index)
{
	list.showRow(index); // it exists from now on
	center(list, list.row(index));
}
