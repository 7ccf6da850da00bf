#include "Game/UI/forms.h"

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
}
