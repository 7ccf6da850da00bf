/*
 * Binds, reads and checks the text fields of the account screens. Binding and reading rely on the
 * same widget names, so a renamed field must change in both.
 */
#include "Game/UI/Login/fields.h"

#include "platform/widget/Lookup.h"
#include "platform/widget/TextField.h"

void bindField(Node &layer, std::string_view field, std::string_view box)
{
	// The handler keeps a plain pointer, so the field must live as long as the box.
	onTap(layer, box, [text = &widget<TextField>(layer, field)] { text->open(); });
}

std::string fieldText(Node &layer, std::string_view field) { return widget<TextField>(layer, field).text(); }

// Only the first fault is reported, and the mail is not checked.
std::string Registration::fault() const
{
	if (account.empty())
		return "请输入账号!";
	if (password.empty())
		return "请输入密码!";
	if (again.empty())
		return "请输入确认密码!";
	return password == again ? "" : "密码和确认密码应该一致";
}

void bindRegistration(Node &layer)
{
	bindField(layer, "l_zhanghao", "bg_mima_0");
	bindField(layer, "l_mima", "bg_mima");
	bindField(layer, "l_mimaqueren", "bg_xinmima");
	bindField(layer, "l_youxiang", "bg_xinmimaqr");
}

Registration readRegistration(Node &layer)
{
	return {fieldText(layer, "l_zhanghao"), fieldText(layer, "l_mima"), fieldText(layer, "l_mimaqueren"),
			fieldText(layer, "l_youxiang")};
}
