"""Places, part four: water that mirrors what stands above it, boards and paving that run to the vanishing point."""
import math

import cairo

from draw.base import TURN, blur, dark, filled, light, linear, outlined, paint, radial
from draw.places_sky import WIDTH, bottom, line, streak

HEIGHT = 1200  # of a great view


def water(c, horizon, y1, rnd, top='#3a3f90', bot='#10153c', amp=2.2, lights=(), keep=.62):
    """Mirrors what stands above the horizon, breaks it into waves and lays the lamps on it.

    `lights` are (x, y, radius, colour)."""
    depth = int(y1 - horizon)
    c.rectangle(0, horizon, WIDTH, depth)
    mirror = mirrored(c)
    filled(c, linear(0, horizon, 0, y1, (0, top), (1, bot)))
    y, i = horizon, 0
    while y < y1:
        below = y - horizon
        strip = 2 if below < 90 else 3
        push = math.sin(i * .9 + math.sin(i * .23) * 2.5) * amp * (.4 + below / 90)
        c.save()
        c.rectangle(0, y, WIDTH, min(strip, y1 - y))
        c.clip()
        c.translate(push, 2 * horizon)
        c.scale(1, -1)
        c.set_source(mirror)
        c.paint_with_alpha(keep * max(.12, 1 - below / (depth * 1.25)))
        c.restore()
        y += strip
        i += 1
    for light_spot in lights:
        light_pillar(c, horizon, depth, light_spot, rnd)
    for _ in range(depth):  # ripples that catch the sky
        t = rnd.random() ** .8
        y, x, half = horizon + 3 + t * (depth - 3), rnd.uniform(0, WIDTH), 5 + 34 * t * rnd.random()
        streak(c, x, y, half, '#b9c2ff', rnd.uniform(.05, .26), .7 + 1.3 * t, cairo.OPERATOR_OVER)
    c.rectangle(0, horizon, WIDTH, 26)
    filled(c, linear(0, horizon, 0, horizon + 26, (0, '#ffd0a0', .28), (1, '#ffd0a0', 0)))


def mirrored(c):
    """What is drawn so far, a little blurred, as a pattern in the context's points."""
    target = c.get_target()
    target.flush()
    copy = cairo.ImageSurface(cairo.FORMAT_RGB24, target.get_width(), target.get_height())
    onto = cairo.Context(copy)
    onto.set_source_surface(target)
    onto.paint()
    pattern = cairo.SurfacePattern(blur(copy, 2.4, True))
    pattern.set_extend(cairo.EXTEND_PAD)
    pattern.set_matrix(c.get_matrix())
    return pattern


def light_pillar(c, horizon, depth, light_spot, rnd):
    """A lamp on the water: a pillar of broken strokes."""
    x, y, radius, color = light_spot
    length = min(depth - 4, 60 + radius * 9)
    radius = min(radius, 18)
    stroke_y = horizon + max(2, (horizon - y) * .5) * .4
    while stroke_y < horizon + length:
        t = (stroke_y - horizon) / length
        half = (radius * .7 + 5 * t + 2) * rnd.uniform(.4, 1.25)
        strength = (1 - t) ** 1.3 * rnd.uniform(.25, .75)
        streak(c, x + rnd.uniform(-2, 2) * (1 + 2.5 * t), stroke_y, half, color, strength, 1.2 + 1.6 * t)
        stroke_y += 3.2 + 3.5 * t


def planks(c, y0, y1, vx, vy, rnd, color='#6b4436', n=15, half=None, far='#8a5a4a'):
    """boards running to the vanishing point"""
    c.save()
    c.rectangle(0, y0, WIDTH, y1 - y0)
    c.clip()
    c.set_source(linear(0, y0, 0, y1, (0, far), (.25, color), (1, dark(color, .62))))
    c.paint()
    span = WIDTH * 1.9
    xs = [vx + (i / float(n) - .5) * span for i in range(n + 1)]
    pr = lambda xb, y: vx + (xb - vx) * (y - vy) / (y1 - vy)
    for i in range(n):
        a, b = (xs[i], xs[i + 1])
        t = rnd.uniform(-1, 1)
        c.move_to(pr(a, y0), y0)
        c.line_to(pr(b, y0), y0)
        c.line_to(b, y1)
        c.line_to(a, y1)
        c.close_path()
        filled(c, '#ffd9a8' if t > 0 else '#140a20', abs(t) * .13)
        for j in range(3):
            u = a + (b - a) * rnd.uniform(.15, .85)
            ya = rnd.uniform(y0, y1 - 30)
            yb = min(y1, ya + rnd.uniform(30, 160))
            paint(c, '#1a0c18', .16)
            c.set_line_width(1)
            c.move_to(pr(u, ya), ya)
            c.line_to(pr(u, yb), yb)
            c.stroke()
        y = y0 + rnd.uniform(0, 60)
        while y < y1:
            c.move_to(pr(a, y), y)
            c.line_to(pr(b, y), y)
            outlined(c, '#150a18', 1 + 1.6 * (y - y0) / (y1 - y0), .6)
            for q in (.14, .86):
                xx = pr(a + (b - a) * q, y + 5)
                c.arc(xx, y + 4 + 4 * (y - y0) / (y1 - y0), .8 + 1.3 * (y - y0) / (y1 - y0), 0, TURN)
                filled(c, '#150a18', .7)
            y += 40 + 150 * (y - vy) / (y1 - vy) * rnd.uniform(.8, 1.2)
    for i in range(n + 1):
        c.set_source(linear(0, y0, 0, y1, (0, '#150a18', .5), (1, '#150a18', .85)))
        c.move_to(pr(xs[i], y0) - .5, y0)
        c.line_to(pr(xs[i], y0) + .5, y0)
        c.line_to(xs[i] + 1.8, y1)
        c.line_to(xs[i] - 1.8, y1)
        c.close_path()
        c.fill()
        c.set_source(linear(0, y0, 0, y1, (0, '#ffcf9a', .25), (1, '#ffcf9a', .1)))
        c.set_line_width(1.1)
        c.move_to(pr(xs[i], y0) + 1.4, y0)
        c.line_to(xs[i] + 3, y1)
        c.stroke()
    c.restore()


def paving(c, y0, y1, vx, vy, rnd, color='#4d5590', rows=9, n=9, far=None):
    """paving stones in perspective"""
    c.save()
    c.rectangle(0, y0, WIDTH, y1 - y0)
    c.clip()
    c.set_source(linear(0, y0, 0, y1, (0, far or light(color, .18)), (.35, color), (1, dark(color, .6))))
    c.paint()
    ys = [y0 + (y1 - y0) * (i / float(rows)) ** 1.7 for i in range(rows + 1)]
    pr = lambda xb, y: vx + (xb - vx) * (y - vy) / (y1 - vy)
    span = WIDTH * 2.2
    for j in range(rows):
        a, b = (ys[j], ys[j + 1])
        off = j % 2 * .5
        for i in range(-1, n + 1):
            xa, xb = (vx + ((i + off) / n - .5) * span, vx + ((i + 1 + off) / n - .5) * span)
            t = rnd.uniform(-1, 1)
            g = 1 + 2.2 * j / rows
            p = [
                (pr(xa, a) + g * .5, a + g * .4),
                (pr(xb, a) - g * .5, a + g * .4),
                (pr(xb, b) - g, b - g * .5),
                (pr(xa, b) + g, b - g * .5),
            ]
            line(c, p)
            c.close_path()
            filled(c, '#cdd0ff' if t > 0 else '#0a0824', abs(t) * .12)
            paint(c, '#d5d8ff', .2)
            c.set_line_width(1.1)
            c.move_to(*p[3])
            c.line_to(*p[0])
            c.line_to(*p[1])
            c.stroke()
            paint(c, '#0a0824', .5)
            c.set_line_width(1 + g * .4)
            c.move_to(*p[1])
            c.line_to(*p[2])
            c.line_to(*p[3])
            c.stroke()
    c.restore()


def grade(c, a=.5, top='#0a0c2c', bot='#0a0820', t0=.12, t1=.74):
    """darkens top and foot, where the lettering will stand"""
    c.set_source(linear(0, 0, 0, bottom(c), (0, top, a), (t0, top, 0), (t1, bot, 0), (1, bot, a)))
    c.rectangle(0, 0, WIDTH, bottom(c))
    c.fill()
    c.set_source(
        radial(WIDTH / 2, bottom(c) * .48, bottom(c) * .62, (0, bot, 0), (.62, bot, 0), (1, bot, a * .8))
    )
    c.rectangle(0, 0, WIDTH, bottom(c))
    c.fill()


def canvas(height=HEIGHT, width=WIDTH):
    """A picture without clear parts, and its context."""
    surface = cairo.ImageSurface(cairo.FORMAT_RGB24, width, height)
    return surface, cairo.Context(surface)
