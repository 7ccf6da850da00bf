#include "platform/native/HttpUpdateDownloader.h"

#include "platform/base/Log.h"
#include "platform/native/Background.h"
#include "platform/native/Files.h"
#include "platform/native/Http.h"
#include "platform/native/UpdateArchive.h"

#include <chrono>
#include <filesystem>
#include <fstream>
#include <mutex>

namespace fs = std::filesystem;

// Fetches an archive into a file, telling how far it is some ten times a second.
static bool fetch(const std::string &address, const fs::path &target, const std::weak_ptr<char> &check,
				  const std::function<void(int64_t, int64_t)> &tell)
{
	std::ofstream file(target, std::ios::binary);
	auto told = std::chrono::steady_clock::time_point();
	HttpGet get{address};
	get.longestBody = UpdateLimits().archive;
	get.timeLimit = 0;
	get.onData = [&](std::string_view piece) { return bool(file.write(piece.data(), std::streamsize(piece.size()))); };
	get.onProgress = [&](int64_t done, int64_t all) {
		auto now = std::chrono::steady_clock::now();
		if (done > 0 && (done == all || now - told > std::chrono::milliseconds(100))) {
			told = now;
			tell(done, all);
		}
		return !check.expired();
	};
	return get.run() && file.flush();
}

void HttpUpdateDownloader::open(const Owner &checker, Listener hears)
{
	check.emplace();
	owner = checker.watch();
	listener = std::move(hears);
}

void HttpUpdateDownloader::close() { check.reset(); }

void HttpUpdateDownloader::tell(const UpdateEvent &event)
{
	Listener told = owner.expired() ? nullptr : listener;
	if (told)
		told(event);
}

void HttpUpdateDownloader::getVersionInfo(const std::string &address)
{
	if (!check)
		return;
	if (!trusts(address)) {
		logLine("no update over this address: " + address);
		return handOver(check->watch(), [this] { tell({UpdateEvent::Error}); });
	}
	Utils::GetConnectByAddress(address, *check, [this](const std::optional<std::string> &body) {
		tell({body ? UpdateEvent::VersionInfo : UpdateEvent::Error, body.value_or("")});
	});
}

void HttpUpdateDownloader::update(const std::string &address, const std::string &folder)
{
	if (!check)
		return;
	inBackground([this, address, folder, check = check->watch()] {
		// A check that was silenced may still be unpacking.
		static std::mutex oneAtATime;
		std::lock_guard guard(oneAtATime);
		std::string version = fs::path(address).stem(), reason;
		fs::path archive = fs::path(folder) / "download";
		std::error_code ignored;
		fs::create_directories(folder, ignored);
		auto progress = [&](int64_t done, int64_t all) {
			handOver(check, [this, done, all] { tell({UpdateEvent::Progress, "", done, all}); });
		};
		if (!trusts(address))
			reason = "no update over this address";
		else if (!fetch(address, archive, check, progress))
			reason = "can't be fetched";
		else if (!check.expired())
			reason = installUpdate(archive, folder, version);
		fs::remove(archive, ignored);
		if (!reason.empty())
			logLine(address + ": " + reason);
		handOver(check, [this, well = reason.empty()] {
			if (well)
				VogFileUtils::useInstalledUpdate();
			tell({well ? UpdateEvent::Succeeded : UpdateEvent::Error});
		});
	});
}
