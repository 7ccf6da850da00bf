"""Places, part six: the thirty lands of the road, each as a row of choices; `places_scenes` makes pictures of them."""
from dataclasses import dataclass

NIGHT = '#0c1134', '#222c74', '#6656a8', '#c890ac'
DEEP_NIGHT = '#080d2a', '#18205c', '#3c4498', '#7a78c0'
DAWN = '#1c2a66', '#5560b0', '#d08cac', '#ffd09a'
DUSK = '#14184a', '#4a3a8c', '#c05f80', '#ffb070'
GOLDEN = '#2c3a80', '#8a6ab0', '#f0a07a', '#ffe0a0'
FOG = '#1a2450', '#44508c', '#8a90b8', '#c8c0d0'
JADE = '#0a1436', '#1c3a70', '#4a80a4', '#a8c8c8'
SNOW = '#0d1338', '#2c3a88', '#7a84cc', '#d8c8e4'
VIOLET = '#120c30', '#38206a', '#7a429c', '#c884b8'
STORM = '#070a20', '#161c44', '#2c3464', '#5a5a8c'
EMBER = '#140a24', '#3c1838', '#8a3040', '#ff9a50'
CAVE = '#060a26', '#0e1c48', '#1c4478', '#6ac8d0'
HALL = '#2a1024', '#5a2030', '#a8502e', '#ffce78'


@dataclass(frozen=True)
class Land:
    """What a land is made of. Things are (name, how often, height against a tree of that distance)."""
    title: str
    sky: tuple
    haze: str
    ground: tuple           # far and near colour of what lies beside the way
    way: tuple              # kind of surface, its light and its dark colour
    things: tuple
    goal: str               # what stands at the end of the way
    back: tuple = ('hills',)  # what closes the horizon, the farthest first
    base: str = 'earth'     # what lies beside the way: earth, water, clouds, lava, ice, floor
    cover: str = 'grass'    # strokes upon the earth: grass, sand, snow, flowers, none
    lamp: str = 'path_lamp'
    weather: str = ''
    moon: str = 'moon'      # moon, sun or nothing
    river: float = .9       # how bright the river of stars is


STONE = 'stones', '#e6d3d8', '#a79ac0'
GREY_PAVING = 'paving', '#a9a4d0', '#5c5a98'
BOARDS = 'boards', '#c08a68', '#7a4c40'
EARTH = 'earth', '#d8bca4', '#9c7a7c'

LANDS = (
    Land('harbour market at dawn', DAWN, '#c88fb0', ('#a090c0', '#4a4a8c'), BOARDS,
         (('market_stall', 5, 1.1), ('crates', 1, .4), ('barrels', 1, .4), ('town_house', 3, 1.3), ('ship', 5, 1.3)),
         'lighthouse', ('hills', 'town'), 'water', lamp='post_lamp', moon='sun', river=.5),
    Land('cherry blossom river path', NIGHT, '#b88ac0', ('#8f88c4', '#30548a'), STONE,
         (('cherry', 10, 1.2), ('stone_lantern', 1, .5), ('cottage', 1, 1), ('boulder', 1, .3), ('bush', 1, .4)),
         'arch_bridge', ('hills', 'stream'), cover='flowers', weather='petals'),
    Land('bamboo grove with stone lanterns', JADE, '#7fa4c0', ('#6aa4a4', '#1c4c60'), STONE,
         (('bamboo', 12, 1.5), ('stone_lantern', 4, .55), ('boulder', 1, .3), ('fern', 2, .35)),
         'cottage', ('woods',), lamp='', weather='fireflies', river=.6),
    Land('old wooden pier in fog', FOG, '#a0a4c4', ('#7c88b4', '#28386c'), BOARDS,
         (('reeds', 6, .6), ('small_boat', 4, .36), ('ship', 2, 1.3), ('boulder', 2, .3), ('barrels', 1, .45)),
         'cottage', ('hills',), 'water', lamp='post_lamp', weather='fog', river=.25),
    Land('green tea terraces on a hill', DAWN, '#a8a4c8', ('#74a89c', '#1f5a60'), EARTH,
         (('tea_row', 12, .32), ('oak', 3, 1.1), ('cottage', 2, 1), ('bush', 1, .4)),
         'tower', ('peaks', 'hills'), river=.45),
    Land('lantern street at night', NIGHT, '#9a6fae', ('#6a62a8', '#2c2c64'), GREY_PAVING,
         (('town_house', 9, 1.2), ('market_stall', 4, .9), ('lamp_pine', 4, 1.1), ('crates', 2, .4), ('stone_lantern', 2, .5)),
         'tower', ('town',), 'floor', lamp='post_lamp', weather='lanterns'),
    Land('snowy mountain shrine', SNOW, '#a8b0e4', ('#d4d4f4', '#6c7cc0'), ('earth', '#f4f0ff', '#a0a8dc'),
         (('snowy_pine', 10, 1.3), ('snow_rock', 2, .35), ('stone_lantern', 2, .5), ('snow_house', 1, 1.2)),
         'snow_gate', ('alps',), cover='snow', weather='snow'),
    Land('red maple forest in autumn', DUSK, '#b87a9c', ('#a86a80', '#4a2c54'), STONE,
         (('maple', 9, 1.2), ('amber_maple', 4, 1.1), ('boulder', 1, .3), ('cottage', 1, 1), ('stone_lantern', 1, .5)),
         'temple_hall', ('hills', 'woods'), cover='leaves', weather='leaves', river=.6),
    Land('busy stall street with awnings', DUSK, '#b07a9c', ('#8a6a98', '#3a2c5c'), GREY_PAVING,
         (('market_stall', 12, 1.15), ('town_house', 4, 1.4), ('crates', 2, .5), ('barrels', 2, .5)),
         'gate', ('town',), 'floor', lamp='post_lamp', weather='lanterns', river=.5),
    Land('moonlit lake with small boats', DEEP_NIGHT, '#7c86c8', ('#5a6cb8', '#141c50'), ('stones', '#d0d0f0', '#8088bc'),
         (('small_boat', 7, .4), ('lotus', 7, .34), ('reeds', 2, .6), ('boulder', 1, .25)),
         'arch_bridge', ('hills',), 'water', lamp='path_lamp', weather='fireflies'),
    Land('red castle gate with banners', DUSK, '#a8709c', ('#8a6494', '#34285c'), GREY_PAVING,
         (('banner', 8, 1), ('mountain_pine', 3, 1.1), ('red_column', 2, .9), ('stone_lantern', 2, .5)),
         'castle', ('hills',), cover='none', lamp='torch', river=.5),
    Land('hot spring village in steam', NIGHT, '#a498c8', ('#8090b8', '#2a3c6c'), STONE,
         (('hot_pool', 8, .42), ('cottage', 5, 1), ('mountain_pine', 3, 1.1), ('boulder', 2, .3), ('stone_lantern', 1, .5)),
         'cottage', ('peaks',), weather='steam'),
    Land('ruined temple in the jungle', JADE, '#6a9cac', ('#5a9c94', '#12403c'), ('paving', '#a8b8b0', '#4c6c70'),
         (('palm', 4, 1.2), ('column', 6, .9), ('fern', 6, .45), ('oak', 5, 1.3), ('boulder', 1, .3)),
         'ruin', ('woods',), lamp='torch', weather='fireflies', river=.5),
    Land('windy cliff road above the sea', DAWN, '#9aa4d0', ('#6c8cc4', '#1c3c78'), ('earth', '#e0d0bc', '#94887c'),
         (('boulder', 5, .45), ('mountain_pine', 4, 1), ('ship', 2, 1.1), ('banner', 1, .8)),
         'lighthouse', ('hills',), 'water', weather='wind', moon='sun', river=.3),
    Land('blue crystal ice cave', CAVE, '#3c88b8', ('#3c84b4', '#10245c'), ('ice', '#d4f4ff', '#6ca4d8'),
         (('crystal', 9, .95), ('snow_rock', 5, .35)), 'crystal', ('cave',), 'ice', lamp='', weather='sparks', moon='',
         river=0),
    Land('desert canyon with tents', GOLDEN, '#d89c94', ('#e8b084', '#96506c'), ('earth', '#ffe4b8', '#d09c84'),
         (('sandstone', 7, 1.3), ('tent', 5, .8), ('palm', 2, 1), ('boulder', 1, .25)),
         'tent', ('mesas',), cover='sand', lamp='torch', moon='sun', river=.35),
    Land('floating islands in the clouds', NIGHT, '#b0a0d8', ('#c4b0e0', '#4c4c9c'), ('stones', '#f0e4f0', '#a8a0cc'),
         (('cherry', 2, 1), ('mountain_pine', 5, 1), ('tower', 2, 1.4), ('cottage', 2, 1), ('stone_lantern', 1, .5)),
         'temple_hall', ('peaks',), 'clouds'),
    Land('volcano forge with lava', EMBER, '#a04a50', ('#b83c28', '#380e20'), ('earth', '#9c7a80', '#544054'),
         (('lava_rock', 8, .5), ('forge', 2, 1.1), ('fire', 2, .4), ('dead_tree', 2, 1.1)),
         'volcano', ('peaks',), 'lava', lamp='torch', weather='embers', moon='', river=0),
    Land('sunflower fields with windmills', GOLDEN, '#d8a0a0', ('#b8b070', '#4a6a58'), EARTH,
         (('sunflower', 16, .55), ('windmill', 3, 1.6), ('oak', 1, 1.1), ('cottage', 1, 1)),
         'windmill', ('hills',), moon='sun', river=.3),
    Land('misty graveyard, purple sky', VIOLET, '#8a5ca8', ('#7a64a8', '#2a1c50'), ('stones', '#b8a8d4', '#6c5c9c'),
         (('grave', 10, .5), ('dead_tree', 6, 1.3), ('ghost_light', 2, .4), ('stone_lantern', 1, .5)),
         'tower', ('hills',), weather='mist', river=.5),
    Land('castle courtyard with pond', NIGHT, '#9a80c4', ('#7c80c0', '#2c3470'), GREY_PAVING,
         (('lotus', 5, .4), ('mountain_pine', 4, 1.1), ('cherry', 2, 1.1), ('stone_lantern', 3, .55), ('red_column', 2, .9)),
         'castle', ('hills',), 'water', lamp='path_lamp'),
    Land('underground waterway with torches', CAVE, '#3c88a8', ('#2c7a98', '#0c1c48'), ('paving', '#90a4bc', '#445c80'),
         (('torch', 7, .8), ('column', 4, .9), ('small_boat', 3, .4), ('boulder', 4, .4)),
         'gate', ('cave',), 'water', lamp='torch', moon='', river=0),
    Land('airship dock above the clouds', DAWN, '#c09cc8', ('#f0cce0', '#7c74b8'), BOARDS,
         (('airship', 7, 1), ('crates', 3, .5), ('banner', 2, .9), ('barrels', 1, .5)),
         'lighthouse', ('peaks',), 'clouds', lamp='post_lamp', moon='sun', river=.5),
    Land('burning village at dusk', EMBER, '#a85058', ('#8a4a5c', '#2c1434'), EARTH,
         (('burning_house', 7, 1.1), ('fire', 3, .4), ('dead_tree', 3, 1.1), ('crates', 1, .4)),
         'burning_house', ('hills', 'fires'), cover='none', lamp='', weather='embers', moon='', river=.2),
    Land('frozen harbour with ships', SNOW, '#a4b4e4', ('#cfe0f8', '#5c7cc0'), ('ice', '#f6fbff', '#a4bce4'),
         (('frozen_ship', 8, 1.3), ('snow_rock', 3, .35), ('snow_house', 2, 1.1), ('crates', 1, .4)),
         'lighthouse', ('alps',), 'ice', lamp='post_lamp', weather='snow'),
    Land('giant tree with rope bridges', JADE, '#74a4b0', ('#74acac', '#14404c'), BOARDS,
         (('giant_tree', 7, 1.7), ('fern', 4, .4), ('oak', 3, 1.1), ('lamp_pine', 1, 1)),
         'giant_tree', ('woods',), 'clouds', weather='fireflies', river=.5),
    Land('golden palace hall', HALL, '#e0a05c', ('#c07a48', '#4c1c30'), ('paving', '#e8584a', '#8c2430'),
         (('red_column', 12, 1.7), ('gold_heap', 2, .35), ('stone_lantern', 3, .6)),
         'throne', ('hall',), 'floor', lamp='', weather='sparks', moon='', river=0),
    Land('battlefield with torn flags', DUSK, '#a0708c', ('#8a6a7c', '#30243c'), EARTH,
         (('torn_flag', 9, 1), ('spears', 6, .5), ('boulder', 2, .3), ('dead_tree', 1, 1.1), ('crates', 1, .35)),
         'fortress', ('hills',), cover='none', lamp='', weather='mist', river=.5),
    Land('observatory tower, starry sky', DEEP_NIGHT, '#7078c4', ('#6874bc', '#1c2458'), STONE,
         (('mountain_pine', 7, 1.1), ('stone_lantern', 2, .5), ('boulder', 2, .3), ('tower', 1, 1.4)),
         'observatory', ('peaks',), moon='', weather='stars', river=1.2),
    Land('dark fortress in a storm', STORM, '#4c5484', ('#40487c', '#10142c'), ('paving', '#6c74a4', '#343a68'),
         (('dead_tree', 7, 1.2), ('boulder', 4, .4), ('torn_flag', 2, .9), ('torch', 2, .7)),
         'fortress', ('peaks', 'lightning'), cover='none', lamp='torch', weather='rain', moon='', river=0),
)

DUNGEONS = (
    Land('silver coins on a beach', NIGHT, '#a890c8', ('#d8c0b8', '#7c6a94'), ('earth', '#f0dcc8', '#b09c9c'),
         (('silver_heap', 9, .5), ('palm', 5, 1.2), ('ship', 1, 1), ('boulder', 1, .25)), 'silver_heap', ('sea_line',),
         cover='sand', lamp=''),
    Land('blue soul flames in a cave', CAVE, '#3c80b0', ('#28608c', '#0c1a44'), STONE,
         (('ghost_light', 10, .6), ('boulder', 4, .35), ('crystal', 1, .6)), 'ghost_light', ('cave',), cover='none', lamp='',
         weather='sparks', moon='', river=0),
    Land('the boss of the tide before a full moon', DEEP_NIGHT, '#6c74bc', ('#4c5cac', '#101848'), STONE,
         (('boulder', 5, .4), ('torch', 2, .8)), 'tide_shadow', ('great_moon',), 'water', moon='', river=.4),
    Land('golden eggs in a treasure cave', CAVE, '#4c80a0', ('#8a6a54', '#2c1c38'), EARTH,
         (('golden_egg', 8, .5), ('gold_heap', 6, .5), ('crystal', 1, .7)), 'golden_egg', ('cave',), cover='none', lamp='',
         weather='sparks', moon='', river=0),
    Land('high tower in the clouds', NIGHT, '#b0a0d8', ('#c4b0e0', '#4c4c9c'), STONE,
         (('mountain_pine', 5, .9), ('stone_lantern', 1, .4)), 'great_tower', ('peaks',), 'clouds'),
)
