#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "message/MsgPlayer.h"

class ListView;

// The bank of the harbour: gold for silver, some times a day, and now and then much more of it than was agreed.
class UI_bank : public PopUp
{
public:
	void create() override;

private:
	void refreshRecord(const BankData &state);
	void dip();
	void getMoney(const BankExchange &exchange);

	ListView *book = nullptr; // today's exchanges
};
