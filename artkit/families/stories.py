"""The pictures of the stories: one that opens each chapter, and the five scenes of the tale before the first."""
import cairo
import cast
from draw import places_scenes, places_tales, places_views
from draw.base import NIGHT, radial
from draw.places_ground import canvas, grade
from draw.places_lands import LANDS
from jpeg import save_jpeg
from unit import Unit

# The land that a chapter opens on: the one that its lines speak of. Three chapters begin without a picture.
PLACES = {
    1: 3, 2: 5, 3: 7, 5: 9, 7: 13, 8: 10, 9: 3, 10: 11, 12: 13, 13: 3, 15: 1, 16: 5, 18: 14, 19: 0, 21: 0, 22: 17,
    23: 13, 24: 5, 25: 9, 26: 8, 27: 21, 28: 15, 30: 12, 31: 3, 32: 10, 33: 5, 34: 22, 36: 9, 37: 10, 38: 28, 39: 16}
# What of the chapter's own place looks into its picture.
SIGNS = {
    'gate': (2, 16, 24, 26, 33, 36), 'lighthouse': (1, 7, 9, 12, 23, 31, 32), 'tower': (3, 15, 28),
    'cottage': (22,), 'airship': (5, 13, 19, 25, 34, 39), 'temple_hall': (8, 30, 37), 'snow_gate': (18, 38),
    'town_house': (10, 21, 27)}
OPENING_SIZE = 1000, 600
# The other chapters open on a part of a great view: its name and first row.
VIEWS = {4: ('bamboo_grove', 400), 14: ('market', 330), 17: ('snow_pass', 535), 20: ('hidden_river', 384),
         29: ('bamboo_grove', 590)}


def keep(out, number, picture):
    """Keeps the picture with its upper right dimmed: there the story's columns of white signs will stand."""
    c = cairo.Context(picture)
    width = picture.get_width()
    c.translate(width - 150, 170)
    c.scale(1, 1.25)
    c.set_source(radial(0, 0, 300, (0, NIGHT, .62), (.45, NIGHT, .5), (1, NIGHT, 0)))
    c.paint()
    save_jpeg(picture, out / f'story/story_{number:02}01_1.jpg')


def view(out, number):
    name, top = VIEWS[number]
    surface, c = canvas(566)
    c.set_source_surface(getattr(places_views, name)(), 0, -top)
    c.paint()
    grade(c, .4)
    keep(out, number, surface)


def chapter(out, number):
    sign = next(name for name, chapters in SIGNS.items() if number in chapters)
    size = OPENING_SIZE if number == 1 else (640, 566)
    keep(out, number, places_scenes.wide_view(LANDS[PLACES[number]], seed=number + 104, sign=sign, size=size))


def scene(out, number):
    save_jpeg(places_tales.SCENES[number - 1](), out / f'story/scene{number}.jpg')


def units():
    return ([Unit(f'chapter{number}', chapter, (number,)) for number in PLACES]
            + [Unit(f'chapter{number}', view, (number,)) for number in VIEWS]
            + [Unit(f'scene{i}', scene, (i,), cast.FILES) for i in range(1, len(places_tales.SCENES) + 1)])
