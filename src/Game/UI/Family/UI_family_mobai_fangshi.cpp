/*
 * Offers three ways to worship, with their prices, and sends the chosen one as a number. The count
 * of tries left is written only when a `Worships` message comes, not when a button is tapped.
 */
#include "Game/UI/Family/UI_family_mobai_fangshi.h"

#include "Game/Cons/Prices.h"
#include "Game/UI/Art/AddArmature.h"
#include "message/ids/Family.h"
#include "message/MsgFamily.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"

void UI_family_mobai_fangshi::create()
{
	PopUp::create();
	shade = 255; // the figure stands in its own light
	show("UI_Family_mobai_new");
	bool isLow = getSceenProportion() <= SceenProportion_PAD;
	Armature &figure =
		addArmature(widget("renwu"), "cards/effect_mobaidashen", 0, isLow ? Point{100, -20} : Point{100, -150});
	figure.setScale(isLow ? 1 : 1.2f);

	// The label names don't tell the currency: `need_1` shows a price in silver, while
	// `need_yinbi` and `need_jinbi` both show gold.
	setMarkup("need_1", "[i icon_yinbi.png] " + std::to_string(silverForBow));
	setMarkup("need_yinbi", "[i icon_jinbi.png] " + std::to_string(goldForToast));
	setMarkup("need_jinbi", "[i icon_jinbi.png] " + std::to_string(goldForFeast));
	for (auto [button, way] : {std::pair("bt_mianfei", 0), {"bt_yinbi", 1}, {"bt_jinbi", 2}})
		onTap(button, [way] { request(SEND_FAMILY, C_GUILD_WORSHIP).i(way).send(); });
	keepCurrent([] { request(SEND_FAMILY, C_GUILD_WORSHIP_View).send(); });
	on<Worships>([this](const Worships &news) {
		setText("tips", "今日膜拜剩余次数 : " + std::to_string(news.cur_num) + "/" + std::to_string(news.all_num));
	});
}
