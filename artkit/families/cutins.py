"""What is laid over a fight: numbers and words that spring from a card, cut-ins, the cut through a dying card, and the
fire round a card that is full of rage."""
from __future__ import annotations

import math

import cairo

from draw.base import GOLD, INK, fill, filled, linear, outlined, star4, stroke
from draw.lettering import brush_word, cream_fill
from draw.sparks import FIRE, LIGHT
from draw.sparks import GOLD as GILT
from draw.sparks import THUNDER
from rig import key
from scenes import Effect, bump
from unit import Unit, picture

BODY_FEET = -105  # where a figure stands on the band of a cut-in
STATUS_WORDS = ('眩晕', '封技', '中毒', '格挡', '燃烧', '冰冻', '免疫', '护盾', '闪避', '吸血', '反击', '减攻', '封怒')
GOOD_WORDS = ('格挡', '免疫', '护盾', '闪避', '吸血', '反击')


def units():
    return [Unit(f'cutins/{make.__name__}', make)
            for make in (numbers_and_words, cut_through_a_card, full_rage, awakened_blaze, one_rushes_in,
                         awakened_rushes_in, two_rush_in, change_of_form, six_rise)]


# Words over cards

def word_picture(word, size, fill=cream_fill, rim='#1a1030', halo='#f0a040'):
    surface = picture(size * (len(word) + 1.3), size * 1.7)
    c = cairo.Context(surface)
    brush_word(c, word, surface.get_width() / 2, surface.get_height() / 2, size, size * (len(word) + .6), fill, rim,
               halo)
    return surface


def tones(top, middle, foot):
    return lambda y0, y1: linear(0, y0, 0, y1, (0, top), (.5, middle), (1, foot))


def rage_mark(count, rises):
    """A flame with as many arrows as the rage changes by steps."""
    surface = picture(150, 84)
    c = cairo.Context(surface)
    c.translate(30, 74)
    color = '#ffb23e' if rises else '#8fa0d8'
    flame = ('M 0 0 C -26 0 -24 -28 -12 -40 C -10 -30 -6 -30 -5 -36 C -6 -50 0 -58 6 -66 C 8 -50 20 -44 18 -28 '
             'C 24 -20 20 0 0 0 Z')
    stroke(c, flame, INK, 8)
    for scale, tone in ((1, '#e2482a' if rises else '#4a5a9c'), (.68, color), (.38, '#fff6c8')):
        c.save()
        c.scale(scale, scale)
        c.new_path()
        fill(c, flame, tone)
        c.restore()
    for index in range(count):
        x = 36 + 21 * index
        arrow = f'M {x} -18 L {x + 12} -38 L {x + 24} -18' if rises else f'M {x} -38 L {x + 12} -18 L {x + 24} -38'
        stroke(c, arrow, INK, 15)
        stroke(c, arrow, color, 8)
        stroke(c, arrow, '#fff6c8', 2.6)
    return surface


def numbers_and_words(out):
    figure = Effect('fonteffects')
    words = []
    for index, word in enumerate(STATUS_WORDS):
        good = word in GOOD_WORDS
        paint = tones('#ffffff', '#c8f4d4', '#4fb98d') if good else tones('#ffffff', '#e6c8ff', '#a06be0')
        figure.picture(f'word{index}.png',
                       word_picture(word, 44, paint, '#12302c' if good else '#2a1248',
                                    '#3fa37c' if good else '#7a3fd0'))
        words.append(f'word{index}.png')
    for rises in (True, False):
        for count in range(1, 5):
            figure.picture(f'rage_{"up" if rises else "down"}{count}.png', rage_mark(count, rises))
    figure.picture('critical.png', word_picture('暴击', 42, tones('#fffbe0', '#ffc23c', '#e8641e'), '#5a1410', '#ff8a3c'))
    figure.picture('total.png', word_picture('总伤害', 50, tones('#fffbe0', '#ffd264', '#e8922e'), '#4a1020', '#ff9a4a'))
    figure.bone('burst', figure.sprite('hit', FIRE), scale=1.25, show=-1)
    figure.bone('rays', figure.sprite('rays', GILT), scale=2.6, show=-1, add=True)
    figure.bone('shuzi', None)
    figure.bone('Layer2', *(f'rage_up{count}.png' for count in range(1, 5)))
    figure.bone('Layer3', *(f'rage_down{count}.png' for count in range(1, 5)))
    figure.bone('zhuangtai', *words)
    figure.bone('critical', 'critical.png', at=(58, 52), show=-1)
    figure.bone('total', 'total.png', at=(0, 62), show=-1)
    places = ('shuzi', 'Layer2', 'Layer3', 'zhuangtai')

    def pop_up(name, seconds, loop, bone, keys, **more):
        tracks = {place: [key(0, a=0)] for place in places if place != bone}
        figure.movement(name, seconds, loop, {**tracks, bone: keys, **more})

    pop_up('common', .85, True, 'shuzi', [key(0, s=.4, y=-8), key(.09, 'out', s=1.3, y=26), key(.18, 'soft', s=1, y=34),
                                          key(.55, y=44), key(.85, 'in', y=84, s=.9, a=0)])
    pop_up('boo', .95, True, 'shuzi', [key(0, s=.5, y=-8), key(.08, 'out', s=1.9, y=22), key(.15, s=1.45, x=-5, y=26),
                                       key(.2, s=1.5, x=5, y=26), key(.26, s=1.45, y=28), key(.65, s=1.4, y=36),
                                       key(.95, 'in', s=1.2, y=84, a=0)],
           burst=[key(0, d=0, s=.2, y=20), key(.08, 'out', s=1.15, r=10, y=20), key(.2, s=1, r=14, y=22),
                  key(.42, 'in', s=.9, r=22, y=24, a=0, d=-1)], critical=[key(0, d=-1), key(.06, d=0, s=2, a=0),
            key(.16, 'in', s=1, r=-6), key(.65, r=-6, y=6), key(.92, 'in', r=-6, y=46, a=0)])
    pop_up('nuup', .9, True, 'Layer2', [key(0, s=.4, y=-20), key(.14, 'back', s=1, y=18), key(.6, y=32),
                                        key(.9, 'in', y=70, a=0)])
    pop_up('nudown', .9, True, 'Layer3', [key(0, s=.4, y=44), key(.14, 'back', s=1, y=24), key(.6, y=6),
                                          key(.9, 'in', y=-30, a=0)])
    pop_up('zhuangtai', .95, True, 'zhuangtai', [key(0, s=1.9, y=24, a=0), key(.12, 'in', s=.92, y=24),
                                                 key(.2, 'soft', s=1, y=26), key(.62, y=36), key(.95, 'in', y=74, a=0)])
    pop_up('zongshanghai', 1.5, False, 'shuzi', [key(0, s=.2, a=0), key(.14, s=.3, a=0), key(.3, 'back', s=1.9),
                                                 key(1.15, s=1.95), key(1.5, 'in', s=2.3, a=0)],
           total=[key(0, d=0, x=-360, a=0), key(.16, 'out', x=0), key(1.15, x=8), key(1.5, 'in', x=240, a=0)],
           rays=[key(0, d=0, s=.2, a=0), key(.3, 'out', s=1, a=150), key(1.15, r=40, a=130),
                 key(1.5, s=1.2, r=52, a=0)])
    figure.write(out, 'NumberEffect')


# Cards that fall or burn

def cut_through_a_card(out):
    """The halves of the card, and the flash of the blade over them."""
    figure = Effect('effect_cut')
    for bone in ('down', 'up'):
        figure.bone(bone, None, None, show=1)
    for name, turn, first, last in (('across', -6, (-26, 34), (34, -40)), ('down', 86, (-46, 8), (46, -12))):
        with figure.scene(name, .95) as s:
            s.line(LIGHT, .02, 0, 0, turn, 1.6, .34, 30)
            s.line(FIRE, .06, 0, 0, turn, 1.3, .4, 20)
            s.strike(LIGHT, .1, size=1.2)
            s.scatter('spark', GILT, .14, 12, near=16, far=130, life=.5, size=1.2, fall=30)
            for bone, (x, y), side in (('up', first, -1), ('down', last, 1)):
                s.tracks[bone] = [key(0), key(.2), key(.5, 'out', x=x * .7, y=y * .7, r=side * 5),
                                  key(.95, 'in', x=x * 1.5, y=y * 1.5 - 30, r=side * 13, a=0)]
    figure.write(out, 'ChopCard')


def burning_edge(scene, hue, half, low, high, size, count):
    """Flames that lick outwards round a card."""
    for index in range(count):
        share = index / count
        side = share * 4 % 1
        edge = int(share * 4)
        x, y, turn = ((-half + 2 * half * side, high, 0), (half, high - (high - low) * side, 80),
                      (half - 2 * half * side, low, 180), (-half, low + (high - low) * side, -80))[edge]
        scene.cycle(f'flame{index % 3 + 1}', hue, lambda part, index=index: dict(sy=.9
                + .3 * math.sin(part * 12.57 + index * 1.7), sx=1 - .12 * math.sin(part * 12.57 + index),
                r=7 * math.sin(part * 6.283 + index)), at=(x, y), rot=turn * .75, size=size * (.8 if edge == 2 else 1),
                    steps=12)


def full_rage(out):
    figure = Effect('effect_nucaomax')
    with figure.scene('rage', .9, True) as s:
        s.cycle('glow', FIRE, lambda part: dict(sx=1 + .04 * math.sin(part * 6.283), sy=1.15, a=190), size=8)
        burning_edge(s, FIRE, 122, -126, 130, .68, 26)
        s.stream('spark', GILT, 9,
                 lambda part, index: dict(x=-120 + 240 * ((index * .618) % 1), y=-60 + 270 * part, a=250 * bump(part)),
                 6, rot=-90)
    figure.write(out, 'cardui')


def awakened_blaze(out):
    """Shown at twice its size."""
    figure = Effect('effect_nuqibaofa')
    with figure.scene('blaze', 1.2, True) as s:
        s.cycle('glow', GILT, lambda part: dict(s=1 + .06 * math.sin(part * 6.283), a=200), size=4.6)
        s.cycle('rays', GILT, lambda part: dict(r=22.5 * part, a=200), size=1.15)
        burning_edge(s, FIRE, 60, -60, 66, .45, 20)
        s.stream('pillar', GILT, 4,
                 lambda part, index: dict(x=(-44, 30, -14, 50)[index], y=-30 + 60 * part, sx=.5, a=190 * bump(part)), 5,
                 at=(0, -50), size=.42)
    figure.write(out, 'cardui')


# Cut-ins

def band_pictures(figure, name, colors, height):
    """A cloth of evening colours, half size, and its gilded edge."""
    cloth = picture(400, height / 2)
    c = cairo.Context(cloth)
    filled_all = linear(0, 0, 400, 0, *((index / (len(colors) - 1), color) for index, color in enumerate(colors)))
    c.set_source(filled_all)
    c.paint()
    c.set_source(linear(0, 0, 0, height / 2, (0, '#0b0826', .55), (.25, '#0b0826', 0), (.75, '#0b0826', 0),
                        (1, '#0b0826', .55)))
    c.paint()
    figure.picture(f'{name}_cloth.png', cloth)
    edge = picture(800, 16)
    c = cairo.Context(edge)
    for width, color in ((14, INK), (8, GOLD), (2.4, '#fff3c4')):
        c.move_to(0, 8)
        c.line_to(800, 8)
        outlined(c, color, width)
    for x in range(40, 800, 90):
        star4(c, x, 8, 8, .3)
        filled(c, '#fffbe0')
    figure.picture('edge.png', edge)


def band(figure, scene, name, hue, y, height, seconds, tilt, side=1):
    """Runs in from one side, stays while streaks of speed fly along it, and runs out."""
    come, go = .14, seconds - .16
    top = figure.bone(f'{name}_band', at=(0, y), rot=tilt)
    scene.tracks[top] = [key(0, x=-side * 860), key(come, 'out'), key(go, x=side * 14),
                         key(seconds, 'in', x=side * 900)]
    figure.bone(f'{name}_cloth', f'{name}_cloth.png', parent=top, scale=2)
    for index in range(16):
        t = .04 + .055 * index
        if t > go - .1:
            break
        scene.put('streak', hue, [key(t, x=side * 420, a=0), key(t + .06, x=side * 230, a=210),
                                  key(t + .2, x=-side * 250, a=210), key(t + .26, x=-side * 420, a=0)],
                  (0, scene.chance.uniform(-.42, .42) * height), 0, (scene.chance.uniform(.7, 1.5), .5), parent=top)
    for edge in (-1, 1):
        figure.bone(f'{name}_edge{edge}', 'edge.png', at=(0, edge * height / 2), parent=top)


def rushing_figure(figure, scene, bone, x, y, size, seconds, side=1):
    """A place for a card's figure, which rushes in, slows down and rushes on."""
    figure.bone(bone, None, at=(x, y), scale=(size * side, size))
    scene.tracks[bone] = [key(0, x=-side * 640, r=10 * side), key(.1, x=-side * 640, r=10 * side),
                          key(.26, 'out', x=side * 6, r=-3 * side), key(.34, 'soft', x=0),
                          key(seconds - .2, x=side * 26), key(seconds, 'in', x=side * 760, r=12 * side)]


def skill_name(figure, scene, x, y, seconds, size=1):
    figure.bone('wenzi', None, at=(x, y), rot=-4, scale=size)
    scene.tracks['wenzi'] = [key(0, s=3, a=0), key(.3, s=3, a=0), key(.42, 'in', s=.94), key(.5, 'soft', s=1),
                             key(seconds - .2, s=1.04), key(seconds, 'in', x=420, a=0)]
    scene.strike(GILT, .42, x, y, 1.7)


def one_rushes_in(out):
    figure, seconds = Effect('cutin_skill1'), 1.25
    band_pictures(figure, 'dusk', ('#f08a4a', '#c23a30', '#5c2260', '#232a6c'), 230)
    with figure.scene('cutin', seconds) as s:
        band(figure, s, 'dusk', LIGHT, 0, 230, seconds, -3)
        s.flash(GILT, .2, -130, 20, 9, .8, 200)
        rushing_figure(figure, s, 'tou', -140, BODY_FEET - 4, 1.22, seconds)
        skill_name(figure, s, 118, -26, seconds)
        s.sound(.2, 'sound/effect/cutin.mp3')
        s.event(seconds - .12, 'over')
    figure.write(out, 'cutin')


def awakened_rushes_in(out):
    figure, seconds = Effect('cutin_juexingji'), 1.4
    band_pictures(figure, 'fire', ('#ffd264', '#f0702a', '#b8262e', '#4a1238'), 260)
    with figure.scene('cutin', seconds) as s:
        band(figure, s, 'fire', GILT, 0, 260, seconds, -4)
        for line, size in ((-118, 1.15), (122, .8)):
            for index in range(13):
                s.put(f'flame{index % 3 + 1}', FIRE,
                      [key(.1, sx=.6, sy=.2),
                       *(key(.1 + .15 * step, 'soft', sy=(.85, 1.2)[(step + index) % 2], r=(-6, 6)[step % 2])
                         for step in range(1, 7)), key(seconds - .14, 'in', sy=.2, a=0)],
                      (-350 + 58 * index, line + (index - 6) * 3.4), 0, size * s.chance.uniform(.75, 1.15))
        s.pop('rays', GILT, .16, 1.1, -130, 50, 3.2, .3, .25, 1.2, 0, 60, 210)
        rushing_figure(figure, s, 'tou', -140, BODY_FEET - 14, 1.25, seconds)
        s.scatter('spark', FIRE, .26, 20, -130, 0, 60, 330, .8, 1.8)
        skill_name(figure, s, 118, -30, seconds)
        s.sound(.2, 'sound/effect/cutin.mp3')
        s.event(seconds - .12, 'over')
    figure.write(out, 'cutin')


def two_rush_in(out):
    figure, seconds = Effect('cutin_hetiji'), 1.28
    band_pictures(figure, 'warm', ('#f08a4a', '#c23a30', '#6a2256', '#2a1c58'), 210)
    band_pictures(figure, 'cool', ('#141a3c', '#2b3a7a', '#2f7f9a', '#7fd8c8'), 210)
    with figure.scene('cutin', seconds) as s:
        band(figure, s, 'warm', LIGHT, 172, 210, seconds, -4, 1)
        rushing_figure(figure, s, 'tou', -150, 172 - 98, 1.02, seconds, 1)
        band(figure, s, 'cool', THUNDER, -172, 210, seconds, -4, -1)
        rushing_figure(figure, s, 'tou2', 150, -172 - 98, 1.02, seconds, -1)
        s.pop('rays', GILT, .34, .8, 0, 0, 3, .3, .25, 1.2, 0, 50, 200)
        skill_name(figure, s, 128, 172, seconds, .86)  # beside the first, above the second
        s.sound(.2, 'sound/effect/cutin.mp3')
        s.event(seconds - .12, 'over')
    figure.write(out, 'cutin')


def change_of_form(out):
    """The first form goes up in light, and the second stands there."""
    figure = Effect('cutin_skill4')
    figure.bone('renwuA', None, at=(0, -130))
    figure.bone('renwuB', None, at=(0, -130), show=-1)
    for name, seconds, turn, size in (('own', 1.7, .8, 1.25), ('foe', .65, .28, .8)):
        with figure.scene(name, seconds) as s:
            s.tracks['renwuA'] = [key(0, d=0, s=size), key(turn * .5, 'soft', s=size * .96),
                                  key(turn, 'in', s=size * 1.06, d=-1)]
            s.tracks['renwuB'] = [key(0, d=-1, s=size * 1.06), key(turn, d=0, s=size * 1.25),
                                  key(turn + (seconds - turn) * .3, 'out', s=size), key(seconds, s=size)]
            s.seal(GILT, 0, seconds * .95, 0, -126, 1.3 * size, 240, .34)
            s.rise('spark', FIRE, 0, 16, 0, -120, 110 * size, 330 * size, turn, 1.3, 14, turn * .4, straight=True)
            s.pillar(GILT, turn * .45, turn * 1.1, 0, -130, 1.3 * size, 1.8)
            s.flash(LIGHT, turn - .1, 0, 0, 15 * size, .55, 255)
            s.strike(LIGHT, turn - .02, 0, 0, 2.4 * size)
            s.scatter('spark', GILT, turn, 18, 0, 0, 50, 260 * size, seconds - turn, 1.6)
            if name == 'own':
                s.fire(FIRE, turn, .8, 0, -130, 130, 9, 1.1)
            s.event(seconds - (.2 if name == 'own' else .05), 'over')
    figure.write(out, 'cutin')


def six_rise(out):
    figure = Effect('cutin_zhaohuan')
    with figure.scene('rise', 2.4) as s:
        s.seal(THUNDER, 0, 2.3, 0, -60, 2.3, 260, .4)
        s.pop('glow', THUNDER, 0, 2.3, 0, -20, 13, .4, .2, 1.1, alpha=190)
        places = ((-190, 20), (0, 46), (190, 20), (-220, -110), (0, -140), (220, -110))
        for index, (x, y) in enumerate(places):
            t = .3 + .14 * index
            s.pillar(THUNDER, t, .7, x, y, 1)
            bone = figure.bone(str(index + 1), None, at=(x, y), scale=.66, show=-1)
            s.tracks[bone] = [key(0, d=-1, y=-60), key(t + .14, d=0, y=-60, s=.3), key(t + .34, 'back', s=1), key(2.4)]
            s.strike(THUNDER, t + .16, x, y + 60, 1)
        s.rise('spark', THUNDER, .2, 24, 0, -120, 270, 420, 1, 1.4, 18, .8, straight=True)
    figure.write(out, 'cutin')
