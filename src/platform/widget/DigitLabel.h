#pragma once

#include "platform/scene/Picture.h"
#include "platform/widget/Widget.h"

// A number in the digits of a picture that is cut into 12 equal glyphs: 0 to 9, plus, minus. Without such a picture it
// is written in letters.
class DigitLabel : public Widget
{
public:
	explicit DigitLabel(const std::string &digits = "");

	void setPicture(const std::string &digits) override;
	void setText(std::string_view number) override;
	void setMarkup(std::string_view number) override { setText(number); }
	std::string text() const override { return number; }
	void setHeight(float points); // of the digits; 0 = as in the picture
	void draw(Canvas &, const Affine &, const Ink &) override;

	float narrower = 0; // points by which neighbours overlap

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<DigitLabel>(); }
	void copyFrom(const Widget &model) override;
	Label *lettering() const override { return &label; }
	void letteringChanged() override { measure(); }

private:
	void measure();

	std::string number;
	PicturePtr digits;
	mutable Label label;
	float height = 0;
};
