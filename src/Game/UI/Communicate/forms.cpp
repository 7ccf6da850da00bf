#include "Game/UI/forms.h"

#include "Game/UI/Communicate/MailAnswer.h"

void registerCommunicateForms()
{
	registerForm<MailAnswer>("MailAnswer");
	formsToCome({"UI_friend", "UI_friend_communicate", "UI_chat", "UI_chat_playerInfo", "UI_mail"});
}
