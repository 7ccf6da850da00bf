#include "Web.h"

#include <archive.h>
#include <archive_entry.h>

#include <memory>
#include <vector>

using namespace devserver;

// A real update, though a small one: a note that nothing reads.
static std::string makeArchive(const std::string &version)
{
	std::string text = "码头的灯擦亮了。" + version + "\n";
	std::vector<char> bytes(4096);
	size_t used = 0;
	std::unique_ptr<archive, int (*)(archive *)> out(archive_write_new(), archive_write_free);
	archive_write_set_format_zip(out.get());
	archive_write_open_memory(out.get(), bytes.data(), bytes.size(), &used);
	std::unique_ptr<archive_entry, void (*)(archive_entry *)> entry(archive_entry_new(), archive_entry_free);
	archive_entry_set_pathname(entry.get(), "data/news.txt");
	archive_entry_set_filetype(entry.get(), AE_IFREG);
	archive_entry_set_perm(entry.get(), 0644);
	archive_entry_set_size(entry.get(), int64_t(text.size()));
	archive_write_header(out.get(), entry.get());
	archive_write_data(out.get(), text.data(), text.size());
	archive_write_close(out.get());
	return {bytes.data(), used};
}

// Four servers in the states that a client must tell apart: open, open behind a relay, in maintenance and offline.
// The relay and the open one are this server; what the last asks for is refused. The nine bytes after the comma are
// passed over.
static std::string listServers(int port)
{
	std::string here = "127.0.0.1:" + std::to_string(port);
	return "01@长街灯市=开放,socketip=" + here + "\n" + "02@旧栈桥=开放,socketip=" + here + "#" + here + "\n" +
		   "03@采珠湾=维护\n04@雪关=离线\n05@河上灯市=开放,socketip=" + here + "#far.invalid:20872\n" +
		   "news=今晚码头风大，采珠湾的灯正在修，修好就开门。";
}

Web::Web(std::string update, int gamePort)
	: update(std::move(update)), archive(makeArchive(this->update)), servers(listServers(gamePort))
{
}

std::optional<std::string> Web::page(const std::string &path) const
{
	if (path == "/qyxver/version")
		return update.empty() ? "0.0.1#0M" : update + "#1K";
	if (!update.empty() && path == "/client/" + update + ".zip")
		return archive;
	if (path == "/qyxipd/serverlist2")
		return servers;
	if (path == "/catrack/cat")
		return "ok";
	return {};
}

void Web::serve(asio::ip::tcp::socket socket) const
{
	struct Visit
	{
		asio::ip::tcp::socket socket;
		std::string request = "", reply = "";
	};
	auto visit = std::make_shared<Visit>(Visit{std::move(socket)});
	asio::async_read_until(
		visit->socket, asio::dynamic_buffer(visit->request, 8192), "\r\n\r\n",
		[this, visit](std::error_code fault, size_t) {
			const std::string &request = visit->request;
			if (fault || !request.starts_with("GET "))
				return;
			auto body = page(request.substr(4, request.find_first_of(" ?", 4) - 4));
			visit->reply = body ? "HTTP/1.1 200 OK" : "HTTP/1.1 404 Not Found";
			visit->reply += "\r\nConnection: close\r\nContent-Length: " + std::to_string(body ? body->size() : 0);
			visit->reply += "\r\n\r\n" + body.value_or("");
			asio::async_write(visit->socket, asio::buffer(visit->reply), [visit](std::error_code, size_t) {});
		});
}
