"""Lettering: one line of text with rim and shadow, titles, running text, cut letters, flying numbers."""
import math
import random

import cairo

from draw.base import INK, QUALITY, TURN
from draw.base import dark, filled, glow, light, linear, outlined, paint, soft, star4

KAI, HEI = 'LXGW WenKai', 'WenQuanYi Zen Hei'  # the brush face (bold) and the plain face for numbers and labels
MIDDLE = .37  # the middle of a Chinese line lies that share of its size above the base line


def font(c, size, face=KAI):
    c.select_font_face(face, cairo.FONT_SLANT_NORMAL,
                       cairo.FONT_WEIGHT_BOLD if face == KAI else cairo.FONT_WEIGHT_NORMAL)
    c.set_font_size(size)
    options = cairo.FontOptions()
    options.set_hint_style(cairo.HINT_STYLE_NONE)
    options.set_hint_metrics(cairo.HINT_METRICS_OFF)
    options.set_antialias(cairo.ANTIALIAS_GRAY)
    c.set_font_options(options)


def width(c, line, size, face=KAI, spacing=0):
    font(c, size, face)
    return c.text_extents(line).x_advance + spacing * max(0, len(line) - 1)


def text(c, line, x, y, size=24, color=INK, face=KAI, align='c', rim_color=None, rim=0, drop=0, spacing=0,
         max_width=0, alpha=1.0, bolder=0):
    """Draws one line whose middle lies at height y; returns its width.

    color: a colour, a pattern, or a function of the upper and lower edge that gives a pattern.
    rim: width of the outline outside the letters; drop: how far the hard shadow falls; bolder: extra weight.
    align: 'l', 'c', 'r': where x lies. A line wider than max_width is made smaller.
    """
    c.save()
    c.new_path()
    length = width(c, line, size, face, spacing)
    if max_width and length > max_width:
        size, spacing = size * max_width / length, spacing * max_width / length
        length = width(c, line, size, face, spacing)
    left, base = x - {'l': 0, 'c': length / 2, 'r': length}[align], y + size * MIDDLE
    if spacing:
        for letter in line:
            c.move_to(left, base)
            c.text_path(letter)
            left += c.text_extents(letter).x_advance + spacing
    else:
        c.move_to(left, base)
        c.text_path(line)
    letters = c.copy_path()
    c.new_path()
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    if drop:
        c.save()
        c.translate(0, drop)
        c.append_path(letters)
        c.restore()
        paint(c, rim_color or INK, .55 * alpha)
        c.set_line_width(rim * 2 or 1)
        c.stroke_preserve()
        c.fill()
    c.append_path(letters)
    if rim_color:
        paint(c, rim_color, alpha)
        c.set_line_width(rim * 2)
        c.stroke_preserve()
    paint(c, color(y - size * .46, y + size * .46) if callable(color) else color, alpha)
    if bolder:
        c.set_line_width(bolder)
        c.stroke_preserve()
    c.fill()
    c.restore()
    return length


def gold_fill(y0, y1):
    return linear(0, y0, 0, y1, (0, '#fffbe0'), (.38, '#ffe28a'), (.56, '#f7c04a'), (.60, '#eda636'), (1, '#ffdc7c'))


def cream_fill(y0, y1):
    return linear(0, y0, 0, y1, (0, '#ffffff'), (.55, '#fff3d6'), (1, '#f6d9a0'))


def title(c, line, x, y, size=38, spacing=4, color=gold_fill, rim_color='#3a1620', rim=3.5, align='c', max_width=0):
    """The lettering of titles: gold, dark outline, low soft shadow."""
    length = width(c, line, size, KAI, spacing)
    place = dict(rim=rim, spacing=spacing, align=align, max_width=max_width)

    def shade(k):
        text(k, line, x, y + size * .1, size, '#0a0618', rim_color='#0a0618', **place)

    soft(c, (x - length / 2 - 8, y - size * .7, length + 16, size * 1.4), shade, 3, .55)
    text(c, line, x, y, size, color, rim_color=rim_color, bolder=size * .02, **place)


class CutLetters:
    """Big letters in five rims (night, gold, wine, light, fill), for the logo and great words.

    places: (character, x, y, size, turn) of each letter; weight: of the rims.
    """
    FILL = (0, '#ffffff'), (.36, '#fff3c4'), (.56, '#ffd264'), (.60, '#f9b13c'), (.84, '#ffd877'), (1, '#fff0b0')
    EDGE = (0, '#ffe9a6'), (.5, '#e39a34'), (1, '#9a4a20')

    def __init__(self, context, places, weight=1.0, fill=FILL, edge=EDGE, glow_color='#7f7cff'):
        self.context, self.places, self.weight = context, places, weight
        self.fill, self.edge, self.glow_color = fill, edge, glow_color

    def _rim(self, c, rim_width, color, alpha=1.0, filled_too=True):
        """Strokes every letter; color may be a list of stops from the letter's top to its foot."""
        for letter, x, y, size, turn in self.places:
            c.save()
            c.translate(x, y)
            c.rotate(turn)
            font(c, size)
            advance = c.text_extents(letter).x_advance
            c.new_path()
            c.move_to(-advance / 2, size * MIDDLE)
            c.text_path(letter)
            c.set_line_join(cairo.LINE_JOIN_ROUND)
            paint(c, color if isinstance(color, str) else linear(0, -size * .48, 0, size * .48, *color), alpha)
            c.set_line_width(rim_width * self.weight)
            c.stroke_preserve()
            if filled_too:
                c.fill()
            c.new_path()
            c.restore()

    def back(self):
        """Light and shadow behind the letters."""
        left, right = min(p[1] - p[3] * .5 for p in self.places), max(p[1] + p[3] * .5 for p in self.places)
        top, bottom = min(p[2] - p[3] * .5 for p in self.places), max(p[2] + p[3] * .5 for p in self.places)
        box = (left - 20, top - 20, right - left + 40, bottom - top + 50)

        def shade(c):
            c.translate(3, 12 * self.weight)
            self._rim(c, 26, '#05041a')

        soft(self.context, box, lambda c: self._rim(c, 40, self.glow_color), 16, .55, cairo.OPERATOR_SCREEN)
        soft(self.context, box, shade, 6, .7)

    def front(self):
        self._rim(self.context, 27, '#1a1240')
        self._rim(self.context, 18, self.edge, filled_too=False)
        self._rim(self.context, 11.5, '#4a1620')
        self._rim(self.context, 4.6, self.fill)


def great_word(c, word, x, y, size, weight=None, turn=.03, spacing=.92, **looks):
    """One word in cut letters, its middle at x, y; the letters lean to and fro a little."""
    step = size * spacing
    places = [(letter, x + (i - (len(word) - 1) / 2) * step, y + (size * .03 if i % 2 else -size * .03), size,
               turn if i % 2 else -turn) for i, letter in enumerate(word)]
    letters = CutLetters(c, places, size / 150 if weight is None else weight, **looks)
    letters.back()
    letters.front()


def logo(c, x, y, scale=1.0):
    """星河物语, 540 x 220 at scale 1, its middle at x, y; the river runs behind the letters."""
    c.save()
    c.translate(x, y)
    c.scale(scale, scale)
    letters = CutLetters(c, (('星', -196, -14, 176, -.05), ('河', -58, 16, 142, .03),
                             ('物', 70, -10, 138, -.03), ('语', 202, 10, 156, .04)))
    letters.back()
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    for dy, breadth, color, alpha in ((3, 34, '#4a4ec8', .6), (0, 24, '#6f7ce8', 1), (-3, 15, '#a9b6ff', 1),
                                      (-6, 5, '#f6f4ff', .95)):
        c.move_to(-286, 62 + dy)
        c.curve_to(-160, 122 + dy, -50, 44 + dy, 60, 78 + dy)
        c.curve_to(150, 106 + dy, 230, 104 + dy, 304, 52 + dy)
        outlined(c, linear(-290, 0, 306, 0, (0, color, 0), (.14, color, alpha), (.86, color, alpha), (1, color, 0)),
                 breadth)
    chance = random.Random(5)
    for _ in range(90):
        share = chance.random()
        c.arc(-264 + 550 * share, 84 + 17 * math.sin(share * 8.4 + 1) + chance.uniform(-12, 12),
              chance.uniform(.7, 2), 0, TURN)
        filled(c, '#ffffff', chance.uniform(.5, 1))
    letters.front()
    for star_x, star_y, radius in ((-262, -78, 26), (-120, -60, 12), (256, -78, 18), (6, 66, 10), (134, 62, 14)):
        glow(c, star_x, star_y, radius * 2.2, '#ffe9b0', .8)
        star4(c, star_x, star_y, radius, .16)
        filled(c, '#ffffff')
    c.restore()


def slanted(c, x, y, slant):
    c.translate(x, y)
    c.transform(cairo.Matrix(1, 0, -slant, 1, 0, 0))


def quality_letter(c, x, y, quality, size=40):
    """C, B, A, S or SS: a gilded pen letter on the light of its quality."""
    color = QUALITY[quality]

    def gilt(y0, y1):
        return linear(0, y0, 0, y1, (0, '#ffffff'), (.42, light(color, .62)), (.55, light(color, .15)),
                      (1, dark(color, .12)))

    def halo(k):
        text(k, quality, 0, 0, size, color, rim_color=color, rim=size * .12, spacing=-size * .08)

    c.save()
    slanted(c, x, y, .14)
    soft(c, (-size, -size * .6, size * 2, size * 1.3), halo, size * .12, .8)
    text(c, quality, 0, 0, size, gilt, rim_color=INK, rim=size * .10, spacing=-size * .08, bolder=size * .06)
    c.restore()


NUMBERS = {  # three tones from top to foot, and the rim
    'gold': (('#fffbe0', '#ffd35c', '#e88a24'), '#5a1f10'),
    'white': (('#ffffff', '#fdf1da', '#e3c9a6'), '#3a1620'),
    'red': (('#fff0b0', '#ff8a3c', '#d8301e'), '#4a0a12'),
    'orange': (('#fffbd0', '#ffc23c', '#e8641e'), '#5a1410'),
    'green': (('#f2ffd0', '#7fe07a', '#2f9a62'), '#0c3a2c'),
    'blue': (('#f2fbff', '#7fc4f8', '#3466d0'), '#101e4a'),
    'violet': (('#fbf0ff', '#c99af4', '#7a3fd0'), '#2c1048')}


def numbers(c, line, x, y, size=48, kind='gold', align='c', slant=.16, rim=.10):
    """Numbers that fly: slanted, with a thick outline."""
    (top, middle, foot), rim_color = NUMBERS[kind]

    def metal(y0, y1):
        return linear(0, y0 + size * .12, 0, y1 - size * .08, (0, top), (.45, middle), (1, foot))

    c.save()
    slanted(c, x, y, slant)
    text(c, line, 0, 0, size, metal, HEI, rim_color=rim_color, rim=size * rim, drop=size * .05, align=align,
         bolder=size * .05, spacing=size * .01)
    c.restore()


def label(c, line, x, y, size=20, color='#fff3d6', rim=2.6, **style):
    """A label that lies on a picture."""
    text(c, line, x, y, size, color, HEI, rim_color='#1c1230', rim=rim, bolder=.6, **style)


def brush_word(c, word, x, y, size, max_width, color=cream_fill, rim_color='#1a1030', halo='#f0a040', slant=.12):
    """A word as if thrown with a wet brush: slanted, heavy, in its own light."""
    c.save()
    slanted(c, x, y, slant)
    size = min(size, size * max_width / width(c, word, size, KAI, size * .02))
    length = width(c, word, size, KAI, size * .02)
    soft(c, (-length / 2 - 8, -size * .6, length + 16, size * 1.2),
         lambda k: text(k, word, 0, 0, size, halo, rim_color=halo, rim=size * .1, spacing=size * .02), size * .09, .85)
    text(c, word, 0, 0, size, color, rim_color=rim_color, rim=size * .075, drop=size * .04, spacing=size * .02,
         bolder=size * .05)
    c.restore()
