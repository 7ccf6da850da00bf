"""The short sounds: taps, chimes, blows, fanfares."""
from sound.effects import EFFECTS
from sound.synth import save
from unit import Unit


def write(out, paths):
    for path in paths:
        draw, loudness = EFFECTS[path]
        save(draw(), out / path, loudness)


def units():
    paths = sorted(EFFECTS)
    return [Unit(f'effects{i}', write, (tuple(paths[i::8]),)) for i in range(8)]
