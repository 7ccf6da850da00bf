"""What is pressed: buttons, round keys, tabs."""
import cairo

from draw.base import (GOLD, INK, TURN, body, dark, filled, hollow, light, linear, outlined, paint, radial, rounded,
                       shadow, star4, stroke, trace)
from draw.lettering import cream_fill, text
from draw.skin import piece, put
from draw.skin_boards import gold_line

BUTTONS = {  # face, lip, inner line, rim of the lettering, use
    'primary': ('#e2503a', '#7c1f1e', '#ffd978', '#6e1518', 'the ONE main action of a screen'),
    'second': ('#45a883', '#1b5547', '#d6f3b8', '#123f38', 'what helps: use, claim, add'),
    'plain': ('#96684a', '#4a2a22', '#ecc68c', '#3a1d18', 'what leads away: cancel, later, go there'),
    'gold': ('#f0a93a', '#8a4a1c', '#fff0b0', '#6a3010', 'what costs money, a prize'),
    'blue': ('#4f7fd8', '#22346e', '#c8dcff', '#141f4c', 'what informs, a choice among equals'),
    'off': ('#9b938f', '#57504f', '#cfc6bc', '#4a4444', 'not available now')}


def button(c, w, h, kind, pressed=False, radius=20, thickness=6):
    """A key with thickness below, gloss above and a gold line; pressed, it lies lower and has no gloss."""
    face_color, lip, line = BUTTONS[kind][:3]
    available = kind != 'off'

    def edge(k):
        rounded(k, 0, 0, w, h, radius)

    if available:
        shadow(c, edge, 4, 2, 2 if pressed else 5, .45)
    edge(c)
    filled(c, linear(0, h - 16, 0, h, (0, lip), (1, dark(lip, .35))))
    top, height = (4, h - 4) if pressed else (0, h - thickness)
    if pressed:
        face_color = dark(face_color, .16)

    def face(k):
        rounded(k, 1.5, top + 1.5, w - 3, height - 3, radius - 1.5)

    face(c)
    filled(c, linear(0, top, 0, top + height, (0, light(face_color, 0 if pressed else .3)), (.42, face_color),
                     (1, dark(face_color, .2))))
    if pressed:
        hollow(c, face, 5, 2, 5, .6, dark(lip, .4))
    else:
        c.save()
        face(c)
        c.clip()
        gloss = min(21, h * .28)
        rounded(c, 7, top + 5, w - 14, gloss, radius * .65)
        filled(c, linear(0, top + 4, 0, top + 5 + gloss, (0, '#ffffff', .42 if available else .25),
                         (1, '#ffffff', .04)))
        rounded(c, 2.6, top + 3.2, w - 5.2, height + 10, radius - 2)
        outlined(c, linear(0, top, 0, top + 26, (0, '#fff2d0', .85), (1, '#fff2d0', 0)), 2)
        c.restore()
    inset = 8 if radius > 16 else 6
    rounded(c, inset, top + inset, w - 2 * inset, height - 2 * inset, radius - inset + .5)
    outlined(c, line, 1.8, .85 if available else .4)
    face(c)
    outlined(c, lip, 1.2, .55)
    edge(c)
    outlined(c, INK, 3)


for _kind, (*_, _use) in BUTTONS.items():
    piece(f'btn_{_kind}', 130, 76, (26, 27, 26, 27), 12, _use + '; 60 to 80 high')(
        lambda c, w, h, kind=_kind: button(c, w, h, kind))
    piece(f'btn_small_{_kind}', 90, 50, (20, 21, 20, 21), 10, 'the same, 44 to 58 high')(
        lambda c, w, h, kind=_kind: button(c, w, h, kind, radius=14, thickness=5))
    if _kind != 'off':
        piece(f'btn_{_kind}_down', 130, 76, (26, 27, 26, 27), 12, 'pressed')(
            lambda c, w, h, kind=_kind: button(c, w, h, kind, True))
        piece(f'btn_small_{_kind}_down', 90, 50, (20, 21, 20, 21), 10, 'pressed')(
            lambda c, w, h, kind=_kind: button(c, w, h, kind, True, 14, 5))


@piece('btn_star', 24, 24, None, 0, 'the mark of the main button: one star on the middle of its left and right edge')
def draw_btn_star(c, w, h):
    star4(c, w / 2, h / 2, 9, .3)
    c.set_line_join(cairo.LINE_JOIN_ROUND)
    paint(c, '#7c1f1e')
    c.set_line_width(3.4)
    c.stroke_preserve()
    filled(c, '#fff0b8')


def lettered_button(c, kind, x, y, w, h, caption, size=None, pressed=False):
    """A button with its caption, for pictures that hold both."""
    small = '' if h > 58 else 'small_'
    put(c, f'btn_{small}{kind}' + ('_down' if pressed else ''), x, y, w, h)
    size, middle = size or min(34, h * .44), y + h / 2 - 3 + (4 if pressed else 0)
    if kind == 'primary':
        for star_x in (x + 9, x + w - 9):
            put(c, 'btn_star', star_x - 12, middle - 12)
    text(c, caption, x + w / 2, middle, size, '#e4dcd2' if kind == 'off' else cream_fill, rim_color=BUTTONS[kind][3],
         rim=max(2, size * .09), drop=1.5, spacing=size * .12 if len(caption) < 5 else 1, max_width=w - 40,
         bolder=size * .035)


# Round keys

def medal(c, diameter, color, pressed=False, wood='#7a4530'):
    """A round key: wooden ring, gold line, lacquered face."""
    radius = middle = diameter / 2
    if pressed:
        color, wood = dark(color, .3), dark(wood, .2)

    def edge(k):
        k.arc(middle, middle, radius - 1.5, 0, TURN)

    def face(k):
        k.new_sub_path()
        k.arc(middle, middle, radius * .80, 0, TURN)
        k.close_path()

    shadow(c, edge, 4, 2, 2 if pressed else 5, .5)
    body(c, edge, wood, 3, .45, .5, .5, .35)
    face(c)
    filled(c, radial(middle - radius * .2, middle - radius * .3, radius * 1.15, (0, light(color, .28)), (.5, color),
                     (1, dark(color, .42))))
    hollow(c, face, 3, 1, 5 if pressed else 3, .8 if pressed else .6, '#0a0620')
    if not pressed:
        c.save()
        face(c)
        c.clip()
        trace(c, f'E {middle - radius * .08:.2f} {middle - radius * .44:.2f} {radius * .6:.2f} {radius * .3:.2f}')
        filled(c, linear(0, middle - radius * .8, 0, middle - radius * .14, (0, '#ffffff', .34), (1, '#ffffff', .02)))
        c.restore()
    gold_line(c, face, 2.4, middle - radius, middle + radius)


ROUND = {'blue': ('#2f3d8a', 'usual'), 'red': ('#cf4430', 'the most important one'), 'teal': ('#2f7f78', 'what makes'),
         'violet': ('#6a4ab0', 'events'), 'gold': ('#d8902c', 'rewards')}
for _name, (_color, _use) in ROUND.items():
    for _pressed in (False, True):
        _suffix, _text = ('_down', 'pressed') if _pressed else ('', f'round key ({_use}); put a 56 icon on it')
        piece(f'round_{_name}{_suffix}', 84, 84, None, 12, _text)(
            lambda c, w, h, color=_color, pressed=_pressed: medal(c, w, color, pressed))
for _name, _color in (('red', '#d8452e'), ('teal', '#2f7f78')):
    for _pressed in (False, True):
        _suffix, _text = ('_down', 'pressed') if _pressed else ('', 'hub of a menu wheel; put a 72 icon on it')
        piece(f'hub_{_name}{_suffix}', 116, 116, None, 14, _text)(
            lambda c, w, h, color=_color, pressed=_pressed: medal(c, w, color, pressed))


def sign_on_disc(c, diameter, x, y, color, pressed, sign, widths):
    """A round key with a cream sign that is drawn for a disc of that diameter."""
    c.save()
    c.translate(x, y + (1 if pressed else 0))
    medal(c, diameter, color, pressed)
    for ink, width in zip((INK, '#e8d6b8' if pressed else '#fff3d6'), widths):
        stroke(c, sign, ink, width)
    c.restore()


CROSS = 'M 28 28 L 52 52 M 52 28 L 28 52'
TURN_BACK = 'M 29 19 L 19 28 L 29 37 M 20 28 L 34 28 C 43 28 43 41 34 41 L 30 41'
for _pressed in (False, True):
    _suffix = '_down' if _pressed else ''
    piece('close' + _suffix, 98, 98, None, 0,
          'pressed' if _pressed else 'closes a window; its middle on the upper right corner')(
        lambda c, w, h, pressed=_pressed: sign_on_disc(c, 80, 9, 7, '#cf4430', pressed, CROSS, (13, 7.4)))
    piece('back' + _suffix, 72, 72, None, 0, 'pressed' if _pressed else 'leads back, upper left corner')(
        lambda c, w, h, pressed=_pressed: sign_on_disc(c, 60, 6, 4, '#2f3d8a', pressed, TURN_BACK, (11, 5.8)))

SIGNS = {'left': 'M 34 18 L 22 30 L 34 42', 'right': 'M 26 18 L 38 30 L 26 42',
         'up': 'M 18 34 L 30 22 L 42 34', 'down': 'M 18 26 L 30 38 L 42 26'}
for _name, _sign in SIGNS.items():
    for _pressed in (False, True):
        piece(f'arrow_{_name}' + ('_down' if _pressed else ''), 72, 72, None, 0,
              'pressed' if _pressed
              else f'pages {_name}')(
                  lambda c, w, h, sign=_sign, pressed=_pressed: sign_on_disc(
                      c, 60, 6, 4, '#2f3d8a', pressed, sign, (12, 6.4)))


def green_button(c, middle, radius, sign):
    c.arc(middle, middle, radius, 0, TURN)
    paint(c, linear(0, middle - radius, 0, middle + radius, (0, '#7fd6a8'), (1, '#2f8a66')))
    c.fill_preserve()
    outlined(c, INK, radius / 6)
    stroke(c, sign, '#ffffff', radius / 4)


@piece('plus', 28, 28, None, 0, 'round green plus at the right end of a capsule')
def draw_plus(c, w, h):
    green_button(c, 14, 12, 'M 9 14 L 19 14 M 14 9 L 14 19')


@piece('more', 60, 60, None, 0, 'green key: one more of a number')
def draw_more(c, w, h):
    green_button(c, 30, 26, 'M 19 30 L 41 30 M 30 19 L 30 41')


@piece('less', 60, 60, None, 0, 'green key: one less of a number')
def draw_less(c, w, h):
    green_button(c, 30, 26, 'M 19 30 L 41 30')


# Tabs

def tab_edge(c, w, h, inset, radius, foot):
    trace(c, f'M {inset} {foot} L {inset} {radius} Q {inset} {inset} {radius} {inset} L {w - radius} {inset} '
             f'Q {w - inset} {inset} {w - inset} {radius} L {w - inset} {foot}')


def open_below(c, w, h):
    c.rectangle(-8, -8, w + 16, h + 8)
    c.clip()


@piece('tab_on', 120, 62, (36, 34, 36, 20), 8, 'chosen tab; its foot lies on the upper edge of the panel; vermilion '
                                               'lettering')
def draw_tab_on(c, w, h):
    c.save()
    open_below(c, w, h)
    shadow(c, lambda k: tab_edge(k, w, h, 1.5, 20, h + 2), 4, 1, 0, .4)
    tab_edge(c, w, h, 1.5, 20, h + 2)
    filled(c, linear(0, 0, 0, h, (0, '#fffdf4'), (.6, '#fcf4e0'), (1, '#fbf3df')))
    tab_edge(c, w, h, 1.5, 20, h + 2)
    outlined(c, INK, 3)
    tab_edge(c, w, h, 6, 20, h + 2)
    outlined(c, linear(0, 0, 0, h, (0, '#e59a2e'), (.7, GOLD), (1, GOLD, .2)), 3)
    c.restore()


@piece('tab_off', 120, 54, (36, 30, 36, 20), 8, 'other tab, 8 lower than the chosen one; sand lettering')
def draw_tab_off(c, w, h):
    c.save()
    open_below(c, w, h)
    tab_edge(c, w, h, 1.5, 18, h + 2)
    filled(c, linear(0, 0, 0, h, (0, '#8a5a42'), (.4, '#6b4030'), (1, '#3c211c')))
    tab_edge(c, w, h, 5, 18, h)
    outlined(c, linear(0, 0, 0, h, (0, '#e8b878', .8), (1, '#e8b878', 0)), 1.6)
    tab_edge(c, w, h, 1.5, 18, h + 2)
    outlined(c, INK, 3)
    c.restore()
