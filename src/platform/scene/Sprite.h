#pragma once

#include "platform/scene/Node.h"
#include "platform/scene/Picture.h"

// A picture on the screen. It takes the picture's size; `resize` stretches it, keeping nine-slice margins.
class Sprite : public Node
{
public:
	explicit Sprite(const std::string &name = "");
	explicit Sprite(PicturePtr picture);

	void setPicture(const std::string &name);
	void setPicture(PicturePtr picture);
	void draw(Canvas &, const Affine &, const Ink &) override;

	PicturePtr picture;
	bool grey = false; // shown without colour
	bool add = false;  // shown as light
};

// A plain colour over an area, the whole window unless told otherwise. Its alpha is its own: children stay as they are.
class ColorLayer : public Node
{
public:
	explicit ColorLayer(Color color = {0, 0, 0}, int alpha = 255);
	ColorLayer(Color color, int alpha, Size area);

	void draw(Canvas &, const Affine &, const Ink &) override;

	Color color;
	int alpha;
};

// A number in the digits of a picture that is cut into 12 equal glyphs: 0 to 9, plus, minus.
class VogNumLabel : public Node
{
public:
	explicit VogNumLabel(const std::string &digits);

	void addNum(int glyph); // 0 to 11
	void setText(std::string_view number);
	void draw(Canvas &, const Affine &, const Ink &) override;

private:
	PicturePtr picture;
	std::vector<int> glyphs;
};

// A node with all below it, drawn once and then shown as one upright picture.
PicturePtr drawOnce(Node &node, Size size);
