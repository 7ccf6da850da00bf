/*
 * Nodes that show a picture, a plain colour or a number. Each draw hands the node's own rectangle,
 * with the matrix and ink it was given, to the canvas. Pictures come from Pictures by name, and a
 * node without one draws nothing.
 */
#include "platform/scene/Sprite.h"

#include "platform/base/Text.h"
#include "platform/scene/Canvas.h"
#include "platform/scene/Stage.h"

Sprite::Sprite(const std::string &name) : Sprite(Pictures::get(name)) {}

Sprite::Sprite(PicturePtr shown)
{
	anchor = {0.5f, 0.5f};
	childrenFromCorner = true;
	setPicture(std::move(shown));
}

void Sprite::setPicture(const std::string &name) { setPicture(Pictures::get(name)); }

void Sprite::setPicture(PicturePtr shown)
{
	picture = std::move(shown);
	// Each new picture resets the size, so stretching has to follow it. Without a picture the size
	// is zero.
	resize(picture ? picture->natural() : Size{});
}

void Sprite::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	if (!picture)
		return;
	// Asked anew at each draw, so the grey copy appears as soon as it can be made. The reference
	// stays valid because picture, or its greyCopy, holds what it points to.
	const Picture &shown = grey ? *Pictures::grey(picture) : *picture;
	if (!add) {
		canvas.picture(shown, ownRect(), matrix, ink);
		return;
	}
	Ink light = ink;
	light.add = true;
	canvas.picture(shown, ownRect(), matrix, light);
}

ColorLayer::ColorLayer(Color color, int alpha) : ColorLayer(color, alpha, VogGetWinSize()) {}

ColorLayer::ColorLayer(Color color, int alpha, Size area) : color(color), alpha(alpha)
{
	size = area;
	childrenFromCorner = true;
}

void ColorLayer::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	canvas.fill(ownRect(), matrix, ink.with(color, alpha));
}

VogNumLabel::VogNumLabel(const std::string &digits) : picture(Pictures::get(digits)) { anchor = {0.5f, 0.5f}; }

void VogNumLabel::addNum(int glyph)
{
	if (glyph < 0 || glyph > 11 || !picture)
		return;
	glyphs.push_back(glyph);
	// Each glyph is a twelfth of the picture: at 240 wide, three digits take 60.
	size = {picture->size.width / 12 * float(glyphs.size()), picture->size.height};
}

void VogNumLabel::setText(std::string_view number)
{
	// The position here is the glyph's number, so minus is 11. Other characters are skipped.
	static constexpr std::string_view order = "0123456789+-";
	glyphs.clear();
	size = {};
	for (char letter : number)
		if (size_t glyph = order.find(letter); glyph != std::string_view::npos)
			addNum(int(glyph));
}

void VogNumLabel::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	if (!picture)
		return;
	// Measured in pixels of the page, while the width on the screen comes from the picture's size.
	float wide = picture->source.width / 12;
	Rect where = ownRect();
	where.width = picture->size.width / 12;
	for (int glyph : glyphs) {
		Rect source{picture->source.x + wide * float(glyph), picture->source.y, wide, picture->source.height};
		canvas.part(picture->page, source, where, matrix, ink);
		where.x += where.width;
	}
}

PicturePtr drawOnce(Node &node, Size size)
{
	Canvas &canvas = stage().canvas;
	canvas.beginPicture(size);
	node.visit(canvas, {}, {});
	return canvas.endPicture();
}
