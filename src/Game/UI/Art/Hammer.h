#pragma once

#include <string>

class Armature;
class BaseForm;
class Node;

// A blow of the hammer on the plate of a piece of gear. When it lands, big letters tell how many levels it gave, and
// what they add rises as a text. The caller plays the sound.
constexpr float blowLands = 0.3f, blowEnds = 1.3f; // seconds
void strikeHammer(BaseForm &screen, int levels, const std::string &gains);

// Big letters that bounce in at the middle of the window. The word is a picture, or one of the effect's own: 0 a great
// success, 1 a level more, 2 an advance; the count, 1 to 5, stands behind it, and 0 is none.
Armature &flashWord(Node &layer, int word, int count = 1);
void flashWord(Node &layer, const std::string &picture, int count = 1);
