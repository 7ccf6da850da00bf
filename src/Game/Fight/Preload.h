#pragma once

#include "message/FightSession.h"
#include "platform/armature/Armature.h"
#include "platform/scene/Picture.h"

// Reads all art and sounds of a battle before its field is shown and keeps the art until the battle is over, so that no
// frame waits for a file.
class Preload
{
public:
	void load(const FightSession &session);

private:
	void keep(const std::string &armature);
	void keepPicture(const std::string &file);
	void keepParticles(const std::string &file);
	void keepCommon();
	void keepCard(int cardId, int fashion);
	void keepSkill(int skillId);
	void keepCommand(const FightCmd &cmd);

	std::map<std::string, std::shared_ptr<Armature>> armatures;
	std::map<std::string, PicturePtr> pictures;
	std::map<std::string, std::shared_ptr<Node>> particles;
};
