/*
 * Fills a row with a title, a text and a portrait for each card id. The layout's own icon serves
 * the first partner and is cloned for the others, which join the same parent.
 */
#include "Game/UI/TeamForm/BondRow.h"

#include "Game/UI/Art/IconItem.h"
#include "Game/UI/BaseForm.h"
#include "Game/UI/OpenWith.h"
#include "message/Front.h"

static void showPartner(Widget &icon, const CardCfg &partner)
{
	icon.setPicture(partner.icon_path);
	Widget &name = widget(icon, "name");
	name.setTextColor(qualityColor(partner.quality));
	name.setText(partner.name);
	icon.onTap([stone = partner.fragment] {
		if (stone)
			open("UI_team_dropView", DropsOf{stone});
		else
			front().toast("主人，该伙伴没有魂石！");
	});
}

void fillBondRow(Widget &row, const std::string &title, const std::string &text, const std::vector<int> &partners)
{
	constexpr float step = 130;
	setText(row, "title", title);
	Widget &tape = widget(row, "tape");
	// The title is set first because its width counts here: 200 needs a tape of 240, and a wider
	// tape keeps its width.
	tape.resize({std::max(tape.size.width, widget(row, "title").size.width + 40), tape.size.height});
	setText(row, "textInfo", text);
	Widget &first = widget(row, "icon");
	for (size_t i = 0; i < partners.size(); i++) {
		const CardCfg &partner = recordOrEmpty<CardCfg>(partners[i]);
		if (i == 0) {
			showPartner(first, partner);
			continue;
		}
		auto icon = first.clone();
		// Counted from the first icon, so the third partner stands 260 to its right.
		icon->at = first.at + Point{step * float(i), 0};
		showPartner(*icon, partner);
		first.parent()->add(icon);
	}
}
