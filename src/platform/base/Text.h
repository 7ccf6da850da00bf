#pragma once

#include <string>
#include <string_view>

// Texts are UTF-8 everywhere; they are counted and cut by character, never by byte.

// Takes the next character off the front of the text; damaged bytes come out as U+FFFD, one at a time.
char32_t takeCharacter(std::string_view &text);

int countCharacters(std::string_view text);

// The first `count` characters.
std::string firstCharacters(std::string_view text, int count);

void replaceAll(std::string &text, std::string_view from, std::string_view to);

std::string oneLine(std::string text); // its line breaks become blanks

void appendCharacter(std::string &text, char32_t character);

bool isUtf8(std::string_view text);

// Text that came from elsewhere: what is UTF-8 stays as it is, anything else is read as GBK.
std::string toUtf8(std::string text);
