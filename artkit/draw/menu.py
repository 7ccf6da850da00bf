"""Whole pictures of the interface: keys with a sign, lettered buttons, ribbons, stamps, plates, badges."""
import math
import random

import cairo

from draw import forms, items, skin_keys
from draw.base import (GOLD, INK, NIGHT, TURN, begonia, body, dark, fill, filled, glow, hollow, light, linear,
                       outlined, paint,
                       radial, rounded, shadow, star4, stroke, trace)
from draw.lettering import HEI, KAI, cream_fill, gold_fill, great_word, label, numbers, text
from draw.skin import put
from draw.skin_boards import ribbon


def key(c, size, sign, color='#2f3d8a', pressed=False):
    """A round key of the menu with its sign."""
    disc = size - 10
    c.save()
    c.translate(5, 3 + (2 if pressed else 0))
    skin_keys.medal(c, disc, color, pressed)
    c.restore()
    side = disc * (.66 if not pressed else .63)
    items.thing(c, sign, side, None, (size - side) / 2, 2 + (disc - side) / 2 + (3 if pressed else 0))
    if pressed:
        c.arc(size / 2, 5 + disc / 2, disc * .4, 0, TURN)
        filled(c, NIGHT, .22)


def thing(c, width, height, sign, share=1.0):
    """A thing alone, as large as the picture allows."""
    size = min(width, height) * share
    items.thing(c, sign, size, None, (width - size) / 2, (height - size) / 2)


def button(c, width, height, caption, kind='primary', pressed=False):
    """A lettered button, with room for its shadow."""
    skin_keys.lettered_button(c, kind, 6, 4, width - 12, height - 16, caption, pressed=pressed)


def quality_board(c, width, height, quality, scale=2.0):
    """A tall board in a quality's colours: behind a card, a piece of equipment, a treasure."""
    c.save()
    c.translate(3, 2)
    width, height = width - 6, height - 8
    shadow(c, lambda k: rounded(k, 2, 2, width - 4, height - 4, 14 * scale), 4, 1, 4, .5)
    c.new_path()
    forms.quality_ground(c, width, quality, height, scale)
    forms.halo(c, width / 2, height * .84, width * .36, (1, .96, .85), .35, .24)  # where a foot stands
    inset = 13 * scale
    begonia(c, inset, inset, width - 2 * inset, height - 2 * inset, 7 * scale)
    outlined(c, light(forms.QUALITY[quality], .6), 1.6, .5)
    forms.quality_frame(c, width, quality, height, scale)
    c.restore()


def corner_ribbon(c, size, _height, caption, color):
    """A ribbon over the upper right corner."""
    c.save()
    c.rectangle(0, 0, size, size)
    c.clip()
    reach = size * .38

    def band(k):
        trace(k, f'M {size * .12:.1f} 0 L {size * .12 + reach:.1f} 0 L {size} {size * .88 - reach:.1f} L {size} '
                 f'{size * .88:.1f} Z')

    shadow(c, band, 3, 0, 3, .5)
    body(c, band, color, 2.6, .35, .3)
    c.translate(size * .655, size * .345)
    c.rotate(TURN / 8)
    for y in (-size * .1, size * .1):
        c.move_to(-size, y)
        c.line_to(size, y)
        outlined(c, '#ffe9a0', 1.5, .9)
    text(c, caption, 0, 0, size * .2, '#fff8e0', rim_color=dark(color, .6), rim=1.6, bolder=.7)
    c.restore()


def stamp(c, size, _height, color, caption=None, letters=None):
    """A round stamp; with a caption it is as if pressed on paper."""
    middle, chance = size / 2, random.Random(size)
    c.push_group()
    for radius, width in ((.45, size * .035), (.37, size * .014)):
        c.arc(middle, middle, size * radius, 0, TURN)
        outlined(c, color, width)
    c.arc(middle, middle, size * .36, 0, TURN)
    filled(c, color, .26)
    for i in range(8):
        angle = i * TURN / 8 + TURN / 16
        star4(c, middle + size * .41 * math.cos(angle), middle + size * .41 * math.sin(angle), size * .03, .4)
        filled(c, color)
    if caption:
        text(c, caption, middle, middle, letters or size * .24, color, bolder=size * .01)
    c.set_operator(cairo.OPERATOR_DEST_OUT)
    for _ in range(int(size * .8)):  # worn places
        c.arc(chance.uniform(0, size), chance.uniform(0, size), chance.uniform(.3, 1.3), 0, TURN)
        filled(c, '#000000', chance.uniform(.3, .9))
    c.pop_group_to_source()
    c.paint()


def square_seal(c, size, _height, letters, color='#c9302a'):
    """A square seal with four characters, read from the right."""
    c.push_group()
    rounded(c, size * .06, size * .06, size * .88, size * .88, size * .08)
    filled(c, color)
    rounded(c, size * .11, size * .11, size * .78, size * .78, size * .05)
    outlined(c, '#fff1dc', size * .018)
    for letter, (x, y) in zip(letters, ((.68, .32), (.68, .68), (.32, .32), (.32, .68))):
        text(c, letter, size * x, size * y, size * .33, '#fff1dc', bolder=size * .012)
    c.set_operator(cairo.OPERATOR_DEST_OUT)
    chance = random.Random(7)
    for _ in range(130):
        c.arc(chance.uniform(0, size), chance.uniform(0, size), chance.uniform(.3, 1.6), 0, TURN)
        filled(c, '#000000', chance.uniform(.3, .9))
    c.pop_group_to_source()
    c.paint()


METALS = {'gold': ('#f2b83e', '#8a4a1c', '#fff3c0'), 'silver': ('#bcc8e0', '#4a587c', '#ffffff'),
          'bronze': ('#c98a5a', '#5c2f1c', '#ffe4c8')}


def name_plate(c, width, height, metal):
    """A metal plate with cloud ends, under a figure; its name is written on it."""
    color, shade, shine = METALS[metal]
    end = height * .5

    def edge(k):
        trace(k, f'M {end} 3 L {width - end} 3 C {width - end * .4} 3 {width - end * .5} {height * .3} {width - 3} '
                 f'{height * .46} '
                 f'C {width - end * .5} {height * .62} {width - end * .4} {height - 6} {width - end} {height - 6} L '
                 f'{end} {height - 6} '
                 f'C {end * .4} {height - 6} {end * .5} {height * .62} 3 {height * .46} C {end * .5} {height * .3} '
                 f'{end * .4} 3 {end} 3 Z')

    shadow(c, edge, 3, 1, 3, .5)
    body(c, edge, color, 2.8, .6, .35, .8, .3)
    rounded(c, end * .95, 8, width - end * 1.9, height - 19, 7)
    filled(c, linear(0, 8, 0, height - 8, (0, dark(shade, .25)), (1, shade)))
    rounded(c, end * .95, 8, width - end * 1.9, height - 19, 7)
    outlined(c, shine, 1.3, .8)
    for x in (end * .62, width - end * .62):
        star4(c, x, height * .46, 5, .34)
        filled(c, shine)


def badge(c, width, height, caption, color):
    """A small lettered plate."""
    def edge(k):
        begonia(k, 3, 2.5, width - 6, height - 7, height * .14)

    shadow(c, edge, 2, 1, 2, .5)
    edge(c)
    filled(c, linear(0, 0, 0, height, (0, light(color, .3)), (.5, color), (1, dark(color, .25))))
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    edge(c)
    outlined(c, INK, 2.4)
    begonia(c, 5.6, 5, width - 11.2, height - 12, height * .12)
    outlined(c, '#ffe9a0', 1.1, .9)
    if caption:
        text(c, caption, width / 2, height / 2 - 1, height * .56, '#fff8e0', rim_color=dark(color, .65), rim=1.5,
             max_width=width - 12, bolder=.5)


def role_badge(c, size, _height, color, sign):
    """A round badge on a card: what its bearer does in battle."""
    c.save()
    c.translate(3, 2)
    skin_keys.medal(c, size - 6, color)
    c.restore()
    items.thing(c, sign, size * .64, None, size * .18, size * .15)


def word_disc(c, size, _height, word, color):
    """A round badge with one character, or with none."""
    c.save()
    c.translate(5, 4)
    skin_keys.medal(c, size - 10, color)
    c.restore()
    if word:
        text(c, word, size / 2, size / 2 - 1, size * .45, cream_fill, rim_color=dark(color, .6), rim=2.6, bolder=1.2)


def framed_thing(c, size, _height, sign):
    items.thing(c, sign, size, 'A')


def place_medal(c, size, _height, metal, place):
    """A medal with the number of a place."""
    color, shade, shine = METALS[metal]
    for side in (-1, 1):
        body(c, f'M {size / 2 + side * size * .06:.1f} {size * .5:.1f} L {size / 2 + side * size * .34:.1f} '
                f'{size * .9:.1f} '
                f'L {size / 2 + side * size * .2:.1f} {size * .86:.1f} L {size / 2 + side * size * .1:.1f} '
                f'{size * .96:.1f} Z', '#d8452e', 2.4)
    middle, radius = size * .42, size * .36

    def rim(k):
        for i in range(24):
            angle, reach = i * TURN / 24, radius * (1 if i % 2 else 1.08)
            k.line_to(size / 2 + reach * math.cos(angle), middle + reach * math.sin(angle))
        k.close_path()

    shadow(c, rim, 3, 1, 3, .5)
    body(c, rim, color, 2.8, .6, .4, .8, .3)
    c.arc(size / 2, middle, radius * .72, 0, TURN)
    filled(c, radial(size * .45, middle - radius * .3, radius, (0, light(color, .5)), (1, dark(color, .2))))
    c.arc(size / 2, middle, radius * .72, 0, TURN)
    outlined(c, shade, 1.8)
    text(c, str(place), size / 2, middle, radius * 1.15, shine, HEI, rim_color=shade, rim=2.6, bolder=2)


def burst(c, width, height, caption, count):
    """Lettering that jumps out of a burst of light."""
    c.save()
    c.translate(width / 2, height / 2)
    for i in range(14):
        angle = i * TURN / 14
        c.move_to(0, 0)
        for side in (-.12, .12):
            c.line_to(width * .5 * math.cos(angle + side), height * .5 * math.sin(angle + side))
        c.close_path()
        filled(c, radial(0, 0, width * .5, (0, '#fff3b0', .95), (1, '#ffb03c', 0)))
    glow(c, 0, 0, height * .6, '#fff3b0', 1)
    c.restore()
    text(c, caption, width * .30, height * .5, height * .36, gold_fill, rim_color='#5a1a10', rim=height * .045,
         drop=2, spacing=1, bolder=1)
    numbers(c, f'×{count}', width * .72, height * .5, height * .56, 'red')


def cloud_ornament(c, width, height):
    """A curled golden cloud."""
    def curls(k):
        trace(k, f'M 4 {height - 6} C 2 {height * .62} {width * .16} {height * .5} {width * .26} {height * .58} C '
                 f'{width * .2} {height * .2} {width * .56} {height * .06} '
                 f'{width * .62} {height * .4} C {width * .76} {height * .2} {width - 2} {height * .36} '
                 f'{width * .9} {height * .62} C {width - 1} {height * .7} {width - 2} '
                 f'{height - 6} {width * .84} {height - 6} Z')

    shadow(c, curls, 2, 1, 2, .5)
    body(c, curls, '#f2b83e', 2.6, .6, .35, .8, .3)
    for x, y, radius in ((.42, .42, .13), (.75, .55, .1)):
        c.new_path()
        c.arc(width * x, height * y, width * radius, 2.4, 7.6)
        outlined(c, '#8a4a1c', 2)


def glowing_frame(c, width, height):
    put(c, 'chosen', 14, 14, width - 28, height - 28)


def brush_strip(c, width, height, color='#14102a'):
    """A stroke of a wide wet brush."""
    chance = random.Random(3)
    for i in range(26):
        y = height * (.16 + .68 * i / 25)
        start, end = chance.uniform(0, width * .12), width - chance.uniform(0, width * .16)
        c.move_to(start, y)
        c.curve_to(width * .3, y - 2, width * .7, y + 2, end, y + chance.uniform(-1, 1))
        c.set_line_cap(cairo.LINE_CAP_ROUND)
        outlined(c, color, height * chance.uniform(.035, .07), chance.uniform(.7, .95))


def jagged_bubble(c, width, height):
    """A bubble for shouting, its tail at the upper left."""
    chance, points = random.Random(5), []
    for i in range(26):
        angle = i * TURN / 26 - TURN / 4
        reach = 1 if i % 2 else .86 + chance.uniform(-.03, .03)
        points.append((width / 2 + (width / 2 - 7) * reach * math.cos(angle),
                       height * .56 + (height * .44 - 7) * reach * math.sin(angle)))
    points[23:25] = [(width * .235, height * .235), (width * .3, 3), (width * .345, height * .17)]

    def edge(k):
        for point in points:
            k.line_to(*point)
        k.close_path()

    shadow(c, edge, 4, 2, 4, .45)
    edge(c)
    paint(c, radial(width * .45, height * .45, width * .55, (0, '#ffffff'), (1, '#ffeec8')))
    c.fill_preserve()
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    outlined(c, INK, 4)


def stage_stamp(c, width, height, caption):
    """A slanted stamp over a row, on a slip of paper: its red is read on any scene."""
    c.save()
    c.translate(width / 2, height / 2)
    c.rotate(-.16)
    rounded(c, -width * .455, -height * .345 + 3, width * .91, height * .69, 7)
    filled(c, '#1a0c20', .45)
    rounded(c, -width * .455, -height * .345, width * .91, height * .69, 7)
    filled(c, '#fff0d0', .95)
    c.push_group()
    rounded(c, -width * .42, -height * .3, width * .84, height * .6, 8)
    outlined(c, '#d8302a', 5)
    rounded(c, -width * .42 + 6, -height * .3 + 6, width * .84 - 12, height * .6 - 12, 5)
    outlined(c, '#d8302a', 1.6)
    text(c, caption, 0, 0, height * .38, '#d8302a', spacing=3, bolder=1.4, max_width=width * .74)
    c.set_operator(cairo.OPERATOR_DEST_OUT)
    chance = random.Random(2)
    for _ in range(90):
        c.arc(chance.uniform(-width / 2, width / 2), chance.uniform(-height / 2, height / 2), chance.uniform(.3, 1.4),
              0, TURN)
        filled(c, '#000000', chance.uniform(.4, 1))
    c.pop_group_to_source()
    c.paint()
    c.restore()


def find_mark(c, width, height, count, kind, color):
    """A star with a multiplier."""
    glow(c, width / 2, height / 2, height * .6, color, .9)
    star4(c, width / 2, height / 2, height * .52, .5)
    filled(c, radial(width / 2, height / 2, height * .5, (0, light(color, .5)), (1, color)), .9)
    numbers(c, f'×{count}', width / 2, height / 2, height * .5, kind)


def letter_paper(c, width, height):
    """Unrolled letter paper with faint columns and a wave at its foot."""
    c.rectangle(0, 0, width, height)
    filled(c, linear(0, 0, width, height, (0, '#fbf1da'), (.5, '#f4e4c2'), (1, '#ead3a8')))
    for x in range(52, int(width) - 30, 44):
        c.move_to(x, 44)
        c.line_to(x, height - 44)
        outlined(c, '#c9a468', 1, .28)
    begonia(c, 18, 18, width - 36, height - 36, 16)
    outlined(c, '#b98443', 2, .6)
    begonia(c, 24, 24, width - 48, height - 48, 13)
    outlined(c, '#b98443', 1, .35)
    for row, alpha in ((0, .2), (1, .28)):
        for x in range(30, int(width) - 20, 34):
            for radius in (17, 11, 5):
                c.new_path()
                c.arc(x + row * 17, height - 30 + row * 9, radius, math.pi, 0)
                outlined(c, '#b98443', 1.1, alpha)


def roller(c, width, height):
    """An upright wooden roller with two knobs."""
    middle = width / 2
    for y, foot in ((6, 52), (height - 52, height - 6)):
        body(c, lambda k, y=y, foot=foot: rounded(k, middle - 13, y, 26, foot - y, 10), '#e2a743', 3, .6, .4, .8, .3)
    body(c, lambda k: rounded(k, 7, 34, width - 14, height - 68, 9), '#7a4530', 3, gradient=linear(
        7, 0, width - 7, 0, (0, '#a86a4a'), (.3, '#8a5138'), (.7, '#5c3326'), (1, '#3a1f1a')))
    for y in (52, height - 58):
        c.rectangle(8.5, y, width - 17, 6)
        filled(c, linear(8, 0, width - 8, 0, (0, '#ffe9ac'), (.4, GOLD), (1, '#a86a2a')))


def dialogue_box(c, width, height):
    """A paper strip in a wooden frame, for talks."""
    put(c, 'board_s', 8, 6, width - 16, height - 16)


def border_strip(c, width, height):
    """The ornamental edge of the story band."""
    middle = height / 2
    c.rectangle(0, middle - 9, width, 18)
    filled(c, linear(0, middle - 9, 0, middle + 9, (0, '#7a4530'), (.5, '#5a3226'), (1, '#33191a')))
    for y, line_width in ((middle - 9, 2), (middle + 9, 2)):
        c.move_to(0, y)
        c.line_to(width, y)
        outlined(c, GOLD, line_width)
    for x in range(20, int(width), 40):
        star4(c, x, middle, 13, .34)
        filled(c, INK)
        star4(c, x, middle, 10, .34)
        filled(c, '#ffdf8a')
        c.arc(x + 20, middle, 3, 0, TURN)
        filled(c, GOLD)


def light_strip(c, width, height):
    """Soft blue light that fades upwards and downwards."""
    c.rectangle(0, 0, width, height)
    filled(c, linear(0, 0, 0, height, (0, '#8fb8ff', 0), (.42, '#8fb8ff', .55), (.5, '#f0f6ff', .9),
                     (.58, '#8fb8ff', .55), (1, '#8fb8ff', 0)))


def street_tile(c, width, height, chosen):
    """A house number of the stall street; its number is written by the client."""
    color = '#d8642e' if chosen else '#3a4a92'
    body(c, lambda k: rounded(k, 3, 3, width - 6, height - 9, 11), color, 3, .35, .35)
    begonia(c, 9, 8.5, width - 18, height - 20, 6)
    outlined(c, '#ffe09a', 1.6, .9)
    if chosen:
        glow(c, width / 2, height / 2 - 3, width * .4, '#ffd27a', .5)


def talking_shell(c, width, height):
    """A brass shell through which far voices speak."""
    c.save()
    c.translate(width / 2, height * .56)
    c.rotate(-.12)
    stroke(c, 'M 12 -34 L 20 -62', INK, 8)
    stroke(c, 'M 12 -34 L 20 -62', '#c9d2e6', 3.6)
    body(c, 'O 20 -64 5', '#d8452e', 2.6)
    body(c, lambda k: rounded(k, -24, -38, 48, 82, 12), '#3f78a8', 3)
    rounded(c, -16, -30, 32, 26, 6)
    filled(c, '#1d2a4c')
    for y in (-24, -17, -10):
        stroke(c, f'M -10 {y} L 10 {y}', '#8fc4e8', 2.6)
    for x, y, color in ((-9, 8, '#f5c451'), (9, 8, '#d8452e'), (-9, 24, '#45b487'), (9, 24, '#f5c451')):
        body(c, f'O {x} {y} 5.4', color, 2.2)
    c.restore()
    for radius in (14, 22):
        c.new_path()
        c.arc(width * .72, height * .14, radius, -1.2, .6)
        outlined(c, '#fff3d6', 3)


def pointer(c, width, height):
    """The tail of a speech bubble, pointing down."""
    fill(c, f'M 6 0 L {width - 6} 0 C {width - 12} {height * .4} {width * .6} {height * .8} {width * .38} '
            f'{height - 4} C {width * .44} {height * .6} {width * .3} {height * .3} 6 0 Z', '#f8ecd0')
    stroke(c, f'M 6 1 C {width * .3} {height * .3} {width * .44} {height * .6} {width * .38} {height - 4} C '
              f'{width * .6} {height * .8} {width - 12} {height * .4} {width - 6} 1', INK, 3)


def app_icon(c, size, _height):
    """The harbour's lamp under the star river."""
    c.rectangle(0, 0, size, size)
    filled(c, linear(0, 0, 0, size, (0, '#141a3c'), (.6, '#3a3f8c'), (1, '#7a5a9c')))
    c.move_to(-4, size * .5)
    c.curve_to(size * .3, size * .2, size * .6, size * .5, size + 4, size * .1)
    outlined(c, '#a9b6ff', size * .1, .5)
    items.thing(c, items.lantern, size * .92, None, size * .04, size * .05)


def splash(c, width, height, ground=True):
    """The publisher's lettering."""
    if ground:
        c.rectangle(0, 0, width, height)
        filled(c, radial(width / 2, height * .45, height * .7, (0, '#2f3a84'), (1, '#10143a')))
        glow(c, width / 2, height * .45, width * .5, '#ffb060', .5)
    great_word(c, '百灯工坊', width / 2, height * .45, width * .2, turn=.02)
    text(c, '一 盏 灯 一 个 故 事', width / 2, height * .45 + width * .19, width * .046, '#ffe9b8', KAI, rim_color='#1a1240',
         rim=2.4)


def opening_words(c, width, height, words):
    """A black strip with white brush lettering."""
    c.rectangle(0, 0, width, height)
    filled(c, '#05050c')
    brush_strip_height = height * .8
    c.save()
    c.translate(0, (height - brush_strip_height) / 2)
    brush_strip(c, width, brush_strip_height, '#1c1a34')
    c.restore()
    text(c, words, width / 2, height / 2, height * .4, '#ffffff', spacing=height * .04, max_width=width * .86, bolder=3)


def hollow_plate(c, width, height):
    """A small dark plate for a remark."""
    rounded(c, 2, 2, width - 4, height - 4, height * .32)
    filled(c, linear(0, 0, 0, height, (0, '#1d2454', .9), (1, '#39458c', .9)))
    hollow(c, lambda k: rounded(k, 2, 2, width - 4, height - 4, height * .32), 3, 1, 3, .6, '#05030f')
    rounded(c, 2, 2, width - 4, height - 4, height * .32)
    outlined(c, INK, 2.4)
    rounded(c, 4.4, 4.4, width - 8.8, height - 8.8, height * .26)
    outlined(c, GOLD, 1.2, .8)


def ribbon_caption(c, width, height, color):
    ribbon(c, width / 2, height * .46, width * .66, height * .62, color)


def speed_key(c, width, height, caption, color):
    """A key beside the battle: speed, skip, story. It stands below the cards; the air above it takes taps too."""
    air, high = height - 46, 40

    def edge(k):
        rounded(k, 4, air, width - 8, high, 12)

    shadow(c, edge, 3, 1, 4, .5)
    body(c, edge, color, 3, .35, .35)
    begonia(c, 9, air + 5, width - 18, high - 10, 6)
    outlined(c, '#ffe09a', 1.5, .9)
    text(c, caption, width / 2, air + high / 2, 25, cream_fill, rim_color=dark(color, .65), rim=2.4, drop=1.2,
         bolder=1, max_width=width - 24)


def flame_word(c, width, height, word):
    """One word that burns, no higher than the bar in whose place it stands."""
    foot, letters = height / 2 + 13, 27
    for x, size in ((.1, .6), (.3, .85), (.5, 1), (.7, .85), (.9, .6)):
        c.save()
        c.translate(width * x, foot)
        c.scale(width * .2 * size, 34 * size)
        fill(c, 'M 0 0 C -.9 -.1 -.7 -.6 -.3 -.7 C -.4 -.5 -.2 -.4 -.1 -.5 C -.2 -.8 .05 -.9 .1 -1 C .2 -.8 .8 -.6 '
                '.7 -.3 C .7 -.05 .3 0 0 0 Z', '#f0582e')
        c.scale(.6, .62)
        fill(c, 'M 0 0 C -.9 -.1 -.7 -.6 -.3 -.7 C -.4 -.5 -.2 -.4 -.1 -.5 C -.2 -.8 .05 -.9 .1 -1 C .2 -.8 .8 -.6 '
                '.7 -.3 C .7 -.05 .3 0 0 0 Z', '#ffc23c')
        c.restore()
    text(c, word, width / 2, height / 2, letters, cream_fill, rim_color='#7a1410', rim=3.6, bolder=1.4)


def count_badge(c, width, height, caption):
    """Gold letters on a small red banner."""
    badge(c, width, height, None, '#c9302a')
    label(c, caption, width / 2, height / 2 - 1, height * .46, '#ffe27a', 1.6)
