/*
 * Filters texts of the server before they serve as an address or a path; each passes whole or
 * becomes empty.
 */
#include "message/ServerTexts.h"

#include <algorithm>

std::string webAddress(const std::string &text)
{
	bool web = text.rfind("http://", 0) == 0 || text.rfind("https://", 0) == 0;
	// As unsigned char, UTF-8 bytes count as above 127 and pass.
	bool plain = std::all_of(text.begin(), text.end(), [](unsigned char c) { return c > ' ' && c != 127; });
	return web && plain ? text : "";
}

std::string picturePath(const std::string &text)
{
	// Two dots are refused anywhere, even in "a..b.png".
	bool outside = text.find("..") != std::string::npos || text.find_first_of("\\:") != std::string::npos;
	return outside || text.rfind('/', 0) == 0 || text.find('\0') != std::string::npos ? "" : text;
}
