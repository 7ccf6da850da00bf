"""What fights are made of: light, blades, flames, water, petals and smoke, each a small picture in the colours of
its effect. `sprite('slash', FIRE)` gives one; soft ones are drawn small and enlarged by their bones."""
from __future__ import annotations

import math
from collections import namedtuple
from random import Random

import cairo

from draw import base
from draw.base import INK, TURN, ellipse, fill, filled, linear, mix, outlined, radial, star4, stroke, trace
from draw.figures_forms import Look, Part, set_outline
from draw.figures_things import THINGS
from unit import picture

Hue = namedtuple('Hue', 'core main edge deep')

LIGHT = Hue('#ffffff', '#ffe9b0', '#ffc464', '#b8652c')
GOLD = Hue('#fffbe0', '#ffd264', '#e8922e', '#8a3f1c')
FIRE = Hue('#fff6c8', '#ffb23e', '#e2482a', '#8c1f28')
BLOOD = Hue('#ffe0cc', '#f4604a', '#b8262e', '#5c1226')
PETAL = Hue('#fff4f6', '#ffa6bd', '#e0608a', '#8e2f58')
LEAF = Hue('#f4ffdc', '#8fe08c', '#3fa37c', '#1f5a4c')
POISON = Hue('#f4ffb4', '#a9d94e', '#6a8f2e', '#4a2a6c')
WATER = Hue('#f0fcff', '#74c8f4', '#2f78cc', '#1c3a80')
ICE = Hue('#ffffff', '#b4ecff', '#62a4ec', '#34509a')
STEEL = Hue('#ffffff', '#cfe2ff', '#7f9ad8', '#3a4a86')
THUNDER = Hue('#ffffff', '#b9ccff', '#7468f4', '#33258c')
SHADOW = Hue('#f0d8ff', '#a768e8', '#5c2ca4', '#22124a')
MOON = Hue('#ffffff', '#fff0b8', '#93a8ff', '#3a4a9c')
EARTH = Hue('#f6e6c4', '#cfa06a', '#8a5c3c', '#4a2a22')
SMOKE = Hue('#f2ecf4', '#bdb4cc', '#82789c', '#4a4268')

SPRITES = {}


def shape(width, height, pivot=None):
    """Registers a drawing of that size; it is given a context with 0, 0 in the middle, and its colours.
    `pivot` is the point that lies on the bone, measured from the middle, y downwards."""
    def register(draw):
        SPRITES[draw.__name__.lstrip('_')] = draw, width, height, pivot or (0, 0)
        return draw
    return register


def sprite(name, hue=LIGHT):
    """A picture and the point in it (from its lower left corner) that lies on the bone."""
    draw, width, height, pivot = SPRITES[name]
    surface = picture(width, height)
    c = cairo.Context(surface)
    c.translate(width / 2, height / 2)
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    draw(c, hue)
    return surface, (width / 2 + pivot[0], height / 2 - pivot[1])


def inked(c, description, color, ink=3.0, high=None, low=None):
    """A solid thing with outline, light above left and shade below."""
    base.body(c, description, color, ink, .5 if high is None else high, .35 if low is None else low, .5, .2)


# Light

@shape(64, 64)
def glow(c, hue):
    c.set_source(radial(0, 0, 32, (0, hue.core, 1), (.18, hue.main, .85), (.45, hue.edge, .42), (.75, hue.edge, .12),
                        (1, hue.edge, 0)))
    c.paint()


@shape(64, 64)
def gloom(c, hue):
    """A dark glow, for shadows that cover what they touch."""
    c.set_source(radial(0, 0, 32, (0, hue.deep, .95), (.4, hue.deep, .7), (.75, hue.edge, .22), (1, hue.edge, 0)))
    c.paint()


@shape(150, 150)
def flare(c, hue):
    """A four-pointed flash."""
    c.set_source(radial(0, 0, 46, (0, hue.core, .95), (.4, hue.main, .5), (1, hue.edge, 0)))
    c.paint()
    star4(c, 0, 0, 74, .12)
    filled(c, radial(0, 0, 74, (0, hue.core), (.5, hue.main), (1, hue.edge, .2)))
    star4(c, 0, 0, 38, .16, TURN / 8)
    filled(c, hue.core, .9)


@shape(170, 170)
def hit(c, hue):
    """The ragged star of a blow."""
    chance = Random('hit')
    for scale, color, alpha in ((1, hue.edge, .9), (.82, hue.main, 1), (.56, hue.core, 1)):
        c.new_path()
        for index in range(18):
            long = index % 2 == 0
            radius = (82 - 24 * (index % 4 == 2)) * chance.uniform(.9, 1) if long else 30
            angle = index * TURN / 18
            c.line_to(math.cos(angle) * radius * scale, math.sin(angle) * radius * scale)
        c.close_path()
        filled(c, color, alpha)


@shape(170, 170)
def ring(c, hue):
    c.set_source(radial(0, 0, 84, (0, hue.main, 0), (.8, hue.edge, 0), (.9, hue.main, .55), (.94, hue.core, .95),
                        (.965, hue.main, .6), (1, hue.edge, 0)))
    c.paint()


@shape(180, 180)
def rays(c, hue):
    """Beams all round; their edges are soft, as they are often drawn very large."""
    def beams(k):
        for index in range(16):
            reach, half = (86, .1) if index % 2 else (65, .07)
            angle = index * TURN / 16
            k.move_to(0, 0)
            k.line_to(math.cos(angle - half) * reach, math.sin(angle - half) * reach)
            k.line_to(math.cos(angle + half) * reach, math.sin(angle + half) * reach)
            k.close_path()
        filled(k, radial(0, 0, 86, (0, hue.core, 1), (.35, hue.main, .75), (1, hue.edge, 0)))
    base.soft(c, (-90, -90, 180, 180), beams, 1.7)


def lens(c, length, width):
    c.move_to(-length / 2, 0)
    c.curve_to(-length / 6, -width / 2, length / 6, -width / 2, length / 2, 0)
    c.curve_to(length / 6, width / 2, -length / 6, width / 2, -length / 2, 0)


@shape(256, 34)
def streak(c, hue):
    def outer(k):
        lens(k, 244, 22)
        filled(k, linear(-122, 0, 122, 0, (0, hue.edge, 0), (.4, hue.main, .6), (.8, hue.core), (1, hue.core, 0)))

    def inner(k):
        lens(k, 200, 9)
        filled(k, hue.core, .95)
    base.soft(c, (-128, -17, 256, 34), outer, 2)
    base.soft(c, (-128, -17, 256, 34), inner, 1.3)


@shape(46, 12)
def spark(c, hue):
    lens(c, 44, 10)
    filled(c, linear(-22, 0, 22, 0, (0, hue.edge, .1), (.6, hue.main), (1, hue.core)))


@shape(26, 26)
def twinkle(c, hue):
    star4(c, 0, 0, 12.5, .2)
    filled(c, radial(0, 0, 13, (0, '#ffffff'), (.6, hue.main), (1, hue.edge)))


@shape(300, 130)
def slash(c, hue):
    """A crescent that thins out to the left, where the blade came from."""
    def crescent(depth, thick, alpha, color, tail):
        c.move_to(-146, 34)
        c.curve_to(-70, -depth, 70, -depth, 146, 34)
        c.curve_to(74, -depth + thick, -60, -depth + thick * .8, -146, 34)
        filled(c, linear(-146, 0, 146, 0, (0, color, 0), (tail, color, alpha * .6), (.8, color, alpha),
                         (1, color, alpha)))
    crescent(66, 62, .75, hue.edge, .35)
    crescent(62, 44, .95, hue.main, .3)
    crescent(58, 20, 1, hue.core, .25)
    for y, x0, x1 in ((10, -90, 40), (22, -60, 80), (-2, -110, -10)):
        c.move_to(x0, y)
        c.curve_to(x0 + 40, y - 18, x1 - 40, y - 20, x1, y - 6)
        outlined(c, hue.core, 2, .7)


@shape(190, 230)
def claws(c, hue):
    """Four torn lines."""
    for index in range(4):
        x, long = -60 + index * 40, (84, 104, 100, 78)[index]
        for width, color, alpha in ((20, hue.deep, .75), (14, hue.edge, 1), (7, hue.main, 1), (3, hue.core, 1)):
            c.move_to(x + 26, -long)
            c.curve_to(x + 26 + width, -long * .2, x - 12 + width, long * .4, x - 26, long)
            c.curve_to(x - 20, long * .3, x + 12 - width * .3, -long * .3, x + 26, -long)
            filled(c, color, alpha)


@shape(120, 360, (0, 176))
def pillar(c, hue):
    """A column of light that stands on the bone."""
    for half, color, alpha in ((56, hue.edge, .45), (40, hue.main, .6), (20, hue.core, .95)):
        c.rectangle(-half, -180, 2 * half, 360)
        c.set_source(linear(-half, 0, half, 0, (0, color, 0), (.35, color, alpha), (.65, color, alpha), (1, color, 0)))
        c.fill()
    c.set_operator(cairo.OPERATOR_DEST_IN)
    c.set_source(linear(0, -180, 0, 180, (0, '#ffffff', 0), (.3, '#ffffff', .8), (.93, '#ffffff', 1),
                        (1, '#ffffff', .0)))
    c.paint()


def lightning(number):
    @shape(110, 330, (0, 160))
    def bolt(c, hue):
        """Strikes down onto the bone."""
        chance = Random(f'bolt{number}')
        main = [(chance.uniform(-16, 16), -162)]
        while main[-1][1] < 140:
            side = 1 if len(main) % 2 else -1
            main.append((side * chance.uniform(8, 30), main[-1][1] + chance.uniform(26, 52)))
        main[-1] = (0, 160)
        arms = []
        for x, y in main[2:-2:2]:
            side = 1 if x > 0 else -1
            arms.append([(x, y), (x + side * 14, y + 22), (x + side * 10, y + 34), (x + side * 26, y + 56)])
        for width, color, alpha in ((20, hue.edge, .32), (11, hue.main, .8), (4.6, hue.core, 1)):
            for path, thin in ((main, 1), *((arm, .45) for arm in arms)):
                for point in path:
                    c.line_to(*point)
                outlined(c, color, width * thin, alpha)
    bolt.__name__ = f'bolt{number}'
    SPRITES[f'bolt{number}'] = SPRITES.pop('bolt')


for variant in (1, 2, 3):
    lightning(variant)


@shape(130, 130)
def ball(c, hue):
    """A ball of crackling light."""
    c.set_source(radial(0, 0, 64, (0, hue.core, 1), (.42, hue.main, .95), (.6, hue.edge, .6), (1, hue.edge, 0)))
    c.paint()
    chance = Random('ball')
    for index in range(9):
        angle, x, y = index * TURN / 9, 0, 0
        for step in range(5):
            c.line_to(x, y)
            angle += chance.uniform(-.7, .7)
            x, y = x + math.cos(angle) * 14, y + math.sin(angle) * 14
        outlined(c, hue.core, 2.4, .95)


@shape(256, 256)
def seal(c, hue):
    """A circle of signs: rings, the star of the river, waves and small stars."""
    c.set_source(radial(0, 0, 126, (0, hue.main, .3), (.7, hue.edge, .12), (1, hue.edge, 0)))
    c.paint()
    for radius, width in ((120, 4), (111, 1.6), (84, 3), (44, 2)):
        c.arc(0, 0, radius, 0, TURN)
        outlined(c, hue.main, width)
    for turn in (0, TURN / 8):
        star4(c, 0, 0, 84, .34, turn)
        outlined(c, hue.core, 2.2)
    star4(c, 0, 0, 34, .25)
    filled(c, hue.core)
    for index in range(24):
        c.save()
        c.rotate(index * TURN / 24)
        c.translate(0, -97.5)
        if index % 3 == 0:
            star4(c, 0, 0, 10, .25)
            filled(c, hue.core)
        elif index % 3 == 1:
            for radius in (7, 4):
                c.new_path()
                c.arc(0, 4, radius, TURN / 2, TURN)
                outlined(c, hue.main, 1.8)
        else:
            for y in (-5, 0, 5):
                c.move_to(-6, y)
                c.line_to(6 if y else -1, y)
                if not y:
                    c.move_to(2, y)
                    c.line_to(6, y)
            outlined(c, hue.main, 1.8)
        c.restore()


# Fire, smoke, water

def tongue(number, lean):
    @shape(84, 140, (0, 58))
    def flame(c, hue):
        """Stands on the bone."""
        for scale, color in ((1, hue.edge), (.74, hue.main), (.44, hue.core)):
            c.save()
            c.translate(0, 62)
            c.scale(scale, scale)
            trace(c,
                  f'M 0 0 C -46 0 -44 -44 -24 -64 C -20 -48 -12 -46 -12 -56 C -14 -84 {lean * .3 - 6} -100 {lean} '
                  f'-128 ' f'C {lean + 4} -98 28 -86 26 -58 C 32 -62 32 -70 31 -76 C 46 -50 42 0 0 0 Z')
            filled(c, color, .96)
            c.restore()
    flame.__name__ = f'flame{number}'
    SPRITES[f'flame{number}'] = SPRITES.pop('flame')


for variant, lean in ((1, -12), (2, 16), (3, 2)):
    tongue(variant, lean)


@shape(110, 104)
def puff(c, hue):
    """A cloud of smoke or dust."""
    blobs = ((-24, 10, 24), (22, 12, 25), (-10, -16, 26), (20, -14, 22), (0, 16, 26))
    for x, y, radius in blobs:
        ellipse(c, x, y, radius + 2.6, radius + 2.6)
    filled(c, hue.deep, .9)
    for x, y, radius in blobs:
        ellipse(c, x, y, radius, radius)
    filled(c, hue.edge)
    for x, y, radius in blobs:
        ellipse(c, x - 3, y - 4, radius * .86, radius * .84)
    filled(c, hue.main)
    for x, y, radius in blobs[2:4]:
        ellipse(c, x - 6, y - 7, radius * .5, radius * .46)
    filled(c, hue.core, .85)


@shape(230, 220)
def boom(c, hue):
    """The heart of an explosion: a ragged cloud of fire."""
    chance = Random('boom')
    lumps = [(index * TURN / 13, chance.uniform(60, 76), chance.uniform(24, 34)) for index in range(13)]
    for grow, inward, color in ((4, 1, INK), (0, 1, hue.deep), (-3, .9, hue.edge), (-5, .72, hue.main),
                                (-8, .46, hue.core)):
        for angle, distance, radius in lumps:
            ellipse(c, math.cos(angle) * distance * inward, math.sin(angle) * distance * inward * .94, radius + grow,
                    radius + grow)
        ellipse(c, 0, 0, 62 * inward + grow, 60 * inward + grow)
        c.set_fill_rule(cairo.FILL_RULE_WINDING)
        filled(c, color)


@shape(40, 54)
def drop(c, hue):
    inked(c, 'M 0 -24 C 8 -8 16 0 16 10 C 16 28 -16 28 -16 10 C -16 0 -8 -8 0 -24 Z', mix(hue.main, hue.edge, .3), 2.4)
    ellipse(c, -6, 8, 3.4, 6)
    filled(c, '#ffffff', .85)


@shape(52, 52)
def bubble(c, hue):
    ellipse(c, 0, 0, 23, 23)
    c.set_source(radial(0, 0, 23, (0, hue.main, .08), (.7, hue.main, .25), (1, hue.edge, .7)))
    c.fill_preserve()
    outlined(c, hue.core, 2, .95)
    c.arc(0, 0, 17, TURN * .52, TURN * .72)
    outlined(c, '#ffffff', 3.6, .95)
    ellipse(c, 9, 10, 2.6, 2.6)
    filled(c, '#ffffff', .8)


@shape(380, 320, (0, 146))
def wave(c, hue):
    """A great breaker that curls to the right, with fingers of foam; its foot runs out into the air."""
    c.translate(0, 14)
    body = ('M -186 132 C -150 40 -120 -60 -30 -112 C 40 -140 120 -120 150 -70 C 166 -40 160 -10 136 4 C 146 -30 120 '
            '-60 84 -56 ' 'C 40 -52 26 -6 50 36 C 74 78 130 104 186 132 Z')
    trace(c, body)
    outlined(c, INK, 9)
    trace(c, body)
    c.set_source(linear(-60, -130, 60, 132, (0, hue.main), (.45, hue.edge), (1, hue.deep)))
    c.fill_preserve()
    c.save()
    c.clip()
    for shift, alpha in ((0, .85), (26, .6), (54, .45), (84, .3)):
        trace(c, f'M {-190 + shift} 140 C {-140 + shift} 40 {-100 + shift} -50 {-16 + shift * .5} {-96 + shift * .5} '
                 f'C {40 + shift * .2} {-118 + shift * .6} 110 {-104 + shift * .6} 132 {-66 + shift * .6}')
        outlined(c, hue.core, 5 - shift * .03, alpha)
    c.restore()
    chance = Random('foam')
    crest = [(-120, -32), (-84, -76), (-40, -112), (10, -128), (60, -128), (108, -112), (142, -84), (158, -48),
             (152, -14), (136, 6), (118, -22), (96, -40)]
    blobs = [(x + chance.uniform(-6, 6), y + chance.uniform(-6, 6), chance.uniform(9, 17)) for x,
             y in crest for _ in range(2)]
    for grow, color in ((3.4, INK), (0, hue.core)):
        for x, y, radius in blobs:
            ellipse(c, x, y, radius + grow, radius + grow)
        filled(c, color)
    for x, y, radius in blobs[::2]:
        ellipse(c, x + 3, y + 4, radius * .5, radius * .5)
    filled(c, hue.main, .5)
    c.set_operator(cairo.OPERATOR_DEST_IN)
    c.set_source(linear(0, 84, 0, 132, (0, '#ffffff', 1), (1, '#ffffff', 0)))
    c.paint()


# Small things

@shape(36, 84)
def shard(c, hue):
    """A splinter of crystal, tip up."""
    inked(c, 'M 0 -40 L 13 -12 L 9 30 L 0 40 L -10 28 L -13 -10 Z', hue.main, 2.6)
    fill(c, 'M 0 -38 L 2 -8 L 0 38 L -9 27 L -12 -10 Z', hue.core, .75)
    stroke(c, 'M 2 -8 L 12 -12', hue.core, 1.4, .8)


@shape(64, 60)
def rock(c, hue):
    inked(c, 'M -26 10 L -22 -14 L -4 -26 L 18 -20 L 28 2 L 18 22 L -10 26 Z', hue.main, 3)
    fill(c, 'M -20 -12 L -4 -23 L 8 -10 L -6 4 Z', hue.core, .6)
    fill(c, 'M -6 4 L 8 -10 L 26 2 L 17 20 L -4 20 Z', hue.edge, .55)


@shape(44, 30)
def leaf(c, hue):
    inked(c, 'M -20 4 C -10 -16 10 -14 20 -6 C 14 10 -4 16 -20 4 Z', mix(hue.main, hue.edge, .25), 2.2)
    stroke(c, 'M -18 4 C -6 0 6 -4 17 -6', hue.core, 1.4, .8)


@shape(34, 30)
def petal(c, hue):
    inked(c, 'M -15 2 C -12 -12 4 -15 14 -6 L 10 -1 L 15 4 C 6 14 -10 12 -15 2 Z', hue.main, 1.8, .6, .25)
    stroke(c, 'M -12 2 C -4 0 2 0 8 -1', hue.core, 1.3, .8)


@shape(64, 26)
def feather(c, hue):
    inked(c, 'M -30 4 C -14 -14 16 -14 30 -4 C 18 6 14 6 8 5 L 4 9 L 0 6 C -8 10 -18 10 -30 4 Z', hue.core, 2.2, .3,
          .25)
    stroke(c, 'M -30 5 C -10 0 10 -3 27 -4', hue.edge, 1.4, .9)


@shape(74, 74)
def rose(c, hue):
    for index in range(6):
        c.save()
        c.rotate(index * TURN / 6)
        inked(c, 'M 0 -4 C -22 -8 -20 -34 0 -33 C 20 -34 22 -8 0 -4 Z', hue.edge, 2.6)
        c.restore()
    for radius, color in ((20, hue.main), (13, hue.edge), (7, hue.main)):
        inked(c, f'O 0 0 {radius}', color, 2)
    stroke(c, 'M -4 -2 C 0 -6 6 -2 3 3 C 0 6 -5 4 -4 0', hue.core, 2)


@shape(66, 66)
def flake(c, hue):
    for width, color in ((8, hue.edge), (4, '#ffffff')):
        for index in range(6):
            c.save()
            c.rotate(index * TURN / 6)
            c.move_to(0, 0)
            c.line_to(0, -27)
            for y in (-12, -20):
                c.move_to(-7, y - 6)
                c.line_to(0, y)
                c.line_to(7, y - 6)
            outlined(c, color, width)
            c.restore()


@shape(56, 66)
def note(c, hue):
    """A sound that one can see: a drop with a flag."""
    inked(c, 'M 4 14 L 4 -28 C 10 -18 24 -16 22 2 C 18 -6 12 -8 9 -8 L 9 16 C 8 30 -20 32 -20 18 C -20 8 -4 6 4 14 Z',
          hue.main, 3)


@shape(64, 64)
def star(c, hue):
    base.star5(c, 0, 0, 28, .52)
    outline = c.copy_path()
    c.new_path()
    inked(c, lambda k: k.append_path(outline), hue.main, 3)
    ellipse(c, -7, -7, 5, 4)
    filled(c, '#ffffff', .8)


@shape(56, 56)
def plus(c, hue):
    inked(c, 'M -8 -24 L 8 -24 L 8 -8 L 24 -8 L 24 8 L 8 8 L 8 24 L -8 24 L -8 8 L -24 8 L -24 -8 L -8 -8 Z', hue.edge,
          3.4)
    fill(c, 'M -5 -21 L 1 -21 L 1 -5 L -21 -5 L -21 1 L -5 1 Z', hue.core, .55)


@shape(20, 130, (0, -60))
def needle(c, hue):
    """Tip down, on the bone's far end."""
    inked(c, 'M 0 62 L -4 -48 L 0 -62 L 4 -48 Z', hue.main, 2)
    stroke(c, 'M -1 -44 L -.6 40', '#ffffff', 1.4)


def blade(c, hue, name, scale, drop_by=0):
    """A thing that the people of the game carry, larger and alone."""
    colors = tuple(tuple(base.rgba(color)[:3]) for color in (hue.edge, hue.core, hue.main))
    part = Part()
    c.scale(scale, scale)
    c.translate(0, drop_by)
    set_outline(3.3 / scale)
    THINGS[name](part, Look(colors, 3))
    part.draw(c)


@shape(64, 260)
def sword(c, hue):
    """Points up."""
    c.set_source(radial(0, 0, 128, (0, hue.main, .0), (1, hue.main, 0)))
    lens_glow(c, hue, 250, 60)
    blade(c, hue, 'sword', 1.75, 32)


def lens_glow(c, hue, length, width):
    c.save()
    c.rotate(TURN / 4)
    c.scale(1, width / length)
    ellipse(c, 0, 0, length / 2, length / 2)
    c.set_source(radial(0, 0, length / 2, (0, hue.main, .75), (.5, hue.edge, .35), (1, hue.edge, 0)))
    c.fill()
    c.restore()


@shape(60, 340, (0, -160))
def spear(c, hue):
    """Points up; its tip lies on the bone."""
    lens_glow(c, hue, 330, 56)
    blade(c, hue, 'spear', 1.3, 28)


@shape(150, 190, (0, 0))
def hammer(c, hue):
    blade(c, hue, 'hammer', 2.4, 36)


@shape(190, 150)
def fan(c, hue):
    blade(c, hue, 'fan', 1.75, 26)


@shape(150, 140)
def fist(c, hue):
    """A fist that comes from the left."""
    skin = '#f6caa6'
    inked(c, 'M -74 -26 L -34 -32 L -30 34 L -74 30 Z', hue.edge, 5)
    inked(c, 'M -38 -38 L -22 -40 L -20 42 L -36 42 Z', hue.main, 5)
    inked(c, 'M -22 -40 C 10 -54 48 -46 56 -30 C 64 -10 64 24 54 38 C 30 52 0 50 -20 42 Z', skin, 5)
    for y in (-20, 2, 23):
        stroke(c, f'M 22 {y} C 36 {y - 3} 48 {y - 2} 60 {y}', mix(skin, INK, .75), 3.4)
    inked(c, 'M -14 2 C 0 -10 26 -8 34 4 C 32 18 10 20 -8 18 Z', skin, 4)


@shape(190, 190)
def moon(c, hue):
    c.set_source(radial(0, 0, 94, (0, hue.main, .5), (.74, hue.edge, .55), (1, hue.edge, 0)))
    c.paint()
    inked(c, 'O 0 0 68', hue.main, 4, .7, .25)
    for x, y, radius in ((-22, -18, 15), (24, 8, 20), (-14, 30, 11), (20, -36, 8)):
        ellipse(c, x, y, radius, radius * .9)
        filled(c, mix(hue.main, hue.edge, .45), .6)


@shape(230, 270)
def shell(c, hue):
    """Stone plates that close round a card."""
    plates = ('M -104 -60 L -60 -122 L 0 -128 L -4 -70 L -52 -40 Z', 'M 4 -128 L 66 -118 L 106 -56 L 56 -38 L 2 -70 Z',
              'M -108 -50 L -56 -32 L -50 40 L -106 50 Z', 'M 108 -46 L 60 -30 L 54 42 L 106 54 Z',
              'M -104 60 L -48 46 L -2 74 L -4 128 L -64 122 Z', 'M 4 74 L 52 48 L 104 62 L 62 122 L 4 128 Z')
    for index, plate in enumerate(plates):
        inked(c, plate, mix(hue.main, hue.edge, (index * .37) % .5), 5)
    for crack in ('M -80 -84 L -60 -70 L -64 -54', 'M 70 -88 L 62 -70 L 74 -58', 'M -84 10 L -70 18 L -74 34',
                  'M 70 88 L 58 80 L 56 66'):
        stroke(c, crack, hue.deep, 3, .8)


@shape(200, 230)
def shield(c, hue):
    """A wall of light in the form of a shield."""
    edge = 'M 0 -108 C 34 -92 66 -90 92 -90 C 96 10 70 76 0 108 C -70 76 -96 10 -92 -90 C -66 -90 -34 -92 0 -108 Z'
    trace(c, edge)
    c.set_source(linear(-80, -100, 80, 100, (0, hue.core, .55), (.5, hue.main, .22), (1, hue.edge, .5)))
    c.fill_preserve()
    outlined(c, hue.edge, 9, .9)
    trace(c, edge)
    outlined(c, hue.core, 3.6)
    star4(c, 0, -10, 62, .22)
    filled(c, hue.core, .6)
    stroke(c, 'M -70 -72 C -72 -10 -60 30 -36 58', '#ffffff', 6, .75)


@shape(120, 260, (0, 122))
def vine(c, hue):
    """Grows up from the bone, with thorns and leaves."""
    stem = 'M 0 124 C -46 84 46 50 6 10 C -34 -26 40 -60 2 -122'
    stroke(c, stem, INK, 20)
    stroke(c, stem, hue.edge, 13)
    stroke(c, stem, hue.main, 4.5, .9)
    for x, y, turn in ((-14, 92, 2.6), (20, 66, .2), (-2, 30, 2.9), (-12, -8, 3.5), (16, -44, .4), (10, -84, 0)):
        c.save()
        c.translate(x, y)
        c.rotate(turn)
        inked(c, 'M 0 -6 L 24 0 L 0 7 Z', hue.core, 3)
        c.restore()
    for x, y, turn in ((-26, 66, 3.8), (30, 28, -.5), (-26, -34, 3.5), (24, -100, -.7)):
        c.save()
        c.translate(x, y)
        c.rotate(turn)
        inked(c, 'M -4 0 C 8 -18 28 -16 38 0 C 26 14 8 14 -4 0 Z', hue.main, 3)
        c.restore()


@shape(230, 90)
def whirl(c, hue):
    """One turn of a whirlwind, seen from the side."""
    steps = 40
    for width, color, alpha in ((34, hue.edge, .55), (22, hue.main, .8), (9, hue.core, 1)):
        rim = []
        for side in (1, -1):
            for index in range(steps + 1)[::side]:
                angle = TURN * (.03 + .84 * index / steps)
                reach = 96 + side * width / 2 * math.sin(math.pi * index / steps) ** .7
                rim.append((math.cos(angle) * reach, math.sin(angle) * reach * .34))
        for point in rim:
            c.line_to(*point)
        c.close_path()
        filled(c, color, alpha)


@shape(240, 240)
def vortex(c, hue):
    """Arms that wind inward."""
    for index in range(5):
        c.save()
        c.rotate(index * TURN / 5)
        for width, color, alpha in ((30, hue.edge, .55), (16, hue.main, .75), (5, hue.core, .95)):
            c.move_to(112, 0)
            c.curve_to(100, 56, 40, 72, 8, 34)
            c.curve_to(36, 62 - width * .6, 84, 46 - width * .6, 112, 0)
            filled(c, color, alpha)
            c.move_to(110, 4)
            c.curve_to(98, 56, 40, 70, 10, 34)
            outlined(c, color, width * .3, alpha)
        c.restore()


@shape(210, 210)
def hole(c, hue):
    """A hole in the night."""
    c.set_source(radial(0, 0, 104, (0, '#06031a', 1), (.52, '#0c0628', 1), (.62, hue.edge, .95), (.7, hue.main, .7),
                        (1, hue.edge, 0)))
    c.paint()
    c.arc(0, 0, 60, 0, TURN)
    outlined(c, hue.core, 2.6, .9)


@shape(120, 250, (0, 78))
def meteor(c, hue):
    """A burning stone that falls; the stone lies on the bone."""
    for half, color, alpha in ((54, hue.edge, .7), (38, hue.main, .85), (20, hue.core, 1)):
        c.move_to(0, -122 + (54 - half))
        c.curve_to(half * .5, -40, half, 20, half, 74)
        c.curve_to(half, 74 + half * 1.1, -half, 74 + half * 1.1, -half, 74)
        c.curve_to(-half, 20, -half * .5, -40, 0, -122 + (54 - half))
        filled(c, color, alpha)
    c.translate(0, 78)
    inked(c, 'M -30 6 L -24 -18 L -2 -30 L 22 -22 L 31 2 L 20 25 L -10 30 Z', mix(hue.deep, '#5a3a40', .5), 3.4)
    stroke(c, 'M -14 -14 L -2 -2 L -8 12 M -2 -2 L 14 4', hue.main, 3)


@shape(180, 150, (-40, 0))
def dragon(c, hue):
    """The head of a dragon of fire, looking to the right."""
    for angle, long in ((2.5, 74), (2.9, 92), (3.3, 88), (3.7, 70)):
        c.save()
        c.translate(-14, 0)
        c.rotate(angle)
        fill(c, f'M -10 -14 C 20 -16 {long * .7} -16 {long} 0 C {long * .6} 6 20 16 -10 14 Z', hue.edge)
        fill(c, f'M -8 -7 C 16 -8 {long * .5} -8 {long * .74} 0 C {long * .5} 4 16 8 -8 7 Z', hue.main)
        c.restore()
    inked(c, 'M 20 18 C 40 18 62 26 74 20 C 70 42 40 50 12 42 C -6 38 -8 24 0 16 Z', hue.edge, 4)
    inked(c,
          'M -34 -6 C -32 -34 2 -46 26 -34 C 40 -36 66 -30 82 -12 C 88 0 82 14 72 12 C 54 14 38 10 24 22 C 6 34 -34 '
          '26 -34 -6 Z', hue.main, 4.4)
    for x in (34, 48, 62):
        fill(c, f'M {x - 5} 13 L {x} 25 L {x + 5} 12 Z', '#ffffff')
    inked(c, 'M -4 -34 C -16 -54 -34 -58 -52 -54 C -40 -48 -34 -36 -22 -26 Z', hue.core, 4)
    inked(c, 'M 14 -36 C 8 -56 -4 -66 -18 -68 C -8 -58 -4 -44 0 -34 Z', hue.core, 4)
    fill(c, 'M 8 -14 C 16 -26 30 -24 36 -14 C 26 -10 16 -10 8 -14 Z', '#ffffff')
    fill(c, 'O 25 -15 4.6', INK)
    stroke(c, 'M 4 -22 C 14 -32 30 -30 40 -20', INK, 5)
    stroke(c, 'M 72 -12 C 92 -30 80 -50 62 -52', hue.core, 4)
    fill(c, 'O 73 -4 3.4', INK)


@shape(96, 96)
def scale(c, hue):
    """A link of the dragon's body, with its fin."""
    fill(c, 'M -34 -6 C -30 -40 -6 -50 8 -46 C 4 -38 8 -30 26 -26 L 20 0 Z', hue.edge)
    inked(c, 'E 0 6 36 30', hue.main, 4)
    for x in (-18, 0, 18):
        stroke(c, f'M {x - 9} 2 C {x - 8} 14 {x + 8} 14 {x + 9} 2', hue.edge, 3)
    fill(c, 'M -32 16 C -16 40 18 40 32 16 C 14 28 -14 28 -32 16 Z', hue.core, .8)
