/*
 * Ties the controls of the settings to the user's options. Each control starts from its option and
 * writes every change back through `setUserOption`, while `saveUserOption` runs once, when the
 * form is freed. The remaining buttons lead to notices, the store's centre, gift codes and the
 * logout.
 */
#include "Game/UI/Option/UI_option.h"

#include "engine/SoundManager.h"
#include "Game/UserOption.h"
#include "message/Account.h"
#include "message/ids/Ui.h"
#include "message/Request.h"
#include "message/UIMessage.h"
#include "platform/widget/CheckBox.h"
#include "platform/widget/Slider.h"
#include "QyxConfig.h"
#include "sdk/sdk.h"

// What the store calls its user centre; the desktop keeps the layout's words.
static std::string userCentre()
{
	if (TARGET_PLAMFORM() == PLAMFORM_IOS)
		return "用户中心";
	if (TARGET_PLAMFORM() == PLAMFORM_ANDROID)
		return SDK_PLAMFORM() == IS_YOUMI ? "账号中心" : "游戏社区";
	return "";
}

static void askForNotices()
{
	// Set before the request goes out, so that it already holds when the answer comes.
	account<UIMessage>().m_isShow = true;
	request(SEND_UI, C_ASKGONGGAO).send();
}

void UI_option::create()
{
	PopUp::create();
	show("UI_option");
	showVolume("soundBar", "soundBg", 50, SoundManager::setBackGroundVolume);
	showVolume("soundEffectBar", "soundEff", 100, SoundManager::setEffectVolume);
	// The last number is the standard handed to `getUserOption`; 1 stands for a ticked box.
	showSwitch("check_tianpin", "ts_tianpin", 1);
	showSwitch("check_tili", "ts_tili", 0);
	showSwitch("check_jingli", "ts_jingli", 0);
	showSwitch("check_weituo", "ts_weituo", 1);
	showSwitch("check_danmu", "ts_danmu", 1);

	onTap("Btn_GongGao", askForNotices);
	if (std::string centre = userCentre(); !centre.empty())
		setText("Btn_YaoQing", centre);
	setEnabled("Btn_YaoQing", sdk_hasGameCenter());
	onTap("Btn_YaoQing", sdk_gameCenter);
	onTap("Btn_DuiHuan", lead("UI_option_reward"));
	onTap("Btn_Logout", sdk_logout);
}

void UI_option::showVolume(const char *slider, const char *option, int standard, void (*set)(float volume))
{
	auto &bar = widget<Slider>(slider);
	bar.setPercent(float(getUserOption(option, standard)));
	// The option holds whole percents while the sound takes a share of 1: 49.8 is stored as 49 but
	// sets a volume of 0.498.
	bar.onChange.add(owner(), [=](float percent) {
		setUserOption(option, int(percent));
		set(percent / 100);
	});
}

void UI_option::showSwitch(const char *box, const char *option, int standard)
{
	auto &check = widget<CheckBox>(box);
	// Only 1 counts as on; any other stored number leaves the box empty.
	check.setSelected(getUserOption(option, standard) == 1);
	check.onChange.add(owner(), [option](bool on) { setUserOption(option, on ? 1 : 0); });
}

void UI_option::free() { saveUserOption(); }
