"""Places, part four: water that mirrors what stands above it, boards and paving that run to the vanishing point."""
import math

import cairo

from draw.base import TURN, blur, dark, filled, light, linear, outlined, radial
from draw.places_sky import WIDTH, bottom, line, streak

HEIGHT = 1200  # of a great view


def water(c, horizon, y1, rnd, top='#3a3f90', foot='#10153c', amp=2.2, lights=(), keep=.62):
    """Mirrors what stands above the horizon, breaks it into waves and lays the lamps on it.

    `lights` are (x, y, radius, colour)."""
    depth = int(y1 - horizon)
    c.rectangle(0, horizon, WIDTH, depth)
    mirror = mirrored(c)
    filled(c, linear(0, horizon, 0, y1, (0, top), (1, foot)))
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


def across(near_y, vanish_x, vanish_y):
    """For boards that run to a vanishing point: x at any height of a line that stands at `near_x` on the near edge."""
    return lambda near_x, y: vanish_x + (near_x - vanish_x) * (y - vanish_y) / (near_y - vanish_y)


def planks(c, top, foot, vanish_x, vanish_y, rnd, color='#6b4436', count=15, far='#8a5a4a'):
    """Boards that run to the vanishing point."""
    at, span = across(foot, vanish_x, vanish_y), WIDTH * 1.9
    edges = [vanish_x + (i / count - .5) * span for i in range(count + 1)]
    c.save()
    c.rectangle(0, top, WIDTH, foot - top)
    c.clip()
    c.set_source(linear(0, top, 0, foot, (0, far), (.25, color), (1, dark(color, .62))))
    c.paint()
    for left, right in zip(edges, edges[1:]):
        tone = rnd.uniform(-1, 1)
        line(c, ((at(left, top), top), (at(right, top), top), (right, foot), (left, foot)))
        c.close_path()
        filled(c, '#ffd9a8' if tone > 0 else '#140a20', abs(tone) * .13)
        for _ in range(3):  # grain
            x, start = left + (right - left) * rnd.uniform(.15, .85), rnd.uniform(top, foot - 30)
            end = min(foot, start + rnd.uniform(30, 160))
            line(c, ((at(x, start), start), (at(x, end), end)))
            outlined(c, '#1a0c18', 1, .16)
        y = top + rnd.uniform(0, 60)
        while y < foot:  # joints, each with two nails
            near = (y - top) / (foot - top)
            line(c, ((at(left, y), y), (at(right, y), y)))
            outlined(c, '#150a18', 1 + 1.6 * near, .6)
            for share in (.14, .86):
                c.arc(at(left + (right - left) * share, y + 5), y + 4 + 4 * near, .8 + 1.3 * near, 0, TURN)
                filled(c, '#150a18', .7)
            y += 40 + 150 * (y - vanish_y) / (foot - vanish_y) * rnd.uniform(.8, 1.2)
    for edge in edges:
        line(c, ((at(edge, top) - .5, top), (at(edge, top) + .5, top), (edge + 1.8, foot), (edge - 1.8, foot)))
        c.close_path()
        filled(c, linear(0, top, 0, foot, (0, '#150a18', .5), (1, '#150a18', .85)))
        line(c, ((at(edge, top) + 1.4, top), (edge + 3, foot)))
        outlined(c, linear(0, top, 0, foot, (0, '#ffcf9a', .25), (1, '#ffcf9a', .1)), 1.1)
    c.restore()


def paving(c, top, foot, vanish_x, vanish_y, rnd, color='#4d5590', rows=9, count=9, far=None):
    """Paving stones in perspective, every second row moved by half a stone."""
    at, span = across(foot, vanish_x, vanish_y), WIDTH * 2.2
    levels = [top + (foot - top) * (i / rows) ** 1.7 for i in range(rows + 1)]
    c.save()
    c.rectangle(0, top, WIDTH, foot - top)
    c.clip()
    c.set_source(linear(0, top, 0, foot, (0, far or light(color, .18)), (.35, color), (1, dark(color, .6))))
    c.paint()
    for row, (upper, lower) in enumerate(zip(levels, levels[1:])):
        gap = 1 + 2.2 * row / rows
        for i in range(-1, count + 1):
            left, right = (vanish_x + ((i + row % 2 * .5 + k) / count - .5) * span for k in (0, 1))
            corners = ((at(left, upper) + gap * .5, upper + gap * .4), (at(right, upper) - gap * .5, upper + gap * .4),
                       (at(right, lower) - gap, lower - gap * .5), (at(left, lower) + gap, lower - gap * .5))
            tone = rnd.uniform(-1, 1)
            line(c, corners)
            c.close_path()
            filled(c, '#cdd0ff' if tone > 0 else '#0a0824', abs(tone) * .12)
            line(c, (corners[3], corners[0], corners[1]))
            outlined(c, '#d5d8ff', 1.1, .2)
            line(c, corners[1:])
            outlined(c, '#0a0824', 1 + gap * .4, .5)
    c.restore()


def grade(c, alpha=.5, top_end=.12, foot_start=.74):
    """Darkens the top, the foot and the corners, where lettering will stand."""
    height = bottom(c)
    c.rectangle(0, 0, WIDTH, height)
    filled(
        c,
        linear(0, 0, 0, height, (0, '#0a0c2c', alpha), (top_end, '#0a0c2c', 0), (foot_start, '#0a0820', 0),
               (1, '#0a0820', alpha)))
    c.rectangle(0, 0, WIDTH, height)
    filled(
        c,
        radial(WIDTH / 2, height * .48, height * .62, (0, '#0a0820', 0), (.62, '#0a0820', 0),
               (1, '#0a0820', alpha * .8)))


def canvas(height=HEIGHT, width=WIDTH):
    """A picture without clear parts, and its context."""
    surface = cairo.ImageSurface(cairo.FORMAT_RGB24, width, height)
    return surface, cairo.Context(surface)
