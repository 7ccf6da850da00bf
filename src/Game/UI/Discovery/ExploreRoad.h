#pragma once

#include "platform/armature/Armature.h"
#include "platform/widget/ScrollView.h"

struct DiscoverCfg;

// The road of the exploration: maps with flags along which a walker goes, one map after another, and from the last one
// back to the first. How far he has come is kept on the device.
class ExploreRoad
{
public:
	ExploreRoad() = default;

	// Shows the map that he is on, in that view.
	explicit ExploreRoad(ScrollView &view);

	// Lets him walk to the next flag, where he finds something.
	void walkOn(std::function<void()> finds);

private:
	const DiscoverCfg *map() const;
	void build();
	void turnPage();
	void lookAt(Point place, float seconds);

	Ref<ScrollView> view;
	Ref<Armature> walker;
	std::vector<Ref<Armature>> flags;
};
