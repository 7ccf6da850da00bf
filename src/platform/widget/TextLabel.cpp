/*
 * Shows a Label as a widget and keeps the widget's size equal to the label's. Setters that can
 * change that size end in letteringChanged(), which calls Widget::resize(); the class's own
 * resize() would set the area again and never return.
 */
#include "platform/widget/TextLabel.h"

#include "platform/scene/Canvas.h"

TextLabel::TextLabel(std::string_view text, float fontSize, Color color)
	: label(text, fontSize, Label::toned(color, false))
{
	anchor = {0.5f, 0.5f};
	size = label.size;
}

void TextLabel::setArea(float width, float height)
{
	label.setArea(width, height);
	letteringChanged();
}

void TextLabel::setAlign(Align horizontal, Align vertical) { label.setAlign(horizontal, vertical); }

void TextLabel::setLineGap(float factor)
{
	label.setLineGap(factor);
	letteringChanged();
}

void TextLabel::shrinkTo(float width)
{
	label.shrinkTo(width);
	letteringChanged();
}

// What hangs on the text moves along with its edges.
void TextLabel::letteringChanged() { Widget::resize(label.size); }

void TextLabel::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	// Handed over at each draw, so a later change of the widget's anchor counts too.
	label.anchor = anchor;
	label.draw(canvas, matrix, ink.with(label.tint, 255));
}

void TextLabel::copyFrom(const Widget &model)
{
	Widget::copyFrom(model);
	label.copyLook(static_cast<const TextLabel &>(model).label);
}
