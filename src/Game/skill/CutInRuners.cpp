/*
 * Shows who acts, as a band, a badge or a speech bubble. The band holds up the skill for as long
 * as its shade `dark` exists; a badge leaves `dark` empty, so the step is over at once while the
 * badge plays on by itself. The bubble holds the skill only for the time in `left`.
 */
#include "Game/skill/CutInRuners.h"

#include "Game/Fight/FightLayer.h"
#include "Game/skill/SkillTable.h"
#include "Game/Story/OpeningLines.h"
#include "platform/base/Random.h"
#include "platform/scene/Label.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"

constexpr int badgeZ = 99;

void CutInRenwu::startCmd()
{
	FightCard *user = skill.user();
	if (!user)
		return;
	// Enemies get a badge, with smaller letters for a joint skill. Own cards get the band, except
	// a single user below quality 3. A joint skill of the player without partners shows nothing.
	bool both = armature == "cutin/cutin_hetiji";
	auto partners = skill.partners();
	constexpr int qualityS = 3;
	if (!user->isOwn())
		showBadge(*user, both ? 20 : 25);
	else if (both && !partners.empty())
		showBand(partners);
	else if (!both && user->m_data.quality < qualityS)
		showBadge(*user, 25);
	else if (!both)
		showBand({user});
}

void CutInRenwu::showBadge(FightCard &user, float letters)
{
	auto badge = std::make_shared<Sprite>("uieffect/direnjineng.png");
	badge->at = user.getPosition();
	Point middle{badge->size.width / 2, badge->size.height / 2};
	std::string name = skillName(skill.m_SkillCfg.id);
	if (name.empty() && !key.empty()) { // it is known by its picture alone
		auto &picture = badge->make<Sprite>("skillname/" + key + ".png");
		// The picture fills three quarters of the badge's height: at 100 high on a badge of 60 it
		// is scaled to 0.45.
		picture.setScale(0.75f * badge->size.height / picture.size.height);
		picture.at = middle;
	} else {
		auto &label = badge->make<Label>(name, letters);
		label.anchor = {0.5f, 0.5f};
		label.at = middle;
	}
	badge->run(sequence(scaleTo(0.2f, 1.5f), scaleTo(0.2f, 1), wait(0.3f), removeSelf()));
	skill.field().addEffectToFg(badge, badgeZ);
}

// Its picture, or letters for a skill that has none.
std::shared_ptr<Node> CutInRenwu::nameOfSkill() const
{
	if (!key.empty())
		return std::make_shared<Sprite>("skillname/" + key + ".png");
	auto letters = std::make_shared<Label>(skillName(skill.m_SkillCfg.id), 72.0f, rgb(0xffe08a));
	letters->setOutline(6, rgb(0x4a1020));
	letters->anchor = {0.5f, 0.5f};
	letters->shrinkTo(330);
	return letters;
}

void CutInRenwu::showBand(const std::vector<FightCard *> &figures)
{
	constexpr int pose = 1;
	dark = skill.field().shadeAll();
	// The callback holds its own reference to the shade, so it doesn't depend on this step still
	// being there. Removing the shade is also what lets runCmd report the end.
	auto shown = createArmatureEffect(armature, 0, untilOver([shade = dark] {
										  if (shade)
											  shade->remove();
									  }));
	band = *shown;
	shown->at = {VogWinCenterX(), VogWinCenterY()};
	shown->putOnBone("wenzi", nameOfSkill(), 0);
	const char *bone = "tou";
	// The first figure goes on the bone "tou", a second one on "tou2".
	for (FightCard *figure : figures) {
		auto body = loadArmature("cards/" + figure->getRes());
		body->play(pose);
		shown->putOnBone(std::exchange(bone, "tou2"), body, 0);
	}
	skill.field().addEffectToTopEffect(shown);
}

CutInRenwu::~CutInRenwu()
{
	// Covers a step that is destroyed before its band has ended; the field would stay dark
	// otherwise.
	if (dark)
		dark->remove();
}

void CutInRenwu::cancel()
{
	if (band)
		band->remove();
}

void CutinTuCao::startCmd()
{
	const auto &lines = openingLines().quips;
	FightCard *user = skill.user();
	// Without a user or lines `left` stays 0, so the step doesn't wait. The check also keeps the
	// upper bound of the random index from becoming -1.
	if (!user || lines.empty())
		return;
	auto bubble = std::make_shared<Sprite>("uieffect/osvarduihua.png");
	bubble->anchor = {0.3f, 1};
	bubble->at = user->getPosition();
	bubble->setScale(0);
	auto &text = bubble->make<Label>(lines[size_t(randomBetween(0, int(lines.size()) - 1))], 30.0f, Color{125, 0, 0});
	text.setFont("fzpww.ttf");
	text.setArea(280);
	text.setAlign(Align::center);
	text.anchor = {0.5f, 0.5f};
	text.at = {200, 100};
	bubble->run(sequence(scaleTo(0.2f, 1.2f), scaleTo(0.1f, 1), wait(1.4f), removeSelf()));
	skill.field().addEffectToFg(bubble, badgeZ);
	// Far shorter than the bubble's 1.7 seconds, so the skill goes on while it is still being
	// read.
	left = 0.3f;
}
