#pragma once

#include "platform/native/Bridge.h"

// Stands behind a bridge in a test: notes every call and gives the answers that the test put in.
class RecordingPlatform
{
public:
	explicit RecordingPlatform(Bridge &bridge) : bridge(bridge)
	{
		bridge.platform = [this](const BridgeCall &call) {
			calls.push_back(call);
			auto answer = answers.find(call.method);
			return answer == answers.end() ? BridgeAnswer() : answer->second;
		};
	}
	~RecordingPlatform() { bridge.platform = nullptr; }
	RecordingPlatform(const RecordingPlatform &) = delete;

	// Every call, oldest first, and what to answer, by method.
	std::vector<BridgeCall> calls;
	std::map<std::string, BridgeAnswer> answers;

private:
	Bridge &bridge;
};
