"""The skin's register: every piece of the interface, drawn once at its natural size and stretched by nine parts.

`skin_boards`, `skin_keys` and `skin_marks` fill it. Pictures that show a piece use `put`, which stretches just as
the client does.
"""
from dataclasses import dataclass
from functools import lru_cache
from typing import Callable

import cairo


@dataclass(frozen=True)
class Piece:
    """width, height: natural size. slice: left, top, right, bottom margins that keep their size, or None. air: room
    for the shadow on every side, outside of the size. use: what a maker of layouts takes it for."""
    width: int
    height: int
    slice: tuple | None
    air: int
    draw: Callable
    use: str


PIECES = {}


def piece(name, width, height, slice=None, air=0, use=''):
    """Registers the decorated function(context, width, height) as a piece of the skin."""
    def register(draw):
        margins = (slice,) * 4 if isinstance(slice, int) else slice
        PIECES[name] = Piece(width, height, margins, air, draw, use)
        return draw
    return register


@lru_cache(maxsize=None)
def picture(name, scale=1):
    """The piece as it is stored: its natural size with air on every side."""
    it = PIECES[name]
    surface = cairo.ImageSurface(cairo.FORMAT_ARGB32, (it.width + 2 * it.air) * scale,
                                 (it.height + 2 * it.air) * scale)
    c = cairo.Context(surface)
    c.scale(scale, scale)
    c.translate(it.air, it.air)
    it.draw(c, it.width, it.height)
    return surface


def put(c, name, x, y, width=None, height=None, alpha=1.0):
    """Draws a piece into the box x, y, width, height; its shadow lies outside of the box."""
    it = PIECES[name]
    air = it.air
    left, top, right, bottom = it.slice or (0, 0, 0, 0)
    width, height = round(it.width if width is None else width), round(it.height if height is None else height)
    shrink = min(1, width / (left + right), height / (top + bottom)) if it.slice else 1
    c.save()
    c.translate(round(x), round(y))
    if shrink < 1:  # smaller than its corners: they shrink evenly and stay round
        c.scale(shrink, shrink)
        put(c, name, 0, 0, width / shrink, height / shrink, alpha)
        c.restore()
        return
    matrix = c.get_matrix()
    scale = 1 if abs(matrix.xx - 1) < .01 and abs(matrix.yx) < .01 else 2
    surface = picture(name, scale)
    if not it.slice:
        c.scale(width / it.width, height / it.height)
        width, height = it.width, it.height
    if (width, height) == (it.width, it.height):
        c.translate(-air, -air)
        c.scale(1 / scale, 1 / scale)
        c.set_source_surface(surface, 0, 0)
        c.paint_with_alpha(alpha)
        c.restore()
        return
    from_x = 0, left + air, it.width - right + air, it.width + 2 * air
    from_y = 0, top + air, it.height - bottom + air, it.height + 2 * air
    to_x, to_y = (-air, left, width - right, width + air), (-air, top, height - bottom, height + air)
    for row in range(3):
        for column in range(3):
            size = from_x[column + 1] - from_x[column], from_y[row + 1] - from_y[row]
            target = to_x[column + 1] - to_x[column], to_y[row + 1] - to_y[row]
            if min(size + target) <= 0:
                continue
            part = surface.create_for_rectangle(from_x[column] * scale, from_y[row] * scale,
                                                size[0] * scale, size[1] * scale)
            c.save()
            c.set_antialias(cairo.ANTIALIAS_NONE)
            c.rectangle(to_x[column], to_y[row], *target)
            c.clip()
            c.translate(to_x[column], to_y[row])
            c.scale(target[0] / (size[0] * scale), target[1] / (size[1] * scale))
            pattern = cairo.SurfacePattern(part)
            pattern.set_extend(cairo.EXTEND_PAD)
            pattern.set_filter(cairo.FILTER_NEAREST if target == size and scale == 1 else cairo.FILTER_BILINEAR)
            c.set_source(pattern)
            c.paint_with_alpha(alpha)
            c.restore()
    c.restore()
