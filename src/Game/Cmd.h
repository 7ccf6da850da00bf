#pragma once

#include "message/Payload.h"

#include <functional>
#include <memory>
#include <string>

// What a command on the queue is about; each type has a runner that knows what to do with it.
enum class CmdType
{
	none = 0,
	UI = 1,
	Talk = 2,
	Fight = 3,
	Story = 4,
	System = 5,
	Guide = 6,
};

// Something that is shown or done in its turn: a screen, a line of dialogue, a step of a battle. A runner starts it and
// marks it over.
class Cmd
{
public:
	explicit Cmd(CmdType type = CmdType::none, int id = 0, bool promptly = false)
		: m_cmdType(type), m_cmdId(id), m_promptly(promptly)
	{
	}
	virtual ~Cmd() = default;

	void Over() { m_isOver = true; }
	bool IsOver() const { return m_isOver; }
	void reset() { m_isOver = false; }

	CmdType m_cmdType;
	int m_cmdId;	 // what its runner is to do
	bool m_promptly; // over as soon as it has started

private:
	bool m_isOver = false;
};

using CmdPtr = std::shared_ptr<Cmd>;

class BaseForm;

// Opens a screen in its turn.
class UICommandSet : public Cmd
{
public:
	explicit UICommandSet(std::string form, Payload data = Nothing{})
		: Cmd(CmdType::UI), name(std::move(form)), data(std::move(data))
	{
	}

	std::string name;
	Payload data;
	std::weak_ptr<BaseForm> ui; // the screen, once it has opened
};

// Calls a function in its turn.
class FunctionCmd : public Cmd
{
public:
	explicit FunctionCmd(std::function<void()> function) : Cmd(CmdType::System, 1), m_fun(std::move(function)) {}

	std::function<void()> m_fun;
};

// Plays a chapter's story in its turn.
class StoryCmd : public Cmd
{
public:
	explicit StoryCmd(std::string path) : Cmd(CmdType::System, 2), script(std::move(path)) {}

	std::string script;
};
