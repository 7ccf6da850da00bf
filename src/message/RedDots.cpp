/*
 * Puts single red dots out and notes the change for whoever draws them.
 */
#include "message/RedDots.h"

#include "message/Changes.h"
#include "message/Present.h"

void RedDots::putOut(RedDot dot)
{
	Rd_State_Form[dot] = false;
	changed(RedDotsChanged{});
}

void RedDots::putOut(LimitedRedDot dot)
{
	Rd_LimitState_Form[dot] = false;
	changed(RedDotsChanged{});
}
