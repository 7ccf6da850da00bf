"""Places, part eight: three kinds of picture of a land: its stage map, its battle ground and a wide view."""
import math
import random

from draw.base import dark, ellipse, filled, glow, light, linear, mix, outlined, star4
from draw.places_backs import BASES, COVERS, LITTER, WEATHER, heaven
from draw.places_ground import canvas, grade, paving, planks
from draw.places_sky import WIDTH, Air, curve, line, streak
from draw.places_things import put

AFLOAT = {'ship', 'small_boat', 'lotus', 'reeds', 'airship', 'frozen_ship'}  # need no ground under them
LOW = {'lotus', 'tea_row', 'boulder', 'hot_pool', 'snow_rock', 'small_boat', 'bush'}  # wider than high


# The way

def way_sides(way, grow=0.):
    """Left and right edge of a way of (x, y, half width), flattened as seen from above the road."""
    left, right = [], []
    for i, (x, y, half) in enumerate(way):
        (x0, y0, _), (x1, y1, _) = way[max(0, i - 1)], way[min(len(way) - 1, i + 1)]
        length = math.hypot(x1 - x0, y1 - y0) or 1
        half += grow
        across, along = -(y1 - y0) / length * half, (x1 - x0) / length * .55 * half
        left.append((x + across, y + along))
        right.append((x - across, y - along))
    return left, right


def band(c, way, grow, color, drop=0.):
    left, right = way_sides(way, grow)
    line(c, [(x, y + drop) for x, y in left + right[::-1]])
    c.close_path()
    filled(c, color)


def draw_way(c, land, rnd, way):
    """Bed, surface and the marks of its kind; over water and clouds it stands on a wall or on posts."""
    kind, bright, deep = land.way
    top, foot = min(p[1] for p in way), max(p[1] for p in way)
    if land.base in ('water', 'clouds', 'lava'):
        wall = dark(deep, .45)
        for drop in range(22, 0, -3):
            band(c, way, 2, mix(wall, '#0c1030', drop / 40), drop)
    band(c, way, 6, linear(0, top, 0, foot, (0, '#1c2450', .5), (1, '#0c1434', .6)), 2)
    band(c, way, 2, linear(0, top, 0, foot, (0, mix(deep, bright, .3)), (1, dark(deep, .25))))
    band(c, way, -1, linear(0, top, 0, foot, (0, mix(bright, land.haze, .25)), (1, mix(bright, deep, .5))))
    left, right = way_sides(way, -2)
    if kind in ('boards', 'paving'):
        walked, row = 0., 0
        for i in range(1, len(way)):
            walked += math.dist(way[i][:2], way[i - 1][:2])
            if walked < way[i][2] * (.34 if kind == 'boards' else .62):
                continue
            walked, row = 0., row + 1
            line(c, (left[i], right[i]))
            outlined(c, dark(deep, .4), 1.3, .6)
            if kind == 'paving':
                for t in (.25, .75) if row % 2 else (.5,):
                    x, y = (left[i][k] + (right[i][k] - left[i][k]) * t for k in (0, 1))
                    line(c, ((x, y), (x + way[i - 1][0] - way[i][0], y + (way[i - 1][1] - way[i][1]) * 2)))
                    outlined(c, dark(deep, .4), 1.2, .5)
    else:
        for _ in range(len(way) * 2):
            x, y, half = rnd.choice(way)
            x, y = x + rnd.uniform(-.72, .72) * half, y + rnd.uniform(-.35, .35) * half
            if kind == 'ice':
                streak(c, x, y, half * .5, '#ffffff', .5, 1.6)
                continue
            size = half * (rnd.uniform(.16, .3) if kind == 'stones' else rnd.uniform(.05, .12))
            ellipse(c, x, y, size, size * .5)
            filled(c, linear(x, y - size * .5, x, y + size * .5, (0, light(bright, .5), .7), (1, dark(deep, .2), .5)))


# The things

def footing(c, land, x, y, half):
    """Ground for what would otherwise stand on water, clouds or lava."""
    if land.base == 'clouds':
        line(c, ((x - half, y), (x - half * .5, y + half * .5), (x - half * .1, y + half * .95),
                 (x + half * .3, y + half * .55), (x + half, y)))
        c.close_path()
        filled(c, linear(0, y, 0, y + half, (0, '#7a6894'), (1, '#4a4a8c', .2)))
        top = '#7ab894'
    else:
        ellipse(c, x, y + half * .16, half * 1.06, half * .32)
        filled(c, '#0c1030', .4)
        top = {'water': '#6a88a0', 'lava': '#4a3044'}[land.base]
    ellipse(c, x, y, half, half * .28)
    filled(c, linear(0, y - half * .3, 0, y + half * .3, (0, light(top, .35)), (1, dark(top, .4))))


def is_free(way, x, y, height):
    """Whether a thing of that height keeps clear of the way, its crown too."""
    for px, py, half in way:
        for rise, room in ((0, .34), (.5, .38), (.85, .26)):
            if math.hypot(px - x, (py - y + height * rise) * 1.3) < half + height * room:
                return False
    return True


def scatter(land, rnd, way, horizon, foot, height_at, tries=700, crowding=1.):
    """Places for the land's things where the way leaves room: (y, name, x, height)."""
    names, shares = [t[0] for t in land.things], [t[1] for t in land.things]
    factors = {t[0]: t[2] for t in land.things}
    placed, near_way = [], way[::3]
    for _ in range(tries):
        x, y = rnd.uniform(-10, WIDTH + 10), horizon + 14 + rnd.random() ** .85 * (foot - horizon)
        name = rnd.choices(names, shares)[0]
        height = height_at(y) * factors[name] * rnd.uniform(.88, 1.1)
        wide = height * (1.5 if name in LOW else .62) * crowding
        if any(
                abs(x - other[2]) < (wide + other[4]) * .5 and abs(y - other[0]) < (height + other[3]) * .24
                for other in placed):
            continue
        if is_free(near_way, x, y, max(height, wide * .7)):
            placed.append((y, name, x, height, wide))
    return [p[:4] for p in placed]


def draw_things(c, land, rnd, things, horizon, foot):
    for y, name, x, height in sorted(things):
        air = Air(land.haze, max(0., .46 * (1 - (y - horizon) / ((foot - horizon) * .7))))
        if land.base in ('water', 'clouds', 'lava') and name not in AFLOAT and not name.startswith('*'):
            footing(c, land, x, y, height * (.9 if name in LOW else .5))
        put(c, name.lstrip('*'), x, y, height, rnd, air)


# The pictures

def stage_map(land, points, seed=1, goal=None):
    """A tall picture, 640 x 1500, with a way through the points (x, y from the lower left corner)."""
    rnd, height, horizon = random.Random(seed), 1500, 214
    surface, c = canvas(height)
    stops = [(x, height - y) for x, y in points]
    stops = [(stops[0][0] * .4 + 200, height + 50)] + stops + [(320, horizon + 34)]
    way = [(x, y, 11 + 23 * max(0, (y - horizon) / (height - horizon))) for x, y in curve(stops, 260)]
    heaven(c, land, rnd, horizon)
    BASES[land.base](c, rnd, horizon, land, way)

    def height_at(y):
        return 50 + 100 * (y - horizon) / (height - horizon)

    things = scatter(land, rnd, way, horizon, height + 60, height_at)
    draw_way(c, land, rnd, way)
    if land.lamp:
        edges = way_sides(way, 9)
        for i in range(6, len(way) - 10, 17):
            x, y = edges[i % 2][i]
            things.append((y, '*' + land.lamp, x, way[i][2] * (2.6 if land.lamp in ('post_lamp', 'torch') else 1.15)))
    things.append((horizon + 36, '*' + (goal or land.goal), 320, 108))
    glow(c, 320, horizon, 130, '#ffc070', .4)
    draw_things(c, land, rnd, things, horizon, height)
    if land.weather:
        WEATHER[land.weather](c, rnd, horizon)
    grade(c, .42, top_end=.08, foot_start=.9)
    return surface


def battle_ground(land, seed=1):
    """A very tall picture, 640 x 2400: three fields one above the other, the horizon at the upper edge."""
    rnd, height, horizon = random.Random(seed), 2400, 188
    surface, c = canvas(height)

    def half(y):  # straight to the eye, then, with a soft corner, straight down
        return 60 + 222 * (1 - max(0, 1 - (y - horizon) / 470) ** 1.14)

    way = [(320, y, half(y)) for y in range(horizon + 4, height + 40, 12)]
    heaven(c, land, rnd, horizon)
    BASES[land.base](c, rnd, horizon, land, way)
    lane(c, land, rnd, way, horizon, height)
    things = [(horizon + 14, '*' + land.goal, 320, 92)]
    names, shares = [t[0] for t in land.things], [t[1] for t in land.things]
    factors = {t[0]: t[2] for t in land.things}
    for side in (-1, 1):
        y = horizon + 26
        while y < height + 60:
            name = rnd.choices(names, shares)[0]
            tall = (46 + 120 * min(1, (y - horizon) / 700)) * factors[name]
            things.append((y, name, 320 + side * (half(y) + tall * (.62 if name in LOW else .34)), tall))
            y += tall * rnd.uniform(.3, .5) + 26
    things += [t for t in scatter(land, rnd, way, horizon, 640, lambda y: 34 + .16 * (y - horizon), 160)]
    for y in (470, 1010, 1570, 2130):
        for side in (-1, 1):
            things.append((y, '*' + (land.lamp or 'stone_lantern'), 320 + side * (half(y) - 4),
                           96 if land.lamp != 'path_lamp' else 44))
    draw_things(c, land, rnd, things, horizon, height)
    if land.weather and land.weather not in ('fog', 'mist', 'steam'):  # veils would hide the cards' ground
        WEATHER[land.weather](c, rnd, horizon)
    grade(c, .4, top_end=.04, foot_start=.94)
    return surface


def lane(c, land, rnd, way, horizon, height):
    """The ground that the cards stand on: quiet, darker than the scenery, with a step between two fields."""
    kind, bright, deep = land.way
    color = mix(deep, '#2a2450', .34)
    brightness = sum(color) / 3
    if brightness > .4:  # ice and sand would outshine the cards
        color = mix(color, '#1c1c48', 1 - .4 / brightness)
    if land.base in ('water', 'clouds', 'lava'):
        band(c, way, 9, mix(dark(deep, .6), '#0c1030', .4), 6)
    band(c, way, 6, dark(color, .55))
    left, right = way_sides(way)
    c.save()
    line(c, left + right[::-1])
    c.close_path()
    c.clip()
    vanishing = horizon - 560
    if kind == 'boards':
        planks(c, horizon, height, 320, vanishing, rnd, color, 15, far=mix(color, bright, .35))
    elif kind in ('paving', 'stones'):
        paving(c, horizon, height, 320, vanishing, rnd, color, 26, 11 if kind == 'paving' else 9,
               mix(color, bright, .3))
    else:
        open_ground(c, land, rnd, color, bright, horizon, height)
    if kind in ('boards', 'paving'):
        for y in (560, 1320, 2060):
            inlay(c, y, bright)
    elif land.base == 'earth':
        cover = LITTER.get(land.cover, COVERS['none'])
        for y in range(horizon, height, 130):
            cover(c, rnd, lambda x: y, 1, color)
    for y in (940, 1690):
        for i in range(3):
            c.rectangle(0, y + i * 15, WIDTH, 15)
            filled(
                c,
                linear(0, y + i * 15, 0, y + i * 15 + 15, (0, light(color, .42)), (.3, light(color, .12)),
                       (1, dark(color, .5))))
        c.rectangle(0, y + 45, WIDTH, 40)
        filled(c, linear(0, y + 45, 0, y + 85, (0, '#0a0824', .5), (1, '#0a0824', 0)))
    for y in (560, 1320, 2060):
        glow(c, 320, y, 420, '#ffb878', .2, .8)
    c.restore()
    for side in (left, right):
        line(c, side)
        outlined(c, light(bright, .3), 3, .4)


def open_ground(c, land, rnd, color, bright, horizon, height):
    """Trodden earth, snow or ice."""
    c.rectangle(0, horizon, WIDTH, height - horizon)
    filled(c, linear(0, horizon, 0, height, (0, mix(color, bright, .4)), (.2, color), (1, dark(color, .35))))
    for _ in range(420):
        t = rnd.random()
        x, y = rnd.uniform(0, WIDTH), horizon + t * (height - horizon)
        streak(c, x, y, rnd.uniform(14, 60), bright if rnd.random() < .6 else '#141030', .16, rnd.uniform(2, 7))
    for _ in range(300):
        x, y, size = rnd.uniform(0, WIDTH), rnd.uniform(horizon, height), rnd.uniform(1.5, 5)
        ellipse(c, x, y, size * 1.5, size * .7)
        filled(c, light(color, .35) if rnd.random() < .5 else dark(color, .5), .5)


def inlay(c, y, color):
    """The star of the river in the middle of a field."""
    c.save()
    c.translate(320, y)
    c.scale(1, .62)
    for radius, width in ((190, 5), (176, 2), (92, 2)):
        c.arc(0, 0, radius, 0, 2 * math.pi)
        outlined(c, light(color, .2), width, .3)
    for turn, radius, alpha in ((math.pi / 4, 128, .12), (0, 172, .2)):
        star4(c, 0, 0, radius, .2, turn)
        filled(c, light(color, .3), alpha)
    c.restore()


def wide_view(land, seed, sign, size):
    """The way leading into a land, for stories. A sign is one thing more, from the place that the story tells of."""
    rnd, scale = random.Random(seed), size[0] / WIDTH
    height = size[1] / scale
    horizon = round(height * rnd.uniform(.46, .56))
    surface, c = canvas(size[1], size[0])
    c.scale(scale, scale)
    side, end = rnd.choice((-1, 1)), 320 + rnd.uniform(-110, 110)
    depth = height - horizon
    stops = [(320 - side * rnd.uniform(20, 150), height + 40), (320 + side * rnd.uniform(30, 90), horizon + depth * .5),
             (end - side * 26, horizon + depth * .18), (end, horizon + 6)]
    way = [(x, y, 3 + 78 * max(0, (y - horizon) / depth) ** 1.3) for x, y in curve(stops, 90)]
    heaven(c, land, rnd, horizon, moon_left=True)
    BASES[land.base](c, rnd, horizon, land, way)
    things = scatter(land, rnd, way, horizon, height + 30, lambda y: 34 + 150 * (y - horizon) / depth, 500, .8)
    draw_way(c, land, rnd, way)
    things.append((horizon + 8, '*' + land.goal, end, min(130, horizon * .5)))
    glow(c, end, horizon - 20, 120, '#ffc070', .4)
    if sign == 'airship':
        put(c, sign, 320 + side * 190, horizon * .52, 74, rnd, Air(land.haze, .2), 0)
    else:
        x = end + (190 if end < 320 else -190)
        things = [
            t for t in things
            if not (abs(t[2] - x) < 90 and t[0] > horizon + depth * .08 and t[0] < horizon + depth * .5)]
        things.append((horizon + depth * .14, sign, x, 118))
    draw_things(c, land, rnd, things, horizon, height)
    foreground(c, land, rnd, side, height)
    if land.weather:
        WEATHER[land.weather](c, rnd, horizon)
    grade(c, .4, top_end=.1, foot_start=.86)
    return surface


def foreground(c, land, rnd, side, height):
    """What stands right before the eye, dark and cut off by the edge of the picture."""
    name = next(t[0] for t in land.things if t[0] not in LOW and 'burning' not in t[0] and t[0] != 'fire')
    tall = 470 if name in ('bamboo', 'red_column') else 360
    for where, size in ((side, 1), (-side, .66)):
        put(c, name, 320 + where * rnd.uniform(296, 330), height + rnd.uniform(60, 96), tall * size, rnd,
            Air('#10123c', .42), 0)


def list_row(land, seed=1):
    """A strip, 620 x 160: the end of the way with its great thing, and what stands before it."""
    rnd, height, horizon = random.Random(seed), 160, 104
    surface, c = canvas(height, 620)
    c.translate(-10, 0)
    heaven(c, land, rnd, horizon)
    end = 320 if 'great_moon' in land.back else 320 + rnd.choice((-1, 1)) * rnd.uniform(150, 200)
    way = [(x, y, 4 + .55 * (y - horizon))
           for x, y in curve([(320, height + 30), ((320 + end) / 2, height - 16), (end, horizon + 4)], 40)]
    BASES[land.base](c, rnd, horizon, land, way)
    draw_way(c, land, rnd, way)
    things = scatter(land, rnd, way, horizon, height + 46, lambda y: 34 + 1.25 * (y - horizon), 240, .75)
    things = [t for t in things if abs(t[2] - end) > 60]
    glow(c, end, horizon - 30, 110, '#ffc070', .45)
    things.append((horizon + 7, '*' + land.goal, end, 84))
    draw_things(c, land, rnd, things, horizon, height)
    if land.weather:
        WEATHER[land.weather](c, rnd, horizon)
    return surface
