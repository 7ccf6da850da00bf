"""The music: a few hand-written melodies in five tones, and the players who accompany them.

A melody is a line of notes, `tone:beats`: tones 1 to 7 as in numbered notation, `^` an octave higher, `v` lower, 0 a
rest. Chords are the tones on which the bass stands, one a bar.
"""
import numpy as np

from sound.synth import RATE, bass, bell, drum, echo_in_circle, fiddle, flute, gong, pad, pluck, shaker, wood

STEPS = {1: 0, 2: 2, 3: 4, 4: 5, 5: 7, 6: 9, 7: 11}
CHORDS = {1: (1, 3, 5), 2: (2, 4, 6), 3: (3, 5, 1), 4: (4, 6, 1), 5: (5, 2, 6), 6: (6, 1, 3)}


class Piece:
    """A loop of so many bars; whatever rings beyond its end goes on at its beginning."""

    def __init__(self, tempo, bars, key, beats=4):
        self.beat, self.beats, self.key = 60 / tempo, beats, key
        self.sound = np.zeros((2, round(bars * beats * self.beat * RATE)))
        self.random = np.random.default_rng(11)

    def pitch(self, tone, octave=0):
        """Frequency of a tone like 5, '6v' or '1^'."""
        tone = str(tone)
        octave += tone.count('^') - tone.count('v')
        return round(self.key * 2 ** (octave + STEPS[int(tone[0])] / 12), 3)

    def play(self, sound, beat, loudness=.3, place=0., late=0.):
        """place: -1 left, 1 right. late: how unevenly the player's hand falls, in seconds."""
        size = self.sound.shape[1]
        first = int((beat * self.beat + late * self.random.uniform(0, 1)) * RATE) % size
        for side in (0, 1):
            level = loudness * np.sqrt(.5 * (1 + (place if side else -place)))
            start, rest = first, sound
            while len(rest):
                piece = rest[:size - start]
                self.sound[side, start:start + len(piece)] += piece * level
                start, rest = 0, rest[len(piece):]

    def melody(self, notes, bar, instrument, loudness=.3, place=0., octave=0):
        beat = bar * self.beats
        for note in notes.split():
            tone, length = note.split(':')
            length = float(length)
            if tone != '0':
                self.play(instrument(self.pitch(tone, octave), round(length * self.beat, 4)), beat,
                          loudness * self.random.uniform(.9, 1.05), place, .012)
            beat += length

    def finish(self, wet=.24, length=1.8):
        sound = np.array([echo_in_circle(self.sound[side], wet, length, side) for side in (0, 1)])
        return np.tanh(sound / np.abs(sound).max() * 1.25)


def string(frequency, length):
    return pluck(frequency, 2.2)


def soft_string(frequency, length):
    return pluck(frequency, 1.6, 1.7)


def chime(frequency, length):
    return bell(frequency, 2.6, 1.4)


RIVER_A = (
    '3:1.5 5:.5 6:2 5:1 3:1 2:2 1:1.5 2:.5 3:1 5:1 2:4 3:1.5 5:.5 6:1 1^:1 '
    '5:1 6:.5 5:.5 3:2 2:1 3:.5 2:.5 1:1 6v:1 1:4',
    (1, 6, 4, 5, 1, 6, 5, 1))
RIVER_B = (
    '1^:1.5 2^:.5 1^:1 6:1 5:1.5 6:.5 3:2 6:1 1^:1 5:1 3:1 2:3 3:.5 5:.5 6:1.5 '
    '5:.5 6:1 1^:1 2^:1.5 1^:.5 6:2 5:1 3:1 2:1 6v:1 '
    '1:4', (4, 1, 6, 5, 4, 6, 5, 1))


def ladder(chord):
    """The tones of a chord twice over, rising."""
    tones, last, octave = [], 0, 0
    for tone in CHORDS[chord] * 2:
        octave += tone <= last
        tones.append(f'{tone}{"^" * octave}')
        last = tone
    return tones


def broken_chord(piece, bar, chord, order, step, loudness, place=0.):
    tones, octave = ladder(chord), -2 if chord >= 5 else -1
    for i, rung in enumerate(order):
        piece.play(pluck(piece.pitch(tones[rung], octave), 2.2, 1.5), bar * piece.beats + i * step,
                   loudness * piece.random.uniform(.8, 1), place, .014)


def calm():
    """Title and home: the river at night."""
    piece = Piece(68, 24, 293.66)
    for part, (notes, chords) in enumerate((RIVER_A, RIVER_A, RIVER_B)):
        start = part * 8
        if part == 0:
            piece.melody(notes, start, string, .42, -.15)
        else:
            piece.melody(notes, start, flute, .23, .1)
        for i, chord in enumerate(chords):
            bar = start + i
            broken_chord(piece, bar, chord, (0, 1, 2, 3, 4, 3, 2, 1), .5, .15, .3)
            piece.play(bass(piece.pitch(chord, -2), 2.6), bar * 4, .34)
            for tone in CHORDS[chord][::2]:
                piece.play(pad(piece.pitch(tone, -1), 4 * piece.beat), bar * 4, .045, .4 if tone % 2 else -.4)
            if i % 2:
                piece.play(bell(piece.pitch(CHORDS[chord][2], 1), 3, 1.6), bar * 4 + 3, .07, .5)
            if part:
                piece.play(wood(620), bar * 4 + 2, .05, -.4)
                piece.play(shaker(), bar * 4 + 3.5, .02, .4)
    return piece.finish(.3, 2.4)


WALK_A = ('5:.5 6:.5 1^:1 6:.5 5:.5 3:1 2:.5 3:.5 5:1 3:2 5:.5 6:.5 1^:1 2^:.5 1^:.5 6:1 5:1 3:.5 5:.5 2:2 '
          '3:.5 5:.5 6:1 5:.5 3:.5 2:1 1:.5 2:.5 3:1 6v:2 1:.5 2:.5 3:.5 5:.5 2:.5 3:.5 1:.5 6v:.5 1:3 0:1',
          (1, 1, 6, 5, 4, 6, 5, 1))
WALK_B = ('1^:1 6:.5 1^:.5 2^:1 1^:1 6:1 5:.5 6:.5 3:2 5:1 3:.5 5:.5 6:1 5:1 3:1 2:.5 1:.5 2:2 '
          '1^:1 6:.5 1^:.5 2^:1 3^:1 2^:.5 1^:.5 6:.5 5:.5 6:2 5:.5 3:.5 2:.5 3:.5 5:1 6v:1 1:3 0:1', (6, 3, 4, 5, 6, 4,
                                                                                                       5, 1))


def walking():
    """Exploration: on the road with a light bag."""
    piece = Piece(108, 32, 261.63)
    for part, (notes, chords, player) in enumerate(
        ((*WALK_A, soft_string), (*WALK_B, flute), (*WALK_A, flute), (*WALK_B, soft_string))):
        start = part * 8
        piece.melody(notes, start, player, .24 if player is flute else .46, .1)
        if part == 2:
            piece.melody(notes, start, soft_string, .16, -.4, 1)
        for i, chord in enumerate(chords):
            bar = start + i
            for beat, tone in ((0, chord), (1, CHORDS[chord][2]), (2, chord), (3, CHORDS[chord][1])):
                piece.play(bass(piece.pitch(tone, -2 if tone >= 3 else -1), .5), bar * 4 + beat,
                           .34 if beat % 2 == 0 else .24)
                piece.play(wood(760 if beat % 2 else 560), bar * 4 + beat, .09, -.35)
                piece.play(shaker(), bar * 4 + beat + .5, .06, .45)
            for beat in (.5, 1.5, 2.5, 3.5):
                for tone in CHORDS[chord][:2]:
                    piece.play(pluck(piece.pitch(tone, 0), .5, 1.9), bar * 4 + beat, .09, .35, .01)
            if i % 4 == 3:
                piece.play(bell(piece.pitch(5, 1), 2, 1.5), bar * 4 + 2, .07, .5)
    return piece.finish(.18, 1.3)


FIGHT_A = (
    '6:1 6:.5 1^:.5 2^:1 1^:1 6:1.5 5:.5 3:2 2:1 3:.5 5:.5 6:1 5:1 3:3 0:1 6:1 6:.5 1^:.5 2^:1 3^:1 2^:1.5 1^:.5 6:2 '
    '5:.5 6:.5 5:.5 3:.5 2:1 3:1 6v:3 0:1', (6, 6, 2, 3, 6, 4, 5, 6))
FIGHT_B = (
    '3^:1.5 2^:.5 1^:1 2^:1 6:3 5:1 1^:1.5 6:.5 5:1 3:1 5:2 3:2 2:1 3:1 5:1 6:1 '
    '1^:1 2^:1 3^:2 2^:.5 1^:.5 6:1 5:1 3:1 6:3 0:1',
    (4, 6, 4, 5, 2, 4, 5, 6))


def fight(tempo, key, parts, busy):
    """Battle: low strings that run, drums that push, a fiddle above them."""
    piece = Piece(tempo, len(parts) * 8, key)
    for part, (notes, chords, lead) in enumerate(parts):
        start = part * 8
        if lead:
            piece.melody(notes, start, lead, .25 if lead is fiddle else .56 if lead is string else .3, .05)
        for i, chord in enumerate(chords):
            bar = start + i
            run = (0, 0, 2, 0, 1, 0, 2, 1) if not busy else (0, 2, 0, 1, 2, 0, 1, 2)
            for step, place in enumerate(run):
                tone = CHORDS[chord][place]
                piece.play(pluck(piece.pitch(tone, -2 if tone >= 5 else -1), .7, 1.1), bar * 4 + step * .5,
                           .2 if step % 4 == 0 else .14, -.3, .006)
            for beat in (0, 1.5, 2.5) if not busy else (0, .75, 1.5, 2.5, 3.25):
                piece.play(bass(piece.pitch(chord, -3 if chord >= 5 else -2), .6), bar * 4 + beat, .2)
            hits = (0, 1), (1.5, .5), (2, .8), (3, .4), (3.5, .6)
            if busy:
                hits = (0, 1), (.75, .5), (1.5, .7), (2, .9), (2.75, .5), (3.5, .7)
            for beat, force in hits:
                piece.play(drum(58 if force > .7 else 84, .5), bar * 4 + beat, .2 * force, .1 if force > .7 else -.25,
                           .004)
            for beat in range(8):
                piece.play(shaker(), bar * 4 + beat * .5, .09 if beat % 2 else .05, .4)
            piece.play(wood(980), bar * 4 + 1, .1, -.5)
            piece.play(wood(980), bar * 4 + 3, .1, -.5)
            if i == 0:
                piece.play(gong(98, 3), bar * 4, .13, .2)
            if i == 7:
                for step in range(6):
                    piece.play(drum(100 + 8 * step, .3), bar * 4 + 2.5 + step * .25, .13 + .02 * step, -.3 + .1 * step)
            piece.play(pad(piece.pitch(CHORDS[chord][0], -1), 4 * piece.beat), bar * 4, .05, -.4)
            piece.play(pad(piece.pitch(CHORDS[chord][2], -1), 4 * piece.beat), bar * 4, .05, .4)
    return piece.finish(.16, 1.2)


def battle():
    """Against stages: driving."""
    return fight(126, 220,
                 ((*FIGHT_A, string), (*FIGHT_A, fiddle), (*FIGHT_B, fiddle), (*FIGHT_A, string), (*FIGHT_B, flute)),
                 False)


def duel():
    """Against players: faster, a tone higher."""
    return fight(148, 246.94, ((*FIGHT_B, fiddle), (*FIGHT_A, string), (*FIGHT_A, fiddle), (*FIGHT_B, flute),
                               (*FIGHT_B, fiddle), (*FIGHT_A, fiddle)), True)


def signet():
    """The first bars of the river's tune, on bells."""
    piece = Piece(84, 5, 293.66)
    piece.melody(RIVER_A[0][:len('3:1.5 5:.5 6:2 5:1 3:1 2:2')], 0, chime, .4)
    piece.play(bass(piece.pitch(1, -2), 2.6), 0, .3)
    return piece.finish(.3, 2)
