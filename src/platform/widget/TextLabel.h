#pragma once

#include "platform/widget/Widget.h"

// A text. It is as large as its text right after that was set, unless it was given an area, in which the text wraps.
class TextLabel : public Widget
{
public:
	explicit TextLabel(std::string_view text = "", float fontSize = 24, Color color = {255, 255, 255});

	void setArea(float width, float height = 0);				   // 0 = as large as the text
	void setAlign(Align horizontal, Align vertical = Align::left); // vertical: left = top, right = bottom
	void setLineGap(float factor);
	void shrinkTo(float width); // smaller letters rather than a line wider than this; 0 = no limit
	Size textSize() const { return label.textSize(); }
	void resize(Size newSize) override { setArea(newSize.width, newSize.height); }
	void draw(Canvas &, const Affine &, const Ink &) override;

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<TextLabel>(); }
	void copyFrom(const Widget &model) override;
	Label *lettering() const override { return &label; }
	void letteringChanged() override;

private:
	mutable Label label;
};
