#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "message/MsgFamily.h"

class ListView;

// What has happened in the family, page by page, opened with a `FamilyLog`. Long entries take their time to lay out, so
// that each frame adds one.
class UI_family_rizhi : public PopUp
{
public:
	void create() override;

private:
	void updatePage(const FamilyLog &page);
	void addEntry(const FamilyLog::Entry &entry);
	void turnTo(int page) const;

	FamilyLog log;
	size_t built = 0; // entries of the page
	ListView *entries = nullptr;
};
