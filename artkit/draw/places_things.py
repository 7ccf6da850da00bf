"""Places, part five: the things that stand about in a land, from a cherry tree to a gravestone.

A thing is drawn 100 points high with its foot at 0, 0; `put` brings it to its place and size. Far things take the
colour of the air.
"""
import math

import cairo

from draw.base import (PI, TURN, dark, ellipse, fill, filled, glow, light, linear, mix, outlined, paint, radial,
                       rounded, star4, stroke)
from draw.places_houses import house, junk, lamp_post, lantern, pagoda, roof, stall
from draw.places_plants import bamboo_stalk, leaf, pine, rock
from draw.places_sky import curve

THINGS = {}


def thing(function):
    """Registers a thing under its name: function(c, rnd, air)."""
    THINGS[function.__name__] = function
    return function


def put(c, name, x, y, height, rnd, air, shade=.34):
    """Draws a thing with its foot at x, y, upon its own shadow."""
    if shade:
        ellipse(c, x + height * .06, y, height * .34, height * .07)
        filled(c, '#0a1030', shade)
    c.save()
    c.translate(x, y)
    c.scale(height / 100, height / 100)
    THINGS[name](c, rnd, air)
    c.restore()


def lit(x0, x1, color, air, bright=.3, shade=.5):
    """Side light for upright bodies: from light on the left to dark on the right."""
    return linear(x0, 0, x1, 0, (0, air(light(color, bright))), (.45, air(color)), (1, air(dark(color, shade))))


def sloped(y0, y1, color, air, bright=.3, shade=.45):
    """Light from above."""
    return linear(0, y0, 0, y1, (0, air(light(color, bright))), (.4, air(color)), (1, air(dark(color, shade))))


# Trees

def crown(c, rnd, air, clumps, colors):
    """Clumps of leaves (x, y, radius); colors: light, middle, dark."""
    bright, middle, deep = colors
    for x, y, radius in clumps:
        for i in range(9):
            angle = i * TURN / 9 + rnd.uniform(-.2, .2)
            c.new_sub_path()
            c.arc(x + math.cos(angle) * radius * .62, y + math.sin(angle) * radius * .42, radius * rnd.uniform(.38, .5),
                  0, TURN)
        ellipse(c, x, y, radius * .8, radius * .55)
        filled(c, linear(x - radius * .3, y - radius, x + radius * .35, y + radius * .9,
                         (0, air(bright)), (.42, air(middle)), (1, air(deep))))
        for _ in range(int(radius * 1.1)):
            angle, reach = rnd.uniform(0, TURN), rnd.random() ** .5
            px, py = x + math.cos(angle) * radius * reach, y + math.sin(angle) * radius * .75 * reach
            c.arc(px, py, rnd.uniform(.8, 1.9), 0, TURN)
            filled(c, air(light(bright, .35) if py < y else middle), .75)


def trunk(c, air, color='#5a3440'):
    fill(
        c,
        'M -6 0 C -3 -18 -8 -30 -15 -44 L -11 -46 C -6 -38 -3 -34 -1 -34 C 0 -44 4 -54 10 -62 L 14 -59 C 9 -48 6 -36 '
        '6 -26 C 6 -14 8 -6 11 0 Z', lit(-10, 12, color, air))


CLUMPS = (-24, -46, 17), (24, -50, 18), (-8, -60, 20), (13, -72, 18), (-12, -80, 15), (1, -52, 17)


def broadleaf(colors):
    """A tree with a crown of those colours."""
    def draw(c, rnd, air):
        trunk(c, air)
        crown(c, rnd, air, [(x + rnd.uniform(-3, 3), y + rnd.uniform(-3, 3), r * rnd.uniform(.9, 1.1))
                            for x, y, r in CLUMPS], colors)
    return draw


THINGS['cherry'] = broadleaf(('#ffdce8', '#ee9fc0', '#a05a92'))
THINGS['maple'] = broadleaf(('#ffb45e', '#e0552f', '#8a2a3a'))
THINGS['amber_maple'] = broadleaf(('#ffe08a', '#ec9a35', '#9c4a34'))
THINGS['oak'] = broadleaf(('#8fd0a0', '#3f8a78', '#1c4660'))


@thing
def mountain_pine(c, rnd, air):
    pine(c, 0, 0, 100, rnd, air, lean=rnd.uniform(-.25, .25))


@thing
def snowy_pine(c, rnd, air):
    pine(c, 0, 0, 100, rnd, air, True, rnd.uniform(-.15, .15))


@thing
def lamp_pine(c, rnd, air):
    mountain_pine(c, rnd, air)
    for x, y in ((-20, -52), (17, -44), (2, -72)):
        lantern(c, x, y, .55, air, cord=1)


@thing
def dead_tree(c, rnd, air):
    """A bare, crooked tree."""
    c.set_line_cap(cairo.LINE_CAP_ROUND)

    def grow(x, y, angle, length, width):
        if width < .9:
            return
        x1, y1 = x + math.cos(angle) * length, y + math.sin(angle) * length
        c.move_to(x, y)
        c.curve_to(x + length * .3, y - length * .3, x1 - length * .2, y1 + length * .2, x1, y1)
        outlined(c, air(mix('#3a3058', '#6a5a8c', 1 - width / 9)), width)
        for turn in (-.55, .5):
            grow(x1, y1, angle + turn + rnd.uniform(-.25, .25), length * rnd.uniform(.62, .8), width * .6)
    grow(0, 0, -PI / 2 + rnd.uniform(-.15, .15), 34, 8)


@thing
def palm(c, rnd, air):
    stem = curve([(0, 0), (4, -28), (2, -56), (10, -82)], 20)
    for i in range(len(stem) - 1):
        c.move_to(*stem[i])
        c.line_to(*stem[i + 1])
        outlined(c, air('#8a5a48' if i % 2 else '#6a4040'), 6 - i * .12)
    for angle in (-2.9, -2.3, -1.7, -1.1, -.5, .1, 3.3):
        end_x, end_y = 10 + math.cos(angle) * 40, -82 + math.sin(angle) * 22 + 12
        c.move_to(10, -84)
        c.curve_to(10 + math.cos(angle) * 16, -104, end_x - 4, end_y - 16, end_x, end_y)
        c.curve_to(end_x - 8, end_y - 8, 10 + math.cos(angle) * 14, -92, 10, -80)
        filled(c, linear(0, -104, 0, -60, (0, air('#9ad0a0')), (.5, air('#3f8a78')), (1, air('#1c4c60'))))


@thing
def bamboo(c, rnd, air):
    for i in range(3):
        bamboo_stalk(c, (i - 1) * 15 + rnd.uniform(-4, 4), -rnd.uniform(78, 104), rnd.uniform(-3, 3), 5.5, rnd, air,
                     rnd.uniform(-9, 9))


@thing
def fern(c, rnd, air):
    for i in range(15):
        angle = -PI / 2 + (i - 7) * .2
        leaf(c, (i - 7) * 1.5, 0, rnd.uniform(60, 100), angle, air(('#1f5f62', '#3f9a80', '#2a7a70')[i % 3]))


@thing
def sunflower(c, rnd, air):
    for x, height in ((-22, 70), (20, 78), (0, 92)):
        height *= rnd.uniform(.9, 1.06)
        stroke(c, f'M {x} 0 Q {x + 4} {-height / 2:.1f} {x} {-height:.1f}', air('#4a8a5c'), 4)
        for side in (-1, 1):
            leaf(c, x + 1, -height * .4, 20, -PI / 2 + side * 1.1, air('#5fa468'))
        for i in range(14):
            c.save()
            c.translate(x, -height)
            c.rotate(i * TURN / 14)
            ellipse(c, 11, 0, 7, 3.2)
            c.restore()
            filled(c, air('#ffd24a' if i % 2 else '#f5a52e'))
        c.arc(x, -height, 8, 0, TURN)
        filled(c, radial(x - 2, -height - 2, 10, (0, air('#a8683a')), (1, air('#5a2e24'))))


@thing
def reeds(c, rnd, air):
    for i in range(13):
        x, height = (i - 6) * 4, rnd.uniform(55, 100)
        stroke(c, f'M {x} 0 Q {x + 2} {-height * .6:.1f} {x + rnd.uniform(-10, 14):.1f} {-height:.1f}',
               air(('#6a9a88', '#3f6a80', '#8ab08c')[i % 3]), 2.4)


@thing
def lotus(c, rnd, air):
    """Leaves on the water and one flower."""
    for x, y, r in ((-30, 4, 26), (26, 10, 30), (4, -8, 22)):
        ellipse(c, x, y, r, r * .36)
        filled(c, linear(0, y - r * .4, 0, y + r * .4, (0, air('#8fcaa0')), (1, air('#2c6a70'))))
    for angle in (-2.5, -2.05, -1.57, -1.1, -.65):
        leaf(c, 4, -8, 30, angle, air('#ffc2d8' if angle != -1.57 else '#fff0f4'))


@thing
def bush(c, rnd, air):
    crown(c, rnd, air, ((-34, -24, 30), (34, -26, 32), (0, -44, 40)), ('#8ac8a0', '#3a7f78', '#1c405e'))


@thing
def tea_row(c, rnd, air):
    """A clipped hedge of tea."""
    rounded(c, -120, -58, 240, 62, 30)
    filled(c, sloped(-58, 4, '#4f9a72', air, .4, .5))
    for _ in range(60):
        c.arc(rnd.uniform(-108, 108), rnd.uniform(-54, -16), rnd.uniform(2, 5), 0, TURN)
        filled(c, air(rnd.choice(('#a8dc9a', '#7cc088', '#2f7268'))), .8)


@thing
def giant_tree(c, rnd, air):
    """A tree as thick as a tower, with lit windows."""
    fill(c, 'M -22 0 C -12 -20 -14 -60 -18 -100 L 20 -100 C 14 -60 12 -20 26 0 Z', lit(-18, 20, '#6a4448', air))
    for x in (-9, -2, 5, 11):
        stroke(c, f'M {x} -2 C {x - 2} -30 {x + 3} -60 {x} -98', air('#3a2438'), 1.1, .5)
    for x, y in ((-4, -30), (5, -52), (-6, -74)):
        glow(c, x, y, 14, '#ffb860', .6)
        rounded(c, x - 3, y - 4, 6, 8, 3)
        filled(c, '#ffdc8a')
    crown(c, rnd, air, ((-30, -92, 24), (32, -94, 25), (0, -106, 32)), ('#8ad0a0', '#3a8276', '#1a4260'))


# Stones, ice, fire

@thing
def boulder(c, rnd, air):
    rock(c, 0, 0, 170, 100, rnd, air, '#5a62a0')


@thing
def sandstone(c, rnd, air):
    """A worn pillar of the canyon, in bands."""
    fill(c, 'M -38 0 L -30 -40 L -36 -58 L -24 -98 L 20 -100 L 32 -62 L 26 -44 L 42 0 Z',
         lit(-36, 40, '#c9784e', air, .35))
    for y in (-84, -64, -46, -26, -10):
        stroke(c, f'M -36 {y} Q 0 {y + 5} 38 {y - 1}', air('#8a4640'), 2.4, .45)


@thing
def snow_rock(c, rnd, air):
    rock(c, 0, 0, 170, 100, rnd, air, '#5a62a0', True)


@thing
def lava_rock(c, rnd, air):
    rock(c, 0, 0, 150, 100, rnd, air, '#4a3048')
    stroke(c, 'M -30 -4 L -14 -34 L -20 -52 M -14 -34 L 10 -50 M 22 -4 L 18 -24', '#ff8a3a', 3, .9)
    glow(c, -8, -30, 60, '#ff6a2a', .5)


@thing
def crystal(c, rnd, air):
    glow(c, 0, -40, 90, '#7fd0ff', .45)
    for x, height, turn, color in ((-26, 62, -.4, '#6f9cff'), (26, 70, .38, '#5fd0d8'), (-9, 88, -.14, '#9a8cf4'),
                                   (9, 100, .1, '#7ab8ff')):
        c.save()
        c.translate(x, 0)
        c.rotate(turn)
        fill(c, f'M -10 0 L -11 {-height * .74:.1f} L 0 {-height} L 12 {-height * .7:.1f} L 10 0 Z',
             linear(-11, 0, 12, 0, (0, air(light(color, .75))), (.42, air(light(color, .3))), (.46, air(color)),
                    (1, air(dark(color, .5)))))
        c.restore()


def flames(c, rnd, half, height, color):
    """One layer of fire: tongues of different height that lean as they like."""
    c.move_to(-half * .7, 2)
    c.curve_to(-half, -2, -half * 1.1, -height * .12, -half, -height * .2)
    tongues = (.5, .78, 1, .66, .46)
    for i, share in enumerate(tongues):
        left, right = (-half + half * 2 * k / len(tongues) for k in (i, i + 1))
        tip_x, tip_y = (left + right) / 2 + rnd.uniform(-.1, .22) * half, -height * share * rnd.uniform(.88, 1.06)
        valley = -height * (.2 if i == len(tongues) - 1 else rnd.uniform(.28, .4))
        c.curve_to(left - half * .06, tip_y * .55, tip_x - half * .16, tip_y * .7, tip_x, tip_y)
        c.curve_to(tip_x + half * .04, tip_y * .72, right + half * .1, tip_y * .62, right, valley)
    c.curve_to(half * 1.1, -height * .12, half, -2, half * .7, 2)
    c.close_path()
    filled(c, color)


@thing
def fire(c, rnd, air):
    glow(c, 0, -30, 110, '#ff7a30', .8)
    for half, height, colors in ((34, 100, ('#ff8a3a', '#d83a26')), (25, 72, ('#ffc050', '#ff8a30')),
                                 (14, 44, ('#fff4b8', '#ffd060'))):
        flames(c, rnd, half, height, linear(0, -height, 0, 0, (0, colors[1], .75), (1, colors[0])))


@thing
def torch(c, rnd, air):
    fill(c, 'M -5 0 L -4 -66 L 4 -66 L 5 0 Z', lit(-5, 5, '#70453a', air))
    fill(c, 'M -11 -74 L 11 -74 L 7 -62 L -7 -62 Z', lit(-11, 11, '#8a6a5a', air))
    c.save()
    c.translate(0, -72)
    c.scale(.36, .36)
    fire(c, rnd, air)
    c.restore()


@thing
def hot_pool(c, rnd, air):
    """A round spring in stones, steaming."""
    for i in range(17):
        angle = i * TURN / 17
        ellipse(c, math.cos(angle) * 92, -18 + math.sin(angle) * 34, 17, 12)
        filled(c, sloped(-60, 30, '#8088b8', air, .45))
    ellipse(c, 0, -18, 84, 29)
    filled(c, linear(0, -46, 0, 10, (0, air('#c8fff0')), (.5, air('#5fc4c4')), (1, air('#2a7a98'))))
    for x, y, r in ((-30, -44, 34), (24, -62, 38), (-6, -90, 34)):
        glow(c, x, y, r * 1.6, '#eaf4ff', .4)


# What people put there

@thing
def stone_lantern(c, rnd, air):
    glow(c, 0, -62, 120, '#ffb860', .55)
    rounded(c, -28, -12, 56, 14, 4)
    filled(c, air('#57608c'))
    fill(c, 'M -10 -10 L -8 -48 L 8 -48 L 10 -10 Z', lit(-10, 10, '#6a739e', air))
    rounded(c, -26, -80, 52, 34, 5)
    filled(c, linear(0, -80, 0, -46, (0, '#ffce68'), (1, '#fff0b0')))
    paint(c, air('#4a527c'))
    for x in (-26, -3, 20):
        c.rectangle(x, -80, 6, 34)
    c.fill()
    roof(c, 0, -78, 42, 24, air, color='#5a6498')


@thing
def path_lamp(c, rnd, air):
    """A small box lamp at the edge of the way."""
    glow(c, 0, -50, 190, '#ffb458', .75)
    rounded(c, -18, -34, 36, 36, 4)
    filled(c, air('#5c5f94'))
    rounded(c, -26, -84, 52, 52, 8)
    filled(c, '#ffe9a0')
    fill(c, 'M -42 -80 L 42 -80 L 0 -116 Z', air('#4a5090'))


@thing
def post_lamp(c, rnd, air):
    lamp_post(c, 0, 0, 100, air, side=rnd.choice((-1, 1)), size=.5)


@thing
def cottage(c, rnd, air):
    glow(c, 0, -20, 130, '#ffb060', .3, .5)
    house(c, 0, 0, 116, 1, rnd, air, storey=42)


@thing
def town_house(c, rnd, air):
    glow(c, 0, -10, 90, '#ffb060', .3, .5)
    house(c, 0, 0, 84, rnd.choice((2, 2, 3)), rnd, air)


@thing
def snow_house(c, rnd, air):
    house(c, 0, 0, 100, 2, rnd, air, snow=True)


@thing
def burning_house(c, rnd, air):
    house(c, 0, 0, 96, 1, rnd, air, storey=34, color='#4a3048', lanterns=False)
    for x, y, size in ((-34, -40, .34), (30, -42, .4), (-14, -56, .46), (12, -62, .56)):
        c.save()
        c.translate(x, y)
        c.scale(size, size)
        fire(c, rnd, air)
        c.restore()


@thing
def market_stall(c, rnd, air):
    pair = rnd.choice((('#d8452e', '#f4e7cc'), ('#3f7fa8', '#f4e7cc'), ('#3fa37c', '#f6d58a'), ('#8a5ab0', '#f4e7cc')))
    stall(c, 0, 0, .72, air, rnd, pair)


@thing
def tower(c, rnd, air):
    pagoda(c, 0, 0, 44, 5, rnd, air)


@thing
def ship(c, rnd, air):
    junk(c, 0, -4, .6, air, rnd, rnd.choice((-1, 1)), sail=rnd.choice(('#c9583c', '#d9a24a', '#b8506a')))


@thing
def frozen_ship(c, rnd, air):
    junk(c, 0, -4, .6, air, rnd, rnd.choice((-1, 1)), sail='#8fa8dc')
    for x in range(-44, 50, 8):
        fill(c, f'M {x} -16 L {x + 6} -16 L {x + 3} {-4 + rnd.uniform(-3, 6):.1f} Z', air('#eef6ff'), .9)
    ellipse(c, 0, 0, 62, 8)
    filled(c, air('#e4eeff'), .9)


@thing
def small_boat(c, rnd, air):
    """A rowing boat with a lamp."""
    ellipse(c, 0, 6, 84, 10)
    filled(c, '#ffb860', .18)
    fill(c, 'M -86 -30 C -62 -16 60 -16 86 -32 C 76 6 50 10 0 10 C -50 10 -74 6 -86 -30 Z',
         sloped(-30, 10, '#8a5440', air, .35, .55))
    stroke(c, 'M -84 -28 C -60 -14 60 -14 84 -30', air('#e8b070'), 4)
    stroke(c, 'M -50 -16 L -50 -76 L -30 -82', air('#4a2c34'), 4)
    lantern(c, -30, -82, 1.4, air, cord=1)


@thing
def crates(c, rnd, air):
    for x, y, size, color in ((-34, 0, 46, '#9a6444'), (20, 0, 54, '#86523e'), (-8, -46, 42, '#b07a50')):
        rounded(c, x - size / 2, y - size, size, size, 3)
        filled(c, sloped(y - size, y, color, air, .3, .4))
        stroke(c, f'M {x - size / 2 + 5} {y - 6} L {x + size / 2 - 5} {y - size + 6}', air(dark(color, .5)), 5)
        rounded(c, x - size / 2 + 2, y - size + 2, size - 4, size - 4, 2)
        outlined(c, air(dark(color, .45)), 4)


@thing
def barrels(c, rnd, air):
    for x, y in ((-28, 0), (28, 4), (0, 14)):
        fill(
            c,
            f'M {x - 20} {y} '
            f'C {x - 30} {y - 24} {x - 30} {y - 44} {x - 20} {y - 66} L {x + 20} {y - 66} C {x + 30} {y - 44} '
            f'{x + 30} {y - 24} {x + 20} {y} Z', lit(x - 28, x + 28, '#8a5a44', air))
        for band in (14, 50):
            stroke(c, f'M {x - 26} {y - band} L {x + 26} {y - band}', air('#d0a060'), 4)
        ellipse(c, x, y - 66, 20, 6)
        filled(c, air('#c08a60'))


def cloth(c, air, color, torn=False):
    edge = 'L 44 -48 L 36 -40 L 30 -50 L 22 -34 L 14 -44 L 3 -36' if torn else 'C 36 -36 20 -52 3 -40'
    fill(c, f'M 3 -96 C 20 -108 34 -84 50 -94 {"L 46 -62" if torn else "L 50 -44"} {edge} Z',
         linear(0, 0, 52, 0, (0, air(light(color, .3))), (.35, air(color)), (.6, air(light(color, .16))),
                (1, air(dark(color, .4)))))


@thing
def banner(c, rnd, air):
    fill(c, 'M -3 0 L -2 -102 L 2 -102 L 3 0 Z', lit(-3, 3, '#a8704c', air))
    cloth(c, air, '#c93a30')
    c.arc(25, -70, 8, 0, TURN)
    filled(c, air('#f5c451'))
    c.arc(0, -103, 4, 0, TURN)
    filled(c, air('#f5c451'))


@thing
def torn_flag(c, rnd, air):
    c.rotate(rnd.uniform(-.16, .12))
    fill(c, 'M -3 0 L -2 -102 L 2 -102 L 3 0 Z', lit(-3, 3, '#8a6a5c', air))
    cloth(c, air, rnd.choice(('#9a3a40', '#3f5a94', '#a87a3a')), True)


@thing
def spears(c, rnd, air):
    """Weapons left standing in the earth."""
    for x, turn in ((-20, -.3), (0, .05), (18, .34)):
        c.save()
        c.translate(x, 0)
        c.rotate(turn)
        stroke(c, 'M 0 0 L 0 -78', air('#7a5444'), 4)
        fill(c, 'M -6 -76 L 0 -100 L 6 -76 L 0 -70 Z', lit(-6, 6, '#c4cce4', air))
        c.restore()


@thing
def tent(c, rnd, air):
    color = rnd.choice(('#d0904a', '#c9604a', '#5a8ab0'))
    glow(c, 0, -20, 120, '#ffb060', .4, .5)
    fill(c, 'M -72 0 Q -24 -40 0 -96 Q 24 -40 72 0 Z',
         linear(-60, 0, 60, 0, (0, air(light(color, .4))), (.45, air(color)), (1, air(dark(color, .5)))))
    for x in (-44, -18, 44):
        stroke(c, f'M 0 -94 Q {x * .35:.1f} -40 {x} 0', air(dark(color, .45)), 2.4, .5)
    fill(c, 'M 6 0 Q 4 -36 0 -60 Q 20 -30 30 0 Z', '#ffd27a')
    stroke(c, 'M 0 -94 L 0 -108', air('#6a4034'), 4)
    fill(c, 'M 0 -108 L 20 -102 L 0 -96 Z', air('#d8452e'))


@thing
def grave(c, rnd, air):
    fill(c, 'M -34 0 L -34 -62 C -34 -98 34 -98 34 -62 L 34 0 Z', lit(-34, 34, '#7a78ac', air, .34, .6))
    fill(c, 'M -24 -8 L -24 -60 C -24 -84 24 -84 24 -60 L 24 -8 Z', air('#5a5890'), .6)
    for y in (-62, -46, -30):
        stroke(c, f'M -10 {y} L 10 {y}', air('#c8c4ec'), 4, .5)
    rounded(c, -44, -8, 88, 12, 4)
    filled(c, sloped(-8, 4, '#8a88ba', air))


@thing
def ghost_light(c, rnd, air):
    glow(c, 0, -50, 100, '#8ad8ff', .8)
    fill(c, 'M 0 -92 C 24 -60 22 -34 0 -32 C -22 -34 -24 -60 0 -92 Z', '#dcf6ff', .9)


@thing
def column(c, rnd, air):
    """A broken pillar with a creeper."""
    height = rnd.uniform(60, 98)
    fill(c,
         f'M -15 -8 L -13 {-height:.1f} L -6 {-height - 6:.1f} L 2 {-height + 5:.1f} L 13 {-height - 2:.1f} L 15 -8 Z',
         lit(-15, 15, '#9aa0bc', air))
    for x in (-7, 0, 7):
        stroke(c, f'M {x} -10 L {x} {-height + 8:.1f}', air('#5a6088'), 1.6, .6)
    rounded(c, -21, -10, 42, 12, 2)
    filled(c, sloped(-10, 2, '#a8acc8', air))
    for i in range(12):
        y = -8 - i * height / 14
        leaf(c, math.sin(i * .9) * 12, y, 12, rnd.uniform(0, TURN), air(('#4fa078', '#2f7a6c')[i % 2]))


@thing
def red_column(c, rnd, air):
    """A lacquered pillar with gold bands."""
    rounded(c, -9, -100, 18, 100, 2)
    filled(c, lit(-9, 9, '#b8382e', air, .4, .55))
    for y in (-98, -88, -14):
        c.rectangle(-10, y, 20, 5)
        filled(c, lit(-10, 10, '#f0b84a', air))
    rounded(c, -15, -8, 30, 10, 3)
    filled(c, lit(-15, 15, '#a8a0c8', air))


def coin_heap(shine, bright, middle, deep):
    def draw(c, rnd, air):
        glow(c, 0, -30, 130, shine, .5, .6)
        for i in range(90):
            t = i / 89
            x, y = rnd.uniform(-1, 1) * (84 - 76 * (1 - t)), -70 * (1 - t)
            ellipse(c, x, y, 13, 7)
            filled(c, linear(x - 10, y - 6, x + 10, y + 6, (0, air(bright)), (.5, air(middle)), (1, air(deep))))
            ellipse(c, x, y, 12.6, 6.6)
            outlined(c, air(deep), 1.2, .7)
    return draw


THINGS['gold_heap'] = coin_heap('#ffd060', '#fff0a8', '#f5c451', '#a8642a')
THINGS['silver_heap'] = coin_heap('#c8d8ff', '#ffffff', '#aeb8d8', '#4a548c')


@thing
def golden_egg(c, rnd, air):
    glow(c, 0, -46, 120, '#ffd060', .7)
    fill(c, 'M 0 -96 C 26 -96 38 -58 36 -36 C 34 -10 18 0 0 0 C -18 0 -34 -10 -36 -36 C -38 -58 -26 -96 0 -96 Z',
         radial(-12, -62, 72, (0, '#fffbe0'), (.3, '#ffdc70'), (.7, '#f0a83a'), (1, '#a85a24')))
    for x, y in ((-12, -34), (14, -50), (2, -18), (-4, -66), (20, -26)):
        star4(c, x, y, 7, .3)
        filled(c, '#fff6c8', .8)


@thing
def tide_shadow(c, rnd, air):
    """A giantess of water, black before the moon."""
    fill(
        c,
        'M -70 0 C -66 -26 -50 -40 -30 -46 C -24 -50 -20 -52 -18 -56 C -34 -66 -32 -100 0 -102 C 32 -100 34 -66 18 -56 '
        'C 20 -52 24 -50 30 -46 C 50 -40 66 -26 70 0 Z', linear(0, -100, 0, 0, (0, '#1c2058'), (1, '#2c3c8c')))
    fill(
        c,
        'M -28 -88 C -44 -116 -50 -112 -58 -126 C -36 -122 -18 -112 -10 -100 Z '
        'M 28 -88 C 44 -116 50 -112 58 -126 C 36 -122 '
        '18 -112 10 -100 Z', '#1c2058')
    for x in (-10, 10):
        glow(c, x, -78, 16, '#ffe08a', 1)
        ellipse(c, x, -78, 4.4, 3)
        filled(c, '#fff6d0')
    for x in (-50, 0, 50):
        stroke(c, f'M {x - 34} 0 Q {x - 10} -18 {x + 4} -4 Q {x + 14} 4 {x + 34} 0', '#a8c8ff', 3, .7)


@thing
def great_tower(c, rnd, air):
    pagoda(c, 0, 0, 40, 8, rnd, air)


@thing
def windmill(c, rnd, air):
    fill(c, 'M -20 0 L -12 -62 L 12 -62 L 20 0 Z', lit(-18, 18, '#e0c8b4', air, .3, .45))
    fill(c, 'M -16 -60 L 0 -80 L 16 -60 Z', sloped(-80, -60, '#c0503c', air))
    for y in (-26, -44):
        rounded(c, -4, y - 7, 8, 11, 4)
        filled(c, '#ffd27a')
    turn = rnd.uniform(0, 1.5)
    for i in range(4):
        c.save()
        c.translate(0, -64)
        c.rotate(turn + i * PI / 2)
        stroke(c, 'M 0 0 L 0 -42', air('#6a4438'), 2.4)
        fill(c, 'M 1 -10 L 11 -12 L 11 -42 L 1 -42 Z', air('#fff0d4'), .92)
        for y in (-20, -30):
            stroke(c, f'M 1 {y} L 11 {y}', air('#a8705a'), 1)
        c.restore()


@thing
def gate(c, rnd, air):
    """A wooden arch over the way."""
    for side in (-1, 1):
        rounded(c, side * 44 - 5, -84, 10, 86, 2)
        filled(c, lit(side * 44 - 5, side * 44 + 5, '#c03a2e', air))
        rounded(c, side * 44 - 9, -8, 18, 10, 2)
        filled(c, air('#6a6896'))
    rounded(c, -54, -72, 108, 8, 2)
    filled(c, sloped(-72, -64, '#a8342c', air))
    rounded(c, -16, -82, 32, 14, 2)
    filled(c, air('#f0b84a'))
    roof(c, 0, -82, 66, 20, air, color='#35508e')
    for side in (-1, 1):
        lantern(c, side * 30, -66, .8, air, cord=2)


@thing
def castle(c, rnd, air):
    """A red gate between towers, banners beside it."""
    rounded(c, -76, -46, 152, 48, 2)
    filled(c, sloped(-46, 2, '#a83a34', air, .3, .5))
    for x in range(-74, 74, 11):
        c.rectangle(x, -52, 7, 8)
        filled(c, air('#c8584a'))
    fill(c, 'M -17 2 L -17 -20 C -17 -38 17 -38 17 -20 L 17 2 Z', linear(0, -34, 0, 2, (0, '#ffe39a'), (1, '#e0803a')))
    house(c, 0, -46, 74, 2, rnd, air, storey=13, color='#35488e')
    for x in (-66, 66):
        house(c, x, -46, 34, 1, rnd, air, storey=11, color='#35488e', lanterns=False)


@thing
def snow_gate(c, rnd, air):
    rounded(c, -70, -40, 140, 42, 2)
    filled(c, sloped(-40, 2, '#7f86c4', air))
    fill(c, 'M -14 2 L -14 -16 C -14 -32 14 -32 14 -16 L 14 2 Z', linear(0, -30, 0, 2, (0, '#ffe39a'), (1, '#e0803a')))
    house(c, 0, -40, 84, 2, rnd, air, storey=14, color='#3a4a96', snow=True)


@thing
def temple_hall(c, rnd, air):
    glow(c, 0, -30, 120, '#ffc070', .45)
    rounded(c, -62, -6, 124, 9, 2)
    filled(c, air('#9a94cc'))
    house(c, 0, -5, 104, 2, rnd, air, storey=24, color='#35489a')


@thing
def ruin(c, rnd, air):
    """A step temple half eaten by the forest."""
    for i, (half, y) in enumerate(((78, 0), (60, -24), (42, -48), (24, -70))):
        rounded(c, -half, y - 24, half * 2, 25, 2)
        filled(c, sloped(y - 24, y, '#8a90a8', air, .3, .5))
        for _ in range(9):
            x = rnd.uniform(-half, half)
            leaf(c, x, y - 24, rnd.uniform(10, 20), rnd.uniform(.4, 2.6), air(('#3f8f70', '#2a6a64')[i % 2]))
    fill(c, 'M -11 0 L -9 -30 L 9 -30 L 11 0 Z', '#241a3c')
    glow(c, 0, -14, 30, '#8affc8', .6)


@thing
def lighthouse(c, rnd, air):
    fill(c, 'M -14 0 L -9 -74 L 9 -74 L 14 0 Z', lit(-14, 14, '#e4dcec', air, .3, .5))
    for y in (-20, -44):
        fill(
            c,
            f'M {-12.6 + y * -.05:.1f} {y} L {12.6 + y * .05:.1f} {y} '
            f'L {12 + y * .05:.1f} {y - 11} L {-12 - y * .05:.1f} {y - 11} Z',
            lit(-14, 14, '#c94a3a', air))
    rounded(c, -7, -88, 14, 15, 2)
    filled(c, '#fff0b0')
    fill(c, 'M -12 -87 L 0 -101 L 12 -87 Z', air('#35508e'))
    glow(c, 0, -81, 90, '#ffe09a', .9)


@thing
def volcano(c, rnd, air):
    glow(c, 0, -96, 120, '#ff6a2a', .8)
    fill(c, 'M -120 0 C -70 -24 -36 -70 -18 -96 Q 0 -88 18 -96 C 36 -66 74 -24 124 0 Z',
         lit(-90, 100, '#5a3a5c', air, .25))
    fill(c, 'M -16 -95 Q 0 -87 16 -95 L 10 -70 L 14 -48 L 2 -30 L 4 -58 L -4 -66 L -8 -36 L -16 -54 Z',
         linear(0, -96, 0, -30, (0, '#ffe08a'), (.4, '#ff8a3a'), (1, '#e0402a')))
    for i in range(6):
        glow(c, rnd.uniform(-20, 30), -110 - i * 16, 30 + i * 7, '#8a5a70', .34)


@thing
def forge(c, rnd, air):
    """An open workshop with a glowing furnace."""
    house(c, 0, 0, 110, 1, rnd, air, storey=40, color='#6a3a40')
    fill(c, 'M -20 0 L -20 -20 C -20 -38 20 -38 20 -20 L 20 0 Z',
         radial(0, -8, 34, (0, '#fff0b0'), (.5, '#ff9a3a'), (1, '#c03a2a')))
    glow(c, 0, -14, 90, '#ff8a3a', .8)
    rounded(c, 38, -96, 12, 46, 2)
    filled(c, lit(38, 50, '#7a5a64', air))


@thing
def observatory(c, rnd, air):
    """A tower under a dome with its long glass."""
    fill(c, 'M -26 0 L -20 -62 L 20 -62 L 26 0 Z', lit(-24, 24, '#8f8cc4', air))
    for y in (-16, -38):
        for x in (-10, 0, 10):
            rounded(c, x - 3, y - 8, 6, 11, 3)
            filled(c, '#ffd27a')
    rounded(c, -25, -66, 50, 6, 2)
    filled(c, air('#e8b04a'))
    fill(c, 'M -22 -66 C -22 -96 22 -96 22 -66 Z', lit(-22, 22, '#3f6aa8', air, .4))
    c.save()
    c.translate(4, -76)
    c.rotate(-.7)
    rounded(c, 0, -5, 42, 10, 3)
    filled(c, sloped(-5, 5, '#f0c060', air))
    c.rectangle(34, -6.5, 8, 13)
    filled(c, air('#a8642a'))
    c.restore()


@thing
def fortress(c, rnd, air):
    for x, width, height in ((-50, 34, 62), (50, 34, 70), (0, 62, 54), (-16, 26, 92), (18, 24, 84)):
        c.rectangle(x - width / 2, -height, width, height + 1)
        filled(c, lit(x - width / 2, x + width / 2, '#3f3c6c', air, .22, .6))
        for i in range(3):
            c.rectangle(x - width / 2 + i * width * .38, -height - 6, width * .24, 7)
            filled(c, air('#5a5690'))
        fill(
            c,
            f'M {x - 3} {-height + 24} L {x - 3} {-height + 14} '
            f'Q {x} {-height + 8} {x + 3} {-height + 14} L {x + 3} {-height + 24} Z',
            '#ff7a4a')
    fill(c, 'M -10 0 L -10 -18 Q 0 -30 10 -18 L 10 0 Z', '#ff9a50')


@thing
def airship(c, rnd, air):
    """A balloon with a ship's hull under it."""
    ellipse(c, 0, -66, 68, 30)
    filled(c, linear(-30, -96, 30, -36, (0, air('#ffd8a0')), (.45, air('#d8603e')), (1, air('#6a2a48'))))
    for x in (-44, -18, 18, 44):
        stroke(c, f'M {x * .5:.1f} -95 Q {x * 1.25:.1f} -66 {x * .5:.1f} -37', air('#f5c451'), 2, .7)
    for x in (-34, 34):
        stroke(c, f'M {x} -44 L {x * .7:.1f} -20', air('#4a2c34'), 1.8)
    fill(c, 'M -44 -24 L 44 -24 C 40 -4 26 0 0 0 C -26 0 -40 -4 -44 -24 Z', sloped(-24, 0, '#8a5440', air, .35))
    for x in (-20, 0, 20):
        c.arc(x, -14, 3.4, 0, TURN)
        filled(c, '#ffd27a')


@thing
def throne(c, rnd, air):
    glow(c, 0, -50, 110, '#ffd070', .6)
    for i, half in enumerate((60, 48, 36)):
        rounded(c, -half, -6 * (i + 1), half * 2, 7, 1)
        filled(c, sloped(-6 * (i + 1), -6 * i, '#d8a048', air))
    fill(c, 'M -20 -18 L -24 -82 Q 0 -112 24 -82 L 20 -18 Z', lit(-22, 22, '#f0b84a', air))
    fill(c, 'M -13 -22 L -15 -76 Q 0 -94 15 -76 L 13 -22 Z', lit(-14, 14, '#b8322e', air))
    rounded(c, -22, -40, 44, 22, 5)
    filled(c, lit(-22, 22, '#c93a30', air))


@thing
def arch_bridge(c, rnd, air):
    fill(c, 'M -90 0 C -50 -52 50 -52 90 0 L 58 0 C 34 -26 -34 -26 -58 0 Z', sloped(-44, 0, '#b0503c', air, .3))
    stroke(c, 'M -90 -14 C -50 -66 50 -66 90 -14', air('#e0805a'), 5)
    for t in range(-4, 5):
        x, y = t * 19, -40 + t * t * 2.1
        stroke(c, f'M {x} {y} L {x} {y - 14}', air('#c0583e'), 4)
