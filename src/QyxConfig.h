#pragma once

#include <string>
#include <vector>

// What the client is built for and where it connects. Read once at the start from "config.json" (in the writable
// folder, else among the shipped files), constant afterwards. The values here are those of a player's build.
struct QyxConfig
{
	// Addresses with their standbys.
	std::string VERSION_URL, VERSION_URL_standby; // list of versions
	std::string DownlodPath, DownlodPath_standby; // base of the update archives
	std::string fen_ip, fen_ip_standby;			  // server list
	std::string tracking;						  // early steps are counted there; empty: nothing is sent
	std::string webSite;						  // the game's pages
	bool plainUpdates = false;					  // updates may come over http: for hosts that speak nothing else

	// The game connection: who vouches for the server, and the name its certificate must bear.
	std::string authorityFile, serverName;
	bool plainConnection = false;

	// Developers' switches.
	int isLocal = 0;		 // 1: no server list
	int localOp = 0;		 // 1: connect to locolip; 2: to the relay lzip:port, which joins lip
	int test = 0;			 // 1: the recharge button of the top bar
	int isCloseLevel = 0;	 // 1: every feature is open from the start
	int isCloseGuide = 0;	 // 1: no tutorial
	int isOpenJumpFight = 0; // 1: every battle can be skipped
	std::string locolip, lzip, port, lip;
	std::string openForm; // the game opens at this screen, without title and tutorial
	int clockShift = 0;	  // by so many seconds the time differs from the real one
};

const QyxConfig &qyxConfig();
void loadQyxConfig();
void setQyxConfig(const QyxConfig &config); // tests

// The platforms and the stores that the client is made for.
enum
{
	PLAMFORM_UNKNOWN = 0,
	PLAMFORM_IOS = 1,
	PLAMFORM_ANDROID = 2,
	PLAMFORM_WIN32 = 3
};

inline const std::string IS_GUANFANG = "CGWVOG99", IS_91 = "CCCCADJE", IS_PP = "CCADJE04", IS_TONGBUTUI = "CCADJE05",
						 IS_KY = "CCADJE01", IS_ITOOLS = "CCADJE03", IS_HAIMA = "CCADJE02", IS_360 = "CCCCADHF",
						 IS_UC = "CCADHF01", IS_BAIDU_91 = "CCADHF02", IS_YIWAN = "CCADHF03", IS_XIAOMI = "CCADHF04",
						 IS_OPPO = "CCADHF05", IS_DANGLE = "CCADHF06", IS_ANZHI = "CCADHF07", IS_WANDOUJIA = "CCADHF08",
						 IS_LENOVO = "CCADHF09", IS_PPTV = "CCADHF10", IS_HUAWEI = "CCADHF11", IS_JINLI = "CCADHF12",
						 IS_BUBUGAO = "CCADHF13", IS_YOUMI = "CCADHF14", IS_YOUKU = "CCADHF15", IS_KUPAI = "CCADHF16",
						 IS_TAVIRO = "CCADHF17", IS_PPS = "CCADHF18", IS_JINSHAN = "CCADHF19", IS_MEIZU = "CCADHF20",
						 IS_37WAN = "CCADHF21";

int TARGET_PLAMFORM();
std::string SDK_PLAMFORM();
std::string SEND_VERSION(); // client version and store, as every login sends it

// Tags of nodes that others look for on the main scene and in a screen's layer.
enum
{
	TOP_SCROLL_TAG = 100,
	MAIN_MENU_TAG = 101,
	MENU_BOARD1_TAG = 102,
	MENU_BOARD2_TAG = 103,
	UI_LAYER_TAG = 104
};
