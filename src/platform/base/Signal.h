#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

// Something that lives and dies: functions given to others are tied to an Owner and are not called after its end.
// Screens, widgets and nodes have one; a plain object becomes one by holding a member of this type.
class Owner
{
public:
	Owner() : life(std::make_shared<char>()) {}
	Owner(const Owner &) : Owner() {}
	Owner &operator=(const Owner &) { return *this; }

	// Tells, even after the owner's end, whether it still lives.
	std::weak_ptr<char> watch() const { return life; }

	// Ends the owner early: nothing that is tied to it is called from now on.
	void end() { life = nullptr; }
	bool ended() const { return !life; }

private:
	std::shared_ptr<char> life;
};

// A list of listeners that may change while they are being told. Who is removed is not called any more, who is added
// waits for the next event, and the function that runs is kept alive until it returns.
template <typename... Args> class Signal
{
public:
	using Function = std::function<void(Args...)>;

	// Adds a listener and returns its number, for `remove`.
	int add(const Owner &owner, Function function)
	{
		listeners.push_back(std::make_shared<Listener>(Listener{++lastId, owner.watch(), std::move(function)}));
		return lastId;
	}

	// Adds a listener that lives as long as the signal itself.
	int add(Function function) { return add(self, std::move(function)); }

	void remove(int id)
	{
		std::erase_if(listeners, [id](const auto &listener) {
			if (listener->id == id)
				listener->removed = true;
			return listener->id == id;
		});
	}

	void clear()
	{
		for (auto &listener : listeners)
			listener->removed = true;
		listeners.clear();
	}

	bool empty() const { return listeners.empty(); }

	// Whether who came last is told first.
	bool newestFirst = false;

	// Calls every listener, as a rule in the order in which they were added. The signal itself may die meanwhile.
	void operator()(Args... args)
	{
		if (listeners.empty())
			return;
		std::weak_ptr<char> alive = self.watch();
		auto told = listeners;
		if (newestFirst)
			std::reverse(told.begin(), told.end());
		for (auto &listener : told) {
			if (!listener->removed && !listener->owner.expired())
				listener->function(args...);
			if (alive.expired())
				return;
		}
		std::erase_if(listeners, [](const auto &listener) { return listener->owner.expired(); });
	}

private:
	struct Listener
	{
		int id;
		std::weak_ptr<char> owner;
		Function function;
		bool removed = false;
	};

	Owner self;
	std::vector<std::shared_ptr<Listener>> listeners;
	int lastId = 0;
};
