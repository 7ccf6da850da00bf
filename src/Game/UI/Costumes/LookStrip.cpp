/*
 * Lays the looks out along a strip and derives everything from one number, m_leftX: updatePosition
 * works out place, size and light of each look from it. A finger moves m_leftX directly, letGo
 * picks the look to settle on, and glide, called every frame, takes the strip there and then calls
 * onRest.
 */
#include "Game/UI/Costumes/LookStrip.h"

#include "Game/UI/Art/CardArt.h"
#include "platform/scene/Stage.h"

#include <algorithm>

constexpr float m_space = 280; // between two looks

// The value of m_leftX at which this look stands in the middle: 0, -280, -560 and so on. Later
// looks need a more negative one.
static float restOf(int index) { return -float(index) * m_space; }

LookStrip::LookStrip(int cardId, const std::vector<int> &costumes, int worn) : Panel(VogGetWinSize())
{
	touchable = true;
	for (int costume : costumes) {
		if (costume == worn)
			m_curIndex = int(looks.size());
		looks.push_back(&make<Node>());
		showCardArt(*looks.back(), cardId, {.badge = false}, costume);
	}
	m_leftX = restOf(m_curIndex);
	updatePosition();
	onFrame([this](float dt) { glide(dt); });
}

// At m_leftX = -210 the quotient is -0.75, and the remainder to the nearest whole number is 0.25.
float LookStrip::offTheMiddle() const { return std::remainder(m_leftX / m_space, 1.0f); }

// ---- where they stand ----

LookStrip::Place LookStrip::cruntXY(int index) const
{
	float away = m_leftX - restOf(index);
	Place place{{VogWinCenterX() + away, 450 + 0.3f * std::abs(away)}, 1 - std::abs(away) / 800};
	if (getSceenProportion() <= SceenProportion_PAD) {
		place.scale *= 0.8f;
		place.at.y *= 0.9f;
	}
	return place;
}

void LookStrip::updatePosition()
{
	for (int i = 0; i < int(looks.size()); i++) {
		Node &look = *looks[size_t(i)];
		Place place = cruntXY(i);
		look.at = place.at;
		look.setScale(place.scale);
		// Scale falls below 0 for a look more than 800 away; unclamped, that wouldn't fit into the
		// byte.
		auto light = uint8_t(255 * std::clamp(place.scale, 0.0f, 1.0f));
		look.tint = {light, light, light};
	}
	sortAllChildrenWithYZ();
}

// ---- the finger ----

void LookStrip::pressed(Point where)
{
	m_beginX = m_leftX;
	m_touchBeginX = touchX = where.x;
	m_scolling = false;
}

void LookStrip::dragMoved(Point where)
{
	touchX = where.x;
	m_leftX = std::clamp(m_beginX + touchX - m_touchBeginX, restOf(int(looks.size()) - 1), 0.0f);
}

// The look towards which the finger pulled comes next; after a short way the chosen one comes back.
void LookStrip::letGo()
{
	constexpr float shortWay = 20;
	if (std::abs(restOf(m_curIndex) - m_leftX) > shortWay) {
		// At -400 this gives 1. A pull to the left then chooses look 2, one to the right look 1;
		// the last index is the limit.
		int left = int(-m_leftX / m_space); // of the middle, or on it
		m_curIndex = std::min(touchX < m_touchBeginX ? left + 1 : left, int(looks.size()) - 1);
	}
	m_scolling = true;
}

void LookStrip::glide(float dt)
{
	constexpr float speed = 300, near = 5;
	if (m_scolling) {
		float way = restOf(m_curIndex) - m_leftX, step = speed * dt;
		// Within 5, or within one step if that is longer, it snaps into place, so a slow frame
		// can't carry it past.
		m_scolling = std::abs(way) >= std::max(near, step);
		m_leftX = m_scolling ? m_leftX + std::copysign(step, way) : restOf(m_curIndex);
		if (!m_scolling)
			onRest();
	}
	updatePosition();
}
