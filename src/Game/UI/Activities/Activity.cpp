/*
 * Turns the page name sent by the server into a built page. Each name stands for a function that
 * reads the body and fills a fresh Activity; when it returns false the half-made page is dropped,
 * so a caller gets a whole page or nullptr.
 */
#include "Game/UI/Activities/Activity.h"

#include <map>

std::shared_ptr<Activity> createActivity(const std::string &page, const std::string &id, ByteReader body)
{
	// The keys are the server's names and needn't match the functions: Act18_BlackShop leads to
	// Act18_yuzhou. A new page needs its line here, or it is never built.
	static const std::map<std::string, bool (*)(Activity &, ByteReader &)> pages = {
		{"Act01_TimeGet", Act01_TimeGet},
		{"Act02_TimeBuy", Act02_TimeBuy},
		{"Act03_SweetsTime", Act03_SweetsTime},
		{"Act04_Fund", Act04_Fund},
		{"Act05_FirstCharge", Act05_FirstCharge},
		{"Act06_YueKa", Act06_YueKa},
		{"Act07_FanLi", Act07_FanLi},
		{"Act08_LimitShop", Act08_LimitShop},
		{"Act09_Trans", Act09_Trans},
		{"Act10_SignGet", Act10_SignGet},
		{"Act11_Shoguntrea", Act11_Shoguntrea},
		{"Act12_Gacha", Act12_Gacha},
		{"Act13_Fashion", Act13_Fashion},
		{"Act14_ManyGet", Act14_ManyGet},
		{"Act15_BPGet", Act15_BPGet},
		{"Act16_ThreeFanLi", Act16_ThreeFanLi},
		{"Act17_Show", Act17_Show},
		{"Act18_BlackShop", Act18_yuzhou},
		{"Act19_FengCe", Act19_FengCe},
	};
	auto known = pages.find(page);
	if (known == pages.end())
		return nullptr;
	auto built = std::make_shared<Activity>(id);
	return known->second(*built, body) ? built : nullptr;
}
