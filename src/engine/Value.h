#pragma once

#include "platform/base/Signal.h"

// A number between two bounds that tells its listeners how full it is: experience, stamina, the bars of a battle card.
class Value
{
public:
	Value(double current = 0, double maximum = 2147483647, double minimum = 0)
		: m_curValue(current), m_min(minimum), m_max(maximum)
	{
	}

	int64_t getValue() const { return int64_t(m_curValue); }
	int64_t getMaxValue() const { return int64_t(m_max); }

	// Takes the number, held between the bounds.
	void setValue(double value);
	void addValue(double amount) { setValue(m_curValue + amount); }
	void subValue(double amount) { setValue(m_curValue - amount); }

	// Moves the upper bound; the number stays where it is until it is set again.
	void setMaxValue(double maximum);
	void fullValue();

	// How full it is, 0 to 100 and not cut to a whole number. Without any room between the bounds it is full.
	double getPercent() const;
	void setPercent(double percent);

	bool isFull() const { return m_curValue >= m_max; }
	bool isEmpty() const { return m_curValue <= m_min; }

	// Off for stamina and energy, which may exceed their maximum.
	bool m_isLimitMax = true;

	// Told the new percent after every change.
	Signal<double> m_valeListeners;

private:
	void move(double value);

	double m_curValue;
	double m_min;
	double m_max;
};
