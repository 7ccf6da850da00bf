"""People: who they are, the parts they are made of, how the parts hang together and turn in a pose.

    who = person(13102, 'S', trade='musician', ...)    a person from the choices of the cast
    draw_part(c, who, 'arm_near')                      one part, in the coordinates of the figure
    joints(who, 'strike')                              where every part is pinned and how far it turns
    draw_figure(c, who, 'strike')                      the whole figure
    draw_head(c, who, 96), draw_half(c, who, 460)      the face that fills a square, the figure from the waist up
"""
from __future__ import annotations

import math

import cairo

from draw.figures_clothes import draw_outfit
from draw.figures_face import head
from draw.figures_forms import (GOLD, QUALITY, RANK, Chance, Look, Part, halo, oval, rgb, round_box, set_outline, shade,
                                star, tint)
from draw.figures_hair import BACK, COLORS, FRONT
from draw.figures_hats import COVER, HATS, back_of_hat
from draw.figures_limbs import CLOAKS, LEGS, SHOULDERS, Arm, Leg, arm_points
from draw.figures_things import HOLD, THINGS, grip

HEAD = (1, -191)  # the middle of the head
PALETTES = {name: tuple(rgb(color) for color in colors.split()) for name, colors in {  # main, inner, accent
    'red': '#d1493a #f4e7cc #34509a', 'jade': '#3fa37c #f4e7cc #e08a2e', 'blue': '#3c62b4 #f4e7cc #d8452e',
    'violet': '#7059b8 #e4dbf4 #f0b846', 'ochre': '#dd9d3e #f7ead0 #8e3b34', 'white': '#f3ecdf #9fb2d2 #d8452e',
    'wine': '#9c3650 #f6dccb #e2a83e', 'teal': '#2f909a #f4e7cc #ec7a56', 'slate': '#5c6c92 #ecdcb8 #e08a2e',
    'dusk': '#4d4278 #d9cfe8 #e5683e', 'sand': '#d9c298 #7c5343 #3fa37c', 'rose': '#dc7f86 #fbeee2 #5a4a9c'}.items()}
OUTFIT_OF = {'lamps': 'apron', 'cook': 'cook', 'smuggler': 'coat', 'monk': 'monk', 'musician': 'robe',
             'tinker': 'overalls', 'guard': 'armour', 'sailor': 'sailor', 'diver': 'diver', 'books': 'gown',
             'stars': 'stars', 'dancer': 'dancer', 'courier': 'tunic', 'healer': 'tunic', 'fisher': 'tunic',
             'tailor': 'robe', 'scribe': 'gown'}
BREADTH = {'slim': .92, 'normal': 1.0, 'broad': 1.14, 'stout': 1.3}
HAIRDOS = {  # in front, behind
    'sweep': ('sweep', 'long'), 'bob': ('blunt', 'bob'), 'pony': ('sweep', 'pony'), 'twin': ('fringe',
            'twin'), 'buns': ('fringe', 'buns'),
    'topknot': ('slick', 'topknot'), 'braid': ('veil', 'braid'), 'braids': ('child', 'braids'), 'loops': ('wisps',
            'loops'),
    'wave': ('curtain', 'wave'), 'tousled': ('tousled', 'short'), 'swept': ('swept', 'short'), 'tail': ('tousled',
            'tie'), 'crop': ('crop', None),
    'curls': ('curls', 'cloud'), 'shaven': (None, None), 'halfup': ('curtain', 'halfup'), 'hime': ('blunt', 'straight')}

PARTS = (  # name, what it hangs on, where it is pinned; drawn in this order
    ('halo', 'root', (0, -130)),
    ('cloak', 'body', (0, -142)),
    ('hair_back', 'head', (-1, -146)),
    ('held_far', 'arm_far', 'hand'),
    ('arm_far', 'body', SHOULDERS[1]),
    ('leg_far', 'root', (11, -86)),
    ('leg_near', 'root', (-9, -86)),
    ('body', 'root', (1, -88)),
    ('head', 'body', (-1, -146)),
    ('hair_front', 'head', (-1, -146)),
    ('held_near', 'arm_near', 'hand'),
    ('arm_near', 'body', SHOULDERS[-1]),
    ('charms', 'root', (0, -130)))
POSES = {  # turns in degrees, clockwise; lead, off: where the arm with the tool and the other one point (0 down, 90
    # ahead); tip: where a tool that is swung points (0 up, 90 ahead); lie: how far the whole figure is turned
    'stand': {},
    'strike': dict(mood='shout', body=13, head=-8, leg_near=24, leg_far=-26, lead=68, off=-44, tip=76, cloak=12,
                   hair_back=9, dx=8, dy=3),
    'hurt': dict(mood='hurt', body=-13, head=-9, leg_near=5, leg_far=-18, lead=-34, off=46, cloak=-9, hair_back=-8,
                 dx=-6),
    'fallen': dict(mood='out', head=5, leg_near=5, leg_far=-12, lead=-28, off=40, lie=-79, hair_back=14)}
SWUNG = ('spear', 'trident', 'oar', 'staff', 'brush', 'hammer', 'wrench', 'sword', 'ladle', 'scissors', 'telescope',
         'flute', 'fan', 'wok')


def person(seed, quality, **looks):
    """A person from the choices of the cast; the seed settles what is left open: idle arms, the tilt of the head."""
    who = {**looks, 'seed': seed, 'quality': quality, 'rank': RANK[quality]}
    outfit = OUTFIT_OF[who['trade']]
    who['outfit'] = 'robe' if outfit == 'dancer' and who['sex'] == 'm' else outfit
    who['colors'] = PALETTES[who['palette']]
    who['breadth'] = BREADTH[who['build']]
    who['scale'] = {'child': .84, 'old': .95}.get(who['age'], 1)
    who['held'] = {-1: who['near'], 1: None if who['near'] == 'lute' else who['far']}
    who['arm'] = {side: HOLD[thing][0] if thing else 'hip' if Chance(seed, f'arm{side}').random() < .4 else 'rest'
                  for side, thing in who['held'].items()}
    who['tilt'] = Chance(seed, 'tilt').choice((-4, -3, 0, 2, 3))
    return who


def look_of(who):
    return Look(who['colors'], who['rank'], who['breadth'], who['skin'])


# Parts

def draw_part(c, who, name, mood='calm'):
    """One part alone, in the coordinates of the figure."""
    part, look = Part(), look_of(who)
    side = -1 if name.endswith('near') else 1
    c.save()
    if name == 'cloak':
        if who['cloak']:
            CLOAKS[who['cloak']](part, look)
    elif name == 'hair_back':
        c.translate(*HEAD)
        back_of_hat(part, who['gear'], look)
        hair_behind(part, who, look)
    elif name == 'hair_front':
        c.translate(*HEAD)
        part = hair_in_front(who, look)
    elif name == 'head':
        c.translate(*HEAD)
        head(part, who, mood, hair_in_front(who, look))
    elif name == 'body':
        draw_outfit(part, who, look)
    elif name.startswith('arm'):
        Arm(part, who, look, side).draw()
    elif name.startswith('leg'):
        Leg(part, who, look, side).draw()
    elif name.startswith('held') and who['held'][side]:
        thing = who['held'][side]
        _, elbow, hand = arm_points(who, side)
        c.translate(hand[0] + (hand[0] - elbow[0]) / 21 * 2, hand[1] + (hand[1] - elbow[1]) / 21 * 2)
        c.rotate(math.radians(grip(thing, side)))
        THINGS[thing](part, look)
    part.draw(c)
    c.restore()


def hair_behind(part, who, look):
    _, style = HAIRDOS[who['hair']]
    if who['gear'] in COVER and style in ('topknot', 'buns', 'loops', 'halfup'):
        style = 'short' if who['sex'] == 'm' else 'bob'
    if style and who['gear'] != 'hood':
        color = COLORS[who['haircol']]
        BACK[style](part, color, shade(color, .55), look.accent)


def hair_in_front(who, look):
    """Fringe and hat; they throw their shade on the brow."""
    part = Part()
    style, _ = HAIRDOS[who['hair']]
    if who['gear'] in COVER:  # tufts don't go under a hat
        style = {'tousled': 'fringe', 'curls': 'crop', 'swept': 'crop'}.get(style, style)
    if style:
        FRONT[style](part, COLORS[who['haircol']])
    if who['gear']:
        HATS[who['gear']](part, look)
    return part


# What floats about the better ranks

def star_ring(c):
    """The ring of stars of the highest rank."""
    c.translate(0, -176)
    for radius, width, alpha in ((88, 2.2, .9), (80, 1, .7)):
        c.new_path()
        c.arc(0, 0, radius, 0, math.tau)
        c.set_source_rgba(*GOLD, alpha)
        c.set_line_width(width)
        c.stroke()
    for index in range(16):
        angle = index * math.tau / 16
        x, y = math.sin(angle) * 88, -math.cos(angle) * 88
        if index % 2:
            oval(x, y, 2.6)(c)
            c.set_source_rgb(*tint(GOLD, .6))
            c.fill()
        else:
            star(c, x, y, 9 if index % 4 == 0 else 6.5, tint(GOLD, .6))


def charm_places(who):
    """Where star lamps hang (x, y) and sparks twinkle (x, y, size) round a figure."""
    rank, chance = who['rank'], Chance(who['seed'], 'charms')
    pole = who['near'] in HOLD and HOLD[who['near']][0] == 'pole'
    high, low = chance.uniform(-128, -84), chance.uniform(-62, -30)
    if chance.random() >= .5:
        high, low = low, high
    lamps = [(87, high), (-88, chance.uniform(-52, -30)) if pole else (-87, low), (80, -222)][:(0, 0, 1, 2, 3)[rank]]
    if who['seed'] % 2 and not pole and who['hair'] not in ('pony', 'twin'):
        lamps = [(-x, y) for x, y in lamps]
    lamps = [(x + chance.uniform(-3, 3), min(y, -66) if who['cloak'] == 'ribbon' else y) for x, y in lamps]
    sparks = []
    for index in range((0, 3, 4, 6, 9)[rank]):
        y = chance.uniform(-228, -12)
        side = 1 if index % 2 else -1
        sparks.append((side * chance.uniform(62 if y < -130 else 44, 88), y, chance.uniform(2.6, 5.6)))
    return lamps, sparks


def star_lamp(c, who, x, y):
    """A bead of light in a metal loop."""
    color, part = QUALITY[who['quality']], Part()
    part.on(lambda k: halo(k, x, y, 26, color, .75))
    part.form([(x, y - 13, 0), (x + 7.5, y, 0), (x, y + 13, 0), (x - 7.5, y, 0)], tint(color, .45), (2.4, 1.5),
              (1.4, 1.4), ink=.8, shade_color=color, deco=lambda k: star(k, x - 1, y - 2, 6, (1, 1, 1)))
    part.form(oval(x, y - 15.5, 2.6), GOLD, (.8, .8), None, ink=.7)
    part.form(oval(x, y + 15, 2), GOLD, (.8, .8), None, ink=.7)
    part.draw(c)


# Poses

def joints(who, pose='stand'):
    """Where every part is pinned and how far it turns: this is all that has to be interpolated."""
    wears_robe = LEGS[who['outfit']] in ('cloth', 'slip')
    turns_of = POSES[pose]
    if pose == 'stand':
        turns_of = dict(head=who['tilt'], **({} if wears_robe else dict(leg_near=3.5, leg_far=-3.5)))
    pivots = {name: pivot for name, _, pivot in PARTS}
    turns = {name: turns_of.get(name, 0) for name in pivots}
    near, far = who['near'], who['far']
    leading = 'far' if far and (not near or far in SWUNG and near not in SWUNG) else 'near'
    if wears_robe:  # it keeps the legs under it
        for name in ('leg_near', 'leg_far'):
            turns[name] = turns[name] * .35 + turns['body'] * .8
    for side, name in ((-1, 'near'), (1, 'far')):
        shoulder, _, hand = arm_points(who, side)
        pivots['arm_' + name], pivots['held_' + name] = shoulder, hand
        if 'lead' not in turns_of or near == 'lute' and name == 'near':
            continue
        now = math.degrees(math.atan2(hand[0] - shoulder[0], hand[1] - shoulder[1]))
        turn = turns['arm_' + name] = now - turns_of['lead' if name == leading else 'off'] - turns['body']
        thing = who['held'][side]
        if thing and pose != 'fallen':
            rest = grip(thing, side)
            aim = turns_of['tip'] if thing in SWUNG and name == leading and 'tip' in turns_of else rest * (2
                    if pose == 'hurt' else 1)
            turns['held_' + name] = aim - rest - turn - turns['body']
    return pivots, turns


def draw_figure(c, who, pose='stand', outline=3.0):
    """The whole figure without what floats about it, its feet at 0, 0."""
    set_outline(outline)
    pivots, turns = joints(who, pose)
    parents = {name: parent for name, parent, _ in PARTS}
    turns_of = POSES[pose]

    def hang(name):
        if name != 'root':
            hang(parents[name])
            c.translate(*pivots[name])
            c.rotate(math.radians(turns[name]))
            c.translate(-pivots[name][0], -pivots[name][1])

    c.save()
    c.scale(who['scale'], who['scale'])
    c.translate(turns_of.get('dx', 0), turns_of.get('dy', 0))
    if 'lie' in turns_of:  # on the back, the head to the left
        c.translate(112, -27)
        c.rotate(math.radians(turns_of['lie']))
    for name, _, _ in PARTS:
        c.save()
        hang(name)
        draw_part(c, who, name, turns_of.get('mood', 'calm'))
        c.restore()
    c.restore()


# Heads and half figures

def draw_head(c, who, size=96):
    """The face fills a square."""
    c.save()
    c.scale(size / 96, size / 96)
    round_box(c, 6, 6, 84, 84, 10)
    c.clip()
    c.translate(47.5, 55)
    c.scale(.63, .63)
    c.translate(-HEAD[0] - 1, -HEAD[1] - 1)
    set_outline(3.0)
    for name in ('cloak', 'hair_back', 'arm_far', 'body', 'arm_near', 'head', 'hair_front'):
        draw_part(c, who, name)
    c.restore()


def top_of(who):
    """How high hair and hat reach, in units above the feet."""
    recorded = cairo.RecordingSurface(cairo.CONTENT_COLOR_ALPHA, None)
    c = cairo.Context(recorded)
    for name in ('hair_back', 'hair_front'):
        draw_part(c, who, name)
    return -recorded.ink_extents()[1]


def draw_half(c, who, height=600, mood='calm', grow=1.2, below=88):
    """From the waist up; 0, 0 is the middle of the lower edge.

    The body grows against the head, so that the child's figure turns into a portrait; `below` is how much of it shows
    under the neck."""
    set_outline(1.25)
    size = height / (min(290, max(250, top_of(who))) - 146 + below * grow)
    c.save()
    c.scale(size, size)
    c.translate(0, 146 - below * grow)
    c.push_group()
    for name, _, _ in PARTS:
        c.save()
        if name not in ('head', 'hair_front', 'hair_back'):
            c.translate(-1, -146)
            c.scale(grow, grow)
            c.translate(1, 146)
        draw_part(c, who, name, mood)
        c.restore()
    c.set_operator(cairo.OPERATOR_ATOP)  # a lamp from above left, the night or the lamp in the hand from below right
    night = (rgb('#ffb347'), .20) if who['far'] in ('lantern', 'polelamp') else (rgb('#4a1c70'), .26)
    for x0, y0, x1, y1, (color, alpha) in ((-90, -250, 20, -150, (rgb('#ffdc96'), .08)), (100, -70, 0, -170, night)):
        light = cairo.LinearGradient(x0, y0, x1, y1)
        light.add_color_stop_rgba(0, *color, alpha)
        light.add_color_stop_rgba(1, *color, 0)
        c.set_source(light)
        c.paint()
    c.set_operator(cairo.OPERATOR_OVER)
    c.pop_group_to_source()
    c.paint()
    c.restore()
