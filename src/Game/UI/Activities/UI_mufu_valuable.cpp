/*
 * Shows the offer that the screen is opened with and turns its buttons into requests: a look at
 * the prizes, one hunt or ten. The offer is read once, in create; the player's money alone follows
 * an event afterwards.
 */
#include "Game/UI/Activities/UI_mufu_valuable.h"

#include "Game/Cons/Looks.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "message/Changes.h"
#include "message/ids/ActDun.h"
#include "message/Request.h"

static std::string promise(const Rewards &prizes)
{
	std::string names;
	for (const RewardTriple &prize : prizes)
		if (auto object = createObj(prize.type, prize.id)) {
			if (!names.empty())
				names += "、";
			// Each name opens with the colour of its quality, so a "、" still has the colour of the
			// name before it. `at` throws for a quality outside the table.
			names += "[c " + colorCfg_RGB.at(size_t(object->getQuality()) + 1) + "]" + object->getName();
		}
	return "[c 0xFFFFFF]探索有几率获得：\n" + names + "[c 0xFFFFFF]等超值宝物";
}

void UI_mufu_valuable::create()
{
	FullScreen::create();
	show("ui_activity_valuable", Above::nothing);
	HuntOffer offer = given<HuntOffer>();
	setMarkup("leftNum", "[c 0xFFFFFF]今日还可探宝[c 0x00FF00]" + std::to_string(offer.leftTime) + "[c 0xFFFFFF]次");
	setNumber("cost1", offer.cost1);
	setNumber("cost10", offer.cost10);
	setMarkup("textInfo", promise(offer.itemForm));
	onTap("btn_view", [] { request(SEND_ACTDUN, C_SHOGUNTREA_SEE).send(); });
	onTap("explore1", [] { request(SEND_ACTDUN, C_SHOGUNTREA_DO).i(1).send(); });
	onTap("explore10", [] { request(SEND_ACTDUN, C_SHOGUNTREA_DO).i(10).send(); });
	on<CurrencyChanged>([this] { setNumber("curMoney", player().m_money); });
	// The handler above is for later changes; this sets the first amount.
	setNumber("curMoney", player().m_money);
}
