/*
 * Ties the class of each login form to the name by which it is opened and found; UI_serverList,
 * for example, looks up the title screen by the string "UI_cover" given here.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Login/sdk_UI_login.h"
#include "Game/UI/Login/UI_cover.h"
#include "Game/UI/Login/UI_exit.h"
#include "Game/UI/Login/UI_login.h"
#include "Game/UI/Login/UI_mimixiugai.h"
#include "Game/UI/Login/UI_selectrole.h"
#include "Game/UI/Login/UI_serverList.h"
#include "Game/UI/Login/UI_zhuce.h"

void registerLoginForms()
{
	registerForm<UI_cover>("UI_cover");
	registerForm<UI_serverList>("UI_serverList");
	registerForm<UI_login>("UI_login");
	registerForm<UI_zhuce>("UI_zhuce");
	registerForm<UI_mimixiugai>("UI_mimixiugai");
	registerForm<UI_selectrole>("UI_selectrole");
	registerForm<UI_exit>("UI_exit");
	registerForm<sdk_UI_login>("sdk_UI_login");
}
