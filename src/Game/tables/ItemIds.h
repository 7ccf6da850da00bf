#pragma once

// The items that the game itself speaks of, by the ids of their rows in data/items.json.

// What brings back stamina and energy.
constexpr int smallStaminaPill = 1001001, staminaPill = 1001002, energyPill = 1002002;

// What partners like to be given.
constexpr int porridge = 1003001, pepperFish = 1003014;

// Gold in purses, from the smallest on.
constexpr int goldPurse = 1005001, errandPurse = 1005002, shipownersPurse = 1005004, goldStrongbox = 1005005;

// A chest needs its key.
constexpr int bronzeChest = 1006001, silverChest = 1006002, goldChest = 1006003;
constexpr int bronzeKey = 1006101, silverKey = 1006102, goldKey = 1006103;

// Bags of soul stones, and others whose contents are drawn.
constexpr int greenStoneBag = 1007001, purpleStoneBag = 1007002, goldStoneBag = 1007003;
constexpr int brokenTreasures = 1007008, sandpaper = 1007011, velvetBag = 1007012;
constexpr int goldEgg = 1007014, basketOfEggs = 1007015, essenceCase = 1007020;

constexpr int soulBead = 1008001;

// Silver, and a gold chest with its key.
constexpr int silverBag = 1009001, silverSack = 1009002, silverCase = 1009003, chestWithKey = 1009015;

// Each brings one partner of those that it names.
constexpr int greenInvitation = 1011001, purpleInvitation = 1011002, goldInvitation = 1011003;

// A draw each.
constexpr int bronzeScroll = 1101001, silverScroll = 1101002, goldScroll = 1101003;

// What things are raised with.
constexpr int advancePill = 1104001, amuletEssence = 1105001, ringEssence = 1105002, refiningOre = 1108001,
			  trainingBook = 1110005;

constexpr int newGoodsScroll = 1102001;	 // the travelling merchant unpacks anew
constexpr int truceSign = 1103001;		 // nobody snatches for four hours
constexpr int barrageLauncher = 1106001; // words that fly over the harbour
constexpr int exchangeToken = 1107001;
constexpr int sweepScroll = 1109001;
constexpr int wishPlaque = 1110004;
