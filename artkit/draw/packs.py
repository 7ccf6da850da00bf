"""Bags, boxes, tokens, materials and signs of money; see `items` for their field."""
import math

from draw.base import TURN
from draw.forms import (GOLD, INK, RED, box, fill, glint, gradient_down, halo, hoop, line, oval, rgb, round_box, shade,
                        star, taper, tint)
from draw.items import BRONZE, PAPER, SILVER, WHITE, coin, scroll, tassel, waves
from draw.lettering import text


def letter_on(part, letter, x, y, size, color):
    """A cut character on a thing."""
    part.on(lambda c: text(c, letter, x, y, size, color, bolder=size * .04))


def coins(part, color, places, radius=12):
    """A heap of coins that lie flat; the last ones lie above."""
    for x, y in places:
        part.form([(x - radius, y, 0), (x + radius, y, 0), (x + radius, y + 4), (x, y + radius * .55 + 4),
                   (x - radius, y + 4)],
                  shade(color, .8), None, None)
        part.form(oval(x, y, radius, radius * .55), rgb(color), (1.8, 1.6), (1.4, 1.2))
        part.on(lambda c, x=x, y=y: fill(c, [(x - 3, y, 0), (x, y - 2, 0), (x + 3, y, 0), (x, y + 2, 0)],
                                         shade(shade(color))))


FEW = (-14, 14), (14, 15), (0, 2)
HEAP = (-24, 20), (0, 24), (24, 20), (-14, 10), (13, 10), (0, 14), (-2, 0), (-12, -2), (10, -3), (0, -10)


def sack(part, color, mark=None, mark_color='#f6e6c4', spill=None):
    """A tied bag; mark: a character on its patch; spill: colour of coins that lie before it."""

    def detail(c):
        for x in (-16, 16):
            taper(c, ((x * .4, -12), (x, 0), (x * 1.2, 16)), 1.4, 2, .3, shade(color), .9)

    part.form([(-12, -13), (-33, 8), (-29, 28), (-14, 33), (14, 33), (29, 28), (33, 8), (12, -13)], rgb(color),
              (6, 4), (2.6, 2.4), deco=detail)
    part.form([(-15, -30), (-6, -26), (0, -32), (7, -26), (16, -30), (10, -13), (-10, -13)], tint(color, .15), (2.4, 2))
    part.form([(-13, -17), (0, -13), (13, -17), (13, -10), (0, -6), (-13, -10)], GOLD, (2, 1.4))
    if mark:
        part.form(oval(0, 12, 12.5), rgb(mark_color), (2.4, 2.4), ink=.6)
        letter_on(part, mark, 0, 12, 18, '#8c2420')
    else:
        part.on(lambda c: star(c, 0, 12, 13, tint(GOLD, .2), 1, .32))
    if spill:
        coins(part, spill, ((-22, 28), (22, 29), (3, 33)), 9)


def open_chest(part, wood, metal, content=None):
    """A chest with its lid up; content: colour of the coins in it."""
    part.form([(-30, -12, 0), (-26, -31), (26, -31), (30, -12, 0)], shade(wood, .4), (4, 3), (2, 2))
    part.form([(-30, -12, 0), (30, -12, 0), (30, 2, 0), (-30, 2, 0)], rgb('#3a1c22'), None, None)
    if content:
        part.on(lambda c: halo(c, 0, -8, 34, tint(content, .4), .8))
        coins(part, content, ((-18, -4), (18, -4), (-6, -10), (8, -9), (0, -2)), 10)
    part.form([(-32, 0, 0), (32, 0, 0), (29, 31, 0), (-29, 31, 0)], rgb(wood), (5, 3), (2, 2),
              deco=lambda c: line(c, [(-33, 16), (33, 16)], 1.6, shade(shade(wood)), .7))
    for x in (-21, 21):
        part.form([(x - 5, 0, 0), (x + 5, 0, 0), (x + 5, 31, 0), (x - 5, 31, 0)], rgb(metal), (2.4, 1), ink=0)
    part.form(box(-34, -3, 34, 4, 2), rgb(metal), (3, 2))
    part.form([(-8, 0, 0), (8, 0, 0), (8, 11), (0, 17), (-8, 11)], rgb(metal), (2.4, 2.4))


def closed_chest(part, wood, metal, gem=None):
    part.form([(-31, -4, 0), (31, -4, 0), (29, 28, 0), (-29, 28, 0)], rgb(wood), (5, 3), (2, 2),
              deco=lambda c: line(c, [(-32, 12), (32, 12)], 1.6, shade(shade(wood)), .7))
    part.form([(-33, -4, 0), (-31, -20), (-20, -28), (20, -28), (31, -20), (33, -4, 0)], tint(wood, .08), (5, 3),
              (2.4, 2.4), deco=lambda c: line(c, [(-34, -15), (34, -15)], 1.6, shade(shade(wood)), .7))
    for x in (-21, 21):
        part.form([(x - 5, -28, 0), (x + 5, -28, 0), (x + 5, 28, 0), (x - 5, 28, 0)], rgb(metal), (2.4, 1), ink=0)
    part.form(box(-34, -7, 34, 0, 2), rgb(metal), (3, 2))
    part.form([(-9, -10, 0), (9, -10, 0), (9, 5), (0, 12), (-9, 5)], rgb(metal), (2.4, 2.4))
    if gem:
        part.form(oval(0, -1, 5), rgb(gem), (1.4, 1.4), ink=.5)
    else:

        def detail(c):
            fill(c, oval(0, -2, 2.9), INK)
            line(c, [(0, -1), (0, 5)], 2.6, INK)

        part.on(detail)
    part.on(lambda c: glint(c, -21, -22, 6))


def gift(part, color, ribbon='#f7c64c'):
    """A box with a bow."""
    part.form([(-28, -4, 0), (28, -4, 0), (26, 32, 0), (-26, 32, 0)], rgb(color), (5, 3), (2, 2))
    part.form(box(-6, -4, 6, 32), rgb(ribbon), (2.4, 0), ink=0)
    part.form(box(-32, -14, 32, -1, 3), tint(color, .12), (4, 3), (2, 2))
    part.form(box(-7, -14, 7, -1), rgb(ribbon), (2.4, 1), ink=0)
    for side in (-1, 1):
        part.form([(0, -15, 0), (side * 8, -34), (side * 25, -35), (side * 24, -20), (side * 12, -14)], rgb(ribbon),
                  (2.4, 2.4), (1.6, 1.6),
                  deco=lambda c, side=side: fill(c,
                                                 [(side * 5, -18), (side * 12, -28), (side * 18, -27),
                                                  (side * 14, -20)], shade(ribbon), .8))
    part.form(oval(0, -17, 6), rgb(ribbon), (1.6, 1.6))
    part.on(lambda c: glint(c, -20, -8, 6))


def casket(part, color, mark, metal='#f7c64c'):
    """A flat lidded box with a character on its front."""
    part.form([(-33, -2, 0), (33, -2, 0), (31, 29, 0), (-31, 29, 0)], rgb(color), (5, 3), (2, 2))
    part.form([(-35, -4, 0), (-27, -21, 0), (27, -21, 0), (35, -4, 0), (35, 3, 0), (-35, 3, 0)], tint(color, .14),
              (5, 3), (2.4, 2),
              deco=lambda c: line(c, [(-36, -4), (36, -4)], 1.8, rgb(metal)))
    for x in (-30, 30):
        part.form([(x - 4, 21, 0), (x + 4, 21, 0), (x + 4, 32, 0), (x - 4, 32, 0)], rgb(metal), (1.4, 1), ink=.7)
    part.form(oval(0, 12, 13), tint(metal, .3), (2.4, 2.4))
    letter_on(part, mark, 0, 12, 18, '#6a2018')


def food_box(part):
    """Three tiers of lacquer with a handle."""
    def handle(c):
        for width, color in ((8, INK), (4, rgb('#a8623a'))):
            line(c, [(-27, 6), (-26, -34, 0), (26, -34, 0), (27, 6)], width, color)

    part.on(handle)
    for y in (22, 6, -10):
        part.form(box(-28, y - 8, 28, y + 8, 3), rgb('#b8342a'), (4, 3), (2, 1.6))
        part.on(lambda c, y=y: line(c, [(-24, y), (24, y)], 1.6, GOLD, .9))
    part.form([(-30, -18, 0), (-20, -27), (20, -27), (30, -18, 0)], rgb('#8c2420'), (3, 2))
    part.form(oval(0, 6, 9), GOLD, (2, 2))
    letter_on(part, '食', 0, 6, 13, '#6a2018')


def flask(part, color, sign=None, cork='#b0683c'):
    """A round flask with a glowing essence."""
    part.on(lambda c: halo(c, 0, 8, 42, tint(color, .4), .8))

    def essence(c):
        c.rectangle(-30, 2, 60, 40)
        c.set_source(gradient_down(2, 34, (0, tint(color, .35)), (1, shade(color, .7))))
        c.fill()
        line(c, [(-26, 3), (0, 6), (26, 3)], 2, WHITE, .7)
        if sign:
            sign(c)
        for x, y, radius in ((-15, 12, 2.2), (15, 22, 2.6), (12, 10, 1.8), (-13, 25, 1.8)):
            fill(c, oval(x, y, radius), WHITE, .8)

    part.form([(-7, -25, 0), (7, -25, 0), (7, -12), (22, 0), (26, 15), (17, 30), (0, 34), (-17, 30), (-26, 15),
               (-22, 0), (-7, -12)],
              rgb('#bfe0f6'), (3, 3), (2.4, 2.4), deco=essence)
    part.form(box(-10, -28, 10, -21, 2), GOLD, (2, 1.6))
    part.form([(-6, -38), (6, -38), (7, -28, 0), (-7, -28, 0)], rgb(cork), (2, 1))
    part.on(lambda c: taper(c, ((-19, 14), (-18, 2), (-9, -6)), .8, 4, .8, WHITE, .9))


def ring_sign(c):
    for width, color in ((6, INK), (3, GOLD)):
        c.new_path()
        c.arc(0, 18, 7.5, 0, TURN)
        c.set_source_rgb(*color)
        c.set_line_width(width)
        c.stroke()
    star(c, 0, 9, 6, WHITE, 1, .3)


def charm_sign(c):
    round_box(c, -6, 9, 12, 16, 3)
    c.set_source_rgb(*INK)
    c.fill()
    round_box(c, -4.4, 10.6, 8.8, 12.8, 2)
    c.set_source_rgb(*RED)
    c.fill()
    round_box(c, -2, 13, 4, 8, .8)
    c.set_source_rgb(*rgb('#ffe6b0'))
    c.fill()


def soul(part, color='#5aa8ff', x=0, y=0, size=1.0):
    """A soul flame with two eyes of light."""

    def at(*points):
        return [(x + p[0] * size, y + p[1] * size) + tuple(p[2:]) for p in points]

    part.on(lambda c: halo(c, x, y + 4 * size, 44 * size, tint(color, .3), .9))

    def detail(c):
        fill(c, at((2, -12), (14, 4), (10, 22), (0, 26), (-11, 22), (-14, 8)), tint(color, .75), .95)

    part.form(at((2, -40, 0), (10, -24), (24, -12), (26, 10), (14, 28), (0, 32), (-14, 28), (-26, 10), (-20, -8),
                 (-12, -14, 0), (-10, -4), (-4, -22)), rgb(color), (5, 4), (2.4, 2.4), deco=detail)

    def detail2(c):
        for side in (-1, 1):
            fill(c, oval(x + side * 6 * size, y + 9 * size, 2.8 * size, 4.4 * size), '#1d2a5c')

    part.on(detail2)


def soul_orb(part):
    """A flame in a ball of glass on a stand."""
    part.form([(-20, 24, 0), (20, 24, 0), (27, 36, 0), (-27, 36, 0)], GOLD, (3, 2))
    part.on(lambda c: halo(c, 0, -2, 44, '#7fc0ff', .8))
    part.form(oval(0, -3, 29), rgb('#27407f'), (5, 5), (2.6, 2.6), deco=lambda c: halo(c, 0, 2, 26, '#5aa8ff', 1))
    soul(part, '#6fc0ff', 0, 0, .55)
    part.on(lambda c: taper(c, ((-22, -4), (-19, -19), (-7, -25)), 1, 5, 1, WHITE, .9))


def medal(part, metal, ribbon, letter=None, sign_color='#6a2018'):
    """A medal on a ribbon."""
    for side in (-1, 1):
        part.form([(side * 3, 0, 0), (side * 16, -34, 0), (side * 28, -28, 0), (side * 16, 6, 0)], rgb(ribbon),
                  (2.4, 2),
                  deco=lambda c, side=side: line(c, [(side * 22, -33), (side * 10, 4)], 2.4, tint(ribbon, .6)))
    rim = [((23 + (2 if i % 2 else 0)) * math.cos(i * TURN / 20),
            11 + (23 + (2 if i % 2 else 0)) * math.sin(i * TURN / 20)) for i in range(20)]
    part.form(rim, rgb(metal), (4, 4), (2.4, 2.4))
    part.form(oval(0, 11, 16), tint(metal, .2), (2.4, 2.4), ink=.4)
    if letter:
        letter_on(part, letter, 0, 11, 24, sign_color)
    else:

        def detail(c):
            star(c, 0, 11, 15, shade(shade(metal)), 1, .34)
            star(c, -.8, 10, 12, tint(metal, .8), 1, .34)

        part.on(detail)
    part.on(lambda c: glint(c, -14, -3, 7))


def crest_coin(part, metal, sign):
    """A thick coin; sign(context) draws its picture round 0, 0."""
    part.form(oval(2.4, 4, 31), shade(metal, .9), None, None)
    part.form(oval(0, 0, 31), rgb(metal), (3, 3), (2.4, 2.4))
    part.form(oval(0, 0, 24), tint(metal, .12), (2.4, 2.4), None, ink=.3)
    part.on(sign)

    def detail(c):
        taper(c, ((-27, -3), (-24, -20), (-4, -27)), .8, 3.6, .8, WHITE, .85)
        glint(c, 21, -20, 8)

    part.on(detail)


def house_crest(c):
    """Two lamps under one roof."""
    fill(c, [(-18, -3, 0), (0, -17, 0), (18, -3, 0), (15, 1, 0), (0, -10, 0), (-15, 1, 0)], '#5a2a18')
    for side in (-1, 1):
        fill(c, oval(side * 7, 6, 5.4, 7), '#a8341e')
        fill(c, oval(side * 7, 5, 2.4, 3.6), '#ffe9a0')


def peak(c):
    fill(c, [(-19, 13, 0), (-6, -9, 0), (-1, -2, 0), (7, -16, 0), (19, 13, 0)], '#2f5a78')
    fill(c, [(7, -16, 0), (12, -5, 0), (8, -7, 0), (4, -4, 0), (2, -7, 0)], WHITE)


def token(part, letter, color='#a8342a', metal='#f0b544', cord='#e2492f'):
    """A hanging tablet with one character."""
    for width, ink in ((5.4, INK), (2.6, rgb(cord))):
        part.on(lambda c, width=width, ink=ink: line(c, [(0, -27), (-9, -37), (0, -42), (9, -37), (0, -27)], width,
                                                     ink))
    tassel(part, 0, 34, 9, rgb(cord), 11)
    part.form([(-14, -29, 0), (14, -29, 0), (23, -19, 0), (23, 24, 0), (15, 33, 0), (-15, 33, 0), (-23, 24, 0),
               (-23, -19, 0)], rgb(metal), (4, 3),
              (2.4, 2.4))
    part.form([(-10, -21, 0), (10, -21, 0), (16, -14, 0), (16, 19, 0), (10, 26, 0), (-10, 26, 0), (-16, 19, 0),
               (-16, -14, 0)], rgb(color), (2.4, 3),
              None, ink=.5)
    letter_on(part, letter, 0, 3, 27, '#ffe9b4')


def plaque(part, letter='愿'):
    """A wooden prayer tablet with a little roof."""
    for width, ink in ((5.4, INK), (2.6, RED)):
        part.on(lambda c, width=width, ink=ink: line(c, [(-6, -26), (-8, -38), (8, -38), (6, -26)], width, ink))

    def detail(c):
        for y in (-8, 4, 16, 25):
            line(c, [(-26, y), (0, y + 2), (26, y - 1)], 1, shade('#e0b070'), .6)

    part.form([(-25, -12, 0), (0, -30, 0), (25, -12, 0), (23, 30, 0), (-23, 30, 0)], rgb('#e0b070'), (4, 3),
              (2.2, 2.2), deco=detail)
    part.form([(-31, -8, 0), (0, -32, 0), (31, -8, 0), (27, -3, 0), (0, -23, 0), (-27, -3, 0)], rgb('#a8442c'),
              (2.4, 2))
    letter_on(part, letter, 0, 8, 28, '#7a2a18')


def ore(part):
    def detail(c):
        for points in (((-28, -2, 0), (-8, 4, 0), (-18, 32, 0)), ((-8, 4, 0), (12, -26, 0)), ((-8, 4, 0), (34, 18, 0))):
            line(c, points, 1.8, shade(shade('#6a6f9a')), .8)

    part.form([(-33, 20), (-28, -2, 0), (-10, -24, 0), (12, -26, 0), (30, -6, 0), (34, 18), (16, 32), (-18, 32)],
              rgb('#6a6f9a'), (6, 5), (2.6, 2.6), deco=detail)
    for x, y, size in ((-12, 14, 8), (15, -8, 10), (16, 18, 7), (-4, -12, 6)):
        part.form([(x, y - size, 0), (x + size * .7, y, 0), (x, y + size, 0), (x - size * .7, y, 0)], rgb('#ffb04a'),
                  (2, 2), (1.4, 1.4), ink=.5)
    part.on(lambda c: glint(c, 15, -12, 8))


def iron(part):
    """Three bars of rare metal."""
    for x, y in ((-14, 14), (14, 14), (0, -8)):
        part.form([(x - 20, y + 12, 0), (x - 14, y - 8, 0), (x + 14, y - 8, 0), (x + 20, y + 12, 0)], rgb('#7f93c4'),
                  (4, 4), (2.2, 2))
        part.form([(x - 14, y - 8, 0), (x - 10, y - 13, 0), (x + 10, y - 13, 0), (x + 14, y - 8, 0)], rgb('#c3d2f4'),
                  None, None, ink=.6)
        part.on(lambda c, x=x, y=y: star(c, x, y + 3, 6, rgb('#2f3f74'), 1, .34))
    part.on(lambda c: glint(c, 8, -18, 8))


def firework_tube(part):
    """A launcher for loud words."""

    def upright(part):
        def detail(c):
            for y in (-12, 24):
                line(c, [(-12, y), (12, y)], 3.4, GOLD)

        part.form(box(-11, -20, 11, 34, 3), rgb('#c9403a'), (5, 0), (2.4, 0), deco=detail)
        part.form(oval(0, -20, 11, 4.4), rgb('#3a1c22'), None, None, ink=.7)

    part.turned(34, upright)
    for x, y, radius, color in ((22, -28, 12, '#ffd662'), (32, -12, 7, '#ff8a4a'), (6, -36, 7, '#7fd0f4')):
        def detail2(c, x=x, y=y, radius=radius, color=color):
            halo(c, x, y, radius * 1.8, color, .8)
            star(c, x, y, radius, tint(color, .4), 1, .26)

        part.on(detail2)
    letter_on(part, '弹', -6, 9, 17, '#fff3d6')


def red_packet(part, letter='福'):
    def upright(part):
        part.form(box(-22, -33, 22, 34, 4), rgb('#d8392e'), (4, 4), (2.2, 2.2))
        part.form([(-22, -33, 0), (22, -33, 0), (20, -16), (0, -8), (-20, -16)], rgb('#ee5a48'), (0, 3), None, ink=0,
                  thin=.6)
        part.form(oval(0, 3, 13), GOLD, (2.4, 2.4))
        letter_on(part, letter, 0, 3, 19, '#a8281e')

    part.turned(10, upright)
    part.on(lambda c: glint(c, -16, -24, 7))


def bundle(part, papers=('#5d8fd8', '#e0a23c', '#d8452e')):
    """Three scrolls tied together."""
    for y, color in zip((19, 0, -18), papers):
        part.form(box(-30, y - 9, 30, y + 9, 4), rgb('#f4e7cc'), (2, 4), (1.4, 2))
        for x in (-30, 30):
            part.form(oval(x, y, 4, 9), GOLD, (1.4, 2))
        part.form(box(-17, y - 10, -7, y + 10), rgb(color), (0, 4), ink=.4)
    part.form(box(6, -30, 14, 31, 2), RED, (2, 1))
    part.form(oval(10, 0, 7), GOLD, (1.8, 1.8))


def book_stack(part):
    for y, color, shift in ((22, '#3a8a6a', -2), (8, '#b8452e', 2), (-6, '#4a62c4', -1)):
        part.form(box(-30 + shift, y - 7, 30 + shift, y + 8, 3), rgb(color), (3, 3), (2, 1.6))
        part.form(box(-22 + shift, y - 3, 31 + shift, y + 4), PAPER, (0, 2), None, ink=0)
    part.form([(-24, -14, 0), (-4, -30, 0), (28, -25, 0), (12, -10, 0)], rgb('#e0a23c'), (2, 3), (1.8, 1.8),
              deco=lambda c: star(c, 4, -20, 9, rgb('#a8341e'), 1, .34))


def invitation(part):
    """A card with a lamp, for the choice of a partner."""

    def upright(part):
        def detail(c):
            round_box(c, -19, -29, 38, 58, 3)
            c.set_source_rgb(*GOLD)
            c.set_line_width(2)
            c.stroke()

        part.form(box(-24, -34, 24, 34, 4), rgb('#34408a'), (4, 4), (2.2, 2.2), deco=detail)
        part.on(lambda c: halo(c, 0, -5, 24, '#ffd27a', 1))
        part.form([(-6, -19), (-12, -5), (-6, 9), (6, 9), (12, -5), (6, -19)], rgb('#ff9a4a'), (2, 2), (1.4, 1.4),
                  ink=.7)
        letter_on(part, '约', 0, 20, 13, '#ffe9b4')

    part.turned(-10, upright)


def drop(part, color, sign):
    """A glowing drop with a sign: stamina or energy."""
    part.on(lambda c: halo(c, 0, 6, 42, tint(color, .3), .8))
    part.form([(0, -37, 0), (13, -14), (25, 6), (21, 25), (0, 35), (-21, 25), (-25, 6), (-13, -14)], rgb(color),
              (5, 5), (2.6, 2.6))
    part.form(sign, rgb('#fff8d8'), (1.6, 1.6), ink=.7)
    part.on(lambda c: taper(c, ((-17, 10), (-15, -3), (-7, -14)), .8, 4, .8, WHITE, .85))


HEART = [(0, 24, 0), (-13, 11), (-12, -1), (-5, -3), (0, 3, 0), (5, -3), (12, -1), (13, 11)]
BOLT = [(4, -12, 0), (-11, 10, 0), (-2, 10, 0), (-5, 26, 0), (11, 4, 0), (2, 4, 0)]


def beads(part, places, size):
    """Magatama beads, one at each place."""
    for x, y, degrees in places:
        part.turned(degrees, lambda bead: _small_bead(bead, size), x, y)


def _small_bead(part, size):
    def outline(c):
        c.save()
        c.scale(size, size)
        c.arc(0, -8, 21, math.radians(150), math.radians(20))
        c.curve_to(22, 18, 6, 34, -18, 35)
        c.curve_to(-25, 35, -26, 28, -20, 26)
        c.curve_to(-8, 21, -6, 14, -8, 11)
        c.curve_to(-12, 9, -16, 7, -18, 3)
        c.close_path()
        c.restore()

    part.form(outline, rgb('#37b98a'), (3, 3), (2, 2), foot=.4)
    part.form(oval(-3 * size, -11 * size, 5.4 * size), rgb('#1d4a50'), None, None, ink=.4)
    part.on(lambda c: taper(c, ((-16 * size, -7 * size), (-15 * size, -20 * size), (-6 * size, -24 * size)), .6, 3,
                            .6, WHITE, .85))


def bowl_of_beads(part):
    beads(part, ((-15, -4, -30), (14, -5, 20), (0, -14, 0), (0, 2, 60)), .58)

    def detail(c):
        line(c, [(-36, 11), (0, 17), (36, 11)], 2.4, GOLD)
        waves(c, -24, 26, 27, tint(GOLD, .2), .8, 5)

    part.form([(-35, 4, 0), (35, 4, 0), (25, 27), (12, 31), (12, 35, 0), (-12, 35, 0), (-12, 31), (-25, 27)],
              rgb('#c9503c'), (5, 4), (2, 1.6), deco=detail)


def golden_egg(part, nest=True):
    part.on(lambda c: halo(c, 0, -2, 42, '#ffe08a', .9))

    def detail(c):
        for x, y, radius in ((-6, -10, 7), (9, 2, 6), (-9, 11, 5)):
            star(c, x, y, radius, rgb('#c9782c'), .8, .3)

    part.form([(0, -35), (16, -23), (24, 0), (18, 21), (0, 29), (-18, 21), (-24, 0), (-16, -23)], rgb('#f9c23c'),
              (6, 6), (2.8, 2.8), deco=detail)

    def detail2(c):
        taper(c, ((-16, -6), (-13, -22), (-3, -29)), .8, 5, .8, WHITE, .95)
        glint(c, 16, -22, 9)

    part.on(detail2)
    if nest:

        def detail3(c):
            for x in range(-32, 32, 8):
                taper(c, ((x, 16), (x + 6, 26), (x + 1, 37)), .8, 2.2, .8, rgb('#6a3a1c'), .8)

        part.form([(-33, 16, 0), (-16, 23), (0, 25), (16, 23), (33, 16, 0), (25, 33), (0, 37), (-25, 33)],
                  rgb('#b9783c'), (4, 3), deco=detail3)


def month_card(part, color='#c9403a', letter='月'):
    """A pass with a lamp-lit rim, and coins before it."""

    def upright(part):
        def detail(c):
            round_box(c, -19, -27, 38, 52, 3)
            c.set_source_rgb(*GOLD)
            c.set_line_width(2.2)
            c.stroke()

        part.form(box(-24, -32, 24, 30, 5), rgb(color), (4, 4), (2.4, 2.4), deco=detail)
        part.form(oval(0, -4, 13), GOLD, (2.4, 2.4), ink=.7)
        letter_on(part, letter, 0, -4, 19, '#8c2420')

    part.turned(-8, upright)
    coins(part, GOLD, ((-20, 27), (21, 27), (4, 30)), 10)


def with_key(part, metal):
    """A chest with its key before it."""
    closed_chest(part, '#a3543a', metal)
    part.form(box(-12, 27, 26, 32), rgb(metal), (0, 1.6), ink=.9)
    for x in (17, 23):
        part.form(box(x - 1.5, 31, x + 2, 37), rgb(metal), (1, 1), ink=.8)
    part.form(hoop(-18, 29, 4, 9), rgb(metal), (2, 2))


def bottle_box(part):
    """A medicine box with three pills."""
    casket(part, '#3a8a6a', '药')
    for x, color in ((-18, '#e4503c'), (0, '#36b27f'), (18, '#9a62e0')):
        part.form(oval(x, -24, 8), rgb(color), (2.4, 2.4), (1.6, 1.6))


SCROLLS = {'bronze': (BRONZE, '#ecd9b4', '#3a9a78', 0), 'silver': (SILVER, '#f2ecdf', '#4678c8', 1),
           'gold': (GOLD, '#fff1cf', '#d8452e', 2)}


def recruit_scroll(part, metal):
    scroll(*(rgb(value) if isinstance(value, str) else value for value in SCROLLS[metal]))(part)


def marked_scroll(part, letter, seal):
    """A scroll whose seal says what it does."""
    scroll(BRONZE, rgb('#f4e2b8'), rgb(seal), 0)(part)
    part.form(oval(0, 0, 13), rgb('#fff3d6'), (2, 2), ink=.8)
    letter_on(part, letter, 0, 0, 20, '#8c2420')


def money(part, metal):
    coin(GOLD if metal == 'gold' else SILVER, 1 if metal == 'gold' else 0)(part)


def puzzle_piece(part):
    part.form([(-26, -18, 0), (-8, -18, 0), (-12, -29), (0, -36), (12, -29), (8, -18, 0), (26, -18, 0), (26, 0, 0),
               (36, -4), (40, 8), (34, 18), (26, 15, 0),
               (26, 32, 0), (-26, 32, 0), (-26, 14, 0), (-16, 16), (-12, 7), (-17, -1),
               (-26, 1, 0)], rgb('#f7b93a'), (5, 5), (2.8, 2.8))

