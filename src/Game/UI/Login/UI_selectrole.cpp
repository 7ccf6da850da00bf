/*
 * Lets a new player choose one of three partners and a name, and asks the server to create the
 * role. The choice is kept in chosen, negative until a partner is tapped, and showPartners draws
 * figures, names and words from it anew at each change. createRole checks name and choice before
 * it sends them.
 */
#include "Game/UI/Login/UI_selectrole.h"

#include "Game/tables/Rules.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Login/fields.h"
#include "LoginSession.h"
#include "message/Account.h"
#include "message/ids/Login.h"
#include "message/MsgLogin.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"
#include "sdk/Tracking.h"

// The starting partners: who, and what each is good at.
struct Partner
{
	int card;
	const char *line, *strength;
};

// The index in this table is what createRole sends, not the card's id, so the order is part of the
// message. The loops below count on three entries.
static const Partner partners[] = {
	{13100, "天大的事，先把这碗吃了再说。", "高生命高防御，技能攻击一列敌人并给自己加护盾"},
	{13117, "伞借你，人情记在潮水上。", "高攻击，技能攻击随机三名敌人，有机会魅惑"},
	{13104, "水下三十丈，谁都别跟我讲价。", "攻守均衡，技能攻击一排敌人，有机会使其流血"},
};

void UI_selectrole::create()
{
	loginSession().isNewPlayer = true;
	sendLogInfo(10);
	BaseForm::create();
	load("UIRes/UIProject/ui_select_role_bg.json");
	// The front has to be placed before showPartners, which reads the height of the stands in it.
	placeFront(load("UIRes/UIProject/ui_select_role_fg.json", 1));
	showPartners();
	for (int partner = 0; partner < 3; partner++) {
		std::string place = std::to_string(partner + 1);
		onTap("item_" + place, [this, partner] { choosePartner(partner); });
		onTap("desc_" + place, [this, partner] {
			choosePartner(partner);
			sendLogInfo(11);
		});
	}
	on<RandomName>([this](const RandomName &proposed) { setText("name", proposed.name); });
	onTap("shaizi", [] { request(SEND_LOGIN, C_LOGIN_RANDOMNAME).send(); });
	onTap("button_ok", [this] { createRole(); });
}

// The three partners fill what the window's shape leaves between the title and the name.
void UI_selectrole::placeFront(Widget &front)
{
	float proportion = getSceenProportion();
	float below = proportion <= SceenProportion_PAD ? 140 : proportion <= SceenProportion_4S ? 190 : 240;
	// Includes the part below, which leaves 73, 123 or 173 at the top. A window 1136 high in the
	// last case gives a box from 240 up, 723 high.
	float taken = proportion <= SceenProportion_PAD ? 213 : proportion <= SceenProportion_4S ? 313 : 413;
	front.setBox({0, below, VogGetWinSize().width, VogGetWinSize().height - taken});
}

// They stand side by side; the chosen one steps forward, greets and speaks, and the others keep back in the dark.
void UI_selectrole::showPartners()
{
	const float room = getSceenProportion() <= SceenProportion_PAD ? 0.8f : 1; // below the title
	const float behind = 0.9f * room, inFront = 1.07f * room;
	for (int i = 0; i < 3; i++) {
		std::string place = std::to_string(i + 1);
		Widget &stand = widget("item_" + place);
		bool isChosen = i == chosen;
		// The left one moves to the right, the right one to the left, and the middle one stays:
		// 12, 0 and -12, or 34 either way for an outer one that is chosen.
		float inwards = float(1 - i) * (isChosen ? 34 : 12); // what the outer ones hold stays in the picture
		// All three are put up at the size of those behind, so that the chosen one can be seen to
		// grow from 0.9 to 1.07, or from 0.72 to 0.856 in the smaller room.
		Node &figure = showCardArt(
			stand, partners[i].card,
			{.scale = behind, .feet = {inwards, 20 - stand.size.height / 2}, .movement = isChosen, .badge = false});
		if (isChosen)
			figure.run(scaleTo(0.2f, inFront));
		else if (chosen >= 0)
			figure.tint = rgb(0x7078a0);
		// The flag serves as the height, 1 for the chosen one and 0 for the others, so it overlaps
		// its neighbours.
		stand.setZ(isChosen);
		const CardCfg *card = getCardCfg(partners[i].card);
		setText("desc_" + place, card ? card->name : "");
		widget("desc_" + place).highlighted = isChosen;
	}
	setMarkup("words", chosen < 0 ? "[s 26]三位伙伴都在等你。你想先和谁同行？"
								  : std::string("[s 26]") + partners[chosen].line + "\n[s 22][c ffff00]" +
										partners[chosen].strength);
}

void UI_selectrole::choosePartner(int partner)
{
	// Stores the new choice and compares the old one. A second tap on the same partner changes
	// nothing and doesn't start his movement over.
	if (std::exchange(chosen, partner) != partner)
		showPartners();
}

void UI_selectrole::createRole()
{
	// A reference into the session, so the mark set below outlives this form and keeps further
	// taps from asking for a second role.
	bool &sent = loginSession().isSelectRole;
	std::string roleName = fieldText(*layer, "name");
	if (roleName.empty()) {
		front().toast("角色名不能为空");
	} else if (chosen < 0) {
		front().toast("请先选择第一个伙伴");
	} else if (!sent) {
		request(SEND_LOGIN, C_LOGIN_CREATEPLAYER).i(account<MsgLogin>().userId).s(roleName).i(chosen).send();
		sendLogInfo(12);
		sent = true;
	}
}
