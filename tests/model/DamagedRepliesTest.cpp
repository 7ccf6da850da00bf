#include "RecordingFront.h"
#include "SampleReplies.h"

// Everything that a damaged reply could have changed, as far as the screens would notice.
class DamagedReplies : public ModelTest
{
protected:
	bool reportsDamage(const Message &message)
	{
		testing::internal::CaptureStderr();
		handleReply(message);
		return testing::internal::GetCapturedStderr().find("is damaged") != std::string::npos;
	}

	// Whether anything but the waiting screen was touched since the last call.
	bool changedAnything()
	{
		tellChanges();
		bool changed = !screens.calls.empty() || !screens.queued.empty() || !screens.sent.empty();
		screens.calls.clear();
		screens.queued.clear();
		screens.sent.clear();
		return changed;
	}
};

TEST_F(DamagedReplies, SoundOnesAreReadToTheirLastByte)
{
	for (const Message &sample : sampleReplies()) {
		SCOPED_TRACE(std::to_string(sample.type) + "/" + std::to_string(sample.command));
		EXPECT_FALSE(reportsDamage(sample));
		Message cut = sample;
		cut.body.pop_back();
		EXPECT_TRUE(reportsDamage(cut));
	}
}

TEST_F(DamagedReplies, CutOnesChangeNothing)
{
	for (const Message &sample : sampleReplies()) {
		SCOPED_TRACE(std::to_string(sample.type) + "/" + std::to_string(sample.command));
		for (size_t length = 0; length < sample.body.size(); length++) {
			changedAnything();
			ASSERT_TRUE(reportsDamage({sample.type, sample.command, sample.body.substr(0, length)})) << length;
			ASSERT_FALSE(changedAnything()) << length;
		}
	}
}

// Writes the numbers that break loops and sums over every place of every reply.
TEST_F(DamagedReplies, WildNumbersDoNoHarm)
{
	testing::internal::CaptureStderr();
	for (const Message &sample : sampleReplies()) {
		for (const char *wild : {"\xff\xff\xff\xff", "\xff\xff\xff\x7f", "\x00\x00\x00\x80"}) {
			for (size_t at = 0; at + 4 <= sample.body.size(); at++) {
				Message damaged = sample;
				damaged.body.replace(at, 4, wild, 4);
				handleReply(damaged);
				screens.runQueue();
				tellChanges();
				screens.calls.clear();
				screens.payloads.clear();
				screens.sent.clear();
			}
		}
	}
	testing::internal::GetCapturedStderr();
}
