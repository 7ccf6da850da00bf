/*
 * Gives gear its common look: the wearer's name, the plate, a centred pair of labels and lines of
 * values. Plates and lines can be made again on the same widgets, because what was added is marked
 * by a name or a tag and removed before the new is added.
 */
#include "Game/UI/Art/GearArt.h"

#include "Game/Cons/Looks.h"
#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "platform/widget/Image.h"
#include "platform/widget/Lookup.h"

std::string wearerText(int ownerPos)
{
	auto wearer = ownerPos < 0 ? nullptr : player().getCardByPos(ownerPos);
	return wearer ? "装备于" + wearer->getName() : "";
}

void showPlate(Widget &holder, const GameData &gear, const std::string &picture)
{
	auto *inside = dynamic_cast<Widget *>(holder.find("cardBoard"));
	size_t quality = size_t(gear.getQuality()) + 1;
	(inside ? *inside : holder).setPicture(EquipBoardPath[quality]);
	setPicture(holder, "equipMark", wordsResPath[quality]);

	const std::string name = "gearPicture";
	if (Node *before = holder.childByName(name))
		before->remove();
	auto &shown = holder.make<Image>(picture);
	shown.name = name;
	constexpr float nameBand = 50; // along the lower edge
	float left = (holder.size.width - shown.size.width) / 2;
	// Centred in what the name band leaves: a picture 100 high in a holder of 200 starts at 50 +
	// 25 = 75.
	float below = nameBand + (holder.size.height - nameBand - shown.size.height) / 2;
	shown.setBox({left, below, shown.size.width, shown.size.height});
}

void centreTogether(Widget &name, Widget &level, float gap)
{
	float holder = name.box().x - name.at.x; // what separates a place in the parent from `at`
	float room = static_cast<Widget *>(name.parent())->size.width;
	float width = name.size.width + gap + level.size.width;
	// In a room of 300, a name of 100, a gap of 5 and a level of 40 take 145, so the name starts
	// at 77.5.
	name.at.x = (room - width) / 2 - holder;
	// Reads the name's box after its move, and shifts the level by what its left edge lacks: to
	// 182.5 in that example.
	level.at.x += name.box().x + name.size.width + gap - level.box().x;
}

// ---- lines ----

constexpr int lineTag = 24680;

Lines::Lines(Widget &model, float step) : model(model), step(step)
{
	model.visible = false;
	// A copy, since removing a line changes the parent's own list during the loop.
	auto siblings = model.parent()->children();
	for (auto &each : siblings)
		if (each->tag == lineTag && each->name == model.name)
			each->remove();
}

Widget &Lines::add()
{
	auto line = model.clone();
	line->visible = true;
	line->tag = lineTag;
	// The first line lies on the model itself, and with a step of 25 the next ones 25 and 50
	// below.
	line->at.y -= step * float(added++);
	model.parent()->add(line, model.z());
	return *line;
}

void showValues(Widget &model, const std::vector<AttributeValue> &values, const std::string &joiner, float step)
{
	Lines lines(model, step);
	// A value of 0 or less takes no line and leaves no gap.
	for (const AttributeValue &value : values)
		if (value.value > 0)
			lines.add().setText(attributeLine(value.attribute, value.value, joiner));
}
