#pragma once

#include "Game/Cons/Requests.h"
#include "platform/native/ByteStream.h"
#include "platform/widget/Lookup.h"

// The page of an event, below the menu of the events screen. What it was given to do when news come stands in it; news
// that can't be read change nothing.
class Activity : public TouchLayer
{
public:
	explicit Activity(std::string id) : m_id(std::move(id)) {}

	// What a key does that tells the server so: the page's own number for it, and what it needs.
	//
	//	onTap(page, "bt_get_0", page.sends(3));
	template <typename... Numbers> std::function<void()> sends(int operation, Numbers... numbers) const
	{
		return [id = m_id, operation, numbers...] { sendEventAction(id, operation, numbers...); };
	}

	const std::string m_id;							 // the event's
	std::function<void(ByteReader news)> updateData; // a part of the page has changed
	std::function<void(ByteReader body)> updateUI;	 // all of it
	std::function<void()> purseChanged;
};

// Builds the page that the server names. Nothing when there is no such page, or when its body can't be read to the end.
std::shared_ptr<Activity> createActivity(const std::string &page, const std::string &id, ByteReader body);

// The pages. Each reads its whole body before it shows anything, and tells whether it could.
bool Act01_TimeGet(Activity &page, ByteReader &body);
bool Act02_TimeBuy(Activity &page, ByteReader &body);
bool Act03_SweetsTime(Activity &page, ByteReader &body);
bool Act04_Fund(Activity &page, ByteReader &body);
bool Act05_FirstCharge(Activity &page, ByteReader &body);
bool Act06_YueKa(Activity &page, ByteReader &body);
bool Act07_FanLi(Activity &page, ByteReader &body);
bool Act08_LimitShop(Activity &page, ByteReader &body);
bool Act09_Trans(Activity &page, ByteReader &body);
bool Act10_SignGet(Activity &page, ByteReader &body);
bool Act11_Shoguntrea(Activity &page, ByteReader &body);
bool Act12_Gacha(Activity &page, ByteReader &body);
bool Act13_Fashion(Activity &page, ByteReader &body);
bool Act14_ManyGet(Activity &page, ByteReader &body);
bool Act15_BPGet(Activity &page, ByteReader &body);
bool Act16_ThreeFanLi(Activity &page, ByteReader &body);
bool Act17_Show(Activity &page, ByteReader &body);
bool Act18_yuzhou(Activity &page, ByteReader &body);
bool Act19_FengCe(Activity &page, ByteReader &body);
