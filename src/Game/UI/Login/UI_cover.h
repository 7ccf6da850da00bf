#pragma once

#include "Game/UI/BaseForm.h"

struct ServerRecord;

// The title: which server, which account, and the way in. It goes in by itself after ten seconds.
class UI_cover : public BaseForm
{
public:
	void create() override;
	void showServer(const ServerRecord &server);

private:
	void showChosenServer();
	void enter();
	void enterByItself();

	int64_t waitingSince = 0;
	bool entered = false;
};
