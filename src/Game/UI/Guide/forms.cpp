/*
 * Registers the guide layer and the new-feature notice under their form names.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Guide/GuideLayer.h"
#include "Game/UI/Guide/UI_openguide.h"

void registerGuideForms()
{
	registerForm<GuideLayer>("GuideLayer");
	registerForm<UI_openguide>("UI_openguide");
}
