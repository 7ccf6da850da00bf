/*
 * Multiplies each stereo pair by one gain, which is kept from call to call.
 */
#include "platform/sound/Limiter.h"

#include <algorithm>
#include <cmath>

void Limiter::apply(float *samples, size_t pairs)
{
	constexpr float loudest = 0.92f, recovery = 1.0f / (44100 / 3);
	for (size_t i = 0; i < pairs; i++, samples += 2) {
		float peak = std::max(std::abs(samples[0]), std::abs(samples[1]));
		gain = std::min(1.0f, gain + recovery);
		// A peak of 1.84 at gain 1 makes the gain 0.5, and the pair then peaks at 0.92.
		if (peak * gain > loudest)
			gain = loudest / peak;
		samples[0] *= gain;
		samples[1] *= gain;
	}
}
