"""The short sounds of the game: one function an event, registered under its file."""
import numpy as np

from sound.synth import (bass, bell, chance, crackle, drum, echo, fade, fiddle, flute, glide, gong, hiss, mix, pluck,
                         seconds, shaker, shape, whoosh, wood)

EFFECTS = {}
D, E, F, A, B = 293.66, 329.63, 369.99, 440., 493.88  # the five tones of the house


def effect(*paths, loudness=.7):
    """Registers what the function returns under sound/PATH.mp3."""
    def register(function):
        for path in paths:
            EFFECTS[f'sound/{path}.mp3'] = function, loudness
        return function
    return register


def run(instrument, notes, step, length, loudness=1.):
    """Notes one after the other, ringing on."""
    return mix(*((instrument(note, length), i * step, loudness * (.8 + .2 * i / len(notes)))
                 for i, note in enumerate(notes)))


def thud(pitch=70., length=.35):
    return drum(pitch, length, .3)


def clang(pitch, length=.6):
    """Metal on metal."""
    t = seconds(length)
    total = sum(np.sin(2 * np.pi * pitch * ratio * t) * np.exp(-t * (7 + 3 * i)) / (1 + .5 * i)
                for i, ratio in enumerate((1, 1.52, 2.29, 3.17, 4.43)))
    return fade(total * .5 + hiss(length, 3000, 9000) * np.exp(-t * 90) * .6, .0008, .05)


def bubble(pitch, length=.12):
    return glide(length, pitch, pitch * 2.1, (1, .2), 1.6) * shape(length, (0, 0), (.1, 1), (1, 0)) ** 1.4


def tap(pitch, length=.09):
    return wood(pitch, length)


# Battle

@effect('bg/battle_arise')
def card_appears():
    return echo(mix((whoosh(.7, 300, 2600, 600, 1, .75), 0, .9), (bell(A * 2, .8), .42, .3)), .2, .8)


@effect('bg/battle_begin', loudness=.85)
def battle_begins():
    roll = [(drum(88, .3), .062 * i, .2 + .5 * (i / 16) ** 2) for i in range(17)]
    return echo(mix(*roll, (drum(56, .9), 1.12, 1.2), (gong(110, 1.6), 1.12, .5)), .2, 1.2)


@effect('bg/battle_drop', loudness=.85)
def card_lands():
    return mix((thud(58, .5), 0, 1), (whoosh(.25, 1400, 300, 900, 2, .1), .01, .35), (tap(300), .005, .5))


@effect('bg/battle_win', loudness=.8)
def won():
    notes = ((D, 0, .18), (F, .16, .18), (A, .32, .18), (D * 2, .48, .9))
    brass = [(fiddle(pitch * octave, length), start, .5) for pitch, start, length in notes for octave in (1, 2)]
    return echo(mix(*brass, (bell(D * 4, 1.4), .48, .4), (bell(A * 4, 1.4), .56, .3), (drum(66, .6), .48, .8)), .22,
                1.4)


@effect('bg/battle_lose')
def lost():
    notes = ((A, 0, .32), (F, .3, .32), (E, .6, .32), (D / 2 * 1.5, .9, .9))
    return echo(mix(*((flute(pitch, length), start, .6) for pitch, start, length in notes), (bass(D / 2, 1.4), .9, .7)),
                .28, 1.6)


@effect('effect/bianshen')
def transforms():
    sparkle = [(bell(pitch * 2, .8), .25 + .05 * i, .3) for i, pitch in enumerate((D, F, A, D * 2, F * 2, A * 2))]
    return echo(mix((whoosh(.8, 250, 4200, 900, 3, .6), 0, 1), (thud(50, .6), .44, 1), *sparkle), .25, 1.2)


@effect('effect/cutin', loudness=.85)
def cut_in():
    return echo(mix((thud(64, .5), 0, 1.2), (clang(620, .5), 0, .5), (whoosh(.3, 3800, 500, 1600, 4, .05), 0, .9)), .36,
                1.4)


@effect('effect/skill_10')
def rising_chime():
    return echo(run(bell, (D, E, F, A, B, D * 2, E * 2, F * 2, A * 2, D * 4), .085, 1.4, .6), .25, 1.4)


@effect('effect/skill_6')
def storm():
    length = 3.2
    wind = mix(*((whoosh(1.5, 300 + 90 * i, 900 - 70 * i, 500, 5 + i, .5), i * .42, .8) for i in range(5)))
    thunder = hiss(2.2, 30, 260, 9) * shape(2.2, (0, 0), (.04, 1), (.2, .5), (.3, .8), (1, 0))
    return echo(
        mix((wind, 0, .8), (thunder, .7, 1.3), (crackle(length, 90, 2000, 8000), 0, .2), (crackle(.3, 40), .7, .7)), .2,
        1.2)


@effect('effect/walk_1')
def step():
    return mix((thud(96, .14), 0, .8), (hiss(.07, 700, 3000) * np.exp(-seconds(.07) * 60), .005, .4))


@effect('module/ostrivane_boss', loudness=.85)
def the_tide_comes():
    """Deep gongs, a slow drum, and a voice of the sea that climbs."""
    beats = [(drum(46, 1), .9 * i, 1.) for i in range(7)] + [(drum(60, .5), .9 * i + .62, .5) for i in range(6)]
    voices = [(fiddle(pitch, 1.7), 1.8 * i, .5) for i, pitch in enumerate((A / 4, A / 4 * 1.06, D / 2, A / 4 * 1.5))]
    surf = whoosh(6.4, 160, 700, 420, 8, .7)
    return echo(mix((gong(62, 6), 0, 1), (gong(87, 3), 5.4, .7), *beats, *voices, (surf, 0, .6)), .3, 2.4)


# The interface

@effect('uiEffect/btn_click', loudness=.45)
def click():
    return mix((tap(720), 0, .8), (tap(430), .004, .5))


@effect('uiEffect/common_add_queue', loudness=.55)
def snaps_into_place():
    return mix((whoosh(.12, 1800, 900, 700, 1, .4), 0, .5), (tap(520), .08, .9), (thud(130, .14), .08, .5))


@effect('uiEffect/common_back', loudness=.45)
def back():
    return whoosh(.26, 1300, 380, 500, 2, .3)


@effect('uiEffect/common_change_filter1', loudness=.55)
def cards_shuffle():
    return mix(*((whoosh(.07, 2600, 1500, 1500, i, .2), .052 * i, .5 + .06 * i) for i in range(6)), (tap(640), .33, .6))


@effect('uiEffect/common_change_filter2', loudness=.5)
def metal_slides():
    return mix((whoosh(.3, 2400, 5200, 700, 3, .7), 0, .7), (clang(1500, .3), .24, .5))


@effect('uiEffect/common_close_popup_window', loudness=.45)
def soft_pop():
    return mix((bubble(480, .09)[::-1], 0, .7), (tap(360), .05, .4))


@effect('uiEffect/common_popup_small', loudness=.45)
def small_pop():
    return mix((bubble(520, .09), 0, .8), (tap(620), .06, .3))


@effect('uiEffect/common_popup_window', loudness=.5)
def paper_unfolds():
    return mix((whoosh(.16, 1500, 3600, 2200, 5, .3), 0, .6), (whoosh(.14, 1900, 4200, 2200, 6, .3), .13, .7),
               (tap(480), .27, .4))


def coins(count, pitch, spread, seed):
    random = chance(seed)
    return mix(*((bell(pitch * random.uniform(.9, 1.25), .4, .8), random.uniform(0, spread), random.uniform(.3, .8))
                 for _ in range(count)))


@effect('uiEffect/common_coin_change1', loudness=.55)
def silver_spent():
    return mix((coins(8, 2400, .34, 1), 0, 1), (shaker(), .05, .5))


@effect('uiEffect/common_coin_change2', loudness=.5)
def beads_clink():
    return mix((bell(A * 4, .6, .7), 0, .7), (bell(B * 4.2, .5, .7), .07, .5), (tap(2100, .06), 0, .4))


@effect('uiEffect/common_craft_success1', loudness=.6)
def composed():
    return echo(run(bell, (A, D * 2, F * 2, A * 2), .07, 1, .7), .2, .9)


@effect('uiEffect/common_craft_success2', loudness=.65)
def treasure_composed():
    return echo(
        mix((run(bell, (D, A, D * 2, F * 2, A * 2, D * 4), .06, 1.3, .6), 0, 1), (gong(220, 1.2), .3, .25),
            (pluck(D, 1.2), 0, .5)), .25, 1.2)


@effect('uiEffect/common_disintegrate', loudness=.6)
def taken_apart():
    return mix((crackle(.7, 80), 0, .9), (whoosh(.6, 2600, 700, 900, 7, .2), .05, .5), (clang(900, .4), 0, .25))


@effect('uiEffect/common_entrust_alarm', loudness=.65)
def alarm():
    return mix(*((bell(A * 2 if i % 2 else F * 2, .3, .8), .11 * i, .8) for i in range(7)), (drum(80, .4), 0, .5))


@effect('uiEffect/common_entrust_click', loudness=.45)
def light_tap():
    return mix((tap(980), 0, .7), (bubble(700, .07), .02, .3))


@effect('uiEffect/common_entrust_general', loudness=.55)
def found():
    return echo(run(pluck, (D * 2, F * 2, A * 2, D * 4), .075, .8, .8), .18, .7)


@effect('uiEffect/common_entrust_move', loudness=.5)
def footsteps():
    return mix(*((step(), .13 * i, .8 if i % 2 else 1) for i in range(6)))


@effect('uiEffect/common_equip_lvlup', loudness=.6)
def hammer_on_metal():
    return echo(mix((clang(1250), 0, 1), (tap(500), 0, .6)), .16, .7)


@effect('uiEffect/common_equip_up', loudness=.65)
def hammer_on_anvil():
    return echo(mix((clang(860, .8), 0, 1), (thud(120, .2), 0, .8), (clang(870, .5), .2, .4)), .18, .8)


@effect('uiEffect/common_equip_success', loudness=.55)
def buckle():
    return mix((whoosh(.12, 900, 1900, 800, 8, .5), 0, .5), (clang(1900, .16), .1, .5), (tap(420), .1, .9))


@effect('uiEffect/common_exp_up', loudness=.5)
def experience():
    return echo(run(bell, tuple(D * 2 * 2 ** (i / 6) for i in range(9)), .045, .5, .5), .18, .7)


@effect('uiEffect/common_get_success', loudness=.6)
def reward():
    return echo(run(pluck, (D, F, A, B, D * 2, F * 2, A * 2, B * 2, D * 4), .05, 1.2, .7), .24, 1)


@effect('uiEffect/common_hero_lvlup', loudness=.6)
def partner_grows():
    return echo(
        mix((run(pluck, (D, F, A, D * 2), .09, 1.2), 0, .7), (bell(A * 2, 1), .3, .5), (flute(D * 2, .5), .28, .3)),
        .22, 1)


@effect('uiEffect/common_hero_upgrade', loudness=.7)
def partner_advances():
    chord = [(fiddle(pitch, .9), .25, .4) for pitch in (D / 2, A / 2, D, F, A)]
    return echo(
        mix((run(pluck, (D, F, A), .08, 1), 0, .8), *chord, (bell(D * 4, 1.2), .3, .4), (drum(60, .6), .25, .9)), .26,
        1.4)


@effect('uiEffect/common_lock_success', loudness=.5)
def lock_shuts():
    return mix((clang(1400, .12), 0, .5), (tap(380), .05, 1), (clang(900, .16), .055, .5))


@effect('uiEffect/common_unlock_success', loudness=.5)
def lock_opens():
    return mix((tap(420), 0, .7), (clang(1500, .2), .07, .5),
               (glide(.16, 700, 1700, (1, .3)) * np.exp(-seconds(.16) * 18), .07, .5))


@effect('uiEffect/common_monkey_clickbox', loudness=.6)
def monkey_in_the_water():
    splash = hiss(.45, 500, 5200, 4) * shape(.45, (0, 0), (.04, 1), (.3, .35), (1, 0))
    squeak = mix((glide(.09, 900, 1900, (1, .5, .3)) * shape(.09, (0, 0), (.3, 1), (1, 0)), 0, 1),
                 (glide(.12, 1200, 2300, (1, .5, .3)) * shape(.12, (0, 0), (.3, 1), (1, 0)), .11, 1))
    return mix((splash, 0, .8), (bubble(260), .12, .5), (bubble(340), .22, .4), (squeak, .16, .45))


@effect('uiEffect/common_monkey_hotspring', loudness=.5)
def hot_spring():
    random = chance(12)
    return mix(
        *((bubble(random.uniform(180, 620), random.uniform(.06, .13)), random.uniform(0, .85), random.uniform(.3, 1))
          for _ in range(24)), (hiss(.95, 1200, 5000, 3) * shape(.95, (0, 0), (.3, 1), (1, 0)), 0, .1))


@effect('uiEffect/common_openbox_success', loudness=.6)
def chest_opens():
    length = .42
    creak = glide(
        length, 210, 330,
        (1, .7, .6, .5, .3)) * (np.sin(2 * np.pi * np.cumsum(np.linspace(26, 60, int(length * 44100))) / 44100) > .2)
    return echo(
        mix((creak * shape(length, (0, .4), (.8, .9), (1, 0)), 0, .28), (thud(110, .25), .38, .8),
            (bell(A * 4, .8), .44, .4), (bell(D * 8, .7), .5, .3)), .18, .8)


@effect('uiEffect/common_shop_refresh_success', loudness=.5)
def goods_renewed():
    return mix((cards_shuffle(), 0, .8), (tap(700), .3, .6), (tap(900), .38, .6), (bell(A * 2, .4), .42, .3))


@effect('uiEffect/common_switch', loudness=.4)
def flip():
    return mix((whoosh(.07, 1200, 2600, 1500, 9, .4), 0, .7), (tap(860, .06), .045, .6))


@effect('uiEffect/common_used_success', loudness=.55)
def pill_taken():
    return echo(
        mix((bubble(210, .1), 0, .9), (bubble(170, .12), .1, .9), (run(bell, (A * 2, D * 4, F * 4), .05, .6), .24, .4)),
        .14, .6)


@effect('uiEffect/eff_battle_failed', loudness=.75)
def defeat_board():
    return echo(mix((gong(82, 2.2), 0, 1), (drum(50, .8), 0, .7)), .25, 1.4)


@effect('uiEffect/eff_battle_win', loudness=.75)
def victory_board():
    return echo(
        mix(
            *((fiddle(pitch, length), start, .45)
              for pitch, start, length in ((A, 0, .1), (A, .12, .1), (D * 2, .24, .6), (F, .24, .6), (D, .24, .6))),
            (drum(66, .5), .24, .8), (bell(D * 4, 1), .26, .35)), .22, 1.2)


@effect('uiEffect/eff_upgrade', loudness=.8)
def house_rises():
    chord = [(fiddle(pitch, 1.5), .5, .36) for pitch in (D / 2, A / 2, D, F, A, D * 2)]
    return echo(
        mix((run(pluck, (D, E, F, A, B, D * 2), .08, 1.4), 0, .8), *chord,
            (run(bell, (D * 2, F * 2, A * 2, D * 4), .1, 1.4), .6, .45), (drum(56, .9), .5, 1),
            (gong(147, 2), .5, .35)), .28, 1.8)


@effect('uiEffect/eff_zhaomu', loudness=.7)
def recruited():
    return echo(
        mix((whoosh(1, 220, 3400, 700, 6, .8), 0, .9),
            (run(bell, (D, F, A, B, D * 2, F * 2, A * 2), .11, 1.2), .1, .45), (thud(60, .6), .86, .8)), .26, 1.4)


@effect('uiEffect/map_change_chapter', loudness=.55)
def page_turns():
    return mix((whoosh(.34, 900, 3800, 2400, 3, .6), 0, .8),
               (hiss(.08, 1500, 6000) * np.exp(-seconds(.08) * 50), .3, .4))


@effect('uiEffect/map_change_customspass', loudness=.55)
def flag_flutters():
    return mix(*((whoosh(.085, 700, 500, 900, i, .2), .075 * i, 1 - .13 * i) for i in range(6)), (tap(500), 0, .4))
