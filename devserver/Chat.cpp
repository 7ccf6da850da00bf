/*
 * Delivers what players and the server's people say, and makes the people talk. A player's line is
 * said at once and then looked through for an answer; what people say waits in the Street's
 * `coming` until chat, run every second, finds it due. Both ways end in say, which sends the line
 * to those online who may hear it and keeps the public ones. The Street belongs to the world and
 * is shared by all functions here. tellTalk gives a newcomer the kept lines, filled up with
 * invented ones.
 */
#include "Chat.h"

#include "Events.h"
#include "EverySecond.h"
#include "Families.h"
#include "Guest.h"
#include "Neighbour.h"

#include "message/ids/Ui.h"
#include "message/UIMessage.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

using namespace devserver;

// ---- lines and who hears them ----

struct Line
{
	// Lines are built by listing values in this order, so the fields can't be rearranged without
	// changing those places.
	int channel = CHAT_WORLD;
	int speaker = 0, listener = 0; // a private line has a listener
	std::string words;
	int wait = 0; // seconds until it is said

	KEPT(Line, channel, speaker, listener, words, wait)
};

struct Street
{
	// Oldest first: keep adds at the end, recall at the front. Private lines are not kept.
	std::vector<Line> heard;				 // the latest on the street
	std::map<int, std::vector<Line>> atHome; // and in each family
	std::vector<Line> coming;				 // what people are about to say
	// From the player's id to that of the person; 0 as long as nobody has answered him.
	std::map<int, int> lastHelper;			 // who answered a player last

	KEPT(Street, heard, atHome, coming, lastHelper)
};
static Street &street(World &world) { return world.own<Street>("street"); }

// Names, levels and faces are looked up when the record is made, not when the line was said. An id
// without a neighbour gives blank fields, so the record keeps its shape.
static std::string recordOf(World &world, const Line &line)
{
	Neighbour speaker = neighbour(world, line.speaker).value_or(Neighbour());
	Neighbour listener = neighbour(world, line.listener).value_or(Neighbour());
	ByteWriter record;
	record.b(line.channel).i(speaker.id).i(listener.id).s(speaker.name).s(listener.name).i(speaker.vip).s(line.words);
	auto [card, costume] = speaker.face();
	return record.i(1).i(speaker.level).i(speaker.power).i(0).i(card).i(costume).bytes;
}

// The records follow one another without separators, so their number has to come first.
static ByteWriter recordsOf(World &world, const std::vector<Line> &lines)
{
	ByteWriter records;
	records.i(std::ssize(lines));
	for (const Line &line : lines)
		records.bytes += recordOf(world, line);
	return records;
}

// A private line reaches both its ends, so the speaker sees his own words. A family line needs a
// speaker who has a family, and reaches those in the same one; any other line reaches everybody.
static bool hears(World &world, const Line &line, int player)
{
	if (line.channel == CHAT_PRIVATE)
		return player == line.speaker || player == line.listener;
	const Family *family = line.channel == CHAT_FAMILY ? familyOf(world, line.speaker) : nullptr;
	return line.channel != CHAT_FAMILY || (family && family == familyOf(world, player));
}

static void keep(std::vector<Line> &lines, const Line &line)
{
	constexpr size_t remembered = 10;
	lines.push_back(line);
	if (lines.size() > remembered)
		lines.erase(lines.begin());
}

static void say(World &world, const Line &line)
{
	// One record serves all hearers. Players who have no role name yet are passed over.
	std::string record = recordOf(world, line);
	for (auto &[id, guest] : world.online)
		if (!guest->account->roleName.empty() && hears(world, line, id))
			guest->tell(REC_UI, S_MSG_CHAT, {record});
	if (const Family *family = line.channel == CHAT_FAMILY ? familyOf(world, line.speaker) : nullptr)
		keep(street(world).atHome[family->id], line);
	else if (line.channel != CHAT_PRIVATE)
		keep(street(world).heard, line);
}

// ---- what people say by themselves ----

static int channelOf(const Row &row)
{
	// Any other word in the column means the street.
	const std::string &name = row.at("channel");
	return name == "private" ? CHAT_PRIVATE : name == "family" ? CHAT_FAMILY : CHAT_WORLD;
}

// The people who would say so: one by his id, or everybody of a temper.
static std::vector<int> speakersOf(World &world, const Row &row)
{
	std::vector<int> speakers;
	for (const Row &person : world.sheet("players"))
		if (row.at("who") == person.at("id") || row.at("who") == person.at("temper"))
			speakers.push_back(std::stoi(person.at("id")));
	return speakers;
}

// Compares the words alone, whoever says them, and looks at waiting lines too, so that two people
// don't come out with the same sentence.
static bool justSaid(World &world, const Row &row)
{
	auto said = [&](const Line &line) { return line.words == row.at("text"); };
	return std::ranges::any_of(street(world).heard, said) || std::ranges::any_of(street(world).coming, said);
}

// Where something is to be said. Who speaks and who listens may be left open; who says it `anyway` does so whatever his
// temper is.
struct Call
{
	// 0 leaves the person open. With both given, the line becomes private.
	int speaker = 0, listener = 0;
	bool atHome = false, anyway = false;
};

// The people in a player's family.
static std::vector<int> peopleAtHome(World &world, int player)
{
	// Members who are players themselves are left out, since the server doesn't speak for them.
	std::vector<int> people;
	if (const Family *family = familyOf(world, player))
		for (const Family::Member &member : family->members)
			if (world.person(member.player))
				people.push_back(member.player);
	return people;
}

static int channelFor(const Row &row, const Call &call)
{
	// Two named ends outweigh everything, then `atHome`, and only then what the row itself says.
	if (call.speaker != 0 && call.listener != 0)
		return CHAT_PRIVATE;
	return call.atHome ? CHAT_FAMILY : channelOf(row);
}

static bool has(const std::vector<int> &people, int player)
{
	return std::ranges::find(people, player) != people.end();
}

// Who could say it there.
static std::vector<int> speakersFor(World &world, const Row &row, const Call &call)
{
	std::vector<int> speakers = speakersOf(world, row);
	if (channelFor(row, call) == CHAT_FAMILY) {
		// The family meant is the listener's, or the speaker's if no listener is given.
		std::vector<int> home = peopleAtHome(world, call.listener ? call.listener : call.speaker);
		std::erase_if(speakers, [&](int speaker) { return !has(home, speaker); });
		// Nobody there has the fitting temper, but an answer is due, so any of the people at home
		// may give it.
		if (speakers.empty() && call.anyway)
			speakers = home;
	}
	if (call.speaker == 0)
		return speakers;
	// A named speaker is the only candidate. Unless he speaks `anyway`, he must be among those
	// whom the row suits; an empty result means that the row can't be used.
	return call.anyway || has(speakers, call.speaker) ? std::vector{call.speaker} : std::vector<int>();
}

// Lets somebody say one of the rows in a moment.
static void saySoon(World &world, const std::vector<const Row *> &rows, const Call &call)
{
	// Each usable row yields one line with a speaker already drawn, and one of these lines is
	// chosen. A row with many possible speakers is thus no likelier than one with a single
	// speaker. Private rows without a listener drop out, and if nothing remains, nobody speaks.
	std::vector<Line> lines;
	for (const Row *row : rows) {
		int channel = channelFor(*row, call);
		std::vector<int> speakers = speakersFor(world, *row, call);
		if (!speakers.empty() && !justSaid(world, *row) && (channel != CHAT_PRIVATE || call.listener != 0))
			lines.push_back({channel, oneOf(speakers), call.listener, row->at("text"), randomBetween(2, 4)});
	}
	if (!lines.empty())
		street(world).coming.push_back(oneOf(lines));
}

static std::vector<const Row *> rowsFor(World &world, const std::string &occasion)
{
	std::vector<const Row *> rows;
	for (const Row &row : world.sheet("chatter"))
		if (row.at("when") == occasion)
			rows.push_back(&row);
	return rows;
}

void devserver::remark(World &world, const std::string &occasion, int speaker, int listener)
{
	saySoon(world, rowsFor(world, occasion), {speaker, listener});
}

static std::string timeOfDay()
{
	// The hours left over are idle: 10, 14 to 16, and 20 to 21.
	int hour = Clock::localHour();
	if (hour < 5 || hour >= 22)
		return "night";
	if (hour < 10)
		return "morning";
	if (hour >= 11 && hour < 14)
		return "noon";
	return hour >= 17 && hour < 20 ? "evening" : "idle";
}

// What is in the air at this hour.
static std::string topic()
{
	// Minutes since midnight, found from the time left until the next one. At 20:45 there are 195
	// left, so this is 1440 - 195 = 1245, which lies in the half hour before 1260, the tide.
	int64_t minute = 24 * 60 - (Clock::nextMidnight() - Clock::wallSeconds()) / 60;
	constexpr int tide = 21 * 60;
	if (minute >= tide - 30 && minute < tide)
		return "boss_soon";
	// From 21:10 until 22:00. The first ten minutes after the tide get an ordinary topic.
	if (minute >= tide + 10 && minute < tide + 60)
		return "boss_after";
	if (Clock::localDay() == eventsBegan() && randomBetween(1, 4) == 1)
		return "event_opens";
	// "idle" stands here three times among twelve, so it comes up in a quarter of the draws.
	static const std::vector<std::string> others = {"idle",		"idle",		   "idle",		 "cleared",
													"tower",	"arena_up",	   "arena_down", "recruited",
													"composed", "stall_taken", "revenge",	 "farewell"};
	return randomBetween(1, 4) == 1 ? timeOfDay() : oneOf(others);
}

// People have talked before anybody came to listen.
static void recall(World &world, std::vector<Line> &said, int channel, int listener)
{
	// Puts invented lines in front of the real ones, as if older, until there are eight or the
	// rows run out. They are not sent to those online, but stay in the history for whoever comes
	// next.
	constexpr size_t enough = 8;
	std::vector<const Row *> rows = rowsFor(world, "idle");
	std::erase_if(rows, [&](const Row *row) {
		return channelOf(*row) != channel || std::ranges::find(said, row->at("text"), &Line::words) != said.end();
	});
	while (said.size() < enough && !rows.empty()) {
		const Row *row = oneOf(rows);
		// The row goes whether or not somebody can say it; otherwise the loop might not end.
		std::erase(rows, row);
		if (std::vector<int> speakers = speakersFor(world, *row, {.listener = listener}); !speakers.empty())
			said.insert(said.begin(), {channel, oneOf(speakers), 0, row->at("text")});
	}
}

// Somebody always has something to say, as long as anybody is there to hear it. New players are welcomed.
static void chat(World &world)
{
	auto &coming = street(world).coming;
	for (Line &line : coming)
		line.wait--;
	// The lines that are due end up behind the others and are taken out before they are said, so
	// each is said once. A wait of 2 becomes 1, then 0, and the line is heard on the second pass.
	auto due = std::ranges::partition(coming, [](const Line &line) { return line.wait > 0; });
	std::vector<Line> now(due.begin(), due.end());
	coming.erase(due.begin(), due.end());
	for (const Line &line : now)
		say(world, line);

	constexpr int pause = 40; // seconds, on the average
	std::vector<int> hearers;
	for (auto &[id, guest] : world.online)
		if (Account &account = *guest->account; !account.roleName.empty()) {
			hearers.push_back(id);
			// The exchange marks the player as welcomed and returns the old mark, so he is greeted
			// once. It happens only while he is seen at level 2.
			if (account.level == 2 && std::exchange(account.own<int>("welcomed"), 1) == 0)
				remark(world, "newcomer");
		}
	// The hearer drawn here receives the line if its row is private, and it is his family if the
	// talk is at home.
	if (!hearers.empty() && randomBetween(1, pause) == 1)
		saySoon(world, rowsFor(world, topic()), {.listener = oneOf(hearers), .atHome = randomBetween(1, 3) == 1});
}
static const EverySecond smallTalk{chat};

// ---- what people answer ----

// How long the longest of the words is that call for this answer and stand in the text.
static size_t fit(const Row &row, const std::string &text)
{
	// Lengths are in bytes. If cues of 6 and 9 bytes both occur in the text, the result is 9; 0
	// means that none does.
	size_t best = 0;
	std::istringstream cues(row.at("cue"));
	for (std::string cue; std::getline(cues, cue, ',');)
		if (text.find(cue) != std::string::npos)
			best = std::max(best, cue.size());
	return best;
}

static bool contains(const std::string &text, std::initializer_list<const char *> words)
{
	return std::ranges::any_of(words, [&](const char *word) { return text.find(word) != std::string::npos; });
}

// Who was asked something answers; on the street somebody does who knows. A question that nobody understands gets an
// answer, too.
static void answerLine(World &world, const Line &line)
{
	// The reference stays good while other players are added, because a std::map doesn't move its
	// elements.
	int &helper = street(world).lastHelper[line.speaker];
	int asked = line.listener;
	size_t best = 0;
	std::vector<const Row *> rows;
	// Keeps the rows with the longest cue. Fits of 3, 6, 6 and 3 leave the two with 6: the first 6
	// clears what was there, the second joins it, and the last 3 is too short.
	for (const Row *row : rowsFor(world, "asked")) {
		size_t fits = fit(*row, line.words);
		if (fits > best)
			rows.clear();
		if (fits > 0 && fits >= best)
			rows.push_back(row);
		best = std::max(best, fits);
	}
	bool thanks = contains(line.words, {"谢"});
	bool question = contains(line.words, {"?", "？", "吗", "怎么", "哪", "什么", "谁", "多少"});
	bool atHome = line.channel == CHAT_FAMILY;
	Call call{asked, line.speaker, atHome, asked != 0 || atHome}; // a family is small: whoever is there helps out
	// Thanks go to whoever was addressed, or else to the last helper. Both ends are then known, so
	// the reply is private even if the thanks were said in public.
	if (thanks && (asked || helper))
		return saySoon(world, rowsFor(world, "thanked"), {asked ? asked : helper, line.speaker, false, true});
	// No cue was found. A question still gets a reply, and so does anything said to a person
	// directly; other remarks leave the rows empty and go unanswered.
	if (rows.empty() && question)
		rows = rowsFor(world, "asked_unknown");
	else if (rows.empty() && asked)
		rows = rowsFor(world, "greeted");
	// saySoon may find nothing to say. Only if a line was added is its speaker remembered as the
	// helper.
	size_t before = street(world).coming.size();
	saySoon(world, rows, call);
	if (street(world).coming.size() > before)
		helper = street(world).coming.back().speaker;
}

void devserver::letAnswer(World &world, int person, int player, const std::string &words)
{
	// The player's words are only answered here, not sent or kept as speak would do.
	answerLine(world, {CHAT_PRIVATE, player, person, words});
}

void devserver::speak(World &world, int player, int channel, const std::string &words, int listener)
{
	Line line{channel, player, listener, words};
	say(world, line);
	// A listener who is a player has to answer for himself.
	if (listener == 0 || world.person(listener))
		answerLine(world, line);
}

void devserver::tellTalk(Guest &guest)
{
	int player = guest.account->id;
	Street &said = street(guest.world);
	// Without a family this list stays empty, since recall finds no speakers at home, and the
	// client gets a count of 0.
	std::vector<Line> nobody;
	const Family *family = familyOf(guest.world, player);
	std::vector<Line> &atHome = family ? said.atHome[family->id] : nobody;
	recall(guest.world, atHome, CHAT_FAMILY, player);
	recall(guest.world, said.heard, CHAT_WORLD, player);
	guest.tell(REC_UI, S_MSG_FAMILY_PACK, recordsOf(guest.world, atHome));
	guest.tell(REC_UI, S_CHAT_MANY, recordsOf(guest.world, said.heard));
}
