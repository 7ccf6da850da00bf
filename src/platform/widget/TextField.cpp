/*
 * Edits a text from SDL events while the field is open, which `session` marks. open() closes the
 * field in `current`, then takes over the stage's text input; read() sends events on to
 * `composing`, write() or pressKey(). What the player changes ends in replace(), which moves the
 * cursor, has show() rebuild the label and tells onChange. setText() goes round replace(), so it
 * doesn't tell onChange.
 */
#include "platform/widget/TextField.h"

#include "platform/base/Text.h"
#include "platform/scene/Canvas.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"
#include "platform/widget/TouchLayer.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>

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
	moveTo(countCharacters(written));
}

// Puts the cursor behind that many characters.
void TextField::moveTo(int place)
{
	cursor = std::clamp(place, 0, countCharacters(written));
	show();
}

void TextField::setPlaceholder(std::string_view text) { placeholder.setText(text); }
void TextField::setPlaceholderColor(Color color) { placeholder.setColor(color); }

void TextField::setAlign(Align newAlign) { align = newAlign; }

void TextField::show()
{
	std::string shown = written;
	// The cursor counts characters and insert() counts bytes, so the size of the part before it is
	// used. Unsettled letters go into the shown text alone, not into `written`.
	shown.insert(firstCharacters(written, cursor).size(), composing);
	if (masked) {
		// One dot for each character keeps the cursor's places the same as in the open text.
		int count = countCharacters(shown);
		shown.clear();
		for (int i = 0; i < count; i++)
			shown += "•";
	}
	label.setText(shown);
	if (isOpen())
		cursorAt = label.letterAt(cursor + countCharacters(composing));
}

// ---- writing ----

// The field that is written in now.
static Ref<TextField> current;

bool TextField::isOpen() const { return session != nullptr; }

void TextField::acted()
{
	Widget::acted();
	// What a tap sets off may have ended the field.
	if (!dead())
		open();
}

void TextField::open()
{
	if (isOpen() || dead() || !hasStage())
		return;
	// The other field must close first: its close() clears onTextInput, which would wipe out the
	// handler set below.
	if (current)
		current->close();
	current = *this;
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
		// The stage counts y from below, this rectangle from above: with a stage 600 high, a field
		// at 100, 40 high, and a scale of 2, its top is (600 - 100 - 40) * 2 = 920.
		SDL_Rect area{int(window.x * scale), int((stage().size.height - window.y - window.height) * scale),
					  int(window.width * scale), int(window.height * scale)};
		SDL_SetTextInputRect(&area);
		SDL_StartTextInput();
	}
	moves(true);
	// Needs `session` to be set, since show() works out cursorAt for an open field alone.
	moveTo(countCharacters(written));
}

void TextField::close()
{
	if (!isOpen())
		return;
	// Cleared first, so that a second close() from a handler returns at once.
	session = nullptr;
	composing.clear();
	show();
	stage().onTextInput = nullptr;
	if (stage().window)
		SDL_StopTextInput();
	// A dead field still gives back the stage's text input, but doesn't tell onClose.
	if (dead())
		return;
	moves(false);
	onClose();
}

void TextField::read(const SDL_Event &event)
{
	// Keeps the field alive while handlers run that may remove it.
	auto self = shared_from_this();
	if (event.type == SDL_TEXTEDITING) {
		composing = event.edit.text;
		show();
	} else if (event.type == SDL_TEXTINPUT) {
		write(event.text.text);
	} else if (event.type == SDL_KEYDOWN && composing.empty()) {
		pressKey(event.key.keysym.sym, event.key.keysym.mod & KMOD_CTRL);
	}
}

// The fields of a screen that a player could tap now, in the order of its layout.
static void collect(const Node &node, std::vector<TextField *> &found)
{
	for (auto &child : node.children()) {
		// What is hidden or switched off is left out together with all that it holds.
		auto *widget = dynamic_cast<Widget *>(child.get());
		if (!child->visible || (widget && !widget->enabled))
			continue;
		if (auto *field = dynamic_cast<TextField *>(child.get()); field && field->touchable)
			found.push_back(field);
		collect(*child, found);
	}
}

static void openNext(TextField &field)
{
	const Node *screen = &field;
	// Climbs to the nearest touch layer, or to the root if there is none.
	while (screen->parent() && !dynamic_cast<const TouchLayer *>(screen))
		screen = screen->parent();
	std::vector<TextField *> fields;
	collect(*screen, fields);
	auto own = std::find(fields.begin(), fields.end(), &field);
	// After the last field comes the first; a lone field stays as it is.
	if (own != fields.end() && fields.size() > 1)
		(own + 1 == fields.end() ? fields.front() : own[1])->open();
}

static void pressButton(const TextField &field)
{
	Node *button = nullptr;
	// Each holder is searched from the innermost outwards, so the nearest button wins. An empty
	// name skips the search.
	for (Node *holder = field.parent(); holder && !button && !field.enter.empty(); holder = holder->parent())
		button = holder->find(field.enter);
	if (auto *key = dynamic_cast<Widget *>(button); key && key->shown() && key->enabled && key->bright)
		key->tap();
}

void TextField::pressKey(int key, bool control)
{
	bool enter = key == SDLK_RETURN || key == SDLK_KP_ENTER;
	if (enter && wraps) {
		write("\n");
	} else if (key == SDLK_TAB) {
		openNext(*this);
	} else if (enter) {
		// Closing comes first, so onClose is told before the button acts.
		close();
		pressButton(*this);
	} else if (key == SDLK_ESCAPE) {
		close();
	} else if (key == SDLK_BACKSPACE && cursor > 0) {
		replace(cursor - 1, cursor, "");
	} else if (key == SDLK_DELETE) {
		replace(cursor, cursor + 1, "");
	} else if (key == SDLK_LEFT || key == SDLK_RIGHT) {
		moveTo(cursor + (key == SDLK_LEFT ? -1 : 1));
	} else if (key == SDLK_HOME || key == SDLK_END) {
		moveTo(key == SDLK_HOME ? 0 : countCharacters(written));
	} else if (key == SDLK_v && control) {
		char *copied = SDL_GetClipboardText();
		write(copied ? copied : "");
		// The clipboard text belongs to the caller and has to be given back to SDL.
		SDL_free(copied);
	}
}

// Takes what the field may hold: digits alone where a number is asked for, line breaks where it wraps.
void TextField::write(std::string_view typed)
{
	std::string taken;
	while (!typed.empty()) {
		char32_t letter = takeCharacter(typed);
		bool digit = letter >= '0' && letter <= '9';
		// Pasting "12 a3" into a number field leaves "123". Elsewhere control characters are
		// dropped, except a line break where the field wraps.
		bool fits = keyboard == Keyboard::number ? digit : letter >= ' ' || (wraps && letter == '\n');
		if (fits)
			appendCharacter(taken, letter);
	}
	// Must be cleared before replace() shows the text, or the settled letters would appear twice.
	composing.clear();
	replace(cursor, cursor, taken);
}

// Puts letters in the place of those between two places, as many as there is room for.
void TextField::replace(int from, int to, std::string_view letters)
{
	int count = countCharacters(written);
	to = std::min(to, count);
	std::string before = firstCharacters(written, from), behind = written.substr(firstCharacters(written, to).size());
	// The replaced letters make room: with limit 10 and 9 characters, replacing places 3 to 5
	// leaves room for 10 - 9 + 5 - 3 = 3.
	std::string taken = limit > 0 ? firstCharacters(letters, limit - count + to - from) : std::string(letters);
	written = before + taken + behind;
	moveTo(from + countCharacters(taken));
	onChange();
}

// A finger on the open field puts the cursor to the nearest place, first of all in the line that it touches.
void TextField::pressed(Point where)
{
	// While composing, the label holds letters that `written` lacks, so places in the two don't
	// match.
	if (!isOpen() || !composing.empty())
		return;
	Point finger = fromWindow(where) - textCorner(label);
	int nearest = 0;
	float least = INFINITY;
	for (int place = 0; place <= countCharacters(written); place++) {
		Point letter = label.letterAt(place);
		float way = std::abs(letter.x - finger.x) + 100 * std::abs(letter.y - finger.y);
		if (way < least)
			least = way, nearest = place;
	}
	moveTo(nearest);
}

// ---- drawing ----

void TextField::advance(float dt) { blink = std::fmod(blink + dt, 1.0f); }

// Of a text that is too long its beginning is shown, and the part before the cursor while it is written.
Point TextField::textCorner(const Label &shown) const
{
	Rect own = ownRect();
	if (wraps) {
		// Moves the text up until the cursor's line shows: with height 100, font size 20 and the
		// cursor at -110, by 20 + 110 - 100 = 30.
		float below = isOpen() ? label.fontSize() - cursorAt.y - own.height : 0;
		return {own.x, own.y + own.height + std::max(0.0f, below)};
	}
	float room = own.width - shown.size.width, share = align == Align::left ? 0 : align == Align::center ? 0.5f : 1;
	// In a field 200 wide with the cursor at 260, 63 points are hidden; the cursor then stands at
	// 197 and its 2 points fit.
	float hidden = isOpen() && room < 3 ? std::max(0.0f, cursorAt.x + 3 - own.width) : 0;
	return {own.x + std::max(0.0f, room) * share - hidden, own.y + (own.height + shown.size.height) / 2};
}

void TextField::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	Label &shown = label.text().empty() && !isOpen() ? placeholder : label;
	// Comes before textCorner(), which reads the size that results from it.
	shown.setArea(wraps ? size.width : 0);
	Point corner = textCorner(shown);
	canvas.pushClip(windowRect());
	shown.anchor = {0, 1};
	shown.draw(canvas, matrix.moved(corner), ink.with(shown.tint, 255));
	// `blink` runs through one second, so the cursor shows for half of it.
	if (isOpen() && blink < 0.5f) {
		float high = label.fontSize(), middle = wraps ? corner.y + cursorAt.y : ownRect().y + size.height / 2;
		canvas.fill({corner.x + cursorAt.x, middle - high / 2, 2, high}, matrix, ink.with(label.tint, 255));
	}
	canvas.popClip();
}

void TextField::copyFrom(const Widget &model)
{
	// Cursor, session and unsettled letters are not taken over, so a copy begins closed.
	Widget::copyFrom(model);
	auto &field = static_cast<const TextField &>(model);
	written = field.written, limit = field.limit, enter = field.enter;
	masked = field.masked, wraps = field.wraps, keyboard = field.keyboard, align = field.align;
	label.copyLook(field.label);
	placeholder.copyLook(field.placeholder);
}
