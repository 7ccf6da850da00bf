#pragma once

#include <string>

namespace devserver {
class Guest;
class World;

// Lets one of the people whom the server plays speak of something that has happened, in the words that data/chatter.tsv
// has for the occasion. Some things are said to everybody, some to one player alone; who isn't given a speaker hears
// from anybody.
//
//     remark(world, "arena_up", rival.id);            on the street
//     remark(world, "robbing", thief.id, victim.id);  to a player: also what is said privately
void remark(World &world, const std::string &occasion, int speaker = 0, int listener = 0);

// Lets one of them answer what a player has told him.
void letAnswer(World &world, int person, int player, const std::string &words);

// Lets a player speak, to everybody whom the channel reaches or to one listener. The people answer him.
void speak(World &world, int player, int channel, const std::string &words, int listener = 0);

// Tells a player what was said on the street and in his family before he came.
void tellTalk(Guest &guest);
}
