"""The great views, 640 x 1200. The middle 960 rows hold everything that matters, the 120 above and below are for taller
phones. Each function returns the finished picture.
"""
import math
import random

import cairo

from draw.base import PI, ellipse, fill, filled, glow, light, linear, mix, outlined, radial
from draw.places_ground import HEIGHT, canvas, grade, paving, planks, water
from draw.places_houses import garland, house, junk, lamp_post, lantern, pagoda, post, stall
from draw.places_plants import bamboo_stalk, pine, rock
from draw.places_sky import (NO_AIR, SCREEN, WIDTH, Air, cloud, line, mist, moon, noise, peak, ridge, sky, star_river,
                             stars, streak)
from draw.places_things import put


def quay_edge(c, y, bright='#e0a070', deep='#5a3430'):
    """The front edge of a landing stage and its shadow on the boards."""
    c.rectangle(0, y - 7, WIDTH, 9)
    filled(c, linear(0, y - 7, 0, y + 2, (0, bright), (1, deep)))
    c.rectangle(0, y + 2, WIDTH, 10)
    filled(c, linear(0, y, 0, y + 12, (0, '#150a18', .6), (1, '#150a18', 0)))


def lit_post(c, x, y, side):
    lamp_post(c, x, y, 200, side=side, size=1.1)
    glow(c, x + side * 46, y + 6, 125, '#ffb060', .45, .3)


# The harbour of the title and of the home screen

def harbour(quay, boats=(), moon_at=(128, 196)):
    """The town on both shores, the river of stars above the open sea; boats: x, y, size, flip, sail."""
    rnd, horizon, haze, lights = random.Random(1), 660, '#8a6fb4', []
    surface, c = canvas()
    sky(c, (0, '#0c1134'), (.22, '#161e52'), (.48, '#303a8a'), (.72, '#5f52a4'), (.92, '#a86f9c'), (1, '#d99a86'),
        y1=horizon)
    stars(c, rnd, 260, 520)
    star_river(c, rnd, [(610, -60, 130), (470, 120, 104), (250, 250, 76), (214, 380, 50), (330, 480, 30),
                        (372, 560, 17), (352, 640, 8)])
    moon(c, *moon_at, 42)
    for x, y, width, alpha in ((60, 262, 240, .55), (560, 330, 260, .5), (180, 420, 200, .38), (470, 452, 240, .4)):
        cloud(c, x, y, width, rnd, alpha=alpha)
    ridge(c, rnd, 630, 120, .011, '#4f4f9c', '#9c78ae', 80, '#b9b2f0')
    mist(c, 612, 60, '#c79ac0', .5, rnd)
    ridge(c, rnd, 650, 66, .017, '#41428c', '#8a6aa8', 60)
    pagoda(c, 446, 622, 40, 5, rnd, Air(haze, .42), lights)
    for foot, climb, narrow, wide, gap, share in ((640, 74, 38, 56, 60, .5), (648, 92, 52, 78, 118, .34),
                                                  (656, 66, 74, 108, 178, .2)):
        near = share < .3
        shore(c, rnd, Air(haze, share), horizon, foot, climb, (narrow, wide), gap, (2, 2, 3) if near else (1, 2, 2, 3),
              lights)
        if not near:
            mist(c, 640, 36, '#c99ab8', .34, rnd)
    garland(c, -10, 470, 190, 566, 26, 7, .5, Air(haze, .12), lights)
    garland(c, WIDTH + 10, 452, 452, 560, 28, 7, .5, Air(haze, .12), lights)
    for left, right in ((0, 168), (470, WIDTH)):
        c.rectangle(left, 650, right - left, 16)
        filled(c, linear(0, 650, 0, 666, (0, '#6a5688'), (1, '#2a2250')))
    water(c, horizon, max(930, quay), rnd, lights=lights + [(moon_at[0], 200, 26, '#e8dcff')])
    for x, y, size, flip, sail in sorted(boats, key=lambda boat: boat[1]):
        junk(c, x, y, size, Air(haze, .28 - .2 * size), rnd, flip, sail)
        for i in range(9):
            streak(c, x, y + (14 + i * 5.4) * size, 66 * size * rnd.uniform(.3, 1), '#ffb060', .34 * (1 - i / 9))
    planks(c, quay, HEIGHT, WIDTH / 2, quay - 290, rnd)
    quay_edge(c, quay)
    glow(c, WIDTH / 2, quay + 80, 300, '#ffb060', .34, .34)
    for x in (30, WIDTH - 30):
        post(c, x, quay + 8, 46, 17)
    grade(c, .62)
    return surface


def shore(c, rnd, air, horizon, foot, climb, widths, gap, storeys, lights):
    """One row of houses that climbs both shores and leaves a gap in the middle."""
    for side in (-1, 1):
        x, row = WIDTH / 2 + side * (gap + widths[0] * .4), []
        while -40 < x < WIDTH + 40:
            width, rise = rnd.uniform(*widths), min(1, abs(x - WIDTH / 2 - side * gap) / 230)
            row.append((foot - climb * rise * rnd.uniform(.6, 1.05), x, width, rnd.choice(storeys)))
            x += side * width * rnd.uniform(.74, .95)
        for y, x, width, count in sorted(row):
            c.rectangle(x - width * .42, y - 2, width * .84, horizon - y + 4)
            filled(c, linear(0, y, 0, horizon, (0, air('#2c2450')), (1, air('#4a3460'))))
            house(c, x, y, width, count, rnd, air, lights=lights)


# Views for the stories

def bamboo_grove():
    """A path of stepping stones between stalks, moonlight falling through them."""
    rnd, haze = random.Random(1), '#7f9cc4'
    surface, c = canvas()
    sky(c, (0, '#0b1436'), (.3, '#1c3a6c'), (.6, '#4a78a0'), (.8, '#a0b4c0'), (1, '#5a7c9c'), y1=900)
    star_river(c, rnd, [(560, -60, 110), (420, 130, 80), (330, 330, 50), (320, 520, 26)], .6, 700)
    moon(c, 330, 430, 62)
    for share, count, widths, gap in ((.72, 30, (5, 9), 20), (.5, 22, (9, 14), 70), (.28, 12, (15, 22), 130)):
        for _ in range(count):
            x = 320 + rnd.choice((-1, 1)) * (gap + rnd.random() ** .9 * (340 - gap))
            bamboo_stalk(c, x, -20, 800 + (1 - share) * 110, rnd.uniform(*widths), rnd, Air(haze, share),
                         rnd.uniform(-30, 30), share < .7)
        mist(c, 780 + (1 - share) * 60, 90, '#b9cfd8', .5, rnd, 6)
    c.save()
    c.set_operator(SCREEN)
    for i in range(-2, 3):
        x = 330 + i * 60
        fill(c, f'M {x - 6} 430 L {x + 8} 430 L {x + i * 90 + 40} 960 L {x + i * 90 - 30} 960 Z',
             linear(0, 430, 0, 960, (0, '#dcebd8', .2), (1, '#dcebd8', 0)))
    c.restore()
    line(c, [(x, 846 + 10 * math.sin(x * .02)) for x in range(0, WIDTH + 8, 8)] + [(WIDTH, HEIGHT), (0, HEIGHT)])
    c.close_path()
    filled(c, linear(0, 840, 0, HEIGHT, (0, '#4c8c84'), (.2, '#285a66'), (1, '#0f1f3c')))
    fill(
        c,
        'M 296 846 C 330 880 230 910 200 960 C 160 1030 140 1100 90 1200 L 560 1200 '
        'C 500 1080 470 1010 420 950 C 390 910 380 880 '
        '344 846 Z', linear(0, 846, 0, HEIGHT, (0, '#d8d4d8'), (.25, '#8b93b0'), (1, '#343c68')))
    stepping_stones(c, rnd)
    for x, y, size in ((190, 914, 36), (452, 930, 42), (120, 1010, 60), (540, 1030, 66)):
        put(c, 'stone_lantern', x, y, size, rnd, NO_AIR)
    for x, width, bend, y in ((84, 26, -24, 968), (566, 24, 26, 972), (16, 34, 16, 1020), (632, 36, -20, 1026)):
        ellipse(c, x + width * .5, y + 2, width * 2.6, width * .5)
        filled(c, '#081430', .5)
        bamboo_stalk(c, x, -20, y, width, rnd, NO_AIR, bend)
        put(c, 'fern', x, y + 6, width * 1.7, rnd, NO_AIR, 0)
    for _ in range(34):
        x, y = rnd.uniform(0, WIDTH), rnd.uniform(480, 1000)
        glow(c, x, y, rnd.uniform(5, 12), '#f4ff9a', .9)
    return surface


def stepping_stones(c, rnd):
    y, row = 862., 0
    while y < HEIGHT:
        t = (y - 856) / 344
        size, middle = 9 + 46 * t, 320 - 18 * math.sin(t * 3)
        for i in (-1, 0, 1):
            x = middle + size * (i * 1.9 + (.54 if row % 2 else -.12) + rnd.uniform(-.2, .2))
            half, level = size * rnd.uniform(.72, .95), y + rnd.uniform(-.08, .08) * size
            ellipse(c, x, level + half * .09, half, half * .34)
            filled(c, '#1c2450', .5)
            ellipse(c, x, level, half, half * .32)
            filled(
                c,
                linear(x - half, level - half * .3, x + half * .4, level + half * .3, (0, '#e4e6f4'), (.5, '#a9aeca'),
                       (1, '#5c6492')))
        y, row = y + size * .74, row + 1


def snow_pass():
    """A lit gate in a wall between white mountains, footprints leading to it."""
    rnd, haze = random.Random(1), '#9fa6e0'
    surface, c = canvas()
    sky(c, (0, '#0d1338'), (.25, '#22307a'), (.5, '#5360b4'), (.7, '#9a96d4'), (1, '#d0b8da'), y1=860)
    stars(c, rnd, 240, 500)
    star_river(c, rnd, [(-40, 60, 110), (160, 160, 90), (360, 180, 60), (470, 320, 40), (400, 470, 22)], .85, 1100)
    moon(c, 530, 470, 40)
    for x, width, height, share in ((470, 460, 330, .42), (180, 430, 400, .34), (330, 300, 230, .28)):
        peak(c, x, 760, width, height, rnd, Air(haze, share)('#5460a8'), '#c9bfe6', '#ffffff', True)
    mist(c, 670, 90, '#dcd4f4', .6, rnd, 7)
    air = Air(haze, .2)
    for x, width, height in ((-20, 420, 420), (664, 440, 470)):
        peak(c, x, 900, width, height, rnd, air('#4a559c'), air('#8a8ccc'), '#ffffff', True)
    gate_wall(c, rnd, 690, haze)
    for i in range(9):
        for side in (-1, 1):
            pine(c, 320 + side * (140 + i * 24), 830 + rnd.uniform(-20, 40), rnd.uniform(90, 160), rnd, Air(haze, .1),
                 True, rnd.uniform(-.1, .1))
    fill(c, 'M 0 840 C 140 806 240 824 320 820 C 420 816 520 806 640 840 L 640 1200 L 0 1200 Z',
         linear(0, 810, 0, HEIGHT, (0, '#f0eefc'), (.25, '#a9b2e4'), (1, '#3a4488')))
    fill(c, 'M 282 822 C 300 880 180 940 110 1200 L 540 1200 C 470 960 380 880 358 822 Z',
         linear(0, 820, 0, HEIGHT, (0, '#ffe2b8', .9), (.2, '#c5bfe4', .9), (1, '#5a62a8', .8)))
    for i in range(26):
        t = i / 26
        ellipse(c, 318 + (12 + 26 * t) * (1 if i % 2 else -1) - 20 * t, 840 + 330 * t ** 1.4, 3 + 8 * t, 2 + 3.6 * t)
        filled(c, '#4a5298', .5)
    glow(c, 320, 850, 220, '#ffc070', .5, .4)
    for x, side in ((70, 1), (570, -1)):
        lit_post(c, x, 966, side)
        ellipse(c, x, 970, 40, 12)
        filled(c, '#e8ecff')
    for _ in range(260):
        radius = rnd.choice((1, 1.2, 1.6, 2.2, 3.2))
        ellipse(c, rnd.uniform(0, WIDTH), rnd.uniform(0, HEIGHT), radius, radius)
        filled(c, '#ffffff', rnd.uniform(.35, .9) * (1 if radius < 3 else .5))
    return surface


def gate_wall(c, rnd, y, haze):
    """A wall of cut stone with snow on its teeth, a warm gate, and the gate house."""
    c.rectangle(120, y, 400, 130)
    filled(c, linear(0, y, 0, y + 130, (0, '#7f86c4'), (1, '#3c4288')))
    for row in range(7):
        for column in range(20):
            tone = rnd.uniform(-1, 1)
            c.rectangle(120 + column * 21 + row % 2 * 10, y + 12 + row * 17, 19, 15)
            filled(c, '#ffffff' if tone > 0 else '#100c34', abs(tone) * .12)
    for i in range(13):
        c.rectangle(122 + i * 31.4, y - 16, 20, 18)
        filled(c, linear(0, y - 16, 0, y, (0, '#f2f5ff'), (.35, '#f2f5ff'), (.4, '#7f86c4'), (1, '#6068ac')))
    fill(c, f'M 272 {y + 132} L 272 {y + 76} C 272 {y + 30} 368 {y + 30} 368 {y + 76} L 368 {y + 132} Z', '#343a7c')
    fill(c, f'M 279 {y + 132} L 279 {y + 76} C 279 {y + 37} 361 {y + 37} 361 {y + 76} L 361 {y + 132} Z',
         radial(320, y + 110, 80, (0, '#ffe39a'), (.5, '#f0983c'), (1, '#8a3c2c')))
    house(c, 320, y - 4, 230, 2, rnd, Air(haze, .06), storey=48, color='#3a4a96', snow=True)
    for x in (250, 390):
        lantern(c, x, y + 52, 1.1, cord=3)


def hidden_river():
    """A river under the earth: frames of rock round a bright opening, a junk on still water."""
    rnd, horizon = random.Random(1), 640
    surface, c = canvas()
    sky(c, (0, '#1a3c74'), (.5, '#2f7aa4'), (.85, '#66c4c8'), (1, '#b4f0dc'), y1=horizon)
    glow(c, 330, 540, 260, '#9af4ea', .6)
    star_river(c, rnd, [(400, 190, 50), (290, 300, 40), (350, 430, 28), (330, 560, 14), (330, 640, 8)], .9, 700)
    frames = ((104, '#2c7298', '#1d4c7c'), (158, '#1e5080', '#142f60'), (222, '#16356a', '#0d1c48'),
              (296, '#101f4c', '#070c28'))
    for number, (half, inner, outer) in enumerate(frames):
        rock_frame(c, rnd, half, inner, outer, number)
        if number < 3:
            mist(c, 616, 50, '#8fe8e0', .34, rnd, 4)
    lights = [(330, 520, 60, '#9af0f0')]
    for x, size in ((50, 104), (600, 112), (168, 56), (508, 52)):
        put(c, 'crystal', x, horizon + 8, size, rnd, NO_AIR, 0)
        for i in (-1, 0, 1):
            rock(c, x + i * size * .42, horizon + 12, size * .62, rnd.uniform(.16, .28) * size, rnd, NO_AIR, '#24407c')
        lights.append((x, horizon - 10, size * .22, '#8cb0ff'))
    water(c, horizon, 960, rnd, '#2c7c98', '#0c1c44', lights=lights)
    junk(c, 424, 752, .78, Air('#4aa8b8', .06), rnd, -1, sail='#d9a24a')
    planks(c, 900, HEIGHT, WIDTH / 2, 600, rnd, '#5c4448', far='#7a6468')
    quay_edge(c, 900, '#c09a88', '#4a3034')
    for x, side in ((46, 1), (594, -1)):
        lit_post(c, x, 944, side)
        post(c, x + side * 84, 912, 44, 17)
    return surface


def rock_frame(c, rnd, half, inner, outer, number):
    """One frame of the cave with its teeth of stone."""
    wobble, opening = noise(rnd), []
    for i in range(121):
        angle = PI * i / 120
        opening.append((330 - math.cos(angle) * half * (1 + .12 * wobble(i * .1)),
                        690 - math.sin(angle) ** .62 * (half * 1.72 + 40 - number * 6 + 16 * wobble(i * .16 + 4))))
    c.push_group()
    c.set_fill_rule(cairo.FILL_RULE_EVEN_ODD)
    c.rectangle(-20, -20, WIDTH + 40, 740)
    line(c, [(opening[0][0], 720), *opening, (opening[-1][0], 720)])
    c.close_path()
    filled(c, radial(330, 560, half * 2.3 + 120, (0, inner), (.42, inner), (1, outer)))
    c.set_fill_rule(cairo.FILL_RULE_WINDING)
    line(c, opening)
    outlined(c, '#b8fff0', 2.4, .42 - number * .05)
    for _ in range(11 + 2 * number):
        x, y = opening[rnd.randrange(22, 98)]
        width = rnd.uniform(6, 13) * (.6 + number * .42)
        tip = y + width * rnd.uniform(2.2, 5.5)
        fill(c, f'M {x - width:.1f} {y - 12:.1f} Q {x - width * .25:.1f} {y + (tip - y) * .3:.1f} {x:.1f} {tip:.1f} '
                f'Q {x + width * .25:.1f} {y + (tip - y) * .3:.1f} {x + width:.1f} {y - 12:.1f} Z',
             linear(x - width, 0, x + width, 0, (0, light(inner, .16)), (.5, inner), (1, mix(inner, outer, .5))))
    c.pop_group_to_source()
    c.paint()


def market():
    """A street of stalls and lanterns that runs to a pagoda."""
    rnd, haze = random.Random(1), '#9a6fae'
    surface, c = canvas()
    sky(c, (0, '#0c1134'), (.3, '#1c245e'), (.6, '#4a4398'), (.85, '#a0689c'), (1, '#e0987c'), y1=720)
    stars(c, rnd, 200, 400)
    star_river(c, rnd, [(160, -60, 110), (300, 90, 84), (430, 230, 56), (340, 380, 34), (316, 500, 18)], .95, 1100)
    mist(c, 620, 70, '#e0a49c', .5, rnd, 5)
    pagoda(c, 320, 668, 92, 6, rnd, Air(haze, .42))
    paving(c, 660, HEIGHT, 320, 600, rnd, '#56508e', 13, 11, '#c98c8c')
    glow(c, 320, 700, 260, '#ffb070', .6, .4)
    awnings = ('#d8452e', '#f4e7cc'), ('#3f7fa8', '#f4e7cc'), ('#3fa37c', '#f6d58a')
    rows = ((92, 92, 684, .44, (560, 76, 18, 5, .42)), (130, 138, 706, .3, (512, 118, 28, 6, .62)),
            (180, 204, 742, .16, (430, 180, 40, 6, .95)), (250, 298, 800, .04, (300, 330, 60, 7, 1.5)))
    for number, (width, away, y, share, (string, reach, sag, count, size)) in enumerate(rows):
        air = Air(haze, share)
        for side in (-1, 1):
            house(c, 320 + side * away, y, width, 3, rnd, air, storey=width * .3, lit=.9)
            if number % 2:
                stall(c, 320 + side * (away - width * .2), y + width * .16, width / 210, air, rnd,
                      awnings[(number + side) % 3])
        garland(c, 320 - reach, string, 320 + reach, string + 4, sag, count, size, air)
    for _ in range(40):
        t = rnd.random()
        streak(c, 320 + rnd.uniform(-1, 1) * (60 + 260 * t), 720 + t * 420, 6 + 30 * t, '#ffb060', .3, 2 + 3 * t)
    return surface
