"""Voices: short murmurs without words. Each person has a pitch of his own and says two tones in his own manner."""
import numpy as np

from sound.synth import RATE, bell, chance, echo, hiss, mix

# The first three resonances of a mouth that says a, o, e, i, u, and m with closed lips
VOWELS = {
    'a': (800, 1250, 2700), 'o': (500, 880, 2500), 'e': (500, 1750, 2500), 'i': (320, 2250, 3000),
    'u': (340, 760, 2300), 'm': (260, 1050, 2200)}
WIDTHS = 90, 130, 220


def resonance(vowel, size, frequencies):
    """How loud each overtone leaves the mouth; size: 1 for a tall man, more for smaller people."""
    total = 0
    for i, (peak, width) in enumerate(zip(VOWELS[vowel], WIDTHS)):
        total = total + (1, .55, .28)[i] / (1 + ((frequencies - peak * size) / (width * 1.4)) ** 2)
    return total + .015


def syllable(pitches, vowels, length, size, breath=.05, tremble=0., seed=1):
    """One tone of a voice: the pitch runs through `pitches`, the mouth from one vowel to the next."""
    count = int(length * RATE)
    t = np.arange(count) / RATE
    places = np.linspace(0, 1, len(pitches))
    course = np.interp(t / length, places,
                       pitches) * (1 + .006 * np.sin(2 * np.pi * 5.4 * t) + tremble * np.sin(2 * np.pi * 7.3 * t))
    phase = 2 * np.pi * np.cumsum(course) / RATE
    share = np.clip((t / length - .2) / .5, 0, 1)
    middle = float(np.mean(pitches))
    total = np.zeros(count)
    for n in range(1, int(5200 / middle) + 1):
        first, second = resonance(vowels[0], size, n * middle), resonance(vowels[-1], size, n * middle)
        total += np.sin(n * phase) * (first + (second - first) * share) / n ** .55
    level = np.clip(t / .035, 0, 1) * np.clip((length - t) / .08, 0, 1) ** 1.3
    return (total / np.abs(total).max() + hiss(.6, 900, 4200, seed)[:count] * breath) * level if count <= int(
        .6 * RATE) else total / np.abs(total).max() * level


def voice_of(sex, age, build, seed):
    """Pitch in hertz, size of the mouth and tremble of a person."""
    random = chance(seed)
    pitch = {'child': 330, 'f': 222, 'm': 122}['child' if age == 'child' else sex] * 2 ** random.uniform(-.22, .22)
    pitch *= {'stout': .9, 'broad': .93, 'slim': 1.05}.get(build, 1) * (.94 if age == 'old' else 1)
    size = {'child': 1.32, 'f': 1.16, 'm': 1.}['child' if age == 'child' else sex]
    return pitch, size, .014 if age == 'old' else 0.


MANNERS = (((1, 1.12), (1.26, 1.1)), ((1.25, 1.2), (1, .92)), ((1, 1), (1.5, 1.42)), ((1.12, 1.3), (1.3, 1.05)),
           ((1.33, 1.2), (1.12, 1.3)), ((1, .94), (1.12, 1.2)))
MOUTHS = ('me', 'oa'), ('ma', 'ei'), ('uo', 'a'), ('ei', 'ao'), ('mo', 'mu'), ('a', 'ou'), ('mi', 'ea')


def greeting(sex, age, build, seed):
    """Two tones."""
    pitch, size, tremble = voice_of(sex, age, build, seed)
    random = chance(seed + 1)
    manner, mouths = MANNERS[random.integers(len(MANNERS))], MOUTHS[random.integers(len(MOUTHS))]
    first, second = random.uniform(.14, .22), random.uniform(.24, .36)
    return echo(
        mix((syllable([pitch * p for p in manner[0]], mouths[0], first, size, .05, tremble, seed % 9), 0, .85),
            (syllable([pitch * p for p in manner[1]], mouths[1], second, size, .05, tremble,
                      seed % 7), first + random.uniform(.02, .06), 1)), .1, .5)


def awakening(sex, age, build, seed):
    """The same person calls out, and a light goes on."""
    pitch, size, tremble = voice_of(sex, age, build, seed)
    call = mix((syllable([pitch * 1.2, pitch * 1.35], 'ma', .16, size, .06, tremble), 0, .8),
               (syllable([pitch * 1.5, pitch * 2, pitch * 1.88], 'aa', .55, size, .08, tremble), .17, 1))
    return echo(mix((call, 0, 1), *((bell(587.33 * 2 ** (i / 3), .9), .2 + .07 * i, .14) for i in range(4))), .24, 1)


def saying(pitch, size, seed, syllables=2):
    """A remark of the guide: its melody is made from its number, so that each one is known again."""
    random = chance(seed)
    tones = (1, 1.125, 1.25, 1.5, 1.667)
    parts, start = [], 0.
    for i in range(syllables):
        here, there = (pitch * tones[random.integers(len(tones))] for _ in range(2))
        length = random.uniform(.13, .2) if i < syllables - 1 else random.uniform(.24, .34)
        parts.append((syllable([here, (here + there) / 2, there * .98], MOUTHS[random.integers(len(MOUTHS))][i % 2],
                               length, size, .05), start, 1))
        start += length + .025
    return echo(mix(*parts), .1, .5)
