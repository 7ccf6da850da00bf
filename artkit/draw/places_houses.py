"""Places, part two: what people built. Every lamp also lights the wall and the ground about it.

`lights`, where a function takes it, collects the lamps as (x, y, radius, colour), for the water to mirror.
"""
import math

import cairo

from draw.base import TURN, dark, ellipse, fill, filled, glow, light, linear, outlined, radial, rounded, stroke
from draw.places_sky import NO_AIR, line

ROOFS = '#33468e', '#2f5590', '#3d3f8c', '#2c5a86', '#4a3f86'


def through(air, color, share=.4):
    """Lamplight: it pierces the air better than other colours."""
    return air(color, share)


# Lamps

def lantern(c, x, y, size=1., air=NO_AIR, color='#e2492f', cord=8, lights=None):
    """A hanging paper lantern, at size 1 20 points wide; its cord is tied at x, y."""
    c.save()
    c.translate(x, y + (cord + 10) * size)
    c.scale(size, size)
    glow(c, 0, 0, 42, '#ff9c48', .55)
    stroke(c, f'M 0 {-cord - 10} L 0 -8 M 0 9 L 0 20', air('#2a1a24'), 1.3)
    ellipse(c, 0, 0, 10.5, 9.5)
    filled(c, radial(-1, 1, 12, (0, '#fff0a8'), (.35, '#ffb552'), (.8, air(color, .5)), (1, air('#9c2a20', .5))))
    if size > .55:
        for rib in (-.55, 0, .55):
            stroke(c, f'M {rib * 8} -9 C {rib * 17} -4 {rib * 17} 4 {rib * 8} 9', '#8c2a1c', .9, .5)
    for rim in (-11.5, 8):
        rounded(c, -5, rim, 10, 3.4, 1)
        filled(c, air('#d9a040'))
    stroke(c, 'M 0 13 L 0 20', air('#e8863a'), 3)
    c.restore()
    if lights is not None:
        lights.append((x, y + (cord + 10) * size, 10 * size, '#ffa24c'))


def garland(c, x0, y0, x1, y1, sag, count, size, air=NO_AIR, lights=None):
    """A string of lanterns."""
    c.move_to(x0, y0)
    c.curve_to(x0 + (x1 - x0) * .3, y0 + (y1 - y0) * .3 + sag * 1.33, x0 + (x1 - x0) * .7,
               y0 + (y1 - y0) * .7 + sag * 1.33, x1, y1)
    outlined(c, air('#2a1a24'), max(1, 1.8 * size))
    colors = '#e2492f', '#f0a03c', '#e2492f', '#5aa8a0'
    for i in range(count):
        t = (i + .5) / count
        lantern(c, x0 + (x1 - x0) * t, y0 + (y1 - y0) * t + 4 * sag * t * (1 - t), size, air, colors[i % 4], 3, lights)


def post(c, x, y, height, width):
    """A mooring post with a gold cap and two turns of rope."""
    rounded(c, x - width / 2, y - height, width, height + 6, width * .3)
    filled(c, linear(x - width / 2, 0, x + width / 2, 0, (0, '#a8704c'), (.4, '#6b4034'), (1, '#2c1820')))
    rounded(c, x - width * .62, y - height - 4, width * 1.24, 9, 4)
    filled(c, linear(x - width / 2, 0, x + width / 2, 0, (0, '#ffdf92'), (.5, '#d99a3c'), (1, '#7a4420')))
    for share in (.34, .44):
        level = y - height * (1 - share)
        line(c, ((x - width / 2 - 1, level), (x + width / 2 + 1, level + 2)))
        outlined(c, '#cfa26a', 4)


def lamp_post(c, x, y, height, air=NO_AIR, side=1, size=1.):
    """A square post with an arm, a brace and a lantern."""
    def beam(x0, y0, x1, y1, thick):
        length = math.hypot(x1 - x0, y1 - y0)
        dx, dy = (y0 - y1) / length * thick / 2, (x1 - x0) / length * thick / 2
        line(c, ((x0 + dx, y0 + dy), (x1 + dx, y1 + dy), (x1 - dx, y1 - dy), (x0 - dx, y0 - dy)))
        c.close_path()
        filled(
            c,
            linear(x0 - abs(dx) - 1, y0 - abs(dy) - 1, x0 + abs(dx) + 1, y0 + abs(dy) + 1, (0, air('#b87c54')),
                   (.4, air('#70453a')), (1, air('#2c1822'))))

    top, thick = height / size, 13
    c.save()
    c.translate(x, y)
    c.scale(side * size, size)
    arm = 20 - top
    beam(0, 62 - top, 34, arm, 6)
    beam(-14, arm, 58, arm, 8)
    beam(0, 0, 0, -top, thick)
    rounded(c, -thick * .9, -12, thick * 1.8, 16, 4)
    filled(c, linear(-thick, 0, thick, 0, (0, air('#8d87b8')), (1, air('#2c2850'))))
    line(c, ((-thick * .8, -top), (thick * .8, -top), (thick * .45, -top - 9), (-thick * .45, -top - 9)))
    c.close_path()
    filled(c, linear(-thick, 0, thick, 0, (0, air('#ffdf92')), (1, air('#9a5c24'))))
    c.restore()
    lantern(c, x + side * 52 * size, y + (arm + 3) * size, 1.7 * size, air, cord=4)


# Houses

class RoofShape:
    """A hipped roof seen from the front: `at(across, down)` is the point of its slope, across from -1 to 1, down from
    the ridge at 0 to the eaves at 1, which rise towards the corners."""

    def __init__(self, x, eaves, half, height, ridge, lift):
        self.x, self.eaves, self.half, self.height, self.ridge, self.lift = x, eaves, half, height, ridge, lift

    def eaves_at(self, across):
        return self.eaves - self.lift * abs(across) ** 3.2

    def bend_at(self, across):
        """The point that the slope's curve leans towards."""
        return self.x + across * (self.ridge + (self.half - self.ridge) * .26), self.eaves - self.height * .38

    def at(self, across, down):
        top, bend = (self.x + across * self.ridge, self.eaves - self.height), self.bend_at(across)
        foot = self.x + across * self.half, self.eaves_at(across)
        return tuple(
            (1 - down) ** 2 * a + 2 * down * (1 - down) * b + down ** 2 * d for a, b, d in zip(top, bend, foot))

    def hip(self, side, start=0, end=8):
        step = 1 if end >= start else -1
        return [self.at(side, i / 8) for i in range(start, end + step, step)]


def roof(c, x, eaves, half, height, air, ridge=None, lift=None, color=ROOFS[0], snow=False):
    """A tiled roof over x, its eaves board lit from below by the lamps of the house."""
    shape = RoofShape(x, eaves, half, height, half * .56 if ridge is None else ridge,
                      half * .13 + 3 if lift is None else lift)
    top, board, across = eaves - height, max(1.6, height * .1), [i / 11 - 1 for i in range(23)]
    line(c, shape.hip(-1) + [(x + t * half, shape.eaves_at(t)) for t in across] + shape.hip(1, 8, 0))
    c.close_path()
    filled(
        c,
        linear(x - half, top, x + half * .5, eaves, (0, air(light(color, .28))), (.45, air(color)),
               (1, air(dark(color, .45)))))
    tiles = max(4, int(half / (5 if half > 50 else 4.2)))
    for i in range(-tiles, tiles + 1):
        line(c, [shape.at(i / tiles, down) for down in (0, .25, .5, .75, 1)])
    outlined(c, air(dark(color, .55)), max(.7, height * .022), .55)
    if snow:
        edge = [
            (x + t * half * .9, shape.eaves_at(t * .9) - height * (.28 + .05 * math.sin(t * 9 + x))) for t in across]
        line(c, shape.hip(-1, 0, 6) + edge + shape.hip(1, 6, 0))
        c.close_path()
        filled(c, linear(0, top, 0, eaves, (0, air('#f4f7ff', .6)), (1, air('#a9b8e6', .8))))
    line(c, [(x + t * half, shape.eaves_at(t) - board * .4) for t in across] + [
        (x + t * half * .985, shape.eaves_at(t) + board) for t in across[::-1]])
    c.close_path()
    filled(c, linear(0, eaves - shape.lift, 0, eaves + board, (0, air(light(color, .35))), (1, air('#c9803a'))))
    if height > 26:
        for i in range(-tiles, tiles + 1):
            ellipse(c, x + i / tiles * half * .985,
                    shape.eaves_at(i / tiles) + board * .35, max(.8, board * .36), max(.8, board * .36))
        filled(c, air('#f0b860'), .9)
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    for side, shine in ((-1, .4), (1, .12)):
        line(c, shape.hip(side))
        outlined(c, air(light(color, shine)), max(1.1, height * .055))
    ridge_beam(c, x, top, shape.ridge, max(2, height * .11), air, color)


def ridge_beam(c, x, y, half, thick, air, color):
    """The beam on top, its ends turned up."""
    c.save()
    c.translate(x, y)
    c.move_to(-half - thick * .5, thick * .5)
    for side in (-1, 1):
        tip = [(.9, -1.1), (.6, -2.2), (-.7, -2.1), (-1.6, -.6)]
        points = [(side * (half + dx * thick), dy * thick) for dx, dy in tip]
        for px, py in points if side < 0 else points[::-1]:
            c.line_to(px, py)
    c.line_to(half + thick * .5, thick * .5)
    c.close_path()
    filled(c, linear(0, -thick * 2, 0, thick, (0, air(light(color, .55))), (1, air(dark(color, .25)))))
    c.restore()


def wall(c, x, top, half, height, rnd, air, lit=.75, lights=None, rail=True):
    """A storey between posts, its lattice windows lit from inside."""
    c.rectangle(x - half, top, 2 * half, height)
    filled(c, linear(0, top, 0, top + height, (0, air('#241426')), (.5, air('#4a2a2c')), (1, air('#3a2026'))))
    bays = max(2, round(2 * half / max(9, height * .62)))
    bay, pane_top, pane_height = 2 * half / bays, top + height * .22, height * (.56 if rail else .7)
    for i in range(bays):
        left, pane = x - half + (i + .13) * bay, bay * .74
        c.rectangle(left, pane_top, pane, pane_height)
        filled(
            c,
            linear(0, pane_top, 0, pane_top + pane_height, (0, through(air, '#ffb347')), (.6, through(air, '#ffdf8a')),
                   (1, through(air, '#ffc765'))) if rnd.random() < lit else air('#2b2546'))
        if height > 15:
            columns = 3 if bay > 13 else 2
            for j in range(1, columns):
                line(c, ((left + pane * j / columns, pane_top), (left + pane * j / columns, pane_top + pane_height)))
            for j in (1, 2):
                line(c, ((left, pane_top + pane_height * j / 3), (left + pane, pane_top + pane_height * j / 3)))
            outlined(c, air('#3a1c1c'), max(.6, height * .026), .85)
    if lights is not None:
        lights.append((x, top + height * .6, half * .8, '#ffb85c'))
    for i in range(bays + 1):
        line(c, ((x - half + i * bay, top), (x - half + i * bay, top + height)))
    outlined(c, air('#8c3a2c'), max(1, height * .07))
    c.rectangle(x - half, top, 2 * half, height * .2)
    filled(c, linear(0, top, 0, top + height * .2, (0, air('#100a20'), .85), (1, air('#100a20'), 0)))
    if rail:
        railing(c, x, top + height * .8, half * 1.08, height, air)


def railing(c, x, top, half, storey, air):
    for y in (top, top + storey * .15):
        c.rectangle(x - half, y, half * 2, storey * .07)
    filled(c, air('#b5623c'))
    if storey > 15:
        count = int(half * 2 / max(3.5, storey * .14))
        for i in range(count + 1):
            line(c, ((x - half + i * half * 2 / count, top), (x - half + i * half * 2 / count, top + storey * .2)))
        outlined(c, air('#8c4630'), max(.7, storey * .04))


def house(c, x, foot, width, storeys, rnd, air, storey=None, lights=None, lit=.75, color=None, lanterns=True,
          snow=False):
    """A house standing on its foot; width is that of its lowest eaves, storey the height of one floor."""
    storey, color, y = storey or width * .26, color or rnd.choice(ROOFS), foot
    for i in range(storeys):
        half, floor, last = width / 2 * (1 - .13 * i), storey * (1 - .06 * i), i == storeys - 1
        rise = floor * (1.26 if last else .55)
        wall(c, x, y - floor, half * .74, floor, rnd, air, lit, lights, rail=i > 0)
        roof(c, x, y - floor + 1, half, rise, air, half * (.5 if last else .8), color=color, snow=snow)
        if lanterns and width > 46:
            for side in (-1, 1):
                lantern(c, x + side * half * .86, y - floor + 1 - half * .05, max(.26, width / 260), air, cord=2)
        y -= floor + rise * .86


def pagoda(c, x, foot, width, storeys, rnd, air, lights=None):
    """A slender tower with a roof to every storey and a gold spire."""
    y = foot
    for i in range(storeys):
        half, floor, last = width / 2 * (1 - .09 * i), width * .22 * (1 - .05 * i), i == storeys - 1
        rise = floor * (1.5 if last else .62)
        wall(c, x, y - floor, half * .62, floor, rnd, air, .95, lights, rail=i > 0)
        roof(c, x, y - floor + 1, half, rise, air, half * (.05 if last else .62), half * .22, '#35508e')
        y -= floor + rise * (1 if last else .82)
    rounded(c, x - width * .012, y - width * .26, width * .024, width * .3, 1)
    for rise, radius in ((.02, .05), (.09, .038), (.15, .028)):
        c.new_sub_path()
        c.arc(x, y - width * rise, width * radius, 0, TURN)
    filled(c, air('#e8b04a'))


def stall(c, x, y, size, air, rnd, colors=('#d8452e', '#f4e7cc')):
    """A market stall with a striped awning, at size 1 150 points wide."""
    c.save()
    c.translate(x, y)
    c.scale(size, size)
    for left in (-69, 63):
        c.rectangle(left, -120, 6, 120)
    filled(c, air('#6b4034'))
    c.rectangle(-64, -100, 128, 62)
    filled(c, radial(0, -76, 80, (0, through(air, '#ffdf8e')), (.6, air('#d08a40')), (1, air('#6a3a34'))))
    for i in range(6):
        rounded(c, -56 + i * 19, -62 - rnd.uniform(0, 10), 14, 26, 5)
        filled(c, air(rnd.choice(('#8c3a2c', '#3f6aa8', '#3fa37c', '#d8a040', '#8a5aa8'))))
    rounded(c, -72, -42, 144, 42, 4)
    filled(c, linear(0, -42, 0, 0, (0, air('#b8784c')), (.3, air('#7a4a38')), (1, air('#3a2028'))))
    c.rectangle(-74, -44, 148, 6)
    filled(c, air('#e0a870'))
    for i in range(9):
        top, left, color = -62 + i * 13.8, -76 + i * 17, colors[i % 2]
        fill(c, f'M {top:.1f} -134 h 13.8 L {left + 17} -98 Q {left + 8.5} -86 {left} -98 Z',
             linear(0, -134, 0, -90, (0, air(light(color, .3))), (1, air(dark(color, .3)))))
    for side in (-1, 1):
        lantern(c, side * 54, -96, .9, air, cord=1)
    c.restore()


# Ships

def junk(c, x, y, size, air, rnd, flip=1, sail='#c9583c'):
    """A junk under sail, at size 1 150 points long; x, y lies on the water line."""
    c.save()
    c.translate(x, y)
    c.scale(size * flip, size)
    for mast, height, width in ((30, 120, 44), (-14, 158, 62)):
        stroke(c, f'M {mast} -10 L {mast + 2} {-height}', air('#3a2028'), 3.4)
        battens = []
        for i in range(7):
            t = i / 6
            level, swell = -height + 10 + t * (height - 40), math.sin(t * 2.6 + .35)
            battens.append(((mast - width * (.16 + .2 * swell), level - 5),
                            (mast + width * (.4 + .46 * swell), level + 5 - 9 * t)))
        line(c, [left for left, _ in battens] + [right for _, right in battens[::-1]])
        c.close_path()
        filled(
            c,
            linear(mast - width * .3, -height, mast + width * .8, -20, (0, air(light(sail, .42))), (.5, air(sail)),
                   (1, air(dark(sail, .5)))))
        for batten in battens:
            line(c, batten)
        outlined(c, air('#4a2420'), 1.8)
    fill(
        c,
        'M -78 -26 C -70 -12 -60 -8 -46 -8 L 40 -8 C 58 -10 70 -18 80 -32 L 74 -4 '
        'C 68 8 58 12 46 12 L -46 12 C -62 10 -72 0 -78 -26 Z',
        linear(0, -30, 0, 12, (0, air('#9a5c40')), (.5, air('#5c3430')), (1, air('#2a1824'))))
    stroke(c, 'M -72 -14 C -62 -1 -48 -1 -40 -1 L 42 -1 C 58 -2 70 -10 77 -22', air('#e8b04a'), 2)
    fill(c, 'M -70 -24 L -36 -24 L -36 -8 L -60 -8 Z', air('#6a3c30'))
    fill(c, 'M -60 -20 h 8 v 8 h -8 Z M -48 -20 h 8 v 8 h -8 Z', through(air, '#ffd272'))
    fill(c, 'M -78 -24 L -32 -24 L -36 -31 L -72 -31 Z', air('#35508e'))
    lantern(c, -74, -40, .8, air, cord=2)
    lantern(c, 76, -44, .7, air, cord=2)
    c.restore()
