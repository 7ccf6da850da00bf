"""People who aren't on the field: heads of cards, half figures that talk, those who look over a board, a statue."""
from __future__ import annotations

import cairo
import numpy

import cast
from draw import base, figures
from draw.base import filled
from draw.figures_forms import INK, SKIN, set_outline
from draw.forms import quality_frame, quality_ground
from rig import Armature, key
from unit import Unit, picture, pixels, save_png

COSTUMES = {'body_sz_13001_0': 1300100, 'body_sz_13007_0': 1300700, 'body_sz_13018_0': 1301800,
            'body_sz_13100_0': 1310000, 'body_sz_13104_0': 1310400, 'body_sz_13117_0': 1311700}
PEOPLE = 'UIRes/UIProject/UI_res/UI_peopleImage/'
GUIDE, COURIER, COOK, DIVER, SMUGGLER = 13102, 13000, 13100, 13104, 13117
HEALER, KILN_MASTER, ERRAND_BOY = 13002, 13016, 11016
HALF_FIGURES = (  # file, card, changes to the looks, width, height, how much of the height is filled, mood,
    # arms (near, far), how far to the right
    (PEOPLE + 'tevani1.png', GUIDE, '', 320, 460, 1, 'calm', ('rest', 'lift'), -20),
    (PEOPLE + 'tevani3.png', GUIDE, '', 320, 460, 1, 'wink', ('hip', 'lift'), -20),
    (PEOPLE + 'mainUI_garu.png', COURIER, 'far=none', 190, 224, 1, 'glad', ('up', 'hip'), 8),
    (PEOPLE + 'mainUI_miren.png', DIVER, 'near=none far=fan', 190, 224, 1, 'calm', ('hip', 'bent'), -15),
    (PEOPLE + 'mainUI_pulo.png', COOK, 'near=ladle', 190, 224, 1, 'glad', ('bent', 'hip'), 8),
    (PEOPLE + 'mainUI_toban.png', SMUGGLER, 'near=sword far=none', 190, 224, 1, 'calm', ('hip', 'hip'), 0),
    ('guide/miren.png', DIVER, 'near=none far=fan', 320, 460, .82, 'glad', ('hip', 'bent'), -37),
    ('guide/pulo.png', COOK, 'near=ladle', 320, 460, .9, 'glad', ('bent', 'up'), 22),
    (PEOPLE + 'a_vexadasijiao.png', HEALER, '', 340, 560, 1, 'calm', None, -10),
    (PEOPLE + 'lorne.png', KILN_MASTER, 'near=hammer far=none', 340, 560, .88, 'glad', ('hip', 'hip'), 47))


def units():
    heads = [(f'icons/card/{card}.png', card, '') for card in cast.cards() if card < 19000]
    heads += [(f'icons/card/{number}.png', *cast.bodies()[body]) for body, number in COSTUMES.items()]
    return ([Unit(f'portraits/heads{start}', draw_heads, (tuple(heads[start:start + 40]),), cast.FILES)
             for start in range(0, len(heads), 40)]
            + [Unit('portraits/' + row[0], draw_half_figure, row, cast.FILES) for row in HALF_FIGURES]
            + [Unit(f'portraits/{make.__name__}', make, (), cast.FILES)
               for make in (looking_over, looking_over_waving, statue)])


def draw_heads(out, heads):
    """Heads in the frame of their quality; the client shows these pictures as they are."""
    for path, card, changes in heads:
        surface = picture(96, 96)
        c = cairo.Context(surface)
        who = cast.person(card, changes)
        quality_ground(c, 96, who['quality'])
        figures.draw_head(c, who)
        quality_frame(c, 96, who['quality'])
        save_png(surface, out / path)


def with_arms(card, arms, changes=''):
    who = cast.person(card, changes)
    if arms:
        who['arm'] = {-1: arms[0], 1: arms[1]}
    return who


def draw_half_figure(out, path, card, changes, width, height, filled_share, mood, arms, right):
    surface = picture(width, height)
    c = cairo.Context(surface)
    c.translate(width / 2 + right, height)
    figures.draw_half(c, with_arms(card, arms, changes), height * filled_share - 6, mood,
                      below=116 if height > 500 else 84)
    soften_sides(surface)
    save_png(surface, out / path)


def soften_sides(surface, reach=26):
    """Lets the light of a lamp run out before the picture's edge; what is solid stays."""
    data = pixels(surface)
    columns = numpy.arange(data.shape[1])
    ramp = numpy.clip(numpy.minimum(columns, columns[::-1]) / reach, 0, 1)[None, :, None]
    solid = data[:, :, 3:4] > 215
    data[:] = numpy.where(solid, data, data * ramp).astype(numpy.uint8)
    surface.mark_dirty()


# Over the edge of a board

class Onlooker:
    """Head, shoulders and arms of somebody behind the edge of a board; the edge lies EDGE above the origin."""
    SCALE, GROW, EDGE = 1.45, 1.2, 16
    LEFT, TOP, WIDTH, HEIGHT = -120, -300, 240, 200  # the field in which the parts are drawn, in units of the figure

    def __init__(self, name, who):
        self.who, self.armature = who, Armature(name)
        self.parents = {part: parent for part, parent, _ in figures.PARTS}
        self.pivots, self.turns = figures.joints(who)
        self.neck = -112  # the height in the figure that lies on the board's edge
        set_outline(2)

    def _spread(self, part, x, y):
        """The body is larger against the head than in a whole figure."""
        if part in ('head', 'hair_front', 'hair_back'):
            return x, y
        return -1 + (x + 1) * self.GROW, -146 + (y + 146) * self.GROW

    def picture(self, part, mood='calm', cut=False):
        surface = picture(self.WIDTH * self.SCALE, self.HEIGHT * self.SCALE)
        c = cairo.Context(surface)
        c.scale(self.SCALE, self.SCALE)
        c.translate(-self.LEFT, -self.TOP)
        if cut:
            c.rectangle(self.LEFT, self.TOP, self.WIDTH, self.neck - self.TOP)
            c.clip()
        if part not in ('head', 'hair_front', 'hair_back'):
            c.translate(-1, -146)
            c.scale(self.GROW, self.GROW)
            c.translate(1, 146)
        figures.draw_part(c, self.who, part, mood)
        return surface

    def point(self, part):
        x, y = self._spread(part, *self.pivots[part])
        return (x - self.LEFT) * self.SCALE, (self.TOP + self.HEIGHT - y) * self.SCALE

    def bone(self, part, cut=True, frames=(), show=0):
        x, y = self._spread(part, *self.pivots[part])
        parent = self.parents[part]
        if parent == 'root':
            place, parent = (x * self.SCALE, (self.neck - y) * self.SCALE + self.EDGE), None
        else:
            from_x, from_y = self._spread(parent, *self.pivots[parent])
            place = ((x - from_x) * self.SCALE, (from_y - y) * self.SCALE)
        frames = frames or (part + '.png',)
        if frames[0] not in self.armature.pivots:
            self.armature.picture(frames[0], self.picture(part, cut=cut), self.point(part))
        self.armature.bone(part, *frames, at=place, parent=parent, rot=self.turns[part], show=show)

    def head(self, moods):
        for mood in moods:
            self.armature.picture(f'head_{mood}.png', self.picture('head', mood), self.point('head'))
        self.bone('head', frames=tuple(f'head_{mood}.png' for mood in moods))
        self.bone('hair_front', False)


def breathing(seconds):
    return {'body': [key(0), key(seconds / 2, 'soft', sy=1.02), key(seconds, 'soft')],
            'head': [key(0, d=0), key(seconds / 2, 'soft', r=3, y=1), key(seconds * .62, d=1),
                     key(seconds * .62 + .12, d=0), key(seconds, 'soft')],
            'hair_back': [key(0), key(seconds * .6, 'soft', r=-2), key(seconds, 'soft')]}


def looking_over(out):
    """The guide leans on the edge with both hands; now and then she winks."""
    who = with_arms(GUIDE, ('rest', 'rest'))
    who['held'], who['far'] = {-1: None, 1: None}, None
    person = Onlooker('effect_ui_banshen', who)
    for part in ('hair_back', 'body'):
        person.bone(part)
    person.head(('calm', 'out', 'wink'))
    hand = picture(46, 34)
    c = cairo.Context(hand)
    skin, shade = SKIN[who['skin']]
    for color, grow in ((INK, 3), (skin, 0)):
        for x in (9, 18.5, 28, 37):
            base.ellipse(c, x, 17, 6 + grow, 11 + grow)
        filled(c, color)
    for x in (13.5, 23, 32.5):
        base.stroke(c, f'M {x} 12 L {x} 25', shade, 1.8)
    person.armature.picture('hand.png', hand, (23, 14))
    for index, x in enumerate((-62, 60)):
        person.armature.bone(f'hand{index}', 'hand.png', at=(x, Onlooker.EDGE + 2))
    wink = {'head': [key(0, d=0), key(.2, 'soft', r=-6, d=2), key(.9, r=-7), key(1.1, 'soft', d=0), key(1.2)],
            'hair_back': [key(0), key(.25, 'soft', r=5), key(.9, r=4), key(1.2, 'soft')]}
    person.armature.movement('wink', 1.2, True, wink)
    person.armature.movement('breathe', 3.2, True, breathing(3.2))
    person.armature.write(out, 'UIRes')


def looking_over_waving(out):
    """The errand boy, who waves."""
    who = with_arms(ERRAND_BOY, ('up', 'rest'))
    who['held'], who['far'] = {-1: None, 1: None}, None
    person = Onlooker('effect_ui_banshen2', who)
    person.neck = -104
    for part in ('cloak', 'hair_back', 'arm_far', 'body'):
        if pixels(person.picture(part)).any():
            person.bone(part)
    person.head(('calm', 'out', 'glad'))
    person.bone('arm_near', False)
    wave = {'arm_near': [key(0), *(key(.15 + .15 * step, 'soft', r=(16, -16)[step % 2]) for step in range(6)),
                         key(1.2, 'soft')],
            'head': [key(0, d=2), key(.3, 'soft', r=6), key(.9, r=5), key(1.15, 'soft', d=0), key(1.2)]}
    person.armature.movement('wave', 1.2, True, wave)
    person.armature.movement('breathe', 2.8, True, breathing(2.8))
    person.armature.write(out, 'UIRes')


# The statue of the worshipped

def gilded(surface):
    """Turns a painted figure into one of cast gold: its light and dark become gold's."""
    # blue, green, red
    tones = numpy.array([[20, 14, 40], [22, 60, 122], [40, 146, 218], [110, 214, 252], [226, 250, 255]], float)
    data = pixels(surface)
    alpha = data[:, :, 3:4].astype(float)
    brightness = (data[:, :, :3].astype(float) @ numpy.array([.2, .5, .3]))[:, :, None] / numpy.maximum(alpha, 1)
    brightness *= len(tones) - 1
    lower = numpy.clip(brightness.astype(int), 0, len(tones) - 2)
    share = numpy.clip(brightness - lower, 0, 1)
    gold = tones[lower[:, :, 0]] * (1 - share) + tones[lower[:, :, 0] + 1] * share
    data[:, :, :3] = (gold * alpha / 255).astype(numpy.uint8)
    surface.mark_dirty()
    return surface


def statue(out):
    """The old master of the workshops, cast in gold, on a lacquered pedestal."""
    armature = Armature('effect_mobaidashen')
    figure = picture(330, 400)
    c = cairo.Context(figure)
    c.translate(165, 392)
    c.scale(1.42, 1.42)
    who = cast.person(13025)
    who['rank'] = 1
    figures.draw_figure(c, who, outline=2.4)
    pedestal = picture(300, 110)
    c = cairo.Context(pedestal)
    for x, y, width, height, color in ((30, 8, 240, 30, '#7a3a34'), (50, 34, 200, 40, '#5c2a30'),
                                       (12, 70, 276, 34, '#7a3a34')):
        def slab(k, x=x, y=y, width=width, height=height):
            base.rounded(k, x, y, width, height, 8)
        base.body(c, slab, color, 5)
        base.rounded(c, x + 6, y + 6, width - 12, height - 12, 4)
        base.outlined(c, base.GOLD, 1.8, .8)
    base.star4(c, 150, 54, 16, .25)
    filled(c, base.GOLD)
    light = picture(64, 64)
    c = cairo.Context(light)
    c.set_source(base.radial(32, 32, 32, (0, '#fff0b8', .8), (.5, '#f5b93a', .3), (1, '#f5b93a', 0)))
    c.paint()
    star = picture(40, 40)
    c = cairo.Context(star)
    base.star4(c, 20, 20, 19, .18)
    filled(c, '#ffffff')
    armature.picture('light.png', light)
    armature.picture('pedestal.png', pedestal, (150, 6))
    armature.picture('figure.png', gilded(figure), (165, 8))
    armature.picture('star.png', star)
    armature.bone('light', 'light.png', at=(0, 230), scale=8, add=True)
    armature.bone('pedestal', 'pedestal.png')
    armature.bone('figure', 'figure.png', at=(0, 92))
    tracks = {'light': [key(0), key(1.5, 'soft', s=1.08, a=200), key(3, 'soft')]}
    for index, (x, y) in enumerate(((-58, 330), (66, 270), (-40, 190), (52, 400), (20, 140))):
        name = armature.bone(f'star{index}', 'star.png', at=(x, y), add=True)
        t = .1 + .52 * index
        tracks[name] = [key(0, s=.05, a=0), key(t, s=.05, a=0), key(t + .2, 'out', s=1, r=30),
                        key(t + .45, 'in', s=.05, r=60, a=0), key(3, s=.05, a=0)]
    armature.movement('shine', 3, True, tracks)
    armature.write(out, 'cards')
