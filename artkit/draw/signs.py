"""What the keys of the main menu show, in the field of `items`."""
import math

from draw import gear, packs
from draw.base import TURN
from draw.forms import (GOLD, INK, RED, box, fill, glint, halo, line, oval, rgb, shade, star, taper, tint)
from draw.items import PAPER, WHITE, compass
from draw.treasures import amulet, finger_ring

SKIN, SKIN_SHADE = rgb('#f8d3ac'), rgb('#dd9a78')


def head(part, x, y, size, hair, coat):
    """A small head over a pair of shoulders."""

    def at(*points):
        return [(x + p[0] * size, y + p[1] * size) + tuple(p[2:]) for p in points]

    part.form(at((-17, 32, 0), (-15, 16), (0, 10), (15, 16), (17, 32, 0)), rgb(coat), (3, 2))
    part.form(oval(x, y, 12.5 * size), SKIN, (2.4, 2), shade_color=SKIN_SHADE)
    part.form(at((-14, 2, 0), (-14, -10), (0, -17), (14, -10), (14, 2, 0), (8, -4), (4, -9, 0), (-2, -4), (-10, -3)),
              rgb(hair), (2.4, 2))

    def detail(c):
        for side in (-1, 1):
            fill(c, oval(x + side * 4.6 * size, y + 3 * size, 1.6 * size, 2.2 * size), INK)

    part.on(detail)


def plain_sword(part):
    gear.weapon(part, gear.Look('#7f97cf'), gear.sword)


def team(part):
    head(part, -19, -2, .8, '#8f5038', '#3fa37c')
    head(part, 19, -2, .8, '#34508f', '#e0a23c')
    head(part, 0, 3, 1.05, '#3d3a5c', '#d8452e')


def fist_of(part, x, y, size=1.0, side=1, sleeve='#4a62c4'):
    """A closed hand that points up."""

    def at(*points):
        return [(x + side * p[0] * size, y + p[1] * size) + tuple(p[2:]) for p in points]

    part.form(at((-11, 13, 0), (11, 13, 0), (14, 32, 0), (-14, 32, 0)), rgb(sleeve), (3, 2))
    part.form(at((-14, 10), (14, 10), (14, 16), (-14, 16)), GOLD, (1.6, 1.4))
    part.form(at((-14, 10), (-16, -8), (-12, -17), (13, -17), (16, -6), (13, 10)), SKIN, (4, 3), (2, 2),
              shade_color=SKIN_SHADE)

    def detail(c):
        for k in (-5, 2, 9):
            line(c, at((k, -17), (k - .6, -5)), 2, shade(SKIN_SHADE))

    part.on(detail)
    part.form(at((-16, -2), (-4, -6), (7, -3), (7, 4), (-4, 5), (-15, 6)), SKIN, (2, 2), (1.4, 1.4),
              shade_color=SKIN_SHADE)


def strengthen(part):
    fist_of(part, -7, 3)
    part.form([(20, -36, 0), (35, -18, 0), (26, -18, 0), (26, 6, 0), (14, 6, 0), (14, -18, 0), (5, -18, 0)],
              rgb('#5fd08c'), (3, 3), (2, 2))


def fists(part):
    part.turned(62, lambda hand: fist_of(hand, 0, 0, .86, 1, '#d8452e'), -14, 3)
    part.turned(-62, lambda hand: fist_of(hand, 0, 0, .86, -1, '#3f78d8'), 14, 3)

    def detail(c):
        star(c, 0, -21, 15, rgb('#ffe27a'), 1, .3)
        star(c, 0, -21, 8, WHITE, 1, .3)

    part.on(detail)


def decompose(part):
    """A hammer over something that breaks."""
    for points, color in ((((-30, 16), (-14, 8), (-9, 26), (-24, 33)), '#8fa0cc'),
                          (((-4, 14), (12, 9), (17, 26), (0, 32)), '#e0a23c'),
                          (((19, 20), (31, 16), (33, 30), (22, 33)), '#8fa0cc')):
        part.form([point + (0,) for point in points], rgb(color), (3, 3), (1.8, 1.8))
    part.turned(38, lambda hammer: _small_hammer(hammer), 3, -10)

    def detail(c):
        for x, y, radius in ((-26, 2, 7), (-16, -6, 5), (-32, -10, 4)):
            star(c, x, y, radius, rgb('#ffe27a'), 1, .26)

    part.on(detail)


def _small_hammer(part):
    part.form(box(-3.4, -10, 3.4, 32), rgb('#b0683c'), (2.4, 0))
    part.form(box(-20, -26, 20, -7, 5), rgb('#8fa0cc'), (3, 5), (2, 2))
    part.form(box(-6, -28, 6, -5), GOLD, (2.4, 2.4))


def family(part):
    packs.crest_coin(part, '#e8b04a', packs.house_crest)


def partners(part):
    """Two cards with a head on each."""
    for degrees, x, ground, hair, coat in (
            (-13, -12, '#3f78d8', '#8f5038', '#3fa37c'), (12, 12, '#8a4ac8', '#3d3a5c', '#d8452e')):
        def card(part, ground=ground, hair=hair, coat=coat):
            part.form(box(-18, -28, 18, 28, 4), GOLD, (3, 3), (2, 2))
            part.form(box(-13.5, -23.5, 13.5, 23.5, 2), rgb(ground), (0, 5), None, ink=.4)
            head(part, 0, -2, .78, hair, coat)

        part.turned(degrees, card, x, 0)


def equipment(part):
    look = gear.Look('#7f97cf')
    part.turned(0, plain_sword, 9, -3, 1.0)
    part.scaled(.78, lambda chest: gear.armour(chest, look), -7, 5)


def bank(part):
    for x in (-20, 0, 20):
        part.form(box(x - 5, -6, x + 5, 18), rgb('#f0e2c4'), (2, 0))
    part.form(box(-31, 18, 31, 26, 1), rgb('#c9b48a'), (2, 2))
    part.form([(-34, -5, 0), (0, -31, 0), (34, -5, 0)], rgb('#4a62c4'), (4, 3), (2, 2))
    part.form(oval(0, -14, 6.6), GOLD, (1.6, 1.6))
    packs.coins(part, GOLD, ((-21, 27), (21, 27), (0, 30)), 11)


def skull(part):
    for side in (-1, 1):
        part.form([(side * 14, -16, 0), (side * 28, -18), (side * 33, -36, 0), (side * 36, -14), (side * 24, -4, 0)],
                  rgb('#e0a24a'), (2, 2))
    part.form([(-26, -4), (-20, -23), (0, -30), (20, -23), (26, -4), (20, 10), (14, 14, 0), (13, 27, 0), (-13, 27, 0),
               (-14, 14, 0), (-20, 10)],
              rgb('#f2ecdf'), (5, 4), (2.4, 2.4), shade_color=rgb('#b3a2c0'))

    def face(c):
        for side in (-1, 1):
            fill(c, [(side * 4, -3), (side * 13, -9), (side * 19, 0), (side * 12, 8), (side * 5, 5)], '#3a1c3c')
            fill(c, oval(side * 11, 0, 3), '#ff5a3c')
        fill(c, [(0, 6, 0), (4, 13, 0), (-4, 13, 0)], '#3a1c3c')
        for x in (-7, 0, 7):
            line(c, [(x, 18), (x, 26)], 2, rgb('#5a3c5c'))

    part.on(face)


def snatch(part):
    """A fist that carries a charm off by its cord."""
    part.scaled(.8, lambda charm: amulet(charm, '#d8452e', '宝'), 4, 15)
    part.turned(196, lambda hand: fist_of(hand, 0, 0, .82, 1, '#5a4a9c'), 0, -17)


def shield_of(part, color='#3f78d8', x=0, y=0, size=1.0):
    def at(*points):
        return [(x + p[0] * size, y + p[1] * size) + tuple(p[2:]) for p in points]

    part.form(at((-25, -24, 0), (0, -32), (25, -24, 0), (25, 4), (14, 22), (0, 33, 0), (-14, 22), (-25, 4)), GOLD,
              (4, 4), (2.4, 2.4))
    part.form(at((-18, -18, 0), (0, -24), (18, -18, 0), (18, 3), (10, 16), (0, 24, 0), (-10, 16), (-18, 3)),
              rgb(color), (5, 3), None, ink=.5)
    part.on(lambda c: star(c, x, y - 1, 13 * size, tint(GOLD, .3), 1, .32))


def battle(part):
    part.turned(0, plain_sword, 6, -4)
    shield_of(part, '#d8452e', -6, 6, .86)


def heart_of(part, color='#f0506a', x=0, y=0, size=1.0):
    part.form([(x + p[0] * size, y + p[1] * size) + tuple(p[2:]) for p in (
        (0, 32, 0), (-24, 12), (-32, -8), (-18, -24), (-4, -18), (0, -9, 0), (4, -18), (18, -24), (32, -8),
        (24, 12))], rgb(color), (6, 5), (2.8, 2.8))


def popular(part):
    heart_of(part)
    head(part, 0, -4, .92, '#3d3a5c', '#3f78d8')
    part.on(lambda c: glint(c, -20, -13, 7))


def exploration(part):
    def detail(c):
        line(c, [(-13, -18), (-13, 24)], 2, shade('#d9b87a'))
        line(c, [(12, -10), (12, 32)], 2, shade('#d9b87a'))
        line(c, [(-28, 20), (-16, 8), (0, 20), (24, 4)], 2.6, RED)

    part.form([(-35, -10, 0), (-13, -18, 0), (12, -10, 0), (35, -18, 0), (35, 24, 0), (12, 32, 0), (-13, 24, 0),
               (-35, 32, 0)], rgb('#f3dfb4'), (3, 3), deco=detail)
    part.scaled(.74, compass, 4, -8)


def peak_swords(part):
    for side in (-1, 1):
        part.turned(side * 8 - (0 if side > 0 else 84), plain_sword, side * 3, -6, .9)
    part.form([(-36, 32, 0), (-14, -2, 0), (-6, 8, 0), (8, -16, 0), (36, 32, 0)], rgb('#4f86b0'), (6, 2), (2.4, 1.8))
    part.form([(8, -16, 0), (19, 4, 0), (12, 1, 0), (7, 8, 0), (2, 1, 0), (-2, 4, 0)], rgb('#f4f8ff'), (2, 2), ink=0)


def glowing_weapon(part):
    def detail(c):
        halo(c, 0, 0, 46, '#ffd76a', 1)
        for i in range(8):
            x, y = math.cos(i * TURN / 8), math.sin(i * TURN / 8)
            line(c, [(13 * x, 13 * y), (37 * x, 37 * y)], 3,
                 rgb('#fff0a8'), .8)

    part.on(detail)
    gear.weapon(part, gear.Look('#2f4f8c', '#f7c64c', '#ffe9a0'), gear.prow_sword)


def cave(part):
    part.form([(-37, 32, 0), (-34, -4), (-16, -28), (10, -31), (32, -10), (37, 32, 0)], rgb('#6a6f9a'), (6, 4),
              (2.8, 2.6))
    part.form([(-25, 32, 0), (-23, 4), (-8, -14), (10, -14), (23, 4), (25, 32, 0)], rgb('#2a1c3c'), None, None, ink=.6,
              deco=lambda c: halo(c, 0, 20, 32, '#ffc85a', 1))
    for x, y, size in ((-12, 12, .42), (12, 12, .42), (0, 17, .5)):
        part.scaled(size, lambda egg: packs.golden_egg(egg, False), x, y)


def talk_book(part):
    for side in (-1, 1):
        def detail(c, side=side):
            for y in (9, 15, 21):
                line(c, [(side * 7, y), (side * 28, y - 3)], 1.8, shade('#c9a06a'))

        part.form([(0, -2, 0), (side * 18, -8), (side * 35, -2, 0), (side * 35, 28, 0), (side * 18, 23), (0, 30, 0)],
                  PAPER, (3, 3), (1.8, 1.8), deco=detail)
    part.form([(-23, -37), (23, -37), (26, -24), (22, -12), (5, -11, 0), (-3, -3, 0), (-3, -11, 0), (-22, -12),
               (-26, -24)], rgb('#e2553c'), (3, 3), (2, 2))

    def detail2(c):
        for x in (-11, 0, 11):
            fill(c, oval(x, -24, 3.4), WHITE)

    part.on(detail2)


def shop_door(part):
    part.form(box(-27, -14, 27, 33), rgb('#8a5638'), (3, 2))
    for side in (-1, 1):
        def detail(c, side=side):
            for x in (7, 15):
                line(c, [(side * x, -8), (side * x, 34)], 1.8, rgb('#8a4a24'))
            for y in (5, 17):
                line(c, [(-30, y), (30, y)], 1.8, rgb('#8a4a24'))

        part.form(box(min(0, side * 22), -6, max(0, side * 22), 33), rgb('#ffcf7a'), (2, 2), None, ink=.7, deco=detail)

    def detail2(c):
        for x in range(-28, 29, 8):
            line(c, [(x * .8, -33), (x, -9)], 1.8, shade('#3f5fae'))

    part.form([(-35, -10, 0), (-28, -24), (-24, -32, 0), (24, -32, 0), (28, -24), (35, -10, 0)], rgb('#3f5fae'),
              (3, 4), (2, 2), deco=detail2)
    for x in (-31, 31):
        part.form(oval(x, 1, 5.4, 7), rgb('#ff7a4a'), (1.6, 1.6), ink=.8)


def loop_arrow(part, color='#5fd08c'):
    """An arrow that leads back, round the thing."""
    def arc(c):
        for width, ink in ((12, INK), (7, rgb(color))):
            c.new_path()
            c.arc(0, 2, 30, math.radians(-160), math.radians(20))
            c.set_source_rgb(*ink)
            c.set_line_width(width)
            c.stroke()

    part.on(arc)
    part.form([(17, 10, 0), (40, 10, 0), (28, 27, 0)], rgb(color), (2, 2))


def rebate(part):
    loop_arrow(part)
    packs.coins(part, GOLD, ((-16, 18), (14, 20), (0, 8), (-2, -2)), 13)


def purse_rebate(part):
    loop_arrow(part)
    part.scaled(.74, lambda purse: packs.sack(purse, '#c9503c', '金'), -4, 8)


def two_passes(part):
    part.turned(12, lambda card: packs.month_card(card, '#3f78d8', '周'), 12, -3, .8)
    part.turned(-6, lambda card: packs.month_card(card, '#c9403a', '月'), -9, 3, .86)


def formation(part):
    """Six places of a battle order."""
    for row, y in enumerate((-13, 13)):
        for column, x in enumerate((-23, 0, 23)):
            part.form(box(x - 10, y - 11, x + 10, y + 11, 3),
                      rgb(('#d8452e', '#3f78d8')[row] if (row + column) % 2 == 0 else '#e0a23c'), (2.4, 2.4),
                      (1.6, 1.6))


def tower(part):
    for y, half in ((24, 21), (5, 17), (-13, 13)):
        def detail(c, y=y):
            fill(c, oval(0, y + 2, 3.6, 5), '#ffb04a')
            for k in (-4, 8):
                line(c, [(-20, y + k), (20, y + k)], 1, shade('#8f98bc'))

        part.form(box(-half * .78, y - 10, half * .78, y + 10), rgb('#a9b0cc'), (4, 0), deco=detail)
        part.form([(-half - 5, y - 7, 0), (-half * .7, y - 14, 0), (half * .7, y - 14, 0), (half + 5, y - 7, 0),
                   (half, y - 4), (-half, y - 4)], rgb('#3f5fae'), (2, 2))
    part.form([(-10, -26, 0), (0, -42, 0), (10, -26, 0)], rgb('#d8452e'), (2.4, 2))


def speaker(part):
    part.form([(-33, -9, 0), (-14, -9, 0), (8, -29, 0), (8, 29, 0), (-14, 9, 0), (-33, 9, 0)], rgb('#f7b93a'), (4, 4),
              (2.4, 2.4))
    for radius in (14, 25):
        def detail(c, radius=radius):
            for width, ink in ((9, INK), (4.4, rgb('#fff0b0'))):
                c.new_path()
                c.arc(10, 0, radius, -.8, .8)
                c.set_source_rgb(*ink)
                c.set_line_width(width)
                c.stroke()

        part.on(detail)


def experience(part):
    """A star that rises."""
    rim = [((31 if i % 2 == 0 else 15) * math.sin(i * TURN / 10),
            -4 - (31 if i % 2 == 0 else 15) * math.cos(i * TURN / 10), 0) for i in range(10)]
    part.form(rim, rgb('#fbc02e'), (5, 4), (2.6, 2.6))
    part.form([(16, 0, 0), (33, 18, 0), (24, 18, 0), (24, 35, 0), (8, 35, 0), (8, 18, 0), (-1, 18, 0)],
              rgb('#5fd08c'), (3, 3), (2, 2))


def power(part):
    """Two swords and an arrow that rises."""
    for degrees, x in ((0, -2), (-84, 2)):
        part.turned(degrees, plain_sword, x, -4, .92)
    part.form([(20, -2, 0), (36, 16, 0), (27, 16, 0), (27, 35, 0), (13, 35, 0), (13, 16, 0), (4, 16, 0)],
              rgb('#5fd08c'), (3, 3), (2, 2))


def treasures(part):
    part.scaled(.78, lambda charm: amulet(charm, '#d8452e', '宝'), -12, 3)
    part.scaled(.66, lambda ring: finger_ring(ring, '#f7c64c', '#4aa3f0'), 17, 8)


def figure_mark(part, color):
    part.form([(-26, 34, 0), (-23, 8), (0, 0), (23, 8), (26, 34, 0)], rgb(color), (5, 3), (3, 3))
    part.form(oval(0, -13, 17), rgb(color), (5, 4), (3, 3))


def closed_book(part):
    def detail(c):
        c.rectangle(-28, -34, 11, 68)
        c.set_source_rgb(*shade(RED))
        c.fill()

    part.form(box(-27, -33, 27, 33, 4), rgb('#d8452e'), (4, 4), (2.8, 2.8), deco=detail)
    part.form(box(-20, 22, 28, 30), PAPER, (0, 2), None, ink=.6)

    def detail2(c):
        star(c, 5, -6, 15, GOLD, 1, .32)
        taper(c, ((-10, -26), (5, -27), (20, -26)), 1, 2.4, 1, WHITE, .6)

    part.on(detail2)
