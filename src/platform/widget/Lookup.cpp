/*
 * Finds widgets by name below a node and passes one setting on to them. The setters go through
 * findWidget, which reports a missing name and returns null, so the setting is dropped. Reports
 * gather in missingNames, one set for the whole program, until takeMissingNames empties it.
 */
#include "platform/widget/Lookup.h"

#include "platform/base/Log.h"
#include "platform/widget/CheckBox.h"
#include "platform/widget/LoadingBar.h"

#include <utility>

static std::set<std::string> missingNames;

// The layout in which the name should be: that of the node itself, else those directly below it.
static std::string layoutsOf(const Node &root)
{
	// The nearest layout on the way up wins. Only when there is none are the direct children
	// asked, which may give "a.json + b.json".
	for (const Node *node = &root; node; node = node->parent())
		if (auto *widget = dynamic_cast<const Widget *>(node); widget && !widget->layout.empty())
			return widget->layout;
	std::string all;
	for (auto &child : root.children())
		if (auto *widget = dynamic_cast<const Widget *>(child.get()); widget && !widget->layout.empty())
			all += (all.empty() ? "" : " + ") + widget->layout;
	return all.empty() ? "(no layout)" : all;
}

void lookup::reportMissing(Node &root, std::string_view name, const char *reason)
{
	std::string line = layoutsOf(root) + ": " + std::string(name) + reason;
	// The set holds whole lines, so the same name is reported again for another layout or another
	// reason, but a screen that asks in each frame adds nothing.
	if (missingNames.insert(line).second)
		logOnce("no such widget: " + line);
}

std::string lookup::standInName(std::string_view name) { return "no " + std::string(name); }

std::set<std::string> takeMissingNames() { return std::exchange(missingNames, {}); }

Widget *findWidget(Node &root, std::string_view name)
{
	// A node of that name that is no Widget counts as missing too.
	auto *found = dynamic_cast<Widget *>(root.find(name));
	if (!found)
		lookup::reportMissing(root, name, "");
	return found;
}

void onTap(Node &root, std::string_view name, std::function<void()> function)
{
	if (Widget *found = findWidget(root, name))
		found->onTap(std::move(function));
}

void setText(Node &root, std::string_view name, std::string_view text)
{
	if (Widget *found = findWidget(root, name))
		found->setText(text);
}

void setMarkup(Node &root, std::string_view name, std::string_view text)
{
	if (Widget *found = findWidget(root, name))
		found->setMarkup(text);
}

void setNumber(Node &root, std::string_view name, int64_t number) { setText(root, name, std::to_string(number)); }

void setVisible(Node &root, std::string_view name, bool visible)
{
	if (Widget *found = findWidget(root, name))
		found->visible = visible;
}

void setPicture(Node &root, std::string_view name, const std::string &picture)
{
	if (Widget *found = findWidget(root, name))
		found->setPicture(picture);
}

void setEnabled(Node &root, std::string_view name, bool enabled)
{
	// Both flags are set together, so a later change to one alone makes look and touch differ.
	if (Widget *found = findWidget(root, name))
		found->enabled = found->bright = enabled;
}

void setPercent(Node &root, std::string_view name, float percent)
{
	// The cast passes on findWidget's null, so a missing name and a widget that is no LoadingBar
	// both end here.
	if (auto *bar = dynamic_cast<LoadingBar *>(findWidget(root, name)))
		bar->setPercent(percent);
}

void setTextStroke(Node &root, std::string_view name, float width, Color color)
{
	if (Widget *found = findWidget(root, name))
		found->setTextStroke(width, color);
}
