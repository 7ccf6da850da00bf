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
		own().push_back(std::make_shared<Listener>(Listener{++lastId, owner.watch(), std::move(function)}));
		return lastId;
	}

	// Adds a listener that lives as long as the signal itself.
	int add(Function function) { return add(self, std::move(function)); }

	void remove(int id)
	{
		drop([id](const Listener &listener) { return listener.id == id; });
	}

	void clear()
	{
		drop([](const Listener &) { return true; });
	}

	bool empty() const { return !listeners || listeners->empty(); }

	// Whether who came last is told first.
	bool newestFirst = false;

	// Calls every listener, as a rule in the order in which they were added. The signal itself may die meanwhile.
	void operator()(Args... args)
	{
		if (empty())
			return;
		std::weak_ptr<char> alive = self.watch();
		bool backwards = newestFirst, someEnded = false;
		auto told = listeners;
		for (size_t i = 0, count = told->size(); i < count; i++) {
			Listener &listener = *(*told)[backwards ? count - 1 - i : i];
			if (listener.owner.expired())
				someEnded = true;
			else if (!listener.removed)
				listener.function(args...);
			if (alive.expired())
				return;
		}
		told = nullptr;
		if (someEnded)
			drop([](const Listener &listener) { return listener.owner.expired(); });
	}

private:
	struct Listener
	{
		int id;
		std::weak_ptr<char> owner;
		Function function;
		bool removed = false;
	};
	using List = std::vector<std::shared_ptr<Listener>>;

	// The list to change: a new one while the old one is being told.
	List &own()
	{
		if (!listeners)
			listeners = std::make_shared<List>();
		else if (listeners.use_count() > 1)
			listeners = std::make_shared<List>(*listeners);
		return *listeners;
	}

	void drop(auto &&which)
	{
		if (empty())
			return;
		std::erase_if(own(), [&](const auto &listener) {
			bool dropped = which(*listener);
			listener->removed = listener->removed || dropped;
			return dropped;
		});
	}

	Owner self;
	std::shared_ptr<List> listeners;
	int lastId = 0;
};
