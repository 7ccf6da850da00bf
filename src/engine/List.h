#pragma once

#include <algorithm>
#include <memory>
#include <vector>

// An ordered list of shared objects: the cards, the equipment, the items of a player. It never holds nothing. Whoever
// adds or removes objects while walking it walks a copy.
template <typename T> class List
{
public:
	using Object = std::shared_ptr<T>;

	void push_back(Object object)
	{
		if (object)
			objects.push_back(std::move(object));
	}

	void clear() { objects.clear(); }
	int size() const { return int(objects.size()); }
	auto begin() const { return objects.begin(); }
	auto end() const { return objects.end(); }

	// The object at that place, counted from 0, or nothing.
	Object ObjAtIndex(int index) const { return index >= 0 && index < size() ? objects[index] : nullptr; }

	// The first object that the test holds for, or nothing.
	template <typename Test> Object find(Test test) const
	{
		auto found = std::find_if(begin(), end(), [&](const Object &object) { return test(*object); });
		return found == end() ? nullptr : *found;
	}

	template <typename Test> int count(Test test) const
	{
		return int(std::count_if(begin(), end(), [&](const Object &object) { return test(*object); }));
	}

	// Takes out the first place of the object, if it has one.
	void removeObj(const Object &object)
	{
		auto found = std::find(objects.begin(), objects.end(), object);
		if (found != objects.end())
			objects.erase(found);
	}

	// Puts the objects in order. The order tells whether its first argument belongs after its second; what it doesn't
	// separate keeps its place.
	template <typename Order> void sort(Order belongsAfter)
	{
		std::stable_sort(objects.begin(), objects.end(),
						 [&](const Object &a, const Object &b) { return belongsAfter(*b, *a); });
	}

private:
	std::vector<Object> objects;
};
