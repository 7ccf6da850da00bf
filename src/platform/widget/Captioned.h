#pragma once

#include "platform/widget/Widget.h"

#include <memory>

// What buttons and check boxes have in common: they are as large as their picture until the layout or the code sets a
// size, and bear a caption that loses its colour when they are switched off.
class Captioned : public Widget
{
public:
	Captioned();

	Point captionAt; // shifts the caption from the middle
	void resize(Size newSize) override;

protected:
	void takeSize(Size natural); // unless one was set
	void drawCaption(Canvas &canvas, const Affine &matrix, const Ink &ink, Point shift = {});
	Label *lettering() const override;
	void copyFrom(const Widget &model) override;

private:
	mutable std::unique_ptr<Label> caption;
	bool sized = false;
};
