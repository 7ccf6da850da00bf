#!/usr/bin/env python3
"""Draws armatures as the game would pose them, so that people can look at movements.

	preview.py RES dir/name [-m MOVEMENT] [-n FRAMES] [-s SCALE] [-p BONE=dir/name] [-o FILE]

writes a strip of frames of one movement (all movements below each other without -m).
"""
from __future__ import annotations

import argparse
import json
import math
from functools import lru_cache
from pathlib import Path

import cairo
import numpy
from PIL import Image

from unit import picture, pixels, save_png

REST = {'x': 0, 'y': 0, 'r': 0, 'sx': 1, 'sy': 1, 'a': 255, 'c': (255, 255, 255)}
EASE = {
    'line': lambda t: t,
    'soft': lambda t: t * t * (3 - 2 * t),
    'in': lambda t: t * t,
    'out': lambda t: t * (2 - t),
    'back': lambda t: 1 + 2.70158 * (t - 1) ** 3 + 1.70158 * (t - 1) ** 2,
    'step': lambda t: 0 if t < 1 else 1,
}


def picture_of(path):
    """A PNG or JPEG picture, whatever its ending."""
    if path.read_bytes()[:4] == b'\x89PNG':
        return cairo.ImageSurface.create_from_png(str(path))
    image = Image.open(path).convert('RGBA')
    surface = picture(*image.size)
    pixels(surface)[:] = numpy.asarray(image)[:, :, (2, 1, 0, 3)]
    surface.mark_dirty()
    return surface


@lru_cache(None)
def load(res, name):
    """An armature and its frames: frame name -> (surface, whole size, offset of the kept part)."""
    armature = json.loads((Path(res) / (name + '.ExportJson')).read_text(encoding='utf-8'))
    frames = {}
    sheet = Path(res) / (name + '0.plist')
    if sheet.exists():
        listed = json.loads(sheet.read_text(encoding='utf-8'))
        texture = picture_of(sheet.parent / listed['texture'])
        for frame, entry in listed['frames'].items():
            x, y, width, height = entry['rect']
            left, top, whole_width, whole_height = entry.get('trim', (0, 0, width, height))
            part = texture.create_for_rectangle(x, y, width, height)
            frames[frame] = part, (whole_width, whole_height), (left, top), (width, height)
    return armature, frames


def state(keys, t):
    """What a track says at `t` seconds."""
    def full(entry):
        values = dict(REST)
        values.update({name: entry[name] for name in REST if name in entry})
        if 's' in entry:
            values['sx'] = values['sy'] = entry['s']
        return values
    display = None
    for entry in keys:
        if entry['t'] <= t + 1e-6 and 'd' in entry:
            display = entry['d']
    after = next((index for index, entry in enumerate(keys) if entry['t'] > t), len(keys))
    if after == 0:
        return full(keys[0]), display
    if after == len(keys):
        return full(keys[-1]), display
    first, last = keys[after - 1], keys[after]
    part = EASE[last.get('e', 'line')]((t - first['t']) / (last['t'] - first['t']))
    a, b = full(first), full(last)
    mixed = {name: a[name] + (b[name] - a[name]) * part for name in REST if name != 'c'}
    mixed['c'] = tuple(p + (q - p) * part for p, q in zip(a['c'], b['c']))
    return mixed, display


def draw(context, res, name, movement, t, places=None):
    """Draws an armature with its origin at 0, 0; `places` puts armatures on bones that were left open."""
    armature, frames = load(res, name)
    bones = {bone['name']: bone for bone in armature['bones']}
    tracks = {}
    if armature['movements']:
        chosen = next((m for i, m in enumerate(armature['movements']) if movement in (i, m['name'])), None)
        tracks = (chosen or armature['movements'][0]).get('tracks', {})
    now = {bone: state(tracks[bone], t) if bone in tracks else (REST, None) for bone in bones}

    def enter(bone):
        if bone.get('parent'):
            enter(bones[bone['parent']])
        change, _ = now[bone['name']]
        x, y = bone.get('at', (0, 0))
        context.translate(x + change['x'], -y - change['y'])
        context.rotate(math.radians(bone.get('rot', 0) + change['r']))
        wide, high = bone.get('sx', 1) * change['sx'], bone.get('sy', 1) * change['sy']
        context.scale(wide if abs(wide) > 1e-3 else 1e-3, high if abs(high) > 1e-3 else 1e-3)

    for bone in armature['bones']:
        change, shown = now[bone['name']]
        shown = bone.get('show', 0) if shown is None else shown
        if not 0 <= shown < max(1, len(bone['displays'])) or change['a'] <= 0:
            continue
        display = bone['displays'][shown] if bone['displays'] else {}
        guest = (places or {}).get(bone['name']) or display.get('armature')
        context.save()
        enter(bone)
        if guest:
            draw(context, res, guest, 0, t)
        elif display.get('frame') in frames:
            paint(context, frames[display['frame']], display['pivot'], change, bone.get('add'))
        context.restore()


def paint(context, frame, pivot, change, add):
    surface, (_, whole_height), (left, top), (width, height) = frame
    context.translate(-pivot[0] + left, pivot[1] - whole_height + top)
    if add:
        context.set_operator(cairo.OPERATOR_ADD)
    if tuple(change['c']) != (255, 255, 255):
        tinted = picture(width, height)
        brush = cairo.Context(tinted)
        brush.set_source_surface(surface)
        brush.paint()
        brush.set_operator(cairo.OPERATOR_MULTIPLY)
        brush.set_source_rgb(*(value / 255 for value in change['c']))
        brush.rectangle(0, 0, width, height)
        brush.fill()
        brush.set_operator(cairo.OPERATOR_DEST_IN)
        brush.set_source_surface(surface)
        brush.paint()
        surface = tinted
    context.set_source_surface(surface)
    context.paint_with_alpha(min(1, change['a'] / 255))


def strip(res, name, movements=None, count=8, scale=0.5, box=(-200, -60, 400, 460), places=None):
    """Frames of movements side by side; `box` is what each frame shows: left, bottom, width, height in points."""
    armature, _ = load(res, name)
    rows = [m for i, m in enumerate(armature['movements']) if movements is None or m['name'] in movements
            or i in movements]
    left, bottom, width, height = box
    sheet = picture(width * scale * count, height * scale * len(rows))
    context = cairo.Context(sheet)
    context.set_source_rgb(0.17, 0.19, 0.36)
    context.paint()
    for row, movement in enumerate(rows):
        last = count if movement['loop'] else count - 1
        for column in range(count):
            context.save()
            context.scale(scale, scale)
            context.translate(column * width, row * height)
            context.rectangle(0, 0, width - 2, height - 2)
            context.clip()
            context.translate(-left, bottom + height)
            draw(context, res, name, movement['name'], movement['seconds'] * column / max(1, last), places)
            context.restore()
    return sheet


def main():
    reader = argparse.ArgumentParser(description=__doc__.splitlines()[0])
    reader.add_argument('res')
    reader.add_argument('armature')
    reader.add_argument('-m', '--movement', action='append')
    reader.add_argument('-n', '--frames', type=int, default=8)
    reader.add_argument('-s', '--scale', type=float, default=0.5)
    reader.add_argument('-b', '--box', type=lambda text: tuple(map(float, text.split(','))),
                        default=(-200, -60, 400, 460))
    reader.add_argument('-p', '--put', action='append', default=[], help='BONE=dir/name')
    reader.add_argument('-o', '--output', default='preview.png')
    chosen = reader.parse_args()
    movements = [int(m) if m.isdigit() else m for m in chosen.movement] if chosen.movement else None
    places = dict(entry.split('=') for entry in chosen.put)
    save_png(strip(chosen.res, chosen.armature, movements, chosen.frames, chosen.scale, chosen.box, places),
             chosen.output)


if __name__ == '__main__':
    main()
