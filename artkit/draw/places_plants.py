"""Places, part three: trees, bamboo and stones."""
import math

import cairo

from draw.base import PI, dark, filled, light, linear, outlined, rounded
from draw.places_sky import curve, line


def pine(c, x, y, height, rnd, air, snow=False, lean=0):
    """A mountain pine: bent trunk, flat clouds of needles."""
    trunk = curve([(x, y), (x + lean * .3 * height + rnd.uniform(-4, 4), y - height * .35),
                   (x + lean * .2 * height, y - height * .66), (x + lean * .6 * height, y - height)], 24)
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    for i, (start, end) in enumerate(zip(trunk, trunk[1:])):
        line(c, (start, end))
        outlined(c, air('#4a2c34'), height * .055 * (1 - .75 * i / len(trunk)) + 1)
    needles = ('#eef3ff', '#a9bce8') if snow else ('#5fa08e', '#2f6a6c')
    for tier in range(6):
        t = .42 + .58 * tier / 5
        px, py = trunk[int(t * (len(trunk) - 1))]
        half = height * (.4 - .2 * t) * rnd.uniform(.85, 1.15)
        px += (1 if tier % 2 else -1) * half * .45 * (1 - t * .6)
        thick = half * .34
        c.save()
        c.translate(px, py)
        c.scale(half, thick)
        c.move_to(-1, .3)
        c.curve_to(-1, -1, -.4, -1.3, -.1, -1)
        c.curve_to(.3, -1.6, 1, -.9, 1, .3)
        c.curve_to(.5, .7, -.5, .7, -1, .3)
        c.restore()
        filled(
            c,
            linear(px - half * .4, py - thick * 1.4, px + half * .3, py + thick * .6, (0, air(needles[0])),
                   (.42, air(needles[1])), (.6, air('#2a5560')), (1, air('#16304a'))))


def rock(c, x, y, width, height, rnd, air, color='#4c4f8c', snow=False):
    """A boulder with one edge."""
    outline = [(x - width / 2, y)]
    for i in range(1, 7):
        t = i / 7
        outline.append((x - width / 2 + width * (t + rnd.uniform(-.05, .05)),
                        y - height * math.sin(t * PI) ** .6 * rnd.uniform(.72, 1.05)))
    line(c, outline + [(x + width / 2, y)])
    c.close_path()
    lit, middle = ('#eaf0ff', '#a8b4e0') if snow else (light(color, .34), color)
    filled(
        c,
        linear(x - width * .3, y - height, x + width * .3, y, (0, air(lit)), (.35, air(middle)),
               (1, air(dark(color, .6)))))
    line(c, (outline[3], (x + width * .08, y - height * .35), (x + width * .2, y)))
    outlined(c, air('#12102c'), 1.5, .35)


def leaf(c, x, y, length, turn, color):
    """A narrow leaf that grows from x, y."""
    c.save()
    c.translate(x, y)
    c.rotate(turn)
    c.scale(length, length)
    c.move_to(0, 0)
    c.curve_to(.23, -.08, .57, -.08, 1, 0)
    c.curve_to(.57, .087, .23, .087, 0, 0)
    c.restore()
    filled(c, color)


def bamboo_stalk(c, x, top, foot, width, rnd, air, bend=0, leaves=True):
    """One bamboo, joint upon joint, from the foot up to the top."""
    def middle(level):
        return x + bend * ((foot - level) / (foot - top)) ** 2

    y = foot
    while y > top:
        upper = max(top, y - width * rnd.uniform(5.5, 7.5))
        lower_x, upper_x = middle(y), middle(upper)
        line(c, ((lower_x - width / 2, y), (upper_x - width / 2, upper), (upper_x + width / 2, upper),
                 (lower_x + width / 2, y)))
        c.close_path()
        filled(
            c,
            linear(lower_x - width / 2, 0, lower_x + width / 2, 0, (0, air('#a9dcb4')), (.22, air('#5fae8e')),
                   (.6, air('#2c6a6a')), (1, air('#12283e'))))
        rounded(c, upper_x - width * .6, upper - width * .1, width * 1.2, width * .22, width * .1)
        filled(c, air('#c6ecc0'))
        rounded(c, upper_x - width * .58, upper + width * .1, width * 1.16, width * .14, width * .07)
        filled(c, air('#0e2236'), .7)
        if leaves and rnd.random() < .6:
            twig(c, upper_x, upper, width, rnd, air)
        y = upper


def twig(c, x, y, width, rnd, air):
    """A twig with six leaves at a joint."""
    side = rnd.choice((-1, 1))
    end_x, end_y = x + side * width * rnd.uniform(3.5, 6.5), y - width * rnd.uniform(1, 3)
    line(c, ((x + side * width * .5, y), (end_x, end_y)))
    outlined(c, air('#3f8a78'), max(.8, width * .09))
    for _ in range(6):
        turn = (0 if side > 0 else PI) + rnd.uniform(-.3, 1.1) * side
        leaf(c, end_x - side * rnd.uniform(0, width * 2), end_y + rnd.uniform(0, width), width * rnd.uniform(2.2, 3.8),
             turn, air(rnd.choice(('#4aa083', '#2f7a70', '#7cc79a', '#245c60'))))
