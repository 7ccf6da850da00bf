"""The pieces of music, each a loop without a seam."""
from sound import music
from sound.synth import save
from unit import Unit

PIECES = {'sound/bg/main_bg.mp3': 'calm', 'sound/bg/weituo.mp3': 'walking', 'sound/bg/battle_bgm2.mp3': 'battle',
          'sound/bg/battle_bgm3.mp3': 'duel', 'gamesound/main.mp3': 'signet'}


def piece(out, path, name):
    save(getattr(music, name)(), out / path, .72, 112)


def units():
    return [Unit(name, piece, (path, name)) for path, name in PIECES.items()]
