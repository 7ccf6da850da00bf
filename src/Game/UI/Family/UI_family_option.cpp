/*
 * Edits the two parts of the join rule, consent and lowest level, and sends them together once the
 * level passes the check.
 */
#include "Game/UI/Family/UI_family_option.h"

#include "message/ids/Family.h"
#include "message/MsgFamily.h"
#include "message/Request.h"
#include "platform/widget/CheckBox.h"

#include <charconv>

constexpr int lowestJoinLevel = 22, highestJoinLevel = 70;

void UI_family_option::create()
{
	PopUp::create();
	show("UI_Family_option");
	FamilyJoinRule rule = given<FamilyJoinRule>();
	for (auto [box, caption, asksFirst] : {std::tuple("check1", "text1", true), {"check2", "text2", false}}) {
		widget<CheckBox>(box).onChange.add(owner(), [this, asksFirst](bool) { choose(asksFirst); });
		onTap(caption, [this, asksFirst] { choose(asksFirst); });
	}
	choose(rule.type == 1);
	setNumber("inputText", std::max(rule.level, lowestJoinLevel));
	onTap("btn_ok", [this] { confirm(); });
}

// Sets both boxes on every call, so exactly one is marked, even when the marked one is tapped
// again.
void UI_family_option::choose(bool asksFirst)
{
	widget<CheckBox>("check1").setSelected(asksFirst);
	widget<CheckBox>("check2").setSelected(!asksFirst);
}

void UI_family_option::confirm()
{
	std::string written = widget("inputText").text();
	int level = 0;
	const char *end = written.data() + written.size();
	// The whole text must be a number, so "30a" fails. Empty or overflowing input leaves `level`
	// at 0, which the lower bound turns away.
	bool isNumber = std::from_chars(written.data(), end, level).ptr == end;
	if (!isNumber || level < lowestJoinLevel || level > highestJoinLevel)
		return front().toast("最低百工坊等级需在22至70之间");
	bool asksFirst = widget<CheckBox>("check1").selected;
	closeForm();
	request(SEND_FAMILY, C_GUILD_SETUP).i(asksFirst).i(level).send();
}
