#pragma once

#include "Game/tables/StageRecords.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"

// The story chapters, newest first, with the next locked one on top. A tap leads to the chapter's map; on the first
// visit its opening story comes before, and its letter after.
class UI_fubenSelect : public FullScreen
{
public:
	void create() override;
	Widget *getWidget(std::string_view widgetName) override;

protected:
	virtual std::vector<int> chapters() const;
	virtual void enter(const FuBenCfg &chapter, Point position);

private:
	void choose(int chapterId);

	Rows<int> list;
};

// The elite chapters: nobody speaks there.
class UI_jy_fubenSelect : public UI_fubenSelect
{
public:
	void create() override;

protected:
	std::vector<int> chapters() const override;
	void enter(const FuBenCfg &chapter, Point position) override;
};
