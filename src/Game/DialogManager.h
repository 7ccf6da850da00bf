#pragma once

#include "Game/CmdRuner.h"
#include "platform/scene/Node.h"

enum class DialogHeadDir
{
	left = 1,
	right = 2,
	middle = 3
};

// What somebody says: the speaker's name as `speakers.json` has it, or none, and on which side of the box he stands.
struct DialogLine
{
	std::string m_name;
	std::string m_str;
	DialogHeadDir m_headDir = DialogHeadDir::left;
	bool m_isBgBlack = false; // darkens what lies behind
	float m_y = 100;		  // of the box's lower edge
};

// Shows a line in its turn.
class DialogCmd : public Cmd
{
public:
	explicit DialogCmd(DialogLine line) : Cmd(CmdType::Talk), line(std::move(line)) {}

	DialogLine line;
	Ref<> box; // while it is shown
};

// Puts a box with the line on the parent. It takes every touch and goes at a tap, or by itself after three seconds. A
// line is over when its box has gone, for whatever reason.
Node &DialogCreateLayer(const DialogLine &line, Node &parent);

// Shows the lines of the client's command queue over whatever is on the screen.
class DialogManager : public CmdHooks
{
public:
	static DialogManager &getInstance();

	void startCmd(Cmd &cmd) override;
	void runCmd(Cmd &cmd, float dt) override;
	void endCmd(Cmd &cmd) override;

private:
	DialogManager();
};
