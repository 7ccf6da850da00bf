/*
 * Holds the one configuration behind qyxConfig() and fills it from a JSON file by tables that pair
 * each key with a member of the struct. loadQyxConfig hands every entry of the file to
 * takeSetting, which writes only where key and JSON type both fit. What the file leaves out keeps
 * its default.
 */
#include "QyxConfig.h"

#include "platform/base/Json.h"
#include "platform/base/Log.h"
#include "platform/native/config.h"
#include "platform/native/Files.h"

static QyxConfig current;

const QyxConfig &qyxConfig() { return current; }
// The object is overwritten in place, so references handed out earlier stay valid and show the new
// values.
void setQyxConfig(const QyxConfig &config) { current = config; }

// Where every setting of the file goes.
static const std::map<std::string, std::string QyxConfig::*> texts{
	{"versionList", &QyxConfig::VERSION_URL},
	{"versionListStandby", &QyxConfig::VERSION_URL_standby},
	{"archives", &QyxConfig::DownlodPath},
	{"archivesStandby", &QyxConfig::DownlodPath_standby},
	{"serverList", &QyxConfig::fen_ip},
	{"serverListStandby", &QyxConfig::fen_ip_standby},
	{"tracking", &QyxConfig::tracking},
	{"authorityFile", &QyxConfig::authorityFile},
	{"serverName", &QyxConfig::serverName},
	{"locolip", &QyxConfig::locolip},
	{"lzip", &QyxConfig::lzip},
	{"port", &QyxConfig::port},
	{"lip", &QyxConfig::lip},
	{"webSite", &QyxConfig::webSite},
	{"openForm", &QyxConfig::openForm},
};
static const std::map<std::string, int QyxConfig::*> switches{
	{"isLocal", &QyxConfig::isLocal},
	{"localOp", &QyxConfig::localOp},
	{"test", &QyxConfig::test},
	{"isCloseLevel", &QyxConfig::isCloseLevel},
	{"isCloseGuide", &QyxConfig::isCloseGuide},
	{"isOpenJumpFight", &QyxConfig::isOpenJumpFight},
	{"clockShift", &QyxConfig::clockShift},
};

static const std::map<std::string, bool QyxConfig::*> permissions{
	{"plainConnection", &QyxConfig::plainConnection},
	{"plainUpdates", &QyxConfig::plainUpdates},
};

static void takeSetting(const std::string &key, const Json &value)
{
	// Key and type must fit together. A known key with a value of another type falls through all
	// three tables to the log: "test": true leaves test at 0, because switches take integers only.
	if (auto text = texts.find(key); text != texts.end() && value.is_string())
		current.*text->second = value.get<std::string>();
	else if (auto number = switches.find(key); number != switches.end() && value.is_number_integer())
		current.*number->second = value.get<int>();
	else if (auto allowed = permissions.find(key); allowed != permissions.end() && value.is_boolean())
		current.*allowed->second = value.get<bool>();
	else
		logLine("config.json: no such setting, or not of its kind: " + key);
}

void loadQyxConfig()
{
	std::string own = VogFileUtils::getWritablePath() + "config.json";
	// A file in the writable folder replaces the shipped one as a whole; the two aren't merged, so
	// settings missing from it fall back to the struct's defaults.
	std::string path = std::filesystem::exists(own) ? own : VogGetFullPath("config.json");
	auto json = path.empty() ? std::nullopt : readJson(path);
	// Without a readable object at the top the defaults stand, and nothing is logged here.
	if (!json || !json->is_object())
		return;
	for (auto &[key, value] : json->items())
		takeSetting(key, value);
}

int TARGET_PLAMFORM() { return config::getGamePlamform(); }
std::string SDK_PLAMFORM() { return config::getChannelCode(); }
std::string SEND_VERSION() { return config::getClientVersion() + "-" + config::getChannelCode(); }
