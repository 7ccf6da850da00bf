"""Signs of the interface, drawn in a box of 64 round 0, 0: what a key, a row or a sum of money is about."""
import math

from draw.base import GOLD, INK, PI, TURN
from draw.base import body, fill, filled, glow, light, linear, outlined, radial, star4, stroke
from draw.lettering import text

ICONS = {}


def icon(draw):
    """Registers a drawing under its function's name."""
    ICONS[draw.__name__.rstrip('_')] = draw
    return draw


def put_icon(c, name, x, y, size=64):
    """Draws a sign with its middle at x, y."""
    c.save()
    c.translate(x, y)
    c.scale(size / 66, size / 66)
    ICONS[name](c)
    c.restore()


def sparkle(c, x, y, radius):
    star4(c, x, y, radius, .22)
    filled(c, '#ffffff')


@icon
def boat(c):
    stroke(c, 'M 1 16 L 1 -30', INK, 6)
    stroke(c, 'M 1 16 L 1 -29', '#a8724a', 2.6)
    body(c, 'M 5 -26 C 20 -22 28 -8 27 9 L 5 11 C 9 -2 9 -14 5 -26 Z', '#f6e6c4')
    stroke(c, 'M 9 -14 L 21 -10 M 10 -4 L 26 -1', '#b98a54', 1.8)
    body(c, 'M -3 -22 C -16 -16 -24 -4 -24 8 L -3 10 C -7 0 -7 -12 -3 -22 Z', '#e0553c')
    stroke(c, 'M -8 -11 L -17 -6 M -7 -1 L -23 3', '#8c2420', 1.8)
    body(c, 'M -31 10 C -22 15 18 16 31 7 C 30 18 24 27 16 28 L -15 28 C -24 27 -30 19 -31 10 Z', '#8a5638')
    stroke(c, 'M -25 18.5 C -12 22 14 22 26 17', GOLD, 2.4)
    body(c, 'M 1 -31 L 13 -28 L 1 -24 Z', '#f5c451', 2)


@icon
def blades(c):
    for s in (-1, 1):
        c.save()
        c.scale(s, 1)
        c.rotate(.72)
        body(c, 'M -5 10 L -5 -24 Q -4 -31 1 -34 Q 6 -28 5.5 -20 L 5 10 Z', '#cfdaf2', 2.6)
        stroke(c, 'M 0 6 L .5 -24', '#7f8fc0', 1.6)
        body(c, 'M -11 8 Q 0 13 11 8 L 11 14 Q 0 19 -11 14 Z', '#f0b544', 2.6)
        body(c, 'M -4 16 L 4 16 L 4 28 L -4 28 Z', '#b23a2a' if s > 0 else '#2f7f68', 2.6)
        body(c, 'O 0 30 4.6', '#f0b544', 2.4)
        c.restore()


@icon
def chest(c):
    glow(c, 0, 0, 34, '#ffd76a', .5)
    body(c, 'M -27 0 L 27 0 L 25 25 Q 24 28 20 28 L -20 28 Q -24 28 -25 25 Z', '#8c5636')
    body(c, 'M -29 0 C -29 -20 -20 -26 0 -26 C 20 -26 29 -20 29 0 Z', '#a4683f')
    for s in (-1, 1):
        body(c, f'M {14 * s:g} -24 Q {19 * s:g} -12 {19 * s:g} 0 L {12 * s:g} 0 Q {12 * s:g} -12 {8 * s:g} -25 Z',
             '#f2bb48', 2)
        body(c, f'M {12 * s:g} 4 L {19 * s:g} 4 L {17.5 * s:g} 28 L {11 * s:g} 28 Z', '#f2bb48', 2)
    fill(c, 'M -27 -1 L 27 -1 L 26 4 L -26 4 Z', '#fff0a8')
    stroke(c, 'M -28 -1.5 L 28 -1.5 M -27 4.5 L 27 4.5', INK, 2.4)
    body(c, 'M -7 -4 L 7 -4 L 7 6 Q 7 12 0 13 Q -7 12 -7 6 Z', '#ffd662', 2.6)
    fill(c, 'O 0 2 2.4 M -1.2 2 L 1.2 2 L 2 8 L -2 8 Z', INK)


@icon
def shell(c):
    body(c, 'M 0 -29 C 7 -31 12 -27 15 -24 C 22 -23 26 -16 26 -10 C 31 -4 28 4 23 8 L 7 22 L -7 22 L -23 8 C -28 4 '
            '-31 -4 -26 -10 C -26 -16 -22 -23 -15 -24 C -12 -27 -7 -31 0 -29 Z', '#f0a58c')
    for x in (-21, -11, 0, 11, 21):
        stroke(c, f'M {x * .2:g} 19 Q {x * .6:g} 0 {x:g} {-14 if abs(x) > 15 else -23 if x else -25:g}', '#b45a4c', 2)
    body(c, 'M -12 20 Q 0 13 12 20 L 9 28 Q 0 31 -9 28 Z', '#d9785e', 2.6)
    glow(c, 0, 6, 17, '#ffffff', .5)
    body(c, 'O 0 7 9', '#f7f2ff', 2.6, .8, .22, .9, .2)
    fill(c, 'O -3 4 2.6', '#ffffff')


@icon
def lantern(c):
    glow(c, 0, 0, 36, '#ff9a4a', .5)
    stroke(c, 'M 0 -32 L 0 -24', INK, 5)
    stroke(c, 'M 0 -32 L 0 -24', GOLD, 2)
    stroke(c, 'M -4 22 L -4 31 M 0 22 L 0 33 M 4 22 L 4 31', INK, 4.4)
    stroke(c, 'M -4 22 L -4 31 M 0 22 L 0 33 M 4 22 L 4 31', '#f08a3a', 2)
    body(c, 'M -10 -20 C -29 -18 -29 16 -10 18 L 10 18 C 29 16 29 -18 10 -20 Z', '#e2492f',
         gradient=radial(-2, 0, 28, (0, '#ffe58a'), (.4, '#fb8a3e'), (.8, '#de432c'), (1, '#a82a24')))
    stroke(c, 'M -5 -19 C -14 -10 -14 8 -5 17 M 5 -19 C 14 -10 14 8 5 17 M 0 -19 L 0 17', '#8e1f1c', 1.6, .7)
    for y in (-24, 17):
        body(c, f'M -12 {y:g} L 12 {y:g} L 10 {y + 6:g} L -10 {y + 6:g} Z', '#f2bb48', 2.4)


@icon
def flag(c):
    stroke(c, 'M -18 30 L -18 -29', INK, 7)
    stroke(c, 'M -18 30 L -18 -28', '#b07a4c', 3)
    body(c, 'M -16 -25 C -4 -31 8 -18 27 -24 C 22 -14 23 -6 28 3 C 10 9 -2 -4 -16 3 Z', '#3fa37c')
    star4(c, 4, -11, 10, .34)
    filled(c, '#fff0b0')
    body(c, 'O -18 -30 4', '#f5c451', 2.2)


@icon
def hammer(c):
    body(c, 'M -24 14 L 14 14 C 22 14 28 10 30 9 C 29 18 20 21 12 21 L 10 24 L 14 30 L -18 30 L -14 24 L -16 21 Q '
            '-24 21 -24 14 Z', '#7d8cb8')
    c.save()
    c.translate(-1, -6)
    c.rotate(-.62)
    body(c, 'M -3.5 -6 L 3.5 -6 L 4 25 L -4 25 Z', '#b57d4c', 2.6)
    body(c, 'M -16 -20 L 13 -20 Q 18 -19 18 -13 Q 18 -7 13 -6 L -16 -6 Q -19 -13 -16 -20 Z', '#dfe6f6', 2.8)
    body(c, 'M -5 -21 L 5 -21 L 5 -5 L -5 -5 Z', '#f2bb48', 2.2)
    c.restore()
    for x, y, r in ((20, -2, 7), (25, -14, 4.5), (11, 5, 4)):
        star4(c, x, y, r, .24)
        filled(c, '#ffe27a')


@icon
def bowl(c):
    for x in (-10, 1, 12):
        stroke(c, f'M {x:g} -12 C {x - 6:g} -18 {x + 6:g} -20 {x:g} -28', '#ffffff', 3.2, .75)
    c.save()
    c.rotate(-.0)
    stroke(c, 'M 6 -6 L 29 -25 M 12 -4 L 32 -18', INK, 5.4)
    stroke(c, 'M 6 -6 L 29 -25 M 12 -4 L 32 -18', '#d98a4c', 2.4)
    c.restore()
    body(c, 'E 0 -1 27 8', '#f6cf7c', 2.8)
    stroke(c, 'M -18 -2 Q -10 -6 -2 -2 M -8 2 Q 2 -3 12 1', '#c98738', 2)
    body(c, 'O 10 -2 5', '#fff8e6', 2)
    fill(c, 'O 10 -2 2.4', '#f5a13a')
    fill(c, 'E -11 -1 5 2', '#4fae74')
    body(c, 'M -28 0 C -24 8 24 8 28 0 C 28 16 18 25 11 26 L 10 29 L -10 29 L -11 26 C -18 25 -28 16 -28 0 Z',
         '#3f62b4')
    stroke(c, 'M -22 12 Q -17 7 -12 13 Q -6 18 0 13 Q 6 8 12 13 Q 17 17 22 12', '#e6efff', 2.2)


@icon
def scroll(c):
    body(c, 'M -19 -22 L 19 -22 L 19 20 L -19 20 Z', '#f7e9c8')
    stroke(c, 'M -11 -12 L 11 -12 M -11 -4 L 11 -4 M -11 4 L 4 4', '#9a7348', 2.6)
    body(c, 'O 10 11 6', '#d8452e', 2)
    star4(c, 10, 11, 4.4, .34)
    filled(c, '#ffe6c0')
    for y in (-25, 21):
        body(c, f'M -25 {y - 4:g} L 25 {y - 4:g} L 25 {y + 4:g} L -25 {y + 4:g} Z', '#8c5636', 2.6)
        for s in (-1, 1):
            body(c, f'O {27 * s:g} {y:g} 5', '#f2bb48', 2.4)


@icon
def bag(c):
    body(c, 'M -10 -14 C -34 0 -32 28 -16 29 L 16 29 C 32 28 34 0 10 -14 Z', '#3f78b0')
    body(c, 'M -14 -28 Q -7 -22 0 -28 Q 7 -22 14 -28 L 9 -13 L -9 -13 Z', '#5b97cc', 2.8)
    body(c, 'M -12 -15 Q 0 -10 12 -15 L 12 -9 Q 0 -4 -12 -9 Z', '#f2bb48', 2.4)
    stroke(c, 'M 9 -9 C 16 -4 14 2 17 6', INK, 4.6)
    stroke(c, 'M 9 -9 C 16 -4 14 2 17 6', GOLD, 2.2)
    body(c, 'O 0 10 9.5', '#f6e6c4', 2.4)
    star4(c, 0, 10, 7.5, .34)
    filled(c, '#d8452e')


@icon
def people(c):
    body(c, 'M 2 28 C 2 8 12 2 20 2 C 28 2 31 14 31 28 Z', '#3fa37c')
    body(c, 'O 18 -8 10', '#f4cfa8', 2.8)
    body(c, 'M 7 -8 C 6 -22 30 -24 29 -8 C 24 -10 22 -14 20 -16 C 16 -10 11 -9 7 -8 Z', '#5a3a2e', 2.6)
    body(c, 'M -31 30 C -31 8 -20 1 -9 1 C 2 1 13 8 13 30 Z', '#d8452e')
    stroke(c, 'M -16 3 L -8 13 L -1 3', '#ffe6b0', 3)
    body(c, 'O -9 -11 13', '#f8d8b2', 2.8)
    body(c, 'O -9 -27 6', '#2f2a48', 2.6)
    body(c, 'M -23 -9 C -25 -29 7 -31 5 -9 C 0 -11 -4 -15 -6 -19 C -10 -12 -17 -10 -23 -9 Z', '#2f2a48', 2.6)
    stroke(c, 'M -16 -25 L -2 -27', GOLD, 2.6)
    fill(c, 'O -13 -7 1.7 O -4 -7 1.7', INK)


def _ingot(c, color, shine):
    body(c, 'M -30 -2 C -26 -4 -22 2 -18 4 L 18 4 C 22 2 26 -4 30 -2 C 31 14 22 24 14 25 L -14 25 C -22 24 -31 14 '
            '-30 -2 Z', color)
    body(c, 'M -17 5 C -17 -12 -10 -18 0 -18 C 10 -18 17 -12 17 5 C 10 11 -10 11 -17 5 Z', light(color, .25), 2.8)
    fill(c, 'E -6 -8 4 5', '#ffffff', .8)
    stroke(c, 'M -20 15 Q 0 21 20 15', shine, 2, .8)


@icon
def silver(c):
    _ingot(c, '#c3cfe8', '#ffffff')


@icon
def gold(c):
    glow(c, 0, 0, 34, '#ffd25a', .35)
    _ingot(c, '#f5b93a', '#fff3c0')
    sparkle(c, 20, -14, 8)


@icon
def coin(c):
    body(c, 'O 0 0 27', '#eead42')
    c.arc(0, 0, 20, 0, TURN)
    outlined(c, '#a8661e', 2.2)
    star4(c, 0, 0, 17, .36)
    filled(c, '#6a3514')
    star4(c, -1, -1.4, 14, .36)
    filled(c, '#fff0b8')


@icon
def tea(c):
    for x in (-6, 5):
        stroke(c, f'M {x:g} -18 C {x - 5:g} -23 {x + 5:g} -25 {x:g} -31', '#ffffff', 3, .7)
    stroke(c, 'M 20 -4 C 32 -8 32 14 17 13', INK, 8.5)
    stroke(c, 'M 20 -4 C 32 -8 32 14 17 13', '#5cbd9b', 3.6)
    body(c, 'M -23 -12 L 23 -12 C 23 12 16 22 8 23 L -8 23 C -16 22 -23 12 -23 -12 Z', '#45a987')
    body(c, 'E 0 -12 23 6.5', '#cfeadc', 2.8)
    fill(c, 'E 0 -11.4 18 4', '#c98738')
    body(c, 'M -26 23 L 26 23 Q 22 30 12 30 L -12 30 Q -22 30 -26 23 Z', '#8c5636', 2.6)
    stroke(c, 'M -13 2 Q -8 -4 -3 2 Q 2 8 7 2 Q 11 -3 14 1', '#e6fff0', 2.2)


@icon
def bun(c):
    for x in (-8, 6):
        stroke(c, f'M {x:g} -22 C {x - 4:g} -25 {x + 4:g} -28 {x:g} -32', '#ffffff', 3, .7)
    body(c, 'M -28 12 C -30 -6 -12 -20 0 -21 C 12 -20 30 -6 28 12 C 26 20 -26 20 -28 12 Z', '#fbeed4', 3, .6, .22)
    stroke(c, 'M 0 -18 C -2 -10 -10 -6 -15 -5 M 0 -18 C 2 -10 8 -4 16 -3 M 0 -18 C -1 -8 0 -2 2 4 M 0 -18 C -8 -15 '
              '-14 -12 -18 -9', '#c39a66', 2)
    body(c, 'M -30 13 L 30 13 L 27 27 Q 0 32 -27 27 Z', '#c58a4c')
    stroke(c, 'M -28 18 L 28 18 M -27 23 L 27 23', '#7c4c26', 1.6)
    stroke(c, 'M -16 14 L -15 28 M -5 14 L -5 29 M 6 14 L 6 29 M 17 14 L 16 28', '#7c4c26', 1.4)


@icon
def key(c):
    c.save()
    c.rotate(.7)
    body(c, 'M -4 -4 L 4 -4 L 4 30 L 13 30 L 13 24 L 9 24 L 9 20 L 13 20 L 13 14 L 4 14 Z', '#f0b03c', 2.6)
    body(c, 'M -4 -4 L 4 -4 L 4 31 L -4 31 Z', '#f0b03c', 2.6)
    body(c, 'O 0 -16 15', '#f5c451', 3)
    fill(c, 'O 0 -16 7.6', INK)
    glow(c, 0, -16, 10, '#6fd0ff', .6)
    body(c, 'O 0 -16 5.5', '#58b4f0', 1.6)
    c.restore()


@icon
def fish(c):
    c.save()
    c.rotate(-.35)
    body(c, 'M 14 0 L 31 -14 Q 27 0 31 14 Z', '#ee7a4a', 2.8)
    body(c, 'M -6 -14 L 8 -24 L 12 -10 Z', '#ee7a4a', 2.6)
    body(c, 'M -30 2 C -20 -18 8 -20 20 0 C 8 20 -20 20 -30 2 Z', '#f29a5c')
    stroke(c, 'M -13 -11 Q -7 1 -13 13', '#b4482c', 2.2)
    stroke(c, 'M -4 -6 q 5 4 0 8 M 5 -8 q 5 4 0 8 M 4 3 q 5 4 0 8', '#c85c38', 2)
    fill(c, 'O -20 -2 3.6', '#ffffff')
    fill(c, 'O -20 -2 2', INK)
    c.restore()


@icon
def jar(c):
    body(c, 'M -11 -17 C -30 -8 -28 24 -14 28 L 14 28 C 28 24 30 -8 11 -17 Z', '#9a5a3c')
    body(c, 'M -14 -28 Q 0 -33 14 -28 L 12 -15 Q 0 -11 -12 -15 Z', '#d8452e', 2.8)
    stroke(c, 'M -12 -17 Q 0 -12 12 -17', INK, 5)
    stroke(c, 'M -12 -17 Q 0 -12 12 -17', GOLD, 2.4)
    c.save()
    c.translate(0, 8)
    c.rotate(PI / 4)
    body(c, 'M -10 -10 L 10 -10 L 10 10 L -10 10 Z', '#f6e2b4', 2.4)
    c.restore()
    text(c, '酒', 0, 8, 17, '#8c2420')


@icon
def letter(c):
    body(c, 'M -29 -19 L 29 -19 L 29 21 L -29 21 Z', '#f9ecd0')
    stroke(c, 'M -28 20 L -7 1 M 28 20 L 7 1', '#b98f5a', 2.2)
    body(c, 'M -29 -19 L 29 -19 L 4 6 Q 0 9 -4 6 Z', '#fff7e4', 2.8)
    body(c, 'O 0 5 8.5', '#d8452e', 2.4)
    star4(c, 0, 5, 7, .2)
    filled(c, '#ffe6c0')


@icon
def gear(c):
    def edge(k):
        k.new_sub_path()
        for i in range(8):
            alpha = i * PI / 4
            for j, (q, d) in enumerate(((20, -.30), (29, -.19), (29, .19), (20, .30))):
                (k.line_to if i or j else k.move_to)(q * math.cos(alpha + d), q * math.sin(alpha + d))
        k.close_path()

    body(c, edge, '#e8b04a')
    body(c, 'O 0 0 9', '#2b3a7a', 2.8)


@icon
def horn(c):
    body(c, 'M -28 -6 L -12 -9 L 14 -25 L 14 23 L -12 8 L -28 6 Z', '#f0b03c')
    body(c, 'E 14 -1 6 24', '#ffe09a', 2.8)
    body(c, 'M -20 7 L -9 9 L -5 24 L -14 26 Z', '#c9782c', 2.6)
    stroke(c, 'M 25 -10 Q 30 -1 25 8', '#fff3d0', 3.4)


@icon
def dice(c):
    body(c, 'M 0 -29 L 26 -16 L 0 -3 L -26 -16 Z', '#fffaf0')
    body(c, 'M -26 -16 L 0 -3 L 0 29 L -24 15 Z', '#f1dcb4')
    body(c, 'M 26 -16 L 0 -3 L 0 29 L 24 15 Z', '#d3b384')
    fill(c, 'E 0 -16 5.4 3.2', '#d8452e')
    for x, y in ((-19, -3), (-13, 7), (-7, 17), (7, 15), (18, -1)):
        fill(c, f'E {x} {y} 2.7 3.8', INK)


@icon
def map(c):
    body(c, 'M -29 -18 L -10 -25 L 10 -17 L 29 -24 L 29 18 L 10 25 L -10 17 L -29 24 Z', '#f3dfb4')
    stroke(c, 'M -10 -24 L -10 16 M 10 -17 L 10 24', '#b98f5a', 2)
    c.set_dash([4, 5])
    stroke(c, 'M -21 12 C -12 0 -4 12 2 2 C 8 -8 12 -2 18 -6', '#d8452e', 3)
    c.set_dash([])
    stroke(c, 'M 15 -11 L 22 -4 M 22 -11 L 15 -4', '#8c1f1c', 3.4)
    fill(c, 'O -21 13 3.4', '#3f62b4')


@icon
def book(c):
    body(c, 'M -22 -27 L 19 -27 Q 23 -27 23 -23 L 23 27 L -18 27 Q -23 27 -23 22 Z', '#35559e')
    body(c, 'M -19 21 L 23 20 L 23 28 L -18 28 Q -23 25 -19 21 Z', '#f7e9c8', 2.4)
    stroke(c, 'M -14 -26 L -14 20', '#8fb0ee', 2)
    body(c, 'M -6 -19 L 15 -19 L 15 8 L -6 8 Z', '#f4e2b8', 2.2)
    star4(c, 4.5, -6, 9, .3)
    filled(c, '#d8452e')


@icon
def house(c):
    body(c, 'M -20 -2 L 20 -2 L 20 27 L -20 27 Z', '#f0d6a2')
    fill(c, 'M -14 6 L -7 6 L -7 16 L -14 16 Z M 7 6 L 14 6 L 14 16 L 7 16 Z', '#ff9f3c')
    body(c, 'M -5 8 L 5 8 L 5 27 L -5 27 Z', '#a8442c', 2.2)
    body(c, 'M -13 -25 L 13 -25 C 15 -12 22 -6 32 -5 C 31 0 27 3 22 3 L -22 3 C -27 3 -31 0 -32 -5 C -22 -6 -15 -12 '
            '-13 -25 Z', '#3f5fae')
    stroke(c, 'M -6 -23 L -10 1 M 6 -23 L 10 1 M 0 -23 L 0 1', '#23356e', 2)
    body(c, 'M -16 -29 L 16 -29 L 14 -23 L -14 -23 Z', '#f2bb48', 2.4)


@icon
def token(c):
    stroke(c, 'M 0 -24 C -8 -34 8 -34 0 -24', INK, 5)
    stroke(c, 'M 0 -24 C -8 -34 8 -34 0 -24', '#e2492f', 2.4)
    body(c, 'M -13 -25 L 13 -25 L 20 -16 L 20 20 L 13 28 L -13 28 L -20 20 L -20 -16 Z', '#f0b544')
    body(c, 'M -9 -18 L 9 -18 L 13 -12 L 13 16 L 9 21 L -9 21 L -13 16 L -13 -12 Z', '#a8342a', 2.2)
    text(c, '令', 0, 2, 23, '#ffe9b4')


@icon
def stall(c):
    body(c, 'M -25 4 L 25 4 L 25 28 L -25 28 Z', '#8c5636')
    fill(c, 'M -20 8 L 20 8 L 20 16 L -20 16 Z', '#ffcf6a')
    body(c, 'O -11 14 5', '#e2553c', 2)
    body(c, 'O 1 14 5', '#f5b93a', 2)
    body(c, 'O 12 14 5', '#45b487', 2)
    body(c, 'M -28 17 L 28 17 L 27 23 L -27 23 Z', '#c58a4c', 2.4)
    for i in range(5):
        x = -30 + i * 12
        body(c, f'M {-22 + i * 8.8:g} -24 L {-13.2 + i * 8.8:g} -24 L {x + 12:g} 0 Q {x + 6:g} 8 {x:g} 0 Z',
             '#d8452e' if i % 2 == 0 else '#fbeed4', 2.4)


@icon
def shard(c):
    glow(c, 0, 0, 34, '#8f9cff', .6)
    body(c, 'M 0 -30 L 13 -8 L 7 27 L -8 25 L -14 -6 Z', '#8ca4ff', 3, .6)
    fill(c, 'M 0 -29 L 1 -6 L 7 26 L 12 -8 Z', '#3c4fb4', .5)
    fill(c, 'M 0 -28 L -13 -6 L 1 -6 Z', '#ffffff', .55)
    body(c, 'M 14 8 L 24 2 L 25 22 L 15 27 Z', '#b49cff', 2.6)
    body(c, 'M -17 10 L -25 6 L -25 21 L -16 26 Z', '#7fd0f4', 2.6)
    sparkle(c, 12, -20, 8)


@icon
def cloth(c):
    for y, color in ((14, '#3f62b4'), (0, '#e0a23c'), (-14, '#d8452e')):
        body(c, f'M -26 {y - 8:g} L 20 {y - 8:g} Q 28 {y - 7:g} 28 {y:g} Q 28 {y + 7:g} 20 {y + 8:g} L -26 '
                f'{y + 8:g} Q -31 {y:g} -26 {y - 8:g} Z', color, 2.8)
        body(c, f'E 20 {y:g} 6 7.4', light(color, .5), 2.4)
        stroke(c, f'M 20 {y - 2:g} q 4 3 0 4', INK, 1.6)


@icon
def lamp(c):
    glow(c, 0, 4, 34, '#ffca62', .45)
    body(c, 'M -15 -6 L 15 -6 L 20 24 Q 0 32 -20 24 Z', '#fbe3a6',
         gradient=radial(0, 10, 28, (0, '#fffbe0'), (.5, '#ffd469'), (1, '#e8892a')))
    stroke(c, 'M -7 -6 L -10 27 M 7 -6 L 10 27', '#a8541c', 2)
    body(c, 'M -20 -6 Q 0 -12 20 -6 L 10 -17 L -10 -17 Z', '#4a6abc', 2.8)
    stroke(c, 'M -8 -18 C -8 -32 8 -32 8 -18', INK, 5.6)
    stroke(c, 'M -8 -18 C -8 -32 8 -32 8 -18', '#f2bb48', 2.6)
    body(c, 'M -22 24 Q 0 31 22 24 L 20 30 Q 0 36 -20 30 Z', '#8c5636', 2.6)


@icon
def helm(c):
    for i in range(8):
        c.save()
        c.rotate(i * PI / 4)
        body(c, 'M -2.6 -10 L 2.6 -10 L 2.6 -27 Q 3.6 -33 0 -33 Q -3.6 -33 -2.6 -27 Z', '#a4683f', 2.4)
        c.restore()
    c.new_path()
    c.arc(0, 0, 19, 0, TURN)
    outlined(c, INK, 10)
    c.arc(0, 0, 19, 0, TURN)
    outlined(c, linear(-19, -19, 19, 19, (0, '#d99a5c'), (1, '#7a4428')), 5)
    body(c, 'O 0 0 8.5', '#f5c451', 2.6)


@icon
def tower(c):
    for y, w in ((10, 26), (-6, 21), (-21, 15)):
        body(c, f'M {-w * .6:g} {y:g} L {w * .6:g} {y:g} L {w * .6:g} {y + 17:g} L {-w * .6:g} {y + 17:g} Z',
             '#f0c47a', 2.4)
        fill(c, f'M {-w * .25:g} {y + 7:g} L {w * .25:g} {y + 7:g} L {w * .25:g} {y + 15:g} L {-w * .25:g} '
                f'{y + 15:g} Z', '#ff8f35')
        body(c, f'M {-w * .4:g} {y - 6:g} L {w * .4:g} {y - 6:g} C {w * .5:g} {y:g} {w * .8:g} {y + 1:g} '
                f'{w * 1.15:g} {y:g} L {w:g} {y + 6:g} L 0 {y + 5:g} L {-w:g} {y + 6:g} L {-w * 1.15:g} {y:g} C '
                f'{-w * .8:g} {y + 1:g} {-w * .5:g} {y:g} {-w * .4:g} {y - 6:g} Z', '#3f5fae', 2.4)
    stroke(c, 'M 0 -27 L 0 -33', INK, 5)
    stroke(c, 'M 0 -27 L 0 -33', GOLD, 2.4)


@icon
def chat(c):
    body(c, 'M -4 -26 C 34 -26 34 16 6 17 C -4 18 -12 26 -22 27 C -17 22 -17 17 -18 13 C -38 4 -32 -26 -4 -26 Z',
         '#fbeed4')
    fill(c, 'O -14 -4 3.6 O 0 -4 3.6 O 14 -4 3.6', '#d8452e')


@icon
def lock(c):
    stroke(c, 'M -12 -4 L -12 -12 C -12 -32 12 -32 12 -12 L 12 -4', INK, 13)
    stroke(c, 'M -12 -4 L -12 -12 C -12 -32 12 -32 12 -12 L 12 -4', '#cfd6ec', 6.5)
    body(c, 'M -22 -5 L 22 -5 L 22 22 Q 22 28 16 28 L -16 28 Q -22 28 -22 22 Z', '#e0a23c')
    fill(c, 'O 0 8 5 M -2.4 8 L 2.4 8 L 4 19 L -4 19 Z', INK)


@icon
def lens(c):
    c.arc(-4, -4, 20, 0, TURN)
    filled(c, radial(-10, -10, 26, (0, '#dff2ff', .95), (1, '#6da4dc', .9)))
    stroke(c, 'M 11 11 L 27 27', INK, 12)
    stroke(c, 'M 11 11 L 27 27', '#b07a4c', 6)
    c.arc(-4, -4, 20, 0, TURN)
    outlined(c, INK, 9)
    c.arc(-4, -4, 20, 0, TURN)
    outlined(c, GOLD, 4)
    fill(c, 'E -11 -11 6 4', '#ffffff', .9)
