#pragma once

#include "platform/scene/Geometry.h"
#include "platform/scene/Picture.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

// What an armature file holds: bones with their pictures, and movements that change them over time. Read once, shared
// by all armatures of that kind, never changed.
struct Skeleton
{
	struct Display
	{
		std::string frame;	  // in the armature's own sheet
		Point pivot;		  // the point of the frame that lies on the bone
		std::string armature; // or another armature, FOLDER/NAME
	};
	struct Bone
	{
		std::string name;
		int parent = -1;
		Point at;
		float turn = 0, scaleX = 1, scaleY = 1;
		bool add = false;
		int show = 0;
		std::vector<Display> displays;
	};
	// How far a bone is from its rest pose at one moment.
	struct Change
	{
		Point shift;
		float turn = 0, scaleX = 1, scaleY = 1, opacity = 255;
		float red = 255, green = 255, blue = 255;
	};
	struct Key
	{
		float time = 0;
		Change change;
		std::optional<int> display;
		float (*easing)(float) = nullptr; // none: jumps at its moment
	};
	struct Event
	{
		float time = 0;
		std::string bone, text;
	};
	struct Movement
	{
		std::string name;
		float seconds = 0.2f;
		bool loop = false;
		std::vector<std::vector<Key>> tracks; // one for each bone, empty at rest
		std::vector<Event> events;			  // in the order of time
	};

	std::string sheet;
	std::vector<Bone> bones;
	std::vector<int> parentsFirst;
	std::vector<Movement> movements;

	int boneIndex(std::string_view name) const;
	int movementIndex(std::string_view name) const;
};

// Finds the skeletons of the game. A file must be registered before armatures can be made of it, under its folder and
// name, since equal names in different folders are different things; a bare name means the one registered last.
namespace Skeletons {
// FOLDER/NAME.ExportJson with its pictures in FOLDER/NAME0.plist. Twice does no harm.
void add(const std::string &folder, const std::string &name);

// Nothing unless it was registered. What was registered but has no file gives a stand-in without bones.
std::shared_ptr<const Skeleton> get(const std::string &nameOrPath);

void forgetAll();
}
