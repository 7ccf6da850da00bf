/*
 * Lists products for money, with the gift for a first purchase above them as long as it is on
 * offer. create builds the rows from ChargeShop, and each key hands its product's id to the sdk.
 * When news arrives that the first purchase is made, the gift is hidden, the list grows into its
 * place and the lines about extras are emptied. The rows stand in the order of shop.data, which
 * later lookups by index rely on.
 */
#include "Game/UI/ChongZhi/UI_chongzhi.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/ChongZhi/VipLine.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Activity.h"
#include "message/ids/Charge.h"
#include "message/Request.h"
#include "message/UIMessage.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ListView.h"
#include "QyxConfig.h"
#include "sdk/sdk.h"

static const std::string pictures = "UIRes/UIProject/UI_res/UI_activity/";

// One store sells everything but the month card with a key of its own.
static bool ownKey() { return TARGET_PLAMFORM() == PLAMFORM_ANDROID && SDK_PLAMFORM() == IS_TAVIRO; }

// A week card's text ends with the amount for each day, a month card has a fixed text, and other
// products bring their own.
static std::string description(const ChargeRow &product)
{
	if (product.c_type == CHARGE_WEEK)
		return tables().chongZhi.week_card_desc + std::to_string(product.week_everyday_get_money);
	return product.c_type == CHARGE_MONTH ? tables().chongZhi.mouth_card_desc : product.normal_get_money_str;
}

// The first row is the month card, whatever it sells.
static void showPictures(Widget &row, const ChargeRow &product, int place)
{
	constexpr int heaps = 6;
	// Place 1 gets the card's picture, place 2 gold_2.png, and places from 6 on share gold_6.png.
	setPicture(row, "gold_pic",
			   pictures + (place == 1 ? "yueka.png" : "gold_" + std::to_string(std::min(place, heaps)) + ".png"));
	if (place == 1 && !product.yuekalibaos.empty())
		onTap(row, "gold_pic", lead("UI_getitem", RewardList{"月卡每日奖励", "", product.yuekalibaos}));

	// 1 and 2 choose between two ribbons; with any other value the ribbon is hidden.
	bool ribbon = product.c_tuijian == 1 || product.c_tuijian == 2;
	setVisible(row, "tuijian", ribbon);
	if (ribbon)
		setPicture(row, "tuijian", pictures + (product.c_tuijian == 1 ? "chongzhi_tape2.png" : "chongzhi_tape1.png"));
}

// `place` counts from 1.
static void fill(Widget &row, const ChargeRow &product, int place)
{
	showPictures(row, product, place);
	setText(row, "title_text", product.c_name);
	setNumber(row, "gold_num", product.c_money);
	setText(row, "desc", description(product));

	bool card = product.c_type == CHARGE_WEEK || product.c_type == CHARGE_MONTH;
	setVisible(row, "Button_11157", card);
	Widget &buy = widget(row, "bt_chongzhi");
	// Without the card button beside it, the buying key goes to the middle: a key 40 high in a row
	// of 120 stands at 40.
	if (!card) {
		Rect box = buy.box();
		buy.setBox({box.x, (row.size.height - box.height) / 2, box.width, box.height});
	}
	// Where the store has a key of its own, only month cards keep theirs in the row.
	buy.visible = product.c_type == CHARGE_MONTH || !ownKey();
	buy.onTap([id = product.c_id] { sdk_send_chongzhi(id); });
}

void UI_chongzhi::create()
{
	// Closed before PopUp::create, which takes its height from the forms that are open.
	for (const char *before : {"UI_chongzhi_tequan", "UI_BuyBoard"})
		GameUIManager::closeUIFormByName(before);
	PopUp::create();
	ChargeShop shop = given<ChargeShop>();
	show(ownKey() ? "ui_chongzhi_taviro" : "ui_chongzhi");
	showVipLine(*layer);
	onTap("vip_tequan", [] { request(SEND_CHONGZHI, C_CHARGE_SHOW_TEQUAN).send(); });
	findAs("chongzhitequan", [this] { return &widget("vip_tequan"); });
	// The store's own key sells the third product, so it gets no action when there are fewer than
	// three.
	if (ownKey() && shop.data.size() > 2)
		onTap("bt_chongzhi_taviro", [id = shop.data[2].c_id] { sdk_send_chongzhi(id); });

	// The rows must exist before hideGift lays the list out again.
	addProducts(shop);
	auto &gift = widget<ListView>("scroll_item");
	fillRewardStrip(gift, createObjs(shop.item_data), "ui_zhunbei_item",
					{.icon = "itemPic", .name = "name", .count = "itemNum", .details = true});
	centerStrip(gift);
	if (!shop.isHaveFirstChong)
		hideGift();

	on<PlayerChanged>([this] { showVipLine(*layer); });
	// The products are copied, because `shop` ends with create.
	on<PurchaseButtonsChanged>([this, products = shop.data] {
		// Nothing to do while the first purchase is still to come, or once the gift is gone.
		if (account<MsgChongZhi>().isShowFirstPurchase || !widget("shouchong_bg").visible)
			return;
		hideGift();
		for (size_t row = 0; row < products.size(); row++) // what comes on top was for the first time
			if (products[row].c_type < CHARGE_WEEK)
				::setText(*widget<ListView>("main_scroll").item(int(row)), "desc", "");
	});
}

void UI_chongzhi::addProducts(const ChargeShop &shop)
{
	constexpr float drawnHeight = 960;
	auto &list = widget<ListView>("main_scroll");
	Rect place = list.box();
	// In a window 1136 high the list reaches 176 further down and its upper edge stays where it
	// was drawn.
	float higher = VogGetWinSize().height - drawnHeight;
	list.setBox({place.x, place.y - higher, place.width, place.height + higher});
	list.setItemModel("ui_chongzhi_item");
	for (const ChargeRow &product : shop.data) {
		Widget &row = list.appendModel();
		// The row is already in the list, so count() is its place from 1.
		fill(row, product, list.count());
		::onTap(row, "Button_11157", [this] {
			request(SEND_ACTIVITYS, C_ACTIVITY_ASKLIST).s("Act06_YueKa3").send();
			closeForm();
		});
	}
	ListEffect(list);
}

// The products take its place.
void UI_chongzhi::hideGift()
{
	Widget &gift = widget("shouchong_bg");
	// A second call would add the gift's height to the list once more.
	if (!gift.visible)
		return;
	gift.visible = false;
	setVisible("scroll_item", false);
	auto &list = widget<ListView>("main_scroll");
	Rect place = list.box();
	// The lower edge stays and the upper one rises by the gift's height.
	list.setBox({place.x, place.y, place.width, place.height + gift.size.height});
	list.layOut();
}
