/*
 * Shows mails as rows whose keys depend on the mode of the mail. A table turns the mode into
 * captions, looks and actions, or into a word on what was decided, and the row's two buttons are
 * dressed from it. MailList reads the mails from the account each time it draws and remembers only
 * which type is shown and whether there are more. A press sends a request or opens a form; the
 * list itself changes only when it is shown or refreshed again.
 */
#include "Game/UI/Communicate/MailRow.h"

#include "Game/Fight/Fight.h"
#include "Game/UI/Communicate/MailAnswer.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/ids/Beach.h"
#include "message/ids/Decisive.h"
#include "message/ids/Fight.h"
#include "message/ids/Friend.h"
#include "message/ids/Mail.h"
#include "message/Request.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/TextLabel.h"

// ---- what can be done with a mail ----

static void watchBattle(const MailRecord &mail)
{
	// Done before the report is asked for, so the hooks are gone when it comes.
	clearFightHooks();
	request(SEND_FIGHT, C_FIGHT_VIEW_REPORT).i(mail.battleId).send();
}

static void answerFriend(const MailRecord &mail, int command)
{
	request(SEND_FRIEND, command).i(mail.sendId).i(mail.id).send();
}

static void strikeBack(const MailRecord &mail)
{
	request(SEND_BEACH, C_BEACH_FIGHT_BACK).i(mail.area_id).i(mail.street_id).i(mail.beach_id).i(mail.player_id).send();
}

namespace {
// A key with a caption needs an `act` as well: fillKey looks only at the caption before it wires
// the button.
struct MailKey
{
	const char *caption = nullptr; // none: the mail doesn't have that key
	void (*act)(const MailRecord &mail) = nullptr;
	const char *look = "button/second";
};

// A key left out has no caption and so stays hidden; a mode names just what it needs.
struct MailChoices
{
	MailKey upper, lower;
	const char *result = ""; // what was decided already
};
}

// The table is built at the first call and lives on, so the returned reference stays valid. A mode
// that isn't in it gets no keys and no result.
static const MailChoices &choicesOf(int mode)
{
	static const MailKey report{"查看战报", watchBattle, "button/blue"}, revenge{"反击", strikeBack};
	static const MailKey arena{"去竞技", [](const MailRecord &) { GameUIManager::openFromHome("UI_fight"); }};
	static const MailKey snatch{"去夺宝", [](const MailRecord &) { GameUIManager::openFromHome("UI_grab"); }};
	static const MailKey peak{"去比武", [](const MailRecord &) { request(SEND_DECISIVE, C_DECISIVE_UI).send(); }};
	static const MailKey agree{"同意", [](const MailRecord &mail) { answerFriend(mail, C_FRIEND_AGREE); }};
	static const MailKey refuse{"拒绝", [](const MailRecord &mail) { answerFriend(mail, C_FRIEND_REFUSE); },
								"button/plain"};
	static const MailKey reply{"回复", [](const MailRecord &mail) { open("MailAnswer", WhomToAnswer{mail.sendId}); }};
	static const std::map<int, MailChoices> choices = {
		{MAIL_DEAL_GO_MATCH, {arena, report}},
		{MAIL_DEAL_GO_FORCE, {peak, report}},
		{MAIL_DEAL_GO_GRAB, {snatch, report}},
		{MAIL_DEAL_YES_NO, {agree, refuse}},
		{MAIL_DEAL_HAS_AGREE, {.result = "已同意"}},
		{MAIL_DEAL_HAS_REJECT, {.result = "已拒绝"}},
		{MAIL_DEAL_REPLY, {reply}},
		{MAIL_DEAL_GO_BEACH, {revenge, report}},
		{MAIL_DEAL_BEACH, {.lower = report}},
		{MAIL_DEAL_BEACH_FIGHT_BACK, {revenge}},
	};
	static const MailChoices none;
	auto found = choices.find(mode);
	return found == choices.end() ? none : found->second;
}

// ---- a row ----

static void fillKey(Widget &row, std::string_view name, const MailKey &key, const MailRecord &mail)
{
	Widget &button = widget(row, name);
	button.visible = key.caption != nullptr;
	// Dropped even if the button will be hidden, so that a row filled again can't act on its
	// former mail.
	button.onTap({});
	if (!key.caption)
		return;
	MyGui::dressButton(button, key.look);
	button.setText(key.caption);
	// Holds a copy of the mail, as it was when the row was filled.
	button.onTap([act = key.act, mail] { act(mail); });
}

// A long letter is written in smaller letters.
static void fillWords(TextLabel &words, const std::string &text)
{
	constexpr float usual = 25, smallest = 15;
	words.setPlayerMarkup(text);
	// Tries 25, 23, 21, 19, 17 and 15 and stops at the first size that fits the field's height.
	// What doesn't fit at 15 stays at 15.
	for (float letters = usual; letters >= smallest; letters -= 2) {
		words.setFontSize(letters);
		if (words.textSize().height <= words.size.height)
			break;
	}
}

static void fillMail(Widget &row, const MailRecord &mail)
{
	setText(row, "time", mail.sendTime);
	setText(row, "title", mail.title);
	fillWords(widget<TextLabel>(row, "words"), mail.text);

	const MailChoices &choices = choicesOf(mail.mode);
	fillKey(row, "btn_1", choices.upper, mail);
	fillKey(row, "btn_2", choices.lower, mail);
	setText(row, "textResult", choices.result);
	setVisible(row, "textResult", *choices.result != '\0');

	// The key of a letter that is to be answered stands alone, in the middle of the two places.
	constexpr float step = 72;
	// Reckoned from the lower key, which isn't moved here, so filling a row twice gives the same
	// place.
	widget(row, "btn_1").at.y = widget(row, "btn_2").at.y + (mail.mode == MAIL_DEAL_REPLY ? step / 2 : step);
}

void MailList::fill(Widget &row, const Row &record)
{
	// One layout serves both kinds of row, and just one of its two halves is visible.
	setVisible(row, "moreBoard", record.fetchesOlder);
	setVisible(row, "letter", !record.fetchesOlder);
	if (!record.fetchesOlder)
		return fillMail(row, record.mail);
	// For such a row the record holds no real mail, only the type and the id of the last mail
	// above it. The type is noted in the account before the request goes out.
	onTap(row, "moreBoard", [type = record.mail.type, last = record.mail.id] {
		account<MsgMail>().mailType = type;
		request(SEND_MAIL, C_MAIL_MORE).i(type).i(last).send();
	});
}

// ---- the list ----

MailList::MailList(BaseForm &screen, std::string_view place) : rows(screen, place, "ui_mail_item", fill) {}

void MailList::show(const MailListChanged &news)
{
	// Kept first, because refresh reads the type and `more` from it.
	shown = news;
	refresh();
	if (!news.grown)
		rows.list().jumpToTop();
}

void MailList::refresh()
{
	std::vector<Row> records;
	for (const MailRecord &mail : account<MsgMail>().mails.at(size_t(shown.type)))
		records.push_back({mail});
	// Mails 9, 7 and 4 with more to come give a fourth row with id 4; an empty list gives id 0.
	if (shown.more)
		records.push_back({{.id = records.empty() ? 0 : records.back().mail.id, .type = shown.type}, true});
	rows.show(std::move(records));
}
