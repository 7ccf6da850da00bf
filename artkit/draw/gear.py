"""Weapons, clothes, headgear and gloves of the equipment sets; see `items` for their field."""
import math
from dataclasses import dataclass

from draw.base import TURN
from draw.forms import (GOLD, INK, RED, append, box, fill, glint, halo, hoop, line, lock, oval, rgb, round_box, shade,
                        star, taper, tint)
from draw.items import PAPER, WHITE, tassel, waves

STEEL = '#c4d2ea'


@dataclass(frozen=True)
class Look:
    """The colours that the four pieces of a set share."""
    main: str
    trim: str = '#f7c64c'
    metal: str = STEEL
    grip: str = '#d8452e'


# Weapons, upright: the grip near 0, 30, the tip above

def shaft(part, top, foot, width, color, rings=(), ring_color=GOLD):
    part.form(box(-width, top, width, foot, min(2, width * .6)), rgb(color), (width * .7, 0), (width * .45, 0), thin=.3)
    for y in rings:
        part.form(box(-width - 1, y - 2, width + 1, y + 2, 1), rgb(ring_color), (1.2, .6), (.8, .6), ink=.6, thin=.3)


def blade(part, points, look, ridge=True):
    """A blade, bright on the left of its ridge and shaded on the right."""
    def right_side(c):
        if ridge:
            c.rectangle(.2, -60, 40, 120)
            c.set_source_rgba(*shade(look.metal), .8)
            c.fill()

    part.form(points, rgb(look.metal), (0, 0), (1.6, 0), deco=right_side)


def guard(part, look, y, half=17):
    part.form([(-half, y - 5), (-half * .7, y), (0, y - 2), (half * .7, y), (half, y - 5), (half + 2, y + 3),
               (8, y + 6),
               (0, y + 5), (-8, y + 6), (-half - 2, y + 3)], rgb(look.trim), (2, 2))
    part.form(oval(0, y + 1.5, 4), RED, (1.2, 1.2), ink=.4)


def handle(part, look, top, foot):
    def wraps(c):
        for y in range(round(top) + 4, round(foot), 5):
            line(c, [(-6, y + 2), (6, y - 2)], 1.5, shade(look.grip))

    part.form(box(-4, top, 4, foot), rgb(look.grip), (2.4, 0), deco=wraps)
    part.form(oval(0, foot + 2, 5.4), rgb(look.trim), (1.5, 1.5))


def sword(part, look):
    blade(part, [(-6, 14, 0), (-7, -30), (0, -45, 0), (7, -30), (6, 14, 0)], look)
    guard(part, look, 15)
    handle(part, look, 21, 36)


def knife(part, look):
    part.form([(-7, 12, 0), (-8, -26, 0), (2, -42, 0), (8, -20), (7, 12, 0)], rgb(look.metal), (6, 0), (1.6, 0),
              deco=lambda c: taper(c, ((-4, 8), (-5, -10), (-4, -24)), 1.4, 2.6, .4, tint(look.metal, .7), .95))
    part.form(box(-10, 11, 10, 17, 2), rgb(look.trim), (2, 2))
    handle(part, look, 17, 36)


def prow_sword(part, look):
    """A broad sword like the stem of a ship."""
    blade(part, [(-9, 13, 0), (-11, -14), (-10, -30), (0, -47, 0), (10, -30), (11, -14), (9, 13, 0)], look)
    part.on(lambda c: waves(c, -4, 4, 6, rgb(look.trim), 1, 5))
    part.form([(0, 9), (12, 12), (24, 2, 0), (20, 18), (8, 22), (0, 20), (-8, 22), (-20, 18), (-24, 2, 0), (-12, 12)],
              rgb(look.trim), (2.4, 2))
    part.form(oval(0, 15, 4.4), rgb('#4aa3f0'), (1.4, 1.4), ink=.4)
    handle(part, look, 22, 37)


def scimitar(part, look):
    part.form([(-5, 14, 0), (-5, -8), (2, -26), (16, -44, 0), (15, -22), (10, -2), (6, 14, 0)], rgb(look.metal), (5, 1),
              (1.6, .6), deco=lambda c: taper(c, ((-1, 10), (0, -12), (9, -32)), 1, 2.4, .4, WHITE, .9))
    guard(part, look, 15, 13)
    handle(part, look, 21, 36)


def dark_blade(part, look):
    """A short curved blade with a toothed back."""
    part.form([(-6, 13, 0), (-9, -10), (-4, -30), (9, -46, 0), (6, -28, 0), (12, -22, 0), (7, -10, 0), (12, -3, 0),
               (6, 13, 0)], rgb(look.metal), (4, 1), (1.8, 1),
              deco=lambda c: taper(c, ((-4, 9), (-7, -12), (3, -36)), 1, 2.4, .4, rgb(look.trim), .9))
    part.form(box(-11, 11, 11, 17, 2), rgb(look.trim), (2, 2))
    handle(part, look, 17, 36)


def spear_head(part, look, y):
    for side in (-1, 1, 0):
        lock(part, (0, y + 8), (side * 12, y + 18), (side * 11, y + (32 if side else 36)), 9, rgb(look.grip), start=.5)
    blade(part, [(0, y - 30, 0), (9, y - 10), (8, y), (3, y + 10, 0), (-3, y + 10, 0), (-8, y), (-9, y - 10)], look)
    part.form([(-7, y + 6), (0, y + 8), (7, y + 6), (6, y + 13), (0, y + 15), (-6, y + 13)], rgb(look.trim), (1.4, 1.4))


def lamp(part, x, y, size, color='#ffc85a'):
    """A small paper lamp; x, y is its middle."""
    part.on(lambda c: halo(c, x, y, size * 2.4, '#ffd27a', .7))

    def ribs(c):
        halo(c, x, y, size, '#fff3b8', .9)
        for share in (-.45, .45):
            near, far = x + size * share * .5, x + size * share * 1.5
            taper(c, ((near, y - size), (far, y), (near, y + size)),
                  .6, 1, .6, shade(color), .8)

    part.form([(x - size * .5, y - size), (x - size, y), (x - size * .5, y + size), (x + size * .5, y + size),
               (x + size, y), (x + size * .5, y - size)], rgb(color), (2, 2), (1.2, 1.2), deco=ribs)
    for edge in (y - size, y + size):
        part.form(box(x - size * .55, edge - 1.6, x + size * .55, edge + 1.6, 1), GOLD, (1, 1), ink=.7)


def lamp_spear(part, look):
    shaft(part, -12, 46, 3, look.main, (14, 36))
    spear_head(part, look, -20)
    part.on(lambda c: line(c, [(2, -2), (14, -6), (15, 2)], 2.6, INK))
    lamp(part, 15, 11, 8)


def trident(part, look):
    shaft(part, -14, 46, 2.8, look.main, (20, 40))
    for side in (-1, 1):
        part.form([(0, -12, 0), (side * 11, -15), (side * 15, -24), (side * 15, -43, 0), (side * 9, -28),
                   (side * 5, -21), (0, -20, 0)], rgb(look.metal), (1.4, 1))
    part.form([(0, -50, 0), (4.5, -36), (3, -12, 0), (-3, -12, 0), (-4.5, -36)], rgb(look.metal), (1.8, 0))
    part.form(oval(0, -12, 6, 4.4), rgb(look.trim), (1.4, 1.4))
    lock(part, (0, -8), (9, 0), (8, 12), 8, rgb(look.grip), start=.5)


def halberd(part, look):
    shaft(part, -18, 46, 3, look.main, (16, 38))
    part.form([(2, -30, 0), (16, -38), (25, -32, 0), (20, -20), (24, -8, 0), (14, -6), (2, -12, 0)], rgb(look.metal),
              (3, 2),
              (1.6, 1.6), deco=lambda c: line(c, [(21, -30), (16, -20), (20, -9)], 1.6, WHITE, .9))
    spear_head(part, look, -24)


def club(part, look):
    def ropes(c):
        for y in (14, 19, 24, 29):
            line(c, [(-9, y + 2), (9, y - 2)], 2.6, rgb(look.trim))

    part.form([(-6, 38), (-5, 10), (-8, -24), (-6, -40), (0, -43), (6, -40), (8, -24), (5, 10), (6, 38), (0, 41)],
              rgb(look.main), (4, 1), (1.8, 1), deco=ropes)
    for y in (-30, -16):
        part.form(box(-9, y - 2.4, 9, y + 2.4, 1), rgb(look.metal), (1.6, 1), ink=.7)


def broom(part, look):
    shaft(part, -46, 12, 2.8, look.main)

    def straws(c):
        for x in (-12, -6, 0, 6, 12):
            taper(c, ((x * .3, 8), (x * .8, 24), (x * 1.1, 42)), .6, 1.4, .6, shade(look.trim), .9)

    part.form([(-5, 6, 0), (-11, 20), (-17, 40, 0), (-8, 37, 0), (-4, 42, 0), (2, 38, 0), (7, 42, 0), (17, 38, 0),
               (11, 20),
               (5, 6, 0)], rgb(look.trim), (4, 1), (1.6, 1), deco=straws)
    part.form(box(-7, 8, 7, 14, 2), rgb(look.grip), (1.6, 1.4))


def mallet(part, look):
    shaft(part, -14, 42, 3.6, look.main, ring_color=look.trim)

    def grain(c):
        for y in (-26, -19, -13):
            line(c, [(-24, y), (24, y - 1)], 1.2, shade(look.main), .8)

    part.form(box(-23, -34, 23, -6, 6), rgb(look.main), (3, 5), (2, 2), deco=grain)
    for x in (-19, 19):
        part.form(box(x - 3, -35, x + 3, -5, 1), rgb(look.metal), (1.6, 2))
    part.on(lambda c: star(c, 0, -20, 8, rgb(look.trim), 1, .34))


def bamboo_pole(part, look):
    shaft(part, -46, 46, 3.4, look.main, (-30, -12, 6, 24), tint(look.main, .3))
    part.form([(3, -40, 0), (14, -42), (17, -32), (10, -28, 0), (11, -34), (3, -34, 0)], rgb(look.metal), (1.6, 1.4))
    for side in (-1, 1):
        part.form([(side * 3, 2, 0), (side * 14, -6), (side * 20, -2, 0), (side * 12, 4)], rgb('#6fae5a'), (1.4, 1.4),
                  ink=.8)


def ring_staff(part, look):
    shaft(part, -22, 46, 3, look.main, (10, 32))
    part.form(hoop(0, -32, 8.5, 13), rgb(look.trim), (2, 2))
    for side in (-1, 1):
        part.form(hoop(side * 9, -20, 3, 5.4), rgb(look.metal), (1, 1), ink=.8)
    part.form(oval(0, -32, 4.6), rgb(look.grip), (1.4, 1.4), ink=.6)


def ice_pick(part, look):
    shaft(part, -26, 44, 3.4, look.main, (22, 34), look.grip)
    part.form([(-30, -16, 0), (-16, -32), (0, -36), (14, -35), (22, -30, 0), (20, -24, 0), (8, -26), (-8, -25)],
              rgb(look.metal), (2.4, 3), (1.6, 1.6))
    part.form(box(-5, -37, 5, -23, 1.5), rgb(look.trim), (1.6, 1.6))


def tongs(part, look):
    for side in (-1, 1):
        part.form([(side * 2, 10, 0), (side * 8, 26), (side * 6, 44, 0), (side * 11, 44, 0), (side * 14, 24),
                   (side * 6, 6, 0)],
                  rgb(look.metal), (1.6, 1))
        part.form([(side * 2, 8, 0), (side * 16, -8), (side * 9, -26, 0), (side * 5, -24, 0), (side * 10, -8),
                   (0, 4, 0)],
                  rgb(look.metal), (1.6, 1))
    part.form(oval(0, 7, 5), rgb(look.trim), (1.4, 1.4))
    part.on(lambda c: halo(c, 0, -30, 30, '#ff9a4a', .9))
    part.form(oval(0, -29, 11, 12), rgb('#ff9d52'), (3, 3), (1.6, 1.6),
              deco=lambda c: halo(c, -2, -32, 10, '#fff2b0', 1))


def lamp_staff(part, look):
    shaft(part, -14, 46, 3, look.main, (12, 34))
    part.form([(-14, -12), (0, -7), (14, -12), (10, -3), (0, 0), (-10, -3)], rgb(look.trim), (2, 1.6))
    part.on(lambda c: halo(c, 0, -26, 34, '#ffd27a', .9))
    part.form([(0, -50, 0), (8, -34), (10, -20), (0, -12), (-10, -20), (-7, -32)], rgb('#ff9a3c'), None, None,
              deco=lambda c: fill(c, [(0, -38, 0), (5, -26), (4, -17), (0, -14), (-4, -17), (-5, -24)], '#fff0a0'))


def lamp_pole(part, look):
    """A pole with a yard from which lamps hang."""
    shaft(part, -40, 46, 2.8, look.main, (16, 36))
    part.form([(-24, -26), (0, -34), (24, -26), (24, -22), (0, -29), (-24, -22)], rgb(look.trim), (1.4, 1.4))
    part.form(oval(0, -41, 4.4), rgb(look.trim), (1.4, 1.4))
    for x, color in ((-20, '#ff7a4a'), (20, '#ffc85a')):
        lamp(part, x, -9, 8, color)


def star_bow(part, look):
    def string(c):
        line(c, [(5, -37), (5, 37)], 4, INK)
        line(c, [(5, -37), (5, 37)], 1.5, '#dff2ff')

    part.on(string)
    part.form([(7, -41, 0), (4, -32), (-12, -20), (-20, 0), (-12, 20), (4, 32), (7, 41, 0), (-2, 39), (-19, 25),
               (-28, 0),
               (-19, -25), (-2, -39)], rgb(look.main), (2, 2), (1.6, 1.4))
    part.form([(-29, -8), (-18, -8), (-18, 8), (-29, 8)], rgb(look.grip), (2, 1.4))
    part.form(box(-34, -1.4, 26, 1.4), rgb('#dff2ff'), (0, 1), None)

    def stars(c):
        for x, y, radius in ((-44, 0, 11), (-13, -24, 6), (-13, 24, 6), (5, -39, 6), (5, 39, 6)):
            star(c, x, y, radius + 3, INK, 1, .34)
            star(c, x, y, radius, rgb(look.trim), 1, .3)

    part.on(stars)


def anchor(part, look):
    for y in (18, 27, 36):
        part.form(hoop(0, y, 2.4, 5.4, 1.2), rgb(look.trim), (1, 1), ink=.8)
    part.form(box(-4, -40, 4, 12, 2), rgb(look.metal), (2.4, 1))
    part.form(box(-15, 2, 15, 8, 2), rgb(look.metal), (1.6, 1.6))
    part.form([(-30, -16, 0), (-20, -24, 0), (-18, -32), (0, -38), (18, -32), (20, -24, 0), (30, -16, 0), (26, -38),
               (0, -50), (-26, -38)], rgb(look.metal), (3, 3), (1.8, 1.8))


WEAPON_TURN = {star_bow: 135, anchor: 18, tongs: 30, lamp_pole: 14, lamp_staff: 30}


def weapon(part, look, kind):
    degrees = WEAPON_TURN.get(kind, 42)
    part.turned(degrees, lambda upright: kind(upright, look))
    if degrees == 42:
        part.on(lambda c: glint(c, 20, -27, 7))


# Clothes

def sleeves(part, look, cuff=True):
    for side in (-1, 1):
        def cuffs(c, side=side):
            if cuff:
                line(c, [(side * 42, 0), (side * 22, 16)], 7, rgb(look.trim))

        part.form([(side * 8, -31, 0), (side * 20, -27), (side * 38, 2, 0), (side * 24, 14, 0), (side * 12, -4)],
                  rgb(look.main), (3, 3), (2, 2), deco=cuffs)


def crossed_collar(part, color):
    part.form([(-9, -33, 0), (0, -16, 0), (9, -33, 0)], PAPER, (0, 3), None, ink=0)
    part.form([(-13, -32, 0), (-7, -34, 0), (4, -13), (-1, -8, 0)], rgb(color), (1, 1), ink=0)
    part.form([(7, -34, 0), (13, -32, 0), (4, -12), (-14, -1, 0), (-14, -8, 0), (0, -17)], rgb(color), (1.4, 1), ink=0)


def sash(part, look, clasp=True):
    part.form([(-17, -4), (0, -1), (17, -4), (17, 5), (0, 8), (-17, 5)], rgb(look.grip), (2.4, 1.6))
    if clasp:
        part.form(oval(0, 3, 4.6), rgb(look.trim), (1.2, 1.2))


def robe(part, look, pattern=None):
    """A long robe; pattern(context) is drawn on its skirt."""
    sleeves(part, look)

    def folds(c):
        line(c, [(-26, 31), (0, 34), (26, 31)], 4, rgb(look.trim))
        taper(c, ((-7, 34), (-7, 18), (-4, 8)), 3, 2, .3, shade(shade(look.main)), .8)
        taper(c, ((9, 34), (8, 20), (6, 8)), 3, 2, .3, shade(shade(look.main)), .8)
        if pattern:
            pattern(c, look)

    part.form([(-9, -32, 0), (-17, -26), (-15, -2), (-21, 34, 0), (0, 37), (21, 34, 0), (15, -2), (17, -26),
               (9, -32, 0)],
              rgb(look.main), (5, 2), (2, 2), deco=folds)
    crossed_collar(part, tint(look.trim, .35))
    sash(part, look)


def star_robe(part, look):
    def stars(c, look):
        for x, y, radius in ((-10, 17, 4), (2, 24, 5), (12, 15, 3.4), (-4, 13, 2.6), (-14, 27, 3)):
            star(c, x, y, radius, tint(look.trim, .5), 1, .3)

    robe(part, look, stars)


def wave_robe(part, look):
    robe(part, look, lambda c, look: waves(c, -20, 24, 30, tint(look.trim, .4), .9, 6))


def jacket(part, look):
    """A short jacket with knotted buttons and two pockets."""
    sleeves(part, look)

    def seams(c):
        line(c, [(0, -30), (0, 30)], 1.8, shade(shade(look.main)))
        for side in (-1, 1):
            round_box(c, side * 11 - 6, 6, 12, 13, 2.5)
            c.set_source_rgb(*tint(look.main, .18))
            c.fill_preserve()
            c.set_source_rgb(*shade(shade(look.main)))
            c.set_line_width(1.5)
            c.stroke()

    part.form([(-9, -32, 0), (-17, -26), (-16, 0), (-20, 27, 0), (0, 29), (20, 27, 0), (16, 0), (17, -26), (9, -32, 0)],
              rgb(look.main), (5, 2), (2, 2), deco=seams)
    part.form([(-9, -33, 0), (0, -24), (9, -33, 0), (7, -26), (0, -19), (-7, -26)], rgb(look.trim), (1, 1), ink=.6)
    for y in (-12, -2, 8, 18):
        part.form(box(-6, y - 1.4, 6, y + 1.4, 1), rgb(look.trim), (1, .8), ink=.5)


def armour(part, look):
    def plates(c):
        for y in (-8, 2):
            line(c, [(-30, y), (0, y + 4), (30, y)], 1.6, shade(shade(look.main)), .8)
        for x in (-12, 12):
            line(c, [(x, -20), (x, 18)], 1.3, shade(shade(look.main)), .5)

    part.form([(-15, -31, 0), (-24, -24), (-25, 0), (-21, 14, 0), (0, 18), (21, 14, 0), (25, 0), (24, -24),
               (15, -31, 0),
               (0, -21)], rgb(look.main), (6, 3), (2.4, 2.4), deco=plates)
    for side in (-1, 0, 1):
        def hem(c, side=side):
            line(c, [(side * 18 - 12, 31), (side * 18, 34), (side * 18 + 12, 31)], 3, rgb(look.trim))

        part.form([(side * 15 - 8, 14, 0), (side * 15 + 8, 14, 0), (side * 18 + 8, 34, 0), (side * 18, 37),
                   (side * 18 - 8, 34, 0)], rgb(look.main), (3, 2), deco=hem)
    for side in (-1, 1):
        part.form([(side * 14, -33, 0), (side * 28, -34), (side * 38, -22), (side * 37, -9, 0), (side * 26, -11),
                   (side * 20, -22)], rgb(look.trim), (2.4, 2.4), (1.6, 1.6))
    part.form([(-24, 10, 0), (0, 14), (24, 10, 0), (25, 18, 0), (0, 22), (-25, 18, 0)], rgb(look.grip), (2.4, 1.6))
    part.form(oval(0, -7, 9.5), rgb(look.trim), (2, 2))
    part.form(oval(0, -7, 6), rgb('#eaf2ff'), (2.4, 2.4), ink=.2, shade_color=rgb('#8fb0e6'))
    part.on(lambda c: glint(c, -2, -9, 6))


def scales(part, look):
    """Armour of scales, like a fish."""
    def rows(c):
        for row_index, y in enumerate(range(-24, 20, 7)):
            for x in range(-28, 29, 8):
                append(c, oval(x + (row_index % 2) * 4, y, 4.6, 5.4))
                c.set_source_rgba(*tint(look.main, .3), .5)
                c.fill_preserve()
                c.set_source_rgba(*shade(shade(look.main)), .7)
                c.set_line_width(1.1)
                c.stroke()

    sleeves(part, look)
    part.form([(-12, -32, 0), (-19, -26), (-18, 0), (-22, 30, 0), (0, 35), (22, 30, 0), (18, 0), (19, -26),
               (12, -32, 0),
               (0, -24)], rgb(look.main), (5, 3), (2, 2), deco=rows)
    sash(part, look)


def straw_cape(part, look):
    def straws(c):
        for y, reach in ((-12, 20), (4, 27), (20, 33)):
            for x in range(-reach, reach + 1, 6):
                taper(c, ((x * .8, y - 9), (x * .95, y), (x, y + 8)), .5, 1.6, .6, shade(look.main), .9)

    for top, reach, foot in ((2, 30, 36), (-14, 26, 20), (-32, 21, 4)):
        points = [(-reach * .45, top, 0), (reach * .45, top, 0), (reach, foot - 4, 0)]
        points += [(reach - (i + 1) * reach / 4, foot + (3 if i % 2 else -4), 0) for i in range(7)]
        part.form(points + [(-reach, foot - 4, 0)], rgb(look.main), (4, 2), (1.6, 1.6), deco=straws)
    part.form([(-10, -35), (0, -31), (10, -35), (10, -27), (0, -24), (-10, -27)], rgb(look.grip), (1.6, 1.6))


def apron(part, look):
    part.form(hoop(0, -24, 9, 12.5), rgb(look.grip), (1, 1), None, ink=.9)

    def pocket(c):
        round_box(c, -13, 8, 26, 16, 3)
        c.set_source_rgb(*tint(look.main, .25))
        c.fill_preserve()
        c.set_source_rgb(*shade(shade(look.main)))
        c.set_line_width(1.6)
        c.stroke()
        line(c, [(-30, 31), (0, 34), (30, 31)], 4, rgb(look.trim))

    part.form([(-13, -22, 0), (13, -22, 0), (15, -6), (25, 0, 0), (25, 33, 0), (0, 36), (-25, 33, 0), (-25, 0, 0),
               (-15, -6)],
              rgb(look.main), (5, 2), (2, 2), deco=pocket)
    part.form([(-27, -3), (0, 1), (27, -3), (27, 4), (0, 8), (-27, 4)], rgb(look.grip), (1.8, 1.4))
    part.on(lambda c: star(c, 0, -12, 7, rgb(look.trim), 1, .34))


def cloak(part, look):
    def folds(c):
        for x in (-16, -5, 6, 17):
            taper(c, ((x * .4, -20), (x * .9, 6), (x * 1.3, 36)), .4, 2.4, 1.4, shade(shade(look.main)), .8)
        line(c, [(-32, 31), (0, 36), (32, 31)], 3.4, rgb(look.trim))

    part.form([(-10, -28, 0), (-24, -18), (-29, 34, 0), (-14, 37), (0, 35), (14, 37), (29, 34, 0), (24, -18),
               (10, -28, 0)],
              rgb(look.main), (5, 2), (2, 2), deco=folds)
    part.form([(-16, -24), (-12, -37), (0, -40), (12, -37), (16, -24), (0, -17)], rgb(look.main), (3, 2))
    part.form([(-9, -25), (-7, -33), (0, -35), (7, -33), (9, -25), (0, -21)], shade(shade(shade(look.main))), None,
              None, ink=.3)
    part.form(oval(0, -18, 5), rgb(look.trim), (1.4, 1.4))


# Headgear

def crested_helmet(part, look):
    for root, bend, tip, width in (((0, -20), (-8, -36), (-26, -31), 12), ((0, -20), (0, -39), (-9, -40), 12),
                                   ((0, -20), (11, -36), (9, -41), 9)):
        lock(part, root, bend, tip, width, rgb(look.grip), start=.5)
    neck = shade(look.main, .8)
    for side in (-1, 1):
        def plates(c):
            for y in (22, 29):
                line(c, [(-40, y), (40, y)], 1.4, shade(neck))

        part.form([(side * 27, 8, 0), (side * 33, 30, 0), (side * 19, 35), (side * 12, 14, 0)], neck, (3, 2),
                  deco=plates)

    def ridges(c):
        for side in (-1, 1):
            fill(c, [(side * 13, -24, 0), (side * 18, -20, 0), (side * 20, 18, 0), (side * 14, 18, 0)],
                 shade(look.main), .8)

    part.form([(-30, 13, 0), (-29, -5), (-17, -19), (0, -25), (17, -19), (29, -5), (30, 13, 0), (0, 17)],
              rgb(look.main),
              (7, 4), (3, 3), deco=ridges)
    part.form([(-34, 7, 0), (0, 12), (34, 7, 0), (34, 15, 0), (0, 21), (-34, 15, 0)], rgb(look.trim), (3, 2))
    part.form([(0, -17, 0), (7, -3), (0, 18, 0), (-7, -3)], rgb(look.trim), (2.4, 2))
    part.form(oval(0, 1, 3.6), RED, (1.2, 1.2), ink=.4)
    part.form(oval(0, -24, 4.6), rgb(look.trim), (1.4, 1.4))
    part.on(lambda c: glint(c, -18, -7, 6))


def straw_hat(part, look):
    def weave(c):
        for radius in (.5, .75, .95):
            c.new_path()
            append(c, oval(0, 12, 37 * radius, 13 * radius))
            c.set_source_rgba(*shade(look.main), .8)
            c.set_line_width(1.3)
            c.stroke()

    part.form(oval(0, 12, 37, 13), rgb(look.main), (3, 3), (1.8, 1.8), deco=weave)
    part.form([(-20, 10, 0), (-19, -8), (-12, -20), (0, -23), (12, -20), (19, -8), (20, 10, 0), (0, 15)],
              tint(look.main, .1),
              (5, 2), (2, 2))
    part.form([(-20, 3), (0, 8), (20, 3), (20, 11), (0, 16), (-20, 11)], rgb(look.grip), (2, 1.6))


def cone_hat(part, look):
    """The hat of the ferrymen."""
    def weave(c):
        for x in (-30, -18, -6, 6, 18, 30):
            taper(c, ((0, -28), (x * .5, -6), (x, 16)), .4, 1.3, 1, shade(look.main), .9)
        for y in (-12, 0):
            line(c, [(-34, y + 10), (0, y + 16), (34, y + 10)], 1.4, shade(look.main), .8)

    part.form([(-37, 12, 0), (-16, -12), (0, -29), (16, -12), (37, 12, 0), (0, 23)], rgb(look.main), (6, 2), (2.4, 2),
              deco=weave)
    part.form(oval(0, -28, 5), rgb(look.trim), (1.4, 1.4))
    for side in (-1, 1):
        part.on(lambda c, side=side: line(c, [(side * 20, 18), (side * 14, 28), (side * 3, 33)], 2.6, rgb(look.grip)))


def cap(part, look):
    """A soft cap with a turned-up rim."""
    part.form([(-26, 8, 0), (-28, -10), (-14, -27), (2, -29), (20, -24), (29, -8), (26, 8, 0), (0, 13)],
              rgb(look.main), (6, 3),
              (2.6, 2.4), deco=lambda c: taper(c, ((-6, -24), (2, -14), (2, 8)), .6, 2, 1.4, shade(look.main), .8))
    part.form([(-32, 4), (0, 9), (32, 4), (33, 17), (0, 24), (-33, 17)], rgb(look.trim), (2.4, 2.4), (1.6, 1.6))
    part.form([(0, 6, 0), (8, 14, 0), (0, 22, 0), (-8, 14, 0)], rgb(look.grip), (1.6, 1.6))
    part.on(lambda c: glint(c, -2, 12, 4))


def furry_cap(part, look):
    """A winter cap with the ears of a hare."""
    for side in (-1, 1):
        part.form([(side * 7, -14, 0), (side * 6, -34), (side * 13, -43), (side * 19, -32), (side * 17, -12, 0)],
                  rgb(look.main), (2, 1.4),
                  deco=lambda c, side=side: fill(c, [(side * 10, -14), (side * 12, -37), (side * 15, -14)], '#f0a0a0'))
    part.form([(-28, 12, 0), (-28, -6), (-14, -20), (0, -22), (14, -20), (28, -6), (28, 12, 0), (0, 16)],
              rgb(look.main), (6, 3),
              (2.4, 2.4))
    edge = [(34 * math.cos(i * TURN / 18), 15 + 10 * math.sin(i * TURN / 18)
             + (2.4 if i % 2 else 0)) for i in range(18)]
    part.form(edge, rgb(look.trim), (2.4, 2.4), (1.4, 1.4))


def hood(part, look):
    def opening(c):
        taper(c, ((-20, -10), (-24, 12), (-16, 30)), .6, 2, .6, tint(look.main, .4), .7)

    part.form([(0, -38, 0), (20, -26), (30, 2), (28, 32, 0), (0, 38), (-28, 32, 0), (-30, 2), (-20, -26)],
              rgb(look.main), (6, 3), (2.4, 2.4), deco=opening)
    part.form([(0, -20), (15, -8), (16, 12), (8, 24), (0, 26), (-8, 24), (-16, 12), (-15, -8)], rgb('#1d1c3c'), None,
              None, ink=.5)
    part.form([(-15, 24), (0, 29), (15, 24), (15, 31), (0, 36), (-15, 31)], rgb(look.trim), (1.6, 1.6))

    def detail(c):
        for x, y in ((-6, 2), (6, 2)):
            star(c, x, y, 4, rgb(look.trim))

    part.on(detail)


def turban(part, look):
    part.form([(-28, 6), (-30, -12), (-14, -29), (4, -32), (24, -24), (31, -6), (26, 10), (0, 17)], rgb(look.main),
              (6, 3),
              (2.4, 2.4))
    for y, bend in ((-16, -6), (-4, 4), (8, 13)):
        part.on(lambda c, y=y, bend=bend: taper(c, ((-29, y + 8), (0, bend - 6), (30, y - 6)), 1, 2.2, 1,
                                                shade(shade(look.main)), .9))
    part.form([(0, -16, 0), (7, -3), (0, 9, 0), (-7, -3)], rgb(look.trim), (2, 2))
    part.form(oval(0, -3, 3.4), rgb(look.grip), (1, 1), ink=.4)
    lock(part, (0, -14), (4, -34), (18, -42), 10, rgb(look.grip), start=.4)
    part.form([(20, 6, 0), (32, 14), (28, 34, 0), (19, 30)], rgb(look.main), (2, 2))


def goggles(part, look):
    part.form([(-28, 12, 0), (-28, -8), (-14, -25), (0, -28), (14, -25), (28, -8), (28, 12, 0), (0, 16)],
              rgb(look.main), (6, 3),
              (2.6, 2.4), deco=lambda c: line(c, [(0, -30), (0, 16)], 1.8, shade(look.main)))
    part.form([(-33, 2), (0, 6), (33, 2), (33, 14), (0, 19), (-33, 14)], rgb(look.grip), (2, 2))
    for side in (-1, 1):
        part.form(oval(side * 13, 8, 12.5), rgb(look.trim), (2, 2))
        part.form(oval(side * 13, 8, 8.4), rgb('#7fd0f4'), (2.6, 2.6), None, ink=.4,
                  deco=lambda c, side=side: taper(c, ((side * 13 - 5, 9), (side * 13 - 4, 3), (side * 13 + 2, 2)), .8,
                                                  2.6, .8, WHITE))


def crown(part, look):
    points = [(-29, 16, 0), (-33, -14, 0), (-17, -2, 0), (0, -32, 0), (17, -2, 0), (33, -14, 0), (29, 16, 0), (0, 21)]
    part.form(points, rgb(look.main), (5, 3), (2.4, 2.4))
    part.form([(-31, 10), (0, 15), (31, 10), (31, 20), (0, 26), (-31, 20)], rgb(look.trim), (2.4, 2))
    for x, y, radius, color in ((-33, -16, 4.6, look.trim), (33, -16, 4.6, look.trim), (0, -34, 5.4, look.trim),
                                (0, 0, 6, look.grip), (-15, 17, 3, '#7fd0f4'), (15, 17, 3, '#7fd0f4'),
                                (0, 20, 3.4, look.grip)):
        part.form(oval(x, y, radius), rgb(color), (1.4, 1.4), ink=.7)
    part.on(lambda c: glint(c, 10, -14, 7))


def captain_hat(part, look):
    """A hat with two turned-up brims."""
    part.form([(-18, 6), (-16, -18), (0, -25), (16, -18), (18, 6)], rgb(look.main), (4, 2))
    part.form([(-38, -8, 0), (-24, -4), (0, -16), (24, -4), (38, -8, 0), (32, 14), (0, 22), (-32, 14)],
              shade(look.main, .25), (4, 4), (2, 2),
              deco=lambda c: line(c, [(-38, -6), (-24, -1), (0, -12), (24, -1), (38, -6)], 3.4, rgb(look.trim)))
    part.form(oval(0, 4, 8), rgb(look.trim), (2, 2))
    part.on(lambda c: star(c, 0, 4, 7, rgb(look.grip), 1, .34))
    lock(part, (16, -8), (30, -30), (16, -42), 12, PAPER, start=.4)


def head_band(part, look):
    for x in (18, 26):
        part.form([(x, 2, 0), (x + 12, 14), (x + 8, 34, 0), (x, 28, 0), (x - 2, 14)], rgb(look.main), (2, 2))
    part.form([(-35, -6), (0, -14), (35, -6), (36, 8), (0, 2), (-36, 8)], rgb(look.main), (3, 3), (2, 2))
    part.form([(-15, -17, 0), (0, -21), (15, -17, 0), (13, 7, 0), (0, 12), (-13, 7, 0)], rgb(look.metal), (3, 3),
              (2, 2))
    part.on(lambda c: star(c, 0, -5, 10, rgb(look.grip), 1, .34))


def veil(part, look):
    """A cloth round the head that leaves the eyes free."""
    part.form([(-28, 0), (-24, -26), (0, -36), (24, -26), (28, 0), (26, 24), (0, 38, 0), (-26, 24)], rgb(look.main),
              (6, 4),
              (2.6, 2.4))
    part.form([(-21, -8), (0, -12), (21, -8), (21, 3), (0, 6), (-21, 3)], rgb('#f0c8a0'), (2, 3), None, ink=.4)

    def eyes(c):
        for side in (-1, 1):
            taper(c, ((side * 14, -5), (side * 10, -6), (side * 5, -2)), 2.4, 2.4, .8, INK)
            fill(c, oval(side * 9, -.5, 2.4, 3), INK)

    part.on(eyes)
    part.form([(-8, 14), (0, 12), (8, 14), (7, 20), (0, 22), (-7, 20)], rgb(look.trim), (1.4, 1.4), ink=.7)


# Gloves

def pair(part, draw):
    """The right hand above, the left one below."""
    for x, y, degrees, side in ((15, -4, 16, -.92), (-13, 5, -14, 1)):
        part.turned(degrees, lambda hand, side=side: draw(hand, side), x, y)


def fingers(part, color, k):
    def gaps(c):
        for x in (-3.5, 1.5, 6.5):
            line(c, [(x * k, -28), (x * k, -16)], 1.7, shade(shade(color)))

    part.form([(-9 * k, -6), (-10 * k, -20), (-4 * k, -26), (6 * k, -26), (12 * k, -20), (11 * k, -4)], rgb(color),
              (3, 2),
              deco=gaps)
    part.form([(-9 * k, -4), (-17 * k, -10), (-15 * k, -17), (-8 * k, -13)], rgb(color), (2, 2))


def gauntlets(part, look):
    def hand(part, k):
        def bands(c):
            line(c, [(-20 * k, 20), (0, 24), (20 * k, 20)], 4.5, rgb(look.trim))
            line(c, [(-14 * k, -4), (14 * k, -4)], 3.6, rgb(look.trim))

        fingers(part, '#8a5138', k)
        part.form([(-10 * k, -8, 0), (11 * k, -8, 0), (16 * k, 24, 0), (0, 28), (-15 * k, 24, 0)], rgb(look.main),
                  (5, 2),
                  (2.2, 1.6), deco=bands)
        part.form([(0, 0, 0), (5, 8), (0, 16, 0), (-5, 8)], rgb(look.trim), (1.5, 1.5), ink=.7)

    pair(part, hand)


def gloves(part, look):
    """Cloth gloves with a folded cuff."""
    def hand(part, k):
        fingers(part, look.main, k)
        part.form([(-10 * k, -8, 0), (11 * k, -8, 0), (11 * k, 12, 0), (-10 * k, 12, 0)], rgb(look.main), (4, 2))
        part.form([(-13 * k, 8), (0, 6), (13 * k, 8), (14 * k, 22), (0, 25), (-14 * k, 22)], rgb(look.trim), (3, 2),
                  (1.8, 1.6))

    pair(part, hand)


def mittens(part, look):
    """Thick mittens with a furry cuff."""
    def hand(part, k):
        part.form([(-10 * k, 8, 0), (-12 * k, -12), (-6 * k, -27), (6 * k, -27), (13 * k, -12), (11 * k, 8, 0)],
                  rgb(look.main),
                  (4, 2), (2, 1.8), deco=lambda c: star(c, k, -12, 7, rgb(look.grip), 1, .36))
        part.form([(-9 * k, 2), (-19 * k, -7), (-15 * k, -15), (-8 * k, -8)], rgb(look.main), (2, 2))
        cuff = [(15 * math.cos(i * TURN / 12), 14 + 8 * math.sin(i * TURN / 12)
                 + (2 if i % 2 else 0)) for i in range(12)]
        part.form(cuff, rgb(look.trim), (2.4, 2.4), (1.4, 1.4))

    pair(part, hand)


def bracers(part, look):
    """Laced guards for the lower arm."""
    def arm(part, k):
        def lacing(c):
            for y in (-16, -7, 2, 11):
                line(c, [(-5, y), (5, y + 6)], 1.8, rgb(look.trim))
                line(c, [(5, y), (-5, y + 6)], 1.8, rgb(look.trim))

        part.form([(-10, -24, 0), (0, -27), (10, -24, 0), (14, 22, 0), (0, 27), (-14, 22, 0)], rgb(look.main), (4, 2),
                  (2.2, 1.6),
                  deco=lacing)
        for y, half in ((-22, 11), (20, 15)):
            part.form(box(-half, y - 3, half, y + 3, 2), rgb(look.metal), (2, 1.4))

    pair(part, arm)


def beads(part, look):
    """A string of prayer beads with a tassel."""
    tassel(part, 0, 24, 15, rgb(look.grip), 10)
    for i in range(14):
        angle = TURN * i / 14 + TURN / 4
        part.form(oval(25 * math.cos(angle), -4 + 23 * math.sin(angle), 6.4 if i else 8.4),
                  rgb(look.main if i % 4 else look.trim),
                  (2, 2), (1.4, 1.4))


def arm_rings(part, look):
    for y, radius in ((13, 25), (-11, 20)):
        part.form(hoop(0, y, radius - 9, radius, .62), rgb(look.main), (3, 3), (2, 2))
        part.form(oval(0, y + radius * .5, 4.4), rgb(look.grip), (1.4, 1.4), ink=.7)
    part.on(lambda c: glint(c, -15, -18, 7))
