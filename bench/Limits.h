#pragma once

#include <cstddef>
#include <string>
#include <vector>

// What a measurement must not exceed. `main` prints each beside its limit after all have run.
struct Limit
{
	std::string what;	  // for the reader
	std::string measured; // the benchmark's name
	std::string against;  // another benchmark: the ratio of their times is held to the limit
	std::string counter;  // or a counter of the first one: its value is
	double most;
	double usual = 1; // the ratio when all is well: the limit counts in parts of it
};

std::vector<Limit> &limits();

// Put beside the benchmarks that it is about: `static Limited drawing{{...}};`
struct Limited
{
	Limited(Limit limit) { limits().push_back(std::move(limit)); }
};

// How often memory was asked for, files were opened and pictures handed to the graphics card since the start.
struct Spent
{
	size_t allocations, files, uploads;
};
Spent spent();
