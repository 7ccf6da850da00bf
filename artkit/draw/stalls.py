"""Six market stalls, from a board on trestles to a palace of trade; and the monkeys of the hot spring."""
from draw.base import GOLD, INK, TURN, body, dark, fill, filled, glow, light, stroke


def ground(c, width=84, color='#6a5a7c'):
    c.save()
    c.translate(0, 70)
    c.scale(width, 15)
    c.arc(0, 0, 1, 0, TURN)
    c.restore()
    filled(c, color, .75)


def goods(c, y, places, size=9):
    for i, x in enumerate(places):
        body(c, f'O {x} {y} {size}', ('#e2553c', '#f5b93a', '#45b487', '#4f97ea', '#9c63dc')[i % 5], 2.6)


def posts(c, places, top, foot, color='#8a5638', width=7):
    for x in places:
        body(c, f'M {x - width / 2} {top} h {width} v {foot - top} h {-width} Z', color, 2.8)


def counter(c, half, top, color='#a8683f', trim='#c58a4c'):
    body(c, f'M {-half} {top} L {half} {top} L {half - 3} 68 L {-half + 3} 68 Z', color)
    for x in range(-half + 16, half - 4, 16):
        stroke(c, f'M {x} {top + 4} L {x} 65', dark(color, .4), 1.6, .7)
    body(c, f'M {-half - 6} {top - 4} L {half + 6} {top - 4} L {half + 5} {top + 5} L {-half - 5} {top + 5} Z', trim,
         2.8)


def awning(c, half, top, foot, colors=('#d8452e', '#fbeed4')):
    strips = 7
    for i in range(strips):
        upper = [-half * .8 + half * 1.6 * k / strips for k in (i, i + 1)]
        lower = [-half + half * 2 * k / strips for k in (i, i + 1)]
        middle = sum(lower) / 2
        body(c, f'M {upper[0]:.1f} {top} L {upper[1]:.1f} {top} L {lower[1]:.1f} {foot} Q {middle:.1f} {foot + 11} '
                f'{lower[0]:.1f} {foot} Z',
             colors[i % 2], 2.6)


def lantern(c, x, y, size=1.0, color='#e8512e'):
    glow(c, x, y, 26 * size, '#ffb25a', .8)
    stroke(c, f'M {x} {y - 17 * size} L {x} {y - 9 * size}', INK, 2.6)
    body(c, f'E {x} {y} {9 * size} {10 * size}', color, 2.4)
    fill(c, f'E {x - 1} {y} {4 * size} {6 * size}', '#ffe08a', .9)
    for end in (-10, 10):
        fill(c, f'M {x - 4 * size} {y + end * size - 1.4} L {x + 4 * size} {y + end * size - 1.4} L {x + 4 * size} '
                f'{y + end * size + 1.4} L {x - 4 * size} {y + end * size + 1.4} Z', GOLD)


def roof(c, half, top, foot, color='#3f5fae'):
    """A curved tiled roof with raised eaves."""
    body(c, f'M {-half * .55} {top} L {half * .55} {top} C {half * .62} {foot - 10} {half * .9} {foot - 4} '
            f'{half + 12} {foot - 7} '
            f'C {half + 9} {foot + 3} {half} {foot + 6} {half * .9} {foot + 6} L {-half * .9} {foot + 6} C {-half} '
            f'{foot + 6} {-half - 9} {foot + 3} {-half - 12} {foot - 7} '
            f'C {-half * .9} {foot - 4} {-half * .62} {foot - 10} {-half * .55} {top} Z', color)
    for i in range(-4, 5):
        stroke(c, f'M {i * half * .12:.1f} {top + 3} L {i * half * .2:.1f} {foot + 3}', dark(color, .45), 2)
    ridge = f'M {-half * .62} {top - 5} L {half * .62} {top - 5} L {half * .56} {top + 3} L {-half * .56} {top + 3} Z'
    body(c, ridge, light(color, .35), 2.6)


def table(c):
    """A board on two trestles, and a rag on a pole against the sun."""
    ground(c)
    body(c, 'M 42 -30 L 48 -30 L 52 66 L 45 66 Z', '#8a6a3c', 2.8)
    body(c, 'M -30 -26 Q 8 -44 62 -36 L 66 -16 Q 44 -22 30 -14 Q 10 -24 -8 -8 Q -18 -18 -34 -8 Z', '#a79a8c')
    body(c, 'M 2 -30 L 18 -33 L 20 -20 L 5 -17 Z', '#7f8fb0', 2)
    for x in (-40, 36):
        for lean in (-10, 10):
            stroke(c, f'M {x} 36 L {x + lean} 67', INK, 9)
            stroke(c, f'M {x} 36 L {x + lean} 66', '#8a5638', 4.5)
    body(c, 'M -62 30 L 62 27 L 63 36 L -61 39 Z', '#c9a468', 2.8)
    goods(c, 20, (-36, -10, 18))


def wooden(c):
    ground(c)
    posts(c, (-54, 54), -34, 66)
    counter(c, 56, 30)
    body(c, 'M -68 -44 L 66 -52 L 70 -36 L -66 -26 Z', '#b58a4c')
    for x in range(-56, 64, 15):
        stroke(c, f'M {x} -43 L {x + 3} -29', '#7a5a2c', 1.6)
    goods(c, 20, (-30, -8, 16, 38))


def cloth_roof(c):
    ground(c)
    posts(c, (-58, 58), -40, 66)
    counter(c, 60, 30)
    goods(c, 20, (-38, -18, 2, 22, 42))
    awning(c, 74, -58, -26)


def lamp_lit(c):
    ground(c)
    glow(c, 0, 10, 90, '#ffb25a', .6)
    posts(c, (-60, 60), -44, 66, '#a8442c')
    body(c, 'M -56 -30 L 56 -30 L 56 26 L -56 26 Z', '#5a3428')
    for x in (-34, 0, 34):
        body(c, f'M {x - 13} -20 L {x + 13} -20 L {x + 13} 4 L {x - 13} 4 Z', '#f0c47a', 2.4)
    counter(c, 62, 30, '#b8683f')
    goods(c, 20, (-40, -20, 0, 20, 40))
    awning(c, 78, -62, -32, ('#3f78b0', '#fbeed4'))
    for x in (-68, 68):
        lantern(c, x, -4)


def carved(c):
    ground(c, 90)
    glow(c, 0, 0, 100, '#ffb25a', .7)
    posts(c, (-62, -24, 24, 62), -36, 66, '#c9503c', 8)
    body(c, 'M -58 -30 L 58 -30 L 58 28 L -58 28 Z', '#f0c47a')
    for x in (-42, 0, 42):
        for k in (-8, 0, 8):
            stroke(c, f'M {x + k} -28 L {x + k} 26', '#a8541c', 1.8)
    counter(c, 66, 32, '#a8442c', '#f0b544')
    goods(c, 22, (-44, -22, 0, 22, 44))
    roof(c, 74, -70, -34)
    for x in (-74, 74):
        lantern(c, x, -8, 1.1)
    body(c, 'M -26 -50 L 26 -50 L 26 -32 L -26 -32 Z', '#2b3a7a', 2.8)
    stroke(c, 'M -16 -41 L 16 -41', GOLD, 4)


def palace(c):
    ground(c, 94, '#8a6a5c')
    glow(c, 0, -6, 110, '#ffd27a', 1)
    posts(c, (-66, -30, 30, 66), -10, 66, '#e0a23c', 9)
    body(c, 'M -62 -8 L 62 -8 L 62 30 L -62 30 Z', '#ffe0a0')
    for x in (-48, 0, 48):
        body(c, f'M {x - 12} 28 L {x - 12} 6 Q {x} -8 {x + 12} 6 L {x + 12} 28 Z', '#c9503c', 2.4)
    counter(c, 70, 34, '#c9503c', '#f7c64c')
    goods(c, 24, (-50, -25, 0, 25, 50))
    roof(c, 78, -36, -10, '#e0a23c')
    posts(c, (-36, 36), -54, -34, '#c9503c', 7)
    body(c, 'M -32 -52 L 32 -52 L 32 -36 L -32 -36 Z', '#fff0c0', 2.6)
    roof(c, 46, -80, -54, '#f0b544')
    body(c, 'O 0 -86 6', '#e2492f', 2.6)
    for x in (-84, 84):
        lantern(c, x, 16, 1.1, '#f0a832')


STALLS = table, wooden, cloth_roof, lamp_lit, carved, palace


def monkey(c, extra):
    """A monkey up to its chest in hot water; extra(context) is what it wears."""
    for x, y in ((-44, -40), (0, -62), (46, -36)):
        stroke(c, f'M {x} {y + 20} C {x + 12} {y + 10} {x - 12} {y} {x + 2} {y - 14}', '#ffffff', 5, .45)
    body(c, 'M -34 60 C -40 24 -24 10 0 10 C 24 10 40 24 34 60 Z', '#a8704a')
    for side in (-1, 1):
        body(c, f'O {side * 35} -8 12', '#a8704a', 3)
        fill(c, f'O {side * 35} -8 6.4', '#f0b89a')
    body(c, 'M -36 -8 C -38 -40 38 -40 36 -8 C 36 16 20 27 0 27 C -20 27 -36 16 -36 -8 Z', '#b57d54')
    body(c, 'M -26 -6 C -28 -26 -6 -26 0 -16 C 6 -26 28 -26 26 -6 C 30 12 14 22 0 22 C -14 22 -30 12 -26 -6 Z',
         '#f6c8a8', 2)
    for side in (-1, 1):
        stroke(c, f'M {side * 17} -5 Q {side * 11} -11 {side * 5} -5', INK, 3.2)
        fill(c, f'E {side * 19} 4 5 3', '#f08a7a', .6)
    stroke(c, 'M -7 10 Q 0 16 7 10', '#8a3c2c', 3)
    fill(c, 'E 0 4 3 2', '#8a4a34')
    extra(c)
    body(c, 'M -74 44 C -50 36 -30 50 0 43 C 30 36 50 50 74 43 C 72 66 40 76 0 76 C -40 76 -72 66 -74 44 Z',
         '#6fb8d8', 3)
    for y, reach in ((53, 46), (62, 30)):
        stroke(c, f'M {-reach} {y} Q {-reach / 2} {y - 5} 0 {y} Q {reach / 2} {y + 5} {reach} {y}', '#e4f8ff', 3, .9)


def towel(c):
    body(c, 'M -24 -30 C -22 -50 22 -50 24 -30 C 12 -24 -12 -24 -24 -30 Z', '#fbf3e4', 3)
    stroke(c, 'M -20 -34 Q 0 -28 20 -34', '#e0553c', 3)
    stroke(c, 'M -15 -42 Q 0 -38 15 -42', '#c9b8a0', 2)


def sunglasses(c):
    for side in (-1, 1):
        body(c, f'M {side * 3} -13 L {side * 26} -13 L {side * 23} 2 Q {side * 13} 8 {side * 5} 1 Z', '#2a2f5c', 3)
        stroke(c, f'M {side * 9} -9 L {side * 15} -9', '#8fb8ff', 3)
    stroke(c, 'M -4 -11 L 4 -11', INK, 4)
