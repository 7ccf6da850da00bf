#include "Game/UI/forms.h"

#include "Game/Fight/FightLayer.h"
#include "Game/UI/Home/MainUI.h"
#include "Game/UI/Home/UI_subMenu.h"
#include "Game/UI/Login/UI_cover.h"
#include "Game/UI/Login/UI_exit.h"
#include "Game/UI/Login/UI_login.h"
#include "Game/UI/Login/UI_mimixiugai.h"
#include "Game/UI/Login/UI_selectrole.h"
#include "Game/UI/Login/UI_serverList.h"
#include "Game/UI/Login/UI_zhuce.h"
#include "Game/UI/Login/sdk_UI_login.h"
#include "Game/UI/MapFight/UI_fubenSelect.h"
#include "Game/UI/MapFight/UI_lianzhanjiesuan.h"
#include "Game/UI/MapFight/UI_mapfightzhunbei.h"
#include "Game/UI/MapFight/UI_selectboss.h"
#include "Game/UI/MapFight/UI_shengji.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "Game/UI/MapFight/UI_zhandoushengli.h"
#include "Game/UI/MapFight/UI_zhandoushibai.h"
#include "Game/UI/Rewards/UI_getitem.h"
#include "Game/UI/Rewards/UI_item_desc.h"
#include "Game/UI/Rewards/UI_select_reward.h"
#include "Game/UI/UI_topboard.h"
#include "Game/UI/Waiting.h"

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
	registerForm<UI_item_desc>("UI_item_desc");
	registerForm<UI_select_reward>("UI_select_reward");
}
