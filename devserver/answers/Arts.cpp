/*
 * Trains a partner's three arts in lessons paid with books. Teaching takes the books and rolls a
 * change for each art, which waits on the card until keep adds it and perhaps raises the stage.
 * When they succeed, viewing, teaching and keeping all end by sending the same panel.
 */
#include "answers/Arts.h"

#include "answers/Answers.h"

#include "Game/tables/ItemIds.h"
#include "message/ids/Help.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// ---- the teacher ----

struct Teacher
{
	bool met = false;

	KEPT(Teacher, met)
};

constexpr int booksToBegin = 10;

bool devserver::hasBeenTaught(Account &account) { return account.own<Teacher>("teacher").met; }

static void meetTeacher(Account &account)
{
	// The exchange sets the flag and returns its old value, so the books come once, however often
	// the panel is opened.
	if (!std::exchange(account.own<Teacher>("teacher").met, true))
		account.give(trainingBook, booksToBegin);
}

// ---- lessons ----

static void showTraining(Guest &guest, const Card &card)
{
	const Training &training = card.training;
	const auto limits = artLimits(training.stage);
	ByteWriter body;
	body.i(card.guid).i(booksForLesson(training.stage)).i(training.waits);
	for (size_t art = 0; art < limits.size(); art++)
		body.i(training.stage).i(training.gained[art]).i(limits[art]).i(training.change[art]);
	guest.tell(REC_HELP, S_WASH_VIEW, body);
}

// A lesson may also take something, but nothing of the stages before, nor of an art that has all of its stage.
static int luckOf(int gained, int least, int most)
{
	if (gained == most)
		return 0;
	// The step is a share of the stage's span, at least 1. From 100 to 200 with 103 gained, a roll
	// of -7 gives 96, held at 100, so -3 is returned; a roll of 0 gives +1.
	int percent = randomBetween(worstLesson, bestLesson), step = std::max(1, (most - least) * std::abs(percent) / 100);
	return std::clamp(gained + (percent < 0 ? -step : step), least, most) - gained;
}

static void teach(Guest &guest, Card &card)
{
	Training &training = card.training;
	const auto before = artLimits(training.stage - 1), limits = artLimits(training.stage);
	if (training.gained == limits)
		return guest.say("三门功夫都练到家了，先生没得教了");
	int books = booksForLesson(training.stage);
	if (guest.account->held(ItemReward, trainingBook) < books)
		return guest.say("吐槽宝典不够，抢摊大战和竞技场兑换都能得");
	guest.pay({{ItemReward, trainingBook, books}});
	training.books += books;
	training.waits = true;
	// Rolls from what is gained, not from a change still waiting: another lesson replaces an
	// unkept result.
	for (size_t art = 0; art < limits.size(); art++)
		training.change[art] = luckOf(training.gained[art], before[art], limits[art]);
	showTraining(guest, card);
}

// Who has all of a stage in all three arts goes on to the next.
static void keep(Guest &guest, Card &card)
{
	Training &training = card.training;
	if (!training.waits)
		return guest.say("还没有练出新花样");
	for (size_t art = 0; art < training.gained.size(); art++)
		training.gained[art] += training.change[art];
	// Cleared together with the flag, so that a second request to keep can't add the same change
	// again.
	training.change = {};
	training.waits = false;
	if (training.gained == artLimits(training.stage) && training.stage < highestStage)
		training.stage++;
	showTraining(guest, card);
}

static auto ofCard(void (*act)(Guest &guest, Card &card))
{
	return [act](Guest &guest, int guid) {
		if (Card *card = guest.account->card(guid))
			act(guest, *card);
		else
			guest.say("这位伙伴不在身边");
	};
}

static void view(Guest &guest, Card &card)
{
	meetTeacher(*guest.account);
	showTraining(guest, card);
}

static const Answers lessons = {
	{SEND_HELP, C_WASH_VIEW, ofCard(view)},
	{SEND_HELP, C_WASH_SELECT, ofCard(view)},
	{SEND_HELP, C_WASH_DO, ofCard(teach)},
	{SEND_HELP, C_WASH_SAVE, ofCard(keep)},
};
