"""Places, part two: what people built. Every lamp also lights the wall and the ground about it."""
import math

import cairo

from draw.base import TURN, dark, filled, glow, light, linear, mix, outlined, paint, radial, rounded, stroke, trace
from draw.places_sky import line
from draw.places_ground import water


def plain(color, k=1.0):
    """No air: colours as they are."""
    return color


def lantern(c, x, y, scale=1.0, tone=None, color='#e2492f', cord=8, lights=None, a=1.0):
    """a hanging paper lantern; x,y is where its cord is tied; s=1: 20 px wide"""
    tone = tone or plain
    yy = y + (cord + 10) * scale
    glow(c, x, yy, 42 * scale, '#ff9c48', .55 * a)
    paint(c, tone('#2a1a24'))
    c.set_line_width(max(.8, 1.3 * scale))
    c.move_to(x, y)
    c.line_to(x, yy - 8 * scale)
    c.move_to(x, yy + 9 * scale)
    c.line_to(x, yy + 20 * scale)
    c.stroke()
    trace(c, 'E %g %g %g %g' % (x, yy, 10.5 * scale, 9.5 * scale))
    filled(
        c,
        radial(
            x - 1 * scale,
            yy + 1 * scale,
            12 * scale,
            (0, '#fff0a8'),
            (.35, '#ffb552'),
            (.8, tone(color, .5)),
            (1, tone('#9c2a20', .5)),
        ),
    )
    if scale > .55:
        paint(c, '#8c2a1c', .5)
        c.set_line_width(.9 * scale)
        for k in (-.55, 0, .55):
            c.move_to(x + k * 8 * scale, yy - 9 * scale)
            c.curve_to(
                x + k * 17 * scale,
                yy - 4 * scale,
                x + k * 17 * scale,
                yy + 4 * scale,
                x + k * 8 * scale,
                yy + 9 * scale,
            )
            c.stroke()
    paint(c, tone('#d9a040'))
    rounded(c, x - 5 * scale, yy - 11.5 * scale, 10 * scale, 3.4 * scale, 1)
    rounded(c, x - 5 * scale, yy + 8 * scale, 10 * scale, 3.4 * scale, 1)
    c.fill()
    paint(c, tone('#e8863a'))
    c.set_line_width(max(1, 3 * scale))
    c.move_to(x, yy + 13 * scale)
    c.line_to(x, yy + 20 * scale)
    c.stroke()
    if lights is not None:
        lights.append((x, yy, 10 * scale, '#ffa24c'))


def garland(
    c, x0, y0, x1, y1, sag, n, scale, tone=None, lights=None, colors=('#e2492f', '#f0a03c', '#e2492f', '#5aa8a0')
):
    """a string of lanterns"""
    paint(c, (tone or plain)('#2a1a24'))
    c.set_line_width(max(1, 1.8 * scale))
    c.move_to(x0, y0)
    c.curve_to(
        x0 + (x1 - x0) * .3,
        y0 + (y1 - y0) * .3 + sag * 1.33,
        x0 + (x1 - x0) * .7,
        y0 + (y1 - y0) * .7 + sag * 1.33,
        x1,
        y1,
    )
    c.stroke()
    for i in range(n):
        t = (i + .5) / n
        lantern(
            c,
            x0 + (x1 - x0) * t,
            y0 + (y1 - y0) * t + 4 * sag * t * (1 - t),
            scale,
            tone,
            colors[i % len(colors)],
            3,
            lights,
        )


def roof(c, x, y, ew, h, tone, rw=None, lift=None, color='#33468e', snow=False, warm=True):
    """hipped roof seen from the front: x middle, y eaves, ew half width, h height"""
    rw = ew * .56 if rw is None else rw
    lift = ew * .13 + 3 if lift is None else lift
    y0 = y - h
    e = max(1.6, h * .1)
    ey = lambda t: y - lift * abs(t) ** 3.2
    cx = lambda t: x + t * (rw + (ew - rw) * .26)
    cy = y0 + h * .62

    def q(t, s):
        ax, ay = (x + t * rw, y0)
        bx, by = (cx(t), cy)
        dx, dy = (x + t * ew, ey(t))
        return (
            (1 - s) ** 2 * ax + 2 * s * (1 - s) * bx + s * s * dx,
            (1 - s) ** 2 * ay + 2 * s * (1 - s) * by + s * s * dy,
        )

    N = 22
    ts = [i / float(N) * 2 - 1 for i in range(N + 1)]
    pts = (
        [q(-1, s / 8.0) for s in range(9)] + [(x + t * ew, ey(t)) for t in ts] + [q(1, 1 - s / 8.0) for s in range(9)]
    )
    line(c, pts)
    c.close_path()
    filled(
        c,
        linear(
            x - ew,
            y0,
            x + ew * .5,
            y,
            (0, tone(light(color, .28))),
            (.45, tone(color)),
            (1, tone(dark(color, .45))),
        ),
    )
    n = max(4, int(ew / (5.0 if ew > 50 else 4.2)))
    for i in range(-n, n + 1):
        t = i / float(n)
        a0, b0, d0 = (q(t, 0), (cx(t), cy), q(t, 1))
        c.move_to(*a0)
        c.curve_to(
            a0[0] + (b0[0] - a0[0]) * 2 / 3,
            a0[1] + (b0[1] - a0[1]) * 2 / 3,
            d0[0] + (b0[0] - d0[0]) * 2 / 3,
            d0[1] + (b0[1] - d0[1]) * 2 / 3,
            *d0
        )
    outlined(c, tone(dark(color, .55)), max(.7, h * .022), .55)
    if snow:
        line(
            c,
            [q(-1, s / 8.0) for s in range(7)]
            + [(x + t * ew * .9, ey(t * .9) - h * (.28 + .05 * math.sin(t * 9 + x))) for t in ts]
            + [q(1, 1 - s / 8.0) for s in range(2, 9)],
        )
        c.close_path()
        filled(c, linear(0, y0, 0, y, (0, tone('#f4f7ff', .6)), (1, tone('#a9b8e6', .8))))
    line(c, [(x + t * ew, ey(t) - e * .4) for t in ts] + [(x + t * ew * .985, ey(t) + e) for t in ts[::-1]])
    c.close_path()
    filled(
        c,
        linear(
            0, y - lift, 0, y + e, (0, tone(light(color, .35))), (1, tone('#c9803a' if warm else dark(color, .4)))
        ),
    )
    if h > 26:
        for i in range(-n, n + 1):
            t = i / float(n)
            c.arc(x + t * ew * .985, ey(t) + e * .35, max(.8, e * .36), 0, TURN)
        filled(c, tone('#f0b860' if warm else light(color, .3)), .9)
    c.set_line_cap(cairo.LINE_CAP_ROUND)
    for t in (-1, 1):
        line(c, [q(t, s / 8.0) for s in range(9)])
        outlined(c, tone(light(color, .4 if t < 0 else .12)), max(1.1, h * .055))
    rh = max(2, h * .11)
    trace(
        c,
        'M %g %g L %g %g Q %g %g %g %g L %g %g L %g %g Q %g %g %g %g L %g %g Z'
        % (
            x - rw - rh * .5,
            y0 + rh * .5,
            x - rw - rh * .9,
            y0 - rh * 1.1,
            x - rw - rh * .6,
            y0 - rh * 2.2,
            x - rw + rh * .7,
            y0 - rh * 2.1,
            x - rw + rh * 1.6,
            y0 - rh * .6,
            x + rw - rh * 1.6,
            y0 - rh * .6,
            x + rw - rh * .7,
            y0 - rh * 2.1,
            x + rw + rh * .9,
            y0 - rh * 1.1,
            x + rw + rh * .5,
            y0 + rh * .5,
        ),
    )
    filled(c, linear(0, y0 - rh * 2, 0, y0 + rh, (0, tone(light(color, .55))), (1, tone(dark(color, .25)))))


def wall(c, x, y, hw, h, rnd, tone, lit=.75, lights=None, sign=False, rail=True):
    """a storey between posts, lattice windows lit from inside"""
    c.rectangle(x - hw, y, 2 * hw, h)
    filled(c, linear(0, y, 0, y + h, (0, tone('#241426')), (.5, tone('#4a2a2c')), (1, tone('#3a2026'))))
    n = max(2, int(round(2 * hw / max(9.0, h * .62))))
    bw = 2 * hw / n
    for i in range(n):
        bx = x - hw + i * bw
        m = bw * .13
        wy, wh = (y + h * .22, h * (.56 if rail else .7))
        on = rnd.random() < lit
        c.rectangle(bx + m, wy, bw - 2 * m, wh)
        if on:
            c.set_source(
                linear(
                    0,
                    wy,
                    0,
                    wy + wh,
                    (0, mix('#ffb347', tone.haze, tone.t * .35)),
                    (.6, mix('#ffdf8a', tone.haze, tone.t * .35)),
                    (1, mix('#ffc765', tone.haze, tone.t * .35)),
                )
            )
        else:
            paint(c, tone('#2b2546'))
        c.fill()
        if h > 15:
            paint(c, tone('#3a1c1c'), .85)
            c.set_line_width(max(.6, h * .026))
            k = 3 if bw > 13 else 2
            for j in range(1, k):
                c.move_to(bx + m + (bw - 2 * m) * j / k, wy)
                c.rel_line_to(0, wh)
            for j in (1, 2):
                c.move_to(bx + m, wy + wh * j / 3.0)
                c.rel_line_to(bw - 2 * m, 0)
            c.stroke()
    if lights is not None:
        lights.append((x, y + h * .6, hw * .8, '#ffb85c'))
    paint(c, tone('#8c3a2c'))
    c.set_line_width(max(1, h * .07))
    for i in range(n + 1):
        c.move_to(x - hw + i * bw, y)
        c.rel_line_to(0, h)
    c.stroke()
    c.rectangle(x - hw, y, 2 * hw, h * .2)
    filled(c, linear(0, y, 0, y + h * .2, (0, tone('#100a20'), .85), (1, tone('#100a20'), 0)))
    if rail:
        ry = y + h * .8
        c.rectangle(x - hw * 1.08, ry, hw * 2.16, h * .07)
        filled(c, tone('#b5623c'))
        c.rectangle(x - hw * 1.08, y + h - h * .05, hw * 2.16, h * .07)
        c.fill()
        if h > 15:
            c.set_line_width(max(.7, h * .04))
            m = int(hw * 2.16 / max(3.5, h * .14))
            for i in range(m + 1):
                c.move_to(x - hw * 1.08 + i * hw * 2.16 / m, ry)
                c.line_to(x - hw * 1.08 + i * hw * 2.16 / m, y + h)
            paint(c, tone('#8c4630'))
            c.stroke()


def house(
    c, x, base, w, n, rnd, tone, storey=None, lights=None, lit=.75, color=None, lanterns=True, snow=False, top=False
):
    """a house of n storeys standing on base, w its full eaves width"""
    storey = storey or w * .26
    color = color or rnd.choice(('#33468e', '#2f5590', '#3d3f8c', '#2c5a86', '#4a3f86'))
    y = base
    ew = w / 2.0
    st = []
    for i in range(n):
        st.append((ew * (1 - .13 * i), storey * (1 - .06 * i)))
    for i, (e, s) in enumerate(st):
        last = i == n - 1
        rh = s * (1.05 if last else .55) * (1.2 if last else 1)
        wall(c, x, y - s, e * .74, s, rnd, tone, lit, lights, rail=i > 0)
        roof(c, x, y - s + 1, e, rh, tone, rw=e * (.5 if last else .8), color=color, snow=snow)
        if lanterns and w > 46:
            for t in (-1, 1):
                lantern(c, x + t * e * .86, y - s + 1 - e * .05, max(.26, w / 260.0), tone, cord=2, lights=None)
        y -= s + rh * (.86 if not last else 1)
    return y


def pagoda(c, x, base, w, n, rnd, tone, lights=None, snow=False):
    y = base
    for i in range(n):
        e = w / 2.0 * (1 - .09 * i)
        s = w * .22 * (1 - .05 * i)
        last = i == n - 1
        rh = s * (1.5 if last else .62)
        wall(c, x, y - s, e * .62, s, rnd, tone, .95, lights, rail=i > 0)
        roof(c, x, y - s + 1, e, rh, tone, rw=e * (.05 if last else .62), lift=e * .22, color='#35508e', snow=snow)
        y -= s + rh * (.82 if not last else 1)
    paint(c, tone('#e8b04a'))
    rounded(c, x - w * .012, y - w * .26, w * .024, w * .3, 1)
    c.fill()
    for k, r in ((.02, .05), (.09, .038), (.15, .028)):
        c.arc(x, y - w * k, w * r, 0, TURN)
        c.fill()
    return y


def junk(c, x, y, scale, tone, rnd, flip=1, lights=None, sail='#c9583c'):
    """a junk under sail; x,y at the water line, s=1: 150 px long"""
    c.save()
    c.translate(x, y)
    c.scale(scale * flip, scale)
    for mx, mh, mw, k in ((30, 120, 44, .8), (-14, 158, 62, 1.0)):
        paint(c, tone('#3a2028'))
        c.set_line_width(3.4)
        c.move_to(mx, -10)
        c.line_to(mx + 2, -mh)
        c.stroke()
        pts_l = []
        pts_r = []
        m = 6
        for i in range(m + 1):
            t = i / float(m)
            yy = -mh + 10 + t * (mh - 40)
            bulge = math.sin(t * 2.6 + .35)
            pts_l.append((mx - mw * (.16 + .2 * bulge), yy - 5))
            pts_r.append((mx + mw * (.4 + .46 * bulge), yy + 9 * (1 - t) - 4))
        line(c, pts_l)
        for p in pts_r[::-1]:
            c.line_to(*p)
        c.close_path()
        filled(
            c,
            linear(
                mx - mw * .3,
                -mh,
                mx + mw * .8,
                -20,
                (0, tone(light(sail, .42))),
                (.5, tone(sail)),
                (1, tone(dark(sail, .5))),
            ),
        )
        paint(c, tone('#4a2420'))
        c.set_line_width(1.8)
        for a, b in zip(pts_l, pts_r):
            c.move_to(*a)
            c.line_to(*b)
        c.stroke()
    trace(
        c,
        'M -78 -26 C -70 -12 -60 -8 -46 -8 L 40 -8 C 58 -10 70 -18 80 -32 L 74 -4 C 68 8 58 12 46 12 L -46 12 C -62 10 -72 0 -78 -26 Z',
    )
    filled(c, linear(0, -30, 0, 12, (0, tone('#9a5c40')), (.5, tone('#5c3430')), (1, tone('#2a1824'))))
    stroke(c, 'M -72 -14 C -62 -1 -48 -1 -40 -1 L 42 -1 C 58 -2 70 -10 77 -22', tone('#e8b04a'), 2)
    trace(c, 'M -70 -24 L -36 -24 L -36 -8 L -60 -8 Z')
    filled(c, tone('#6a3c30'))
    paint(c, mix('#ffd272', tone.haze, tone.t * .4))
    c.rectangle(-60, -20, 8, 8)
    c.rectangle(-48, -20, 8, 8)
    c.fill()
    trace(c, 'M -78 -24 L -32 -24 L -36 -31 L -72 -31 Z')
    filled(c, tone('#35508e'))
    c.restore()
    lantern(c, x - 74 * scale * flip, y - 40 * scale, .8 * scale, tone, cord=2)
    lantern(c, x + 76 * scale * flip, y - 44 * scale, .7 * scale, tone, cord=2)
    if lights is not None:
        lights.append((x - 50 * scale * flip, y - 16 * scale, 10 * scale, '#ffb85c'))
        lights.append((x + 76 * scale * flip, y - 30 * scale, 8 * scale, '#ffa24c'))


def stall(c, x, y, scale, tone, rnd, colors=('#d8452e', '#f4e7cc'), lights=None):
    """a market stall; x middle, y ground, s=1: 150 px wide"""
    c.save()
    c.translate(x, y)
    c.scale(scale, scale)
    for q in (-66, 66):
        c.rectangle(q - 3, -120, 6, 120)
        filled(c, tone('#6b4034'))
    c.rectangle(-64, -100, 128, 62)
    filled(
        c,
        radial(
            0, -76, 80, (0, mix('#ffdf8e', tone.haze, tone.t * .4)), (.6, tone('#d08a40')), (1, tone('#6a3a34'))
        ),
    )
    for i in range(6):
        rounded(c, -56 + i * 19, -62 - rnd.uniform(0, 10), 14, 26, 5)
        filled(c, tone(rnd.choice(('#8c3a2c', '#3f6aa8', '#3fa37c', '#d8a040', '#8a5aa8'))))
    rounded(c, -72, -42, 144, 42, 4)
    filled(c, linear(0, -42, 0, 0, (0, tone('#b8784c')), (.3, tone('#7a4a38')), (1, tone('#3a2028'))))
    c.rectangle(-74, -44, 148, 6)
    filled(c, tone('#e0a870'))
    for i in range(9):
        a = -76 + i * 17
        trace(
            c,
            'M %g -134 L %g -134 L %g -98 Q %g -86 %g -98 Z' % (-62 + i * 13.8, -48.2 + i * 13.8, a + 17, a + 8.5, a),
        )
        q = colors[i % 2]
        filled(c, linear(0, -134, 0, -90, (0, tone(light(q, .3))), (1, tone(dark(q, .3)))))
    c.restore()
    lantern(c, x - 54 * scale, y - 96 * scale, .9 * scale, tone, cord=1, lights=lights)
    lantern(c, x + 54 * scale, y - 96 * scale, .9 * scale, tone, cord=1, lights=lights)


def post(c, x, y, h, w, tone=None, rope=None):
    tone = tone or plain
    rounded(c, x - w / 2, y - h, w, h + 6, w * .3)
    filled(c, linear(x - w / 2, 0, x + w / 2, 0, (0, tone('#a8704c')), (.4, tone('#6b4034')), (1, tone('#2c1820'))))
    rounded(c, x - w * .62, y - h - 4, w * 1.24, 9, 4)
    filled(c, linear(x - w / 2, 0, x + w / 2, 0, (0, tone('#ffdf92')), (.5, tone('#d99a3c')), (1, tone('#7a4420'))))
    for k in (.34, .44):
        paint(c, tone('#cfa26a'))
        c.set_line_width(4)
        c.move_to(x - w / 2 - 1, y - h * (1 - k))
        c.line_to(x + w / 2 + 1, y - h * (1 - k) + 2)
        c.stroke()


def lamp_post(c, x, y, h, tone=None, side=1, scale=1.0, lights=None):
    """square post, arm, brace, lantern"""
    tone = tone or plain
    w = 13 * scale

    def beam(x0, y0, x1, y1, t):
        dx, dy = (x1 - x0, y1 - y0)
        d = math.hypot(dx, dy)
        nx, ny = (-dy / d * t / 2, dx / d * t / 2)
        line(c, [(x0 + nx, y0 + ny), (x1 + nx, y1 + ny), (x1 - nx, y1 - ny), (x0 - nx, y0 - ny)])
        c.close_path()
        filled(
            c,
            linear(
                x0 - abs(nx) - 1,
                y0 - abs(ny) - 1,
                x0 + abs(nx) + 1,
                y0 + abs(ny) + 1,
                (0, tone('#b87c54')),
                (.4, tone('#70453a')),
                (1, tone('#2c1822')),
            ),
        )

    ax, ay = (x + side * 52 * scale, y - h + 20 * scale)
    beam(x, y - h + 62 * scale, x + side * 34 * scale, ay, 6 * scale)
    beam(x - side * 14 * scale, ay, ax + side * 6 * scale, ay, 8 * scale)
    beam(x, y, x, y - h, w)
    rounded(c, x - w * .9, y - 12 * scale, w * 1.8, 16 * scale, 4)
    filled(c, linear(x - w, 0, x + w, 0, (0, tone('#8d87b8')), (1, tone('#2c2850'))))
    trace(
        c,
        'M %g %g L %g %g L %g %g L %g %g Z'
        % (x - w * .8, y - h, x + w * .8, y - h, x + w * .45, y - h - 9 * scale, x - w * .45, y - h - 9 * scale),
    )
    filled(c, linear(x - w, 0, x + w, 0, (0, tone('#ffdf92')), (1, tone('#9a5c24'))))
    lantern(c, ax, ay + 3 * scale, 1.7 * scale, tone, cord=4, lights=lights)
