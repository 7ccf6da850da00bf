/*
 * Runs three chat pages that are fed from line queues in the account. At opening the street and
 * family queues are taken over as history, while private lines stay queued. A frame handler then
 * moves lines from the queues into the lists, a few at a time, so that a long history doesn't hold
 * up the opening. Speaking only sends a request: no row is added for it here, and the player's own
 * words show when they come in through a queue.
 */
#include "Game/UI/Communicate/UI_chat.h"

#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/Communicate/ChatRow.h"
#include "Game/UI/Communicate/Saying.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Ui.h"
#include "message/Request.h"
#include "net.h"
#include "platform/widget/ListView.h"

#include <algorithm>

// The tabs, as `pages` holds them.
enum
{
	street,
	privately,
	family
};

// Widget names count from 1: the private page, tab 1, has scroll2, layer2 and inputWord2.
static std::string numbered(const char *name, int tab) { return name + std::to_string(tab + 1); }

void UI_chat::create()
{
	PopUp::create();
	fillsWindow = true;
	show("ui_chat");
	UIMessage &chats = account<UIMessage>();
	pages[street].coming = &chats.chatList;
	pages[privately].coming = &chats.personalList;
	pages[family].coming = &chats.familyList;
	// The queues must be set before this, as wirePage reads them, and the pages wired before a tab
	// is selected, as showPage uses their lists.
	for (int tab = street; tab <= family; tab++)
		wirePage(tab);
	onTap("btn_radio", [this] { sendBarrage(); });

	tabs = Tabs(*layer, {"check_1", "check_2", "check_3"}, [this](int tab) { showPage(tab); });
	// If the chat was asked for with a partner or for the family, that page opens; otherwise
	// unread private words go before the street.
	if (chats.chatType == CHAT_PRIVATE)
		jumpToPersenal(chats.chatName);
	else if (chats.chatType == CHAT_FAMILY)
		tabs.select(family);
	else
		tabs.select(chats.personalDot ? privately : street);
	checkDot();

	on<ChatChanged>([this] { checkDot(); });
	on<TalkTo>([this](const TalkTo &partner) { jumpToPersenal(partner.name); });
	on<ItemsChanged>([this] { countLaunchers(); });
	countLaunchers();
	onFrame([this](float) { showNextLines(); });
}

void UI_chat::free() { notify(request(SEND_UI, C_CHAT_FORM_REQUEST).i(0)); }

void UI_chat::wirePage(int tab)
{
	Page &page = pages[size_t(tab)];
	page.rows = Ref(widget<ListView>(numbered("scroll", tab)));
	page.quiet = Ref(widget(numbered("quiet", tab)));
	if (tab != privately) { // what is said to the player alone waits until he looks
		// Turned round: a, b, c is kept as c, b, a. Each is later put in above the one before, so
		// they read a, b, c again. The queue is emptied so that no line shows twice.
		page.before.assign(page.coming->rbegin(), page.coming->rend());
		page.coming->clear();
	}
	::onTap(widget(numbered("layer", tab)), "btn_send", [this, tab] { sendWord(tab); });
}

void UI_chat::showPage(int tab)
{
	for (int other = street; other <= family; other++)
		setVisible(numbered("layer", other), other == tab);
	pages[size_t(tab)].rows->jumpToBottom();
	const UIMessage &chats = account<UIMessage>();
	// The last speaker is filled in only while no private words are being written, or they could
	// go to the wrong person. This has to precede checkDot, which clears the flag it reads.
	bool isWriting = !widget("inputWord2").text().empty();
	if (tab == privately && chats.personalDot && !isWriting)
		setText("inputName", chats.lastSpeaker);
	checkDot();
}

void UI_chat::jumpToPersenal(const std::string &name)
{
	// Selected first, since showPage may fill in the last speaker; the wanted name then replaces
	// him.
	tabs.select(privately);
	setText("inputName", name);
}

// Private words are read as soon as their page is seen; until then its tab has a red dot.
void UI_chat::checkDot()
{
	// A reference, so that clearing it changes the account and the dot stays away when the screen
	// is opened again.
	bool &unread = account<UIMessage>().personalDot;
	if (tabs.chosen() == privately)
		unread = false;
	showRedPoint(unread, &widget("check_2"));
}

void UI_chat::countLaunchers() { setNumber("curNum", player().getItemNum(barrageLauncher)); }

// ---- speaking ----

void UI_chat::sendWord(int tab)
{
	Widget &field = widget(numbered("inputWord", tab));
	std::string words = field.text(), partner = widget("inputName").text();
	// An empty partner is let through; a name that is given has to pass the same check as the
	// words.
	if (!canSay(words) || (tab == privately && !partner.empty() && !canSay(partner)))
		return;
	if (tab == privately)
		request(SEND_UI, C_CHAT_PERSONAL).s(partner).s(words).send();
	else
		request(SEND_UI, C_CHAT_SEND).b(tab == family ? CHAT_FAMILY : CHAT_WORLD).i(0).s(words).send();
	if (tab != privately || !partner.empty()) // else the server asks for a name, and the words are still there
		field.setText("");
}

void UI_chat::sendBarrage()
{
	Widget &field = widget("inputWord1");
	if (!canSay(field.text()))
		return;
	// The launcher isn't counted down here; the number shown follows ItemsChanged.
	if (player().getItemNum(barrageLauncher) > 0)
		request(SEND_UI, C_CHAT_SEND).b(CHAT_BARRAGE).i(0).s(field.text()).send();
	else
		front().toast("主人，您需要一个弹幕发射器。");
	field.setText("");
}

// ---- hearing ----

// One line a frame on each page: first those from before, then what is new.
void UI_chat::showNextLines()
{
	for (int tab = street; tab <= family; tab++) {
		Page &page = pages[size_t(tab)];
		// New lines wait until the history is used up: with 3 old lines and 1 new, the new one
		// comes in the fourth frame. The private page has no history, and its lines stay queued
		// while another tab is chosen.
		auto &lines = page.before.empty() ? *page.coming : page.before;
		if (lines.empty() || (tab == privately && tabs.chosen() != privately))
			continue;
		// Copied, because pop_front destroys the original.
		ChatRecord line = lines.front();
		lines.pop_front();
		page.quiet->visible = false;
		// Asks which queue was used, not whether `before` is empty, since its last line has just
		// been taken out.
		if (&lines == &page.before)
			insertChat(page, line);
		else
			refreshChat(page, line);
	}
}

void UI_chat::insertChat(Page &page, const ChatRecord &line)
{
	page.rows->insertFirst(chatRow(line));
	// Needed after each one, as the list grows at its top.
	page.rows->jumpToBottom();
}

// The list stays where the player has scrolled to, unless he was near its end.
void UI_chat::refreshChat(Page &page, const ChatRecord &line)
{
	constexpr int most = 25;
	constexpr float near = -300;
	ListView &rows = *page.rows;
	// Read before the new row changes the list. An offset of -200 follows the talk, one of -500
	// stays.
	bool follows = rows.offset().y > near;
	Widget &row = rows.append(chatRow(line));
	float gone = 0;
	// The 26th row pushes out the first. Its height and the gap are noted before it is removed, to
	// shift the offset by as much.
	if (rows.count() > most) {
		gone = rows.item(0)->size.height + rows.gap;
		rows.removeItem(0);
	}
	if (follows)
		rows.jumpToBottom();
	else
		rows.setOffset(rows.offset() - Point{0, gone});

	// Only new lines swell up like this; those from before are simply there.
	Widget &bubble = ::widget(row, "textBoard");
	bubble.setScale(0.9f);
	bubble.run(scaleTo(0.2f, 1, ease::backOut));
}
