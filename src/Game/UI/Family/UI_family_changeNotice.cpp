/*
 * Lets one sheet edit either of two family texts: `formType` picks the title, the hint, the length
 * limit and the command that sends the result. The text goes to the server as typed, and nothing
 * is updated here.
 */
#include "Game/UI/Family/UI_family_changeNotice.h"

#include "Game/UI/Family/FamilyWords.h"
#include "message/ids/Family.h"
#include "message/Request.h"
#include "platform/native/Bridge.h"
#include "platform/widget/TextField.h"
#include "QyxConfig.h"

void UI_family_changeNotice::create()
{
	PopUp::create();
	show("UI_Family_leaveWords");
	FamilyWords words = given<FamilyWords>();
	bool isNotice = words.formType == FamilyWords::notice;
	setText("title", isNotice ? "家族公告" : "家族宣言");
	setText("text", isNotice ? "最多可输入40字" : "最多可输入20字");
	auto &field = widget<TextField>("inputWord");
	field.limit = isNotice ? 40 : 20;
	field.setText(words.str);
	onFrame([this, prompt = std::string(isNotice ? "输入家族公告" : "输入家族宣言")](float) { showText(prompt); });
	onTap("btn_ok", [this, &field, isNotice] {
		// The text is copied out before the form closes, since the field belongs to the form.
		std::string written = field.text();
		closeForm();
		request(SEND_FAMILY, isNotice ? C_GUILD_MOTIFY_MOTICE : C_GUILD_MOTIFY_MANIFESTO).s(written).send();
	});
}

// The field itself isn't drawn: the label shows what it holds, except while a phone's keyboard shows it.
void UI_family_changeNotice::showText(const std::string &prompt)
{
	const auto &field = widget<TextField>("inputWord");
	bool isEmpty = field.text().empty();
	setText("showText", isEmpty ? (field.isOpen() ? "" : prompt) : field.text());
	widget("showText").opacity = isEmpty ? 120 : 255;
	// The bridge is asked only on iOS, because the first test already settles other platforms.
	setVisible("showText", TARGET_PLAMFORM() != PLAMFORM_IOS || !IosBridge().callFlag("WeChat", "isOpenKeyBoard"));
}
