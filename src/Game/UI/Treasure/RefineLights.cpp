/*
 * Lights the stars up to the count and darkens the rest: 3 lights the first three, 0 none.
 */
#include "Game/UI/Treasure/RefineLights.h"

#include "platform/widget/Lookup.h"

void lightRefinements(Node &in, int refined)
{
	for (int star = 1; star <= 10; star++)
		setPicture(in, "btn_refine_" + std::to_string(star),
				   star <= refined ? "UIRes/UIProject/UI_res/UI_button_spc/refine_select.png" : "skin/star_off");
}
