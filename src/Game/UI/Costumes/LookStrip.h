#pragma once

#include "platform/widget/Panel.h"

// A partner's looks side by side: his own first, then his costumes. A drag moves them past the middle of the window,
// away from which they darken and rise; whoever comes to rest there is chosen.
class LookStrip : public Panel
{
public:
	// The bodies stand in the order of `costumes`, of which 0 is the partner's own look.
	LookStrip(int cardId, const std::vector<int> &costumes, int worn);

	int chosen() const { return m_curIndex; } // counted from 0
	float offTheMiddle() const; // how far the next look stands from it, -0.5 to 0.5 of the way between two

	std::function<void()> onRest; // a look has come to the middle

	bool dragsAlong(bool horizontal) const override { return horizontal; }
	void pressed(Point where) override;
	void dragMoved(Point where) override;
	void dragEnded() override { letGo(); }
	void released(Point) override { letGo(); }

private:
	struct Place
	{
		Point at;
		float scale;
	};
	Place cruntXY(int index) const;
	void updatePosition();
	void letGo();
	void glide(float dt);

	std::vector<Node *> looks;
	int m_curIndex = 0;
	float m_leftX = 0; // how far the strip is moved: the look at -m_leftX stands in the middle
	float m_beginX = 0, m_touchBeginX = 0, touchX = 0;
	bool m_scolling = false; // glides to the chosen look
};
