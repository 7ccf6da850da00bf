#pragma once

#include "platform/base/Signal.h"

#include <cstdint>
#include <string>

// What an update check hears from the downloader.
struct UpdateEvent
{
	enum Kind
	{
		VersionInfo, // the version list has come: `body`
		Progress,	 // `done` bytes of `all` have come; `all` is 0 while the server hasn't said
		Succeeded,	 // the archive is installed, and its files are in use
		Error		 // the list or the archive couldn't be had
	};

	Kind kind;
	std::string body;
	int64_t done = 0, all = 0;
};

// Fetches the list of versions and installs the archives that the update check asks for, while the frames go on. One
// check at a time is listened to: a newer one silences the older, whose transfers are broken off.
class UpdateDownloader
{
public:
	using Listener = std::function<void(const UpdateEvent &event)>;

	virtual ~UpdateDownloader() = default;

	static UpdateDownloader &GetInstance();

	// Puts another in its place: see ScriptedUpdateDownloader.
	static void init(std::unique_ptr<UpdateDownloader> downloader);

	// Begins a check, which hears everything that follows.
	virtual void open(const Owner &owner, Listener listener) = 0;

	// Asks for the version list.
	virtual void getVersionInfo(const std::string &address) = 0;

	// Fetches an archive, which is named after its version (".../1.2.21.zip"), and installs it in the folder.
	virtual void update(const std::string &address, const std::string &folder) = 0;

	// Ends the check: nothing more is heard.
	virtual void close() = 0;

	// Whether an update may come over this address: https, or http from this machine itself. Plain http from
	// elsewhere only where `allowPlain` is set.
	static bool trusts(const std::string &address);
	static inline bool allowPlain = false;
};
