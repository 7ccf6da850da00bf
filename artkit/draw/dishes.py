"""Dishes and desserts; see `items` for their field."""
import math

from draw.base import TURN
from draw.forms import append, box, fill, glint, halo, line, lock, oval, rgb, shade, star, taper, tint
from draw.items import PAPER, WHITE, dumpling, waves

INK_GREEN = rgb('#3a5a28')


def steam(part, places=((-10, -22), (11, -22))):
    for x, y in places:
        part.on(lambda c, x=x, y=y: taper(c, ((x, y), (x + 8, y - 6), (x - 7, y - 12), (x + 2, y - 20)), .6, 4, .6,
                                          WHITE, .75))


def bowl(part, food, color='#5d8fd8', pattern=True, hot=True):
    """A bowl; food(part) fills it round 0, 6, at most 30 wide."""
    if hot:
        steam(part)

    def rim(c):
        line(c, [(-36, 14), (0, 20), (36, 14)], 2.4, PAPER)
        if pattern:
            waves(c, -26, 26, 27, tint(color, .6), .8, 4.5)

    part.form([(-35, 7, 0), (35, 7, 0), (25, 26), (12, 31), (12, 35, 0), (-12, 35, 0), (-12, 31), (-25, 26)],
              rgb(color),
              (5, 4), (2, 1), deco=rim)
    part.form(oval(0, 7, 35, 10), tint(color, .75), None, None, ink=.6)
    food(part)


def soup(part, color, things=(), thing_color='#fff8e6', radius=6):
    """A surface of soup with round things in it."""
    part.form(oval(0, 7.5, 30, 7.4), rgb(color), (0, 0), None, ink=.2)
    for x, y in things:
        part.form(oval(x, y, radius, radius * .8), rgb(thing_color), (1.8, 1.8), (1.2, 1.2), ink=.6)


def plate(part, food, color='#f4ecdc', rim='#4b74c4'):
    """A flat plate; food(part) lies on it above 0, 14."""

    def detail(c):
        append(c, oval(0, 19, 31, 9))
        c.set_source_rgba(*rgb(rim), .8)
        c.set_line_width(1.8)
        c.stroke()

    part.form(oval(0, 20, 38, 13), rgb(color), (3, 3), (2, 2), shade_color=rgb('#c9b8c4'), deco=detail)
    food(part)


def rice_porridge(part):
    def content(p):
        soup(p, '#fbf6ea')
        p.form([(-9, 3), (2, 0), (11, 5), (4, 10), (-8, 9)], rgb('#6fae5a'), (1.6, 1.4))

    bowl(part, content)


def pancake(part):
    def food(part):
        for y, color in ((12, '#d9952f'), (5, '#e8ac48'), (-2, '#f2bf62')):
            part.form(oval(0, y, 28, 10), rgb(color), (3, 2.4), (1.8, 1.6))

        def onions(c):
            for x, y in ((-16, -3), (-6, -6), (5, -1), (14, -5), (-3, 2), (18, 0)):
                fill(c, oval(x, y, 2.8, 1.8), '#3f9a4f')

        part.on(onions)

    plate(part, food)
    steam(part, ((-8, -14), (10, -14)))


def beans(part):
    def food(part):
        for x, y in ((-20, 13), (0, 15), (19, 13), (-12, 4), (8, 4), (-2, -6), (-16, 8), (15, 6)):
            part.form(oval(x, y, 9, 6.4, .5 if x % 3 else -.5), rgb('#8fbf4a'), (2, 1.8), (1.4, 1.2),
                      deco=lambda c, x=x, y=y: line(c, [(x - 3, y - 3), (x + 1, y - 4)], 1.8, INK_GREEN))

    plate(part, food)


def tea(part):
    steam(part, ((-7, -20), (7, -20)))
    part.form([(20, -4), (34, -4), (32, 14), (17, 16), (18, 10), (26, 8), (27, 2), (20, 3)], rgb('#5cbd9b'), (1.6, 1.6))
    part.form([(-24, -10, 0), (24, -10, 0), (20, 16), (9, 25), (-9, 25), (-20, 16)], rgb('#45a987'), (5, 3), (2.2, 1.6),
              deco=lambda c: waves(c, -18, 20, 9, tint('#45a987', .7), .9, 5.5))
    part.form(oval(0, -10, 24, 7), rgb('#cfeadc'), None, None, ink=.6)
    part.form(oval(0, -9, 19, 4.6), rgb('#c98738'), None, None, ink=.1)
    part.form([(-29, 24), (0, 29), (29, 24), (22, 33), (-22, 33)], rgb('#a8623a'), (2.4, 1.6))


def sugar_stick(part):
    """Golden malt sugar wound on two sticks."""

    def upright(part):
        for x in (-4, 4):
            part.form(box(x - 1.8, 0, x + 1.8, 42, 1), rgb('#dfb070'), (1, 0), None, ink=.8)

        def detail(c):
            for y in (-22, -10, 2):
                taper(c, ((-19, y), (0, y + 9), (19, y - 4)), 1, 2.6, 1, rgb('#ffe7a0'), .8)

        part.form([(0, -34), (17, -24), (20, -6), (12, 8), (0, 12), (-12, 8), (-20, -6), (-17, -24)], rgb('#f0a832'),
                  (5, 4), (2.2, 2.2), deco=detail)

    part.turned(24, upright)
    part.on(lambda c: glint(c, 2, -24, 8))


def clay_pot(part):
    steam(part, ((-11, -22), (3, -24), (14, -20)))
    for side in (-1, 1):
        part.form([(side * 28, 4), (side * 38, 2), (side * 38, 11), (side * 28, 13)], rgb('#8a4a34'), (1.6, 1.6))
    part.form([(-32, 0, 0), (32, 0, 0), (29, 20), (16, 31), (-16, 31), (-29, 20)], rgb('#a85a3c'), (5, 4), (2.2, 1.6),
              deco=lambda c: line(c, [(-33, 9), (0, 14), (33, 9)], 2.4, tint('#a85a3c', .5)))
    part.form(oval(0, 0, 32, 10), rgb('#6a3428'), None, None, ink=.6)
    part.form(oval(0, 1, 27, 7.4), rgb('#d8702e'), None, None, ink=.1)
    for x, y in ((-14, -3), (2, -6), (15, -2), (-3, 2)):
        part.form([(x - 6, y - 3, 0), (x + 6, y - 4, 0), (x + 7, y + 4, 0), (x - 5, y + 5, 0)], rgb('#fff3d6'),
                  (1.8, 1.8), ink=.6)


def sugar_dragon(part):
    """A little dragon of molten sugar on a stick."""
    part.form(box(-1.8, -6, 1.8, 44, 1), rgb('#dfb070'), (1, 0), None, ink=.8)
    body = [(-20, 16), (-30, 2), (-20, -12), (-4, -4), (4, 10), (18, 10), (24, -4), (14, -18)]

    def dragon(c):
        for width, color in ((13, '#2a1a24'), (8, '#e8922e'), (3, '#ffe09a')):
            line(c, body, width, rgb(color))

    part.on(dragon)
    part.form([(4, -26), (14, -33), (28, -28), (31, -19, 0), (20, -16), (10, -14)], rgb('#e8922e'), (2.4, 2.4))
    for x, tip in ((12, (4, -44)), (19, (16, -45))):
        lock(part, (x, -29), (x - 2, -38), tip, 5, rgb('#ffc85a'), start=.6)

    def detail(c):
        fill(c, oval(20, -24, 2.2), '#2a1a24')
        glint(c, -18, -6, 7)

    part.on(detail)


def rice_balls(part):
    bowl(part, lambda p: soup(p, '#f6e2b0', ((-16, 6), (-3, 2), (11, 5), (2, 10), (20, 8))), '#c9503c')


def wontons(part):
    def food(part):
        soup(part, '#f0c878')
        for x, y, turn in ((-14, 2, -.2), (13, 2, .2), (0, 7, 0)):
            dumpling(part, x, y, 13, turn)

        def detail(c):
            for x, y in ((-4, -4), (22, 8), (-22, 9)):
                fill(c, oval(x, y, 2.4, 1.6), '#3f9a4f')

        part.on(detail)

    bowl(part, food, '#3fa37c')


def tofu_pudding(part):
    def food(part):
        part.form([(-24, 8), (-18, -4), (-4, -8), (12, -7), (24, 6), (12, 12), (-12, 12)], rgb('#fffaf0'), (4, 3),
                  (2, 2),
                  shade_color=rgb('#e0cfc0'))
        part.on(lambda c: taper(c, ((-14, 1), (0, -6), (15, 3)), 1, 5, 1, rgb('#c9742c'), .9))

    bowl(part, food, '#8a63c8')


def steamer(part, food):
    """A bamboo steamer; food(part) lies in it."""
    steam(part, ((-13, -20), (1, -22), (14, -20)))

    def weave(c):
        for y in (15, 22):
            line(c, [(-34, y - 4), (0, y + 3), (34, y - 4)], 1.8, shade('#c98f4a'))
        for x in range(-28, 29, 8):
            line(c, [(x, 4), (x, 34)], 1, shade('#c98f4a'), .7)

    part.form([(-34, 6, 0), (34, 6, 0), (34, 25), (0, 34), (-34, 25)], rgb('#d9a25a'), (4, 3), (2, 1.6), deco=weave)
    part.form(oval(0, 6, 34, 11), rgb('#f0d6a0'), (0, 0), None, ink=.7)
    food(part)


def green_cakes(part):
    def food(part):
        for x, y in ((-15, 3), (15, 3), (0, -3), (0, 9)):
            part.form(oval(x, y, 11.5, 9), rgb('#5fae5a'), (3, 3), (2, 2), ink=.8)
            part.on(lambda c, x=x, y=y: taper(c, ((x - 7, y), (x - 5, y - 5), (x, y - 6)), .6, 2.4, .6, WHITE, .8))

    steamer(part, food)


def pear_pastry(part):
    def food(part):
        for x, y in ((-16, 8), (16, 8), (0, -4)):
            part.form([(x, y - 17), (x + 7, y - 8), (x + 13, y + 2), (x + 8, y + 10), (x - 8, y + 10),
                       (x - 13, y + 2), (x - 7, y - 8)],
                      rgb('#f2d07a'), (3, 3), (1.8, 1.8))
            part.form([(x, y - 17, 0), (x + 7, y - 24), (x + 9, y - 18)], rgb('#5fae5a'), (1, 1), ink=.7)

    plate(part, food, rim='#c9503c')


def bamboo_rice(part):
    def upright(part):
        part.form(box(-13, -36, 13, 36, 6), rgb('#7fae4a'), (5, 0), (2.4, 0))
        part.form([(-8, -24), (0, -28), (8, -24), (9, 22), (0, 27), (-9, 22)], rgb('#fff8e6'), (2, 2), None, ink=.6,
                  shade_color=rgb('#d8c4a0'))

        def detail(c):
            for x, y, color in ((-3, -16, '#b0461e'), (4, -6, '#5fae5a'), (-4, 3, '#f0a832'), (3, 13, '#b0461e'),
                                (-2, 20, '#5fae5a')):
                fill(c, oval(x, y, 3, 2.4), color)

        part.on(detail)
        for y in (-33, 33):
            part.form(box(-15, y - 3, 15, y + 3, 2), rgb('#9ac45c'), (2, 1.4))

    part.turned(52, upright)
    steam(part, ((-8, -18), (9, -24)))


def fish_plate(part):
    def food(part):
        part.form([(20, 4, 0), (36, -8, 0), (33, 6), (36, 18, 0)], rgb('#e8703c'), (2, 2))

        def detail(c):
            for x in (-8, 0, 8):
                line(c, [(x, -8), (x + 4, 4), (x, 16)], 1.8, shade('#f0905a'))

        part.form([(-32, 8), (-14, -10), (8, -8), (23, 5), (8, 17), (-14, 18)], rgb('#f0905a'), (4, 4), (2.2, 2.2),
                  deco=detail)

        def detail2(c):
            fill(c, oval(-22, 4, 3.6), WHITE)
            fill(c, oval(-22, 4, 2), '#2a1a24')
            for x, y, color in ((-4, -3, '#c9302a'), (6, 4, '#3f9a4f'), (-2, 9, '#c9302a')):
                fill(c, oval(x, y, 3, 2), color)

        part.on(detail2)

    plate(part, food)


def steamed_egg(part):
    def food(part):
        part.form(oval(0, 7, 30, 8), rgb('#ffd964'), (0, 0), None, ink=.2)

        def detail(c):
            for x, y in ((-19, 6), (-4, 10), (6, 5)):
                taper(c, ((x, y), (x + 6, y - 4), (x + 12, y)), .6, 2.6, .4, rgb('#f4f6ff'))

        part.on(detail)

    bowl(part, food, '#4678c8')


def hot_pot(part):
    """A copper pot with a chimney, for the whole family."""
    steam(part, ((-18, -16), (18, -16)))
    part.form([(-22, 24, 0), (22, 24, 0), (26, 35, 0), (-26, 35, 0)], rgb('#b9722c'), (3, 2))
    part.form([(-36, 0, 0), (36, 0, 0), (30, 18), (15, 27), (-15, 27), (-30, 18)], rgb('#e09a3c'), (5, 4), (2.4, 1.8))
    part.form(oval(0, 0, 36, 10), rgb('#b9722c'), None, None, ink=.6)
    part.form(oval(0, 0, 30, 7), rgb('#d8452e'), None, None, ink=.1)
    for x, y, color in ((-20, -2, '#fff3d6'), (-13, 3, '#5fae5a'), (14, 3, '#fff3d6'), (21, -2, '#5fae5a'),
                        (0, 5, '#f0a832')):
        part.form(oval(x, y, 6, 4.6), rgb(color), (1.4, 1.4), ink=.5)
    part.form([(-9, -2, 0), (-6, -30, 0), (6, -30, 0), (9, -2, 0)], rgb('#e09a3c'), (3, 1))
    part.form(oval(0, -30, 7, 3), rgb('#5a2a1c'), None, None, ink=.6)

    def detail(c):
        halo(c, 0, -34, 14, '#ffb04a', .9)
        glint(c, -22, 8, 6)

    part.on(detail)


def roast_duck(part):
    def food(part):
        part.form([(-26, 8), (-24, -8), (-6, -19), (14, -14), (26, 2), (20, 14), (0, 18), (-18, 17)], rgb('#c9642a'),
                  (5, 5), (2.6, 2.6))
        part.form([(14, -8), (24, -24), (34, -26), (36, -19), (28, -14), (24, 0)], rgb('#d9783a'), (2.4, 2))
        part.form([(-12, -2), (2, -8), (12, 2), (2, 10), (-10, 8)], rgb('#d9783a'), (3, 3), (2, 2))

        def detail(c):
            taper(c, ((-20, -2), (-14, -12), (-4, -15)), .8, 3.6, .8, rgb('#ffe0a0'), .9)
            glint(c, -13, -13, 6)

        part.on(detail)

    plate(part, food, rim='#c9503c')


def feast(part):
    """A round table with many bowls."""
    part.form([(-10, 20, 0), (10, 20, 0), (16, 37, 0), (-16, 37, 0)], rgb('#8a5138'), (3, 2))
    part.form(oval(0, 8, 39, 19), rgb('#c9403a'), (4, 4), (2, 2))
    for x, y, color in ((-24, 5, '#f0c878'), (24, 5, '#5fae5a'), (-12, -6, '#f0905a'), (12, -6, '#fff3d6'),
                        (-11, 16, '#8fbf4a'),
                        (12, 16, '#e8ac48'), (0, 5, '#d8452e')):
        part.form(oval(x, y + 1, 9.4, 6), rgb('#f4f0ff'), (1.8, 1.8), ink=.7)
        part.form(oval(x, y - .5, 6.6, 3.6), rgb(color), None, None, ink=.1)
    steam(part, ((-11, -16), (2, -12), (14, -16)))


def star_balls(part):
    part.on(lambda c: halo(c, 0, 0, 44, '#a9b6ff', .8))
    bowl(part, lambda p: soup(p, '#4a5ac8', ((-16, 5), (-2, 1), (13, 5), (1, 10)), '#f2efff'), '#34408a')

    def detail(c):
        for x, y, r in ((-16, 4, 5), (-2, 0, 6), (13, 4, 5), (22, 9, 3.4)):
            star(c, x, y, r, rgb('#ffe9a0'), 1, .28)

    part.on(detail)


def noodles(part):
    def food(part):
        soup(part, '#e8a04a')

        def detail(c):
            for i, color in enumerate(('#f6d88a', '#fff0b8', '#f6d88a', '#fff0b8')):
                taper(c, ((-24 + i * 4, 9), (-6 + i * 3, -9 + i), (20 + i, 8 - i)), 1.8, 2, 1.8, rgb(color))

        part.on(detail)
        part.form(oval(12, 3, 9, 6.6), rgb('#fff8e6'), (1.6, 1.6), ink=.7)
        part.form(oval(12, 3, 4, 3), rgb('#f5a13a'), None, None, ink=.1)

    for x0, x1 in ((4, 30), (10, 35)):
        def detail2(c, x0=x0, x1=x1):
            line(c, [(x0, 2), (x1, -30)], 5, rgb('#2a1a24'))
            line(c, [(x0, 2), (x1, -30)], 2.2, rgb('#d98a4c'))

        part.on(detail2)
    bowl(part, food, '#c9503c')


# Desserts, for the guest with a sweet tooth

def layer_cake(part):
    part.form(oval(0, 30, 36, 7), rgb('#dbe7fa'), (2, 2))
    for y, half, color in ((22, 28, '#f7c7cf'), (4, 21, '#fff3d6'), (-13, 13, '#f7c7cf')):
        def icing(c, y=y, half=half):
            for x in range(-half, half + 1, 8):
                append(c, oval(x, y - 9, 5, 6))
                c.set_source_rgb(*WHITE)
                c.fill()

        part.form(box(-half, y - 9, half, y + 9, 5), rgb(color), (4, 3), (2, 1.6), deco=icing)
    part.form([(0, -36), (8, -30), (5, -21), (0, -19), (-5, -21), (-8, -30)], rgb('#e2332e'), (2, 2), (1.4, 1.4))
    part.on(lambda c: glint(c, -14, -2, 6))


def ice_cream(part):
    def detail(c):
        for k in (-1, 1):
            for x in (-20, -8, 4, 16):
                line(c, [(x, -4), (x + k * 22, 40)], 1.5, shade('#e0a24a'))

    part.form([(-17, 0, 0), (17, 0, 0), (2, 40, 0), (-2, 40, 0)], rgb('#e0a24a'), (4, 1), deco=detail)
    for x, y, color in ((-10, -6, '#f7a8b8'), (10, -6, '#a8dcb8'), (0, -20, '#fff3d6')):
        part.form(oval(x, y, 14), rgb(color), (4, 4), (2.2, 2.2))
    part.form(oval(0, -35, 5), rgb('#e2332e'), (1.4, 1.4))
    part.on(lambda c: glint(c, -8, -26, 7))


def skewer(part):
    """Candied hawthorn on a stick."""
    def upright(part):
        part.form(box(-1.6, -42, 1.6, 44, 1), rgb('#dfb070'), (1, 0), None, ink=.8)
        for y in (-26, -8, 10, 27):
            part.form(oval(0, y, 10.5), rgb('#e2332e'), (3.4, 3.4), (2, 2))
            part.on(lambda c, y=y: taper(c, ((-7, y), (-5, y - 6), (1, y - 7)), .8, 3, .8, WHITE, .9))

    part.turned(35, upright)


def moon_cakes(part):
    def one(part, x, y):
        rim = [(x + (16 + (1.6 if i % 2 else 0)) * math.cos(i * TURN / 16),
                y + (11 + (1.2 if i % 2 else 0)) * math.sin(i * TURN / 16)) for i in range(16)]
        part.form([(px, py + 9) for px, py in rim], shade('#d98a34', .5), None, None)
        part.form(rim, rgb('#e8a648'), (3, 2.4), (1.8, 1.8),
                  deco=lambda c: star(c, x, y, 10, shade('#d98a34'), .9, .34))

    def content(p):
        for x, y in ((0, -10), (-16, 6), (17, 6)):
            one(p, x, y)

    plate(part, content)
