#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerGuideForms() { formsToCome({"GuideLayer", "UI_openguide"}); }
