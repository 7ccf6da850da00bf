/*
 * Draws a line of speech in a box and ties that box to a Talk command. startCmd builds it through
 * DialogCreateLayer and keeps a reference in the command, runCmd ends the command once the
 * reference is empty, and endCmd takes away a box that is still there. The box closes itself, so
 * the queue learns of it through that reference. The constructor registers the manager, so
 * getInstance has to be called before the first Talk command is due.
 */
#include "Game/DialogManager.h"

#include "Game/Cons/Looks.h"
#include "Game/Fight/Effects.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Boards/BoardParts.h"
#include "platform/base/Clock.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Image.h"
#include "platform/widget/Panel.h"
#include "platform/widget/TextLabel.h"
#include "platform/widget/TouchLayer.h"

constexpr int UI_LAYER_DIALOG = 10;

DialogManager::DialogManager() { CmdManager::getInstance().setCmdRuner(CmdType::Talk, this); }

DialogManager &DialogManager::getInstance()
{
	static DialogManager manager;
	return manager;
}

void DialogManager::startCmd(Cmd &cmd)
{
	if (auto *talk = dynamic_cast<DialogCmd *>(&cmd))
		talk->box = DialogCreateLayer(talk->line, VogGetMainScene());
	else
		cmd.Over();
}

static Node *boxOf(Cmd &cmd)
{
	auto *talk = dynamic_cast<DialogCmd *>(&cmd);
	// Null for another class of command as well as for a box that has gone; runCmd ends the
	// command in either case.
	return talk ? talk->box.get() : nullptr;
}

void DialogManager::runCmd(Cmd &cmd, float)
{
	if (!boxOf(cmd))
		cmd.Over();
}

void DialogManager::endCmd(Cmd &cmd)
{
	if (Node *box = boxOf(cmd))
		box->remove();
}

// ---- the box ----

static void showHead(Node &box, const SpeakerCfg &speaker, Point at)
{
	constexpr int overBoard = 1;
	auto head = loadArmature("cards/" + speaker.head);
	head->at = at;
	box.add(head, overBoard);
}

static TextLabel &write(Node &box, const std::string &text, const char *font, float size, Point anchor, Point at)
{
	constexpr int overHead = 2;
	auto label = std::make_shared<TextLabel>("", size);
	label->setFont(font);
	label->anchor = anchor;
	label->at = at;
	label->setText(text);
	box.add(label, overHead);
	return *label;
}

static void showName(Node &box, const std::string &name, Point at)
{
	constexpr int overHead = 2;
	constexpr float border = 22, height = 46;
	auto plate = std::make_shared<Image>("skin/night_s");
	plate->at = at;
	box.add(plate, overHead);
	TextLabel &letters = write(box, name, "fzpww.ttf", 32, {0.5f, 0.5f}, at);
	letters.setTextColor(rgb(0xffe08a));
	// The width comes from the finished letters: 100 of text make a plate of 144.
	plate->resize({letters.textSize().width + 2 * border, height});
}

// The text stands in the middle, or beside the speaker.
static void showLine(Node &box, const DialogLine &line)
{
	// In a window 640 wide, a speaker on the left has his text from x 290 to 610, one on the right
	// from 30 to 350; `middle` counts as right. Without an entry for the name the text is 580 wide
	// and centred.
	const SpeakerCfg *speaker = getDialogCfg(line.m_name);
	float width = VogGetWinSize().width, y = line.m_y + 20;
	bool left = line.m_headDir == DialogHeadDir::left;
	Size area{speaker ? 320.0f : 580.0f, 160};
	Point anchor{0.5f, 0}, at{width / 2, y};
	if (speaker) {
		float x = left ? 150 : width - 150;
		showHead(box, *speaker, {x, left ? y : y + 20});
		showName(box, speaker->id, {x, y});
		anchor = {};
		at.x = left ? width - 30 - area.width : 30;
	}
	TextLabel &text = write(box, line.m_str, "fzpww.ttf", 25, anchor, at);
	TextColor color = colorCfg(color_Words);
	text.setTextColor({uint8_t(color.r), uint8_t(color.g), uint8_t(color.b)});
	text.setTextStroke(1, {209, 192, 165});
	// Wrapping needs the width first; the second call keeps the width that evenLines left and adds
	// the height in which the text is centred.
	text.setArea(area.width);
	evenLines(text);
	text.setArea(text.size.width, area.height);
	text.setAlign(Align::left, Align::center);
}

Node &DialogCreateLayer(const DialogLine &line, Node &parent)
{
	auto box = std::make_shared<TouchLayer>(-UI_LAYER_DIALOG);
	box->name = "dialog";
	parent.add(box, UI_LAYER_DIALOG);
	box->takesEveryTouch = true;
	if (line.m_isBgBlack)
		box->make<ColorLayer>(Color{0, 0, 0}, 160);
	auto &board = box->make<Sprite>("UIRes/Dialog/dialog.png");
	board.anchor = {0.5f, 0};
	board.at = {VogWinCenterX(), line.m_y};
	showLine(*box, line);

	constexpr int touchZ = 3, longest = 3;
	constexpr float tooEarly = 0.3f; // such a tap was meant for the line before, which had just gone by itself
	auto touch = std::make_shared<Panel>(VogGetWinSize());
	touch->name = "touch";
	// A plain pointer will do, as the panel belongs to the box; a shared one would let the box be
	// kept alive by its own child.
	touch->onTap([shown = box.get()] { shown->remove(); });
	touch->setTouch(false);
	box->add(touch, touchZ);
	box->onFrame([shown = box.get(), key = touch.get(), built = Clock::steadySeconds(), age = 0.0f](float) mutable {
		age += stage().realDt;
		key->setTouch(age > tooEarly);
		if (Clock::steadySeconds() - built >= longest)
			shown->remove();
	});
	return *box;
}
