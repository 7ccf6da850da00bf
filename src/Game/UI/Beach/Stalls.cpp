/*
 * Gives the stall screens their shared names, pictures, helper marks and requests.
 */
#include "Game/UI/Beach/Stalls.h"

#include "Game/objs/Player.h"
#include "message/Request.h"
#include "platform/widget/Lookup.h"

std::string districtTag(int district)
{
	static const char *const colors[] = {"", "[c 0x00ffff]", "[c 0xff0000]", "[c 0xffff00]"};
	// An empty name returns before the colour is looked up, so districtName may give a name only
	// to districts 0 to 3.
	const std::string name = districtName(district);
	return name.empty() ? "" : colors[district] + name;
}

std::string stallPicture(int grade)
{
	// Grades and pictures count in opposite directions: grade 1 takes level 6 and grade 6 takes
	// level 1. A grade of 0 is treated as 1, and 9 as 6.
	return "UIRes/UIProject/UI_res/UI_button_spc/icon_beach_level" + std::to_string(7 - std::clamp(grade, 1, 6)) +
		   ".png";
}

void showHelpers(Node &key, const std::vector<StallPlayer> &helpers, bool freePlaces)
{
	constexpr int places = 3, percentEach = 10;
	int helping = std::min(int(helpers.size()), places);
	for (int place = 0; place < places; place++) {
		Widget &mark = widget(key, "btn_aid" + std::to_string(place + 1));
		const std::string picture = "UIRes/UIProject/UI_res/UI_button_spc/icon_aid_";
		// The three marks show or hide together: one helper brings up all three, two of them
		// empty, with 10% beside them.
		mark.visible = helping > 0 || freePlaces;
		if (place >= helping)
			mark.setPicture("things/no_helper.png");
		else
			mark.setPicture(picture + (helpers[size_t(place)].id == player().m_guid ? "mine.png" : "had.png"));
	}
	setVisible(key, "image_arrow", helping > 0);
	setVisible(key, "label_raise", helping > 0);
	setText(key, "label_raise", std::to_string(helping * percentEach) + "%");
}

static Request aboutStall(int command, const StallRecord &stall)
{
	return request(SEND_BEACH, command).i(stall.area_id).i(stall.street_id).i(stall.beach_id);
}

void askForStall(int command, const StallRecord &stall) { aboutStall(command, stall).send(); }

void askForStall(int command, const StallRecord &stall, int player) { aboutStall(command, stall).i(player).send(); }
