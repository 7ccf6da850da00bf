#pragma once

#include "platform/base/Json.h"
#include "platform/widget/Widget.h"

// Makes widgets of what a layout file says and puts each in its place. Places are gaps to the edges of the widget that
// holds it, or shifts from its middle; rows and columns only help to find them: what stands in one belongs to the
// widget round it.
class LayoutBuilder
{
public:
	explicit LayoutBuilder(bool samples) : samples(samples) {}

	// The whole layout. `window` is the size of a root that names none.
	std::shared_ptr<Widget> build(const Json &layout, Size window);

private:
	using Pin = Widget::Pin;

	// Where something stands along one axis.
	struct Along
	{
		std::optional<float> near, far, middle, length; // gap to the left or lower edge, to the other, shift, size
		float from = 0;
		Pin pin = Pin::near;

		void settle(float room, float own);
		bool stretches() const { return near && far; }
	};
	struct Place
	{
		Along x, y;
	};
	// Widgets that are placed together, each with its corner counted from the block's lower left.
	struct Block
	{
		Size size;
		std::vector<std::pair<std::shared_ptr<Widget>, Point>> parts;
	};

	void fillWith(Widget &parent, const Json &entries, const std::string &where);
	std::vector<Json> repeated(const Json &entry, const std::string &where) const;
	Block make(const Json &entry, Size room, bool inGroup, const std::string &where, Place &place);
	Block makeWidget(const Json &entry, const std::string &kind, Size room, bool inGroup, const std::string &where,
					 Place &place);
	static Block withRoomFor(const std::string &sample, const std::shared_ptr<Widget> &text);
	Block makeGroup(const Json &entry, bool row, Size room, const std::string &where);
	Place readPlace(const Json &entry, const std::string &where) const;

	bool samples;
	int depth = 0; // of the widget that is being made
};
