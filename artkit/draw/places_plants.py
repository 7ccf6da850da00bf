"""Places, part three: trees, bamboo and stones."""
import math

import cairo

from draw.base import PI, dark, filled, light, linear, outlined, paint, rounded, stroke, trace
from draw.places_sky import curve, line


def pine(c, x, y, h, rnd, tone, snow=False, lean=0):
    """a mountain pine: bent trunk, flat clouds of needles"""
    pts = curve(
        [
            (x, y),
            (x + lean * .3 * h + rnd.uniform(-4, 4), y - h * .35),
            (x + lean * .2 * h, y - h * .66),
            (x + lean * .6 * h, y - h),
        ],
        24,
    )
    for i in range(len(pts) - 1):
        paint(c, tone('#4a2c34'))
        c.set_line_cap(cairo.LINE_CAP_ROUND)
        c.set_line_width(h * .055 * (1 - .75 * i / len(pts)) + 1)
        c.move_to(*pts[i])
        c.line_to(*pts[i + 1])
        c.stroke()
    for k in range(6):
        t = .42 + .58 * k / 5.0
        px, py = pts[int(t * (len(pts) - 1))]
        w = h * (.4 - .2 * t) * rnd.uniform(.85, 1.15)
        px += (1 if k % 2 else -1) * w * .45 * (1 - t * .6)
        hh = w * .34
        trace(
            c,
            'M %g %g C %g %g %g %g %g %g C %g %g %g %g %g %g C %g %g %g %g %g %g Z'
            % (
                px - w,
                py + hh * .3,
                px - w,
                py - hh,
                px - w * .4,
                py - hh * 1.3,
                px - w * .1,
                py - hh * 1.0,
                px + w * .3,
                py - hh * 1.6,
                px + w,
                py - hh * .9,
                px + w,
                py + hh * .3,
                px + w * .5,
                py + hh * .7,
                px - w * .5,
                py + hh * .7,
                px - w,
                py + hh * .3,
            ),
        )
        filled(
            c,
            linear(
                px - w * .4,
                py - hh * 1.4,
                px + w * .3,
                py + hh * .6,
                (0, tone('#eef3ff' if snow else '#5fa08e')),
                (.42, tone('#a9bce8' if snow else '#2f6a6c')),
                (.6, tone('#2a5560')),
                (1, tone('#16304a')),
            ),
        )


def rock(c, x, y, w, h, rnd, tone, color='#4c4f8c', snow=False):
    pts = [(x - w / 2, y)]
    n = 7
    for i in range(1, n):
        t = i / float(n)
        pts.append(
            (
                x - w / 2 + w * t + rnd.uniform(-.05, .05) * w,
                y - h * math.sin(t * PI) ** .6 * rnd.uniform(.72, 1.05),
            )
        )
    pts.append((x + w / 2, y))
    line(c, pts)
    c.close_path()
    filled(
        c,
        linear(
            x - w * .3,
            y - h,
            x + w * .3,
            y,
            (0, tone('#eaf0ff' if snow else light(color, .34))),
            (.35, tone('#a8b4e0' if snow else color)),
            (1, tone(dark(color, .6))),
        ),
    )
    k = n // 2
    c.move_to(*pts[k])
    c.line_to(x + w * .08, y - h * .35)
    c.line_to(x + w * .2, y)
    outlined(c, tone('#12102c'), 1.5, .35)


def leaf(c, x, y, l, a, color):
    c.save()
    c.translate(x, y)
    c.rotate(a)
    trace(c, 'M 0 0 Q %g %g %g 0 Q %g %g 0 0 Z' % (l * .35, -l * .12, l, l * .35, l * .13))
    filled(c, color)
    c.restore()


def bamboo_stalk(c, x, y0, y1, w, rnd, tone, bend=0, leaves=True):
    """one bamboo from the ground y1 up to y0"""
    y = y1
    f = lambda yy: x + bend * ((y1 - yy) / (y1 - y0)) ** 2
    while y > y0:
        l = w * rnd.uniform(5.5, 7.5)
        ya = max(y0, y - l)
        xa, xb = (f(ya), f(y))
        trace(c, 'M %g %g L %g %g L %g %g L %g %g Z' % (xb - w / 2, y, xa - w / 2, ya, xa + w / 2, ya, xb + w / 2, y))
        filled(
            c,
            linear(
                xb - w / 2,
                0,
                xb + w / 2,
                0,
                (0, tone('#a9dcb4')),
                (.22, tone('#5fae8e')),
                (.6, tone('#2c6a6a')),
                (1, tone('#12283e')),
            ),
        )
        rounded(c, xa - w * .6, ya - w * .1, w * 1.2, w * .22, w * .1)
        filled(c, tone('#c6ecc0'))
        rounded(c, xa - w * .58, ya + w * .1, w * 1.16, w * .14, w * .07)
        filled(c, tone('#0e2236'), .7)
        if leaves and rnd.random() < .6:
            side = rnd.choice((-1, 1))
            bx, by = (xa + side * w * .5, ya)
            ex, ey = (bx + side * w * rnd.uniform(3, 6), by - w * rnd.uniform(1, 3))
            paint(c, tone('#3f8a78'))
            c.set_line_width(max(.8, w * .09))
            c.move_to(bx, by)
            c.line_to(ex, ey)
            c.stroke()
            for i in range(6):
                leaf(
                    c,
                    ex - side * rnd.uniform(0, w * 2),
                    ey + rnd.uniform(0, w),
                    w * rnd.uniform(2.2, 3.8),
                    (0 if side > 0 else PI) + rnd.uniform(-.3, 1.1) * side,
                    tone(rnd.choice(('#4aa083', '#2f7a70', '#7cc79a', '#245c60'))),
                )
        y = ya
