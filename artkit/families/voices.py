"""The murmurs of the cards, of the guide and of the shopkeepers."""
import json
from pathlib import Path

import cast
from sound import voices
from sound.synth import save
from unit import Unit

CARDS = '../data/cards.json'  # tells the name of each card's voice
GUIDE, KILN_MASTER, HEALER, DESSERT_COOK = 13102, 13016, 13002, 11005
GUIDE_REMARKS = [n for n in range(1, 64) if n != 5]
MODULES = {'lornedale_fj': KILN_MASTER, 'tevani_shop': GUIDE, 'tianpin': DESSERT_COOK, 'vexa_cs': HEALER}
BITRATE = 48


def looks(card):
    who = cast.choices(cast.cards()[card]['look'])
    return who['sex'], who['age'], who['build'], card


def card_voices(out, names):
    for card, name, awakens in names:
        save(voices.greeting(*looks(card)), out / f'sound/card/{name}.mp3', .7, BITRATE)
        if awakens:
            save(voices.awakening(*looks(card)), out / f'sound/card/{name}_jx.mp3', .75, BITRATE)


def guide(out, numbers):
    pitch, size, _ = voices.voice_of(*looks(GUIDE))
    for number in numbers:
        save(voices.saying(pitch * 1.12, size, number, 2 + number % 2), out / f'sound/guide/tevani_{number}.mp3', .65,
             BITRATE)


def shopkeepers(out):
    for name, card in MODULES.items():
        save(voices.greeting(*looks(card)), out / f'sound/module/{name}.mp3', .7, BITRATE)


def units():
    cards = json.loads((Path(__file__).resolve().parent.parent / CARDS).read_text(encoding='utf-8'))
    names = [(card['id'], card['voice'], card['quality'] == 4 or bool(card.get('z_cardres'))) for card in cards
             if card.get('voice')]
    return ([Unit(f'cards{i}', card_voices, (tuple(names[i::4]),), cast.FILES) for i in range(4)]
            + [Unit(f'guide{i}', guide, (tuple(GUIDE_REMARKS[i::3]),), cast.FILES) for i in range(3)]
            + [Unit('shopkeepers', shopkeepers, (), cast.FILES)])
