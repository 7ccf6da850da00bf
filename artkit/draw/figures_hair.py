"""Hair: every style in front of the face and behind the head.

A lock is a leaf along the curve root - bend - tip. Styles are lists of locks in head coordinates (0, 0 is the middle
of the head; it is 45 to the cheeks and 49 to the chin); later locks lie on top. Each lock has its zigzag of light:
together they make the ring that shines round the head.
"""
import math

from draw.figures_forms import GOLD, INK, fill, line, oval, outline_width, registry, rgb, shade, taper, tint

DOME = [(-53, 6), (-54.5, -18), (-42, -45), (-6, -60), (29, -54.5), (50, -33), (55, -6), (50, 10, 0), (44, -8),
        (30, -22), (12, -29, 0), (-16, -21), (-36, -6), (-46, 12, 0)]
COLORS = {name: rgb(color) for name, color in {
    'ink': '#3d3a5c', 'umber': '#5d3b36', 'chestnut': '#8f5038', 'rust': '#c2623a', 'wheat': '#dba652',
    'silver': '#c3cbe0', 'snow': '#ece9ee', 'teal': '#2f6f78', 'plum': '#7b4470', 'lilac': '#8f7fc4',
    'rose': '#d98692', 'night': '#34508f'}.items()}
FRONT, in_front = registry()
BACK, behind = registry()


def lock(part, root_x, root_y, bend_x, bend_y, tip_x, tip_y, width, color, start=.2, peak=.5, shine=(.3, .44),
         shade_by=(2.0, 1.0), thin=.3, foot=.45):
    """start: how wide it is at the root; peak: where it is widest; shine: between which parts of it the light lies."""
    def at(t):
        u = 1 - t
        return u * u * root_x + 2 * u * t * bend_x + t * t * tip_x, u * u * root_y + 2 * u * t * bend_y + t * t * tip_y

    def across(t):
        u = 1 - t
        dx, dy = u * (bend_x - root_x) + t * (tip_x - bend_x), u * (bend_y - root_y) + t * (tip_y - bend_y)
        length = math.hypot(dx, dy) or 1e-6
        return -dy / length, dx / length

    left, right = [], []
    for t, share in ((0, start), (.22, start + (1 - start) * .6), (peak, 1), (peak + (1 - peak) * .6, .62)):
        (x, y), (nx, ny), half = at(t), across(t), width * share / 2
        left.append((x + nx * half, y + ny * half))
        right.append((x - nx * half, y - ny * half))
    left[0] += (0,)
    right[0] += (0,)

    def beside(t, share):
        (x, y), (nx, ny) = at(t), across(t)
        return x - nx * share * width, y - ny * share * width

    def details(c):
        if outline_width() < 1.6:  # seen large: single hairs
            for share, tone, alpha in ((-.24, tint(color, .3), .55), (.16, shade(shade(color)), .45),
                                       (.30, shade(shade(color)), .4)):
                taper(c, [beside(t, share * f) for t, f in ((.12, .7), (.4, 1.1), (.66, 1), (.9, .3))], .1, 1.0, .1,
                      tone, alpha)
        if shine:
            s, e = shine
            zigzag = ((s, -.42), (s + .02, -.05), (s + .01, .30), (e - .02, .30), (e - .06, .12), (e + .03, -.02),
                      (e - .05, -.18), (e, -.42))
            fill(c, [beside(t, share) + (0,) for t, share in zigzag], tint(color, .42), .7)

    part.form(left + [(tip_x, tip_y, 0)] + right[::-1], color, shade_by=shade_by, light_by=(1.2, 1), light=.3,
              deco=details, thin=thin, foot=foot)


def locks(part, color, rows, **looks):
    for row in rows:
        lock(part, *row, color=color, **looks)


def braid(part, color, points, width, ribbon_color, ends=True):
    """Plaited links along the points."""
    count = len(points)
    for index, (x, y) in enumerate(points):
        share = 1 - .35 * index / count
        part.form([(x - width * share * .55, y - width * .42), (x, y - width * .62, 0),
                   (x + width * share * .55, y - width * .42), (x + width * share * .5, y + width * .25),
                   (x, y + width * .62, 0), (x - width * share * .5, y + width * .25)], color, shade_by=(1.8, 1.6),
                  light_by=(1, 1), thin=.3, deco=lambda c, x=x, y=y: taper(c,
                ((x - width * .3, y - width * .3), (x, y + width * .05), (x + width * .05, y + width * .45)), .3, 1.2,
                .3, shade(shade(color)), .7))
    if ends:
        x, y = points[-1]
        y += width * .55
        lock(part, x, y, x - 3, y + 10, x - 2, y + 19, width * .8, color, start=.5, shine=None)
        part.form([(x - width * .36, y - 3), (x + width * .36, y - 3), (x + width * .36, y + 3),
                   (x - width * .36, y + 3)], ribbon_color, shade_by=(1, 1), light_by=None)


def ribbon(part, x, y, color, size=1, tails=1, side=-1):
    """A bow; its two tails fall to one side."""
    if tails:
        for reach, drop in ((side * 7, 26), (side * 13, 20)):
            part.form([(x, y, 0), (x + reach * .5 * size - 3, y + drop * .5 * size),
                       (x + reach * size - 3, y + drop * size, 0), (x + reach * size + 2, y + drop * size - 4, 0),
                       (x + reach * size + 5, y + drop * size, 0), (x + reach * .5 * size + 4, y + drop * .5 * size)],
                      shade(color, .25), shade_by=(1.4, 1), light_by=None)
    for wing in (-1, 1):
        part.form([(x, y, 0), (x + wing * 6 * size, y - 7 * size), (x + wing * 13 * size, y - 6 * size),
                   (x + wing * 12 * size, y + 5 * size), (x + wing * 5 * size, y + 4 * size)], color,
                  shade_by=(1.5, 1.4))
    part.form(oval(x, y, 3.2 * size, 3.6 * size), tint(color, .15), shade_by=(1, 1))


def bun(part, x, y, radius, color, size=1):

    def deco(c):
        for height in (.1, .42, .72):
            taper(c, ((x - radius * 1.0, y + radius * (height - .5)), (x - radius * .1, y + radius * (height + .15)),
                      (x + radius * .95, y + radius * (height - .75))), .3, 1.5, .3, shade(shade(color)), .65)
        taper(c, ((x - radius * .62, y - radius * .1), (x - radius * .55, y - radius * .62),
                  (x - radius * .02, y - radius * .72)), .5, 3, .5, tint(color, .45), .75)

    part.form(oval(x, y, radius, radius * .93, -.2), color, shade_by=(3, 3), deco=deco, foot=.4)


def dome(part, color):
    """The hair on the skull, under the locks."""
    part.form(DOME, color, shade_by=(3, 3), thin=.3)


@in_front('sweep')
def sweep_front(part, color):
    dome(part, color)
    locks(part, color, ((2, -58, -64, -44, -45, 40, 18), (20, -56, 62, -44, 47, 38, 15),
                        (6, -57, -48, -47, -41, 8, 21), (16, -56, 48, -46, 39, 1, 18),
                        (8, -56, -28, -46, -27, -2, 20), (14, -56, 28, -40, 27, -7, 15),
                        (11, -57, -8, -40, -11, -3, 19), (12, -57, 8, -32, 3, -9, 12)), peak=.56)


@in_front('blunt')
def blunt_front(part, color):
    dome(part, color)
    locks(part, color, ((2, -58, -66, -40, -47, 44, 20), (20, -56, 64, -40, 49, 42, 17)), peak=.7)
    outline = [(-43, -6, 0), (-46, -30), (-20, -54), (12, -57), (38, -47), (46, -24), (43, -5, 0), (36, -7, 0),
               (34.5, -11, 0), (33, -6.5, 0), (20, -6, 0), (18.5, -11, 0), (17, -5.5, 0), (2, -5, 0), (.5, -11, 0),
               (-1, -5, 0), (-17, -5, 0), (-19, -11, 0), (-20.5, -5, 0), (-33, -6, 0), (-34.5, -11, 0), (-36, -6, 0)]

    def deco(c):
        for x in (-34, -19, 0, 18, 34):
            taper(c, ((x, -10), (x * .9, -30), (10 + (x - 10) * .35, -56)), 1.6, 1.3, .2, shade(shade(color)), .8)
        for x in (-39, -26.5, -9.5, 9, 26, 39):
            y = -38 + x * x * .01

            def at(across):
                return x + (across - .1 * x * .5)

            fill(c, [(at(-6), y, 0), (at(0), y - 1.5), (at(6), y, 0), (at(5.4), y + 8, 0), (at(3), y + 5, 0),
                     (at(.6), y + 10, 0), (at(-2), y + 5.5, 0), (at(-6), y + 8, 0)], tint(color, .42), .7)

    part.form(outline, color, shade_by=(3, 2), deco=deco, thin=.3, foot=.45)


@in_front('curtain')
def curtain_front(part, color):
    dome(part, color)
    locks(part, color, ((6, -58, -66, -50, -47, 42, 20), (12, -58, 66, -50, 49, 40, 17),
                        (8, -58, -50, -56, -43, 14, 21), (10, -58, 52, -54, 42, 10, 18),
                        (8, -58, -34, -52, -36, -3, 17), (10, -58, 38, -50, 36, -6, 14)), peak=.6)
    lock(part, 9, -56, 0, -40, -5, -22, 8, color)


@in_front('fringe')
def fringe_front(part, color):
    dome(part, color)
    locks(part, color, ((2, -58, -60, -40, -45, 26, 15), (20, -56, 60, -40, 47, 24, 13),
                        (0, -57, -50, -44, -37, 0, 20), (18, -56, 46, -44, 37, -3, 17),
                        (4, -56, -30, -42, -22, -3, 19), (16, -56, 30, -42, 23, -5, 17),
                        (8, -56, -6, -38, -7, -4, 18), (12, -56, 12, -38, 9, -5, 17)), peak=.6)


@in_front('veil')
def veil_front(part, color):
    dome(part, color)
    locks(part, color, ((4, -58, -66, -46, -47, 42, 20), (20, -56, 64, -44, 48, 36, 16),
                        (24, -56, 50, -46, 42, 4, 18), (20, -57, -58, -50, -38, 26, 24),
                        (22, -57, -40, -48, -24, 22, 22), (24, -56, -14, -44, -14, 6, 19),
                        (25, -56, 8, -40, 2, -8, 15), (25, -56, 34, -42, 30, -8, 12)), peak=.6)


@in_front('tousled')
def tousled_front(part, color):
    dome(part, color)
    locks(part, color, ((24, -44, 52, -62, 67, -52, 21), (8, -44, -40, -66, -67, -48, 22),
                        (18, -44, 36, -72, 50, -75, 20), (10, -44, -18, -72, -46, -73, 21),
                        (12, -44, 18, -76, 26, -86, 18), (10, -44, -2, -74, -14, -87, 20)), peak=.42, start=.6,
          shine=None, foot=.1)
    locks(part, color, ((-4, -58, -64, -46, -49, 18, 16), (18, -57, 62, -44, 50, 16, 14),
                        (0, -58, -52, -48, -44, 0, 19), (16, -57, 50, -46, 42, -4, 17),
                        (2, -57, -36, -48, -33, -5, 18), (14, -57, 34, -44, 32, -9, 16),
                        (6, -57, -18, -44, -17, -7, 18), (10, -57, 20, -36, 17, -8, 15), (9, -57, 0, -40, 0, -5, 15)),
          peak=.55)


@in_front('swept')
def swept_front(part, color):
    dome(part, color)
    locks(part, color, ((-6, -50, -62, -40, -48, 16, 15), (24, -52, 62, -40, 49, 16, 14)), peak=.55, shine=None)
    locks(part, color, ((40, -14, 34, -52, -4, -66, 22), (30, -18, 14, -60, -30, -62, 22),
                        (18, -20, -6, -60, -50, -48, 21), (4, -20, -26, -52, -58, -30, 19),
                        (-10, -18, -40, -44, -58, -12, 16)), peak=.4, start=.35, shine=(.3, .42))
    lock(part, 38, -22, 30, -36, 16, -12, 8, color)


def combed(part, color):
    """Combed back smoothly."""
    outline = [(-50, 14, 0), (-54, -12), (-43, -43), (-6, -58), (29, -53), (50, -32), (53, -4), (48, 14, 0), (44, -4),
               (37, -22), (22, -31), (10, -28, 0), (-12, -32), (-32, -22), (-42, -2)]

    def deco(c):
        for x, y in ((-38, -12), (-29, -24), (-17, -30), (-3, -31), (10, -29), (23, -31), (34, -25), (42, -10)):
            taper(c, ((x, y), (x * .95 - 2, y - 14), (2 + (x - 2) * .3, -60)), 1.8, 1.4, .2, shade(shade(color)), .75)
        for x in (-40, -30, -19, -8, 4, 16, 28, 38):
            y = -43 + x * x * .012
            taper(c, ((x - 1, y + 7), (x - 1.5, y), (x * .9, y - 5)), .4, 4.2, .4, tint(color, .42), .7)

    part.form(outline, color, shade_by=(3, 3), deco=deco, thin=.3)


@in_front('slick')
def slick_front(part, color):
    combed(part, color)
    locks(part, color, ((-38, -20, -50, -4, -45, 24, 8), (44, -18, 52, 0, 47, 22, 7)), shine=None)


@in_front('wisps')
def wisps_front(part, color):
    combed(part, color)
    locks(part, color, ((-14, -50, -56, -30, -45, 48, 11), (26, -50, 58, -30, 47, 44, 9),
                        (8, -52, -26, -44, -27, -10, 8)), peak=.62, shine=(.5, .58), start=.03)


@in_front('crop')
def crop_front(part, color):
    outline = [(-49, 16, 0), (-54, -10), (-45, -40), (-8, -56.5), (29, -52), (49, -31), (53, -4), (47, 16, 0),
               (45, -4), (40, -17, 0), (34, -24, 0), (26, -19, 0), (16, -26, 0), (6, -20, 0), (-5, -26, 0),
               (-16, -19, 0), (-27, -23, 0), (-34, -14, 0), (-41, -10, 0), (-43, 2)]

    def deco(c):
        for x, y in ((-38, -16), (-27, -23), (-5, -26), (16, -26), (34, -24)):
            taper(c, ((x, y), (x - 2, y - 9), (x * .8, y - 16)), 1.9, 1.2, .2, shade(shade(color)), .7)
        for x in (-38, -28, -17, -6, 5, 27, 36):
            taper(c, ((x - 2, -38 + x * x * .011), (x - 1, -43 + x * x * .011), (x + 1.5, -48 + x * x * .011)), .4, 4,
                  .4, tint(color, .42), .6)

    part.form(outline, color, shade_by=(3, 3), deco=deco, thin=.3)


@in_front('curls')
def curls_front(part, color):
    for x, y, radius in ((-47, 16, 10), (-53, 0, 12), (-52, -18, 14), (50, 14, 9), (55, -2, 11), (52, -20, 14),
                         (-42, -38, 16), (41, -41, 15), (-24, -52, 16), (24, -54, 16), (0, -58, 17), (-36, -20, 13),
                         (36, -22, 12), (-22, -28, 14), (24, -31, 13), (-4, -33, 14), (11, -35, 12)):

        def deco(c, x=x, y=y, r=radius):
            taper(c, ((x + r * .5, y - r * .2), (x + r * .3, y + r * .7), (x - r * .5, y + r * .3)), .3, 1.5, .2,
                  shade(shade(color)), .7)
            taper(c, ((x - r * .6, y + r * .05), (x - r * .5, y - r * .6), (x + r * .1, y - r * .65)), .4, 2.6, .4,
                  tint(color, .42), .6)

        part.form(oval(x, y, radius, radius * .95), color, shade_by=(2.2, 2.2), deco=deco, thin=.3)


@in_front('child')
def child_front(part, color):
    locks(part, color, ((4, -50, 4, -72, 18, -74, 9), (2, -50, -4, -70, -14, -68, 8)), shine=None)
    dome(part, color)
    locks(part, color, ((2, -58, -60, -40, -46, 22, 15), (20, -56, 60, -40, 48, 20, 13),
                        (2, -57, -48, -46, -36, -8, 21), (18, -56, 46, -44, 37, -9, 18),
                        (6, -56, -28, -44, -20, -13, 20), (14, -56, 30, -42, 23, -13, 18),
                        (10, -56, 2, -40, 2, -15, 19)), peak=.62)


def nape(part, color, y, width=48):
    """The hair that covers the neck."""
    part.form([(-width, -14), (-40, -46), (0, -56), (40, -46), (width + 4, -14), (width - 2, y * .7), (width * .6, y),
               (0, y + 2), (-width * .6, y), (-width, y * .7)], color, shade_by=None, light_by=None)


def falling(part, color, middle_width, middle_y, end_width, end_y, count, cut=9, lean=0, flat=False):
    ends = []
    gaps = []
    for index in range(count):
        x = end_width - 2 * end_width * index / (count - 1)
        edge = abs(x) / end_width
        y = end_y - edge * edge * 7 + (4 if index % 2 else 0)
        ends.append((x + lean, y, .07 if not flat else 0))
        if index < count - 1:
            gap = x - end_width / (count - 1) * (.8 if not flat else .95) + lean, y - cut * (1 if index % 2 else 1.35)
            gaps.append(gap)
            ends.append(gap + (-.07 if not flat else 0,))

    def details(c):
        for x, y in gaps:
            taper(c, ((x, y + 1), (x * 1.08, y * .55), (x * .62, min(0, y - 50))), 2.2, 1.5, .2, shade(shade(color)),
                  .75)
        for x, y in gaps[::2]:
            taper(c, ((x - 5, y - 6), (x * 1.05 - 5, y * .6), (x * .7 - 4, y * .25)), .3, 2.2, .3, tint(color, .3),
                  .35)

    part.form([(-40, -46), (0, -56), (42, -46), (middle_width * .96, (middle_y - 46) * .5),
               (middle_width + 2, middle_y)] + ends
              + [(-middle_width + lean * .5, middle_y), (-middle_width * .96, (middle_y - 46) * .5)], color,
              shade_by=(4, 2), light_by=(2, 1), foot=.5, deco=details)


@behind('short')
def short_back(part, color, back, accent):
    locks(part, back, ((-20, 0, -52, 20, -42, 38, 16), (-8, 10, -30, 34, -24, 44, 16), (20, 0, 54, 20, 44, 36, 16),
                       (8, 10, 30, 34, 26, 44, 16)), shine=None)


@behind('bob')
def bob_back(part, color, back, accent):
    falling(part, back, 56, 16, 40, 50, 6)


@behind('long')
def long_back(part, color, back, accent):
    falling(part, back, 56, 34, 44, 112, 6, 14, -2)


@behind('halfup')
def halfup_back(part, color, back, accent):
    """A bun with its ribbon over the long hair."""
    long_back(part, color, back, accent)
    bun(part, -4, -64, 14, color)
    part.form([(-16, -55), (-4, -58), (9, -55), (8, -50), (-4, -52), (-15, -50)], accent, shade_by=(1.4, 1.2))


@behind('straight')
def straight_back(part, color, back, accent):
    falling(part, back, 54, 40, 50, 108, 7, 5, 0, True)


@behind('wave')
def wave_back(part, color, back, accent):
    nape(part, back, 40)
    falling(part, back, 58, 20, 30, 60, 3)
    for side, x in ((1, 4), (-1, -2)):
        for turn in ((30, -10, 74, 14, 44, 44, 70, 92, 24), (16, 0, 50, 24, 22, 54, 46, 104, 22)):

            def X(v):
                return x + side * v

            part.form([(X(turn[0] - 9), turn[1], 0), (X(turn[2] - 14), turn[3]), (X(turn[4] - 9), turn[5] + 4),
                       (X(turn[6] - 8), turn[7] - 14), (X(turn[6] - 14), turn[7], 0), (X(turn[6] + 2), turn[7] - 16),
                       (X(turn[6] - 2), turn[7] - 34), (X(turn[4] + 10), turn[5] - 4), (X(turn[2] + 2), turn[3] - 4),
                       (X(turn[0] + 10), turn[1] - 12, 0)], back, shade_by=(2.4, 1.4), light_by=(1.4, 1), foot=.5)


@behind('pony')
def pony_back(part, color, back, accent):
    nape(part, back, 32, 46)
    locks(part, back, ((-26, -46, -96, -70, -84, 44, 30), (-30, -46, -86, -40, -66, 62, 26),
                       (-28, -44, -112, -50, -98, 20, 20)), peak=.55, shine=None)
    locks(part, color, ((-26, -48, -88, -74, -78, 34, 20),), peak=.5, shine=(.28, .36))
    part.form(oval(-33, -50, 6, 8, .7), accent, shade_by=(1.5, 1.5))


@behind('twin')
def twin_back(part, color, back, accent):
    nape(part, back, 32, 46)
    for side in (-1, 1):
        locks(part, back, ((side * 40, -30, side * 92, -36, side * 72, 78, 28),
                           (side * 42, -30, side * 76, -10, side * 58, 66, 24),
                           (side * 42, -30, side * 102, -24, side * 88, 50, 18)), peak=.55, shine=None)
        lock(part, side * 42, -32, side * 88, -34, side * 74, 56, 15, color, shine=(.25, .34))
        part.form(oval(side * 47, -30, 6, 8, -side * .5), accent, shade_by=(1.5, 1.5))


@behind('buns')
def buns_back(part, color, back, accent):
    nape(part, back, 32, 46)
    for side in (-1, 1):
        x = side * 37 + 2
        ribbon(part, x + side * 3, -40, accent, .8, 1, side)
        bun(part, x, -54, 17, color)


@behind('loops')
def loops_back(part, color, back, accent):
    nape(part, back, 32, 46)
    for side in (-1, 1):
        for x, y, rx, ry, turn in ((side * 20 + 2, -72, 11, 19, side * .12),
                                   (side * 38 + 2, -66, 11, 18, side * .62)):

            def ring(c, x=x, y=y, rx=rx, ry=ry, turn=turn):
                for size, sweep in ((1, c.arc), (.46, c.arc_negative)):
                    c.save()
                    c.translate(x, y)
                    c.rotate(turn)
                    c.scale(rx * size, ry * size * (1 if size == 1 else 1.15))
                    c.new_sub_path()
                    sweep(0, 0, 1, 0, math.tau * (1 if size == 1 else -1))
                    c.close_path()
                    c.restore()

            part.form(ring, color, shade_by=(2, 2), light_by=(1.4, 1.4), ink=.9)
        ribbon(part, side * 33 + 2, -50, accent, .7, 1, side)


@behind('topknot')
def topknot_back(part, color, back, accent):
    nape(part, back, 30, 46)
    lock(part, 2, -58, 10, -78, -20, -88, 16, color, shine=None)
    bun(part, 0, -65, 13, color)
    part.form([(-11, -56), (0, -59), (12, -55.5), (11, -50), (0, -53), (-11, -51)], accent, shade_by=(1.4, 1.2))

    def lines(c):
        line(c, [(-20, -62), (22, -68)], 4.6, INK)
        line(c, [(-20, -62), (22, -68)], 2, GOLD)

    part.on(lines)


@behind('tie')
def tie_back(part, color, back, accent):
    nape(part, back, 34)
    locks(part, back, ((-20, 20, -74, 40, -60, 96, 20), (-18, 22, -60, 50, -50, 86, 16)), shine=None)
    ribbon(part, -34, 36, accent, .7, 0)


@behind('braid')
def braid_back(part, color, back, accent):
    nape(part, back, 36)
    braid(part, color, [(-45, 34), (-50, 46), (-53, 58), (-54, 70), (-53, 82)], 17, accent)


@behind('braids')
def braids_back(part, color, back, accent):
    nape(part, back, 32, 46)
    for side in (-1, 1):
        braid(part, color, [(side * 48, 26), (side * 55, 37), (side * 59, 48), (side * 60, 59)], 15, accent)


@behind('cloud')
def cloud_back(part, color, back, accent):
    for x, y, radius in ((-48, 24, 13), (-40, 36, 12), (50, 22, 12), (42, 35, 12), (-22, 40, 12), (24, 40, 12)):
        part.form(oval(x, y, radius), back, shade_by=(2, 2), light_by=None)


HAIRDOS = {  # name: in front, behind
    'sweep': ('sweep', 'long'),
    'bob': ('blunt', 'bob'),
    'pony': ('sweep', 'pony'),
    'twin': ('fringe', 'twin'),
    'buns': ('fringe', 'buns'),
    'topknot': ('slick', 'topknot'),
    'braid': ('veil', 'braid'),
    'braids': ('child', 'braids'),
    'loops': ('wisps', 'loops'),
    'wave': ('curtain', 'wave'),
    'tousled': ('tousled', 'short'),
    'swept': ('swept', 'short'),
    'tail': ('tousled', 'tie'),
    'crop': ('crop', 'none'),
    'curls': ('curls', 'cloud'),
    'shaven': ('none', 'none'),
    'halfup': ('curtain', 'halfup'),
    'hime': ('blunt', 'straight'),
}
