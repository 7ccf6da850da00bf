/*
 * Plays skeletal movements and draws the result. advance() moves the clock and tells events and
 * endings; the pose is worked out later, in visit(), and just when something has cleared the posed
 * flag. Nodes put on bones sit in holders that are children of the armature but are drawn in the
 * order of the bones, in place of the bone's picture. Listeners may play another movement or end
 * the armature in the middle of advance(), so playCount and dead() are checked after they are
 * called.
 */
#include "platform/armature/Armature.h"

#include "platform/base/Log.h"
#include "platform/scene/Canvas.h"

#include <algorithm>
#include <numbers>

std::shared_ptr<Armature> Armature::create(const std::string &nameOrPath)
{
	auto skeleton = Skeletons::get(nameOrPath);
	if (!skeleton) {
		logOnce("armature was never registered: " + nameOrPath);
		return nullptr;
	}
	return std::make_shared<Armature>(std::move(skeleton));
}

Armature::Armature(std::shared_ptr<const Skeleton> made) : skeleton(std::move(made))
{
	completed.newestFirst = loopCompleted.newestFirst = frameEvent.newestFirst = true;
	poses.resize(skeleton->bones.size());
	// Here -2 leaves the choice to the movement, since -1 already means that nothing is shown.
	forced.assign(skeleton->bones.size(), -2);
	pictures.resize(skeleton->bones.size());
	substitute.events = {{0.1f, "", "attevent"}, {0.2f, "", "over"}};
	// takePose() looks up a track for every bone, so the substitute needs as many, though they are
	// empty.
	substitute.tracks.resize(skeleton->bones.size());
	addInnerArmatures();
}

// Displays that are armatures themselves play their first movement. Files that hold each other in a ring end here.
void Armature::addInnerArmatures()
{
	// Shared by all armatures, because create() below runs this method again for the inner one.
	// The outermost starts at 0, and at 3 the nesting stops, so at most three levels hang below
	// it.
	static int depth = 0;
	constexpr int deepest = 3;
	if (depth == deepest)
		return;
	depth++;
	for (const Skeleton::Bone &bone : skeleton->bones) {
		for (size_t display = 0; display < bone.displays.size(); display++) {
			const std::string &path = bone.displays[display].armature;
			size_t slash = path.rfind('/');
			if (path.empty() || slash == std::string::npos)
				continue;
			// The path splits at its last slash: "a/b/c" gives "a/b" and "c". It has to be
			// registered before create(), which returns nothing for unknown names.
			Skeletons::add(path.substr(0, slash), path.substr(slash + 1));
			auto inner = create(path);
			inner->play(0);
			putOnBone(bone.name, std::move(inner), int(display));
		}
	}
	depth--;
}

// ---- playing ----

void Armature::play(int index, int loop)
{
	bool known = index >= 0 && index < int(skeleton->movements.size());
	// An index out of range still plays: play(7) with three movements runs the substitute under
	// the name "7", and its end is reported under that name.
	playMovement(known ? index : -1, known ? skeleton->movements[index].name : std::to_string(index), loop);
}

void Armature::play(const std::string &name, int loop) { playMovement(skeleton->movementIndex(name), name, loop); }

void Armature::playMovement(int index, const std::string &name, int loop)
{
	// Points into the skeleton, which the armature keeps alive, or to its own substitute.
	movement = index >= 0 ? &skeleton->movements[index] : &substitute;
	movementName = name;
	looping = loop < 0 ? movement->loop : loop > 0;
	time = 0;
	// Counts even when the same movement starts over, so advance() can tell a restart from going
	// on.
	playCount++;
	posed = false;
	moves(true);
}

std::vector<std::string> Armature::eventTexts(std::string_view bone) const
{
	std::vector<std::string> texts;
	for (const auto &each : skeleton->movements)
		for (const auto &event : each.events)
			if (event.bone == bone)
				texts.push_back(event.text);
	return texts;
}

void Armature::stop() { moves(false); }

void Armature::onEnd(const Owner &owner, std::function<void()> function)
{
	// The ids exist only after the handler has been added, and both copies of it need them, so
	// they share this pair. The handler leaves both signals before it calls, which keeps the call
	// to one and lets the function register anew.
	auto ids = std::make_shared<std::pair<int, int>>();
	auto end = [this, ids, call = std::move(function)](const std::string &) {
		completed.remove(ids->first);
		loopCompleted.remove(ids->second);
		call();
	};
	ids->first = completed.add(owner, end);
	ids->second = loopCompleted.add(owner, end);
}

// Tells the events of a stretch of time. False when a listener has ended the armature or played something else.
bool Armature::fireEvents(float from, float to)
{
	int played = playCount;
	for (const auto &event : movement->events) {
		// The start belongs to the stretch and the end doesn't, so an event on the border of two
		// frames is told once, in the later one.
		if (event.time < from || event.time >= to)
			continue;
		frameEvent({event.bone, event.text, int(event.time * 60), int(to * 60)});
		if (dead() || playCount != played)
			return false;
	}
	return true;
}

void Armature::advance(float dt)
{
	if (!movement)
		return;
	float from = time;
	time += dt * speed;
	posed = false;
	float length = movement->seconds;
	if (time < length) {
		fireEvents(from, time);
		return;
	}
	int played = playCount;
	std::string ended = movementName; // a listener may play another one
	// A long frame may hold several passes. With length 0.5, time 0.4 and dt 1.2, the clock
	// reaches 1.6, loopCompleted is told three times and 0.1 is left. Ten passes are the limit,
	// which also ends the loop for a movement of length zero.
	for (int passes = 0; time >= length && passes < 10; passes++) {
		// The extra 0.001 takes in events that lie exactly at the end, such as the substitute's
		// "over" at 0.2.
		if (!fireEvents(from, length + 0.001f))
			return;
		from = 0;
		if (!looping) {
			time = length;
			// Stopped before the listeners are told, so that one which plays the next movement
			// isn't stopped again afterwards.
			moves(false);
			completed(ended);
			return;
		}
		time -= length;
		loopCompleted(ended);
		if (dead() || playCount != played)
			return;
	}
	// Cuts off what is still left after ten passes.
	time = std::min(time, length);
	fireEvents(0, time);
}

// ---- poses ----

static float mix(float from, float to, float part) { return from + (to - from) * part; }

static Skeleton::Change mix(const Skeleton::Change &a, const Skeleton::Change &b, float part)
{
	return {{mix(a.shift.x, b.shift.x, part), mix(a.shift.y, b.shift.y, part)},
			mix(a.turn, b.turn, part),
			mix(a.scaleX, b.scaleX, part),
			mix(a.scaleY, b.scaleY, part),
			mix(a.opacity, b.opacity, part),
			mix(a.red, b.red, part),
			mix(a.green, b.green, part),
			mix(a.blue, b.blue, part)};
}

// The change at a moment, and the display that was chosen last.
static Skeleton::Change changeAt(const std::vector<Skeleton::Key> &track, float time, int &display)
{
	if (track.empty())
		return {};
	size_t next = 0;
	for (; next < track.size() && track[next].time <= time; next++)
		if (track[next].display)
			display = *track[next].display;
	if (next == 0)
		return track[0].change;
	const Skeleton::Key &from = track[next - 1];
	// The easing belongs to the key that is being approached; without one the change jumps when
	// that key is reached.
	if (next == track.size() || !track[next].easing)
		return from.change;
	const Skeleton::Key &to = track[next];
	// For keys at 0.2 and 0.6 and a time of 0.3, the easing gets 0.25. The divisor is above zero,
	// because the next key lies after the current time and the previous one doesn't.
	return mix(from.change, to.change, to.easing((time - from.time) / (to.time - from.time)));
}

void Armature::takePose()
{
	posed = true;
	// A child multiplies its parent's matrix of this same pose, so parents must be done first.
	// Opacity and tint aren't handed down from bone to bone.
	for (int i : skeleton->parentsFirst) {
		const Skeleton::Bone &bone = skeleton->bones[i];
		Pose &pose = poses[i];
		pose.display = bone.show;
		Skeleton::Change change = movement ? changeAt(movement->tracks[i], time, pose.display) : Skeleton::Change();
		if (forced[i] != -2)
			pose.display = forced[i];
		Affine own = Affine::placed(bone.at + change.shift, bone.turn + change.turn, bone.scaleX * change.scaleX,
									bone.scaleY * change.scaleY);
		pose.matrix = bone.parent >= 0 ? poses[bone.parent].matrix * own : own;
		pose.opacity = change.opacity;
		pose.tint = {uint8_t(change.red), uint8_t(change.green), uint8_t(change.blue)};
	}
	followBones();
}

// Moves what code has put on bones to where the bones are now.
void Armature::followBones()
{
	for (Slot &slot : slots) {
		Node &holder = *slot.holder;
		if (slot.bone < 0)
			continue;
		const Pose &pose = poses[slot.bone];
		const Affine &matrix = pose.matrix;
		holder.at = {matrix.x, matrix.y};
		// Splits the matrix back into what a node holds. With a = 0 and b = 2 this gives a
		// rotation of -90 degrees and a scaleX of 2. Slant is lost.
		holder.rotation = -std::atan2(matrix.b, matrix.a) * 180 / std::numbers::pi_v<float>;
		holder.scaleX = std::hypot(matrix.a, matrix.b);
		// The determinant keeps a mirrored bone mirrored: a = 1 and d = -1 give a scaleY of -1. A
		// width of zero would divide by zero.
		holder.scaleY = holder.scaleX > 0 ? (matrix.a * matrix.d - matrix.b * matrix.c) / holder.scaleX : 0;
		holder.opacity = int(pose.opacity);
		holder.tint = pose.tint;
		holder.visible = pose.display == slot.display;
	}
}

// ---- bones ----

Armature::Slot *Armature::slotOf(int bone, int display)
{
	for (Slot &slot : slots)
		if (slot.bone == bone && slot.display == display)
			return &slot;
	return nullptr;
}

void Armature::putOnBone(std::string_view name, std::shared_ptr<Node> node, int display, Point offset)
{
	int bone = skeleton->boneIndex(name);
	// A skeleton without bones takes any name. Such nodes get bone -1 and pile up instead of
	// replacing each other.
	if (bone < 0 && !skeleton->bones.empty()) {
		logOnce(skeleton->sheet + ": no bone " + std::string(name));
		return;
	}
	if (Slot *taken = slotOf(bone, display); taken && bone >= 0) {
		taken->holder->remove();
		slots.erase(slots.begin() + (taken - slots.data()));
	}
	// The holder takes over the bone's place, turn and scale, so the node keeps its own values
	// plus the offset. A null node leaves an empty holder, which blanks that display.
	auto holder = std::make_shared<Node>();
	if (node) {
		node->at = node->at + offset;
		holder->add(std::move(node));
	}
	holder->name = name;
	add(holder);
	slots.push_back({bone, display, holder});
	// A bone without displays in the art would otherwise keep what the movement chooses and might
	// not show the new node.
	if (bone >= 0 && (skeleton->bones[bone].displays.empty() || forced[bone] == display))
		forced[bone] = display;
	posed = false;
}

void Armature::putOnBone(std::string_view name, PicturePtr picture, int display)
{
	int bone = skeleton->boneIndex(name);
	if (bone < 0 || display < 0)
		return;
	auto &own = pictures[bone];
	own.resize(std::max({own.size(), size_t(display) + 1, skeleton->bones[bone].displays.size()}));
	// A null picture brings back the one from the art, as pictureOf() loads it again when next
	// asked.
	own[display] = std::move(picture);
}

void Armature::showDisplay(std::string_view name, int display)
{
	int bone = skeleton->boneIndex(name);
	if (bone < 0)
		return;
	// Passing -2 hands the choice back to the movement.
	forced[bone] = display;
	posed = false;
}

Node *Armature::onBone(std::string_view name, int display) const
{
	int bone = skeleton->boneIndex(name);
	for (const Slot &slot : slots)
		if (slot.bone == bone && slot.display == display && !slot.holder->children().empty())
			return slot.holder->children()[0].get();
	return nullptr;
}

// ---- drawing ----

const PicturePtr &Armature::pictureOf(int bone, int display)
{
	static const PicturePtr none;
	auto &own = pictures[bone];
	const auto &displays = skeleton->bones[bone].displays;
	if (own.size() < displays.size())
		own.resize(displays.size());
	if (display < 0 || display >= int(own.size()))
		return none;
	if (!own[display] && display < int(displays.size()) && !displays[display].frame.empty()) {
		own[display] = Pictures::frame(skeleton->sheet, displays[display].frame);
		if (!own[display])
			own[display] = std::make_shared<Picture>(); // without a page: isn't looked for again
	}
	return own[display];
}

void Armature::loadPictures()
{
	for (size_t bone = 0; bone < skeleton->bones.size(); bone++)
		for (size_t display = 0; display < skeleton->bones[bone].displays.size(); display++)
			pictureOf(int(bone), int(display));
}

void Armature::visit(Canvas &canvas, const Affine &parentMatrix, const Ink &parentInk)
{
	if (!visible || opacity <= 0)
		return;
	// Hidden armatures return above, so their pose isn't computed until they are seen again.
	if (!posed)
		takePose();
	Affine matrix = parentMatrix * toParent();
	Ink ink = parentInk.with(tint, opacity);
	// Holders are children too; without this test they would be drawn a second time, outside the
	// order of the bones.
	auto isSlot = [this](const std::shared_ptr<Node> &child) {
		return std::any_of(slots.begin(), slots.end(), [&](const Slot &slot) { return slot.holder == child; });
	};
	auto drawOthers = [&](bool behind) {
		for (size_t i = 0; i < children().size(); i++)
			if (const auto &child = children()[i]; (child->z() < 0) == behind && !isSlot(child))
				child->visit(canvas, matrix, ink);
	};
	drawOthers(true);
	// Later bones cover earlier ones. With drawn off, bones and what sits on them are left out,
	// while other children still show.
	for (size_t i = 0; i < poses.size() && drawn; i++) {
		const Pose &pose = poses[i];
		if (Slot *slot = slotOf(int(i), pose.display)) {
			slot->holder->visit(canvas, matrix, ink);
			continue;
		}
		const PicturePtr &picture = pictureOf(int(i), pose.display);
		if (!picture || !picture->page || pose.opacity <= 0)
			continue;
		const auto &displays = skeleton->bones[i].displays;
		// A replaced picture keeps the pivot of the art's display; one without a frame in the art
		// is centred on the bone.
		Point pivot = pose.display < int(displays.size()) && !displays[pose.display].frame.empty()
						  ? displays[pose.display].pivot
						  : Point{picture->size.width / 2, picture->size.height / 2};
		Ink own = ink.with(pose.tint, int(pose.opacity));
		own.add = own.add || skeleton->bones[i].add;
		canvas.picture(*picture, {-pivot.x, -pivot.y, picture->size.width, picture->size.height}, matrix * pose.matrix,
					   own);
	}
	// Without bones, what was put on them stands at the origin.
	for (const Slot &slot : slots)
		if (slot.bone < 0)
			slot.holder->visit(canvas, matrix, ink);
	drawOthers(false);
}

void VogArmaturePlayAction(Armature *armature, int index, int loop)
{
	if (armature)
		armature->play(index, loop);
}

void VogArmaturePlayAction(Armature *armature, const std::string &movement, int loop)
{
	if (armature)
		armature->play(movement, loop);
}
