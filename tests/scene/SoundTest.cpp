/*
 * Checks the limiter on a computed mix and the rule for repeated effects on silent files. The
 * second test needs SDL's dummy driver, chosen before the sound opens, so that it runs without a
 * sound device.
 */
#include "scene/Scene.h"

#include "platform/sound/Limiter.h"
#include "platform/sound/Sound.h"

#include <SDL.h>

TEST(SoundTest, LoudMixesAreTurnedDownAndQuietOnesLeftAlone)
{
	std::vector<float> mix(2000);
	for (size_t i = 0; i < mix.size(); i++)
		mix[i] = (i < 1000 ? 0.5f : 6.0f) * std::sin(float(i / 2) * 0.1f);
	std::vector<float> before = mix;
	Limiter limiter;
	limiter.apply(mix.data(), mix.size() / 2);
	EXPECT_TRUE(std::equal(mix.begin(), mix.begin() + 1000, before.begin()));
	EXPECT_LT(*std::max_element(mix.begin(), mix.end()), 1);
	EXPECT_GT(*std::max_element(mix.begin() + 1000, mix.end()), 0.8f);
}

// A second of silence.
static std::string silence()
{
	std::string data(88200, '\0'), head = "RIFF....WAVEfmt ";
	auto number = [&head](uint32_t value, int bytes) {
		for (int i = 0; i < bytes; i++)
			head += char(value >> (8 * i));
	};
	// PCM, one channel, 44100 samples a second of 2 bytes each: 88200 bytes are one second.
	number(16, 4), number(1, 2), number(1, 2), number(44100, 4), number(88200, 4), number(2, 2), number(16, 2);
	head += "data";
	number(uint32_t(data.size()), 4);
	return head + data;
}

TEST_F(SceneTest, OneCopyOfAnEffectSoundsAtATime)
{
	SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
	write("blow.wav", silence());
	write("other.wav", silence());
	Sound::open();
	int first = Sound::play("blow.wav");
	EXPECT_TRUE(Sound::playing(first));
	// Asked again at once, it returns the copy that is already playing.
	EXPECT_EQ(Sound::play("blow.wav"), first);
	EXPECT_NE(Sound::play("other.wav"), first);
	SDL_Delay(100);
	EXPECT_NE(Sound::play("blow.wav"), first) << "a moment later it sounds again";
	Sound::close();
}
