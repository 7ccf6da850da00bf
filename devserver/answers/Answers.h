#pragma once

#include "EverySecond.h"
#include "Guest.h"
#include "News.h"

#include <functional>
#include <tuple>

// What the server answers to each request: one file for each family, found by its folder. Its last lines name the
// functions:
//
//     static void take(Guest &guest, int mail) { ... }
//
//     static const Answers mails = {
//         {SEND_MAIL, C_MAIL_VIEW, view},
//         {SEND_MAIL, C_MAIL_TAKE, take},
//     };
//
// A function takes the values of the request as they travel: numbers of 32 bits, texts and lists of numbers; what comes
// in another form it reads from a last ByteReader &. A request that was damaged doesn't reach it. It checks, pays and
// changes the account; what has changed is told to the client behind it. What has no answer yet is refused.
namespace devserver {
class Answer
{
public:
	template <typename Function>
	requires(!std::same_as<Function, Answer>) Answer(Function function) : run(reading(std::function(function))) {}

	// False when the request was damaged.
	bool operator()(Guest &guest, ByteReader &in) const { return run(guest, in); }

private:
	using Run = std::function<bool(Guest &, ByteReader &)>;

	template <typename Value>
	using Held = std::conditional_t<std::same_as<Value, ByteReader &>, ByteReader &, std::decay_t<Value>>;

	template <typename... Values> static Run reading(std::function<void(Guest &, Values...)> function)
	{
		return [function](Guest &guest, ByteReader &in) {
			std::tuple<Held<Values>...> values{read(in, std::type_identity<Held<Values>>())...};
			if (in.ok())
				std::apply([&](auto &...each) { function(guest, each...); }, values);
			return in.ok();
		};
	}

	static ByteReader &read(ByteReader &in, std::type_identity<ByteReader &>) { return in; }
	static int read(ByteReader &in, std::type_identity<int>) { return in.i(); }
	static std::string read(ByteReader &in, std::type_identity<std::string>) { return in.s(); }
	static std::vector<int> read(ByteReader &in, std::type_identity<std::vector<int>>)
	{
		return in.list(in.count(), [](ByteReader &in) { return in.i(); });
	}

	Run run;
};

// Makes answers known: by type and command of the request.
class Answers
{
public:
	struct Entry
	{
		int type, command;
		Answer answer;
	};
	Answers(std::initializer_list<Entry> entries);
};

// For a request that gets no reply, since the client doesn't wait for one. An answer that isn't waited for calls it
// too.
void nothing(Guest &guest);

// Answers one request.
void answer(Guest &guest, const Message &request);
}
