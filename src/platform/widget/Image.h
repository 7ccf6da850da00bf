#pragma once

#include "platform/scene/Picture.h"
#include "platform/widget/Widget.h"

// A picture. It takes the picture's own size until the layout or the code sets one. (0, 0) of a child is its anchor
// point, its centre unless set.
class Image : public Widget
{
public:
	explicit Image(const std::string &picture = "");

	void setPicture(const std::string &name) override;
	void setPicture(PicturePtr newPicture);
	const std::string &pictureName() const { return named; }
	void resize(Size newSize) override;
	void draw(Canvas &, const Affine &, const Ink &) override;

	bool grey = false;	// shown without colour
	bool light = false; // shown as light

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<Image>(); }
	void copyFrom(const Widget &model) override;

private:
	std::string named;
	PicturePtr picture;
	bool sized = false;
};
