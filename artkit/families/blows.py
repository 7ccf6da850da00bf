"""The sounds that the effects of fights call for: swings, cuts, fire, thunder and the like."""
from __future__ import annotations

import numpy as np

from sound.effects import bubble, clang, run, thud
from sound.synth import bell, crackle, echo, fade, glide, hiss, mix, pluck, save, seconds, shape, whoosh
from unit import Unit

BLOWS = {}


def blow(sound):
    BLOWS[sound.__name__.rstrip('_')] = sound
    return sound


def units():
    return [Unit('blows', write_blows)]


def write_blows(out):
    for name, sound in BLOWS.items():
        save(sound(), out / f'sound/effect/{name}.mp3', .62)


@blow
def swing_light():
    return whoosh(.2, 900, 3200, 1100, 21, .4)


@blow
def swing_medium():
    return mix((whoosh(.27, 600, 2500, 1000, 22, .45), 0, 1), (whoosh(.2, 1800, 4200, 900, 23, .4), .05, .35))


@blow
def swing_heavy():
    return mix((whoosh(.38, 260, 1400, 800, 24, .55), 0, 1), (thud(64, .3), .22, .5))


@blow
def swing_thrust():
    return mix((whoosh(.2, 1200, 5200, 900, 25, .7), 0, 1), (clang(1500, .2), .12, .2))


@blow
def swing_magic():
    return echo(mix((whoosh(.45, 500, 3600, 700, 26, .6), 0, .8),
                    (run(bell, (587, 740, 880, 1175), .06, .7, .4), .08, .7)), .25, .7)


@blow
def cut():
    return echo(mix((whoosh(.16, 4800, 1300, 1800, 31, .12), 0, 1), (clang(1240, .4), .03, .5)), .12, .5)


@blow
def punch():
    return mix((thud(72, .3), 0, 1.2), (hiss(.08, 400, 3600, 32) * np.exp(-seconds(.08) * 50), 0, .8))


@blow
def claws():
    return mix(*((hiss(.16, 1800 + 300 * i, 7600, 33 + i) * shape(.16, (0, 0), (.15, 1), (1, 0)) ** 2, .045 * i, .8)
                 for i in range(3)), (thud(90, .2), .06, .5))


@blow
def fire():
    roar = hiss(.75, 90, 900, 41) * shape(.75, (0, 0), (.12, 1), (.4, .6), (1, 0))
    return mix((roar, 0, 1), (whoosh(.4, 300, 1500, 900, 42, .3), 0, .7), (crackle(.75, 40, 1200, 7000, 43), 0, .5))


@blow
def boom():
    rumble = hiss(.9, 30, 320, 44) * shape(.9, (0, 0), (.02, 1), (.3, .5), (1, 0))
    return echo(mix((thud(48, .6), 0, 1.3), (rumble, 0, 1), (crackle(.6, 36, 700, 5000, 45), .03, .5)), .2, .8)


@blow
def thunder():
    crack = hiss(.12, 900, 9000, 46) * np.exp(-seconds(.12) * 38)
    roll = hiss(.95, 35, 260, 47) * shape(.95, (0, 0), (.05, 1), (.25, .45), (.4, .7), (1, 0))
    return echo(mix((crack, 0, 1.3), (crackle(.3, 34, 2200, 9000, 48), .02, .8), (roll, .05, 1.1)), .22, .9)


@blow
def ice():
    notes = [(bell(pitch, .5, 1.4), .022 * i, .35) for i, pitch in enumerate((2637, 2093, 3136, 2349, 3520, 2793))]
    return echo(mix((crackle(.3, 26, 2600, 9500, 51), 0, .9), *notes), .2, .7)


@blow
def water():
    splash = hiss(.7, 300, 5200, 52) * shape(.7, (0, 0), (.1, 1), (.35, .45), (1, 0)) ** 1.3
    return mix((splash, 0, .9), (whoosh(.6, 240, 900, 500, 53, .35), 0, .9),
               *((bubble(420 + 130 * i, .1), .28 + .06 * i, .3) for i in range(4)))


@blow
def wind():
    return mix(*((whoosh(.6, 500 + 160 * i, 1500 - 140 * i, 420, 54 + i, .45), .09 * i, .8) for i in range(3)))


@blow
def leaves():
    return mix((whoosh(.5, 1600, 3600, 1500, 57, .4), 0, .7), (crackle(.5, 44, 2600, 8000, 58), 0, .5))


@blow
def light():
    return echo(mix((run(bell, (880, 1109, 1319, 1760), .045, .9, .5), 0, .8),
                    (whoosh(.5, 900, 5200, 900, 61, .35), 0, .5)), .28, .9)


@blow
def stars():
    return echo(run(bell, (1760, 2217, 1480, 2637, 1976, 2960), .05, .6, .5), .3, .9)


@blow
def shadow():
    growl = glide(.7, 130, 52, (1, .6, .4, .25)) * shape(.7, (0, 0), (.15, 1), (1, 0))
    return echo(mix((growl, 0, .8), (whoosh(.65, 900, 180, 500, 62, .3), 0, .8)), .3, .9)


@blow
def ringing():
    return echo(mix((bell(440, 1.1), 0, .8), (bell(660, .9), .02, .5), (thud(80, .3), 0, .4)), .3, 1)


@blow
def stone():
    return mix((thud(60, .35), 0, 1.1), (crackle(.45, 30, 300, 2600, 63), .01, 1))


@blow
def poison():
    return mix(*((bubble(180 + 70 * (i * 5 % 7), .14), .06 * i, .7) for i in range(9)),
               (hiss(.6, 2400, 7000, 64) * shape(.6, (0, 0), (.3, .3), (1, 0)), 0, .3))


@blow
def healing():
    return echo(run(pluck, (523, 659, 784, 1047, 1319), .07, 1, .6), .3, .9)


@blow
def gathering():
    return fade(mix((whoosh(.75, 200, 2600, 600, 65, .8), 0, .9), (glide(.75, 220, 660, (1, .3)) * shape(.75, (0, 0),
            (.8, .5), (1, 0)), 0, .4)), .01, .05)
