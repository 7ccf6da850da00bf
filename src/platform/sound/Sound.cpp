/*
 * Plays music and effects through SDL_mixer and keeps account of them in one `state`. `play` gets
 * a chunk from `loadEffect`, which keeps chunks by file name and takes new ones from a reader that
 * `prepare` can set to work early. It then picks a channel and notes the effect's number there, by
 * which `stop` and `playing` find it again. Until `open` has succeeded the mixer is left alone,
 * but names, volumes and numbers are still recorded.
 */
#include "platform/sound/Sound.h"

#include "platform/base/Log.h"
#include "platform/native/Ahead.h"
#include "platform/native/Files.h"
#include "platform/sound/Limiter.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <array>
#include <unordered_map>

Signal<const std::string &> Sound::started;
std::string Sound::click;

namespace {
constexpr int channels = 24;
constexpr float effectsAgainstMusic = 0.6f;
constexpr uint64_t moment = 70;	   // milliseconds in which a second copy of an effect adds noise and nothing else
constexpr size_t keptEffects = 80; // read from their files; voices alone would fill the memory

using Chunk = std::shared_ptr<Mix_Chunk>;

struct State
{
	bool open = false;
	float musicVolume = 1, effectVolume = 1;
	std::string musicFile;
	Mix_Music *music = nullptr;
	std::unordered_map<std::string, Chunk> effects;
	// A number stays after its effect has ended, so it doesn't tell by itself that the channel
	// sounds.
	std::array<int, channels> playing{}; // the number of the effect on each channel
	std::array<uint64_t, channels> since{};
	int last = 0, asked = 0;
	Limiter limiter;
} state;

// The device is fed floating-point samples, which may be louder than the loudest until here.
void keepHeadroom(void *, uint8_t *stream, int bytes)
{
	// Four bytes a sample, two samples a pair: 16384 bytes are 2048 pairs.
	state.limiter.apply(reinterpret_cast<float *>(stream), size_t(bytes) / sizeof(float) / 2);
}

// The mixer counts to 128: 0.5 becomes 64, 0.6 becomes 76, and what lies outside 0 to 1 is
// clamped.
int toMixer(float volume) { return int(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME); }

// Outlives the thread, which the end of the run waits for.
Ahead<Chunk> &reader()
{
	auto read = [](const std::string &path) { return Chunk(Mix_LoadWAV(path.c_str()), Mix_FreeChunk); };
	static auto *all = new Ahead<Chunk>(read, 1);
	return *all;
}

// Makes room for another effect among those that are silent.
void dropSilentEffects()
{
	std::array<Mix_Chunk *, channels> sounding{};
	for (int i = 0; i < channels; i++)
		if (Mix_Playing(i))
			sounding[i] = Mix_GetChunk(i);
	// Freeing a chunk would stop the channels that play it, so those chunks stay. Empty entries
	// stay too: they remember files that couldn't be read.
	std::erase_if(state.effects, [&](const auto &entry) {
		return entry.second && std::find(sounding.begin(), sounding.end(), entry.second.get()) == sounding.end();
	});
}

Mix_Chunk *loadEffect(const std::string &file)
{
	if (state.effects.size() >= keptEffects && !state.effects.contains(file))
		dropSilentEffects();
	// The entry is made before the reading, so a file that fails leaves an empty one and later
	// calls get null without trying again.
	auto [place, fresh] = state.effects.try_emplace(file);
	if (!fresh)
		return place->second.get();
	if (std::string path = VogGetFullPath(file); !path.empty())
		place->second = reader().take(path);
	if (!place->second)
		logOnce("no sound " + file);
	return place->second.get();
}

// The same effect, if it began in this very moment; else 0.
int justBegun(const Mix_Chunk *sound)
{
	// A copy asked for 50 ms after the first gets the first one's number, one after 70 ms sounds.
	// Refused copies don't renew `since`, so the time counts from the one that sounds.
	for (int i = 0; i < channels; i++)
		if (Mix_Playing(i) && Mix_GetChunk(i) == sound && SDL_GetTicks64() - state.since[i] < moment)
			return state.playing[i];
	return 0;
}

// A free channel, else that of the oldest effect.
int freeChannel()
{
	int oldest = 0;
	for (int i = 0; i < channels; i++) {
		if (!Mix_Playing(i))
			return i;
		// Numbers only grow within a run of `state`, so the smallest belongs to the effect that
		// began first.
		if (state.playing[i] < state.playing[oldest])
			oldest = i;
	}
	return oldest;
}
}

void Sound::open()
{
	if (state.open || SDL_InitSubSystem(SDL_INIT_AUDIO) != 0)
		return;
	Mix_Init(MIX_INIT_MP3); // before threads could do it at once
	if (Mix_OpenAudio(44100, AUDIO_F32SYS, 2, 2048) != 0) {
		logLine(std::string("no sound: ") + Mix_GetError());
		return;
	}
	Mix_AllocateChannels(channels);
	Mix_SetPostMix(keepHeadroom, nullptr);
	state.open = true;
}

void Sound::close()
{
	if (!state.open)
		return;
	// Everything falls silent before its data is freed, and the data is freed while the mixer is
	// still open. `state` is reset last, since the audio callback uses its limiter until the
	// device is closed; volumes and numbers start afresh with it.
	Mix_HaltMusic();
	Mix_HaltChannel(-1);
	Mix_FreeMusic(state.music);
	reader().forgetAll();
	state.effects.clear();
	Mix_CloseAudio();
	state = State();
}

void Sound::playMusic(const std::string &file)
{
	// The same piece plays on instead of starting again. A file that failed isn't tried again
	// either, until another name has come between.
	if (state.musicFile == file)
		return;
	state.musicFile = file;
	if (!file.empty())
		started(file);
	if (!state.open)
		return;
	Mix_HaltMusic();
	Mix_FreeMusic(state.music);
	state.music = nullptr;
	if (file.empty())
		return;
	std::string path = VogGetFullPath(file);
	state.music = path.empty() ? nullptr : Mix_LoadMUS(path.c_str());
	if (!state.music) {
		logOnce("no music " + file);
		return;
	}
	Mix_VolumeMusic(toMixer(state.musicVolume));
	Mix_PlayMusic(state.music, -1);
}

const std::string &Sound::music() { return state.musicFile; }

void Sound::setMusicVolume(float volume)
{
	state.musicVolume = volume;
	if (state.open)
		Mix_VolumeMusic(toMixer(volume));
}

float Sound::musicVolume() { return state.musicVolume; }

bool Sound::prepare(const std::string &file)
{
	// A closed mixer, an effect already kept and a missing file all give an empty path and count
	// as ready, so that nobody who asks until it is true waits forever.
	std::string path = state.open && !state.effects.contains(file) ? VogGetFullPath(file) : "";
	if (path.empty())
		return true;
	reader().begin(path);
	if (reader().works(path))
		return false;
	// The reader is done, so this moves the result into `state.effects`, where `play` finds it.
	loadEffect(file);
	return true;
}

int Sound::play(const std::string &file)
{
	if (file.empty())
		return 0;
	state.asked++;
	Mix_Chunk *sound = state.open ? loadEffect(file) : nullptr;
	// Both callers then share one number, and `stop` with it silences the sound for both. `asked`
	// has counted the call, but `started` isn't told.
	if (int same = sound ? justBegun(sound) : 0)
		return same;
	started(file);
	int effect = ++state.last;
	// This number is on no channel: `playing` answers false and `stop` finds nothing to halt.
	if (!sound)
		return effect;
	int channel = freeChannel();
	state.playing[channel] = effect;
	state.since[channel] = SDL_GetTicks64();
	// Set before the start, since the channel may still have the volume of an earlier effect.
	Mix_Volume(channel, toMixer(state.effectVolume * effectsAgainstMusic));
	Mix_PlayChannel(channel, sound, 0);
	return effect;
}

int Sound::asked() { return state.asked; }

void Sound::stop(int effect)
{
	// A channel that was taken over bears the newer number, so stopping an effect that ended long
	// ago doesn't cut off its successor.
	for (int i = 0; i < channels && state.open; i++)
		if (state.playing[i] == effect)
			Mix_HaltChannel(i);
}

bool Sound::playing(int effect)
{
	for (int i = 0; i < channels && state.open; i++)
		if (state.playing[i] == effect && Mix_Playing(i))
			return true;
	return false;
}

void Sound::setEffectVolume(float volume)
{
	state.effectVolume = volume;
	if (state.open)
		Mix_Volume(-1, toMixer(volume * effectsAgainstMusic));
}

float Sound::effectVolume() { return state.effectVolume; }

void Sound::pauseAll()
{
	if (!state.open)
		return;
	Mix_PauseMusic();
	Mix_Pause(-1);
}

void Sound::resumeAll()
{
	if (!state.open)
		return;
	Mix_ResumeMusic();
	Mix_Resume(-1);
}
