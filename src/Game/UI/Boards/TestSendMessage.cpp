/*
 * Sends a request made of two command numbers and one integer, all read from text fields when the
 * key is tapped.
 */
#include "Game/UI/Boards/TestSendMessage.h"

#include "message/Request.h"

#include <charconv>

void TestSendMessage::create()
{
	PopUp::create();
	show("TestSendMessage");
	onTap("btnSend", [this] { request(number("bigCmd"), number("smallCmd")).i(number("myCmd")).send(); });
}

// What a field says in hexadecimal; 0 when that is no number.
int TestSendMessage::number(std::string_view field)
{
	std::string written = widget(field).text();
	const char *end = written.data() + written.size();
	uint32_t value = 0;
	// The whole field must be a number: "1F" gives 31, but "1G", "0x1F" and an empty field give 0.
	auto [read, fault] = std::from_chars(written.data(), end, value, 16);
	return fault == std::errc() && read == end ? int(value) : 0;
}
