#pragma once

#include "platform/widget/Widget.h"

union SDL_Event;

// A text that the player writes: one line, or several where it `wraps`. A tap opens it, another one puts the cursor
// there; a tap elsewhere, the enter key or the end of its screen closes it. Text is counted in characters, and a masked
// field shows none of it.
class TextField : public Widget
{
public:
	enum class Keyboard
	{
		text,
		email,
		number
	};

	TextField();

	void setText(std::string_view text) override; // cut to the limit
	void setMarkup(std::string_view text) override { setText(text); }
	std::string text() const override { return written; }
	void setPlaceholder(std::string_view text);
	void setPlaceholderColor(Color color);
	void setAlign(Align align);

	void open();
	void close();
	bool isOpen() const;

	int limit = 0; // characters; 0 = none
	bool masked = false;
	bool wraps = false; // the enter key begins a new line then
	std::string enter;	// names the button that the enter key presses: the nearest of that name
	Keyboard keyboard = Keyboard::text;
	Signal<> onChange, onClose;

	void draw(Canvas &, const Affine &, const Ink &) override;
	void acted() override;
	void pressed(Point where) override;

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<TextField>(); }
	void copyFrom(const Widget &model) override;
	Label *lettering() const override { return &label; }
	void ending() override { close(); }
	void advance(float dt) override;

private:
	void read(const SDL_Event &event);
	void pressKey(int key, bool control);
	void write(std::string_view typed);
	void replace(int from, int to, std::string_view letters);
	void moveTo(int place);
	void show();
	Point textCorner(const Label &shown) const;

	std::string written, composing; // `composing` is what an input method has not settled yet
	int cursor = 0;					// the characters before it
	Point cursorAt;					// counted from the text's upper left corner
	mutable Label label, placeholder;
	Align align = Align::left;
	std::unique_ptr<Owner> session; // while it is open
	float blink = 0;
};
