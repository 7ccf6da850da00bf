"""Icons of what one can own: items, equipment, treasures, jewels, and the large pictures of the last two."""
from functools import partial

import cairo

from draw import dishes, gear, items, packs
from draw import treasures as charms
from draw.base import TURN
from draw.forms import halo, rgb, star, tint
from draw.gear import Look
from draw.treasures import GOLDEN, SILVER
from unit import Unit, picture, save_png

GRADES = 'C', 'B', 'A', 'S', 'SS'


def with_parts(function, *arguments, **named):
    """The function as a drawing that takes the part alone."""
    return lambda part: function(part, *arguments, **named)


def small(draw):
    return lambda part: part.scaled(.74, draw, 0, 6)


BRONZE = '#c9803f'
ITEMS = {  # digits of the file: the grade of its frame, what is on it
    '0003': ('C', with_parts(packs.coins, SILVER, packs.FEW, 17)),
    '0101': ('C', dishes.rice_porridge),
    '0102': ('C', dishes.pancake),
    '0103': ('C', dishes.beans),
    '0104': ('C', dishes.tea),
    '0105': ('C', dishes.sugar_stick),
    '1001': ('B', items.pill(rgb('#f5b52e'))),
    '1002': ('B', items.pill(rgb('#36b27f'))),
    '1003': ('B', items.magatama),
    '1005': ('B', small(with_parts(packs.sack, '#5f7fb8', spill=SILVER))),
    '1101': ('B', dishes.clay_pot),
    '1102': ('B', dishes.sugar_dragon),
    '1103': ('B', dishes.rice_balls),
    '1104': ('B', dishes.wontons),
    '1105': ('B', dishes.tofu_pudding),
    '1301': ('B', with_parts(packs.closed_chest, '#8a5638', BRONZE)),
    '1302': ('B', with_parts(items.key, BRONZE)),
    '1701': ('B', with_parts(packs.recruit_scroll, 'bronze')),
    '1709': ('B', with_parts(packs.marked_scroll, '扫', '#4a8ad8')),
    '2001': ('A', with_parts(packs.beads, ((-15, -8, -20), (16, -10, 20), (1, 14, 0)), .62)),
    '2004': ('A', with_parts(packs.sack, '#3f5fae', '银', spill=SILVER)),
    '2007': ('S', packs.soul),
    '2008': ('A', with_parts(packs.marked_scroll, '经', '#e0a23c')),
    '2009': ('A', with_parts(packs.medal, GOLDEN, '#d8452e', '誉')),
    '2010': ('A', with_parts(packs.drop, '#3fb57e', packs.HEART)),
    '2011': ('A', with_parts(packs.drop, '#f0a52e', packs.BOLT)),
    '2101': ('A', dishes.green_cakes),
    '2102': ('A', dishes.pear_pastry),
    '2103': ('A', dishes.bamboo_rice),
    '2104': ('A', dishes.fish_plate),
    '2105': ('A', dishes.steamed_egg),
    '2201': ('A', with_parts(packs.sack, '#c9503c', '金', spill=GOLDEN)),
    '2202': ('A', packs.red_packet),
    '2301': ('A', with_parts(packs.closed_chest, '#4a62a4', SILVER)),
    '2302': ('A', with_parts(items.key, SILVER)),
    '2701': ('A', with_parts(packs.recruit_scroll, 'silver')),
    '2702': ('A', with_parts(packs.marked_scroll, '换', '#3a9a78')),
    '2703': ('A', with_parts(packs.token, '免', '#2f7f68', '#cfd8ea', '#3fa37c')),
    '2705': ('A', with_parts(packs.flask, '#3fb58a', packs.charm_sign)),
    '2706': ('A', with_parts(packs.flask, '#5a8af0', packs.ring_sign)),
    '2707': ('A', packs.firework_tube),
    '2708': ('A', with_parts(packs.token, '兑', '#8a5a38', '#d9a45a')),
    '2709': ('A', packs.ore),
    '2710': ('A', items.ticket),
    '2711': ('A', packs.iron),
    '2712': ('A', with_parts(items.crystals, rgb('#8f9cff'))),
    '3002': ('S', packs.bowl_of_beads),
    '3007': ('S', with_parts(packs.open_chest, '#a3543a', GOLDEN, GOLDEN)),
    '3008': ('S', packs.soul_orb),
    '3020': ('S', with_parts(packs.open_chest, '#4a62a4', SILVER, SILVER)),
    '3027': ('S', with_parts(packs.crest_coin, '#e8b04a', packs.house_crest)),
    '3029': ('S', with_parts(packs.crest_coin, '#9fc4e8', packs.peak)),
    '3030': ('S', with_parts(packs.medal, '#8fb8f0', '#5a4a9c')),
    '3101': ('S', dishes.hot_pot),
    '3102': ('S', dishes.roast_duck),
    '3103': ('S', dishes.feast),
    '3104': ('S', dishes.star_balls),
    '3105': ('S', dishes.noodles),
    '3201': ('S', with_parts(packs.casket, '#d8392e', '贺')),
    '3301': ('S', with_parts(packs.closed_chest, '#b8342a', GOLDEN, '#4aa3f0')),
    '3302': ('S', items.key),
    '3401': ('S', with_parts(packs.sack, '#5a4ab0', '魂', '#cfe0ff')),
    '3402': ('S', packs.food_box),
    '3403': ('S', with_parts(packs.casket, '#8a5638', '装')),
    '3404': ('S', with_parts(packs.casket, '#4a62a4', '碎')),
    '3405': ('S', with_parts(packs.casket, '#7a3f9c', '宝')),
    '3406': ('S', packs.golden_egg),
    '3407': ('S', packs.bundle),
    '3501': ('S', with_parts(packs.casket, '#5f7fb8', '银', '#dfe6f6')),
    '3502': ('S', packs.bottle_box),
    '3503': ('S', with_parts(packs.with_key, GOLDEN)),
    '3504': ('S', with_parts(packs.gift, '#3f78d8')),
    '3505': ('S', packs.book_stack),
    '3601': ('S', packs.invitation),
    '3701': ('S', with_parts(packs.recruit_scroll, 'gold')),
    '3704': ('S', items.pill(rgb('#e4503c'))),
    '3713': ('S', packs.plaque),
    '3714': ('S', items.book),
    '3715': ('S', with_parts(packs.token, '令', '#5a2a8c', '#f0b544', '#9c63dc'))}

SETS = {  # digits before the first piece's: grade, colours, weapon, clothes, headgear, gloves
    0: ('C', Look('#b8824a', '#e0c070', '#9fa8bc', '#7a8ab0'), gear.broom, gear.jacket, gear.straw_hat, gear.gloves),
    1000: ('B', Look('#9a6a44', '#e8d0a0', '#8f9bb8', '#3f78b0'), gear.club, gear.jacket, gear.cone_hat,
           gear.bracers),
    1004: ('B', Look('#4a62a4', '#e0b060', '#c98f4a', '#d8452e'), gear.mallet, gear.robe, gear.cap, gear.mittens),
    1008: ('B', Look('#4c5070', '#c9d2e6', '#59608c', '#b8452e'), gear.knife, gear.robe, gear.cap, gear.gloves),
    2000: ('A', Look('#2f909a', '#f0d8b0', '#c4d8ea', '#f08a6a'), gear.trident, gear.wave_robe, gear.crested_helmet,
           gear.bracers),
    2004: ('A', Look('#b8a050', '#6fae5a', '#9fb0c8', '#3f8a6a'), gear.bamboo_pole, gear.straw_cape, gear.cone_hat,
           gear.gloves),
    2008: ('A', Look('#a8623a', '#f0c050', '#d9a24a', '#d8452e'), gear.ring_staff, gear.robe, gear.straw_hat,
           gear.beads),
    2012: ('A', Look('#7a9cc8', '#f4f4ff', '#c4e0f4', '#d86a8a'), gear.ice_pick, gear.jacket, gear.furry_cap,
           gear.mittens),
    2016: ('A', Look('#e0a04a', '#fff0c8', '#dfe6f4', '#c9503c'), gear.scimitar, gear.cloak, gear.turban,
           gear.arm_rings),
    2020: ('S', Look('#3f8fb0', '#ffd27a', '#8a92b0', '#c9603c'), gear.tongs, gear.apron, gear.goggles,
           gear.gauntlets),
    3000: ('S', Look('#5a4ab0', '#f7d27a', '#cfd8f4', '#e0553c'), gear.lamp_spear, gear.star_robe, gear.hood,
           gear.gloves),
    3004: ('S', Look('#5f86c8', '#dfe8fa', '#dfe8fa', '#3f9fc0'), gear.halberd, gear.scales, gear.crested_helmet,
           gear.gauntlets),
    3008: ('S', Look('#d8703c', '#ffd76a', '#e0a24a', '#a8342a'), gear.lamp_staff, gear.robe, gear.crown,
           gear.bracers),
    3012: ('S', Look('#2f4f8c', '#f0c050', '#cfe0f4', '#d8452e'), gear.prow_sword, gear.jacket, gear.captain_hat,
           gear.gauntlets),
    3016: ('S', Look('#8a7cf0', '#ffe9a0', '#dfe6ff', '#f08ab8'), gear.star_bow, gear.star_robe, gear.crown,
           gear.gauntlets),
    7000: ('S', Look('#6f7a9c', '#b8c4dc', '#7f8db4', '#c9503c'), gear.anchor, gear.armour, gear.head_band,
           gear.gauntlets),
    7004: ('S', Look('#3a3560', '#9c7ae0', '#6a6aa0', '#7a4ab8'), gear.dark_blade, gear.cloak, gear.veil,
           gear.gloves),
    7008: ('S', Look('#d8452e', '#ffd76a', '#f0d8a0', '#3fa37c'), gear.lamp_pole, gear.star_robe, gear.crown,
           gear.bracers)}


def treasures():
    """Digits of the file: grade and drawing of all amulets and rings."""
    found = {}
    for i, looks in enumerate(charms.CLOTH_AMULETS, 1):
        found[f'01{i:02}'] = 'B', with_parts(charms.amulet, *looks)
    for i, looks in enumerate(charms.STONE_AMULETS, 1):
        found[f'02{i:02}'] = 'A', with_parts(charms.pendant, *looks)
    for i, looks in enumerate(charms.LAMP_AMULETS, 1):
        found[f'03{i:02}'] = 'S', with_parts(charms.pendant, *looks, metal=GOLDEN)
    for kind, grade, rings in ((11, 'B', charms.PLAIN_RINGS), (12, 'A', charms.SILVER_RINGS),
                               (13, 'S', charms.GOLDEN_RINGS)):
        found |= {f'{kind}{i:02}': (grade, draw) for i, draw in enumerate(rings, 1)}
    found['2201'] = 'S', with_parts(charms.crown_ring, '#f7b84a', '#e8392e')
    found['5200'] = 'S', with_parts(items.crystals, rgb('#f06ab8'), None)
    return found


JEWELS = {  # kind: colour and cut
    1: ('#a567ea', items.hexagon_cut), 2: ('#e8453c', items.drop_cut), 3: ('#3f86ea', items.brilliant_cut),
    4: ('#5a5a7c', items.round_cut), 5: ('#2fb57e', items.step_cut), 6: ('#f5b02e', items.round_cut)}


def jewel(part, kind, level):
    """The stone grows with its level; from 4 on it is set in silver, from 7 on in gold, 10 shines."""
    color, cut = JEWELS[kind]
    if level >= 7:
        part.on(lambda c: halo(c, 0, 0, 46, tint(color, .4), .35 + .06 * level))
    if level >= 4:
        charms.jewel_setting(part, GOLDEN if level >= 7 else SILVER, (level - 1) % 3, color)
    size = .64 + .05 * level if level < 4 else .6 + .022 * level
    part.scaled(size, lambda stone: cut(stone, rgb(color)))
    if level == 10:

        def detail(c):
            for x, y, radius in ((-26, -24, 9), (26, 24, 8), (-24, 26, 6)):
                star(c, x, y, radius, (1, 1, 1), 1, .2)

        part.on(detail)


def icon(out, path, grade, draw):
    surface = picture(96, 96)
    items.thing(cairo.Context(surface), draw, 96, grade)
    save_png(surface, out / path)


def large(out, path, grade, draw):
    """The thing alone, large, in its own light."""
    surface = picture(240, 280)
    c = cairo.Context(surface)
    c.translate(120, 140)
    halo(c, 0, 0, 138, tint({'C': '#8f9cc8', 'B': '#4fb98d', 'A': '#4b8fe0', 'S': '#a06be0'}[grade], .25), .75)
    for i in range(12):
        c.save()
        c.rotate(i * TURN / 12)
        c.move_to(0, 0)
        c.line_to(-11, -128)
        c.line_to(11, -128)
        c.close_path()
        gradient = cairo.RadialGradient(0, 0, 20, 0, 0, 128)
        gradient.add_color_stop_rgba(0, 1, .95, .8, .26)
        gradient.add_color_stop_rgba(1, 1, .95, .8, 0)
        c.set_source(gradient)
        c.fill()
        c.restore()
    halo(c, 0, 108, 84, (.05, .04, .16), .55, .2)
    items.thing(c, draw, 232, None, -116, -120)
    save_png(surface, out / path)


def item_icons(out):
    for digits, (grade, draw) in ITEMS.items():
        icon(out, f'icons/item/item{digits}.png', grade, draw)


def gear_icons(out, first):
    grade, look, weapon, clothes, headgear, gloves = SETS[first]
    pieces = partial(gear.weapon, look=look, kind=weapon), partial(clothes, look=look), partial(headgear, look=look), \
        partial(gloves, look=look)
    for serial, draw in enumerate(pieces, first + 1):
        icon(out, f'icons/gear/gear{serial:04}.png', grade, draw)
        large(out, f'bigicon/bgear{serial:04}.png', grade, draw)


def treasure_icons(out):
    for digits, (grade, draw) in treasures().items():
        icon(out, f'icons/treasure/treasure{digits}.png', grade, draw)
        large(out, f'bigicon/btreasure{digits}.png', grade, draw)


def jewel_icons(out):
    for kind in JEWELS:
        for level in range(1, 11):
            icon(out, f'icons/jewel/jewel{40000 + kind * 100 + level}.png', GRADES[(level + 2) // 3],
                 with_parts(jewel, kind, level))


def units():
    return [Unit('items', item_icons), Unit('treasures', treasure_icons), Unit('jewels', jewel_icons)] + \
        [Unit(f'gear{first:04}', gear_icons, (first,)) for first in SETS]
