#include "platform/widget/Widget.h"

#include "platform/sound/Sound.h"

// ---- touch ----

void Widget::setTouch(bool on) { touchable = on; }

void Widget::onTap(std::function<void()> function)
{
	touchable = touchable || function;
	tapFunction = function ? std::make_shared<std::function<void()>>(std::move(function)) : nullptr;
}

void Widget::tap()
{
	auto self = shared_from_this();
	if (!dead())
		acted();
}

void Widget::acted()
{
	// The function may replace itself while it runs.
	auto function = tapFunction;
	if (!function)
		return;
	// What starts no sound of its own clicks.
	int before = Sound::asked();
	(*function)();
	if (Sound::asked() == before)
		Sound::play(Sound::click);
}

// ---- text ----

void Widget::setText(std::string_view text)
{
	if (Label *label = lettering()) {
		label->setText(text);
		letteringChanged();
	}
}

void Widget::setMarkup(std::string_view text)
{
	if (Label *label = lettering()) {
		label->setMarkup(text);
		letteringChanged();
	}
}

void Widget::setMarkup(const Markup &markup)
{
	if (Label *label = lettering()) {
		label->setMarkup(markup);
		letteringChanged();
	}
}

void Widget::setPlayerMarkup(std::string_view text)
{
	if (Label *label = lettering()) {
		label->setPlayerMarkup(text);
		letteringChanged();
	}
}

std::string Widget::text() const
{
	Label *label = lettering();
	return label ? label->text() : "";
}

void Widget::setFont(std::string_view font)
{
	if (Label *label = lettering()) {
		label->setFont(font);
		letteringChanged();
	}
}

void Widget::setFontSize(float newSize)
{
	if (Label *label = lettering()) {
		label->setFontSize(newSize);
		letteringChanged();
	}
}

void Widget::setTextColor(Color color)
{
	if (Label *label = lettering())
		label->setColor(Label::toned(color, label->onPaper));
}

void Widget::setTextStroke(float width, Color color)
{
	if (Label *label = lettering(); label && !label->onPaper) {
		label->setOutline(width, color);
		letteringChanged();
	}
}

void Widget::setOnPaper(bool yes)
{
	if (Label *label = lettering())
		label->onPaper = yes;
}

// ---- place ----

// From the point that (0, 0) of a child means to the parent's lower left corner.
static Point cornerOf(const Node *parent)
{
	if (!parent || parent->childrenFromCorner)
		return {};
	return {parent->anchor.x * parent->size.width, parent->anchor.y * parent->size.height};
}

Rect Widget::box() const
{
	Point corner = at + cornerOf(parent()) - Point{anchor.x * size.width, anchor.y * size.height};
	return {corner.x, corner.y, size.width, size.height};
}

void Widget::setBox(const Rect &box)
{
	if (size != Size{box.width, box.height})
		resize({box.width, box.height});
	at = Point{box.x + anchor.x * box.width, box.y + anchor.y * box.height} - cornerOf(parent());
}

void Widget::resize(Size newSize)
{
	float grownX = newSize.width - size.width, grownY = newSize.height - size.height;
	size = newSize;
	if (grownX == 0 && grownY == 0)
		return;
	auto all = children();
	for (auto &child : all)
		if (auto *widget = dynamic_cast<Widget *>(child.get()))
			widget->follow(grownX, grownY);
}

// The parent has grown by so much.
void Widget::follow(float grownX, float grownY)
{
	auto shift = [](Pin pin, float grown, float ownAnchor, float parentAnchor) {
		switch (pin) {
		case Pin::near:
			return -parentAnchor * grown;
		case Pin::middle:
			return (0.5f - parentAnchor) * grown;
		case Pin::far:
			return (1 - parentAnchor) * grown;
		case Pin::stretch:
			return (ownAnchor - parentAnchor) * grown;
		default:
			return 0.0f;
		}
	};
	Point origin = parent()->childrenFromCorner ? Point{} : parent()->anchor;
	at.x += shift(pinX, grownX, anchor.x, origin.x);
	at.y += shift(pinY, grownY, anchor.y, origin.y);
	if (pinX == Pin::stretch || pinY == Pin::stretch)
		resize({size.width + (pinX == Pin::stretch ? grownX : 0), size.height + (pinY == Pin::stretch ? grownY : 0)});
}

// ---- copies ----

std::shared_ptr<Widget> Widget::clone() const
{
	auto twin = fresh();
	copy(*this, *twin);
	return twin;
}

void Widget::copy(const Widget &from, Widget &to)
{
	to.copyFrom(from);
	to.copyChildren(from);
}

void Widget::copyFrom(const Widget &model)
{
	at = model.at, anchor = model.anchor;
	scaleX = model.scaleX, scaleY = model.scaleY;
	rotation = model.rotation, skewX = model.skewX;
	visible = model.visible, drawn = model.drawn, clips = model.clips;
	opacity = model.opacity, tint = model.tint;
	size = model.size;
	tag = model.tag, name = model.name;
	touchable = model.touchable, enabled = model.enabled, bright = model.bright;
	highlighted = model.highlighted;
	pinX = model.pinX, pinY = model.pinY;
	layout = model.layout;
}

void Widget::copyChildren(const Widget &model)
{
	for (auto &child : model.children())
		if (auto *widget = dynamic_cast<Widget *>(child.get()))
			add(widget->clone(), widget->z());
}
