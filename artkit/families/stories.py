"""The pictures of the stories: one that opens each chapter, and the five scenes of the tale before the first."""
import cast
from draw import places_scenes, places_tales, places_views
from draw.places_ground import canvas, grade
from draw.places_lands import LANDS
from jpeg import save_jpeg
from unit import Unit

CHAPTERS = [n for n in range(1, 40) if n not in (6, 11, 35)]  # these three begin without a picture
# What of the chapter's own place looks into its picture.
SIGNS = {
    'gate': (2, 14, 16, 24, 26, 33, 36), 'lighthouse': (1, 7, 9, 12, 23, 31, 32), 'tower': (3, 15, 28),
    'cottage': (4, 22, 29), 'airship': (5, 13, 19, 25, 34, 39), 'temple_hall': (8, 30, 37), 'snow_gate': (17, 18, 38),
    'town_house': (10, 21, 27)}
OPENING_SIZE = 1000, 600


# Chapters that open on a part of a great view: its name and first row
VIEWS = {
    2: ('bamboo_grove', 400), 21: ('hidden_river', 384), 32: ('bamboo_grove', 590), 36: ('snow_pass', 420),
    38: ('market', 330)}


def view(out, number):
    name, top = VIEWS[number]
    surface, c = canvas(566)
    c.set_source_surface(getattr(places_views, name)(), 0, -top)
    c.paint()
    grade(c, .4)
    save_jpeg(surface, out / f'story/story_{number:02}01_1.jpg')


def chapter(out, number):
    sign = next((name for name, chapters in SIGNS.items() if number in chapters), None)
    size = OPENING_SIZE if number == 1 else (640, 566)
    view = places_scenes.wide_view(LANDS[number % len(LANDS)], seed=number + 100, sign=sign, size=size)
    save_jpeg(view, out / f'story/story_{number:02}01_1.jpg')


def scene(out, number):
    save_jpeg(places_tales.SCENES[number - 1](), out / f'story/scene{number}.jpg')


def units():
    return ([Unit(f'chapter{number}', view if number in VIEWS else chapter, (number,)) for number in CHAPTERS]
            + [Unit(f'scene{i}', scene, (i,), cast.FILES) for i in range(1, len(places_tales.SCENES) + 1)])
