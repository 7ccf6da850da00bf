/*
 * Keeps the player's bags in step with the server and answers equipment, treasure and jewel
 * actions. News about a bag is first read into a PackageUpdate, then merged into the matching list
 * of the player, sorted and announced by an event. The smaller replies go to a screen, ask a
 * question or play a sound. Equipment and jewels are two families of replies with a registration
 * function each.
 */
#include "message/MsgEquip.h"

#include "Game/objs/SortOrders.h"
#include "message/BagRecords.h"
#include "message/Changes.h"
#include "message/Families.h"
#include "message/ids/Equip.h"
#include "message/ids/Jewel.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "message/Request.h"

// News about one bag: its room and the objects that came, changed or went.
struct PackageUpdate
{
	// A PackKind. It selects the one list below that is filled; the others stay empty.
	int kind;
	int capacity;
	BagChanges<Item> items;
	BagChanges<Equip> equips;
	BagChanges<Treasure> treasures;
	BagChanges<Jewel> jewels;
	BagChanges<Piece> pieces;
};

// The list reader calls its function with the stream alone, so the piece type is bound here. It is
// captured by value because the lambda outlives this call.
static auto piecesOf(PieceType type)
{
	return [type](ByteReader &in) { return readPiece(in, type); };
}

static PackageUpdate readPackage(ByteReader &in)
{
	// Kind and capacity lead for every bag. With a kind not handled below the objects stay unread,
	// and updatePackage changes nothing either, as its switch has no default.
	PackageUpdate news{in.i(), in.i(), {}, {}, {}, {}, {}};
	if (news.kind == PACK_ITEM)
		news.items = in.list(in.i(), readItem);
	else if (news.kind == PACK_EQUIP)
		news.equips = in.list(in.i(), readEquip);
	else if (news.kind == PACK_TREASURE)
		news.treasures = in.list(in.i(), readTreasure);
	else if (news.kind == PACK_JEWEL)
		news.jewels = in.list(in.i(), readJewel);
	else if (news.kind == PACK_CARD_PIECE)
		news.pieces = in.list(in.i(), piecesOf(pieceType_card));
	else if (news.kind == PACK_EQUIP_PIECE)
		news.pieces = in.list(in.i(), piecesOf(pieceType_equip));
	else if (news.kind == PACK_TREASURE_PIECE)
		news.pieces = in.list(in.i(), piecesOf(pieceType_treasure));
	return news;
}

template <typename T, typename Event>
static void refill(List<T> &bag, const BagChanges<T> &news, bool (*order)(const T &, const T &), Event event)
{
	// The order matters: merging may add objects at places that don't fit the sorting, and whoever
	// hears the event should find the bag complete and sorted.
	update(bag, news);
	bag.sort(order);
	changed(event);
}

// Items and equipment mostly come along with another answer: only the screens that wait for them count as answered.
static void updatePackage(const PackageUpdate &news)
{
	Player &owner = player();
	switch (news.kind) {
	case PACK_ITEM:
		// The room is set before refill, since refill raises the event: a listener that shows used
		// and total room then sees both new numbers. The other cases do the same.
		owner.itemVolume = news.capacity;
		refill(owner.m_itemList, news.items, sortItem, ItemsChanged{});
		if (!anyOpen({"UI_pack", "UI_pack_chushou", "UI_smill"}))
			keepWaiting();
		break;
	case PACK_EQUIP:
		owner.equipVolume = news.capacity;
		refill(owner.m_propList, news.equips, sortEquip, EquipsChanged{});
		if (!anyOpen({"UI_team", "UI_resolve_list"}))
			keepWaiting();
		break;
	case PACK_TREASURE:
		// This and the following kinds never call keepWaiting, so their news counts as an answer
		// whatever screen is open.
		owner.treasureVolume = news.capacity;
		refill(owner.m_treasureList, news.treasures, sortTreasure, TreasuresChanged{});
		break;
	case PACK_JEWEL:
		owner.jewelVolume = news.capacity;
		refill(owner.m_jewelList, news.jewels, sortJewel, JewelsChanged{});
		break;
	// The three piece bags differ in list and capacity but share one order and one event. The
	// event doesn't say which bag changed, so listeners must look at all that they show.
	case PACK_CARD_PIECE:
		owner.cardPieceVolume = news.capacity;
		refill(owner.m_cardPiece, news.pieces, sortPiece, PiecesChanged{});
		break;
	case PACK_EQUIP_PIECE:
		owner.propPieceVolume = news.capacity;
		refill(owner.m_propPiece, news.pieces, sortPiece, PiecesChanged{});
		break;
	case PACK_TREASURE_PIECE:
		owner.treasurePieceVolume = news.capacity;
		refill(owner.m_treasurePiece, news.pieces, sortPiece, PiecesChanged{});
		break;
	}
}

static BagChanges<Fashion> readFashions(ByteReader &in) { return in.list(in.i(), readFashion); }

// Serves both fashion messages, which share one layout. Unlike the other bags this one has no
// capacity and isn't sorted after the merge.
static void updateFashions(const BagChanges<Fashion> &news)
{
	update(player().m_fashionList, news);
	changed(FashionsChanged{});
}

static StrengthenSteps readSteps(ByteReader &in)
{
	// Two numbers stand before the steps and aren't used here. They must still be read, or the
	// first would be taken for the count.
	in.i();
	in.i();
	return {in.list(in.i(), [](ByteReader &in) { return StrengthenSteps::Step{in.i(), in.i()}; })};
}

static TreasureCost readTreasureCost(ByteReader &in) { return {in.i(), in.i(), in.i()}; }

struct RoomQuestion
{
	int kind;
	std::string question;
};

static RoomQuestion readRoomQuestion(ByteReader &in) { return {in.i(), in.s()}; }

static void askForRoom(const RoomQuestion &room)
{
	// The kind is copied, because the answer comes long after this reply is gone. It goes back
	// unchanged: a question about kind 2 asks for more room in the equipment bag.
	auto buy = [kind = room.kind] { request(SEND_EQUIP, C_PACK_EXPAND_YES).i(kind).send(); };
	// The capture by value also copies the whole record behind the reference, so the question is
	// still there when its turn in the queue comes.
	front().queue([=] { front().ask({room.question, "确认", buy, "取消"}); });
}

// The reply brings only the guid. The screen gets the player's own treasure object, with the
// values it has at this moment; if the lookup finds none, nothing is shown.
static void treasureRefined(int guid)
{
	if (auto treasure = player().getTreasureByPos(guid))
		present("UI_treasure_grade_up", TreasureRefined{treasure}, OpenOrRefresh);
}

static void playComposed(int result)
{
	// The result is also part of the file name: 2 plays common_craft_success2.mp3. Other results
	// stay silent, as no name is built for them.
	if (result == 1 || result == 2)
		front().playEffect("sound/uiEffect/common_craft_success" + std::to_string(result) + ".mp3");
}

void equipReplies(Replies &on)
{
	on.family(REC_EQUIP);
	on(S_PACKAGE_UPDATA, readPackage, updatePackage);
	on(S_ALLFASHION_INFO, readFashions, updateFashions);
	on(S_FASHION_INFO, readFashions, updateFashions);
	// Only the room for cards comes here, without any cards, so the list is left alone and the
	// event is raised just for the new capacity.
	on(S_CARD_MAX_NUM, readInt, [](int capacity) {
		player().cardVolume = capacity;
		changed(CardsChanged{});
	});
	on(S_PACK_EXPAND_CONFIRM, readRoomQuestion, askForRoom);
	on.show(S_EQUIP_STR_INFO, readSteps, "UI_equip_equipStr", RefreshIfOpen);
	on.show(S_EQUIP_TREASURE_STR, readTreasureCost, "UI_treasure_str", RefreshIfOpen);
	on(S_TREASURE_ESSENCE, readInt, treasureRefined);
	on(S_EQUIP_COMBINE_OK, readInt, playComposed);
}

// The new jewel itself comes with the news of the jewel bag; here the guid stands before the data id.
static JewelComposed readComposed(ByteReader &in)
{
	// A separate object made for the screen to show. It isn't put into the player's jewel list
	// here.
	auto jewel = std::make_shared<Jewel>();
	jewel->m_guid = in.i();
	jewel->setDataId(in.i());
	jewel->ownerPos = in.i();
	jewel->posType = in.i();
	return {jewel};
}

void jewelReplies(Replies &on)
{
	on.family(REC_JEWEL);
	on.show(S_JEW_COMPOSE, readComposed, "UI_jewel_str", RefreshIfOpen);
	on.show(
		S_JEW_GROUPCOMPOSE, [](ByteReader &in) { return BatchComposed{in.i()}; }, "UI_muiltcompose", RefreshIfOpen);
}
