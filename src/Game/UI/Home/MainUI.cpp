/*
 * Builds the home screen and keeps it up to date. create() lays the harbour, two wheels of keys,
 * the loose keys and the bars over one another, then draws the keys' state and listens for
 * changes. Only one wheel is seen and hears touches at a time; changeUnbrella() swaps them and
 * lets some heroes look out from behind. Each frame update() runs the countdown of the online
 * reward and offers the prompts for new places. Most keys either open a form from home or send a
 * request whose answer opens it.
 */
#include "Game/UI/Home/MainUI.h"

#include "engine/ResManager.h"
#include "engine/SoundManager.h"
#include "Game/CmdRuner.h"
#include "Game/Cons/Requests.h"
#include "Game/Cons/Words.h"
#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/Bars/MainMenu.h"
#include "Game/UI/Bars/UserInfo.h"
#include "Game/UI/Boards/UI_topboard.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Guide/GuideObj.h"
#include "Game/UI/Home/UI_subMenu.h"
#include "Game/UI/OpenWith.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/Front.h"
#include "message/ids/ActDun.h"
#include "message/ids/Activity.h"
#include "message/ids/Beach.h"
#include "message/ids/Decisive.h"
#include "message/ids/Explore.h"
#include "message/ids/Family.h"
#include "message/ids/Gift.h"
#include "message/ids/Help.h"
#include "message/ids/Player.h"
#include "message/ids/Prayer.h"
#include "message/ids/Ui.h"
#include "message/MsgChongZhi.h"
#include "message/MsgGift.h"
#include "message/MsgMoney.h"
#include "message/MsgPlayer.h"
#include "message/RedDots.h"
#include "message/Request.h"
#include "platform/armature/Armature.h"
#include "platform/armature/Particles.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"
#include "platform/native/Device.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "QyxConfig.h"
#include "sdk/Tracking.h"

// On wide windows the wheels and who looks over them are smaller.
static float wheelScale() { return getSceenProportion() <= SceenProportion_PAD ? 0.8f : 1; }

void MainUI::create()
{
	sendLogInfo(13);
	SoundManager::playBgSound("sound/bg/main_bg.mp3");
	BaseForm::create();
	addBackground();
	// Has to come before refreshButtons() and refreshRedDot(), which look for keys on the wheels.
	addWheels();
	addTopButtons();
	layer->add(createUserInfo(true), 2);
	layer->add(createMainMenu(), 2);

	// The countdown starts from here, so the first second isn't taken off at once.
	lastSecond = Clock::steadySeconds();
	refreshButtons();
	refreshRedDot();
	on<RedDotsChanged>([this] { refreshRedDot(); });
	on<OnlineRewardChanged>([this] { refreshButtons(); });
	on<PurchaseButtonsChanged>([this] { refreshButtons(); });
	on<StagesChanged>([this] { refreshButtons(); });
	on<BattlePowerChanged>([](const BattlePowerChanged &power) { showBattleNumChange(int(power.change)); });
	onFrame([this](float dt) { update(dt); });
}

// ---- the harbour ----

static void addAirships(Node &sky)
{
	// 100 beyond the edge, so that the ships come and go out of sight.
	float right = VogGetWinSize().width + 100;
	auto &near = sky.make<Sprite>("uieffect/feichuan1.png");
	near.at = {right, 800};
	// Crosses from right to left in 15 s, jumps back and stays away for another 15.
	near.run(forever(sequence(moveTo(15, {-100, 800}), place({right, 800}), wait(15))));
	auto &far = sky.make<Sprite>("uieffect/feichuan2.png");
	far.at = {-100, 1000};
	// This one comes nearer: it sinks from 1000 to 800 and doubles in size on its way. It shrinks
	// back only while it waits outside the window.
	far.run(forever(
		sequence(together(moveTo(8, {right, 800}), scaleTo(8, 2)), place({-200, 1000}), wait(18), scaleTo(0.1f, 1))));
}

// A lamp whose light swells and fades, each at its own pace.
static void addLamp(Node &on, Point where, float seconds)
{
	Sprite &light = on.make<Sprite>("particle/glow.png");
	light.at = where;
	light.add = true;
	light.tint = rgb(0xffb070);
	light.setScale(1.8f);
	light.run(forever(sequence(fadeTo(seconds, 60), fadeTo(seconds, 230))));
}

// A junk that rocks at anchor, over its own image in the water.
static void addShip(Node &harbour, Point where, float size, float seconds, Color haze)
{
	const char *picture = "story/chuan1.png";
	Sprite &ship = harbour.make<Sprite>(picture);
	ship.anchor = {0.5f, 0.04f};
	ship.at = where;
	ship.tint = haze;
	// A negative size turns the ship to face the other way. The height takes the bare amount, or
	// -0.56 would also stand it on its head.
	ship.scaleX = size, ship.scaleY = std::abs(size);
	Sprite &image = ship.make<Sprite>(picture);
	// The negative height below hangs the picture downwards from this point. Being the ship's
	// child, the image rocks and drifts along with it.
	image.anchor = {0, 0};
	image.at = {0, 10};
	image.scaleY = -0.45f;
	image.opacity = 70;
	addLamp(ship, {65, 57}, seconds / 2);
	addLamp(ship, {232, 54}, seconds / 3);
	// Two endless actions run side by side, the rocking and a slow drift. The drift goes 16 out
	// and 16 back, so the ship doesn't wander off.
	ship.run(forever(sequence(rotateTo(seconds, 1.3f, ease::soft), rotateTo(seconds, -1.3f, ease::soft))));
	ship.run(forever(sequence(moveBy(seconds * 3, {16, 0}, ease::soft), moveBy(seconds * 3, {-16, 0}, ease::soft))));
}

static void addHarbourLife(Node &harbour)
{
	addShip(harbour, {116, 268}, -0.56f, 2.3f, rgb(0xd8d0f0));
	addShip(harbour, {540, 240}, 0.76f, 2.9f, rgb(0xffffff));
	// The six lamps get 1.3, 1.67, 2.04, 2.41, 1.2 and 1.57 s: once past 2.4 the pace starts again
	// at 1.2, so no two swell together for long.
	float seconds = 1.3f;
	for (Point lamp : {Point{176, 214}, {236, 262}, {282, 198}, {318, 232}, {398, 268}, {420, 204}}) {
		addLamp(harbour, lamp, seconds);
		seconds = seconds > 2.4f ? 1.2f : seconds + 0.37f;
	}
}

// Everything here lies at -1. Heroes come at 0, the wheels at 1, and the loose keys and bars at 2,
// so a new part needs its place in that order.
void MainUI::addBackground()
{
	auto harbour = std::make_shared<Sprite>("UIRes/UIProject/UI_res/UI_bg/ui_bg1.jpg");
	harbour->anchor = {0.5f, 0};
	harbour->at = {VogWinCenterX(), 0};
	// Ships, lamps and airships are the picture's children, so their places are counted in the
	// picture and move with it.
	addHarbourLife(*harbour);
	addAirships(*harbour);
	layer->add(harbour, -1);

	auto light = std::make_shared<Sprite>("UIRes/UIProject/UI_res/UI_fuben/blueLight.png");
	light->anchor = {0, 1};
	light->at = {0, VogGetWinSize().height - 80};
	light->scaleX = 4;
	layer->add(light, -1);

	auto petals = std::make_shared<Particles>("particle/pe_yinghua.plist");
	petals->at = {VogWinCenterX(), VogGetWinSize().height};
	layer->add(petals, -1);
}

// ---- the keys around the wheels ----

// Sparks on a key whose reward waits.
static void addSparks(Widget &key)
{
	auto &holder = key.make<Node>();
	// countOnlineReward() finds the sparks by this name.
	holder.name = "particleList";
	holder.make<Particles>("particle/shanguang.plist");
}

static void askForGifts(int entry)
{
	static const struct
	{
		int type, command;
		const char *gate;
	} gifts[] = {{SEND_GIFT, C_GIFT_DAILYSIGN_SENDUI, "qiandaolibao"},
				 {SEND_GIFT, C_GIFT_OPENSERVER_SENDUI, "kaifulibao"},
				 {SEND_GIFT, C_GIFT_LEVEL_SENDUI, "dengjilibao"},
				 {SEND_UI, C_MATCH_AWARD_LIST, ""}};
	// Entries count from 1, in the order of the keys bt_1 to bt_4.
	const auto &gift = gifts[entry - 1];
	if (GameUIManager::tooEarly(gift.gate))
		return;
	request(gift.type, gift.command).send();
}

static void openGiftMenu(Widget &key)
{
	// Puts away what lies over the home screen, so that the menu opens beside its key.
	GameUIManager::returnToUI("MainUI");
	// One test decides both layout and entries, which have to agree: bt_4 is asked for only
	// together with the layout chosen for waiting awards.
	bool awardsWait = account<RedDots>().lit(RD_GIFT_TEMP);
	std::vector<std::string> entries{"bt_1", "bt_2", "bt_3"};
	if (awardsWait)
		entries.push_back("bt_4");
	open("UI_subMenu",
		 SubMenu{Ref(key), awardsWait ? "ui_subitem_libaoSpc" : "ui_subitem_libao", entries, askForGifts});
}

void MainUI::addTopButtons()
{
	auto sheet = std::make_shared<TouchLayer>(); // above the wheels, which take every touch that reaches them
	Widget &keys = sheet->load("UIRes/UIProject/ui_main_btn.json");
	layer->add(sheet, 2);
	// Holds `keys` by reference, which is fine as it is used only while this method runs.
	auto key = [&keys](const char *button, std::function<void()> act) { ::onTap(keys, button, std::move(act)); };
	key("btn_family", [] { request(SEND_FAMILY, C_GUILD_PLAYER_VIEW).i(0).send(); });
	key("btn_chongzhi", requestRecharge);
	key("upBtn115", [this] { openGiftMenu(widget("upBtn115")); });
	key("upBtn112", [] { GameUIManager::openFromHome("UI_tevani_main"); });
	key("upBtn117", [] { request(SEND_GIFT, C_GIFT_ONLINE_SENDUI).send(); });
	key("upBtn120", [] { request(SEND_ACTIVITYS, C_ACTIVITY_ASKLIST).s("Act05_FirstCharge2").send(); });
	key("upBtn111", [] { request(SEND_PLAYER, C_PLAYER_TRANS_UI).send(); });
	key("upBtn113", [] { request(SEND_HELP, C_DAILYTASK_VIEWLIST).send(); });
	key("upBtn114", [] {
		request(SEND_ACTIVITYS, C_ACTIVITY_ASKLIST).s("").send();
		// The dot goes out at the tap, without waiting for the answer; update() shows it on the
		// key in the next frame.
		account<RedDots>().putOut(RD_ACT);
	});
	// These sparks are hidden until the reward is ready. Those of the other key shine as long as
	// the key is there.
	addSparks(::widget(keys, "upBtn117"));
	addSparks(::widget(keys, "upBtn120"));
}

// ---- the wheels ----

// A key that opens a screen on the home screen, and one that asks the server, whose answer opens it.
static std::function<void()> leadTo(const char *form)
{
	return [form] { GameUIManager::openFromHome(form); };
}

static std::function<void()> ask(int type, int command)
{
	return [type, command] { request(type, command).send(); };
}

static void openStages()
{
	// Going there again would do nothing for the player, and the step isn't logged either.
	if (GameUIManager::isOpen("UI_fubenSelect"))
		return;
	GameUIManager::openFromHome("UI_fubenSelect");
	sendFirstLogInfo({14, 26, 39});
}

static void openExploration()
{
	if (!GameUIManager::isOpen("UI_discovery"))
		request(SEND_EXPLORE, C_EXPLORE_REQ_FORM).send();
}

void MainUI::addWheels()
{
	const std::string sheet = "UI_mainmenu/smallIcon_", file = "UIRes/UIProject/UI_res/UI_button_spc/btn_";
	// Tied to the hub of both wheels, as changeUnbrella() itself knows which one is showing.
	auto swap = [this] { changeUnbrella(); };
	// The order sets the places: the first entry is the hub, and `fuben`, the third, stands at 90
	// degrees. The names are what getUmbrellaBtn() looks for.
	std::vector<WheelEntry> adventures{
		{"maoxian", sheet + "11", "冒险", swap},
		{"huodongfuben", sheet + "03", "活动副本", ask(SEND_ACTDUN, C_ACTDUN_ASKLIST)},
		{"fuben", sheet + "01", "关卡", openStages, true},
		{"jingyingfuben", sheet + "04", "精英副本", leadTo("UI_jy_fubenSelect")},
		{"qifu", file + "qifu", "祈福", ask(SEND_QIFU, C_BLESS_UI)},
		{"weituo", file + "explore", "探索", openExploration},
		{"remenhuoban", sheet + "13", "热门伙伴", leadTo("UI_team_hotCard")},
	};
	// One entry fewer than the other wheel, so the place at 330 degrees stays free.
	std::vector<WheelEntry> battles{
		{"duizhan", sheet + "12", "对战", swap},
		{"wudouhui", file + "dianfeng", "战巅峰", ask(SEND_DECISIVE, C_DECISIVE_UI)},
		{"jingjichang", sheet + "06", "竞技场", leadTo("UI_fight")},
		{"duobao", sheet + "07", "夺宝", leadTo("UI_grab")},
		{"yuezhan", sheet + "10", "约战", [] { front().toast(comesSoon); }},
		{"qiangtan", file + "beach", "抢摊", [] { request(SEND_BEACH, C_BEACH_VIEW).i(2).i(1).send(); }},
	};
	for (auto *entries : {&adventures, &battles}) {
		auto wheel = std::make_shared<HomeWheel>();
		// Comes to half the height plus 30: in a window 1136 high, 250 + 348 = 598.
		wheel->at = {VogWinCenterX(), 250 + (VogGetWinSize().height - 440) / 2};
		// The layer keeps the wheel alive; `adventure` and `battle` only point to it.
		layer->add(wheel, 1);
		wheel->build(*entries);
		(entries == &adventures ? adventure : battle) = wheel.get();
	}
	adventure->setScale(wheelScale());
	// Small, hidden and deaf is also how changeUnbrella() leaves a wheel, so the first change can
	// bring this one in like any later one.
	battle->setScale(0.01f);
	battle->visible = false;
	battle->takeTouches(false);
}

void MainUI::changeUnbrella()
{
	constexpr float seconds = 0.5f;
	// Both are picked by the old value, so the flag may be turned over only after this.
	HomeWheel &leaves = isShowL1 ? *adventure : *battle, &comes = isShowL1 ? *battle : *adventure;
	isShowL1 = !isShowL1;
	// Heroes still looking out belong to the wheel that leaves.
	removeAllHero();
	leaves.stopActions();
	comes.stopActions();
	// Neither wheel hears a touch until the change is done, so a second tap can't start another
	// change in the middle of this one.
	leaves.takeTouches(false);
	comes.takeTouches(false);
	comes.visible = true;
	// Both wheels take the same half second. The call at the end hides the old wheel, which is
	// only tiny by then, and gives the touches to the new one.
	leaves.run(sequence(together(scaleTo(seconds, 0.01f), fadeOut(seconds)), call([this, &leaves, &comes] {
							leaves.visible = false;
							comes.takeTouches(true);
							heroAppear();
						})));
	comes.run(together(scaleTo(seconds, wheelScale()), fadeIn(seconds)));
}

Widget *MainUI::getUmbrellaBtn(std::string_view key) const
{
	// Looks on both wheels, shown or not, so red points can be set on a key that is hidden. Null
	// if neither has it.
	Widget *found = adventure->key(key);
	return found ? found : battle->key(key);
}

// ---- who looks over the wheel ----

static int heroCount()
{
	// Both ends can be drawn: 0 to 39 give one hero, 40 to 69 two, 70 to 89 three, 90 to 99 four,
	// and 100 alone gives none.
	int drawn = randomBetween(0, 100);
	return drawn < 40 ? 1 : drawn < 70 ? 2 : drawn < 90 ? 3 : drawn < 100 ? 4 : 0;
}

// Takes the chosen one out, so that no picture or angle comes twice. `from` must not be empty.
template <typename Kind> static Kind takeOne(std::vector<Kind> &from)
{
	auto chosen = from.begin() + randomBetween(0, int(from.size()) - 1);
	// Copied before the erase, which ends the iterator's use.
	Kind taken = *chosen;
	from.erase(chosen);
	return taken;
}

void MainUI::heroAppear()
{
	// As many pictures and angles as heroCount() can ask for, which is 4; with a larger count
	// takeOne() would run out.
	std::vector<std::string> pictures{"pulo", "miren", "toban", "garu"};
	std::vector<float> angles{45, 135, 225, 315};
	for (int left = heroCount(); left > 0; left--) {
		auto holder = std::make_shared<Node>();
		holder->at = adventure->at;
		// The angles run anticlockwise and rotation clockwise. Turning the holder lets the hero
		// move straight up within it and still come out at a slant.
		holder->rotation = -takeOne(angles);
		holder->setScale(wheelScale());
		auto &hero = holder->make<Sprite>("UIRes/UIProject/UI_res/UI_peopleImage/mainUI_" + takeOne(pictures) + ".png");
		hero.anchor = {0.5f, 0};
		// Slides 150 out from the hub, stays 2 s and slides back, 2.6 s in all. Then the holder
		// goes, and the hero with it.
		hero.run(sequence(moveTo(0.3f, {0, 150}), wait(2), moveTo(0.3f, {0, 0}),
						  call([shown = holder.get()] { shown->remove(); })));
		// Under the wheels at 1, so the hero comes out from behind the umbrella.
		layer->add(holder, 0);
		heroes.push_back(Ref(*holder));
	}
}

void MainUI::removeAllHero()
{
	// A hero whose time is up has removed itself already, so each Ref is tested first.
	for (Ref<Node> &hero : heroes)
		if (hero)
			hero->remove();
	heroes.clear();
}

// ---- what changes ----

void MainUI::update(float)
{
	countOnlineReward();
	// Looked up each frame, as refreshRedDot() doesn't cover this key.
	showRedPoint(account<RedDots>().lit(RD_ACT), &widget("upBtn114"));
	promptNewPlaces();
}

void MainUI::countOnlineReward()
{
	int64_t now = Clock::steadySeconds();
	// Runs on every frame but goes on only when a new second has begun.
	if (now <= lastSecond)
		return;
	lastSecond = now;
	// A reference into the account, so the countdown goes on there and refreshButtons() sees the
	// same number.
	int &left = account<MsgGift>().onlineRewardLeftTime;
	// Tested before the count goes down: with 1 left, this second shows 0 and the next says that
	// the reward is ready. The count stops at 0, since refreshButtons() takes a negative number to
	// mean that the key isn't wanted.
	bool ready = left <= 0;
	if (!ready)
		left--;
	setText("text", ready ? "可领取" : Utils::getStandardTime(left));
	if (Node *sparks = widget("upBtn117").childByName("particleList"))
		sparks->visible = ready;
}

static void prompt(const char *text, int page)
{
	// Decided at the tap, since the board may stand for a while. A team screen that is open
	// already is brought back without turning to `page`.
	auto look = [page] {
		if (GameUIManager::isOpen("UI_team"))
			GameUIManager::returnToUI("UI_team");
		else
			GameUIManager::openFromHome("UI_team", TeamPage{page});
	};
	addTopBoard_Data({text, "前往查看", look, "", {}}, true);
}

void MainUI::promptNewPlaces()
{
	// What was won is read first; a sweep shows it without a battle. A guide isn't interrupted either.
	for (const char *first : {"FightLayer", "UI_lianzhanjiesuan", "UI_shengji"})
		if (GameUIManager::isOpen(first))
			return;
	// The early returns leave the flags below untouched, so a prompt is put off, not lost.
	if (!GuideObj::GetInstance().getIds().empty())
		return;
	auto &levels = account<MsgPlayer>();
	// Reads the flag and clears it in one step; otherwise the prompt would come again in the next
	// frame.
	if (std::exchange(levels.is12Level, false))
		prompt("您有新的小伙伴位置开启，上阵新伙伴可大幅提升战斗力", 4);
	if (std::exchange(levels.is25Level, false))
		prompt("您有新的应援团位置开启，应援团成员可以为上阵伙伴提供连携！", 0);
}

void MainUI::refreshRedDot()
{
	const RedDots &dots = account<RedDots>();
	// Four dots share one key, as these gifts are all reached through its menu.
	bool gifts =
		dots.lit(RD_GIFT_LOGIN) || dots.lit(RD_GIFT_SERVER) || dots.lit(RD_GIFT_LEVEL) || dots.lit(RD_GIFT_TEMP);
	showRedPoint(gifts, &widget("upBtn115"));
	showRedPoint(dots.lit(RD_MEIRIRENWU), &widget("upBtn113"));
	showRedPoint(dots.lit(RDLIMIT_WORLD_BOSS), getUmbrellaBtn("huodongfuben"));
	showRedPoint(dots.lit(RD_QIFU), getUmbrellaBtn("qifu"));
	showRedPoint(dots.lit(RD_EXPLORE), getUmbrellaBtn("weituo"));
}

// Keys that are there only while they lead to something, and the light on new stages.
void MainUI::refreshButtons()
{
	// At 0 the key stays, because the reward then waits to be taken.
	setVisible("upBtn117", account<MsgGift>().onlineRewardLeftTime >= 0);
	setVisible("upBtn120", account<MsgChongZhi>().isShowFirstPurchase);

	// Used below without a test, so the adventure wheel has to keep an entry of this name.
	Widget *stages = getUmbrellaBtn("fuben");
	// The name marks whether the light is there already, so that repeated calls don't pile up a
	// second one.
	Node *light = stages->childByName("newStages");
	bool isNew = stageProgress().HasNewFuBen();
	if (light && !isNew)
		light->remove();
	// After a removal `light` still isn't null, so this returns; the pointer is only tested, not
	// followed.
	if (light || !isNew)
		return;
	// The armature is made from these resources, so they are loaded first.
	ResManager::loadTempRes("ui", "effect_youxinguanqia");
	auto mark = std::make_shared<Node>();
	mark->name = "newStages";
	mark->make<Particles>("particle/shanguang.plist");
	// Without the flag the sparks still go up, and the mark still counts as there.
	if (auto flag = Armature::create("effect_youxinguanqia")) {
		// It stands on the key's right shoulder: above the key it would hide its neighbours when the wheel turns.
		flag->at = {stages->size.width * 0.31f, stages->size.height * 0.13f};
		flag->setScale(0.7f);
		flag->play(0);
		mark->add(flag);
	}
	stages->add(mark, 2);
}

Widget *MainUI::getWidget(std::string_view widgetName)
{
	// The wheels' keys come first, so one of them hides a widget of the same name in the form
	// itself.
	Widget *key = getUmbrellaBtn(widgetName);
	return key ? key : BaseForm::getWidget(widgetName);
}
