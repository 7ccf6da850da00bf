/*
 * Runs actions that last over several frames. An action is started when it is added, updated until
 * it returns true, then told that it is over and dropped. A TickActionList treats its members
 * likewise, one after the other.
 */
#include "engine/TickActions.h"

#include <algorithm>

bool ValueChangAction::update(float dt)
{
	m_time += dt;
	// From 10 to 20 in 2 seconds, after 0.5 the part is 0.25 and the value 12.5. A duration of
	// zero ends at once, and the last call passes m_ev itself, free of rounding.
	float part = m_totaltime > 0 ? std::min(1.0f, m_time / m_totaltime) : 1;
	m_fun(part >= 1 ? m_ev : m_bv + (m_ev - m_bv) * part);
	return part >= 1;
}

void TickActionCallFun::start()
{
	if (m_fun)
		m_fun();
}

bool TickActionWait::update(float dt)
{
	m_time -= dt;
	return m_time <= 0;
}

TickActionList &TickActionList::addAction(TickActionPtr action)
{
	m_action.push_back(std::move(action));
	return *this;
}

void TickActionList::start()
{
	m_curindex = 0;
	running = !m_action.empty();
	if (running)
		m_action[0]->start();
}

bool TickActionList::update(float dt)
{
	if (m_curindex >= m_action.size())
		return true;
	TickAction &current = *m_action[m_curindex];
	// Starting a later member takes an update of its own, and the list reports its end one call
	// after its last member's.
	if (!running) {
		running = true;
		current.start();
	} else if (current.update(dt)) {
		running = false;
		m_curindex++;
		current.over();
	}
	return false;
}

namespace {
struct Running
{
	std::weak_ptr<char> owner;
	std::shared_ptr<TickAction> action;
};
std::vector<Running> all;
}

void TickActionManager::addTickAction(const Owner &owner, TickActionPtr action)
{
	std::shared_ptr<TickAction> kept = std::move(action);
	kept->start();
	all.push_back({owner.watch(), std::move(kept)});
}

void TickActionManager::update(float dt)
{
	// A copy is walked because actions may add or clear others meanwhile; those added wait for the
	// next update.
	auto now = all;
	for (Running &running : now) {
		// Checked at each turn, as an earlier action may have ended this owner. Its actions are
		// dropped without over().
		if (running.owner.expired() || !running.action->update(dt))
			continue;
		running.action->over();
		std::erase_if(all, [&](const Running &other) { return other.action == running.action; });
	}
	std::erase_if(all, [](const Running &running) { return running.owner.expired(); });
}

void TickActionManager::clear() { all.clear(); }
