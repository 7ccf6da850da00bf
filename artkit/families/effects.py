"""The effects of fights: what a blow, a spell or a flying thing looks like, and when it lands.

Scenes on one card play round its middle (a card is some 165 x 190 points there). Scenes over a team play round the
team's middle, with the cards standing on POSTS; scenes along a row are 540 wide, those down a column 300 high.
Flying things point to the right.
"""
from __future__ import annotations

import math

from draw.sparks import (BLOOD, EARTH, FIRE, GOLD, ICE, LEAF, LIGHT, MOON, PETAL, POISON, SHADOW, SMOKE, STEEL, THUNDER,
                         WATER)
from rig import key
from scenes import Effect, bump
from unit import Unit

COLUMNS = (-180, 0, 180)
POSTS = [(x, y) for y in (-90, 110) for x in COLUMNS]
EFFECTS = {}


def effect(name, folder='effect', sound=None):
    """Registers the function that fills the armature `folder/name`, and the blow (of blows.py) that is heard."""
    def register(fill):
        EFFECTS[folder, name] = fill, sound
        return fill
    return register


def units():
    return [Unit(f'effects/{folder}/{name}', draw_effect, (folder, name)) for folder, name in EFFECTS]


def draw_effect(out, folder, name):
    fill, sound = EFFECTS[folder, name]
    figure = Effect(name, sound=sound and f'sound/effect/{sound}.mp3')
    fill(figure)
    figure.write(out, folder)


# Shared by several

def gather(scene, hue, piece, size=1, life=.8, count=12):
    """Strength that gathers round somebody: a circle on the ground, pieces that rise, and a flash."""
    scene.seal(hue, 0, life, 0, -70, .85, 120, .34)
    scene.rise(piece, hue, 0, count, 0, -70, 84, 190, life * .7, size, 14, life * .3, 90)
    scene.pop('glow', hue, 0, life, 0, -10, 5.4, .4, .5, 1.15, alpha=190)
    scene.strike(hue, life * .62, 0, 0, .9)


def missile(scene, hue, head, trail, head_size=1, spin=0, trail_size=1, count=9, glow=3):
    """Something that flies to the right for as long as it is needed."""
    scene.cycle('glow', hue, lambda part: dict(s=1 + .16 * math.sin(part * 2 * math.pi), a=230), size=glow)
    scene.stream(trail, hue, count,
                 lambda part, index: dict(x=-18 - 125 * part, y=math.sin(index * 2.4) * 22 * (.35 + part),
                                          s=1.1 - .8 * part, r=spin * part + index * 40, a=230 * bump(part, .12, .6)),
                 6, size=trail_size)
    scene.cycle(head, hue, lambda part: dict(r=spin * part, s=1 + .05 * math.sin(part * 4 * math.pi)), size=head_size)


def along_row(hit_at, scene, make):
    """Runs from left to right over the three cards of a row."""
    for index, x in enumerate(COLUMNS):
        make(x, hit_at - .1 + .1 * index)
    scene.hit(hit_at)


def over_team(scene, make, begin, step=.04, order=(1, 0, 2, 4, 3, 5)):
    """One after the other on the six places of a team."""
    for number, post in enumerate(order):
        make(*POSTS[post], begin + number * step)


# Plain blows

@effect('skill_daji')
def spark_of_a_hit(figure):
    with figure.scene('daji', .32) as s:
        s.strike(LIGHT, 0, size=.9, star='hit')
        s.scatter('spark', LIGHT, .02, 9, near=24, far=86, life=.28, size=1.1)


@effect('skill_gongji', sound='cut')
def plain_slash(figure):
    with figure.scene('gongji', .45) as s:
        s.slash(STEEL, .02, turn=-38, size=.95)
        s.strike(LIGHT, .12, size=.8, star='hit')
        s.scatter('spark', LIGHT, .12, 8, near=20, far=95, life=.3)
        s.hit(.12)


@effect('Skill_UseEffect_Atk1_1', sound='cut')
def curved_slash(figure):
    with figure.scene('atk1', .55) as s:
        s.slash(LIGHT, .02, turn=32, size=1.05)
        s.slash(GOLD, .07, 6, -8, 32, .82)
        s.strike(LIGHT, .14, size=1)
        s.scatter('spark', GOLD, .14, 10, near=26, far=110, life=.38, size=1.1)
        s.hit(.14)


@effect('Skill_UseEffect_Atk4_huo', sound='fire')
def burning_slash(figure):
    with figure.scene('atk4', .75) as s:
        s.slash(FIRE, .03, turn=-28, size=1.15, life=.34)
        s.slash(GOLD, .08, 0, 6, -28, .85)
        s.strike(FIRE, .15, size=1.1)
        s.fire(FIRE, .14, .58, 0, -42, 78, 7, .9)
        s.scatter('spark', FIRE, .15, 12, near=20, far=120, life=.5, fall=40, size=1.2)
        s.hit(.15)


@effect('skill_tuci', sound='swing_thrust')
def thrust(figure):
    with figure.scene('tuci', .5) as s:
        s.line(LIGHT, .04, 0, 60, -90, 1.25, .28, 80)
        s.line(GOLD, .07, -14, 50, -90, .8, .26, 70)
        s.line(GOLD, .07, 14, 50, -90, .8, .26, 70)
        s.strike(LIGHT, .16, 0, 140, .95)
        s.scatter('spark', GOLD, .16, 9, 0, 140, 16, 90, .3, arc=(20, 160))
        s.hit(.16)


@effect('skill_tuci2', sound='swing_thrust')
def double_thrust(figure):
    with figure.scene('tuci2', .62) as s:
        for t, x, hue in ((.03, -34, STEEL), (.14, 34, LIGHT)):
            s.line(hue, t, x, 60, -90 - x * .16, 1.25, .28, 80)
            s.strike(hue, t + .1, x, 140, .85)
            s.scatter('spark', LIGHT, t + .1, 7, x, 140, 14, 90, .3, arc=(20, 160))
        s.hit(.22)


@effect('skill_xuanzhuan', sound='wind')
def spinning_whirl(figure):
    with figure.scene('xuanzhuan', .9) as s:
        for layer, hue in ((0, STEEL), (1, LIGHT), (2, STEEL)):
            s.put('whirl', hue, [key(.04 * layer, x=-330, s=.7, a=80), key(.3 + .04 * layer, 'out', x=-40, sx=1.15,
                    sy=1.1, a=255), key(.62, x=190, sx=1.05), key(.82, 'in', x=360, s=.8, a=0)], (0, -44 + 44 * layer),
                  0, .95 + .14 * layer)
        along_row(.32, s, lambda x, t: (s.slash(STEEL, t, x, 0, 12, .75), s.strike(LIGHT, t + .05, x, 0, .7)))
        s.smoke(SMOKE, .1, 5, 0, -80, 240, .6, .7, 10)


@effect('skill_baozha', sound='boom')
def explosion(figure):
    with figure.scene('baozha', .8) as s:
        s.explode(.08, size=.95)
        s.hit(.12)


@effect('skill_dabaozha', sound='boom')
def large_explosion(figure):
    with figure.scene('dabaozha', 1) as s:
        s.explode(0, size=1.25)
        for t, x, y in ((.14, -70, 48), (.22, 74, 20), (.3, -24, -64)):
            s.explode(t, x, y, .6)
        s.scatter('rock', EARTH, .06, 8, near=30, far=170, life=.8, size=.6, spin=400, fall=120, along=False)


@effect('skill_dianqiu', sound='thunder')
def electric_ball(figure):
    with figure.scene('flying', .5, True) as s:
        missile(s, THUNDER, 'ball', 'spark', 1, 360, 1.2, 8, 4)
    with figure.scene('striking', .7, True) as s:
        s.pop('ball', THUNDER, 0, .4, 0, 0, 1.3, .3, .3, 1.4, 0, 260)
        for t, x in ((.08, -26), (.16, 24), (.26, 0)):
            s.bolt(THUNDER, t, x, -50, .6, .26)
        s.strike(THUNDER, .18, size=1.1)
        s.hit(.18)
    with figure.scene('storm', 2.2) as s:
        s.put('ball', THUNDER, [key(0, s=.2), key(.3, 'out', s=1.8, r=200), key(1.6, s=2.3, r=1100),
                                key(1.9, 'in', s=3.4, r=1400, a=0)], (0, 20))
        s.pop('glow', THUNDER, 0, 2, 0, 20, 13, .4, .3, 1.2, alpha=200)
        blows = (.35, .57, .79, 1.01, 1.23, 1.5)
        for t, (x, y) in zip(blows, (POSTS[post] for post in (3, 5, 1, 4, 0, 2))):
            s.bolt(THUNDER, t, x, y - 50, 1, .32)
        s.strike(THUNDER, 1.5, 0, 20, 2.4)
        s.hit(*blows)


@effect('skill_feidan', sound='fire')
def fire_shell(figure):
    with figure.scene('unused', .5) as s:
        s.explode(0, size=.6)
    shells = (('shell', FIRE, 'rock', 1.05), ('small', FIRE, 'rock', .75), ('gold', GOLD, 'star', 1),
              ('blue', WATER, 'drop', 1.1))
    for name, hue, head, size in shells:
        with figure.scene(name, .5, True) as s:
            for index, (width, tone) in enumerate(((1.25, hue), (.8, GOLD))):
                s.cycle('flame3', tone, lambda part, index=index: dict(sx=1 + .1 * math.sin(part * 12.57 + index),
                        sy=1.15 + .2 * math.sin(part * 18.85 + index)), at=(14, 0), rot=-90, size=width * size,
                        steps=12)
            missile(s, hue, head, 'spark', size * .8, 360, 1.1, 7, 3.6 * size)
            if name == 'shell':
                s.hit(.3)


# Blades

@effect('skill_B1_1', sound='gathering')
def silver_blade_gathers(figure):
    with figure.scene('gather', .85) as s:
        s.orbit('sword', STEEL, 0, .75, 4, 78, size=.55, turns=.8)
        gather(s, STEEL, 'spark', 1.3)


@effect('skill_B1_2')
def silver_blade_flies(figure):
    with figure.scene('flying', .4, True) as s:
        s.cycle('glow', STEEL, lambda part: dict(a=220), size=4)
        for index in (0, 1, 2):
            s.cycle('slash', STEEL, lambda part, index=index: dict(r=360 * part + 120 * index, a=235), size=.62,
                    steps=12)
        s.stream('spark', LIGHT, 8,
                 lambda part, index: dict(x=-20 - 120 * part, y=math.sin(index * 2.2) * 30, a=240 * bump(part)), 5,
                 size=1.2)


def silver_cuts(turns, size):
    def fill(figure):
        with figure.scene('cut', .65) as s:
            for index, turn in enumerate(turns):
                s.slash(STEEL, .03 + .07 * index, 0, 0, turn, size)
                s.scatter('spark', LIGHT, .1 + .07 * index, 6, near=20, far=105, life=.32, size=1.1)
            s.strike(STEEL, .1 + .07 * len(turns), size=1.05)
            s.hit(.1 + .07 * (len(turns) - 1))
    return fill


effect('skill_B1_3', sound='cut')(silver_cuts((-35,), 1.1))
effect('skill_B1_4', sound='cut')(silver_cuts((-35, 145, 90), 1))


@effect('skill_B24', sound='swing_thrust')
def sword_is_drawn(figure):
    for name, hue, turn in (('draw', STEEL, -30), ('draw2', GOLD, 30)):
        with figure.scene(name, .7) as s:
            s.put('sword', hue, [key(0, y=-60, s=.4, a=0), key(.18, 'out', y=30, s=1, r=-10), key(.34, y=36, r=-6),
                                 key(.48, 'in', y=110, s=1.1, r=4, a=0)], (0, 0), 0, .95)
            s.line(hue, .2, 0, 0, turn, 1.3, .3, 20)
            s.pop('flare', hue, .22, .3, 8, 120, 1.3)
            s.flash(hue, .2, 0, 20, 6, .4)


@effect('skill_B24_2', sound='cut')
def sword_flash(figure):
    with figure.scene('flash', .65) as s:
        s.line(STEEL, .05, 0, 0, -42, 1.45, .3, 30)
        s.line(LIGHT, .14, 0, 0, 42, 1.45, .3, 30)
        s.strike(STEEL, .2, size=1.2)
        s.scatter('spark', STEEL, .2, 12, near=20, far=120, life=.36, size=1.2)
        s.hit(.2)


@effect('skill_B26', sound='cut')
def double_slash(figure):
    with figure.scene('double', .6) as s:
        s.slash(BLOOD, .02, 0, 10, -32, 1)
        s.slash(LIGHT, .13, 0, -10, 148, 1)
        s.strike(LIGHT, .2, size=.95)
        s.scatter('spark', BLOOD, .16, 10, near=20, far=110, life=.36, fall=30)


@effect('skill_B41', sound='cut')
def crossing_cuts(figure):
    with figure.scene('cross', .7) as s:
        s.slash(GOLD, .03, 0, 0, -45, 1.15)
        s.slash(GOLD, .12, 0, 0, 45, 1.15)
        for turn in (-45, 45):
            s.put('streak', LIGHT, [key(.2, sx=.4), key(.28, 'out', sx=1.1), key(.5, a=220),
                                    key(.66, 'in', sy=.1, a=0)], (0, 0), turn, 1.05)
        s.strike(GOLD, .22, size=1.15)
        s.scatter('spark', GOLD, .22, 12, near=26, far=115, life=.4, size=1.1)
        s.hit(.22)


@effect('skill_B30', sound='cut')
def ring_of_swords(figure):
    with figure.scene('ring', 1.1) as s:
        s.seal(STEEL, 0, 1, 0, 0, .95, 160)
        s.orbit('sword', STEEL, 0, .9, 8, 92, size=.58, turns=.7, out=2.6)
        for y in (-100, 100):
            s.strike(STEEL, .66, 0, y, .9)
        s.scatter('spark', STEEL, .64, 14, near=60, far=180, life=.4, size=1.3)
        s.hit(.66)


@effect('skill_A4_2', sound='cut')
def storm_of_two_swords(figure):
    with figure.scene('storm', 1.35) as s:
        for index, (x, y) in enumerate(POSTS):
            s.slash(STEEL, .06 + .03 * index, x, y, -35 + 70 * (index % 2), .95)
            s.slash(LIGHT, .2 + .03 * index, x, y, 145 - 70 * (index % 2), .9)
            s.scatter('spark', STEEL, .22 + .03 * index, 6, x, y, 20, 95, .4)
        for side in (-1, 1):
            s.put('sword', STEEL if side < 0 else GOLD,
                  [key(0, x=side * 420, y=260, r=side * 230, s=.9),
                   key(.14, 'in', x=side * 40, y=20, r=side * 30, s=1.5),
                   key(.28, x=-side * 190, y=-120, r=-side * 60, s=1.5),
                   key(.6, 'soft', x=side * 160, y=90, r=-side * 420, s=1.5),
                   key(.95, 'soft', x=0, y=30, r=-side * 720 + side * 45, s=1.7),
                   key(1.25, 'in', y=80, s=2.1, r=-side * 720 + side * 45, a=0)], size=1)
        s.strike(STEEL, .14, 0, 10, 2.2)
        s.strike(LIGHT, .28, 0, 10, 2.2)
        s.strike(LIGHT, .95, 0, 30, 2)
        s.hit(.14, .28)


@effect('skill_A4_3', sound='cut')
def struck_by_two_swords(figure):
    with figure.scene('struck', .55) as s:
        s.slash(STEEL, 0, turn=-40, size=.95)
        s.slash(GOLD, .08, turn=40, size=.95)
        s.strike(LIGHT, .12)


@effect('skill_A6', sound='cut')
def storm_of_blades(figure):
    with figure.scene('storm', 4.8) as s:
        s.seal(STEEL, 0, 2.1, 0, 10, 2.1, 200)
        s.orbit('sword', STEEL, .2, 1.7, 12, 235, 0, 10, .8, 1.4, .8, out=.1)
        s.orbit('sword', GOLD, .5, 1.4, 7, 130, 0, 10, .7, -1.2, .8, out=.1)
        s.strike(STEEL, 1.15, 0, 10, 2.4)
        s.strike(LIGHT, 2.05, 0, 10, 3.4)
        for index in range(26):
            x, y = s.chance.uniform(-260, 260), s.chance.uniform(-150, 170)
            s.slash((STEEL, LIGHT, GOLD)[index % 3], .9 + index * .055, x, y, s.chance.uniform(-180, 180),
                    s.chance.uniform(.7, 1.15))
        over_team(s, lambda x, y, t: (s.drop('sword', STEEL, t, .16, x, y + 40, .85, high=500),
                                      s.scatter('spark', STEEL, t + .16, 7, x, y - 40, 14, 90, .4, arc=(10, 170)),
                                      s.put('sword', STEEL,
                                            [key(t + .16, r=180), key(t + 1.6, r=180), key(t + 1.9, r=180, a=0)],
                                            (x, y + 40), 0, .85)), 2.15, .09)
        s.rise('spark', STEEL, 2.9, 20, 0, -120, 280, 260, 1.2, 1.1, 12, .5)
        s.hit(1.15, 2.05)


@effect('skill_B20_1', sound='punch')
def hammer_blow(figure):
    with figure.scene('hammer', .8) as s:
        s.put('hammer', GOLD, [key(0, r=-100, s=.8, a=120), key(.1, 'out', r=-118), key(.22, 'in', r=4), key(.42, r=0),
                               key(.6, a=0, y=20)], (-46, -22), 0, 1)
        s.strike(GOLD, .22, 16, 20, 1.2, 'hit')
        s.smoke(EARTH, .24, 6, 0, -50, 84, .5, .62)
        s.scatter('rock', EARTH, .22, 6, 0, -30, 20, 110, .5, .45, 300, 60, False, (10, 170))


@effect('skill_B22', sound='swing_thrust')
def spear_thrust(figure):
    with figure.scene('spear', .7) as s:
        s.put('spear', GOLD, [key(0, y=-210, a=0), key(.08, y=-190, a=255), key(.18, 'in', y=46), key(.34, y=30),
                              key(.52, 'in', y=-150, a=0)], (0, 0), 0, .95)
        s.line(LIGHT, .12, 0, 10, -90, 1.3, .3, 70)
        s.strike(GOLD, .18, 0, 46, 1.15)
        s.scatter('spark', GOLD, .18, 12, 0, 46, 16, 110, .4, 1.2, arc=(10, 170))
        s.hit(.18)


@effect('skill_B27', sound='punch')
def fist_blow(figure):
    with figure.scene('fist', .6) as s:
        s.put('fist', BLOOD, [key(0, x=-170, s=.7, a=100), key(.12, 'in', x=0, s=1.1), key(.24, x=8, s=1.15),
                              key(.42, x=-50, s=1, a=0)], (-10, 0), -8, 1)
        s.strike(LIGHT, .12, 52, 4, 1.15, 'hit')
        s.scatter('spark', GOLD, .12, 10, 50, 4, 24, 100, .34, 1.2, arc=(-80, 80))


@effect('skill_B36', sound='cut')
def rain_of_needles(figure):
    with figure.scene('needles', .8) as s:
        for index in range(16):
            x, y, t = s.chance.uniform(-74, 74), s.chance.uniform(-64, 44), .02 + index * .022
            s.put('needle', STEEL, [key(t, x=90, y=300), key(t + .13, 'in'), key(t + .4), key(t + .5, a=0)], (x, y), 16,
                  .85)
            if index % 3 == 0:
                s.pop('flare', STEEL, t + .12, .2, x, y, .5)
        s.strike(STEEL, .24, size=.9)
        s.hit(.24)


# Fire

@effect('skill_B12', sound='fire')
def fire_strikes(figure):
    with figure.scene('one', .85) as s:
        s.flash(FIRE, .05, 0, -20, 6, .4)
        s.fire(FIRE, .05, .75, 0, -72, 80, 8, 1.25)
        s.scatter('spark', FIRE, .18, 12, near=20, far=120, life=.5, size=1.2)
        s.strike(FIRE, .18, size=1)
        s.hit(.18)
    with figure.scene('all', 1.3) as s:
        over_team(s, lambda x, y, t: (s.flash(FIRE, t, x, y, 6, .5), s.fire(FIRE, t, .8, x, y - 70, 84, 6, 1.3),
                                      s.scatter('spark', FIRE, t + .1, 5, x, y, 20, 100, .5)), .05, .05)
        s.pop('ring', FIRE, .1, .7, 0, 10, 4, .2, .5, 1.3)
        s.smoke(SMOKE, .6, 8, 0, 20, 220, .65, 1, 40)
        s.hit(.3)


@effect('skill_B12-2', sound='fire')
def burnt(figure):
    with figure.scene('burnt', .8) as s:
        s.fire(FIRE, 0, .75, 0, -66, 70, 6, 1)
        s.rise('spark', FIRE, .1, 9, 0, -30, 70, 150, .6, 1, 14, .2)


@effect('skill_B17_1', sound='fire')
def flames(figure):
    with figure.scene('blaze', .8) as s:
        s.explode(.08, 0, -6, .62, FIRE)
        s.fire(FIRE, .12, .65, 0, -60, 72, 6, .95)
        s.hit(.16)
    with figure.scene('flying', .4, True) as s:
        for index, hue in enumerate((FIRE, FIRE, GOLD)):
            s.cycle(f'flame{index + 1}', hue, lambda part, index=index: dict(sy=1.1
                    + .24 * math.sin(part * 12.57 + index * 2), r=6 * math.sin(part * 12.57 + index)),
                    at=(26, (-9, 9, 0)[index]), rot=-90, size=(1, 1, .7)[index], steps=12)
        s.stream('spark', FIRE, 8,
                 lambda part, index: dict(x=-30 - 110 * part, y=math.sin(index * 2.3) * 26, a=240 * bump(part)), 5)
        s.cycle('glow', FIRE, lambda part: dict(a=230), size=3.6)


@effect('skill_B17_4', sound='gathering')
def fire_dance(figure):
    with figure.scene('dance', .8, True) as s:
        s.cycle('glow', FIRE, lambda part: dict(s=1 + .1 * math.sin(part * 6.283), a=190), size=5)
        for index in range(7):
            def circle(part, index=index):
                angle = 2 * math.pi * (part + index / 7)
                return dict(x=74 * math.cos(angle), y=30 * math.sin(angle), sy=1 + .15 * math.sin(part * 18.85 + index),
                            a=255 if math.sin(angle) < .6 else 150)
            s.cycle(f'flame{index % 3 + 1}', FIRE, circle, at=(0, -34), size=.72, steps=16)
        s.stream('spark', GOLD, 7,
                 lambda part, index: dict(y=150 * part, x=12 * math.sin(part * 6 + index), a=250 * bump(part)), 6,
                 at=(0, -30), size=.9)
    with figure.scene('rise', .9) as s:
        gather(s, FIRE, 'spark', 1.2)
        s.fire(FIRE, .05, .75, 0, -74, 92, 9, 1.15)


@effect('skill_B40', sound='light')
def shower_of_sparks(figure):
    with figure.scene('shower', .85) as s:
        for index, hue in enumerate((GOLD, FIRE, LIGHT)):
            s.scatter('spark', hue, .08 + .07 * index, 13, 0, 20, 10, 130, .55, 1.3, fall=90, arc=(0, 360))
        s.pop('rays', GOLD, .06, .4, 0, 20, 1.2, .3, .4, 1.2, 0, 40)
        s.strike(GOLD, .14, 0, 20, 1.05)
        s.hit(.14)


def dragon_flight(t):
    """Dashes through the team from the right, then circles it and leaves upwards."""
    if t < .36:
        return 360 - 1800 * t, 10 + 30 * math.sin(t * 17)
    angle = math.pi + 6.4 * (t - .36)
    away = 1 + 2.2 * max(0, t - 1.45)
    return 288 * away * math.cos(angle), 10 + 165 * math.sin(angle) + 420 * max(0, t - 1.35)


def dragon_part(scene, sprite, delay, size):
    """A part of the dragon, which follows the flight `delay` seconds behind the head."""
    keys, turn = [], 0
    for step in range(48):
        t = step * .04
        x, y = dragon_flight(t)
        ahead_x, ahead_y = dragon_flight(t + .01)
        heading = math.degrees(math.atan2(ahead_y - y, -(ahead_x - x)))
        turn += (heading - turn + 180) % 360 - 180
        upright = 1 if math.cos(math.radians(turn)) > 0 else -1
        keys.append(key(t + delay, x=x, y=y, r=turn, sx=-1, sy=upright))
    scene.put(sprite, FIRE, keys, size=size)


@effect('skill_A5_3', sound='fire')
def fire_dragon(figure):
    with figure.scene('dragon', 2.3) as s:
        s.flash(FIRE, .02, 0, 0, 16, 1.4, 150)
        for t, x in ((.1, 180), (.2, 0), (.3, -180)):
            s.explode(t, x, 10, .9)
        over_team(s, lambda x, y, t: s.fire(FIRE, t, .9, x, y - 60, 80, 4, 1.05), .3, .07, (5, 2, 4, 1, 3, 0))
        for index in range(15, 0, -1):
            dragon_part(s, 'scale', .02 + index * .031, 1.5 - .06 * index)
        dragon_part(s, 'dragon', 0, 1.6)
        s.hit(.1, .2, .3)


@effect('skill_B19', sound='boom')
def rain_of_meteors(figure):
    with figure.scene('meteors', 2.1) as s:
        places = ((-30, 90), (40, -70), (-50, -20), (20, 40))
        blows = (.35, .65, .95, 1.3)
        for t, (x, y) in zip(blows, places):
            s.drop('meteor', FIRE, t - .28, .28, x, y, 1, 14, 560)
            s.explode(t, x, y, 1.05)
            s.scatter('rock', EARTH, t, 5, x, y, 20, 130, .6, .5, 300, 90, False, (10, 170))
        for index in range(6):
            x, y, t = s.chance.uniform(-230, 230), s.chance.uniform(-120, 130), .2 + index * .19
            s.drop('meteor', FIRE, t, .26, x, y, .6, 14, 560)
            s.explode(t + .26, x, y, .5)
        s.hit(*blows)


# Thunder and light

@effect('skill_A3_1', sound='thunder')
def thunder_pillar_rises(figure):
    with figure.scene('prelude', 1.3) as s:
        s.seal(THUNDER, 0, 1.2, 0, 40, 1.7, 200, .36)
        s.put('pillar', THUNDER, [key(.1, sx=.2, sy=.2), key(.35, 'out', sx=1.6, sy=2.2), key(.9, sx=1.3, sy=2.6),
                                  key(1.2, 'in', sx=.1, sy=2.8, a=0)], (0, 20), 0, 1.2)
        for t, x in ((.2, -90), (.36, 80), (.52, -40), (.66, 60), (.8, 0)):
            s.bolt(THUNDER, t, x, 60, 1.5, .3)
        s.rise('spark', THUNDER, .2, 16, 0, 40, 180, 420, .8, 1.3, 20, .4)


@effect('skill_A3_3', sound='thunder')
def thunder_pillars(figure):
    with figure.scene('one', .65) as s:
        s.pillar(THUNDER, 0, .5, 0, -80, .95)
        s.bolt(THUNDER, .06, 0, -60, .9, .3)
    with figure.scene('all', 1.5) as s:
        s.flash(THUNDER, .05, 0, 10, 18, 1)
        over_team(s, lambda x, y, t: (s.pillar(THUNDER, t, .6, x, y - 80, 1.2),
                                      s.bolt(THUNDER, t + .08, x, y - 60, 1.2, .34),
                                      s.strike(THUNDER, t + .1, x, y, .9)), .1, .07)
        s.hit(.45)


@effect('skill_B10_1', sound='thunder')
def lightning_along_a_row(figure):
    with figure.scene('row', .85) as s:
        for t, y, flip in ((.02, 10, 1), (.14, -14, -1), (.28, 4, 1)):
            for index, x in enumerate((-265, 0)):
                s.put(f'bolt{(index + flip) % 3 + 1}', THUNDER,
                      [key(t + .03 * index), key(t + .12, a=255), key(t + .24, a=0)], (x + 265, y), 90,
                      (flip * .8, .86))
        along_row(.22, s, lambda x, t: (s.strike(THUNDER, t + .04, x, 0, .95),
                                        s.scatter('spark', THUNDER, t + .05, 8, x, 0, 20, 100, .4)))


@effect('skill_B10_2', sound='thunder')
def lightning_ball(figure):
    with figure.scene('flying', .4, True) as s:
        missile(s, THUNDER, 'ball', 'spark', .85, 360, 1.1, 8, 3.4)
    with figure.scene('strike', .7) as s:
        s.bolt(THUNDER, .04, 0, -60, .95, .34)
        s.bolt(THUNDER, .16, 14, -50, .8, .3)
        s.strike(THUNDER, .1, 0, -10, 1.1)
        s.hit(.1)


@effect('skill_B10_4', sound='thunder')
def electrified(figure):
    with figure.scene('shock', .7) as s:
        s.pop('ball', THUNDER, 0, .6, 0, 0, 1.25, .5, .3, 1.3, 0, 300)
        for index in range(6):
            s.put(f'bolt{index % 3 + 1}', THUNDER,
                  [key(index * .08), key(index * .08 + .07), key(index * .08 + .14, a=0)],
                  (s.chance.uniform(-30, 30), s.chance.uniform(-60, 0)), s.chance.uniform(-70, 70), .42)
        s.scatter('spark', THUNDER, .1, 10, near=30, far=90, life=.45)


@effect('skill_B42', sound='thunder')
def thunder_strike(figure):
    with figure.scene('thunder', .85) as s:
        s.smoke(SMOKE, 0, 5, 0, 190, 60, .5, .9, 0)
        s.bolt(THUNDER, .12, 0, -70, 1.1, .36)
        s.bolt(THUNDER, .24, -18, -70, 1, .3)
        s.strike(THUNDER, .14, 0, -50, 1.25)
        s.scatter('rock', EARTH, .16, 6, 0, -70, 16, 90, .5, .36, 300, 50, False, (20, 160))
        s.hit(.14)


@effect('skill_B23', sound='light')
def column_of_light(figure):
    with figure.scene('column', 1) as s:
        s.seal(GOLD, 0, .9, 0, -130, .9, 120, .36)
        s.put('pillar', GOLD, [key(.08, sx=.1, sy=1.1), key(.22, 'out', sx=1.6, sy=1.25), key(.6, sx=1.3, sy=1.3),
                               key(.86, 'in', sx=.05, sy=1.35, a=0)], (0, -150), 0, 1.05)
        s.rise('twinkle', GOLD, .1, 14, 0, -130, 60, 330, .6, 1.3, 10, .3)
        for y in (-100, 100):
            s.strike(GOLD, .24, 0, y, 1)
        s.hit(.24)


@effect('skill_A1_1', sound='light')
def crossing_beams(figure):
    with figure.scene('beams', 4) as s:
        s.seal(LIGHT, 0, 1.9, 0, 10, 1.8, 220)
        s.flash(LIGHT, .1, 0, 10, 14, 2.2)
        blows = (.4, .75, 1.1, 1.45)
        for index, t in enumerate(blows):
            for side in (-1, 1):
                turn = side * (28 + 14 * index)
                s.put('streak', LIGHT, [key(t - .14, sx=.1, sy=1.5), key(t, 'out', sx=1.25, sy=2.8),
                                        key(t + .14, sx=1.25, sy=2), key(t + .5, 'in', sx=1.3, sy=.1, a=0)], (0, 10),
                      turn, 2.6)
            s.strike(LIGHT, t, 0, 10, 2.2)
            for post in (index % 3, 5 - index % 3):
                s.strike(GOLD, t, *POSTS[post], .9)
                s.scatter('spark', LIGHT, t, 7, *POSTS[post], 20, 110, .45, 1.2)
        for index, (x, y) in enumerate(POSTS):
            s.pillar(LIGHT, 1.8 + .1 * index, 1, x, y - 80, 1.1)
        s.rise('twinkle', LIGHT, 2.2, 26, 0, -110, 290, 300, 1.3, 1.5, 16, .5)
        s.hit(*blows)


@effect('skill_A1_2', sound='light')
def struck_by_beams(figure):
    with figure.scene('struck', .6) as s:
        for t, turn in ((0, 38), (.08, -38)):
            s.line(LIGHT, t, 0, 0, turn, 1.25, .34, 20)
        s.strike(LIGHT, .1, size=1.1)


@effect('skill_B6_1', sound='light')
def golden_light(figure):
    with figure.scene('light', .8) as s:
        s.pop('rays', GOLD, 0, .75, 0, 0, 1.5, .3, .35, 1.2, 0, 60)
        s.rise('twinkle', GOLD, .05, 10, 0, -60, 70, 150, .6, 1.3, 8, .2)
        s.strike(GOLD, .1, size=1)


@effect('skill_B6_2')
def golden_ray(figure):
    with figure.scene('unused', .4) as s:
        s.strike(GOLD, 0)
    with figure.scene('flying', .4, True) as s:
        missile(s, GOLD, 'flare', 'twinkle', 1.05, 90, 1.3, 10, 3.4)
        s.cycle('streak', GOLD, lambda part: dict(sy=1 + .3 * math.sin(part * 12.57)), at=(-70, 0), size=1)


@effect('skill_B6_3', sound='light')
def golden_burst(figure):
    with figure.scene('burst', .65) as s:
        s.strike(GOLD, 0, size=1.25)
        s.scatter('star', GOLD, .03, 8, near=26, far=110, life=.5, size=.5, spin=260, along=False)


@effect('skill_B11_1', sound='stars')
def starry(figure):
    with figure.scene('stars', .75) as s:
        s.strike(GOLD, .02, size=.95)
        s.scatter('star', GOLD, .04, 9, near=24, far=105, life=.6, size=.62, spin=300, along=False, fall=20)


@effect('skill_B11-2', sound='stars')
def bright_stars(figure):
    with figure.scene('one', .9) as s:
        for index in range(5):
            x, y, t = s.chance.uniform(-50, 50), s.chance.uniform(-40, 40), .05 + .07 * index
            s.put('star', GOLD, [key(t, x=130, y=260, s=.6), key(t + .16, 'in', s=1.1, r=300),
                                 key(t + .3, s=1.3, r=330, a=0)], (x, y), 0, .9)
            s.pop('flare', GOLD, t + .15, .26, x, y, .9)
        s.strike(GOLD, .36, size=1.2)
        s.scatter('star', GOLD, .36, 7, near=20, far=120, life=.45, size=.45, spin=300, along=False)
        s.hit(.36)
    with figure.scene('all', 1.4) as s:
        over_team(s,
                  lambda x, y, t: (s.put('star', GOLD,
                                         [key(t, x=180, y=420, s=.8), key(t + .22, 'in', s=1.5, r=400),
                                          key(t + .36, s=1.8, a=0, r=420)], (x, y)), s.strike(GOLD, t + .2, x, y, 1.1),
                                   s.scatter('star', GOLD, t + .22, 5, x, y, 20, 100, .5, .45, 300, 30, False)), .05,
                  .09)
        s.hit(.5)


@effect('skill_A7_2', sound='stars')
def stars_gather(figure):
    with figure.scene('prelude', 1.4) as s:
        s.seal(MOON, 0, 1.3, 0, 0, 1.6, 160)
        s.orbit('star', GOLD, .1, 1.15, 8, 170, size=.9, turns=.8, out=.2)
        s.rise('twinkle', MOON, .1, 20, 0, -200, 240, 420, 1, 1.6, 20, .25)
        s.strike(LIGHT, 1.05, 0, 0, 2.6)


@effect('skill_A7_3', sound='stars')
def falling_stars(figure):
    with figure.scene('fall', 3.8) as s:
        blows = (.3, .53, .76, .99, 1.22, 1.46)
        order = (1, 3, 5, 0, 4, 2)
        s.pop('glow', MOON, 0, 3.4, 0, 20, 17, .5, .15, 1.1, alpha=170)

        def star(t, x, y, size):
            s.put('streak', MOON, [key(t - .3, x=230, y=520, a=120), key(t, 'in', a=255), key(t + .12, a=0, sx=.5)],
                  (x + 40 * size, y + 92 * size), 114, size)
            s.put('star', GOLD, [key(t - .3, x=230, y=520, r=-300), key(t, 'in'), key(t + .1, s=1.5, a=0)], (x, y), 0,
                  1.2 * size)
            s.strike(GOLD, t, x, y, 1.3 * size)
            s.scatter('star', GOLD, t, 6, x, y, 20, 115 * size, .6, .42 * size, 300, 40, False)
        for t, post in zip(blows, order):
            star(t, *POSTS[post], 1.1)
        for index in range(22):
            star(.45 + index * .12, s.chance.uniform(-280, 280), s.chance.uniform(-140, 160), s.chance.uniform(.4, .75))
        s.strike(MOON, 3.2, 0, 10, 2.8)
        s.hit(*blows)


@effect('skill_B16_1')
def moon_flies(figure):
    with figure.scene('flying', .6, True) as s:
        missile(s, MOON, 'moon', 'twinkle', .55, 360, 1.5, 9, 4)


# Water and ice

@effect('skill_B28', sound='water')
def huge_wave(figure):
    with figure.scene('one', .9) as s:
        s.put('wave', WATER, [key(0, x=-130, y=-60, s=.4, a=0), key(.2, 'out', x=-30, y=0, s=.62),
                              key(.45, x=30, s=.66), key(.75, 'in', x=110, y=-70, s=.6, a=0)], (0, -90), 0, 1)
        s.scatter('drop', WATER, .22, 10, 20, 0, 20, 120, .55, .7, 60, 110, False, (10, 170))
    with figure.scene('all', 1.9) as s:
        for index, (y, size, t) in enumerate(((70, 1.2, 0), (-20, 1.45, .1), (-120, 1.7, .2))):
            s.put('wave', WATER, [key(t, x=-620, y=-40, s=.8), key(t + .4, 'out', x=-130, y=10, s=1),
                                  key(t + .75, x=90, y=0, s=1.04), key(t + 1.5, 'in', x=640, y=-110, s=.92)], (0, y), 0,
                  size)
        over_team(s, lambda x, y, t: (s.scatter('drop', WATER, t, 6, x, y, 20, 140, .7, .8, 60, 140, False, (10, 170)),
                                      s.pop('flare', WATER, t, .3, x, y, 1.1)), .42, .07, (3, 0, 4, 1, 5, 2))
        s.rise('bubble', WATER, .8, 16, 0, -110, 270, 220, .9, .7, 18, .3)
        s.hit(.6)


def water_missile(head, size):
    def fill(figure):
        with figure.scene('flying', .5, True) as s:
            for index in (0, 1):
                s.cycle('whirl', WATER, lambda part, index=index: dict(r=360 * part + 180 * index, a=230),
                        size=.5 * size, steps=12)
            missile(s, WATER, head, 'bubble', size * .95, 0, .55, 9, 3 * size)
    return fill


effect('skill_B4_1')(water_missile('bubble', 1.3))
effect('skill_B4_2')(water_missile('drop', 1.15))


@effect('skill_B25', sound='water')
def soap_bubbles(figure):
    with figure.scene('bubbles', .95) as s:
        s.rise('bubble', WATER, 0, 12, 0, -66, 74, 170, .7, .95, 20, .25)
        s.rise('bubble', PETAL, .05, 6, 0, -56, 66, 160, .7, .7, 20, .2)
        for index in range(5):
            s.pop('flare', WATER, .45 + .07 * index, .22, s.chance.uniform(-60, 60), s.chance.uniform(0, 80), .5)


@effect('skill_B3_1', sound='gathering')
def ice_gathers(figure):
    with figure.scene('gather', .85) as s:
        gather(s, ICE, 'flake', .55)
        s.orbit('shard', ICE, 0, .75, 6, 86, size=.9, turns=.6)


@effect('skill_B3_2')
def ice_flies(figure):
    with figure.scene('flying', .5, True) as s:
        s.cycle('glow', ICE, lambda part: dict(a=220), size=3.4)
        for index, (x, y, size) in enumerate(((0, 0, 1.35), (-26, 17, .95), (-26, -17, .95))):
            s.cycle('shard', ICE, lambda part, index=index: dict(x=4 * math.sin(part * 6.283 + index * 2)), at=(x, y),
                    rot=90, size=size)
        s.stream('flake', ICE, 7,
                 lambda part, index: dict(x=-36 - 110 * part, y=math.sin(index * 2.3) * 30, r=200 * part,
                                          s=1 - .6 * part, a=240 * bump(part)), 5, size=.42)


@effect('skill_B3_3', sound='ice')
def ice_grows(figure):
    with figure.scene('ice', .9) as s:
        for index in range(9):
            x = -76 + 19 * index
            tall = 2.1 - abs(x) * .013
            s.put('shard', ICE, [key(.04 + .012 * index, sx=.5, sy=.1), key(.16 + .012 * index, 'back', s=1),
                                 key(.56, s=1), key(.64, 'in', s=1.15, a=0)], (x, -52 + 16 * tall), x * .3, tall)
        s.strike(ICE, .18, size=1.1)
        s.scatter('shard', ICE, .58, 9, 0, -10, 30, 100, .32, .55, 200, 40, False)
        s.scatter('flake', ICE, .18, 6, near=30, far=90, life=.5, size=.4, spin=200, along=False)
        s.hit(.18)


@effect('skill_A8_2', sound='ice')
def ice_avalanche(figure):
    with figure.scene('avalanche', 3.9) as s:
        blows = (.34, .58, .82, 1.06, 1.3, 1.56)
        s.pop('glow', ICE, 0, 3.5, 0, 20, 17, .5, .15, 1.1, alpha=170)

        def block(t, x, y, size):
            s.put('shard', ICE, [key(t - .3, x=-130, y=500, r=-60), key(t, 'in', r=190), key(t + .06, a=0, r=190)],
                  (x, y), 0, 2.2 * size)
            s.strike(ICE, t, x, y, 1.2 * size)
            s.scatter('shard', ICE, t, 6, x, y, 16, 115 * size, .6, .7 * size, 300, 60, False)
            s.smoke(ICE, t, 4, x, y - 30, 80 * size, .7, .8 * size)
        for t, post in zip(blows, (4, 0, 2, 5, 3, 1)):
            block(t, *POSTS[post], 1.1)
        for index in range(16):
            block(.5 + index * .14, s.chance.uniform(-280, 280), s.chance.uniform(-140, 150), s.chance.uniform(.45, .7))
        for index, (x, y) in enumerate(POSTS):
            for number in range(3):
                s.put('shard', ICE, [key(1.9 + .05 * index, sx=.5, sy=.1), key(2.05 + .05 * index, 'back', s=1),
                                     key(3.3), key(3.5, 'in', s=1.3, a=0)], (x - 44 + 44 * number, y - 34),
                      -14 + 14 * number, 2 + (number == 1) * .7)
        s.rise('flake', ICE, 2.2, 22, 0, 180, 300, -330, 1.5, .7, 26, .5, 160)
        s.hit(*blows)


# Leaves, petals, roses

@effect('skill_B2_1', sound='gathering')
def leaves_gather(figure):
    with figure.scene('gather', .85) as s:
        gather(s, LEAF, 'leaf', .95, count=16)
        s.orbit('leaf', LEAF, 0, .75, 10, 88, size=.9, turns=1.1, aim=90)


@effect('skill_B2_2', sound='leaves')
def leaf_storm(figure):
    with figure.scene('storm', .75) as s:
        s.slash(LEAF, .02, turn=-30, size=.95)
        s.scatter('leaf', LEAF, .06, 16, near=14, far=120, life=.6, size=.9, spin=360, along=False)
        s.strike(LEAF, .08, size=.9)


def petal_storm(scene, t, x=0, y=0, count=14, size=1):
    scene.scatter('petal', PETAL, t, count, x, y, 14, 125 * size, .65, size, 360, 20, False)
    scene.strike(PETAL, t, x, y, size)


@effect('skill_B13_1', sound='leaves')
def petals_fly(figure):
    with figure.scene('flying', .8, True) as s:
        s.cycle('glow', PETAL, lambda part: dict(s=1 + .1 * math.sin(part * 6.283), a=210), size=4)
        for index in range(12):
            def circle(part, index=index):
                angle = 2 * math.pi * (part * (1 if index % 2 else 2) + index / 12)
                reach = 30 + 4 * (index % 4)
                return dict(x=reach * math.cos(angle), y=reach * .8 * math.sin(angle), r=720 * part)
            s.cycle('petal', PETAL, circle, steps=16, size=.85)
        s.stream('petal', PETAL, 10,
                 lambda part, index: dict(x=-30 - 130 * part, y=math.sin(index * 2.3) * 36, r=300 * part,
                                          a=250 * bump(part)), 6, size=.8)
        s.hit(.3)


@effect('skill_B13_2', sound='leaves')
def petal_gust(figure):
    with figure.scene('one', .8) as s:
        petal_storm(s, .04)
    with figure.scene('row', 1.1) as s:
        for index in range(34):
            y, t = s.chance.uniform(-80, 80), index * .014
            s.put('petal', PETAL, [key(t, x=-360), key(t + .5, x=360, y=s.chance.uniform(-50, 50), r=540, a=255),
                                   key(t + .6, x=430, a=0, r=600)], (0, y), s.chance.uniform(0, 360),
                  s.chance.uniform(.8, 1.3))
        for y in (-30, 24):
            s.put('streak', PETAL, [key(.05, x=-360, sy=1.4), key(.4, 'out', x=60, sx=1.6),
                                    key(.66, x=260, sy=.1, a=0)], (0, y), 0, 1.5)
        along_row(.3, s, lambda x, t: petal_storm(s, t + .05, x, 0, 7, .85))


@effect('skill_B13_3', sound='leaves')
def petals_settle(figure):
    with figure.scene('settle', .95) as s:
        s.strike(PETAL, 0, size=.85)
        s.rise('petal', PETAL, .02, 16, 0, 80, 80, -160, .75, .95, 26, .15, 260)


@effect('skill_A2_1', sound='leaves')
def whirl_of_roses(figure):
    with figure.scene('roses', 1.7) as s:
        s.put('vortex', PETAL, [key(0, s=.3, a=0), key(.3, 'out', s=1.9, r=200), key(1.1, s=2.3, r=620),
                                key(1.5, 'in', s=3, r=820, a=0)], (0, 10), 0, 1)
        s.orbit('rose', BLOOD, 0, 1.3, 9, 200, 0, 10, 1, 1.1, .75, aim=40)
        s.orbit('petal', BLOOD, .1, 1.2, 16, 120, 0, 10, 1.3, -1.4, .75, aim=60)
        over_team(s, lambda x, y, t: (s.strike(BLOOD, t, x, y, 1), s.scatter('petal', BLOOD, t, 7, x, y, 16, 120, .6, 1,
                360, 30, False)), .5, .04)
        s.hit(.6)


@effect('skill_A2_3', sound='leaves')
def flying_rose(figure):
    with figure.scene('flying', .6, True) as s:
        missile(s, BLOOD, 'rose', 'petal', .95, 360, .85, 9, 3.6)
        s.hit(.24)


@effect('skill_B31', sound='leaves')
def thorn_vines(figure):
    with figure.scene('vines', .95) as s:
        for index, (x, turn) in enumerate(((-62, 14), (58, -14), (-16, -6), (22, 8))):
            t = .04 * index
            s.put('vine', LEAF, [key(t, sx=.5, sy=.05), key(t + .2, 'back', s=1), key(.6, r=3),
                                 key(.85, 'in', sy=.2, a=0)], (x, -96), turn, .72 + .1 * (index % 2))
        s.strike(LEAF, .24, size=.9)
        s.scatter('leaf', LEAF, .26, 8, near=24, far=95, life=.5, size=.8, spin=300, along=False)


@effect('skill_B43', sound='leaves')
def burst_of_feathers(figure):
    with figure.scene('feathers', .95) as s:
        s.strike(LIGHT, 0, size=.95)
        s.scatter('feather', STEEL, .02, 12, near=16, far=110, life=.75, size=.9, spin=240, fall=40, along=False)


# Wind and sound

@effect('skill_B9_1', sound='gathering')
def wind_blade_gathers(figure):
    for name, hue in (('gather', STEEL), ('gather2', LEAF)):
        with figure.scene(name, .8) as s:
            for index in range(5):
                s.put('whirl', hue, [key(.05 * index, s=.3, a=0, r=-8), key(.2 + .05 * index, 'out', s=1, a=255, r=6),
                                     key(.5, sx=1.1, r=-6), key(.75, 'in', sx=1.4, y=50, a=0)], (0, -70 + 32 * index),
                      0, .5 + .1 * index)
            s.rise('spark', hue, .1, 9, 0, -60, 80, 190, .5, 1.1, 12, .2)


@effect('skill_B9_2', sound='wind')
def wind_blades(figure):
    with figure.scene('row', .85) as s:
        for index, y in enumerate((34, -8, -44, 14)):
            t = .05 * index
            s.put('slash', STEEL, [key(t, x=-380, s=.8), key(t + .42, x=360, s=1.15), key(t + .5, x=420, a=0)], (0, y),
                  90, (.8, 1))
        along_row(.24, s, lambda x, t: (s.slash(STEEL, t + .04, x, 0, -20, .8),
                                        s.scatter('spark', STEEL, t + .06, 8, x, 0, 20, 100, .35)))


@effect('skill_B37', sound='wind')
def small_tornado(figure):
    with figure.scene('tornado', 1) as s:
        for index in range(8):
            wide, t = .34 + .1 * index, .02 * index
            side = 1 if index % 2 else -1
            s.put('whirl', STEEL, [key(t, s=.2, a=0), key(.16 + t, 'out', s=1, x=side * 7),
                                   key(.36 + t, sx=-1, x=-side * 9), key(.56 + t, sx=1, x=side * 9), key(.72, sx=-1.06),
                                   key(.92, 'in', sx=1.3, a=0, y=30)], (0, -82 + 24 * index), 0, (wide, wide * 1.1))
        s.orbit('leaf', LEAF, .05, .8, 7, 80, 0, 0, .8, 2, .5)
        s.smoke(SMOKE, .1, 5, 0, -80, 80, .6, .55, 8)
        s.strike(STEEL, .28, size=.9)
        s.hit(.28)


@effect('skill_B39')
def flying_fan(figure):
    with figure.scene('flying', .45, True) as s:
        missile(s, PETAL, 'fan', 'petal', .72, 720, .8, 8, 3.4)


def sound_waves(scene, hue, t, x=0, y=0, count=4, size=1):
    for index in range(count):
        scene.pop('ring', hue, t + .08 * index, .42, x, y, (1.1 + .16 * index) * size, .15, .6, 1.3)


@effect('skill_B8_1', sound='ringing')
def sound_wave(figure):
    with figure.scene('sound', .85) as s:
        sound_waves(s, GOLD, .02)
        s.scatter('note', GOLD, .08, 7, near=24, far=105, life=.6, size=.72, along=False, fall=-20)
        s.strike(GOLD, .16, size=.9)
        s.hit(.16)


@effect('skill_B8_2', sound='ringing')
def sound_along_a_row(figure):
    with figure.scene('row', 1.05) as s:
        for index in range(6):
            s.put('ring', GOLD, [key(.05 * index, x=-330, sx=.25, sy=.6), key(.4 + .05 * index, x=180, sx=.6, sy=1.2),
                                 key(.6 + .05 * index, x=360, sx=.7, sy=1.3, a=0)], (0, 0), 0, 1.15)
        along_row(.32, s, lambda x, t: (s.strike(GOLD, t + .05, x, 0, .8),
                                        s.scatter('note', GOLD, t + .05, 4, x, 0, 20, 95, .6, .7, 0, -30, False)))
    with figure.scene('one', .8) as s:
        sound_waves(s, SHADOW, .02)
        s.scatter('note', SHADOW, .08, 6, near=24, far=100, life=.55, size=.72, along=False)
        s.strike(GOLD, .16, size=.9)
        s.hit(.16)


# Shadows and spells

@effect('skill_B5_1', sound='gathering')
def shadow_gathers(figure):
    with figure.scene('gather', .9) as s:
        s.pop('gloom', SHADOW, 0, .85, 0, -10, 5.4, .4, .4, 1.1)
        s.put('vortex', SHADOW, [key(0, s=1.2, a=0), key(.3, s=.9, r=-240, a=255), key(.8, 'in', s=.2, r=-640, a=0)],
              size=.95)
        s.rise('puff', SHADOW, .05, 8, 0, -70, 80, 170, .65, .5, 16, .2)


@effect('skill_B5_2', sound='shadow')
def shadow_ball(figure):
    with figure.scene('flying', .7, True) as s:
        s.cycle('gloom', SHADOW, lambda part: dict(s=1 + .1 * math.sin(part * 6.283)), size=2.6)
        s.stream('puff', SHADOW, 8,
                 lambda part, index: dict(x=-10 - 120 * part, y=math.sin(index * 2.3) * 20, r=160 * part,
                                          s=1.1 - .7 * part, a=230 * bump(part)), 6, size=.5)
        s.cycle('hole', SHADOW, lambda part: dict(r=360 * part), size=.5)
        s.cycle('vortex', SHADOW, lambda part: dict(r=-720 * part), size=.44, steps=12)
        s.hit(.28)


@effect('skill_B5_3', sound='shadow')
def shadow_strikes(figure):
    with figure.scene('strike', .85) as s:
        s.pop('gloom', SHADOW, 0, .75, 0, 0, 4.6, .3, .3, 1.2)
        for index in range(6):
            angle = 60 * index
            s.put('slash', SHADOW, [key(.02 * index, s=.3, a=0), key(.12 + .02 * index, 'out', s=1),
                                    key(.5, 'in', s=.4, a=0)],
                  (44 * math.cos(math.radians(angle)), -44 * math.sin(math.radians(angle))), angle + 90, .5)
        s.strike(SHADOW, .2, size=1.1)
        s.scatter('puff', SHADOW, .2, 7, near=20, far=90, life=.5, size=.45, along=False)
        s.hit(.2)


def tear(scene, hue, t, x=0, y=0, size=1, turn=0):
    scene.put('claws', hue, [key(t, sy=.2, y=70 * size, a=150), key(t + .09, 'out', sy=1.05), key(t + .24),
                             key(t + .42, 'in', sy=1.1, y=-26 * size, a=0)], (x, y), turn, size)
    scene.scatter('spark', hue, t + .08, 8, x, y, 20, 105 * size, .4, 1.1, fall=30)


@effect('skill_A9_2', sound='shadow')
def shadow_claws(figure):
    with figure.scene('claws', 2.1) as s:
        s.pop('gloom', SHADOW, 0, 1.9, 0, 10, 13, .6, .15, 1.1, alpha=210)
        for t, x, turn in ((.1, -170, 14), (.2, 170, -14), (.3, 0, 0)):
            tear(s, SHADOW, t - .08, x, 10, 1.75, turn)
            s.strike(SHADOW, t, x, 10, 1.6)
        over_team(s, lambda x, y, t: tear(s, BLOOD, t, x, y, .85, 20), .5, .08)
        s.put('claws', SHADOW, [key(1.05, sy=.1, y=180, a=150), key(1.18, 'out'), key(1.5), key(1.9, 'in', y=-40, a=0)],
              (0, 10), 0, 2.6)
        s.hit(.1, .2, .3)


@effect('skill_B7_2', sound='claws')
def red_claws(figure):
    with figure.scene('one', .7) as s:
        tear(s, BLOOD, .05, size=.95)
        s.strike(BLOOD, .14, size=1)
        s.hit(.14)
    with figure.scene('column', .9) as s:
        for index, y in enumerate((100, -100)):
            tear(s, BLOOD, .05 + .1 * index, 0, y, 1.1)
            s.strike(BLOOD, .14 + .1 * index, 0, y, 1)
        s.hit(.2)


@effect('skill_B7_3', sound='claws')
def crossed_claws(figure):
    with figure.scene('crossed', .8) as s:
        tear(s, BLOOD, .03, 0, 0, .9, 12)
        tear(s, BLOOD, .15, 0, 0, .9, -60)
        s.strike(BLOOD, .22, size=1.1)
        s.hit(.22)


@effect('skill_B15_2', sound='poison')
def poison_bubbles(figure):
    with figure.scene('poison', .95) as s:
        s.pop('gloom', POISON, 0, .85, 0, -20, 4, .4, .3, 1.1, alpha=190)
        s.rise('bubble', POISON, 0, 13, 0, -66, 72, 150, .7, .8, 14, .25)
        s.smoke(POISON, .1, 5, 0, -40, 62, .7, .5, 50)


@effect('skill_B18_3', sound='stone')
def stone_splinters(figure):
    with figure.scene('stone', .75) as s:
        s.strike(EARTH, 0, size=.9, star='hit')
        s.scatter('rock', EARTH, .02, 12, near=16, far=120, life=.6, size=.62, spin=420, fall=80, along=False)
        s.smoke(EARTH, .04, 5, 0, -20, 70, .6, .55)


@effect('skill_B29')
def smoke_bomb(figure):
    with figure.scene('flying', .7, True) as s:
        s.stream('puff', SMOKE, 10,
                 lambda part, index: dict(x=-8 - 130 * part, y=math.sin(index * 2.3) * 26 * part, r=120 * part,
                                          s=.4 + .7 * part, a=235 * bump(part, .1, .6)), 6, size=.62)
        s.cycle('rock', SMOKE, lambda part: dict(r=360 * part), size=.8)
        s.cycle('flare', FIRE, lambda part: dict(s=.8 + .3 * math.sin(part * 25), r=90 * part), at=(14, 18), size=.36,
                steps=12)


@effect('skill_B32', sound='shadow')
def magic_seal(figure):
    with figure.scene('seal', .95) as s:
        s.seal(SHADOW, 0, .9, 0, 0, .78, 140)
        s.rise('twinkle', SHADOW, .15, 9, 0, -50, 66, 130, .5, 1.3, 8, .2)
        s.strike(SHADOW, .3, size=.9)


@effect('skill_B35', sound='shadow')
def black_hole(figure):
    with figure.scene('one', 1) as s:
        s.put('hole', SHADOW, [key(0, s=.1), key(.2, 'out', s=1, r=90), key(.62, s=1.08, r=260),
                               key(.8, 'in', s=.05, r=400, a=0)], size=.95)
        s.put('vortex', SHADOW, [key(0, s=.2, a=0), key(.2, 'out', s=1, r=-120), key(.62, s=1, r=-540),
                                 key(.8, 'in', s=.1, r=-800, a=0)], size=.95)
        for index in range(12):
            angle = 30 * index
            x, y = math.cos(math.radians(angle)) * 130, math.sin(math.radians(angle)) * 130
            t = .1 + .035 * (index % 6)
            s.put('spark', SHADOW, [key(t, a=0), key(t + .1), key(t + .35, 'in', x=-x, y=-y, s=.3)], (x, y),
                  180 - angle, 1.2)
        s.strike(SHADOW, .8, size=1.3)
        s.hit(.3)
    with figure.scene('all', 1.8) as s:
        s.put('gloom', SHADOW, [key(0, s=.2), key(.35, 'out', s=1), key(1.3, s=1), key(1.6, a=0)], (0, 10), 0, 15)
        s.put('hole', SHADOW, [key(0, s=.1), key(.35, 'out', s=1, r=90), key(1.2, s=1.15, r=400),
                               key(1.4, 'in', s=.05, r=600)], (0, 10), 0, 2.1)
        s.put('vortex', SHADOW, [key(0, s=.2, a=0), key(.35, 'out', s=1, r=-160), key(1.2, s=1.1, r=-900),
                                 key(1.4, 'in', s=.1, r=-1200, a=0)], (0, 10), 0, 2.6)
        for index in range(26):
            angle, far, t = index * 47, s.chance.uniform(240, 330), .15 + .035 * index
            x, y = math.cos(math.radians(angle)) * far, math.sin(math.radians(angle)) * far * .8
            s.put(('spark', 'rock')[index % 2], (SHADOW, EARTH)[index % 2],
                  [key(t, a=0), key(t + .1), key(t + .42, 'in', x=-x, y=-y, s=.2, r=200)], (x, y + 10), 180 - angle,
                  (1.6, .6)[index % 2])
        s.strike(SHADOW, 1.4, 0, 10, 3.2)
        s.hit(.6)


@effect('skill_A10_1', sound='light')
def spell_circle(figure):
    with figure.scene('prelude', 1.3) as s:
        s.seal(GOLD, 0, 1.25, 0, 0, 1.9, 180)
        s.seal(THUNDER, .15, 1, 0, 0, 1.15, -240)
        s.pop('rays', GOLD, .3, .9, 0, 0, 3.2, .3, .4, 1.2, 0, 60)
        s.rise('twinkle', GOLD, .1, 18, 0, -190, 220, 400, .9, 1.6, 18, .25)
        s.strike(GOLD, .95, 0, 0, 2.4)


@effect('skill_A10_3', sound='light')
def spell_falls(figure):
    with figure.scene('all', 1.8) as s:
        s.seal(GOLD, 0, 1.7, 0, 10, 2.3, 200)
        over_team(s, lambda x, y, t: (s.seal(THUNDER, t - .25, .8, x, y, .62, 160),
                                      s.pillar(GOLD, t, .6, x, y - 80, 1.1), s.strike(GOLD, t + .05, x, y, 1)), .3,
                  .06)
        s.hit(.4)
    with figure.scene('unused', .4) as s:
        s.strike(GOLD, 0)
    with figure.scene('flying', .6, True) as s:
        s.cycle('seal', GOLD, lambda part: dict(r=360 * part), size=.42)
        missile(s, GOLD, 'flare', 'twinkle', .8, 90, 1.4, 9, 3)


# Healing

def healing_mist(scene, count=10):
    scene.cycle('glow', LEAF, lambda part: dict(s=1 + .12 * math.sin(part * 6.283), a=150), size=5)
    scene.stream('plus', LEAF, count,
                 lambda part, index: dict(x=-66 + 132 * ((index * .618) % 1) + 8 * math.sin(part * 6 + index),
                                          y=-70 + 150 * part, s=.7 + .4 * part, a=250 * bump(part)), 6, size=.62)


@effect('skill_B14_2', sound='healing')
def healing_mist_once(figure):
    with figure.scene('unused', .8) as s:
        s.strike(LEAF, 0)
    with figure.scene('mist', 1.1, True) as s:
        healing_mist(s)


@effect('skill_B14_3', sound='healing')
def healing_light(figure):
    with figure.scene('light', 1.1, True) as s:
        s.seal(LEAF, 0, 1, 0, -72, .8, 90, .34)
        s.pillar(LEAF, .05, .9, 0, -80, .9)
        s.rise('plus', LEAF, .1, 9, 0, -60, 72, 170, .7, .7, 10, .2)
        s.rise('leaf', LEAF, .1, 7, 0, -60, 72, 160, .7, .7, 20, .2, 200)
        s.hit(.4)


@effect('buff_heal', 'buff', sound='healing')
def healed(figure):
    with figure.scene('heal', 1) as s:
        s.flash(LEAF, 0, 0, -10, 5, .7)
        s.rise('plus', LEAF, 0, 9, 0, -66, 72, 170, .75, .78, 10, .22)


# What stays on a card

@effect('skill_B10_3', 'buff')
def crackling(figure):
    with figure.scene('lasting', 1.2, True) as s:
        for index in range(7):
            angle, t = 360 * index / 7 + 20, index * .16
            x, y = 78 * math.cos(math.radians(angle)), 92 * math.sin(math.radians(angle))
            s.put(f'bolt{index % 3 + 1}', THUNDER,
                  [key(t), key(t + .06), key(t + .09, a=90), key(t + .12, a=255), key(t + .2, a=0)], (x, y), 90 - angle,
                  .34)
            s.pop('glow', THUNDER, t, .22, x, y, 1.6)


@effect('skill_B11_4', 'buff')
def dizzy(figure):
    with figure.scene('unused', 1) as s:
        s.strike(GOLD, 0, 0, 90, .6)
    with figure.scene('lasting', 1.6, True) as s:
        for index in range(5):
            def circle(part, index=index):
                angle = 2 * math.pi * (part + index / 5)
                near = (1 - math.sin(angle)) / 2
                return dict(x=66 * math.cos(angle), y=18 * math.sin(angle), s=.65 + .4 * near, a=150 + 105 * near,
                            r=20 * math.sin(angle * 2))
            s.cycle('star', GOLD, circle, at=(0, 104), size=.58, steps=16)


@effect('skill_B14_2', 'buff')
def mending(figure):
    with figure.scene('lasting', 1.6, True) as s:
        healing_mist(s, 7)


@effect('skill_B16_2', 'buff')
def moonlit(figure):
    with figure.scene('lasting', 4, True) as s:
        s.cycle('glow', MOON, lambda part: dict(s=1 + .08 * math.sin(part * 12.57), a=170), size=6)
        s.cycle('moon', MOON, lambda part: dict(r=360 * part, a=110), size=.95)
        for index in range(4):
            s.cycle('twinkle', MOON, lambda part, index=index: dict(a=255 * abs(math.sin(part * 6.283 + index))),
                    at=((-70, 66, 74, -60)[index], (60, 74, -50, -70)[index]), size=1.5, steps=16)


@effect('skill_B17_3', 'buff')
def burning(figure):
    with figure.scene('lasting', .9, True) as s:
        for index in range(7):
            s.cycle(f'flame{index % 3 + 1}', FIRE, lambda part, index=index: dict(sy=.9
                    + .25 * math.sin(part * 12.57 + index * 1.9), sx=1 - .1 * math.sin(part * 12.57 + index),
                    r=5 * math.sin(part * 6.283 + index)), at=(-78 + 26 * index, -88 + 6 * (index % 2)),
                    size=.5 + .12 * ((index * 2) % 3), steps=12)
        s.stream('spark', FIRE, 6,
                 lambda part, index: dict(x=-70 + 140 * ((index * .618) % 1), y=-60 + 130 * part, a=240 * bump(part)),
                 5, rot=-90, size=.6)


@effect('skill_B45', 'buff')
def petrified(figure):
    with figure.scene('lasting', 2.4, True) as s:
        s.cycle('shell', EARTH, lambda part: dict(s=1 + .012 * math.sin(part * 6.283)), size=.92)
        s.stream('rock', EARTH, 4,
                 lambda part, index: dict(x=(-84, 86, -60, 70)[index], y=-30 - 60 * part * part, r=200 * part,
                                          a=255 * bump(part, .1, .3)), 6, size=.28)


@effect('skill_B5_3', 'buff')
def shadowed(figure):
    with figure.scene('lasting', 1.8, True) as s:
        s.cycle('gloom', SHADOW, lambda part: dict(s=1 + .06 * math.sin(part * 6.283), a=150), size=4.6)
        s.stream('puff', SHADOW, 9,
                 lambda part, index: dict(x=-76 + 152 * ((index * .618) % 1), y=-88 + 150 * part, r=90 * part,
                                          s=.6 + .6 * part, a=215 * bump(part, .25, .45)), 6, size=.55)


@effect('skill_B6_4', 'buff')
def shielded(figure):
    with figure.scene('lasting', 2, True) as s:
        s.cycle('shield', GOLD,
                lambda part: dict(s=1 + .025 * math.sin(part * 6.283), a=205 + 40 * math.sin(part * 6.283)), size=.9)
        s.put('streak', LIGHT, [key(0, x=-60, y=60, a=0), key(.3, x=-30, y=30, a=220), key(.7, x=50, y=-50, a=220),
                                key(.95, x=70, y=-70, a=0), key(2, a=0)], (0, 0), -45, .5)


@effect('skill_B8_3', 'buff')
def deafened(figure):
    with figure.scene('lasting', 1.4, True) as s:
        s.stream('ring', GOLD, 4, lambda part, index: dict(s=.35 + .85 * part, a=220 * bump(part, .15, .6)), 6,
                 size=1.3)
        s.stream('note', GOLD, 4,
                 lambda part, index: dict(x=(-62, 58, -34, 70)[index] + 8 * math.sin(part * 9), y=-30 + 110 * part,
                                          r=14 * math.sin(part * 9), a=250 * bump(part)), 8, size=.6)


# Sounds alone

@effect('Skill_Sound')
def swings(figure):
    """Draws nothing: the sounds of swings, from light to magic."""
    for name in ('light', 'medium', 'heavy', 'thrust', 'magic'):
        with figure.scene(name, .4) as s:
            s.sound(.02, f'sound/effect/swing_{name}.mp3')
