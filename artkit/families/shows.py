"""Moving signs of the screens outside the fight: results, levels, rewards, summoning, marks of the map, the hand."""
from __future__ import annotations

import math

import cairo

from draw import base, icons, items, packs, skin_boards
from draw.base import (GOLD, INK, NIGHT, PAPER, TURN, VERMILION, dark, fill, filled, light, linear, outlined, rounded,
                       star4, stroke)
from draw.forms import Part
from draw.lettering import brush_word, great_word
from draw.sparks import FIRE, ICE, LEAF, LIGHT, MOON, PETAL, SHADOW, SMOKE, STEEL, THUNDER, WATER
from draw.sparks import GOLD as GILT
from rig import key
from scenes import Effect, bump
from unit import Unit, picture

SHOWS = {}


def show(folder, name):
    """Registers the function that fills the armature `folder/name`."""
    def register(fill_it):
        SHOWS[folder, name] = fill_it
        return fill_it
    return register


def units():
    return [Unit(f'shows/{folder}/{name}', draw_show, (folder, name)) for folder, name in SHOWS]


def draw_show(out, folder, name):
    figure = Effect(name)
    SHOWS[folder, name](figure)
    figure.write(out, folder)


def drawn(figure, frame, width, height, draw, pivot=None):
    """Takes in a picture that `draw(context)` makes round its middle; `pivot` is measured from there, y upwards."""
    surface = picture(width, height)
    c = cairo.Context(surface)
    c.translate(width / 2, height / 2)
    draw(c)
    x, y = pivot or (0, 0)
    figure.picture(frame, surface, (width / 2 + x, height / 2 + y))
    return frame


# Light behind and over things

@show('UIRes/effect_C1_2', 'effect_C1_2')
def golden_glow(figure):
    with figure.scene('glow', 24) as s:
        s.put('glow', GILT, [key(0, a=230), key(24, a=230)], size=7.5)
        s.put('rays', GILT, [key(0, a=210), key(24, r=180, a=210)], size=2.6)
        s.put('rays', LIGHT, [key(0, a=130), key(24, r=-150, a=130)], size=1.9)
        for index in range(10):
            angle = index * 36 * math.pi / 180
            keys = [key(0, s=.1, a=0)]
            for turn in range(8):
                t = .2 + turn * 2.9 + (index * .61) % 2.2
                keys += [key(t, s=.1, a=0), key(t + .25, 'out', s=1, a=255), key(t + .6, 'in', s=.1, a=0)]
            s.put('twinkle', LIGHT, keys + [key(24, s=.1, a=0)], (170 * math.cos(angle), 170 * math.sin(angle)), 0, 1.9)


@show('uieffect', 'effect_C1_1')
def burst_of_light(figure):
    with figure.scene('burst', 1.5, True) as s:
        s.flash(GILT, 0, 0, 0, 22, 1.2)
        s.pop('rays', GILT, 0, 1.45, 0, 0, 6, .15, .25, 1.25, 0, 50)
        s.pop('rays', LIGHT, .08, 1.2, 0, 0, 4, .15, .3, 1.25, 0, -60, 170)
        s.pop('ring', GILT, .1, .7, 0, 0, 5.5, .1, .6, 1.25)
        s.scatter('star', GILT, .08, 16, 0, 0, 60, 420, 1.2, .8, 400, 60, False)
        s.scatter('spark', LIGHT, .05, 24, 0, 0, 80, 460, .9, 2)


@show('UIRes/effect_C2_1', 'effect_C2_1')
def hammer_on_the_plate(figure):
    """Its origin is the lower left corner of the plate, which is 260 x 340."""
    x, y = 130, 170
    with figure.scene('Animation1', 1.15) as s:
        s.put('hammer', GILT, [key(0, r=-60, a=0), key(.1, r=-95, a=255), key(.18, 'out', r=-112), key(.3, 'in', r=-4),
                               key(.42, 'out', r=-26), key(.7, r=-40), key(.85, a=0, r=-50)], (x + 70, y - 60), 0, 1.5)
        s.strike(GILT, .3, x - 4, y + 20, 1.9, 'hit')
        s.scatter('spark', FIRE, .3, 26, x - 4, y + 20, 20, 230, .7, 1.7, fall=120)
        s.scatter('twinkle', LIGHT, .3, 12, x - 4, y + 20, 30, 170, .8, 1.7, fall=70, along=False)


@show('UIRes/effect_C3', 'effect_C3')
def partner_advances(figure):
    with figure.scene('advance', 1.8) as s:
        s.seal(GILT, 0, 1.7, 0, -190, 1.5, 200, .34)
        s.put('pillar', GILT, [key(.1, sx=.1), key(.35, 'out', sx=2.4), key(1.1, sx=2), key(1.6, 'in', sx=.05, a=0)],
              (0, -190), 0, (1, 1.9))
        s.rise('twinkle', LIGHT, .1, 24, 0, -180, 130, 520, 1.1, 2, 20, .5)
        s.strike(GILT, .9, 0, 0, 3)
        s.scatter('star', GILT, .9, 14, 0, 0, 50, 300, .8, .8, 400, 60, False)


@show('UIRes/effect_C4', 'effect_C4')
def light_rises_over_a_card(figure):
    with figure.scene('rise', 1, True) as s:
        for index in range(4):
            s.put('ring', GILT, [key(.08 * index, y=-190, a=0), key(.08 * index + .12, y=-140, a=230),
                                 key(.08 * index + .5, y=170, a=230), key(.08 * index + .62, y=210, a=0)], (0, 0), 0,
                  (1.75, .5))
        s.put('pillar', GILT, [key(0, sx=1.2, a=0), key(.15, sx=2.3, a=190), key(.6, sx=2.2, a=170),
                               key(.95, sx=1.6, a=0)], (0, -200), 0, (1, 1.15))
        s.rise('twinkle', LIGHT, .02, 18, 0, -180, 130, 380, .6, 1.8, 10, .3)


@show('UIRes/other_taozhuang', 'other_taozhuang')
def light_round_an_icon(figure):
    """Runs round a square of 96."""
    def around(part):
        side, along = divmod(part % 1 * 4, 1)
        x, y = ((-44 + 88 * along, 44), (44, 44 - 88 * along), (44 - 88 * along, -44),
                (-44, -44 + 88 * along))[int(side)]
        return dict(x=x, y=y)
    with figure.scene('Animation1', 1.6, True) as s:
        for index in range(14):
            for half in (0, .5):
                s.cycle('glow', GILT, lambda part, index=index, half=half: dict(around(part + half - index * .014),
                        a=245 - 15 * index), steps=16, size=.62 - .03 * index)
        for half in (0, .5):
            s.cycle('flare', LIGHT, lambda part, half=half: dict(around(part + half), r=360 * part), steps=16, size=.3)


@show('UIRes/other_yanhua', 'other_yanhua')
def fireworks(figure):
    with figure.scene('fireworks', 2.6, True) as s:
        for t, x, y, hue, size in ((.05, -170, 60, PETAL, 1), (.4, 150, 110, GILT, 1.25), (.8, -30, -20, ICE, 1.1),
                                   (1.15, 210, -60, LEAF, .9), (1.4, -210, -90, FIRE, 1.05),
                                   (1.65, 20, 130, SHADOW, 1.2)):
            s.put('streak', hue, [key(t, y=-330, sx=.3), key(t + .22, 'out', a=220), key(t + .28, a=0)], (x, y), 90,
                  .45)
            s.flash(hue, t + .24, x, y, 5 * size, .4)
            for ring, count in ((1, 14), (.55, 9)):
                s.scatter('spark', hue, t + .24, count, x, y, 14, 150 * size * ring, .72, 1.5, fall=38)
            s.scatter('twinkle', LIGHT, t + .4, 10, x, y, 30, 130 * size, .75, 1.5, fall=60, along=False)


# Great words

def word(figure, frame, text, size, **looks):
    return drawn(figure, frame, size * (len(text) + .9), size * 1.6, lambda c: great_word(c, text, 0, 0, size, **looks))


@show('UIRes/effect_C5', 'effect_C5')
def success(figure):
    for frame, text in (('great.png', '大成功'), ('level.png', '升级'), ('advanced.png', '升段成功')):
        word(figure, frame, text, 88 if len(text) > 2 else 104)
    for count in range(1, 6):
        word(figure, f'count{count}.png', f'+{count}', 80)
    figure.bone('rays', figure.sprite('rays', GILT), scale=3.6, add=True)
    figure.bone('glow', figure.sprite('glow', GILT), scale=8, add=True)
    figure.bone('Layer1', 'great.png', 'level.png', 'advanced.png')
    figure.bone('Layer2', *(f'count{count}.png' for count in range(1, 6)), at=(190, -8))
    figure.bone('Layer4', None, at=(0, -96))
    bounce = [key(0, s=.1, a=0), key(.12, 'out', s=1.35, a=255), key(.2, 'soft', s=.92), key(.28, 'soft', s=1.06),
              key(.36, 'soft'), key(1.15, s=1.03), key(1.4, 'in', s=1.3, y=50, a=0)]
    light_keys = {'rays': [key(0, s=.2, a=0), key(.2, 'out', s=1, a=200), key(1.1, r=45, a=180), key(1.4, r=58, a=0)],
                  'glow': [key(0, s=.3, a=0), key(.14, 'out', s=1.1, a=255), key(1.1, a=170), key(1.4, a=0)]}
    for name, loop in (('Animation1', False), ('Animation2', True)):
        with figure.scene(name, 1.45, loop) as s:
            s.tracks.update(light_keys)
            s.tracks['Layer1'] = bounce
            s.tracks['Layer4'] = [{**entry, 't': min(1.45, entry['t'] + .08)}
                                  for entry in bounce] if name == 'Animation1' else [key(0, a=0)]
            s.tracks['Layer2'] = [key(0, a=0)] if name == 'Animation1' else [key(0, s=3, a=0), key(.32, s=3, a=0),
                    key(.44, 'in', s=.9, a=255), key(.52, 'soft'), key(1.15), key(1.4, 'in', y=50, a=0)]
            s.scatter('star', GILT, .12, 12, 0, 0, 60, 260, .9, .7, 400, 60, False)


def ribbon_title(figure, name, text, color, looks):
    """A cloth ribbon and, above it, great letters."""
    drawn(figure, f'ribbon_{name}.png', 560, 160, lambda c: skin_boards.ribbon(c, 0, -4, 330, 92, color))
    word(figure, f'word_{name}.png', text, 128 if len(text) == 2 else 88, **looks)


@show('UIRes/effect_zhandou', 'effect_zhandou')
def results(figure):
    """Titles that stand on the upper edge of a board."""
    grey = dict(fill=((0, '#ffffff'), (.4, '#dfe4f4'), (.58, '#a8b2d8'), (1, '#e4e8f6')),
                edge=((0, '#c8d0ec'), (1, '#4a5486')), glow_color='#5a6ad0')
    titles = (('victory', '大捷', '#cf4430', {}, True), ('defeat', '惜败', '#4a4f86', grey, True),
              ('sweep', '扫荡完成', '#2f7f78', {}, False), ('level', '升级', '#cf4430', {}, False),
              ('dungeon', '探险归来', '#3c62b4', {}, False))
    for name, text, color, looks, loop in titles:
        ribbon_title(figure, name, text, color, looks)
    for name, text, color, looks, loop in titles:
        seconds = 3 if loop else 1.6
        happy = name != 'defeat'
        with figure.scene(name, seconds, loop) as s:
            base_bone = figure.bone(f'ribbon_{name}', f'ribbon_{name}.png', at=(0, 4), show=-1)
            letters = figure.bone(f'word_{name}', f'word_{name}.png', at=(0, 22), show=-1)
            if loop:
                s.tracks[base_bone] = [key(0, d=0), key(seconds / 2, 'soft', sx=1.015), key(seconds, 'soft')]
                s.tracks[letters] = [key(0, d=0), key(seconds / 2, 'soft', s=1.035 if happy else 1,
                                                      y=4 if happy else -4), key(seconds, 'soft')]
            else:
                s.tracks[base_bone] = [key(0, d=0, sx=.05, sy=.6, a=0), key(.24, 'back', sx=1, sy=1, a=255),
                                       key(seconds)]
                s.tracks[letters] = [key(0, d=0, s=3, a=0), key(.2, s=3, a=0), key(.38, 'in', s=.9, a=255),
                                     key(.48, 'soft'), key(seconds)]
                s.strike(GILT, .38, 0, 24, 2.4)
            if happy:
                for index, (x, y, size) in enumerate(((0, 122, 1.25), (-112, 96, .95), (112, 96, .95))):
                    if loop:
                        s.put('star', GILT, [key(0), key(seconds * .3 + .2 * index, 'soft', r=10, y=6, s=1.08),
                                             key(seconds * .6 + .1 * index, 'soft', r=-8), key(seconds, 'soft')],
                              (x, y), (-x) * -.1, size)
                    else:
                        s.put('star', GILT, [key(.4 + .12 * index, s=.1, r=-160), key(.6 + .12 * index, 'back', s=1),
                                             key(seconds)], (x, y), x * .1, size)
                for index in range(9):
                    t = (seconds - .5) * ((index * .618) % 1)
                    s.pop('flare', LIGHT, t, .45, s.chance.uniform(-190, 190), s.chance.uniform(-30, 110), .42)
            else:
                s.stream('drop', MOON, 6, lambda part, index: dict(x=-180 + 360 * ((index * .618) % 1),
                                                                   y=70 - 130 * part, a=170 * bump(part)), 5, size=.5)
    with figure.scene('rays', 3, True) as s:
        s.put('rays', GILT, [key(0, a=200), key(3, r=22.5, a=200)], (0, 30), 0, 3.6)


@show('uieffect', 'effect_pvp')
def versus(figure):
    for name, text in (('v', 'V'), ('s', 'S')):
        word(figure, f'{name}.png', text, 230)
    with figure.scene('clash', .6) as s:  # over before the first blow falls
        for side, hue in ((-1, FIRE), (1, THUNDER)):
            s.put('streak', hue, [key(0, x=side * 500, sy=1.5), key(.08, 'in', x=side * 60, sx=1.3, sy=2.4),
                                  key(.48, x=side * 40, sy=2), key(.58, 'in', sy=.1, a=0)], (side * 60, 0),
                  -28 if side > 0 else 152, 1.5)
            s.put('sword', STEEL, [key(0, x=side * 420, y=100, r=side * 20), key(.09, 'in'),
                                   key(.14, 'out', x=side * 20, r=side * 8), key(.48, r=side * 3),
                                   key(.59, 'in', x=side * 560, a=0)], (side * 10, 20), -side * 52, 2)
        s.strike(LIGHT, .09, 0, 40, 3.2, 'hit')
        s.scatter('spark', GILT, .09, 26, 0, 40, 40, 330, .45, 2, fall=90)
        for side, frame in ((-1, 'v.png'), (1, 's.png')):
            bone = figure.bone('letter_' + frame[0], frame, at=(side * 92, -20 * side), show=-1)
            s.tracks[bone] = [key(0, d=0, s=2.6, x=side * 120, a=0), key(.1, 'in', s=.92),
                              key(.14, 'soft'), key(.48, s=1.04), key(.59, 'in', s=1.6, x=side * 220, a=0)]
        s.flash(GILT, .1, 0, 0, 12, .3)
    # the letters must lie on top
    figure.bones.sort(key=lambda bone: bone['name'].startswith('letter_'))


@show('uieffect', 'effect_xinzhangjie')
def new_chapter(figure):
    """A scroll that unrolls; the chapter's title stands on it."""
    def cloth(c):
        def edge(k):
            rounded(k, -230, -62, 460, 124, 8)
        base.shadow(c, edge, 8, 2, 8, .6)
        base.body(c, edge, '#b8362c', 5, .3, .35)
        rounded(c, -220, -50, 440, 100, 4)
        outlined(c, GOLD, 3)
        rounded(c, -212, -42, 424, 84, 3)
        filled(c, linear(0, -42, 0, 42, (0, '#fcf4e0'), (1, '#ead5ae')))
        for x in (-190, 190):
            star4(c, x, 0, 13, .25)
            filled(c, '#d8452e')
    drawn(figure, 'cloth.png', 500, 170, cloth)
    drawn(figure, 'rod.png', 50, 190, lambda c: (base.body(c, 'M -11 -70 L 11 -70 L 11 70 L -11 70 Z', '#7a4530', 5),
                                                 base.body(c, 'O 0 -78 13', GOLD, 5),
                                                 base.body(c, 'O 0 78 13', GOLD, 5)))
    word(figure, 'new.png', '新章开启', 62)
    with figure.scene('unroll', 3, True) as s:
        s.flash(GILT, .1, 0, 0, 14, 2.4, 190)
        s.pop('rays', GILT, .1, 2.8, 0, 20, 4, .2, .15, 1.1, 0, 50, 170)
        sheet = figure.bone('cloth', 'cloth.png')
        s.tracks[sheet] = [key(0, sx=.02, a=0), key(.12, sx=.05, a=255), key(.55, 'out', sx=1), key(2.5),
                           key(2.85, 'in', sx=.02), key(2.9, a=0)]
        for side in (-1, 1):
            rod = figure.bone(f'rod{side}', 'rod.png')
            s.tracks[rod] = [key(0, x=side * 8, y=300, a=0), key(.12, 'out', x=side * 8, a=255),
                             key(.55, 'out', x=side * 232), key(2.5, x=side * 232), key(2.85, 'in', x=side * 8),
                             key(3, 'in', x=side * 8, a=0)]
        figure.bone('Layer3', None)
        s.tracks['Layer3'] = [key(0, s=1.6, a=0), key(.6, s=1.6, a=0), key(.8, 'in', a=255), key(2.4), key(2.55, a=0),
                              key(3, a=0)]
        title = figure.bone('new', 'new.png', at=(0, 118))
        s.tracks[title] = [key(0, s=.1, a=0), key(.5, s=.1, a=0), key(.7, 'back', a=255), key(2.5),
                           key(2.8, 'in', y=40, a=0)]
        s.scatter('twinkle', LIGHT, .5, 18, 0, 0, 120, 260, 1.1, 2, fall=40, along=False)


# Small things that shine

def shimmer(figure, name, sign, hue, size=40):
    """A little sign with a light that runs over it."""
    frame = drawn(figure, f'{name}.png', 52, 52, sign)
    with figure.scene(name, 1.4, True) as s:
        s.cycle('glow', hue, lambda part: dict(a=150 + 60 * math.sin(part * 6.283)), size=.95)
        bone = figure.bone(name, frame, show=-1)
        s.tracks[bone] = [dict(key(0), d=0), key(.35, 'soft', s=1.12), key(.7, 'soft'), key(1.4)]
        s.pop('flare', LIGHT, .3, .5, 10, 12, .34, .1, .4, .4, 0, 90)
        s.pop('flare', LIGHT, .75, .4, -11, -8, .22, .1, .4, .4, 0, 90)


@show('UIRes/effect_shanguang', 'effect_shanguang')
def shining_money(figure):
    def thing(fill_part):
        def draw(c):
            part = Part()
            fill_part(part)
            c.scale(.56, .56)
            part.draw(c)
        return draw

    shimmer(figure, 'magatama', thing(items.magatama), LEAF)
    shimmer(figure, 'soul', thing(packs.soul), WATER)
    shimmer(figure, 'gold', lambda c: icons.put_icon(c, 'gold', 0, 0, 42), GILT)
    shimmer(figure, 'silver', lambda c: icons.put_icon(c, 'silver', 0, 0, 42), STEEL)


def chest_pictures(figure):
    """The chest in two parts, so that its lid can open."""
    wood, iron = '#a8603a', GOLD

    def box(c):
        base.body(c, 'M -58 -22 L 58 -22 L 52 40 L -52 40 Z', wood, 6)
        for x in (-38, 38):
            base.body(c, f'M {x - 7} -24 L {x + 7} -24 L {x + 6} 42 L {x - 6} 42 Z', iron, 4)
        base.body(c, 'M -16 -24 L 16 -24 L 14 6 L 0 14 L -14 6 Z', iron, 4)
        fill(c, 'O 0 -8 5 M -3 -6 L 3 -6 L 5 6 L -5 6 Z', INK)

    def lid(c):
        base.body(c, 'M -62 18 C -62 -22 -44 -32 0 -32 C 44 -32 62 -22 62 18 Z', dark(wood, .05), 6)
        for x in (-40, 40):
            base.body(c,
                      f'M {x - 8} 18 C {x - 8} -12 {x * .86 - 7} -24 {x * .8 - 6} -29 L {x * .8 + 8} -29 C '
                      f'{x * .86 + 9} -22 {x + 8} -12 {x + 8} 18 Z', iron, 4)
        base.body(c, 'M -64 8 L 64 8 L 64 20 L -64 20 Z', iron, 4)
    drawn(figure, 'box.png', 140, 110, box, (0, -40))
    drawn(figure, 'lid.png', 150, 90, lid, (0, -18))


@show('uieffect', 'effect_baoxiang')
def treasure_chest(figure):
    chest_pictures(figure)
    chest = figure.bone('chest', at=(0, -34))
    figure.bone('inside', figure.sprite('glow', GILT), at=(0, 62), parent=chest, scale=(3.2, 2), add=True, show=-1)
    figure.bone('box', 'box.png', parent=chest)
    figure.bone('lid', 'lid.png', at=(0, 60), parent=chest)
    with figure.scene('drop', 1.5) as s:
        s.tracks['chest'] = [key(0, y=150, s=.5, a=0), key(.3, 'in', sx=1.1, sy=.85), key(.4, 'out', y=34),
                             key(.54, 'in', sx=1.06, sy=.9), key(.62, 'soft'), key(1.2), key(1.5, 'in', s=.2, y=60)]
        s.tracks['lid'] = [key(0), key(.7), key(.84, 'back', r=-24, x=-10, y=14), key(1.2, r=-24, x=-10, y=14),
                           key(1.45, a=0)]
        s.tracks['box'] = [key(0), key(1.2), key(1.45, a=0)]
        s.tracks['inside'] = [key(0, d=-1), key(.7, d=0, a=0), key(.86, a=255), key(1.3, a=0)]
        s.smoke(SMOKE, .3, 5, 0, -36, 70, .5, .5, 8)
        s.scatter('star', GILT, .8, 9, 0, 30, 14, 120, .6, .5, 300, 40, False, (20, 160))
    with figure.scene('flash', 1, True) as s:
        for bone in ('box', 'lid'):
            s.tracks[bone] = [key(0, d=-1)]
        s.strike(GILT, 0, size=.9)
        s.pop('rays', GILT, .02, .85, 0, 0, 1, .3, .3, 1.2, 0, 70)
        s.scatter('twinkle', LIGHT, .06, 10, near=24, far=80, life=.7, size=1.5, along=False)
    with figure.scene('waiting', 2, True) as s:
        s.cycle('rays', GILT, lambda part: dict(r=22.5 * part, a=170), size=1.25)
        s.cycle('glow', GILT, lambda part: dict(s=1 + .1 * math.sin(part * 6.283), a=180), size=3.6)
        s.tracks['chest'] = [key(0), key(.9), *(key(.95 + .07 * step, r=(-5, 5)[step % 2], y=5) for step in range(6)),
                             key(1.4, 'soft'), key(2)]
        s.tracks['lid'] = [key(0), key(.9), key(1.05, y=7, r=-3), key(1.3, y=5, r=3), key(1.4), key(2)]
        for index, (x, y) in enumerate(((-50, 30), (46, 44), (30, -30))):
            s.pop('flare', LIGHT, .3 + .5 * index, .5, x, y, .4)
    figure.bones.sort(key=lambda bone: bone['name'] in ('chest', 'inside', 'box', 'lid') and 1
                      or bone['name'].startswith(('star', 'flare', 'twinkle')) and 2)


@show('UIRes/zhaohuan', 'zhaohuan')
def summoning(figure):
    """Light gathers in the colour of the draw, comes down as a pillar, and the new partner lands in it. The event "ren"
    calls for the figure, just before it is seen. Three movements for bronze, silver and gold; the next three are the
    same lights at rest."""
    foot, falls, lands, seconds = -150, .78, .92, 1.6
    figure.bone('ren', None, show=-1)
    groups = (('Animation1', FIRE, LIGHT), ('Animation2', STEEL, ICE), ('Animation3', GILT, THUNDER))
    for name, hue, second in groups:
        with figure.scene(name, seconds, True) as s:
            ground = figure.bone(f'floor_{name}', at=(0, foot), scale=(1, .36))
            s.put('glow', hue, [key(0, s=1.3, a=0), key(.3, s=1.1, a=120), key(lands - .04, 'in', s=.5, a=255),
                                key(lands + .08, s=1.25), key(seconds, 'out', a=170)], (0, -20), 0, 12)
            s.put('seal', hue, [key(0, s=.1, a=0, r=-200), key(.4, 'out', s=.8, a=255, r=-90), key(lands, s=.74, r=-20),
                                key(lands + .1, 'out', s=1.12), key(seconds, 'soft')], (0, 0), 0, 2.2, parent=ground)
            s.put('seal', second, [key(.2, s=.1, a=0, r=200), key(.55, 'out', a=255, r=60), key(seconds, 'out')],
                  (0, 0), 0, 1.3, parent=ground)
            for index in range(26):  # from all sides into the middle
                angle, t = index * 137.5, .02 + .6 * (index / 26)
                x, y = 330 * math.cos(math.radians(angle)), 330 * math.sin(math.radians(angle))
                for sprite, size in (('glow', 1.3), ('streak', .8) if index % 2 else ('twinkle', 2)):
                    s.put(sprite, hue, [key(t, a=0, s=1.2), key(t + .1, a=255),
                                        key(t + .3, 'in', x=-x, y=-y, s=.3, a=220)], (x, y - 20), -angle, size)
            s.put('ball', hue, [key(.25, s=.1, a=0), key(.7, 'in', s=1, a=255), key(lands, 'in', s=.1, y=foot, a=0)],
                  (0, -20), 0, 1.5)
            s.put('pillar', hue, [key(.6, sx=.05, a=0), key(falls, 'in', sx=1, a=255), key(lands + .06, 'out', sx=3.6),
                                  key(seconds, 'soft', sx=1.3, a=200)], (0, foot - 10), 0, (1, 2.2))
            s.tracks['ren'] = [key(0, d=-1), dict(key(falls, y=430, sy=1.15, sx=.9, c=[255, 244, 210]), d=0),
                               key(lands, 'in', sy=1.1, sx=.92), key(lands + .07, 'out', sy=.84, sx=1.12),
                               key(lands + .2, 'soft', sy=1.05, sx=.97, c=[255, 255, 255]),
                               key(lands + .32, 'soft')]
            s.flash(hue, lands - .03, 0, -20, 22, .55)
            for t, size in ((lands, 3.2), (lands + .1, 2.2)):
                s.put('ring', hue, [key(t, s=.1), key(t + .5, 'out', s=1.3, a=0)], (0, 0), 0, size, parent=ground)
            s.smoke(SMOKE, lands, 8, 0, foot + 6, 210, .6, .8, 8)
            s.scatter('star', hue, lands, 14, 0, -20, 60, 330, .62, .75, 400, 80, False)
            s.event(falls - .03, 'ren')
    for name, hue, second in groups:
        with figure.scene(f'{name}_rest', 4, True) as s:
            ground = f'floor_{name}'
            s.cycle('glow', hue, lambda part: dict(s=1 + .06 * math.sin(part * TURN), a=170), at=(0, -20), size=12)
            s.cycle('seal', hue, lambda part: dict(r=360 * part), size=2.2)
            figure.bones[-1].update(parent=ground)
            s.cycle('seal', second, lambda part: dict(r=-360 * part), size=1.3)
            figure.bones[-1].update(parent=ground)
            s.cycle('pillar', hue, lambda part: dict(sx=1.3 + .12 * math.sin(part * TURN * 2), a=200),
                    at=(0, foot - 10), size=(1, 2.2))
            s.stream('twinkle', hue, 12, lambda part, index: dict(
                x=(-1) ** index * (90 + 17 * index), y=foot + 380 * part, a=255 * bump(part), s=.6 + .5 * bump(part)),
                size=2)
            s.tracks['ren'] = [dict(key(0), d=0), key(4)]
    figure.bones.sort(key=lambda bone: 1 if bone['name'] == 'ren' else 2 if bone['name'].startswith(('puff', 'star'))
                      else 0)


@show('ui', 'effect_C3')
def dissolved_in_the_kiln(figure):
    with figure.scene('dissolve', 1.9, True) as s:
        s.pop('glow', FIRE, 0, 1.85, 0, -30, 12, .4, .3, 1.1, alpha=210)
        s.fire(FIRE, 0, 1.5, 0, -130, 190, 13, 1.5)
        s.put('vortex', GILT, [key(.2, s=1.6, a=0), key(.5, s=1.2, r=-260, a=230), key(1.2, 'in', s=.1, r=-900, a=0)],
              (0, 30), 0, 1.3)
        for index in range(18):
            angle = index * 40 * math.pi / 180
            x, y, t = 190 * math.cos(angle), 130 * math.sin(angle), .1 + .035 * index
            s.put('shard' if index % 3 else 'star', GILT, [key(t, s=.6, a=0), key(t + .12, a=255, s=1),
                                                           key(t + .6, 'in', x=-x, y=-y, r=400, s=.2)], (x, y + 30),
                  index * 37, .8)
        s.strike(GILT, 1.2, 0, 30, 2.8)
        s.rise('twinkle', LIGHT, 1.2, 22, 0, 10, 160, 260, .6, 2, 20, .1)


# Marks of the map

def flag_picture(figure, frame, color, sign=True):
    def cloth(c):
        base.body(c, 'M -28 -20 C -10 -28 8 -12 30 -20 L 20 -2 L 30 16 C 8 24 -10 8 -28 16 Z', color, 4)
        if sign:
            star4(c, -4, -2, 11, .26)
            filled(c, '#fffbe0')
    drawn(figure, frame, 76, 62, cloth, (-28, 0))


def pole_picture(figure, height):
    drawn(figure, 'pole.png', 20, height + 18,
          lambda c: (base.body(c, f'M -3 {-height / 2} L 3 {-height / 2} L 3 {height / 2} L -3 {height / 2} Z',
                               '#8a5638', 4), base.body(c, f'O 0 {-height / 2} 5', GOLD, 3.4)), (0, -height / 2))


@show('ui', 'effect_youxinguanqia')
def new_stage_flag(figure):
    flag_picture(figure, 'flag.png', VERMILION)
    pole_picture(figure, 64)
    all_of_it = figure.bone('mark')
    figure.bone('pole', 'pole.png', parent=all_of_it)
    figure.bone('flag', 'flag.png', at=(2, 48), parent=all_of_it)
    bounce = [key(0), key(.12, 'out', sy=.88, sx=1.08), key(.36, 'out', y=16, sy=1.06), key(.6, 'in', sy=.9, sx=1.06),
              key(.7, 'soft'), key(1.2)]
    wave = [key(0, sx=1), key(.3, 'soft', sx=.88, r=-5), key(.6, 'soft', sx=1.04, r=4), key(.9, 'soft', sx=.9, r=-3),
            key(1.2, 'soft')]
    figure.movement('bounce', 1.2, True, {'mark': bounce, 'flag': wave})


@show('ui', 'other_tansuodidian')
def waypoint(figure):
    flag_picture(figure, 'new.png', VERMILION)
    flag_picture(figure, 'done.png', '#7a86ac', False)
    pole_picture(figure, 70)
    drawn(figure, 'ground.png', 70, 30, lambda c: (base.ellipse(c, 0, 0, 30, 11), filled(c, '#1a1030', .4),
                                                   base.ellipse(c, 0, -1, 17, 6), filled(c, '#c79a5c')))
    figure.bone('ground', 'ground.png')
    figure.bone('glow', figure.sprite('ring', GILT), scale=(.42, .17), add=True)
    figure.bone('pole', 'pole.png')
    figure.bone('flag', 'new.png', 'done.png', at=(2, 54))
    wave = [key(0, sx=1), key(.4, 'soft', sx=.86, r=-5), key(.8, 'soft', sx=1.03, r=4), key(1.2, 'soft', sx=.9, r=-3),
            key(1.6, 'soft')]
    figure.movement('waiting', 1.6, True, {'flag': [dict(wave[0], d=0), *wave[1:]],
                                           'glow': [key(0, s=.5), key(.9, 'out', s=1.5, a=0), key(1.6, s=1.5, a=0)]})
    figure.movement('visited', 2.4, True, {'flag': [dict(key(0), d=1), key(1.2, 'soft', sx=.94, r=2), key(2.4, 'soft')],
                                           'glow': [key(0, d=-1)]})


@show('uieffect', 'effect_guanqiaxuanze')
def stand_of_a_stage_figure(figure):
    """A round stone under the figure of a stage."""
    def stone(c):
        for y, color in ((10, '#5a4a6c'), (0, '#8a7a9c')):
            base.ellipse(c, 0, y, 70, 24)
            c.set_line_width(7)
            base.paint(c, INK)
            c.stroke_preserve()
            filled(c, linear(0, -24, 0, 34, (0, light(color, .35)), (1, dark(color, .3))))
        base.ellipse(c, 0, 0, 54, 17)
        outlined(c, GOLD, 3, .9)
        star4(c, 0, 0, 22, .3)
        filled(c, GOLD, .55)
    drawn(figure, 'stone.png', 160, 84, stone)
    figure.bone('glow', figure.sprite('ring', GILT), scale=(1.1, .42), add=True)
    figure.bone('stone', 'stone.png')
    figure.bone('Layer1', None, at=(0, 4))
    with figure.scene('appear', .7) as s:
        s.tracks['stone'] = [key(0, s=.1), key(.2, 'back'), key(.7)]
        s.tracks['glow'] = [key(0, a=0), key(.3, s=.4, a=255), key(.7, 'out', s=1.7, a=0)]
        s.tracks['Layer1'] = [key(0, y=170, s=.6, a=0), key(.12, y=170, a=255), key(.38, 'in', sy=.86, sx=1.08),
                              key(.48, 'out', y=20), key(.6, 'in', sy=.95), key(.7, 'soft')]
        s.smoke(SMOKE, .36, 6, 0, 4, 90, .34, .5, 8)
        s.strike(GILT, .36, 0, 10, 1.2)
    figure.movement('waiting', 1.3, True, {'Layer1': [key(0), key(.14, 'soft', sy=.94, sx=1.04),
                                                      key(.4, 'out', y=18, sy=1.03), key(.66, 'in', sy=.95, sx=1.03),
                                                      key(.8, 'soft'), key(1.3)],
                                           'glow': [key(0, s=.8, a=220), key(1.1, 'out', s=1.6, a=0),
                                                    key(1.3, s=1.6, a=0)]})
    figure.movement('cleared', 2, True, {'glow': [key(0, d=-1)]})


@show('uieffect', 'effect_guanqiaxuanze2')
def arrow_to_the_new_stage(figure):
    def arrow(c):
        base.body(c, 'M -17 -40 L 17 -40 L 17 0 L 38 0 L 0 42 L -38 0 L -17 0 Z', VERMILION, 6, .5)
        stroke(c, 'M -9 -30 L -9 6', '#ffe9cf', 4, .8)
    drawn(figure, 'arrow.png', 96, 104, arrow, (0, -44))
    figure.bone('glow', figure.sprite('glow', GILT), at=(0, 44), scale=2.6, add=True)
    figure.bone('arrow', 'arrow.png')
    figure.movement('point', .9, True, {'arrow': [key(0), key(.4, 'out', y=22, sy=1.05), key(.8, 'in', sy=.92, sx=1.06),
                                                  key(.9, 'soft')], 'glow': [key(0, a=150),
            key(.45, 'soft', a=240, y=10), key(.9, 'soft', a=150)]})


@show('uieffect', 'other_qiangtansousuo')
def circle_under_a_stall(figure):
    ground = figure.bone('ground', scale=(1, .42))
    with figure.scene('turn', 2.4, True) as s:
        s.put('glow', GILT, [key(0, a=150), key(1.2, 'soft', a=230, s=1.1), key(2.4, 'soft', a=150)], size=(4.6, 2))
        s.put('seal', GILT, [key(0), key(2.4, r=90)], size=.85, parent=ground)
        s.stream('ring', LIGHT, 2, lambda part, index: dict(s=.4 + .9 * part, a=230 * bump(part, .15, .6)), 6, size=1.3)
        s.stream('twinkle', GILT, 7, lambda part, index: dict(x=-90 + 180 * ((index * .618) % 1), y=90 * part,
                                                              a=250 * bump(part)), 5, size=1.5)
    for bone in figure.bones:
        if bone['name'].startswith('ring'):
            bone['parent'] = ground


# Signs over the screen

@show('ui', 'other_loading')
def turning_umbrella(figure):
    """A paper umbrella seen from above, and the word under it."""
    def umbrella(c):
        count = 12
        for index in range(count):
            first, last = index * TURN / count, (index + 1) * TURN / count
            c.move_to(0, 0)
            c.line_to(74 * math.cos(first), 74 * math.sin(first))
            middle = (first + last) / 2
            c.curve_to(70 * math.cos(middle), 70 * math.sin(middle), 70 * math.cos(middle), 70 * math.sin(middle),
                       74 * math.cos(last), 74 * math.sin(last))
            c.close_path()
            c.set_line_width(6)
            base.paint(c, INK)
            c.stroke_preserve()
            filled(c, VERMILION if index % 2 else '#e8694a')
        for radius, width, color in ((58, 4, PAPER), (50, 1.6, GOLD)):
            c.arc(0, 0, radius, 0, TURN)
            outlined(c, color, width, .95)
        for index in range(count):
            angle = index * TURN / count
            c.move_to(0, 0)
            c.line_to(73 * math.cos(angle), 73 * math.sin(angle))
            outlined(c, '#8e2a24', 2, .8)
        for index in range(6):
            c.save()
            c.rotate(index * TURN / 6 + TURN / 24)
            c.translate(0, -32)
            for petal in range(5):
                base.ellipse(c, 5.4 * math.cos(petal * TURN / 5), 5.4 * math.sin(petal * TURN / 5), 4.2, 4.2)
            filled(c, '#fff4ee')
            base.ellipse(c, 0, 0, 2.6, 2.6)
            filled(c, GOLD)
            c.restore()
        base.body(c, 'O 0 0 9', GOLD, 4)
    drawn(figure, 'umbrella.png', 160, 160, umbrella)

    def caption(c):
        brush_word(c, '稍候', 0, 0, 34, 140)
    drawn(figure, 'caption.png', 150, 60, caption)

    def plate(c):
        rounded(c, -74, -24, 148, 48, 24)
        filled(c, NIGHT, .86)
    drawn(figure, 'plate.png', 152, 52, plate)
    figure.bone('glow', figure.sprite('glow', GILT), scale=4.4, add=True)
    figure.bone('plate', 'plate.png', at=(0, -94))
    figure.bone('umbrella', 'umbrella.png', at=(0, 14))
    figure.bone('caption', 'caption.png', at=(-14, -92))
    tracks = {'umbrella': [key(0), key(.9, 'soft', r=150, s=1.04), key(1.8, 'soft', r=360)],
              'glow': [key(0, a=140), key(.9, 'soft', a=220, s=1.08), key(1.8, 'soft', a=140)]}
    for index in range(3):
        dot = drawn(figure, 'dot.png', 14, 14, lambda c: (base.ellipse(c, 0, 0, 5.5, 5.5), filled(c, INK),
                                                          base.ellipse(c, 0, 0, 3.6, 3.6),
                                                          filled(c, '#fff3d6'))) if index == 0 else 'dot.png'
        bone = figure.bone(f'dot{index}', dot, at=(34 + 15 * index, -98))
        t = .1 + .22 * index
        tracks[bone] = [key(0), key(t), key(t + .18, 'out', y=10), key(t + .36, 'in'), key(1.8)]
    with figure.scene('turn', 1.8, True) as s:
        s.tracks.update(tracks)
        s.stream('petal', PETAL, 5, lambda part, index: dict(x=-90 + 180 * part,
                                                             y=50 - 120 * part + 14 * math.sin(part * 9 + index),
                                                             r=300 * part, a=240 * bump(part)), 7, size=.7)


@show('ui', 'other_tanhao')
def exclamation_mark(figure):
    def mark(c):
        base.body(c, 'M -14 -52 C -8 -58 8 -58 14 -52 L 9 14 C 6 18 -6 18 -9 14 Z', VERMILION, 6, .5)
        base.body(c, 'O 0 38 11', VERMILION, 6, .5)
    drawn(figure, 'mark.png', 60, 128, mark, (0, -54))
    figure.bone('mark', 'mark.png')
    figure.movement('pop', 1, True, {'mark': [key(0, s=.1), key(.14, 'back', s=1.15), key(.24, 'soft'), key(.4, r=-9),
                                              key(.5, r=9), key(.6, r=-5), key(.7, r=0), key(1)]})


@show('ui', 'other_gaonengjingbao')
def red_alert(figure):
    """A warning band over the whole width."""
    def band(c):
        c.rectangle(-330, -62, 660, 124)
        filled(c, linear(-330, 0, 330, 0, (0, '#5c1020'), (.5, '#c8262a'), (1, '#5c1020')), 1)
        for edge in (-1, 1):
            for index in range(-18, 19):
                x = index * 20
                c.move_to(x, edge * 62)
                c.line_to(x + 10, edge * 62)
                c.line_to(x + 10 - edge * -10, edge * 46)
                c.line_to(x - edge * -10, edge * 46)
                c.close_path()
            filled(c, '#ffc23c')
            c.move_to(-330, edge * 62)
            c.line_to(330, edge * 62)
            outlined(c, INK, 5)
    drawn(figure, 'band.png', 660, 134, band)
    word(figure, 'word.png', '有人拦路', 84, edge=((0, '#ffd0a0'), (1, '#9a2a20')), glow_color='#ff5a3c')
    figure.bone('glow', figure.sprite('glow', FIRE), scale=(14, 5), add=True)
    figure.bone('band', 'band.png')
    figure.bone('word', 'word.png')
    beat = 1.2
    with figure.scene('alert', beat, True) as s:
        s.tracks['band'] = [key(0, sy=1), key(beat / 2, 'soft', sy=1.06, c=[255, 190, 180]), key(beat, 'soft')]
        s.tracks['word'] = [key(0), key(.12, s=1.1), key(.3, 'soft'), key(beat / 2), key(beat / 2 + .12, s=1.1),
                            key(beat / 2 + .3, 'soft'), key(beat)]
        s.tracks['glow'] = [key(0, a=255), key(beat / 2, 'soft', a=90), key(beat, 'soft', a=255)]
        s.stream('streak', FIRE, 6, lambda part, index: dict(x=420 - 840 * part, y=(-40, 34, -14, 42, 10, -30)[index],
                                                             a=200 * bump(part)), 4)


@show('guide/zhuazi', 'other_dianjizheli')
def pointing_hand(figure):
    """The finger that shows where to tap; its tip lies on the bone."""
    def hand(c):
        skin = '#fde0c6'
        base.body(c, 'M 26 92 L 70 66 L 92 104 L 48 130 Z', VERMILION, 6)
        base.body(c, 'M 18 84 L 64 56 L 72 70 L 26 98 Z', PAPER, 5)
        base.body(c,
                  'M -12 -8 C -18 -18 -2 -28 6 -18 L 26 18 C 40 8 58 20 62 36 C 70 58 58 78 40 84 C 20 90 6 78 0 62 '
                  'C -12 54 -22 44 -16 36 C -10 28 2 34 8 38 Z', skin, 5.5)
        for path in ('M 26 20 C 30 28 34 32 40 34', 'M 40 20 C 42 28 46 34 52 36', 'M 8 38 C 14 44 18 50 18 58'):
            stroke(c, path, '#c98a74', 3)
    frame = drawn(figure, 'hand.png', 200, 280, hand, (0, 20))
    figure.bone('ring', figure.sprite('ring', GILT), add=True, show=-1)
    figure.bone('second', figure.sprite('ring', LIGHT), add=True, show=-1)
    figure.bone('hand', frame, show=-1)
    figure.movement('tap', .9, True, {'hand': [dict(key(0, x=12, y=-16, r=-4), d=0), key(.32, 'in', s=.93),
                                               key(.46, s=.93), key(.9, 'soft', x=12, y=-16, r=-4)],
                                      'ring': [key(0, d=-1), key(.34, d=0, s=.1), key(.8, 'out', s=.9, a=0)]})
    figure.movement('ring', 1, True, {'ring': [dict(key(0, s=.35, a=255), d=0), key(.9, 'out', s=1.1, a=0),
                                               key(1, a=0)], 'second': [dict(key(0, s=.5, a=200), d=0),
            key(.5, 'soft', s=.62), key(1, 'soft', s=.5, a=200)]})
    figure.movement('drag', 1.5, True, {'hand': [dict(key(0, x=-70, y=-10, a=0), d=0), key(.2, x=-70, a=255),
                                                 key(.3, x=-70, s=.94), key(1.05, 'soft', x=70, s=.94),
                                                 key(1.2, x=70, y=-10), key(1.5, x=90, y=-20, a=0)],
                                        'ring': [key(0, d=-1), key(.3, d=0, x=-70, s=.1),
                                                 key(.7, 'out', x=-70, s=.8, a=0)]})


@show('effect', 'effect_qifu')
def prayer_plaque(figure):
    """A wooden plaque that turns over; its face is a painted sign. The star is shown alone in movements 2, 3 and 7."""
    def wood(c):
        base.stroke(c, 'M -14 -62 C -10 -82 10 -82 14 -62', INK, 9)
        base.stroke(c, 'M -14 -62 C -10 -82 10 -82 14 -62', VERMILION, 5)
        base.body(c, 'M -48 -38 L 0 -64 L 48 -38 L 48 56 L -48 56 Z', '#d9a868', 5)
        for y in (-10, 14, 38):
            stroke(c, f'M -42 {y} C -20 {y - 6} 16 {y + 6} 42 {y - 2}', '#a8703c', 1.8, .6)
        stroke(c, 'M -44 -34 L 0 -58 L 44 -34', '#8a5030', 5)

    def on_wood(sign):
        return lambda c: (wood(c), base.ellipse(c, 0, 10, 34, 34), filled(c, '#fff3d6'), base.ellipse(c, 0, 10, 34, 34),
                          outlined(c, '#8a5030', 2.4), sign(c))

    names = ('boat', 'shell', 'lantern', 'fish', 'bun', 'tea', 'flag', 'scroll', 'chest', 'tower', 'bowl', 'book')
    faces = []
    for index, name in enumerate(name for name in names if name in icons.ICONS):
        faces.append(drawn(figure, f'face{index}.png', 110, 150, on_wood(lambda c,
                name=name: icons.put_icon(c, name, 0, 10, 54))))

    def back(c):
        wood(c)
        star4(c, 0, 10, 30, .26)
        filled(c, '#8a5030', .8)
    drawn(figure, 'back.png', 110, 150, back)
    figure.bone('light', figure.sprite('glow', GILT), scale=3.2, add=True, show=-1)
    figure.bone('Layer3', *faces)
    figure.bone('back', 'back.png', show=-1)
    figure.bone('star', figure.sprite('star', GILT), show=-1)
    alone = {'Layer3': [key(0, a=0)]}
    figure.movement('stand', 2, True, {})
    figure.movement('sway', 2, True, {'Layer3': [key(0), key(.5, 'soft', r=4), key(1.5, 'soft', r=-4), key(2, 'soft')]})
    with figure.scene('star_appears', .7, True) as s:
        s.tracks.update(alone, star=[dict(key(0, s=.1, r=-200), d=0), key(.35, 'back', s=1.3), key(.7, 'soft', s=1)])
        s.strike(GILT, .2, size=.8)
    with figure.scene('star_flies', .5, True) as s:
        s.tracks.update(alone, star=[dict(key(0), d=0), key(.5, r=360)])
        s.cycle('glow', GILT, lambda part: dict(a=220), size=2)
    figure.movement('Animation1_Copy1_Copy1_Copy2', .2, True, {'Layer3': [key(0), key(.2, 'in', sx=.03)]})
    figure.movement('Animation1_Copy1_Copy1_Copy3', .25, True, {'Layer3': [key(0, sx=.03), key(.2, 'out', sx=1.05),
            key(.25)]})
    figure.movement('lit', 1.6, True, {'light': [dict(key(0, a=150), d=0), key(.8, 'soft', a=255, s=1.12),
                                                 key(1.6, 'soft', a=150)],
                                       'Layer3': [key(0, c=[255, 250, 225]), key(.8, 'soft', s=1.03),
                                                  key(1.6, 'soft')]})
    figure.movement('star_settled', 1.6, True, {**alone, 'star': [dict(key(0), d=0), key(.8, 'soft', s=1.1, r=8),
                                                                  key(1.6, 'soft')]})
