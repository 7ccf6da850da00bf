#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerGrabForms() { formsToCome({"UI_grab", "UI_grabList", "UI_grabResult", "UI_grab_ten"}); }
