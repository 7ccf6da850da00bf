/*
 * Turns a game object into what the player sees: picture, name, count and a tap that opens its
 * details. fillObject drives IconItem for the widgets that a row names, and hides them when there
 * is no object. What is laid over a picture is a child node found again by its name, so the same
 * widget can be filled again with another object.
 */
#include "Game/UI/Art/IconItem.h"

#include "engine/ResManager.h"
#include "Game/Cons/Looks.h"
#include "Game/Cons/Words.h"
#include "Game/objs/Objects.h"
#include "Game/UI/BaseForm.h"
#include "platform/armature/Armature.h"
#include "platform/widget/Image.h"

std::string shortCount(int64_t count, const std::string &prefix)
{
	constexpr int64_t wan = 10000, million = 1000000;
	if (count <= 0)
		return "";
	// Multiples of 10000 lose nothing when shortened, so 120000 becomes 12万, while 123456 is
	// written out.
	if (count >= wan && count % wan == 0)
		return prefix + std::to_string(count / wan) + "万";
	if (count < million)
		return prefix + std::to_string(count);
	// From a million on, one decimal is kept: 1234567 / 10000 is 123.4567 and gives 123.5万.
	// Rounding can go up to a whole number, as 1999999 gives 200.0万.
	char digits[32];
	std::snprintf(digits, sizeof digits, "%.1f", double(count) / wan);
	return prefix + digits + "万";
}

Color wordColor(int index)
{
	TextColor color = colorCfg(index);
	return {uint8_t(color.r), uint8_t(color.g), uint8_t(color.b)};
}

// Quality colours stand one entry further on in the table: quality 2 reads entry 3.
Color qualityColor(int quality) { return wordColor(quality + 1); }

// The child's name tells whether the light is there already, so repeated calls leave a single ring
// and don't restart it.
void suitEffect(Node &widget, bool on)
{
	Node *light = widget.childByName("suitEffWidget");
	if (light && !on)
		light->remove();
	if (light || !on)
		return;
	ResManager::loadTempRes("UIRes/other_taozhuang", "other_taozhuang");
	auto ring = Armature::create("UIRes/other_taozhuang/other_taozhuang");
	ring->name = "suitEffWidget";
	ring->play("Animation1");
	// Where children are placed from the corner, the middle is half the size; elsewhere the ring
	// keeps its default place.
	if (widget.childrenFromCorner)
		ring->at = {widget.size.width / 2, widget.size.height / 2};
	widget.add(ring, 10);
}

static void markPiece(Widget &image, bool isPiece)
{
	Node *mark = image.childByName("uipieceicon");
	if (!mark && isPiece) {
		auto added = std::make_shared<Image>("icons/Piece.png");
		added->name = "uipieceicon";
		added->at = {-25, 25};
		mark = &image.add(added, 9);
	}
	if (mark)
		mark->visible = isPiece;
}

void IconItem::ResetWidget(Widget &image) const
{
	if (!m_item)
		return;
	markPiece(image, m_item->m_type == TYPE_ITEMPOINT);
	// Anything but gear, and gear without a table entry, leaves the pointer null, which switches
	// the light off.
	const GearCfg *gear = m_item->m_type == TYPE_EQUIP ? getGearCfg(m_item->m_dataId) : nullptr;
	suitEffect(image, gear && gear->gearset > 0);
	if (std::string icon = m_item->getIcon(); !icon.empty())
		image.setPicture(icon);
}

void IconItem::ResetWidgetForName(Widget &label, int count, int grade) const
{
	if (!m_item)
		return;
	// The count is added only from 2 up: 3 gives "x3", 1 gives the bare name.
	std::string name = m_item->getName() + (count > 1 ? "x" + std::to_string(count) : "");
	int quality = m_item->getQuality();
	label.setTextColor(qualityColor(quality));
	// Grade 0 and grades outside the table show the name alone; the others add their word in
	// green.
	if (grade <= 0 || grade >= int(duanwei.size()))
		label.setText(name);
	else
		label.setMarkup(
			Markup().color(qualityColor(quality)).plain(name).color(rgb(0x00ff00)).plain(" " + duanwei[grade]));
}

void IconItem::ResetWidgetForNum(Widget &label, const std::string &prefix) const
{
	if (m_item)
		label.setText(shortCount(m_item->m_num, prefix));
}

// The screen that shows an object in full; pieces show what they are pieces of.
static void showDetails(const std::shared_ptr<GameData> &item)
{
	static const std::map<int, const char *> screens{
		{TYPE_CARD, "UI_team_soldierShow"}, {TYPE_EQUIP, "UI_equip_show"}, {TYPE_TREASURE, "UI_treasure_show"},
		{TYPE_ITEM, "UI_item_desc"},		{TYPE_JEW, "UI_jewel_info"},
	};
	static const std::map<int, int> wholeOfPiece{{5, TYPE_CARD}, {6, TYPE_EQUIP}, {7, TYPE_TREASURE}};
	// A piece opens the screen of its whole: p_type 5 leads to the card with the id mix_id. The
	// call goes one step deep, since the wholes are cards, gear and treasures. Without a table
	// entry for the piece or its whole, nothing opens.
	if (item->m_type == TYPE_ITEMPOINT) {
		const PieceCfg *piece = getPieceCfg(item->m_dataId);
		auto whole = piece ? wholeOfPiece.find(piece->p_type) : wholeOfPiece.end();
		if (whole != wholeOfPiece.end() && GetCfgByTypeAndId(whole->second, piece->mix_id))
			showDetails(createObj(whole->second, piece->mix_id, 1));
	} else if (auto screen = screens.find(item->m_type); screen != screens.end()) {
		open(screen->second, ShownObject{item});
	}
}

void fillObject(Node &in, const std::shared_ptr<GameData> &object, const ObjectWidgets &widgets)
{
	IconItem item(object);
	// Visibility is set before the early return and in both directions, so a row that was emptied
	// shows its widgets again with the next object.
	for (const std::string &name : {widgets.icon, widgets.name, widgets.text, widgets.count})
		if (!name.empty())
			setVisible(in, name, object != nullptr);
	if (!object)
		return;
	if (!widgets.icon.empty()) {
		Widget &icon = widget(in, widgets.icon);
		item.ResetWidget(icon);
		if (widgets.details)
			item.addShowInfo(icon);
	}
	if (!widgets.name.empty())
		item.ResetWidgetForName(widget(in, widgets.name));
	if (!widgets.text.empty())
		setMarkup(in, widgets.text, object->getDesc());
	if (!widgets.count.empty())
		item.ResetWidgetForNum(widget(in, widgets.count));
}

void IconItem::addShowInfo(Widget &widget) const
{
	// The handler holds its own share of the object, which thus outlives this IconItem, often just
	// a local variable.
	if (m_item)
		widget.onTap([item = m_item] { showDetails(item); });
}
