"""Small things that tell a value: bars, switches, dots, stars, badges, icon frames."""
import math

from draw import forms
from draw.base import INK, PI, TURN
from draw.base import (body, dark, filled, hollow, light, linear, outlined, paint, radial, rounded, shadow, star4,
                       star5, stroke)
from draw.lettering import quality_letter
from draw.skin import piece


# Bars

@piece('trough', 60, 24, (12, 11, 12, 11), 3, 'the dark bed of a bar with a number, 18 to 28 high')
def draw_trough(c, w, h):
    def edge(k):
        rounded(k, 0, 0, w, h, h / 2)

    edge(c)
    filled(c, linear(0, 0, 0, h, (0, '#1c1230'), (1, '#3b2c4e')))
    hollow(c, edge, 3, 0, 3, .7, '#06030e')
    edge(c)
    outlined(c, INK, 3)
    c.move_to(h / 2, h + 1)
    c.line_to(w - h / 2, h + 1)
    outlined(c, '#ffffff', 1.2, .22)


@piece('trough_s', 30, 14, (8, 6, 8, 6), 2, 'the bed of a thin bar, 10 to 16 high')
def draw_trough_s(c, w, h):
    rounded(c, 0, 0, w, h, h / 2)
    filled(c, linear(0, 0, 0, h, (0, '#120b22'), (1, '#3b2c4e')))
    rounded(c, 0, 0, w, h, h / 2)
    outlined(c, '#1a1020', 2)


def bar_fill(c, w, h, color):
    rounded(c, 0, 0, w, h, h / 2)
    filled(c, linear(0, 0, 0, h, (0, light(color, .5)), (.35, light(color, .08)), (.62, color), (1, dark(color, .34))))
    rounded(c, h * .15, h * .1, w - h * .3, h * .34, h * .17)
    filled(c, linear(0, h * .1, 0, h * .4, (0, '#ffffff', .75), (1, '#ffffff', .15)))


BARS = {'red': ('#e0533a', 'hit points'), 'gold': ('#f0a832', 'rage, stamina, sound'),
        'green': ('#47b48c', 'experience, progress'), 'blue': ('#4f97ea', 'energy, loading')}
for _name, (_color, _use) in BARS.items():
    piece(f'fill_{_name}', 48, 20, (10, 9, 10, 9), 0, f'{_use}; inside a trough, 3 from its edge')(
        lambda c, w, h, color=_color: bar_fill(c, w, h, color))
    piece(f'fill_{_name}_s', 24, 10, (5, 4, 5, 4), 0, f'{_use}; inside a thin trough, 2 from its edge')(
        lambda c, w, h, color=_color: bar_fill(c, w, h, color))


@piece('slider_knob', 44, 44, None, 8, 'the knob of a slider, its middle on the bar')
def draw_slider_knob(c, w, h):
    def edge(k):
        k.arc(22, 22, 20, 0, TURN)

    shadow(c, edge, 3, 1, 4, .5)
    body(c, edge, '#eeb34c', 3, .6, .4, .8, .35)
    star4(c, 22, 22, 13, .34)
    filled(c, '#8a4a1c')
    star4(c, 21.4, 21.2, 10.5, .34)
    filled(c, '#fff6cf')


@piece('scroll_track', 10, 60, (4, 12, 4, 12), 0, 'the bed of a list position mark, at the right edge of a list')
def draw_scroll_track(c, w, h):
    rounded(c, 0, 0, w, h, w / 2)
    filled(c, '#8a5a3a', .3)


@piece('scroll_knob', 10, 40, (4, 12, 4, 12), 0, 'the list position mark')
def draw_scroll_knob(c, w, h):
    rounded(c, 1, 1, w - 2, h - 2, w / 2 - 1)
    paint(c, linear(0, 0, w, 0, (0, '#ffe09a'), (1, '#c98a34')))
    c.fill_preserve()
    outlined(c, '#6e3c1c', 1.4)


# Switches and marks

def check_box(c, w, on):
    def edge(k):
        rounded(k, 1.5, 1.5, w - 3, w - 3, 10)

    edge(c)
    filled(c, linear(0, 0, 0, w, (0, '#d9bf8e'), (1, '#f6e9cb')))
    hollow(c, edge, 4, 2, 4, .55, '#5a3418')
    edge(c)
    outlined(c, INK, 3)
    rounded(c, 4.4, 4.4, w - 8.8, w - 8.8, 7.5)
    outlined(c, '#c9954c', 1.6)
    if on:
        stroke(c, 'M 11 22 L 20 31 L 36 9', INK, 12)
        stroke(c, 'M 11 22 L 20 31 L 36 9', '#45b487', 6.6)
        stroke(c, 'M 12 21 L 19.5 28.5 L 35 8', '#b8f0c8', 2)


piece('check_on', 44, 44, None, 6, 'box, ticked')(lambda c, w, h: check_box(c, w, True))
piece('check_off', 44, 44, None, 6, 'box, empty')(lambda c, w, h: check_box(c, w, False))


@piece('tick', 44, 44, None, 0, 'a tick without its box: done, chosen')
def draw_tick(c, w, h):
    stroke(c, 'M 10 24 L 19 33 L 35 11', INK, 12)
    stroke(c, 'M 10 24 L 19 33 L 35 11', '#45b487', 6.6)
    stroke(c, 'M 11 23 L 18.5 30.5 L 34 10', '#b8f0c8', 2)


def red_dot(c, w, h):
    def edge(k):
        rounded(k, 2.4, 2.4, w - 4.8, h - 4.8, h / 2 - 2.4)

    shadow(c, edge, 2, 1, 2, .5)
    edge(c)
    paint(c, linear(0, 0, 0, h, (0, '#ff7a5c'), (.5, '#e8402c'), (1, '#b52420')))
    c.fill_preserve()
    outlined(c, '#fff3df', 2.4)
    rounded(c, .8, .8, w - 1.6, h - 1.6, h / 2 - .8)
    outlined(c, INK, 1.6, .9)


piece('dot', 22, 22, None, 3, 'red dot: something waits here; upper right corner of a key or tab')(red_dot)
piece('dot_count', 32, 32, (15, 15, 15, 15), 3,
      'red dot with room for a number (plain face 19); wider for two digits')(red_dot)


def level_flower(c, x, y, radius):
    """The ground of a level badge: a begonia flower of brass."""
    def petals(k, reach=radius):
        k.new_sub_path()
        for i in range(8):
            start = -PI / 2 + i * PI / 4 - PI / 8
            end, bow = start + PI / 4, reach * 1.16
            if i == 0:
                k.move_to(x + reach * math.cos(start), y + reach * math.sin(start))
            k.curve_to(x + bow * math.cos(start + .16), y + bow * math.sin(start + .16),
                       x + bow * math.cos(end - .16), y + bow * math.sin(end - .16),
                       x + reach * math.cos(end), y + reach * math.sin(end))
        k.close_path()

    shadow(c, petals, 3, 1, 3, .5)
    body(c, petals, '#eeb34c', 2.8, .6, .45, .8, .35)
    petals(c, radius * .74)
    paint(c, linear(0, y - radius, 0, y + radius, (0, '#1b2152'), (1, '#3a4aa2')))
    c.fill_preserve()
    outlined(c, '#6e3c1c', 1.4)


piece('level', 56, 56, None, 4, 'level badge; its number in cream, plain face 23 (19 for three digits)')(
    lambda c, w, h: level_flower(c, 28, 28, 25))


def gold_star(c, x, y, radius=16, lit=True):
    def edge(k):
        star5(k, x, y, radius)

    if lit:
        shadow(c, edge, 2, 1, 2.5, .5)
        body(c, edge, '#fbc02e', 2.6 * min(1, radius / 12), .7, .22, .9, .3, '#5a2410')
        c.save()
        edge(c)
        c.clip()
        shine_x, shine_y = x - radius * .22, y - radius * .25
        c.arc(shine_x, shine_y, radius * .3, 0, TURN)
        filled(c, radial(shine_x, shine_y, radius * .32, (0, '#ffffff', .9), (1, '#ffffff', 0)))
        c.restore()
    else:
        edge(c)
        paint(c, linear(0, y - radius, 0, y + radius, (0, '#1a1434'), (1, '#453a62')))
        c.fill_preserve()
        outlined(c, INK, 2.4 * min(1, radius / 12))


for _suffix, _size in (('', 36), ('_s', 24)):
    for _state in ('on', 'off'):
        piece(f'star_{_state}{_suffix}', _size, _size, None, 2, 'won or reached' if _state == 'on' else 'still open')(
            lambda c, w, h, lit=_state == 'on': gold_star(c, w / 2, h / 2 + 1, w * .46, lit))

for _quality in forms.QUALITY:
    piece(f'quality_{_quality}', 64, 50, None, 0, f'quality letter {_quality}')(
        lambda c, w, h, quality=_quality: quality_letter(c, w / 2 + 1, h / 2, quality, 42 if quality != 'SS' else 38))


# Icon frames

def slot(c, size, quality):
    c.save()
    edge = forms.box(2, 2, size - 2, size - 2, size * .15)
    shadow(c, edge, 3, 1, 3, .45)
    c.new_path()
    forms.quality_ground(c, size, quality)
    forms.quality_frame(c, size, quality)
    c.restore()


for _quality, _color in (('C', 'white'), ('B', 'green'), ('A', 'blue'), ('S', 'purple'), ('SS', 'gold')):
    piece(f'slot_{_quality}', 96, 96, None, 4, f'icon frame, {_color}, empty; icon files already have theirs')(
        lambda c, w, h, quality=_quality: slot(c, w, quality))


@piece('slot_empty', 96, 96, None, 4, 'a place with nothing in it yet')
def draw_slot_empty(c, w, h):
    def edge(k):
        rounded(k, 3, 3, w - 6, h - 6, 14)

    edge(c)
    filled(c, '#1d2450', .55)
    hollow(c, edge, 5, 2, 4, .6, '#0a0620')
    edge(c)
    outlined(c, INK, 3, .8)
    rounded(c, 7, 7, w - 14, h - 14, 10)
    c.set_dash([7, 6])
    outlined(c, '#e8c98a', 2, .7)
    c.set_dash([])


@piece('chosen', 60, 60, (24, 24, 24, 24), 14, 'glowing frame round what is chosen')
def draw_chosen(c, w, h):
    for width, alpha in ((22, .10), (16, .16), (10, .3)):
        rounded(c, 2, 2, w - 4, h - 4, 14)
        outlined(c, '#ffd76a', width, alpha)
    rounded(c, 2, 2, w - 4, h - 4, 14)
    outlined(c, '#7a3c14', 5.5)
    rounded(c, 2, 2, w - 4, h - 4, 14)
    outlined(c, linear(0, 0, 0, h, (0, '#fffbe0'), (1, '#ffc23c')), 3.4)


@piece('floor_shadow', 130, 40, None, 0, 'soft shadow under a standing figure')
def draw_floor_shadow(c, w, h):
    c.translate(w / 2, h / 2)
    c.scale(w / 2, h / 2)
    c.arc(0, 0, 1, 0, TURN)
    filled(c, radial(0, 0, 1, (0, '#0c0820', .6), (.55, '#0c0820', .4), (1, '#0c0820', 0)))


@piece('lock', 40, 44, None, 0, 'padlock: not open yet')
def draw_lock(c, w, h):
    c.translate(20, 23)
    c.scale(.66, .66)
    stroke(c, 'M -12 -4 L -12 -12 C -12 -32 12 -32 12 -12 L 12 -4', INK, 13)
    stroke(c, 'M -12 -4 L -12 -12 C -12 -32 12 -32 12 -12 L 12 -4', '#cfd6ec', 6.5)
    body(c, 'M -22 -5 L 22 -5 L 22 22 Q 22 28 16 28 L -16 28 Q -22 28 -22 22 Z', '#e0a23c')
    stroke(c, 'M 0 8 L 0 16', INK, 7)


@piece('lock_open', 40, 44, None, 0, 'padlock with its bow lifted: free again')
def draw_lock_open(c, w, h):
    c.translate(20, 23)
    c.scale(.66, .66)
    for color, width in ((INK, 13), ('#cfd6ec', 6.5)):
        stroke(c, 'M 12 -4 L 12 -14 C 12 -34 -12 -34 -14 -18', color, width)
    body(c, 'M -22 -5 L 22 -5 L 22 22 Q 22 28 16 28 L -16 28 Q -22 28 -22 22 Z', '#8fc46a')
    stroke(c, 'M 0 8 L 0 16', INK, 7)
