"""Armatures: bones with pictures, and movements that turn them. See FORMATS.md for the files."""
from __future__ import annotations

import json
from pathlib import Path

from unit import Sheet


def number(value):
    """A measure as it is written to a file: short, and whole where it is whole."""
    value = round(float(value), 3)
    return int(value) if value == int(value) else value


def tidy(value):
    if isinstance(value, dict):
        return {key: tidy(entry) for key, entry in value.items()}
    if isinstance(value, (list, tuple)):
        return [tidy(entry) for entry in value]
    return number(value) if isinstance(value, float) else value


def key(t, e=None, **changes):
    """One key of a track: at `t` seconds the bone has these changes against its rest pose."""
    return {'t': t, **changes, **({'e': e} if e else {})}


class Armature:
    """One armature on its way to NAME.ExportJson, with its pictures in NAME0.plist and NAME0.png.

    Bones are drawn in the order in which they are added.
    """

    def __init__(self, name, width=512):
        self.name = name
        self.sheet = Sheet(width)
        self.pivots = {}
        self.bones = []
        self.movements = []

    def picture(self, frame, surface, pivot=None):
        """Takes in a picture; `pivot` counts from its lower left corner and is its middle unless given."""
        if frame not in self.pivots:
            self.sheet.add(frame, surface)
            self.pivots[frame] = pivot or (surface.get_width() / 2, surface.get_height() / 2)

    def bone(self, name, *frames, at=(0, 0), parent=None, rot=0, scale=1, show=0, add=False):
        """Adds a bone. Its displays are frames taken in before, armatures ('dir/name') or None: a place left open."""
        bone = {'name': name}
        if parent:
            bone['parent'] = parent
        if at[0] or at[1]:
            bone['at'] = list(at)
        if rot:
            bone['rot'] = rot
        wide, high = scale if isinstance(scale, (tuple, list)) else (scale, scale)
        if wide != 1:
            bone['sx'] = wide
        if high != 1:
            bone['sy'] = high
        bone['displays'] = [self._display(frame) for frame in frames]
        if show:
            bone['show'] = show
        if add:
            bone['add'] = True
        self.bones.append(bone)
        return name

    def _display(self, frame):
        if frame is None:
            return {}
        if frame in self.pivots:
            return {'frame': frame, 'pivot': list(self.pivots[frame])}
        return {'armature': frame}

    def movement(self, name, seconds, loop=False, tracks=None, events=()):
        """Adds a movement: `tracks` maps bones to keys, `events` are (second, text) or (second, text, bone)."""
        movement = {'name': name, 'seconds': seconds, 'loop': loop}
        if tracks:
            movement['tracks'] = {bone: sorted(keys, key=lambda k: k['t']) for bone, keys in tracks.items() if keys}
        if events:
            movement['events'] = [
                {'t': event[0], 'bone': event[2] if len(event) > 2 else self.bones[0]['name'], 'text': event[1]}
                for event in events]
        self.movements.append(movement)

    def write(self, out, folder):
        """Writes the armature and, if it has pictures, their sheet."""
        place = Path(out) / folder
        place.mkdir(parents=True, exist_ok=True)
        bones = ',\n'.join('  ' + json.dumps(tidy(bone), ensure_ascii=False) for bone in self.bones)
        movements = ',\n'.join('  ' + json.dumps(tidy(each), ensure_ascii=False) for each in self.movements)
        text = f'{{"name": "{self.name}",\n "bones": [\n{bones}],\n "movements": [\n{movements}]}}\n'
        (place / (self.name + '.ExportJson')).write_text(text, encoding='utf-8')
        if self.pivots:
            self.sheet.write(out, f'{folder}/{self.name}0')
