#pragma once

#include "platform/widget/ScrollView.h"

// Pages side by side, one of them in view; a drag turns them one at a time. Hidden pages keep their place.
class PageView : public ScrollView
{
public:
	PageView();

	Panel &addPage(); // empty, as large as the view
	Panel &addPage(std::shared_ptr<Panel> page);
	void removePages();
	Panel *page(int index) const; // nothing when there is none
	int pageCount() const { return int(pages.size()); }

	int currentPage() const { return current; }
	void setPage(int index); // at once; tells nobody
	void scrollToPage(int index, float seconds = 0.3f);

	Signal<int> onTurn; // after a turn, or a scroll to a page

	void resize(Size newSize) override;

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<PageView>(); }
	void copyChildren(const Widget &model) override;
	void empty() override { removePages(); }
	Point restAfter(Point offset, Point speed) const override;
	void moved() override;
	void rested() override;

private:
	void layOut();

	std::vector<std::shared_ptr<Panel>> pages;
	int current = 0, told = 0;
	bool asked = false; // code scrolls to a page
};
