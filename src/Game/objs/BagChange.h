#pragma once

#include "engine/List.h"

// News of the server about one object of a bag: it is there with these values, or it is gone.
template <typename T> struct BagChange
{
	int guid = 0;
	std::shared_ptr<T> object; // nothing: gone
};

template <typename T> using BagChanges = std::vector<BagChange<T>>;

template <typename T> std::shared_ptr<T> findByGuid(const List<T> &bag, int guid)
{
	return bag.find([guid](const T &object) { return object.m_guid == guid; });
}

// Brings a bag up to date. What is there already changes in place, so that screens which hold it see the new values;
// what the news don't name stays as it is.
template <typename T> void update(List<T> &bag, const BagChanges<T> &news)
{
	for (const BagChange<T> &change : news) {
		auto known = findByGuid(bag, change.guid);
		if (!known)
			bag.push_back(change.object);
		else if (change.object)
			known->copy(*change.object);
		else
			bag.removeObj(known);
	}
}
