"""The little explorer who walks over the map of an outing, with a pack on the back."""
from __future__ import annotations

import cairo

import cast
from draw import base
from families.bodies import Figure
from unit import Unit, picture

COURIER = 11016


def units():
    return [Unit('explorer', draw_explorer, (), cast.FILES)]


def draw_explorer(out):
    who = cast.person(COURIER, 'cloak=none near=none far=none')
    who['arm'] = {-1: 'rest', 1: 'rest'}
    figure = Figure('other_tansuo', who, size=.62)
    pack = picture(64, 66)
    c = cairo.Context(pack)
    c.translate(32, 34)
    base.body(c, 'M -22 -20 C -26 4 -26 18 -18 26 L 18 26 C 26 18 26 2 20 -20 Z', '#8a5638', 3.4)
    base.body(c, 'M -26 -30 L 24 -30 L 24 -16 L -26 -16 Z', '#f4e7cc', 3.4)
    base.body(c, 'M -12 2 L 12 2 L 10 18 L -10 18 Z', '#a8703c', 2.6)
    base.body(c, 'O 0 2 3', base.GOLD, 2)
    armature = figure.armature
    armature.picture('pack.png', pack, (44, 40))
    back = armature.bone('pack', 'pack.png', at=(-14 * figure.scale, 38 * figure.scale), parent='body', scale=.8)
    # it hangs behind the body, over the hair
    bones = armature.bones
    bones.insert(next(index for index, bone in enumerate(bones) if bone['name'] == 'arm_far'), bones.pop())
    assert back in {bone['name'] for bone in bones}
    figure.walk()
    figure.idle('stand')
    armature.write(out, 'ui')
