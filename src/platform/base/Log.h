#pragma once

#include <string>
#include <string_view>

// The debug log. Lines go to the error stream; tests may read what was written.
// Never log a password, an option's value, a session text or an address that carries one.
void logLine(std::string_view text);

// Logs a text the first time it is given and stays silent afterwards: for missing art and unknown ids.
void logOnce(const std::string &text);

// How many lines were written since the start, for tests that expect a fault to be reported.
int loggedLines();
