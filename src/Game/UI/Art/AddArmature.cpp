/*
 * Loads an armature's art, starts it and hands it to a node; flashArmature does so for a single
 * pass and leaves the rest to CCArmatureEffect.
 */
#include "Game/UI/Art/AddArmature.h"

#include "engine/CommonUitls.h"
#include "engine/ResManager.h"

Armature &addArmature(Node &holder, const std::string &path, int movement, Point at, int z, int loop)
{
	// Split at the last slash: "uieffect/effect_baoxiang" loads "effect_baoxiang" from "uieffect".
	size_t slash = path.rfind('/');
	ResManager::loadTempRes(path.substr(0, slash), path.substr(slash + 1));
	auto armature = Armature::create(path);
	armature->at = at;
	armature->play(movement, loop);
	holder.add(armature, z);
	return *armature;
}

Armature &flashArmature(Node &holder, const std::string &path, int movement, Point at, int z)
{
	Armature &armature = addArmature(holder, path, movement, at, z, 1);
	CCArmatureEffect(std::static_pointer_cast<Armature>(armature.shared_from_this()));
	return armature;
}
