/*
 * Turns layout files into widget trees and keeps the first tree of each path as a model on a
 * hidden shelf in the scene. createGui completes the path, takes or builds the model and gives out
 * a clone fitted to the window. When reading or building throws, the caller gets a panel with the
 * reason instead of an exception. Without a stage there is no shelf, and each call builds anew.
 */
#include "platform/widget/MyGui.h"

#include "platform/base/Log.h"
#include "platform/native/Files.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"
#include "platform/widget/LayoutBuilder.h"
#include "platform/widget/LayoutFault.h"
#include "platform/widget/LayoutKeys.h"
#include "platform/widget/LayoutSkin.h"
#include "platform/widget/Panel.h"
#include "platform/widget/TextLabel.h"

#include <algorithm>
#include <unordered_map>

// What was built first, to be copied. It hangs in the scene unseen, so that it goes before the window does.
namespace {
struct Shelf : Node
{
	std::unordered_map<std::string, std::shared_ptr<Widget>> built;
};

Ref<Shelf> shelf;
bool samplesShown = false;

Shelf *theShelf()
{
	// Checked on each call, because the shelf is made only once a stage exists; callers must
	// reckon with null.
	if (!shelf && hasStage()) {
		auto &made = stage().scene->make<Shelf>();
		made.visible = false;
		stage().surviveClearing(made);
		// The models hold pictures, so they go when Pictures forgets its own, and the next
		// createGui builds them again.
		Pictures::forgetting.add(made.owner(), [&made] { made.built.clear(); });
		shelf = made;
	}
	return shelf.get();
}

// "ui_pack" is short for "UIRes/UIProject/ui_pack.json".
std::string wholePath(const std::string &path)
{
	// The result is the key on the shelf, so different spellings of a file must end up alike here.
	// A path with a slash keeps its folder: "a/b" becomes "a/b.json".
	std::string whole = path.find('/') == std::string::npos ? "UIRes/UIProject/" + path : path;
	bool ends = whole.ends_with(".json") || whole.ends_with(".ExportJson");
	return ends ? whole : whole + ".json";
}

// The layouts that are being read: one whose rows are itself would never end.
struct Reading
{
	explicit Reading(const std::string &path)
	{
		// Throwing before the push keeps the list right: the destructor doesn't run for an object
		// whose constructor threw, so nothing is popped that wasn't pushed.
		if (std::find(open.begin(), open.end(), path) != open.end())
			throw LayoutFault("", "is a row of itself");
		open.push_back(path);
	}
	~Reading() { open.pop_back(); }
	static inline std::vector<std::string> open;
};

// A root without a size of its own is drawn for a window of 640 x 960 and then takes the size of the real one.
std::shared_ptr<Widget> readLayout(const std::string &path)
{
	Reading reading(path);
	std::string file = VogGetFullPath(path);
	if (file.empty())
		throw LayoutFault("", "there is no such file");
	auto json = readJson(file);
	if (!json)
		throw LayoutFault("", "can't be read; the log says where");
	return LayoutBuilder(samplesShown).build(*json, {640, 960});
}

// Only the horizontal pin is looked at; it speaks for both directions.
bool fillsWindow(const Widget &root) { return root.pinX == Widget::Pin::stretch; }

std::shared_ptr<Widget> standIn(const std::string &path, const std::string &reason)
{
	auto root = std::make_shared<Panel>(VogGetWinSize());
	root->color = rgb(0x2a1a24);
	root->colorAlpha = 200;
	auto &text = root->make<TextLabel>(path + "\n" + reason, 22.0f);
	text.setArea(560);
	// 320 is the middle of the 640 that layouts are drawn for; heights follow the real window, so
	// at 960 the text sits at 480 and the button at 900.
	text.at = {320, root->size.height / 2};
	auto &close = root->make<Button>();
	// Code that looks up "close" finds this button as well, so the screen can still be left.
	close.name = "close";
	close.setText("×");
	close.setFontSize(60);
	close.resize({98, 98});
	close.at = {580, root->size.height - 60};
	return root;
}
}

std::shared_ptr<Widget> MyGui::createGui(const std::string &path)
{
	std::string whole = wholePath(path);
	Shelf *known = theShelf();
	std::shared_ptr<Widget> model = known ? known->built[whole] : nullptr;
	if (!model) {
		try {
			model = readLayout(whole);
		} catch (const std::exception &fault) {
			logOnce(whole + ": " + fault.what());
			model = standIn(whole, fault.what());
		}
		// The bare file name is what Lookup puts into its reports.
		model->layout = whole.substr(whole.rfind('/') + 1);
		if (known)
			known->built[whole] = model;
	}
	// The model itself isn't given out, so what a screen does to its widgets can't show up in
	// later copies.
	auto copy = model->clone();
	// The model may have been built for another window size than the present one.
	if (fillsWindow(*copy) && copy->size != VogGetWinSize())
		copy->resize(VogGetWinSize());
	return copy;
}

std::shared_ptr<Widget> MyGui::createFrom(const Json &layout)
{
	try {
		// Built anew on each call and for the real window at once; nothing goes on the shelf.
		return LayoutBuilder(samplesShown).build(layout, VogGetWinSize());
	} catch (const std::exception &fault) {
		logOnce(std::string("a layout in the code: ") + fault.what());
		return standIn("a layout in the code", fault.what());
	}
}

void MyGui::dressButton(Widget &button, const std::string &look)
{
	try {
		Json whole = LayoutSkin::dressed({{"skin", look}}, "button", button.name), looks;
		// Only these four keys are taken over, so a size or children in the look leave the button
		// as it is.
		for (const char *key : {"picture", "pressed", "off", "outline"})
			if (whole.contains(key))
				looks[key] = whole[key];
		LayoutKeys::apply(button, "button", looks, button.name, false);
	} catch (const std::exception &fault) {
		logOnce(std::string("a look in the code: ") + fault.what());
	}
}

std::string MyGui::faultIn(const std::string &path)
{
	std::string whole = wholePath(path);
	try {
		// Reads past the shelf, so the answer is about the file as it is now; the tree is thrown
		// away.
		readLayout(whole);
		return "";
	} catch (const std::exception &fault) {
		return whole + ": " + fault.what();
	}
}

void MyGui::showSamples(bool yes)
{
	samplesShown = yes;
	// Models on the shelf were built with the old setting and would go on being copied.
	forgetAll();
}

void MyGui::forgetAll()
{
	LayoutSkin::forgetAll();
	if (Shelf *known = theShelf())
		known->built.clear();
}
