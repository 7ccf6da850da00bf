/*
 * Reads the number that follows `promise` in a VIP level's description; levels beyond the table
 * take its nearest end.
 */
#include "Privileges.h"

#include "Game/tables/Tables.h"

int devserver::privilege(int vipLevel, const std::string &promise)
{
	const std::vector<std::string> &levels = tables().chongZhi.tequan_desc;
	if (levels.empty())
		return 0;
	const std::string &text = levels[size_t(std::clamp(vipLevel, 0, int(levels.size()) - 1))];
	size_t found = text.find(promise);
	return found == std::string::npos ? 0 : std::atoi(text.c_str() + found + promise.size());
}
