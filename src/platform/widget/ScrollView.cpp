/*
 * Scrolls by moving one child panel, `content`, under a view that cuts it off. Changes of the
 * offset pass through place(), which tells moved() and then onScroll. `motion` says who moves the
 * content, and advance() acts on it once a frame: it measures the finger's speed, follows a glide
 * or lets the content coast. When the finger leaves, settle() picks what comes next.
 */
#include "platform/widget/ScrollView.h"

ScrollView::ScrollView() : content(make<Panel>())
{
	touchable = true;
	clips = true;
	content.name = "content";
}

void ScrollView::removeChildren()
{
	// The list is copied before the loop, because remove() takes entries out of the original.
	empty();
	auto all = children();
	for (auto &child : all)
		if (child.get() != &content)
			child->remove();
}

// ---- where it stands ----

Point ScrollView::inside(Point offset) const
{
	// A view of 300 over content of 1000 allows offsets from -700 to 0. Content smaller than the
	// view gets 0 for both bounds and stays in the lower left corner.
	auto hold = [](float at, float view, float whole) { return std::clamp(at, std::min(0.0f, view - whole), 0.0f); };
	return {hold(offset.x, size.width, content.size.width), hold(offset.y, size.height, content.size.height)};
}

void ScrollView::place(Point offset)
{
	// An unchanged offset tells nobody, so a listener that sets the same offset again ends here.
	if (content.at == offset)
		return;
	content.at = offset;
	moved();
	onScroll();
}

void ScrollView::setOffset(Point offset)
{
	// The motion ends before place(), so a glide that an onScroll listener starts is kept.
	motion = Motion::none;
	moves(false);
	place(inside(offset));
}

void ScrollView::scrollTo(Point offset, float seconds)
{
	if (seconds <= 0) {
		setOffset(offset);
		return;
	}
	from = content.at, to = inside(offset);
	passed = 0, lasts = seconds;
	motion = Motion::glide;
	moves(true);
}

void ScrollView::scrollToPercent(float percent, float seconds)
{
	float share = std::clamp(percent, 0.0f, 100.0f) / 100;
	Point offset = content.at;
	// With 700 points of way, 25 percent down is -700 * 0.75 = -525, and percent() turns that back
	// into 25.
	if (horizontal && !vertical)
		offset.x = -(content.size.width - size.width) * share;
	else
		offset.y = -(content.size.height - size.height) * (1 - share);
	scrollTo(offset, seconds);
}

float ScrollView::percent() const
{
	bool sideways = horizontal && !vertical;
	float way = sideways ? content.size.width - size.width : content.size.height - size.height;
	if (way <= 0)
		return 0;
	return sideways ? -content.at.x / way * 100 : 100 + content.at.y / way * 100;
}

void ScrollView::setDirection(bool upAndDown, bool sideways)
{
	vertical = upAndDown;
	horizontal = sideways;
}

// What stands at the top of the view stays there.
void ScrollView::setContentSize(Size newSize)
{
	// Content of 1000 at -700 in a view of 300 gives 0; grown to 1200 it goes to 300 - 1200 =
	// -900, its top still in place.
	float fromTop = content.at.y + content.size.height - size.height;
	content.resize(newSize);
	place(inside({content.at.x, fromTop + size.height - newSize.height}));
}

void ScrollView::resize(Size newSize)
{
	float grown = newSize.height - size.height;
	Panel::resize(newSize);
	place(inside(content.at + Point{0, grown}));
}

// ---- the finger ----

bool ScrollView::dragsAlong(bool alongX) const { return touchable && (alongX ? horizontal : vertical); }

void ScrollView::pressed(Point)
{
	if (motion == Motion::none)
		return;
	// A touch stops a glide or coasting; with the speed cleared, released() lets the content
	// settle where it was caught.
	motion = Motion::finger;
	speed = way = {};
}

void ScrollView::released(Point)
{
	if (motion == Motion::finger)
		settle();
}

void ScrollView::dragBegan(Point where)
{
	finger = fromWindow(where);
	speed = way = {};
	motion = Motion::finger;
	moves(true);
}

void ScrollView::dragMoved(Point where)
{
	Point now = fromWindow(where), by = now - finger;
	finger = now;
	if (!horizontal)
		by.x = 0;
	if (!vertical)
		by.y = 0;
	way = way + by;
	Point wanted = content.at + by, held = inside(wanted);
	// Beyond its edge the content follows the finger at a third of its way.
	auto pull = [this](float old, float want, float edge) {
		// Pulled 30 points past its edge the content goes 10, and 30 more take it to 20. On the
		// way back it follows in full.
		if (want == edge || !bounces)
			return edge;
		return std::abs(want - edge) > std::abs(old - edge) ? old + (want - old) / 3 : want;
	};
	place({pull(content.at.x, wanted.x, held.x), pull(content.at.y, wanted.y, held.y)});
}

void ScrollView::dragEnded()
{
	if (!inertia)
		speed = {};
	settle();
}

// ---- by itself ----

// Goes on after the finger has left: back inside, to where it shall rest, or on with the finger's speed.
void ScrollView::settle()
{
	Point rest = restAfter(content.at, speed);
	if (rest != content.at) {
		scrollTo(rest, 0.25f);
	} else if (std::hypot(speed.x, speed.y) > 40) {
		motion = Motion::coast;
		moves(true);
	} else {
		motion = Motion::none;
		moves(false);
		rested();
	}
}

void ScrollView::advance(float dt)
{
	if (dt <= 0)
		return;
	if (motion == Motion::finger) {
		// Blending evens out jerky frames: from rest, 10 points in 1/60 s give 360. A finger that
		// stops lets the speed fade before it leaves.
		speed = speed * 0.4f + way * (0.6f / dt);
		way = {};
	} else if (motion == Motion::glide) {
		glide(dt);
	} else if (motion == Motion::coast) {
		coast(dt);
	}
}

void ScrollView::glide(float dt)
{
	passed += dt;
	if (passed < lasts) {
		place(from + (to - from) * ease::out(passed / lasts));
		return;
	}
	// Set before place(), whose listener may start another motion; rested() is then left out.
	motion = Motion::none;
	moves(false);
	place(to);
	if (motion == Motion::none)
		rested();
}

void ScrollView::coast(float dt)
{
	Point wanted = content.at + speed * dt, held = inside(wanted);
	bool beyond = wanted != held;
	// The exponential makes the slowing independent of the frame rate: about 9 percent of the
	// speed is left after a second, far less beyond an edge.
	speed = speed * std::exp(-dt * (beyond ? 18.0f : 2.4f));
	place(beyond && !bounces ? held : wanted);
	if (motion == Motion::coast && (std::hypot(speed.x, speed.y) < 15 || (beyond && !bounces))) {
		// Without speed settle() can't choose to coast again.
		speed = {};
		settle();
	}
}

// ---- copies ----

void ScrollView::copyFrom(const Widget &model)
{
	Panel::copyFrom(model);
	auto &view = static_cast<const ScrollView &>(model);
	vertical = view.vertical, horizontal = view.horizontal;
	bounces = view.bounces, inertia = view.inertia;
}

void ScrollView::copyChildren(const Widget &model)
{
	auto &view = static_cast<const ScrollView &>(model);
	// The constructor has already made a content panel, so the model's is copied into it and left
	// out of the loop.
	copy(view.content, content);
	for (auto &child : model.children())
		if (auto *widget = dynamic_cast<Widget *>(child.get()); widget && widget != &view.content)
			add(widget->clone(), widget->z());
}
