#pragma once

#include <array>
#include <string>

// Numerals, names and texts that many screens write.

// Of a feature that isn't there yet.
inline const char *const comesSoon = "即将开启，敬请期待";

// The advance level of a card, 1 to 10, as a word.
inline const std::array<std::string, 11> duanwei = {"",		"一段", "二段", "三段", "四段", "五段",
													"六段", "七段", "八段", "九段", "十段"};

// The numerals 1 to 10.
inline const std::array<std::string, 11> numToChinese = {"",   "一", "二", "三", "四", "五",
														 "六", "七", "八", "九", "十"};

// How a kind of thing (TYPE_...) is called; "" for kinds that name themselves.
inline std::string resTypeToName(int kind)
{
	static const std::array<std::string, 19> names = {"",	  "银币", "金币", "经验",	"荣誉",	 "勾玉", "侍魂",
													  "体力", "精力", "卡牌", "装备",	"宝物",	 "宝石", "物品道具",
													  "碎片", "好友", "时装", "家族币", "巅峰币"};
	return kind > 0 && kind < int(names.size()) ? names[kind] : "";
}
