#pragma once

#include "Game/objs/GameData.h"

#include "platform/scene/Geometry.h"

#include <string>

class Node;
class Widget;

// Shows something that can be owned or won in the widgets of a screen: its picture, its name in the colour of its
// quality, its count, and its details at a tap. Without an object nothing changes.
class IconItem
{
public:
	explicit IconItem(std::shared_ptr<GameData> item) : m_item(std::move(item)) {}

	void ResetWidget(Widget &image) const;
	void ResetWidgetForName(Widget &label, int count = 0, int grade = 0) const;
	void ResetWidgetForNum(Widget &label, const std::string &prefix = "") const;
	void addShowInfo(Widget &widget) const;

private:
	std::shared_ptr<GameData> m_item;
};

// The widgets of a row or board that show an object. One that isn't named isn't there.
struct ObjectWidgets
{
	std::string icon = {};
	std::string name = {};
	std::string text = {};	// what it is good for
	std::string count = {}; // 12万
	bool details = false;	// a tap on the icon tells more
};

// Shows an object in them; without one they are empty.
//
//	fillObject(row, createObj(TYPE_ITEM, good.itemId), {.icon = "icon", .name = "itemName", .details = true});
void fillObject(Node &in, const std::shared_ptr<GameData> &object, const ObjectWidgets &widgets);

// A count as short as players read it: 12万, 123.5万; nothing for 0 and less.
std::string shortCount(int64_t count, const std::string &prefix = "");

// The light that runs round a piece of set equipment.
void suitEffect(Node &widget, bool on);

// The colour of a quality's names, and one of the others by its index (color_Words).
Color qualityColor(int quality);
Color wordColor(int index);

// Shows an object that a screen of details is opened with.
struct ShownObject
{
	std::shared_ptr<GameData> data;
	bool isMine = false;
};
