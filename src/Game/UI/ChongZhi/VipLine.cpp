/*
 * Writes the player's VIP level and the sum missing for the next one into three texts of a screen.
 */
#include "Game/UI/ChongZhi/VipLine.h"

#include "Game/objs/Player.h"
#include "platform/widget/Lookup.h"

void showVipLine(Node &screen)
{
	int64_t level = player().m_vipLevel, missing = player().m_nextVipLevelNeedGold;
	std::string own = "您是VIP" + std::to_string(level);
	// Nothing missing means no next level: the own level then takes the middle text.
	bool highest = missing <= 0;
	setText(screen, "onetext", highest ? "" : own);
	setMarkup(screen, "twotext", highest ? own : "再充值[c 0xff0000]" + std::to_string(missing) + "[c 0xffff00]元");
	setText(screen, "threetext", highest ? "" : "马上升级到VIP" + std::to_string(level + 1));
}
