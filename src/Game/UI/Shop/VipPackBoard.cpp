/*
 * Puts a board over the main scene that asks for a yes or no. Closing and cancelling just remove
 * it; OK sends the pack's buy_id with the caller's command and removes it without waiting for an
 * answer.
 */
#include "Game/UI/Shop/VipPackBoard.h"

#include "engine/SoundManager.h"
#include "Game/UI/Boards/BoardParts.h"
#include "message/Request.h"
#include "platform/widget/Lookup.h"

void offerVipPack(int vipLevel, const VipPackRow &pack, int command)
{
	std::string level = std::to_string(vipLevel);
	auto board = std::make_shared<TouchLayer>();
	board->takesEveryTouch = true;
	board->load("ui_shop_buyGift");
	addColorBg(board.get());
	setText(*board, "itemName", "VIP" + level + "尊享礼包");
	setText(*board, "itemInfo", "vip" + level + "尊享礼包，vip等级达到" + level + "以上可以购买");
	setText(*board, "itemDescrib", "购买vip" + level + "尊享礼包需要花费：");
	setNumber(*board, "itemPrice", pack.buy_xian);
	// The handlers hold a plain pointer, since a shared one would let the board own itself through
	// them and never be freed.
	auto close = [layer = board.get()] {
		SoundManager::playCloseFormEffect();
		layer->remove();
	};
	onTap(*board, "close", close);
	onTap(*board, "btn_Cancel", close);
	onTap(*board, "btn_OK", [layer = board.get(), id = pack.buy_id, command] {
		request(SEND_CHONGZHI, command).i(id).send();
		layer->remove();
	});
	VogGetMainScene().add(board, 1);
}
