#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerCommunicateForms()
{
	formsToCome({"UI_friend", "UI_friend_communicate", "UI_chat", "UI_chat_playerInfo", "UI_mail"});
}
