"""What people hold: 0, 0 is the grip, up leads away from the hand."""
import math

from draw.figures_forms import (DARK_WOOD, GOLD, INK, JADE, LIGHT_WOOD, PAPER, RED, STEEL, fill, fill_box, halo, line,
                                oval, path, registry, rgb, shade, star, taper, tint)
from draw.figures_hair import lock, ribbon

THINGS, thing = registry()
HOLD = {  # thing: how the arm holds it, how many degrees it leans outwards (0 = upright)
    'spear': ('pole', 8), 'trident': ('pole', 8), 'oar': ('pole', 8), 'staff': ('pole', 8), 'brush': ('pole',
            8), 'hammer': ('down', 36),
    'wrench': ('bent', 24), 'sword': ('down', 150), 'lantern': ('bent', 0), 'polelamp': ('bent', 0), 'lute': ('strum',
            52), 'wok': ('bent', 20),
    'ladle': ('bent', 20), 'steamer': ('bent', 0), 'scroll': ('bent', 6), 'book': ('bent', 4), 'umbrella': ('high',
            -7), 'abacus': ('bent', 8),
    'fan': ('bent', 14), 'telescope': ('bent', 40), 'gourd': ('down', 0), 'orb': ('bent', 0), 'basket': ('bent',
            0), 'drum': ('bent', 0),
    'parcel': ('bent', 4), 'shield': ('bent', 0), 'scissors': ('bent', 24), 'flute': ('bent', 36)}


def grip(name, side):
    """Things lean outwards; the lute lies across."""
    return HOLD[name][1] * (1 if name == 'lute' else side)


def shaft(part, top, foot, half, color, x=0, rings=()):
    """A staff, handle or shaft, with rings."""
    part.form([(x - half, top, 0), (x + half, top, 0), (x + half, foot, 0), (x - half, foot, 0)], color,
              shade_by=(half * .7, 0), light_by=(half * .5, 0), thin=.3)
    for y, ring_color in rings:
        part.form([(x - half - .8, y - 3, 0), (x + half + .8, y - 3, 0), (x + half + .8, y + 3, 0),
                   (x - half - .8, y + 3, 0)], ring_color, shade_by=(1.2, .5), light_by=(.8, .8), thin=.3)


def dumpling(part, x, y, size, turn=0):
    cos, sin = math.cos(turn), math.sin(turn)

    def at(u, v, *bulge):
        return (x + (u * cos - v * sin) * size, y + (u * sin + v * cos) * size) + bulge

    def details(c):
        for u in (-.55, -.18, .18, .55):
            taper(c, (at(u, -.62 + abs(u) * .35), at(u * .8, -.2), at(u * .75, .12)), .3, 1.1, .2, rgb('#b98f72'))

    part.form([at(-1.1, .1), at(-.85, -.35), at(0, -.72), at(.85, -.35), at(1.1, .1), at(.6, .55), at(0, .62),
               at(-.6, .55)], rgb('#fbf0dc'), shade_by=(1.6, 1.4), light_by=(.8, .8), shade_color=rgb('#dcbfa0'),
              deco=details)


@thing
def spear(part, look):
    shaft(part, 84, -118, 2.1, rgb('#9c4632') if look.rank else LIGHT_WOOD,
          rings=((-104, look.fitting), (70, look.fitting)))
    for x, long in ((-7, 26), (0, 31), (7, 25)):
        lock(part, 0, -112, x * 1.3, -100, x, -112 + long, 9, RED, start=.4, shine=None)

    def details(c):
        fill(c, [(0, -154, 0), (9, -132, 0), (0, -108, 0)], shade(STEEL), .8)

    part.form([(0, -152, 0), (7, -132), (6, -120), (2.6, -110, 0), (-2.6, -110, 0), (-6, -120), (-7, -132)], STEEL,
              shade_by=(0, 0), deco=details)
    if look.rank >= 2:
        part.form([(-3, -113, 0), (-13, -124), (-12, -133, 0), (-6, -126), (0, -121), (6, -126), (12, -133, 0),
                   (13, -124), (3, -113, 0)], look.fitting, shade_by=(1.2, 1.2))


@thing
def trident(part, look):
    shaft(part, 80, -98, 2.1, rgb('#3b6f7a'), rings=((-88, look.fitting), (66, look.fitting)))
    for side in (-1, 1):
        part.form([(0, -98, 0), (side * 11, -101), (side * 15, -112), (side * 14, -134, 0), (side * 9, -114),
                   (side * 5, -107), (0, -106, 0)], STEEL, shade_by=(1.4, 1))
    part.form([(0, -146, 0), (4.5, -128), (3, -98, 0), (-3, -98, 0), (-4.5, -128)], STEEL, shade_by=(1.4, 1))
    part.form(oval(0, -97, 5, 4), look.fitting, shade_by=(1.4, 1.4))


@thing
def oar(part, look):
    shaft(part, 66, -80, 2.6, LIGHT_WOOD)

    def details(c):
        for y, h, size in ((-126, 10, look.accent), (-113, 3, PAPER)):
            fill_box(c, -20, y, 40, h, size)
        taper(c, ((0, -84), (.5, -110), (0, -140)), .4, 1.3, .4, DARK_WOOD, .7)

    part.form([(-3, -78, 0), (-11, -94), (-12, -130), (-7, -142), (0, -144), (7, -142), (12, -130), (11, -94),
               (3, -78, 0)], LIGHT_WOOD, shade_by=(3, 1), deco=details)
    part.form([(-8, 62, 0), (8, 62, 0), (8, 68, 0), (-8, 68, 0)], DARK_WOOD, shade_by=(2, 1))


@thing
def staff(part, look):
    shaft(part, 82, -96, 2.1, DARK_WOOD, rings=((-92, look.fitting),))

    def details(c):
        oval(0, -114, 16, 19)(c)
        c.new_sub_path()
        c.save()
        c.translate(0, -114)
        c.scale(11, 14)
        c.arc_negative(0, 0, 1, 0, -math.tau)
        c.restore()

    part.form(details, look.fitting, shade_by=(2, 2))
    for side in (-1, 1):
        for y in (-110, -100):

            def details2(c, side=side, y=y):
                oval(side * 15, y + 9, 4.6)(c)
                c.new_sub_path()
                c.arc_negative(side * 15, y + 9, 2.2, 0, -math.tau)

            part.form(details2, tint(look.fitting, .3), shade_by=(.8, .8), ink=.6)
    part.form([(0, -141, 0), (4, -133), (0, -128), (-4, -133)], look.fitting, shade_by=(1, 1))


@thing
def hammer(part, look):
    shaft(part, 16, -58, 3, LIGHT_WOOD, rings=((-44, look.fitting), (12, DARK_WOOD)))

    def details(c):
        fill_box(c, -6, -80, 12, 40, look.fitting)
        fill_box(c, 2, -80, 4, 40, shade(look.fitting))

    part.form([(-21, -74, 0), (17, -74, 0), (24, -70, 0), (24, -54, 0), (17, -50, 0), (-21, -50, 0), (-25, -54, 0),
               (-25, -70, 0)], rgb('#8591b0'), shade_by=(3, 5), light_by=(2, 2), deco=details)
    if look.rank >= 2:
        part.on(lambda c: star(c, 0, -62, 6, PAPER))


@thing
def wrench(part, look):
    shaft(part, 14, -46, 3.2, STEEL, rings=((8, look.accent),))
    part.form([(-4, -44, 0), (-12, -52), (-12, -66), (-5, -72, 0), (-4, -60, 0), (4, -60, 0), (5, -72, 0), (12, -66),
               (12, -52), (4, -44, 0)], STEEL, shade_by=(2, 2))


@thing
def sword(part, look):
    part.form([(-3.4, -14, 0), (-4.6, -60), (-1, -92, 0), (4.2, -76), (4.2, -14, 0)], STEEL, shade_by=(3.4, 0),
              light_by=(1, 0))
    part.on(lambda c: taper(c, ((-1, -18), (-1.2, -50), (-.4, -80)), 1, 1.3, .2, (1, 1, 1), .9))
    part.form([(-12, -15), (0, -12), (12, -15), (11, -8), (0, -6), (-11, -8)], look.fitting, shade_by=(1.6, 1.6))
    shaft(part, -8, 14, 2.4, look.accent)
    part.form(oval(0, 16, 4), look.fitting, shade_by=(1, 1))
    lock(part, 0, 18, 6, 30, 2, 42, 6, RED, start=.5, shine=None)


@thing
def lantern(part, look):
    part.on(lambda c: halo(c, 0, 38, 62, GOLD, .55))

    def lines(c):
        line(c, [(0, 0), (0, 16)], 3.6, INK)
        line(c, [(0, 0), (0, 16)], 1.4, look.fitting)

    part.on(lines)
    paper = rgb('#ffd56a')

    def details(c):
        halo(c, -1, 39, 17, (1, 1, .9), .95)
        for x in (-11, 0, 11):
            taper(c, ((x * .55, 19), (x, 38), (x * .6, 56)), 1, 1.3, 1, rgb('#c0592b'), .8)

    part.form([(-10, 20, 0), (-17, 30), (-18, 42), (-11, 55, 0), (11, 55, 0), (18, 42), (17, 30), (10, 20, 0)], paper,
              shade_by=(3, 2), shade_color=rgb('#ee8f35'), foot=0, deco=details)
    for y, half in ((15, 8), (53, 9)):
        part.form([(-half, y, 0), (half, y, 0), (half + 2, y + 6, 0), (-half - 2, y + 6, 0)] if y < 30
                  else [(-half - 2, y, 0), (half + 2, y, 0), (half, y + 6, 0), (-half, y + 6, 0)], rgb('#8e3b2e'),
                  shade_by=(2, 1))
    lock(part, 0, 58, 3, 68, 0, 78, 7, RED, start=.5, shine=None)


@thing
def polelamp(part, look):
    part.on(lambda c: halo(c, 34, -46, 60, GOLD, .55))
    part.form([(-3, 16, 0), (3, 16, 0), (4, -40), (18, -78), (35, -84, 0), (34, -79, 0), (22, -74), (9, -40)],
              LIGHT_WOOD, shade_by=(1.4, 0))

    def lines(c):
        line(c, [(33, -81), (33, -66)], 3.4, INK)
        line(c, [(33, -81), (33, -66)], 1.3, look.fitting)

    part.on(lines)

    def details(c):
        halo(c, 33, -51, 15, (1, 1, .9), .95)
        for x in (-5, 5):
            taper(c, ((33 + x * .8, -66), (33 + x, -52), (33 + x * 1.2, -40)), 1, 1.2, 1, rgb('#8e3b2e'))

    part.form([(24, -66, 0), (42, -66, 0), (46, -40, 0), (20, -40, 0)], rgb('#ffd56a'), shade_by=(3, 2),
              shade_color=rgb('#ee8f35'), foot=0, deco=details)
    part.form([(33, -78, 0), (48, -65, 0), (18, -65, 0)], look.main, shade_by=(2, 1))
    part.form([(18, -41, 0), (48, -41, 0), (45, -35, 0), (21, -35, 0)], look.main, shade_by=(2, 1))
    lock(part, 33, -34, 35, -26, 33, -16, 6, RED, start=.5, shine=None)


@thing
def lute(part, look):

    def details(c):
        for y in (-22, -30, -38, -46, -54):
            fill_box(c, -9, y, 18, 1.6, look.fitting)

    part.form([(-3, -10, 0), (-3, -64, 0), (3.4, -64, 0), (4, -10, 0)], DARK_WOOD, shade_by=(2, 0), deco=details)
    part.form([(-3.6, -62, 0), (-4, -74), (2, -84), (11, -84), (12, -78, 0), (6, -76), (4, -62, 0)], DARK_WOOD,
              shade_by=(1.4, 1.4))
    for y in (-66, -72):

        def lines(c, y=y):
            line(c, [(-9, y), (9, y - 1)], 4, INK)
            line(c, [(-9, y), (9, y - 1)], 1.8, PAPER)

        part.on(lines)

    def details2(c):
        line(c, [(0, -11), (15, 12), (16, 25), (0, 36), (-16, 25), (-15, 12)], 1.3, look.fitting, .9, True)
        for x, size in ((-9, .2), (9, -.2)):
            fill(c, oval(x, 8, 2.2, 4.6, size), INK)
        fill_box(c, -7, 25, 14, 3.6, DARK_WOOD)
        for x in (-4, -1.3, 1.3, 4):
            line(c, [(x * .6, -40), (x, 26)], .7, PAPER, .95)

    part.form([(0, -16), (9, -10), (20, 10), (21, 26), (12, 38), (0, 41), (-12, 38), (-21, 26), (-20, 10), (-9, -10)],
              rgb('#c8763c') if look.rank < 3 else rgb('#a8442e'), shade_by=(4, 3), light_by=(2, 2), deco=details2)

    def lines2(c):
        for x in (-4, -1.3, 1.3, 4):
            line(c, [(x * .55, -62), (x * .9, 4)], .7, PAPER, .9)

    part.on(lines2)


@thing
def wok(part, look):
    shaft(part, 10, -20, 2.8, LIGHT_WOOD)
    dumpling(part, -13, -60, 9, -.4)
    dumpling(part, 10, -66, 8, .5)
    dumpling(part, -4, -80, 8, .1)
    part.form([(-32, -40, 0), (-24, -24), (-8, -16), (8, -16), (24, -24), (32, -40, 0), (16, -35), (-16, -35)],
              rgb('#545d7c'), shade_by=(4, 4), light_by=(2, 2))

    def details(c):
        fill(c, oval(0, -38.6, 28, 4.4), rgb('#39405c'))

    part.form(oval(0, -40, 32, 6), rgb('#7b86a8'), shade_by=None, light_by=None, ink=0, deco=details)

    def lines(c):
        for x in (-22, 22):
            taper(c, ((x, -48), (x + 7, -56), (x - 5, -64), (x + 2, -74)), .5, 3, .4, (1, 1, 1), .5)

    part.on(lines)


@thing
def ladle(part, look):
    shaft(part, 10, -44, 2, STEEL)
    part.form([(-3, -46, 0), (-13, -46, 0), (-11, -56), (0, -61), (11, -56), (13, -46, 0)], STEEL, shade_by=(2.4, 2))


@thing
def steamer(part, look):
    for y in (-4, -20):

        def details(c, y=y):
            fill_box(c, -30, y - 5, 60, 3, rgb('#a8683c'))
            for x in range(-20, 24, 8):
                line(c, [(x, y - 14), (x, y - 5)], .8, rgb('#a8683c'))

        part.form([(-25, y - 14, 0), (25, y - 14, 0), (25, y, 0), (0, y + 3), (-25, y, 0)], rgb('#dfb070'),
                  shade_by=(5, 0), light_by=(2, 0), deco=details)
    part.form(oval(0, -34, 25, 6), rgb('#f0cf96'), shade_by=None, light_by=None, ink=1)
    for x, y in ((-12, -38), (12, -38), (0, -43)):
        part.form([(x - 9, y + 3), (x - 7, y - 6), (x, y - 10, 0), (x + 7, y - 6), (x + 9, y + 3), (x, y + 6)],
                  rgb('#fdf3e2'), shade_by=(2, 2), light_by=None, shade_color=rgb('#dcc0a6'))

    def lines(c):
        for x in (-8, 9):
            taper(c, ((x, -54), (x + 8, -64), (x - 6, -74), (x + 2, -86)), .5, 3.4, .4, (1, 1, 1), .55)

    part.on(lines)


@thing
def scroll(part, look):

    def details(c):
        for index, (x, length) in enumerate(((-14, 20), (-8, 15), (-2, 20), (4, 12), (10, 19))):
            line(c, [(x, -12 + abs(index)), (x, -12 + length)], 1.6, rgb('#6d4b46'), .8)
        fill_box(c, 12, 2, 6, 6, RED)

    part.form([(-22, -16, 0), (22, -20, 0), (22, 12, 0), (-22, 16, 0)], PAPER, shade_by=(2, 2), deco=details)
    for x, y in ((-23, 0), (23, -4)):
        shaft(part, y - 20, y + 20, 3.4, look.accent, x=x, rings=((y - 20, look.fitting), (y + 20, look.fitting)))


@thing
def book(part, look):

    def details(c):
        line(c, [(-11, -22), (-8, 1)], 1.2, look.fitting)
        star(c, 4, -12, 6, look.fitting)

    part.form([(-17, -22, 0), (14, -25, 0), (17, -2, 0), (-14, 2, 0)], look.main, shade_by=(2, 2), deco=details)
    part.form([(-14, 2, 0), (17, -2, 0), (17, 3, 0), (-13, 7, 0)], PAPER, shade_by=None, light_by=None)


@thing
def umbrella(part, look):
    shaft(part, 20, -142, 1.9, rgb('#b98552'))

    def raised(points):
        return [(x, y - 60, *bulge) for x, y, *bulge in points]

    def deco(c):
        c.translate(0, -60)
        for index, x in enumerate((-62, -36, -10, 16, 42, 66)):
            taper(c, ((0, -112), (x * .75, -104), (x, -66)), .7, 1.2, 1.4, shade(shade(look.accent)), .55)
        line(c, [(-66, -73), (-34, -82), (0, -85), (34, -82), (66, -73)], 3, PAPER, .9)
        line(c, [(-50, -87), (-26, -94), (0, -96), (26, -94), (50, -87)], 1.2, look.fitting, .9)
        if look.rank >= 1:
            for x, y in ((-34, -90), (30, -92), (2, -104)):
                for angle in range(5):
                    fill(c, oval(x + 3.4 * math.cos(angle * 1.257 - 1.57), y + 3.0 * math.sin(angle * 1.257 - 1.57),
                                 2.3), PAPER)
                fill(c, oval(x, y, 1.5), GOLD)

    part.form(raised([(0, -115), (34, -106), (60, -86), (72, -62, 0), (60, -68), (47, -63, 0), (34, -69),
                      (18, -64.5, 0), (3, -70), (-12, -64.5, 0), (-27, -69), (-42, -63, 0), (-57, -68), (-72, -62, 0),
                      (-60, -86), (-34, -106)]), look.accent, shade_by=(6, 3), light_by=(3, 2.4), deco=deco, foot=.35)
    part.form(raised([(-3, -124, 0), (3, -124, 0), (5, -113, 0), (-5, -113, 0)]), look.fitting, shade_by=(1.4, 1))


@thing
def abacus(part, look):

    def details(c):
        fill_box(c, -22.5, -13.5, 45, 27, rgb('#f0dcb4'))
        for x in (-18, -9, 0, 9, 18):
            line(c, [(x, -14), (x, 14)], 1.1, DARK_WOOD)
        for index, x in enumerate((-18, -9, 0, 9, 18)):
            for j, y in enumerate((-10.5 + index % 2 * 2.5, 2 + index * 7 % 3 * 1.6, 7 + index % 2, 11.2)):
                path(c, oval(x, y, 3.9, 2.5))
                c.set_source_rgb(*(RED if j == 0 else JADE if look.rank > 1 else rgb('#c98a3c')))
                c.fill_preserve()
                c.set_source_rgb(*INK)
                c.set_line_width(.9)
                c.stroke()
        fill_box(c, -23, -5.5, 46, 2.6, rgb('#7b4a30'))

    part.form([(-27, -18, 0), (27, -18, 0), (27, 18, 0), (-27, 18, 0)], rgb('#7b4a30'), shade_by=(2, 2), deco=details)
    for x in (-27, 27):
        for y in (-18, 18):
            part.form(oval(x, y, 3.6), look.fitting, shade_by=(1, 1), light_by=None)


@thing
def fan(part, look):

    def at(radius, angle):
        return radius * math.sin(angle), -radius * math.cos(angle)

    def details(c):
        line(c, [at(40, -1.1 + .22 * index) for index in range(11)], 3, look.accent)
        for index in range(1, 10):
            line(c, [at(15, -1.05 + .21 * index), at(48, -1.05 + .21 * index)], .8, DARK_WOOD, .5)
        for angle in (-.5, .1, .65):
            star(c, *at(29, angle), 5, look.fitting)

    part.form([at(16, -1.05) + (.12,), at(44, -1.05) + (0,)] + [at(47, -1.05 + .3 * index) for index in range(1, 7)]
              + [at(44, 1.05) + (0,), at(16, 1.05) + (0,), at(15, .3), at(15, -.3)],
              look.inner if look.rank < 2 else tint(look.accent, .7), shade_by=(3, 3), deco=details)
    for index in range(7):
        part.on(lambda c, index=index: line(c, [(0, 0), at(17, -1.05 + .35 * index)], 3 if index in (0, 6) else 2,
                                            DARK_WOOD))


@thing
def telescope(part, look):
    for y0, y1, half in ((8, -16, 5), (-16, -36, 6.4), (-36, -56, 8)):
        part.form([(-half, y0, 0), (half, y0, 0), (half + .6, y1, 0), (-half - .6, y1, 0)],
                  look.fitting if half != 6.4 else rgb('#7c3c34'), shade_by=(half * .8, 0), light_by=(half * .3, 0))
    part.form(oval(0, -57, 9.6, 3.6), rgb('#9fd4f2'), shade_by=None, light_by=None)


@thing
def brush(part, look):
    shaft(part, 66, -62, 2.4, rgb('#b98552'), rings=((-58, look.fitting), (60, look.fitting)))

    def details(c):
        fill(c, [(-14, -86), (-4, -82), (5, -87), (14, -83), (10, -110, 0), (-10, -110, 0)], rgb('#34305a'))

    part.form([(0, -106, 0), (8, -86), (8.5, -70), (4, -62, 0), (-4, -62, 0), (-8.5, -70), (-8, -86)], PAPER,
              shade_by=(3, 1), deco=details)


@thing
def gourd(part, look):
    part.form([(0, 0), (5, 6), (7, 13), (5, 19), (13, 27), (15, 38), (8, 48), (0, 50), (-8, 48), (-15, 38), (-13, 27),
               (-5, 19), (-7, 13), (-5, 6)], rgb('#dd9a45'), shade_by=(3, 3), light_by=(2, 2))
    part.form([(-6, 17), (6, 17), (6, 22), (-6, 22)], RED, shade_by=(1, 1), light_by=None)
    part.form([(-2.6, -5, 0), (2.6, -5, 0), (3, 2, 0), (-3, 2, 0)], DARK_WOOD, shade_by=(1, 0), light_by=None)
    lock(part, 4, 21, 14, 30, 12, 42, 5, RED, start=.5, shine=None)


@thing
def orb(part, look):
    part.on(lambda c: halo(c, 0, -34, 46, rgb('#8fd0ff'), .6))

    def details(c):
        halo(c, -4, -39, 12, (1, 1, 1), .8)
        for x, y, size in ((4, -30, 4), (-5, -28, 2.6), (5, -41, 2.6)):
            star(c, x, y, size, (1, 1, 1))

    part.form(oval(0, -34, 15), rgb('#5f8fe8'), shade_by=(3, 3), light_by=(2, 2), deco=details)
    for radius in (.45, -.6):

        def lines(c, radius=radius):
            c.translate(0, -34)
            c.rotate(radius)
            c.scale(1, .3)
            c.new_path()
            c.arc(0, 0, 23, 0, math.tau)
            c.restore()
            c.save()
            c.set_source_rgb(*INK)
            c.set_line_width(4)
            c.stroke_preserve()
            c.set_source_rgb(*look.fitting)
            c.set_line_width(1.8)
            c.stroke()

        part.on(lines)


@thing
def basket(part, look):
    for x, y, color in ((-10, -4, JADE), (0, -9, rgb('#7cc46a')), (10, -4, JADE), (-4, -4, rgb('#e98aa0')),
                        (6, -7, GOLD)):
        part.form([(x, y - 10, 0), (x + 6, y - 2), (x, y + 8), (x - 6, y - 2)], color, shade_by=(1.5, 1.5))

    def details(c):
        for y in (5, 11, 17):
            line(c, [(-20, y), (20, y)], 1.1, DARK_WOOD, .6)
        for x in (-14, -7, 0, 7, 14):
            line(c, [(x, 0), (x * .7, 25)], 1.1, DARK_WOOD, .6)

    part.form([(-19, 0, 0), (19, 0, 0), (14, 22), (0, 25), (-14, 22)], rgb('#c99555'), shade_by=(4, 3), deco=details)


@thing
def drum(part, look):
    part.form(oval(0, -2, 20, 20), look.accent, shade_by=(3, 3))
    part.form(oval(-1, -3, 15.5, 15.5), PAPER, shade_by=(2, 2), deco=lambda c: star(c, -1, -3, 9, RED, .85, .5, 8))
    for t in range(8):
        part.form(oval(18 * math.cos(t * .785), -2 + 18 * math.sin(t * .785), 1.7), look.fitting, shade_by=None,
                  light_by=None, ink=0)


@thing
def parcel(part, look):

    def details(c):
        line(c, [(-1, -20), (3, 14)], 3.2, RED)
        line(c, [(-18, -1), (19, -5)], 3.2, RED)

    part.form([(-18, -16, 0), (16, -19, 0), (19, 10, 0), (-15, 14, 0)], rgb('#d8a565'), shade_by=(3, 3), deco=details)
    ribbon(part, 1, -18, RED, .55, 0)


@thing
def shield(part, look):
    part.form([(0, -34), (22, -27), (26, 0), (18, 24), (0, 38, 0), (-18, 24), (-26, 0), (-22, -27)], look.main,
              shade_by=(5, 4), light_by=(2.4, 2.4), deco=lambda c: line(c,
            [(0, -28), (17, -22), (20, 0), (14, 20), (0, 31), (-14, 20), (-20, 0), (-17, -22)], 2, look.fitting, 1,
            True))
    part.form(oval(0, -1, 9), look.fitting, shade_by=(2, 2))
    part.on(lambda c: star(c, 0, -1, 6, PAPER))


@thing
def scissors(part, look):
    for side in (-1, 1):
        part.form([(0, -14, 0), (side * 5, -40), (side * 7, -72, 0), (side * -1, -40), (side * -3, -14, 0)], STEEL,
                  shade_by=(1.5, .5))

        def details(c, side=side):
            oval(side * 9, 4, 8, 10, side * .2)(c)
            c.new_sub_path()
            c.arc_negative(side * 9, 4, 4.4, 0, -math.tau)

        part.form(details, look.accent, shade_by=(1.6, 1.6))
    part.form(oval(0, -16, 3), look.fitting, shade_by=None)


@thing
def flute(part, look):
    shaft(part, 20, -46, 2.3, JADE, rings=((-30, look.fitting), (6, look.fitting)))
    lock(part, 0, 20, 5, 32, 1, 44, 6, RED, start=.5, shine=None)
