// Draws layout files as a player would see them, with the sample texts that they give:
//
//	layout_shot ui_login out.png [640x1136] [backdrop.png]
//	layout_shot --check			names what is wrong with any layout under res/
//	layout_shot --names ui_login	lists its widgets, each under the one that holds it
//
// "ui_pack+ui_main_info+ui_main_menu" lays several over each other, as screens do. "-" instead of a layout reads
// pairs of names from the input, one "layout picture" a line.
#include "platform/native/Files.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/TouchLayer.h"

#include <iostream>

static const std::string source = SOURCE_DIR;

static int checkAll()
{
	int faults = 0;
	for (auto &entry : std::filesystem::recursive_directory_iterator(source + "/res")) {
		std::string path = std::filesystem::relative(entry.path(), source + "/res");
		if (!entry.is_regular_file() || (!path.starts_with("UIRes/") && !path.starts_with("cardui/")))
			continue;
		if (std::string fault = MyGui::faultIn(path); !fault.empty()) {
			std::cout << fault << "\n";
			faults++;
		}
	}
	std::cout << faults << " layouts with faults\n";
	return faults ? 1 : 0;
}

static void listNames(const Node &node, int depth)
{
	for (auto &child : node.children()) {
		if (dynamic_cast<Widget *>(child.get()) && !child->name.empty())
			std::cout << std::string(size_t(depth), '\t') << child->name << "\n";
		listNames(*child, depth + 1);
	}
}

static bool draw(const std::string &layout, const std::string &picture, const std::string &backdrop)
{
	stage().clearScene();
	auto &behind = stage().scene->make<ColorLayer>(rgb(0x2b3a7a));
	if (!backdrop.empty()) {
		auto &scenery = behind.make<Sprite>(backdrop);
		scenery.at = {320, stage().size.height / 2};
		scenery.resize({640, stage().size.height});
	}
	auto &layer = stage().scene->make<TouchLayer>();
	std::istringstream names(layout);
	for (std::string name; std::getline(names, name, '+');) {
		Widget &root = layer.load(name);
		if (root.size != stage().size)
			root.at = {(640 - root.size.width) / 2 + root.anchor.x * root.size.width,
					   (stage().size.height - root.size.height) / 2 + root.anchor.y * root.size.height};
	}
	stage().frame(0.02f);
	return stage().savePicture(picture);
}

int main(int count, char **words)
{
	std::string layout = count > 1 ? words[1] : "", picture = "layout.png", backdrop;
	int width = 640, height = 960;
	for (int i = 2; i < count; i++) {
		std::string word = words[i];
		if (std::sscanf(words[i], "%dx%d", &width, &height) == 2)
			continue;
		(i == 2 ? picture : backdrop) = word;
	}
	VogFileUtils::setShipped({source + "/build/res", source + "/res"}, "1.0.0");
	Stage stage({.width = width, .height = height, .offscreen = true});
	if (layout == "--check")
		return checkAll();
	if (layout == "--names") {
		auto root = MyGui::createGui(picture);
		std::cout << root->name << "\n";
		listNames(*root, 1);
		return 0;
	}
	MyGui::showSamples(true);
	if (layout != "-")
		return draw(layout, picture, backdrop) ? 0 : 1;
	while (std::cin >> layout >> picture)
		draw(layout, picture, backdrop);
}
