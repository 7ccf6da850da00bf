#pragma once

// What a reward, a price or a parcel of the server can hold. The numbers travel.
enum ResourceKind : int
{
	TYPE_GOLD = 1,	// silver coins
	TYPE_PGOLD = 2, // gold coins
	TYPE_EXP = 3,	// experience of the house
	TYPE_PRES = 4,	// honour
	TYPE_SOULP = 5, // magatama
	TYPE_EXPP = 6,	// samurai soul
	TYPE_STM = 7,	// stamina
	TYPE_ENY = 8,	// energy
	TYPE_CARD = 9,
	TYPE_EQUIP = 10,
	TYPE_TREASURE = 11,
	TYPE_JEW = 12,
	TYPE_ITEM = 13,
	TYPE_ITEMPOINT = 14, // fragments: soul stones, pieces of equipment and of treasures
	TYPE_FRIEND = 15,
	TYPE_FASHION = 16, // costumes
	TYPE_FAMILYMONEY = 17,
	TYPE_DFMONEY = 18,	  // peak coins
	TYPE_51_DFJIFEN = 51, // peak points
};

// One scale for everything that has a grade. Pictures and colours by quality stand at quality + 1.
enum Quality : int
{
	Quality_C,
	Quality_B,
	Quality_A,
	Quality_S,
	Quality_SS,
};

// What a stack of pieces composes into.
enum PieceType : int
{
	pieceType_card = 1, // soul stones
	pieceType_equip = 2,
	pieceType_treasure = 3,
};

// What a card does in a team; 0 stands on a few enemies that show no badge.
enum CardType : int
{
	CardType_Att = 1,
	CardType_T = 2,
	CardType_Cure = 3,
	CardType_Normal = 4,
};
