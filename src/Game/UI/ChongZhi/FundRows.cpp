/*
 * Fills a list with payments, one row for each, and serves for both the first showing and later
 * news. An empty list gets new rows; otherwise the rows are filled again by position, so the
 * payments must keep their order between calls. The list needs its item model before the first
 * call.
 */
#include "Game/UI/ChongZhi/FundRows.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/ClaimButton.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/BaseForm.h"

static ClaimState stateOf(const FundPayment &payment)
{
	if (payment.get_state < 0)
		return ClaimState::claimed;
	return payment.get_state == 1 ? ClaimState::claimable : ClaimState::notYet;
}

void showPayments(ListView &list, const std::vector<FundPayment> &payments, const std::array<std::string, 2> &names,
				  const std::function<void(int id)> &claim)
{
	bool first = list.count() == 0;
	for (size_t i = 0; i < payments.size(); i++) {
		Widget *row = first ? &list.appendModel() : list.item(int(i));
		// More payments than rows: the rest isn't shown.
		if (!row)
			return;
		const FundPayment &payment = payments[i];
		std::string level = std::to_string(payment.needLevel);
		setText(*row, "title_text", names[0] + level + names[1]);
		setText(*row, "desc", "达到" + level + "级即可领取" + std::to_string(payment.item_num) + "金币");
		fillObject(*row, createObj(payment.item_type, 0, payment.item_num), {.icon = "item", .count = "itemNum"});
		setClaimButton(widget(*row, "bt_chongzhi"), stateOf(payment), !first);
		// The tap keeps copies of the function and the id, as the vector may be gone by then.
		onTap(*row, "bt_chongzhi", [claim, id = payment.id] { claim(id); });
	}
}
