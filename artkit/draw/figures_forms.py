"""What people are made of: their colours, the outline round every part, and small forms that many parts share.

Figures stand with their feet at 0, 0 and look to the right; up is negative. A grown-up is 250 units high, the head is
98 of them; the chin lies at -142, the shoulders at -131, the hips at -86.
"""
from __future__ import annotations

import math

import cairo

from draw import forms
from draw.forms import (blend, curve, fill, gradient_down, halo, line, oval, path, rgb, round_box, shade, taper, tint,
                        waves)

__all__ = ['blend', 'curve', 'fill', 'gradient_down', 'halo', 'line', 'oval', 'path', 'rgb', 'round_box', 'shade',
           'taper', 'tint', 'waves']

INK, GOLD, RED, JADE, PAPER = (rgb(color) for color in ('#2a1a24', '#f5c451', '#d8452e', '#3fa37c', '#f4e7cc'))
NIGHT, BLUE, STEEL, BRASS = (rgb(color) for color in ('#141a3c', '#2b3a7a', '#b9c6dc', '#d9a24a'))
LEATHER, DARK_LEATHER, LIGHT_WOOD, DARK_WOOD = (rgb(color) for color in ('#7b4a34', '#6b4130', '#8a5638', '#6a4030'))
QUALITY = {name: rgb(color) for name, color in
           {'C': '#c9ced8', 'B': '#4fb98d', 'A': '#4b8fe0', 'S': '#a06be0', 'SS': '#f5c451'}.items()}
RANK = {'C': 0, 'B': 1, 'A': 2, 'S': 3, 'SS': 4}
SKIN = [(rgb(skin), rgb(shadow)) for skin, shadow in
        (('#fde0c6', '#f0ab92'), ('#f6caa6', '#dd957a'), ('#e0a87c', '#ba7558'), ('#b27a55', '#85523f'))]
METAL = [rgb(color) for color in ('#8fa0c4', '#8fa0c4', '#6f8fd8', '#8f78d8', '#efc35e')]  # armour, by rank

_outline = 3.0


def set_outline(width):
    """The outline of all that is drawn from now on, in units. 3 suits a figure 250 pixels high, 1.2 a half figure."""
    global _outline
    _outline = width


def outline_width():
    return _outline


class Chance:
    """A small generator that any language can repeat bit for bit; the key keeps one choice from moving the others."""

    def __init__(self, seed, key=''):
        value = 2166136261
        for byte in f'{seed}/{key}'.encode():
            value = ((value ^ byte) * 16777619) & 0xffffffff
        value ^= value >> 15
        value = value * 2246822519 & 0xffffffff
        self.state = (value ^ (value >> 13)) or 1

    def random(self):
        state = self.state
        state ^= state << 13 & 0xffffffff
        state ^= state >> 17
        state ^= state << 5 & 0xffffffff
        self.state = state
        return state / 4294967296

    def uniform(self, first, last):
        return first + (last - first) * self.random()

    def choice(self, things):
        return things[int(self.random() * len(things))]


class Look:
    """What the clothes, hats and things of one person have in common: colours, build, and the trim of the rank."""

    def __init__(self, colors, rank, build=1.0, skin=0):
        self.main, self.inner, self.accent = colors
        self.rank, self.build, self.skin = rank, build, SKIN[skin]
        self.trim = (None, self.inner, self.inner, GOLD, GOLD)[rank]
        self.gilt = GOLD if rank >= 2 else None  # a thin line of gold, for those who have earned it
        self.gilding = GOLD if rank >= 2 else BRASS
        self.fitting = GOLD if rank >= 3 else BRASS
        self.metal = METAL[rank]
        self.edge = LEATHER if rank < 2 else GOLD
        self.hem = (  # (distance from the hem, width, colour)
            [],
            [(4, 3.4, self.trim)],
            [(4.5, 5, self.trim), (8.2, 1.3, GOLD)],
            [(4.5, 5, shade(self.main, .8)), (8.2, 1.3, GOLD)],
            [(6, 9, shade(self.main, .9)), (11.6, 1.6, GOLD), (1.6, 1.8, GOLD)])[rank]


class Part(forms.Part):
    """A part of a figure: its outline follows the size of the figure."""

    def __init__(self):
        super().__init__()
        self.last = []

    def atop(self, draw):
        """Shadows that only fall on what is there."""
        self.last.append(draw)

    def outlines(self):
        return [step[0] for step in self.steps if not callable(step)]

    def draw(self, c):
        if not self.last:
            super().draw(c, _outline)
            return
        c.push_group()
        super().draw(c, _outline)
        c.set_operator(cairo.OPERATOR_ATOP)
        for draw in self.last:
            c.save()
            draw(c)
            c.restore()
        c.pop_group_to_source()
        c.paint()


def fill_box(c, x, y, width, height, color, alpha=1.0):
    c.rectangle(x, y, width, height)
    c.set_source_rgba(*color, alpha)
    c.fill()


def star(c, x, y, radius, color, alpha=1.0, waist=.22, points=4):
    c.new_path()
    for index in range(2 * points):
        reach, angle = radius if index % 2 == 0 else radius * waist, math.pi * index / points - math.pi / 2
        c.line_to(x + math.cos(angle) * reach, y + math.sin(angle) * reach)
    c.close_path()
    c.set_source_rgba(*color, alpha)
    c.fill()


def registry():
    """A table of drawings and the decorator that fills it: by the function's name, or by the names that it is given."""
    table = {}

    def register(*names):
        if callable(names[0]):
            table[names[0].__name__.rstrip('_')] = names[0]
            return names[0]

        def named(draw):
            table.update((name, draw) for name in names)
            return draw
        return named
    return table, register
