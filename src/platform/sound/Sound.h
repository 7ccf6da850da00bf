#pragma once

#include "platform/base/Signal.h"

#include <string>

// Music and effects. Without `open`, as in tests and on machines without a sound card, it plays nothing and still keeps
// account: `started` tells what a player would hear.
namespace Sound {
void open();
void close();

// One piece of music at a time, looping; an empty name stops it.
void playMusic(const std::string &file);
const std::string &music();
void setMusicVolume(float volume); // 0 to 1
float musicVolume();

// Has an effect read on a thread before it is needed, so that no frame waits for it. Ask until it is true.
bool prepare(const std::string &file);

// Plays an effect and gives its number, for `stop`. Many sound at once; the oldest gives way. Of the same effect
// several times in one moment, as when a blow hits a whole row, one copy sounds.
int play(const std::string &file);
extern std::string click; // what a tap sounds like that starts no other effect; the game sets it once
int asked();			  // how many effects `play` was asked for so far
void stop(int effect);
bool playing(int effect);
void setEffectVolume(float volume); // also for what already plays
float effectVolume();

void pauseAll();
void resumeAll();

// Told of every file that starts, music too.
extern Signal<const std::string &> started;
}
