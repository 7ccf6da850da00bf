#pragma once

#include "platform/native/Background.h"

#define ASIO_STANDALONE
#include <asio.hpp>

#include <filesystem>
#include <thread>

// A server on this machine that a test writes itself: `serve` has each connection to itself, on a thread of its own.
class Loopback
{
public:
	using Socket = asio::ip::tcp::socket;

	explicit Loopback(std::function<void(Socket)> serve) : serve(std::move(serve)) {}

	~Loopback()
	{
		ends = true;
		std::error_code ignored;
		Socket(work).connect(acceptor.local_endpoint(), ignored); // wakes the acceptor
		accepting.join();
		for (std::thread &guest : guests)
			guest.join();
	}

	int port() const { return acceptor.local_endpoint().port(); }
	std::string address() const { return "http://127.0.0.1:" + std::to_string(port()); }

private:
	void accept()
	{
		while (true) {
			Socket guest = acceptor.accept();
			if (ends)
				return;
			guests.emplace_back([this, guest = std::move(guest)]() mutable {
				try {
					serve(std::move(guest));
				} catch (const std::system_error &) {
					// the client hung up
				}
			});
		}
	}

	asio::io_context work;
	asio::ip::tcp::acceptor acceptor{work, {asio::ip::address_v4::loopback(), 0}};
	std::function<void(Socket)> serve;
	std::atomic<bool> ends = false;
	std::vector<std::thread> guests;
	std::thread accepting{[this] { accept(); }};
};

// Answers GET requests with what `answer` gives for a path; "404" is sent as that status.
inline auto serveHttp(std::function<std::string(const std::string &path)> answer)
{
	return [answer = std::move(answer)](Loopback::Socket guest) {
		std::string request;
		asio::read_until(guest, asio::dynamic_buffer(request), "\r\n\r\n");
		std::string path = request.substr(4, request.find(' ', 4) - 4), body = answer(path);
		std::string head = body == "404" ? "HTTP/1.1 404 Not Found" : "HTTP/1.1 200 OK";
		head += "\r\nConnection: close\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n";
		asio::write(guest, asio::buffer(head + body));
	};
}

// Lets frames pass until the condition holds; false when it doesn't within 10 seconds.
inline bool comes(const std::function<bool()> &condition)
{
	auto end = std::chrono::steady_clock::now() + std::chrono::seconds(10);
	while (!condition()) {
		if (std::chrono::steady_clock::now() > end)
			return false;
		std::this_thread::sleep_for(std::chrono::milliseconds(1));
		deliverFinishedWork();
	}
	return true;
}

// A folder that goes when the test ends.
struct TemporaryFolder
{
	std::string path = [] {
		std::string name = std::filesystem::temp_directory_path() / "xinghe-XXXXXX";
		return std::string(mkdtemp(name.data()));
	}();
	~TemporaryFolder() { std::filesystem::remove_all(path); }
};
