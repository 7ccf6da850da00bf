"""Arms with their sleeves, legs with their shoes, and what hangs from the shoulders."""
import math

import cairo

from draw.figures_forms import (BLUE, DARK_LEATHER, GOLD, INK, LEATHER, PAPER, blend, line, oval, registry, rgb, shade,
                                star, taper, tint)

SHOULDERS = {-1: (-21, -131), 1: (20, -131)}  # -1: the near arm, left in the picture; 1: the far arm
ARM = {  # how upper and lower arm point, in degrees outwards from hanging down
    'pole': (44, 26), 'down': (13, -3), 'rest': (15, 4), 'bent': (17, 80), 'up': (38, 168), 'hip': (46,
            -40), 'strum': (24, -66), 'high': (14, 128),
    'lift': (66, 142), 'out': (40, 62)}
SLEEVES = {'robe': 'wide', 'gown': 'cuff', 'apron': 'rolled', 'cook': 'rolled', 'coat': 'coat', 'monk': 'wide',
           'overalls': 'rolled', 'armour': 'plate', 'sailor': 'cuff', 'diver': 'bare', 'dancer': 'veil',
           'tunic': 'tight', 'stars': 'wide'}
LEGS = {'robe': 'cloth', 'gown': 'cloth', 'apron': 'boots', 'cook': 'cloth', 'coat': 'tall', 'monk': 'wrap',
        'overalls': 'boots', 'armour': 'greave', 'sailor': 'wide', 'diver': 'bare', 'dancer': 'slip', 'tunic': 'wrap',
        'stars': 'cloth'}
CLOAKS, cloak = registry()


def between(first, last, share):
    return first[0] + (last[0] - first[0]) * share, first[1] + (last[1] - first[1]) * share


def tube(start, joint, end, start_half, joint_half, end_half, round_end=.6):

    def normal(p, q):
        dx, dy = q[0] - p[0], q[1] - p[1]
        length = math.hypot(dx, dy) or 1e-6
        return (-dy / length, dx / length), (dx / length, dy / length)

    n1, d1 = normal(start, joint)
    n2, d2 = normal(joint, end)
    middle = (n1[0] + n2[0]) / 2, (n1[1] + n2[1]) / 2
    length = math.hypot(*middle) or 1
    middle = middle[0] / length, middle[1] / length

    def side(p, across, half, *bulge):
        return (p[0] + across[0] * half, p[1] + across[1] * half) + bulge

    return [side(start, n1, start_half), side(joint, middle, joint_half), side(end, n2, end_half, 0),
            side(end, n2, -end_half, 0), side(joint, middle, -joint_half), side(start, n1, -start_half),
            (start[0] - d1[0] * start_half * round_end, start[1] - d1[1] * start_half * round_end)]


def arm_points(who, side, shape=None):
    upper, lower = ARM[shape or who['arm'][side]]
    x, y = SHOULDERS[side]
    x = (x - 1) * who['breadth'] + 1
    upper, lower = math.radians(upper * side), math.radians(lower * side)
    elbow = x + 21 * math.sin(upper), y + 21 * math.cos(upper)
    return (x, y), elbow, (elbow[0] + 21 * math.sin(lower), elbow[1] + 21 * math.cos(lower))


class Arm:
    """One arm with its sleeve. side is -1 for the near arm, which is on the left, and 1 for the far one."""

    def __init__(self, part, who, look, side):
        self.part, self.who, self.look, self.side = part, who, look, side
        self.shoulder, self.elbow, self.hand = arm_points(who, side)
        self.main, self.inner, self.accent = look.main, look.inner, look.accent
        if who['outfit'] == 'overalls':  # the shirt below them
            self.main, self.inner = look.inner, tint(look.inner, .3)
        self.rank, self.trim = look.rank, look.trim
        self.skin, self.shadow = look.skin
        self.sleeve = SLEEVES[who['outfit']]
        self.width = .84 + .16 * look.build * look.build
        self.ahead_x, self.ahead_y = (self.hand[0] - self.elbow[0]) / 21, (self.hand[1] - self.elbow[1]) / 21
        self.wrist = between(self.elbow, self.hand, .72)
        self.holds = who['held'].get(side)

    def draw(self):
        if self.sleeve in ('bare', 'veil', 'rolled', 'plate'):
            self.part.form(tube(self.shoulder, self.elbow, self.hand, 7.4 * self.width, 6.4 * self.width,
                                5.4 * self.width), self.skin, shade_by=(2.4, 2), shade_color=self.shadow, light_by=None,
                           foot=0)
        draw = self.tight_cuff if self.sleeve in ('tight', 'cuff') else getattr(self, self.sleeve)
        draw()
        if self.side < 0 and self.sleeve not in ('plate', 'veil', 'bare') and self.who['outfit'] != 'gown':
            self.part.on(self.melt)

    def melt(self, c):
        """Takes away the line where the near sleeve joins the shoulder."""
        x, y = self.shoulder[0] + 5, self.shoulder[1]
        gradient = cairo.RadialGradient(x, y, 0, x, y, 7.4)
        for offset, alpha in ((0, 1), (.6, 1), (1, 0)):
            gradient.add_color_stop_rgba(offset, *tint(self.main, .05), alpha)
        oval(x, y, 7.4)(c)
        c.set_source(gradient)
        c.fill()

    def draw_hand(self):
        glove = LEATHER if self.who['outfit'] in ('overalls', 'diver') else None
        color = glove or self.skin
        crease = shade(LEATHER) if glove else self.shadow
        x, y = self.hand[0] + self.ahead_x * 2, self.hand[1] + self.ahead_y * 2
        angle = math.atan2(self.ahead_y, self.ahead_x)

        def deco(c):
            c.translate(x, y)
            c.rotate(angle)
            for v in (-2.6, 0, 2.6) if self.holds else (-1.8, 1.6):
                taper(c, ((2.4, v), (5, v * 1.05), (9, v)), .4, 1.2, .5, blend(crease, INK, .25))

        self.part.form(oval(x, y, 7.6 if self.holds else 8, 6.9 if self.holds else 6.2, angle), color,
                       shade_by=(2, 2), shade_color=crease, light_by=None, deco=deco)
        self.part.form(oval(x + self.ahead_y * self.side * 4.4 - self.ahead_x * 1.4,
                            y - self.ahead_x * self.side * 4.4 - self.ahead_y * 1.4, 4.4, 2.8,
                            angle + .5 * self.side), color, shade_by=(1, 1), shade_color=crease, light_by=None,
                       ink=.8)

    def wide(self):
        wide = self.side * self.width
        vx, vy = (self.elbow[0] - self.shoulder[0]) / 21, (self.elbow[1] - self.shoulder[1]) / 21
        out_upper = vy * self.side, -vx * self.side
        out_lower = self.ahead_y * self.side, -self.ahead_x * self.side
        out_elbow = (out_upper[0] + out_lower[0]) / 2, (out_upper[1] + out_lower[1]) / 2
        hang = max(0, 1 - abs(self.ahead_y)) * (26 if self.rank < 3 else 31)
        wrist = between(self.elbow, self.hand, .68)
        upper = wrist[0] + out_lower[0] * (12 - hang * .18), wrist[1] + out_lower[1] * (12 - hang * .18)
        lower = wrist[0] - out_lower[0] * 13 + self.side * hang * .1, wrist[1] - out_lower[1] * 13 + hang
        if self.ahead_y < 0:
            lower = wrist[0] - self.side * 2, wrist[1] + hang + 8
        outline = [(self.shoulder[0] - wide * 8, self.shoulder[1] - 7),
                   (self.shoulder[0] + wide * 2, self.shoulder[1] - 9.5),
                   (self.shoulder[0] + out_upper[0] * 10.5 * self.width, self.shoulder[1] + out_upper[1] * 10 + 1),
                   (self.elbow[0] + out_elbow[0] * 10, self.elbow[1] + out_elbow[1] * 10), upper + (.06 * self.side,),
                   lower + (0,), (self.elbow[0] - out_elbow[0] * 11 + self.ahead_x * hang * .25,
                                  self.elbow[1] - out_elbow[1] * 11 + hang * .62),
                   (self.shoulder[0] - out_upper[0] * 9 + vx * 10, self.shoulder[1] - out_upper[1] * 9 + vy * 12)]
        if self.ahead_y < .3:
            self.part.form(tube(self.elbow, between(self.elbow, self.hand, .5), self.hand, 5.6, 5.4, 5, 0), self.skin,
                           shade_by=(2, 1.6), shade_color=self.shadow, light_by=None, foot=0)
        self.draw_hand()
        ex, ey = lower[0] - upper[0], lower[1] - upper[1]
        length = math.hypot(ex, ey)
        nx, ny = ey / length * -self.side, -ex / length * -self.side
        if nx * (self.shoulder[0] - upper[0]) + ny * (self.shoulder[1] - upper[1]) < 0:
            nx, ny = -nx, -ny

        def along_hem(d, v=0):
            return [(upper[0] + nx * d - ex * .1, upper[1] + ny * d - ey * .1),
                    (upper[0] + ex * .5 + nx * (d - 2.6), upper[1] + ey * .5 + ny * (d - 2.6)),
                    (lower[0] + nx * d + ex * .1, lower[1] + ny * d + ey * .1)]

        def details(c):
            taper(c, ((lower[0] * .6 + upper[0] * .4 + nx * 3, lower[1] * .6 + upper[1] * .4),
                      ((upper[0] + lower[0]) / 2 + nx * 12, (upper[1] + lower[1]) / 2 - 2),
                      (self.shoulder[0] + self.side * 2, self.shoulder[1] + 10)), 2.8, 2, .2, shade(shade(self.main)),
                  .65)
            if self.rank > 0:
                line(c, along_hem(3.4 if self.rank < 3 else 4.6), 5.4 if self.rank < 3 else 8,
                     self.trim if self.rank < 3 else shade(self.main, .85))
            if self.rank > 1:
                line(c, along_hem(8 if self.rank < 3 else 10.4), 1.3, GOLD)

        self.part.form(outline, self.main, shade_by=(3.4, 2.4), light_by=(1.6, 1.6), deco=details)


    def tight_cuff(self):
        self.draw_hand()
        self.part.form(tube(self.shoulder, self.elbow, self.wrist, 8.6 * self.width, 8 * self.width, 7 * self.width),
                       self.main, shade_by=(3, 2.4))
        cuff_start, cuff_end = between(self.elbow, self.hand, .5), between(self.elbow, self.hand, .8)

        def details(c):
            if self.rank > 1:
                line(c, [(cuff_end[0] + self.ahead_y * 9 - self.ahead_x * 2,
                          cuff_end[1] - self.ahead_x * 9 - self.ahead_y * 2),
                         (cuff_end[0] - self.ahead_y * 9 - self.ahead_x * 2,
                          cuff_end[1] + self.ahead_x * 9 - self.ahead_y * 2)], 1.6, GOLD)

        self.part.form(tube(cuff_start, between(cuff_start, cuff_end, .5), cuff_end, 7.6 * self.width,
                            7.8 * self.width, 8 * self.width, 0), PAPER if self.sleeve == 'cuff' else LEATHER,
                       shade_by=(2, 1.6), deco=details)

    def coat(self):
        self.draw_hand()
        self.part.form(tube(self.shoulder, self.elbow, self.wrist, 10 * self.width, 9 * self.width, 9 * self.width),
                       self.main, shade_by=(3, 2.4))
        cuff_start, cuff_end = between(self.elbow, self.hand, .36), between(self.elbow, self.hand, .78)

        def details(c):
            if self.rank > 0:
                line(c, [(cuff_start[0] + self.ahead_y * 12 + self.ahead_x * 2,
                          cuff_start[1] - self.ahead_x * 12 + self.ahead_y * 2),
                         (cuff_start[0] - self.ahead_y * 12 + self.ahead_x * 2,
                          cuff_start[1] + self.ahead_x * 12 + self.ahead_y * 2)], 1.6, self.trim)

        self.part.form(tube(cuff_start, between(cuff_start, cuff_end, .5), cuff_end, 10 * self.width,
                            10.6 * self.width, 11.4 * self.width, 0), self.accent if self.rank < 3
                       else shade(self.main, .8), shade_by=(2.4, 1.8), deco=details)

    def rolled(self):
        self.draw_hand()
        end = between(self.shoulder, self.elbow, .98)
        self.part.form(tube(self.shoulder, between(self.shoulder, self.elbow, .5), end, 9.8 * self.width,
                            9.4 * self.width, 9 * self.width), self.main, shade_by=(3, 2.4))
        start = between(self.shoulder, self.elbow, .8)
        self.part.form(tube(start, between(start, end, .5), between(self.shoulder, self.elbow, 1.08),
                            9.6 * self.width, 10 * self.width, 9.6 * self.width, 0),
                       tint(self.inner, .1) if self.inner != self.main else tint(self.main, .2), shade_by=(2, 1.4))

    def bare(self):
        self.draw_hand()
        cuff_start, cuff_end = between(self.elbow, self.hand, .3), between(self.elbow, self.hand, .72)
        self.part.form(tube(cuff_start, between(cuff_start, cuff_end, .5), cuff_end, 7, 7, 6.6, 0), self.main,
                       shade_by=(2, 1.6),
                       deco=lambda c: line(c,
                                           [(cuff_start[0] + self.ahead_y * 9 + self.ahead_x * 4,
                                             cuff_start[1] - self.ahead_x * 9 + self.ahead_y * 4),
                                            (cuff_start[0] - self.ahead_y * 9 + self.ahead_x * 4,
                                             cuff_start[1] + self.ahead_x * 9 + self.ahead_y * 4)], 2, self.inner))
        self.part.form(tube((self.shoulder[0], self.shoulder[1] + 1), between(self.shoulder, self.elbow, .3),
                            between(self.shoulder, self.elbow, .5), 8.6 * self.width, 8.4 * self.width,
                            8 * self.width), self.main, shade_by=(2, 2))

    def veil(self):
        self.draw_hand()
        cuff_start, cuff_end = between(self.elbow, self.hand, .5), between(self.elbow, self.hand, .78)
        self.part.form(tube(cuff_start, between(cuff_start, cuff_end, .5), cuff_end, 6.4, 6.4, 6.2, 0), GOLD,
                       shade_by=(1.6, 1.4))

        self.part.form(tube((self.shoulder[0], self.shoulder[1] + 8), between(self.shoulder, self.elbow, .8),
                            between(self.elbow, self.hand, .1), 7.6 * self.width, 10 * self.width, 11 * self.width,
                            0), tint(self.inner, .2), shade_by=(2.4, 2))
        self.part.form(tube((self.shoulder[0], self.shoulder[1] + 5), between(self.shoulder, self.elbow, .4),
                            between(self.shoulder, self.elbow, .55), 8, 8, 7.8, 0), self.main, shade_by=(2, 2))

    def plate(self):
        self.draw_hand()
        self.part.form(tube(self.shoulder, self.elbow, self.wrist, 8.8 * self.width, 7.6 * self.width,
                            6.8 * self.width), self.accent, shade_by=(2.4, 2))
        cuff_start, cuff_end = between(self.elbow, self.hand, .16), between(self.elbow, self.hand, .8)

        def details(c):
            for place in (between(cuff_start, cuff_end, .12), between(cuff_start, cuff_end, .9)):
                line(c, [(place[0] + self.ahead_y * 10, place[1] - self.ahead_x * 10),
                         (place[0] - self.ahead_y * 10, place[1] + self.ahead_x * 10)], 1.6, self.look.edge)

        self.part.form(tube(cuff_start, between(cuff_start, cuff_end, .5), cuff_end, 8.4 * self.width,
                            8.6 * self.width, 7.4 * self.width, 0), self.look.metal, shade_by=(2.4, 2), deco=details)
        x, y = self.shoulder
        for i, (down, width) in enumerate(((14, 11.5), (7, 13), (0, 13.5))):
            self.part.form([(x - width + self.side * 1.5, y + down + 3, 0),
                            (x - width * .8 + self.side, y + down - 7), (x + self.side, y + down - 11),
                            (x + width * .8 + self.side * 2, y + down - 7),
                            (x + width + self.side * 2.5, y + down + 4, 0), (x + self.side * 2, y + down + 7)],
                           self.look.metal, shade_by=(2.6, 2.2), deco=lambda c, dy=down,
                           ww=width: line(c, [(x - ww - 2, y + dy + 1), (x + self.side * 2, y + dy + 4.6),
                                              (x + ww + 4, y + dy + 2)], 1.8, self.look.edge))


class Leg:
    """One leg with its shoe. side is -1 for the near leg, 1 for the far one."""

    def __init__(self, part, who, look, side):
        self.part, self.who, self.look, self.side = part, who, look, side
        self.main, self.inner, self.accent = look.main, look.inner, look.accent
        self.rank, self.build = look.rank, look.build
        self.skin, self.shadow = look.skin
        self.x, self.y = 1 + side * 10.5 * look.build, 1.5 if side < 0 else -2.5
        self.hip, self.knee, self.ankle = (self.x, -86), (self.x + side * .8, -44 + self.y), (self.x + side * 1.2,
                -9 + self.y)
        self.foot_x = self.ankle[0]
        self.trousers = rgb('#4f5a86') if look.main[2] < .6 else rgb('#6a4c5c')

    def draw(self):
        getattr(self, LEGS[self.who['outfit']])()

    def shoe(self, color, sole, up=0):
        self.part.form([(self.foot_x - 8, self.y - 11, 0), (self.foot_x - 8.6, self.y - 4),
                        (self.foot_x - 8, self.y + 1.5, 0), (self.foot_x + 6, self.y + 2.4),
                        (self.foot_x + 15, self.y + 1, 0), (self.foot_x + 15.4, self.y - 4 - up),
                        (self.foot_x + 9, self.y - 8.5), (self.foot_x + 6.5, self.y - 12, 0)], color,
                       shade_by=(2.4, 2.2), light_by=(1.4, 1.4), deco=lambda c: line(c,
                [(self.foot_x - 12, self.y + .6), (self.foot_x + 5, self.y + 1.6), (self.foot_x + 18, self.y + .2)],
                3, sole))

    def cloth(self):
        self.part.form(tube((self.hip[0] * .8, -74), self.knee, self.ankle, 8, 8.6, 8),
                       PAPER if self.who['outfit'] != 'cook' else self.trousers, shade_by=(3, 1))
        self.shoe(rgb('#4a4a78') if self.rank < 3 else self.accent, PAPER, up=2 if self.rank >= 3 else 0)

    def boots(self):
        self.part.form(tube(self.hip, self.knee, self.ankle, 11 * self.build, 10 * self.build, 8.4),
                       self.trousers if self.who['outfit'] != 'overalls' else self.main, shade_by=(3.4, 1.4))
        self.shoe(DARK_LEATHER, rgb('#3a2630'))
        self.part.form([(self.foot_x - 9.6, -29 + self.y, 0), (self.foot_x + 9.4, -29 + self.y, 0),
                        (self.foot_x + 8, -9 + self.y, 0), (self.foot_x - 8.4, -9 + self.y, 0)], DARK_LEATHER,
                       shade_by=(3, 1))
        self.part.form([(self.foot_x - 10.6, -31 + self.y, 0), (self.foot_x + 10.4, -31 + self.y, 0),
                        (self.foot_x + 10.2, -24 + self.y, 0), (self.foot_x - 10.4, -24 + self.y, 0)],
                       tint(DARK_LEATHER, .18), shade_by=(2, 1))

    def tall(self):
        self.part.form(tube(self.hip, self.knee, self.ankle, 10.5 * self.build, 9, 8), rgb('#4b4668'),
                       shade_by=(3, 1))
        self.shoe(rgb('#5c3c48'), rgb('#2f2230'))
        self.part.form([(self.foot_x - 11, -42 + self.y, 0), (self.foot_x + 11, -42 + self.y, 0),
                        (self.foot_x + 8.4, -9 + self.y, 0), (self.foot_x - 8.4, -9 + self.y, 0)], rgb('#5c3c48'),
                       shade_by=(3.4, 1))
        self.part.form([(self.foot_x - 12, -45 + self.y, 0), (self.foot_x + 12, -45 + self.y, 0),
                        (self.foot_x + 11.4, -35 + self.y, 0), (self.foot_x - 11.4, -35 + self.y, 0)], self.accent,
                       shade_by=(2.4, 1))

    def wrap(self):
        self.part.form(tube(self.hip, self.knee, self.ankle, 10.6 * self.build, 10, 7), self.trousers,
                       shade_by=(3, 1))

        def details(c):
            for y in (-34, -27, -20, -13):
                line(c, [(self.foot_x - 12, y + self.y), (self.foot_x + 12, y + 5 + self.y)], 1.1, rgb('#a88a72'))

        self.part.form(tube((self.knee[0], -34 + self.y), (self.foot_x, -22 + self.y), (self.foot_x, -8 + self.y),
                            8.6, 8, 7, 0), PAPER, shade_by=(2.6, 1), shade_color=rgb('#c9ad92'), deco=details)
        self.shoe(DARK_LEATHER, rgb('#d9b27a'))

    def greave(self):
        edge = DARK_LEATHER if self.rank < 2 else GOLD
        self.part.form(tube(self.hip, self.knee, self.ankle, 11 * self.build, 10, 8), self.trousers, shade_by=(3, 1))
        self.shoe(DARK_LEATHER, rgb('#3a2630'))

        def details(c):
            line(c, [(self.foot_x - 12, -31 + self.y), (self.foot_x, -36 + self.y), (self.foot_x + 12, -31 + self.y)],
                 2, edge)
            line(c, [(self.foot_x, -34 + self.y), (self.foot_x, -6 + self.y)], 1, tint(self.look.metal, .6))

        self.part.form([(self.foot_x - 9.6, -34 + self.y, 0), (self.foot_x, -40 + self.y, 0),
                        (self.foot_x + 10, -34 + self.y, 0), (self.foot_x + 8.2, -8 + self.y, 0),
                        (self.foot_x, -5 + self.y), (self.foot_x - 8.4, -8 + self.y, 0)], self.look.metal,
                       shade_by=(3, 1.6), deco=details)

    def wide(self):
        self.part.form([(self.x - 11 * self.build, -90, 0), (self.x + 11 * self.build, -90, 0),
                        (self.x + 11.6 * self.build, -50), (self.x + 14 * self.build + self.side, -17 + self.y, 0),
                        (self.x + self.side, -13 + self.y), (self.x - 13 * self.build + self.side, -17 + self.y, 0),
                        (self.x - 11.4 * self.build, -50)], PAPER if self.main != PAPER else BLUE, shade_by=(4, 1),
                       shade_color=rgb('#c3b0a6') if self.main != PAPER else None,
                       deco=lambda c: taper(c, ((self.x + 2, -16 + self.y), (self.x + 3, -46), (self.x, -70)), 2.4,
                                            1.8, .2, rgb('#8f7a80'), .7))
        self.shoe(rgb('#4a4a78'), PAPER)

    def bare(self):
        self.part.form(tube(self.hip, self.knee, self.ankle, 9.6 * self.build, 8.4, 6.2), self.skin, shade_by=(3, 1),
                       shade_color=self.shadow, light_by=None, foot=0)
        self.part.form(tube(self.hip, (self.x, -66), (self.x + self.side * .3, -56), 12 * self.build,
                            11.6 * self.build, 11 * self.build, 0), shade(self.main, .45), shade_by=(3, 1.4))
        self.shoe(shade(self.main, .45), self.inner)
        self.part.form([(self.foot_x - 8.4, -26 + self.y, 0), (self.foot_x + 8.2, -26 + self.y, 0),
                        (self.foot_x + 7.4, -9 + self.y, 0), (self.foot_x - 8, -9 + self.y, 0)],
                       shade(self.main, .45), shade_by=(2.6, 1), deco=lambda c: line(c,
                [(self.foot_x - 12, -22 + self.y), (self.foot_x + 12, -22 + self.y)], 2.2, self.inner))

    def slip(self):
        self.part.form(tube(self.hip, self.knee, self.ankle, 9, 8, 6), self.skin, shade_by=(3, 1),
                       shade_color=self.shadow, light_by=None, foot=0)
        self.shoe(self.accent, GOLD, up=2)


def cloth_strip(part, points, widths, color, deco=None):
    """A band of cloth along the points."""
    count = len(points)
    middle = []
    for index in range(count - 1):
        p0 = points[max(index - 1, 0)]
        p1 = points[index]
        p2 = points[index + 1]
        p3 = points[min(index + 2, count - 1)]
        for step in range(6):
            t = step / 6

            def smooth(a, b, c, d):
                return .5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t
                             + (3 * b - a - 3 * c + d) * t ** 3)

            middle.append((smooth(p0[0], p1[0], p2[0], p3[0]), smooth(p0[1], p1[1], p2[1], p3[1]),
                           widths[index] + (widths[index + 1] - widths[index]) * t))
    middle.append(points[-1] + (widths[-1],))
    left = []
    right = []
    for index, (x, y, width) in enumerate(middle):
        before = middle[max(index - 1, 0)]
        after = middle[min(index + 1, len(middle) - 1)]
        dx, dy = after[0] - before[0], after[1] - before[1]
        length = math.hypot(dx, dy) or 1e-6
        left.append((x - dy / length * width / 2, y + dx / length * width / 2))
        right.append((x + dy / length * width / 2, y - dx / length * width / 2))
    rim = left + right[::-1]

    def outline(c):
        c.move_to(*rim[0])
        for point in rim[1:]:
            c.line_to(*point)
        c.close_path()

    def details(c):
        if not deco:
            line(c, [(x, y) for x, y, _ in middle], .9, tint(color, .55), .7)
        else:
            deco(c, middle)

    part.form(outline, color, shade_by=(2, 2), light_by=(1.2, 1.2), deco=details)


def long_cape(part, look, color, hem):

    def details(c):
        line(c, [(-54, hem - 2), (-30, hem + 3), (0, hem + 5), (30, hem + 3), (56, hem - 2)],
             5 if look.rank >= 2 else 3, GOLD if look.rank >= 3 else look.inner)
        for x in (-34, -14, 12, 34):
            taper(c, ((x, hem + 4), (x * .8, hem - 40), (x * .4, -130)), 3.4, 2.2, .2, shade(shade(color)), .7)
        if look.rank >= 3:
            for x, y, radius in ((-38, hem - 26, 4), (40, hem - 22, 4), (-30, hem - 50, 3), (34, hem - 48, 3)):
                star(c, x, y, radius, GOLD)

    part.form([(-14 * look.build, -147, 0), (-28 * look.build, -136), (-38 * look.build, -96),
               (-51 * look.build, hem, 0), (-34, hem + 6), (-16, hem + 3), (2, hem + 8), (20, hem + 3), (36, hem + 6),
               (52 * look.build, hem, 0), (39 * look.build, -96), (28 * look.build, -136),
               (14 * look.build, -147, 0)], shade(color, .25), shade_by=(5, 2), light_by=(2, 1), deco=details,
              foot=.5)


@cloak('cape')
def cape(part, look):
    long_cape(part, look, look.accent, -44)


@cloak('hood')
def hooded_cape(part, look):
    long_cape(part, look, look.main, -26)


@cloak('scarf')
def scarf(part, look):
    for row in ((-16, -140, -48, -128, -64, -96, -84, -92, 11), (-14, -138, -38, -112, -52, -78, -70, -70, 12)):
        x0, y0, x1, y1, x2, y2, x3, y3, width = row
        part.form([(x0, y0 - width * .4, 0), (x1, y1 - width * .5), (x2, y2 - width * .5), (x3 - 2, y3 - width * .5, 0),
                   (x3 + 3, y3 + width * .2, 0), (x3 + 1, y3 + width * .9, 0), (x2 + 3, y2 + width * .7),
                   (x1 + 5, y1 + width * .7), (x0 + 4, y0 + width * .8, 0)], look.accent, shade_by=(2, 3),
                  deco=lambda c, row=row: line(c, [(row[6] + 9, row[7] - 12), (row[6] + 11, row[7] + 14)], 2.4,
                                               GOLD if look.rank >= 2 else tint(look.accent, .5)))


@cloak('straw')
def straw_cape(part, look):
    for y0, y1, width in ((-112, -62, 46), (-140, -92, 42)):
        outline = [(-13 * look.build, y0 - 8, 0), (-width * .7, y0 + 16)]
        for index in range(15):
            share = index / 14
            outline.append((-width + 2 * width * share, y1 + 7 * math.sin(share * math.pi) + (5 if index % 2 else -3),
                            0))
        outline += [(width * .7, y0 + 16), (13 * look.build, y0 - 8, 0)]

        def details(c, y0=y0, y1=y1, ww=width):
            for x in range(-ww, ww, 7):
                taper(c, ((x * .45, y0), (x * .8, (y0 + y1) / 2), (x, y1 + 4)), .5, 1.3, .5, rgb('#86602f'), .8)

        part.form(outline, rgb('#c9a05c'), shade_by=(4, 2), deco=details)


@cloak('ribbon')
def shawl(part, look):
    """A weightless shawl."""
    color = tint(look.accent, .25) if look.rank < 3 else tint(GOLD, .2)
    cloth_strip(part, [(-38, -96), (-58, -112), (-50, -142), (-14, -150), (20, -150), (54, -142), (62, -112),
                       (42, -94)], (7, 10, 11, 10, 10, 11, 10, 7), shade(color, .35))
    cloth_strip(part, [(-40, -100), (-60, -82), (-57, -52), (-70, -24), (-96, -16)], (6, 12, 13, 12, 1.5), color)
    cloth_strip(part, [(44, -98), (64, -80), (60, -50), (76, -26), (100, -24)], (6, 12, 13, 12, 1.5), color)
