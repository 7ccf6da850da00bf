/*
 * Fetches from small servers on this machine to check what callers of GetConnectByAddress and
 * HttpGet receive. Answers reach their functions while comes() lets frames pass, so each test
 * asks, waits with comes() and then compares.
 */
#include "native/Loopback.h"

#include "platform/native/Http.h"

#include <gtest/gtest.h>

namespace {
TEST(Http, HandsTheBodyOverOnTheMainThread)
{
	std::string asked;
	Loopback server(serveHttp([&](const std::string &path) {
		asked = path;
		return path.starts_with("/list") ? "01@星河" : path == "/empty" ? "" : "404";
	}));
	Owner owner;
	// The last two start filled, so being handed nothing differs from not being called.
	std::optional<std::string> body, empty, missing = "", refused = "";
	Utils::GetConnectByAddress(server.address() + "/list?model=a b", owner, [&](auto text) { body = text; });
	ASSERT_TRUE(comes([&] { return body.has_value(); }));
	EXPECT_EQ(*body, "01@星河");
	EXPECT_EQ(asked, "/list?model=a%20b");
	Utils::GetConnectByAddress(server.address() + "/empty", owner, [&](auto text) { empty = text; });
	Utils::GetConnectByAddress(server.address() + "/nothing", owner, [&](auto text) { missing = text; });
	Utils::GetConnectByAddress("file:///etc/hostname", owner, [&](auto text) { refused = text; });
	ASSERT_TRUE(comes([&] { return empty && !missing && !refused; }));
	EXPECT_EQ(*empty, "");
}

TEST(Http, CallsNoOwnerThatIsGone)
{
	std::atomic<int> served = 0;
	Loopback server(serveHttp([&](const std::string &) { return std::to_string(++served); }));
	bool called = false;
	std::optional<std::string> later;
	Owner here;
	{
		Owner gone;
		Utils::GetConnectByAddress(server.address(), gone, [&](auto) { called = true; });
	}
	ASSERT_TRUE(comes([&] { return served == 1; }));
	// Lets more frames pass, in which a late call for the gone owner would show.
	Utils::GetConnectByAddress(server.address(), here, [&](auto text) { later = text; });
	ASSERT_TRUE(comes([&] { return later.has_value(); }));
	EXPECT_FALSE(called);
}

TEST(Http, GivesUpOnAServerThatNeverAnswers)
{
	Loopback silent([](auto guest) {
		char byte;
		// Ends when the client hangs up: read() then throws and Loopback can join this thread.
		while (true)
			asio::read(guest, asio::buffer(&byte, 1));
	});
	HttpGet get{silent.address()};
	get.timeLimit = 1;
	EXPECT_FALSE(get.run());
}

TEST(Http, EscapesWhatAValueCannotCarry)
{
	EXPECT_EQ(addressValue("a b&c=d#+%"), "a%20b%26c%3Dd%23%2B%25");
	EXPECT_EQ(addressValue("02:ab:/?1.2.0-CGWVOG99"), "02:ab:/?1.2.0-CGWVOG99");
	// Each of the character's three UTF-8 bytes is escaped by itself.
	EXPECT_EQ(addressValue("星"), "%E6%98%9F");
}
}
