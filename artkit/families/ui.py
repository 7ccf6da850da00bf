"""The interface: the skin's sheet, the sheet of common frames, and the loose pictures of the screens."""
import json

import cairo

from draw import (dishes, gear, icons, items, menu, packs, screen_marks, signs, skin, skin_boards, skin_keys,
                  skin_marks, stalls, wheel)
from draw.base import fill, glow
from draw.forms import GOLD, rgb
from draw.treasures import GOLDEN, SILVER
from families import screens
from jpeg import save_jpeg
from unit import Sheet, Unit, picture, save_png

REGISTERED = skin_boards, skin_keys, skin_marks  # importing them fills skin.PIECES
RES = 'UIRes/UIProject/UI_res/'
RED, TEAL, BLUE, VIOLET, AMBER = '#cf4430', '#2f7f78', '#2f3d8a', '#6a4ab0', '#d8902c'  # keys


def using(function, *arguments):
    """The function as a drawing of (context, width, height)."""
    return lambda c, width, height: function(c, width, height, *arguments)


def thing(draw, share=1.0):
    return lambda c, width, height: menu.thing(c, width, height, draw, share)


def key(sign, color=BLUE, pressed=False):
    return lambda c, width, height: menu.key(c, width, sign, color, pressed)


def parts(function, *arguments):
    return lambda part: function(part, *arguments)


def sign(name):
    """A sign of the interface as a thing that keys can show."""
    def on_key(c):
        c.scale(1.16, 1.16)
        icons.ICONS[name](c)
    return lambda part: part.on(on_key)


def keys(path, size, draw, color=BLUE):
    """A key and its pressed look."""
    stem, ending = path.rsplit('.', 1)
    return [(path, size, size, key(draw, color)), (f'{stem}_press.{ending}', size, size, key(draw, color, True))]


def wheel_keys(path, draw, color=BLUE, kind='key'):
    """A key of the home screen's wheels and its pressed look."""
    stem, ending = path.rsplit('.', 1)
    width, height = wheel.KEYS[kind][:2]
    return [(f'{stem}{suffix}.{ending}', width, height, using(wheel.key, draw, color, pressed, kind))
            for suffix, pressed in (('', False), ('_press', True))]


SWORD = parts(gear.weapon, gear.Look('#7f97cf'), gear.sword)
SILVER_COIN, GOLD_COIN = items.coin(rgb(SILVER), 0), items.coin(GOLD, 0)
MENU = 'UI_mainmenu/mainUI_Btn_'
COMMON = [  # name, width, height, a piece of the skin or a drawing
    ('UI_board/biankuanga.png', 60, 60, 'panel'),
    ('UI_board/biankuangb.png', 60, 60, 'night'),
    ('UI_board/circle_blue.png', 130, 130, screen_marks.done_seal),
    ('UI_board/circle_red.png', 80, 80, using(menu.word_disc, '', RED)),
    ('UI_board/itemTape1.png', 260, 50, using(menu.ribbon_caption, RED)),
    ('UI_board/itemTape2.png', 220, 50, 'tag_on'),
    ('UI_board/lightBoard.png', 116, 116, menu.glowing_frame),
    ('UI_board/teamItem_blue.png', 96, 96, 'slot_A'),
    ('UI_board/teamItem_gold.png', 96, 96, 'slot_SS'),
    ('UI_board/teamItem_green.png', 96, 96, 'slot_B'),
    ('UI_board/teamItem_purple.png', 96, 96, 'slot_S'),
    ('UI_board/teamItem_white.png', 96, 96, 'slot_C'),
    ('UI_board/tiao.png', 640, 44, 'night_s'),
    ('UI_button/bt_resBig.png', 220, 80, 'btn_gold'),
    ('UI_button/bt_resbig_press.png', 220, 80, 'btn_gold_down'),
    ('UI_button/bt_tb.png', 260, 70, 'btn_plain'),
    ('UI_button/bt_tb_press.png', 260, 70, 'btn_plain_down'),
    ('UI_button/button_dark.png', 160, 70, 'btn_off'),
    ('UI_button/button_hong.png', 160, 70, 'btn_primary'),
    ('UI_button/button_hong_down.png', 160, 70, 'btn_primary_down'),
    ('UI_button/shop_buy_dark.png', 140, 60, 'btn_off'),
    ('UI_button/shop_markAdd.png', 60, 60, 'more'),
    ('UI_button/teamBtn_blue.png', 140, 60, 'btn_second'),
    ('UI_button/teamBtn_blue_press.png', 140, 60, 'btn_second_down'),
    ('UI_decorate/gouyu.png', 36, 36, thing(items.magatama)),
    ('UI_decorate/infoBoardNick.png', 60, 4, 'line_s'),
    ('UI_decorate/jinbi.png', 36, 36, thing(SILVER_COIN)),
    ('UI_decorate/smallBall.png', 28, 28, 'dot'),
    ('UI_decorate/ui_shihun.png', 36, 36, thing(packs.soul)),
    ('UI_decorate/xiaopan.png', 36, 36, thing(GOLD_COIN)),
    (MENU + '02.png', 100, 100, key(signs.team)),
    (MENU + '03.png', 100, 100, key(signs.strengthen)),
    (MENU + '101.png', 100, 100, key(signs.decompose, TEAL)),
    (MENU + '102.png', 100, 100, key(signs.family, VIOLET)),
    (MENU + '107.png', 100, 100, key(signs.partners)),
    (MENU + '108.png', 100, 100, key(signs.equipment)),
    (MENU + '108pressed.png', 100, 100, key(signs.equipment, BLUE, True)),
    (MENU + '110.png', 100, 100, key(sign('lamp'))),
    (MENU + '111.png', 100, 100, key(signs.bank)),
    (MENU + '115.png', 100, 100, key(parts(packs.gift, '#d8452e'), AMBER)),
    ('boss_yingzi.png', 130, 40, 'floor_shadow'),
    ('icon_jiazu.png', 30, 30, thing(signs.family)),
    ('icon_jinbi.png', 30, 30, thing(GOLD_COIN)),
    ('icon_qifu.png', 30, 30, thing(packs.plaque)),
    ('icon_re.png', 56, 30, using(menu.badge, '火爆', '#d8452e')),
    ('icon_rongyu.png', 30, 30, thing(parts(packs.medal, GOLDEN, '#d8452e'))),
    ('icon_shihun.png', 30, 30, thing(packs.soul)),
    ('icon_tili.png', 30, 30, thing(parts(packs.drop, '#3fb57e', packs.HEART))),
    ('icon_xin.png', 56, 30, using(menu.badge, '新服', '#3fa37c')),
    ('icon_yinbi.png', 30, 30, thing(SILVER_COIN))]
WHEEL = {  # the keys of the two menu wheels
    '01': (sign('map'), RED, 'chief'), '03': (items.flag, BLUE), '04': (signs.skull, VIOLET),
    '06': (sign('blades'), BLUE), '07': (signs.snatch, TEAL), '10': (signs.fists, BLUE),
    '11': (items.compass, TEAL, 'hub'), '12': (signs.battle, TEAL, 'hub'), '13': (signs.popular, VIOLET)}
for _number, _looks in WHEEL.items():
    COMMON += wheel_keys(f'UI_mainmenu/smallIcon_{_number}.png', *_looks)
for _name, _quality in (('bai', 'C'), ('lv', 'B'), ('lan', 'A'), ('zi', 'S')):
    COMMON.append((f'card_card_{_name}.png', 280, 400, using(menu.quality_board, _quality, 2.1)))
for _quality in ('C', 'B', 'A', 'S', 'SS'):
    COMMON.append((f'UI_words/itemMark_{_quality}.png', 64, 50, f'quality_{_quality}'))


def drawn(width, height, source):
    """The picture of an entry, its margins and its air."""
    if not isinstance(source, str):
        surface = picture(width, height)
        source(cairo.Context(surface), width, height)
        return surface, None, 0
    it = skin.PIECES[source]
    if not it.slice:
        surface = picture(width, height)
        c = cairo.Context(surface)
        c.scale(width / (it.width + 2 * it.air), height / (it.height + 2 * it.air))
        c.translate(it.air, it.air)
        it.draw(c, it.width, it.height)
        return surface, None, 0
    surface = picture(width + 2 * it.air, height + 2 * it.air)
    skin.put(cairo.Context(surface), source, it.air, it.air, width, height)
    return surface, it.slice, it.air


def icon_picture(name, size=64):
    surface = picture(size, size)
    icons.put_icon(cairo.Context(surface), name, size / 2, size / 2, size)
    return surface


MORE_SIGNS = {  # things that layouts may show beside the interface's own signs
    'team': signs.team, 'strengthen': signs.strengthen, 'duel': signs.fists, 'decompose': signs.decompose,
    'family': signs.family, 'partners': signs.partners, 'equipment': signs.equipment, 'bank': signs.bank,
    'skull': signs.skull, 'battle': signs.battle, 'popular': signs.popular, 'explore': signs.exploration,
    'experience': signs.experience, 'power': signs.power, 'treasures': signs.treasures, 'formation': signs.formation,
    'speaker': signs.speaker, 'shield': signs.shield_of, 'heart': signs.heart_of,
    'gift': parts(packs.gift, '#d8452e'), 'bead': items.magatama, 'soul': packs.soul,
    'honour': parts(packs.medal, GOLDEN, '#d8452e'), 'stamina': parts(packs.drop, '#3fb57e', packs.HEART),
    'energy': parts(packs.drop, '#f0a52e', packs.BOLT), 'gem': parts(items.brilliant_cut, rgb('#3f86ea')),
    'plaque': packs.plaque, 'compass': items.compass, 'ticket': items.ticket, 'silver_coin': SILVER_COIN,
    'gold_coin': GOLD_COIN}


def skin_sheet(out):
    sheet = Sheet()
    for name, it in skin.PIECES.items():
        sheet.add(f'skin/{name}', skin.picture(name), it.slice, it.air)
    for name in icons.ICONS:
        sheet.add(f'icon/{name}', icon_picture(name))
    for name, draw in MORE_SIGNS.items():
        sheet.add(f'icon/{name}', drawn(64, 64, thing(draw))[0])
    sheet.write(out, RES + 'UI_skin')


def common_sheet(out):
    sheet = Sheet()
    for name, width, height, source in COMMON:
        sheet.add(name, *drawn(width, height, source))
    sheet.write(out, RES + 'UI_common')


ACTIVITY, GROUND, WORDS, KEYS = (RES + folder for folder in ('UI_activity/', 'UI_bg/', 'UI_bigWords/',
                                                             'UI_button_spc/'))
CHAT, DISCOVERY, DUNGEON, SNATCH = (RES + folder for folder in ('UI_chat/', 'UI_discovery/', 'UI_fuben/', 'UI_grab/'))
STAGE = 'UIRes/fubenxuanze/'
FEW = (-14, 14), (14, 15), (0, 2)
STACK = ((-15, 22), (15, 22), (0, 26), (-15, 12), (15, 12), (0, 15), (-14, 2), (1, 4))
HUGE = (-34, 22), (-12, 26), (12, 26), (34, 22), (-24, 13), (0, 16), (24, 13), (-13, 4), (12, 4), (0, -6), (-2, -15)
DESSERTS = (
    dishes.layer_cake, dishes.rice_balls, dishes.ice_cream, dishes.skewer, dishes.moon_cakes, dishes.green_cakes,
    dishes.pear_pastry, dishes.star_balls, dishes.sugar_stick, dishes.tofu_pudding, items.dumplings,
    items.cake)


def heap(places, radius):
    return thing(lambda part: packs.coins(part, GOLD, places, radius))


def big_plate(c, width, height):
    c.translate(width / 2, height * .52)
    c.scale(width / 80, width / 80)
    part = items.Part()
    part.form(items.oval(0, 2, 37, 11), rgb('#f4ecdc'), (2, 2), (1, 1), shade_color=rgb('#c9b8c4'), ink=.4)
    part.form(items.oval(0, .6, 29, 7), rgb('#fffaf0'), (-1, -1.4), None, ink=0, shade_color=rgb('#d8c9cc'))
    part.on(lambda context: items.line(context, [(-24, 6), (0, 9), (24, 6)], .8, rgb('#4b74c4'), .7))
    part.draw(c)


def on_dish(draw):
    """A dessert in a warm light."""
    def dish(c, width, height):
        glow(c, width / 2, height / 2, height * .5, '#ffe9b8', .5)
        menu.thing(c, width, height, draw, .98)
    return dish


def stall(draw):
    def paint_stall(c, width, height):
        c.translate(width / 2, height * .53)
        c.scale(width / 200, width / 200)
        draw(c)
    return paint_stall


def mask(x, y, share_x, share_y):
    """A white part of a picture, the rest clear."""
    return lambda c, width, height: fill(c, f'M {x * width} {y * height} h {share_x * width} v {share_y * height} h '
                                            f'{-share_x * width} Z', '#ffffff')


PICTURES = [
    ('ChopCard/clipUp.png', 100, 100, mask(0, 0, 1, .5)),
    ('ChopCard/cutleft.png', 100, 100, mask(0, 0, .5, 1)),
    ('cards/clipCard.png', 256, 256, mask(0, 0, 1, 1)),
    ('Icon-72.png', 72, 72, menu.app_icon),
    ('UIRes/Dialog/dialog.png', 640, 200, menu.dialogue_box),
    (ACTIVITY + 'bank_bomb_02.png', 260, 110, using(menu.burst, '银币', 2)),
    (ACTIVITY + 'bank_bomb_05.png', 260, 110, using(menu.burst, '银币', 5)),
    (ACTIVITY + 'bank_bomb_10.png', 260, 110, using(menu.burst, '银币', 10)),
    (ACTIVITY + 'chi.png', 170, 80, using(menu.button, '开吃')),
    (ACTIVITY + 'chi_press.png', 170, 80, using(menu.button, '开吃', 'primary', True)),
    (ACTIVITY + 'chongzhi_month.png', 96, 96, key(packs.month_card, AMBER)),
    (ACTIVITY + 'chongzhi_tape1.png', 90, 90, using(menu.corner_ribbon, '热卖', '#d8392e')),
    (ACTIVITY + 'chongzhi_tape2.png', 90, 90, using(menu.corner_ribbon, '推荐', '#d8902c')),
    (ACTIVITY + 'gold_1.png', 130, 110, thing(GOLD_COIN, .9)),
    (ACTIVITY + 'gold_2.png', 130, 110, heap(FEW, 17)),
    (ACTIVITY + 'gold_3.png', 130, 110, heap(STACK, 15)),
    (ACTIVITY + 'gold_4.png', 130, 110, thing(parts(packs.sack, '#c9503c', '金', '#f6e6c4', GOLDEN))),
    (ACTIVITY + 'gold_5.png', 130, 110, thing(parts(packs.open_chest, '#a3543a', GOLDEN, GOLDEN))),
    (ACTIVITY + 'gold_6.png', 130, 110, heap(HUGE, 14)),
    (ACTIVITY + 'gold_egg.png', 90, 110, thing(parts(packs.golden_egg, False), 1.1)),
    (ACTIVITY + 'panzi.png', 420, 150, big_plate),
    (ACTIVITY + 'reward_item_cold.png', 600, 130, 'row_1'),
    (ACTIVITY + 'reward_item_copper.png', 600, 130, 'row_3'),
    (ACTIVITY + 'reward_item_sliver.png', 600, 130, 'row_2'),
    (ACTIVITY + 'yueka.png', 130, 110, thing(packs.month_card)),
    (GROUND + 'main_Umbrella.png', 520, 520, wheel.umbrella),
    (GROUND + 'match_item.png', 600, 140, 'row'),
    (GROUND + 'match_item_mine.png', 600, 140, 'row_mine'),
    (GROUND + 'ui_board1_half.png', 600, 100, 'row_1'),
    (GROUND + 'ui_board2_half.png', 600, 100, 'row_2'),
    (GROUND + 'ui_board3_half.png', 600, 100, 'row_3'),
    (GROUND + 'ui_board_tower.png', 640, 100, 'night'),
    (GROUND + 'ui_match_board1.png', 600, 140, 'row_1'),
    (GROUND + 'ui_match_board2.png', 600, 140, 'row_2'),
    (GROUND + 'ui_match_board3.png', 600, 140, 'row_3'),
    (WORDS + 'cardType_T.png', 70, 70, using(menu.role_badge, BLUE, signs.shield_of)),
    (WORDS + 'cardType_att.png', 70, 70, using(menu.role_badge, RED, SWORD)),
    (WORDS + 'cardType_cure.png', 70, 70, using(menu.role_badge, TEAL, signs.heart_of)),
    (WORDS + 'cardType_nor.png', 70, 70, using(menu.role_badge, AMBER, items.pearl)),
    (KEYS + 'bt_chongzhifanli.png', 96, 96, key(signs.rebate, AMBER)),
    (KEYS + 'bt_shouchonglibao.png', 96, 96, key(parts(packs.gift, '#d8452e'), AMBER)),
    (KEYS + 'bt_xiaofeifanli.png', 96, 96, key(signs.purse_rebate, AMBER)),
    (KEYS + 'bt_zhouyueka.png', 96, 96, key(signs.two_passes, AMBER)),
    *wheel_keys(KEYS + 'btn_beach.png', sign('stall'), TEAL),
    *wheel_keys(KEYS + 'btn_dianfeng.png', signs.peak_swords, VIOLET),
    *wheel_keys(KEYS + 'btn_explore.png', signs.exploration),
    *keys(KEYS + 'btn_godWeapon.png', 100, signs.glowing_weapon, RED),
    *keys(KEYS + 'btn_jewel.png', 100, parts(items.brilliant_cut, rgb('#3f86ea')), VIOLET),
    *wheel_keys(KEYS + 'btn_qifu.png', packs.plaque, TEAL),
    (KEYS + 'btn_sarvo.png', 96, 96, key(signs.cave, VIOLET)),
    (KEYS + 'btn_spit.png', 100, 100, key(signs.talk_book)),
    (KEYS + 'btn_street_icon_bg.png', 85, 60, using(menu.street_tile, False)),
    (KEYS + 'btn_street_icon_bg_pressed.png', 85, 60, using(menu.street_tile, True)),
    (KEYS + 'btn_tevani.png', 96, 96, key(signs.shop_door, TEAL)),
    (KEYS + 'chiji.png', 96, 96, key(dishes.layer_cake, VIOLET)),
    (KEYS + 'gift_box1.png', 96, 96, key(parts(packs.gift, '#3fa37c'), BLUE)),
    (KEYS + 'gift_box2.png', 96, 96, key(parts(packs.gift, '#3f78d8'), TEAL)),
    (KEYS + 'gift_box3.png', 96, 96, key(parts(packs.gift, '#8a4ac8'), BLUE)),
    (KEYS + 'gift_box4.png', 96, 96, key(parts(packs.gift, '#f0a832'), RED)),
    (KEYS + 'icon_aid_had.png', 36, 36, thing(parts(signs.figure_mark, '#a9b4cc'))),
    (KEYS + 'icon_aid_mine.png', 36, 36, thing(parts(signs.figure_mark, '#f7c64c'))),
    *((KEYS + f'icon_beach_level{i}.png', 200, 180, stall(draw)) for i, draw in enumerate(stalls.STALLS, 1)),
    (KEYS + 'refine_select.png', 30, 30, lambda c, w, h: skin_marks.gold_star(c, w / 2, h / 2 + .5, 13)),
    (KEYS + 'tongguanjiangli_over.png', 90, 80, thing(parts(packs.open_chest, '#a3543a', GOLDEN))),
    (KEYS + 'ui_option_soundBar.png', 280, 22, 'fill_gold'),
    (KEYS + 'ui_option_soundBg.png', 280, 22, 'trough'),
    (CHAT + 'chat_vip.png', 60, 40, using(menu.count_badge, 'VIP')),
    (CHAT + 'chat_vip_deco.png', 60, 50, menu.cloud_ornament),
    (CHAT + 'chat_vip_speak.png', 40, 40, thing(signs.speaker)),
    (CHAT + 'icon_du.png', 32, 32, thing(signs.closed_book)),
    (DISCOVERY + 'btn_accept.png', 200, 90, using(menu.button, '探索')),
    (DISCOVERY + 'btn_accept_dark.png', 200, 90, using(menu.button, '探索', 'primary', True)),
    (DISCOVERY + 'bt_stop_tansuo_da.png', 200, 90, using(menu.button, '停止探索', 'plain')),
    (DISCOVERY + 'bt_stop_tansuo_xiao.png', 200, 90, using(menu.button, '停止探索', 'plain', True)),
    (DISCOVERY + 'price_2.png', 100, 80, using(menu.find_mark, 2, 'green', '#3fb57e')),
    (DISCOVERY + 'price_4.png', 100, 80, using(menu.find_mark, 4, 'blue', '#4f97ea')),
    (DISCOVERY + 'price_8.png', 100, 80, using(menu.find_mark, 8, 'violet', '#a567ea')),
    (DUNGEON + 'blueLight.png', 160, 60, menu.light_strip),
    *keys(DUNGEON + 'btn_formChange.png', 90, signs.formation),
    (DUNGEON + 'guanka_yitongguan.png', 140, 90, using(menu.stage_stamp, '已通关')),
    (SNATCH + 'icon_grabMoney.png', 96, 96, thing(parts(packs.sack, '#5f7fb8', '银', '#f6e6c4', SILVER))),
    (SNATCH + 'match_1st.png', 80, 80, using(menu.place_medal, 'gold', 1)),
    (SNATCH + 'match_2nd.png', 80, 80, using(menu.place_medal, 'silver', 2)),
    (SNATCH + 'match_3rd.png', 80, 80, using(menu.place_medal, 'bronze', 3)),
    (SNATCH + 'match_me.png', 80, 80, using(menu.word_disc, '我', '#2f8a66')),
    (RES + 'UI_paihangbang/select_yongzheta.png', 96, 96, key(signs.tower, VIOLET)),
    *((f'{RES}UI_peopleImage/equip_{grade}.png', 260, 340, using(menu.quality_board, grade)) for grade in 'CBAS'),
    (STAGE + 'banzi_jin.png', 160, 50, using(menu.name_plate, 'gold')),
    (STAGE + 'banzi_yin.png', 160, 50, using(menu.name_plate, 'silver')),
    (STAGE + 'banzi_tong.png', 160, 50, using(menu.name_plate, 'bronze')),
    (STAGE + 'banzi_kong.png', 150, 34, menu.hollow_plate),
    (STAGE + 'banzi_jy.png', 80, 36, using(menu.badge, '精英', '#d8392e')),
    (STAGE + 'banzi_td.png', 80, 36, using(menu.badge, '团队', '#3f78d8')),
    ('UIRes/weituo/weituo_1.png', 60, 680, menu.roller),
    ('UIRes/weituo/weituo_2.jpg', 592, 640, menu.letter_paper),
    ('UIRes/weituo/weituo_3.png', 130, 130, using(menu.square_seal, '街坊委托')),
    ('cardui/card_nv.png', 110, 70, using(menu.flame_word, '满怒')),
    ('guide/duihuakuang.png', 120, 90, 'input'),
    ('guide/duihuakuang_jiao.png', 40, 36, menu.pointer),
    ('guide/focusBoard.png', 60, 60, 'chosen'),
    ('guide/puloduijiangji.png', 90, 130, menu.talking_shell),
    ('icons/Piece.png', 32, 32, thing(packs.puzzle_piece)),
    ('logo/sdk_logo.jpg', 640, 960, menu.splash),
    ('logo/sdk_logo.png', 480, 320, using(menu.splash, False)),
    ('story/bian.png', 640, 40, menu.border_strip),
    ('story/black.png', 32, 32, lambda c, w, h: fill(c, f'M 0 0 h {w} v {h} h {-w} Z', '#000000')),
    ('story/showtext.jpg', 640, 300, using(menu.opening_words, '三年之后')),
    ('ui/fightui/baoxiang.png', 38, 38, thing(parts(packs.closed_chest, '#a3543a', GOLDEN))),
    ('ui/fightui/hun.png', 38, 40, thing(packs.soul)),
    ('ui/fightui/jinbi.png', 36, 36, thing(SILVER_COIN)),
    ('ui/fightui/ui_fight_tiaoguo.png', 110, 64, using(menu.speed_key, '跳过', '#96684a')),
    ('ui/fightui/ui_fight_x1.png', 110, 64, using(menu.speed_key, '×1', '#3a4a92')),
    ('ui/fightui/ui_fight_x2.png', 110, 64, using(menu.speed_key, '×2', '#2f7f78')),
    ('ui/fightui/ui_fight_x3.png', 110, 64, using(menu.speed_key, '×3', '#c9503c')),
    ('ui/fightui/ui_juqing.png', 110, 64, using(menu.speed_key, '剧情', '#6a4ab0')),
    ('ui/fightui/ui_lueguo.png', 100, 80, using(menu.button, '略过', 'plain')),
    ('ui/fightui/ui_lueguo_down.png', 100, 80, using(menu.button, '略过', 'plain', True)),
    ('uieffect/direnjineng.png', 220, 64, menu.brush_strip),
    ('uieffect/osvarduihua.png', 400, 200, menu.jagged_bubble)]
for _number, _draw in (('107', signs.partners), ('108', signs.equipment), ('110', sign('lamp'))):
    for _suffix, _pressed in (('', False), ('pressed', True)):
        PICTURES.append((f'{RES}UI_mainmenu/mainUI_Btn_{_number}{_suffix}.png', 100, 100, key(_draw, BLUE, _pressed)))
PICTURES += [(f'{ACTIVITY}tianpin_{kind}.png', 260, 220, on_dish(draw)) for kind, draw in enumerate(DESSERTS, 1)]
HELP = {
    'baowu': signs.treasures, 'gouyu': items.magatama, 'huoban': signs.partners,
    'jiezhijinghua': parts(packs.flask, '#5a8af0', packs.ring_sign), 'jinbi': parts(packs.coins, GOLD, packs.HEAP),
    'jingyan': signs.experience, 'shengduanwan': items.pill(rgb('#e4503c')), 'shihun': packs.soul,
    'yinbi': parts(packs.coins, SILVER, packs.HEAP),
    'yushoujinghua': parts(packs.flask, '#3fb58a', packs.charm_sign), 'zhandouli': signs.power,
    'zhuangbei': signs.equipment}
PICTURES += [(f'newhelpicons/{name}.png', 96, 96, using(menu.framed_thing, draw)) for name, draw in HELP.items()]


def loose_pictures(out, first, last):
    for path, width, height, source in PICTURES[first:last]:
        save = save_jpeg if path.endswith('.jpg') else save_png
        save(drawn(width, height, source)[0], out / path)


def margins(out):
    """slices.json: how loose pictures are stretched."""
    entries = screens.margins()
    for path, _, _, source in PICTURES:
        if isinstance(source, str) and skin.PIECES[source].slice:
            entries[path] = {'slice': list(skin.PIECES[source].slice), 'air': skin.PIECES[source].air}
    lines = ',\n'.join(f'  {json.dumps(path)}: {json.dumps(entry)}' for path, entry in sorted(entries.items()))
    (out / 'slices.json').write_text(f'{{\n{lines}\n}}\n', encoding='utf-8')


def units():
    step = 24
    return [Unit('skin', skin_sheet), Unit('common', common_sheet), Unit('margins', margins)] + \
        [Unit(f'pictures{first}', loose_pictures, (first, first + step)) for first in range(0, len(PICTURES), step)]
