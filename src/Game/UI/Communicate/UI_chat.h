#pragma once

#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Boards/PopUp.h"
#include "message/UIMessage.h"

class ListView;

// The player wants to talk to somebody alone.
struct TalkTo
{
	std::string name;
};

// What is said on the street, to the player alone, and in his family. Lines wait in UIMessage until this screen takes
// them; what it has shown is gone with it.
class UI_chat : public PopUp
{
public:
	void create() override;
	void free() override;

private:
	struct Page
	{
		Ref<ListView> rows;
		Ref<Widget> quiet; // stands there until somebody speaks
		std::deque<ChatRecord> *coming = nullptr;
		std::deque<ChatRecord> before; // lines older than the screen, to be shown from the newest up
	};

	void wirePage(int tab);
	void showPage(int tab);
	void jumpToPersenal(const std::string &name);
	void checkDot();
	void countLaunchers();

	void sendWord(int tab);
	void sendBarrage();

	void showNextLines();
	void insertChat(Page &page, const ChatRecord &line);
	void refreshChat(Page &page, const ChatRecord &line);

	std::array<Page, 3> pages;
	Tabs tabs;
};
