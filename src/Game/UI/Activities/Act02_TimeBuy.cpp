#include "Game/UI/Activities/ClaimRows.h"

// Rewards for gold that was spent.
bool Act02_TimeBuy(Activity &page, ByteReader &body)
{
	if (!showClaimRows(page, body, "ui_xiaofeifanli", "大云港银行消费金币返好礼"))
		return false;
	onTap(page, "bt_chongzhi", requestRecharge);
	return true;
}
