/*
 * Shows two small stamina pills on both the description screen and the gain screen.
 */
#include "play/Samples.h"

#include "Game/objs/Objects.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/Art/IconItem.h"

static ShownObject pills() { return {createObj(TYPE_ITEM, smallStaminaPill, 2)}; }

static const Samples rewards = {{"UI_item_desc", pills}, {"UI_get", pills}};
