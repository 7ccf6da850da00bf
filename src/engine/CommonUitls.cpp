/*
 * Splits texts and attaches ready-made handlers to an armature's events.
 */
#include "engine/CommonUitls.h"

#include "engine/SoundManager.h"

std::vector<std::string> string_split(const std::string &text, const std::string &separator)
{
	std::vector<std::string> pieces;
	size_t from = 0;
	while (from <= text.size()) {
		// With no separator left, find gives npos, which min cuts to the text's end. "ab|c|de"
		// yields "ab" and "de".
		size_t to = std::min(text.find(separator, from), text.size());
		if (to - from >= 2)
			pieces.push_back(text.substr(from, to - from));
		from = to + separator.size();
	}
	return pieces;
}

void CCArmatureEffect(const std::shared_ptr<Armature> &armature)
{
	// The handler keeps a plain pointer; a shared one would make the armature own itself.
	if (armature)
		armature->loopCompleted.add([effect = armature.get()](const std::string &) { effect->remove(); });
}

void SoundAndEffectEventListener(Armature &armature)
{
	armature.frameEvent.add([](const Armature::FrameEvent &event) {
		if (event.bone == "soundevent")
			SoundManager::playEffect(event.text);
	});
}
