#pragma once

#include "Game/UI/BaseForm.h"

// "A new chapter is open" unrolls over everything. Opened through the queue with a `ChapterRevealed`, so that nobody
// speaks meanwhile.
class ChapterBanner : public BaseForm
{
public:
	void create() override;
	void startCmd(Cmd &) override {}
	void runCmd(Cmd &cmd, float) override;
	void endCmd(Cmd &) override { closeForm(); }

private:
	Ref<> banner;
};
