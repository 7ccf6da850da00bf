#include "Game/UI/Activities/ClaimRows.h"

// Rewards for battle power.
bool Act15_BPGet(Activity &page, ByteReader &body)
{
	return showClaimRows(page, body, "ui_activity_zhanli", "[s 35]战力飙升送豪礼!");
}
