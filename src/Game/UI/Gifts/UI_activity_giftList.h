#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgGift.h"

// Gifts that wait for a player level, for each day that the player comes, or for each day since he began: one of the
// three at a time, from the first gift on that he can take. Beside the last kind stands the partner who comes with it.
class UI_activity_giftList : public FullScreen
{
public:
	void create() override;

private:
	void showPage(GiftKind kind);
	void showPartner();
	void claimed(const GiftClaimed &gift);
	Widget *claimButton(int gift);

	GiftKind kind = GiftKind::Level;
	Rows<GiftRow> gifts;
	Rect listPlace; // without the partner
	Ref<Widget> partner;
};
