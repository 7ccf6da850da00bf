#pragma once

#include "Game/DialogManager.h"
#include "message/FightData.h"
#include "platform/base/Json.h"
#include "platform/base/Log.h"
#include "platform/native/Files.h"

// Runs the dialogue of a stage by its path, such as "script/7200011". Its lines join the wave that is given, or the
// client's command queue. A script that is missing or damaged is logged and says nothing.
void runContentScript(const std::string &path, FightData *wave);

// Teaches the client's command queue to show lines and stories; called once at the start.
void registerTellers();

// ["L", speaker, text] or ["R", speaker, text].
DialogLine readDialogLine(const Json &line);

// Reads a file of content. What the reader throws is logged, and the content stays empty.
template <typename Content, typename Reader> Content readScriptFile(const std::string &path, Reader read)
{
	std::string file = VogGetFullPath(path);
	try {
		if (auto json = file.empty() ? std::nullopt : readJson(file))
			return read(*json);
		logOnce(path + ": can't be read");
	} catch (const std::exception &fault) {
		logOnce(path + ": " + fault.what());
	}
	return {};
}
