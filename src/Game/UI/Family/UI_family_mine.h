#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgFamily.h"

struct MenuEntry;

// The home of a player who belongs to a family: its notice and its members. What he may do there depends on his post.
class UI_family_mine : public FullScreen
{
public:
	void create() override;
	void free() override;

private:
	void refreshData(const FamilyInfo &news);
	void showNotice();
	void openManagement() const;
	void openAffairs(int memberId) const;

	FamilyInfo family; // as it was last told
	Rows<FamilyMemberRecord> members;
};

// What a player with that post may do with a member of his family, who may be himself.
std::vector<MenuEntry> affairsWith(const FamilyMemberRecord &member, int ownPost);
