#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/TeamForm/CheerTeam.h"
#include "Game/UI/TeamForm/LineUpPage.h"
#include "platform/widget/PageView.h"

class AvatarStrip;

// The line-up: a page for each place that is open. Here partners are chosen and dressed, in gear or in jewels.
class UI_team : public FullScreen
{
public:
	void create() override;

	// What lies on the page in view comes first. The tutorial looks here for the battle order as well, while that is
	// open.
	Widget *getWidget(std::string_view widgetName) override;

private:
	void addPages();
	void addFaces();
	void showFaces();
	void buildNextPage();
	void wirePage(LineUpPage &page);

	void setShowIndex(int index);
	void changeEquipJewel();
	void oneKey(int slot) const;

	void updateCards();
	void updateEquip();
	void updateJewel();
	void forBuiltPages(const std::function<void(LineUpPage &page)> &function);
	LineUpPage *page(int index) const { return static_cast<LineUpPage *>(pages->page(index)); }

	PageView *pages = nullptr;
	AvatarStrip *faces = nullptr;
	Ref<CheerTeam> cheerTeam;
	bool isShowEquip = true; // else the pages show jewels
	int built = 0;			 // pages so far
	int turnWhere = 0;		 // the page to show once all of them stand
};
