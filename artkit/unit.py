"""What a family of art is made of: units of work, pictures and sheets of frames."""
from __future__ import annotations

import json
from dataclasses import dataclass
from pathlib import Path
from typing import Callable

import cairo
import numpy

GAP = 2  # pixels between two frames of a sheet, so that no frame bleeds into its neighbour


@dataclass(frozen=True)
class Unit:
    """One piece of work that runs by itself: `function(out, *args)` writes its files below `out`.

    It runs again when its arguments, its module (with all art kit modules that this imports) or one of the
    `inputs` (files, relative to the art kit's folder) changed.
    """
    name: str
    function: Callable
    args: tuple = ()
    inputs: tuple = ()


def picture(width, height):
    """A clear surface of that many pixels."""
    return cairo.ImageSurface(cairo.FORMAT_ARGB32, max(1, round(width)), max(1, round(height)))


def save_png(surface, path):
    """Writes a surface as PNG and makes the folders above it."""
    path = Path(path)
    path.parent.mkdir(parents=True, exist_ok=True)
    surface.write_to_png(str(path))


def pixels(surface):
    """The surface's pixels as rows x columns x (blue, green, red, alpha), sharing its memory."""
    surface.flush()
    rows = numpy.ndarray((surface.get_height(), surface.get_stride() // 4, 4), numpy.uint8, surface.get_data())
    return rows[:, :surface.get_width()]


def visible_box(surface):
    """x, y, width, height of the part that is not clear; one pixel if there is none."""
    alpha = pixels(surface)[:, :, 3]
    rows, columns = numpy.flatnonzero(alpha.any(axis=1)), numpy.flatnonzero(alpha.any(axis=0))
    if not len(rows):
        return 0, 0, 1, 1
    return int(columns[0]), int(rows[0]), int(columns[-1] - columns[0] + 1), int(rows[-1] - rows[0] + 1)


@dataclass
class Frame:
    """A picture on its way into a sheet: which part is kept, and how it may be stretched."""
    name: str
    surface: cairo.ImageSurface
    kept: tuple
    slice: tuple | None
    air: int


class Sheet:
    """Packs many pictures into one texture: NAME.png beside NAME.plist, as FORMATS.md says."""

    def __init__(self, width=2048):
        self.width = width
        self.frames = []

    def add(self, name, surface, slice=None, air=0):
        """Takes a picture in. Clear borders are cut off unless it is stretched by nine parts or has air."""
        whole = (0, 0, surface.get_width(), surface.get_height())
        kept = whole if slice or air else visible_box(surface)
        self.frames.append(Frame(name, surface, kept, tuple(slice) if slice else None, air))

    def write(self, out, name):
        """Writes `out/name.png` and `out/name.plist`; returns the texture's size."""
        places, height = self._places()
        width = max(x + frame.kept[2] + GAP for frame, x, y in places)
        texture = picture(width, height)
        context = cairo.Context(texture)
        context.set_operator(cairo.OPERATOR_SOURCE)
        for frame, x, y in places:
            left, top, kept_width, kept_height = frame.kept
            context.rectangle(x, y, kept_width, kept_height)
            context.set_source_surface(frame.surface, x - left, y - top)
            context.fill()
        save_png(texture, Path(out) / (name + '.png'))
        entries = {frame.name: self._entry(frame, x, y) for frame, x, y in sorted(places, key=lambda p: p[0].name)}
        lines = ',\n'.join(f'  {json.dumps(key)}: {json.dumps(entry)}' for key, entry in entries.items())
        plist = f'{{"texture": {json.dumps(Path(name).name + ".png")},\n "frames": {{\n{lines}}}}}\n'
        (Path(out) / (name + '.plist')).write_text(plist, encoding='utf-8')
        return width, height

    def _places(self):
        """Shelves from top to bottom, the tallest frames first; each goes to the first shelf with room."""
        shelves, places, bottom = [], [], GAP
        for frame in sorted(self.frames, key=lambda f: (-f.kept[3], -f.kept[2], f.name)):
            width, height = frame.kept[2:]
            if width + 2 * GAP > self.width:
                raise ValueError(f'{frame.name} is wider than its sheet')
            shelf = next((s for s in shelves if s['x'] + width + GAP <= self.width), None)
            if shelf is None:
                shelf = {'x': GAP, 'y': bottom}
                shelves.append(shelf)
                bottom += height + GAP
            places.append((frame, shelf['x'], shelf['y']))
            shelf['x'] += width + GAP
        return places, bottom

    @staticmethod
    def _entry(frame, x, y):
        left, top, width, height = frame.kept
        entry = {'rect': [x, y, width, height]}
        whole = [frame.surface.get_width(), frame.surface.get_height()]
        if whole != [width, height]:
            entry['trim'] = [left, top] + whole
        if frame.slice:
            entry['slice'] = list(frame.slice)
        if frame.air:
            entry['air'] = frame.air
        return entry
