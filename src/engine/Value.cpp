/*
 * Routes every change of the number through move, which announces the new percent even if it is
 * the same.
 */
#include "engine/Value.h"

#include <algorithm>

void Value::setValue(double value)
{
	if (m_isLimitMax)
		value = std::min(value, m_max);
	// The lower bound is applied last, so it wins should the bounds cross.
	move(std::max(value, m_min));
}

void Value::setMaxValue(double maximum)
{
	m_max = maximum;
	m_valeListeners(getPercent());
}

void Value::fullValue() { move(m_max); }

double Value::getPercent() const
{
	if (m_max <= m_min)
		return 100;
	return std::min(100.0, (m_curValue - m_min) * 100 / (m_max - m_min));
}

void Value::setPercent(double percent) { move(m_min + (m_max - m_min) * std::clamp(percent, 0.0, 100.0) / 100); }

void Value::move(double value)
{
	m_curValue = value;
	m_valeListeners(getPercent());
}
