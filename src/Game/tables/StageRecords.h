#pragma once

#include "Game/tables/Records.h"

struct Waypoint
{
	int x = 0;
	int y = 0;
};

// A stage as it stands on its chapter's map; x and y in pixels of the map picture, from its lower left corner.
struct StageCfg
{
	std::string name;
	int x = 0;
	int y = 0;
	int card = 0;		// who stands there
	std::string figure; // that card's body armature
	int height = 0;		// of the figure above the stage's point
	double scale = 1;
	std::string scriptqian; // dialogue before the first fight, or empty
	std::string scripthou;	// dialogue after the first victory, or empty
	int plate = 1;			// 1 bronze, 2 silver, 3 gold
	int level = 0;			// shown on the plates of event chapters
};

// The letter that asks for help at the start of a chapter.
struct LetterCfg
{
	std::string title;
	std::string salutation;
	std::string client; // may be empty
	std::string body;
};

enum class ChapterKind
{
	Story,
	Elite,
	Family,
	Event,
};

// A chapter. What is open, and what a victory brings, is the server's.
struct FuBenCfg
{
	int id = 0;
	std::string name;
	std::string bgPic;
	std::string namePic;
	std::string subBgPic;
	int desclv = 0;
	std::string desctg1;
	std::string desctg2;
	std::string kaichangScript; // opening story, or empty
	bool tiaoguoweituo = false; // the letter isn't opened by itself
	LetterCfg weituo;
	std::vector<RewardCfg> tongguan;
	std::vector<StageCfg> subfuben;

	ChapterKind kind() const;
	// The stage of that number, counted from 1, or nothing.
	const StageCfg *stage(int number) const;
};

// Who speaks a line of dialogue; the name is the key.
struct SpeakerCfg
{
	std::string id;
	std::string head; // body armature
};

// A map of the exploration, with the points that one walks along.
struct DiscoverCfg
{
	int id = 0;
	std::string pic;
	std::vector<Waypoint> pos;
};

struct RemarkCfg
{
	int kind = 0;
	int dataId = 0; // -1 any
	std::string text;
};

// What 阿岚 says on the way.
struct DiscoverTexts
{
	std::vector<std::string> Level_S;
	std::vector<std::string> Level_A;
	std::vector<std::string> Level_B;
	std::vector<std::string> Level_C;
	std::vector<std::string> Fight_Level_Desc; // by the enemy's grade
	std::vector<RemarkCfg> Item_Desc;

	// The remarks for a find of coins with that many criticals.
	const std::vector<std::string> &coinRemarks(int criticals) const;
	// The banner for an enemy of that grade (0 to 3), empty above.
	const std::string &banner(int grade) const;
};

// A feature of the game: the level from which its screens open, its notice and its step of the guide.
struct ModuleCfg
{
	int id = 0;
	int guidetype = 0;				// 0 guide step, 1 notice of a new feature, 2 silent
	std::string formName;			// screen that must be on top before the step starts
	std::string mainModuleFormName; // gate keys; empty gates nothing
	std::string submainModuleFormName;
	std::string moduleName;
	std::string moduleDesc;
	std::string modulePicPath;
	std::string plate;		   // the name on the picture, where that has a plate for it
	int pictype = 0;		   // 1: the picture is a file, not a frame
	std::string non_open_desc; // said to a player below the level
	int openLevel = 0;
	int scriptId = 0;
	std::string mFunc; // screen that a guide step goes to first; UI_selectboss with chapter 70000
};

// What the button 前往 of a help entry does, in this order: test the gate, go home, open or send.
struct HelpGo
{
	std::string title;
	std::string gate;	   // gate key that is tested before a request
	std::string open;	   // screen
	std::string unless;	   // nothing happens while this screen is open
	bool returnTo = false; // an open screen is returned to, not opened again
	bool home = false;	   // return to the home screen first
	int tab = -1;		   // the one to show first, counted from 0; -1 leaves it to the screen
	int family = 0;		   // request, when it opens no screen
	int command = 0;
};

struct HelpEntry
{
	std::string title;
	std::string desc;
	const HelpGo *go = nullptr; // no button without it
};

struct HelpCategory
{
	std::string button_name;
	std::string icon_path;
	std::vector<HelpEntry> item_list;
};

// The background of a battle, its pictures from the bottom up.
struct MapCfg
{
	int id = 0;
	std::vector<std::string> map;
};
