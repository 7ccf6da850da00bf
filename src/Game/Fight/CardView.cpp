// How a battle card is put together.

#include "Game/Cons/Looks.h"
#include "Game/Fight/Effects.h"
#include "Game/Fight/FightCard.h"
#include "Game/tables/Rules.h"
#include "platform/scene/Label.h"
#include "platform/scene/Sprite.h"
#include "platform/widget/LoadingBar.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/MyGui.h"

// An armature of a folder that plays its first movement.
static std::shared_ptr<Armature> standing(const std::string &path, float scale)
{
	auto armature = loadArmature(path);
	armature->setScale(scale);
	armature->play(0);
	return armature;
}

// Even the highest hat of a giant stays within the window, and everyone else's stays below the bars of the row above.
static float bodyScale(int bossKind)
{
	constexpr float scales[] = {0.73f, 0.7f, 0.68f};
	return scales[std::clamp(bossKind, 0, 2)];
}
static const char *const frame = "cards/cardanimation";

// A layout whose middle stands on its place.
static std::shared_ptr<Widget> panel(const std::string &layout)
{
	auto widget = MyGui::createGui(layout);
	widget->anchor = {0.5f, 0.5f};
	widget->at = {};
	return widget;
}

static void follow(Value &value, LoadingBar &bar)
{
	value.m_valeListeners.add(bar.owner(), [&bar](double percent) { bar.setPercent(float(percent)); });
	bar.setPercent(float(value.getPercent()));
}

void FightCard::buildView()
{
	m_showNode = loadArmature(frame);
	m_ren = std::make_shared<Node>();
	auto first = standing("cards/" + getRes(), bodyScale(m_isBoss));
	bodyA = first.get();
	m_ren->add(first);
	if (m_data.isDoubleCard) {
		auto second = standing("cards/" + m_data.z_cardres, bodyScale(m_isBoss));
		bodyB = second.get();
		m_ren->add(second);
	}
	m_showNode->putOnBone("body", m_ren, 0);
	m_showNode->putOnBone("bufflayer", m_EffectCard.node, 0);
	m_showNode->showDisplay("bufflayer", 0);
	buildBars();
	applyLook(*m_showNode);

	auto behind = std::make_shared<Node>();
	auto glow = standing("cardui/effect_nucaomax", 1), blaze = standing("cardui/effect_nuqibaofa", 2);
	aura = glow.get(), burst = blaze.get();
	behind->add(blaze);
	behind->add(glow);
	m_showNode->putOnBone("sanka", behind, 0);
	m_showNode->showDisplay("sanka", 0);
	showBody();
}

// The colour of a quality, bright enough to be read on a card.
static Color nameColor(int quality)
{
	TextColor color = colorCfg(quality + 1);
	auto bright = [](int channel) { return uint8_t(channel + (255 - channel) * 3 / 4); };
	return {bright(color.r), bright(color.g), bright(color.b)};
}

void FightCard::buildBars()
{
	auto rage = panel("cardui/Nv_1/Nv_1.json");
	follow(m_mp, widget<LoadingBar>(*rage, "nvbar"));
	auto full = std::make_shared<Sprite>("cardui/card_nv.png");
	auto &flame = full->make<Particles>("particle/pe_nv_huoyan.plist");
	flame.setPosition(ParticleRecipe::Position::grouped);
	flame.at = {55, 35};
	flame.setZ(-1); // the word can be read
	m_showNode->putOnBone("tama", rage, 1);
	m_showNode->putOnBone("tama", full, 2);

	auto health = panel("cardui/hpui/hpui.ExportJson");
	auto &bar = widget<LoadingBar>(*health, "hpvalue");
	if (!isOwn())
		bar.setPicture("skin/fill_red");
	follow(m_hp, bar);
	auto name = std::make_shared<Label>(m_data.name, 25.0f, nameColor(m_data.quality));
	name->setFont("fzpww.ttf");
	name->setOutline(3, rgb(0x1a1030));
	name->anchor = {0.5f, 0.5f};
	name->at = {health->size.width / 2, health->size.height / 2 + 25};
	nameLabel = name.get();
	health->add(name);
	auto &grade = health->make<Sprite>(wordsResPath[size_t(m_data.quality) + 1]); // on the frame's upper left corner
	grade.at = {health->size.width / 2 - 82, health->size.height / 2 + 168};
	m_showNode->putOnBone("hp", health, 0);
	m_showNode->showDisplay("hp", 0);
}

// The frame of its quality, and the size and shadow of a boss.
void FightCard::applyLook(Armature &card) const
{
	constexpr int giantFrame = 4;
	card.showDisplay("card", m_isBoss == 2 ? giantFrame : std::min(m_data.quality, 3));
	if (m_isBoss == 2)
		card.showDisplay("shadowd", 1);
	card.setScale(m_scale);
}

// Shows the form that the card has now.
void FightCard::showBody()
{
	bool second = !m_isCardA && bodyB;
	bodyA->visible = !second;
	if (bodyB)
		bodyB->visible = second;
	burst->visible = second;
}

std::string FightCard::getRes() const { return cardBody(m_data.id, m_fashion, !m_isCardA && m_data.isDoubleCard); }

std::shared_ptr<Armature> FightCard::copyCard() const
{
	auto copy = loadArmature(frame);
	copy->putOnBone("body", standing("cards/" + getRes(), bodyScale(m_isBoss)), 1);
	copy->showDisplay("body", 1);
	copy->showDisplay("tama", 0);
	applyLook(*copy);
	copy->play("idle_up");
	return copy;
}
