#pragma once

#include "message/FightSession.h"
#include "platform/armature/Armature.h"
#include "platform/scene/Picture.h"

#include <set>

// Has all art and sounds of a battle read on threads before its field is shown, and keeps the art until the battle is
// over, so that no frame waits for a file.
class Preload
{
public:
	explicit Preload(std::shared_ptr<FightSession> session);

	const std::shared_ptr<FightSession> session;

	// Takes what has come, for a few milliseconds. True when all is there; ask every frame until then. Where pictures
	// don't come later than they are asked for, it is true at once.
	bool finish();

private:
	void need(const std::string &armature);
	void needCommon();
	void needCard(int cardId, int fashion);
	void needSkill(int skillId);
	void needCommand(const FightCmd &cmd);
	void take(const std::string &armature);

	std::set<std::string> coming, sounds; // armatures and sounds that are being read
	std::map<std::string, std::shared_ptr<Armature>> armatures;
	std::map<std::string, PicturePtr> pictures;
	std::map<std::string, std::shared_ptr<Node>> particles;
};
