#pragma once

#include "Guest.h"

#include <functional>
#include <map>

// The events of the fair. Each has a page of its own in the client; a file in answers/ says what stands on it and what
// a player can do there:
//
//     static const Events porridge = {{.place = 4, .id = "Act10_SignGet1", .title = "天天签到", .icon = "...",
//                                      .page = writeDays, .act = signIn, .waits = canSign}};
namespace devserver {
struct Event
{
	int place;		// in the menu
	std::string id; // the client's page, and a number
	std::string title, icon;

	std::function<void(Guest &guest, ByteWriter &out)> page;
	std::function<void(Guest &guest, int operation, ByteReader &in)> act = {};
	std::function<bool(Guest &guest)> waits = {}; // whether there is something to fetch
	std::function<bool(Guest &guest)> isOn = {};  // for everybody, unless told
};

class Events
{
public:
	Events(std::initializer_list<Event> events);
};

// Changes a part of an event's page, or all of it: some pages take the whole as a part.
void tellEvent(Guest &guest, const std::string &event, const ByteWriter &news);
void tellEventAnew(Guest &guest, const std::string &event);
void tellEventWhole(Guest &guest, const std::string &event);

// After a recharge, which many events reward: changes the menu and the page that the player has open.
void tellFair(Guest &guest);

// Gives the player what was claimed, and shows it.
void handOver(Guest &guest, const Rewards &rewards, const std::string &title = "领取成功");

// What the first four lit plaques of a week bring a player who prays.
const Rewards &fourPlaquesGift();

// The day on which the merchant with the wagon last came to a player by himself.
inline int64_t &merchantsDay(Account &account) { return account.own<int64_t>("merchant's day"); }

// The events begin anew on Mondays.
int64_t eventsBegan();
std::string eventsPeriod();

// The soul stones of a partner of that grade whose card names an exchange as his source: another one each week.
int stoneOfTheWeek(int quality, const std::string &exchange);

// What a player has done at the events since then, by name.
class ThisWeek
{
public:
	int &operator[](const std::string &what);

	KEPT(ThisWeek, began, counts)

private:
	int64_t began = 0;
	std::map<std::string, int> counts;
};
ThisWeek &thisWeek(Account &account);
}
