/*
 * Turns the keys of a layout entry into calls on a widget. Tables map keys to setters, and kinds()
 * joins them into one table for each kind, next to the function that makes it. apply() looks up
 * the keys of an entry and hands each setter a Value, which checks the JSON and throws a
 * LayoutFault with the widget and the key if it is of the wrong sort. Pictures and the paper flag
 * go ahead of the other keys, the sample after them. make() comes before apply(), and the builder
 * reads the keys of place itself through number() and pair().
 */
#include "platform/widget/LayoutKeys.h"

#include "platform/widget/Button.h"
#include "platform/widget/CheckBox.h"
#include "platform/widget/DigitLabel.h"
#include "platform/widget/Image.h"
#include "platform/widget/LayoutFault.h"
#include "platform/widget/ListView.h"
#include "platform/widget/PageView.h"
#include "platform/widget/Panel.h"
#include "platform/widget/Slider.h"
#include "platform/widget/TextField.h"
#include "platform/widget/TextLabel.h"
#include "platform/widget/UIListViewExTwo.h"

#include <map>
#include <set>

namespace {
// One value of a layout, read as what its key asks for.
struct Value
{
	// References only: a Value must not outlive the JSON and the strings it is made from, so it is
	// built for one call and dropped.
	const Json &json;
	const std::string &widget, &key;

	// As this does not return, callers need no else after it, and word() may end with it.
	[[noreturn]] void fault(const std::string &wanted) const
	{
		throw LayoutFault(widget, "\"" + key + "\" must be " + wanted + ", not " + json.dump());
	}
	float number() const
	{
		if (!json.is_number())
			fault("a number");
		return json;
	}
	// Rounds halves away from zero: 2.5 becomes 3.
	int whole() const { return int(std::lround(number())); }
	bool flag() const
	{
		if (!json.is_boolean())
			fault("true or false");
		return json;
	}
	std::string text() const
	{
		if (!json.is_string())
			fault("a text");
		return json;
	}
	Size pair() const
	{
		// Whole numbers and fractions both pass, but there must be exactly two.
		if (!json.is_array() || json.size() != 2 || !json[0].is_number() || !json[1].is_number())
			fault("two numbers");
		return {json[0], json[1]};
	}
	Point point() const { return {pair().width, pair().height}; }
	Color color() const { return colorOf(json); }
	Color colorOf(const Json &code) const
	{
		unsigned value = 0;
		// The length is checked too, because %6x is content with fewer digits and would read
		// "#fff" as a number.
		if (!code.is_string() || std::sscanf(code.get<std::string>().c_str(), "#%6x", &value) != 1 ||
			code.get<std::string>().size() != 7)
			fault("a colour like \"#f5c451\"");
		return rgb(value);
	}
	// A word of a short list gives its place in it.
	int word(std::initializer_list<const char *> words) const
	{
		// Counts the words passed so far, so "center" in left, center, right gives 1. The same
		// words are gathered for the fault.
		int place = 0;
		std::string all;
		for (const char *word : words) {
			if (json == word)
				return place;
			// The first word gets no comma, as place is still 0 there.
			all += (place++ ? ", " : "") + std::string(word);
		}
		fault("one of: " + all);
	}
};

using Setter = std::function<void(Widget &, const Value &)>;
using Table = std::map<std::string, Setter>;

// Kind must be named at the call, since it cannot be deduced from a lambda. The cast is not
// checked: a table that uses on<Kind> may be joined in kinds() only to widgets that derive from
// Kind.
template <typename Kind> Setter on(void (*set)(Kind &, const Value &))
{
	return [set](Widget &widget, const Value &value) { set(static_cast<Kind &>(widget), value); };
}

// The words must keep the order of Align, because their place is cast to it.
Align align(const Value &value) { return Align(value.word({"left", "center", "right"})); }

// ---- what several kinds share ----

const Table everyKind{
	{"z", [](Widget &w, const Value &v) { w.setZ(v.whole()); }},
	{"anchor", [](Widget &w, const Value &v) { w.anchor = v.point(); }},
	{"scale", [](Widget &w, const Value &v) { w.setScale(v.number()); }},
	{"rotation", [](Widget &w, const Value &v) { w.rotation = v.number(); }},
	{"mirrored", [](Widget &w, const Value &v) { w.scaleX = v.flag() ? -w.scaleX : w.scaleX; }},
	{"opacity", [](Widget &w, const Value &v) { w.opacity = v.whole(); }},
	{"tint", [](Widget &w, const Value &v) { w.tint = v.color(); }},
	{"hidden", [](Widget &w, const Value &v) { w.visible = !v.flag(); }},
	{"notDrawn", [](Widget &w, const Value &v) { w.drawn = !v.flag(); }},
	{"tag", [](Widget &w, const Value &v) { w.tag = v.whole(); }},
	{"touch", [](Widget &w, const Value &v) { w.touchable = v.flag(); }},
	{"enabled", [](Widget &w, const Value &v) { w.enabled = w.bright = v.flag(); }},
	{"highlighted", [](Widget &w, const Value &v) { w.highlighted = v.flag(); }},
};

// These setters call Widget itself, so they need no cast and the table can be joined to any kind.
const Table lettering{
	{"text", [](Widget &w, const Value &v) { w.setMarkup(v.text()); }},
	{"font", [](Widget &w, const Value &v) { w.setFont(v.text()); }},
	{"paper", [](Widget &w, const Value &v) { w.setOnPaper(v.flag()); }},
	{"letters", [](Widget &w, const Value &v) { w.setFontSize(v.number()); }},
	{"color", [](Widget &w, const Value &v) { w.setTextColor(v.color()); }},
	{"outline",
	 [](Widget &w, const Value &v) {
		 // Takes either 0, which sets a width of 0, or a pair such as [2, "#000000"]; a width
		 // without a colour is refused.
		 if (v.json == 0)
			 w.setTextStroke(0);
		 else if (v.json.is_array() && v.json.size() == 2 && v.json[0].is_number())
			 w.setTextStroke(v.json[0], v.colorOf(v.json[1]));
		 else
			 v.fault("a width and a colour, or 0");
	 }},
};

// Joined to scroll, list, vlist and pages, all of which must therefore be a ScrollView.
const Table scrolling{
	{"direction", on<ScrollView>([](ScrollView &view, const Value &v) {
		 // vertical is 0 and gives true, false; horizontal is 1 and gives false, true; both is 2
		 // and gives true, true.
		 int way = v.word({"vertical", "horizontal", "both"});
		 view.setDirection(way != 1, way != 0);
	 })},
	{"bounces", on<ScrollView>([](ScrollView &view, const Value &v) { view.bounces = v.flag(); })},
	{"inertia", on<ScrollView>([](ScrollView &view, const Value &v) { view.inertia = v.flag(); })},
	{"clips", on<ScrollView>([](ScrollView &view, const Value &v) { view.clips = v.flag(); })},
};

// The scrolling kinds take this table too, so they must also derive from Panel.
const Table panel{
	{"picture", [](Widget &w, const Value &v) { w.setPicture(v.text()); }},
	{"clips", [](Widget &w, const Value &v) { w.clips = v.flag(); }},
	{"color", on<Panel>([](Panel &panel, const Value &v) {
		 panel.color = v.color();
		 // A colour alone becomes opaque. An alpha other than 0 that is already set is kept, so it
		 // holds whichever of the two keys comes first.
		 panel.colorAlpha = panel.colorAlpha ? panel.colorAlpha : 255;
	 })},
	{"alpha", on<Panel>([](Panel &panel, const Value &v) { panel.colorAlpha = v.whole(); })},
	{"sample", [](Widget &w, const Value &v) { w.visible = v.flag(); }},
	{"backgroundOpacity", on<Panel>([](Panel &panel, const Value &v) { panel.backgroundOpacity = v.whole(); })},
};

// insert() leaves a key that is already there, so on a clash the earlier table wins. That is why
// kinds() names digits before lettering and list before panel: their own setters must hold.
Table together(std::initializer_list<Table> tables)
{
	Table all;
	for (const Table &table : tables)
		all.insert(table.begin(), table.end());
	return all;
}

// ---- each kind ----

const Table image{
	{"picture", [](Widget &w, const Value &v) { w.setPicture(v.text()); }},
	{"sample", [](Widget &w, const Value &v) { w.setPicture(v.text()); }},
	{"grey", on<Image>([](Image &image, const Value &v) { image.grey = v.flag(); })},
	{"light", on<Image>([](Image &image, const Value &v) { image.light = v.flag(); })},
};

// Three pictures come as one call; what the entry leaves out is made from the normal look.
const Table button{
	{"picture", [](Widget &, const Value &) {}},
	{"pressed", [](Widget &, const Value &) {}},
	{"off", [](Widget &, const Value &) {}},
	{"captionAt", on<Button>([](Button &button, const Value &v) { button.captionAt = v.point(); })},
	{"sample", [](Widget &w, const Value &v) { w.setMarkup(v.text()); }},
};

// The builder reads this sample as well, to keep room for a text that is still empty.
const Table label{
	{"align", on<TextLabel>([](TextLabel &label, const Value &v) { label.setAlign(align(v)); })},
	{"lineGap", on<TextLabel>([](TextLabel &label, const Value &v) { label.setLineGap(v.number()); })},
	{"fit", on<TextLabel>([](TextLabel &label, const Value &v) { label.shrinkTo(v.number()); })},
	{"sample", [](Widget &w, const Value &v) { w.setMarkup(v.text()); }},
};

// text and letters stand in lettering too; the ones here win, so letters means the height of the
// digits.
const Table digits{
	{"picture", [](Widget &w, const Value &v) { w.setPicture(v.text()); }},
	{"text", [](Widget &w, const Value &v) { w.setText(v.text()); }},
	{"sample", [](Widget &w, const Value &v) { w.setText(v.text()); }},
	{"letters", on<DigitLabel>([](DigitLabel &label, const Value &v) { label.setHeight(v.number()); })},
	{"narrower", on<DigitLabel>([](DigitLabel &label, const Value &v) {
		 label.narrower = v.number();
		 label.setHeight(0);
	 })},
};

// Joined to slider as well, so Slider must derive from LoadingBar.
const Table bar{
	{"picture", [](Widget &w, const Value &v) { w.setPicture(v.text()); }},
	{"trough", on<LoadingBar>([](LoadingBar &bar, const Value &v) { bar.setTrough(v.text()); })},
	{"rim", on<LoadingBar>([](LoadingBar &bar, const Value &v) { bar.rim = v.number(); })},
	{"percent", on<LoadingBar>([](LoadingBar &bar, const Value &v) { bar.setPercent(v.number()); })},
	{"sample", on<LoadingBar>([](LoadingBar &bar, const Value &v) { bar.setPercent(v.number()); })},
	{"fromRight", on<LoadingBar>([](LoadingBar &bar, const Value &v) { bar.fromRight = v.flag(); })},
};

const Table slider{
	{"knob", on<Slider>([](Slider &slider, const Value &v) { slider.setKnob(v.text()); })},
};

// The two pictures have empty setters because apply() passes them to setPictures() in one call.
// They must still be listed, or apply() would refuse the keys.
const Table check{
	{"picture", [](Widget &, const Value &) {}},
	{"on", [](Widget &, const Value &) {}},
	{"selected", on<CheckBox>([](CheckBox &box, const Value &v) { box.selected = v.flag(); })},
	{"captionAt", on<CheckBox>([](CheckBox &box, const Value &v) { box.captionAt = v.point(); })},
	{"captionOnlyWhenOn", on<CheckBox>([](CheckBox &box, const Value &v) { box.captionOnlyWhenOn = v.flag(); })},
};

const Table field{
	{"limit", on<TextField>([](TextField &field, const Value &v) { field.limit = v.whole(); })},
	{"masked", on<TextField>([](TextField &field, const Value &v) { field.masked = v.flag(); })},
	{"wraps", on<TextField>([](TextField &field, const Value &v) { field.wraps = v.flag(); })},
	{"enter", on<TextField>([](TextField &field, const Value &v) { field.enter = v.text(); })},
	{"keyboard", on<TextField>([](TextField &field, const Value &v) {
		 // The words must keep the order of TextField::Keyboard, to which their place is cast.
		 field.keyboard = TextField::Keyboard(v.word({"text", "email", "number"}));
	 })},
	{"placeholder", on<TextField>([](TextField &field, const Value &v) { field.setPlaceholder(v.text()); })},
	{"placeholderColor", on<TextField>([](TextField &field, const Value &v) { field.setPlaceholderColor(v.color()); })},
	{"align", on<TextField>([](TextField &field, const Value &v) { field.setAlign(align(v)); })},
	{"sample", [](Widget &w, const Value &v) { w.setText(v.text()); }},
};

const Table scroll{
	{"content", on<ScrollView>([](ScrollView &view, const Value &v) { view.setContentSize(v.pair()); })},
};

const Table list{
	{"gap", on<ListView>([](ListView &list, const Value &v) { list.setGap(v.number()); })},
	{"model", on<ListView>([](ListView &list, const Value &v) { list.setItemModel(v.text()); })},
	{"sample", on<ListView>([](ListView &list, const Value &v) {
		 // The model has been set by now if the entry names one, as apply() runs the sample last.
		 for (int i = 0; i < v.whole(); i++)
			 list.appendModel();
	 })},
};

// Here the sample is a count set in one call, where a list appends its model again and again.
const Table vlist{
	{"gap", on<UIListViewExTwo>([](UIListViewExTwo &list, const Value &v) { list.setItemsMargin(v.number()); })},
	{"model", on<UIListViewExTwo>([](UIListViewExTwo &list, const Value &v) { list.setItemModel(v.text()); })},
	{"sample", on<UIListViewExTwo>([](UIListViewExTwo &list, const Value &v) { list.setCount(v.whole()); })},
};

struct Kind
{
	// A plain function pointer, so each kind names its own instance of the template below.
	std::shared_ptr<Widget> (*make)();
	Table keys;
};

template <typename Made> std::shared_ptr<Widget> make() { return std::make_shared<Made>(); }

const std::map<std::string, Kind> &kinds()
{
	// Built at the first call, when the tables above must already be filled, because together()
	// copies them. A new kind needs a line here under the word that entries use for it.
	static const std::map<std::string, Kind> all{
		{"panel", {make<Panel>, together({everyKind, panel})}},
		{"image", {make<Image>, together({everyKind, image})}},
		{"button", {make<Button>, together({everyKind, lettering, button})}},
		{"label", {make<TextLabel>, together({everyKind, lettering, label})}},
		{"digits", {make<DigitLabel>, together({everyKind, digits, lettering})}},
		{"bar", {make<LoadingBar>, together({everyKind, bar})}},
		{"slider", {make<Slider>, together({everyKind, slider, bar})}},
		{"check", {make<CheckBox>, together({everyKind, lettering, check})}},
		{"field", {make<TextField>, together({everyKind, lettering, field})}},
		{"scroll", {make<ScrollView>, together({everyKind, scroll, scrolling, panel})}},
		{"list", {make<ListView>, together({everyKind, list, scrolling, panel})}},
		{"vlist", {make<UIListViewExTwo>, together({everyKind, vlist, scrolling, panel})}},
		{"pages", {make<PageView>, together({everyKind, scrolling, panel})}},
	};
	return all;
}

// Keys that the builder reads itself.
const std::set<std::string> placing{"left", "right", "top",	   "bottom", "centerX", "centerY", "at",
									"fill", "width", "height", "size",	 "in",		"about"};

// A missing key gives an empty text; a value that is not a text is a fault.
std::string textOf(const Json &entry, const char *key, const std::string &widget)
{
	return entry.contains(key) ? Value{entry[key], widget, key}.text() : "";
}

// The keys come out sorted, as the table is a std::map.
std::string listed(const Table &table)
{
	std::string all;
	for (auto &[key, setter] : table)
		all += (all.empty() ? "" : ", ") + key;
	return all;
}
}

// For a word that is not in kinds(), at() throws std::out_of_range and not a LayoutFault, so the
// kind must be known before.
std::shared_ptr<Widget> LayoutKeys::make(const std::string &kind) { return kinds().at(kind).make(); }

// A key that the kind does not have is a fault that lists those it has, so a misspelt key is not
// passed over. What was set before a fault stays set in the widget.
void LayoutKeys::apply(Widget &widget, const std::string &kind, const Json &entry, const std::string &name,
					   bool samples)
{
	const Table &keys = kinds().at(kind).keys;
	// All three go in one call ahead of the loop, where these keys do nothing. Those that are
	// absent go in as empty names.
	if (auto *button = dynamic_cast<Button *>(&widget))
		button->setPictures(textOf(entry, "picture", name), textOf(entry, "pressed", name), textOf(entry, "off", name));
	if (auto *box = dynamic_cast<CheckBox *>(&widget))
		box->setPictures(textOf(entry, "picture", name), textOf(entry, "on", name));
	// The loop meets this key again, and there a value that is neither true nor false becomes a
	// fault.
	if (entry.contains("paper")) // decides how colours are drawn
		widget.setOnPaper(entry["paper"] == true);
	for (auto &[key, value] : entry.items()) {
		// The key of the kind holds the widget's name, the sample waits until the rest is set, and
		// the placing keys belong to the builder.
		if (key == kind || key == "sample" || placing.contains(key))
			continue;
		auto setter = keys.find(key);
		if (setter == keys.end())
			throw LayoutFault(name, "a " + kind + " has no \"" + key + "\"; it has " + listed(keys));
		setter->second(widget, Value{value, name, key});
	}
	if (entry.contains("sample")) {
		static const std::string key = "sample";
		auto setter = keys.find(key);
		// Looked up even with samples off, so a kind that takes no sample reports one in both
		// cases.
		if (setter == keys.end())
			throw LayoutFault(name, "a " + kind + " has no \"sample\"");
		if (samples) {
			// Done before the setter, so that a panel whose sample is false ends up hidden all the
			// same.
			widget.visible = true; // though the game hides it at first
			setter->second(widget, Value{entry[key], name, key});
		}
	}
}

// Gives the builder the same check and the same wording of faults for the keys it reads itself.
float LayoutKeys::number(const Json &value, const std::string &widget, const std::string &key)
{
	return Value{value, widget, key}.number();
}

// The first number comes back as width and the second as height, also where they mean a point, as
// in "at".
Size LayoutKeys::pair(const Json &value, const std::string &widget, const std::string &key)
{
	return Value{value, widget, key}.pair();
}
