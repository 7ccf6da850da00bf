/*
 * Lays pages side by side, each as large as the view, so that page i is in view at an offset of
 * -width * i. "moved" derives "current" from the offset, while "told" is the page on which the
 * view last settled. "rested" compares the two and sends onTurn.
 */
#include "platform/widget/PageView.h"

#include <algorithm>
#include <cmath>
#include <utility>

PageView::PageView() { setDirection(false, true); }

Panel &PageView::addPage() { return addPage(std::make_shared<Panel>(size)); }

Panel &PageView::addPage(std::shared_ptr<Panel> page)
{
	Panel &added = *page;
	content.add(page);
	pages.push_back(std::move(page));
	layOut();
	return added;
}

void PageView::removePages()
{
	auto all = std::move(pages);
	pages.clear();
	for (auto &page : all)
		page->remove();
	current = told = 0;
	layOut();
}

Panel *PageView::page(int index) const
{
	return index < 0 || index >= pageCount() ? nullptr : pages[size_t(index)].get();
}

void PageView::layOut()
{
	// "moved" reckons the page from the offset, which is out of step while sizes change, so the
	// page is held here and put back at the end.
	int shown = current;
	setContentSize({size.width * float(std::max(1, pageCount())), size.height});
	for (int i = 0; i < pageCount(); i++)
		pages[size_t(i)]->setBox({size.width * float(i), 0, size.width, size.height});
	setOffset({-size.width * float(shown), 0});
	current = shown;
}

void PageView::resize(Size newSize)
{
	int shown = current;
	ScrollView::resize(newSize);
	current = shown;
	layOut();
}

void PageView::setPage(int index)
{
	setOffset({-size.width * float(index), 0});
	// With both equal, "rested" sees no turn and stays silent.
	told = current;
}

void PageView::scrollToPage(int index, float seconds)
{
	// Makes "rested" send onTurn even when that page is already in view.
	asked = true;
	scrollTo({-size.width * float(index), 0}, std::max(seconds, 0.001f));
}

Point PageView::restAfter(Point offset, Point speed) const
{
	float page = -offset.x / std::max(1.0f, size.width);
	float turned = page - float(told);
	// A quick flick in the direction of the drag turns one page, however short the drag. With a
	// width of 640 and page 1 settled, an offset of -800 is page 1.25: at a speed of -300 it goes
	// to 2, at -100 it rounds back to 1.
	if (std::abs(speed.x) > 250 && (speed.x < 0) == (turned > 0))
		page = float(told) + (turned > 0 ? 1 : -1);
	return inside({-size.width * std::round(page), 0});
}

void PageView::moved()
{
	int last = std::max(0, pageCount() - 1);
	// A drag beyond either end still counts as the first or last page; without pages it is 0.
	current = std::clamp(int(std::lround(-offset().x / std::max(1.0f, size.width))), 0, last);
}

void PageView::rested()
{
	// The exchange stands first so that it runs each time and "asked" doesn't linger until the
	// next drag.
	bool turned = std::exchange(asked, false) || told != current;
	told = current;
	if (turned)
		onTurn(current);
}

void PageView::copyChildren(const Widget &model)
{
	for (auto &page : static_cast<const PageView &>(model).pages)
		addPage(std::static_pointer_cast<Panel>(page->clone()));
}
