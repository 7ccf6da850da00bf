"""The five scenes of the tale before the first chapter, 640 x 566."""
import random
from dataclasses import replace

from draw import figures
from draw.base import TURN, ellipse, fill, filled, glow, light, linear, stroke
from draw.places_backs import BASES, WEATHER, heaven
from draw.places_ground import canvas, grade
from draw.places_lands import DAWN, DEEP_NIGHT, DUSK, EMBER, LANDS, Land
from draw.places_scenes import draw_things, draw_way
from draw.places_sky import Air, streak
from draw.places_things import put, thing

HEIGHT = 566


def begin(land, horizon, seed, way=()):
    rnd = random.Random(seed)
    surface, c = canvas(HEIGHT)
    heaven(c, land, rnd, horizon)
    BASES[land.base](c, rnd, horizon, land, way)
    return surface, c, rnd


def night_fleet():
    """Ships without number under the river of stars."""
    horizon = 262
    land = Land('night fleet', DEEP_NIGHT, '#6c74bc', ('#4c5cb0', '#0e1644'), LANDS[0].way, (), 'ship', ('hills',), 'water', river=1.2)
    surface, c, rnd = begin(land, horizon, 4)
    ships = []
    for row, (y, size, count) in enumerate(((270, 34, 9), (292, 56, 7), (336, 96, 5), (412, 160, 3), (530, 250, 2))):
        for i in range(count):
            ships.append((y + rnd.uniform(-5, 5), 'ship', (i + .5 + rnd.uniform(-.16, .16)) * 640 / count + (row % 2) * 14, size))
    for y, _, x, size in ships:
        for i in range(8):
            streak(c, x, y + size * .05 * i, size * rnd.uniform(.2, .6), '#ffb060', .4 * (1 - i / 8))
    draw_things(c, land, rnd, ships, horizon, HEIGHT)
    grade(c, .4)
    return surface


def burning_harbour():
    horizon = 300
    land = Land('burning harbour', EMBER, '#a04850', ('#a84838', '#1c1030'), LANDS[0].way, (), 'ship', ('hills', 'town', 'fires'),
                'water', river=.2, moon='')
    surface, c, rnd = begin(land, horizon, 7)
    things = [(horizon + 4 + rnd.uniform(0, 6), '*burning_house', 20 + i * 75, rnd.uniform(84, 120)) for i in range(9)]
    things += [(390, 'ship', 150, 130), (470, 'ship', 500, 210)]
    draw_things(c, land, rnd, things, horizon, HEIGHT)
    for x, y, size in ((164, 346, 50), (520, 404, 74)):
        put(c, 'fire', x, y, size, rnd, Air('#a04850', 0), 0)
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
    put(c, 'throne', 320, 418, 270, rnd, Air(land.haze, 0))
    king = figures.person(trade='musician', sex='m', age='old', quality='SS', build='normal', skin=0, hair='topknot', haircol='snow',
                          eyes='soft', mouth='flat', beard='long', mark=None, palette='slate', gear='crown', near='staff', far='lantern',
                          cloak='cape')
    c.save()
    c.translate(320, 424)
    c.scale(.86, .86)
    figures.draw(c, king)
    c.restore()
    glow(c, 320, 330, 260, '#ffce70', .3)
    grade(c, .55)
    return surface


@thing
def soldier(c, rnd, air):
    """One of many: helmet, coat, shield and spear."""
    stroke(c, 'M 22 4 L 24 -118', air('#6a4a48'), 3.4)
    fill(c, 'M 18 -114 L 24 -134 L 30 -114 Z', air('#dfe6fa'))
    fill(c, 'M -20 0 L -16 -52 L 16 -52 L 20 0 Z', linear(-18, 0, 20, 0, (0, air('#7a86c0')), (1, air('#2a2c5c'))))
    ellipse(c, 0, -66, 17, 18)
    filled(c, air('#e8c0a4'))
    fill(c, 'M -21 -66 C -20 -96 20 -96 21 -66 Z', linear(-20, 0, 20, 0, (0, air('#b8c4e8')), (1, air('#4a5494'))))
    fill(c, 'M -2 -88 Q 4 -104 16 -100 Q 8 -94 4 -86 Z', air('#d8452e'))
    c.arc(-8, -30, 17, 0, TURN)
    filled(c, linear(-24, -46, 8, -14, (0, air(light('#c0503c', .4))), (1, air('#6a2430'))))
    c.arc(-8, -30, 5, 0, TURN)
    filled(c, air('#f0b84a'))


def two_armies():
    """They have come to a stop with one street of trampled grass between them."""
    horizon = 250
    land = Land('two armies', DUSK, '#a87898', ('#9a7890', '#3c2c50'), LANDS[27].way, (), 'banner', ('hills',), cover='none', river=.5)
    surface, c, rnd = begin(land, horizon, 6)
    for side in (-1, 1):
        for y, size, count in ((276, 44, 9), (306, 60, 8), (350, 84, 6), (412, 118, 5), (506, 172, 4)):
            for i in range(count):
                x = 320 + side * (size * .72 + 26 + i * size * .56)
                c.save()
                c.translate(x, y + rnd.uniform(-3, 3))
                c.scale(-side, 1)
                put(c, 'banner' if i % 4 == 2 else 'soldier', 0, 0, size * (1.5 if i % 4 == 2 else .8), rnd,
                    Air(land.haze, max(0, .42 - (y - 276) * .002)))
                c.restore()
    glow(c, 320, horizon, 200, '#ffb070', .5)
    WEATHER['mist'](c, rnd, horizon)
    grade(c, .45)
    return surface


def road_to_sunrise():
    horizon = 290
    land = Land('road', DAWN, '#d0a0b0', ('#a898b8', '#3c4a70'), LANDS[4].way, (), 'gate', ('hills',), moon='', river=.5)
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
