#pragma once

#include "platform/widget/TouchLayer.h"
#include "platform/widget/Widget.h"

#include <set>

// Finding widgets by the names that the layout files give them, below any node. A name that isn't there never stops a
// screen: it is reported once, and what was meant for the widget goes nowhere.

// The first widget of that name in tree order, or nothing.
Widget *findWidget(Node &root, std::string_view name);

// The widget of that name and kind; a hidden stand-in when there is none:
//	widget<LoadingBar>(row, "expBar").setPercent(40);
template <typename Kind = Widget> Kind &widget(Node &root, std::string_view name);

void onTap(Node &root, std::string_view name, std::function<void()> function);
void setText(Node &root, std::string_view name, std::string_view text);	  // as it stands
void setMarkup(Node &root, std::string_view name, std::string_view text); // with tags
void setNumber(Node &root, std::string_view name, int64_t number);
void setVisible(Node &root, std::string_view name, bool visible);
void setPicture(Node &root, std::string_view name, const std::string &picture);
void setEnabled(Node &root, std::string_view name, bool enabled); // takes touches and looks like it
void setPercent(Node &root, std::string_view name, float percent);
void setTextStroke(Node &root, std::string_view name, float width = 1, Color color = {0, 0, 0});

// The names that were asked for and not found since the last call: "ui_pack.json: chushou".
std::set<std::string> takeMissingNames();

// ---- how `widget` works ----
namespace lookup {
void reportMissing(Node &root, std::string_view name, const char *reason);
std::string standInName(std::string_view name);
}

template <typename Kind> Kind &widget(Node &root, std::string_view name)
{
	Node *found = root.find(name);
	if (auto *wanted = dynamic_cast<Kind *>(found))
		return *wanted;
	lookup::reportMissing(root, name, found ? " is of another kind" : "");
	std::string hidden = lookup::standInName(name);
	if (auto *known = dynamic_cast<Kind *>(root.childByName(hidden)))
		return *known;
	auto &standIn = root.make<Kind>();
	standIn.name = hidden;
	standIn.visible = false;
	return standIn;
}
