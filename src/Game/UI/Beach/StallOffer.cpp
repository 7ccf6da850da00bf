#include "Game/UI/Beach/StallOffer.h"

#include "Game/UI/Beach/Stalls.h"

static const char *const cost = "[c 0xffffff]占领摊位需要消耗[c 0x00ff00]5点[c 0xffffff]体力";
static const char *const goldenCost =
	"[c 0xffffff]黄金地段占领摊位需要消耗[i icon_jinbi.png][c 0xffff00]50[c 0xffffff]和[c 0x00ff00]5点[c 0xffffff]体力";
static const char *const atNight = "[c 0xffff00]每天23:00-09:00抢夺摊位需要额外花费[i icon_jinbi.png]20";
static const char *const helpIsFree = "[c 0xffffff]协助摊位不消耗体力，可提升[c 0xffff00]10%[c 0xffffff]的摊位收益";
static const char *const grabHelpers = "[c 0xffffff]您可以通过抢夺其他摊位的助手来增加收益";

static std::string costToExtend(int timesExtended)
{
	return "[c 0xffffff]延长占领摊位需要消耗[i icon_jinbi.png][c 0xffff00]" +
		   std::to_string(timesExtended == 0 ? 10 : 20) + "[c 0xffffff]和[c 0x00ff00]5点[c 0xffffff]体力";
}

bool isSame(const StallRecord &stall, const OwnStall &own)
{
	return own.beach && own.beach->beach_id == stall.beach_id;
}

StallOffer offerFor(const StallRecord &stall, const OwnStall &own)
{
	constexpr int extensions = 2;
	using enum StallAction;
	bool golden = stall.area_id == goldenDistrict, mine = isSame(stall, own);
	if (stall.state <= 0 && !golden)
		return {.middle = occupy, .tips = {cost}};
	if (stall.state > 0 && mine && own.state == STALL_AIDED)
		return {.middle = leaveHelp, .tips = {cost, helpIsFree}};
	if (stall.state > 0 && mine && own.state == STALL_HELD) {
		const char *hint = golden ? atNight : grabHelpers;
		if (stall.holdCount >= extensions)
			return {.middle = giveUp, .tips = {hint}};
		return {.left = extend, .right = giveUp, .tips = {costToExtend(stall.holdCount), hint}};
	}
	if (golden)
		return {.middle = occupy, .tips = {goldenCost, atNight}};
	return {.left = occupy, .right = assist, .tips = {cost, helpIsFree}};
}
