/*
 * Holds the one downloader of the run, which works over HTTP until `init` puts another in its
 * place, and decides by scheme and host which addresses may serve an update.
 */
#include "platform/native/UpdateDownloader.h"

#include "platform/native/Http.h"
#include "platform/native/HttpUpdateDownloader.h"

static std::unique_ptr<UpdateDownloader> &current()
{
	static std::unique_ptr<UpdateDownloader> downloader = std::make_unique<HttpUpdateDownloader>();
	return downloader;
}

UpdateDownloader &UpdateDownloader::GetInstance() { return *current(); }

void UpdateDownloader::init(std::unique_ptr<UpdateDownloader> downloader) { current() = std::move(downloader); }

bool UpdateDownloader::trusts(const std::string &address)
{
	if (address.starts_with("https://") || (allowPlain && isWebAddress(address)))
		return true;
	if (!address.starts_with("http://"))
		return false;
	std::string host = address.substr(7, address.find_first_of("/?#", 7) - 7);
	size_t colon = host.rfind(':');
	// Cuts off a numeric port but spares IPv6: "[::1]:80" becomes "[::1]", while a bare "[::1]"
	// stays, because "1]" isn't a number.
	if (colon != host.npos && host.find_first_not_of("0123456789", colon + 1) == host.npos)
		host.resize(colon);
	return host == "127.0.0.1" || host == "localhost" || host == "[::1]";
}
