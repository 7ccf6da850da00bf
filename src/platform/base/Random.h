#pragma once

#include <cstddef>
#include <cstdint>

// A whole number between the two, both ends included, all equally likely.
int randomBetween(int low, int high);

// A number between the two.
float randomBetween(float low, float high);

// One of some things, all equally likely. There must be some.
const auto &oneOf(const auto &things) { return things[size_t(randomBetween(0, int(things.size()) - 1))]; }

// Makes the numbers that follow the same on every run.
void seedRandom(uint32_t seed);
