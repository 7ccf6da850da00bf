/*
 * Registers the snatching screens under the names by which they are opened, so that name and class
 * belong together.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Grab/UI_grab.h"
#include "Game/UI/Grab/UI_grab_ten.h"
#include "Game/UI/Grab/UI_grabList.h"
#include "Game/UI/Grab/UI_grabResult.h"

void registerGrabForms()
{
	registerForm<UI_grab>("UI_grab");
	registerForm<UI_grabList>("UI_grabList");
	registerForm<UI_grab_ten>("UI_grab_ten");
	registerForm<UI_grabResult>("UI_grabResult");
}
