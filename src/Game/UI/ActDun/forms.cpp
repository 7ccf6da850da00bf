/*
 * Registers the forms of the activity dungeons under the names that open is called with, so a name
 * changed here must change there too.
 */
#include "Game/UI/forms.h"

#include "Game/UI/ActDun/ActDun_BossSelect.h"
#include "Game/UI/ActDun/ActDun_zhunbei.h"
#include "Game/UI/ActDun/ActDunList.h"
#include "Game/UI/ActDun/ActDunOver.h"

void registerActDunForms()
{
	registerForm<ActDunList>("ActDunList");
	registerForm<ActDun_BossSelect>("ActDun_BossSelect");
	registerForm<ActDun_zhunbei>("ActDun_zhunbei");
	registerForm<ActDunOver>("ActDunOver");
	registerForm<UI_jewel_fightStart>("UI_jewel_fightStart");
}
