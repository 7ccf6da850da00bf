#include "Game/UI/Activities/ClaimRows.h"

// Rewards for gold that was bought.
bool Act01_TimeGet(Activity &page, ByteReader &body)
{
	if (!showClaimRows(page, body, "ui_xiaofeifanli", "大云港银行储蓄金币返好礼"))
		return false;
	onTap(page, "bt_chongzhi", requestRecharge);
	return true;
}
