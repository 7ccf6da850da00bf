/*
 * Leads from the program's start to the title screen as a chain of callbacks. logo shows a splash
 * if the store has one, then enterCover builds the title scene, whose opening animation sets off
 * the update check. That check is given findServers to go on with, which loads the game and, once
 * the store's library is connected, has NetWork fetch the servers and call gamebegin. leaveTitle
 * breaks off the check and the fetch, so that entering the title again doesn't leave two chains
 * running.
 */
#include "cover/cover.h"

#include "Client.h"
#include "cover/ServerList.h"
#include "engine/ResManager.h"
#include "engine/SoundManager.h"
#include "Game/UI/Art/TouchSparks.h"
#include "Game/UI/BaseForm.h"
#include "Game/UI/Boards/ChoiceBoard.h"
#include "Game/UserOption.h"
#include "net.h"
#include "platform/armature/Armature.h"
#include "platform/armature/Particles.h"
#include "platform/scene/Glyphs.h"
#include "platform/scene/Sprite.h"
#include "QyxConfig.h"
#include "sdk/sdk.h"
#include "sdk/Tracking.h"
#include "update/checkUpdate.h"

// ---- the store's splash ----

struct Splash
{
	std::string store, picture;
	Color background;
};

static const Splash *splashOfStore()
{
	static const Color white = rgb(0xffffff), black = rgb(0x000000);
	static const std::vector<Splash> ios{{IS_KY, "logo/sdk_logo.png", white}};
	static const std::vector<Splash> android{
		{IS_DANGLE, "logo/sdk_logo.png", white},   {IS_PPTV, "logo/sdk_logo.png", black},
		{IS_BAIDU_91, "logo/sdk_logo.png", white}, {IS_ANZHI, "logo/sdk_logo.jpg", white},
		{IS_YOUMI, "logo/sdk_logo.png", white},	   {IS_YIWAN, "logo/sdk_logo.jpg", black},
		{IS_JINSHAN, "logo/sdk_logo.png", white},
	};
	if (TARGET_PLAMFORM() != PLAMFORM_IOS && TARGET_PLAMFORM() != PLAMFORM_ANDROID)
		return nullptr;
	// Both lists are static and chosen by reference, so the pointer returned stays valid after the
	// call.
	for (const Splash &splash : TARGET_PLAMFORM() == PLAMFORM_IOS ? ios : android)
		if (splash.store == SDK_PLAMFORM())
			return &splash;
	return nullptr;
}

void logo()
{
	const Splash *splash = splashOfStore();
	if (!splash) {
		enterCover();
		return;
	}
	constexpr float fade = 0.3f, hold = 3;
	auto &background = VogGetMainScene().make<ColorLayer>(splash->background);
	auto &picture = background.make<Sprite>(splash->picture);
	picture.at = {VogWinCenterX(), VogWinCenterY()};
	// This store's picture stands on the lower edge instead of the centre. It grows with screens
	// whose proportion exceeds the reference, and the max keeps it from shrinking below its own
	// size.
	if (splash->store == IS_YIWAN) {
		picture.anchor = {0.5f, 0};
		picture.at.y = 0;
		picture.setScale(std::max(1.0f, getSceenProportion() / SceenProportion_4S));
	}
	picture.opacity = 0;
	// The picture fades in, stays and fades out, 3.6 seconds in all. The layer goes first, then
	// the title is built.
	picture.run(sequence(fadeIn(fade), wait(hold), fadeOut(fade), call([layer = &background] {
							 layer->remove();
							 enterCover();
						 })));
}

// ---- the title scene ----

static void addBlossom(Node &scene, const char *picture, float side, float outward)
{
	auto &blossom = scene.make<Sprite>(picture);
	// In a window 640 high lower is 320: the blossom starts at -520 and ends at -320. From a
	// height of 960 on it starts at -200 and ends at 0.
	float lower = std::max(0.0f, 960 - VogGetWinSize().height); // on wide windows, to leave the faces free
	blossom.anchor = {side, 0};
	// side serves as both anchor and position: 0 puts the picture's left edge on the window's left
	// edge, 1 its right edge on the right one.
	blossom.at = {side * VogGetWinSize().width, -200 - lower};
	blossom.setScale(0.3f);
	blossom.setZ(10);
	// For two seconds it rises by 200, then for two more it grows from 0.3 to full size while
	// drifting outward.
	blossom.run(sequence(moveBy(2, {0, 200}, ease::out),
						 together(scaleTo(2, 1, ease::soft), moveBy(2, {outward, 0}, ease::soft))));
}

static void addPetals(Node &scene, const char *texture)
{
	auto &petals = scene.make<Particles>("fengmian/fm_hua1.plist");
	petals.at = {VogGetWinSize().width, 150};
	// Without a texture the particles keep what their plist gives them.
	if (texture)
		petals.setTexture(texture);
}

static void addLogo(Node &scene)
{
	auto title = Armature::create("fengmian/fengmian_logo");
	if (!title)
		return;
	title->at = {VogWinCenterX(), VogGetWinSize().height - 300};
	title->play(0);
	scene.add(title, 5);
}

void leaveTitle()
{
	endUpdateCheck();
	endNetWork();
}

// Goes on to the servers when nothing newer is left to install, but not without the connection that a store's library
// keeps: the library says what is wrong, and this board lets the player try again.
static void findServers()
{
	// The retry board calls this function again, so loadGame runs once more with every attempt.
	client().loadGame();
	if (sdk_isConnected())
		NetWork(gamebegin);
	else
		showRetryBoard(noConnectionText, findServers);
}

// Those of the title's boards come first.
void prepareLetters()
{
	const std::u32string keys = U"登录注册进入游戏确定取消修改密码返回领取",
						 often = U"一级取次领战家的伴伙换排定族充金宝确奖励力币值行化成装好分强礼新阵买等下合备害伤数兑"
								 U"斗招挑击解抢点来升有包助手前名"
								 U"时组得购看银每友可能已夺商段上再人剩余送回御更选日免精请提间募动本掉出消天情刷";
	Glyphs::prepare("fzpww.ttf", 30, 2.6f, keys);
	Glyphs::prepare("fzpww.ttf", 34, 3, keys);
	Glyphs::prepare("fzpww.ttf", 23, 2.4f, often);
	for (float size : {20.0f, 21.0f, 22.0f, 24.0f, 25.0f, 28.0f})
		Glyphs::prepare("fzpww.ttf", size, 0, often);
}

void enterCover()
{
	leaveTitle(); // an earlier one may still be looking
	// Both armatures have to be made known before Armature::create asks for them, here and later
	// in addLogo.
	ResManager::loadTempRes("fengmian", "fengmian-beijing");
	ResManager::loadTempRes("fengmian", "fengmian_logo");
	auto &scene = VogGetMainScene().make<Node>();
	scene.name = "title";

	// The search for an update begins with the animation's event or its end, whichever comes first.
	auto search = [begun = std::make_shared<bool>(false)] {
		// The frame event and the end handler each hold a copy of this lambda. The copies share
		// one flag through the pointer, so only the first call starts the check; a flag held by
		// value would let both through.
		if (!std::exchange(*begun, true))
			updateVersion(findServers);
	};
	auto background = Armature::create("fengmian/fengmian-beijing");
	background->at = {VogWinCenterX(), VogGetWinSize().height};
	// The handlers are attached before play, so that no event of the movement is missed. The plain
	// pointer to the scene will do because the armature is the scene's own child.
	background->frameEvent.add([search, title = &scene](const Armature::FrameEvent &event) {
		if (event.text == "over")
			addLogo(*title);
		else if (event.text == "showlogin")
			search();
	});
	background->onEnd(scene.owner(), search);
	scene.add(background);
	background->play(1);

	addBlossom(scene, "fengmian/yinghua1.png", 0, -120);
	addBlossom(scene, "fengmian/yinghua2.png", 1, 120);
	addPetals(scene, nullptr);
	addPetals(scene, "fengmian/fm_hua2.png");
	prepareLetters();
}

void gamebegin()
{
	client().setState(GameState_Cover);
	createTouchEffectLayer();
	// The options must be loaded before the volumes are read from them. They are stored as
	// percentages, so the default of 50 becomes 0.5 for the music.
	loadUserOption();
	SoundManager::setBackGroundVolume(float(getUserOption("soundBg", 50)) / 100);
	SoundManager::setEffectVolume(float(getUserOption("soundEff", 100)) / 100);
	SoundManager::playBgSoundAndClear("sound/bg/main_bg.mp3");
	open("UI_cover");
	sendLogInfo(8);
}
