"""Places, part one: the sky and the far land.

All scenery is 640 points wide. Far things are few, pale and blue, near things dark and warm. `rnd` is the picture's
own source of chance: the same seed gives the same picture.
"""
import math

import cairo

from draw.base import TURN, ellipse, filled, glow, light, linear, mix, outlined, radial, rounded, soft, star4

WIDTH = 640  # of all scenery
SCREEN = cairo.OPERATOR_SCREEN


class Air:
    """The air between the eye and a thing: `air(color)` is the colour that arrives."""

    def __init__(self, haze, share):
        self.haze, self.share = haze, share

    def __call__(self, color, part=1.):
        return mix(color, self.haze, self.share * part)


NO_AIR = Air('#000000', 0)


def bottom(c):
    """Height of the whole picture in the context's points."""
    return c.device_to_user_distance(0, c.get_target().get_height())[1]


# Lines

def noise(rnd, count=6):
    """A function of one number that wanders softly about 0."""
    waves = [(rnd.uniform(0, 6.28), rnd.uniform(.6, 1.4) * 1.9 ** i, .58 ** i) for i in range(count)]
    return lambda x: sum(height * math.sin(phase + x * pace) for phase, pace, height in waves)


def curve(points, count=80):
    """A smooth line through points of any number of coordinates."""
    padded, steps, line_points = [points[0], *points, points[-1]], max(2, count // (len(points) - 1)), []
    for before, start, end, after in zip(padded, padded[1:], padded[2:], padded[3:]):
        for step in range(steps):
            t = step / steps
            line_points.append(tuple(
                .5 * (2 * b + (d - a) * t + (2 * a - 5 * b + 4 * d - e) * t * t + (3 * b - a - 3 * d + e) * t ** 3)
                for a, b, d, e in zip(before, start, end, after)))
    return line_points + [tuple(points[-1])]


def line(c, points):
    """Appends a line through points to the path."""
    (x, y, *_), *others = points
    c.move_to(x, y)
    for x, y, *_ in others:
        c.line_to(x, y)


def streak(c, x, y, half, color, alpha, width=2, operator=SCREEN):
    """A lying stroke of light that fades at both ends."""
    c.save()
    c.set_operator(operator)
    c.move_to(x - half, y)
    c.line_to(x + half, y)
    outlined(c, linear(x - half, 0, x + half, 0, (0, color, 0), (.5, color, alpha), (1, color, 0)), width)
    c.restore()


# The sky

def sky(c, *stops, y1=None):
    """Fills the picture; the gradient ends at y1, the horizon."""
    c.rectangle(0, 0, WIDTH, bottom(c))
    filled(c, linear(0, 0, 0, y1 or bottom(c), *stops))


def stars(c, rnd, count, foot, alpha=.8):
    """Small stars, fewer and paler towards the foot of the sky."""
    for _ in range(count):
        x, y = rnd.uniform(0, WIDTH), rnd.uniform(0, 1) ** 1.2 * foot
        c.arc(x, y, rnd.choice((.6, .7, .8, 1, 1.3)), 0, TURN)
        filled(c, rnd.choice(('#ffffff', '#cfd8ff', '#ffeccc')), alpha * (1 - y / foot) ** .5 * rnd.uniform(.3, 1))


def star_river(c, rnd, points, alpha=1., count=1500):
    """The river of stars through points (x, y, half width), from near to far."""
    course = curve(points, 120)
    last, across = len(course) - 1, []
    for i in range(last + 1):
        (x0, y0, _), (x1, y1, _) = course[max(0, i - 1)], course[min(last, i + 1)]
        length = math.hypot(x1 - x0, y1 - y0) or 1
        across.append(((y0 - y1) / length, (x1 - x0) / length))

    def place(i, offset):
        x, y, half = course[i]
        return x + across[i][0] * half * offset, y + across[i][1] * half * offset

    def glowing_band(offset, color):
        def draw(k):
            line(k, [place(i, -offset) for i in range(last + 1)] + [place(i, offset) for i in range(last, -1, -1)])
            k.close_path()
            filled(k, color)
        return draw

    top, foot = min(p[1] for p in course), max(p[1] for p in course)
    box = -60, top - 60, WIDTH + 120, foot - top + 120
    for offset, radius, color, strength in ((1.25, 40, '#4a3fa8', .55), (.85, 24, '#6d7be0', .5), (.42, 12, '#c3c8ff',
                                                                                                   .42)):
        soft(c, box, glowing_band(offset, color), radius, strength * alpha, SCREEN)
    currents(c, rnd, place, course, alpha)
    for _ in range(count):
        i = rnd.randrange(last + 1)
        x, y = place(i, rnd.gauss(0, .5))
        radius = rnd.choice((.5, .6, .7, .8, 1, 1.2, 1.5)) * (.6 + course[i][2] / 200)
        c.arc(x + rnd.uniform(-3, 3), y + rnd.uniform(-3, 3), radius, 0, TURN)
        filled(c, rnd.choice(('#ffffff', '#ffffff', '#cdd8ff', '#ffe7bd', '#e9d2ff')), rnd.uniform(.35, 1) * alpha)
    for _ in range(16):
        i = rnd.randrange(last + 1)
        x, y = place(i, rnd.gauss(0, .6))
        radius = rnd.uniform(4, 10) * (.4 + course[i][2] / 130)
        glow(c, x, y, radius * 1.8, '#b9c6ff', .5 * alpha)
        star4(c, x, y, radius, .13)
        filled(c, '#ffffff', .95 * alpha)


def currents(c, rnd, place, course, alpha):
    """Long fine strokes that run with the river."""
    phases, last = [rnd.uniform(0, 6.28) for _ in range(3)], len(course) - 1
    c.save()
    c.set_operator(SCREEN)
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    for number in range(64):
        offset = max(-1.1, min(1.1, rnd.gauss(0, .55)))
        start = rnd.randrange(0, last - 9)
        end = min(last, start + rnd.randrange(12, 50))
        points = [place(i, offset + .07 * math.sin(i * .16 + phases[number % 3])) for i in range(start, end)]
        color, strength = rnd.choice(('#dfe6ff', '#a9b8ff', '#f7e6ff', '#ffe9c4')), rnd.uniform(.1, .42) * alpha
        line(c, points)
        outlined(c, linear(*points[0], *points[-1], (0, color, 0), (.5, color, strength), (1, color, 0)),
                 rnd.uniform(.8, 2.6) * (.35 + course[start][2] / 110))
    c.restore()


def moon(c, x, y, radius):
    glow(c, x, y, radius * 5.2, '#8c86e0', .55)
    glow(c, x, y, radius * 2.5, '#ffe9c0', .55)
    c.arc(x, y, radius, 0, TURN)
    filled(c, radial(x - radius * .3, y - radius * .35, radius * 1.5, (0, '#fffdf2'), (.55, '#fdf0cf'), (1, '#e9cfa4')))
    c.save()
    c.arc(x, y, radius, 0, TURN)
    c.clip()
    for dx, dy, size, alpha in ((.35, -.2, .26, .16), (-.1, .35, .34, .13), (.5, .35, .16, .16), (-.45, -.05, .15, .12),
                                (.1, -.5, .14, .12)):
        c.arc(x + dx * radius, y + dy * radius, size * radius, 0, TURN)
        filled(c, '#b98f6a', alpha)
    c.restore()


def cloud(c, x, y, width, rnd, color='#6d6fc0', top='#c9c6f6', alpha=.8):
    """A flat cloud of lying bars, lit from above; y is its lowest bar."""
    count, height = max(3, int(width / 60)), 15
    bars = [(x - width / 2, y, width)]
    for i in range(count):
        side = i / (count - 1) * 2 - 1
        length = width * rnd.uniform(.34, .52) * (1 - .4 * abs(side))
        bars.append(
            (x + side * width * .34 - length / 2, y - (1 - side * side) * height * 1.1 * rnd.uniform(.6, 1.2), length))
    c.push_group()
    for left, upper, length in bars:
        rounded(c, left, upper, length, height, height / 2)
    filled(c, linear(0, y - height * 1.4, 0, y + height, (0, top), (.4, color), (1, color, .25)))
    c.pop_group_to_source()
    c.paint_with_alpha(alpha)
    for left, upper, length in bars[1:]:
        c.move_to(left + height * .4, upper + 1)
        c.line_to(left + length - height * .4, upper + 1)
        outlined(c, linear(left, 0, left + length, 0, (0, top, 0), (.3, '#ffffff', .55 * alpha), (1, top, 0)), 1.6)


def mist(c, y, height, color, alpha, rnd, count=5):
    """Soft banks of mist about the height y."""
    def draw(k):
        for _ in range(count):
            x, half = rnd.uniform(-60, WIDTH + 60), rnd.uniform(160, 340)
            ellipse(k, x, y + rnd.uniform(-height * .3, height * .3), half, height * rnd.uniform(.2, .42))
            filled(k, color, .55)

    soft(c, (0, y - height, WIDTH, 2 * height), draw, min(30, height * .35), alpha)


# The far land

def ridge(c, rnd, y, height, pace, top, foot, depth, rim=None):
    """A chain of hills that fades into the mist below y."""
    wander = noise(rnd)
    points = [(x, y - height * (.5 + .5 * wander(x * pace) / 1.4)) for x in range(-8, WIDTH + 12, 4)]
    line(c, points + [(WIDTH + 10, y + depth), (-10, y + depth)])
    c.close_path()
    filled(c, linear(0, y - height, 0, y + depth, (0, top), (.5, mix(top, foot, .6)), (1, foot)))
    if rim:
        line(c, points)
        outlined(c, rim, 1.5, .5)


def peak(c, x, y, width, height, rnd, top, foot, rim, snow=False):
    """A mountain: a steep pillar of stone, or with snow an alp of lit and shaded faces."""
    count, bend = 16, 0.
    left, right, edge = [], [], []  # the edge parts the lit face from the shaded one
    for i in range(count + 1):
        t = i / count
        half = width / 2 * (t if snow else t ** .42 * .62 + t ** 3 * .38)
        rough, level = .1 if 0 < i < count else 0, y - height * (1 - t)
        for side, outline in ((-1, left), (1, right)):
            outline.append(
                (x + side * half * (1 + rnd.uniform(-rough, rough)), level + (rnd.uniform(-3, 3) if i else 0)))
        bend += rnd.uniform(-.05, .062) * width * .5
        edge.append((x + bend * min(1, t * 2), level))
    c.save()
    line(c, left[::-1] + right)
    c.close_path()
    c.clip()
    lit = (mix(top, '#f6f7ff', .86), mix(top, '#dfe4ff', .62)) if snow else (light(top, .2), top)
    c.set_source(linear(x - width * .3, y - height, x + width * .1, y, (0, lit[0]), (.45, lit[1]), (1, foot)))
    c.paint()
    line(c, edge + right[::-1])
    c.close_path()
    filled(
        c,
        linear(0, y - height, 0, y, (0, mix(top, '#232a6c', .34), .95), (.6, mix(top, '#232a6c', .18), .7),
               (1, foot, 0)))
    if snow:
        bare_rock(c, rnd, edge, width, height, mix(top, '#2a3078', .45))
    else:
        brush_strokes(c, rnd, x, y, width, height)
    c.restore()
    line(c, left[int(count * .8)::-1])
    outlined(c, linear(0, y - height, 0, y - height * .2, (0, rim, .8), (1, rim, 0)), 1.8)


def bare_rock(c, rnd, edge, width, height, color):
    """Rock that looks out between the snow."""
    for _ in range(26):
        i, side = rnd.randrange(1, len(edge) - 4), rnd.choice((-1, -1, 1))
        t = i / (len(edge) - 1)
        reach, drop = side * width * .5 * t * rnd.uniform(.25, .95), height * rnd.uniform(.05, .14)
        x, y = edge[i][0] + reach * .25, edge[i][1]
        line(c, ((x, y), (x + reach * .55, y + drop * .9), (x + reach * .9, y + drop * 1.9),
                 (x + reach * .3, y + drop * 1.1)))
        c.close_path()
        filled(c, color, .62 * (1 - t * .8))


def brush_strokes(c, rnd, x, y, width, height):
    """Long strokes of the brush down a pillar of stone."""
    for _ in range(34):
        t = rnd.uniform(.04, .8)
        px, py, drop = x + rnd.uniform(
            -.92, .92) * width / 2 * t ** .42 * .62, y - height * (1 - t), height * rnd.uniform(.06, .2)
        c.move_to(px, py)
        c.curve_to(px + 3, py + drop * .3, px - 3, py + drop * .6, px + (px - x) * .12, py + drop)
        outlined(c, linear(0, py, 0, py + drop, (0, '#14123c', 0), (.3, '#14123c', .26), (1, '#14123c', 0)),
                 rnd.uniform(1, 3.4))
