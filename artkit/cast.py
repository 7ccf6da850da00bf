"""Who the cards are: every card's looks, its body's name and its other forms."""
from __future__ import annotations

from functools import lru_cache
from pathlib import Path

from draw import figures

HERE = Path(__file__).parent
FILES = ('cast.tsv', 'bodies.tsv', 'forms.tsv')


def table(name):
    """The rows of a list as dictionaries."""
    lines = (HERE / name).read_text(encoding='utf-8').splitlines()
    heads = lines[0].split('\t')
    return [dict(zip(heads, line.split('\t'))) for line in lines[1:] if line]


def choices(text):
    """`trade=cook gear=none` as the choices that a person is made of."""
    chosen = dict(entry.split('=') for entry in text.split())
    chosen = {name: None if value == 'none' else value for name, value in chosen.items()}
    if 'skin' in chosen:
        chosen['skin'] = int(chosen['skin'])
    return chosen


@lru_cache(None)
def cards():
    """Card id -> its row of the cast."""
    return {int(row['id']): row for row in table('cast.tsv')}


@lru_cache(None)
def body_names():
    """Card id -> the name of its body."""
    return {int(row['id']): row['body'] for row in table('bodies.tsv')}


@lru_cache(None)
def bodies():
    """Body name -> (card id, changes to the card's looks), one entry for every body that is drawn."""
    forms = {row['body']: (int(row['card']), row['changes']) for row in table('forms.tsv')}
    own = {}
    for card, body in body_names().items():
        if body not in forms:
            own.setdefault(body, (card, ''))
    return {**own, **forms}


def person(card, changes=''):
    """The person of a card, as the figures draw him or her."""
    row = cards()[card]
    looks = {**choices(row['look']), **choices(changes)}
    return figures.person(card, row['quality'], **looks)
