/*
 * Checks that giving up the latest music brings back the one before it, and that a second request
 * changes nothing.
 */
#include "engine/SoundManager.h"

#include "platform/sound/Sound.h"

#include <gtest/gtest.h>

TEST(Music, ComesBackWhenAScreenGivesItsOwnUp)
{
	SoundManager::playBgSoundAndClear("title");
	SoundManager::playBgSound("home");
	SoundManager::playBgSound("battle");
	SoundManager::lastBgSound();
	EXPECT_EQ(Sound::music(), "home");
	SoundManager::lastBgSound();
	EXPECT_EQ(Sound::music(), "home");
}
