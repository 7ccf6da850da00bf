/*
 * Runs one search for newer content at a time, as a small state machine fed by the events of
 * UpdateDownloader. start() asks for the list of versions, listCame() reads it and either offers
 * the first newer version or finishes. An installed archive leads back to due(), so archives
 * follow one another until nothing newer is left, while failed() looks at step to choose between
 * the standby address and giving up. The running UpdateCheck is owned by check, which
 * updateVersion() replaces and finish() or endUpdateCheck() clears.
 */
#include "update/checkUpdate.h"

#include "engine/CommonUitls.h"
#include "Game/UI/Boards/ChoiceBoard.h"
#include "platform/armature/Skeleton.h"
#include "platform/native/Files.h"
#include "platform/native/UpdateDownloader.h"
#include "platform/scene/Picture.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/MyGui.h"
#include "QyxConfig.h"
#include "sdk/Tracking.h"

using VogFileUtils::getVersionInteger;

std::string CUR_SCRIPT_VERSION() { return VogFileUtils::filesVersion(); }

namespace {
// One check, from asking for the list to the hand-over. A newer check puts it out.
class UpdateCheck
{
public:
	explicit UpdateCheck(std::function<void()> ready) : ready(std::move(ready)) {}
	~UpdateCheck();
	void start();

private:
	enum class Step
	{
		list,
		standbyList,
		archive,
		standbyArchive
	};
	struct Version
	{
		std::string name, size;
	};

	void hear(const UpdateEvent &event);
	void listCame(const std::string &body);
	void installed();
	void failed();
	void offer(const Version &version);
	void download(const std::string &base, Step newStep);
	void finish();
	const Version *due() const;

	void showToast(const std::string &text);
	void showProgress(int64_t done, int64_t all);
	void giveUp(const char *text);

	std::function<void()> ready;
	// The downloader's listener is registered under this owner. It captures this, so it must not
	// outlive the object.
	Owner life;
	Step step = Step::list;
	std::vector<Version> versions;
	// A copy of the name, kept for installed() to compare with the version that is in use
	// afterwards.
	std::string fetching;
	bool gaveUp = false;
	Ref<TouchLayer> toast, progress;
};

std::unique_ptr<UpdateCheck> check;
}

void updateVersion(std::function<void()> ready)
{
	// Replacing the pointer destroys an earlier check. start() waits until check holds the new
	// one, because finish() ends the object by clearing that pointer.
	check = std::make_unique<UpdateCheck>(std::move(ready));
	check->start();
}

void endUpdateCheck() { check = nullptr; }

UpdateCheck::~UpdateCheck()
{
	// The layers hang on the main scene, not on this object; left there they would go on taking
	// every touch.
	for (Ref<TouchLayer> *layer : {&toast, &progress})
		if (*layer)
			(*layer)->remove();
}

void UpdateCheck::start()
{
	showToast("正在为您检测版本更新!");
	UpdateDownloader::allowPlain = qyxConfig().plainUpdates;
	auto &downloader = UpdateDownloader::GetInstance();
	downloader.open(life, [this](const UpdateEvent &event) { hear(event); });
	downloader.getVersionInfo(qyxConfig().VERSION_URL);
}

void UpdateCheck::hear(const UpdateEvent &event)
{
	switch (event.kind) {
	case UpdateEvent::VersionInfo:
		listCame(event.body);
		break;
	case UpdateEvent::Progress:
		showProgress(event.done, event.all);
		break;
	case UpdateEvent::Succeeded:
		installed();
		break;
	case UpdateEvent::Error:
		failed();
		break;
	}
}

// The first newer version, if the last of the list is newer: the list is sent in ascending order.
const UpdateCheck::Version *UpdateCheck::due() const
{
	// With 5 in use and a list of 3, 5, 6, 7, the last is newer, so the loop passes 3 and 5 and
	// returns 6. The result points into versions and holds only while that list is unchanged.
	auto current = getVersionInteger(CUR_SCRIPT_VERSION());
	if (versions.empty() || getVersionInteger(versions.back().name) <= current)
		return nullptr;
	for (const Version &version : versions)
		if (getVersionInteger(version.name) > current)
			return &version;
	return nullptr;
}

void UpdateCheck::listCame(const std::string &body)
{
	for (const std::string &line : string_split(body, "\n")) {
		// A line reads "name#size". Without the "#" the size stays empty, and a name that gives no
		// positive number drops the line.
		auto parts = string_split(line, "#");
		if (!parts.empty() && getVersionInteger(parts[0]) > 0)
			versions.push_back({parts[0], parts.size() > 1 ? parts[1] : ""});
	}
	sendLogInfo(2);
	if (const Version *version = due()) {
		offer(*version);
	} else {
		sendLogInfo(3);
		finish();
	}
}

// The player is asked once, before the first archive; installed() starts the following ones
// without a question.
void UpdateCheck::offer(const Version &version)
{
	auto accept = [this] {
		sendLogInfo(3);
		if (toast)
			toast->remove();
		download(qyxConfig().DownlodPath, Step::archive);
	};
	showChoiceBoard(
		{"发现新版本,请确保网络稳定,本次更新大小为" + version.size, "确认", accept, "取消", [] { stage().quit(); }});
}

void UpdateCheck::download(const std::string &base, Step newStep)
{
	// Asked anew for every archive, so the choice follows from what is installed by now and not
	// from an earlier answer.
	const Version *version = due();
	if (!version)
		return finish();
	step = newStep;
	fetching = version->name;
	// Sets the bar back to 0% before the first progress event, also when the standby address
	// starts over.
	showProgress(0, 1);
	UpdateDownloader::GetInstance().update(base + fetching + ".zip", VogFileUtils::getSDPath());
}

// What was read before belongs to the old version: its skin may lack what the new layouts need.
static void forgetOldFiles()
{
	MyGui::forgetAll();
	Skeletons::forgetAll();
	Pictures::forgetAll();
	// Must come after Pictures::forgetAll(), which would drop the sheet again.
	Pictures::loadSheet("UIRes/UIProject/UI_res/UI_common.plist");
}

void UpdateCheck::installed()
{
	forgetOldFiles();
	// The event alone is not enough: if the version in use has not reached the fetched one, due()
	// would name the same archive again and the download would repeat without end.
	if (getVersionInteger(CUR_SCRIPT_VERSION()) < getVersionInteger(fetching))
		failed();
	else if (due())
		download(qyxConfig().DownlodPath, Step::archive);
	else
		finish();
}

void UpdateCheck::failed()
{
	switch (step) {
	case Step::list:
		showToast("尝试从备用地址检测版本更新!");
		step = Step::standbyList;
		UpdateDownloader::GetInstance().getVersionInfo(qyxConfig().VERSION_URL_standby);
		break;
	case Step::standbyList:
		giveUp("版本更新检测超时!请稍后重试!");
		break;
	// download() sets step to standbyArchive here, so an archive gets one try at each address; the
	// next archive begins at the main one again.
	case Step::archive:
		download(qyxConfig().DownlodPath_standby, Step::standbyArchive);
		break;
	case Step::standbyArchive:
		giveUp("下载更新包失败!请稍后重试!");
		break;
	}
}

void UpdateCheck::giveUp(const char *text)
{
	// exchange() returns the old value: false the first time, true later, so a second failure puts
	// no second board on top.
	if (std::exchange(gaveUp, true))
		return;
	// The function is copied into the board's answer, because updateVersion() destroys this check
	// and its member with it.
	showRetryBoard(text, [ready = ready] {
		sendLogInfo(3);
		updateVersion(ready);
	});
}

void UpdateCheck::finish()
{
	UpdateDownloader::GetInstance().close();
	sendLogInfo(4);
	// Copied first, since clearing check destroys the member. Nothing after that line may touch
	// this object, and done() is free to start another check.
	auto done = ready;
	check = nullptr; // this object ends here
	done();
}

// ---- what the player sees ----

static Ref<TouchLayer> addLayer(const char *layout)
{
	auto layer = std::make_shared<TouchLayer>();
	layer->takesEveryTouch = true;
	layer->load(layout);
	VogGetMainScene().add(layer, 1);
	return Ref(*layer);
}

void UpdateCheck::showToast(const std::string &text)
{
	if (!toast)
		toast = addLayer("UIRes/UIProject/ui_2secondstopboard.json");
	setText(*toast, "text", text);
}

void UpdateCheck::showProgress(int64_t done, int64_t all)
{
	if (!progress)
		progress = addLayer("UIRes/UIProject/ui_updateBar.json");
	// 512 of 2048 gives 51200 / 2048 = 25. A total of zero counts as 0%, which avoids a division
	// by zero. The 64-bit type matters: 30,000,000 * 100 no longer fits in 32 bits.
	int64_t percent = all > 0 ? done * 100 / all : 0;
	setMarkup(*progress, "persent", "[c 0xFFFF00]已完成[c 0x00FF00] " + std::to_string(percent) + "%");
	setPercent(*progress, "loadingBar", float(percent));
	setMarkup(*progress, "text1",
			  "[c 0xFFFF00]" + std::to_string(done / 1024) + "k/" + std::to_string(all / 1024) + "k");
}
