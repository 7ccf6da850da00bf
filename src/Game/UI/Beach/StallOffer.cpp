/*
 * Chooses the keys and hints for a stall from its state, its district and the player's own stall.
 * offerFor tries the cases in turn and the first that fits wins, so their order matters. The price
 * texts carry colour tags and go back to white at the end, so that they can stand inside a longer
 * line.
 */
#include "Game/UI/Beach/StallOffer.h"

#include "Game/Cons/Prices.h"
#include "Game/UI/Beach/Stalls.h"

static std::string inGold(int price)
{
	return "[i icon_jinbi.png][c 0xffff00]" + std::to_string(price) + "[c 0xffffff]";
}
static std::string inStamina() { return "[c 0x00ff00]" + std::to_string(staminaForStall) + "点[c 0xffffff]体力"; }

static const std::string cost = "[c 0xffffff]占领摊位需要消耗" + inStamina();
static const std::string goldenCost =
	"[c 0xffffff]黄金地段占领摊位需要消耗" + inGold(goldForGolden) + "和" + inStamina();
static const std::string atNight =
	"[c 0xffff00]每天23:00-09:00抢夺摊位需要额外花费[i icon_jinbi.png]" + std::to_string(goldAtNight);
static const std::string helpIsFree = "[c 0xffffff]协助摊位不消耗体力，可提升[c 0xffff00]10%[c 0xffffff]的摊位收益";
static const std::string grabHelpers = "[c 0xffffff]您可以通过抢夺其他摊位的助手来增加收益";

// The argument is an index and must lie within goldToExtend; offerFor sees to that at both ends.
static std::string costToExtend(int timesExtended)
{
	return "[c 0xffffff]延长占领摊位需要消耗" + inGold(goldToExtend[timesExtended]) + "和" + inStamina();
}

bool isSame(const StallRecord &stall, const OwnStall &own)
{
	return own.beach && own.beach->beach_id == stall.beach_id;
}

StallOffer offerFor(const StallRecord &stall, const OwnStall &own)
{
	using enum StallAction;
	bool golden = stall.area_id == goldenDistrict, mine = isSame(stall, own);
	if (stall.state <= 0 && !golden)
		return {.middle = occupy, .tips = {cost}};
	if (stall.state > 0 && mine && own.state == STALL_AIDED)
		return {.middle = leaveHelp, .tips = {cost, helpIsFree}};
	if (stall.state > 0 && mine && own.state == STALL_HELD) {
		const std::string &hint = golden ? atNight : grabHelpers;
		// With three prices, a holdCount of 2 still pays the third, while 3 leaves giving up as
		// the only key.
		if (stall.holdCount >= int(std::size(goldToExtend)))
			return {.middle = giveUp, .tips = {hint}};
		return {.left = extend, .right = giveUp, .tips = {costToExtend(std::max(stall.holdCount, 0)), hint}};
	}
	// This also takes a free golden stall, which the first case let through. No help is offered in
	// this district.
	if (golden)
		return {.middle = occupy, .tips = {goldenCost, atNight}};
	return {.left = occupy, .right = assist, .tips = {cost, helpIsFree}};
}
