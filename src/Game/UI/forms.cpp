#include "Game/UI/forms.h"

#include "Game/Fight/FightLayer.h"
#include "Game/UI/Common/TestSendMessage.h"
#include "Game/UI/Common/UI_menu.h"
#include "Game/UI/Home/MainUI.h"
#include "Game/UI/Home/UI_subMenu.h"
#include "Game/UI/Login/sdk_UI_login.h"
#include "Game/UI/Login/UI_cover.h"
#include "Game/UI/Login/UI_exit.h"
#include "Game/UI/Login/UI_login.h"
#include "Game/UI/Login/UI_mimixiugai.h"
#include "Game/UI/Login/UI_selectrole.h"
#include "Game/UI/Login/UI_serverList.h"
#include "Game/UI/Login/UI_zhuce.h"
#include "Game/UI/MapFight/UI_fubenSelect.h"
#include "Game/UI/MapFight/UI_lianzhanjiesuan.h"
#include "Game/UI/MapFight/UI_mapfightzhunbei.h"
#include "Game/UI/MapFight/UI_selectboss.h"
#include "Game/UI/MapFight/UI_shengji.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "Game/UI/MapFight/UI_zhandoushengli.h"
#include "Game/UI/MapFight/UI_zhandoushibai.h"
#include "Game/UI/Rewards/UI_get.h"
#include "Game/UI/Rewards/UI_getitem.h"
#include "Game/UI/Rewards/UI_item_desc.h"
#include "Game/UI/Rewards/UI_select_reward.h"
#include "Game/UI/UI_topboard.h"
#include "Game/UI/Waiting.h"

// The screens that are still to be built, by what they are about. What leads to one says that it comes soon.
static const char *const toCome[] = {
	// rewards and the bag
	"UI_zaixianjiangli", "UI_qianwang_yuzhou", "UI_common_board", "UI_pack", "UI_pack_chushou", "UI_pack_useNum",
	"UI_paihangbang", "UI_playerInfo", "UI_option", "UI_option_notice", "UI_option_invite", "UI_option_share",
	"UI_option_shareFriend", "UI_option_help", "UI_option_reward",
	// the team
	"UI_team", "UI_teamList", "UI_team_assistList", "UI_team_cooChange", "UI_team_cooView", "UI_team_formChange",
	"UI_team_soldierInfo", "UI_team_soldierShow", "UI_team_soldierStr", "UI_team_soldierAdvanced",
	"UI_team_advanceSuccess", "UI_team_rouseShow", "UI_Fashion", "UI_team_fashion", "UI_team_dropView",
	"UI_team_hotCard", "UI_team_hotTeam", "UI_team_spitInfo", "UI_team_spitSelect", "UI_smill", "UI_smill_group",
	// dungeons and exploration
	"ActDunList", "ActDun_BossSelect", "ActDun_zhunbei", "ActDunOver", "UI_jewel_fightStart", "UI_gh_selectboss",
	"UI_familyfightzhunbei", "UI_familyfightshengli", "UI_discovery", "UI_discover_pvp", "UI_zhandouzhunbei",
	"UI_tansuojiangli",
	// equipment, jewels and treasures
	"UI_equip", "UI_equip_Info", "UI_equip_show", "UI_equip_change", "UI_equip_equipStr", "UI_jewel_list",
	"UI_jewel_select", "UI_jewel_info", "UI_jewel_str", "UI_treasure", "UI_treasure_info", "UI_treasure_show",
	"UI_treasure_pieceShow", "UI_treasure_str", "UI_treasure_grade_up", "UI_treasure_grade_success", "UI_resolve",
	"UI_resolve_list", "UI_medal", "UI_medal_main", "UI_muiltcompose",
	// contests
	"UI_fight", "UI_fight_teamShow", "UI_fight_luck_rank", "UI_fightshop_buyNum", "UI_fight_tower",
	"UI_fight_tower_rankList", "UI_fight_tower_reward", "UI_fight_tower_chest", "UI_grab", "UI_grabList",
	"UI_grabResult", "UI_grab_ten", "UI_force", "UI_force_rangeList", "UI_force_rewardList", "UI_force_buyNum",
	"UI_rabbit_entrance", "UI_rabbit", "UI_rabbit_fight_result", "UI_rabbit_report", "UI_fight_beach",
	"UI_fight_beach_info", "UI_fight_beach_search", "UI_fight_beach_grab", "UI_fight_beach_grab_info",
	"UI_fight_beach_mail", "UI_fight_beach_rule", "UI_beach_result_win", "UI_beach_result_lose",
	// people
	"UI_family_main", "UI_family_dealRequest", "UI_family_mine", "UI_family_mobai", "UI_family_mobai_fangshi",
	"UI_family_rizhi", "UI_family_shop", "UI_family_shop_choose", "UI_family_rankList", "UI_family_fuben",
	"UI_family_fuben_reward", "UI_family_damageRank", "UI_family_changeNotice", "UI_family_option", "UI_friend",
	"UI_friend_communicate", "UI_chat", "UI_chat_playerInfo", "UI_mail",
	// shops and prayer
	"UI_shop", "UI_shop_buyNum", "UI_shop_baoshi_buyNum", "UI_shop_enlistEffect", "UI_shop_enlistTen",
	"UI_shop_enlistView", "UI_shop_giftView", "UI_tevani_main", "UI_qifu_main", "UI_qifu_reward", "UI_BuyBoard",
	// events and recharge
	"UI_Activitys", "UI_activity_giftList", "UI_activity_awardList", "UI_activity_selectNum",
	"UI_activity_super_reward", "UI_Act_choujiang", "UI_3chongli", "UI_fengceqiandao", "UI_bank", "UI_mufu_valuable",
	"UI_mufu_valuableView", "UI_chongzhi", "UI_chongzhi_tequan", "UI_shouchong", "UI_bgfjj",
	// tutorial and help
	"GuideLayer", "UI_openguide", "UI_meirirenwu", "UI_xiaozhushou", "UI_xinshoubangzhu", "UI_xinshoubangzhu_info"};

void registerForms()
{
	registerForm<UI_topboard>("UI_topboard");
	registerForm<UI_zhuanju>("UI_zhuanju");
	registerForm<GameLoading>("GameLoading");
	registerForm<UI_cover>("UI_cover");
	registerForm<UI_serverList>("UI_serverList");
	registerForm<UI_login>("UI_login");
	registerForm<UI_zhuce>("UI_zhuce");
	registerForm<UI_mimixiugai>("UI_mimixiugai");
	registerForm<UI_selectrole>("UI_selectrole");
	registerForm<UI_exit>("UI_exit");
	registerForm<sdk_UI_login>("sdk_UI_login");

	registerForm<MainUI>("MainUI");
	registerForm<UI_subMenu>("UI_subMenu");
	registerForm<UI_menu>("UI_menu");
	registerForm<TestSendMessage>("TestSendMessage");
	registerForm<FightLayer>("FightLayer");

	registerForm<UI_fubenSelect>("UI_fubenSelect");
	registerForm<UI_jy_fubenSelect>("UI_jy_fubenSelect");
	registerForm<UI_selectboss>("UI_selectboss");
	registerForm<UI_selectboss>("UI_jy_selectboss");
	registerForm<UI_mapfightzhunbei>("UI_mapfightzhunbei");
	registerForm<UI_lianzhanjiesuan>("UI_lianzhanjiesuan");
	registerForm<UI_zhandoushengli>("UI_zhandoushengli");
	registerForm<UI_zhandoushibai>("UI_zhandoushibai");
	registerForm<UI_shengji>("UI_shengji");
	registerForm<UI_weituo>("UI_weituo");
	registerForm<UI_tongguanjiangli>("UI_tongguanjiangli");

	registerForm<UI_getitem>("UI_getitem");
	registerForm<UI_get>("UI_get");
	registerForm<UI_item_desc>("UI_item_desc");
	registerForm<UI_select_reward>("UI_select_reward");

	for (const char *name : toCome)
		UIFORM().try_emplace(name);
}
