#pragma once

#include <string>

// How the market calls its districts and its grades of stalls.

inline constexpr int goldenDistrict = 3;

inline std::string districtName(int district) // from 1; "" for one that doesn't exist
{
	static const char *const names[] = {"", "热闹地段", "繁华地段", "黄金地段"};
	return district > 0 && district <= goldenDistrict ? names[district] : "";
}

inline std::string gradeName(int grade) // from 1, the finest, to 6
{
	static const char *const names[] = {"", "至尊", "豪华", "高级", "中等", "普通", "简陋"};
	return grade > 0 && grade <= 6 ? names[grade] : "";
}

inline std::string stallName(int grade)
{
	std::string name = gradeName(grade);
	return name.empty() ? "" : name + "摊位";
}
