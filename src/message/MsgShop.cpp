/*
 * Reads the shop's replies and passes them to the screens without storing them. Items and jewels
 * arrive as different replies with different rows but open the same screen, which tells them apart
 * by type.
 */
#include "message/MsgShop.h"

#include "message/Changes.h"
#include "message/Families.h"
#include "message/ids/Shop.h"
#include "message/MessageIds.h"
#include "message/Replies.h"

static ItemShop readItems(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) {
		return ItemShopRow{in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i()};
	})};
}

static JewelShop readJewels(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) { return JewelShopRow{in.i(), in.i(), in.i()}; })};
}

void shopReplies(Replies &on)
{
	on.family(REC_SHOP);
	on.show(S_ITEMSHOP_REQ_FORM, readItems, "UI_shop", OpenOrRefresh);
	on.show(S_ITEMSHOP_REQ_FORM_BAOSHI, readJewels, "UI_shop", OpenOrRefresh);
	on.show(
		S_ITEMSHOP_CLICK_BUY_BUZU, [](ByteReader &in) { return PurchasesToday{in.i()}; }, "UI_BuyBoard", RefreshIfOpen);
	// This reply is only a signal and is passed on without numbers.
	on(S_ITEMSHOP_BUZU_UPDATE, [] { present("UI_BuyBoard", ItemsChanged{}); });
}
