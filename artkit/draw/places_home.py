"""The harbour behind the home screen. The menu wheel hides its middle; what there is to see lies below: lamps that the
townspeople let drift on the water, and a cat on the quay who watches them. The client adds the ships.
"""
import random

import cairo

from draw import places_views
from draw.base import ellipse, fill, filled, glow, light, linear, radial, stroke
from draw.places_ground import canvas
from draw.places_sky import NO_AIR, WIDTH, streak
from draw.places_things import put

HEIGHT, QUAY = 1136, 1038  # of the picture; of the quay's edge in the great view
DRIFTING = ((236, 942, .8), (318, 972, 1), (398, 936, .7), (282, 1006, 1.15), (176, 990, 1), (420, 1000, 1.1),
            (60, 1010, 1.2), (356, 918, .6), (204, 912, .55))  # x, y, size


def harbour_at_home():
    """The lower 1136 rows of the great view."""
    view = places_views.harbour(QUAY, moon_at=(452, 304))
    c = cairo.Context(view)
    for x, y, size in DRIFTING:
        drifting_lamp(c, x, y, size)
    put(c, 'path_lamp', 376, QUAY + 30, 40, random.Random(1), NO_AIR)
    glow(c, 376, QUAY + 10, 96, '#ff9c50', .3, .8)
    cat(c, 318, QUAY + 32)
    ground, c = canvas(HEIGHT)
    c.set_source_surface(view, 0, HEIGHT - view.get_height())
    c.paint()
    return ground


def drifting_lamp(c, x, y, size):
    """A paper lotus with a candle in it, and its light on the water."""
    glow(c, x, y - 4 * size, 58 * size, '#ff9c50', .6, .8)
    for i in range(8):
        streak(c, x, y + (5 + i * 4.6) * size, (15 - i * 1.2) * size, '#ffc078', .75 * (1 - i / 8), 1.8)
    c.save()
    c.translate(x, y)
    c.scale(size, size)
    for bend, color in ((-15, '#d8688a'), (15, '#d8688a'), (-9, '#f08c96'), (9, '#f08c96'), (0, '#ffc0a4')):
        fill(c, f'M {bend * .3} 3 C {bend - 7} 0 {bend - 5} -9 {bend * 1.15} -15 C {bend + 5} -9 {bend + 7} 0 '
                f'{bend * .3} 3 Z', linear(0, -15, 0, 4, (0, light(color, .55)), (1, color)))
    c.restore()
    glow(c, x, y - 7 * size, 17 * size, '#fff0b8', 1)


def cat(c, x, y):
    """A spotted cat that sits with its back to us."""
    fur = radial(6, -34, 52, (0, '#fff6e2'), (.45, '#ecd9c8'), (1, '#8c78a8'))
    c.save()
    c.translate(x, y)
    ellipse(c, 2, 0, 30, 6)
    filled(c, '#120a20', .5)
    stroke(c, 'M 10 -4 C 26 2 38 -2 36 -12', fur, 7.5)
    stroke(c, 'M 36.4 -7 C 37 -9 36.6 -10 36 -12', '#c9793c', 7.5)
    fill(c, 'M -14 0 C -22 -12 -13 -27 -8 -33 L 8 -33 C 13 -27 22 -12 14 0 C 8 3 -8 3 -14 0 Z', fur)
    fill(c, 'M -11.6 -38 L -11 -55 L -3 -48 Z M 11.6 -38 L 11 -55 L 3 -48 Z', '#e9d2bc')
    ellipse(c, 0, -40, 12.6, 10.4)
    filled(c, fur)
    fill(c, 'M 2 -49.6 L 11 -55 L 11.8 -41 C 8 -36 3 -42 2 -49.6 Z', '#c9793c')
    fill(c, 'M -16.8 -10 C -14 -20 -6 -22 -4 -14 C -3 -6 -12 -2 -16 -3 Z', '#c9793c')
    fill(c, 'M 4 -30 C 10 -28 14 -20 12 -16 C 6 -16 2 -24 4 -30 Z', '#4a3550')
    stroke(c, 'M -8 -31 C -3 -28.6 3 -28.6 8 -31', '#d8452e', 3)
    stroke(c, 'M 12 -44 C 13.4 -40 12 -35 9.6 -32.6 M 13 -25 C 17 -17 18 -9 15 -2', '#fff0c4', 1.3, .8)
    c.restore()
