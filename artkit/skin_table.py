#!/usr/bin/python3
"""Writes SKIN.md anew from the skin's register: skin_table.py"""
import sys
from pathlib import Path

HOME = Path(__file__).resolve().parent
sys.path.insert(0, str(HOME))

from draw import icons, skin  # noqa: E402
from families import ui  # noqa: E402

HEAD = '''# The skin, for people who write layouts

Written by `skin_table.py` from the register in `draw/skin*.py`; don't edit it by hand.

All pieces lie on one sheet, `UIRes/UIProject/UI_res/UI_skin.plist`, as `skin/NAME`, the signs as `icon/NAME`. Sizes are
points. A piece with margins (left, top, right, bottom) is a nine-slice: any size from the sum of its margins upwards;
the shadow (air) lies outside of the size and needs no thought. A piece without margins is shown at its size, or scaled
evenly.

| thing | size |
| --- | --- |
| main button, second button, button in a row | 220-300 x 72-80, 150-200 x 64-78, 116 x 62 |
| window: `board` | screen less 14 on each side; contents 40 from its edge |
| title: `plate` | 300-356 x 84, its middle 6 below the board's upper edge; text gold, 32-42 |
| row of a list: `row` | as wide as the list, 97 high, 7 apart; icon 80, text 14 to its right, button 10 from the edge |
| close, return | 98 x 98 with its middle 36 inside the board's upper right corner, 72 x 72 at the upper left |
| bar | 24-28 with a number, 16 and 11 without |

A window of 640 x 960 in numbers, from the upper left (x, y, width, height): `board` 14 60 612 884, `plate` 160 24
320 84, `close` 540 26, `tab_on` 50 122 116 58, `tab_off` 172 130 116 50 (122 apart), `panel` 40 178 560 648, `row`
54 192 532 97 (104 apart); in the row: icon 10 8 80, name from 104, button 406 17 116 62; main button 340 838 236
72.

Nothing that is pressed is smaller than 60 either way. One `btn_primary` a screen. Lettering on dark #fff3d6, on
paper #2a1a24, second rank #7a5636, numbers #b0461e; on buttons cream with a rim in the button's dark (primary
#6e1518, second #123f38, plain #3a1d18, gold #6a3010, blue #141f4c, off #4a4444). Names and text 23-28, remarks
20-21, nothing under 19.
'''


def rows():
    for name, it in skin.PIECES.items():
        pressed = f'{name}_down' in skin.PIECES
        if name.endswith('_down') and name[:-5] in skin.PIECES:
            continue
        margins = ' '.join(map(str, it.slice)) if it.slice else '-'
        use = it.use + ('; pressed: `_down`' if pressed else '')
        yield f'| `{name}` | {it.width} x {it.height} | {margins} | {use} |'


def main():
    table = ['', '## Pieces: `skin/...`', '', '| name | natural size | margins | use |', '| --- | --- | --- | --- |',
             *rows()]
    names = ', '.join(f'`{name}`' for name in [*icons.ICONS, *ui.MORE_SIGNS])
    signs = ['', '## Signs: `icon/...`, 64 x 64', '', names + '.', '',
             'Money and strength: `silver`, `gold` (ingots) or `silver_coin`, `gold_coin`; `bead` magatama, `soul` '
             'samurai soul,',
             '`honour`, `stamina`, `energy`, `power` (battle power), `experience`. `lock` also exists small as '
             '`skin/lock`.']
    (HOME / 'SKIN.md').write_text(HEAD + '\n'.join(table + signs) + '\n', encoding='utf-8')


if __name__ == '__main__':
    main()
