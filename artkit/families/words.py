"""Lettering: number fonts, chapter titles, names of skills, great words; and the two fonts themselves."""
import csv
import json
import shutil
import subprocess
from pathlib import Path

import cairo

from draw.base import INK, glow, linear, soft
from draw.lettering import brush_word, cream_fill, great_word, numbers, text, title
from unit import Unit, picture, save_png

HOME = Path(__file__).resolve().parent.parent
WORDS = 'UIRes/UIProject/UI_res/UI_bigWords/'
FONTS = {'fzpww.ttf': 'LXGW WenKai:bold', 'FZShaoEr.ttf': 'LXGW WenKai'}
NUMBER_FONTS = {'num_1': (528, 76, 'red'), 'num_2': (636, 92, 'orange'), 'num_3': (528, 76, 'green')}

JOINT = ('回港吃饭', '急件轻拿轻放', '师徒同量天河', '遵医嘱一刀', '黑船白雪接头', '舞到弦断为止', '一舵一叉', '打完这架吃宵夜', '同台不同戏',
         '钟响就别装睡', '红白两案开席', '有头有尾', '三更收灯四更还', '驼背上的弯刀', '伞收船过', '踮脚点亮满街', '三十丈一根绳')
AWAKENED = ('万芯齐明', '抱珠出海', '逆舵冲天', '一声唤名', '伞开天晴', '一锤定心', '天外一寸', '影子谢幕', '满城开饭', '无灯自明',
            '信到灯明', '独叉镇海', '星河归位', '万灯同亮')
ENEMY = {'1': '灭灯合阵', '2': '收灯雷珠', '3': '落灯成雨', '4': '潮头断路', '7': '空灯回响', '8': '影吞长街'}
SKILLS = {  # number of the picture: card whose skill it names
    '09': 13129, '10': 13007, '11': 13101, '12': 13015, '13': 13004, '14': 13003, '15': 13014, '16': 13104,
    '17': 13117, '18': 13122, '19': 13001,
    '20': 13018, '21': 13105, '22': 13006, '23': 13118, '24': 13100, '25': 13102, '27': 13107, '28': 13112,
    '29': 13005, '30': 13124, '31': 13127,
    '32': 13133, '33': 13130, '34': 13021, '35': 13120, '36': 13111, '37': 13116, '38': 13134, '40': 13125,
    '41': 13023, '42': 13131, '43': 13016,
    '44': 13114, '45': 13008, '46': 13103, '47': 13012, '48': 13013, '49': 13119, '50': 13025, '51': 13026,
    '52': 13113, '53': 13009, '54': 13110,
    '55': 13132, '56': 13123, '57': 13020, '58': 13128, '59': 13126, '6': 13000, '60': 13115, '61': 13022,
    '62': 13010, '63': 13108, '64': 13017,
    '65': 13024, '66': 13019, '67': 13121, '68': 13109, '69': 13106, '70': 13002, '71': 13011}


def fire_fill(y0, y1):
    return linear(0, y0, 0, y1, (0, '#fffbe0'), (.4, '#ffd662'), (.62, '#ff9a3c'), (1, '#e8452c'))


def star_fill(y0, y1):
    return linear(0, y0, 0, y1, (0, '#ffffff'), (.45, '#bfe8ff'), (1, '#5a8af0'))


def dusk_fill(y0, y1):
    return linear(0, y0, 0, y1, (0, '#fff0ff'), (.45, '#e0a8ff'), (1, '#8a4ad8'))


LOOKS = {  # fill, rim, light behind
    'SS': (fire_fill, '#5a1410', '#ff9a3c'),
    'S': (cream_fill, '#3a1850', '#b06af0'),
    'joint': (fire_fill, '#3a0c2c', '#ff5a6a'),
    'awakened': (star_fill, '#141c54', '#6fb0ff'),
    'enemy': (dusk_fill, '#1a0c2c', '#6a2a8c')}


def fonts(out):
    """The font files of the system under the names that the client asks for."""
    for name, family in FONTS.items():
        source = subprocess.run(['fc-match', '-f', '%{file}', family], check=True, capture_output=True,
                                text=True).stdout
        shutil.copyfile(source, out / name)


def number_fonts(out):
    for name, (width, height, kind) in NUMBER_FONTS.items():
        surface = picture(width, height)
        c = cairo.Context(surface)
        column = width / 12
        for i, glyph in enumerate('0123456789+-'):
            c.save()
            c.rectangle(i * column, 0, column, height)
            c.clip()
            numbers(c, glyph, (i + .5) * column, height / 2, height * .80, kind, slant=.12, rim=.15)
            c.restore()
        save_png(surface, out / f'NumberEffect/{name}.png')


def chapter_titles(out):
    """The names of the chapters, as they lie on the pictures of the stage list."""
    for chapter in json.loads((HOME / '../data/chapters.json').read_text(encoding='utf-8')):
        group, serial = divmod(chapter['id'], 1000)
        stem = {70: f'guanka{serial}', 73: f'tuandui{serial}', 75: f'huodong{serial}'}[group]
        surface = picture(300, 70)
        c = cairo.Context(surface)
        size = min(50, 268 / len(chapter['name']))
        soft(c, (14, 10, 272, 50),
             lambda k: text(k, chapter['name'], 150, 35, size, '#0a0820', rim_color='#0a0820', rim=5), 5, .8)
        text(c, chapter['name'], 150, 34, size, cream_fill, rim_color=INK, rim=3, drop=2, bolder=size * .03)
        save_png(surface, out / f'UIRes/fubenxuanze/{stem}_name.png')


def skill_name(out, name, word, look):
    """A skill's name for the cut-in, thrown with a brush."""
    surface = picture(420, 120)
    fill, rim_color, halo = LOOKS[look]
    brush_word(cairo.Context(surface), word, 210, 60, 92, 372, fill, rim_color, halo)
    save_png(surface, out / f'skillname/{name}.png')


def skill_names(out, first, last):
    with open(HOME / 'cast.tsv', encoding='utf-8') as lines:
        cast = {int(row['id']): row for row in csv.DictReader(lines, delimiter='\t')}
    names = [(f'wenzi{number}', cast[card]['skill'], cast[card]['quality']) for number, card in SKILLS.items()]
    names += [(f'wenzi{number}', word, 'enemy') for number, word in ENEMY.items()]
    names += [(f'heti{i}', word, 'joint') for i, word in enumerate(JOINT, 1)]
    names += [(f'juexing{i}', word, 'awakened') for i, word in enumerate(AWAKENED, 1)]
    for entry in names[first:last]:
        skill_name(out, *entry)


def great_words(out):
    """Words that bounce in when something has gone well, and the word before the battle power."""
    for name, word in (('jewel_combine', '宝石合成'), ('ui_qinmi_level', '亲密升级')):
        surface = picture(300, 90)
        c = cairo.Context(surface)
        glow(c, 150, 45, 150, '#ffb04a', .5, .3)
        great_word(c, word, 150, 43, 62, weight=.42, spacing=1.04)
        save_png(surface, out / f'{WORDS}{name}.png')
    surface = picture(180, 60)
    title(cairo.Context(surface), '战斗力', 90, 29, 46, 4)
    save_png(surface, out / f'{WORDS}ui_battle_num.png')


def units():
    return [Unit('fonts', fonts), Unit('numbers', number_fonts),
            Unit('chapters', chapter_titles, inputs=('../data/chapters.json',)),
            Unit('great', great_words)] + [Unit(f'skills{first}', skill_names, (first, first + 26), ('cast.tsv',))
                                           for first in range(0, 104, 26)]
