#pragma once

#include <cstdint>

// A whole number between the two, both ends included, all equally likely.
int randomBetween(int low, int high);

// A number between the two.
float randomBetween(float low, float high);

// Makes the numbers that follow the same on every run.
void seedRandom(uint32_t seed);
