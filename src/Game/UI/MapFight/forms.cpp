/*
 * Ties the names of the chapter and battle result screens to their classes. Callers open a screen
 * by its name alone, as the chapter map does with "UI_weituo", so a name changed here must change
 * there too.
 */
#include "Game/UI/forms.h"

#include "Game/UI/MapFight/ChapterBanner.h"
#include "Game/UI/MapFight/UI_fubenSelect.h"
#include "Game/UI/MapFight/UI_lianzhanjiesuan.h"
#include "Game/UI/MapFight/UI_mapfightzhunbei.h"
#include "Game/UI/MapFight/UI_selectboss.h"
#include "Game/UI/MapFight/UI_shengji.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "Game/UI/MapFight/UI_zhandoushengli.h"
#include "Game/UI/MapFight/UI_zhandoushibai.h"

void registerMapFightForms()
{
	registerForm<ChapterBanner>("ChapterBanner");
	registerForm<UI_fubenSelect>("UI_fubenSelect");
	registerForm<UI_jy_fubenSelect>("UI_jy_fubenSelect");
	registerForm<UI_selectboss>("UI_selectboss");
	// Both names make the same class. It tells an elite chapter by the kind in the chapter's
	// record, not by the name it was opened under.
	registerForm<UI_selectboss>("UI_jy_selectboss");
	registerForm<UI_mapfightzhunbei>("UI_mapfightzhunbei");
	registerForm<UI_lianzhanjiesuan>("UI_lianzhanjiesuan");
	registerForm<UI_zhandoushengli>("UI_zhandoushengli");
	registerForm<UI_zhandoushibai>("UI_zhandoushibai");
	registerForm<UI_shengji>("UI_shengji");
	registerForm<UI_weituo>("UI_weituo");
	registerForm<UI_tongguanjiangli>("UI_tongguanjiangli");
}
