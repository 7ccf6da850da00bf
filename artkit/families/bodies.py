"""The bodies of all cards: figures that breathe, blink, greet, strike, flinch, walk and fall."""
from __future__ import annotations

import cairo
import numpy

import cast
from draw import figures
from draw.figures_forms import QUALITY, Chance, halo, rgb, set_outline, star, tint
from draw.figures_limbs import LEGS
from draw.sparks import FIRE, sprite
from draw.sparks import GOLD as GILT
from rig import Armature, key
from unit import Unit, picture, pixels

SCALE = 1.2  # pixels for each unit of a figure: a grown-up stands 300 points high
OUTLINE = 2.4
LEFT, TOP, WIDTH, HEIGHT = -165, -335, 330, 370  # the field in which every part is drawn, in units
MOODS = ('out', 'glad', 'shout', 'hurt')  # displays 0 to 3 of the bone "face"; "out" has the eyes closed
BLINK, GLAD, SHOUT, HURT = range(4)
HANGING = ('lantern', 'gourd', 'basket', 'parcel')  # held things that swing by themselves


def units():
    return [Unit(f'bodies/{body}', draw_body, (body,), cast.FILES) for body in cast.bodies()]


def draw_body(out, body):
    card, changes = cast.bodies()[body]
    who = cast.person(card, changes)
    figure = Figure(body, who, awakened=body.endswith('_z'))
    figure.idle('idle')
    figure.pose()
    figure.strike()
    figure.hurt()
    figure.walk()
    figure.fall()
    figure.armature.write(out, 'cards')


class Figure:
    """Turns a person into an armature: one bone for each part, and the movements that are asked for."""

    def __init__(self, name, who, awakened=False, size=1.0):
        self.who = who
        self.awakened = awakened
        self.scale = SCALE * size * who['scale'] * (1.08 if awakened else 1)
        self.armature = Armature(name)
        self.rank = who['rank']
        self.chance = Chance(who['seed'], 'moves')
        self.pivots, self.turns = figures.joints(who)
        self.parents = {name: parent for name, parent, _ in figures.PARTS}
        self.parts = set()
        self.lamps, self.sparks, self.flames = [], [], []
        set_outline(OUTLINE / min(1, size + .2))
        self._build()

    # Pictures and bones

    def _canvas(self, shrink=1.0):
        surface = picture(WIDTH * self.scale * shrink, HEIGHT * self.scale * shrink)
        context = cairo.Context(surface)
        context.scale(self.scale * shrink, self.scale * shrink)
        context.translate(-LEFT, -TOP)
        return surface, context

    def _pivot(self, x, y, shrink=1.0):
        """A point of the figure, counted from the lower left corner of the field."""
        return ((x - LEFT) * self.scale * shrink, (TOP + HEIGHT - y) * self.scale * shrink)

    def _place(self, pivot, parent):
        x, y = self.pivots[parent] if parent in self.pivots else (0, 0)
        return ((pivot[0] - x) * self.scale, (y - pivot[1]) * self.scale)

    def _build(self):
        self._soft_picture('shadow', (0, 0), self._shadow, 0.3)
        self.armature.bone('shadow', 'shadow.png', scale=1 / 0.3)
        self.armature.bone('figure')
        if self.rank >= 2:
            self._soft_picture('halo', (0, -130), self._glow, 0.16)
            self.armature.bone('halo', 'halo.png', at=self._place((0, -130), None), parent='figure', scale=1 / 0.16)
        if self.awakened:
            self._aura()
        if self.rank >= 4:
            surface, context = self._canvas()
            figures.star_ring(context)
            self.armature.picture('ring.png', surface, self._pivot(0, -176))
            self.armature.bone('ring', 'ring.png', at=self._place((0, -176), None), parent='figure')
        for name, _, _ in figures.PARTS:
            if name in ('halo', 'charms'):
                continue
            self._part(name)
            if name == 'head':
                self._faces()
        self._charms()

    def _soft_picture(self, name, pivot, draw, shrink):
        """A soft light or shadow: small in its sheet, drawn large."""
        surface, context = self._canvas(shrink)
        draw(context)
        self.armature.picture(name + '.png', surface, self._pivot(*pivot, shrink))

    @staticmethod
    def _shadow(context):
        context.scale(1, 0.2)
        halo(context, 2, 0, 62, rgb('#0a0c24'), 0.8)

    def _glow(self, context):
        radius, strength = (0, 0, 120, 140, 160)[self.rank], (0, 0, 0.26, 0.36, 0.42)[self.rank]
        halo(context, 0, -130, radius, QUALITY[self.who['quality']], strength)

    def _aura(self):
        """Warm light and flames that rise behind an awakened figure."""
        self.armature.picture('light.png', *sprite('glow', FIRE))
        self.armature.bone('aura', 'light.png', at=self._place((0, -110), None), parent='figure', scale=(4.6, 6.2),
                           add=True)
        for index in range(8):
            x = -66.5 + 19 * index
            frame = f'flame{index % 3 + 1}'
            self.armature.picture(frame + '.png', *sprite(frame, FIRE if index % 2 else GILT))
            size = (1.5 - abs(x) * 0.007) * self.chance.uniform(0.9, 1.2) * self.scale
            self.flames.append(self.armature.bone(f'aura{index + 1}', frame + '.png',
                                                  at=self._place((x, -abs(x) * 0.25), None), parent='figure',
                                                  scale=size))

    def _part(self, name):
        surface, context = self._canvas()
        figures.draw_part(context, self.who, name)
        if not pixels(surface).any():
            return
        pivot = self.pivots[name]
        parent = self.parents[name]
        self.armature.picture(name + '.png', surface, self._pivot(*pivot))
        bone_parent = 'figure' if parent == 'root' else parent
        self.armature.bone(name, name + '.png', at=self._place(pivot, parent), parent=bone_parent, rot=self.turns[name])
        self.parts.add(name)

    def _faces(self):
        """The other faces, as patches over the head: only what changes, with soft edges."""
        calm = self._head('calm')
        names = []
        for mood in MOODS:
            surface = self._head(mood)
            face = pixels(surface)
            changed = (face != pixels(calm)).any(axis=2).astype(numpy.float32)
            face[:] = (face * soften(changed)[:, :, None]).astype(numpy.uint8)
            surface.mark_dirty()
            names.append(mood + '.png')
            self.armature.picture(names[-1], surface, self._pivot(*self.pivots['head']))
        self.armature.bone('face', *names, parent='head', show=-1)

    def _head(self, mood):
        surface, context = self._canvas()
        figures.draw_part(context, self.who, 'head', mood)
        return surface

    def _charms(self):
        """Star lamps and sparks that float about the better ranks."""
        lamps, sparks = figures.charm_places(self.who)
        if lamps:
            surface, context = self._canvas()
            figures.star_lamp(context, self.who, 0, -130)
            self.armature.picture('lamp.png', surface, self._pivot(0, -130))
        for index, spot in enumerate(lamps):
            self.lamps.append(self.armature.bone(f'lamp{index + 1}', 'lamp.png', at=self._place(spot, None),
                                                 parent='figure'))
        if sparks:
            surface, context = self._canvas()
            star(context, 0, -130, 6, tint(QUALITY[self.who['quality']], 0.6), 0.95)
            self.armature.picture('spark.png', surface, self._pivot(0, -130))
        for index, (x, y, size) in enumerate(sparks):
            self.sparks.append(self.armature.bone(f'spark{index + 1}', 'spark.png', at=self._place((x, y), None),
                                                  parent='figure', scale=size / 6))

    # Movements

    def _keep(self, tracks):
        """Leaves out the bones that this figure doesn't have."""
        known = {bone['name'] for bone in self.armature.bones}
        return {bone: keys for bone, keys in tracks.items() if bone in known}

    def _breath(self, start, seconds, breaths, blinks=True):
        """Tracks of quiet standing from `start` on: the same at the end as at the beginning."""
        tracks = {}
        step = seconds / breaths
        lag = step * 0.12

        def sway(bone, delay, **high):
            low = {name: 1 if name in ('sx', 'sy', 's') else 0 for name in high}
            keys = [key(start, **low)]
            for index in range(breaths):
                begin = start + index * step + delay
                if delay:
                    keys.append(key(begin, 'soft', **low))
                keys += [key(begin + step / 2, 'soft', **high), key(min(begin + step, start + seconds), 'soft', **low)]
            tracks[bone] = keys
        sway('body', 0, sy=1.016, sx=0.994)
        sway('head', 0, r=0.9, y=0.6)
        sway('hair_back', lag, r=-1.3)
        sway('hair_front', lag, r=-0.35)
        sway('cloak', lag, r=1.4, sx=1.02)
        sway('arm_near', 0, r=1.6)
        sway('arm_far', 0, r=-1.6)
        for side in ('near', 'far'):
            thing = self.who['held'][-1 if side == 'near' else 1]
            sway('held_' + side, lag, r=5 if thing in HANGING else -1.2)
        sway('halo', 0, s=1.05, a=215)
        sway('aura', 0, s=1.06, a=190)
        tracks['ring'] = [key(start, r=0), key(start + seconds, r=90 * breaths)]
        for index, flame in enumerate(self.flames):
            licks = 4 * breaths
            tracks[flame] = [key(start + seconds * lick / licks, 'soft', sy=(0.86, 1.12)[(lick + index) % 2],
                                 r=(-4, 4)[(lick + index // 2) % 2], a=190) for lick in range(licks + 1)]
        for index, lamp in enumerate(self.lamps):
            sway(lamp, 0, y=(7, -8, 6)[index], r=(3, -3, 2)[index])
        for index, spark in enumerate(self.sparks):
            dark = start + seconds * ((index * 0.37 + 0.1) % 0.8)
            tracks[spark] = [key(start), key(dark, 'soft', a=255), key(dark + 0.3, 'soft', a=0, s=0.3),
                             key(min(dark + 0.7, start + seconds), 'soft', a=255, s=1), key(start + seconds)]
        if blinks:
            tracks['face'] = [key(start, d=-1)]
            for index in range(breaths):
                shut = start + index * step + step * self.chance.uniform(0.25, 0.8)
                tracks['face'] += [key(shut, d=BLINK), key(shut + 0.11, d=-1)]
        return tracks

    def idle(self, name='idle'):
        """Stands, breathes and blinks."""
        seconds = round(self.chance.uniform(2.6, 3.3), 2)
        self.armature.movement(name, seconds, True, self._keep(self._breath(0, seconds, 1)))

    def _turns_to(self, pose):
        """What every part turns by between standing and a pose."""
        _, turns = figures.joints(self.who, pose)
        return {name: (turns[name] - self.turns[name] + 180) % 360 - 180 for name in turns if name in self.parts}

    def pose(self):
        """A hop and a wave with a glad face; then the figure stands and breathes for a good while."""
        hop, settle, wait = 0.22, 0.9, 24
        tracks = self._breath(settle, wait, 8)
        free = 'arm_near' if not self.who['near'] or self.who['far'] else 'arm_far'
        lift = -38 if free == 'arm_far' else 38
        begin = {
            'figure': [key(0), key(0.1, 'out', sy=0.93, sx=1.04), key(hop, 'out', y=26, sy=1.05, sx=0.97),
                       key(0.42, 'in', sy=0.94, sx=1.04), key(0.56, 'soft')],
            'body': [key(0), key(hop, 'soft', r=-3), key(0.6, 'soft', r=2)],
            'head': [key(0), key(hop, 'soft', r=-5), key(0.6, 'soft', r=4)],
            'hair_back': [key(0), key(hop, 'soft', r=-6, y=2), key(0.5, 'soft', r=5)],
            'cloak': [key(0), key(hop, 'soft', r=-5, sx=1.08), key(0.5, 'soft', r=4)],
            free: [key(0), key(hop, 'out', r=lift), key(0.4, 'soft', r=lift * 0.6), key(0.58, 'soft', r=lift)],
            'halo': [key(0), key(hop, 'out', s=1.25), key(0.6, 'soft')],
            'face': [key(0, d=GLAD), key(settle - 0.1, d=-1)],
        }
        for bone, keys in begin.items():
            tracks[bone] = keys + tracks.get(bone, [key(settle, 'soft')])
        for bone, keys in tracks.items():
            if keys[0]['t'] > 0:
                keys.insert(0, key(0))
        self.armature.movement('pose', settle + wait, False, self._keep(tracks))

    def strike(self):
        """Draws back, strikes at 0.2 s and returns."""
        turns = self._turns_to('strike')
        tracks = {name: [key(0), key(0.1, 'out', r=-0.35 * turn), key(0.2, 'in', r=turn), key(0.34, r=turn * 1.04),
                         key(0.6, 'soft')] for name, turn in turns.items() if abs(turn) > 0.5}
        tracks['figure'] = [key(0), key(0.1, 'out', x=-8), key(0.2, 'in', x=22), key(0.34, x=22), key(0.6, 'soft')]
        tracks['face'] = [key(0, d=-1), key(0.06, d=SHOUT), key(0.5, d=-1)]
        self.armature.movement('strike', 0.6, False, self._keep(tracks))

    def hurt(self):
        """Flinches."""
        turns = self._turns_to('hurt')
        tracks = {name: [key(0), key(0.07, 'out', r=turn), key(0.26, r=turn * 0.9), key(0.5, 'soft')]
                  for name, turn in turns.items() if abs(turn) > 0.5}
        tracks['figure'] = [key(0), key(0.07, 'out', x=-14), key(0.14, x=-8), key(0.26, x=-12), key(0.5, 'soft')]
        tracks['face'] = [key(0, d=HURT), key(0.42, d=-1)]
        self.armature.movement('hurt', 0.5, False, self._keep(tracks))

    def walk(self):
        """Two steps a pass; robes hide most of them."""
        stride = 20 if LEGS[self.who['outfit']] not in ('cloth', 'slip') else 9

        def swing(turn, ahead=1):
            return [key(0, r=turn * ahead), key(0.35, 'soft', r=-turn * ahead), key(0.7, 'soft', r=turn * ahead)]
        tracks = {
            'leg_near': swing(stride), 'leg_far': swing(stride, -1),
            'arm_near': swing(stride * 0.5, -1), 'arm_far': swing(stride * 0.3),
            'cloak': swing(3), 'hair_back': swing(2.5, -1), 'head': swing(1.5),
            'figure': [key(t, 'soft', y=0 if index % 2 == 0 else 6, r=2) for index, t in
                       enumerate((0, 0.175, 0.35, 0.525, 0.7))],
        }
        self.armature.movement('walk', 0.7, True, self._keep(tracks))

    def fall(self):
        """Falls on the back and stays there."""
        turns = self._turns_to('fallen')
        tracks = {name: [key(0), key(0.5, 'in', r=turn)] for name, turn in turns.items() if abs(turn) > 0.5}
        lie = figures.POSES['fallen']['lie']
        tracks['figure'] = [key(0), key(0.12, 'out', x=-6, r=-8), key(0.5, 'in', x=112 * self.scale, y=27 * self.scale,
                r=lie), key(0.6, 'out', x=112 * self.scale, y=34 * self.scale, r=lie + 3),
                            key(0.7, 'in', x=112 * self.scale, y=27 * self.scale, r=lie)]
        tracks['face'] = [key(0, d=HURT), key(0.5, d=BLINK)]
        for bone in ('halo', 'ring', 'aura', *self.flames, *self.lamps, *self.sparks):
            tracks[bone] = [key(0), key(0.3, a=0)]
        tracks['shadow'] = [key(0), key(0.5, 'in', x=-12 * self.scale, sx=2.3)]
        self.armature.movement('fall', 0.7, False, self._keep(tracks))


def soften(mask, reach=5):
    """A mask that covers `mask` fully and runs out softly round it."""
    wide = spread(mask, reach)
    for axis in (0, 1):
        wide = sum(numpy.roll(wide, shift, axis) for shift in range(-2, 3)) / 5
    return wide


def spread(mask, reach):
    for axis in (0, 1):
        mask = numpy.maximum.reduce([numpy.roll(mask, shift, axis) for shift in range(-reach, reach + 1)])
    return mask
