"""Draws what there is to do: missions, coaster challenges, research, medals, and the steps of the map of levels.

Run it from the project's root after a change: python3 tools/pictures/DrawTasks.py. See DrawPictures.py for what it needs. The names stand in
tools/tables/tasks.py and in the table FeatureProgression.
"""
import math

from DrawIcons import RARITIES, box, car, person, polygon, posts, rail, star, stroke, turned
from DrawPictures import circle, cloud, gradient, path
from Things import (BARK, BLUE, CREAM, DARK, GOLD, GREEN, INK, ORANGE, PINK, PLUM, RED, SKINS, SLATE, STEEL, TEAL, WOOD, badge, badge_with, card,
                    coin, corp_tower, draw, fortune_wheel, heart, inside, joystick, on_card, place, rays, save, solid, sparkle, thing)

COMMON, RARE, EPIC, *_ = RARITIES.values()


# ---- Missions: a thing, and at its corner what is to be done with it
def lump(body, color='#5a3a52'):
    """Drawn for this picture alone."""
    return inside(128, 128, solid(body, color, size=128), 0, 0, 128)


def briefcase():
    body = stroke('M46 42V28Q46 20 54 20H74Q82 20 82 28V42', BARK, 10) + box(10, 38, 108, 72, 13, WOOD) + box(10, 66, 108, 9, 0, BARK)
    body += box(54, 60, 20, 22, 5, GOLD)
    return lump(body, '#5a3818')


def mall():
    """Cards in its window."""
    body = box(16, 44, 96, 70, 6, CREAM) + box(24, 62, 46, 38, 4, '#8fd0fb') + box(78, 62, 26, 52, 4, BARK)
    body += ''.join(path(f'M{12 + 20.8 * i:.1f} 18h20.8v34a10.4 10 0 0 1 -20.8 0z', PLUM if i % 2 == 0 else '#fff') for i in range(5))
    return lump(body, '#5a2a86') + card(40, 84, 26, COMMON, turn=-6) + card(58, 84, 26, EPIC, turn=8)


def missions():
    plus, up, gain, away = badge('Plus'), badge('Upgrade'), badge('Plus', GOLD), badge('Minus', RED)
    fan = card(46, 58, 64, COMMON, turn=-12) + card(76, 62, 64, EPIC, turn=10)
    till = box(20, 54, 88, 54, 9, TEAL) + path('M30 54L40 26H88L98 54Z', '#238a83') + box(46, 14, 36, 22, 6, CREAM)
    till += box(14, 84, 100, 28, 8, '#238a83')
    till += ''.join(circle(x, y, 5.5, CREAM) for x in (44, 58, 72, 86) for y in (62, 75)) + box(44, 94, 40, 8, 4, GOLD)
    thought = person(38, 84, 1.0, ORANGE) + circle(62, 52, 5, '#fff')
    thought += ''.join(circle(x, y, r, '#fff') for x, y, r in ((78, 32, 21), (102, 30, 18), (90, 44, 18), (68, 30, 13)))
    purse = path('M20 58Q12 114 64 114T108 58Q64 44 20 58Z', '#c9546a') + path('M24 58Q64 40 104 58Q84 36 64 36T24 58Z', '#8f2440')
    purse += circle(64, 44, 9, GOLD)
    land = path('M64 50L116 80L64 110L12 80Z', '#6cc46a', '#6cc46a', 6, 'stroke-linejoin="round"') + path('M64 54L110 80L64 106L18 80Z', '#8fd98a')
    land += box(58, 52, 12, 36, 4, BARK)
    land += box(28, 14, 72, 44, 9, WOOD) + box(35, 21, 58, 30, 5, CREAM) + stroke('M64 26V46M54 36H74', GREEN, 8)
    crate = stroke('M52 74L64 92L76 74', SLATE, 4) + box(42, 88, 44, 34, 5, WOOD) + box(42, 100, 44, 7, 0, CREAM)
    wings = ''.join(place(path('M0 0Q-34 -34 -50 -14Q-54 8 -34 14Q-20 22 0 16Z', '#fff') + stroke('M-10 8Q-30 2 -40 -8', '#c9d6ec', 4), x, 66, 0.66)
                    for x in (36,))
    wings += f'<g transform="translate(128 0) scale(-1 1)">{wings}</g>'
    swap = stroke('M40 22Q64 4 90 20M78 6L92 21L74 28', GREEN, 9) + stroke('M90 108Q64 124 38 108M50 120L36 107L54 99', GREEN, 9)
    opened = box(30, 62, 68, 50, 8, PLUM) + box(56, 62, 16, 50, 0, GOLD)
    opened += turned(-16, 64, 40, box(20, 40, 88, 22, 8, '#c99af0') + box(56, 40, 16, 22, 0, GOLD))
    pop = ''.join(polygon(star(x, y, r, r / 2), c, 4) for x, y, r, c in ((98, 24, 14, GOLD), (66, 14, 10, PINK), (30, 22, 8, BLUE)))
    hand = path('M8 92Q24 78 44 84L74 88Q86 92 78 102L52 104L92 100L114 84Q126 82 122 94Q106 116 82 120H40L8 116Z', SKINS[0])
    bubble = path('M14 14H114Q122 14 122 22V84Q122 92 114 92H56L34 114V92H14Q6 92 6 84V22Q6 14 14 14Z', '#fff')
    helicopter = thing('Helicopter', 2, 14, 122)
    heads = person(98, 70, 0.86, GREEN, SKINS[2], '#3b2412') + person(30, 70, 0.86, PLUM, SKINS[1], '#3b2412') + person(64, 74, 1.14, ORANGE)
    jar = path('M34 30H94V40Q108 48 108 64V100Q108 114 94 114H34Q20 114 20 100V64Q20 48 34 40Z', '#cfeefb') + box(32, 16, 64, 18, 7, RED)
    buckets = ''.join(thing('Paint', x, y, size, turn) for x, y, size, turn in ((4, 8, 92, -8),))
    spots = ''.join(circle(x, y, r, c) for x, y, r, c in ((100, 70, 17, BLUE), (84, 100, 20, GREEN), (112, 102, 12, GOLD)))
    return {
        'AcquireCard': fan + gain, 'AcquireRide': card(58, 62, 88, RARE, on_card('RideCarousel'), -5) + gain,
        'AcquireResto': card(58, 62, 88, RARE, on_card('StandBurger'), -5) + gain,
        'Upgrade': fan + up, 'UpgradeCommon': card(58, 62, 88, COMMON, turn=-5) + up,
        'UpgradeRide': card(58, 62, 88, COMMON, on_card('RideWheel'), -5) + up,
        'UpgradeResto': card(58, 62, 88, COMMON, on_card('StandBurger'), -5) + up,
        'UpgradeShop': card(58, 62, 88, COMMON, on_card('Shop', 70), -5) + up,
        'UpgradeACorpCard': card(58, 62, 88, ('#0f5e8c', '#8fd0fb', '#fff'), inside(128, 128, lump(corp_tower(), '#0f5e8c'), -38, -42, 76), -5) + up,
        'Place': thing('Build', 0, 0, 112) + plus, 'PlaceFlatRide': thing('RideCups', 0, -2, 122) + plus,
        'PlaceShop': thing('Shop', 2, 2, 110) + plus,
        'PlaceProp': thing('DecoTree', -18, -2, 100) + thing('Decoration', 52, 18, 74) + plus,
        'ItemPlaced': thing('RideWheel', 16, -8, 92) + thing('Decoration', -2, 58, 62) + thing('Shop', 46, 62, 58)
        + badge('Plus', x=106, y=106, r=19),
        'PlaceCorpBuilding': lump(corp_tower(), '#0f5e8c') + plus,
        'BuildingSatisfaction': thing('RideShip', -2, -4, 120) + badge_with('Face6', r=28),
        'DecorationValue': thing('StandBurger', -4, -2, 118) + badge_with('Decoration', r=27),
        'Casino': lump(polygon('44,118 84,118 64,70', BARK, 8) + fortune_wheel(64, 58, 44) + polygon('54,2 74,2 64,20', '#fff', 5), '#8f2440'),
        'CollectBuilding': lump(till, '#145c56') + badge_with('Coin', r=28), 'Tap': lump(thought, '#6b5c8a') + heart(90, 34, 28),
        'GatherCoins': thing('CoinPile', 0, -4, 122) + plus, 'SpendCoins': coin(64, 28, 23) + coin(40, 36, 18) + lump(purse, '#5a1428') + away,
        'GatherHearts': lump(jar, '#5c8aa8') + heart(48, 86, 38) + heart(80, 88, 38, PINK) + heart(62, 62, 38) + plus,
        'SpendHearts': heart(42, 74, 62) + heart(80, 46, 62, PINK) + away,
        'Color': buckets + lump(spots), 'CompleteMiniGame': lump(joystick(), '#4a2f8c'), 'Expand': lump(land, '#3d7d48'),
        'FixRide': thing('RideCoaster', -4, -6, 120) + badge_with('Service', r=29), 'Helicopter': lump(crate, BARK) + helicopter,
        'HireParkExpert': lump(box(14, 6, 88, 110, 12, '#fffaf0') + box(22, 14, 72, 74, 8, '#8fd0fb') + box(26, 96, 50, 8, 4, '#d8cbe0'), '#b9a8c9')
        + inside(72, 74, thing('ExpertRide', 0, -10, 72), 22, 14, 72) + badge('Check'),
        'Mall': mall(), 'Marketing': thing('Marketing', 0, 0, 128),
        'Office': briefcase() + badge_with('Coin', r=28), 'OpenPack': lump(opened, '#5a2a86') + pop,
        'ParkValue': thing('ParkValue', 0, -2, 112) + up, 'PeepCount': lump(heads) + plus,
        'PeepSatisfaction': thing('Face6', 2, 0, 110) + heart(98, 94, 54),
        'PeepTrain': thing('Guests', 46, -6, 62) + thing('Train', 0, 12, 118), 'PlayerLevel': thing('LevelStar', 0, -2, 116) + up,
        'Send': place(place(lump(wings, '#9fb0cf'), 4, 2, 0.94) + thing('Offerwall', 28, 26, 74), -7, -7, 1.1),
        'TradingFair': card(44, 60, 58, COMMON, turn=-8) + card(86, 70, 58, RARE, turn=8) + lump(swap, '#2c7a2a'),
        'ConnectPath': thing('Path', -2, 26, 84) + thing('Path', 46, -6, 84) + badge('Check'),
        'DonateACard': card(66, 48, 62, RARE, turn=8) + lump(hand, '#b87b52') + heart(24, 30, 34),
        'RequestACard': lump(bubble, '#9a8db0') + card(64, 50, 50, EPIC, turn=-5) + badge('Question', BLUE),
        'PurchaseCorpStationCard': card(58, 62, 88, EPIC, turn=-5) + badge_with('CorpCoin', r=28),
    }


def draw_missions():
    for name, body in missions().items():
        save(name, 192, body, unit=128)


# ---- Challenges: a postcard with a joke about the coaster that is asked for
DAY, EVENING, DUST, NIGHT = ('#4fb4f2', '#d6f3fb'), ('#f58a6c', '#ffe2a8'), ('#f2b56a', '#fff0cf'), ('#3a3580', '#9a6fc0')
WOODEN = ('#b8763c', '#f0c796')


def postcard(name, body, sky=DAY, ground='#7fcf6c', hills='#a5e0a0'):
    back = box(10, 10, 236, 236, 26, 'url(#sky)') + path('M0 200Q60 150 120 184T256 170V256H0Z', hills)
    back += path('M0 214Q128 194 256 214V256H0Z', ground)
    picture = f'<g clip-path="url(#in)">{back}{body}</g>'
    frame = box(2, 8, 252, 246, 34, '#b9a8c9') + box(2, 2, 252, 246, 34, '#fff')
    save(name, 256, frame + place(picture, -1.5, -3.5),
         gradient('sky', (0, sky[0]), (1, sky[1])) + '<clipPath id="in"><rect x="12" y="12" width="235" height="235" rx="26"/></clipPath>')


def eyes(x, y, gap, r=5):
    return ''.join(circle(x + side * gap / 2, y, r, '#33261d') + circle(x + side * gap / 2 + r * .35, y - r * .35, r * .35, '#fff')
                   for side in (-1, 1))


def wagon(x, y, color, load, turn=0.0, scale=1.0):
    """One for whoever does not fit into the usual ones; it stands on the rail, with the load behind its front."""
    front = path('M-46 -34H46Q52 -34 50 -26L42 -4Q40 0 34 0H-34Q-40 0 -42 -4L-50 -26Q-52 -34 -46 -34Z', color) + box(-50, -36, 100, 9, 4.5, GOLD)
    return place(load + front + polygon(star(0, -15, 9, 4.5), '#fff', 3) + circle(-24, 4, 7, INK) + circle(24, 4, 7, INK), x, y, scale, turn)


def mouse(x, y, scale=1.0, turn=0.0):
    """As a car, seen from the side."""
    body = stroke('M-34 -8Q-60 -4 -56 -26', PINK, 6) + path('M-38 0Q-42 -36 -6 -36Q30 -34 46 -6Q46 0 38 0Z', '#a9b4cc')
    body += circle(6, -36, 15, '#a9b4cc') + circle(6, -36, 8.5, PINK)
    return place(body + circle(28, -16, 4, '#33261d') + circle(47, -4, 5, RED) + circle(-20, 2, 7, INK) + circle(20, 2, 7, INK), x, y, scale, turn)


def cheese(x, y, size):
    body = path('M0 0L100 -34V26H0Z', GOLD, GOLD, 6, 'stroke-linejoin="round"')
    body += path('M0 0H100V26H0Z', '#f0a81e', '#f0a81e', 6, 'stroke-linejoin="round"')
    return place(body + ''.join(circle(a, b, r, '#d98c12') for a, b, r in ((24, 14, 6), (56, 17, 8), (84, 9, 6), (72, -11, 6))), x, y, size)


def draw_challenges():
    hills = 'M-10 206C30 206 34 92 76 92S110 196 138 196S158 126 186 126S214 206 266 206'
    postcard('FirstDrops', cloud(60, 48, 15) + posts((76, 96), (138, 200), (186, 130), (40, 170)) + rail(hills) + car(76, 84, 0, BLUE)
             + stroke('M66 40L60 26M84 40L92 26', SKINS[0], 5) + car(186, 118, 0, GOLD) + stroke('M176 76L170 62M194 76L202 62', SKINS[0], 5))
    way = 'M-10 214H196Q240 214 240 184T196 156H70Q34 156 34 132T70 108H180Q206 108 206 90T180 74H110Q88 74 88 62T110 50H150'
    postcard('LongWoodie', stroke(way, BARK, 24) + stroke(way, '#f0c796', 15)
             + f'<path d="{way}" fill="none" stroke="{WOOD}" stroke-width="15" stroke-dasharray="5 9"/>'
             + car(70, 212, 0, RED) + car(114, 212, 0, RED) + polygon(star(164, 46, 14, 7), GOLD, 4), ground='#9bd67c')
    tea = path('M-34 -76H34Q34 -30 0 -30T-34 -76Z', '#fff') + stroke('M34 -66Q54 -66 50 -50T28 -44', '#fff', 8)
    tea += '<ellipse cx="0" cy="-76" rx="34" ry="9" fill="#dfe7f5"/><ellipse cx="0" cy="-75" rx="28" ry="6" fill="#c9803a"/>'
    tea += stroke('M-12 -94q8 -8 0 -17t0 -16M10 -94q8 -8 0 -17t0 -16', '#fff', 6) + heart(-2, -54, 18)
    postcard('TeaOnBoard', cloud(210, 60, 14) + posts((50, 204), (128, 200), (206, 204)) + rail('M-10 204Q128 190 266 204')
             + wagon(128, 190, RED, tea, scale=1.25), EVENING)
    jeans = box(0, 120, 256, 140, 0, '#3d7fc4') + path('M44 128H212V196Q212 226 128 236Q44 226 44 196Z', '#5b9be0')
    jeans += path('M56 142H200V192Q200 214 128 222Q56 214 56 192Z', 'none', '#ffdc7a', 4, 'stroke-dasharray="9 7"')
    small = rail('M66 134C72 92 88 70 104 70S128 118 142 118S152 86 168 86S188 118 192 138', RED) + car(104, 62, 0, GOLD) + cloud(200, 48, 13)
    small += circle(56, 140, 6, GOLD) + circle(200, 140, 6, GOLD)
    postcard('PocketCoaster', small + jeans, ground='#3d7fc4')
    feather = path('M158 104Q146 70 172 44Q196 22 226 26L216 38L224 42L208 54L214 60L196 70L200 78Q184 96 158 104Z', '#fff', '#fff', 3,
                   'stroke-linejoin="round"')
    feather += stroke('M146 120Q170 80 212 38', PINK, 4)
    floating = ''.join(place(person(0, 0, 0.62, c, s), x, y, 1, t) for x, y, t, c,
                       s in ((82, 78, -10, BLUE, SKINS[0]), (122, 72, 8, GREEN, SKINS[1])))
    postcard('TummyTickle', posts((60, 176), (104, 140), (148, 176)) + rail('M-10 214C60 214 70 138 104 138S150 214 266 214') + floating
             + box(62, 108, 84, 28, 9, ORANGE) + box(58, 104, 92, 9, 4, GOLD) + turned(8, 180, 60, feather))
    rings = ''.join(f'<ellipse cx="128" cy="{y}" rx="{r}" ry="{r * .28:.0f}" fill="none" stroke="{c}" stroke-width="{w}"/>' for y,
                    r in ((176, 84), (138, 68), (102, 52)) for c, w in ((WOODEN[0], 14), (WOODEN[1], 4)))
    dust = ''.join(circle(x, y, r, '#fbe6c0', 'opacity="0.95"') for x, y,
                   r in ((34, 206, 28), (70, 220, 30), (200, 212, 32), (232, 196, 24), (128, 228, 30), (166, 224, 26)))
    dizzy = ''.join(polygon(star(x, y, 11, 5), GOLD, 3) for x, y in ((92, 52), (128, 36), (166, 50)))
    postcard('DizzyDust', box(121, 60, 14, 150, 6, BARK) + rings + car(98, 168, 8, RED) + dust + dizzy, DUST, '#e8c98a', '#f0d9a8')
    maze = 'M30 60H112V104H44V150H150V62H220V120H190V190H60V226'
    postcard('MouseMaze', box(0, 0, 256, 256, 0, '#8fd98a') + stroke(maze, '#fff', 28) + stroke(maze, PLUM, 20) + stroke(maze, '#d8c2ff', 4)
             + cheese(18, 66, 0.62) + mouse(136, 152, 0.95))
    postcard('LoopTheLoop', cloud(40, 60, 14) + cloud(222, 90, 16) + posts((40, 204), (216, 204))
             + rail('M-10 204H118C216 204 222 40 130 40S44 204 142 204H266') + car(40, 196, 0, BLUE) + car(194, 132, -82, GOLD)
             + car(130, 56, 180, GREEN))
    elephant = circle(-34, -76, 26, '#93a4c4') + circle(34, -76, 26, '#93a4c4') + circle(-34, -76, 16, PINK) + circle(34, -76, 16, PINK)
    elephant += box(-30, -108, 60, 82, 29, '#a9b9d6')
    elephant += eyes(0, -80, 30) + stroke('M0 -66Q0 -46 20 -44Q46 -44 46 -72', '#7f92b8', 19)
    elephant += stroke('M0 -68Q0 -46 20 -46Q46 -46 46 -74', '#bccae4', 14) + heart(48, -92, 22) + polygon('-14,-108 14,-108 0,-132', RED, 5)
    elephant += circle(0, -136, 6, GOLD)
    postcard('GentleGiant', cloud(52, 52, 15) + posts((40, 200), (128, 184), (216, 200))
             + rail('M-10 208C60 208 70 184 128 184S196 208 266 208', TEAL, '#a5e6df') + wagon(128, 176, ORANGE, elephant, scale=1.1), EVENING)
    run = 'M-10 190C40 190 40 128 84 128H190C226 128 220 70 266 70'
    postcard('CheeseRun', posts((20, 190), (226, 112)) + cheese(58, 118, 1.45).replace('M0 0H100V26H0Z', 'M0 0H100V66H0Z')
             + rail(run, PLUM, '#d8c2ff') + circle(92, 176, 12, '#d98c12') + circle(150, 190, 15, '#d98c12') + mouse(128, 120, 0.86)
             + mouse(30, 182, 0.6, -24), DUST)
    wing = path('M0 0Q-6 -34 -30 -54Q-40 -62 -66 -58Q-54 -46 -62 -40Q-50 -30 -56 -22Q-40 -14 -44 -6Q-24 2 0 0Z', '#fff')
    wing += stroke('M-16 -14Q-28 -30 -46 -42', '#c9d6ec', 4)
    wings = place(wing, -22, -26) + f'<g transform="scale(-1 1)">{place(wing, -22, -26)}</g>'
    flyer = wings + circle(-14, -50, 13, SKINS[0]) + circle(14, -50, 13, SKINS[2]) + box(-36, -40, 72, 38, 13, RED) + box(-40, -42, 80, 9, 4, GOLD)
    flyer += polygon(star(0, -18, 9, 4.5), '#fff', 3)
    postcard('HighFlyer', cloud(50, 196, 26) + cloud(200, 214, 28) + cloud(52, 56, 14) + rail('M-10 236C50 236 50 160 96 150')
             + stroke('M112 146Q122 144 130 138', '#fff', 5)
             + place(flyer, 166, 134, 1.12, -12), ('#2e86d6', '#bfe8fb'), '#fff', '#e6f6ff')
    blades = ''.join(place(path('M0 8Q-10 -40 0 -84Q14 -40 10 8Z', '#dfe7f5') + circle(2, 34, 20, 'none', f'stroke="{RED}" stroke-width="11"'), 128,
                           112, 1, t) for t in (26, -26))
    postcard('Shortcut', posts((40, 190), (216, 190)) + rail('M-10 204C40 204 52 178 96 178') + rail('M160 178C204 178 214 204 266 204')
             + car(52, 184, -16, BLUE) + turned(180, 128, 128, blades) + circle(128, 144, 6, INK)
             + stroke('M112 196L100 210M128 200V216M144 196L156 210', GOLD, 6), EVENING)
    feet = ''.join(stroke(f'M{x - 9} 150V176M{x + 9} 150V176', INK, 11) + box(x - 22, 172, 19, 27, 9, c) + box(x + 3, 172, 19, 27, 9, c)
                   + box(x - 22, 190, 19, 9, 4, '#fff') + box(x + 3, 190, 19, 9, 4, '#fff')
                   + box(x - 22, 104, 44, 54, 13, s) + circle(x, 90, 19, k) + path(f'M{x - 20} 88A20 20 0 0 1 {x + 20} 88Z', BARK)
                   + stroke(f'M{x - 21} 116L{x - 30} 138M{x + 21} 116L{x + 30} 138', k, 8)
                   + box(x - 26, 60, 52, 12, 5, SLATE) + stroke(f'M{x - 24} 66V132M{x + 24} 66V132', SLATE, 5) for x, s, c,
                   k in ((56, BLUE, RED, SKINS[0]), (128, GREEN, ORANGE, SKINS[2]), (200, PLUM, RED, SKINS[1])))
    postcard('FeetFirst', rail('M-10 50H266', TEAL, '#a5e6df') + feet)
    granny = circle(0, -122, 16, '#dfe3ee') + box(-34, -112, 68, 76, 30, SKINS[0])
    granny += path('M-37 -74Q-42 -116 0 -116T37 -74Q30 -98 0 -98T-37 -74Z', '#dfe3ee')
    granny += ''.join(circle(x, -72, 12, '#fff', f'fill-opacity="0.5" stroke="{PLUM}" stroke-width="4"') for x in (-15, 15))
    granny += eyes(0, -72, 30, 4) + stroke('M-13 -52Q0 -42 13 -52', '#a0402f', 4) + path('M-36 0V-24Q-36 -40 0 -40T36 -24V0Z', PLUM)
    granny += ''.join(circle(x, -34, 4, '#fff') for x in (-16, -6, 6, 16))
    paddle = stroke('M40 -26L58 -52', PLUM, 15) + stroke('M60 -50L68 -84', WOOD, 7) + circle(60, -52, 9, SKINS[0]) + circle(72, -104, 27, '#fff')
    paddle += circle(72, -104, 22, GREEN) + stroke('M61 -104L69 -96L83 -112', '#fff', 7)
    postcard('GrannyApproved', posts((50, 204), (206, 204)) + rail('M-10 204Q128 190 266 204', PLUM, '#d8c2ff')
             + wagon(104, 190, PINK, granny + paddle, scale=1.2) + heart(34, 70, 24), EVENING)
    bottle = path('M108 236V136Q108 116 118 104V74H138V104Q148 116 148 136V236Z', '#55c46c') + box(108, 150, 40, 52, 0, CREAM)
    bottle += polygon(star(128, 176, 14, 7), RED, 3) + box(114, 122, 8, 24, 4, '#c5f0c0')
    screw = ''.join(rail(f'M82 {y}Q128 {y + 26} 176 {y - 6}') for y in (212, 176, 140))
    cork = turned(16, 136, 40, box(114, 28, 40, 18, 6, GOLD) + ''.join(box(114 + i * 10, 42, 8, 8, 3, '#e39a12') for i in range(4)))
    cork += stroke('M112 66L104 52M144 64L154 56M128 62V56', '#fff', 5)
    postcard('BottleOpener', ''.join(rail(f'M176 {y}Q200 {y - 16} 176 {y - 28}M82 {y}Q60 {y - 8} 82 {y - 30}', '#b3283c', '#d9606f')
                                     for y in (206, 170)) + bottle + screw + car(128, 184, 2, BLUE) + cork, NIGHT, '#6a58a8', '#8a70c0')
    giraffe = box(176, 168, 64, 44, 18, GOLD) + ''.join(box(x, 196, 9, 42, 4, GOLD) for x in (182, 196, 216, 228))
    giraffe += path('M182 184L168 62H188L206 180Z', GOLD, GOLD, 6, 'stroke-linejoin="round"') + box(142, 44, 54, 28, 13, GOLD)
    giraffe += circle(150, 60, 10, '#ffe08a') + circle(174, 54, 4.5, '#33261d') + stroke('M180 44V32M190 44V32', BARK, 4) + circle(180, 30, 4.5, BARK)
    giraffe += circle(190, 30, 4.5, BARK)
    giraffe += ''.join(circle(x, y, r, '#d98c12') for x, y,
                       r in ((182, 92, 5), (188, 116, 6), (187, 142, 6), (196, 182, 8), (222, 186, 8), (210, 200, 6)))
    postcard('TallStory', cloud(214, 116, 14) + posts((74, 74), (40, 140), (106, 140)) + rail('M-10 214C40 214 44 66 74 66S104 214 150 214H266')
             + car(74, 58, 0, BLUE) + giraffe)
    lunch = path('M-36 -66Q-36 -104 0 -104T36 -66Z', '#f2a13c') + box(-40, -68, 80, 10, 5, '#7fcf4f') + box(-38, -60, 76, 12, 5, '#7a4023')
    lunch += box(-36, -50, 72, 18, 8, '#f2a13c') + eyes(0, -82, 26, 4.5)
    lunch += ''.join(f'<ellipse cx="{x}" cy="-96" rx="4" ry="2.6" fill="{CREAM}"/>' for x in (-12, 2, 15))
    speed = stroke('M14 132H74M6 158H56M18 184H62', '#fff', 8)
    postcard('LateForLunch', thing('Clock', 176, 22, 62, 8) + posts((70, 216), (180, 200)) + rail('M-10 222L266 188', GREEN, '#c5f0c0') + speed
             + wagon(142, 196, RED, lunch, -7, 1.2), EVENING)
    bunny = ''.join(place(box(-9, -60, 18, 62, 9, '#fff') + box(-4, -52, 8, 46, 4, PINK), x, -92, 1, t) for x, t in ((-13, -10), (13, 10)))
    bunny += box(-32, -102, 64, 70, 28, '#fff') + eyes(0, -74, 28) + circle(0, -62, 5, PINK)
    bunny += box(-6, -54, 12, 10, 2, '#fff', 'stroke="#c9bcd8" stroke-width="2"')
    hops = 'M-10 228Q34 148 70 224Q110 140 150 224Q194 148 266 224'
    postcard('HoppingMad', rail(hops, *WOODEN) + ''.join(circle(x, y, 4, '#fff') for x, y in ((40, 146), (52, 132), (66, 124)))
             + wagon(130, 168, GREEN, bunny, -8, 0.92), DAY)
    face = eyes(0, -50, 40, 7) + path('M0 -30Q-10 -42 -34 -28Q-26 -14 0 -22Q26 -14 34 -28Q10 -42 0 -30Z', INK)
    hat = box(-40, -112, 80, 12, 6, INK) + box(-26, -158, 52, 50, 7, INK) + box(-26, -122, 52, 11, 0, RED)
    train = box(-60, -106, 120, 104, 30, BLUE) + box(-66, -24, 132, 14, 7, GOLD) + circle(-34, 2, 12, INK) + circle(34, 2, 12, INK)
    tie = polygon('-26,-14 0,-2 -26,12', RED, 7) + polygon('26,-14 0,-2 26,12', RED, 7) + circle(0, -1, 7, '#b3283c')
    postcard('DressedUp', posts((40, 222), (216, 222)) + rail('M-10 222H266', *WOODEN)
             + place(train + place(face, 0, -14, 1.15) + hat + tie, 128, 208, 1.12), EVENING)
    roofs = ''.join(box(x, y, w, 200, 0, wall) + polygon(f'{x - 8},{y + 2} {x + w + 8},{y + 2} {x + w / 2},{y - 40}', roof, 6)
                    + ''.join(box(x + w * f - 7, y + 18, 14, 18, 4, '#fff3a8') for f in (0.3, 0.7))
                    for x, y, w, wall, roof in ((6, 176, 66, '#ffe1b0', RED), (92, 156, 70, '#cfe9ff', ORANGE), (182, 184, 68, '#ffd0de', PLUM)))
    cat = path('M206 138L204 124L212 130H220L228 124L226 138Q226 148 216 148T206 138Z', INK) + path('M204 164Q202 146 216 146T228 164Z', INK)
    cat += stroke('M228 162Q240 160 238 146', INK, 5) + circle(212, 137, 2, GOLD) + circle(220, 137, 2, GOLD)
    postcard('Rooftops', circle(206, 52, 22, '#fff3c4') + roofs + cat
             + rail('M-10 120C20 120 20 92 48 92S90 70 126 70S170 104 202 96S240 60 266 60', RED) + car(126, 62, 0, GOLD) + car(82, 76, -18, GOLD),
             NIGHT, '#4a3a78', '#6a58a8')
    fur = '#d9a05c'
    camel = path('M40 214V168Q44 120 80 116Q104 118 108 144Q120 144 126 122Q142 96 166 116Q182 130 184 160Q196 160 204 134V92Q204 74 224 74H244Q252 '
                 '82 244 92H226V150Q222 190 186 192V234H170V196H74V234H58V200Z', fur)
    postcard('CamelTrain', circle(44, 50, 22, '#fff3c4') + camel + circle(226, 84, 4, '#33261d') + stroke('M208 74L202 64', fur, 7)
             + rail('M-10 190C30 190 44 108 80 108S104 138 116 138S126 104 152 104S180 160 188 172') + car(80, 100, 0, BLUE) + car(150, 96, 0, GREEN),
             DUST, '#f0cf90', '#f7dfb0')
    needle = path('M110 26Q128 6 146 26L138 214L128 246L118 214Z', STEEL) + path('M120 40Q128 30 136 40V104Q128 114 120 104Z', 'url(#sky)')
    thread = 'M-10 206C40 206 20 74 128 72'
    postcard('NeedleThread', rail(thread, RED) + needle + rail('M128 72C200 72 180 150 214 150S240 96 266 96', RED) + car(196, 128, 52, BLUE)
             + sparkle(158, 34, 14), EVENING)


# ---- Research: the better the idea, the more light
def bulb(x, y, size, light=GOLD, wink=True):
    body = path('M-22 34Q-24 18 -38 4A46 46 0 1 1 38 4Q24 18 22 34Z', light) + path('M-30 -40Q-22 -54 -6 -56', stroke='#fff', width=8)
    body += box(-22, 34, 44, 11, 4, STEEL) + box(-19, 46, 38, 10, 4, SLATE) + box(-10, 56, 20, 8, 4, '#4a5a7c')
    face = eyes(0, -22, 32, 5.5) + stroke('M-12 -6Q0 6 12 -6', '#8a4a00', 5)
    return place(body + face, x, y, size)


def draw_research():
    def idea(name, size, count, extra=''):
        beams = ''.join(stroke(f'M{128 + (size * 66) * math.cos(a):.0f} '
                               f'{112 + (size * 66) * math.sin(a):.0f}L{128 + (size * 66 + 22) * math.cos(a):.0f} '
                               f'{112 + (size * 66 + 22) * math.sin(a):.0f}', GOLD, 10)
                        for a in (math.pi * (1 + (i + 0.5) / count) for i in range(count)))
        save(name, 256, solid(beams + extra + bulb(128, 128, size), '#a8640a'))
    idea('1', 0.95, 3)
    idea('2', 1.2, 5)
    stars = ''.join(polygon(star(x, y, r, r / 2), c, 5) for x, y, r,
                    c in ((34, 190, 18, PINK), (222, 190, 18, BLUE), (26, 60, 13, GREEN), (230, 60, 13, PLUM)))
    idea('3', 1.34, 7, stars)
    grid = ''.join(stroke(f'M{x} 52V162', '#5aaef0', 2.5) for x in range(60, 210, 24))
    grid += ''.join(stroke(f'M42 {y}H214', '#5aaef0', 2.5) for y in range(62, 164, 24))
    legs = stroke('M84 176L58 240M172 176L198 240M128 176V222', WOOD, 13)
    board = legs + box(26, 30, 204, 150, 13, WOOD) + box(38, 42, 180, 126, 6, '#2f86d8') + grid
    board += stroke('M50 148C80 148 82 70 108 70S140 132 160 132S184 96 206 96', '#fff', 9) + box(44, 178, 168, 13, 6, BARK)
    save('4', 256, solid(board, '#5a3818') + place(thing('Edit', 0, 0, 76), 172, 6))
    bed = path('M20 214V84Q20 72 32 72T44 84V154H224Q238 154 238 168V214H220V200H38V214Z', WOOD) + box(46, 116, 66, 42, 18, '#fff')
    bed += path('M96 158Q98 118 150 118H206Q226 118 226 140V184H96Z', BLUE)
    bed += ''.join(polygon(star(x, y, 9, 4.5), '#fff', 3) for x, y in ((126, 150), (164, 140), (200, 156), (146, 172), (186, 172)))
    head = circle(84, 112, 27, SKINS[0]) + path('M57 106Q54 78 84 76Q112 78 111 106Q98 92 84 94T57 106Z', '#7a4b2a')
    head += stroke('M70 112q6 5 12 0M90 112q6 5 12 0', '#33261d', 4) + stroke('M80 124q6 5 12 0', '#a0402f', 4)
    dream = ''.join(circle(x, y, r, '#fff') for x, y, r in ((120, 74, 6), (136, 58, 9), (170, 34, 26), (200, 40, 24), (186, 56, 22), (216, 54, 15)))
    save('5', 256, solid(bed + head, '#5a3818') + solid(dream, '#9a8db0', 5) + thing('RideCoaster', 158, 6, 66))
    sheet = box(30, 96, 176, 118, 4, '#2f86d8') + ''.join(stroke(f'M{x} 96V214', '#5aaef0', 2.5) for x in range(54, 200, 24))
    sheet += ''.join(stroke(f'M30 {y}H206', '#5aaef0', 2.5) for y in range(116, 212, 24))
    sheet += stroke('M46 190C70 190 74 124 96 124S124 180 140 180S158 146 190 146', '#fff', 8) + box(18, 82, 200, 24, 12, '#8fd0fb')
    sheet += circle(206, 94, 6, '#2f86d8') + box(18, 204, 200, 22, 11, '#8fd0fb')
    tools = turned(-20, 170, 70, box(118, 56, 110, 26, 9, '#f0c796') + box(150, 26, 20, 34, 8, BARK) + box(196, 40, 14, 20, 6, BARK))
    tools += stroke('M64 78Q40 70 44 52T66 46T66 64', '#f0c796', 9)
    save('6', 256, solid(sheet, '#14508f') + solid(tools, '#7a4a1c') + place(thing('Build', 0, 0, 92), 160, 158))


# ---- Medals: of achievements and scenarios, and the first three places
METALS = {'Bronze': ('#8a4a1e', '#d98a4e', '#f5bd8c'), 'Silver': ('#5c6c92', '#b4c2dc', '#e6edf9'), 'Gold': ('#b86a00', '#ffc233', '#ffe59a')}


def draw_medals():
    for place_number, (name, (dark, main, light)) in enumerate(reversed(METALS.items()), start=1):
        ribbon = path('M28 4H62L76 60H52Z', RED) + path('M100 4H66L52 60H76Z', BLUE) + path('M40 4H50L64 52L60 58Z', '#fff', more='opacity="0.55"')
        disc = circle(64, 82, 39, dark) + circle(64, 78, 39, main) + circle(64, 78, 29, light, f'stroke="{dark}" stroke-width="3"')
        save('Medal' + name, 192, solid(ribbon, '#3c2a5a', 4, 128) + disc + polygon(star(64, 81, 17, 8), dark, 5)
             + polygon(star(64, 78, 17, 8), main, 5) + stroke('M34 66Q38 52 52 47', '#fff', 5), unit=128)
        petals = ''.join(circle(64 + 41 * math.cos(a), 56 + 41 * math.sin(a), 13.5, main) for a in (2 * math.pi * i / 12 for i in range(12)))
        rosette = path('M38 78L26 124L46 114L56 124L64 90Z', dark) + path('M90 78L102 124L82 114L72 124L64 90Z', dark) + petals
        rosette += circle(64, 56, 37, light)
        digit = f'<text x="64" y="77" font-family="Noto Sans" font-weight="900" font-size="58" text-anchor="middle" fill="{dark}">{place_number}</text>'
        save(f'Rank{place_number}', 192, solid(rosette, dark, 5, 128) + digit, unit=128)
    empty = path('M28 4H62L76 60H52Z', '#d8cbe0') + path('M100 4H66L52 60H76Z', '#c9b8d8') + circle(64, 78, 39, '#d8cbe0')
    empty += circle(64, 78, 30, 'none', 'stroke="#b3a2c4" stroke-width="5" stroke-dasharray="11 8"')
    save('MedalNone', 192, empty, unit=128)


# ---- The map of levels: a round window on each thing that opens
FEATURES = {
    'Shop': (RED, 'Shop'), 'Fences': (GREEN, 'Fence'), 'FreePack': (PINK, 'CardPack'), 'DailyLogin': (ORANGE, 'Offerwall'),
    'Billboard': (BLUE, 'Marketing'), 'Challenges': (TEAL, 'RideCoaster'),
    'Achievements': (PLUM, 'Achievements'), 'CoasterCamera': (ORANGE, 'Camera'), 'Train': (GREEN, 'Train'), 'Marketing': (PINK, 'Marketing'),
    'Mall': (GOLD, None), 'Wheel': (BLUE, None),
    'WaterPark': (TEAL, 'PartSplash'), 'Experts': (PINK, 'ExpertRide'), 'Arcade': (GREEN, None), 'Office': (BLUE, None), 'Scenarios': (ORANGE, 'Map'),
    'Heliport': (BLUE, 'Helicopter'),
    'Corporations': (TEAL, None), 'Trading': (PLUM, None),
}


def draw_features():
    own = {'Wheel': fortune_wheel(64, 62, 32), 'Mall': place(mall(), 24, 20, 0.63), 'Office': place(briefcase(), 24, 22, 0.62),
           'Arcade': place(lump(joystick(), '#4a2f8c'), 24, 22, 0.62), 'Corporations': place(lump(corp_tower(), '#0f5e8c'), 20, 16, 0.68),
           'Trading': card(48, 60, 42, COMMON, turn=-10) + card(80, 66, 42, EPIC, turn=10)}
    poster = box(24, 32, 80, 50, 7, '#fff') + box(30, 38, 68, 38, 4, '#ffd9e4') + box(38, 80, 8, 24, 0, SLATE) + box(82, 80, 8, 24, 0, SLATE)
    poster += heart(64, 57, 26)
    own['Billboard'] = lump(poster, '#4a5a7c')
    for name, (color, what) in FEATURES.items():
        ground = circle(64, 68, 58, DARK[color]) + circle(64, 62, 58, '#fff') + circle(64, 62, 51, color)
        ground += f'<g clip-path="url(#in)">{rays(64, 62, 60)}'
        width = {'Helicopter': 96, 'ExpertRide': 74}.get(what, 78)
        inner = own.get(name) or thing(what, 64 - width / 2, {'Helicopter': 36, 'ExpertRide': 16}.get(what, 22), width)
        save('Feature_' + name, 192, ground + inner + '</g>', '<clipPath id="in"><circle cx="64" cy="62" r="51"/></clipPath>', unit=128)


if __name__ == '__main__':
    draw({'Missions': (draw_missions,), 'Challenges': (draw_challenges,), 'Research': (draw_research,), 'UI/Pictures': (draw_medals, draw_features)})
