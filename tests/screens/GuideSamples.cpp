/*
 * Makes sample data for two guide screens, on demand by lambda.
 */
#include "play/Samples.h"

#include "Game/UI/Guide/GuideScript.h"
#include "Game/UI/Guide/UI_openguide.h"

static const Samples guide = {
	{"UI_openguide", [] { return NewFeature{200034}; }},
	{"GuideLayer", [] { return *guideScript("2000"); }},
};
