#pragma once

#include "platform/armature/Armature.h"
#include "platform/armature/Particles.h"

#include <functional>

// Effects that play for a while and go by themselves.

// An effect as the records name it: a movement of an armature, or a file of particles.
struct EffectCfg
{
	std::string armature; // "effect/skill_B1_2"
	int movement = 0;
	std::string plist;			// particles in place of an armature
	float targetRotation = 180; // turn of one that faces a team, when that is the own one
};

// How an armature plays as an effect.
struct Playing
{
	int times = 1;		 // passes; 0 once without looping, -1 as the movement is made
	bool silent = false; // without its sounds
	std::function<void()> onDone = {};
	std::function<void(const std::string &event)> onEvent = {};
};

// For cut-ins: calls once, at the event "over" or at the end, whichever comes first.
Playing untilOver(std::function<void()> function);

// Makes a registered armature that plays a movement and then removes itself. The caller puts it in its place. Nothing
// for a name that isn't registered.
std::shared_ptr<Armature> createArmatureEffect(const std::string &path, int movement = 0, Playing how = {});
std::shared_ptr<Armature> createArmatureEffect(const std::string &path, const std::string &movement, Playing how = {});

// Lets an armature go after one pass of what it plays.
void leaveAtEnd(Armature &effect);

// An effect that goes by itself.
std::shared_ptr<Node> createEffect(const EffectCfg &cfg, Playing how = {});

// The same, staying until its owner removes it: what flies.
std::shared_ptr<Node> createRes(const EffectCfg &cfg);

// The armature "folder/name"; its files are read if they haven't been yet.
std::shared_ptr<Armature> loadArmature(const std::string &path);
