#pragma once

#include "platform/widget/ListView.h"

// What a fund pays at a level.
struct FundPayment
{
	int id = 0;
	int needLevel = 0;
	int item_type = 0;
	int item_num = 0;
	int get_state = 0; // 0 not yet, 1 can be claimed, -1 claimed
};

// Shows a fund's payments in a list of rows "ui_jijin_item", which is as long as it was at first. What is claimed while
// it is open gets its stamp at once. A payment is called after its level, between the two `names`.
void showPayments(ListView &list, const std::vector<FundPayment> &payments, const std::array<std::string, 2> &names,
				  const std::function<void(int id)> &claim);
