"""The battle card: frame, shadow and the places of figure and bars, with everything that a card does in a fight."""
from __future__ import annotations

import cairo

from draw import base
from draw.base import GOLD, NIGHT, NIGHT_LIGHT, QUALITY, dark, filled, light, linear, mix, outlined, rounded
from rig import Armature, key
from unit import Unit, picture

HALF, TOP, BOTTOM = 130, 140, -150  # the frame's half width, upper and lower edge, in points round its origin
FOOT = 68  # height of the board that carries the bars
MARGIN = 30
BOSS = 'boss'
GRADES = ('C', 'B', 'A', 'S', BOSS)
PICTURES = ('card', 'body', 'shadowd', 'sanka', 'bufflayer', 'hp', 'tama')


def units():
    return [Unit('cardframe/cardanimation', draw_card)]


def draw_card(out):
    card = Armature('cardanimation', 1024)
    for index, shadow in enumerate((soft_shadow(0.45, 12), soft_shadow(0.7, 22))):
        card.picture(f'shadow{index}.png', shadow, (shadow.get_width() / 2, shadow.get_height() / 2))
    for grade in GRADES:
        surface = frame(grade)
        card.picture(f'card_{grade}.png', surface, (HALF + MARGIN, MARGIN - BOTTOM))
    card.bone('all')
    card.bone('shadowd', 'shadow0.png', 'shadow1.png', at=(4, (TOP + BOTTOM) / 2 - 10), parent='all', scale=4)
    card.bone('sanka', None, at=(0, -20), parent='all')
    card.bone('card', *(f'card_{grade}.png' for grade in GRADES), parent='all')
    card.bone('body', None, None, at=(0, BOTTOM + FOOT + 22), parent='all', scale=0.94)
    card.bone('hp', None, at=(0, BOTTOM + 45), parent='all', scale=1.3)
    card.bone('tama', None, None, None, at=(0, BOTTOM + 19), parent='all', scale=1.2, show=1)
    # lasting effects are drawn as large as others, but the card that carries them is made smaller
    card.bone('bufflayer', None, parent='all', scale=1.55)
    card.bone('soundevent', None, show=-1)
    for name, make in MOVES.items():
        for ending, forward in (('_up', 1), ('_down', -1)):
            seconds, tracks, events = make(forward)
            card.movement(name + ending, seconds, True, tracks, events)
    card.write(out, 'cards')


# What the card looks like

def soft_shadow(strength, reach):
    """A shadow at a quarter of its size; the bone draws it large."""
    width, height = HALF / 2 + reach, (TOP - BOTTOM) / 4 + reach
    surface = picture(width, height)
    c = cairo.Context(surface)

    def box(k):
        rounded(k, reach / 2, reach / 2, HALF / 2, (TOP - BOTTOM) / 4, 5)
        filled(k, '#05041a')

    base.soft(c, (0, 0, width, height), box, reach / 5, strength)
    return surface


def frame(grade):
    """The card of a grade, with its window into the night and the board for the bars."""
    boss = grade == BOSS
    color = '#c23a34' if boss else QUALITY[grade]
    metal = GOLD if grade in ('S', BOSS) else light(color, .35)
    width, height = 2 * HALF, TOP - BOTTOM
    surface = picture(width + 2 * MARGIN, height + 2 * MARGIN)
    c = cairo.Context(surface)
    c.translate(MARGIN, MARGIN)

    def outer(k):
        rounded(k, 3, 3, width - 6, height - 6, 30)

    def window(k):
        rounded(k, 15, 15, width - 30, height - FOOT - 18, 19)

    base.body(c, outer, mix(color, '#6a4a3a', .14), 6, .5, .42, .7, .3)
    window(c)
    floor = height - FOOT - 3
    filled(c, linear(0, 15, 0, floor, (0, dark(mix(color, NIGHT, .55), .2)), (.55, mix(color, NIGHT_LIGHT, .45)),
                     (1, light(mix(color, '#7a5a6a', .4), .18))))
    c.save()
    window(c)
    c.clip()
    scenery(c, width, floor, color, grade)
    c.restore()
    base.hollow(c, window, 10, 4, 8, .6, '#0a0620')
    window(c)
    outlined(c, light(color, .5), 2.6, .8)
    foot_board(c, width, height, metal)
    corners(c, width, height, metal, grade)
    return surface


def scenery(c, width, floor, color, grade):
    """Behind the figure: a great star, rays for the better grades, the glow of a lamp on the ground."""
    middle = floor * .44
    if grade in ('A', 'S', BOSS):
        for index in range(14):
            c.save()
            c.translate(width / 2, middle)
            c.rotate(index * base.TURN / 14 + .1)
            c.move_to(0, 0)
            c.line_to(-17, -260)
            c.line_to(17, -260)
            c.close_path()
            filled(c, light(color, .5), .11)
            c.restore()
    base.star4(c, width / 2, middle, 122, .2)
    filled(c, light(color, .4), .22)
    for x, y, radius in ((44, 60, 7), (214, 92, 9), (70, 132, 5), (196, 44, 5), (226, 150, 6)):
        base.star4(c, x, y, radius, .2)
        filled(c, '#ffffff', .4)
    base.glow(c, width / 2, floor - 12, 130, '#ffe0b0', .55, .36)


def foot_board(c, width, height, metal):
    def board(k):
        rounded(k, 3, height - FOOT - 3, width - 6, FOOT, 24)

    base.body(c, board, '#4a2a30', 6, .14, .4, .4, .2)
    rounded(c, 11, height - FOOT + 5, width - 22, FOOT - 16, 17)
    outlined(c, metal, 1.8, .75)


def corners(c, width, height, metal, grade):
    """Studs, plates and jewels: the higher the grade, the richer."""
    rank = GRADES.index(grade)
    jewel = {'C': '#dfe6f2', 'B': '#8ff0c4', 'A': '#9fd0ff', 'S': '#d9a8ff', BOSS: '#ff8a5c'}[grade]
    for side in (-1, 1):
        x = width / 2 + side * (width / 2 - 17)
        if rank >= 2:
            reach = 34 + 5 * rank
            c.save()
            c.translate(width / 2 + side * (width / 2 - 3), 3)
            c.scale(-side, 1)
            base.body(c,
                      f'M -2 14 Q -2 -2 14 -2 L {reach} -2 Q {reach + 5} 6 {reach - 4} 9 Q 26 10 20 20 Q 10 26 9 '
                      f'{reach - 4} ' f'Q 6 {reach + 5} -2 {reach} Z', metal, 4)
            c.restore()
        base.body(c, f'O {x} 17 {6 + rank}', metal, 4)
        base.body(c, f'O {x} 17 {3 + rank * .8}', jewel, 0, .6, .4)
        base.body(c, f'O {x} {height - FOOT - 1} 7', metal, 4)
    if rank >= 3:
        middle = width / 2
        base.body(c,
                  f'M {middle - 46} 3 Q {middle - 20} -2 {middle - 14} -12 Q {middle} -24 {middle + 14} -12 '
                  f'' f'Q {middle + 20} -2 {middle + 46} 3 Q {middle + 16} 12 {middle} 20 Q {middle - 16} 12 '
                      f'{middle - 46} 3 Z', metal, 4)
        base.body(c, f'M {middle} -13 L {middle + 10} 0 L {middle} 13 L {middle - 10} 0 Z', jewel, 3)
    if grade == BOSS:
        for side in (-1, 1):
            c.save()
            c.translate(width / 2 + side * 62, 2)
            c.scale(side, 1)
            base.body(c, 'M -8 4 Q 10 -2 20 -26 Q 30 -4 16 8 Z', '#f4e7cc', 4)
            c.restore()


# What the card does: each function gives seconds, tracks and events; `forward` is 1 up the screen, -1 down

WHITE, FLASH = (255, 255, 255), (255, 120, 100)


def faded(*keys):
    """The same opacity for every picture of the card."""
    return {bone: list(keys) for bone in PICTURES}


def idle(forward):
    return 2.4, {'all': [key(0), key(1.2, 'soft', y=3), key(2.4, 'soft')],
                 'shadowd': [key(0), key(1.2, 'soft', y=-3, s=1.015), key(2.4, 'soft')]}, ()


def move(forward):
    steps = [key(0)]
    for step in range(5):
        begin = step * 0.3
        steps += [key(begin + 0.15, 'out', y=13, r=2.5 if step % 2 else -2.5), key(begin + 0.3, 'in')]
    return 1.5, {'all': steps}, ()


def shanduo(forward):
    return 0.55, {'all': [key(0), key(0.12, 'out', x=78, y=-12 * forward, r=9), key(0.34, x=82, y=-12 * forward, r=7),
                          key(0.55, 'soft')],
                  'body': [key(0), key(0.12, a=150), key(0.34, a=150), key(0.5, a=255)]}, ()


def hurt(forward):
    back = -26 * forward
    shake = [key(0), key(0.05, 'out', y=back, r=-5), key(0.1, x=11, y=back * 0.8, r=4),
             key(0.16, x=-9, y=back * 0.6, r=-3), key(0.22, x=6, y=back * 0.4, r=2), key(0.3, x=-3, y=back * 0.2),
             key(0.42, 'soft')]
    flash = [key(0, c=FLASH), key(0.12, c=FLASH), key(0.3, c=WHITE)]
    return 0.42, {'all': shake, 'card': flash, 'body': flash}, ()


def changeover(forward):
    return 0.5, {'all': [key(0, s=1.35, y=50), key(0.2, 'in'), key(0.27, 'out', sx=1.1, sy=0.86, y=-16),
                         key(0.38, 'soft', sx=0.97, sy=1.04), key(0.5, 'soft')]}, ()


def fen(forward):
    tracks = faded(key(0), key(0.14, c=(255, 200, 170)), key(0.42, 'in', a=0, c=(90, 80, 140)))
    tracks['all'] = [key(0), key(0.14, 'out', s=1.08, r=-3), key(0.42, 'in', s=0.72, y=-34 * forward, r=10)]
    return 0.42, tracks, ()


def fen1(forward):
    return 0.2, faded(key(0, a=0)), ()


def atk1(forward):
    """A short run, a blow, and back."""
    return 0.62, {'all': [key(0), key(0.14, 'out', y=-24 * forward, s=0.95),
                          key(0.26, 'in', y=78 * forward, s=1.1, r=-7), key(0.36, y=70 * forward, s=1.08, r=-5),
                          key(0.62, 'soft')]}, ((0.26, 'attevent'),)


def atk3(forward):
    """A leap that comes down with the card's whole weight."""
    leap = [key(0), key(0.12, 'out', sy=0.9, sx=1.06), key(0.36, 'out', y=66 + 20 * forward, s=1.32, r=-10),
            key(0.48, 'in', y=52 * forward, sx=1.16, sy=0.9, r=6), key(0.58, 'out', y=52 * forward, s=1.04),
            key(0.85, 'soft')]
    shadow = [key(0), key(0.36, 'out', x=14, y=-60, s=0.8, a=140), key(0.48, 'in'), key(0.85)]
    return 0.85, {'all': leap, 'shadowd': shadow}, ((0.48, 'attevent'),)


def skill(forward):
    """Gathers strength, trembling, and lets go."""
    tremble = [key(0), key(0.15, 'out', s=0.94)]
    tremble += [key(0.15 + step * 0.04, x=(-3, 3)[step % 2], s=0.94 + step * 0.005) for step in range(1, 8)]
    tremble += [key(0.56, 'out', y=26 * forward, s=1.2), key(0.72, y=20 * forward, s=1.17), key(1, 'soft')]
    glow = [key(0), key(0.44, c=(255, 236, 170)), key(0.56, c=WHITE), key(1)]
    return 1, {'all': tremble, 'card': glow}, ((0.56, 'attevent'),)


def tuci(forward):
    """A long straight thrust."""
    return 0.6, {'all': [key(0), key(0.16, 'out', y=-40 * forward, sx=1.05, sy=0.93),
                         key(0.25, 'in', y=124 * forward, sx=0.9, sy=1.16),
                         key(0.36, y=112 * forward, sx=0.97, sy=1.05), key(0.6, 'soft')]}, ((0.25, 'attevent'),)


def change(forward):
    return 0.4, {'all': [key(0), key(0.2, 'soft', s=1.1), key(0.4, 'soft')]}, ()


def jump(forward):
    return 0.6, {'all': [key(0), key(0.1, 'out', sy=0.9, sx=1.05), key(0.3, 'out', y=60, sy=1.05),
                         key(0.48, 'in', sy=0.92, sx=1.05), key(0.6, 'soft')]}, ()


def jianyin(forward):
    return 0.4, faded(key(0), key(0.4, a=0)), ()


def unshow(forward):
    return 0.2, faded(key(0, a=0)), ()


def jianxian(forward):
    return 0.4, faded(key(0, a=0), key(0.4, a=255)), ()


MOVES = {make.__name__: make for make in (idle, move, shanduo, hurt, changeover, fen, fen1, atk1, atk3, skill, tuci,
                                          change, jump, jianyin, unshow, jianxian)}
