/*
 * Celebrates a refinement: the value before and after, the lit stars, and the treasure's plate
 * shrinking into place with a burst around it. It only reads the treasure it was opened with and
 * sends nothing. The tap that closes it is bound after a delay.
 */
#include "Game/UI/Treasure/UI_treasure_grade_success.h"

#include "Game/objs/Treasure.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Treasure/RefineLights.h"
#include "platform/scene/Stage.h"

// Without a name, level 0 gives nothing yet.
static std::string bonusText(const std::optional<AttributeValue> &bonus)
{
	// Both a missing bonus and an attribute without a record end up as a null pointer here, and so
	// as "0".
	const AttributeCfg *attribute = bonus ? valueNameForm(bonus->attribute) : nullptr;
	return attribute ? valueExchange(bonus->value, attribute->form) : "0";
}

void UI_treasure_grade_success::create()
{
	PopUp::create();
	shade = 220;
	// The shown object may be of another kind or missing; then the form closes before anything
	// below reads the treasure.
	auto treasure = std::dynamic_pointer_cast<Treasure>(given<ShownObject>().data);
	if (!treasure)
		return closeForm();
	show("UI_treasure_grade_success");
	auto bonus = treasure->getRefineInfo();
	const AttributeCfg *attribute = bonus ? valueNameForm(bonus->attribute) : nullptr;
	// The caption comes from the present bonus alone and stands for both values.
	setText("valueName", attribute ? attribute->name + "：" : "");
	setText("preValue", bonusText(treasure->getPrevRefineInfo()));
	setText("curValue", bonusText(bonus));
	lightRefinements(*layer, treasure->m_refine_level);

	Widget &board = widget("cardBoard");
	showPlate(board, *treasure, treasure->m_data->image_path);
	// The plate starts at 2.2 times its size and shrinks to its normal one, which makes it seem to
	// drop in.
	board.setScale(2.2f);
	board.run(scaleTo(0.3f, 1));
	Rect place = board.box();
	Armature &burst = flashArmature(widget("soldierArea"), "UIRes/effect_C1_2/effect_C1_2", 0,
									{place.x + place.width / 2, place.y + place.height / 2}, 5);
	burst.setScale(2.5f);
	burst.run(scaleTo(0.3f, 1.2f));

	// A tap that was meant for the key below doesn't close it at once.
	after(1, [this] { onTap("bgLayer", [this] { closeForm(); }); });
}
