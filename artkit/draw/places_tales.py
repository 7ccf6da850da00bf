"""The five scenes of the tale before the first chapter, 640 x 566."""
import random
from dataclasses import replace

import cast
from draw.base import TURN, fill, filled, glow, linear, stroke
from draw.places_backs import BASES, WEATHER, heaven
from draw.figures import draw_figure
from draw.places_ground import canvas, grade
from draw.places_lands import DAWN, DEEP_NIGHT, DUSK, EMBER, LANDS, Land
from draw.places_scenes import draw_things, draw_way
from draw.places_sky import NO_AIR, Air, mist, streak
from draw.places_things import put

HEIGHT = 566
KING = 13025
ARMY = 13005, 13110, 13124, 13101, 12000  # whose faces the soldiers have


def begin(land, horizon, seed, way=()):
    rnd = random.Random(seed)
    surface, c = canvas(HEIGHT)
    heaven(c, land, rnd, horizon)
    BASES[land.base](c, rnd, horizon, land, way)
    return surface, c, rnd


def night_fleet():
    """Ships without number under the river of stars."""
    horizon = 262
    land = Land('night fleet',
                DEEP_NIGHT,
                '#6c74bc', ('#4c5cb0', '#0e1644'),
                LANDS[0].way, (),
                'ship', ('hills', ),
                'water',
                river=1.2)
    surface, c, rnd = begin(land, horizon, 4)
    ships = []
    for row, (y, size, count) in enumerate(((270, 34, 9), (292, 56, 7), (336, 96, 5), (412, 160, 3), (530, 250, 2))):
        for i in range(count):
            ships.append((y + rnd.uniform(-5, 5), 'ship',
                          (i + .5 + rnd.uniform(-.16, .16)) * 640 / count + (row % 2) * 14, size))
    for y, _, x, size in ships:
        for i in range(8):
            streak(c, x, y + size * .05 * i, size * rnd.uniform(.2, .6), '#ffb060', .4 * (1 - i / 8))
    draw_things(c, land, rnd, ships, horizon, HEIGHT)
    grade(c, .4)
    return surface


def burning_harbour():
    horizon = 300
    land = Land('burning harbour',
                EMBER,
                '#a04850', ('#a84838', '#1c1030'),
                LANDS[0].way, (),
                'ship', ('hills', 'town', 'fires'),
                'water',
                river=.2,
                moon='')
    surface, c, rnd = begin(land, horizon, 7)
    things = [(horizon + 4 + rnd.uniform(0, 6), '*burning_house', 20 + i * 75, rnd.uniform(84, 120)) for i in range(9)]
    things += [(390, 'ship', 150, 130), (470, 'ship', 500, 210)]
    draw_things(c, land, rnd, things, horizon, HEIGHT)
    for x, y, size in ((164, 346, 50), (520, 404, 74)):
        put(c, 'fire', x, y, size, rnd, NO_AIR, 0)
    WEATHER['embers'](c, rnd, horizon)
    grade(c, .4)
    return surface


def old_king():
    """An old man alone in a golden hall, his lamp beside him."""
    horizon = 330
    land = replace(LANDS[26], things=())
    surface, c, rnd = begin(land, horizon, 5)
    for side in (-1, 1):
        for y, size, away in ((350, 300, 120), (420, 400, 205), (540, 560, 300)):
            put(c, 'red_column', 320 + side * away, y, size, rnd, Air(land.haze, max(0, .3 - (y - 350) * .002)))
    fill(c, 'M 270 392 L 370 392 L 470 580 L 170 580 Z', linear(0, 392, 0, 566, (0, '#e8604a'), (1, '#7a1c2c')))
    stroke(c, 'M 276 392 L 184 580 M 364 392 L 456 580', '#f0b84a', 4)
    put(c, 'throne', 320, 418, 270, rnd, NO_AIR)
    c.save()
    c.translate(320, 424)
    c.scale(.86, .86)
    draw_figure(c, cast.person(KING, 'gear=crown'))
    c.restore()
    glow(c, 320, 330, 260, '#ffce70', .3)
    grade(c, .55)
    return surface


def two_armies():
    """They have come to a stop with one street of trampled grass between them."""
    horizon = 250
    land = Land('two armies',
                DUSK,
                '#a87898', ('#9a7890', '#3c2c50'),
                LANDS[27].way, (),
                'banner', ('hills', ),
                cover='none',
                river=.5)
    surface, c, rnd = begin(land, horizon, 6)
    for y, size, count in ((278, 34, 9), (308, 48, 8), (350, 70, 6), (412, 100, 5), (512, 150, 4)):
        air = Air(land.haze, max(0, .42 - (y - 276) * .002))
        for side in (-1, 1):
            for i in range(count - 1, -1, -1):
                x = 320 + side * (size * .86 + 26 + i * size * .68)
                if i % 3 == 1:
                    put(c, 'banner', x, y - size * .1, size * 2, rnd, air)
                c.save()
                c.translate(x, y + rnd.uniform(-3, 3))
                c.scale(-side * size / 190, size / 190)
                draw_figure(c, cast.person(ARMY[(i + y) % len(ARMY)], 'gear=helmet near=spear far=shield'))
                c.restore()
        mist(c, y + 10, 26, land.haze, .3 * air.share + .08, rnd)
    glow(c, 320, horizon, 200, '#ffb070', .5)
    grade(c, .45)
    return surface


def road_to_sunrise():
    horizon = 290
    land = Land('road',
                DAWN,
                '#d0a0b0', ('#a898b8', '#3c4a70'),
                LANDS[4].way, (),
                'gate', ('hills', ),
                moon='',
                river=.5)
    way = [(320 + 34 * (1 - t) * (t * 3 % 2 - 1), horizon + 4 + (HEIGHT + 40 - horizon) * t, 3 + 110 * t ** 1.2)
           for t in (i / 90 for i in range(91))]
    rnd = random.Random(8)
    surface, c = canvas(HEIGHT)
    heaven(c, land, rnd, horizon)
    glow(c, 320, horizon - 6, 420, '#ffb870', .9)
    c.arc(320, horizon, 62, TURN / 2, TURN)
    filled(c, linear(0, horizon - 62, 0, horizon, (0, '#fffbe4'), (1, '#ffd080')))
    BASES['earth'](c, rnd, horizon, land, way)
    draw_way(c, land, rnd, way)
    for y, x, size in ((310, 230, 34), (316, 420, 40), (380, 130, 100), (450, 560, 170)):
        put(c, 'mountain_pine', x, y, size, rnd, Air(land.haze, max(0, .4 - (y - 300) * .003)))
    glow(c, 320, horizon + 20, 300, '#ffc080', .5, .5)
    grade(c, .4)
    return surface


SCENES = night_fleet, burning_harbour, old_king, two_armies, road_to_sunrise
