#pragma once

#include "platform/armature/Skeleton.h"
#include "platform/scene/Node.h"

// A figure or effect that moves by its bones. Its origin is its position; scale, mirror, tint and opacity apply to the
// whole. Created but not played it stands in its rest pose.
//
//	auto hero = Armature::create("cards/body_garu");
//	hero->play("idle");
//	hero->completed.add(owner, [](const std::string &movement) { ... });
class Armature : public Node
{
public:
	// Nothing for a name that was never registered. A registered one without art lasts 0.2 s, whatever is played, fires
	// "attevent" half way and "over" at its end, and shows what is put on its bones at its own origin.
	static std::shared_ptr<Armature> create(const std::string &nameOrPath);

	explicit Armature(std::shared_ptr<const Skeleton> skeleton);

	// Plays a movement by index or name. Loop: -1 as the movement is made, 0 once and hold the last frame, above 0
	// looping.
	void play(int index, int loop = -1);
	void play(const std::string &movement, int loop = -1);
	void stop(); // holds the pose
	const std::string &playing() const { return movementName; }
	int movementCount() const { return int(skeleton->movements.size()); }
	bool hasMovement(std::string_view name) const { return skeleton->movementIndex(name) >= 0; }
	float speed = 1;

	// What the frame events of a bone say, over all movements: the sounds that it will ask for, say.
	std::vector<std::string> eventTexts(std::string_view bone) const;

	struct FrameEvent
	{
		std::string bone, text;
		int originFrame = 0, currentFrame = 0; // in sixtieths of a second
	};

	// Who came last is told first.
	Signal<const std::string &> completed;	   // a movement that doesn't loop has ended
	Signal<const std::string &> loopCompleted; // a pass of one that loops has ended
	Signal<const FrameEvent &> frameEvent;

	// Calls once at the first end of either kind.
	void onEnd(const Owner &owner, std::function<void()> function);

	// ---- bones ----
	bool hasBone(std::string_view name) const { return skeleton->boneIndex(name) >= 0; }

	// Puts a node on a bone as its display n, shifted by the offset; what stood there ends.
	void putOnBone(std::string_view bone, std::shared_ptr<Node> node, int display = 0, Point offset = {});

	// Replaces the picture of a bone's display n.
	void putOnBone(std::string_view bone, PicturePtr picture, int display = 0);

	// Shows display n of a bone from now on, whatever the movement says; -1 hides it.
	void showDisplay(std::string_view bone, int display);
	Node *onBone(std::string_view bone, int display = 0) const;

	void visit(Canvas &canvas, const Affine &parentMatrix, const Ink &parentInk) override;
	void advance(float dt) override;

	// Reads all its pictures now, so that no frame waits for a file later.
	void loadPictures();

private:
	// A place on a bone for a node that code puts there; it follows the bone.
	struct Slot
	{
		int bone, display;
		std::shared_ptr<Node> holder;
	};
	struct Pose
	{
		Affine matrix;
		float opacity = 1;
		Color tint;
		int display = 0;
	};

	void playMovement(int index, const std::string &name, int loop);
	bool fireEvents(float from, float to);
	void addInnerArmatures();
	void takePose();
	void followBones();
	Slot *slotOf(int bone, int display);
	const PicturePtr &pictureOf(int bone, int display);

	std::shared_ptr<const Skeleton> skeleton;
	const Skeleton::Movement *movement = nullptr;
	Skeleton::Movement substitute; // for movements that the art doesn't have
	std::string movementName;
	bool looping = false, posed = false;
	float time = 0;
	int playCount = 0;
	std::vector<Pose> poses;
	std::vector<Slot> slots;
	std::vector<int> forced; // displays that code has chosen, by bone; -2 none
	std::vector<std::vector<PicturePtr>> pictures;
};

// The game's name for playing a movement; nothing happens without an armature.
void VogArmaturePlayAction(Armature *armature, int index, int loop = -1);
void VogArmaturePlayAction(Armature *armature, const std::string &movement, int loop = -1);
