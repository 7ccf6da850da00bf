/*
 * Chooses the name, picture and quality under which a currency is shown. `record()` sends silver
 * and magatama to functions that grade by amount, and looks other kinds up in a table. The records
 * are function statics, so the returned references stay valid after the call.
 */
#include "Game/objs/Currency.h"

#include <map>

static ObjectCfg looks(int quality, std::string name, std::string icon, std::string desc)
{
	return {0, quality, std::move(name), std::move(icon), std::move(desc)};
}

static const std::map<int, ObjectCfg> &currencies()
{
	static const std::map<int, ObjectCfg> all = {
		{TYPE_PGOLD, looks(Quality_S, "金币", "icons/item/item3007.png", "")},
		{TYPE_EXP, looks(Quality_A, "百工坊经验", "icons/item/item2008.png", "百工坊经验")},
		{TYPE_PRES, looks(Quality_A, "荣誉", "icons/item/item2009.png", "荣誉")},
		{TYPE_EXPP, looks(Quality_S, "侍魂", "icons/item/item2007.png", "侍魂")},
		{TYPE_STM, looks(Quality_A, "体力", "icons/item/item2010.png", "体力")},
		{TYPE_ENY, looks(Quality_A, "精力", "icons/item/item2011.png", "精力")},
		{TYPE_FAMILYMONEY, looks(Quality_S, "家族币", "icons/item/item3027.png", "家族币")},
		{TYPE_DFMONEY, looks(Quality_S, "巅峰币", "icons/item/item3029.png", "巅峰币")},
		{TYPE_51_DFJIFEN, looks(Quality_S, "巅峰积分", "icons/item/item3030.png", "巅峰积分")},
	};
	return all;
}

static const ObjectCfg &silver(int amount)
{
	static const std::string desc = "大云港通用货币";
	static const ObjectCfg chest = looks(Quality_S, "银币", "icons/item/item3020.png", desc);
	static const ObjectCfg sack = looks(Quality_A, "银币", "icons/item/item2004.png", desc);
	static const ObjectCfg purse = looks(Quality_B, "银币", "icons/item/item1005.png", desc);
	static const ObjectCfg coins = looks(Quality_C, "银币", "icons/item/item0003.png", desc);
	// Tested from the largest threshold down, so the first match wins: 60000 misses 100000,
	// reaches 50000 and gives the sack.
	return amount >= 100000 ? chest : amount >= 50000 ? sack : amount >= 10000 ? purse : coins;
}

static const ObjectCfg &magatama(int amount)
{
	static const ObjectCfg many = looks(Quality_S, "勾玉", "icons/item/item3002.png", "勾玉");
	static const ObjectCfg some = looks(Quality_A, "勾玉", "icons/item/item2001.png", "勾玉");
	static const ObjectCfg few = looks(Quality_B, "勾玉", "icons/item/item1003.png", "勾玉");
	// 200 misses 300 but reaches 150 and gives `some`; zero or less ends at `few`.
	return amount >= 300 ? many : amount >= 150 ? some : few;
}

// Silver and magatama are named here because the table doesn't hold them.
bool Currency::isCurrency(int kind) { return kind == TYPE_GOLD || kind == TYPE_SOULP || currencies().count(kind); }

const ObjectCfg &Currency::record() const
{
	static const ObjectCfg prey =
		looks(Quality_S, "抢夺", "UIRes/UIProject/UI_res/UI_grab/icon_grabMoney.png", "大云港通用货币");
	if (m_type == TYPE_GOLD)
		return m_dataId == snatched ? prey : silver(m_num);
	if (m_type == TYPE_SOULP)
		return magatama(m_num);
	// `at` throws for a kind outside the table, so a Currency must be made with a kind that
	// `isCurrency` accepts.
	return currencies().at(m_type);
}
