/*
 * Turns the JSON of a layout into a tree of widgets with sizes and positions. build() calls make()
 * for the root; make() expands an entry and hands it to makeGroup() or makeWidget(), and
 * makeWidget() lets fillWith() make the children through make() again. Sizes are settled on the
 * way down, because children measure their gaps against a holder that already has its size. make()
 * gives back a Block and a Place, which fillWith() turns into positions. One depth counter runs
 * through the whole recursion and stops endless nesting.
 */
#include "platform/widget/LayoutBuilder.h"

#include "platform/base/Text.h"
#include "platform/widget/LayoutFault.h"
#include "platform/widget/LayoutKeys.h"
#include "platform/widget/LayoutSkin.h"
#include "platform/widget/ListView.h"
#include "platform/widget/PageView.h"
#include "platform/widget/TextLabel.h"
#include "platform/widget/UIListViewExTwo.h"

#include <set>

// ---- names ----

// What a fault calls the entry: the names from the root down.
static std::string named(const Json &entry, const std::string &where)
{
	// Later matches win: of an entry with both a use and a kind, the name of the kind stays. A row
	// or column, whose value is a list, is called by its key.
	std::string name = "?";
	for (const char *key : {"use", "row", "column"})
		if (entry.contains(key))
			name = entry[key].is_string() ? entry[key].get<std::string>() : key;
	if (std::string kind = LayoutSkin::kindOf(entry, where); !kind.empty()) {
		if (!entry[kind].is_string())
			throw LayoutFault(where, "the name of a " + kind + " must be a text, not " + entry[kind].dump());
		name = entry[kind] == "" ? kind : entry[kind].get<std::string>();
	}
	return where.empty() ? name : where + " > " + name;
}

// One copy of an entry that stands for several: "{n}" is its number, and of a list of texts it takes its own.
static Json numbered(const Json &value, int number, int place, int count, const std::string &range)
{
	if (value.is_string()) {
		std::string text = value;
		replaceAll(text, range, std::to_string(number));
		replaceAll(text, "{n}", std::to_string(number));
		return text;
	}
	// A list of texts is shared out only if it has exactly as many as there are copies: for
	// btn_{1..3}, ["A", "B", "C"] gives "B" to the second. Other lists go into each copy whole,
	// with their items numbered.
	bool oneEach = value.is_array() && int(value.size()) == count &&
				   std::all_of(value.begin(), value.end(), [](const Json &item) { return item.is_string(); });
	if (oneEach)
		return numbered(value[size_t(place)], number, place, count, range);
	if (!value.is_structured())
		return value;
	// Goes down through the children too, so an outer range also fills the {n} of the entries
	// inside. The keys of objects stay as written.
	Json copy = value;
	for (auto &item : copy)
		item = numbered(item, number, place, count, range);
	return copy;
}

// {"button": "btn_{1..4}"} is four buttons.
std::vector<Json> LayoutBuilder::repeated(const Json &entry, const std::string &where) const
{
	std::string kind = LayoutSkin::kindOf(entry, where);
	std::string name = kind.empty() || !entry[kind].is_string() ? "" : entry[kind].get<std::string>();
	size_t open = name.find('{'), close = name.find('}');
	int first = 0, last = 0;
	// A name without braces, or whose first brace opens {n}, is no range and gives the entry back
	// as it is.
	if (open == std::string::npos || close == std::string::npos || name.compare(open, 3, "{n}") == 0)
		return {entry};
	// At most 100 copies, and a range must not run backwards; {3..3} gives one.
	if (std::sscanf(name.c_str() + open, "{%d..%d}", &first, &last) != 2 || last < first || last - first > 99)
		throw LayoutFault(where, "\"" + name + "\": a range is written {1..4}");
	std::vector<Json> copies;
	// The number follows the range, the place starts at 0: in {3..5} the second copy has number 4
	// and place 1 of 3.
	for (int number = first; number <= last; number++)
		copies.push_back(
			numbered(entry, number, number - first, last - first + 1, name.substr(open, close - open + 1)));
	return copies;
}

// ---- places ----

LayoutBuilder::Place LayoutBuilder::readPlace(const Json &entry, const std::string &where) const
{
	Place place;
	auto read = [&](const char *key, std::optional<float> &to) {
		if (entry.contains(key))
			to = LayoutKeys::number(entry[key], where, key);
	};
	auto once = [&](const std::optional<float> &value, const char *key) {
		if (value)
			throw LayoutFault(where, std::string("\"") + key + "\" says again what other keys say");
	};
	read("left", place.x.near), read("right", place.x.far), read("centerX", place.x.middle);
	read("bottom", place.y.near), read("top", place.y.far), read("centerY", place.y.middle);
	read("width", place.x.length), read("height", place.y.length);
	if (entry.contains("size")) {
		Size size = LayoutKeys::pair(entry["size"], where, "size");
		// Width and height win over size, which only fills in what they leave open.
		place.x.length = place.x.length ? place.x.length : size.width;
		place.y.length = place.y.length ? place.y.length : size.height;
	}
	if (entry.contains("fill")) {
		float gap = LayoutKeys::number(entry["fill"], where, "fill");
		// An axis that already has an edge or a middle keeps it: fill 5 with left 20 leaves x
		// alone and gives y a gap of 5 at both ends.
		for (auto *along : {&place.x, &place.y})
			if (!along->near && !along->far && !along->middle)
				along->near = along->far = gap;
	}
	if (entry.contains("at")) {
		Size at = LayoutKeys::pair(entry["at"], where, "at");
		// Comes after fill, so "at" together with fill is refused as well.
		for (auto *along : {&place.x, &place.y})
			once(along->near ? along->near : along->far ? along->far : along->middle, "at");
		// Until settle() runs, from holds the middle of the widget here, not its lower end.
		place.x.from = at.width, place.y.from = at.height;
		place.x.pin = place.y.pin = Pin::stay;
	}
	for (auto *along : {&place.x, &place.y})
		if (along->middle && (along->near || along->far))
			throw LayoutFault(where, "stands both in the middle and at an edge");
	return place;
}

// Finds the lower end of something of that length in that room.
void LayoutBuilder::Along::settle(float room, float own)
{
	// In a room of 300 with a length of 50, "at" 100 gives 75, a far gap of 10 gives 240 and a
	// middle shift of 20 gives 145.
	if (pin == Pin::stay) { // "at" tells where its middle stands
		from -= own / 2;
		pin = Pin::near;
	} else if (near && far) {
		from = *near;
		pin = Pin::stretch;
	} else if (near) {
		from = *near;
		pin = Pin::near;
	} else if (far) {
		from = room - *far - own;
		pin = Pin::far;
	} else {
		from = (room - own) / 2 + middle.value_or(0);
		pin = Pin::middle;
	}
}

// ---- widgets ----

// Areas cover what nothing else says; everything else stands in the middle and has a size of its own.
static bool isArea(const std::string &kind)
{
	static const std::set<std::string> areas{"panel", "scroll", "list", "vlist", "pages"};
	return areas.contains(kind);
}

// Gives back the widget with its size; the position is left to the caller, who settles the place
// filled in here. The keys are applied before any measuring, because a picture or a text can give
// the widget the size that stands when the layout names none.
LayoutBuilder::Block LayoutBuilder::makeWidget(const Json &entry, const std::string &kind, Size room, bool inGroup,
											   const std::string &where, Place &place)
{
	Json full = LayoutSkin::dressed(entry, kind, where);
	place = readPlace(full, where);
	auto widget = LayoutKeys::make(kind);
	widget->name = entry[kind];
	LayoutKeys::apply(*widget, kind, full, where, samples);

	auto length = [&](LayoutBuilder::Along &along, float whole, float own) {
		// An area with no size, middle or "at" stretches too, and a missing edge counts as 0: a
		// panel with left 10 in a room of 300 becomes 290 wide. The gaps are written back, so that
		// settle() later sees two edges.
		if (along.stretches() || (isArea(kind) && !along.length && !along.middle && along.pin != Pin::stay)) {
			// A group finds its size from its items, so an item cannot stretch to fill it.
			if (inGroup)
				throw LayoutFault(where, "needs a size in a row or column");
			along.near = along.near.value_or(0);
			along.far = along.far.value_or(0);
			if (own > 0 && along.length)
				throw LayoutFault(where, "has a size and stretches between two edges");
			return whole - *along.near - *along.far;
		}
		return along.length.value_or(own);
	};
	// A size of the skin gives way to two edges.
	for (auto [along, key] : {std::pair(&place.x, "width"), std::pair(&place.y, "height")})
		if (along->stretches() && !entry.contains("size") && !entry.contains(key))
			along->length.reset();
	Size size{length(place.x, room.width, widget->size.width), length(place.y, room.height, widget->size.height)};
	// Asked after length(), which may have given an area its two edges.
	bool wide = place.x.length || place.x.stretches(), high = place.y.length || place.y.stretches();
	if (auto *label = dynamic_cast<TextLabel *>(widget.get())) {
		// A text grows away from the edge at which it stands.
		auto end = [](const Along &along) { return along.far && !along.near ? 1.0f : along.near ? 0.0f : 0.5f; };
		if (!full.contains("anchor"))
			label->anchor = {inGroup ? 0 : end(place.x), inGroup ? 0.5f : end(place.y)};
		label->setArea(wide ? size.width : 0, high ? size.height : 0);
		// An anchor of 0, 0.5 or 1 gives 0, 1 or 2, the places of left, center and right in Align,
		// so a text at the right edge is also aligned right.
		if (!full.contains("align"))
			label->setAlign(Align(std::lround(label->anchor.x * 2)), high ? Align::center : Align::left);
		else if (full["align"] == "center" && high)
			label->setAlign(Align::center, Align::center);
	} else if (size != widget->size || wide || high) {
		widget->resize(size); // also when it is the picture's own: another picture will fill the same place
	}
	// Comes after the resize, since the children measure their gaps against this size.
	if (full.contains("in"))
		fillWith(*widget, full["in"], where);
	// With samples switched off the text is still empty here, yet its neighbours stand as they
	// would beside the sample.
	if (full.contains("sample") && (kind == "label" || kind == "digits") && widget->text().empty())
		return withRoomFor(full["sample"], widget);
	return {widget->size, {{widget, {}}}};
}

// An empty text keeps the room that its sample takes up; its own anchor point stands where the sample's would.
LayoutBuilder::Block LayoutBuilder::withRoomFor(const std::string &sample, const std::shared_ptr<Widget> &text)
{
	// A copy is filled and measured, so the text itself stays empty.
	auto filled = text->clone();
	filled->setMarkup(sample);
	Size room = filled->size;
	// With an anchor of 0.5, a sample 60 wide and an empty text 0 wide, the shift is 30, the
	// middle of the sample's room.
	Point shift{text->anchor.x * (room.width - text->size.width), text->anchor.y * (room.height - text->size.height)};
	return {room, {{text, shift}}};
}

LayoutBuilder::Block LayoutBuilder::makeGroup(const Json &entry, bool row, Size room, const std::string &where)
{
	const char *kind = row ? "row" : "column";
	static const std::set<std::string> keys{"row",	  "column", "gap",	  "align",	 "left",	"right", "top",
											"bottom", "width",	"height", "centerX", "centerY", "at",	 "about"};
	// Checked here because a row or column does not pass through LayoutKeys::apply(), which
	// refuses unknown keys of widgets.
	for (auto &[key, value] : entry.items())
		if (!keys.contains(key))
			throw LayoutFault(where, std::string("a ") + kind + " has no \"" + key + "\"");
	if (!entry[kind].is_array())
		throw LayoutFault(where, std::string("\"") + kind + "\" must be a list of widgets");
	std::vector<Block> blocks;
	for (const Json &item : entry[kind])
		for (const Json &copy : repeated(item, where)) {
			// What an item says of its own place is dropped; the group sets its corner.
			Place own;
			blocks.push_back(make(copy, room, true, where, own));
		}
	Place place = readPlace(entry, where);
	Along &along = row ? place.x : place.y;
	float total = 0, across = 0;
	for (const Block &block : blocks) {
		total += row ? block.size.width : block.size.height;
		across = std::max(across, row ? block.size.height : block.size.width);
	}
	// With two edges or a length of its own the group spreads its gaps.
	float whole =
		along.stretches() ? (row ? room.width : room.height) - *along.near - *along.far : along.length.value_or(0);
	float gap = entry.contains("gap") ? LayoutKeys::number(entry["gap"], where, "gap") : 0;
	// A length of the whole overrides "gap": three items of 80 in 300 leave 60, so each gap is 30.
	// Items longer than the whole make it negative and overlap.
	if (whole > 0 && blocks.size() > 1)
		gap = (whole - total) / float(blocks.size() - 1);
	// max keeps the count of gaps in an empty group at 0; size() is unsigned and would wrap.
	total += gap * float(std::max<size_t>(1, blocks.size()) - 1);

	std::string align = entry.value("align", row ? "center" : "left");
	float share = align == "center" ? 0.5f : align == "left" || align == "bottom" ? 0 : 1;
	Block group{row ? Size{total, across} : Size{across, total}, {}};
	// A column is filled from the top down while y grows upwards: heights 20 and 30 with a gap of
	// 10 make 60, and the corners lie at 40 and 0.
	float at = row ? 0 : total;
	for (Block &block : blocks) {
		Point corner{at, (across - block.size.height) * share};
		if (!row) {
			at -= block.size.height;
			corner = {(across - block.size.width) * share, at};
		}
		// The parts of a nested group move up into this one, so the result is a flat list with
		// corners counted from this group.
		for (auto &[widget, inner] : block.parts)
			group.parts.emplace_back(std::move(widget), corner + inner);
		at += row ? block.size.width + gap : -gap;
	}
	return group;
}

LayoutBuilder::Block LayoutBuilder::make(const Json &written, Size room, bool inGroup, const std::string &where,
										 Place &place)
{
	if (!written.is_object())
		throw LayoutFault(where, "a widget is written {\"kind\": \"name\", ...}, not " + written.dump());
	struct Level
	{
		// Raises the builder's own counter; the destructor lowers it again, also when a fault is
		// thrown.
		explicit Level(int &depth) : depth(++depth) {}
		~Level() { depth--; }
		int &depth;
	} level(depth);
	// The path is long by then, so only its start is shown.
	if (depth > 40)
		throw LayoutFault(where.substr(0, 100), "a part that holds itself");
	std::string here = named(written, where);
	Json entry = LayoutSkin::expanded(written, here);
	bool row = entry.contains("row");
	if (row || entry.contains("column")) {
		// For the caller, who settles the whole group by it; makeGroup() reads the entry again for
		// the lengths.
		place = readPlace(entry, here);
		return makeGroup(entry, row, room, here);
	}
	std::string kind = LayoutSkin::kindOf(entry, here);
	if (kind.empty())
		throw LayoutFault(here, "names no kind of widget: " + entry.dump().substr(0, 120));
	return makeWidget(entry, kind, room, inGroup, here, place);
}

// Puts what the entries say into the widget: into the content of a scroll view, as the items of a list.
void LayoutBuilder::fillWith(Widget &parent, const Json &entries, const std::string &where)
{
	if (!entries.is_array())
		throw LayoutFault(where, "\"in\" must be a list of widgets");
	auto *list = dynamic_cast<ListView *>(&parent);
	auto *pages = dynamic_cast<PageView *>(&parent);
	auto *scroll = dynamic_cast<ScrollView *>(&parent);
	// What is put into a scroll view belongs to its content, so the sizes and anchors below are
	// those of the content.
	Widget &holder = scroll ? scroll->content : parent;
	for (const Json &entry : entries)
		for (const Json &copy : repeated(entry, where)) {
			Place place;
			// Items of a list follow the rule for groups and need a size of their own; their place
			// and corner are not used.
			Block block = make(copy, holder.size, list != nullptr, where, place);
			place.x.settle(holder.size.width, block.size.width);
			place.y.settle(holder.size.height, block.size.height);
			for (auto &[widget, corner] : block.parts) {
				if (list) {
					list->append(widget);
				} else if (pages) {
					pages->addPage(std::static_pointer_cast<Panel>(widget));
				} else {
					holder.add(widget, widget->z());
					// Widgets of one block share its pins, those of the whole row or column.
					widget->pinX = place.x.pin, widget->pinY = place.y.pin;
					// "at" is where the anchor point stands: a from of 10 and a width of 40 with
					// anchor 0.5 give 30.
					widget->at = Point{place.x.from + corner.x + widget->anchor.x * widget->size.width,
									   place.y.from + corner.y + widget->anchor.y * widget->size.height};
					// Otherwise children count from the holder's anchor point: in a holder 200
					// wide with anchor 0.5, the 30 above becomes -70.
					if (!holder.childrenFromCorner)
						widget->at = widget->at -
									 Point{holder.anchor.x * holder.size.width, holder.anchor.y * holder.size.height};
				}
			}
		}
}

std::shared_ptr<Widget> LayoutBuilder::build(const Json &layout, Size window)
{
	Place place;
	Block block = make(layout, window, false, "", place);
	// A row or column can be the root only if it comes down to a single widget.
	if (block.parts.size() != 1)
		throw LayoutFault("", "the whole layout must be one widget");
	auto root = block.parts[0].first;
	// A root area without size or edges has got gaps of 0 from makeWidget(), so it counts as
	// stretched here.
	if (place.x.stretches() && place.y.stretches())
		root->pinX = root->pinY = Pin::stretch;
	return root;
}
