/*
 * Fills one scrolling list with two headed sections, the recently entered servers and then the
 * full table, two servers to a row. A tap on a server closes the form, makes that server the
 * chosen one and hands its record to the title screen, if that is open.
 */
#include "Game/UI/Login/UI_serverList.h"

#include "cover/ServerList.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Login/UI_cover.h"
#include "platform/widget/ListView.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/TextLabel.h"

void UI_serverList::create()
{
	BaseForm::create();
	layer->takesEveryTouch = true;
	load("UIRes/UIProject/ui_serverList.json");
	addColorBg(layer.get());

	auto &list = widget<ListView>("server_list");
	list.visible = true;
	std::vector<std::string> recent = recentServers();
	addHeader(list, "-----最近登陆的服务器-----");
	for (size_t i = 0; i + 1 < recent.size(); i += 2)
		addRow(list, serverList().find(recent[i]), serverList().find(recent[i + 1]));
	addHeader(list, "-----所有服务器-----");
	const auto &all = serverList().server_res;
	// With five servers the rows begin at 0, 2 and 4, and the last one gets a null right side.
	for (size_t i = 0; i < all.size(); i += 2)
		addRow(list, &all[i], i + 1 < all.size() ? &all[i + 1] : nullptr);
}

void UI_serverList::addHeader(ListView &list, const char *text)
{
	auto header = std::make_shared<TextLabel>(text, 30.0f, rgb(0x7d0000));
	header->setFont("FZShaoEr.ttf");
	header->setArea(list.size.width);
	header->setAlign(Align::center);
	list.append(header);
}

void UI_serverList::addRow(ListView &list, const ServerRecord *left, const ServerRecord *right)
{
	// A lookup by id can give null, so a row may have one empty side; with two it is left out.
	if (!left && !right)
		return;
	auto row = MyGui::createGui("UIRes/UIProject/ui_server_item.json");
	showButton(*row, "1", left);
	showButton(*row, "2", right);
	list.append(row);
}

void UI_serverList::showButton(Widget &row, const char *place, const ServerRecord *server)
{
	Widget &button = ::widget(row, std::string("item_") + place);
	if (!server) {
		// The empty half leaves the row, and the return keeps the null record from being read
		// below.
		button.remove();
		return;
	}
	::setMarkup(row, std::string("text_") + place, server->servername);
	Widget &mark = ::widget(row, std::string("pic_") + place);
	mark.setPicture(server->xin_re == 1 ? "icon_xin.png" : "icon_re.png");
	// A value of 1 shows icon_xin.png, 3 shows no mark, and everything else shows icon_re.png.
	mark.visible = server->xin_re != 3;
	button.onTap([this, id = server->id] { choose(id); });
}

void UI_serverList::choose(const std::string &id)
{
	closeForm();
	chooseServer(id);
	const ServerRecord *server = serverList().find(id);
	auto title = std::dynamic_pointer_cast<UI_cover>(GameUIManager::getUIFormByName("UI_cover"));
	if (title && server)
		title->showServer(*server);
}
