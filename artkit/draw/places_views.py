"""The seven great views, 640 x 1200. The middle 960 rows hold everything that matters, the 120 above and below are for
taller phones. Each function returns the finished picture.
"""
import math
import random

import cairo

from draw.base import (
    PI,
    TURN,
    dark,
    filled,
    glow,
    light,
    linear,
    mix,
    outlined,
    paint,
    radial,
    rounded,
    star4,
    stroke,
    trace,
)
from draw.places_sky import Air, SCREEN, WIDTH, cloud, line, mist, moon, noise, peak, ridge, sky, star_river, stars
from draw.places_houses import garland, house, junk, lamp_post, lantern, pagoda, plain, post, roof, stall
from draw.places_plants import bamboo_stalk, leaf, pine, rock
from draw.places_ground import HEIGHT, canvas, grade, paving, planks, water


def harbour(seed=1, quay=850, boats=((500, 734, .92, -1, '#c9583c'), (126, 706, .62, 1, '#d9a24a')), lamps=True):
    rnd = random.Random(seed)
    surface, c = canvas()
    horizon = 660
    lights = []
    sky(
        c,
        (0, '#0c1134'),
        (.22, '#161e52'),
        (.48, '#303a8a'),
        (.72, '#5f52a4'),
        (.92, '#a86f9c'),
        (1, '#d99a86'),
        y1=horizon,
    )
    stars(c, rnd, 260, 520)
    star_river(
        c,
        rnd,
        [
            (610, -60, 130),
            (470, 120, 104),
            (250, 250, 76),
            (214, 380, 50),
            (330, 480, 30),
            (372, 560, 17),
            (352, 640, 8),
        ],
    )
    moon(c, 128, 196, 42)
    for x, y, w, a in ((60, 262, 240, .55), (560, 330, 260, .5), (180, 420, 200, .38), (470, 452, 240, .4)):
        cloud(c, x, y, w, rnd, a=a)
    haze = '#8a6fb4'
    ridge(c, rnd, 630, 120, .011, '#4f4f9c', '#9c78ae', 80, '#b9b2f0')
    mist(c, 612, 60, '#c79ac0', .5, rnd)
    ridge(c, rnd, 650, 66, .017, '#41428c', '#8a6aa8', 60)
    pagoda(c, 446, 622, 40, 5, rnd, Air(haze, .42), lights)
    for z, (base, w0, w1, gap, t) in enumerate(
        ((640, 38, 56, 60, .5), (648, 52, 78, 118, .34), (656, 74, 108, 178, .2))
    ):
        tone = Air(haze, t)
        up = (74, 92, 66)[z]
        for side in (-1, 1):
            x = WIDTH / 2 + side * (gap + w0 * .4)
            k = 0
            row = []
            while -40 < x < WIDTH + 40:
                w = rnd.uniform(w0, w1)
                f = min(1, abs(x - WIDTH / 2 - side * gap) / 230.0)
                row.append(
                    (
                        x,
                        base - up * f * rnd.uniform(.6, 1.05),
                        w,
                        rnd.choice((1, 2, 2, 3)) if z < 2 else rnd.choice((2, 2, 3)),
                    )
                )
                x += side * w * rnd.uniform(.74, .95)
            for x, b, w, n in sorted(row, key=lambda r: r[1]):
                c.rectangle(x - w * .42, b - 2, w * .84, horizon - b + 4)
                filled(c, linear(0, b, 0, horizon, (0, tone('#2c2450')), (1, tone('#4a3460'))))
                house(c, x, b, w, n, rnd, tone, lights=lights if z else None)
        if z < 2:
            mist(c, 640, 36, '#c99ab8', .34, rnd)
    tone = Air(haze, .12)
    garland(c, -10, 470, 190, 566, 26, 7, .5, tone, lights)
    garland(c, WIDTH + 10, 452, 452, 560, 28, 7, .5, tone, lights)
    for x0, x1 in ((0, 168), (470, WIDTH)):
        c.rectangle(x0, 650, x1 - x0, 16)
        filled(c, linear(0, 650, 0, 666, (0, '#6a5688'), (1, '#2a2250')))
    lights.append((128, 200, 26, '#e8dcff'))
    water(c, horizon, 930, rnd, lights=lights)
    for bx, by, k, fl, sl in sorted(boats, key=lambda q: q[1]):
        junk(c, bx, by, k, Air(haze, .28 - .2 * k), rnd, fl, sail=sl)
        for i in range(9):
            c.save()
            c.set_operator(SCREEN)
            w = 66 * k * rnd.uniform(.3, 1)
            yy = by + (14 + i * 5.4) * k
            c.set_source(
                linear(
                    bx - w, 0, bx + w, 0, (0, '#ffb060', 0), (.5, '#ffb060', .34 * (1 - i / 9.0)), (1, '#ffb060', 0)
                )
            )
            c.set_line_width(2)
            c.move_to(bx - w, yy)
            c.line_to(bx + w, yy)
            c.stroke()
            c.restore()
    y0 = quay
    planks(c, y0, HEIGHT, WIDTH / 2, y0 - 290, rnd)
    c.rectangle(0, y0 - 7, WIDTH, 9)
    filled(c, linear(0, y0 - 7, 0, y0 + 2, (0, '#e0a070'), (1, '#5a3430')))
    c.rectangle(0, y0 + 2, WIDTH, 10)
    filled(c, linear(0, y0, 0, y0 + 12, (0, '#150a18', .6), (1, '#150a18', 0)))
    glow(c, WIDTH / 2, y0 + 80, 300, '#ffb060', .34, .34)
    for x, k in ((30, 1), (WIDTH - 30, -1)):
        post(c, x + k * (62 if lamps else 0), y0 + 8, 46, 17)
        if lamps:
            lamp_post(c, x, y0 + 30, 200, side=k, scale=1.1)
            glow(c, x + k * 36, y0 + 34, 120, '#ffb060', .4, .3)
    grade(c, .62)
    return surface


def temple(seed=1):
    rnd = random.Random(seed)
    surface, c = canvas()
    haze = '#8f7cc0'
    lights = []
    sky(
        c,
        (0, '#0c1134'),
        (.2, '#1a2360'),
        (.42, '#3c4398'),
        (.62, '#7a68b4'),
        (.78, '#c490ae'),
        (1, '#c490ae'),
        y1=900,
    )
    stars(c, rnd, 240, 480)
    star_river(c, rnd, [(-60, 120, 120), (150, 150, 90), (360, 110, 66), (560, 190, 48), (700, 210, 40)], .8)
    moon(c, 500, 300, 50)
    for x, y, w, h, t in (
        (150, 740, 150, 420, .58),
        (56, 740, 130, 300, .46),
        (566, 740, 170, 350, .5),
        (452, 740, 120, 250, .62),
        (272, 740, 110, 270, .66),
    ):
        tone = Air('#a493d0', t)
        peak(c, x, y, w, h, rnd, tone('#3a4290'), tone('#b494c4'), '#e9e4ff')
        for i in range(4):
            pine(
                c,
                x + (i - 1.5) * w * .1,
                y - h * (.985 - .05 * abs(i - 1.5) ** 2),
                24 + 5 * (i % 2),
                rnd,
                tone,
                lean=rnd.uniform(-.4, .4),
            )
    for x, y, w in ((90, 520, 260), (540, 560, 280), (300, 600, 240)):
        cloud(c, x, y, w, rnd, '#b9a4dc', '#f0e4ff', .75, 1.2)
    mist(c, 690, 100, '#dcb6d4', .6, rnd, 8)
    tone = Air(haze, .26)
    for x, y, w, h in ((16, 880, 220, 330), (628, 880, 230, 370)):
        peak(c, x, y, w, h, rnd, tone('#333a86'), tone('#6a5a9c'), '#c9c4ff')
    for x, y, h, l in ((54, 588, 74, .4), (8, 562, 84, -.2), (580, 560, 80, -.4), (630, 520, 76, .1)):
        pine(c, x, y, h, rnd, tone, lean=l)
    mist(c, 790, 70, '#c9a8d4', .5, rnd, 6)
    tone = Air(haze, .12)
    for x, b, w, n in ((196, 740, 118, 2), (444, 740, 118, 2)):
        house(c, x, b, w, n, rnd, tone, lights=lights, color='#2f5590')
    house(c, 320, 748, 236, 2, rnd, Air(haze, .05), storey=52, lights=lights, color='#35489a')
    for i, (y, w, h) in enumerate(((744, 400, 26), (768, 470, 30))):
        rounded(c, 320 - w / 2, y, w, h, 3)
        filled(c, linear(0, y, 0, y + h, (0, '#b9a8dc'), (.2, '#6d66ac'), (1, '#3a3672')))
    for i in range(15):
        y = 742 + i * (7 + i * .75)
        w = 84 + i * 15
        h = 7 + i * .75
        c.rectangle(320 - w / 2, y, w, h + 6)
        filled(c, linear(0, y, 0, y + h, (0, '#d8caf0'), (.28, '#9189c4'), (.34, '#5a5698'), (1, '#453f80')))
    ye = 742 + 15 * (7 + 14 * .75 / 2)
    for side in (-1, 1):
        trace(
            c,
            'M %g 738 L %g 738 L %g %g L %g %g Z'
            % (320 + side * 42, 320 + side * 56, 320 + side * 186, ye + 42, 320 + side * 152, ye + 42),
        )
        filled(c, linear(0, 738, 0, ye + 40, (0, '#a49cd4'), (1, '#3a3672')))
        trace(
            c,
            'M %g 794 L %g 794 L %g 960 L %g 960 Z'
            % (320 + side * 84, 320 + side * 400, 320 + side * 400, 320 + side * 184),
        )
        filled(c, linear(0, 794, 0, 960, (0, '#3c5a84'), (1, '#1a2450')))
        for i in range(7):
            pine(
                c,
                320 + side * (190 + i * 26),
                870 + rnd.uniform(-40, 50),
                rnd.uniform(80, 130),
                rnd,
                Air(haze, .05),
                lean=rnd.uniform(-.2, .2),
            )
    paving(c, 930, HEIGHT, 320, 600, rnd, '#4d4f92')
    c.rectangle(0, 922, WIDTH, 10)
    filled(c, linear(0, 922, 0, 934, (0, '#cfc4f0'), (1, '#3a3672')))
    glow(c, 320, 960, 300, '#ffc080', .3, .3)
    for x, k in ((60, 1), (580, -1)):
        lamp_post(c, x, 968, 190, side=k, scale=1.1)
        glow(c, x + k * 50, 976, 120, '#ffb060', .4, .3)
    garland(c, 100, 640, 250, 690, 16, 4, .5, tone)
    garland(c, 540, 640, 390, 690, 16, 4, .5, tone)
    grade(c, .55)
    return surface


def bamboo(seed=1):
    rnd = random.Random(seed)
    surface, c = canvas()
    haze = '#7f9cc4'
    sky(c, (0, '#0b1436'), (.3, '#1c3a6c'), (.6, '#4a78a0'), (.8, '#a0b4c0'), (1, '#5a7c9c'), y1=900)
    star_river(c, rnd, [(560, -60, 110), (420, 130, 80), (330, 330, 50), (320, 520, 26)], .6, 700)
    moon(c, 330, 330, 62)
    for t, n, w0, w1, gap in ((.72, 30, 5, 9, 20), (.5, 22, 9, 14, 70), (.28, 12, 15, 22, 130)):
        tone = Air(haze, t)
        for i in range(n):
            x = 320 + rnd.choice((-1, 1)) * (gap + rnd.random() ** .9 * (340 - gap))
            bamboo_stalk(
                c, x, -20, 800 + (1 - t) * 110, rnd.uniform(w0, w1), rnd, tone, rnd.uniform(-30, 30), t < .7
            )
        mist(c, 780 + (1 - t) * 60, 90, '#b9cfd8', .5, rnd, 6)
    for i in range(5):
        x = 330 + (i - 2) * 60
        c.save()
        c.set_operator(SCREEN)
        trace(
            c, 'M %g 330 L %g 330 L %g 960 L %g 960 Z' % (x - 6, x + 8, x + (i - 2) * 90 + 40, x + (i - 2) * 90 - 30)
        )
        filled(c, linear(0, 330, 0, 960, (0, '#dcebd8', .2), (1, '#dcebd8', 0)))
        c.restore()
    line(
        c,
        [(0, 850)]
        + [(x, 846 + 10 * math.sin(x * .02)) for x in range(0, WIDTH + 8, 8)]
        + [(WIDTH, HEIGHT), (0, HEIGHT)],
    )
    c.close_path()
    filled(c, linear(0, 840, 0, HEIGHT, (0, '#4c8c84'), (.2, '#285a66'), (1, '#0f1f3c')))
    trace(
        c,
        'M 296 846 C 330 880 230 910 200 960 C 160 1030 140 1100 90 1200 L 560 1200 C 500 1080 470 1010 420 950 C 390 910 380 880 344 846 Z',
    )
    filled(c, linear(0, 846, 0, HEIGHT, (0, '#d8d4d8'), (.25, '#8b93b0'), (1, '#343c68')))
    y = 862.0
    i = 0
    while y < HEIGHT:
        t = (y - 856) / 344.0
        w = 9 + 46 * t
        m = 320 - 18 * math.sin(t * 3)
        n = 3
        for k in range(n):
            x = m + (k - 1) * w * 1.9 + (w * .9 if i % 2 else -w * .2) * .6 + rnd.uniform(-.2, .2) * w
            q = w * rnd.uniform(.72, .95)
            yy = y + rnd.uniform(-.08, .08) * w
            trace(c, 'E %g %g %g %g' % (x, yy + q * .09, q, q * .34))
            filled(c, '#1c2450', .5)
            trace(c, 'E %g %g %g %g' % (x, yy, q, q * .32))
            filled(
                c,
                linear(
                    x - q, yy - q * .3, x + q * .4, yy + q * .3, (0, '#e4e6f4'), (.5, '#a9aeca'), (1, '#5c6492')
                ),
            )
        y += w * .74
        i += 1
    for x, y, k in ((190, 914, .6), (452, 930, .7), (120, 1010, 1.0), (540, 1030, 1.1)):
        glow(c, x, y, 130 * k, '#ffb860', .5, .4)
        rounded(c, x - 13 * k, y - 8 * k, 26 * k, 10 * k, 2)
        filled(c, '#57608c')
        rounded(c, x - 4 * k, y - 22 * k, 8 * k, 16 * k, 2)
        c.fill()
        rounded(c, x - 12 * k, y - 42 * k, 24 * k, 20 * k, 3)
        filled(c, linear(0, y - 42 * k, 0, y - 22 * k, (0, '#ffce68'), (1, '#fff0b0')))
        roof(c, x, y - 40 * k, 22 * k, 14 * k, plain, color='#5a6498')
    tone = Air(haze, .0)
    for x, w, b, y in ((84, 26, -24, 968), (566, 24, 26, 972), (16, 34, 16, 1020), (632, 36, -20, 1026)):
        trace(c, 'E %g %g %g %g' % (x + w * .5, y + 2, w * 2.6, w * .5))
        filled(c, '#081430', .5)
        bamboo_stalk(c, x, -20, y, w, rnd, tone, b)
        for i in range(26):
            leaf(
                c,
                x + rnd.uniform(-1.5, 1.5) * w,
                y + rnd.uniform(-2, 8),
                w * rnd.uniform(.8, 1.9),
                -PI / 2 + rnd.uniform(-1.1, 1.1),
                rnd.choice(('#1f5f62', '#2f7f74', '#153f52', '#4a9a86')),
            )
    for i in range(90):
        x = rnd.uniform(0, WIDTH)
        y = rnd.uniform(-10, 120) + 90 * abs(x / WIDTH - .5) * 2
        leaf(
            c,
            x,
            y,
            rnd.uniform(34, 74),
            rnd.uniform(.7, 2.4),
            rnd.choice(('#123a48', '#1c5258', '#0e2a3e', '#2c7068')),
        )
    for i in range(34):
        x, y = (rnd.uniform(0, WIDTH), rnd.uniform(480, 1000))
        glow(c, x, y, rnd.uniform(5, 12), '#f4ff9a', .9)
        c.arc(x, y, 1.4, 0, TURN)
        filled(c, '#fdffd8')
    grade(c, .5)
    return surface


def snow(seed=1):
    rnd = random.Random(seed)
    surface, c = canvas()
    haze = '#9fa6e0'
    lights = []
    sky(c, (0, '#0d1338'), (.25, '#22307a'), (.5, '#5360b4'), (.7, '#9a96d4'), (1, '#d0b8da'), y1=860)
    stars(c, rnd, 240, 500)
    star_river(c, rnd, [(-40, 60, 110), (160, 160, 90), (360, 180, 60), (470, 320, 40), (400, 470, 22)], .85, 1100)
    moon(c, 530, 170, 40)
    for x, y, w, h, t in ((470, 760, 460, 330, .42), (180, 760, 430, 400, .34), (330, 760, 300, 230, .28)):
        tone = Air(haze, t)
        peak(c, x, y, w, h, rnd, tone('#5460a8'), '#c9bfe6', '#ffffff', True)
    mist(c, 670, 90, '#dcd4f4', .6, rnd, 7)
    tone = Air(haze, .2)
    for x, y, w, h in ((-20, 900, 420, 420), (664, 900, 440, 470)):
        peak(c, x, y, w, h, rnd, tone('#4a559c'), tone('#8a8ccc'), '#ffffff', True)
    y = 690
    c.rectangle(120, y, 400, 130)
    filled(c, linear(0, y, 0, y + 130, (0, '#7f86c4'), (1, '#3c4288')))
    for j in range(7):
        for i in range(20):
            xx = 120 + i * 21 + j % 2 * 10
            t = rnd.uniform(-1, 1)
            c.rectangle(xx, y + 12 + j * 17, 19, 15)
            filled(c, '#ffffff' if t > 0 else '#100c34', abs(t) * .12)
    for i in range(13):
        c.rectangle(122 + i * 31.4, y - 16, 20, 18)
        filled(c, linear(0, y - 16, 0, y, (0, '#f2f5ff'), (.35, '#f2f5ff'), (.4, '#7f86c4'), (1, '#6068ac')))
    trace(c, 'M 276 822 L 276 766 C 276 724 364 724 364 766 L 364 822 Z')
    c.set_source(radial(320, 800, 80, (0, '#ffe39a'), (.5, '#f0983c'), (1, '#8a3c2c')))
    c.fill_preserve()
    outlined(c, '#343a7c', 7)
    house(c, 320, y - 4, 230, 2, rnd, Air(haze, .06), storey=48, lights=lights, color='#3a4a96', snow=True)
    for x in (250, 390):
        lantern(c, x, 742, 1.1, None, cord=3)
    for i in range(9):
        for side in (-1, 1):
            pine(
                c,
                320 + side * (140 + i * 24),
                830 + rnd.uniform(-20, 40),
                rnd.uniform(90, 160),
                rnd,
                Air(haze, .1),
                True,
                rnd.uniform(-.1, .1),
            )
    trace(c, 'M 0 840 C 140 806 240 824 320 820 C 420 816 520 806 640 840 L 640 1200 L 0 1200 Z')
    filled(c, linear(0, 810, 0, HEIGHT, (0, '#f0eefc'), (.25, '#a9b2e4'), (1, '#3a4488')))
    trace(c, 'M 282 822 C 300 880 180 940 110 1200 L 540 1200 C 470 960 380 880 358 822 Z')
    filled(c, linear(0, 820, 0, HEIGHT, (0, '#ffe2b8', .9), (.2, '#c5bfe4', .9), (1, '#5a62a8', .8)))
    for i in range(26):
        t = i / 26.0
        yy = 840 + 330 * t**1.4
        xx = 318 + (12 + 26 * t) * (1 if i % 2 else -1) - 20 * t
        trace(c, 'E %g %g %g %g' % (xx, yy, 3 + 8 * t, 2 + 3.6 * t))
        filled(c, '#4a5298', .5)
    glow(c, 320, 850, 220, '#ffc070', .5, .4)
    for x, k in ((70, 1), (570, -1)):
        lamp_post(c, x, 966, 190, side=k, scale=1.1)
        glow(c, x + k * 50, 974, 130, '#ffb060', .55, .3)
        trace(c, 'E %g 970 40 12' % x)
        filled(c, '#e8ecff')
    for i in range(260):
        x, yy = (rnd.uniform(0, WIDTH), rnd.uniform(0, HEIGHT))
        r = rnd.choice((1, 1.2, 1.6, 2.2, 3.2))
        c.arc(x, yy, r, 0, TURN)
        filled(c, '#ffffff', rnd.uniform(.35, .9) * (1 if r < 3 else .5))
    grade(c, .5)
    return surface


def cave(seed=1):
    rnd = random.Random(seed)
    surface, c = canvas()
    horizon = 640
    lights = []
    sky(c, (0, '#1a3c74'), (.5, '#2f7aa4'), (.85, '#66c4c8'), (1, '#b4f0dc'), y1=horizon)
    glow(c, 330, 540, 260, '#9af4ea', .6)
    star_river(c, rnd, [(400, 190, 50), (290, 300, 40), (350, 430, 28), (330, 560, 14), (330, 640, 8)], .9, 700)
    colors = (('#2c7298', '#1d4c7c'), ('#1e5080', '#142f60'), ('#16356a', '#0d1c48'), ('#101f4c', '#070c28'))
    for j, inx in enumerate((104, 158, 222, 296)):
        g = noise(random.Random(seed * 9 + j))
        pts = []
        for i in range(0, 121):
            a = PI * i / 120.0
            pts.append(
                (
                    330 - math.cos(a) * (inx + inx * .12 * g(i * .1)),
                    690 - math.sin(a) ** .62 * (inx * 1.72 + 40 - j * 6 + 16 * g(i * .16 + 4)),
                )
            )
        c.push_group()
        c.set_fill_rule(cairo.FILL_RULE_EVEN_ODD)
        c.rectangle(-20, -20, WIDTH + 40, 740)
        line(c, [(pts[0][0], 720)] + pts + [(pts[-1][0], 720)])
        c.close_path()
        filled(c, radial(330, 560, inx * 2.3 + 120, (0, colors[j][0]), (.42, colors[j][0]), (1, colors[j][1])))
        c.set_fill_rule(cairo.FILL_RULE_WINDING)
        line(c, pts)
        outlined(c, '#b8fff0', 2.4, .42 - j * .05)
        for k in range(11 + 2 * j):
            i = int(rnd.uniform(22, 98))
            px, py = pts[i]
            w = rnd.uniform(6, 13) * (.6 + j * .42)
            l = w * rnd.uniform(2.2, 5.5)
            py -= 4
            trace(
                c,
                'M %g %g Q %g %g %g %g Q %g %g %g %g Z'
                % (
                    px - w,
                    py - 8,
                    px - w * .25,
                    py + l * .3,
                    px,
                    py + l,
                    px + w * .25,
                    py + l * .3,
                    px + w,
                    py - 8,
                ),
            )
            filled(
                c,
                linear(
                    px - w,
                    0,
                    px + w,
                    0,
                    (0, light(colors[j][0], .16)),
                    (.5, colors[j][0]),
                    (1, mix(colors[j][0], colors[j][1], .5)),
                ),
            )
            c.move_to(px - w * .8, py)
            c.curve_to(px - w * .3, py + l * .3, px - 1, py + l * .8, px, py + l)
            outlined(c, '#b8fff0', 1.4, .4 - j * .05)
        c.pop_group_to_source()
        c.paint()
        if j < 3:
            mist(c, 616, 50, '#8fe8e0', .34, rnd, 4)

    def crystal(x, y, h, a, color):
        c.save()
        c.translate(x, y)
        c.rotate(a)
        glow(c, 0, -h * .5, h * 1.0, color, .45)
        w = h * .19
        trace(c, 'M %g 0 L %g %g L 0 %g L %g %g L %g 0 Z' % (-w, -w * 1.1, -h * .75, -h, w * 1.1, -h * .72, w))
        filled(
            c,
            linear(
                -w, 0, w, 0, (0, light(color, .75)), (.42, light(color, .3)), (.46, color), (1, dark(color, .5))
            ),
        )
        c.restore()

    for x, y, n, k in ((50, 648, 6, 1.15), (600, 648, 6, 1.25), (168, 650, 3, .6), (508, 650, 3, .55)):
        for i in range(n):
            crystal(
                x + (i - n / 2.0) * 17 * k,
                y,
                rnd.uniform(44, 100) * k,
                (i - n / 2.0) * .2,
                rnd.choice(('#6f8cff', '#9a74f0', '#5fd0d8')),
            )
        for i in range(3):
            rock(c, x + (i - 1) * 44 * k, 652, 70 * k, rnd.uniform(16, 30) * k, rnd, plain, '#24407c')
        lights.append((x, y - 20, 24 * k, '#8cb0ff'))
    lights.append((330, 520, 60, '#9af0f0'))
    water(c, horizon, 960, rnd, '#2c7c98', '#0c1c44', lights=lights)
    junk(c, 424, 752, .78, Air('#4aa8b8', .06), rnd, -1, sail='#d9a24a')
    planks(c, 900, HEIGHT, WIDTH / 2, 600, rnd, '#5c4448', far='#7a6468')
    c.rectangle(0, 893, WIDTH, 9)
    filled(c, linear(0, 893, 0, 902, (0, '#c09a88'), (1, '#4a3034')))
    for x, k in ((46, 1), (594, -1)):
        lamp_post(c, x, 944, 200, side=k, scale=1.1)
        glow(c, x + k * 50, 952, 130, '#ffb060', .5, .3)
        post(c, x + k * 84, 912, 44, 17)
    grade(c, .5)
    return surface


def market(seed=1):
    rnd = random.Random(seed)
    surface, c = canvas()
    haze = '#9a6fae'
    vx, vy = (320, 640)
    sky(c, (0, '#0c1134'), (.3, '#1c245e'), (.6, '#4a4398'), (.85, '#a0689c'), (1, '#e0987c'), y1=720)
    stars(c, rnd, 200, 400)
    star_river(c, rnd, [(160, -60, 110), (300, 90, 84), (430, 230, 56), (340, 380, 34), (316, 500, 18)], .95, 1100)
    mist(c, 620, 70, '#e0a49c', .5, rnd, 5)
    pagoda(c, 320, 668, 92, 6, rnd, Air(haze, .42))
    paving(c, 660, HEIGHT, vx, vy - 40, rnd, '#56508e', 13, 11, '#c98c8c')
    glow(c, 320, 700, 260, '#ffb070', .6, .4)
    for d, (w, off, b, t) in enumerate(
        ((92, 92, 684, .44), (130, 138, 706, .3), (180, 204, 742, .16), (250, 298, 800, .04))
    ):
        tone = Air(haze, t)
        for side in (-1, 1):
            house(c, 320 + side * off, b, w, 3 if d < 3 else 3, rnd, tone, storey=w * .3, lit=.9)
            if d in (1, 3):
                stall(
                    c,
                    320 + side * (off - w * .2),
                    b + w * .16,
                    w / 210.0,
                    tone,
                    rnd,
                    (('#d8452e', '#f4e7cc'), ('#3f7fa8', '#f4e7cc'), ('#3fa37c', '#f6d58a'))[(d + (side > 0)) % 3],
                )
        y = (560, 512, 430, 300)[d]
        q = (76, 118, 180, 330)[d]
        garland(c, 320 - q, y, 320 + q, y + 4, (18, 28, 40, 60)[d], (5, 6, 6, 7)[d], (.42, .62, .95, 1.5)[d], tone)
    for i in range(40):
        t = rnd.random()
        yy = 720 + t * 420
        xx = 320 + rnd.uniform(-1, 1) * (60 + 260 * t)
        w = 6 + 30 * t
        c.save()
        c.set_operator(SCREEN)
        c.set_source(linear(xx - w, 0, xx + w, 0, (0, '#ffb060', 0), (.5, '#ffb060', .3), (1, '#ffb060', 0)))
        c.set_line_width(2 + 3 * t)
        c.move_to(xx - w, yy)
        c.line_to(xx + w, yy)
        c.stroke()
        c.restore()
    glow(c, 320, 980, 320, '#ffb070', .25, .4)
    grade(c, .55)
    return surface


def deck(seed=1):
    rnd = random.Random(seed)
    surface, c = canvas()
    horizon = 286
    lights = []
    sky(c, (0, '#0f1540'), (.45, '#2c3688'), (.8, '#6a58a8'), (1, '#c08aa4'), y1=horizon)
    stars(c, rnd, 160, 260)
    star_river(c, rnd, [(690, 60, 70), (500, 90, 60), (330, 140, 40), (300, 210, 22), (330, 280, 8)], .95, 900)
    moon(c, 120, 150, 30)
    ridge(c, rnd, 280, 46, .016, '#4f4f9c', '#9c78ae', 30, '#b9b2f0')
    tone = Air('#8a6fb4', .4)
    for i in range(9):
        x = rnd.choice((rnd.uniform(20, 240), rnd.uniform(430, 620)))
        house(c, x, 286, rnd.uniform(28, 44), rnd.choice((1, 2)), rnd, tone, lights=lights, lanterns=False)
    water(c, horizon, 420, rnd, lights=lights)
    junk(c, 500, 322, .42, Air('#8a6fb4', .25), rnd, -1)
    junk(c, 196, 312, .3, Air('#8a6fb4', .3), rnd, 1, sail='#d9a24a')
    y0 = 352
    vy = -210
    planks(c, y0, HEIGHT, 320, vy, rnd, '#7a4e3c', 17, far='#a8705a')
    c.save()
    c.translate(320, 640)
    c.scale(1, .62)
    for r, w, a in ((190, 5, .5), (176, 2, .5), (92, 2, .4)):
        c.arc(0, 0, r, 0, TURN)
        outlined(c, '#2a1418', w + 2, a)
        c.arc(0, 0, r, 0, TURN)
        outlined(c, '#e0a856', w, a * .8)
    for rot, r, a in ((PI / 4, 128, .28), (0, 172, .42)):
        star4(c, 0, 0, r, .2, rot)
        filled(c, '#2a1418', a)
        star4(c, 0, -2, r * .94, .2, rot)
        filled(c, '#e8b060', a)
    c.restore()
    c.rectangle(0, y0 - 34, WIDTH, 38)
    filled(c, linear(0, y0 - 34, 0, y0 + 4, (0, '#8c5840'), (.4, '#5c3834'), (1, '#2a1824')))
    for i in range(17):
        c.rectangle(i * 40 + 4, y0 - 26, 32, 22)
        filled(c, '#1a1030', .35)
        c.rectangle(i * 40 + 4, y0 - 6, 32, 2)
        filled(c, '#e0a070', .3)
    rounded(c, -6, y0 - 44, WIDTH + 12, 13, 4)
    filled(c, linear(0, y0 - 44, 0, y0 - 31, (0, '#ffd09a'), (.3, '#b8744c'), (1, '#4a2a2a')))
    c.set_source(linear(0, y0 + 4, 0, y0 + 30, (0, '#150a18', .6), (1, '#150a18', 0)))
    c.rectangle(0, y0 + 4, WIDTH, 26)
    c.fill()
    for side in (-1, 1):
        X = lambda q: 320 + side * q
        trace(c, 'M %g %g L %g %g L %g 1200 L %g 1200 Z' % (X(296), y0 - 40, X(330), y0 - 40, X(560), X(322)))
        filled(c, linear(X(300), 0, X(345), 0, (0, '#3a2230'), (1, '#1c1024')))
        stroke(c, 'M %g %g L %g 1200' % (X(296), y0 - 40, X(322)), '#e0a070', 4)
    glow(c, 320, 640, 380, '#ffb878', .26, .7)
    for x, k in ((22, 1), (618, -1)):
        lamp_post(c, x, y0 + 6, 150, side=k, scale=.95)
        glow(c, x + k * 44, y0 + 40, 130, '#ffb060', .5, .5)
    garland(c, 74, 214, 566, 214, 46, 9, .6, None)
    grade(c, .5, t0=.05, t1=.8)
    return surface
