#pragma once

#include "platform/scene/Picture.h"
#include "platform/widget/Widget.h"

// An area that holds other widgets; (0, 0) of a child is its lower left corner. It may have a picture or a plain colour
// behind it, whose opacity is its own, and cut off what reaches out of it (`clips`).
class Panel : public Widget
{
public:
	Panel() { childrenFromCorner = true; }
	explicit Panel(Size area);

	void setPicture(const std::string &name) override;
	void draw(Canvas &, const Affine &, const Ink &) override;

	Color color;
	int colorAlpha = 0;			 // of the plain colour; 0 = none
	int backgroundOpacity = 255; // of the picture

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<Panel>(); }
	void copyFrom(const Widget &model) override;

private:
	PicturePtr picture;
};
