#pragma once

#include "platform/armature/Armature.h"

#include <string>
#include <vector>

// The pieces of a text. Pieces of fewer than two bytes are left out, wherever they stand.
std::vector<std::string> string_split(const std::string &text, const std::string &separator = "|");

// The armature goes when a pass of its movement has ended.
void CCArmatureEffect(const std::shared_ptr<Armature> &armature);

// Frame events of the bone "soundevent" name a sound.
void SoundAndEffectEventListener(Armature &armature);
