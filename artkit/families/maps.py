"""The land of every chapter: stage maps with their way, battle grounds in two halves, rows of the chapter list."""
import json
from pathlib import Path

import cairo

from draw import places_lands, places_scenes
from draw.places_lands import LANDS
from jpeg import save_jpeg
from unit import Unit

HOME = Path(__file__).resolve().parent.parent
HALF = 1200  # height of one picture of a battle ground
MAPS, GROUNDS = 20, 21
PATHS = '../data/map_paths.json'  # where the stages stand
# The way of a stage map also passes the last waypoint of an exploration, above the highest stage.
ABOVE = {3: (285, 1199), 9: (278, 1168), 13: (299, 1162), 15: (380, 1218), 17: (449, 1229)}


def stage_map(out, number):
    name = f'fubenditu/guanka_{number}.jpg'
    points = json.loads((HOME / PATHS).read_text())[number]['pos']
    points += [ABOVE[number]] if number in ABOVE else []
    save_jpeg(places_scenes.stage_map(LANDS[number], points, number + 1), out / name)


def battle_ground(out, number):
    """Ground 1 shows land 0, and so on; the client puts picture 2 on top of picture 1."""
    whole = places_scenes.battle_ground(LANDS[number - 1], number)
    for picture, top in ((1, HALF), (2, 0)):
        half = cairo.ImageSurface(cairo.FORMAT_RGB24, whole.get_width(), HALF)
        c = cairo.Context(half)
        c.set_source_surface(whole, 0, -top)
        c.paint()
        save_jpeg(half, out / f'scene/g{number}_{picture}.jpg')


def list_row(out, number):
    save_jpeg(places_scenes.list_row(LANDS[number], number + 1), out / f'UIRes/fubenxuanze/guanka{number}.jpg')


def dungeon_row(out, number):
    save_jpeg(places_scenes.list_row(places_lands.DUNGEONS[number - 1], number + 60),
              out / f'UIRes/fubenxuanze/huodong{number}.jpg')


def units():
    return ([Unit(f'map{i}', stage_map, (i,), (PATHS,)) for i in range(MAPS)]
            + [Unit(f'ground{i}', battle_ground, (i,)) for i in range(1, GROUNDS + 1)]
            + [Unit(f'row{i}', list_row, (i,)) for i in range(len(LANDS))]
            + [Unit(f'dungeon{i}', dungeon_row, (i,)) for i in range(1, len(places_lands.DUNGEONS) + 1)])
