/*
 * Plays the chapter's animation as a queued command. runCmd ends the command once the reference to
 * the armature is empty, which it is from the start when the chapter has no record.
 */
#include "Game/UI/MapFight/ChapterBanner.h"

#include "Game/objs/StageProgress.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/AddArmature.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"

void ChapterBanner::create()
{
	BaseForm::create();
	z = 100;
	const FuBenCfg *chapter = getFuBenCfg(given<ChapterRevealed>().chapterId);
	if (!chapter)
		return;
	Armature &unrolling = flashArmature(*layer, "uieffect/effect_xinzhangjie", 0, {VogWinCenterX(), VogWinCenterY()});
	unrolling.putOnBone("Layer3", std::make_shared<Sprite>(chapter->namePic));
	banner = Ref<>(unrolling);
}

void ChapterBanner::runCmd(Cmd &cmd, float)
{
	if (!banner)
		cmd.Over();
}
