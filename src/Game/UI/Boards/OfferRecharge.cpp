/*
 * Queues a message board with the given reason, whose first button runs requestRecharge.
 */
#include "Game/UI/Boards/OfferRecharge.h"

#include "Game/Cons/Requests.h"
#include "Game/UI/Boards/UI_topboard.h"

void offerRecharge(const std::string &reason)
{
	addTopBoard_Data({reason, "去充值", requestRecharge, "取消", {}}, true);
}
