#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerActDunForms()
{
	formsToCome({"ActDunList", "ActDun_BossSelect", "ActDun_zhunbei", "ActDunOver", "UI_jewel_fightStart"});
}
