/*
 * Tells the player with a toast why a text is refused; exactly 120 characters still pass.
 */
#include "Game/UI/Communicate/Saying.h"

#include "message/Front.h"
#include "platform/base/Text.h"

bool canSay(const std::string &text)
{
	constexpr int longest = 120;
	if (text.empty())
		front().toast("主人，您怎么也得说点什么再发送吧。");
	else if (countCharacters(text) > longest)
		front().toast("内容太长了");
	else
		return true;
	return false;
}
