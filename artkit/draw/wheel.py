"""The two wheels of the home screen: an umbrella of oiled paper seen from above, and the keys that stand on it."""
import math
import random

import cairo

from draw import items, skin_keys
from draw.base import (GOLD, INK, TURN, body, ellipse, filled, glow, linear, outlined, paint, radial, shadow, star4)
from draw.places_sky import star_river
from draw.skin import put

RIBS = 24


def around(radius, angle):
    return radius * math.cos(angle), radius * math.sin(angle)


def hem(c, radius):
    """The edge of the paper: it is drawn in a little between the ribs."""
    step = TURN / RIBS
    for i in range(RIBS):
        start, end = i * step, (i + 1) * step
        if i == 0:
            c.move_to(*around(radius, start))
        c.curve_to(*around(radius * .972, start + step * .33), *around(radius * .972, end - step * .33),
                   *around(radius, end))
    c.close_path()


def ring(c, radius, color, width, alpha=1.0):
    c.new_sub_path()
    c.arc(0, 0, radius, 0, TURN)
    outlined(c, color, width, alpha)


def arm(turn, reach):
    """One arm of the river: it winds outwards from the middle; x, y, half width."""
    course = []
    for i in range(9):
        t = i / 8
        x, y = around(reach * (.2 + .86 * t), turn + 2.5 * t)
        course.append((x, y, 15 + 17 * math.sin(math.pi * min(1, t * .9 + .1))))
    return course


def umbrella(c, size, _height):
    """Night paper, lit from behind by a lamp at the hub, with the river of stars painted round it."""
    c.translate(size / 2, size / 2)
    radius, rnd = size * .41, random.Random(5)
    c.arc(0, 0, size / 2, 0, TURN)
    filled(c, radial(0, 0, size / 2, (0, '#ffb765', .6), (.76, '#ffb765', .6), (.84, '#ff9d5c', .28),
                     (.92, '#e880a0', .09), (1, '#c070c0', 0)))
    shadow(c, lambda k: hem(k, radius), 8, 0, 6, .6)
    hem(c, radius)
    c.save()
    c.clip()
    paint(c, radial(0, 0, radius, (0, '#ffe2a8'), (.24, '#ffc37c'), (.36, '#d9808c'), (.5, '#7d55a8'), (.68, '#44429a'),
                    (.88, '#262f7a'), (1, '#1b2262')))
    c.paint()
    panels(c, radius)
    for turn in (0, TURN / 3, TURN * 2 / 3):
        star_river(c, rnd, arm(turn, radius), .62, 420)
    border(c, radius)
    c.restore()
    ribs(c, radius)
    threads(c, radius)


def panels(c, radius):
    """Each panel is lit on one side and shaded on the other."""
    step = TURN / RIBS
    for i in range(RIBS):
        start, end = i * step, (i + 1) * step
        c.move_to(0, 0)
        c.line_to(*around(radius * 1.02, start))
        c.line_to(*around(radius * 1.02, end))
        c.close_path()
        filled(c, linear(*around(radius * .8, start), *around(radius * .8, end), (0, '#fff0d8', .17),
                         (.45, '#fff0d8', .02), (.55, '#0c0a34', .02), (1, '#0c0a34', .3)))


def border(c, radius):
    """A dark band along the hem with a golden sign on each panel."""
    ring(c, radius * .945, '#141a4c', radius * .11, .78)
    ring(c, radius * .892, GOLD, 1.6, .9)
    ring(c, radius * .872, GOLD, .8, .55)
    for i in range(RIBS):
        x, y = around(radius * .934, (i + .5) * TURN / RIBS)
        if i % 2:
            c.new_sub_path()
            c.arc(x, y, 2.2, 0, TURN)
            filled(c, '#ffd98a', .9)
        else:
            star4(c, x, y, 8, .3, (i + .5) * TURN / RIBS)
            filled(c, '#ffdf94', .95)


def ribs(c, radius):
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    hem(c, radius)
    outlined(c, INK, 5)
    hem(c, radius)
    outlined(c, '#f3c866', 2.4)
    for i in range(RIBS):
        angle = i * TURN / RIBS
        for color, width, alpha in (('#120c38', 3.6, .4), ('#f0c476', 1.3, .75)):
            c.move_to(*around(radius * .3, angle))
            c.line_to(*around(radius, angle))
            outlined(c, color, width, alpha)
        x, y = around(radius + 2, angle)
        if i % 2 == 0:  # a small lamp hangs from every second rib
            glow(c, x, y, 20, '#ffb04c', .9, operator=cairo.OPERATOR_OVER)
            ellipse(c, x, y, 5.4, 5.4)
            paint(c, radial(x, y, 6, (0, '#fffbe4'), (.5, '#ffd27a'), (1, '#f0842e')))
            c.fill_preserve()
            outlined(c, INK, 1.8)
        else:
            ellipse(c, x, y, 3.4, 3.4)
            paint(c, GOLD)
            c.fill_preserve()
            outlined(c, INK, 1.6)


def threads(c, radius):
    """The coloured threads that hold the ribs round the hub."""
    for inner, outer, color in ((.34, .40, '#ffe6b0'), (.40, .46, '#ffb48c')):
        for i in range(RIBS * 2 + 1):
            (c.line_to if i else c.move_to)(*around(radius * (outer if i % 2 else inner), i * TURN / RIBS / 2))
        outlined(c, color, 1.3, .75)
    ring(c, radius * .335, GOLD, 1.6, .9)


# The keys

# width, height, the plate's height and how far it is from the sides, air above
KEYS = {'key': (112, 128, 34, 2, 4), 'hub': (136, 140, 34, 12, 12), 'chief': (140, 156, 40, 8, 14)}


def key(c, width, height, sign, color, pressed=False, kind='key'):
    """A round key with a sign, and below it the plate for its caption. The hub swaps the wheels, the chief one leads on
    in the game."""
    _, _, plate, inset, top = KEYS[kind]
    disc = height - top - plate * .72 - 4
    middle = top + disc / 2
    c.save()
    c.translate(width / 2, middle)
    if kind == 'chief':
        corona(c, disc / 2)
    elif kind == 'hub':
        swapping_arrows(c, disc / 2 + 7)
    c.restore()
    low = 2 if pressed else 0
    c.save()
    c.translate((width - disc) / 2, top + low)
    skin_keys.medal(c, disc, color, pressed, '#d8962e' if kind == 'chief' else '#8a5a3c')
    c.restore()
    side = disc * (.65 if pressed else .68)
    items.thing(c, sign, side, None, (width - side) / 2, middle - side / 2 - disc * .03 + low)
    if pressed:
        ellipse(c, width / 2, middle + 2, disc * .4, disc * .4)
        filled(c, '#141a3c', .22)
    put(c, 'tag_on' if kind == 'chief' else 'tag', inset, height - plate - 3 + low, width - 2 * inset, plate)


def corona(c, radius):
    """Golden flames round the chief key."""
    for i in range(20):
        c.save()
        c.rotate(i * TURN / 20)
        reach = radius + (13 if i % 2 else 8)
        body(c, f'M {radius * .9:.1f} -8 C {radius + 2:.1f} -7 {reach - 3:.1f} -3 {reach:.1f} 0 C {reach - 3:.1f} 3 '
                f'{radius + 2:.1f} 7 {radius * .9:.1f} 8 Z', '#ffc94f', 2.2, .5, .3)
        c.restore()


def swapping_arrows(c, radius):
    """Two arrows that run round the hub."""
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    for color, width in ((INK, 8), ('#ffd470', 3.8)):
        for start in (-.62, TURN / 2 - .62):
            end = start + 1.15
            c.new_sub_path()
            c.arc(0, 0, radius, start, end)
            x, y = around(radius, end)
            for side in (-1, 1):
                c.move_to(x, y)
                c.rel_line_to(*around(9, end - TURN / 4 + side * .72))
            outlined(c, color, width)
