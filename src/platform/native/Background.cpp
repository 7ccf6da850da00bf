#include "platform/native/Background.h"

#include <curl/curl.h>

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <thread>

namespace {
struct Finished
{
	std::weak_ptr<char> owner;
	std::function<void()> function;
};

// The threads at work and what they have finished. At the end of the run it waits until all of them have noticed.
struct Crew
{
	// The libraries that the threads use register their clean-up first, so that it runs after ours.
	Crew() { curl_global_init(CURL_GLOBAL_DEFAULT); }

	~Crew()
	{
		ends = true;
		std::unique_lock guard(lock);
		idle.wait(guard, [this] { return working == 0; });
	}

	std::mutex lock;
	std::condition_variable idle;
	std::vector<Finished> finished;
	std::atomic<bool> ends = false;
	int working = 0;
};

Crew &crew()
{
	static Crew all;
	return all;
}
}

void inBackground(std::function<void()> work)
{
	Crew &all = crew();
	{
		std::lock_guard guard(all.lock);
		all.working++;
	}
	std::thread([&all, work = std::move(work)]() mutable {
		work();
		work = nullptr;
		std::lock_guard guard(all.lock);
		all.working--;
		all.idle.notify_all();
	}).detach();
}

bool runEnds() { return crew().ends; }

void handOver(std::weak_ptr<char> owner, std::function<void()> function)
{
	std::lock_guard guard(crew().lock);
	crew().finished.push_back({std::move(owner), std::move(function)});
}

void deliverFinishedWork()
{
	std::vector<Finished> finished;
	{
		std::lock_guard guard(crew().lock);
		finished.swap(crew().finished);
	}
	for (auto &[owner, function] : finished)
		if (!owner.expired())
			function();
}
