#pragma once

#include "platform/native/UpdateDownloader.h"

#include <vector>

// A downloader without a network: tests read what the update check asked for and tell it what came of it.
class ScriptedUpdateDownloader : public UpdateDownloader
{
public:
	// Every address that was asked for, oldest first.
	std::vector<std::string> asked;

	void tell(const UpdateEvent &event)
	{
		Listener told = owner.expired() ? nullptr : listener;
		if (told)
			told(event);
	}

	void open(const Owner &check, Listener hears) override
	{
		owner = check.watch();
		listener = std::move(hears);
	}

	void getVersionInfo(const std::string &address) override { asked.push_back(address); }
	void update(const std::string &address, const std::string &) override { asked.push_back(address); }
	void close() override { listener = nullptr; }

private:
	std::weak_ptr<char> owner;
	Listener listener;
};
