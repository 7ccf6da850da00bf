#pragma once

#include "platform/scene/Sprite.h"

// One half of a card that was cut through, a little aslant.
class CardHalf : public Node
{
public:
	CardHalf(PicturePtr whole, bool across, bool upper) : whole(std::move(whole)), across(across), upper(upper) {}

	// The card as a picture, with its origin in the middle.
	static PicturePtr takePicture(Node &card);

	void draw(Canvas &, const Affine &, const Ink &) override;

private:
	PicturePtr whole;
	bool across; // else cut down
	bool upper;	 // or the left one
};
