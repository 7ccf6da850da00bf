/*
 * Runs the battle screen from the dark curtain to the result. It waits until the art is ready,
 * builds the layers and controls and lets the playback place the first wave; from then on each
 * frame advances the playback and sorts the cards. A card is in m_fightCards and its node in
 * m_cardLayer, and both have to change together. The last command or a skip ends in Over, and free
 * undoes what create has set outside the screen.
 */
#include "Game/Fight/FightLayer.h"

#include "engine/ResManager.h"
#include "engine/SoundManager.h"
#include "Game/Fight/Effects.h"
#include "Game/Fight/Field.h"
#include "Game/Fight/Fight.h"
#include "Game/Fight/FightResult.h"
#include "Game/Fight/FightSpeed.h"
#include "Game/Fight/Shakes.h"
#include "Game/Fight/SoulLayer.h"
#include "Game/tables/Tables.h"
#include "platform/base/Random.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"

enum
{
	UIZ_TopCaiDan = 3,
	controlsZ = 99,
	soulZ = 100,
	numberZ = 101,
	curtainZ = 99999
};

void FightLayer::create()
{
	BaseForm::create();
	art = given<std::shared_ptr<Preload>>();
	if (!art)
		art = std::make_shared<Preload>(fightSession());
	session = art->session;
	fighttype = session->fighttype;
	z = UIZ_TopCaiDan;
	fillsWindow = true;
	seedRandom(uint32_t(session->map)); // the same record looks the same every time
	beforeFight();
	FightSpeed::restore();
	CmdManager::getInstance().setCmdRuner(CmdType::Fight, &holder);
	layer->takesEveryTouch = true;
	auto dark = std::make_shared<ColorLayer>();
	curtain = *dark;
	layer->add(dark, curtainZ);
	// While the art isn't ready, the curtain asks again in each frame, as the field's own layers
	// don't exist yet.
	if (art->finish())
		build();
	else
		curtain->onFrame([this](float) {
			if (art->finish())
				build();
		});
}

// The field appears out of the dark.
void FightLayer::build()
{
	// The curtain lives on while it fades; with its callback left in place it would build the
	// screen again.
	curtain->onFrame({});
	// The order matters: the controls hang on a layer made here, and placeWave already writes the
	// round into them.
	buildLayers();
	controls.create(*this);
	playback.placeWave();
	SoundManager::playBgSound(isPve() ? "sound/bg/battle_bgm2.mp3" : "sound/bg/battle_bgm3.mp3");
	auto clash = [this] {
		if (isPve())
			return;
		auto blades = createArmatureEffect("uieffect/effect_pvp");
		blades->at = Field::center();
		addEffectToFg(blades);
	};
	curtain->run(sequence(wait(0.1f), fadeOut(0.3f), call(clash), removeSelf()));
}

void FightLayer::buildLayers()
{
	m_layer = &layer->make<Node>();
	m_map = &m_layer->make<Node>();
	m_landLayer = &m_layer->make<Node>();
	m_cardLayer = &m_layer->make<Node>();
	m_effectLayer = &m_layer->make<Node>();
	m_uieffectlayer = &layer->make<Node>();
	m_fightuilayer = &layer->add(std::make_shared<Node>(), controlsZ);
	// souls() finds this layer by its name and casts it without a check, so no other child may
	// bear that name.
	layer->add(std::make_shared<SoulLayer>([this](int amount) { controls.addHunYu(amount); }), soulZ).name = "souls";
	m_numbers = &layer->add(std::make_shared<Node>(), numberZ);
	m_layer->onFrame([this](float dt) { update(dt); });
	placeMap();
}

// The pictures stand on each other; the battle ends at the upper end of the last one. They reach a little beyond the
// window, since the field shakes.
void FightLayer::placeMap()
{
	constexpr int standardMap = 50001;
	constexpr float pictureHeight = 1200, beyond = 16;
	const MapCfg *map = getMapCfg(session->map);
	if (!map)
		map = getMapCfg(standardMap);
	m_map->at = {VogWinCenterX(), 0};
	// Each walk moves the map down one step, and up to three waves walk. With one wave the map
	// starts two steps down and ends three down, just as with three waves; with more than three it
	// starts at 0.
	float y = std::min(0.0f, -Field::mapStep() * (3 - float(session->group)));
	for (const std::string &file : map ? map->map : std::vector<std::string>()) {
		auto &picture = m_map->make<Sprite>(file);
		picture.anchor = {0.5f, 0};
		picture.at = {0, y};
		picture.scaleX = 1 + 2 * beyond / VogGetWinSize().width;
		y += pictureHeight;
	}
	if (!m_map->children().empty())
		m_map->children().back()->scaleY = 1 + beyond / pictureHeight;
}

void FightLayer::free()
{
	playback.clear();
	session->fight_again = false; // what comes without a shown battle is no replay
	CmdManager::getInstance().removeCmdRuner(CmdType::Fight, &holder);
	FightSpeed::keep();
	SoundManager::lastBgSound();
	art = nullptr;
	ResManager::cleanTempRes();
}

// ---- a frame ----

void FightLayer::update(float dt)
{
	playback.update(dt);
	// The playback may have ended the battle and closed the screen just now; then the layers
	// aren't touched any more.
	if (closed())
		return;
	m_cardLayer->sortAllChildrenWithYZ();
	m_isShakEd = false;
}

Node &FightLayer::shadeAll() { return m_effectLayer->make<ColorLayer>(Color{0, 0, 0}, 160); }

void FightLayer::darken()
{
	constexpr int darkness = 120;
	// There is one shadow at most. It takes the next front number, so a card raised later gets a
	// higher one and stays bright.
	lighten();
	auto dark = std::make_shared<ColorLayer>(Color{0, 0, 0}, darkness);
	overlay = *dark;
	m_cardLayer->add(dark, getFrontZ());
}

void FightLayer::lighten()
{
	if (overlay)
		overlay->remove();
}

void FightLayer::shake()
{
	if (std::exchange(m_isShakEd, true))
		return;
	m_layer->run(createXieShake());
}

// ---- cards ----

FightCard *FightLayer::getFightCardById(int slot) const
{
	for (auto &card : m_fightCards)
		if (card->m_id == slot)
			return card.get();
	return nullptr;
}

void FightLayer::addCard(std::shared_ptr<FightCard> card)
{
	// Keeps each slot unique in the list, which getFightCardById relies on when it returns the
	// first match.
	std::erase_if(m_fightCards, [&](const auto &other) { return other->m_id == card->m_id; });
	m_cardLayer->add(card->m_showNode);
	card->setNameVisible(isshowName);
	m_fightCards.push_back(std::move(card));
}

void FightLayer::clearCards()
{
	m_fightCards.clear();
	m_cardLayer->removeChildren();
}

void FightLayer::updateName()
{
	for (auto &card : m_fightCards)
		card->setNameVisible(isshowName);
}

SoulLayer &FightLayer::souls() const { return static_cast<SoulLayer &>(*layer->childByName("souls")); }

void FightLayer::dropSoul(Point from, int amount) { souls().spawn(from, amount); }

void FightLayer::dropChest(Point at)
{
	if (auto chest = createArmatureEffect("uieffect/effect_baoxiang")) {
		chest->at = at;
		addEffectToFg(chest);
	}
	controls.addBaoXiang();
}

void FightLayer::walkIn()
{
	constexpr float leadIn = 0.2f, seconds = 1.5f;
	// The enemies were placed one map step above their homes. They come down in the same time as
	// the map, so they seem to stand on the ground while the own cards walk on the spot.
	for (auto &card : m_fightCards) {
		if (card->isOwn())
			card->walk(leadIn, seconds);
		else
			card->m_showNode->run(sequence(wait(leadIn), moveTo(seconds, card->m_home)));
	}
	m_map->run(sequence(wait(leadIn), moveBy(seconds, {0, -Field::mapStep()})));
	for (int quarter = 1; quarter < 4; quarter++)
		m_map->after(leadIn + seconds * float(quarter) / 4,
					 [] { SoundManager::playEffect("sound/effect/walk_1.mp3"); });
}

// ---- the end ----

void FightLayer::jump()
{
	// The queue is emptied first, so that no command is left to play under the result.
	playback.clear();
	Over();
	FightSpeed::canSkip = false;
}

void FightLayer::Over()
{
	// A skip and the last command can both get here; only the first opens a result.
	if (std::exchange(m_isOvered, true))
		return;
	// The result isn't to run at the speed of the battle.
	stage().timeScale = 1;
	souls().gather();
	showFightResult(*this);
}
