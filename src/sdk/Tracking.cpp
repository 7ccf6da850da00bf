#include "sdk/Tracking.h"

#include "platform/native/config.h"
#include "platform/native/Http.h"
#include "platform/native/StoredFlags.h"
#include "QyxConfig.h"
#include "sdk/sdk.h"

static std::string flagOf(int step) { return "diyici" + std::to_string(step + 100); }

bool checkLogInfo(int step) { return getStoredFlag(flagOf(step)); }

void sendLogInfo(int step)
{
	if (checkLogInfo(step))
		return;
	setStoredFlag(flagOf(step), true);
	if (qyxConfig().tracking.empty())
		return;
	Utils::sendDataByHttp(qyxConfig().tracking + "?game=16&action=" + std::to_string(step + 100) + "&cid=" +
						  addressValue(getPlatformMac()) + "&version=" + addressValue(config::getClientVersion()) +
						  "&model=" + (TARGET_PLAMFORM() == PLAMFORM_ANDROID ? "Android" : "iphone") +
						  "&pmodel=" + addressValue(getPhoneModel()) + "&channel=" + addressValue(SDK_PLAMFORM()));
}

void sendFirstLogInfo(const std::vector<int> &steps)
{
	for (int step : steps) {
		if (!checkLogInfo(step)) {
			sendLogInfo(step);
			return;
		}
	}
}
