#include "platform/widget/TextField.h"

#include "platform/base/Text.h"
#include "platform/scene/Canvas.h"
#include "platform/scene/Stage.h"

#include <SDL.h>

TextField::TextField()
{
	anchor = {0.5f, 0.5f};
	touchable = true;
	placeholder.setColor(rgb(0x9a7a58));
}

// ---- what it says ----

void TextField::setText(std::string_view text)
{
	written = limit > 0 ? firstCharacters(text, limit) : std::string(text);
	show();
}

void TextField::setPlaceholder(std::string_view text) { placeholder.setText(text); }
void TextField::setPlaceholderColor(Color color) { placeholder.setColor(color); }

void TextField::setAlign(Align newAlign) { align = newAlign; }

void TextField::show()
{
	std::string shown = written + composing;
	if (masked) {
		int count = countCharacters(shown);
		shown.clear();
		for (int i = 0; i < count; i++)
			shown += "•";
	}
	label.setText(shown);
}

// ---- writing ----

bool TextField::isOpen() const { return session != nullptr; }

void TextField::acted()
{
	Widget::acted();
	if (!dead())
		open();
}

void TextField::open()
{
	if (isOpen() || dead() || !hasStage())
		return;
	// Another field that is open sees this as a tap elsewhere.
	if (auto current = stage().onTextInput) {
		SDL_Event end{};
		end.type = SDL_KEYDOWN;
		end.key.keysym.sym = SDLK_RETURN;
		current(end);
	}
	session = std::make_unique<Owner>();
	stage().onTextInput = [field = Ref<TextField>(*this)](const SDL_Event &event) {
		if (field)
			field->read(event);
	};
	stage().touches.observe(*session, [this](Point where) {
		if (!ownRect().contains(fromWindow(where)))
			close();
	});
	if (stage().window) {
		Rect window = windowRect();
		float scale = stage().pixelScale;
		SDL_Rect area{int(window.x * scale), int((stage().size.height - window.y - window.height) * scale),
					  int(window.width * scale), int(window.height * scale)};
		SDL_SetTextInputRect(&area);
		SDL_StartTextInput();
	}
	moves(true);
}

void TextField::close()
{
	if (!isOpen())
		return;
	session = nullptr;
	composing.clear();
	show();
	stage().onTextInput = nullptr;
	if (stage().window)
		SDL_StopTextInput();
	if (dead())
		return;
	moves(false);
	onClose();
}

void TextField::read(const SDL_Event &event)
{
	auto self = shared_from_this();
	if (event.type == SDL_TEXTEDITING) {
		composing = event.edit.text;
		show();
	} else if (event.type == SDL_TEXTINPUT) {
		write(event.text.text);
	} else if (event.type == SDL_KEYDOWN && composing.empty()) {
		switch (event.key.keysym.sym) {
		case SDLK_BACKSPACE:
			setText(firstCharacters(written, std::max(0, countCharacters(written) - 1)));
			onChange();
			break;
		case SDLK_RETURN:
		case SDLK_KP_ENTER:
		case SDLK_ESCAPE:
			close();
			break;
		case SDLK_v:
			if (event.key.keysym.mod & KMOD_CTRL) {
				char *copied = SDL_GetClipboardText();
				write(copied ? copied : "");
				SDL_free(copied);
			}
			break;
		}
	}
}

// Takes what the field may hold: one line, and digits alone where a number is asked for.
void TextField::write(std::string_view typed)
{
	std::string taken;
	while (!typed.empty()) {
		char32_t letter = takeCharacter(typed);
		bool fits = letter >= ' ' && (keyboard != Keyboard::number || (letter >= '0' && letter <= '9'));
		if (fits)
			appendCharacter(taken, letter);
	}
	composing.clear();
	setText(written + taken);
	onChange();
}

// ---- drawing ----

void TextField::advance(float dt) { blink = std::fmod(blink + dt, 1.0f); }

void TextField::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	Rect own = ownRect();
	Label &shown = label.text().empty() && !isOpen() ? placeholder : label;
	float wide = shown.size.width, x = own.x;
	if (align == Align::center)
		x += std::max(0.0f, (own.width - wide) / 2);
	else if (align == Align::right)
		x += std::max(0.0f, own.width - wide);
	// Of a long text the end is shown while it is written, else its beginning.
	if (isOpen() && wide > own.width - 3)
		x = own.x + own.width - 3 - wide;
	float middle = own.y + own.height / 2;
	canvas.pushClip(windowRect());
	shown.anchor = {0, 0.5f};
	shown.draw(canvas, matrix.moved({x, middle}), ink.with(shown.tint, 255));
	if (isOpen() && blink < 0.5f)
		canvas.fill({x + wide + 1, middle - label.fontSize() * 0.5f, 2, label.fontSize()}, matrix,
					ink.with(label.tint, 255));
	canvas.popClip();
}

void TextField::copyFrom(const Widget &model)
{
	Widget::copyFrom(model);
	auto &field = static_cast<const TextField &>(model);
	written = field.written, limit = field.limit;
	masked = field.masked, keyboard = field.keyboard, align = field.align;
	label.copyLook(field.label);
	placeholder.copyLook(field.placeholder);
}
