#pragma once

#include "Game/UI/Rows.h"
#include "message/MsgMail.h"

// Mails as letters, each with the keys for what can be done with it. Behind the last one a key fetches older ones.
//
//	mails = MailList(*this, "listLayer");
//	on<MailListChanged>([this](const MailListChanged &news) { mails.show(news); });
//	on<MailModesChanged>([this] { mails.refresh(); });
class MailList
{
public:
	MailList() = default;
	MailList(BaseForm &screen, std::string_view place);

	// Shows the mails of a type (`MailType`): a list that has grown stays where it is, any other begins at its top.
	void show(const MailListChanged &news);

	// The same mails once more, with the keys that they have now.
	void refresh();

	void whenEmpty(const std::string &line) { rows.whenEmpty(line); }

private:
	struct Row
	{
		MailRecord mail;
		bool fetchesOlder = false; // than that mail
	};
	static void fill(Widget &row, const Row &record);

	Rows<Row> rows;
	MailListChanged shown;
};
