#include "play/Samples.h"

#include "message/Account.h"
#include "message/Replies.h"
#include "model/SampleReplies.h"

static std::vector<Samples::Sample> &known()
{
	// Built at first use, so it is ready even for Samples objects constructed before main().
	static std::vector<Samples::Sample> samples;
	return samples;
}

Samples::Samples(std::initializer_list<Sample> samples) { known().insert(known().end(), samples); }

static std::vector<Samples::Sample> samplesOf(const std::string &form)
{
	std::vector<Samples::Sample> own;
	std::ranges::copy_if(known(), std::back_inserter(own), [&](auto &sample) { return sample.form == form; });
	return own;
}

namespace {
// Writes down what replies hand to the screens.
struct Secretary : Front
{
	explicit Secretary(SampleAccount &account) : account(account) {}

	bool isOpen(const std::string &) const override { return screensAreOpen; }
	bool open(const std::string &form, const Payload &payload) override
	{
		tell(form, payload);
		return true;
	}
	void tell(const std::string &form, const Payload &payload) override
	{
		account.told[form].push_back(payload);
		tellsAnything = true;
	}
	void tellAll(const Payload &event) override { account.events.push_back(event); }
	// Runs at once, so whatever a reply queues is noted before handleReply() returns.
	void queue(std::function<void()> function) override { function(); }

	SampleAccount &account;
	bool screensAreOpen = false, tellsAnything = false;
};
}

SampleAccount::SampleAccount()
{
	resetAccount();
	Secretary secretary(*this);
	Front &before = front();
	setFront(&secretary);
	for (const Message &reply : sampleReplies()) {
		// Each reply is first tried with all screens closed. Only if it told no screen anything is
		// it handled again with them open.
		secretary.screensAreOpen = secretary.tellsAnything = false;
		handleReply(reply);
		secretary.screensAreOpen = true; // some replies interest only those that are open
		if (!secretary.tellsAnything)
			handleReply(reply);
	}
	tellChanges();
	// The secretary is a local variable, so the former front must be back before it goes.
	setFront(&before);
}

void SampleAccount::open(const std::string &form) const
{
	auto own = samplesOf(form);
	auto brought = told.find(form);
	// A first sample without `show` must have `give`, as the next branch calls it unchecked.
	if (!own.empty() && own[0].show)
		own[0].show();
	else if (!own.empty())
		::open(form, own[0].give());
	else
		::open(form, brought == told.end() ? Payload(Nothing{}) : brought->second[0]);
}

std::vector<Payload> SampleAccount::news(const std::string &form) const
{
	std::vector<Payload> all;
	for (auto &sample : samplesOf(form))
		if (sample.give)
			all.push_back(sample.give());
	if (auto brought = told.find(form); brought != told.end())
		all.insert(all.end(), brought->second.begin(), brought->second.end());
	if (!all.empty())
		all.erase(all.begin()); // it was opened with that
	return all;
}
