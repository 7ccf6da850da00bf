/*
 * Builds the wheel and turns it under the player's finger. press(), drag() and release() follow
 * one touch: they turn the wheel by the change of the finger's angle, decide between tap and turn,
 * and leave a speed behind. coast() runs each frame, wears that speed down and puts the keys in
 * their places, so the touch methods only change numbers.
 */
#include "Game/UI/Home/HomeWheel.h"

#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"

#include <numbers>

constexpr float keyDistance = 160, tapLimit = 15, radian = std::numbers::pi_v<float> / 180;

// The caption stands on the plate that is painted on the key's lower end: ink on paper, cream on the red one.
static void letter(Button &button, const WheelEntry &entry)
{
	button.setText(entry.caption);
	button.setFontSize(entry.chief ? 28 : 22);
	button.setTextColor(entry.chief ? rgb(0xfff3d6) : rgb(0x2a1a24));
	if (entry.chief)
		button.setTextStroke(2.6f, rgb(0x6e1518));
	// Measured from the key's middle: on a plain key 100 high, 20 - 50 puts the caption 30 below
	// it.
	button.captionAt = {0, (entry.chief ? 23 : 20) - button.size.height / 2};
}

// Lamplight behind something, that swells and fades for ever.
static void addLight(Node &behind, float size, float seconds)
{
	auto light = std::make_shared<Sprite>("particle/glow.png");
	light->add = true;
	light->tint = rgb(0xffa85c);
	light->setScale(size / light->size.width);
	light->run(forever(sequence(fadeTo(seconds, 70), fadeTo(seconds, 255))));
	behind.add(light, -1);
}

void HomeWheel::build(const std::vector<WheelEntry> &entries)
{
	addLight(*this, 680, 2.6f);
	disc = &make<Sprite>("UIRes/UIProject/UI_res/UI_bg/main_Umbrella.png");
	for (size_t i = 0; i < entries.size(); i++) {
		const WheelEntry &entry = entries[i];
		// The entry is passed over but `i` still counts it, so the others keep their angles.
		if (entry.picture.empty())
			continue;
		auto &button = make<Button>(entry.picture + ".png", entry.picture + "_press.png");
		button.name = entry.name;
		letter(button, entry);
		if (entry.chief)
			addLight(button, 260, 0.9f);
		button.onTap(entry.act);
		button.touchable = false; // the wheel hears its taps, and while the wheels change nobody does
		// Entry 1 stands at 30 degrees, entry 2 at 90, entry 6 at 330. The hub is worked out too,
		// but its angle isn't used.
		float angle = (30 + 60 * (float(i) - 1)) * radian;
		Point rest = i == 0 ? Point{} : Point{std::cos(angle) * keyDistance, std::sin(angle) * keyDistance};
		keys.push_back({entry.name, &button, rest});
	}
	placeKeys();
	onFrame([this](float dt) { coast(dt); });
	listener = stage().touches.listen(*this, 0,
									  {.began =
										   [this](Point where) {
											   press(where);
											   return true;
										   },
									   .moved = [this](Point where) { drag(where); },
									   .ended = [this](Point where) { release(where); },
									   .cancelled = [this] { letGo(); }});
}

void HomeWheel::takeTouches(bool yes) { stage().touches.setEnabled(listener, yes); }

Widget *HomeWheel::key(std::string_view name) const
{
	for (const Key &key : keys)
		if (key.name == name)
			return key.button;
	return nullptr;
}

// ---- turning ----

float HomeWheel::angleOf(Point where) const
{
	// Taken in the window, where the touches are given too.
	Point middle = toWindow(Point{});
	return std::atan2(where.y - middle.y, where.x - middle.x) / radian;
}

bool HomeWheel::hits(const Key &key, Point where) const { return key.button->windowRect().contains(where); }

void HomeWheel::press(Point where)
{
	// A finger on the wheel stops it at once.
	speed = swept = 0;
	// Not 0, as release() divides by it.
	touchTime = 0.01f;
	lastAngle = angleOf(where);
	mayTap = true;
	for (Key &key : keys)
		key.button->held = hits(key, where);
}

void HomeWheel::drag(Point where)
{
	// The shorter way round, so that a drag across the left side is no full turn.
	float change = std::remainder(angleOf(where) - lastAngle, 360.0f);
	// Grows past 180 instead of jumping: from 170 to -170 the change is 20 and this becomes 190.
	// The remainder above copes with that at the next move.
	lastAngle += change;
	swept += change;
	// The finger's angle grows anticlockwise, `turned` clockwise.
	turned -= change;
	// Beyond 15 degrees the touch is a turn, and stays one even if the finger comes back.
	if (std::abs(swept) > tapLimit && mayTap)
		letGo();
}

void HomeWheel::letGo()
{
	mayTap = false;
	for (Key &key : keys)
		key.button->held = false;
}

void HomeWheel::release(Point where)
{
	// The last stretch counts too, and may still make a turn of what looked like a tap.
	drag(where);
	// The mean speed of the touch: 90 degrees anticlockwise in half a second give -180.
	speed = -swept / touchTime;
	Button *tapped = nullptr;
	for (Key &key : keys)
		if (mayTap && key.button->held && hits(key, where))
			tapped = key.button;
	// Clears `held`, so the tapped key had to be found before.
	letGo();
	if (!tapped)
		return;
	// A tap may have swept a few degrees, which mustn't set the wheel going.
	speed = 0;
	tapped->tap();
}

void HomeWheel::coast(float dt)
{
	touchTime += dt;
	if (speed != 0) {
		turned += speed * dt;
		// Loses a third of its speed each second, but at least 20 degrees a second: from 180 it
		// sheds 60, from 30 it sheds 20. Without that least loss it would creep on; the maximum
		// below keeps it from turning back.
		float slower = std::max(std::abs(speed) / 3, 20.0f) * dt;
		speed = std::copysign(std::max(0.0f, std::abs(speed) - slower), speed);
	}
	placeKeys();
}

void HomeWheel::placeKeys()
{
	disc->rotation = turned;
	// The turn is applied to the places only, not to the keys, which is why these stay upright.
	Affine turn = Affine::placed({}, turned, 1, 1);
	for (Key &key : keys)
		key.button->at = turn * key.rest;
}
