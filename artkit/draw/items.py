"""Things one can own, but weapons and clothes: pills, dishes, scrolls, chests, coins, gems.

Each function adds the thing to a Part, in a field of -36..36; together with its quality frame it is an icon.
"""
import math

from draw.base import TURN
from draw.forms import (GOLD, INK, JADE, LINE, NIGHT, RED, Part, append, blend, box, fill, glint, gradient_down, halo,
                        hoop, line, lock, oval, path, quality_frame, quality_ground, rgb, round_box, shade, star, taper,
                        tint, waves)

PAPER, LEATHER, BRONZE, SILVER = rgb('#f4e7cc'), rgb('#8a5138'), rgb('#c9803f'), rgb('#cfd8ea')
WHITE = (1, 1, 1)


def tassel(part, x, y, length, color=RED, width=9):
    for side, share in ((-1, .86), (1, .86), (0, 1)):
        tip = x + side * width * .55, y + length * share
        lock(part, (x, y), (x + side * width * .6, y + length * .5), tip, width * .62, color, start=.5)
    part.form(oval(x, y, width * .42, width * .36), GOLD, (1, 1), ink=.8)


def dumpling(part, x, y, size, turn=0.0):
    cos, sin = math.cos(turn), math.sin(turn)

    def at(u, v):
        return x + (u * cos - v * sin) * size, y + (u * sin + v * cos) * size

    def folds(c):
        for u in (-.55, -.18, .18, .55):
            taper(c, (at(u, -.62 + abs(u) * .35), at(u * .8, -.2), at(u * .75, .12)), .3, 1.1, .2, rgb('#b98f72'))

    points = (-1.1, .1), (-.85, -.35), (0, -.72), (.85, -.35), (1.1, .1), (.6, .55), (0, .62), (-.6, .55)
    part.form([at(*point) for point in points], rgb('#fbf0dc'), (1.6, 1.4), (.8, .8), shade_color=rgb('#dcbfa0'),
              deco=folds)


def facets(part, rim, table, color):
    """A cut stone: points of its rim and of its table, as many of each."""
    middle_x, middle_y = (sum(point[k] for point in table) / len(table) for k in (0, 1))

    def polygon(c, points, edge_alpha, width):
        for point in points:
            c.line_to(*point[:2])
        c.close_path()
        c.fill_preserve()
        c.set_source_rgba(*tint(color, .7), edge_alpha)
        c.set_line_width(width)
        c.stroke()

    def cut(c):
        c.new_path()
        for i, (a, p) in enumerate(zip(rim, table)):
            b, q = rim[(i + 1) % len(rim)], table[(i + 1) % len(table)]
            dx, dy = (a[0] + b[0]) / 2 - middle_x, (a[1] + b[1]) / 2 - middle_y
            to_light = (-dx * .6 - dy * .8) / (math.hypot(dx, dy) or 1)
            c.set_source_rgb(*(tint(color, .15 + .55 * to_light) if to_light > 0 else
                               blend(color, shade(shade(color)), -to_light * .85)))
            polygon(c, (a, b, q, p), .45, .8)
        heights = [point[1] for point in table]
        c.set_source(gradient_down(min(heights), max(heights), (0, tint(color, .62)), (.5, tint(color, .12)),
                                   (1, blend(color, shade(color), .3))))
        polygon(c, table, .7, 1)

    part.form([(*point[:2], 0) for point in rim], color, None, None, deco=cut, thin=.3)


def pill(color):
    """A drawing of a pill of that colour in its dish."""
    def upright(part):
        part.on(lambda c: halo(c, 0, 2, 42, tint(color, .3), .55))

        def detail1(c):
            line(c, [(-30, 19), (0, 21), (30, 19)], 2.4, rgb('#4b74c4'))

        part.form([(-27, 14, 0), (27, 14, 0), (20, 29), (8, 33), (-8, 33), (-20, 29)], PAPER, (5, 3),
                  shade_color=rgb('#c3b2c8'), deco=detail1)
        part.form(oval(0, 14, 27, 6), rgb('#dccfd6'), None, None, ink=.5)

        def detail2(c):
            line(c, [(-4, 3), (3, 6), (8, -1), (2, -9), (-9, -7), (-13, 3), (-6, 13), (8, 13)], 3.4, tint(color, .6),
                 .9)

        part.form(oval(0, -3, 22), color, (5, 5), (2, 2), foot=.5, deco=detail2)

        def detail3(c):
            taper(c, ((-16, -6), (-14, -17), (-3, -20)), 1, 6, 1, (1, 1, 1), .9)
            glint(c, 17, -21, 6)

        part.on(detail3)

    return upright


def scroll(metal, paper, seal, rank):
    """A drawing of a rolled scroll; the higher its rank (0 to 2), the more it shines."""
    def upright(part):
        def roll(part):
            part.form(box(-20, -11, 20, 11), paper, (0, 6), (0, 2.4),
                      deco=lambda c: line(c, [(-20, 9), (22, 9)], 2, shade(paper, .6)))
            for s in (-1, 1):
                part.form(box(s * 24 - 5, -14, s * 24 + 5, 14, 2.5), metal, (1.4, 5), (1, 2))
                part.form(oval(s * 33, 0, 4.6, 5.6), metal, (1.4, 2), (1, 1))
            part.form(box(-6, -12.5, 6, 12.5), seal, (0, 5), (0, 1.5))
            part.form(oval(0, 0, 7.4), metal, (2, 2))
            part.on(lambda c: star(c, 0, 0, 6, PAPER if rank < 2 else RED))

        part.turned(-34, roll)
        tassel(part, 7, 13, 20, seal, 10)
        if rank:
            part.on(lambda c: glint(c, 24, -24, 4 + rank * 2.4))
        if rank > 1:
            part.on(lambda c: glint(c, -27, 8, 4.6))

    return upright


def key(part, metal=GOLD):
    def upright(part):
        part.form(box(-3.6, -8, 3.6, 34), rgb(metal), (2.6, 0), (1.2, 0))
        for y, l in ((20, 13), (29, 10)):
            part.form(box(2.6, y, 2.6 + l, y + 6.4), rgb(metal), (1.4, 1.6))
        part.form(box(-7, -10, 7, -4, 2), rgb(metal), (2, 1.4))
        for t in (0, 1, 2):
            part.form(hoop(13 * math.sin(t * 2.094 - 2.094), -23 - 11 * math.cos(t * 2.094 - 2.094), 4.6, 10.5),
                      rgb(metal), (2, 2), (1.4, 1.4))
        part.form(oval(0, -20, 5.4), RED, (1.6, 1.6))

    part.turned(38, upright)
    part.on(lambda c: glint(c, 8, -33, 6))


def dumplings(part):
    for x, s in ((-10, -1), (11, 1)):
        def detail(c, x=x, s=s):
            taper(c, ((x, -22), (x + 8, -28), (x - 7, -34), (x + 2, -42)), .6, 4, .6, (1, 1, 1), .75)

        part.on(detail)
    part.form([(-37, 10, 0), (37, 10, 0), (25, 27), (0, 31), (-25, 27)], rgb('#5d8fd8'), (5, 4), (2, 1),
              deco=lambda c: line(c, [(-36, 16), (0, 21), (36, 16)], 2.4, PAPER))
    part.form(oval(0, 10, 37, 8), rgb('#dbe7fa'), None, None, ink=.6)
    dumpling(part, 0, -11, 17, 0)
    dumpling(part, -17, 4, 17, -.12)
    dumpling(part, 17, 5, 17, .12)


def cake(part):
    m = rgb('#e3983d')

    def detail1(c):
        for x in (-27, -16, -5, 6, 17, 28):
            line(c, [(x, 0), (x * .98, 30)], 2, shade(shade(m)), .55)

    part.form([(-34, -6), (-34, 14), (-20, 27), (0, 31), (20, 27), (34, 14), (34, -6)], shade(m, .5), (5, 2), None,
              deco=detail1)

    def top(c):
        for i in range(12):
            t = i * TURN / 12
            c.arc(30 * math.cos(t), -6 + 18 * math.sin(t), 8.2, t - 1.35, t + 1.35)
        c.close_path()

    def detail2(c):
        c.translate(0, -6)
        c.scale(1, .62)
        for t in range(6):
            path(c, oval(12.5 * math.cos(t * 1.047), 12.5 * math.sin(t * 1.047), 7.6, 4.8, t * 1.047))
            c.set_source_rgba(*shade(m), .9)
            c.set_line_width(2.2)
            c.stroke()
        fill(c, oval(0, 0, 5), RED)

    part.form(top, tint(m, .14), (2, 2.4), (2, 2), deco=detail2)
    part.on(lambda c: glint(c, -20, -16, 6))


# Gems: one shape each, in any colour

def drop_cut(part, color):
    facets(part, [(0, -35), (14, -14), (24, 6), (19, 24), (0, 33), (-19, 24), (-24, 6), (-14, -14)],
           [(0, -17), (7, -5), (12, 7), (9, 16), (0, 21), (-9, 16), (-12, 7), (-7, -5)], color)
    part.on(lambda c: glint(c, 14, -18, 9))


def step_cut(part, color):
    facets(part, [(-13, -33), (13, -33), (25, -21), (25, 21), (13, 33), (-13, 33), (-25, 21), (-25, -21)],
           [(-7, -20), (7, -20), (13, -13), (13, 13), (7, 20), (-7, 20), (-13, 13), (-13, -13)], color)
    part.on(lambda c: glint(c, 17, -25, 9))


def brilliant_cut(part, color):
    """A brilliant, seen from the side."""
    faces = (((-20, -27), (0, -27), (-13, -9)), .55), (((0, -27), (20, -27), (13, -9)), .3), \
        (((-20, -27), (-13, -9), (-35, -9)), .75), (((20, -27), (13, -9), (35, -9)), -.2), \
        (((0, -27), (13, -9), (-13, -9)), .65), (((-35, -9), (-13, -9), (0, 33)), .28), \
        (((-13, -9), (13, -9), (0, 33)), .05), (((13, -9), (35, -9), (0, 33)), -.8)

    def cut(c):
        for points, lightness in faces:
            c.new_path()
            for point in points:
                c.line_to(*point)
            c.close_path()
            c.set_source_rgb(*(tint(color, lightness) if lightness > 0 else
                               blend(color, shade(shade(color)), -lightness)))
            c.fill_preserve()
            c.set_source_rgba(*tint(color, .75), .5)
            c.set_line_width(.9)
            c.stroke()

    part.form([(-20, -27, 0), (20, -27, 0), (35, -9, 0), (0, 33, 0), (-35, -9, 0)], color, None, None, deco=cut,
              thin=.3)
    part.on(lambda c: glint(c, -21, -21, 9))


def crystals(part, color, ground='#6a6f9a'):
    """Three crystals on their rock."""
    for x, y, height, width, degrees in ((17, 8, 34, 9, 24), (-17, 9, 32, 9, -24), (0, 2, 54, 12, 0)):
        angle = math.radians(degrees)

        def at(u, v, x=x, y=y, angle=angle):
            return x + u * math.cos(angle) - v * math.sin(angle), y + u * math.sin(angle) + v * math.cos(angle), 0

        top, foot = -height * .42, height * .5

        def faces(c, at=at, height=height, width=width, top=top, foot=foot):
            for side, tone in ((-1, tint(color, .5)), (1, shade(color, .95))):
                inner = side * width * (.25 if side < 0 else .4)
                fill(c, [at(0, -height * .68), at(inner, -height * .36), at(inner, foot), at(side * width * 1.2, foot),
                         at(side * width * 1.2, top)], tone)

        part.form([at(0, -height * .68), at(width, top), at(width, -top), at(-width, -top), at(-width, top)], color,
                  None, None, thin=.3, deco=faces)
    if ground:
        part.form([(-29, 24), (-12, 17), (6, 20), (22, 17), (31, 26), (18, 34), (-16, 34)], rgb(ground), (3, 3),
                  (1.6, 1.6))
    part.on(lambda c: glint(c, 8, -28, 9))


def round_cut(part, color):
    rim = [(33 * math.cos(i * TURN / 8 + .39), 33 * math.sin(i * TURN / 8 + .39)) for i in range(8)]
    facets(part, rim, [(x * .55, y * .55) for x, y in rim], color)
    part.on(lambda c: glint(c, 16, -21, 9))


def hexagon_cut(part, color):
    rim = [(31 * math.cos(i * TURN / 6 + TURN / 12), 35 * math.sin(i * TURN / 6 + TURN / 12)) for i in range(6)]
    facets(part, rim, [(x * .5, y * .5) for x, y in rim], color)
    part.on(lambda c: glint(c, 15, -22, 9))


def pearl(part, color='#dfe6fa', radius=27):
    part.on(lambda c: halo(c, 0, 0, radius * 1.6, rgb('#cfe8ff'), .8))

    def lustre(c):
        halo(c, 11, 13, 17, rgb('#f7b8d0'), .7)
        halo(c, -9, -9, 18, WHITE, .9)

    part.form(oval(0, 0, radius), rgb(color), (7, 7), (2, 2), shade_color=rgb('#a79ad8'), deco=lustre)
    part.on(lambda c: taper(c, ((-20, -3), (-18, -17), (-5, -21)), 1, 5.5, 1, WHITE, .95))


def coin(color, n):
    """A drawing of a coin with a square hole, with a smaller one behind it if n is 1."""
    def upright(part):
        def one(x, y, r):
            part.form(oval(x + 2.4, y + 4, r), shade(color, .9), None, None)

            def detail1(c):
                path(c, oval(x, y, r * .8))
                c.set_source_rgb(*shade(color, .75))
                c.set_line_width(2.2)
                c.stroke()
                for t in range(4):
                    star(c, x + r * .55 * math.cos(t * 1.571), y + r * .55 * math.sin(t * 1.571), r * .17,
                         shade(shade(color)), 1, .35)

            part.form(oval(x, y, r), color, (2.6, 2.6), (2, 2), deco=detail1)
            part.form(box(x - r * .24, y - r * .24, x + r * .24, y + r * .24),
                      rgb('#4a3040') if n else rgb('#3b4468'), None, None, ink=0)

            def detail2(c):
                taper(c, ((x - r * .88, y - r * .1), (x - r * .78, y - r * .72), (x - r * .1, y - r * .88)), .8, 3.4,
                      .8, (1, 1, 1), .85)

            part.on(detail2)

        if n:
            one(15, -15, 17)
        one(-3 if n else 0, 5 if n else 0, 27 if n else 30)
        part.on(lambda c: glint(c, 16 if n else 20, 16 if n else -20, 8))

    return upright


def magatama(part):
    def p(c):
        c.arc(0, -8, 21, math.radians(150), math.radians(20))
        c.curve_to(22, 18, 6, 34, -18, 35)
        c.curve_to(-25, 35, -26, 28, -20, 26)
        c.curve_to(-8, 21, -6, 14, -8, 11)
        c.curve_to(-12, 9, -16, 7, -18, 3)
        c.close_path()

    part.form(p, rgb('#37b98a'), (4, 4), (2.4, 2.4), foot=.4)
    part.form(oval(-3, -11, 5.4), rgb('#1d4a50'), None, None, ink=.5)

    def detail(c):
        line(c, [(-3, -11), (-14, -26), (-4, -36), (14, -37)], 5.4, INK)
        line(c, [(-3, -11), (-14, -26), (-4, -36), (14, -37)], 2.8, RED)
        taper(c, ((-16, -7), (-15, -20), (-6, -24)), .8, 4, .8, (1, 1, 1), .8)
        taper(c, ((15, 0), (13, 13), (4, 22)), .5, 2.6, .5, tint(JADE, .75), .7)
        glint(c, 18, -22, 6)

    part.on(detail)


def ticket(part):
    def upright(part):
        def p(c):
            x, y = (35, 20)
            c.new_sub_path()
            c.move_to(-x, -y)
            c.line_to(x, -y)
            c.line_to(x, -6)
            c.arc_negative(x, 0, 6, -math.pi / 2, math.pi / 2)
            c.line_to(x, y)
            c.line_to(-x, y)
            c.line_to(-x, 6)
            c.arc_negative(-x, 0, 6, math.pi / 2, -math.pi / 2)
            c.close_path()

        def detail1(c):
            round_box(c, -27, -14.5, 54, 29, 3)
            c.set_source_rgb(*GOLD)
            c.set_line_width(2)
            c.stroke()
            for y in range(-11, 13, 5):
                append(c, oval(14, y, 1.5))
                c.set_source_rgb(*PAPER)
                c.fill()

        part.form(p, RED, (3, 3), (2, 2), deco=detail1)

        def detail2(c):
            star(c, -7, 0, 14, GOLD, 1, .32)
            star(c, -7, 0, 6, PAPER, 1, .4)
            for y in (-7, 0, 7):
                line(c, [(19, y), (23.5, y)], 2.2, PAPER)

        part.on(detail2)

    part.turned(-16, upright)


def flag(part):
    m = rgb('#3f78d8')
    part.form(box(-27, -36, -21, 40, 2), rgb('#9a5a38'), (2.4, 0))
    part.form(oval(-24, -37, 5), GOLD, (1.4, 1.4))

    def detail(c):
        waves(c, -18, 40, 8, PAPER, .95, 7.5)
        line(c, [(-24, -26), (-4, -29), (14, -22), (40, -25)], 2.6, GOLD)
        star(c, 3, -14, 11, GOLD, 1, .3)

    part.form([(-21, -31, 0), (-4, -34), (14, -27), (37, -30, 0), (26, -12, 0), (37, 7, 0), (14, 9), (-4, 2),
               (-21, 6, 0)], m, (4, 4), (2.2, 2.2), deco=detail)


def lantern(part):
    part.on(lambda c: halo(c, 0, 0, 46, GOLD, .8))

    def detail1(c):
        line(c, [(0, -40), (0, -26)], 5, INK)
        line(c, [(0, -40), (0, -26)], 2.2, GOLD)

    part.on(detail1)
    tassel(part, 0, 27, 16, RED, 11)

    def detail2(c):
        halo(c, -2, 0, 24, rgb('#ffe9a0'), 1)
        for x in (-24, -9, 9, 24):
            taper(c, ((x * .45, -23), (x * 1.05, 0), (x * .45, 23)), 1.4, 1.8, 1.4, rgb('#a8342a'), .8)

    part.form([(-14, -22), (-29, -8), (-29, 8), (-14, 22), (14, 22), (29, 8), (29, -8), (14, -22)], rgb('#f2603c'),
              (5, 4), (2.4, 2.4), deco=detail2)
    for y in (-24, 24):
        part.form(box(-14, y - 4.5, 14, y + 4.5, 2), GOLD, (2.4, 2))


def compass(part):
    part.form(oval(0, -33, 6.5), GOLD, (1.6, 1.6))
    part.form(oval(0, 2, 31), GOLD, (4, 4), (2.4, 2.4))

    def detail1(c):
        halo(c, -6, -6, 26, rgb('#5f86e0'), .8)
        for t in range(8):
            c.new_path()
            append(c, oval(19 * math.cos(t * .785), 2 + 19 * math.sin(t * .785), 1.7 if t % 2 else 2.5))
            c.set_source_rgb(*PAPER)
            c.fill()

    part.form(oval(0, 2, 23.5), rgb('#27356f'), None, None, ink=.4, deco=detail1)

    def needle(part):
        part.form([(0, -20, 0), (6, 0, 0), (-6, 0, 0)], RED, (3, 0), ink=.5)
        part.form([(0, 20, 0), (6, 0, 0), (-6, 0, 0)], PAPER, (3, 0), ink=.5)

    part.turned(32, needle, 0, 2)
    part.form(oval(0, 2, 3.4), GOLD, (1, 1), ink=.4)

    def detail2(c):
        taper(c, ((-27, 0), (-25, -18), (-9, -26)), .8, 3.4, .8, (1, 1, 1), .85)

    part.on(detail2)


def book(part):
    def upright(part):
        part.form(box(-22, -30, 27, 34, 3), rgb('#34408a'), (3, 3))
        part.form(box(-20, -29, 23, 30), PAPER, (3, 3), None, shade_color=rgb('#cbb0a0'), ink=0)

        def detail1(c):
            c.rectangle(-26, -34, 8, 64)
            c.set_source_rgb(*rgb('#34408a'))
            c.fill()
            for y in (-24, -10, 4, 18):
                line(c, [(-26, y), (-18, y)], 2, PAPER)

        part.form(box(-25, -33, 21, 28, 3), rgb('#4a62c4'), (4, 4), (2.2, 2.2), deco=detail1)
        part.form(box(-9, -24, 13, 13, 2), PAPER, (1.6, 1.6), None, ink=.5)

        def detail2(c):
            star(c, 2, -5.5, 12, GOLD, 1, .3)
            star(c, 2, -5.5, 5.4, RED, 1, .4)

        part.on(detail2)

    part.turned(10, upright)


def thing(c, draw, size, quality=None, x=0, y=0):
    """Draws `draw(part)` in a square of that size with its upper left corner at x, y, in its quality frame if given."""
    c.save()
    c.translate(x, y)
    if quality:
        quality_ground(c, size, quality)
    c.save()
    c.translate(size / 2, size / 2)
    scale = size / 96 * (.93 if quality else 1.1)
    c.scale(scale, scale)
    if quality:
        halo(c, 2, 32, 36, NIGHT, .45, .4)
    part = Part()
    draw(part)
    part.draw(c, LINE * min(1, (110 / size) ** .6))
    c.restore()
    if quality:
        quality_frame(c, size, quality)
    c.restore()
