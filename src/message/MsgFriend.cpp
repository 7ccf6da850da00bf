/*
 * Decodes the friend replies and keeps the lists they bring. The player's own friends live in the
 * player object, while recommended friends and senders of energy live in MsgFriend. A handler
 * changes the stored data first and announces it afterwards, because the change events carry no
 * data and listeners have to read the lists again.
 */
#include "message/MsgFriend.h"

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/Families.h"
#include "message/ids/Friend.h"
#include "message/MessageIds.h"
#include "message/Records.h"
#include "message/Replies.h"

using Friends = List<Friend>;

static std::shared_ptr<Friend> readFriend(ByteReader &in)
{
	auto person = std::make_shared<Friend>();
	person->m_guid = in.i();
	person->isGiveEnergy = in.i() > 0;
	person->m_name = in.s();
	person->m_level = in.i();
	person->m_battleNum = in.i();
	// This number isn't used, but it must be read so that the fields after it line up.
	in.i();
	person->m_dataId = in.i();
	person->m_fashionId = in.i();
	person->m_isOnline = in.i() > 0;
	return person;
}

static Friends readFriends(ByteReader &in)
{
	Friends friends;
	// Moves the friends one by one from the list that the reader returns into the project's own
	// List type.
	for (auto &person : in.list(in.i(), readFriend))
		friends.push_back(person);
	return friends;
}

struct EnergyGifts
{
	int left;
	Friends givers;
};

static EnergyGifts readGifts(ByteReader &in) { return {in.i(), readFriends(in)}; }

// Replaces both the count and the list; nothing of the earlier gifts is merged in.
static void keepGifts(const EnergyGifts &gifts)
{
	account<MsgFriend>().leftGetNum = gifts.left;
	account<MsgFriend>().assistList = gifts.givers;
	changed(EnergyGiftsChanged{});
}

struct Collected
{
	int left;
	std::vector<int> guids;
};

static Collected readCollected(ByteReader &in) { return {in.i(), readInts(in)}; }

// Takes out only the givers that the server names, so gifts that weren't collected stay. The
// remaining count comes from the server and isn't worked out from the number removed.
static void removeCollected(const Collected &collected)
{
	auto &givers = account<MsgFriend>().assistList;
	account<MsgFriend>().leftGetNum = collected.left;
	for (int guid : collected.guids)
		givers.removeObj(givers.find([guid](const Friend &giver) { return giver.m_guid == guid; }));
	changed(EnergyGiftsChanged{});
}

// These friends have had their energy for today.
static void energyGiven(const std::vector<int> &guids)
{
	for (auto &person : player().m_friendList) {
		// Friends whose guid isn't in the reply keep their flag.
		if (std::find(guids.begin(), guids.end(), person->m_guid) != guids.end())
			person->isGiveEnergy = false;
	}
	// The flags are cleared by now, so both the screen and the listeners of FriendsChanged find
	// the new state.
	present("UI_friend", EnergyGiven{guids});
	changed(FriendsChanged{});
}

void friendReplies(Replies &on)
{
	on.family(REC_FRIEND);
	on(S_FRIEND_LIST, readFriends, [](const Friends &friends) {
		player().m_friendList = friends;
		changed(FriendsChanged{});
	});
	on(S_RANDS_LIST, readFriends, [](const Friends &friends) {
		account<MsgFriend>().randList = friends;
		changed(RecommendedChanged{});
	});
	on(S_REQS_LIST, readGifts, keepGifts);
	on(S_FRIEND_GAINALL, readCollected, removeCollected);
	on(S_UPDATE_GAIN, readInts, energyGiven);
}
