#include "platform/native/SocketTcpManager.h"

#include "platform/base/Log.h"

#define ASIO_STANDALONE
#include <asio.hpp>
#include <asio/ssl.hpp>

#include <atomic>
#include <deque>
#include <mutex>
#include <thread>

using asio::ip::tcp;

// The thread on which every link of the run does its work.
struct SocketTcpManager::Network
{
	std::shared_ptr<asio::io_context> work = std::make_shared<asio::io_context>();
	asio::executor_work_guard<asio::io_context::executor_type> guard{work->get_executor()};
	std::thread thread{[this] { work->run(); }};

	~Network()
	{
		work->stop();
		thread.join();
	}
};

// One connection from its look-up to its end. The main thread sees its state, hands messages in and takes messages
// out; everything else happens on the network's thread. A closed link is forgotten by the client and ends by itself.
class SocketTcpManager::Link : public std::enable_shared_from_this<Link>
{
public:
	Link(asio::io_context &work, const ConnectionSettings &settings)
		: work(work), settings(settings), security(asio::ssl::context::tls_client),
		  stream(work, prepare(security, settings)), limit(work)
	{
	}

	std::atomic<ConnectState> state = ConnectState_none;

	void open(const std::shared_ptr<asio::io_context> &network, const std::string &host, const std::string &port)
	{
		state = ConnectState_waiting;
		asio::post(work, [self = shared_from_this()] {
			self->limit.expires_after(std::chrono::microseconds(int64_t(self->settings.timeLimit * 1e6)));
			self->limit.async_wait([self](std::error_code stopped) {
				if (!stopped)
					self->end("no answer in time");
			});
		});
		// A name server that doesn't answer holds its caller for long, so that nobody waits for this thread.
		std::thread([network, link = weak_from_this(), host, port] {
			asio::io_context local;
			std::error_code fault;
			auto places = tcp::resolver(local).resolve(host, port, fault);
			asio::post(*network, [link, places, fault] {
				if (auto self = link.lock())
					self->connect(places, fault);
			});
		}).detach();
	}

	void send(std::string bytes)
	{
		asio::post(work, [self = shared_from_this(), bytes = std::move(bytes)]() mutable {
			self->outgoing.push_back(std::move(bytes));
			if (self->outgoing.size() == 1)
				self->write();
		});
	}

	std::optional<Message> take()
	{
		std::lock_guard guard(lock);
		if (incoming.empty())
			return {};
		Message first = std::move(incoming.front());
		incoming.pop_front();
		return first;
	}

	void close()
	{
		asio::post(work, [self = shared_from_this()] { self->end(""); });
	}

private:
	static asio::ssl::context &prepare(asio::ssl::context &security, const ConnectionSettings &settings)
	{
		if (!settings.plain) {
			security.load_verify_file(settings.authorityFile);
			security.set_verify_mode(asio::ssl::verify_peer);
			security.set_verify_callback(asio::ssl::host_name_verification(settings.serverName));
			SSL_CTX_set_min_proto_version(security.native_handle(), TLS1_2_VERSION);
		}
		return security;
	}

	void connect(const tcp::resolver::results_type &places, std::error_code fault)
	{
		if (ended || failed(fault))
			return;
		asio::async_connect(
			stream.next_layer(), places, [self = shared_from_this()](std::error_code fault, const tcp::endpoint &) {
				if (self->ended || self->failed(fault))
					return;
				self->stream.next_layer().set_option(tcp::no_delay(true), fault);
				if (self->settings.plain)
					return self->begin();
				SSL_set_tlsext_host_name(self->stream.native_handle(), self->settings.serverName.c_str());
				self->stream.async_handshake(asio::ssl::stream_base::client, [self](std::error_code fault) {
					if (!self->ended && !self->failed(fault))
						self->begin();
				});
			});
	}

	void begin()
	{
		limit.cancel();
		state = ConnectState_ok;
		readHead();
	}

	void readHead()
	{
		buffer.resize(Message::headSize);
		transfer(asio::buffer(buffer), [this] {
			auto length = message.readHead(buffer);
			if (!length)
				return end("a message that can't be one");
			readBody(*length);
		});
	}

	void readBody(size_t length)
	{
		message.body.resize(length);
		transfer(asio::buffer(message.body), [this] {
			{
				std::lock_guard guard(lock);
				incoming.push_back(std::move(message));
			}
			message = {};
			readHead();
		});
	}

	// Fills the buffer from the connection, then goes on.
	template <typename Next> void transfer(asio::mutable_buffer buffer, Next next)
	{
		auto then = [self = shared_from_this(), next](std::error_code fault, size_t) {
			if (!self->ended && !self->failed(fault))
				next();
		};
		if (settings.plain)
			asio::async_read(stream.next_layer(), buffer, then);
		else
			asio::async_read(stream, buffer, then);
	}

	void write()
	{
		auto then = [self = shared_from_this()](std::error_code fault, size_t) {
			if (self->ended || self->failed(fault))
				return;
			self->outgoing.pop_front();
			if (!self->outgoing.empty())
				self->write();
		};
		if (settings.plain)
			asio::async_write(stream.next_layer(), asio::buffer(outgoing.front()), then);
		else
			asio::async_write(stream, asio::buffer(outgoing.front()), then);
	}

	bool failed(std::error_code fault)
	{
		if (fault)
			end(fault.message());
		return bool(fault);
	}

	void end(const std::string &reason)
	{
		if (ended)
			return;
		ended = true;
		if (!reason.empty())
			logLine("game server: " + reason);
		limit.cancel();
		std::error_code ignored;
		stream.next_layer().close(ignored);
		state = ConnectState_fail;
	}

	asio::io_context &work;
	ConnectionSettings settings;
	asio::ssl::context security;
	asio::ssl::stream<tcp::socket> stream;
	asio::steady_timer limit;
	bool ended = false;

	std::string buffer;
	Message message;
	std::deque<std::string> outgoing;

	std::mutex lock;
	std::deque<Message> incoming;
};

SocketTcpManager::SocketTcpManager(ConnectionSettings settings)
	: settings(std::move(settings)), network(std::make_unique<Network>())
{
}

SocketTcpManager::~SocketTcpManager() = default;

void SocketTcpManager::closeConnect()
{
	if (link)
		link->close();
	link = nullptr;
}

int SocketTcpManager::CreatConnect()
{
	closeConnect();
	try {
		link = std::make_shared<Link>(*network->work, settings);
		return 0;
	} catch (const std::system_error &fault) {
		logLine("authority file " + settings.authorityFile + ": " + fault.what());
		return -1;
	}
}

void SocketTcpManager::Connect(const std::string &host, const std::string &port)
{
	if ((link && link->state == ConnectState_none) || CreatConnect() != -1)
		link->open(network->work, host, port);
}

ConnectState SocketTcpManager::getConnectState() const { return link ? link->state.load() : ConnectState_none; }

void SocketTcpManager::sendMessage(int type, int command, const std::string &body)
{
	if (body.size() > Message::longestBody)
		logLine("request " + std::to_string(type) + "," + std::to_string(command) + " is too long to send");
	else if (isContented())
		link->send(Message{type, command, body}.packed());
}

std::optional<Message> SocketTcpManager::getFirstMsg() { return link ? link->take() : std::nullopt; }
