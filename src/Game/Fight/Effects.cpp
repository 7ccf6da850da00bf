/*
 * Makes the armatures and particles of battle effects and wires up their end. playing attaches
 * leaveWhenDone before the movement starts, so that the effect removes itself and then calls
 * onDone. loadArmature and createRes give things that stay until somebody removes them.
 * createArmatureEffect reads no files itself, so its armature must have been registered before, as
 * loadArmature and createEffect do.
 */
#include "Game/Fight/Effects.h"

#include "engine/CommonUitls.h"
#include "engine/ResManager.h"

static void registerArmature(const std::string &path)
{
	// "effect/skill_B1_2" is split at its last slash into the folder "effect" and the name
	// "skill_B1_2".
	size_t slash = path.rfind('/');
	ResManager::loadTempRes(path.substr(0, slash), path.substr(slash + 1));
}

std::shared_ptr<Armature> loadArmature(const std::string &path)
{
	registerArmature(path);
	return Armature::create(path);
}

// Lets the armature go after its passes, and then tells.
static void leaveWhenDone(Armature &effect, const Playing &how)
{
	if (!how.silent)
		SoundAndEffectEventListener(effect);
	if (how.onEvent)
		effect.frameEvent.add([tell = how.onEvent](const Armature::FrameEvent &event) { tell(event.text); });

	auto leave = [&effect, done = how.onDone] {
		effect.remove();
		if (done)
			done();
	};
	effect.completed.add([leave](const std::string &) { leave(); });
	// With 2 passes the second finished loop ends the effect. 0 and -1 never count down to the end
	// here, so such an effect waits for `completed`.
	effect.loopCompleted.add([leave, left = how.times](const std::string &) mutable {
		if (left > 0 && --left == 0)
			leave();
	});
}

template <typename Movement>
static std::shared_ptr<Armature> playing(const std::string &path, const Movement &movement, const Playing &how)
{
	auto effect = Armature::create(path);
	if (!effect)
		return nullptr;
	leaveWhenDone(*effect, how);
	effect->play(movement, how.times);
	return effect;
}

std::shared_ptr<Armature> createArmatureEffect(const std::string &path, int movement, Playing how)
{
	return playing(path, movement, how);
}

std::shared_ptr<Armature> createArmatureEffect(const std::string &path, const std::string &movement, Playing how)
{
	return playing(path, movement, how);
}

Playing untilOver(std::function<void()> function)
{
	// Both callbacks share one function, which is emptied before it is called, so the end that
	// follows an "over" finds nothing left to call.
	auto once = [function = std::make_shared<std::function<void()>>(std::move(function))] {
		if (auto call = std::exchange(*function, nullptr))
			call();
	};
	return {.onDone = once, .onEvent = [once](const std::string &event) {
				if (event == "over")
					once();
			}};
}

void leaveAtEnd(Armature &effect)
{
	effect.onEnd(effect.owner(), [&effect] { effect.remove(); });
}

std::shared_ptr<Node> createEffect(const EffectCfg &cfg, Playing how)
{
	if (!cfg.plist.empty())
		return std::make_shared<Particles>(cfg.plist);
	registerArmature(cfg.armature);
	return createArmatureEffect(cfg.armature, cfg.movement, std::move(how));
}

std::shared_ptr<Node> createRes(const EffectCfg &cfg)
{
	if (!cfg.plist.empty()) {
		auto particles = std::make_shared<Particles>(cfg.plist);
		particles->removesItself = false;
		return particles;
	}
	auto armature = loadArmature(cfg.armature);
	armature->play(cfg.movement);
	return armature;
}
