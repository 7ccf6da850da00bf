#include "platform/native/Http.h"

#include "platform/native/Background.h"

#include <curl/curl.h>

static std::function<std::string(const std::string &)> testAnswer;

static std::string escape(std::string_view text, std::string_view special)
{
	std::string result;
	for (char c : text) {
		auto byte = uint8_t(c);
		if (byte > 0x20 && byte < 0x7F && special.find(c) == special.npos) {
			result += c;
		} else {
			result += '%';
			result += "0123456789ABCDEF"[byte >> 4];
			result += "0123456789ABCDEF"[byte & 15];
		}
	}
	return result;
}

std::string addressValue(std::string_view value) { return escape(value, "&#+%=\"<>\\^`{|}"); }

bool isWebAddress(const std::string &address)
{
	return address.starts_with("http://") || address.starts_with("https://");
}

bool HttpGet::run() const
{
	if (!isWebAddress(address))
		return false;
	CURL *request = curl_easy_init();
	if (!request)
		return false;

	struct Transfer
	{
		const HttpGet &get;
		int64_t received = 0;
	} transfer{*this};
	using OnData = size_t (*)(char *, size_t, size_t, Transfer *);
	using OnProgress = int (*)(Transfer *, curl_off_t, curl_off_t, curl_off_t, curl_off_t);
	OnData onPiece = [](char *data, size_t, size_t length, Transfer *transfer) -> size_t {
		transfer->received += int64_t(length);
		bool goOn = transfer->received <= transfer->get.longestBody &&
					(!transfer->get.onData || transfer->get.onData({data, length}));
		return goOn ? length : CURL_WRITEFUNC_ERROR;
	};
	OnProgress onStep = [](Transfer *transfer, curl_off_t all, curl_off_t done, curl_off_t, curl_off_t) {
		return runEnds() || (transfer->get.onProgress && !transfer->get.onProgress(done, all)) ? 1 : 0;
	};

	std::string whole = escape(address, "\"<>\\^`{|}");
	curl_easy_setopt(request, CURLOPT_URL, whole.c_str());
	curl_easy_setopt(request, CURLOPT_PROTOCOLS_STR, "http,https");
	curl_easy_setopt(request, CURLOPT_REDIR_PROTOCOLS_STR, address.starts_with("https") ? "https" : "http,https");
	curl_easy_setopt(request, CURLOPT_FOLLOWLOCATION, 1L);
	curl_easy_setopt(request, CURLOPT_MAXREDIRS, 3L);
	curl_easy_setopt(request, CURLOPT_FAILONERROR, 1L);
	curl_easy_setopt(request, CURLOPT_NOSIGNAL, 1L);
	curl_easy_setopt(request, CURLOPT_QUICK_EXIT, 1L);
	curl_easy_setopt(request, CURLOPT_CONNECTTIMEOUT, 10L);
	curl_easy_setopt(request, CURLOPT_TIMEOUT, timeLimit);
	curl_easy_setopt(request, CURLOPT_LOW_SPEED_LIMIT, 1L);
	curl_easy_setopt(request, CURLOPT_LOW_SPEED_TIME, 10L);
	curl_easy_setopt(request, CURLOPT_WRITEFUNCTION, onPiece);
	curl_easy_setopt(request, CURLOPT_WRITEDATA, &transfer);
	curl_easy_setopt(request, CURLOPT_NOPROGRESS, 0L);
	curl_easy_setopt(request, CURLOPT_XFERINFOFUNCTION, onStep);
	curl_easy_setopt(request, CURLOPT_XFERINFODATA, &transfer);
	CURLcode result = curl_easy_perform(request);
	curl_easy_cleanup(request);
	return result == CURLE_OK;
}

void Utils::GetConnectByAddress(const std::string &address, const Owner &owner,
								std::function<void(std::optional<std::string>)> done)
{
	if (testAnswer)
		return handOver(owner.watch(), [done, body = testAnswer(address)] { done(body); });
	inBackground([address, owner = owner.watch(), done = std::move(done)]() mutable {
		std::optional<std::string> body = "";
		HttpGet get{address};
		get.onData = [&body](std::string_view piece) {
			*body += piece;
			return true;
		};
		if (!get.run())
			body.reset();
		handOver(owner, [done = std::move(done), body = std::move(body)] { done(body); });
	});
}

void Utils::sendDataByHttp(const std::string &address)
{
	if (testAnswer)
		testAnswer(address);
	else
		inBackground([address] { HttpGet{address}.run(); });
}

void Utils::answerHttpWith(std::function<std::string(const std::string &)> answer) { testAnswer = std::move(answer); }
