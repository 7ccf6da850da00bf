"""Amulets, rings and the settings of jewels. Every one has an outline of its own; see `items` for their field."""
import math

from draw.base import TURN
from draw.forms import (INK, RED, blend, box, fill, glint, halo, hoop, line, oval, rgb, round_box, shade, star,
                        taper, tint)
from draw.items import PAPER, WHITE, facets, pearl, tassel
from draw.lettering import text

SILVER, GOLDEN, LAMP = '#cfd8ea', '#f7c64c', '#ffe9a0'


# Amulets

BAG = [(-14, -14, 0), (14, -14, 0), (23, -5), (22, 27), (14, 32), (-14, 32), (-22, 27), (-23, -5)]


def amulet(part, color, letter, cloth=BAG):
    """A charm: a little cloth bag on a cord, with one character for what it wishes."""
    cord = [(-9, -12), (-13, -30), (0, -38), (13, -30), (9, -12)]
    part.on(lambda c: line(c, cord, 7.4, INK))
    part.on(lambda c: line(c, cord, 3, tint(GOLDEN, .15)))

    def patch(c):
        round_box(c, -11, -3, 22, 26, 3)
        c.set_source_rgb(*PAPER)
        c.fill_preserve()
        c.set_source_rgb(*rgb(GOLDEN))
        c.set_line_width(1.8)
        c.stroke()
        for x in (-17, 17):
            for y in (-4, 8, 20):
                star(c, x, y, 3.4, tint(color, .5), .9, .36)

    part.form(cloth, rgb(color), (4, 3), (2.2, 2.2), deco=patch)
    part.form([(-17, -18), (0, -15), (17, -18), (14, -9), (0, -6), (-14, -9)], rgb(GOLDEN), (2, 1.6))
    part.form(oval(0, -12, 4.4), rgb(GOLDEN), (1.4, 1.4))
    part.on(lambda c: text(c, letter, 0, 10, 19, '#8c2420', bolder=.8))


SLIP = [(-12, -14, 0), (12, -14, 0), (19, -6, 0), (19, 33, 0), (-19, 33, 0), (-19, -6, 0)]
GRAIN = [(0, -14), (15, 4), (27, 26), (18, 33), (-18, 33), (-27, 26), (-15, 4)]
FLOUR_SACK = [(-13, -13), (13, -13), (30, 8), (26, 28), (0, 34), (-26, 28), (-30, 8)]
PARCEL = [(-24, -10, 0), (24, -10, 0), (24, 32, 0), (-24, 32, 0)]
PILLOW = [(-31, -13, 0), (0, -9), (31, -13, 0), (26, 9), (31, 32, 0), (0, 28), (-31, 32, 0), (-26, 9)]
CLOTH_AMULETS = (  # colour, character, outline
    ('#d8452e', '安', BAG), ('#3f8fd8', '顺', SLIP), ('#3fa37c', '归', GRAIN),
    ('#e09a3c', '饱', FLOUR_SACK), ('#7a8ab0', '潮', PARCEL), ('#9c63dc', '梦', PILLOW))


def pendant(part, outline, color, deco=None, metal=None):
    """Something that hangs on a red cord with a tassel; with a metal it has a rim and shines."""
    part.form(hoop(0, -29, 5, 8.4), rgb(metal) if metal else RED, (1.2, 1.2), None)
    if metal:
        part.on(lambda c: halo(c, 0, 4, 44, tint(color, .5), .7))
    tassel(part, 0, 26, 15, RED if metal is None else rgb(color), 12)
    if metal:
        part.form(outline, rgb(metal), (3, 3), (2, 2))
        part.scaled(.8, lambda inner: inner.form(outline, rgb(color), (3, 3), (1.6, 1.6), ink=.4, deco=deco), 0, .8)
    else:
        part.form(outline, rgb(color), (4, 4), (2.2, 2.2), deco=deco)
    part.form(oval(0, -21, 4.6), rgb(metal or GOLDEN), (1.3, 1.3))


def lines(*courses, width=2.4, color=WHITE, alpha=.9):
    """Decoration: a round line through each course of points."""
    def draw(c):
        for course in courses:
            line(c, course, width, color, alpha)
    return draw


def flame(c):
    fill(c, [(0, -13, 0), (10, 6), (0, 17), (-10, 6)], '#ffb23c')
    fill(c, [(0, -2, 0), (5, 8), (0, 14), (-5, 8)], '#fff3c0')


def rings_of_sound(c):
    for radius, alpha in ((5, 1), (12, .85), (19, .6)):
        line(c, [(radius * math.cos(i * TURN / 12), 4 + radius * math.sin(i * TURN / 12)) for i in range(12)], 2.4,
             tint(GOLDEN, .5), alpha, True)


def bamboo_leaves(c):
    for x, y, tip in ((0, -8, (13, 6)), (0, 2, (-13, 16)), (1, 12, (12, 27))):
        taper(c, ((x, y), (tip[0] * .7, y + 2), tip), 1, 7, .5, rgb('#2f6a3c'))
    line(c, [(0, -16), (0, 30)], 2, rgb('#2f6a3c'))


def compass_needle(c):
    fill(c, [(0, -14, 0), (6, 4, 0), (-6, 4, 0)], '#e8412e')
    fill(c, [(0, 22, 0), (6, 4, 0), (-6, 4, 0)], WHITE)


def letter_seal(c):
    line(c, [(-29, -15, 0), (0, 9, 0), (29, -15, 0)], 2.4, rgb('#8a5a48'))
    c.arc(0, 7, 7.5, 0, TURN)
    c.set_source_rgb(*RED)
    c.fill()


def lamp_glow(c):
    halo(c, 0, 4, 24, LAMP, 1)
    for x in (-12, 0, 12):
        line(c, [(x * .6, -17), (x, 4), (x * .6, 25)], 1.6, rgb('#b8452e'), .8)


SHELL = [(0, -20), (13, -17), (26, -3), (27, 8, 0), (9, 28, 0), (-9, 28, 0), (-27, 8, 0), (-26, -3), (-13, -17)]
WICK = [(0, -22, 0), (13, -5), (22, 12), (0, 30), (-22, 12), (-13, -5)]
BELL = [(0, -21), (14, -14), (18, 10), (27, 24, 0), (-27, 24, 0), (-18, 10), (-14, -14)]
PEAR = [(0, -21), (10, -12), (14, 0), (25, 14), (15, 29), (-15, 29), (-25, 14), (-14, 0), (-10, -12)]
OCTAGON = [(27 * math.cos((i + .5) * TURN / 8), 4 + 27 * math.sin((i + .5) * TURN / 8), .08) for i in range(8)]
LANTERN = [(-13, -20, 0), (13, -20, 0), (28, 4), (13, 28, 0), (-13, 28, 0), (-28, 4)]
SAIL = [(-4, -22, 0), (20, -8), (29, 26, 0), (-20, 26, 0), (-13, 2)]
STONE_AMULETS = (  # outline, colour, what is on it
    (SHELL, '#f0a58c', lines(*([(x * .25, 26), (x, -18 + abs(x) * .6)] for x in (-21, -11, 0, 11, 21)))),
    (WICK, '#7a4a3a', flame),
    (oval(0, 4, 26), '#6f86b8', rings_of_sound),
    (box(-17, -20, 17, 29, 5), '#a8d07a', bamboo_leaves),
    (PEAR, '#d4ecfa', lines([(-9, 2), (-14, 13), (-8, 22)], width=4)),
    (BELL, '#d99a4a', lines([(-20, 15), (0, 18), (20, 15)], [(-14, -6), (0, -4), (14, -6)], color=rgb('#8a4a24'))))
LAMP_AMULETS = (
    (OCTAGON, '#5a6af0', lambda c: star(c, 0, 4, 24, WHITE, 1, .26)),
    (LANTERN, '#ff7a4a', lamp_glow),
    (WICK, '#3f9ff0', lines(*([(-24, y), (-12, y - 5), (0, y), (12, y + 5), (24, y)] for y in (2, 11, 20)))),
    (SAIL, '#f4e2c0', lines([(-15, 0), (18, -2)], [(-18, 13), (25, 12)], color=rgb('#c9603c'))),
    (oval(0, 4, 27), '#3fb5a0', compass_needle),
    (box(-29, -16, 29, 25, 4), '#fbeedd', letter_seal))


# Rings

def finger_ring(part, metal, stone):
    """A ring with a cut stone."""
    part.form(hoop(0, 12, 15, 22), rgb(metal), (3, 3), (2, 2))
    part.on(lambda c: taper(c, ((-18, 12), (-17, -1), (-8, -5.5)), .6, 2.6, .6, WHITE, .75))
    part.form([(-13, -8, 0), (13, -8, 0), (9, -1, 0), (-9, -1, 0)], rgb(metal), (2, 1))
    facets(part, [(-9, -33), (9, -33), (17, -23), (0, -6), (-17, -23)],
           [(-5, -28), (5, -28), (8, -23), (0, -15), (-8, -23)], rgb(stone))
    part.on(lambda c: glint(c, 12, -30, 9))


def crown_ring(part, metal, stone):
    """A rich ring: a stone between two small ones, on a wide band."""
    part.form(hoop(0, 13, 13, 22), rgb(metal), (3, 3), (2, 2))
    for side in (-1, 1):
        part.form(oval(side * 15, -8, 5.6), tint(stone, .5), (1.6, 1.6))
    part.form([(-14, -4), (0, -9), (14, -4), (10, 3), (0, 1), (-10, 3)], rgb(metal), (2, 1.4))
    facets(part, [(0, -40), (13, -32), (15, -17), (0, -6), (-15, -17), (-13, -32)],
           [(0, -31), (6, -27), (7, -19), (0, -14), (-7, -19), (-6, -27)], rgb(stone))
    part.on(lambda c: glint(c, 14, -33, 9))


def broad_band(part, color, deco=None):
    part.form(hoop(0, 2, 17, 30), rgb(color), (4, 4), (2.4, 2.4), deco=deco)


def spokes(count, color, width=2.2, slant=0.):
    """Decoration of a band: short lines across it, slanting like those of a rope."""
    def draw(c):
        for i in range(count):
            inner, outer = i * TURN / count, i * TURN / count + slant
            start, end = ((radius * math.cos(angle), 2 + radius * math.sin(angle))
                          for radius, angle in ((16, inner), (31, outer)))
            line(c, [start, end], width, rgb(color))
    return draw


def rope_ring(part):
    broad_band(part, '#c99a62', spokes(16, '#7a4a2c', slant=.42))


def bone_ring(part):
    for i in range(9):
        angle = i * TURN / 9 - TURN / 4
        part.form([(x * math.cos(angle) - y * math.sin(angle), 4 + x * math.sin(angle) + y * math.cos(angle), 0)
                   for x, y in ((20, -5), (36, 0), (20, 5))], rgb('#f4ecdc'), (1.4, 1.4))
    part.form(hoop(0, 4, 15, 24), rgb('#f4ecdc'), (3, 3), (2, 2))


def coin_ring(part):
    part.form(hoop(0, 15, 13, 20), rgb('#c98a3c'), (3, 3), (2, 2))
    part.form(oval(0, -14, 20), rgb('#e8b04a'), (3, 3), (2, 2))
    part.form(box(-6, -20, 6, -8), shade(shade('#8a5a2c')), None, None, ink=.5)


def bamboo_ring(part):
    broad_band(part, '#9cc862', spokes(5, '#4f7a34', 3.4))
    for tip in ((26, -36), (4, -40)):
        part.on(lambda c, tip=tip: taper(c, ((11, -22), (14, -34), tip), 2, 11, .5, INK))
        part.on(lambda c, tip=tip: taper(c, ((11, -23), (14, -33), tip), 1, 6.5, .5, rgb('#5fa84a')))


def shell_ring(part):
    part.form(hoop(0, 13, 15, 22), rgb('#f0a88c'), (3, 3), (2, 2))
    part.turned(0, lambda top: pearl(top, radius=15), 0, -18)


def sugar_ring(part):
    for y in (20, 11, 2, -7):
        part.form(hoop(0, y, 19, 27, .62), rgb('#f5a832'), (2, 2), (1.6, 1.6), ink=.8)
    part.on(lambda c: glint(c, 20, -20, 9))


def topped_ring(part, metal, outline, color, deco=None):
    """A ring that carries a thing of that outline."""
    part.form(hoop(0, 14, 13, 21), rgb(metal), (3, 3), (2, 2))
    part.form([(-12, -6), (12, -6), (8, 2), (-8, 2)], rgb(metal), (2, 1.4))
    part.form(outline, rgb(color), (3, 3), (2, 2), deco=deco)
    part.on(lambda c: glint(c, 15, -33, 8))


def star_outline(x, y, radius, waist=.42):
    reach = radius, radius * waist
    return [(x + reach[i % 2] * math.sin(i * TURN / 8), y - reach[i % 2] * math.cos(i * TURN / 8), 0) for i in range(8)]


def nail_ring(part):
    part.form(hoop(0, 10, 17, 25), rgb('#8f7a74'), (3, 3), (2, 2))
    part.turned(58, lambda nail: (nail.form([(-4, -14, 0), (4, -14, 0), (0, 26, 0)], rgb('#a8928a'), (1.6, 1)),
                                  nail.form(box(-11, -21, 11, -13, 3), rgb('#a8928a'), (2, 2))), 2, -16)


def whetstone_ring(part):
    topped_ring(part, SILVER, box(-22, -29, 22, -7, 3), '#7f8da8',
                lines([(-15, -12), (-3, -25)], [(0, -12), (12, -25)]))


def two_lamps_ring(part):
    for side in (-1, 1):
        part.form(hoop(side * 9, 14, 11, 18), rgb(GOLDEN), (2.4, 2.4), (1.8, 1.8))
        part.on(lambda c, side=side: halo(c, side * 14, -16, 24, '#ffb84a', .8))
        part.form([(x + side * 14, y - 16) for x, y in ((0, -15), (11, 0), (0, 13), (-11, 0))], rgb('#ff9a3c'), (2, 2),
                  (2, 2), deco=lambda c, side=side: halo(c, side * 14, -16, 11, LAMP, 1))


def watch_ring(part):
    topped_ring(part, GOLDEN, oval(0, -17, 19), '#2f2f6a',
                lines(*([(x, -27), (x, -8)] for x in (-8, 0, 8)), width=3.4, color=rgb(LAMP)))


def umbrella_ring(part):
    canopy = [(0, -40, 0), (17, -31), (27, -12, 0), (13, -16, .2), (0, -12, 0), (-13, -16, .2), (-27, -12, 0),
              (-17, -31)]
    topped_ring(part, GOLDEN, canopy, '#e8604a', lines([(0, -39), (-12, -14)], [(0, -39), (12, -14)], width=1.8))


HOUSE = [(0, -41, 0), (24, -22, 0), (16, -21, 0), (16, -5, 0), (-16, -5, 0), (-16, -21, 0), (-24, -22, 0)]
DOME = [(0, -39), (13, -32), (15, -16), (22, -7, 0), (-22, -7, 0), (-15, -16), (-13, -32)]
DROP = [(0, -41, 0), (13, -24), (10, -7), (-10, -7), (-13, -24)]
MAST = [(-3, -42, 0), (3, -42, 0), (5, -28, 0), (25, -15, 0), (5, -6, 0), (-5, -6, 0), (-25, -15, 0), (-5, -28, 0)]
ICE = [(0, -42, 0), (17, -32, 0), (17, -13, 0), (0, -4, 0), (-17, -13, 0), (-17, -32, 0)]


def spark_in_ice(c):
    halo(c, 0, -22, 15, '#ff6a3c', .9)
    star(c, 0, -22, 10, '#e8392e', 1, .3)


def topped(*looks):
    return lambda part: topped_ring(part, *looks)


PLAIN_RINGS = rope_ring, bone_ring, coin_ring, bamboo_ring, shell_ring, sugar_ring
SILVER_RINGS = (
    topped(SILVER, DROP, '#7fd0f4'), topped(SILVER, star_outline(0, -20, 23), '#8f9cff'), whetstone_ring, nail_ring,
    topped(SILVER, DOME, '#f0b43c', lines([(-17, -13), (0, -11), (17, -13)], color=rgb('#8a5224'))),
    topped(SILVER, ICE, '#cfeeff', spark_in_ice))
GOLDEN_RINGS = (
    topped(GOLDEN, oval(0, -19, 25, 16), '#4a5ae0',
           lines([(-23, -18), (-10, -24), (4, -17), (23, -22)], [(-18, -11), (-4, -17), (12, -11)])),
    topped(GOLDEN, MAST, '#ff8a4a'), umbrella_ring, two_lamps_ring, watch_ring,
    topped(GOLDEN, HOUSE, '#c9503c', lambda c: fill(c, box(-6, -19, 6, -5), LAMP)))


# Settings

def jewel_setting(part, metal, studs, color):
    """The metal round a stone, with claws; each step adds two of them, so that levels can be told apart."""
    part.form(oval(0, 0, 32), rgb(metal), (4, 4), (2.4, 2.4))
    claws = 4 + 2 * studs
    for i in range(claws):
        angle = TURN * (i + .5) / claws
        x, y = 31 * math.cos(angle), 31 * math.sin(angle)
        part.form(oval(x, y, 6.4), rgb(metal), (1.8, 1.8))
        part.form(oval(x, y, 3), tint(color, .35), (1, 1), None, ink=.3)
    part.form(oval(0, 0, 26), blend(shade(shade(color)), INK, .25), None, None, ink=.5)
