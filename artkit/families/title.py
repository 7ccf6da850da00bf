"""The title: the harbour under the river of stars with the people of the quay, the lettering, cherry branches."""
from __future__ import annotations

import json
import math
from random import Random

import cairo

from draw import base, places_views
from draw.base import TURN, fill, linear
from draw.forms import taper
from draw.lettering import logo
from draw.sparks import LIGHT, MOON
from jpeg import save_jpeg
from rig import Armature, key
from scenes import Effect
from unit import Unit, picture, save_png

HEIGHT = 1300  # of the background; the window shows its upper part
FIRST_ROW = 155  # of the harbour that a window shows
QUAY = 695 + 52  # how far below the upper edge the people stand
PEOPLE = (('cook', 'cards/body_s_13100', -182, 4, .9), ('diver', 'cards/body_s_13104', 184, 4, .92),
          ('guide', 'cards/body_s_13102', 0, -20, 1.12))


def units():
    return [Unit(f'title/{make.__name__}', make) for make in (background, lettering, branches)]


def background(out):
    """Hangs from the middle of the upper edge. Movement 1 comes down from the stars to the quay."""
    view = places_views.harbour(850, ((236, 690, .34, 1, '#c9583c'), (412, 684, .28, -1, '#d9a24a')))
    surface = picture(640, HEIGHT)
    c = cairo.Context(surface)
    base.paint(c, '#0b0c2c')
    c.paint()
    c.set_source_surface(view, 0, 0)
    c.paint()
    c.rectangle(0, 790, 640, HEIGHT)
    c.set_source(linear(0, 790, 0, 1190, (0, '#0b0c2c', 0), (.5, '#0b0c2c', .55), (1, '#0b0c2c', 1)))
    c.fill()
    scene = Armature('fengmian-beijing', 1024)
    scene.picture('view.png', surface, (320, HEIGHT - FIRST_ROW))
    scene.bone('scene')
    scene.bone('view', 'view.png', parent='scene')
    for name, body, x, y, size in PEOPLE:
        scene.bone(name, body, at=(x, y - QUAY), parent='scene', scale=size)
    scene.movement('unused', 1, True, {})
    tracks = {'scene': [key(0, s=1.5, y=FIRST_ROW * 1.5, a=0), key(.6, s=1.47, y=FIRST_ROW * 1.45), key(2.6, 'soft'),
                        key(4.2)], 'view': [key(0, c=[40, 40, 70]), key(.7, 'soft')]}
    for index, (name, *_) in enumerate(PEOPLE):
        t = 1.7 + .2 * index
        tracks[name] = [key(0, d=-1), key(t, d=0, y=-60, s=.4), key(t + .22, 'out', y=26, sx=.96, sy=1.05),
                        key(t + .4, 'in', sx=1.05, sy=.94), key(t + .5, 'soft'), key(4.2)]
    scene.movement('arrive', 4.2, False, tracks, ((1.2, 'over'), (2.6, 'showlogin')))
    scene.write(out, 'fengmian')
    # a view without clear parts: kept as a photograph, under the name that the client asks for
    texture, sheet = out / 'fengmian/fengmian-beijing0.png', out / 'fengmian/fengmian-beijing0.plist'
    save_jpeg(cairo.ImageSurface.create_from_png(str(texture)), texture.with_suffix('.jpg'))
    texture.unlink()
    frames = json.loads(sheet.read_text(encoding='utf-8'))
    frames['texture'] = texture.with_suffix('.jpg').name
    sheet.write_text(json.dumps(frames) + '\n', encoding='utf-8')


def lettering(out):
    figure = Effect('fengmian_logo')
    surface = picture(640, 300)
    logo(cairo.Context(surface), 320, 142, .98)
    figure.picture('logo.png', surface, (320, 158))
    figure.bone('logo', 'logo.png')
    seconds = 40
    with figure.scene('sweep', seconds) as s:
        s.tracks['logo'] = [key(0, s=2.4, a=0), key(.28, 'in', s=.95, a=255), key(.4, 'soft', s=1.02), key(.5, 'soft'),
                            key(seconds)]
        s.flash(MOON, .24, 0, 0, 16, .7)
        s.put('streak', LIGHT, [key(.2, x=-420, sx=.5), key(.62, 'out', x=380, sx=1.8), key(.8, x=460, a=0)], (0, -64),
              -3, 1.6)
        s.scatter('twinkle', LIGHT, .28, 24, 0, 0, 120, 330, 1, 2, along=False)
        for index in range(26):
            x, y = ((-250, 78), (256, 74), (-120, 60), (134, -62), (6, 60), (-200, -30), (190, 30))[index % 7]
            s.pop('flare', LIGHT, 1 + 1.45 * index, .7, x, y, .8, .1, .4, .3, 0, 90)
    figure.write(out, 'fengmian')


def blossom(c, x, y, size, turn, chance):
    c.save()
    c.translate(x, y)
    c.rotate(turn)
    c.scale(size, size * chance.uniform(.78, 1))
    for index in range(5):
        c.save()
        c.rotate(index * TURN / 5)
        base.body(c, 'M 0 2 C -13 -4 -11 -19 -3 -20 L 0 -17 L 3 -20 C 11 -19 13 -4 0 2 Z',
                  '#ffd3de' if chance.random() < .7 else '#ffb3c6', 2.2, .6, .2)
        c.restore()
    for index in range(5):
        angle = (index + .5) * TURN / 5
        c.move_to(0, 0)
        c.line_to(7 * math.cos(angle), 7 * math.sin(angle))
    base.outlined(c, '#d8527a', 1.4)
    fill(c, 'O 0 0 3.4', '#f5c451')
    c.restore()


def branches(out):
    """Cherry branches that grow in from the lower corners."""
    for name, flip in (('yinghua1', False), ('yinghua2', True)):
        surface = picture(420, 480)
        c = cairo.Context(surface)
        if flip:
            c.translate(420, 0)
            c.scale(-1, 1)
        chance = Random(name)
        limbs = (((-14, 484), (70, 430), (70, 320), (124, 264), 30, 20, 15),
                 ((124, 266), (160, 222), (206, 190), (218, 112), 15, 10, 2),
                 ((74, 380), (140, 336), (200, 344), (264, 300), 15, 11, 7),
                 ((262, 301), (300, 280), (330, 268), (384, 276), 7, 5, 1.5),
                 ((116, 274), (104, 200), (58, 160), (68, 84), 13, 8, 2),
                 ((186, 336), (240, 356), (284, 372), (322, 418), 9, 6, 1.5))
        for color, extra, thin, shift in ((base.INK, 6, 1, 0), ('#6a4038', 0, 1, 0), ('#9a6a54', 0, .34, -2)):
            for *points, start, middle, end in limbs:
                taper(c, [(x + shift, y + shift) for x, y in points], start * thin + extra, middle * thin + extra,
                      end * thin + extra, color)
        spots = []
        for x0, y0, x1, y1, x2, y2, count in ((90, 330, 150, 230, 216, 120, 15), (140, 344, 262, 300, 372, 276, 15),
                                              (108, 240, 66, 160, 66, 90, 9), (210, 350, 270, 366, 316, 410, 6)):
            for index in range(count):
                t = (index + chance.random()) / count
                x = (1 - t) ** 2 * x0 + 2 * t * (1 - t) * x1 + t * t * x2
                y = (1 - t) ** 2 * y0 + 2 * t * (1 - t) * y1 + t * t * y2
                spots.append((x + chance.uniform(-30, 30), y + chance.uniform(-28, 24), chance.uniform(.75, 1.35)))
        for x, y, size in spots[::4]:
            c.save()
            c.translate(x + 16, y + 14)
            c.rotate(chance.uniform(0, TURN))
            base.body(c, 'M 0 0 C 6 -12 22 -12 30 0 C 22 10 6 10 0 0 Z', '#8fc06a', 2.2)
            c.restore()
        for x, y, size in spots:
            blossom(c, x, y, size, chance.uniform(0, TURN), chance)
        save_png(surface, out / f'fengmian/{name}.png')
