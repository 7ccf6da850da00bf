"""The face, in head coordinates: 0, 0 is the middle of the head.

All features stand 7 units to the right of the middle; that alone turns the head. The eyes sit below the middle.
"""
import math

from draw.figures_forms import (GOLD, INK, RED, SKIN, blend, fill, fill_box, gradient_down, halo, line, oval, path, rgb,
                                round_box, shade, taper, tint)
from draw.figures_hair import COLORS as HAIR
from draw.figures_hair import lock, locks

FACE = [(-2, -46), (-32, -36), (-44, -8), (-42, 15), (-29, 34), (-8, 46), (8, 49.5), (21, 45), (36, 31), (43.5, 13),
        (44, -8), (33, -36)]
JAW = [(-2, -46), (-32, -36), (-44, -8), (-43, 17), (-34, 36), (-13, 48), (8, 51), (25, 47), (39, 33), (44.5, 14),
       (44, -8), (33, -36)]
ROUND_FACE = [(-2, -46), (-32, -36), (-44.5, -8), (-46, 16), (-38, 37), (-15, 50), (8, 52.5), (27, 49), (43, 34),
              (47.5, 14), (44.5, -8), (33, -36)]


def eye(c, x, y, width, height, outward, iris, kind='round', lashes=1, mood='calm'):
    """outward is -1 where the outer corner is on the left.

    Layers: white, iris, pupil, pooled light, shade of the lid, lights, lids."""
    if kind == 'closed' and mood == 'calm':
        mood = 'glad'
    if kind == 'closed':
        kind = 'soft'
    c.save()
    c.translate(x, y)
    side = outward
    if mood == 'hurt':
        for wing in (-1, 1):
            taper(c, ((width * .42 * side, wing * width * .3), (width * .1 * side, wing * width * .1),
                      (-width * .42 * side, wing * .6)), 1.5, 3.6, 1.6, INK)
        c.restore()
        return
    if mood == 'out':
        taper(c, ((-width * .5, 1), (-width * .3, height * .26), (width * .3, height * .26), (width * .5, 1)), 1.4,
              3.4, 1.4, INK)
        for wing in (-.25, .05, .33):
            taper(c, ((width * wing, height * .17), (width * wing * 1.25, height * .26),
                      (width * wing * 1.5, height * .31)), 1.5, 1, .2, INK)
        c.restore()
        return
    if mood == 'glad':
        taper(c, ((-width * .52, height * .14), (-width * .3, -height * .24), (width * .3, -height * .24),
                  (width * .52, height * .14)), 1.6, 4.2, 1.6, INK)
        c.restore()
        return
    tilt = {'keen': -.13, 'soft': .08, 'narrow': -.05}.get(kind, 0)
    c.rotate(-tilt * side * -1)
    lid = {'round': 0, 'soft': 1.5, 'keen': 4, 'sleepy': 7, 'narrow': 7}[kind]
    if mood == 'shout':
        lid = max(lid - 2, 0)
    c.scale(width / 20, height / 26)
    top = -12.5 + lid
    white = [(-9 * side, 4), (-6.5 * side, -6 + lid * .7), (1 * side, top), (8 * side, -8 + lid * .8), (10 * side, 1),
             (7.5 * side, 10), (0, 13), (-6 * side, 11)]
    c.save()
    path(c, white)
    c.set_source_rgb(*rgb('#fffaf4'))
    c.fill_preserve()
    c.clip()
    iris_x = .4 * side
    oval(iris_x, 0, 8.6, 12.4)(c)
    c.set_source(gradient_down(-12, 12, (0, shade(shade(iris))), (.42, iris), (.8, tint(iris, .35)),
                               (1, tint(iris, .6))))
    c.fill()
    oval(iris_x, 0, 8.1, 11.9)(c)
    c.set_source_rgb(*blend(shade(shade(iris)), INK, .4))
    c.set_line_width(1.2)
    c.stroke()
    fill(c, oval(iris_x, -.5, 3.7, 6.2), blend(shade(shade(iris)), INK, .75))
    fill(c, oval(iris_x, 7.6, 5, 2.7), tint(iris, .75), .75)
    fill(c, [(-12, -18), (12, -18), (12, top + 7), (0, top + 4.3), (-12, top + 7)], (.16, .08, .25), .45)
    c.restore()
    fill(c, oval(iris_x - 3.4, -4.8 + lid * .55, 3.4, 4.3 - lid * .12, -.25), (1, 1, 1))
    fill(c, oval(iris_x + 3.7, 5.6, 1.5, 1.9), (1, 1, 1), .9)
    lids = [(-10 * side, 5, 0), (-7.2 * side, -7 + lid * .75), (.5 * side, top - 2.1), (8 * side, -11.2 + lid * .85),
            (12 * side, -4.5 + lid * .4)]
    lids += [(16.5 * side, -7 + lid * .3, 0), (13.2 * side, 1.2)] if lashes else [(13 * side, -1 + lid * .2, 0)]
    lids += [(9.8 * side, 3.4, 0), (8 * side, -6 + lid * .85), (1 * side, top + 1.7), (-5.6 * side, -5 + lid * .75)]
    fill(c, lids, INK)
    taper(c, ((-4 * side, 12.8), (2 * side, 14.8), (8.5 * side, 9.4)), .2, 1.3, .3, INK, .8)
    taper(c, ((-5.5 * side, top - 2), (1 * side, top - 7.3), (8.5 * side, top - 3)), .2, 1.3, .2, rgb('#a5604e'), .8)
    c.restore()


def brow(c, x, y, width, outward, thickness, color, mood, kind):
    """The mood moves the inner end: down for anger, up for pain."""
    inner = {'shout': 5, 'keen': 3, 'hurt': -5, 'out': -2, 'worry': -4}.get(mood,
            {'keen': 2.5, 'soft': -1.5}.get(kind, 0))
    side = outward
    taper(c, ((x - side * width * .5, y + inner), (x - side * width * .1, y - 4 + inner * .3),
              (x + side * width * .55, y + 1 - inner * .25)), thickness * .75, thickness * 1.15, .5,
          INK if thickness > 3.4 else blend(color, INK, .25))


def mouth(c, kind, x, y, skin, shadow):
    red = rgb('#8a2e2e')
    c.save()
    c.translate(x, y)

    def open_mouth(outline, tongue=True, teeth=True):
        path(c, outline)
        c.set_source_rgb(*rgb('#7c2430'))
        c.fill_preserve()
        c.save()
        c.clip()
        if tongue:
            fill(c, oval(.5, 9, 6, 4.5), rgb('#ee7f78'))
        if teeth:
            fill_box(c, -14, -6, 28, 6.2, (1, .98, .94))
        c.restore()
        path(c, outline)
        c.set_source_rgb(*INK)
        c.set_line_width(1.5)
        c.stroke()

    if kind == 'smile':
        taper(c, ((-7, -1), (0, 5), (7, -1.5)), .9, 2.4, .9, red)
    elif kind == 'smirk':
        taper(c, ((-6, 1.5), (2, 3.5), (8, -2.5)), .8, 2.4, 1.2, red)
        taper(c, ((8, -4.5), (9.5, -2.5), (8.5, -.5)), .3, 1.3, .3, shadow)
    elif kind == 'flat':
        taper(c, ((-5, .8), (0, .2), (5.5, .4)), .8, 2.2, .8, red)
    elif kind == 'cat':
        taper(c, ((-8, -2), (-5, 4), (0, 0)), .8, 2, 1, red)
        taper(c, ((0, 0), (5, 4), (8, -2.5)), 1, 2, .8, red)
    elif kind == 'pout':
        taper(c, ((-4, 2.5), (0, -1.5), (4.5, 2)), .8, 2.4, .8, red)
        taper(c, ((-2, 5.6), (0, 6.4), (2.4, 5.4)), .2, 1.2, .2, shadow)
    elif kind == 'open':
        open_mouth([(-7.5, -2.5, 0), (0, -1), (7.5, -3, 0), (5.5, 5), (0, 7.5), (-5.5, 5)])
    elif kind == 'grin':
        open_mouth([(-10, -3, 0), (0, -.5), (10, -3.5, 0), (7, 4.5), (0, 6.5), (-7, 5)], False)
    elif kind == 'shout':
        open_mouth([(-7, -4), (0, -6), (7.5, -4.5), (8, 4), (0, 9.5), (-7, 5)])
    elif kind == 'grit':
        open_mouth([(-8, -1), (0, -4), (8, -1.5), (7.5, 4), (0, 2.5), (-7.5, 4.5)], False, False)
        c.restore()
        return
    elif kind == 'faint':
        taper(c, ((-5, 2), (-2, -1.5), (2, 3.5), (5, 0)), .8, 2, .8, red)
    if kind in ('smile', 'flat'):
        taper(c, ((-2, 6.2), (0, 7.2), (2.6, 6)), .2, 1.2, .2, shadow)
    c.restore()


def mouth_for(mood):
    """The mouth in a beard."""
    return {'shout': 'shout', 'hurt': 'grit', 'out': 'faint', 'glad': 'open'}.get(mood, 'smile')


def head(part, who, mood='calm', fringe=None):
    """The whole face; `fringe` is the hair and hat that shade its brow."""
    skin, shadow = SKIN[who['skin']]
    female = who['sex'] == 'f'
    old = who['age'] == 'old'
    child = who['age'] == 'child'
    hair = HAIR[who['haircol']]
    outline = ROUND_FACE if who.get('build') == 'stout' else FACE if female or child else JAW
    part.form([(-41, 3), (-48, 1), (-51, 10), (-46, 21), (-40, 20)], skin, shade_by=(2, 2), shade_color=shadow)
    if who['hair'] == 'shaven':
        outline = [(1, -59), (-21, -54.5), (-38, -39), (-45, -14)] + outline[3:-2] + [(45, -14), (39, -39),
                (23, -54.5)]

    def fringe_shade(c):
        if not fringe:
            return
        c.push_group()
        c.translate(2.2, 4.6)
        for shape in fringe.outlines():
            fill(c, shape, shadow)
        c.pop_group_to_source()
        c.paint_with_alpha(.85)

    part.form(outline, skin, shade_by=(3.4, 2.6), light_by=None, shade_color=shadow, foot=0, deco=fringe_shade)

    def features(c):
        taper(c, ((-47.5, 6), (-45, 8), (-46, 15)), .3, 1.5, .3, shadow)
        for x, radius in ((-25, 13), (32, 11)):
            halo(c, x, 27, radius, rgb('#f0604a'), .5 if female or child else .26, .6)
        if female or child:
            for x in (-29, -24.5, -20, 29.5, 33.5):
                taper(c, ((x + 1.6, 24.5), (x + .4, 26.5), (x - 1.2, 29)), .3, 1.1, .3, rgb('#e0644f'), .55)
        kind = who['eyes']
        iris = rgb('#' + who['iris'])
        width, height = (21, 28) if female else (18.5, 23)
        if child:
            width, height = 22, 29
        if old:
            width, height = width * .92, height * .86
        y = 10 if female or child else 9
        if old:
            for x, side in ((-13, -1), (27, 1)):
                taper(c, ((x - side * 6, y + 15), (x + side * 3, y + 18), (x + side * 11, y + 13)), .2, 1.5, .2,
                      shadow)
            taper(c, ((-14, 28), (-17, 33), (-14, 39)), .2, 1.6, .2, shadow)
            taper(c, ((28, 27), (31, 32), (27, 38)), .2, 1.6, .2, shadow)
        eye(c, -13, y, width, height, -1, iris, kind, female, 'glad' if mood == 'wink' else mood)
        eye(c, 27, y, width * .87, height, 1, iris, kind, female, 'calm' if mood == 'wink' else mood)
        thickness = 2.6 if female or child else 4.6
        brow_color = shade(hair, .7) if not old else rgb('#f2eee8')
        if old:
            thickness += 1.4
        brow_y = y - height * .5 - 7 + {'narrow': 3, 'sleepy': 3, 'keen': 2}.get(kind, 0)
        brow(c, -15, brow_y, 20, -1, thickness, brow_color, mood, kind)
        brow(c, 28, brow_y, 16, 1, thickness, brow_color, mood, kind)
        taper(c, ((10, 22), (13, 25.5), (8.5, 26.8)), .3, 2 if female else 2.6, .2, shadow)
        mouth_kind = {'shout': 'shout', 'hurt': 'grit', 'out': 'faint', 'glad': 'open', 'wink': 'open'}.get(mood,
                who['mouth'])
        mouth(c, mouth_kind, 8, 36 if female or child else 36.5, skin, shadow)
        if who.get('mark') == 'scar':
            taper(c, ((-27, 15), (-23, 24), (-25, 33)), .5, 2.2, .4, shadow)
            taper(c, ((-28, 25), (-24, 24), (-21, 25)), .3, 1.6, .3, shadow)
        elif who.get('mark') == 'freckles':
            for x, points in ((-30, 22), (-25, 25), (-20, 22), (27, 23), (32, 26), (36, 22)):
                fill(c, oval(x, points, 1.1), shadow, .9)
        elif who.get('mark') == 'flower':
            for angle in (-.7, 0, .7):
                taper(c,
                      ((7, -13), (7 + math.sin(angle) * 4, -18), (7 + math.sin(angle) * 7, -13 - math.cos(angle) * 8)),
                      .5, 3, .3, RED)
        elif who.get('mark') == 'glasses':
            for x, radius in ((-13, 14.5), (27, 12.6)):
                oval(x, y + 1, radius, 13.4)(c)
                c.set_source_rgba(.8, .93, 1, .16)
                c.fill_preserve()
                c.set_source_rgb(*INK)
                c.set_line_width(3.2)
                c.stroke_preserve()
                c.set_source_rgb(*GOLD)
                c.set_line_width(1.5)
                c.stroke()
            for points in ([(1.4, y), (7.6, y - 2), (14.4, y)], [(-27.4, y), (-42, y - 2)]):
                line(c, points, 3.2, INK)
                line(c, points, 1.5, GOLD)
        elif who.get('mark') == 'plaster':
            c.translate(9, 20)
            c.rotate(-.12)
            round_box(c, -8, -3.2, 16, 6.4, 3)
            c.set_source_rgb(*rgb('#f2cf9c'))
            c.fill_preserve()
            c.set_source_rgb(*blend(shadow, INK, .55))
            c.set_line_width(1.2)
            c.stroke()
            fill_box(c, -2.6, -2.4, 5.2, 4.8, rgb('#fff3dc'))
        if mood == 'hurt':
            taper(c, ((-36, -14), (-41, -4), (-36, 0), (-33, -6)), .5, 5, 1, rgb('#9fd4f2'))

    part.on(features)
    beard = who.get('beard')
    beard_color = rgb('#f2eee8') if old else shade(hair, .2)
    if beard == 'full':

        def details(c):
            for x in (-26, -14, -4, 20, 30):
                taper(c, ((x, 32), (x * 1.1, 44), (8 + (x - 8) * .7, 56)), .3, 1.6, .3, shade(beard_color, .8), .8)

        part.form([(-43, 12, 0), (-40, 30), (-28, 50), (-10, 62), (8, 70, 0), (24, 60), (38, 46), (43, 28),
                   (44, 10, 0), (36, 24), (24, 30), (8, 27.5), (-10, 30), (-28, 26)], beard_color, shade_by=(3, 3),
                  thin=.3, deco=details)
        part.on(lambda c: mouth(c, 'smile' if mood == 'calm' else mouth_for(mood), 8, 37, skin, shadow))
        for side in (-1, 1):
            lock(part, 8, 29, 8 + side * 12, 26, 8 + side * 22, 37, 7, beard_color, start=.7, shine=None)
    elif beard == 'long':
        locks(part, beard_color, ((-10, 42, -14, 66, 4, 92, 20), (24, 42, 30, 64, 12, 88, 16),
                                  (6, 43, 6, 70, 8, 102, 18)), start=.6, shine=None)
        for side in (-1, 1):
            lock(part, 8, 30, 8 + side * 14, 26, 8 + side * 24, 48, 7, beard_color, start=.7, shine=None)
    elif beard == 'tash':
        for side in (-1, 1):
            lock(part, 8, 30.5, 8 + side * 12, 27, 8 + side * 20, 35, 7, beard_color, start=.7, shine=None)
    elif beard == 'goat':
        lock(part, 8, 44, 5, 54, 10, 64, 12, beard_color, start=.6, shine=None)

        def lines(c):
            for side in (-1, 1):
                taper(c, ((8 + side * 2, 31), (8 + side * 8, 30), (8 + side * 12, 35)), 1, 2.6, .3,
                      blend(beard_color, INK, .3))

        part.on(lines)
