#pragma once

#include "message/Payload.h"
#include "platform/scene/Geometry.h"

#include <functional>
#include <string>

// The road of a stage battle: map, preparation, battle, result, and the same map again.

// The chapter whose map opens, and where its picture stands: (0, 0) shows the lower end.
struct ChapterMap
{
	int m_fubenId = 70000;
	Point position = {};
};

// The screen with the map of a chapter of the story or its elite twin. Families and events have maps of their own, and
// use `comeBackTo`.
std::string mapOfChapter(int chapterId);

// Asks the server for a stage, counted from 1; its answer opens the preparation. A battle that begins there closes the
// chapter's map and comes back to it.
void askStage(int chapterId, int index);

// Lets the next battle close a map and come back to it afterwards. The function says what the map is opened with then;
// it is given the place at which its picture stood.
void comeBackTo(const std::string &map, std::function<Payload(Point position)> with);
