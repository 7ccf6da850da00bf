#pragma once

#include "Game/UI/BaseForm.h"

struct ServerRecord;
class ListView;

// The game servers: those entered last, then all of them, two side by side.
class UI_serverList : public BaseForm
{
public:
	void create() override;

private:
	void addHeader(ListView &list, const char *text);
	void addRow(ListView &list, const ServerRecord *left, const ServerRecord *right);
	void showButton(Widget &row, const char *place, const ServerRecord *server);
	void choose(const std::string &id);
};
