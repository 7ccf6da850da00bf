/*
 * Keeps the list of events for the account and passes page contents on unread. The three page
 * replies share readPage and differ in the type that tells the form what arrived.
 */
#include "message/MsgActivity.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/Activity.h"
#include "message/MessageIds.h"
#include "message/Replies.h"
#include "message/ServerTexts.h"

using Activities = std::vector<ActivityEntry>;

static Activities readList(ByteReader &in)
{
	return in.list(in.i(), [](ByteReader &in) {
		return ActivityEntry{in.s(), in.s(), in.s(), picturePath(in.s()), in.b() == 1};
	});
}

static ActivityPage readPage(ByteReader &in)
{
	std::string page = in.s(), id = in.s();
	// The reader is copied where it stands, behind the two strings, so the data begins with the
	// page's own part.
	return {page, id, in};
}

void activityReplies(Replies &on)
{
	on.family(REC_ACTIVITYS);
	on(S_ACTIVITY_LIST, readList, [](const Activities &list) {
		// Stored first, since the announcement is empty.
		account<MsgActivity>().activitylist = list;
		changed(ActivitiesChanged{});
	});
	on.show(S_ACTIVITY_OPEN_ACTIVIT, readPage, "UI_Activitys", HomeThenOpen);
	on.show(
		S_ACTIVITY_DATA, [](ByteReader &in) { return ActivityData{readPage(in)}; }, "UI_Activitys", RefreshIfOpen);
	on.show(
		S_ACTIVITY_UPDATEUI, [](ByteReader &in) { return ActivityUpdate{readPage(in)}; }, "UI_Activitys",
		RefreshIfOpen);
}
