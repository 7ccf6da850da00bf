#pragma once

#include <cstddef>

// Keeps a mix of many sounds below the loudest that can be played: it turns the whole down at once where their sum
// would be cut off, and back up within a third of a second. What fits is left as it is.
class Limiter
{
public:
	void apply(float *samples, size_t pairs); // left and right, one after the other

private:
	float gain = 1;
};
