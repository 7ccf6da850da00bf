"""Clothes: one outfit for each kind of work, in the coordinates of the figure."""
import math

from draw.figures_forms import (BLUE, BRASS, GOLD, INK, JADE, LEATHER, PAPER, RED, STEEL, fill, fill_box, halo, line,
                                oval, registry, rgb, shade, star, taper, tint, waves)

OUTFITS, outfit = registry()


def broad(x, y, build):
    return (x - 1) * build + 1, y


def belly(build):
    return build * 1.14 if build > 1.2 else build


def torso(part, color, build, foot_y=-82, deco=None, waist=19, hips=21):
    part.form([broad(-8, -149, build) + (0,), broad(-20, -142, build), broad(-24.5, -129, build),
               broad(-waist - .5, -106, belly(build)), broad(-hips, foot_y, belly(build)) + (0,), (1, foot_y + 3),
               broad(hips + 1, foot_y, belly(build)) + (0,), broad(waist + 1, -106, belly(build)),
               broad(23.5, -129, build), broad(19, -142, build), broad(8, -149, build) + (0,)], color,
              shade_by=(5, 2), light_by=(2, 2), deco=deco)


def skirt(part, color, build, top, hem, waist, width, folds=4, trim=(), middle=1, deco=None, fold=.75, phase=0):
    """Cloth falling from top to hem; trim: [(distance from the hem, width, colour)]."""
    waist *= belly(build) / build
    edge = []
    for index in range(1, 2 * folds):
        t = index / (2 * folds)
        edge.append((middle - width * build + 2 * width * build * t, hem + math.sin(t * math.pi) * 3.4
                     + (1.5 if (index + phase) % 2 else -1.5)))
    outline = [(middle - waist * build, top, 0), (middle - (waist * .52 + width * .48) * build, (top + hem) / 2),
               (middle - width * build, hem - 1.5, 0)] + edge + [
                   (middle + width * build, hem - 1.5, 0),
                   (middle + (waist * .5 + width * .5) * build, (top + hem) / 2), (middle + waist * build, top, 0)]

    def details(c):
        if deco:
            deco(c)
        for up, thick, tone in trim:
            line(c, [(middle - width * build - 6, hem - up - 3)] + [(x, y - up) for x, y in edge]
                 + [(middle + width * build + 6, hem - up - 3)], thick, tone)
        for index in range(1, 2 * folds, 2):
            x, y = edge[index - 1]
            top_x = middle + (x - middle) * waist / width * .8
            taper(c, ((x, y + 2), (x * .96 + top_x * .04, y - (hem - top) * .35),
                      (top_x, top + (hem - top) * (.25 + .12 * (index % 4)))), 3.2 if index % 4 == 1 else 2.2, 1.9,
                  .2, shade(shade(color)), fold)

    part.form(outline, color, shade_by=(5, 1), light_by=(2.2, .6), deco=details, foot=.35)


def sash(part, build, y, height, color, width=20, deco=None, drop=2):
    build = belly(build)
    part.form([broad(-width, y, build) + (0,), (1, y + drop), broad(width + 1, y, build) + (0,),
               broad(width + 1, y + height, build) + (0,), (1, y + height + drop + .6),
               broad(-width, y + height, build) + (0,)], color, shade_by=(3, 1.6), light_by=(1, 1.2), deco=deco)


def crossed_collar(part, build, inner, edge, gilt=None, low=-106, skin=None, throat=None):
    """Crossed collar, the wearer's left side over the right: the letter y."""
    part.form([broad(-9, -150, build) + (0,), (2, -124, 0), broad(11, -150, build) + (0,)], inner, shade_by=(0, 3),
              light_by=None, ink=0)
    if throat:
        part.form([(-6, -152, 0), (2.5, -133, 0), (10, -152, 0)], throat[0], shade_by=(0, 6), shade_color=throat[1],
                  light_by=None, ink=0, thin=.2)
    if skin:
        part.form([(-5, -150, 0), (2.5, -134, 0), (9, -150, 0)], skin[0], shade_by=(0, 6), shade_color=skin[1],
                  light_by=None, ink=0, thin=.2)
    right = [broad(-14, -147, build) + (0,), broad(-7.5, -150, build) + (0,), (5, -126, 0), (1, -121, 0)]
    left = [broad(8, -150, build) + (0,), broad(14.5, -146.5, build) + (0,), (6, -125),
            broad(-14, low + 4, build) + (0,), broad(-18.5, low - 1, build) + (0,), (0, -128)]
    for lapel in (right, left):
        part.form(lapel, edge, shade_by=(1.6, 1.2), light_by=(.8, .8), ink=0)
    if gilt:
        part.on(lambda c: line(c, [broad(13, -145, build), (4.5, -124), broad(-15.5, low + 1.5, build)], 1.1, gilt,
                               .95))


def sash_bow(part, x, y, color, long=30, size=1):
    for reach, drop in ((-3, long), (4, long * .78)):
        part.form([(x - 2, y, 0), (x + reach - 4 * size, y + drop * .5), (x + reach * 1.5 - 4 * size, y + drop, 0),
                   (x + reach * 1.5 + 4 * size, y + drop - 2.5, 0), (x + reach + 4 * size, y + drop * .5),
                   (x + 3, y, 0)], color, shade_by=(2, 1), light_by=(.8, .8))
    part.form([(x - 5.4, y - 3), (x, y - 5), (x + 5.6, y - 3), (x + 5, y + 4), (x, y + 5), (x - 5, y + 4)],
              tint(color, .1), shade_by=(1.4, 1.4), light_by=(.8, .8))


def buttons(part, places, color, radius=2.1):
    for x, y in places:
        part.form(oval(x, y, radius), color, shade_by=(.8, .8), light_by=(.6, .6), ink=0, thin=.34)


def pouch(part, x, y, color, size=1):
    part.form([(x - 7 * size, y - 6 * size, 0), (x + 7 * size, y - 6 * size, 0), (x + 8 * size, y + 5 * size),
               (x, y + 9 * size), (x - 8 * size, y + 5 * size)], color, shade_by=(2, 2))
    part.form([(x - 8 * size, y - 7 * size, 0), (x + 8 * size, y - 7 * size, 0), (x + 6 * size, y + 1 * size),
               (x, y + 3 * size), (x - 6 * size, y + 1 * size)], tint(color, .12), shade_by=(1, 1))

    def lines(c):
        fill(c, oval(x, y + 1 * size, 1.7), GOLD)

    part.on(lines)


def clasp(part, x, y, rank, color=None):
    """The jewel that every better rank wears."""
    if rank < 1 or y is None:
        return
    metal = (None, STEEL, GOLD, GOLD, GOLD)[rank]
    radius = (0, 3.2, 3.8, 4.2, 4.8)[rank]
    if rank >= 3:
        for index in range(6 if rank < 4 else 8):
            angle = index * math.tau / (6 if rank < 4 else 8)
            part.form(oval(x + math.cos(angle) * radius * .95, y + math.sin(angle) * radius * .95, radius * .5),
                      metal, shade_by=(.6, .6), light_by=None, ink=.7)
    part.form(oval(x, y, radius), metal, shade_by=(1.2, 1.2), light_by=(.8, .8))
    part.form(oval(x, y, radius * .62), (None, JADE, rgb('#4b8fe0'), rgb('#b07cf0'), RED)[rank], shade_by=(1, 1),
              light_by=(.6, .6), ink=0)


@outfit
def robe(part, look):
    if look.rank >= 2:
        skirt(part, look.inner, look.build, -104, -6, 17, 33, 5, [(3, 2, look.trim)])
    skirt(part, look.main, look.build, -106, -14 if look.rank >= 2 else -8, 18, 35 if look.rank >= 2 else 32, 4,
          look.hem, deco=(lambda c: waves(c, -70, 70, -20, GOLD, .95, 5.6)) if look.rank >= 4 else None)
    if look.rank >= 3:

        def details(c):
            line(c, [(-7, -27), (2, -22), (11, -27)], 1.6, GOLD)
            for y in (-44, -62):
                star(c, 2, y, 5, GOLD)

        part.form([(-5, -100, 0), (9, -100, 0), (13, -24, 0), (2, -18), (-10, -24, 0)], look.accent, shade_by=(3, 1),
                  deco=details)
    torso(part, look.main, look.build, -100)
    crossed_collar(part, look.build, look.inner, look.accent if look.rank < 3 else shade(look.main, .7), look.gilt,
                   throat=look.skin)
    sash(part, look.build, -112, 13, look.accent, 20,
         lambda c: line(c, [(-24, -104), (1, -102), (26, -104)], 1.6, look.gilt or shade(look.accent)))
    sash_bow(part, 9, -100, tint(look.accent, .2) if look.rank < 2 else GOLD, 34, .8)


@outfit
def gown(part, look):
    skirt(part, look.main, look.build, -108, -12, 20, 27, 3, look.hem, fold=.5)
    torso(part, look.main, look.build, -100)

    def details(c):
        line(c, [broad(-24, -95, look.build), (1, -91.5), broad(25, -95, look.build)], 2.2,
             look.gilt or tint(look.accent, .3))
        line(c, [(3, -150), (3, -88)], 1.2, shade(shade(look.accent)))

    part.form([broad(-9, -149, look.build) + (0,), broad(-19.5, -143, look.build),
               broad(-23, -128, look.build) + (0,), broad(-20, -108, look.build), broad(-22, -92, look.build) + (0,),
               (1, -88.5), broad(23, -92, look.build) + (0,), broad(21, -108, look.build),
               broad(23, -128, look.build) + (0,), broad(19, -143, look.build), broad(9, -149, look.build) + (0,)],
              look.accent, shade_by=(4, 2), deco=details)
    for y in (-134, -122, -110, -98):

        def lines(c, y=y):
            line(c, [(-4, y), (10, y)], 2, look.gilt or PAPER)
            fill(c, oval(3, y, 2.1), look.gilt or PAPER)

        part.on(lines)
    part.form([(-10, -151, 0), (12, -151, 0), (11, -143, 0), (2, -141), (-9, -143, 0)], tint(look.accent, .15),
              shade_by=(1, 1))


@outfit
def apron(part, look):
    skirt(part, look.main, look.build, -102, -66, 20, 25, 3, look.hem[:1])
    torso(part, look.main, look.build, -98)
    crossed_collar(part, look.build, look.inner, look.inner if look.rank else tint(look.main, .25), look.gilt,
                   throat=look.skin)
    part.form([(-11, -128, 0), (14, -128, 0), (16, -104), (22 * look.build, -92), (24 * look.build, -50, 0), (2, -44),
               (-21 * look.build, -50, 0), (-19 * look.build, -92), (-13, -104)], LEATHER, shade_by=(4, 2),
              light_by=(2, 1.4),
              deco=lambda c: line(c,
                                  [(-8, -125), (11, -125), (13, -103), (20 * look.build, -90), (21 * look.build, -53),
                                   (2, -47.5), (-18 * look.build, -53), (-16 * look.build, -90), (-10, -103),
                                   (-8, -125)], 1, tint(LEATHER, .45), .8))

    def lines(c):
        line(c, [(-10, -128), broad(-15, -146, look.build)], 3.4, shade(LEATHER))
        line(c, [(13, -128), broad(16, -146, look.build)], 3.4, shade(LEATHER))

    part.on(lines)
    part.form([(-9, -82, 0), (13, -82, 0), (13, -64), (2, -61), (-9, -64)], tint(LEATHER, .12), shade_by=(2, 2))

    def lines2(c):
        line(c, [(-3, -82), (-4, -93)], 3.6, INK)
        line(c, [(-3, -82), (-4, -93)], 1.8, STEEL)
        line(c, [(6, -82), (8, -91)], 3.8, INK)
        line(c, [(6, -82), (8, -91)], 2, RED)

    part.on(lines2)
    sash(part, look.build, -106, 7, look.accent, 21)


@outfit
def cook(part, look):
    skirt(part, look.main, look.build, -102, -72, 20, 24, 3, look.hem[:1])
    torso(part, look.main, look.build, -98)
    crossed_collar(part, look.build, look.inner, look.accent, look.gilt, throat=look.skin)
    skirt(part, look.accent, look.build * .86, -103, -42, 20, 25, 3, [(4, 2, PAPER)] if look.rank else [], middle=2)
    sash(part, look.build, -108, 8, tint(look.accent, .22), 21)
    sash_bow(part, -13, -102, tint(look.accent, .22), 20, .7)
    part.form([(-14, -147, 0), (1, -137), (16, -147, 0), (13, -138), (3, -129, 0), (-11, -138)],
              RED if look.accent != RED else JADE, shade_by=(2, 1.6))


@outfit
def coat(part, look):
    skirt(part, shade(look.main, .5), look.build, -104, -26, 18, 34, 4)
    torso(part, look.inner, look.build, -80)
    part.form([(-17 * look.build, -82, 0), (18 * look.build, -82, 0), (15, -60), (2, -56), (-13, -60)],
              rgb('#4b4668'), shade_by=None, light_by=None, ink=0)
    crossed_collar(part, look.build, look.skin[0], tint(look.inner, .3), None, skin=look.skin)

    def details(c):
        fill_box(c, -3, -104, 10, 14, GOLD)

    sash(part, look.build, -101, 8, LEATHER, 20, details)
    for side in (-1, 1):

        def across(x):
            return 1 + side * x * look.build

        def details2(c, X=across):
            line(c, [(X(12), -132), (X(9.5), -112), (X(13.5), -80), (X(17), -24)], 3.4,
                 look.trim or tint(look.main, .2))
            line(c, [(X(15), -27), (X(25), -24), (X(38), -28)], 3.4, look.trim or tint(look.main, .2))
            taper(c, ((X(28), -24), (X(23), -60), (X(19), -90)), 2.6, 2, .2, shade(shade(look.main)), .8)
            if look.gilt and look.rank >= 3:
                waves(c, -50, 50, -32, GOLD, .9, 4.6)

        part.form([(across(8), -150, 0), (across(20), -143), (across(25), -128), (across(22), -104),
                   (across(29), -70), (across(36), -25, 0), (across(25), -20), (across(16), -25, 0),
                   (across(13), -80), (across(9), -112), (across(12), -132, 0)], look.main, shade_by=(3, 2),
                  deco=details2)
        part.form([(across(6), -152, 0), (across(14), -149), (across(19), -138, 0), (across(12), -128, 0),
                   (across(7), -140)], look.accent if look.rank < 3 else shade(look.main, .8), shade_by=(1.6, 1.4))
    buttons(part, [(1 - 13 * look.build, -92), (1 - 12 * look.build, -106), (1 + 13 * look.build, -92),
                   (1 + 12 * look.build, -106)], GOLD if look.rank else STEEL)


@outfit
def monk(part, look):
    skirt(part, look.main, look.build, -106, -22, 18, 29, 4, look.hem)
    torso(part, look.main, look.build, -100)
    crossed_collar(part, look.build, look.inner, tint(look.main, .3), None, throat=look.skin)

    def quilt(c):
        tone = look.gilt or tint(look.accent, .45)
        for i, x in enumerate(range(-34, 46, 12)):
            if i % 2:
                c.new_path()
                c.move_to(x - 7, -160)
                c.line_to(x + 5, -160)
                c.line_to(x + 13, -20)
                c.line_to(x + 1, -20)
                c.close_path()
                c.set_source_rgba(*tint(look.accent, .3), .5)
                c.fill()
            line(c, [(x - 7, -160), (x + 1, -20)], 1.1, tone, .85)
            for y in range(-150 + i % 2 * 15, -30, 30):
                line(c, [(x - 7 + (y + 160) * .057, y), (x + 5 + (y + 160) * .057, y - 1.4)], 1.1, tone, .85)
        line(c, [broad(11, -149, look.build), (-2, -122), broad(-19, -103, look.build)], 3, tone)

    part.form([broad(10, -149, look.build) + (0,), broad(20, -142, look.build), broad(24, -128, look.build),
               broad(23, -100, look.build), (29 * look.build, -52, 0), (10, -45), (-12, -52, 0),
               (-20 * look.build, -92), broad(-19, -108, look.build) + (0,), (-4, -124)], look.accent,
              shade_by=(4, 2), deco=quilt)
    part.form(oval(11, -124, 5), GOLD if look.rank else LEATHER, shade_by=(1, 1))
    for index in range(11):
        angle = index / 10 * math.pi
        part.form(oval(1 - 15 * math.cos(angle), -143 + 24 * math.sin(angle), 3.3),
                  rgb('#8a4a30') if index != 5 else JADE if look.rank < 3 else GOLD, shade_by=(1, 1),
                  light_by=(.7, .7), ink=.5, thin=.3)


@outfit
def overalls(part, look):
    torso(part, look.inner, look.build, -84)
    part.form([(-12, -150, 0), (0, -138, 0), (14, -150, 0), (17, -141, 0), (8, -131, 0), (1, -138, 0), (-7, -131, 0),
               (-15, -141, 0)], tint(look.inner, .3), shade_by=(1, 1))

    def details(c):
        line(c, [(-9.5, -124.5), (12.5, -124.5), (14.5, -106)], 1, look.gilt or tint(look.main, .5), .8)
        line(c, [(2, -88), (2, -60)], 1.3, shade(shade(look.main)))

    part.form([(-12, -127, 0), (15, -127, 0), (17, -108), broad(22, -102, look.build) + (0,),
               broad(24, -72, look.build) + (0,), (2, -66), broad(-23, -72, look.build) + (0,),
               broad(-21, -102, look.build) + (0,), (-13, -108)], look.main, shade_by=(4, 2), light_by=(2, 1.5),
              deco=details)
    for x0, x1 in ((-10, -15), (13, 16)):
        part.form([(x0 - 3, -124, 0), (x1 - 3, -147, 0), (x1 + 3, -147, 0), (x0 + 3, -124, 0)], look.main,
                  shade_by=(1, 0), light_by=None)
    buttons(part, [(-10, -123.5), (13, -123.5)], GOLD, 2.6)
    part.form([(-5, -118, 0), (9, -118, 0), (9, -107), (2, -104.5), (-5, -107)], tint(look.main, .14),
              shade_by=(1.5, 1.5))

    def lines(c):
        line(c, [(5, -118), (6, -125)], 3, INK)
        line(c, [(5, -118), (6, -125)], 1.4, look.accent)

    part.on(lines)

    def details2(c):
        fill_box(c, -3, -102, 10, 14, GOLD)

    sash(part, look.build, -98, 8, LEATHER, 22.5, details2)
    pouch(part, -17 * look.build, -84, LEATHER, .95)
    pouch(part, 18 * look.build, -84, tint(LEATHER, .1), .85)


@outfit
def armour(part, look):
    skirt(part, look.accent, look.build, -102, -46, 20, 31, 4, [(4, 2.6, look.trim or PAPER)])
    torso(part, look.main, look.build, -96)

    def rows(y0, y1, row=8.4, width=7):

        def details(c):
            y = y0
            i = 0
            while y < y1:
                for j in range(-8, 9):
                    x = 1 + j * width + i % 2 * width / 2
                    c.new_path()
                    c.move_to(x - width / 2, y)
                    c.line_to(x - width / 2, y + row * .55)
                    c.curve_to(x - width / 2, y + row, x + width / 2, y + row, x + width / 2, y + row * .55)
                    c.line_to(x + width / 2, y)
                    c.set_source_rgb(*shade(shade(look.metal), .75))
                    c.set_line_width(1)
                    c.stroke()
                    line(c, [(x - width / 2 + 1.6, y + 1), (x - width / 2 + 1.6, y + row * .5)], .9,
                         tint(look.metal, .7), .7)
                y += row * .8
                i += 1

        return details

    for side in (-1, 1):

        def details(c, s=side):
            rows(-98, -52)(c)
            line(c, [(1 + s * 5 * look.build, -59.5), (1 + s * 18 * look.build, -56), (1 + s * 33 * look.build, -62)],
                 3, look.edge)

        part.form([(1 + side * 3 * look.build, -98, 0), (1 + side * 21 * look.build, -99, 0),
                   (1 + side * 31 * look.build, -60, 0), (1 + side * 18 * look.build, -54),
                   (1 + side * 6 * look.build, -58, 0)], look.metal, shade_by=(3, 2), deco=details)
    part.form([broad(-11, -147, look.build) + (0,), broad(-18, -138, look.build), broad(-22, -124, look.build),
               broad(-20.5, -97, look.build) + (0,), (1, -93), broad(21.5, -97, look.build) + (0,),
               broad(22, -124, look.build), broad(17, -138, look.build), broad(11, -147, look.build) + (0,),
               (1, -139)], look.metal, shade_by=(5, 2), light_by=(2, 2), deco=rows(-146, -90))
    part.form(oval(2, -121, 10.5), look.edge, shade_by=(2, 2))

    def details2(c):
        if look.rank >= 2:
            star(c, 2, -121, 7, GOLD if look.rank > 3 else PAPER, 1, .3)

    part.form(oval(2, -121, 7.4), tint(look.metal, .35) if look.rank < 4 else rgb('#3566c0'), shade_by=(2.4, 2.4),
              ink=0, deco=details2)
    sash(part, look.build, -102, 8, look.accent, 21.5)
    sash_bow(part, -12, -96, look.accent, 24, .7)
    part.form([broad(-13, -150, look.build) + (0,), (1, -138), broad(14, -150, look.build) + (0,),
               broad(13, -142, look.build), (1, -131.5), broad(-12, -142, look.build)],
              RED if look.accent != RED else PAPER, shade_by=(2, 1.4))


@outfit
def sailor(part, look):

    def details(c):
        for y in range(-140, -80, 8):
            line(c, [(-40, y), (1, y + 2), (40, y)], 3, look.main if look.main != PAPER else BLUE)

    torso(part, PAPER, look.build, -84, details)

    def details2(c):
        fill_box(c, -3, -95, 10, 14, GOLD)

    sash(part, look.build, -92, 8, LEATHER, 21.5, details2)
    for side in (-1, 1):

        def across(x):
            return 1 + side * x * look.build

        part.form([(across(7), -150, 0), (across(20), -143), (across(25), -128), (across(22), -108),
                   (across(25), -88, 0), (across(14), -85), (across(7), -90, 0), (across(5), -112),
                   (across(9), -130, 0)], look.main, shade_by=(3, 2), deco=lambda c,
                  X=across: line(c, [(X(9), -132), (X(5.6), -112), (X(7.5), -89), (X(14), -87.5), (X(27), -91)], 2.4,
                                 look.gilt or tint(look.main, .4)))
    buttons(part, [(1 + s * 11 * look.build, y) for s in (-1, 1) for y in (-118, -107, -96)], GOLD, 2.3)
    part.form([broad(-15, -149, look.build) + (0,), (1, -139, 0), broad(16, -149, look.build) + (0,),
               broad(22, -138, look.build) + (0,), broad(12, -129, look.build) + (0,), (2, -124, 0),
               broad(-11, -129, look.build) + (0,), broad(-21, -138, look.build) + (0,)], tint(look.main, .16),
              shade_by=(1.6, 1.4),
              deco=lambda c: line(c, [broad(-19, -138, look.build), broad(-11, -131, look.build), (2, -127),
                                      broad(12, -131, look.build), broad(20, -138, look.build)], 1.3, PAPER))
    part.form([(-3, -130, 0), (7, -130, 0), (12, -113, 0), (4, -117), (-3, -112, 0)], look.accent, shade_by=(2, 1))
    part.form(oval(2, -129, 5, 4), tint(look.accent, .12), shade_by=(1, 1))


@outfit
def diver(part, look):

    def details(c):
        for x in (-14, 16):
            line(c, [broad(x, -150, look.build), broad(x * .8, -110, look.build), broad(x, -80, look.build)], 1.6,
                 look.inner, .9)

    torso(part, look.main, look.build, -80, details)
    part.form([broad(-21, -96, look.build) + (0,), broad(22, -96, look.build) + (0,),
               broad(25, -66, look.build) + (0,), (14, -62), (2, -70, 0), (-10, -62),
               broad(-24, -66, look.build) + (0,)], shade(look.main, .45), shade_by=(3, 2),
              deco=lambda c: line(c, [broad(-26, -69, look.build), (-10, -65), (2, -73), (14, -65),
                                      broad(27, -69, look.build)], 2.4, look.inner))

    def lines(c):
        line(c, [broad(-19, -140, look.build), broad(19, -100, look.build)], 5, INK)
        line(c, [broad(-19, -140, look.build), broad(19, -100, look.build)], 2.8, rgb('#d9b27a'))

    part.on(lines)
    sash(part, look.build, -100, 7, rgb('#d9b27a'), 21.5)
    for x in (-15, -5, 7, 17):
        part.form([(x * look.build - 3.6, -101, 0), (x * look.build + 3.6, -101, 0), (x * look.build + 3.6, -89, 0),
                   (x * look.build - 3.6, -89, 0)], rgb('#7d88a8'), shade_by=(1.4, 1.4))

    def details2(c):
        for x, y in ((-16 * look.build, -139), (-8, -133.5), (2, -131.5), (12, -133.5), (18 * look.build, -139)):
            fill(c, oval(x, y, 1.5), shade(shade(BRASS)))

    part.form([broad(-19, -147, look.build), (1, -139), broad(20, -147, look.build), broad(21, -137, look.build),
               (1, -127), broad(-20, -137, look.build)], BRASS if look.rank < 3 else GOLD, shade_by=(3, 2.4),
              light_by=(1.6, 1.6), deco=details2)


@outfit
def dancer(part, look):
    skirt(part, tint(look.inner, .1), look.build, -94, -12, 18, 38, 5, [(3, 2, look.trim or look.accent)])
    skirt(part, look.main, look.build, -96, -34, 18.5, 35, 5, look.hem or [(3, 2, look.inner)], phase=1,
          deco=wave_pattern(look, -40))
    torso(part, look.skin[0], look.build * .92, -90, waist=16, hips=19)

    def details(c):
        line(c, [broad(-21, -114.5, look.build), (1, -110.5), broad(22, -114.5, look.build)], 2.4,
             look.gilt or look.inner)
        line(c, [broad(-17, -143, look.build), (1, -131.5), broad(17, -143, look.build)], 2.4,
             look.gilt or look.inner)

    part.form([broad(-17, -144, look.build) + (0,), broad(-23, -129, look.build),
               broad(-18.5, -112, look.build) + (0,), (1, -108), broad(19.5, -112, look.build) + (0,),
               broad(23, -129, look.build), broad(17, -144, look.build) + (0,), (1, -133)], look.main,
              shade_by=(4, 2), deco=details)
    sash(part, look.build, -99, 8, look.accent, 19.5)
    for x in (-14, -7, 0, 7, 14):
        part.form([(x + 1, -88, 0), (x + 3.4, -82), (x + 1, -78, 0), (x - 1.4, -82)], GOLD, shade_by=None,
                  light_by=None, ink=.5)
    sash_bow(part, 15 * look.build, -94, look.accent, 44, .9)


@outfit
def tunic(part, look):
    skirt(part, look.main, look.build, -104, -52, 19, 28, 4, look.hem)
    torso(part, look.main, look.build, -98)
    crossed_collar(part, look.build, look.inner, look.accent, look.gilt, throat=look.skin)

    def details(c):
        fill_box(c, -3, -110, 10, 14, GOLD if look.rank else STEEL)

    sash(part, look.build, -107, 8, LEATHER, 20.5, details)

    def lines(c):
        line(c, [broad(19, -143, look.build), broad(-19, -100, look.build)], 5.6, INK)
        line(c, [broad(19, -143, look.build), broad(-19, -100, look.build)], 3.4, tint(LEATHER, .1))

    part.on(lines)
    pouch(part, -19 * look.build, -88, tint(LEATHER, .12), 1.35)


@outfit
def stars(part, look):

    def details(c):
        for x, y, radius in ((-20, -40, 4), (-10, -66, 3), (18, -34, 3.4), (24, -58, 2.6), (-25, -22, 3)):
            star(c, x, y, radius, GOLD if look.rank >= 2 else tint(look.main, .6))

    skirt(part, look.main, look.build, -106, -8, 18, 32, 4, look.hem, deco=details)
    torso(part, look.main, look.build, -100)
    sash(part, look.build, -109, 8, look.accent, 20)
    for side in (-1, 1):

        def across(x):
            return 2 + side * x

        def details2(c, X=across):
            line(c, [(X(1), -42), (X(8.5), -37), (X(16), -42)], 1.8, look.gilt or look.accent)
            for y in (-54, -74, -92, -126):
                star(c, X(8), y, 3.2, look.gilt or look.accent)

        part.form([(across(5), -151, 0), (across(14), -148, 0), (across(12), -118), (across(10), -104),
                   (across(14), -36, 0), (across(8.5), -30, 0), (across(3), -36, 0), (across(2), -104),
                   (across(2), -128)], look.inner, shade_by=(2, 1), deco=details2)


def wave_pattern(look, y):
    """The brocade of the highest rank."""
    if look.rank >= 4:
        return lambda c: waves(c, -60, 60, y, GOLD, .95, 5.6)


def draw_outfit(part, who, look):
    """The clothes, with what the cloak shows in front and the shade of the head."""
    outfit = who['outfit']
    OUTFITS[outfit](part, look)
    if who['cloak'] == 'straw':
        width = 27 * look.build
        outline = [(-12 * look.build, -151, 0), (-22 * look.build, -143)] + [(1 - width + 2 * width * i / 12,
                -112 + 6 * math.sin(i / 12 * math.pi) + (4 if i % 2 else -3), 0)
                for i in range(13)] + [(22 * look.build, -143), (13 * look.build, -151, 0), (2, -139, 0)]

        def details(c):
            for x in range(-28, 30, 6):
                taper(c, ((1 + x * .45, -150), (1 + x * .9, -130), (1 + x, -104)), .5, 1.4, .5, rgb('#86602f'), .85)

        part.form(outline, rgb('#d3ab66'), shade_by=(4, 2), deco=details)
        sash_bow(part, 3, -134, RED, 17, .6)
    if who['cloak'] == 'cape' and outfit != 'armour':

        def details2(c):
            if look.rank > 0:
                line(c, [broad(-17, -142, look.build), broad(-9, -135, look.build), (2, -130.5),
                         broad(11, -135, look.build), broad(18, -142, look.build)], 1.3,
                     GOLD if look.rank > 1 else look.inner)

        part.form([broad(-13, -151, look.build) + (0,), (1, -140), broad(14, -151, look.build) + (0,),
                   broad(20, -143, look.build), broad(11, -133, look.build), (2, -128, 0),
                   broad(-9, -133, look.build), broad(-19, -143, look.build)], look.accent, shade_by=(2, 1.8),
                  deco=details2)
    clasp(part, 2, {'robe': -105, 'stars': -105, 'diver': -133, 'gown': -146, 'cook': -134, 'apron': -103,
                    'dancer': -95, 'tunic': -129}.get(outfit), look.rank)

    def details3(c):
        c.translate(5, -143)
        c.scale(1, .42)
        halo(c, 0, 0, 34, rgb('#2a1440'), .75)

    part.atop(details3)
