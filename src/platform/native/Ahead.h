#pragma once

#include "platform/native/Background.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <unordered_map>

// Makes things of files on threads of its own before they are needed: pictures, sounds, figures. It must live as long
// as the program.
template <typename Thing> class Ahead
{
public:
	Ahead(Thing (*make)(const std::string &path), int mostThreads) : make(make), mostThreads(mostThreads) {}

	// Starts on a file, unless it has been started on.
	void begin(const std::string &path)
	{
		std::lock_guard guard(lock);
		if (!jobs.try_emplace(path, std::make_shared<Job>()).second)
			return;
		waiting.push_back(path);
		if (threads < mostThreads) {
			threads++;
			inBackground([this] { work(); });
		}
	}

	// What was made of the file: at once if it is ready, else it waits for it or makes it here. It is given once.
	Thing take(const std::string &path)
	{
		std::unique_lock guard(lock);
		auto found = jobs.find(path);
		std::shared_ptr<Job> job = found == jobs.end() ? nullptr : found->second;
		if (job)
			jobs.erase(found);
		if (!job || !job->begun) {
			guard.unlock();
			return make(path);
		}
		finished.wait(guard, [&job] { return job->done; });
		return std::move(job->thing);
	}

	// Whether `take` would have to wait.
	bool works(const std::string &path)
	{
		std::lock_guard guard(lock);
		auto job = jobs.find(path);
		return job != jobs.end() && !job->second->done;
	}

	// Drops everything, and waits until no thread is at work.
	void forgetAll()
	{
		std::unique_lock guard(lock);
		jobs.clear();
		waiting.clear();
		finished.wait(guard, [this] { return threads == 0; });
	}

private:
	struct Job
	{
		bool begun = false, done = false;
		Thing thing{};
	};

	// One thread's day: file after file until none waits.
	void work()
	{
		std::unique_lock guard(lock);
		while (!waiting.empty() && !runEnds()) {
			std::string path = std::move(waiting.front());
			waiting.pop_front();
			auto found = jobs.find(path);
			if (found == jobs.end() || found->second->begun)
				continue;
			auto job = found->second;
			job->begun = true;
			guard.unlock();
			Thing thing = make(path);
			guard.lock();
			job->thing = std::move(thing);
			job->done = true;
			finished.notify_all();
		}
		threads--;
		finished.notify_all();
	}

	Thing (*make)(const std::string &path);
	int mostThreads, threads = 0;
	std::mutex lock;
	std::condition_variable finished;
	std::unordered_map<std::string, std::shared_ptr<Job>> jobs; // by path
	std::deque<std::string> waiting;
};
