#pragma once

#include "Game/objs/GameData.h"

// An amount of a currency or meter, as rewards and prices show it. Larger amounts of silver and magatama have finer
// pictures and a higher quality.
class Currency : public GameData
{
public:
	using GameData::GameData;

	// Silver with this data id was taken from another player: it has a name and a picture of its own.
	static constexpr int snatched = 99;

	static bool isCurrency(int kind);

	std::string getRes() const override { return getIcon(); }

protected:
	const ObjectCfg &record() const override;
};
