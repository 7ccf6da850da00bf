#pragma once

#include "platform/native/UpdateDownloader.h"

#include <optional>

// The downloader over the network: transfers and unpacking run in the background.
class HttpUpdateDownloader : public UpdateDownloader
{
public:
	void open(const Owner &owner, Listener listener) override;
	void getVersionInfo(const std::string &address) override;
	void update(const std::string &address, const std::string &folder) override;
	void close() override;

private:
	void tell(const UpdateEvent &event);

	// Lives as long as the current check; what an older one started ends when it notices.
	std::optional<Owner> check;
	std::weak_ptr<char> owner;
	Listener listener;
};
