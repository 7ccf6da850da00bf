"""Hats and hair ornaments, in head coordinates."""
import math

from draw.figures_forms import (BLUE, GOLD, INK, JADE, PAPER, RED, curve, fill, line, oval, registry, rgb, shade, star,
                                taper, tint)
from draw.figures_hair import lock

HATS, hat = registry()
# These hide buns and tufts.
COVER = {'straw', 'chef', 'helmet', 'hood', 'cap', 'scarf', 'round', 'beanie', 'tall', 'monkhat'}


@hat
def straw(part, look):

    def details(c):
        for index in range(1, 5):
            line(c, [(-74 + index * 13, -27 + -58 * index / 5 * .95), (4, -14 - 62 * index / 5 * .9),
                     (78 - index * 13, -27 - 58 * index / 5 * .95)], 1.1, rgb('#8d6a3c'), .75)
        for x in (-58, -38, -18, 2, 24, 44, 62):
            taper(c, ((4, -92), (4 + (x - 4) * .5, -60), (x, -18)), .5, 1.3, .8, rgb('#8d6a3c'), .75)

    part.form([(3, -97), (9, -93), (42, -58), (79, -27), (74, -21), (40, -13), (2, -10), (-38, -13), (-72, -21),
               (-76, -27), (-38, -58), (-3, -93)], rgb('#dfb774'), shade_by=(5, 3), light_by=(2.4, 2), deco=details)
    part.form([(-3, -93), (4, -98), (11, -93), (19, -83, 0), (4, -79), (-11, -83, 0)], look.accent, shade_by=(2, 1))


@hat
def chef(part, look):

    def details(c):
        for x in (-28, -8, 14, 34):
            taper(c, ((x, -34), (x * 1.1, -54), (x * 1.2, -72)), 2.4, 1.6, .2, rgb('#b6a6b8'), .8)

    part.form([(-50, -38, 0), (-60, -60), (-46, -84), (-20, -84), (4, -96), (30, -86), (54, -82), (62, -58),
               (52, -37, 0), (2, -33)], rgb('#fbf5e8'), shade_by=(6, 4), shade_color=rgb('#cfc0cc'), deco=details)

    def details2(c):
        if look.rank >= 1:
            star(c, 6, -29.5, 6, GOLD)

    part.form([(-53, -42, 0), (2, -37), (55, -41, 0), (56, -26, 0), (2, -21), (-54, -27, 0)], look.accent,
              shade_by=(3, 2), deco=details2)


@hat
def scarf(part, look):
    for row in ((-50, -26, -74, -30, -82, -10, 13), (-50, -24, -70, -14, -70, 8, 12)):
        lock(part, *row, look.accent, start=.6, shine=None)

    def details(c):
        line(c, [(-56, -18), (-32, -31), (2, -37), (34, -31), (57, -18)], 2, tint(look.accent, .6))
        for x, y in ((-32, -44), (-12, -52), (8, -46), (28, -49), (42, -36), (-44, -30)):
            fill(c, oval(x, y, 2.4), tint(look.accent, .7))

    part.form([(-55, -14, 0), (-53, -36), (-36, -56), (-2, -64), (32, -57), (51, -38), (55, -14, 0), (34, -27),
               (2, -33), (-32, -27)], look.accent, shade_by=(5, 3), light_by=(2.4, 2.4), deco=details)
    part.form(oval(-52, -22, 6, 7), tint(look.accent, .1), shade_by=(1.4, 1.4))


@hat
def goggles(part, look):
    part.form([(-51, -38, 0), (2, -34), (50, -38, 0), (53.5, -29, 0), (2, -25), (-54, -29, 0)], rgb('#6b4130'),
              shade_by=(2, 2), light_by=None)
    for x, radius in ((-15, 14), (21, 13)):
        part.form(oval(x, -32, radius, radius * .95), look.gilding, shade_by=(2.4, 2.4))
        part.form(oval(x, -32, radius * .68, radius * .64), rgb('#58b6c9'), shade_by=(2, 2), light_by=None, ink=0,
                  deco=lambda c, x=x, radius=radius: taper(
                      c, ((x - radius * .45, -29), (x - radius * .3, -38), (x + radius * .2, -39)), 1, 3.6, 1,
                      (1, 1, 1), .85))


@hat
def helmet(part, look):
    shell = look.metal if look.rank < 4 else rgb('#b9392f')

    def details(c):
        for side in (-1, 1):
            fill(c, [(8 + side * 26, -64, 0), (8 + side * 33, -58, 0), (8 + side * 36, -14, 0),
                     (8 + side * 26, -13, 0)], shade(shell), .7)
        line(c, [(2, -76), (8, -13)], 5, look.gilding)

    part.form([(-54, -17, 0), (-52, -40), (-33, -60), (2, -74), (37, -60), (54, -40), (56, -17, 0), (8, -13)], shell,
              shade_by=(6, 4), light_by=(3, 3), deco=details)

    def details2(c):
        for x in (-48, -30, -13, 29, 46):
            fill(c, oval(x, -16.4 + abs(x) * -.03 + 2, 1.7), shade(shade(look.gilding)))

    part.form([(-59, -22, 0), (8, -18), (60, -22, 0), (61, -12, 0), (8, -7), (-60, -12, 0)], look.gilding,
              shade_by=(3, 2.4), deco=details2)
    part.form([(-4, -68, 0), (9, -68, 0), (6, -80, 0), (0, -80, 0)], look.gilding, shade_by=(1.4, 1))
    for row in ((2, -78, -6, -106, -34, -98, 15), (3, -78, 4, -112, -16, -116, 14), (4, -78, 18, -100, 8, -116, 10)):
        lock(part, *row, RED, start=.5, shine=None)
    part.form([(8, -47, 0), (19, -31), (8, -5, 0), (-3, -31)], look.gilding, shade_by=(2, 1.6))
    part.form(oval(8, -29, 4), rgb('#3fa3d8') if look.rank >= 2 else RED, shade_by=(1, 1), ink=.3)


@hat
def hood(part, look):

    def frame(c):
        curve(c, [(-36, 46, 0), (-61, 20), (-64, -22), (-46, -56), (-10, -74), (22, -68), (50, -51), (65, -20),
                  (60, 22), (36, 48, 0), (50, 20), (52, -10), (42, -32), (14, -46), (-18, -44), (-42, -28), (-50, -4),
                  (-48, 22)])

    def details(c):
        line(c, [(-38, 44), (-50, 22), (-52, -4), (-44, -30), (-18, -47), (15, -49), (44, -34), (54.5, -10), (52, 21),
                 (38, 46)], 3.4, look.gilding if look.rank >= 1 else tint(look.main, .3))
        if look.rank >= 2:
            for x, y in ((-53, -34), (-30, -58), (34, -58), (57, -34)):
                star(c, x, y, 4, GOLD)

    part.form(frame, look.main, shade_by=(4, 3), light_by=(2.4, 2.4), deco=details)


@hat
def cap(part, look):
    part.form([(-50, -36, 0), (-60, -52), (-36, -68), (4, -72), (44, -66), (62, -50), (52, -34, 0), (2, -30)],
              look.main if look.main != PAPER else BLUE, shade_by=(5, 3), light_by=(2.4, 2.4))
    part.form([(-53, -42, 0), (2, -38), (54, -41, 0), (55, -28, 0), (2, -23), (-54, -28, 0)], PAPER, shade_by=(3, 2),
              deco=lambda c: line(c, [(-56, -31.5), (2, -26.5), (57, -31.5)], 2.2, look.accent))
    part.form([(-28, -27, 0), (8, -24), (46, -28, 0), (44, -17), (10, -11), (-24, -16)], rgb('#3b3560'),
              shade_by=(2, 2), light_by=(1.6, 1.6))
    part.form(oval(8, -34, 7), look.gilding, shade_by=(1.6, 1.6), deco=lambda c: star(c, 8, -34, 5.6, PAPER))


@hat
def round_(part, look):

    def details(c):
        for x in (-30, -12, 12, 32):
            taper(c, ((3, -74), (3 + x * .7, -62), (x, -34)), .5, 1.4, 1, shade(shade(look.accent)), .7)
        line(c, [(-56, -31), (2, -26.5), (57, -31)], 7, shade(look.accent, .7))
        line(c, [(-56, -36), (2, -31.5), (57, -36)], 1.3, look.gilding)

    part.form([(-50, -28, 0), (-48, -50), (-28, -68), (3, -74), (34, -67), (51, -48), (54, -26, 0), (2, -21),
               (-53, -26, 0)], look.accent, shade_by=(5, 3), light_by=(2.4, 2.4), deco=details)
    part.form(oval(3, -76, 6), RED if look.rank < 3 else GOLD, shade_by=(1.6, 1.6))
    part.form([(8, -35), (14, -28), (8, -21), (2, -28)], JADE if look.rank else look.gilding, shade_by=(1, 1), ink=.6)


@hat
def tall(part, look):
    for side in (-1, 1):
        part.form([(4 + side * 30, -52, 0), (4 + side * 60, -60), (4 + side * 84, -52), (4 + side * 60, -46),
                   (4 + side * 30, -45, 0)], shade(rgb('#4d4278'), .2), shade_by=(1.6, 1.6))
    part.form([(-49, -30, 0), (-42, -60, 0), (2, -66), (47, -60, 0), (53, -30, 0), (2, -25)], rgb('#4d4278'),
              shade_by=(4, 2))
    part.form([(-26, -60, 0), (-20, -86, 0), (3, -91), (27, -86, 0), (32, -60, 0), (2, -65)], rgb('#4d4278'),
              shade_by=(4, 2))
    part.on(lambda c: line(c, [(-47, -34), (2, -29.5), (51, -34)], 1.8, look.gilding))
    part.form([(6, -48), (13, -40), (6, -32), (-1, -40)], JADE if look.rank < 3 else GOLD, shade_by=(1.4, 1.4))


@hat
def pin(part, look):
    for angle in range(5):
        part.form(oval(-36 + 8 * math.cos(angle * 1.257 - 1.57), -36 + 8 * math.sin(angle * 1.257 - 1.57), 6.4),
                  RED if look.rank < 1 else look.accent, shade_by=(1.6, 1.6), ink=.9)
    part.form(oval(-36, -36, 3.8), GOLD, shade_by=(1, 1), ink=0)
    if look.rank >= 1:
        for index in range(1 + min(look.rank, 3)):
            part.form(oval(-42 - index * .6, -21 + index * 6.4, 2.8), GOLD if index % 2 else PAPER, shade_by=(.8, .8),
                      light_by=None, ink=.6)


@hat
def crown(part, look):
    part.form([(-46, -20), (-20, -36), (8, -41), (34, -35), (52, -18), (34, -29), (8, -35), (-20, -30)], GOLD,
              shade_by=(1.4, 1.4))
    part.form([(-3, -38, 0), (-5, -53), (8, -64, 0), (3, -51), (8, -46), (13, -51), (10, -64, 0), (21, -53),
               (19, -38, 0), (8, -34)], GOLD, shade_by=(1.8, 1.8))
    part.form(oval(8, -44, 4), rgb('#7fd0ff') if look.rank < 4 else RED, shade_by=(1.2, 1.2), ink=.4)
    if look.rank >= 3:
        for side in (-1, 1):
            part.form([(8 + side * 24, -36, 0), (8 + side * 30, -52, 0), (8 + side * 35, -31, 0)], GOLD,
                      shade_by=(1, 1))


@hat
def beanie(part, look):

    def details(c):
        for x in (-38, -22, -6, 12, 28, 42):
            taper(c, ((2, -66), (2 + x * .8, -54), (x, -28)), .5, 1.3, 1, shade(shade(look.main)), .6)

    part.form([(-54, -24, 0), (-52, -42), (-34, -61), (2, -68), (34, -61), (52, -42), (55, -24, 0), (2, -20)],
              look.main, shade_by=(5, 3), light_by=(2.4, 2.4), deco=details)

    def details2(c):
        for x in range(-52, 56, 8):
            line(c, [(x, -36), (x * 1.02, -12)], 1.1, shade(shade(look.inner)), .5)

    part.form([(-56, -36, 0), (2, -30), (57, -36, 0), (57, -22, 0), (2, -15), (-56, -22, 0)], look.inner,
              shade_by=(3, 2.4), deco=details2)


@hat
def band(part, look):
    for row in ((-50, -18, -78, -26, -84, 0, 11), (-50, -16, -72, -8, -70, 20, 10)):
        lock(part, *row, look.accent, start=.6, shine=None)
    part.form([(-56, -33, 0), (2, -28), (57, -33, 0), (57, -23, 0), (2, -17.5), (-56, -23, 0)], look.accent,
              shade_by=(2, 2))
    if look.rank >= 1:
        part.form([(-2, -29, 0), (18, -29, 0), (18, -16, 0), (-2, -16, 0)], look.gilding, shade_by=(1.4, 1.4),
                  deco=lambda c: star(c, 8, -22.5, 5.5, PAPER))


@hat
def monkhat(part, look):

    def details(c):
        line(c, [(-56, -31), (2, -26), (57, -31)], 3, GOLD if look.rank >= 2 else tint(look.accent, .4))
        for x0, x1 in ((-31, -30), (-10, -12), (15, 17), (36, 35)):
            taper(c, ((x0, -66 if abs(x0) > 20 else -78), (x1, -50), (x1 * .9, -34)), 1.6, 1.5, .3,
                  shade(shade(look.accent)), .8)
        for x, y, radius in ((3, -54, 8), (-21, -50, 5), (26, -50, 5)):
            star(c, x, y, radius, GOLD if look.rank >= 2 else tint(look.accent, .5))

    part.form([(-54, -26, 0), (-55, -48), (-46, -70), (-31, -66, 0), (-28, -78), (-14, -84), (-10, -78, 0), (2, -93),
               (15, -78, 0), (20, -84), (33, -78), (36, -66, 0), (50, -70), (58, -48), (55, -26, 0), (2, -20)],
              look.accent, shade_by=(5, 3), light_by=(2.4, 2.4), deco=details)


def back_of_hat(part, kind, look):
    """What of a hat lies behind the hair."""
    if kind == 'hood':
        part.form([(-34, 44), (-60, 20), (-64, -22), (-46, -58), (-12, -76, 0), (20, -70), (50, -52), (65, -20),
                   (60, 22), (36, 46), (0, 50)], shade(look.main, .5), shade_by=None, light_by=(2, 2))
    if kind == 'straw':
        part.form(oval(1, -24, 72, 15), rgb('#8d6a3c'), shade_by=None, light_by=None)
    if kind == 'helmet':

        def details(c):
            for y in (0, 12, 24):
                line(c, [(-60, y), (0, y + 3), (60, y)], 1.4, INK)

        part.form([(-50, -20), (50, -20), (58, 26), (44, 36, 0), (0, 38), (-44, 36, 0), (-58, 26)], rgb('#4c5578'),
                  shade_by=None, light_by=None, deco=details)
