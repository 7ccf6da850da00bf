/*
 * Joins a battle to the map it began on, by one function that runs at its start and one that runs
 * when it is over.
 */
#include "Game/UI/MapFight/StageRoad.h"

#include "Game/Fight/Fight.h"
#include "Game/tables/Tables.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/MapFight/StageMap.h"
#include "message/ids/Fight.h"
#include "message/Request.h"

std::string mapOfChapter(int chapterId)
{
	const FuBenCfg *chapter = getFuBenCfg(chapterId);
	return chapter && chapter->kind() == ChapterKind::Elite ? "UI_jy_selectboss" : "UI_selectboss";
}

void comeBackTo(const std::string &map, std::function<Payload(Point)> with)
{
	// Both functions share this place: the first writes it and the second reads it. It stays (0,
	// 0) if the map was not open.
	auto position = std::make_shared<Point>();
	Fight_SetStartFun([map, position] {
		auto open = std::dynamic_pointer_cast<StageMap>(GameUIManager::getUIFormByName(map));
		if (!open)
			return;
		*position = open->position();
		open->closeForm();
	});
	Fight_SetOverFun([map, position, with] { open(map, with(*position)); });
}

void askStage(int chapterId, int index)
{
	comeBackTo(mapOfChapter(chapterId), [chapterId](Point position) { return ChapterMap{chapterId, position}; });
	// The server counts stages from 0, so stage 3 is sent as 2.
	request(SEND_FIGHT, C_ASK_CHAPTER_INFO).i(chapterId).i(index - 1).send();
}
