"""Instruments and noises as NumPy arrays, one number a sample, from -1 to 1."""
import io
import subprocess
import wave
from functools import lru_cache
from pathlib import Path

import numpy as np

RATE = 44100
SEED = 7


def seconds(length):
    return np.arange(int(length * RATE)) / RATE


def chance(seed=SEED):
    return np.random.default_rng(seed)


def fade(sound, start=.002, end=.01):
    """Takes the click off both ends."""
    sound = np.array(sound, dtype=np.float64)
    first, last = min(len(sound), int(start * RATE) + 1), min(len(sound), int(end * RATE) + 1)
    sound[:first] *= np.linspace(0, 1, first)
    sound[-last:] *= np.linspace(1, 0, last)
    return sound


def shape(length, *points):
    """A course of straight lines through (share of the length, value)."""
    places, values = zip(*points)
    return np.interp(np.linspace(0, 1, int(length * RATE)), places, values)


def mix(*parts):
    """Adds sounds; a part is a sound, or (sound, start in seconds, loudness)."""
    parts = [part if isinstance(part, tuple) else (part, 0, 1) for part in parts]
    total = np.zeros(max(int(start * RATE) + len(sound) for sound, start, _ in parts))
    for sound, start, loudness in parts:
        first = int(start * RATE)
        total[first:first + len(sound)] += sound * loudness
    return total


# Instruments: frequency in hertz, length in seconds

@lru_cache(maxsize=None)
def pluck(frequency, length=2.2, softness=1.):
    """A silk string, plucked near its end."""
    t, total = seconds(length), 0
    for n in range(1, 15):
        partial = frequency * n * (1 + .00012 * n * n)
        if partial > 9000:
            break
        loudness = abs(np.sin(np.pi * n * .17)) / n ** (.72 + .34 * softness)
        decay = 1.4 + .36 * n * (frequency / 300) ** .5
        total = total + loudness * np.sin(2 * np.pi * partial * t) * np.exp(-t * decay)
    return fade(total * .8, .0015, .05)


@lru_cache(maxsize=None)
def bell(frequency, length=3., dull=1.):
    t, total = seconds(length), 0
    for ratio, loudness, decay in ((1, 1, 1.3), (2.01, .45, 2), (2.76, .34, 2.8), (5.4, .18, 5), (8.9, .08, 9)):
        if frequency * ratio < 12000:
            total = total + loudness / dull ** (ratio - 1) * np.sin(2 * np.pi * frequency * ratio * t) * np.exp(
                -t * decay)
    return fade(total * .5, .002, .1)


@lru_cache(maxsize=None)
def flute(frequency, length, seed=1):
    """A bamboo flute: soft start, a little breath, vibrato that comes late."""
    t = seconds(length + .12)
    depth = np.clip((t - .28) * 2, 0, 1) * .0042
    phase = 2 * np.pi * np.cumsum(frequency * (1 + depth * np.sin(2 * np.pi * 5.1 * t) - .012 * np.exp(-t * 30))) / RATE
    tone = np.sin(phase) + .26 * np.sin(2 * phase) + .12 * np.sin(3 * phase) + .03 * np.sin(4 * phase)
    breath = hiss(length + .12, frequency * .9, frequency * 3.4, seed)[:len(t)] * .1
    level = np.clip(t / .07, 0, 1) ** 1.4 * np.clip((length + .12 - t) / .14, 0, 1)
    return (tone * .55 + breath) * level * (.86 + .14 * np.exp(-t * 4))


@lru_cache(maxsize=None)
def fiddle(frequency, length):
    """A bowed string with a warm, narrow tone."""
    t = seconds(length + .1)
    depth = np.clip((t - .12) * 3, 0, 1) * .006
    phase = 2 * np.pi * np.cumsum(frequency * (1 + depth * np.sin(2 * np.pi * 5.8 * t) - .03 * np.exp(-t * 26))) / RATE
    tone = sum(
        np.sin(n * phase) / n ** 1.15 * (1.5 if 700 < n * frequency < 1600 else 1) for n in range(1, 12)
        if n * frequency < 7000)
    return tone * .36 * np.clip(t / .05, 0, 1) * np.clip((length + .1 - t) / .12, 0, 1)


@lru_cache(maxsize=None)
def pad(frequency, length):
    """Far strings: two slow voices that beat against each other."""
    t = seconds(length + 1.2)
    total = sum(
        np.sin(2 * np.pi * frequency * n * detune * t + n) / n ** 1.6 for n in (1, 2, 3, 4)
        for detune in (.9975, 1.0025))
    return total * .2 * np.clip(t / 1.1, 0, 1) * np.clip((length + 1.2 - t) / 1.2, 0, 1)


@lru_cache(maxsize=None)
def bass(frequency, length=1.2):
    t = seconds(length)
    tone = np.sin(
        2 * np.pi * frequency * t) + .42 * np.sin(4 * np.pi * frequency * t) + .14 * np.sin(6 * np.pi * frequency * t)
    return fade(tone * np.exp(-t * 2.4) * .6, .006, .06)


@lru_cache(maxsize=None)
def drum(pitch=62., length=.7, slap=.25, seed=3):
    """A big drum: the skin falls in pitch, the stick slaps."""
    t = seconds(length)
    phase = 2 * np.pi * np.cumsum(pitch * (1 + 1.5 * np.exp(-t * 34))) / RATE
    return fade(
        np.sin(phase) * np.exp(-t * 6.5) + hiss(length, 200, 2600, seed) * np.exp(-t * 55) * slap * 2, .001, .03)


@lru_cache(maxsize=None)
def wood(pitch=840., length=.12):
    """A wooden block."""
    t = seconds(length)
    return fade((np.sin(2 * np.pi * pitch * t) + .5 * np.sin(2 * np.pi * pitch * 2.42 * t)) * np.exp(-t * 62) * .6,
                .0006, .01)


@lru_cache(maxsize=None)
def shaker(length=.1, seed=5):
    t = seconds(length)
    return fade(hiss(length, 5200, 11000, seed) * np.exp(-t * 46) * np.clip(t / .008, 0, 1), .001, .01)


@lru_cache(maxsize=None)
def gong(pitch=92., length=4.):
    t, total = seconds(length), 0
    for i, ratio in enumerate((1, 1.48, 1.97, 2.63, 3.37, 4.21, 5.33, 6.62)):
        bloom = np.clip(t / (.01 + .05 * i), 0, 1)
        total = total + np.sin(2 * np.pi * pitch * ratio * t + i) * np.exp(-t * (.9 + .25 * i)) * bloom / (1 + .4 * i)
    return fade(total * .34, .003, .2)


# Noises

@lru_cache(maxsize=None)
def hiss(length, low, high, seed=SEED):
    """Even noise between two frequencies."""
    count = 1 << (int(length * RATE) - 1).bit_length()
    spectrum = np.fft.rfft(chance(seed).standard_normal(count))
    places = np.fft.rfftfreq(count, 1 / RATE)
    spectrum *= np.clip((places - low * .8) / (low * .4 + 1), 0, 1) * np.clip(
        (high * 1.25 - places) / (high * .5), 0, 1)
    sound = np.fft.irfft(spectrum, count)[:int(length * RATE)]
    return sound / (np.abs(sound).max() + 1e-9)


def whoosh(length, start, end, width=500, seed=SEED, peak=.5):
    """Noise whose pitch glides, swelling up to the peak (a share of the length) and dying away."""
    course = np.geomspace(start, end, int(length * RATE))
    carrier = np.cos(2 * np.pi * np.cumsum(course) / RATE)
    return hiss(length, 1, width, seed) * carrier * shape(length, (0, 0), (peak, 1), (1, 0)) ** 1.5


def glide(length, start, end, overtones=(1,), curve=1.):
    """A tone that slides from one pitch to another."""
    course = start * (end / start) ** (np.linspace(0, 1, int(length * RATE)) ** curve)
    phase = 2 * np.pi * np.cumsum(course) / RATE
    return sum(loudness * np.sin(phase * (n + 1)) for n, loudness in enumerate(overtones))


def crackle(length, count, low=900, high=6000, seed=SEED):
    """Many tiny breaks, denser at the start."""
    random, total = chance(seed), np.zeros(int(length * RATE))
    for _ in range(count):
        piece = hiss(.03, low, high, int(random.integers(4))) * np.exp(
            -seconds(.03) * random.uniform(120, 300)) * random.uniform(.2, 1)
        first = int(random.random() ** 1.6 * (len(total) - len(piece)))
        total[first:first + len(piece)] += piece
    return total


# The room

@lru_cache(maxsize=None)
def room(length, side):
    """The answer of a wooden hall to a clap."""
    t = seconds(length)
    tail = chance(20 + side).standard_normal(len(t)) * np.exp(-t * 6.2 / length) * np.clip(t / .012, 0, 1)
    return np.convolve(tail, np.ones(7) / 7, 'same') / np.sqrt((tail ** 2).sum())


def convolve(sound, answer):
    size = len(sound) + len(answer) - 1
    fast = 1 << (size - 1).bit_length()
    return np.fft.irfft(np.fft.rfft(sound, fast) * np.fft.rfft(answer, fast), fast)[:size]


def echo(sound, share=.2, length=1., side=0):
    """A sound in the room, its tail within a third of that length."""
    size = len(sound) + int(length * .35 * RATE)
    wet = convolve(sound, room(length, side))[:size]
    size = len(wet)
    return fade(np.pad(sound, (0, size - len(sound))) * (1 - share) + wet * share * 1.6, .001, length * .25)


def echo_in_circle(sound, share, length, side):
    """For loops: what rings on after the end is heard at the beginning."""
    answer = convolve(sound, room(length, side))
    wet, tail = answer[:len(sound)].copy(), answer[len(sound):]
    wet[:len(tail)] += tail
    return sound * (1 - share) + wet * share * 1.6


# Files

def save(sound, path, loudness=.8, bitrate=64):
    """Writes an MP3 file; a sound of two rows is stereo. Loudness is that of its highest peak."""
    path = Path(path)
    path.parent.mkdir(parents=True, exist_ok=True)
    sound = np.atleast_2d(sound)
    peak = np.abs(sound).max() or 1
    samples = (np.clip(sound.T / peak * loudness, -1, 1) * 32767).astype('<i2').tobytes()
    recording = io.BytesIO()
    with wave.open(recording, 'wb') as file:
        file.setparams((len(sound), 2, RATE, 0, 'NONE', ''))
        file.writeframes(samples)
    subprocess.run(['lame', '--quiet', '-b', str(bitrate), '-q', '5', '-',
                    str(path)],
                   input=recording.getvalue(),
                   check=True)
