"""Places, part one: the sky and the far land.

All scenery is 640 points wide. Far things are few, pale and blue, near things dark and warm. An `Air` stands between
the eye and a thing and mixes its colours with the haze.
"""
import math
import random

import cairo

from draw.base import (
    TURN,
    filled,
    glow,
    light,
    linear,
    mix,
    outlined,
    paint,
    radial,
    rounded,
    soft,
    star4,
    stroke,
    trace,
)

WIDTH = 640  # of all scenery
SCREEN = cairo.OPERATOR_SCREEN


class Air:
    """The air between the eye and a thing: `air(color)` is the colour that arrives."""

    def __init__(self, haze, share):
        self.haze, self.t = haze, share

    def __call__(self, color, k=1.0):
        return mix(color, self.haze, self.t * k)


def bottom(c):
    """Height of the whole picture in the context's points."""
    return c.device_to_user_distance(0, c.get_target().get_height())[1]


def streak(c, x, y, half, color, alpha, width=2, operator=SCREEN):
    """A lying stroke of light that fades at both ends."""
    c.save()
    c.set_operator(operator)
    c.move_to(x - half, y)
    c.line_to(x + half, y)
    outlined(c, linear(x - half, 0, x + half, 0, (0, color, 0), (.5, color, alpha), (1, color, 0)), width)
    c.restore()


def noise(rnd, n=6):
    ph = [(rnd.uniform(0, 6.28), rnd.uniform(.6, 1.4) * 1.9**i, .58**i) for i in range(n)]
    return lambda x: sum((a * math.sin(p + x * f) for p, f, a in ph))


def curve(pts, n=80):
    """smooth line through points"""
    out = []
    q = [pts[0]] + pts + [pts[-1]]
    for i in range(1, len(q) - 2):
        p0, p1, p2, p3 = (q[i - 1], q[i], q[i + 1], q[i + 2])
        m = max(2, n // (len(pts) - 1))
        for j in range(m):
            t = j / float(m)
            out.append(
                tuple(
                    (
                        .5
                        * (
                            2 * p1[k]
                            + (-p0[k] + p2[k]) * t
                            + (2 * p0[k] - 5 * p1[k] + 4 * p2[k] - p3[k]) * t * t
                            + (-p0[k] + 3 * p1[k] - 3 * p2[k] + p3[k]) * t**3
                        )
                        for k in range(len(p1))
                    )
                )
            )
    out.append(pts[-1])
    return out


def line(c, pts):
    c.move_to(pts[0][0], pts[0][1])
    for p in pts[1:]:
        c.line_to(p[0], p[1])


def sky(c, *stops, y1=None):
    """Fills the picture; the gradient ends at y1, the horizon."""
    c.rectangle(0, 0, WIDTH, bottom(c))
    filled(c, linear(0, 0, 0, y1 or bottom(c), *stops))


def stars(c, rnd, n, y1, a=.8):
    for i in range(n):
        x, y = (rnd.uniform(0, WIDTH), rnd.uniform(0, 1) ** 1.2 * y1)
        r = rnd.choice((.6, .7, .8, 1.0, 1.3))
        k = (1 - y / y1) ** .5
        paint(c, rnd.choice(('#ffffff', '#cfd8ff', '#ffeccc')), a * k * rnd.uniform(.3, 1))
        c.arc(x, y, r, 0, TURN)
        c.fill()


def star_river(c, rnd, pts, a=1.0, n=1500):
    """the river of stars; pts: (x, y, half width), from near to far"""
    q = curve(pts, 120)
    m = len(q)
    nor = []
    for i in range(m):
        x0, y0 = q[max(0, i - 1)][:2]
        x1, y1 = q[min(m - 1, i + 1)][:2]
        d = math.hypot(x1 - x0, y1 - y0) or 1
        nor.append((-(y1 - y0) / d, (x1 - x0) / d))

    def band(k, u0, u1):
        a_ = [(q[i][0] + nor[i][0] * q[i][2] * u0, q[i][1] + nor[i][1] * q[i][2] * u0) for i in range(m)]
        b_ = [(q[i][0] + nor[i][0] * q[i][2] * u1, q[i][1] + nor[i][1] * q[i][2] * u1) for i in range(m)]
        line(k, a_ + b_[::-1])
        k.close_path()

    ys = [p[1] for p in q]
    box = (-60, min(ys) - 60, WIDTH + 120, max(ys) - min(ys) + 120)
    for u, r, color, al in ((1.25, 40, '#4a3fa8', .55), (.85, 24, '#6d7be0', .5), (.42, 12, '#c3c8ff', .42)):
        soft(c, box, lambda k: (band(k, -u, u), paint(k, color), k.fill()), r, al * a, SCREEN)
    ph = [rnd.uniform(0, 6.28) for _ in range(3)]
    for j in range(64):
        u = max(-1.1, min(1.1, rnd.gauss(0, .55)))
        i0 = rnd.randrange(0, m - 10)
        i1 = min(m - 1, i0 + rnd.randrange(12, 50))
        s = [
            (
                q[i][0] + nor[i][0] * q[i][2] * (u + .07 * math.sin(i * .16 + ph[j % 3])),
                q[i][1] + nor[i][1] * q[i][2] * (u + .07 * math.sin(i * .16 + ph[j % 3])),
            )
            for i in range(i0, i1)
        ]
        if len(s) < 3:
            continue
        x0, y0 = s[0]
        x1, y1 = s[-1]
        color = rnd.choice(('#dfe6ff', '#a9b8ff', '#f7e6ff', '#ffe9c4'))
        al = rnd.uniform(.1, .42) * a
        c.save()
        c.set_operator(SCREEN)
        c.set_source(linear(x0, y0, x1, y1, (0, color, 0), (.5, color, al), (1, color, 0)))
        c.set_line_width(rnd.uniform(.8, 2.6) * (.35 + q[i0][2] / 110.0))
        c.set_line_cap(cairo.LINE_CAP_ROUND)
        line(c, s)
        c.stroke()
        c.restore()
    for j in range(n):
        i = rnd.randrange(m)
        u = rnd.gauss(0, .5)
        w = q[i][2]
        x, y = (q[i][0] + nor[i][0] * w * u + rnd.uniform(-3, 3), q[i][1] + nor[i][1] * w * u + rnd.uniform(-3, 3))
        r = rnd.choice((.5, .6, .7, .8, 1.0, 1.2, 1.5)) * (.6 + w / 200.0)
        paint(c, rnd.choice(('#ffffff', '#ffffff', '#cdd8ff', '#ffe7bd', '#e9d2ff')), rnd.uniform(.35, 1) * a)
        c.arc(x, y, r, 0, TURN)
        c.fill()
    for j in range(16):
        i = rnd.randrange(m)
        u = rnd.gauss(0, .6)
        w = q[i][2]
        x, y = (q[i][0] + nor[i][0] * w * u, q[i][1] + nor[i][1] * w * u)
        r = rnd.uniform(4, 10) * (.4 + w / 130.0)
        glow(c, x, y, r * 1.8, '#b9c6ff', .5 * a)
        star4(c, x, y, r, .13)
        filled(c, '#ffffff', .95 * a)


def moon(c, x, y, r, a=1.0):
    glow(c, x, y, r * 5.2, '#8c86e0', .55 * a)
    glow(c, x, y, r * 2.5, '#ffe9c0', .55 * a)
    c.arc(x, y, r, 0, TURN)
    filled(c, radial(x - r * .3, y - r * .35, r * 1.5, (0, '#fffdf2'), (.55, '#fdf0cf'), (1, '#e9cfa4')))
    c.save()
    c.arc(x, y, r, 0, TURN)
    c.clip()
    for dx, dy, q, al in (
        (.35, -.2, .26, .16),
        (-.1, .35, .34, .13),
        (.5, .35, .16, .16),
        (-.45, -.05, .15, .12),
        (.1, -.5, .14, .12),
    ):
        c.arc(x + dx * r, y + dy * r, q * r, 0, TURN)
        filled(c, '#b98f6a', al)
    c.restore()


def cloud(c, x, y, w, rnd, color='#6d6fc0', top='#c9c6f6', a=.8, scale=1.0):
    """flat cloud of lying strokes with one curl, lit from above"""
    n = max(3, int(w / 60))
    hh = 15 * scale
    bars = []
    for i in range(n):
        k = i / float(n - 1) * 2 - 1
        ww = w * rnd.uniform(.34, .52) * (1 - .4 * abs(k))
        bars.append((x + k * w * .34 - ww / 2, y - (1 - k * k) * hh * 1.1 * rnd.uniform(.6, 1.2), ww))
    bars.append((x - w / 2, y, w))
    c.push_group()
    for bx, by, bw in bars:
        rounded(c, bx, by, bw, hh, hh / 2)
    filled(c, linear(0, y - hh * 1.4, 0, y + hh, (0, top), (.4, color), (1, color, .25)))
    c.pop_group_to_source()
    c.paint_with_alpha(a)
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    for bx, by, bw in bars[:-1]:
        c.set_source(linear(bx, 0, bx + bw, 0, (0, top, 0), (.3, '#ffffff', .55 * a), (1, top, 0)))
        c.set_line_width(1.6 * scale)
        c.move_to(bx + hh * .4, by + 1)
        c.line_to(bx + bw - hh * .4, by + 1)
        c.stroke()


def mist(c, y, h, color, a=.5, rnd=None, n=5):
    rnd = rnd or random.Random(1)

    def d(k):
        for i in range(n):
            x = rnd.uniform(-60, WIDTH + 60)
            w = rnd.uniform(160, 340)
            trace(k, 'E %g %g %g %g' % (x, y + rnd.uniform(-h * .3, h * .3), w, h * rnd.uniform(.2, .42)))
            filled(k, color, .55)

    soft(c, (0, y - h, WIDTH, 2 * h), d, min(30, h * .35), a)


def ridge(c, rnd, y, amp, f, top, bot, depth=220, rim=None, trees=0):
    """a chain of hills; fades into the mist at its foot"""
    g = noise(rnd)
    pts = [(x, y - amp * (.5 + .5 * g(x * f) / 1.4)) for x in range(-8, WIDTH + 12, 4)]
    line(c, pts)
    c.line_to(WIDTH + 10, y + depth)
    c.line_to(-10, y + depth)
    c.close_path()
    filled(c, linear(0, y - amp, 0, y + depth, (0, top), (.5, mix(top, bot, .6)), (1, bot)))
    if rim:
        line(c, pts)
        outlined(c, rim, 1.5, .5)
    for i in range(trees):
        x, yy = pts[rnd.randrange(2, len(pts) - 2)]
        r = rnd.uniform(2, 6)
        paint(c, top)
        c.arc(x, yy, r, 0, TURN)
        c.fill()
    return pts


def peak(c, x, y, w, h, rnd, top, bot, rim, snow=False):
    """a mountain: steep stone pillar, or with snow=True an alp of lit and shaded faces"""
    n = 16
    L = []
    R = []
    M = []
    m = .0
    for i in range(n + 1):
        t = i / float(n)
        pr = t if snow else t**.42 * .62 + t**3 * .38
        q = w / 2 * pr
        j = .1 if 0 < i < n else 0
        L.append((x - q * (1 + rnd.uniform(-j, j)), y - h * (1 - t) + (rnd.uniform(-3, 3) if i else 0)))
        R.append((x + q * (1 + rnd.uniform(-j, j)), y - h * (1 - t) + (rnd.uniform(-3, 3) if i else 0)))
        m += rnd.uniform(-.05, .062) * w * .5
        M.append((x + m * min(1, t * 2), y - h * (1 - t)))
    c.save()
    line(c, L[::-1] + R)
    c.close_path()
    c.clip()
    c.set_source(
        linear(
            x - w * .3,
            y - h,
            x + w * .1,
            y,
            (0, mix(top, '#f6f7ff', .86) if snow else light(top, .2)),
            (.45, mix(top, '#dfe4ff', .62) if snow else top),
            (1, bot),
        )
    )
    c.paint()
    line(c, M + R[::-1])
    c.close_path()
    filled(
        c,
        linear(
            0, y - h, 0, y, (0, mix(top, '#232a6c', .34), .95), (.6, mix(top, '#232a6c', .18), .7), (1, bot, 0)
        ),
    )
    if snow:
        for k in range(26):
            i = rnd.randrange(1, n - 3)
            side = rnd.choice((-1, -1, 1))
            px, py = M[i]
            t = i / float(n)
            e = w * .5 * t * rnd.uniform(.25, .95)
            l = h * rnd.uniform(.05, .14)
            px += side * e * .25
            trace(
                c,
                'M %g %g L %g %g L %g %g L %g %g Z'
                % (
                    px,
                    py,
                    px + side * e * .55,
                    py + l * .9,
                    px + side * e * .9,
                    py + l * 1.9,
                    px + side * e * .3,
                    py + l * 1.1,
                ),
            )
            filled(c, mix(top, '#2a3078', .45), .62 * (1 - t * .8))
    else:
        for k in range(34):
            t = rnd.uniform(.04, .8)
            q = w / 2 * (t**.42 * .62)
            px = x + rnd.uniform(-.92, .92) * q
            py = y - h * (1 - t)
            l = h * rnd.uniform(.06, .2)
            c.set_source(linear(0, py, 0, py + l, (0, '#14123c', .0), (.3, '#14123c', .26), (1, '#14123c', 0)))
            c.set_line_width(rnd.uniform(1, 3.4))
            c.move_to(px, py)
            c.curve_to(px + 3, py + l * .3, px - 3, py + l * .6, px + (px - x) * .12, py + l)
            c.stroke()
    c.restore()
    k = int(n * .8)
    line(c, L[:k][::-1])
    outlined(c, linear(0, y - h, 0, y - h * .2, (0, rim, .8), (1, rim, 0)), 1.8)
