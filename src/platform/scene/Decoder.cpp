#include "platform/scene/Decoder.h"

#include "platform/native/Background.h"

#include <SDL.h>
#include <SDL_image.h>

#include <condition_variable>
#include <deque>
#include <mutex>
#include <unordered_map>

bool Decoder::mayComeLater = false;

namespace {
using Decoder::Pixels;

constexpr int mostThreads = 3;

struct Job
{
	bool begun = false, done = false;
	Pixels pixels;
};

struct Desk
{
	std::mutex lock;
	std::condition_variable finished;
	std::unordered_map<std::string, std::shared_ptr<Job>> jobs; // by path
	std::deque<std::string> waiting;
	int threads = 0;
};

// Outlives the threads, which the end of the run waits for.
Desk &desk()
{
	static auto *all = new Desk;
	return *all;
}

// Colours are multiplied by alpha once here, so that edges stay clean when pictures are scaled.
void multiplyByAlpha(SDL_Surface &surface)
{
	for (int y = 0; y < surface.h; y++) {
		auto *pixel = static_cast<uint8_t *>(surface.pixels) + y * surface.pitch;
		for (int x = 0; x < surface.w; x++, pixel += 4) {
			int alpha = pixel[3];
			if (alpha == 255)
				continue;
			for (int channel = 0; channel < 3; channel++)
				pixel[channel] = uint8_t((pixel[channel] * alpha + 127) / 255);
		}
	}
}

Pixels decode(const std::string &path)
{
	std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> loaded(IMG_Load(path.c_str()), SDL_FreeSurface);
	return Decoder::prepared(loaded.get());
}

// One thread's day: file after file until none waits.
void work()
{
	Desk &all = desk();
	std::unique_lock guard(all.lock);
	while (!all.waiting.empty() && !runEnds()) {
		std::string path = std::move(all.waiting.front());
		all.waiting.pop_front();
		auto found = all.jobs.find(path);
		if (found == all.jobs.end() || found->second->begun)
			continue;
		auto job = found->second;
		job->begun = true;
		guard.unlock();
		Pixels pixels = decode(path);
		guard.lock();
		job->pixels = std::move(pixels);
		job->done = true;
		all.finished.notify_all();
	}
	all.threads--;
}
}

Decoder::Pixels Decoder::prepared(SDL_Surface *surface)
{
	if (!surface)
		return nullptr;
	Pixels pixels(SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_RGBA32, 0), SDL_FreeSurface);
	if (pixels)
		multiplyByAlpha(*pixels);
	return pixels;
}

void Decoder::begin(const std::string &path)
{
	static const int formats = IMG_Init(IMG_INIT_PNG); // before threads could do it at once
	(void)formats;
	Desk &all = desk();
	std::lock_guard guard(all.lock);
	if (!all.jobs.try_emplace(path, std::make_shared<Job>()).second)
		return;
	all.waiting.push_back(path);
	if (all.threads < mostThreads) {
		all.threads++;
		inBackground(work);
	}
}

Decoder::Pixels Decoder::take(const std::string &path)
{
	Desk &all = desk();
	std::unique_lock guard(all.lock);
	auto found = all.jobs.find(path);
	std::shared_ptr<Job> job = found == all.jobs.end() ? nullptr : found->second;
	if (job)
		all.jobs.erase(found);
	if (!job || !job->begun) {
		guard.unlock();
		return decode(path);
	}
	all.finished.wait(guard, [&job] { return job->done; });
	return std::move(job->pixels);
}

bool Decoder::works(const std::string &path)
{
	Desk &all = desk();
	std::lock_guard guard(all.lock);
	auto job = all.jobs.find(path);
	return job != all.jobs.end() && !job->second->done;
}

void Decoder::forgetAll()
{
	Desk &all = desk();
	std::lock_guard guard(all.lock);
	all.jobs.clear();
	all.waiting.clear();
}
