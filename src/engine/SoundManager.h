#pragma once

#include <string>

// The game's music and effects. Music lies on a stack: a screen that brings its own gives back what was playing when it
// closes. Voices are exclusive: a new one cuts off the one before.
namespace SoundManager {
void playBgSoundAndClear(const std::string &file); // and empties the stack
void playBgSound(const std::string &file);		   // and puts it on the stack
void lastBgSound();								   // back to the music below

int playEffect(const std::string &file, bool exclusive = false);
void clearEffectSounds(); // stops the exclusive one

void setBackGroundVolume(float volume); // 0 to 1
void setEffectVolume(float volume);

void playEnlistSucces();	// a partner was recruited
void playCloseFormEffect(); // a pop-up closes
void playReturnEffect();	// back from a full screen
void playSwitchEffect();	// another tab or page
}
