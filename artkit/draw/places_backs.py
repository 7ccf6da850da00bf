"""Places, part seven: what closes the horizon of a land, what lies beside its way, and what is in its air."""
import math

import cairo

from draw.base import TURN, dark, ellipse, fill, filled, glow, light, linear, mix, outlined, paint, rounded
from draw.places_ground import paving, water
from draw.places_houses import house, lantern
from draw.places_sky import (SCREEN, WIDTH, Air, bottom, cloud, line, mist, moon, noise, peak, ridge, sky, star_river,
                             stars, streak)


# The sky and the horizon

def heaven(c, land, rnd, horizon, moon_left=False):
    """Sky, stars, moon or sun, the river of stars, and the land's far features."""
    top, high, low, rim = land.sky
    sky(c, (0, top), (.36, high), (.74, low), (1, rim), y1=horizon)
    side = rnd.choice((-1, 1)) if not moon_left else 1
    stars(c, rnd, int(horizon * .8), horizon * .85, .8 if land.weather != 'stars' else 1)
    if land.river:
        middle, wide = WIDTH / 2, horizon * .34
        star_river(c, rnd, [(middle + side * 380, horizon * .1, wide), (middle + side * 190, horizon * .24, wide * .75),
                            (middle + side * 30, horizon * .46, wide * .5),
                            (middle + side * 12, horizon * .9, wide * .16)], land.river, 900)
    if land.moon == 'moon':
        moon(c, middle_left(side), horizon * .36, min(38, horizon * .13))
    elif land.moon == 'sun':
        x, y, radius = middle_left(side), horizon * .74, min(44, horizon * .2)
        glow(c, x, y, radius * 6, '#ffb070', .8)
        c.arc(x, y, radius, 0, TURN)
        filled(c, linear(0, y - radius, 0, y + radius, (0, '#fffbe0'), (1, '#ffce7a')))
    if 'cave' not in land.back and 'hall' not in land.back:
        for _ in range(4):
            cloud(c, rnd.uniform(0, WIDTH), rnd.uniform(.3, .8) * horizon, rnd.uniform(120, 260), rnd,
                  mix(low, land.haze, .4), mix(rim, '#ffffff', .3), .42)
    for name in land.back:
        BACKS[name](c, rnd, horizon, land)
    mist(c, horizon - 6, max(16, horizon * .14), mix(rim, land.haze, .4), .5, rnd)


def middle_left(side):
    return WIDTH / 2 - side * 205


def hills(c, rnd, horizon, land):
    low, rim = land.sky[2:]
    for share, height, frequency in ((.55, .34, .011), (.3, .17, .018)):
        ridge(c, rnd, horizon - 4, horizon * height, frequency, mix('#38408c', land.haze, share), mix(low, rim, .5), 50,
              mix(rim, '#ffffff', .2))


def peaks(c, rnd, horizon, land):
    for x, height, share in ((70, .62, .62), (560, .7, .55), (180, .46, .7), (450, .4, .72), (10, .5, .4), (630, .56,
                                                                                                            .4)):
        air = Air(land.haze, share)
        width = horizon * rnd.uniform(.34, .46)
        peak(c, x + rnd.uniform(-14, 14), horizon + 6, width, horizon * height, rnd, air('#3a4290'),
             mix(land.haze, land.sky[3], .5), '#e9e4ff')


def alps(c, rnd, horizon, land):
    for x, width, height, share in ((470, 1.7, .72, .4), (160, 1.6, .86, .34), (320, 1.1, .5, .3), (620, 1.2, .6, .2),
                                    (10, 1.1, .56, .2)):
        air = Air(land.haze, share)
        peak(c, x, horizon + 8, horizon * width, horizon * height, rnd, air('#5460a8'), '#c9bfe6', '#ffffff', True)


def mesas(c, rnd, horizon, land):
    for layer, share in ((0, .6), (1, .3)):
        air = Air(land.haze, share)
        for x in range(-40 + layer * 60, WIDTH + 60, 150):
            width, height = rnd.uniform(70, 130), horizon * rnd.uniform(.24, .5) * (1 if layer else 1.2)
            y = horizon + 4
            fill(
                c,
                f'M {x - width * .7:.1f} {y} '
                f'L {x - width * .42:.1f} {y - height * .9:.1f} L {x - width * .3:.1f} {y - height:.1f} '
                f'L {x + width * .34:.1f} {y - height * .97:.1f} L {x + width * .42:.1f} {y - height * .6:.1f} '
                f'L {x + width * .7:.1f} {y} Z',
                linear(x - width * .5, 0, x + width * .5, 0, (0, air('#f0a878')), (.5, air('#b86858')),
                       (1, air('#6a3a5c'))))


def woods(c, rnd, horizon, land):
    """The edge of a forest, three rows deep."""
    for row, share in enumerate((.7, .5, .3)):
        color = mix(mix(land.ground[1], '#1c3c5c', .4), land.haze, share)
        y = horizon + row * 3
        for x in range(-20, WIDTH + 30, 17):
            height = horizon * (.42 - row * .08) * rnd.uniform(.6, 1.1) * (.55 + .45 * min(1, abs(x - WIDTH / 2) / 200))
            ellipse(c, x + rnd.uniform(-6, 6), y - height * .6, height * .24 + 8, height * .46)
            c.rectangle(x - 3, y - height * .4, 6, height * .42)
        filled(c, linear(0, y - horizon * .5, 0, y, (0, light(color, .16)), (1, color)))


def town(c, rnd, horizon, land):
    """Roofs and lit windows climbing both sides, open in the middle."""
    for share, width, gap, lift in ((.5, 46, 66, .16), (.3, 70, 150, .1)):
        air = Air(land.haze, share)
        for side in (-1, 1):
            x = WIDTH / 2 + side * gap
            while -40 < x < WIDTH + 40:
                size = width * rnd.uniform(.8, 1.15) * min(1, horizon / 190)
                climb = min(1, abs(x - WIDTH / 2) / 260) * horizon * lift
                c.rectangle(x - size * .4, horizon - climb - 2, size * .8, climb + 4)
                filled(c, air('#3a3060'))
                house(c, x, horizon - climb, size, rnd.choice((1, 2, 2)), rnd, air, lanterns=False)
                x += side * size * .86


def fires(c, rnd, horizon, land):
    for _ in range(9):
        x = rnd.uniform(0, WIDTH)
        glow(c, x, horizon, rnd.uniform(60, 130), '#ff7a30', .5)
        for step in range(4):
            glow(c, x + step * 14, horizon - 20 - step * horizon * .16, 30 + step * 14, '#6a4058', .3)


def lightning(c, rnd, horizon, land):
    for x in (150, 500):
        points = [(x, -4)]
        while points[-1][1] < horizon * .86:
            px, py = points[-1]
            points.append((px + rnd.uniform(-26, 26), py + rnd.uniform(.07, .15) * horizon))
        glow(c, x, horizon * .5, horizon * .7, '#8ab0ff', .6)
        for width, color, alpha in ((9, '#7a9cff', .3), (3.4, '#c8dcff', .8), (1.4, '#ffffff', 1)):
            line(c, points)
            outlined(c, color, width, alpha)


def cave(c, rnd, horizon, land):
    """Frames of rock, one before the other, round a bright opening."""
    middle = WIDTH / 2
    glow(c, middle, horizon * .8, horizon * .9, '#a8fff0', .7)
    colors = '#2c7298', '#1e5080', '#142f60', '#0a1234'
    for layer, half in enumerate((.42, .62, .86, 1.14)):
        wobble, points = noise(rnd), []
        for i in range(81):
            angle = math.pi * i / 80
            reach = horizon * half * (1 + .12 * wobble(i * .14))
            points.append((middle - math.cos(angle) * reach * 1.05, horizon + 12 - math.sin(angle) ** .6 * reach * .82))
        c.push_group()
        c.set_fill_rule(cairo.FILL_RULE_EVEN_ODD)
        c.rectangle(-20, -20, WIDTH + 40, horizon + 32)
        line(c, points)
        c.close_path()
        filled(c, linear(0, 0, 0, horizon, (0, dark(colors[layer], .5)), (1, colors[layer])))
        c.set_fill_rule(cairo.FILL_RULE_WINDING)
        line(c, points)
        outlined(c, '#b8fff0', 2, .4 - layer * .07)
        for _ in range(12):
            x, y = points[int(rnd.uniform(14, 66))]
            width = rnd.uniform(3, 7) * (.6 + layer * .4)
            length = width * rnd.uniform(2.4, 5)
            fill(
                c,
                f'M {x - width:.1f} {y - 6:.1f} Q {x - width * .2:.1f} {y + length * .3:.1f} {x:.1f} {y + length:.1f} '
                f'Q {x + width * .2:.1f} {y + length * .3:.1f} {x + width:.1f} {y - 6:.1f} Z',
                light(colors[layer], .08))
        c.pop_group_to_source()
        c.paint()


def hall(c, rnd, horizon, land):
    """The far wall of a palace: lattice doors between red pillars, lamps under gold beams."""
    for i in range(9):
        x = 8 + i * 78
        rounded(c, x - 28, horizon * .36, 56, horizon * .66, 3)
        filled(c, linear(0, horizon * .3, 0, horizon, (0, '#ffdc8a'), (1, '#d87a3a')))
        paint(c, '#7a2c28', .8)
        for step in range(1, 5):
            c.rectangle(x - 28 + step * 11.2, horizon * .36, 2, horizon * .66)
            c.rectangle(x - 28, horizon * (.36 + step * .13), 56, 2)
        c.fill()
        rounded(c, x + 31, horizon * .22, 16, horizon * .8, 2)
        filled(c, linear(x + 31, 0, x + 47, 0, (0, '#e8604a'), (.5, '#b8342e'), (1, '#5a1c2c')))
    for y, height, color in ((.14, .07, '#f0b84a'), (.23, .05, '#a8342c'), (.3, .05, '#d89a3c')):
        c.rectangle(0, horizon * y, WIDTH, horizon * height)
        filled(c, linear(0, horizon * y, 0, horizon * (y + height), (0, light(color, .3)), (1, dark(color, .4))))
    for x in range(47, WIDTH, 78):
        lantern(c, x, horizon * .3, horizon / 260, cord=4)


def sea_line(c, rnd, horizon, land):
    """The sea behind a beach."""
    c.rectangle(0, horizon * .74, WIDTH, horizon * .3)
    filled(c, linear(0, horizon * .74, 0, horizon, (0, '#5a64b4'), (1, '#8a98d8')))
    for _ in range(40):
        streak(c, rnd.uniform(0, WIDTH), rnd.uniform(.76, 1) * horizon, rnd.uniform(8, 40), '#f0e4ff', .5, 1.4)


def great_moon(c, rnd, horizon, land):
    moon(c, WIDTH / 2, horizon * .56, horizon * .4)


BACKS = {
    f.__name__: f for f in (hills, peaks, alps, mesas, woods, town, fires, lightning, cave, hall, sea_line, great_moon)}
BACKS['stream'] = lambda c, rnd, horizon, land: None  # lies on the ground, see `earth`


# What lies beside the way

def earth(c, rnd, horizon, land, way=()):
    """Terraces that step towards the eye, each with its rim of light and its cover."""
    height = bottom(c)
    far, near = land.ground
    count = max(4, int((height - horizon) / 105))
    for i in range(count):
        t = i / count
        y = horizon + (height - horizon) * t ** 1.15 - (2 if i == 0 else 0)
        color, wobble, lean = mix(far, near, t ** .7), noise(rnd), rnd.uniform(-.05, .05) if i else 0
        swell = 5 + 16 * t if i else 2

        def edge(x):
            return y + swell * wobble(x * .0065) * .6 + lean * (x - WIDTH / 2)

        points = [(x, edge(x)) for x in range(-8, WIDTH + 12, 8)]
        line(c, points)
        c.line_to(WIDTH + 10, height)
        c.line_to(-10, height)
        c.close_path()
        filled(c, linear(0, y - 20, 0, y + 170, (0, light(color, .3)), (.14, color), (1, dark(color, .34))))
        line(c, points)
        outlined(c, mix('#eafff0', land.haze, .3), 1.2 + t * 1.6, .36)
        COVERS[land.cover](c, rnd, edge, t, color)
    if 'stream' in land.back:
        stream(c, rnd, way, land)


def grass(c, rnd, edge, t, color):
    for _ in range(70):
        x = rnd.uniform(0, WIDTH)
        y, length = edge(x) + rnd.uniform(6, 96), 3 + t * 9
        c.move_to(x, y)
        c.line_to(x + length * .4, y - length)
        c.move_to(x + length * .6, y)
        c.line_to(x + length * 1.1, y - length * .8)
        outlined(c, light(color, .38), 1.1, .32)


def dots(colors, tufts=True):
    """Grass with small coloured things in it: flowers, leaves."""
    def draw(c, rnd, edge, t, color):
        if tufts:
            grass(c, rnd, edge, t, color)
        for _ in range(90):
            x = rnd.uniform(0, WIDTH)
            ellipse(c, x, edge(x) + rnd.uniform(8, 100), 1.6 + t * 2.2, 1 + t * 1.2)
            filled(c, rnd.choice(colors), .7)
    return draw


def drifts(color, alpha):
    """Long soft waves: sand or snow."""
    def draw(c, rnd, edge, t, _):
        for _ in range(26):
            x = rnd.uniform(0, WIDTH)
            y, half = edge(x) + rnd.uniform(8, 100), rnd.uniform(14, 40) * (.6 + t)
            streak(c, x, y, half, color, alpha, 1.4 + t * 2.4, cairo.OPERATOR_OVER)
    return draw


def bare(c, rnd, edge, t, color):
    for _ in range(50):
        x, radius = rnd.uniform(0, WIDTH), rnd.uniform(1, 3) * (.6 + t)
        ellipse(c, x, edge(x) + rnd.uniform(8, 100), radius * 1.6, radius)
        filled(c, rnd.choice((light(color, .3), dark(color, .4))), .45)


PETALS, LEAVES = ('#ffd0e0', '#f4a0c0', '#fff0f4'), ('#ff9a4a', '#e0552f', '#ffd070')
LITTER = {'flowers': dots(PETALS, False), 'leaves': dots(LEAVES, False)}  # what lies on trodden ground
COVERS = {'grass': grass, 'flowers': dots(PETALS), 'leaves': dots(LEAVES), 'sand': drifts('#fff0c8', .4),
          'snow': drifts('#ffffff', .6), 'none': bare}


def stream(c, rnd, way, land):
    """A brook that swings against the way and passes under it."""
    left, right = [], []
    for x, y, half in way:
        middle, width = WIDTH / 2 - (x - WIDTH / 2) * 1.15 + 30, half * 1.7
        left.append((middle - width, y))
        right.append((middle + width, y))
    for grow, fill_color in ((5, linear(0, 0, 0, bottom(c), (0, '#c8c0e4'), (1, '#6a78a8'))),
                             (0, linear(0, 0, 0, bottom(c), (0, '#b8d0f8'), (.3, '#5a90d0'), (1, '#2a5aa0')))):
        line(c, [(x - grow, y) for x, y in left] + [(x + grow, y) for x, y in reversed(right)])
        c.close_path()
        filled(c, fill_color)
    for _ in range(len(left) * 2):
        i = rnd.randrange(len(left))
        x = rnd.uniform(left[i][0] + 4, right[i][0] - 4)
        streak(c, x, left[i][1], rnd.uniform(4, 16), '#e8f4ff', .5, 1.6)


def sea(c, rnd, horizon, land, way=()):
    far, near = land.ground
    lights = [(middle, horizon - 30, 14, '#ffd0a0') for middle in (115, 525)]
    water(c, horizon, bottom(c), rnd, far, near, lights=lights, keep=.5)


def clouds(c, rnd, horizon, land, way=()):
    """A sea of clouds in rows that grow towards the eye."""
    height = bottom(c)
    far, near = land.ground
    c.rectangle(0, horizon, WIDTH, height - horizon)
    filled(c, linear(0, horizon, 0, height, (0, far), (1, near)))
    rows = max(5, int((height - horizon) / 60))
    for row in range(rows):
        t = (row + .5) / rows
        y, size = horizon + (height - horizon) * t, 12 + 34 * t
        color = mix(far, near, t)
        for _ in range(int(WIDTH / size) + 4):
            ellipse(c, rnd.uniform(-20, WIDTH + 20), y + rnd.uniform(-.3, .5) * size, size * rnd.uniform(.8, 1.5),
                    size * rnd.uniform(.4, .7))
        filled(c, linear(0, y - size * .8, 0, y + size * 1.3, (0, mix(light(color, .5), '#ffffff', .25), .85),
                         (.5, color, .75), (1, color, 0)))


def lava(c, rnd, horizon, land, way=()):
    height = bottom(c)
    far, near = land.ground
    c.rectangle(0, horizon, WIDTH, height - horizon)
    filled(c, linear(0, horizon, 0, height, (0, '#ff9a4a'), (.12, far), (1, near)))
    for _ in range(int((height - horizon) * .5)):
        t = rnd.random()
        streak(c, rnd.uniform(0, WIDTH), horizon + t * (height - horizon), rnd.uniform(10, 50) * (.5 + t),
               rnd.choice(('#ffd060', '#ff8a3a', '#ff5a2a')), rnd.uniform(.2, .8), 1.5 + 3 * t)
    for _ in range(int((height - horizon) * .12)):  # cooled crust
        t = rnd.random()
        x, y, size = rnd.uniform(0, WIDTH), horizon + 8 + t * (height - horizon), rnd.uniform(10, 34) * (.4 + t)
        points = [(x + math.cos(a * TURN / 7) * size * rnd.uniform(.7, 1.2), y + math.sin(a * TURN / 7) * size * .4)
                  for a in range(7)]
        line(c, points)
        c.close_path()
        filled(c, '#2c1424', .82)


def ice(c, rnd, horizon, land, way=()):
    height = bottom(c)
    far, near = land.ground
    c.rectangle(0, horizon, WIDTH, height - horizon)
    filled(c, linear(0, horizon, 0, height, (0, light(far, .3)), (.2, far), (1, near)))
    for _ in range(int((height - horizon) * .2)):
        t = rnd.random()
        streak(c, rnd.uniform(0, WIDTH), horizon + t * (height - horizon), rnd.uniform(20, 90), '#ffffff', .22,
               2 + 6 * t)
    for _ in range(int((height - horizon) / 26)):  # cracks
        x, y = rnd.uniform(0, WIDTH), horizon + rnd.random() * (height - horizon)
        points = [(x, y)]
        for _ in range(5):
            x, y = x + rnd.uniform(8, 34) * rnd.choice((-1, 1, 1)), y + rnd.uniform(-5, 14)
            points.append((x, y))
        line(c, points)
        outlined(c, '#f4fcff', 1.4, .55)


def floor(c, rnd, horizon, land, way=()):
    height = bottom(c)
    far, near = land.ground
    paving(c, horizon, height, WIDTH / 2, horizon - (height - horizon) * .22, rnd, near,
           max(4, int((height - horizon) / 62)), 13, far)


BASES = {'earth': earth, 'water': sea, 'clouds': clouds, 'lava': lava, 'ice': ice, 'floor': floor}


# What is in the air

def falling(colors, length, count=120):
    def draw(c, rnd, horizon):
        for _ in range(int(count * bottom(c) / 1200)):
            c.save()
            c.translate(rnd.uniform(0, WIDTH), rnd.uniform(0, bottom(c)))
            c.rotate(rnd.uniform(0, TURN))
            size = length * rnd.uniform(.6, 1.3)
            fill(c, f'M {-size / 2:.1f} 0 Q {-size * .1:.1f} {-size * .5:.1f} {size / 2:.1f} {-size * .1:.1f} '
                    f'Q {size * .2:.1f} {size * .4:.1f} {-size / 2:.1f} 0 Z', rnd.choice(colors), rnd.uniform(.6, .95))
            c.restore()
    return draw


def sparks(color, radius, count=70, core='#ffffff'):
    def draw(c, rnd, horizon):
        for _ in range(int(count * bottom(c) / 1200)):
            x, y = rnd.uniform(0, WIDTH), rnd.uniform(horizon * .5, bottom(c))
            glow(c, x, y, radius * rnd.uniform(.7, 1.5), color, .9)
            c.arc(x, y, rnd.uniform(.9, 1.8), 0, TURN)
            filled(c, core)
    return draw


def snowfall(c, rnd, horizon):
    for _ in range(int(bottom(c) * .26)):
        radius = rnd.choice((1, 1.2, 1.6, 2.2, 3.2))
        c.arc(rnd.uniform(0, WIDTH), rnd.uniform(0, bottom(c)), radius, 0, TURN)
        filled(c, '#ffffff', rnd.uniform(.35, .9) * (1 if radius < 3 else .5))


def veils(color, alpha, step=150):
    def draw(c, rnd, horizon):
        y = horizon + 10
        while y < bottom(c):
            mist(c, y, 34 + (y - horizon) * .06, color, alpha, rnd, 4)
            y += step
    return draw


def sky_lanterns(c, rnd, horizon):
    for _ in range(14):
        lantern(c, rnd.uniform(20, WIDTH - 20), rnd.uniform(.06, .8) * horizon, rnd.uniform(.2, .5), cord=0)


def rain(c, rnd, horizon):
    for _ in range(int(bottom(c) * .3)):
        x, y, length = rnd.uniform(0, WIDTH), rnd.uniform(0, bottom(c)), rnd.uniform(12, 30)
        c.move_to(x, y)
        c.line_to(x - length * .25, y + length)
        outlined(c, '#b8ccff', 1.1, rnd.uniform(.15, .45))


def wind(c, rnd, horizon):
    for _ in range(int(bottom(c) / 90)):
        x, y, length = rnd.uniform(0, WIDTH), rnd.uniform(0, bottom(c)), rnd.uniform(60, 150)
        c.save()
        c.set_operator(SCREEN)
        c.move_to(x, y)
        c.curve_to(x + length * .4, y - 12, x + length * .6, y + 10, x + length, y - 6)
        outlined(c, linear(x, 0, x + length, 0, (0, '#e8f0ff', 0), (.5, '#e8f0ff', .4), (1, '#e8f0ff', 0)), 2)
        c.restore()


WEATHER = {
    'petals': falling(('#ffd0e0', '#f8b0cc', '#fff0f4'), 11), 'leaves': falling(
        ('#ff9a4a', '#e8603a', '#ffc860'), 13, 80), 'snow': snowfall, 'fireflies': sparks('#f4ff9a', 10),
    'sparks': sparks('#a8e8ff', 9, 60), 'embers': sparks('#ff7a30', 11, 110, '#ffe0a0'),
    'stars': sparks('#b8c8ff', 8, 40), 'lanterns': sky_lanterns, 'fog': veils('#d8dcec', .5, 110),
    'mist': veils('#b8a0dc', .34), 'steam': veils('#e4ecf8', .34), 'rain': rain, 'wind': wind}
