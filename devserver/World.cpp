#include "World.h"

#include "platform/base/Json.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

World::World(const std::string &tables)
{
	auto stats = [](const Json &row) { return Stats{row.at(0), row.at(1), row.at(2)}; };
	if (auto rows = readJson(tables + "/cards.json"))
		for (const Json &row : *rows)
			cards[row.at("id")] = {stats(row.at("baseData")), stats(row.at("growData"))};
	if (auto rows = readJson(tables + "/chapters.json"))
		for (const Json &row : *rows)
			for (const Json &stage : row.at("stages"))
				chapters[row.at("id")].push_back(stage.at(1));
}

std::shared_ptr<Account> World::enlist(const std::string &name, const std::string &password)
{
	auto account = std::make_shared<Account>();
	account->id = 1000 + int(accounts.size());
	account->name = name;
	account->password = password;
	return accounts[name] = account;
}

bool World::roleExists(const std::string &role) const
{
	return std::ranges::any_of(accounts, [&](auto &entry) { return entry.second->roleName == role; });
}

std::string World::freeRoleName() const
{
	static const char *first[] = {"提灯的", "晚归的", "爱喝粥的", "打更的", "追星的", "掌柜", "船头的", "桥上的"};
	static const char *second[] = {"小满", "阿福", "豆包", "青禾", "小舟", "南瓜", "半夏", "铃铛", "石头", "木香"};
	std::string name;
	do {
		name = std::string(first[randomBetween(0, int(std::size(first)) - 1)]) +
			   second[randomBetween(0, int(std::size(second)) - 1)];
		if (accounts.size() > 40)
			name += std::to_string(randomBetween(1, 9999));
	} while (roleExists(name));
	return name;
}

Stats World::statsOf(const Card &card) const
{
	auto found = cards.find(card.dataId);
	Growth growth = found == cards.end() ? Growth{{300, 80, 15}, {400, 60, 10}} : found->second;
	auto at = [&](int base, int perTen) { return (base + perTen * (card.level - 1) / 10) * (10 + card.advance) / 10; };
	return {at(growth.base.hp, growth.perTenLevels.hp), at(growth.base.att, growth.perTenLevels.att),
			at(growth.base.def, growth.perTenLevels.def)};
}

const std::vector<int> &World::stages(int chapter) const
{
	static const std::vector<int> none;
	bool elite = chapter > 71000 && chapter < 72000;
	auto found = chapters.find(elite ? chapter - 1000 : chapter);
	return found == chapters.end() ? none : found->second;
}
