/*
 * Plays music and effects through Sound, and remembers the files of the stacked music and the
 * handle of the one exclusive effect.
 */
#include "engine/SoundManager.h"

#include "platform/sound/Sound.h"

#include <vector>

static std::vector<std::string> m_bgSounds;
static int exclusiveEffect = 0;

void SoundManager::playBgSoundAndClear(const std::string &file)
{
	if (!file.empty())
		Sound::playMusic(file);
	// The file played here isn't put on the stack, which stays empty until the next playBgSound.
	m_bgSounds.clear();
}

void SoundManager::playBgSound(const std::string &file)
{
	if (file.empty())
		return;
	Sound::playMusic(file);
	m_bgSounds.push_back(file);
}

void SoundManager::lastBgSound()
{
	// A single entry has nothing beneath it, so it stays and plays on. With two, the upper one
	// goes and the lower is played again but kept on the stack.
	if (m_bgSounds.size() < 2)
		return;
	m_bgSounds.pop_back();
	Sound::playMusic(m_bgSounds.back());
}

int SoundManager::playEffect(const std::string &file, bool exclusive)
{
	// Ordinary effects leave the remembered handle alone, so they may overlap a voice.
	if (exclusive)
		clearEffectSounds();
	int effect = Sound::play(file);
	if (exclusive)
		exclusiveEffect = effect;
	return effect;
}

void SoundManager::clearEffectSounds()
{
	// 0 stands for no exclusive effect.
	if (exclusiveEffect)
		Sound::stop(exclusiveEffect);
	exclusiveEffect = 0;
}

void SoundManager::setBackGroundVolume(float volume) { Sound::setMusicVolume(volume); }
void SoundManager::setEffectVolume(float volume) { Sound::setEffectVolume(volume); }

void SoundManager::playEnlistSucces() { playEffect("sound/uiEffect/eff_zhaomu.mp3"); }
void SoundManager::playCloseFormEffect() { playEffect("sound/uiEffect/common_close_popup_window.mp3"); }
void SoundManager::playReturnEffect() { playEffect("sound/uiEffect/common_back.mp3"); }
void SoundManager::playSwitchEffect() { playEffect("sound/uiEffect/common_switch.mp3"); }
