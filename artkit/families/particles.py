"""Particle systems: petals, sparks, smoke, souls, and the pictures that they scatter."""
from __future__ import annotations

import json

from draw.sparks import BLOOD, FIRE, GOLD, ICE, LIGHT, PETAL, SMOKE, THUNDER, WATER, sprite
from unit import Unit, save_png

PICTURES = {  # particle/NAME.png: sprite, hue
    'glow': ('glow', LIGHT), 'petal': ('petal', PETAL), 'flake': ('flake', ICE), 'twinkle': ('twinkle',
            LIGHT), 'spark': ('spark', LIGHT),
    'puff': ('puff', SMOKE), 'flame': ('flame3', FIRE), 'soul': ('flame3', WATER), 'ring': ('ring',
            GOLD), 'drop': ('drop', BLOOD),
    'star': ('star', GOLD), 'electric': ('spark', THUNDER)}
UP, ROUND = [70, 110], [0, 360]
WHITE, CLEAR = [255, 255, 255, 255], [255, 255, 255, 0]


def system(picture, life, size, end_size=None, **more):
    """A system with what all of them need; endless and staying where it was born unless told otherwise."""
    return {'texture': f'particle/{picture}.png', 'max': 80, 'duration': -1, 'life': life, 'at': [0, 0], 'angle': ROUND,
            'speed': [0, 0], 'gravity': [0, 0], 'size': size, 'endSize': end_size or size, 'color': WHITE,
            'endColor': CLEAR, 'position': 'free', **more}


def burst(picture, count, life, size, end_size, speed, **more):
    """All at once, and then no more."""
    return system(picture, life, size, end_size, duration=.1, burst=count, max=count, speed=speed, **more)


def falling_petals(rate, wide, **more):
    return system('petal', [5, 8], [16, 30], [12, 22], rate=rate, max=90, at=[wide, 20], angle=[235, 275],
                  speed=[45, 95], turn=[-120, 120], sway=[26, 3], endColor=[255, 255, 255, 60], **more)


SYSTEMS = {
    # a touch
    'particle/dianjiban': burst('twinkle', 10, [.3, .55], [14, 26], [2, 6], [60, 150], gravity=[0, -160],
                                turn=[-200, 200], add=True),
    'particle/dianjihuan': burst('ring', 2, [.28, .42], [16, 26], [76, 110], [0, 0], add=True,
                                 color=[255, 255, 255, 220]),
    # things that fall over whole screens
    'particle/pe_yinghua': falling_petals(5, 380),
    'particle/pe_fb_yinghua': falling_petals(4, 380),
    'fengmian/fm_hua1': system('petal', [5, 8], [15, 30], [12, 24], texture='fengmian/fm_hua2.png', rate=7, max=70,
                               at=[30, 420], angle=[168, 196], speed=[80, 150], gravity=[0, -9], turn=[-160, 160],
                               sway=[22, 2.4], endColor=[255, 255, 255, 80]),
    'particle/pe_skill_yinghualangman': system('petal', [1.4, 2.4], [22, 44], [14, 30], duration=2.6, rate=70, max=180,
                                               at=[320, 60], angle=[205, 235], speed=[380, 640], turn=[-360, 360],
                                               sway=[30, 1.2], endColor=[255, 255, 255, 120]),
    'particle/pe_story_0101_1': system('spark', [2.4, 4], [8, 18], [2, 6], rate=16, max=70, at=[320, 20],
                                       angle=[75, 105], speed=[60, 150], sway=[18, 1.6], turn=[-90, 90],
                                       color=[255, 196, 110, 255], endColor=[255, 90, 50, 0], add=True),
    # hits
    'particle/pe_beAtk_snow': burst('flake', 22, [.4, .8], [16, 32], [5, 12], [90, 270], gravity=[0, -220],
                                    turn=[-300, 300]),
    'particle/pe_beAtk_xue': burst('drop', 20, [.35, .65], [14, 30], [4, 9], [110, 300], gravity=[0, -520],
                                   turn=[-160, 160]),
    'particle/pe_behurt_hong': burst('spark', 26, [.3, .6], [20, 40], [4, 8], [130, 330], color=[255, 150, 110, 255],
                                     endColor=[220, 40, 30, 0], add=True),
    'particle/pe_behurt_yinghua': burst('petal', 24, [.6, 1.1], [18, 32], [8, 16], [90, 260], gravity=[0, -110],
                                        turn=[-360, 360]),
    # souls that fly to the counter
    'particle/pe_hun': system('soul', [.35, .6], [32, 44], [8, 14], rate=26, max=40, at=[4, 4], angle=UP,
                              speed=[20, 60], add=True, position='grouped', turn=[-20, 20]),
    'particle/pe_hun_bg': system('glow', [.4, .6], [56, 80], [20, 30], rate=16, max=24, color=[120, 180, 255, 190],
                                 endColor=[90, 120, 255, 0], add=True, position='free'),
    'particle/pe_hun_over': burst('twinkle', 18, [.3, .6], [24, 44], [4, 9], [80, 220], color=[180, 220, 255, 255],
                                  endColor=[110, 150, 255, 0], turn=[-160, 160], add=True),
    # flames and smoke
    'particle/pe_huoyan': system('flame', [.35, .7], [44, 80], [10, 20], rate=70, max=90, at=[125, 6], angle=UP,
                                 speed=[70, 170], turn=[-30, 30], endColor=[255, 120, 60, 0], position='grouped'),
    'particle/pe_yanwu': system('puff', [.7, 1.2], [34, 56], [80, 120], rate=22, max=40, at=[120, 6], angle=UP,
                                speed=[60, 130], turn=[-60, 60], color=[230, 220, 235, 190]),
    'particle/pe_nv_huoyan': system('flame', [.3, .55], [20, 34], [5, 10], rate=30, max=30, at=[42, 8], angle=UP,
                                    speed=[30, 80], turn=[-20, 20], endColor=[255, 120, 60, 0], position='grouped'),
    'particle/appearfire': burst('flame', 40, [.4, .8], [48, 84], [12, 22], [190, 330], gravity=[0, 240],
                                 turn=[-40, 40], endColor=[255, 110, 50, 0]),
    'particle/pe_yan': burst('puff', 9, [.35, .6], [24, 42], [56, 84], [60, 190], angle=[-14, 34], gravity=[0, 40],
                             turn=[-90, 90], color=[245, 235, 225, 220]),
    # flying things and their trails
    'particle/pe_shot_snowQiu': system('flake', [.2, .4], [30, 54], [16, 26], rate=60, max=40, at=[8, 8],
                                       speed=[10, 40], turn=[-300, 300], position='grouped'),
    'particle/pe_shot_xuehua': system('flake', [.4, .8], [16, 30], [4, 9], rate=46, max=50, at=[10, 10], speed=[10, 50],
                                      gravity=[0, -60], turn=[-260, 260]),
    'particle/pe_shot_tuowei1': system('twinkle', [.35, .65], [22, 40], [4, 8], rate=60, max=60, at=[8, 8],
                                       speed=[5, 40], color=[255, 214, 120, 255], endColor=[255, 140, 60, 0], add=True),
    'particle/pe_tuowei2': system('puff', [.45, .8], [22, 34], [44, 66], rate=34, max=40, at=[5, 5], speed=[5, 26],
                                  turn=[-90, 90], color=[225, 218, 235, 210]),
    'particle/pe_tuowei_dianqiu': system('electric', [.2, .4], [26, 52], [6, 12], rate=70, max=50, at=[14, 14],
                                         speed=[20, 110], turn=[-720, 720], add=True),
    # round buttons
    'particle/shanguang': system('twinkle', [.5, 1], [14, 30], [3, 7], rate=9, max=20, at=[46, 46], speed=[4, 16],
                                 turn=[-120, 120], color=[255, 236, 170, 255], endColor=[255, 200, 90, 0], add=True,
                                 position='grouped')}


def units():
    return [Unit('particles', draw_particles)]


def draw_particles(out):
    for name, (drawing, hue) in PICTURES.items():
        save_png(sprite(drawing, hue)[0], out / f'particle/{name}.png')
    save_png(sprite('petal', PETAL)[0], out / 'fengmian/fm_hua2.png')
    for name, values in SYSTEMS.items():
        path = out / (name + '.plist')
        path.parent.mkdir(parents=True, exist_ok=True)
        lines = ',\n '.join(f'{json.dumps(key)}: {json.dumps(value)}' for key, value in values.items())
        path.write_text('{' + lines + '}\n', encoding='utf-8')
