"""Bodies made of smooth curves: one ink contour round all forms, a crescent of light above left, of shade below right.

An outline is a list of points, or a path function. A point (x, y) is smooth; (x, y, bulge) is a corner whose next side
bulges outwards by that share of its length. Used for things one can own, and for the frames that show their quality.
"""
import math

import cairo

from draw.base import JADE, NIGHT, TURN, VERMILION, rgba

INK, STEEL, GOLD, RED, JADE, NIGHT = (rgba(c)[:3] for c in ('#2a1a24', '#b9c6dc', '#f5c451', VERMILION, JADE, NIGHT))
QUALITY = {'C': '#c9ced8', 'B': '#4fb98d', 'A': '#4b8fe0', 'S': '#a06be0', 'SS': '#f5c451'}
RANK = {'C': 0, 'B': 1, 'A': 2, 'S': 3, 'SS': 4}
LINE = 2.7  # the outline of icons, in their own units


def rgb(color):
    return rgba(color)[:3]


def blend(first, second, share):
    return tuple(a + (b - a) * share for a, b in zip(rgb(first), rgb(second)))


def shade(color, share=1.0):
    """Towards shadow, which leans to violet."""
    color = rgb(color)
    return blend(color, (color[0] * .66, color[1] * .56, color[2] * .78), share)


def tint(color, share=.35):
    """Towards light, which leans to the lamp."""
    return blend(color, (1, .97, .88), share)


def curve(c, points, closed=True):
    """Appends a smooth curve through the points."""
    count = len(points)

    def tangent(i):
        if len(points[i]) > 2 or (not closed and i in (0, count - 1)):
            return None
        (ax, ay), (x, y), (bx, by) = points[i - 1][:2], points[i][:2], points[(i + 1) % count][:2]
        before, after = math.hypot(x - ax, y - ay) or 1e-6, math.hypot(bx - x, by - y) or 1e-6
        dx = (x - ax) / before * after + (bx - x) / after * before
        dy = (y - ay) / before * after + (by - y) / after * before
        length = math.hypot(dx, dy) or 1e-6
        return dx / length, dy / length

    tangents = [tangent(i) for i in range(count)]
    c.move_to(*points[0][:2])
    for i in range(count if closed else count - 1):
        start, end = points[i], points[(i + 1) % count]
        leaving, arriving = tangents[i], tangents[(i + 1) % count]
        dx, dy = end[0] - start[0], end[1] - start[1]
        length = math.hypot(dx, dy) or 1e-6
        ux, uy = dx / length, dy / length
        if leaving is None and arriving is None:
            bulge = (start[2] if len(start) > 2 else 0) * length * 4 / 3
            nx, ny = uy * bulge, -ux * bulge
            c.curve_to(start[0] + dx * .33 + nx, start[1] + dy * .33 + ny, start[0] + dx * .67 + nx,
                       start[1] + dy * .67 + ny, *end[:2])
            continue
        mirrored = leaving or arriving
        along = mirrored[0] * ux + mirrored[1] * uy
        mirrored = 2 * along * ux - mirrored[0], 2 * along * uy - mirrored[1]
        leaving, arriving = leaving or mirrored, arriving or mirrored
        reach_out = 2 / 3 * length / (1 + max(-.1, leaving[0] * ux + leaving[1] * uy))
        reach_in = 2 / 3 * length / (1 + max(-.1, arriving[0] * ux + arriving[1] * uy))
        c.curve_to(start[0] + leaving[0] * reach_out, start[1] + leaving[1] * reach_out,
                   end[0] - arriving[0] * reach_in, end[1] - arriving[1] * reach_in, *end[:2])
    if closed:
        c.close_path()


def append(c, outline):
    outline(c) if callable(outline) else curve(c, outline)


def path(c, outline):
    c.new_path()
    append(c, outline)


def fill(c, outline, color, alpha=1.0):
    path(c, outline)
    c.set_source_rgba(*rgb(color), alpha)
    c.fill()


def gradient_down(y0, y1, *stops):
    gradient = cairo.LinearGradient(0, y0, 0, y1)
    for offset, color in stops:
        gradient.add_color_stop_rgb(offset, *rgb(color))
    return gradient


def taper(c, points, start, middle, end, color, alpha=1.0):
    """A brush stroke along 3 or 4 control points, that wide at its start, middle and end."""
    if len(points) == 3:
        a, b, d = points
        points = a, (a[0] + (b[0] - a[0]) * 2 / 3, a[1] + (b[1] - a[1]) * 2 / 3), \
            (d[0] + (b[0] - d[0]) * 2 / 3, d[1] + (b[1] - d[1]) * 2 / 3), d
    left, right = [], []
    for i in range(15):
        t = i / 14
        u = 1 - t
        x, y = (u ** 3 * points[0][k] + 3 * u * u * t * points[1][k] + 3 * u * t * t * points[2][k] +
                t ** 3 * points[3][k] for k in (0, 1))
        dx, dy = (u * u * (points[1][k] - points[0][k]) + 2 * u * t * (points[2][k] - points[1][k]) +
                  t * t * (points[3][k] - points[2][k]) for k in (0, 1))
        length = math.hypot(dx, dy) or 1e-6
        half = (start * u * u + 2 * u * t * (2 * middle - (start + end) / 2) + end * t * t) / 2
        left.append((x - dy / length * half, y + dx / length * half))
        right.append((x + dy / length * half, y - dx / length * half))
    c.new_path()
    for point in left + right[::-1]:
        c.line_to(*point)
    c.close_path()
    c.set_source_rgba(*rgb(color), alpha)
    c.fill()


def line(c, points, width, color, alpha=1.0, closed=False):
    """A round line through the points."""
    c.new_path()
    curve(c, points, closed)
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    c.set_source_rgba(*rgb(color), alpha)
    c.set_line_width(width)
    c.stroke()


def star(c, x, y, radius, color, alpha=1.0, waist=.22):
    c.new_path()
    for i in range(8):
        reach, angle = radius if i % 2 == 0 else radius * waist, math.pi * i / 4 - math.pi / 2
        c.line_to(x + math.cos(angle) * reach, y + math.sin(angle) * reach)
    c.close_path()
    c.set_source_rgba(*rgb(color), alpha)
    c.fill()


def waves(c, x0, x1, y, color, alpha=.9, radius=7):
    """A row of the harbour's wave pattern."""
    x = x0
    while x < x1:
        for share in (1, .62, .28):
            c.new_path()
            c.arc(x, y, radius * share, math.pi, 0)
            c.set_source_rgba(*color, alpha)
            c.set_line_width(1.1)
            c.stroke()
        x += radius * 1.75


def glint(c, x, y, radius=6, alpha=1.0):
    star(c, x, y, radius, (1, 1, 1), alpha, .2)


def halo(c, x, y, radius, color, alpha, flatten=1.0):
    """A soft round light, or shadow, laid over what is there."""
    c.save()
    c.translate(x, y)
    c.scale(1, flatten)
    gradient = cairo.RadialGradient(0, 0, 0, 0, 0, radius)
    for offset, strength in ((0, 1), (.25, .72), (.5, .36), (.75, .11), (1, 0)):
        gradient.add_color_stop_rgba(offset, *rgb(color), alpha * strength)
    c.set_source(gradient)
    c.arc(0, 0, radius, 0, TURN)
    c.fill()
    c.restore()


def oval(x, y, radius_x, radius_y=None, turn=0):
    """An ellipse as an outline."""
    def outline(c):
        c.save()
        c.translate(x, y)
        c.rotate(turn)
        c.scale(radius_x, radius_y or radius_x)
        c.new_sub_path()
        c.arc(0, 0, 1, 0, TURN)
        c.restore()
    return outline


def hoop(x, y, inner, outer, flatten=1.0):
    """A ring as an outline."""
    def outline(c):
        for radius, sweep, end in ((outer, c.arc, TURN), (inner, c.arc_negative, -TURN)):
            c.save()
            c.translate(x, y)
            c.scale(radius, radius * flatten)
            c.new_sub_path()
            sweep(0, 0, 1, 0, end)
            c.close_path()
            c.restore()
    return outline


def round_box(c, x, y, width, height, radius):
    c.new_sub_path()
    for cx, cy, quarter in ((x + width - radius, y + radius, -.5), (x + width - radius, y + height - radius, 0),
                            (x + radius, y + height - radius, .5), (x + radius, y + radius, 1)):
        c.arc(cx, cy, radius, quarter * math.pi, (quarter + .5) * math.pi)
    c.close_path()


def box(x0, y0, x1, y1, radius=0):
    """A rectangle as an outline."""
    if not radius:
        return [(x0, y0, 0), (x1, y0, 0), (x1, y1, 0), (x0, y1, 0)]
    return lambda c: round_box(c, x0, y0, x1 - x0, y1 - y0, radius)


class Part:
    """A thing made of forms. All outlines are inked first and filled afterwards, so it has one outer contour."""

    def __init__(self):
        self.steps = []

    def form(self, outline, color, shade_by=(3, 2.6), light_by=(1.6, 1.6), ink=1, thin=.34, deco=None, foot=.25,
             shade_color=None, light=.45):
        """shade_by, light_by: how thick the crescents of shade and light are (or None); ink: weight of the outer
        contour, thin: of the inner line; deco: draws on the form, clipped to it; foot: how dark its lower end is;
        light: how strong the light is."""
        self.steps.append((outline, color, shade_by, light_by, ink, thin, deco, foot, shade_color, light))

    def on(self, draw):
        """Free drawing between the forms."""
        self.steps.append(draw)

    def scaled(self, size, fill, x=0, y=0):
        """Adds what `fill(part)` makes at another size, with outlines as thick as the others."""
        self.turned(0, fill, x, y, size)

    def turned(self, degrees, fill, x=0, y=0, size=1.0):
        """Adds what `fill(part)` makes, turned round the middle and then moved."""
        part, angle = Part(), math.radians(degrees)
        fill(part)

        def placed(draw):
            def at_place(c):
                c.save()
                c.translate(x, y)
                c.rotate(angle)
                c.scale(size, size)
                draw(c)
                c.restore()
            return at_place

        cos, sin = size * math.cos(angle), size * math.sin(angle)
        for step in part.steps:
            if callable(step):
                self.on(placed(step))
                continue
            outline, *looks = step
            if callable(outline):
                outline = placed(outline)
            else:
                outline = [(p[0] * cos - p[1] * sin + x, p[0] * sin + p[1] * cos + y) + tuple(p[2:]) for p in outline]
            looks[5] = looks[5] and placed(looks[5])
            self.steps.append((outline, *looks))

    def draw(self, c, ink_width=LINE):
        """ink_width: of the outer contour, in the thing's own units; large pictures take less."""
        c.save()
        c.set_line_join(cairo.LINE_JOIN_ROUND)
        c.set_line_cap(cairo.LINE_CAP_ROUND)
        for step in self.steps:
            if not callable(step) and step[4]:
                path(c, step[0])
                c.set_source_rgb(*INK)
                c.set_line_width(2 * ink_width * step[4])
                c.stroke()
        for step in self.steps:
            c.save()
            if callable(step):
                step(c)
            else:
                self._fill(c, ink_width, *step)
            c.restore()
        c.restore()

    @staticmethod
    def _fill(c, ink_width, outline, color, shade_by, light_by, ink, thin, deco, foot, shade_color, light):
        c.save()
        path(c, outline)
        _, y0, _, y1 = c.path_extents()
        c.set_source(gradient_down(y0, y1, (0, tint(color, .12)), (.45, color), (1, shade(color, foot))))
        c.fill_preserve()
        c.clip()
        crescents = ((shade_by, shade_color or shade(color), 1),
                     (light_by and (-light_by[0], -light_by[1]), tint(color, .55), light))
        for moved, tone, alpha in crescents:  # the form less itself moved leaves a crescent
            if moved:
                path(c, outline)
                c.save()
                c.translate(-moved[0], -moved[1])
                append(c, outline)
                c.restore()
                c.set_fill_rule(cairo.FILL_RULE_EVEN_ODD)
                c.set_source_rgba(*rgb(tone), alpha)
                c.fill()
                c.set_fill_rule(cairo.FILL_RULE_WINDING)
        if deco:
            deco(c)
        c.restore()
        if thin:
            path(c, outline)
            c.set_source_rgb(*blend(shade(shade(color)), INK, .45))
            c.set_line_width(ink_width * thin * 1.3)
            c.stroke()


def lock(part, root, bend, tip, width, color, start=.2):
    """A leaf along the curve root - bend - tip: a tuft, a tassel's strand."""
    def at(t):
        u = 1 - t
        return tuple(u * u * root[k] + 2 * u * t * bend[k] + t * t * tip[k] for k in (0, 1))

    def normal(t):
        dx, dy = ((1 - t) * (bend[k] - root[k]) + t * (tip[k] - bend[k]) for k in (0, 1))
        length = math.hypot(dx, dy) or 1e-6
        return -dy / length, dx / length

    left, right = [], []
    for t, share in ((0, start), (.22, start + (1 - start) * .6), (.5, 1), (.8, .62)):
        (x, y), (nx, ny), half = at(t), normal(t), width * share / 2
        left.append((x + nx * half, y + ny * half))
        right.append((x - nx * half, y - ny * half))
    left[0] += (0,)
    right[0] += (0,)
    part.form(left + [(*tip, 0)] + right[::-1], color, (2, 1), (1.2, 1), thin=.3, foot=.45)


def quality_ground(c, width, quality, height=None, scale=None):
    """The ground inside a quality frame. scale: how thick the frame is, 1 for an icon of 96."""
    height, scale = height or width, scale or width / 96
    color, rank = rgb(QUALITY[quality]), RANK[quality]
    c.save()
    c.scale(scale, scale)
    width, height = width / scale, height / scale
    round_box(c, 4, 4, width - 8, height - 8, 13)
    c.clip()
    base = rgb('#7d86a6') if rank == 0 else color
    top, foot = (blend(base, '#2b3a7a', .30), blend(base, NIGHT, .72)) if rank < 4 else ('#b8652c', '#4a2050')
    c.set_source(gradient_down(4, height - 4, (0, top), (1, foot)))
    c.paint()
    middle_x, middle_y, reach = width / 2, height / 2 - 2, math.hypot(width, height) * .66
    if rank >= 2:  # faint rays
        for i in range(12):
            angle = i * TURN / 12 + .13
            c.new_path()
            c.move_to(middle_x, middle_y)
            for side in (-.1, .1):
                c.line_to(middle_x + reach * math.cos(angle + side), middle_y + reach * math.sin(angle + side))
            c.set_source_rgba(*tint(color, .5), .05 + .02 * rank)
            c.fill()
    halo(c, middle_x - 4, height * .42, width * .54, tint(base, .4), .5)
    c.restore()


def quality_frame(c, width, quality, height=None, scale=None):
    """The five frames: plain, studded, bracketed, jewelled, crowned; told apart by colour and by shape."""
    height, scale = height or width, scale or width / 96
    color, rank = rgb(QUALITY[quality]), RANK[quality]
    c.save()
    c.scale(scale, scale)
    width, height = width / scale, height / scale
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    c.save()
    round_box(c, 7, 7, width - 14, height - 14, 9)
    c.clip()
    for thickness in (18, 12, 6):  # soft shade inside, from above left
        round_box(c, 6, 6, width - 6, height - 6, 10)
        c.set_source_rgba(*NIGHT, .16)
        c.set_line_width(thickness)
        c.stroke()
    c.restore()
    metal = cairo.LinearGradient(0, 0, width, height)
    for offset, tone in ((0, tint(color, .72)), (.28, color), (.55, tint(color, .25)), (1, shade(color, .95))):
        metal.add_color_stop_rgb(offset, *tone)
    c.set_fill_rule(cairo.FILL_RULE_EVEN_ODD)
    for source, outside, inside, outer_radius, inner_radius in (
            (cairo.SolidPattern(*INK), 1, 9.5, 15, 7.5), (metal, 3, 8, 13, 9)):
        c.new_path()
        round_box(c, outside, outside, width - 2 * outside, height - 2 * outside, outer_radius)
        round_box(c, inside, inside, width - 2 * inside, height - 2 * inside, inner_radius)
        c.set_source(source)
        c.fill()
    c.set_fill_rule(cairo.FILL_RULE_WINDING)
    round_box(c, 4, 4, width - 8, height - 8, 12)
    c.set_source_rgba(1, 1, 1, .5)
    c.set_line_width(.8)
    c.stroke()
    _frame_ornament(color, rank, width, height).draw(c)
    if rank == 4:
        for x, y, radius in ((14, 13, 7), (width - 12, 30, 4), (width - 26, height - 8, 4.6)):
            glint(c, x, y, radius)
    c.restore()


def _frame_ornament(color, rank, width, height):
    part = Part()
    fitting = color if rank < 3 else GOLD
    if rank == 1:
        for x in (6, width - 6):
            for y in (6, height - 6):
                part.form(oval(x, y, 3.2), tint(color, .25), (1, 1), (.7, .7), ink=.5)
    if rank >= 2:  # corners: a plate, then a plate with curling ends
        for right in (False, True):
            for below in (False, True):
                reach = (0, 0, 15, 18, 21)[rank]

                def at(x, y, *bulge):
                    return (width - x if right else x, height - y if below else y, *bulge)

                if rank >= 3:
                    for x, y in ((reach + 2.5, 5.6), (5.6, reach + 2.5)):
                        part.form(oval(*at(x, y), 3.6 if rank == 3 else 4.2), fitting, (1, 1), (.7, .7), ink=.5)
                part.form([at(2, 5), at(5, 2), at(reach, 2.4, 0), at(reach, 9, 0), at(13, 9.4, 0), at(9.4, 13, 0),
                           at(9, reach, 0), at(2.4, reach, 0)], fitting, (1.4, 1.4), (.9, .9), ink=.5)
                jewel = (0, 0, rgb('#cfe6ff'), rgb('#c79bff'), RED)[rank]
                part.form(oval(*at(7, 7), 2.5 if rank < 4 else 3), jewel, (.9, .9), (.6, .6), ink=.25)
    x = width / 2
    for y in (5, height - 5)[:max(0, rank - 2)]:  # a jewelled clasp above, then below too
        peak = y - 4.4 if y < x else y - 4
        part.form([(x - 13, y, 0), (x - 7, y - 2.6), (x, peak), (x + 7, y - 2.6), (x + 13, y, 0), (x + 7, y + 3),
                   (x, y + 5),
                   (x - 7, y + 3)], GOLD, (1.3, 1.3), (.9, .9), ink=.5)
        part.form([(x, y - 3, 0), (x + 3.4, y, 0), (x, y + 3, 0), (x - 3.4, y, 0)],
                  rgb('#c79bff') if rank == 3 else RED,
                  (1, .8), (.6, .6), ink=.25)
    return part
