"""Boards, panels, rows, plates and tags: what things lie on."""

import cairo

from draw.base import GOLD, INK, PAPER, TURN, WOOD
from draw.base import (begonia, body, dark, fill, filled, hollow, light, linear, outlined, paint, radial, rounded,
                       shadow,
                       star4, trace)
from draw.skin import piece

CORNERS = (1, 1, 0, 0), (-1, 1, 1, 0), (1, -1, 0, 1), (-1, -1, 1, 1)  # direction to the inside, share of the size


# Materials

def beams(c, width, height, thickness, radius, color=WOOD):
    """Four lacquered beams with mitred joints, lit from above left."""
    bright, shade = light(color, .26), dark(color, .5)
    w, h, t = width, height, thickness
    c.save()
    rounded(c, 0, 0, w, h, radius)
    c.clip()
    paint(c, color)
    c.paint()
    for corners, wood in (
            (((0, 0), (w, 0), (w - t, t), (t, t)),
             linear(0, 0, 0, t, (0, bright), (.3, light(color, .12)), (.62, color), (1, shade))),
            (((0, h), (w, h), (w - t, h - t), (t, h - t)),
             linear(0, h - t, 0, h, (0, light(color, .14)), (.35, color), (1, shade))),
            (((0, 0), (t, t), (t, h - t), (0, h)),
             linear(0, 0, t, 0, (0, light(color, .2)), (.35, light(color, .08)), (.7, color), (1, shade))),
            (((w, 0), (w - t, t), (w - t, h - t), (w, h)),
             linear(w - t, 0, w, 0, (0, light(color, .1)), (.4, color), (1, shade)))):
        for corner in corners:
            c.line_to(*corner)
        c.close_path()
        filled(c, wood)
    c.restore()


def gold_line(c, path, width=2, y0=0, y1=100):
    """A thin gold line in a dark bed."""
    c.save()
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    path(c)
    outlined(c, '#1e0f14', width + 2, .55)
    path(c)
    outlined(c, linear(0, y0, 0, y1, (0, '#ffe9ac'), (.4, GOLD), (1, '#b97a30')), width)
    c.restore()


def brass_corner(c, inward_x, inward_y, x, y, scale=1.0):
    """A corner fitting: two curled arms and a star rivet; inward_x and inward_y are 1 or -1."""
    c.save()
    c.translate(x, y)
    right, down = inward_x * scale, inward_y * scale

    def arms(k):
        k.save()
        k.scale(right, down)
        trace(k, 'M -3 16 Q -3 -3 16 -3 L 45 -3 C 55 -3 58 4 54 9 C 51 13 45 12 45 8 C 43 15 36 18 29 18 '
                 'C 22 18 18 22 18 29 C 18 36 15 43 8 45 C 12 45 13 51 9 54 C 4 58 -3 55 -3 45 Z')
        k.restore()

    shadow(c, arms, 3, 1, 3, .5)
    (x0, x1), (y0, y1) = sorted((-3 * right, 55 * right)), sorted((-3 * down, 55 * down))
    body(c, arms, '#e2a743', 2.4, .55, .45, .7, .3,
         gradient=linear(x0, y0, x1, y1, (0, '#ffeeb4'), (.3, '#f2c25a'), (.6, '#c98a34'), (1, '#f0bf58')))
    star4(c, 11 * right, 11 * down, 9 * scale, .34)
    filled(c, '#6e3c1c')
    star4(c, 11 * right - .5, 11 * down - .8, 6.5 * scale, .34)
    filled(c, '#fff4c8')
    c.restore()


def paper(c, x, y, width, height, radius, top='#fcf4e0', middle=PAPER, foot='#ead5ae'):
    rounded(c, x, y, width, height, radius)
    filled(c, linear(0, y, 0, y + height, (0, top), (.5, middle), (1, foot)))


# Boards

@piece('board', 240, 240, 62, 24, 'large board: windows that fill the screen (14 from its edges); content from 40 '
                                  'inside')
def draw_board(c, w, h):
    def edge(k):
        rounded(k, 0, 0, w, h, 20)

    def inside(k):
        rounded(k, 17, 17, w - 34, h - 34, 9)

    shadow(c, edge, 9, 3, 9, .6)
    beams(c, w, h, 17, 20)
    for inset, alpha in ((5.5, .22), (11, .16)):  # grain, along the beams
        rounded(c, inset, inset, w - 2 * inset, h - 2 * inset, 16)
        outlined(c, '#1c0c10', 1, alpha)
    rounded(c, 2.6, 2.6, w - 5.2, h - 5.2, 18)
    outlined(c, linear(0, 0, w * .25, h, (0, '#ffd9b0', .55), (.35, '#ffd9b0', .18), (1, '#ffd9b0', .04)), 1.6)
    edge(c)
    outlined(c, INK, 3)
    paper(c, 17, 17, w - 34, h - 34, 9)
    hollow(c, inside, 6, 3, 5, .5, '#5a2c14')
    gold_line(c, inside, 2.6, 0, h)
    begonia(c, 26, 26, w - 52, h - 52, 15)
    outlined(c, '#b98443', 1.5, .62)
    begonia(c, 30, 30, w - 60, h - 60, 15)
    outlined(c, '#b98443', 1, .28)
    for inward_x, inward_y, x, y in CORNERS:
        brass_corner(c, inward_x, inward_y, x * w, y * h)


@piece('board_s', 150, 112, (60, 54, 60, 54), 18, 'small board with brass corners: questions, a foot panel over a map')
def draw_board_s(c, w, h):
    def edge(k):
        rounded(k, 0, 0, w, h, 16)

    def inside(k):
        rounded(k, 11, 11, w - 22, h - 22, 8)

    shadow(c, edge, 7, 2, 7, .55)
    beams(c, w, h, 11, 16)
    rounded(c, 2.4, 2.4, w - 4.8, h - 4.8, 14)
    outlined(c, linear(0, 0, 0, h, (0, '#ffd9b0', .55), (.35, '#ffd9b0', .16), (1, '#ffd9b0', .04)), 1.5)
    edge(c)
    outlined(c, INK, 3)
    inside(c)
    filled(c, '#f8ecd2')
    hollow(c, inside, 5, 2, 4, .45, '#5a2c14')
    gold_line(c, inside, 2.2, 0, h)
    begonia(c, 18, 18, w - 36, h - 36, 9)
    outlined(c, '#b98443', 1.3, .55)
    for inward_x, inward_y, x, y in CORNERS:
        brass_corner(c, inward_x, inward_y, x * w, y * h, .62)


@piece('panel', 120, 120, 20, 10, 'raised paper panel on a board: a list, a group of things')
def draw_panel(c, w, h):
    shadow(c, lambda k: rounded(k, 0, 0, w, h, 14), 4, 1, 4, .35, '#3a1c10')
    paper(c, 0, 0, w, h, 14, '#fffaec', '#f8edd4', '#eedcb8')
    rounded(c, 1.5, 1.5, w - 3, h - 3, 12.5)
    outlined(c, '#9a6a3c', 2.4)
    rounded(c, 3.6, 3.6, w - 7.2, h - 7.2, 11)
    outlined(c, '#ffffff', 1.6, .8)
    begonia(c, 8, 8, w - 16, h - 16, 8)
    outlined(c, '#b98443', 1.2, .5)


@piece('well', 100, 100, 20, 2, 'sunken paper on a board or panel: running text, a place for icons')
def draw_well(c, w, h):
    def edge(k):
        rounded(k, 0, 0, w, h, 12)

    edge(c)
    filled(c, '#dcc393')
    hollow(c, edge, 5, 2, 4, .5, '#5a3418')
    rounded(c, .8, .8, w - 1.6, h - 1.6, 11.4)
    outlined(c, '#a87a46', 1.6, .8)


def night_lacquer(c, w, h, radius, inset, bow, star_size):
    """Dark lacquer with a gold begonia line and a star on each corner."""
    begonia(c, inset, inset, w - 2 * inset, h - 2 * inset, bow)
    outlined(c, linear(0, 0, 0, h, (0, '#ffe39a', .95), (1, '#b97c34', .85)), 1.6)
    for x in (inset, w - inset):
        for y in (inset, h - inset):
            star4(c, x, y, star_size, .4)
            filled(c, '#ffe39a')


@piece('night', 140, 140, 24, 14, 'dark panel that lies on scenery: top bar, information over a picture; cream '
                                  'lettering')
def draw_night(c, w, h):
    def edge(k):
        rounded(k, 0, 0, w, h, 16)

    shadow(c, edge, 6, 2, 5, .5)
    edge(c)
    filled(c, linear(0, 0, 0, h, (0, '#2c3878', .95), (.4, '#1d2658', .95), (1, '#141a40', .95)))
    hollow(c, edge, 7, 0, -5, .35, '#6f62c0')
    rounded(c, 3, 3, w - 6, h - 6, 13.5)
    outlined(c, linear(0, 0, 0, h, (0, '#aab6ff', .5), (.3, '#aab6ff', .08), (1, '#aab6ff', 0)), 1.6)
    edge(c)
    outlined(c, INK, 3)
    night_lacquer(c, w, h, 16, 7, 9, 5.5)


@piece('night_s', 100, 52, 18, 10, 'small dark panel: one or two lines on scenery, a choice like the server')
def draw_night_s(c, w, h):
    def edge(k):
        rounded(k, 0, 0, w, h, 13)

    shadow(c, edge, 5, 1, 4, .5)
    edge(c)
    filled(c, linear(0, 0, 0, h, (0, '#2f3c80', .95), (.5, '#1d2658', .95), (1, '#141a40', .95)))
    edge(c)
    outlined(c, INK, 3)
    night_lacquer(c, w, h, 13, 5, 8, 4.6)


@piece('strip', 120, 44, (40, 20, 40, 20), 2, 'dark strip that fades at both ends: running notice, caption on scenery')
def draw_strip(c, w, h):
    c.rectangle(0, 0, w, h)
    filled(c, linear(0, 0, w, 0, (0, '#10153a', 0), (.3, '#10153a', .78), (.7, '#10153a', .78), (1, '#10153a', 0)))
    for y in (.8, h - .8):
        c.move_to(0, y)
        c.line_to(w, y)
        outlined(c, linear(0, 0, w, 0, (0, GOLD, 0), (.33, GOLD, .8), (.67, GOLD, .8), (1, GOLD, 0)), 1.5)


@piece('menubar', 40, 76, (4, 16, 4, 16), 0, 'bottom bar of the main screens, as wide as the screen')
def draw_menubar(c, w, h):
    c.rectangle(0, 0, w, h)
    filled(c, linear(0, 0, 0, h, (0, '#7a4a38'), (.16, '#5a342a'), (1, '#2e1a1a')))
    for y, height, color, alpha in ((0, 3, INK, 1), (6, 2, GOLD, .9)):
        c.rectangle(0, y, w, height)
        filled(c, color, alpha)


@piece('menubar_on', 96, 92, (20, 20, 20, 20), 4, 'chosen entry of the bottom bar; rises 16 above the bar')
def draw_menubar_on(c, w, h):
    c.save()
    c.rectangle(-4, -4, w + 8, h + 4)
    c.clip()
    body(c, lambda k: rounded(k, 0, 2, w, h + 20, 16), '#35489a', 3)
    rounded(c, 6, 8, w - 12, h + 10, 11)
    outlined(c, '#ffd978', 1.8, .9)
    c.restore()


@piece('veil', 32, 32, (8, 8, 8, 8), 0, 'the night that lies under a pop-up, over the whole screen')
def draw_veil(c, w, h):
    c.rectangle(0, 0, w, h)
    filled(c, '#0a0a26', .68)


@piece('line_s', 60, 4, (26, 1, 26, 1), 0, 'the same for short lines, 52 and longer')
@piece('line', 120, 4, (50, 1, 50, 1), 0, 'thin dividing line on paper, fades at both ends; 100 and longer')
def draw_line(c, w, h):
    c.move_to(0, h / 2)
    c.line_to(w, h / 2)
    outlined(c, linear(0, 0, w, 0, (0, '#b98443', 0), (.4, '#b98443', .8), (.6, '#b98443', .8), (1, '#b98443', 0)), 1.6)


# Rows

def row(c, w, h, top, middle, foot, line, mark=None, inner_line='#ffffff'):
    def edge(k):
        rounded(k, 0, 0, w, h, 14)

    shadow(c, edge, 3, 1, 3.5, .38, '#3a1c10')
    edge(c)
    filled(c, linear(0, 0, 0, h, (0, top), (.55, middle), (1, foot)))
    if mark:
        c.save()
        edge(c)
        c.clip()
        c.rectangle(0, 0, 46, h)
        filled(c, linear(0, 0, 46, 0, (0, mark, .85), (.5, mark, .28), (1, mark, 0)))
        c.restore()
    rounded(c, 3, 3, w - 6, h - 6, 11.5)
    outlined(c, linear(0, 0, 0, h, (0, inner_line, .95), (.5, inner_line, .25), (1, inner_line, .1)), 1.8)
    rounded(c, 1.2, 1.2, w - 2.4, h - 2.4, 13)
    outlined(c, line, 2.4)


ROWS = {
    'row': (('#fffbf0', '#faf0d9', '#f0dfbc', '#a97b4a'), 'a row of a list, usual height 97, 7 between rows'),
    'row_mine': (('#f0fbee', '#d3efdb', '#aedcc2', '#2c7f60', '#3fa37c'), "the player's own row, a chosen row"),
    'row_1': (('#fff6c8', '#ffe08a', '#f2bb50', '#a8641e', '#e8892a', '#fffbe0'), 'first place'),
    'row_2': (('#fbfcff', '#dfe4f2', '#b9c1da', '#5e6890', '#7c88b8'), 'second place'),
    'row_3': (('#fdeadb', '#f2c6a2', '#dd9c72', '#8a4a2c', '#b8603a'), 'third place')}
for _name, (_colors, _use) in ROWS.items():
    piece(_name, 140, 90, (48, 18, 20, 18), 8, _use)(lambda c, w, h, colors=_colors: row(c, w, h, *colors))


# Tags and plates

def tag(c, w, h, top, foot, line):
    def edge(k):
        begonia(k, 1.5, 1.5, w - 3, h - 3, 8)

    shadow(c, edge, 4, 1, 4, .55)
    edge(c)
    filled(c, linear(0, 0, 0, h, (0, top), (1, foot)))
    begonia(c, 5, 5, w - 10, h - 10, 7)
    outlined(c, line, 1.5, .9)
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    edge(c)
    outlined(c, INK, 3)


TAGS = {'tag': (('#fff9e8', '#ecd6aa', '#c08a48'), 'name plate on a map, a small caption; ink lettering'),
        'tag_on': (('#ee6a4a', '#b8342a', '#ffd978'), 'name plate, chosen or current; cream lettering'),
        'tag_off': (('#4c4a84', '#2a2a5c', '#8d86c4'), 'name plate, not open yet; pale violet lettering')}
for _name, (_colors, _use) in TAGS.items():
    piece(_name, 90, 46, 16, 10, _use)(lambda c, w, h, colors=_colors: tag(c, w, h, *colors))


def hanging_board(c, w):
    """The outline of the title plate: a board with cloud ends, 84 high."""
    half = 'C {} 3 {} 8 {} 18 C {} 18 {} 26 {} 33 C {} 38 {} 40 {} 42 C {} 44 {} 46 {} 51 C {} 58 {} 66 {} 66 ' \
           'C {} 76 {} 81 {} 81'
    inset = 18, 13, 13, 4, 0, 2, 4, 8, 10, 8, 4, 2, 0, 4, 13, 13, 18, 26
    trace(c, f'M 26 3 L {w - 26} 3 ' + half.format(*(w - value for value in inset)) +
          ' L 26 81 C 18 81 13 76 13 66 C 4 66 0 58 2 51 C 4 46 8 44 10 42 C 8 40 4 38 2 33 C 0 26 4 18 13 18 '
          'C 13 8 18 3 26 3 Z')


@piece('plate', 300, 84, (92, 40, 92, 40), 14, 'title plate, hung over the middle of the upper edge of a board; 84 '
                                               'high')
def draw_plate(c, w, h):
    def edge(k):
        hanging_board(k, w)

    def inside(k):
        rounded(k, 22, 12, w - 44, h - 24, 9)

    shadow(c, edge, 5, 2, 6, .6)
    body(c, edge, '#7a4530', 3, .3, .5, .5, .3)
    inside(c)
    filled(c, linear(0, 12, 0, h - 12, (0, '#1a2152'), (.45, '#2a367c'), (1, '#34449a')))
    hollow(c, inside, 5, 2, 5, .75, '#080620')
    gold_line(c, inside, 2.6, 12, h - 12)
    begonia(c, 29, 19, w - 58, h - 38, 7)
    outlined(c, GOLD, 1.2, .45)
    for x in (12, w - 12):
        c.arc(x, h / 2, 5.2, 0, TURN)
        filled(c, INK)
        c.arc(x, h / 2, 3.8, 0, TURN)
        filled(c, radial(x - 1, h / 2 - 1.5, 5, (0, '#fff6cc'), (.5, GOLD), (1, '#a8641e')))


def ribbon(c, x, y, width, height, color='#cf4430'):
    """A cloth banner with folded ends; x, y is its middle, the ends stand out 0.95 heights on each side."""
    end = height * .95
    for side in (-1, 1):
        fold, tip, notch = (x + side * (width / 2 + end * share) for share in (-.4, 1, .62))

        def tail(k):
            trace(k, f'M {fold:.2f} {y - height * .22:.2f} L {tip:.2f} {y - height * .14:.2f} '
                     f'L {notch:.2f} {y + height * .34:.2f} L {tip:.2f} {y + height * .8:.2f} '
                     f'L {fold:.2f} {y + height * .72:.2f} Z')

        shadow(c, tail, 5, 1, 5, .5)
        body(c, tail, dark(color, .22), 3)
        fill(c, f'M {fold:.2f} {y + height * .72:.2f} L {x + side * width / 2:.2f} {y + height * .48:.2f} '
                f'L {fold:.2f} {y + height * .46:.2f} Z', dark(color, .75))
    left, right = x - width / 2, x + width / 2

    def cloth(k):
        trace(k, f'M {left:.2f} {y - height * .42:.2f} Q {x:.2f} {y - height * .66:.2f} {right:.2f} '
                 f'{y - height * .42:.2f} '
                 f'L {right:.2f} {y + height * .5:.2f} Q {x:.2f} {y + height * .28:.2f} {left:.2f} '
                 f'{y + height * .5:.2f} Z')

    shadow(c, cloth, 6, 2, 7, .55)
    body(c, cloth, color, 3, .3, .35)
    for edge_y in (y - height * .30, y + height * .36):
        c.move_to(left + 4, edge_y)
        c.curve_to(x - width / 6, edge_y - height * .16, x + width / 6, edge_y - height * .16, right - 4, edge_y)
        outlined(c, '#ffd978', 2)


@piece('input', 120, 56, 20, 4, 'a field to write in; ink lettering, hint in brown')
def draw_input(c, w, h):
    def edge(k):
        rounded(k, 0, 0, w, h, 14)

    edge(c)
    filled(c, linear(0, 0, 0, h, (0, '#ecdcb8'), (1, '#fffaec')))
    hollow(c, edge, 5, 2, 5, .5, '#5a3418')
    edge(c)
    outlined(c, INK, 2.6)
    rounded(c, 3.4, 3.4, w - 6.8, h - 6.8, 11)
    outlined(c, '#c9954c', 1.5, .9)


@piece('bubble', 130, 100, (40, 36, 64, 50), 10, 'speech bubble, its tail below right (the lowest 18 of the height)')
def draw_bubble(c, w, h):
    foot = h - 18

    def edge(k):
        trace(k, f'M 22 1.5 L {w - 22} 1.5 Q {w - 1.5} 1.5 {w - 1.5} 22 L {w - 1.5} {foot - 22} '
                 f'Q {w - 1.5} {foot} {w - 22} {foot} L {w - 30} {foot} '
                 f'C {w - 29} {foot + 8} {w - 24} {foot + 14} {w - 18} {foot + 17} '
                 f'C {w - 34} {foot + 17} {w - 48} {foot + 10} {w - 52} {foot} '
                 f'L 22 {foot} Q 1.5 {foot} 1.5 {foot - 22} L 1.5 22 Q 1.5 1.5 22 1.5 Z')

    shadow(c, edge, 4, 2, 4, .4)
    edge(c)
    filled(c, linear(0, 0, 0, h, (0, '#fffdf5'), (1, '#f6e8c8')))
    edge(c)
    outlined(c, INK, 3)
    rounded(c, 5.5, 5.5, w - 11, h - 29, 16)
    outlined(c, '#d9b06a', 1.4, .8)


@piece('capsule', 90, 36, (18, 17, 18, 17), 6, 'money in the top bar: icon over the left end, number, plus at the '
                                               'right end')
def draw_capsule(c, w, h):
    def edge(k):
        rounded(k, 0, 0, w, h, h / 2)

    shadow(c, edge, 3, 1, 3, .4)
    edge(c)
    filled(c, linear(0, 0, 0, h, (0, '#10143a', .94), (1, '#2b3676', .94)))
    hollow(c, edge, 4, 1, 4, .7, '#05030f')
    edge(c)
    outlined(c, INK, 2.6)
    rounded(c, 3, 3, w - 6, h - 6, h / 2 - 3)
    outlined(c, linear(0, 0, 0, h, (0, '#c98f3c', .8), (1, '#ffe09a', .95)), 1.4)
