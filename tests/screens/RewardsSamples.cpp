#include "play/Samples.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"

static ShownObject pills() { return {createObj(TYPE_ITEM, 1001001, 2)}; }

static const Samples rewards = {{"UI_item_desc", pills}, {"UI_get", pills}};
