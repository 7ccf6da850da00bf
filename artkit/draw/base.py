"""The hand that draws everything: palette, gradients, path language, soft shadows, lit bodies.

One light stands above left, one ink colour draws every outline. All functions take a Cairo context first; colours
are '#rrggbb' or (r, g, b) from 0 to 1; a "path function" takes a context and appends an outline to its path.
"""
import math
import re

import cairo

INK = '#2a1a24'  # the one outline colour
NIGHT, NIGHT_LIGHT, VIOLET = '#141a3c', '#2b3a7a', '#5a4a9c'
GOLD, AMBER, VERMILION, JADE = '#f5c451', '#e08a2e', '#d8452e', '#3fa37c'
PAPER, WOOD = '#f4e7cc', '#4a2a22'
QUALITY = {'C': '#c4cad6', 'B': '#45b487', 'A': '#4a93e6', 'S': '#9c63dc', 'SS': '#f5b93a'}
PI, TURN = math.pi, 2 * math.pi


# Colours

def rgba(color, alpha=1.0):
    if isinstance(color, str):
        color = color.lstrip('#')
        return tuple(int(color[i:i + 2], 16) / 255 for i in (0, 2, 4)) + (alpha,)
    return tuple(color[:3]) + (alpha if len(color) < 4 or alpha != 1.0 else color[3],)


def mix(first, second, share):
    first, second = rgba(first), rgba(second)
    return tuple(first[i] + (second[i] - first[i]) * share for i in range(3))


def light(color, share):
    return mix(color, '#fff4d8', share)


def dark(color, share):
    return mix(color, '#1a1030', share)


def _with_stops(gradient, stops):
    for offset, color, *alpha in stops:
        gradient.add_color_stop_rgba(offset, *rgba(color, *alpha))
    return gradient


def linear(x0, y0, x1, y1, *stops):
    """A gradient along a line; stops are (offset, colour) or (offset, colour, opacity)."""
    return _with_stops(cairo.LinearGradient(x0, y0, x1, y1), stops)


def radial(x, y, radius, *stops):
    return _with_stops(cairo.RadialGradient(x, y, 0, x, y, radius), stops)


def paint(c, color, alpha=1.0):
    """Sets a colour or a pattern as source."""
    if isinstance(color, cairo.Pattern):
        c.set_source(color)
    else:
        c.set_source_rgba(*rgba(color, alpha))


def filled(c, color, alpha=1.0):
    """Fills the current path."""
    paint(c, color, alpha)
    c.fill()


def outlined(c, color, width, alpha=1.0):
    """Draws the current path as a line."""
    paint(c, color, alpha)
    c.set_line_width(width)
    c.stroke()


# Outlines

def rounded(c, x, y, width, height, radius):
    radius = max(0, min(radius, width / 2, height / 2))
    c.new_sub_path()
    c.arc(x + width - radius, y + radius, radius, -PI / 2, 0)
    c.arc(x + width - radius, y + height - radius, radius, 0, PI / 2)
    c.arc(x + radius, y + height - radius, radius, PI / 2, PI)
    c.arc(x + radius, y + radius, radius, PI, PI * 1.5)
    c.close_path()


def begonia(c, x, y, width, height, radius):
    """A rectangle whose corners are cut by inward quarter circles: the mark of the house."""
    c.new_sub_path()
    c.arc_negative(x + width, y, radius, PI, PI / 2)
    c.arc_negative(x + width, y + height, radius, PI * 1.5, PI)
    c.arc_negative(x, y + height, radius, 0, -PI / 2)
    c.arc_negative(x, y, radius, PI / 2, 0)
    c.close_path()


def star4(c, x, y, radius, waist=.26, turn=0.):
    """The star of the river: four long points with hollow sides."""
    c.new_sub_path()
    for i in range(4):
        here = turn - PI / 2 + i * PI / 2
        between, there = here + PI / 4, here + PI / 2
        if i == 0:
            c.move_to(x + radius * math.cos(here), y + radius * math.sin(here))
        q = radius * waist
        bend_x, bend_y = q * .3 * math.cos(between), q * .3 * math.sin(between)
        c.curve_to(x + q * math.cos(here) * 1.1 + bend_x, y + q * math.sin(here) * 1.1 + bend_y,
                   x + q * math.cos(there) * 1.1 + bend_x, y + q * math.sin(there) * 1.1 + bend_y,
                   x + radius * math.cos(there), y + radius * math.sin(there))
    c.close_path()


def star5(c, x, y, radius, waist=.5):
    """A five-pointed star with rounded points."""
    points = []
    for i in range(10):
        angle, q = -PI / 2 + i * PI / 5, radius if i % 2 == 0 else radius * waist
        points.append((x + q * math.cos(angle), y + q * math.sin(angle)))
    c.new_sub_path()
    for i, (px, py) in enumerate(points):
        (ax, ay), (bx, by) = points[i - 1], points[(i + 1) % 10]
        cut = .28 if i % 2 == 0 else .12
        ax, ay, bx, by = px + (ax - px) * cut, py + (ay - py) * cut, px + (bx - px) * cut, py + (by - py) * cut
        (c.line_to if i else c.move_to)(ax, ay)
        c.curve_to(ax + (px - ax) * .7, ay + (py - ay) * .7, bx + (px - bx) * .7, by + (py - by) * .7, bx, by)
    c.close_path()


def ellipse(c, x, y, radius_x, radius_y):
    c.save()
    c.translate(x, y)
    c.scale(radius_x, radius_y)
    c.new_sub_path()
    c.arc(0, 0, 1, 0, TURN)
    c.close_path()
    c.restore()


_TOKENS = re.compile(r'[A-Za-z]|-?\d*\.?\d+')


def trace(c, description):
    """Appends a path written as text: M L H V C Q Z as in SVG (small letters: relative), O x y r: a circle,
    E x y rx ry: an ellipse."""
    tokens = _TOKENS.findall(description)
    position, command = 0, ''

    def take(count):
        nonlocal position
        position += count
        return [float(token) for token in tokens[position - count:position]]

    while position < len(tokens):
        if tokens[position].isalpha():
            command = tokens[position]
            position += 1
            if command in 'Zz':
                c.close_path()
                continue
        x, y = c.get_current_point() if c.has_current_point() else (0, 0)
        if command == 'M':
            c.move_to(*take(2))
            command = 'L'
        elif command == 'm':
            dx, dy = take(2)
            c.move_to(x + dx, y + dy)
            command = 'l'
        elif command == 'L':
            c.line_to(*take(2))
        elif command == 'l':
            c.rel_line_to(*take(2))
        elif command == 'H':
            c.line_to(take(1)[0], y)
        elif command == 'V':
            c.line_to(x, take(1)[0])
        elif command == 'h':
            c.rel_line_to(take(1)[0], 0)
        elif command == 'v':
            c.rel_line_to(0, take(1)[0])
        elif command == 'C':
            c.curve_to(*take(6))
        elif command == 'c':
            c.rel_curve_to(*take(6))
        elif command in 'Qq':
            bend_x, bend_y, end_x, end_y = take(4)
            if command == 'q':
                bend_x, bend_y, end_x, end_y = bend_x + x, bend_y + y, end_x + x, end_y + y
            c.curve_to(x + (bend_x - x) * 2 / 3, y + (bend_y - y) * 2 / 3,
                       end_x + (bend_x - end_x) * 2 / 3, end_y + (bend_y - end_y) * 2 / 3, end_x, end_y)
        elif command == 'O':
            cx, cy, radius = take(3)
            c.new_sub_path()
            c.arc(cx, cy, radius, 0, TURN)
            c.close_path()
        elif command == 'E':
            ellipse(c, *take(4))
        else:
            raise ValueError(f'path command {command!r}')


def stroke(c, description, color, width=2, alpha=1.0):
    """Draws a traced path as a round line."""
    c.new_path()
    trace(c, description)
    paint(c, color, alpha)
    c.set_line_width(width)
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    c.stroke()


def fill(c, description, color, alpha=1.0):
    """Fills a traced path."""
    c.new_path()
    trace(c, description)
    paint(c, color, alpha)
    c.fill()


# Soft things

def blur(surface, radius, keep_edge=False):
    """Softens a picture: shrinks it by halves, then enlarges it again by halves."""
    extend = cairo.EXTEND_PAD if keep_edge else cairo.EXTEND_NONE

    def scaled(source, width, height, factor):
        result = cairo.ImageSurface(source.get_format(), width, height)
        c = cairo.Context(result)
        c.scale(factor, factor)
        pattern = cairo.SurfacePattern(source)
        pattern.set_filter(cairo.FILTER_BILINEAR)
        pattern.set_extend(extend)
        c.set_source(pattern)
        c.set_operator(cairo.OPERATOR_SOURCE)
        c.paint()
        return result

    left, steps = max(1.0, radius * .9), []
    while left > 1.02:
        factor = min(2.0, left)
        steps.append((factor, surface.get_width(), surface.get_height()))
        border = 0 if keep_edge else 1
        surface = scaled(surface, math.ceil(surface.get_width() / factor) + border,
                         math.ceil(surface.get_height() / factor) + border, 1 / factor)
        left /= factor
    for factor, width, height in reversed(steps):
        surface = scaled(surface, width, height, factor)
    return surface


def soft(c, box, draw, radius=6, alpha=1.0, operator=None):
    """Draws `draw(context)` within box (x, y, width, height), blurred."""
    x, y, width, height = box
    margin = radius * 3 + 2
    matrix = c.get_matrix()
    scale = math.hypot(matrix.xx, matrix.yx) or 1.0
    x0, y0 = math.floor(x - margin), math.floor(y - margin)
    surface = cairo.ImageSurface(cairo.FORMAT_ARGB32, max(1, math.ceil((width + 2 * margin + 1) * scale)),
                                 max(1, math.ceil((height + 2 * margin + 1) * scale)))
    inner_context = cairo.Context(surface)
    inner_context.scale(scale, scale)
    inner_context.translate(-x0, -y0)
    draw(inner_context)
    c.save()
    if operator is not None:
        c.set_operator(operator)
    c.translate(x0, y0)
    c.scale(1 / scale, 1 / scale)
    c.set_source_surface(blur(surface, radius * scale), 0, 0)
    c.paint_with_alpha(alpha)
    c.restore()


def extents(c, path):
    """x0, y0, x1, y1 of a path function."""
    c.save()
    c.new_path()
    path(c)
    box = c.path_extents()
    c.new_path()
    c.restore()
    return box


def shadow(c, path, radius=6, dx=2, dy=5, alpha=.45, color='#0c0820', grow=0):
    """The drop shadow of a path function."""
    x0, y0, x1, y1 = extents(c, path)

    def draw(k):
        k.translate(dx, dy)
        path(k)
        paint(k, color)
        if grow:
            k.set_line_width(grow * 2)
            k.set_line_join(cairo.LINE_JOIN_ROUND)
            k.stroke_preserve()
        k.fill()

    box = (x0 + min(dx, 0) - grow, y0 + min(dy, 0) - grow, x1 - x0 + abs(dx) + 2 * grow, y1 - y0 + abs(dy) + 2 * grow)
    soft(c, box, draw, radius, alpha)


def hollow(c, path, radius=6, dx=2, dy=4, alpha=.4, color='#2a1020'):
    """The shadow that the rim above left throws into a hollow."""
    c.save()
    c.new_path()
    path(c)
    x0, y0, x1, y1 = c.path_extents()
    c.clip()

    def draw(k):
        k.rectangle(x0 - 60, y0 - 60, x1 - x0 + 120, y1 - y0 + 120)
        k.translate(dx, dy)
        path(k)
        k.set_fill_rule(cairo.FILL_RULE_EVEN_ODD)
        paint(k, color)
        k.fill()

    soft(c, (x0 - 4, y0 - 4, x1 - x0 + 8, y1 - y0 + 8), draw, radius, alpha)
    c.restore()


def glow(c, x, y, radius, color, alpha=1.0, flatten=1.0, operator=cairo.OPERATOR_SCREEN):
    """A round light that adds to what lies below it."""
    c.save()
    c.translate(x, y)
    c.scale(1, flatten)
    c.set_operator(operator)
    c.set_source(radial(0, 0, radius, (0, color, alpha), (.22, color, alpha * .62), (.5, color, alpha * .22),
                        (.78, color, alpha * .05), (1, color, 0)))
    c.arc(0, 0, radius, 0, TURN)
    c.fill()
    c.restore()


def body(c, path, color, line=3, bright=.32, shade=.30, rim=.45, core=.18, ink=INK, gradient=None):
    """One lit body: fill from light (above left) to shade, light on the rim, shade on the far rim, outline.

    `path` is a path function or a text for `trace`."""
    if isinstance(path, str):
        description = path

        def path(k):
            trace(k, description)

    c.save()
    c.new_path()
    path(c)
    x0, y0, x1, y1 = c.path_extents()
    width = x1 - x0
    c.set_source(gradient or linear(x0 + width * .2, y0, x0 + width * .7, y1,
                                    (0, light(color, bright)), (.45, color), (1, dark(color, shade))))
    c.fill_preserve()
    outline = c.copy_path()
    c.save()
    c.clip_preserve()
    c.new_path()
    thickness = max(1.2, line * .55)
    crescents = (core, -1.3, -1.5, dark(color, .75), 2.4), (rim, .75, .9, light(color, .8), .7)
    for strength, dx, dy, tone, extra in crescents:
        if strength:
            c.save()
            c.translate(thickness * dx, thickness * dy)
            c.append_path(outline)
            c.restore()
            paint(c, tone, strength)
            c.set_line_width(line + thickness * extra)
            c.stroke()
    c.restore()
    c.new_path()
    c.append_path(outline)
    if line and ink:
        paint(c, ink)
        c.set_line_width(line)
        c.set_line_join(cairo.LINE_JOIN_ROUND)
        c.set_line_cap(cairo.LINE_CAP_ROUND)
        c.stroke()
    c.new_path()
    c.restore()
