"""Rooms and grounds that stand behind the screens. Quiet in the middle, where boards and figures come to lie."""
import math
import random

from draw.base import (PI, TURN, dark, ellipse, fill, filled, glow, light, linear, mix, outlined, paint, radial,
                       rounded, star4, stroke)
from draw.places_backs import heaven, sea
from draw.places_ground import canvas, grade, paving, planks
from draw.places_houses import garland, lantern
from draw.places_lands import LANDS, Land
from draw.places_scenes import draw_things
from draw.places_sky import NO_AIR, SCREEN, WIDTH, Air, stars
from draw.places_things import put

HEIGHT = 1136


# Joinery

def boards(c, y0, y1, color, rnd, width=46):
    """An upright wall of planks."""
    x = 0
    while x < WIDTH:
        wide = width * rnd.uniform(.8, 1.2)
        c.rectangle(x, y0, wide, y1 - y0)
        tone = mix(color, '#ffd9a8' if rnd.random() < .5 else '#140a20', rnd.uniform(0, .12))
        filled(c, linear(x, 0, x + wide, 0, (0, dark(tone, .5)), (.08, light(tone, .1)), (.5, tone),
                         (1, dark(tone, .3))))
        for _ in range(4):
            y, length = rnd.uniform(y0, y1), rnd.uniform(60, 220)
            grain = x + rnd.uniform(.2, .8) * wide
            stroke(c, f'M {grain:.1f} {y:.1f} q 5 {length / 2:.1f} 0 {length:.1f}', dark(color, .6), 1.4, .3)
        x += wide


def pillar(c, x, y0, y1, width=34, color='#8a3a32'):
    c.rectangle(x - width / 2, y0, width, y1 - y0)
    filled(c, linear(x - width / 2, 0, x + width / 2, 0, (0, light(color, .34)), (.35, color), (1, dark(color, .62))))
    for y in (y0 + 8, y1 - 46):
        c.rectangle(x - width * .58, y, width * 1.16, 9)
        filled(c, linear(x - width / 2, 0, x + width / 2, 0, (0, '#ffe09a'), (.4, '#d99a3c'), (1, '#6a3a24')))
    rounded(c, x - width * .72, y1 - 22, width * 1.44, 26, 5)
    filled(c, linear(x - width / 2, 0, x + width / 2, 0, (0, '#b8b0d4'), (1, '#3c3866')))


def beam(c, y, height, color='#6a3a34'):
    c.rectangle(0, y, WIDTH, height)
    filled(c, linear(0, y, 0, y + height, (0, light(color, .3)), (.25, color), (1, dark(color, .55))))
    c.rectangle(0, y + height, WIDTH, 26)
    filled(c, linear(0, y + height, 0, y + height + 26, (0, '#0c0820', .5), (1, '#0c0820', 0)))
    c.rectangle(0, y + height * .62, WIDTH, 2.4)
    filled(c, '#e0a850', .6)


def lattice(c, x, y, width, height, columns, rows, glass=('#ffe0a0', '#e89a50'), wood='#5a2c2a', picture=None):
    """A window or door of paper behind a wooden grid."""
    c.save()
    c.rectangle(x, y, width, height)
    filled(c, linear(0, y, 0, y + height, (0, glass[0]), (1, glass[1])))
    if picture:
        c.rectangle(x, y, width, height)
        c.clip()
        picture(c, x, y, width, height)
    paint(c, wood, .92)
    for i in range(1, columns):
        c.rectangle(x + width * i / columns - 1.3, y, 2.6, height)
    for i in range(1, rows):
        c.rectangle(x, y + height * i / rows - 1.3, width, 2.6)
    c.fill()
    c.restore()
    c.rectangle(x, y, width, height)
    outlined(c, dark(wood, .1), 8)
    c.rectangle(x - 3, y - 3, width + 6, height + 6)
    outlined(c, '#d8a050', 1.6, .6)


def light_shaft(c, x, y0, y1, spread, color='#ffe0a0', alpha=.2):
    c.save()
    c.set_operator(SCREEN)
    fill(
        c,
        f'M {x - spread * .3:.1f} {y0} L {x + spread * .3:.1f} {y0} L {x + spread:.1f} {y1} L {x - spread:.1f} {y1} Z',
        linear(0, y0, 0, y1, (0, color, alpha), (1, color, 0)))
    c.restore()


def candle(c, x, y, height, flame='#ffd27a', wax='#d8c8f0', aura='#b07aff'):
    glow(c, x, y - height - 8, 54, aura, .8)
    rounded(c, x - 6, y - height, 12, height, 3)
    filled(c, linear(x - 6, 0, x + 6, 0, (0, light(wax, .5)), (.5, wax), (1, dark(wax, .5))))
    fill(
        c,
        f'M {x} {y - height - 24} Q {x + 8} {y - height - 8} {x} {y - height - 1} '
        f'Q {x - 8} {y - height - 8} {x} {y - height - 24} Z',
        flame)
    ellipse(c, x, y - height - 6, 2, 4)
    filled(c, '#ffffff')


# What stands on shelves

def jar(c, x, y, size, color):
    fill(
        c,
        f'M {x - size * .22} {y} '
        f'C {x - size * .5} {y - size * .3} {x - size * .42} {y - size * .66} {x - size * .2} {y - size * .74} '
        f'L {x + size * .2} {y - size * .74} '
        f'C {x + size * .42} {y - size * .66} {x + size * .5} {y - size * .3} {x + size * .22} {y} Z',
        linear(x - size * .4, 0, x + size * .4, 0, (0, light(color, .5)), (.4, color), (1, dark(color, .55))))
    rounded(c, x - size * .22, y - size * .88, size * .44, size * .16, 3)
    filled(c, mix(color, '#d8452e', .7))


def books(c, x, y, size, color):
    for i in range(4):
        tone = mix(color, ('#d8452e', '#3f6aa8', '#3fa37c', '#e0b060')[i], .6)
        rounded(c, x - size * .4 + i * size * .2, y - size * (.6 + .1 * (i % 3)), size * .18,
                size * (.6 + .1 * (i % 3)), 2)
        filled(c, linear(x - size, 0, x + size, 0, (0, light(tone, .2)), (1, dark(tone, .3))))


def scrolls(c, x, y, size, color):
    for dx, dy in ((-.26, 0), (.02, 0), (.3, 0), (-.12, .24), (.16, .24)):
        c.arc(x + dx * size, y - size * (.14 + dy), size * .14, 0, TURN)
        filled(c, '#f4e7cc')
        c.arc(x + dx * size, y - size * (.14 + dy), size * .07, 0, TURN)
        outlined(c, '#b08050', 2)


def box(c, x, y, size, color):
    rounded(c, x - size * .4, y - size * .5, size * .8, size * .5, 4)
    filled(c, linear(0, y - size * .5, 0, y, (0, light(color, .3)), (1, dark(color, .45))))
    c.rectangle(x - size * .4, y - size * .36, size * .8, 3)
    filled(c, '#f0b84a')
    c.arc(x, y - size * .28, size * .07, 0, TURN)
    filled(c, '#f0b84a')


def lamp(c, x, y, size, color):
    lantern(c, x, y - size * .72, size / 34, cord=0, color=color)


GOODS = jar, books, scrolls, box, jar, lamp


def shelf(c, x, y, width, rnd, size=58):
    """A board with goods upon it; y is the board's upper edge."""
    at = x + size * .6
    while at < x + width - size * .4:
        if rnd.random() < .9:
            rnd.choice(GOODS)(c, at, y, size * rnd.uniform(.8, 1.08),
                              rnd.choice(('#3f7fa8', '#b8503c', '#3fa37c', '#8a5ab0', '#d89a48')))
        at += size * rnd.uniform(.9, 1.15)
    c.rectangle(x, y, width, 13)
    filled(c, linear(0, y, 0, y + 13, (0, '#d8935c'), (.3, '#8a5240'), (1, '#3a2028')))
    c.rectangle(x, y + 13, width, 22)
    filled(c, linear(0, y + 13, 0, y + 35, (0, '#0c0820', .5), (1, '#0c0820', 0)))


# The grounds behind the screens

def paper_screens():
    """Team: painted paper screens over a wooden floor."""
    rnd = random.Random(2)
    surface, c = canvas(HEIGHT)
    c.rectangle(0, 0, WIDTH, HEIGHT)
    filled(c, '#3a2434')

    def pines(k, x, y, width, height):
        for layer, share in ((0, .2), (1, .32)):  # hills in thin ink, one picture over all screens
            fill(
                k, f'M 0 {y + height} ' +
                ' '.join(f'L {px} {y + height * (.8 + layer * .08) - 60 * abs(math.sin(px * .011 + layer * 2)):.1f}'
                         for px in range(0, 660, 20)) + f' L 640 {y + height} Z', '#6a5a84', share)
        for px, size in ((70, 300), (520, 360), (590, 210)):
            put(k, 'mountain_pine', px, y + height + 8, size, random.Random(px), Air('#b0948c', .5), 0)
        k.arc(400, y + 130, 44, 0, TURN)
        filled(k, '#fff4dc', .8)

    for i in range(4):
        lattice(c, 14 + i * 155, 128, 146, 560, 3, 7, ('#f0d4b0', '#b88a84'), '#5c3430', pines)
    beam(c, 0, 46)
    beam(c, 92, 28, '#7a4438')
    for x in (10, 320, 630):
        pillar(c, x, 40, 726, 30)
    c.rectangle(0, 694, WIDTH, 34)
    filled(c, linear(0, 694, 0, 728, (0, '#9a6450'), (1, '#3c2030')))
    planks(c, 728, HEIGHT, 320, 380, rnd, '#6a4638', 13, far='#a06c56')
    for x in (95, 545):
        lantern(c, x, 118, 2.1, cord=10)
    for x in (90, 250, 400, 550):
        c.save()
        c.rectangle(0, 728, WIDTH, HEIGHT)
        c.clip()
        light_shaft(c, x, 728, 980, 90, alpha=.16)
        c.restore()
    c.rectangle(0, 0, WIDTH, HEIGHT)
    filled(c, '#1a1640', .16)
    grade(c, .5)
    return surface


def curl_cloud(c, x, y, size):
    """The cloud of three curls, a line drawing."""
    for dx, dy, radius, flip in ((-1, 0, .62, 1), (1, 0, .62, -1), (0, -.5, .8, 1)):
        c.new_sub_path()
        for i in range(40):
            angle = PI * (1 if flip > 0 else 0) + flip * i * .2
            reach = size * radius * (1 - i / 46)
            px, py = x + dx * size * .9 + math.cos(angle) * reach, y + dy * size + math.sin(angle) * reach * .8
            (c.line_to if i else c.move_to)(px, py)
    c.new_sub_path()
    c.move_to(x - size * 2.1, y + size * .62)
    c.curve_to(x - size, y + size * .2, x + size, y + size * .9, x + size * 2.2, y + size * .5)


def dark_wood():
    """Plain: dark wood with a pattern of clouds."""
    rnd = random.Random(3)
    surface, c = canvas(HEIGHT)
    boards(c, 0, HEIGHT, '#3c2836', rnd, 64)
    c.rectangle(0, 0, WIDTH, HEIGHT)
    filled(c, linear(0, 0, 0, HEIGHT, (0, '#1a1a48', .6), (.5, '#2c2450', .35), (1, '#140e30', .7)))
    for row in range(9):
        for column in range(4):
            x, y = 20 + column * 200 + (row % 2) * 100, 40 + row * 136
            curl_cloud(c, x, y + 1.6, 27)
            outlined(c, '#0c0820', 3, .5)
            curl_cloud(c, x, y, 27)
            outlined(c, '#d8a050', 2, .34)
    glow(c, 320, 460, 520, '#8a6ac0', .22)
    grade(c, .5)
    return surface


def shop():
    """Shelves full of goods under hanging lamps, the counter in front."""
    rnd = random.Random(5)
    surface, c = canvas(HEIGHT)
    boards(c, 0, HEIGHT, '#4c2e34', rnd)
    for row in range(5):
        for x, width in ((34, 262), (344, 262)):
            shelf(c, x, 232 + row * 128, width, rnd)
    beam(c, 0, 60)
    for x in (14, 320, 626):
        pillar(c, x, 50, 900, 34)
    for i in range(9):  # the awning's fringe
        color = '#d8452e' if i % 2 else '#f4e7cc'
        fill(c, f'M {i * 72 - 4} 60 h 72 v 40 q -36 34 -72 0 Z',
             linear(0, 60, 0, 120, (0, dark(color, .2)), (1, light(color, .1))))
    for x, size in ((112, 2.3), (224, 1.7), (416, 1.7), (528, 2.3)):
        lantern(c, x, 92, size, cord=12)
        light_shaft(c, x, 150, 560, 130, alpha=.14)
    c.rectangle(0, 880, WIDTH, 256)
    filled(c, linear(0, 880, 0, HEIGHT, (0, '#8a5240'), (.2, '#5c3430'), (1, '#241424')))
    rounded(c, -10, 862, WIDTH + 20, 26, 5)
    filled(c, linear(0, 862, 0, 888, (0, '#f0b07a'), (.4, '#a86a4c'), (1, '#4a2a2a')))
    for x in range(20, WIDTH, 122):
        rounded(c, x, 916, 108, 190, 8)
        outlined(c, '#2a1424', 6, .6)
        rounded(c, x, 914, 108, 190, 8)
        outlined(c, '#d8935c', 2, .6)
    c.rectangle(0, 0, WIDTH, HEIGHT)
    filled(c, '#1a1440', .2)
    grade(c, .45)
    return surface


def table(c, x, y, size, rnd):
    """A round table with steaming bowls."""
    c.save()
    c.translate(x, y)
    c.scale(size, size)
    ellipse(c, 0, 72, 92, 20)
    filled(c, '#0c0820', .5)
    for leg in (-50, 50):
        fill(c, f'M {leg - 7} 0 L {leg - 4} 70 L {leg + 5} 70 L {leg + 7} 0 Z', '#4a2a2c')
    ellipse(c, 0, 6, 92, 26)
    filled(c, '#3c2028')
    ellipse(c, 0, 0, 92, 26)
    filled(c, linear(-80, -20, 80, 20, (0, '#e0a070'), (.5, '#a86448'), (1, '#6a3a34')))
    for bx, by, color in ((-44, -6, '#f4f0e4'), (4, 4, '#5a9ab8'), (46, -6, '#f4f0e4')):
        fill(c, f'M {bx - 17} {by - 8} Q {bx - 12} {by + 8} {bx} {by + 8} Q {bx + 12} {by + 8} {bx + 17} {by - 8} Z',
             linear(bx - 16, 0, bx + 16, 0, (0, light(color, .4)), (1, dark(color, .45))))
        ellipse(c, bx, by - 8, 17, 5)
        filled(c, '#e8a050')
        glow(c, bx, by - 34, 34, '#ffffff', .24)
    c.restore()


def inn():
    """A warm hall: tables with bowls, lanterns in rows, night in the windows."""
    rnd = random.Random(6)
    surface, c = canvas(HEIGHT)
    boards(c, 0, 700, '#5c3638', rnd)
    for x in (54, 374):
        lattice(
            c, x, 336, 212, 250, 4, 4, ('#3c4698', '#c080a0'), '#4a2428', lambda k, x0, y0, w, h: [
                put(k, 'town_house', x0 + w * t, y0 + h, 90, rnd, Air('#8a6fb4', .4), 0) for t in (.1, .5, .9)])
    c.rectangle(0, 196, WIDTH, 92)  # the gallery
    filled(c, linear(0, 196, 0, 288, (0, '#2c1828'), (1, '#6a3c38')))
    for x in range(0, WIDTH, 26):
        c.rectangle(x, 214, 7, 62)
        filled(c, linear(x, 0, x + 7, 0, (0, '#e08a5c'), (1, '#6a302c')))
    beam(c, 200, 16, '#a8503c')
    beam(c, 272, 26, '#8a4438')
    beam(c, 0, 54)
    for x in (14, 320, 626):
        pillar(c, x, 48, 720, 36, '#a83a30')
    planks(c, 700, HEIGHT, 320, 300, rnd, '#7a4a38', 13, far='#b8785a')
    for x, y, size in ((120, 742, .86), (330, 730, .7), (530, 746, .86), (150, 880, 1.3), (500, 890, 1.3)):
        table(c, x, y, size, rnd)
    garland(c, -10, 70, 330, 78, 40, 5, 1.2)
    garland(c, 310, 78, 650, 70, 40, 5, 1.2)
    for x in (96, 224, 416, 544):
        lantern(c, x, 296, 1.9, cord=8)
    glow(c, 320, 560, 460, '#ffb060', .3)
    grade(c, .5)
    return surface


def tide_arena():
    """The boss of the tide: a round floor of stone in the sea, before a moon that fills the sky."""
    horizon = 470
    land = Land('tide arena', ('#070b28', '#161e5c', '#3c4498', '#8a80c8'),
                '#6c74bc', ('#5466b8', '#0e1644'),
                LANDS[0].way, (),
                'gate', ('hills', 'great_moon'),
                'water',
                moon='',
                river=.6)
    rnd = random.Random(7)
    surface, c = canvas(HEIGHT)
    heaven(c, land, rnd, horizon)
    sea(c, rnd, horizon, land)
    things = [(horizon + 20 + abs(x - 320) * .12, 'boulder', x, rnd.uniform(60, 130)) for x in (30, 110, 530, 612)]
    draw_things(c, land, rnd, things, horizon, HEIGHT)
    for drop, color in ((44, '#1a1c48'), (30, '#34387c'), (0, '#7a80c0')):
        ellipse(c, 320, 800 + drop, 390, 190)
        filled(c, linear(0, 610, 0, 990, (0, light(color, .25)), (1, dark(color, .4))))
    for radius, width in ((.93, 6), (.88, 2), (.5, 3)):
        ellipse(c, 320, 800, 390 * radius, 190 * radius)
        outlined(c, '#d8dcff', width, .3)
    for i in range(16):
        angle = i * TURN / 16
        stroke(
            c,
            f'M {320 + math.cos(angle) * 195:.1f} {800 + math.sin(angle) * 95:.1f} L {320 + math.cos(angle) * 362:.1f} '
            f'{800 + math.sin(angle) * 176:.1f}', '#2a2c6c', 3, .5)
    c.save()
    c.translate(320, 800)
    c.scale(1, .48)
    star4(c, 0, 0, 190, .2)
    filled(c, '#c8ccff', .3)
    c.restore()
    torches = [(800 + math.sin(a) * 176, 'torch', 320 + math.cos(a) * 350, 150 + math.sin(a) * 50)
               for a in (-2.7, -2.2, -.94, -.44)]
    for y, name, x, size in torches:
        put(c, name, x, y, size, rnd, NO_AIR)
    for _ in range(60):  # spray
        c.arc(rnd.uniform(0, WIDTH), rnd.uniform(horizon, 1000), rnd.uniform(1, 3), 0, TURN)
        filled(c, '#e0ecff', rnd.uniform(.3, .8))
    grade(c, .5)
    return surface


def hanging_tool(c, x, y, kind):
    stroke(c, f'M {x} {y - 16} v 16', '#2a1a24', 3)
    if kind == 0:
        stroke(c, f'M {x} {y} v 74', '#a86a4c', 8)
        rounded(c, x - 24, y + 66, 48, 24, 4)
    elif kind == 1:
        stroke(c, f'M {x - 12} {y + 84} L {x} {y + 30} L {x + 12} {y + 84} M {x - 9} {y} L {x} {y + 30} L {x + 9} {y}',
               '#8a92b8', 7)
        c.arc(x, y + 30, 6, 0, TURN)
    else:
        stroke(c, f'M {x} {y} v 60', '#a86a4c', 7)
        c.arc(x, y + 76, 19, 0, PI)
    filled(c, linear(x - 24, 0, x + 24, 0, (0, '#dfe4f6'), (.5, '#8a92b8'), (1, '#3c4068')))


def furnace():
    """Where things are taken apart: a great kiln in a brick wall."""
    rnd = random.Random(8)
    surface, c = canvas(HEIGHT)
    c.rectangle(0, 0, WIDTH, 800)
    filled(c, '#3a2434')
    for row in range(25):
        for column in range(11):
            x, y = column * 66 - (row % 2) * 33, row * 32
            rounded(c, x + 1.5, y + 1.5, 63, 29, 4)
            tone = mix('#5c3a44', rnd.choice(('#7a4a48', '#44304c')), rnd.random())
            filled(c, linear(0, y, 0, y + 30, (0, light(tone, .1)), (1, dark(tone, .3))))
    glow(c, 320, 560, 420, '#ff8a3a', .6)
    fill(c, 'M 132 792 L 132 520 C 132 300 220 250 250 90 L 390 90 C 420 250 508 300 508 520 L 508 792 Z',
         linear(132, 0, 508, 0, (0, '#c88468'), (.4, '#8a4a44'), (1, '#3c2034')))
    for y in (140, 230, 360, 470):
        half = 76 + max(0, y - 200) * .42
        stroke(c, f'M {320 - half:.0f} {y} Q 320 {y + 18} {320 + half:.0f} {y}', '#e8b060', 7, .7)
    fill(c, 'M 206 792 L 206 628 C 206 500 434 500 434 628 L 434 792 Z', '#2a1420')
    fill(c, 'M 222 792 L 222 632 C 222 520 418 520 418 632 L 418 792 Z',
         radial(320, 760, 240, (0, '#fff6c0'), (.35, '#ffb040'), (.7, '#e8502a'), (1, '#7a1c2a')))
    for x, size in ((264, 120), (376, 130), (320, 180)):
        put(c, 'fire', x, 792, size, rnd, NO_AIR, 0)
    for i, x in enumerate((40, 92, 548, 600)):
        hanging_tool(c, x, 300 + (i % 2) * 26, (i + (x > 300)) % 3)
    for x in (0, 530):
        shelf(c, x, 640, 112, rnd, 50)
    beam(c, 0, 44)
    paving(c, 792, HEIGHT, 320, 420, rnd, '#54465c', 7, 9, '#8a6468')
    glow(c, 320, 830, 330, '#ff9a4a', .6, .4)
    fill(c, 'M 92 900 h 130 q -6 26 -40 30 l 8 44 h -66 l 8 -44 q -34 -4 -40 -30 Z',
         linear(0, 900, 0, 974, (0, '#c8d0ec'), (.2, '#6a7098'), (1, '#2a2c50')))
    fill(c, 'M 92 900 q -34 4 -52 10 q 20 14 56 16 Z', '#5a608c')
    for _ in range(50):
        x, y = rnd.gauss(320, 130), rnd.uniform(300, 900)
        glow(c, x, y, 9, '#ff9a40', .9)
        c.arc(x, y, 1.5, 0, TURN)
        filled(c, '#ffe8b0')
    grade(c, .5)
    return surface


def mirror(c, x, y, width, height, rnd):
    """A tall mirror that shows the river of stars."""
    glow(c, x, y - height / 2, height * .7, '#a07aff', .5)

    def pane(grow):
        rounded(c, x - width / 2 - grow, y - height - grow, width + 2 * grow, height + 2 * grow, width / 2 + grow)

    pane(15)
    filled(
        c,
        linear(x - width / 2, y - height, x + width / 2, y, (0, '#ffe6a8'), (.3, '#c8903c'), (.6, '#8a5a3a'),
               (1, '#4a2434')))
    pane(4)
    filled(c, '#2a1430')
    pane(0)
    filled(
        c,
        linear(x - width / 2, y - height, x + width / 2, y, (0, '#d8c8ff'), (.3, '#7a6ad0'), (.65, '#3a3490'),
               (1, '#8a6ac8')))
    c.save()
    pane(0)
    c.clip()
    stars(c, rnd, 900, y, 1)
    for dx in (-.24, -.1):
        stroke(c, f'M {x + dx * width:.1f} {y + 10} L {x + (dx + .5) * width:.1f} {y - height}', '#ffffff', width * .06,
               .2)
    c.restore()
    star4(c, x, y - height - 16, 22, .26)
    filled(c, '#ffe8a0')


def mirrors():
    """Rebirth: mirrors and violet candles."""
    rnd = random.Random(10)
    surface, c = canvas(HEIGHT)
    c.rectangle(0, 0, WIDTH, HEIGHT)
    filled(c, linear(0, 0, 0, 780, (0, '#180c38'), (.6, '#44256c'), (1, '#6a3c8a')))
    for i in range(14):  # curtains
        x = i * 48
        c.rectangle(x, 0, 50, 760)
        filled(c, linear(x, 0, x + 50, 0, (0, '#1c0c3c', .6), (.4, '#8a54b0', .34), (1, '#1c0c3c', .6)))
    for i in range(6):
        fill(c, f'M {i * 110 - 10} 0 h 112 q -10 86 -56 92 q -46 -6 -56 -92 Z',
             linear(0, 0, 0, 92, (0, '#4a2474'), (1, '#9a5cc0')))
        stroke(c, f'M {i * 110 - 6} 30 q 14 56 52 60 q 38 -4 52 -60', '#f0c060', 3, .7)
    mirror(c, 128, 700, 120, 380, rnd)
    mirror(c, 512, 700, 120, 380, rnd)
    mirror(c, 320, 716, 178, 520, rnd)
    paving(c, 740, HEIGHT, 320, 380, rnd, '#4c3a7c', 7, 9, '#8a6ab0')
    for radius in (226, 206, 120):
        ellipse(c, 320, 900, radius, radius * .36)
        outlined(c, '#e0c0ff', 3, .5)
    glow(c, 320, 900, 280, '#b080ff', .5, .4)
    for x, y, height in ((40, 800, 74), (72, 812, 52), (232, 770, 40), (408, 770, 40), (566, 812, 52), (602, 800, 78),
                         (24, 930, 96), (70, 950, 66), (572, 950, 66), (616, 930, 96)):
        candle(c, x, y, height)
    grade(c, .5)
    return surface


def treasure_hall():
    """Heaps of gold between pillars, light falling on them."""
    rnd = random.Random(12)
    surface, c = canvas(HEIGHT)
    c.rectangle(0, 0, WIDTH, HEIGHT)
    filled(c, linear(0, 0, 0, 760, (0, '#140c30'), (.6, '#4a2a50'), (1, '#a8603c')))
    for x, y, width in ((176, 640, 30), (464, 640, 30), (250, 600, 18), (390, 600, 18)):
        pillar(c, x, 0, y, width, '#5c3450')
    fill(c, 'M 240 620 L 240 380 C 240 270 400 270 400 380 L 400 620 Z',
         linear(0, 300, 0, 620, (0, '#fff4c0'), (1, '#f0a040')))
    glow(c, 320, 470, 340, '#ffd070', .8)
    paving(c, 610, HEIGHT, 320, 330, rnd, '#6a4448', 9, 9, '#c88a50')
    for side in (-1, 1):
        pillar(c, 320 + side * 290, 0, 800, 62, '#8a3a40')
    heaps = [(640, 150, 90), (646, 500, 96), (670, 70, 150), (676, 576, 150), (760, 150, 130), (772, 506, 140),
             (900, 40, 210), (914, 604, 220), (1040, 150, 150), (1050, 500, 160)]
    for y, x, size in heaps:
        put(c, 'gold_heap', x, y, size, rnd, Air('#c88a50', max(0, .3 - (y - 640) * .001)))
    for y, x, size in ((700, 214, 60), (706, 430, 64), (880, 200, 96), (890, 452, 100)):
        box(c, x, y, size * 1.3, '#a8443a')
        put(c, 'gold_heap', x, y - size * .56, size * .42, rnd, NO_AIR, 0)
    light_shaft(c, 320, 0, 900, 240, '#fff0c0', .3)
    for _ in range(60):
        x, y = rnd.uniform(0, WIDTH), rnd.uniform(200, 1100)
        star4(c, x, y, rnd.uniform(3, 9), .16)
        filled(c, '#fff6d0', rnd.uniform(.4, 1))
    grade(c, .45)
    return surface


def disc(c, x, y, radius, color, height=26):
    """A round stone to stand on."""
    ellipse(c, x, y + height, radius * 1.12, radius * .4)
    filled(c, '#0a0824', .5)
    for drop in range(height, 0, -2):
        ellipse(c, x, y + drop, radius, radius * .34)
        filled(c, linear(x - radius, 0, x + radius, 0, (0, color), (1, dark(color, .6))))
    ellipse(c, x, y, radius, radius * .34)
    filled(
        c,
        linear(x - radius, y - radius * .3, x + radius, y + radius * .3, (0, light(color, .6)), (.5, light(color, .2)),
               (1, color)))
    ellipse(c, x, y, radius * .82, radius * .27)
    outlined(c, '#f0c060', 3, .8)
    c.save()
    c.translate(x, y)
    c.scale(1, .34)
    star4(c, 0, 0, radius * .6, .24)
    filled(c, '#fff0c0', .5)
    c.restore()


def cloud_arena(seed):
    """The wrestling ground above the snow pass, 1000 high: sky, banners, paved floor."""
    land = Land('summit',
                LANDS[6].sky,
                '#a8b0e4', ('#a8b0e0', '#4c58a0'),
                LANDS[10].way, (),
                'snow_gate', ('alps', ),
                cover='snow')
    rnd, horizon = random.Random(seed), 360
    surface, c = canvas(1000)
    heaven(c, land, rnd, horizon)
    put(c, 'snow_gate', 320, horizon + 20, 190, rnd, Air(land.haze, .15))
    paving(c, horizon + 10, 1000, 320, 80, rnd, '#4c5298', 9, 9, '#a0a8dc')
    for y, size in ((420, 130), (520, 190), (700, 270)):
        for side in (-1, 1):
            put(c, 'banner', 320 + side * (180 + (y - 360) * .42) - (24 if side > 0 else 20), y, size, rnd,
                Air(land.haze, max(0, .25 - (y - 400) * .001)))
    return surface, c, rnd


def duel_arena():
    surface, c, _ = cloud_arena(15)
    glow(c, 320, 600, 360, '#ffc080', .35, .6)
    for x, y, radius in ((320, 520, 104), (130, 640, 112), (510, 640, 112)):
        disc(c, x, y, radius, '#6a6cb0')
    grade(c, .5)
    return surface

