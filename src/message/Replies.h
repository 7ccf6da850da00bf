#pragma once

#include "message/Present.h"
#include "platform/native/ByteStream.h"
#include "platform/native/Message.h"

#include <type_traits>
#include <unordered_map>
#include <unordered_set>

// What the client does with every reply of the game server. Each family fills in its rows:
//
//     on.family(REC_MAIL);
//     on(S_MAIL_REFRESH, readModes, changeModes);
//
// The body is first read whole into a plain struct, then acted upon: a reply that was cut off or damaged is logged and
// changes nothing.
class Replies
{
public:
	// The family that the rows which follow belong to.
	void family(int type);

	// A reply with a body: `read(ByteReader &)` gives what it says, `act` changes the player's state and tells the
	// screens. The answer uncovers the screens.
	template <typename Read, typename Act> void operator()(int command, Read read, Act act)
	{
		add(command, true, [read, act](ByteReader &in) {
			auto news = read(in);
			if (in.ok())
				act(news);
		});
	}

	// A reply without a body.
	void operator()(int command, std::function<void()> act);

	// A reply that comes along with the answer to a request: the screens stay covered until the answer itself.
	template <typename Read, typename Act> void aside(int command, Read read, Act act)
	{
		(*this)(command, read, act);
		rows[key(family_, command)].uncovers = false;
	}
	void aside(int command, std::function<void()> act);

	// A reply that one form shows.
	template <typename Read> void show(int command, Read read, const std::string &form, Presentation how)
	{
		(*this)(command, read,
				[form, how](const std::invoke_result_t<Read, ByteReader &> &news) { present(form, news, how); });
	}

	void handle(const Message &message) const;

private:
	struct Row
	{
		bool uncovers;
		std::function<void(ByteReader &)> act;
	};

	static int64_t key(int type, int command) { return int64_t(type) << 32 | uint32_t(command); }
	void add(int command, bool uncovers, std::function<void(ByteReader &)> act);

	int family_ = 0;
	std::unordered_set<int> families;
	std::unordered_map<int64_t, Row> rows;
};

// Acts on one reply. The client calls it for every message, in the order of arrival.
void handleReply(const Message &message);

// Called while a reply is acted upon: the real answer is still to come, so the screens stay covered.
void keepWaiting();

// Whether at least one of these forms is open.
bool anyOpen(std::initializer_list<const char *> forms);
