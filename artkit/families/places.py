"""The grounds behind the screens, and loose pieces of scenery: clouds, fog, a ship, airships."""
import random

import cairo

from draw import places_home, places_rooms
from draw.places_sky import Air, mist
from draw.places_things import put
from draw.base import filled, linear
from jpeg import save_jpeg
from unit import Unit, picture, save_png

GROUNDS = 'UIRes/UIProject/UI_res/UI_bg/'
ROOMS = {
    'ui_bg2': 'paper_screens', 'ui_bg3': 'dark_wood', 'ui_bg5': 'shop', 'ui_bg6': 'inn', 'ui_bg7': 'tide_arena',
    'ui_bg8': 'furnace', 'ui_bg10': 'mirrors', 'ui_bg12': 'treasure_hall', 'ui_bg15': 'duel_arena'}


def home(out):
    save_jpeg(places_home.harbour_at_home(), out / (GROUNDS + 'ui_bg1.jpg'))


def room(out, name, draw):
    save_jpeg(getattr(places_rooms, draw)(), out / f'{GROUNDS}{name}.jpg')


def loose_thing(out, path, name, width, height, size, flip, haze=.06):
    surface = picture(width, height)
    c = cairo.Context(surface)
    c.translate(width / 2, height - 8)
    c.scale(flip, 1)
    put(c, name, 0, 0, size, random.Random(2), Air('#8a6fb4', haze), 0)
    save_png(surface, out / path)


def thick_cloud(out):
    """Covers the screen when it is drawn double."""
    surface, rnd = picture(400, 300), random.Random(3)
    c = cairo.Context(surface)
    puffs = sorted((rnd.uniform(-1, 1), rnd.uniform(-1, 1)) for _ in range(90))
    for x, y in sorted(puffs, key=lambda p: p[1]):
        if x * x + y * y < 1:
            size = 26 + 40 * (1 - (x * x + y * y) ** .5)
            px, py = 200 + x * 132, 158 + y * 88
            c.arc(px, py, size, 0, 7)
            filled(
                c,
                linear(px - size * .3, py - size, px + size * .3, py + size, (0, '#ffffff'), (.5, '#f0ecff', .95),
                       (1, '#b8b4e4', .3)))
    save_png(surface, out / (GROUNDS + 'ui_cloud.png'))


def fog(out):
    surface, rnd = picture(640, 200), random.Random(4)
    c = cairo.Context(surface)
    for y, height in ((110, 74), (90, 60), (126, 50)):
        mist(c, y, height, '#e4e8fa', .8, rnd, 6)
    save_png(surface, out / 'story/fog04.png')


def units():
    return ([Unit('home', home), Unit('cloud', thick_cloud), Unit('fog', fog)]
            + [Unit(name, room, (name, draw)) for name, draw in ROOMS.items()]
            + [Unit('ship', loose_thing, ('story/chuan1.png', 'ship', 300, 200, 185, 1)),
               Unit('airship1', loose_thing, ('uieffect/feichuan1.png', 'airship', 200, 130, 104, -1, .3)),
               Unit('airship2', loose_thing, ('uieffect/feichuan2.png', 'airship', 140, 90, 62, 1, .5))])
