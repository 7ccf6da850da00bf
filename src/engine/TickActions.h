#pragma once

#include "platform/base/Signal.h"

#include <functional>
#include <memory>
#include <vector>

// Something that a screen does over several frames, such as filling an experience bar. Advanced by the client's own
// frame, after the replies.
class TickAction
{
public:
	virtual ~TickAction() = default;
	virtual void start() {}
	virtual bool update(float /*dt*/) { return true; } // true when it is done
	virtual void over() {}
};

using TickActionPtr = std::unique_ptr<TickAction>;

// Moves a number evenly from one value to another and hands over each value on the way; the last one is exact.
class ValueChangAction : public TickAction
{
public:
	ValueChangAction(float begin, float end, float seconds, std::function<void(float)> function)
		: m_bv(begin), m_ev(end), m_totaltime(seconds), m_fun(std::move(function))
	{
	}
	bool update(float dt) override;

private:
	float m_bv, m_ev, m_totaltime, m_time = 0;
	std::function<void(float)> m_fun;
};

class TickActionCallFun : public TickAction
{
public:
	explicit TickActionCallFun(std::function<void()> function) : m_fun(std::move(function)) {}
	void start() override;

private:
	std::function<void()> m_fun;
};

class TickActionWait : public TickAction
{
public:
	explicit TickActionWait(float seconds) : m_time(seconds) {}
	bool update(float dt) override;

private:
	float m_time;
};

// One after another; each starts a frame after the one before it has ended.
class TickActionList : public TickAction
{
public:
	TickActionList &addAction(TickActionPtr action);
	void start() override;
	bool update(float dt) override;

private:
	std::vector<TickActionPtr> m_action;
	size_t m_curindex = 0;
	bool running = false;
};

// The running actions of all screens. They end with their owner.
namespace TickActionManager {
void addTickAction(const Owner &owner, TickActionPtr action);
void update(float dt);
void clear();
}
