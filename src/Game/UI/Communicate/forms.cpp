/*
 * Registers the screens of this folder under their names. Each name is spelled like its class, and
 * whoever opens a screen by a string has to use the same spelling.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Communicate/MailAnswer.h"
#include "Game/UI/Communicate/UI_chat.h"
#include "Game/UI/Communicate/UI_chat_playerInfo.h"
#include "Game/UI/Communicate/UI_friend.h"
#include "Game/UI/Communicate/UI_friend_communicate.h"
#include "Game/UI/Communicate/UI_mail.h"

void registerCommunicateForms()
{
	registerForm<MailAnswer>("MailAnswer");
	registerForm<UI_chat>("UI_chat");
	registerForm<UI_chat_playerInfo>("UI_chat_playerInfo");
	registerForm<UI_friend>("UI_friend");
	registerForm<UI_friend_communicate>("UI_friend_communicate");
	registerForm<UI_mail>("UI_mail");
}
