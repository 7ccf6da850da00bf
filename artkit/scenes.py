"""Choreography: what happens when in an effect. A scene is one movement; its helpers put pictures on bones of their
own, which are there only while they are needed.

Measures are points round the armature's origin, y upwards; turns are clockwise; times are seconds.
"""
from __future__ import annotations

import math
from random import Random

from draw import sparks
from rig import Armature, key

# Drawn by adding light.
SHINING = {'glow', 'flare', 'ring', 'rays', 'streak', 'spark', 'slash', 'pillar', 'bolt1', 'bolt2', 'bolt3', 'ball',
           'seal', 'whirl', 'vortex', 'twinkle'}


class Effect(Armature):
    """An armature made of sprites; each hue of a sprite becomes one frame of its sheet.

    `sound` is heard in every scene that hits or plays once, just before the first hit.
    """

    def __init__(self, name, width=1024, sound=None):
        super().__init__(name, width)
        self.sound = sound
        self.names = {value: name.lower() for name, value in vars(sparks).items() if isinstance(value, sparks.Hue)}
        self.bone('all', None, show=-1)

    def sprite(self, name, hue):
        frame = f'{name}_{self.names[hue]}.png'
        if frame not in self.pivots:
            self.picture(frame, *sparks.sprite(name, hue))
        return frame

    def scene(self, name, seconds, loop=False):
        return Scene(self, name, seconds, loop)


class Scene:
    """One movement of an effect. Use it in a `with` block: it is finished at the block's end."""

    def __init__(self, effect, name, seconds, loop):
        self.effect, self.name, self.seconds, self.loop = effect, name, seconds, loop
        self.tracks, self.events = {}, []
        self.chance = Random(f'{effect.name}/{name}')

    def __enter__(self):
        return self

    def __exit__(self, kind, *_):
        if kind is None:
            if self.effect.sound and (self.events or not self.loop):
                first = min((event[0] for event in self.events), default=.06)
                self.sound(max(.01, first - .05), self.effect.sound)
            self.effect.movement(self.name, self.seconds, self.loop, self.tracks, self.events)

    def hit(self, *times):
        """The moments at which the blows land."""
        self.events += [(time, 'attevent') for time in times]

    def event(self, time, text):
        self.events.append((time, text))

    def sound(self, time, file):
        if not any(bone['name'] == 'soundevent' for bone in self.effect.bones):
            self.effect.bone('soundevent', None, show=-1)
        self.events.append((time, file, 'soundevent'))

    def put(self, sprite, hue, keys, at=(0, 0), rot=0, size=1, add=None, parent=None):
        """A sprite with its own keys, shown from its first key to its last one."""
        number = len(self.effect.bones)
        name = f'{sprite}{number}'
        begin, end = keys[0]['t'], keys[-1]['t']
        keys[0] = {**keys[0], 'd': 0}
        if end < self.seconds - 1e-6:
            keys = keys[:-1] + [{**keys[-1], 'd': -1}]
        if begin > 0 and self.loop:
            keys = [{**keys[0], 't': 0, 'd': -1}] + keys
        self.effect.bone(name, self.effect.sprite(sprite, hue), at=at, parent=parent, rot=rot, scale=size, show=-1,
                         add=sprite in SHINING if add is None else add)
        self.tracks[name] = keys
        return name

    # Single things

    def pop(self, sprite, hue, t, life, x=0, y=0, size=1, start=.3, grow=.35, end=1.15, rot=0, spin=0, alpha=255,
            add=None, drift=(0, 0)):
        """Springs up, stands a moment and fades."""
        swell = t + life * grow
        return self.put(sprite, hue,
                        [key(t, s=start, a=alpha * .4),
                         key(swell, 'out', s=1, a=alpha, r=spin * grow, x=drift[0] * grow, y=drift[1] * grow),
                         key(t + life * .6, s=1 + (end - 1) * .4, a=alpha * .9, r=spin * .6, x=drift[0] * .6,
                             y=drift[1] * .6), key(t + life, 'in', s=end, a=0, r=spin, x=drift[0], y=drift[1])], (x, y),
                        rot, size, add)

    def flash(self, hue, t, x=0, y=0, size=4, life=.3, alpha=225):
        """A round light that dies down."""
        self.put('glow', hue, [key(t, s=.5, a=alpha * .6), key(t + life * .18, 'out', s=1, a=alpha),
                               key(t + life * .55, s=.92, a=alpha * .4), key(t + life, s=.7, a=0)], (x, y), 0, size)

    def strike(self, hue, t, x=0, y=0, size=1, star='flare'):
        """The light of a blow: flash, star, ring."""
        turn = self.chance.uniform(-25, 25)
        self.flash(hue, t, x, y, 4 * size, .3)
        self.put(star, hue, [key(t, s=.3, r=-14), key(t + .05, 'out', s=1.15, r=0), key(t + .14, s=.95, r=5),
                             key(t + .26, 'in', s=.15, r=16, a=120)], (x, y), turn, 1.3 * size, False)
        self.put('ring', hue, [key(t + .02, s=.3, a=200), key(t + .12, 'out', s=.9, a=150),
                               key(t + .26, 'out', s=1.2, a=0)], (x, y), 0, 1.1 * size)

    def slash(self, hue, t, x=0, y=0, turn=0, size=1, life=.26, flat=1):
        """A crescent that is drawn across in a moment."""
        self.put('slash', hue, [key(t, sx=.25, sy=.5, a=150, r=-34), key(t + life * .32, 'out', sx=1, sy=1, r=0),
                                key(t + life * .55, sx=1.04, sy=.9, r=5),
                                key(t + life, 'in', sx=1.16, sy=.3, a=0, r=9)], (x, y), turn, (size, size * flat))

    def line(self, hue, t, x=0, y=0, turn=0, size=1, life=.22, travel=60):
        """A straight cut or thrust along its turn."""
        dx, dy = math.cos(math.radians(turn)) * travel, -math.sin(math.radians(turn)) * travel
        self.put('streak', hue, [key(t, sx=.1, sy=1.3, x=-dx, y=-dy), key(t + life * .3, 'out', sx=1, sy=1),
                                 key(t + life, 'in', sx=1.2, sy=.1, a=0, x=dx, y=dy)], (x, y), turn, size)

    def bolt(self, hue, t, x=0, y=0, size=1, life=.3):
        """Lightning: two flickers of different branches, and light where it strikes."""
        first, second = self.chance.sample((1, 2, 3), 2)
        flip = self.chance.choice((-1, 1))
        self.put(f'bolt{first}', hue, [key(t), key(t + life * .3, a=255), key(t + life * .42, a=0)], (x, y), 0,
                 (size * flip, size))
        self.put(f'bolt{second}', hue, [key(t + life * .42), key(t + life * .6, a=255), key(t + life, 'in', a=0)],
                 (x, y), 0, (size, size))
        self.flash(hue, t, x, y, 3.6 * size, life * 1.2)
        self.scatter('spark', hue, t + .02, 7, x, y, 30 * size, 90 * size, life * 1.2, size)

    def seal(self, hue, t, life, x=0, y=0, size=1, spin=90, flat=1):
        """A circle of signs that opens, turns and goes out; a `flat` one lies on the ground."""
        ground = self.effect.bone(f'ground{len(self.effect.bones)}', at=(x, y), scale=(1, flat)) if flat != 1 else None
        self.put('seal', hue, [key(t, s=.2, a=0, r=-60), key(t + life * .25, 'out', s=1, r=0),
                               key(t + life * .75, s=1, r=spin * .6), key(t + life, 'in', s=1.25, a=0, r=spin)],
                 (0, 0) if ground else (x, y), 0, size, parent=ground)

    def pillar(self, hue, t, life, x=0, y=0, size=1, wide=1):
        self.put('pillar', hue, [key(t, sx=.1, sy=.7, a=120), key(t + life * .2, 'out', sx=1.1, sy=1),
                                 key(t + life * .65, sx=.85, sy=1.04), key(t + life, 'in', sx=.05, sy=1.1, a=0)],
                 (x, y), 0, (size * wide, size))
        self.flash(hue, t, x, y, 4 * size * wide, life)

    # Many things

    def scatter(self, sprite, hue, t, count, x=0, y=0, near=20, far=120, life=.5, size=1, spin=0, fall=0, along=True,
                arc=(0, 360), spread=0):
        """Pieces that fly apart; `along` turns them the way they fly, `fall` pulls them down."""
        for index in range(count):
            angle = arc[0] + (arc[1] - arc[0]) * (index + self.chance.uniform(.1, .9)) / count
            dx, dy = math.cos(math.radians(angle)), math.sin(math.radians(angle))
            reach = self.chance.uniform(.65, 1) * far
            begin = t + self.chance.uniform(0, spread)
            lasts = life * self.chance.uniform(.75, 1)
            small = size * self.chance.uniform(.7, 1.15)
            turn = spin * self.chance.uniform(-1, 1)
            self.put(sprite, hue,
                     [key(begin, s=.6),
                      key(begin + lasts * .5, 'out', x=dx * reach * .75, y=dy * reach * .75 - fall * .25, r=turn * .5),
                      key(begin + lasts, x=dx * (near + reach), y=dy * (near + reach) - fall, r=turn, s=.4, a=0)],
                     (x + dx * near, y + dy * near), -angle if along else self.chance.uniform(0, 360) if spin else 0,
                     small)

    def rise(self, sprite, hue, t, count, x=0, y=0, wide=80, high=150, life=.7, size=1, sway=10, spread=.4, spin=0,
             straight=False):
        """Pieces that float up (down, if `high` is negative)."""
        for index in range(count):
            across = wide * (2 * (index + .5) / count - 1) + self.chance.uniform(-8, 8)
            begin = t + spread * ((index * .618) % 1)
            lasts, side = life * self.chance.uniform(.8, 1), self.chance.choice((-1, 1)) * sway
            turn = spin * self.chance.uniform(-1, 1)
            self.put(sprite, hue,
                     [key(begin, s=.3, a=0),
                      key(begin + lasts * .25, 'out', s=1, x=side * .6, y=high * .25, r=turn * .25),
                      key(begin + lasts * .65, x=-side * .6, y=high * .65, r=turn * .65),
                      key(begin + lasts, 'in', x=side * .3, y=high, r=turn, s=.5, a=0)],
                     (x + across, y + self.chance.uniform(-12, 12)), 0 if straight else self.chance.uniform(-14, 14),
                     size * self.chance.uniform(.75, 1.15))

    def fire(self, hue, t, life, x=0, y=0, wide=60, count=6, size=1):
        """Flames that lick up from a line."""
        for index in range(count):
            across = wide * (2 * (index + .5) / count - 1)
            begin = t + self.chance.uniform(0, life * .25)
            lasts = life * self.chance.uniform(.65, .75)
            tall = size * self.chance.uniform(.75, 1.2) * (1.15 - .35 * abs(across) / max(1, wide))
            keys = [key(begin, sx=.5, sy=.1)]
            for step in range(1, 5):
                keys.append(key(begin + lasts * step * .2, 'soft', sx=(1, .86)[step % 2], sy=(.9, 1.12)[step % 2],
                                r=(-5, 5)[(step + index) % 2]))
            keys.append(key(begin + lasts, 'in', sx=.3, sy=.6, y=46 * size, a=0))
            self.put(f'flame{index % 3 + 1}', hue, keys, (x + across, y + self.chance.uniform(-5, 5)), 0, tall)

    def smoke(self, hue, t, count, x=0, y=0, reach=60, life=.7, size=1, up=26):
        """Round clouds that roll outwards."""
        for index in range(count):
            angle = 360 * (index + self.chance.uniform(.2, .8)) / count
            dx, dy = math.cos(math.radians(angle)) * reach, math.sin(math.radians(angle)) * reach * .7
            self.put('puff', hue,
                     [key(t, s=.3, a=230), key(t + life * .4, 'out', s=1, x=dx * .8, y=dy * .8 + up * .3, r=20),
                      key(t + life, s=1.25, x=dx, y=dy + up, a=0, r=40)], (x, y), self.chance.uniform(0, 360),
                     size * self.chance.uniform(.7, 1.1))

    def explode(self, t, x=0, y=0, size=1, hue=sparks.FIRE, smoke=sparks.SMOKE):
        """Flash, ball of fire, sparks and smoke."""
        self.flash(hue, t, x, y, 6 * size, .3)
        self.smoke(smoke, t + .1, 6, x, y, 78 * size, .6, size)
        self.put('boom', hue, [key(t, s=.2), key(t + .1, 'out', s=1, r=8), key(t + .24, s=1.1, r=14),
                               key(t + .4, 'in', s=1.2, a=0, r=18)], (x, y), self.chance.uniform(0, 360), size)
        self.pop('ring', hue, t + .03, .36, x, y, 1.5 * size, .3, .5, 1.3)
        self.scatter('spark', hue, t + .04, 10, x, y, 40 * size, 120 * size, .45, 1.2 * size)

    def drop(self, sprite, hue, t, fall, x=0, y=0, size=1, lean=0, high=420):
        """Falls from above and is at its place after `fall` seconds."""
        dx = math.tan(math.radians(lean)) * high
        self.put(sprite, hue, [key(t, x=dx, y=high, a=200), key(t + fall, 'in')], (x, y), lean, size)

    def orbit(self, sprite, hue, t, life, count, radius, x=0, y=0, size=1, turns=1, flat=1, outward=True, aim=0,
              out=1.4):
        """Things in a ring that turns, and flies apart at the end."""
        steps = max(6, int(life * 12))
        for index in range(count):
            keys = []
            for step in range(steps + 1):
                part = step / steps
                angle = 360 * (index / count + turns * part)
                reach = radius * (min(1, part * 5) if outward else 1) * (1 + max(0, part - .8) * 5 * (out - 1))
                keys.append(key(t + life * part, x=math.sin(math.radians(angle)) * reach,
                                y=math.cos(math.radians(angle)) * reach * flat, r=angle + aim if flat == 1 else 0,
                                a=255 * min(1, part * 6, (1 - part) * 6)))
            self.put(sprite, hue, keys, (x, y), 0, size)

    # Things without an end

    def cycle(self, sprite, hue, path, phase=0, steps=8, at=(0, 0), rot=0, size=1, add=None):
        """Repeats for ever: `path(part)` gives the changes at each part (0 to 1) of a life that takes one pass.
        A path that doesn't come back to its beginning must be invisible at both ends."""
        times = sorted({step / steps for step in range(steps + 1)} | {(1 - phase) % 1})
        keys = []
        for time in times:
            part = (time + phase) % 1
            if phase and abs(time - (1 - phase)) < 1e-9:
                keys += [key((time - .0005) * self.seconds, **path(1)), key(time * self.seconds, **path(0))]
            elif time == 1 and not phase:
                keys.append(key(self.seconds, **path(1)))
            else:
                keys.append(key(time * self.seconds, **path(part)))
        return self.put(sprite, hue, keys, at, rot, size, add)

    def stream(self, sprite, hue, count, path, steps=8, at=(0, 0), rot=0, size=1, add=None):
        """Several of the same, one after the other, for ever; `path(part, index)`."""
        for index in range(count):
            self.cycle(sprite, hue, lambda part, index=index: path(part, index), index / count, steps, at, rot, size,
                       add)


def bump(part, rise=.2, fall=.3):
    """From 0 up to 1 and back to 0 over a life."""
    return max(0., min(1., part / rise, (1 - part) / fall))
