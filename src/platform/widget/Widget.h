#pragma once

#include "platform/scene/Label.h"
#include "platform/scene/Node.h"

// A node that a layout file names and a finger can touch. Every kind understands every call here: what a kind doesn't
// have (a picture has no text) is quietly ignored, so that screens need not ask first.
//
// A tap is a press and a release inside the widget. There is one tap function; a new one replaces it, also while it
// runs. A tap from code does exactly what a finger's does.
class Widget : public Node
{
public:
	// ---- touch ----
	bool touchable = false;	  // takes touches itself; buttons, boxes, fields and lists do from the start
	bool enabled = true;	  // false: neither it nor anything below takes touches
	bool bright = true;		  // false: looks switched off, and still takes touches
	bool held = false;		  // a finger rests on it
	bool highlighted = false; // code wants it to look pressed

	void setTouch(bool on);
	void onTap(std::function<void()> function); // also makes it touchable; an empty one takes the function away
	void tap();

	// ---- text; as it stands, with tags, and with the few tags that players may write ----
	virtual void setText(std::string_view text);
	virtual void setMarkup(std::string_view text);
	void setMarkup(const Markup &markup);
	void setPlayerMarkup(std::string_view text);
	virtual std::string text() const;
	void setFont(std::string_view font);
	void setFontSize(float size);
	void setTextColor(Color color);
	void setTextStroke(float width = 1, Color color = {0, 0, 0}); // 0 = none; letters on paper never have one
	void setOnPaper(bool yes); // bright colours are drawn deeper, to be read on light ground

	// ---- looks ----
	virtual void setPicture(const std::string &) {} // a frame's or file's name; "" shows nothing

	// ---- place ----
	// The rectangle it takes up in its parent, counted from the parent's lower left corner.
	Rect box() const;
	void setBox(const Rect &box);

	// How it follows when its parent changes size: its `at` stays as it is, or it keeps to the left or lower edge, the
	// middle, the right or upper edge, or stretches between the two.
	enum class Pin : uint8_t
	{
		stay,
		near,
		middle,
		far,
		stretch
	};
	Pin pinX = Pin::stay, pinY = Pin::stay;
	void resize(Size newSize) override;

	// ---- copies ----
	// A copy of the widget and the widgets below it, without tap functions and without other nodes put into it.
	std::shared_ptr<Widget> clone() const;

	std::string layout; // the file it was built from, on the root alone

	// ---- for kinds of widgets ----
	// A drag that began on it, or on something in it, goes to the innermost widget that moves along its direction.
	virtual bool dragsAlong(bool /*horizontal*/) const { return false; }
	virtual void dragBegan(Point) {}
	virtual void dragMoved(Point) {}
	virtual void dragEnded() {}
	virtual void pressed(Point) {}	// a finger came down on it or on something in it
	virtual void released(Point) {} // it left without a drag
	virtual void acted();			// what a tap does; check boxes do more

protected:
	virtual std::shared_ptr<Widget> fresh() const { return std::make_shared<Widget>(); }
	virtual void copyFrom(const Widget &model);
	virtual void copyChildren(const Widget &model);
	static void copy(const Widget &from, Widget &to);
	virtual Label *lettering() const { return nullptr; }
	virtual void letteringChanged() {}

private:
	void follow(float grownX, float grownY);

	std::shared_ptr<std::function<void()>> tapFunction;
};
