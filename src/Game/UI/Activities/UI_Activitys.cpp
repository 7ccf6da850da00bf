/*
 * The events screen: a menu of icons and below it the page of one event. A tap only asks the
 * server; the page is built when ActivityPage arrives, and select then moves the light. News reach
 * the open page through the handlers it has set, and are dropped when they name another event. The
 * red points are kept in the account's event list, and itemtable links event ids to icons in the
 * menu.
 */
#include "Game/UI/Activities/UI_Activitys.h"

#include "Game/UI/Art/CenterRow.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/Bars/MainMenu.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Activity.h"
#include "platform/widget/ListView.h"

constexpr int menuZ = 2; // the pages lie below the menus

static std::vector<ActivityEntry> &events() { return account<MsgActivity>().activitylist; }

// Changes the account's own list, not a copy. The icons follow when showRedPoints is called.
static void putOutRedPoint(const std::string &eventId)
{
	for (ActivityEntry &event : events())
		if (event.id == eventId)
			event.redDot = false;
}

void UI_Activitys::create()
{
	FullScreen::create();
	setGround("places/fairground.jpg", 0);
	layer->takesEveryTouch = true;
	load("ui_actlist", menuZ);
	createMenuList();
	layer->add(createMainMenu(), menuZ);

	on<ActivityPage>([this](const ActivityPage &event) { createActivity(event); });
	on<ActivityData>([this](const ActivityData &news) {
		if (m_curAct && m_curAct->m_id == news.id && m_curAct->updateData)
			m_curAct->updateData(news.data);
	});
	on<ActivityUpdate>([this](const ActivityUpdate &news) {
		if (!m_curAct || m_curAct->m_id != news.id)
			return;
		// A page without updateUI is replaced by a new one made from the update.
		if (m_curAct->updateUI)
			m_curAct->updateUI(news.data);
		else
			createActivity(news);
	});
	on<ActivitiesChanged>([this] {
		dropWhatIsOver();
		showRedPoints();
	});
	// Asks for the open page again. It can't go through choose, which returns at once for the
	// event that is already open.
	on<LoggedInAnew>([this] {
		if (m_curAct)
			request(SEND_ACTIVITYS, C_ACTIVITY_ASKDUNUIDATA).s(m_curAct->m_id).send();
	});
	on<CurrencyChanged>([this] {
		if (m_curAct && m_curAct->purseChanged)
			m_curAct->purseChanged();
	});
}

void UI_Activitys::createMenuList()
{
	auto &list = widget<ListView>("list");
	list.setItemModel("ui_actlist_item");
	for (const ActivityEntry &event : events()) {
		Widget &icon = list.appendModel();
		icon.name = event.id;
		::setPicture(icon, "icon", event.icon);
		::setText(icon, "title", event.title);
		::setVisible(icon, "bg", itemtable.empty());
		::onTap(icon, "icon", [this, id = event.id] { choose(id); });
		// Comes after the background is set: the table is empty for the first icon alone, so that
		// one starts lit.
		itemtable[event.id] = &icon;
	}
	setVisible("nothing", itemtable.empty());
	showRedPoints();
}

// The light moves to the icon when its page arrives.
void UI_Activitys::choose(const std::string &eventId)
{
	if (m_curAct && m_curAct->m_id == eventId)
		return;
	request(SEND_ACTIVITYS, C_ACTIVITY_ASKDUNUIDATA).s(eventId).send();
	putOutRedPoint(eventId);
	showRedPoints();
}

// Whoever looks at an event that is over is led to the first of those that go on.
void UI_Activitys::dropWhatIsOver()
{
	auto &list = widget<ListView>("list");
	// The table holds bare pointers to rows of the list, so an icon has to leave both together,
	// and its row is looked up while it still stands.
	std::erase_if(itemtable, [&](const auto &icon) {
		bool over = std::ranges::count(events(), icon.first, &ActivityEntry::id) == 0;
		if (over)
			list.removeItem(list.indexOf(*icon.second));
		return over;
	});
	// The old page stays until the new one arrives, and stays for good when no event is left.
	if (m_curAct && !itemtable.contains(m_curAct->m_id) && !events().empty())
		choose(events().front().id);
}

void UI_Activitys::createActivity(const ActivityPage &event)
{
	// Built before the old page is removed, so an unknown name or an unreadable body leaves the
	// old page and its light as they were.
	auto next = ::createActivity(event.page, event.id, event.data);
	if (!next)
		return;
	if (m_curAct)
		m_curAct->remove();
	m_curAct = next;
	layer->add(next);
	// The pages don't fill in the purse themselves while they are built, so it is done here once.
	if (next->purseChanged)
		next->purseChanged();
	select(event.id);
}

void UI_Activitys::select(const std::string &eventId)
{
	for (auto [id, icon] : itemtable)
		::setVisible(*icon, "bg", id == eventId);
	// An event may have no icon, for the menu is filled just once, in create; then no icon is lit
	// and the list isn't moved.
	if (auto chosen = itemtable.find(eventId); chosen != itemtable.end()) {
		auto &list = widget<ListView>("list");
		centerRow(list, list.indexOf(*chosen->second));
	}
	putOutRedPoint(eventId);
	showRedPoints();
}

void UI_Activitys::showRedPoints()
{
	// Goes through all events, so points that were put out disappear as well; events without an
	// icon are passed over.
	for (const ActivityEntry &event : events())
		if (auto icon = itemtable.find(event.id); icon != itemtable.end())
			showRedPoint(event.redDot, &::widget(*icon->second, "icon"));
}
