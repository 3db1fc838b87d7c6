"""Draws what makes each season look like itself: its sign, the grounds of its screens, its loading picture.

Run it from the project's root after a change: python3 tools/pictures/DrawSeasons.py. See DrawPictures.py for what it needs. The seasons are those
of tools/tables/seasons.py; each has a folder of its own below assets/Seasons.
"""
import math
import random

from DrawIcons import box, polygon, star, stroke, turned
from DrawPictures import CABINS, HEIGHT, LOWER, SHADE, SKY, WIDTH, balloon, circle, cloud, coaster, gradient, hill, line, path, tent, tree, wheel
from Things import BARK, BLUE, GOLD, INK, ORANGE, PINK, PLUM, RED, SLATE, TEAL, WOOD, draw, heart, inside, place, rays, save, solid, sparkle, thing


# ---- The signs, in a box of 128
def fir():
    body = box(55, 96, 18, 22, 4, BARK) + ''.join(path(f'M64 {top}L{64 + w} {foot}Q64 {foot + 12} {64 - w} {foot}Z', c, c, 7,
        'stroke-linejoin="round"')
                                                   for top, foot, w, c in ((50, 96, 42, '#2f8f5a'), (32, 70, 33, '#3aa868'), (16, 46, 23, '#4fbf7c')))
    body += ''.join(circle(x, y, 6, c) for x, y, c in ((44, 88, RED), (70, 92, GOLD), (90, 84, BLUE), (54, 62, GOLD), (78, 64, RED), (64, 40, BLUE)))
    return body + polygon(star(64, 14, 13, 6), GOLD, 5)


def lantern():
    body = stroke('M64 4V20', GOLD, 6) + box(42, 16, 44, 14, 6, GOLD)
    body += f'<ellipse cx="64" cy="58" rx="48" ry="34" fill="{RED}"/><ellipse cx="64" cy="58" rx="30" ry="34" fill="#ff7b7f"/>'
    body += f'<ellipse cx="64" cy="58" rx="11" ry="34" fill="{RED}"/>' + box(42, 86, 44, 13, 6, GOLD)
    body += ''.join(stroke(f'M{x} 102V120', c, 7) for x, c in ((52, RED), (64, GOLD), (76, RED)))
    return body


def letter():
    body = box(8, 30, 112, 82, 12, '#fff') + path('M14 38L64 80L114 38', stroke='#f7c3d2', width=7, more='stroke-linejoin="round"')
    body += path('M14 106L48 74M114 106L80 74', stroke='#f7c3d2', width=6)
    return body + heart(64, 62, 58)


def egg():
    shape = 'M64 8C96 8 112 48 112 76A48 44 0 0 1 16 76C16 48 32 8 64 8Z'
    bands = box(0, 40, 128, 16, 0, PINK) + stroke('M10 72L24 62L38 74L52 62L66 74L80 62L94 74L108 62L122 74', GOLD, 8) + box(0, 86, 128, 13, 0, BLUE)
    bands += ''.join(circle(x, 28, 5, '#fff') for x in (48, 64, 80))
    return (path(shape, '#8fe3c2')
            + f'<svg width="128" height="128"><defs><clipPath id="egg"><path d="{shape}"/></clipPath></defs><g '
              f'clip-path="url(#egg)">{bands}</g></svg>' + path('M34 52Q38 30 52 22', stroke='#fff', width=7, more='opacity="0.7"'))


def sun():
    beams = ''.join(turned(a, 64, 64, path('M52 18L64 0L76 18Z', ORANGE, ORANGE, 5, 'stroke-linejoin="round"')) for a in range(0, 360, 36))
    glasses = box(28, 48, 32, 24, 11, INK) + box(68, 48, 32, 24, 11, INK) + stroke('M30 53H98', INK, 6)
    glasses += stroke('M36 54L44 66M76 54L84 66', '#7d8fb3', 4)
    return beams + circle(64, 64, 43, GOLD) + glasses + path('M46 82Q64 100 82 82Z', '#fff', '#b3541a', 4, 'stroke-linejoin="round"')


def pumpkin():
    body = stroke('M64 30Q62 16 76 10', '#3f7a3a', 11)
    body += ''.join(f'<ellipse cx="{x}" cy="72" rx="{r}" ry="42" fill="{c}"/>' for x, r,
                    c in ((32, 24, '#e87a1e'), (96, 24, '#e87a1e'), (46, 26, ORANGE), (82, 26, ORANGE), (64, 22, '#ffb05c')))
    face = polygon('34,66 52,66 44,50', INK, 4) + polygon('76,66 94,66 84,50', INK, 4)
    face += path('M30 80Q64 96 98 80Q92 106 64 106T30 80Z', INK, INK, 3, 'stroke-linejoin="round"')
    return body + face + box(54, 86, 10, 10, 1, '#ffe08a') + box(72, 94, 10, 10, 1, '#ffe08a')


def cactus():
    body = stroke('M30 62V74Q30 86 46 86H60M98 50V64Q98 76 84 76H70', '#3fa55c', 17) + box(48, 30, 32, 88, 16, '#4fbf6c')
    body += ''.join(stroke(f'M{x} {y}v7', '#2c7a3f', 4) for x, y in ((58, 58), (70, 70), (58, 88), (70, 100)))
    hat = f'<ellipse cx="64" cy="38" rx="42" ry="10" fill="{WOOD}"/>' + path('M42 36Q40 8 52 10Q64 18 76 10Q88 8 86 36Q64 44 42 36Z', WOOD)
    hat += path('M42 32Q64 42 86 32V38Q64 48 42 38Z', RED)
    return body + hat + circle(57, 54, 4, INK) + circle(72, 54, 4, INK) + stroke('M58 64Q64 70 71 64', INK, 4)


def rocket():
    flame = path('M50 96Q64 140 78 96Z', ORANGE) + path('M56 96Q64 122 72 96Z', GOLD)
    fins = path('M42 66L20 92L24 104L46 92ZM86 66L108 92L104 104L82 92Z', PLUM, PLUM, 6, 'stroke-linejoin="round"')
    hull = path('M64 4Q94 34 88 82L80 98H48L40 82Q34 34 64 4Z', '#eef2fb') + path('M64 4Q80 18 86 38H42Q48 18 64 4Z', RED) + circle(64, 58, 15, PLUM)
    hull += circle(64, 58, 10, '#8fe0f5') + box(46, 88, 36, 10, 3, SLATE)
    return turned(24, 64, 64, place(flame + fins + hull, 6, 4, 0.92))


def compass():
    needle = polygon('64,26 76,66 52,66', RED, 4) + polygon('64,106 76,66 52,66', '#fff', 4)
    marks = ''.join(turned(a, 64, 66, box(61, 24, 6, 11, 3, BARK)) for a in range(0, 360, 90))
    return (circle(64, 13, 8, 'none', f'stroke="{GOLD}" stroke-width="6"') + circle(64, 67, 51, GOLD) + circle(64, 67, 41, '#f7ecd2') + marks
            + turned(32, 64, 66, needle) + circle(64, 66, 6, GOLD))


def carousel():
    return thing('RideCarousel', -2, -8, 132)


# Of each season: sign, dark, main and light colour.
SEASONS = {
    'None': (carousel, '#2c7a2a', '#55c46c', '#c5f0c0'), 'Xmas': (fir, '#1c4f8f', '#3d8fe0', '#cdeffb'),
    'CNY': (lantern, '#8f1c2a', '#e8503f', '#ffd98a'), 'Vltine': (letter, '#a83a66', '#f585a8', '#ffe1e8'),
    'Easter': (egg, '#2f8f74', '#7fdcb8', '#f2fbd2'), 'Summer': (sun, '#c96a10', '#ffb92e', '#fff3c0'),
    'Hlwn': (pumpkin, '#2f2160', '#6b4fb0', '#ffb36b'), 'Western': (cactus, '#8a4f22', '#d99a5b', '#ffe9c0'),
    'SciFi': (rocket, '#231d5c', '#5b4fd0', '#9fe6f5'), 'Adventure': (compass, '#1f5c3a', '#4fa861', '#f0dfa8'),
}


def sign(season, x=0, y=0, size=128.0):
    drawing, dark, _, _ = SEASONS[season]
    body = drawing() if season == 'None' else solid(drawing(), '#3c2a5a' if season in ('Vltine', 'Hlwn') else dark, 5, 128)
    return inside(128, 128, body, x, y, size)


def logo(season):
    """A rosette with the sign, which stands out a little. In a box of 256."""
    _, dark, main, light = SEASONS[season]
    petals = ''.join(circle(128 + 96 * math.cos(a), 124 + 96 * math.sin(a), 22, '{}') for a in (2 * math.pi * i / 16 for i in range(16)))
    ground = place(petals.replace('{}', dark) + circle(128, 124, 100, dark), 0, 8) + petals.replace('{}', '#fff') + circle(128, 124, 100, '#fff')
    ground += circle(128, 124, 96, main)
    return (ground + f'<svg width="256" height="256"><defs><clipPath id="disc"><circle cx="128" cy="124" r="96"/></clipPath></defs><g '
                     f'clip-path="url(#disc)">{rays(128, 124, 110, light, 14, 0.35)}</g></svg>' + sign(season, 42, 34, 172))


def draw_logos():
    for season in SEASONS:
        save(season + '/Logo', 256, logo(season))
        save(season + '/Sign', 128, sign(season))


# ---- Grounds: quiet enough for a screen to stand on them
def draw_grounds():
    for season, (_, dark, main, light) in SEASONS.items():
        middle = rays(640, 330, 900, light, 16, 0.13)
        ground = f'<rect width="1280" height="720" fill="url(#ground)"/>{middle}'
        small = {'None': lambda x, y, r: polygon(star(x, y, r, r / 2), light, 6), 'Xmas': flake, 'CNY': lambda x, y,
                 r: circle(x, y, r, 'none', f'stroke="{light}" stroke-width="6"') + box(x - r / 3, y - r / 3, r / 1.5, r / 1.5, 1, light),
                 'Vltine': lambda x, y, r: place(path('M0 24C-34 -2 -24 -26 -8 -22Q-2 -20 0 -14Q2 -20 8 -22C24 -26 34 -2 0 24Z', light), x, y,
                                                 r / 22), 'Easter': petal, 'Summer': lambda x, y,
                                                 r: rays(x, y, r * 1.3, light, 8, 1) + circle(x, y, r * .7, light),
                 'Hlwn': lambda x, y, r: place(path('M0 8Q-8 -2 -14 6Q-20 -4 -30 0Q-26 -14 -10 -12L-6 -20L0 -14L6 -20L10 -12Q26 -14 30 0Q20 -4 14 '
                                                    '6Q8 -2 0 8Z', light), x, y, r / 18), 'Western': lambda x, y,
                                                    r: polygon(star(x, y, r, r * .62, 6), light, 5),
                 'SciFi': lambda x, y, r: circle(x, y, r * .6, light)
                 + f'<ellipse cx="{x}" cy="{y}" rx="{r * 1.1}" ry="{r * .3}" fill="none" stroke="{light}" stroke-width="4" transform="rotate(-20 {x} '
                   f'{y})"/>',
                 'Adventure': lambda x, y, r: stroke(f'M{x - r * .7} {y - r * .7}L{x + r * .7} {y + r * .7}M{x + r * .7} {y - r * .7}L{x - r * .7} '
                                                     f'{y + r * .7}', light, 9)}[season]
        signs = ''.join(small(x, y, 20 if (row + column) % 2 else 13) for row in range(6) for column in range(9) for x,
                        y in [(40 + column * 150 + row % 2 * 75, 40 + row * 128)])
        save(season + '/Ground', 1280, ground + f'<g opacity="0.2">{signs}</g>', gradient('ground', (0, main), (1, dark)), height=720)


def flake(x, y, r, color='#fff'):
    return ''.join(turned(a, x, y, stroke(f'M{x} {y}V{y - r}M{x - r * .3} {y - r * .85}L{x} {y - r * .55}L{x + r * .3} {y - r * .85}', color,
                                          max(2, r * .18))) for a in range(0, 360, 60))


def petal(x, y, r, color='#fff'):
    return ''.join(circle(x + r * .62 * math.cos(a), y + r * .62 * math.sin(a), r * .42, color)
                   for a in (2 * math.pi * i / 5 - 0.3 for i in range(5)))


# ---- The park in each season: sky from the top down, hills from far to near, the coaster's rail and posts, leaves and their shade, tents
PARKS = {
    'None': (('#2e9be6', '#9adcf7', '#e9f8ef'), ('#8fd3a0', '#69bf7b', '#4caf62'), (RED, '#f5f0e4'), ('#57b86b', '#3d9a55'),
             ((RED, '#fff7e8'), (BLUE, '#fff7e8'))),
    'Xmas': (('#2a4a96', '#7fa8e0', '#f7d9e6'), ('#c9dcf5', '#dfeafa', '#f4f8ff'), (RED, '#fff'), ('#3a9a6c', '#2c7a58'),
             ((RED, '#fff'), ('#2f8f5a', '#fff'))),
    'CNY': (('#a8243a', '#f0705a', '#ffd98a'), ('#e8a060', '#d07a4a', '#a84a3a'), (GOLD, '#8f1c2a'), ('#f5a0b4', '#e07a94'),
            ((RED, GOLD), (RED, GOLD))),
    'Vltine': (('#d0609a', '#f8a0b8', '#ffe6d8'), ('#f5b0c4', '#ea92ac', '#d87898'), ('#fff', '#e8d0dc'), ('#f7a8be', '#e58aa6'),
               ((RED, '#fff'), (PINK, '#fff'))),
    'Easter': (('#5cc0ee', '#bdeaf5', '#fdf8d8'), ('#b9e8a0', '#98dc84', '#7acc6c'), (PLUM, '#f5f0e4'), ('#f7b8cc', '#eb9ab4'),
               ((PINK, '#fff7e8'), ('#8fd8f0', '#fff7e8'))),
    'Summer': (('#1f9be0', '#8fe0f5', '#fff6cc'), ('#8fdcc0', '#f0d890', '#f7e2a4'), (ORANGE, '#fff'), ('#57b86b', '#3d9a55'),
               ((ORANGE, '#fff7e8'), (BLUE, '#fff7e8'))),
    'Hlwn': (('#1d1548', '#6a3a80', '#f08a4a'), ('#5a3a78', '#40285c', '#2c1c44'), (ORANGE, '#8a6aa8'), ('#d9702a', '#a84f1e'),
             ((PLUM, '#2c1c44'), (ORANGE, '#2c1c44'))),
    'Western': (('#e0704a', '#f7b070', '#ffeec8'), ('#d98a5a', '#c8744a', '#e0ac70'), ('#8a5a34', '#b8854f'), ('#5fae6a', '#3f8f52'),
                ((WOOD, '#fff3dc'), (RED, '#fff3dc'))),
    'SciFi': (('#120f3c', '#3a2f90', '#c070d0'), ('#5a4ab0', '#40348c', '#2c2468'), ('#8fe0f5', '#7a6ad0'), ('#5ad0c0', '#38a0a0'),
              ((PLUM, '#cfe9ff'), (TEAL, '#cfe9ff'))),
    'Adventure': (('#2f8f8a', '#9adcb0', '#fbf3c8'), ('#7cc48a', '#4f9f68', '#2f7f50'), ('#b8763c', '#8a5a34'), ('#4fae5c', '#2f8548'),
                  (('#3f9a50', '#f0dfa8'), (ORANGE, '#f0dfa8'))),
}


def scattered(season):
    """What stands in front, and what is in the air."""
    chance = random.Random(season)
    front, air = '', ''
    many = [(chance.uniform(0, WIDTH), chance.uniform(0, 640), chance.uniform(0.5, 1.2)) for _ in range(60)]
    if season == 'Xmas':
        air = ''.join(circle(x, y, 5 * s, '#fff', 'opacity="0.85"') for x, y, s in many) + ''.join(flake(x, y, 20 * s) for x, y, s in many[:9])
        snowman = circle(0, -34, 40, '#fff') + circle(0, -92, 28, '#fff') + circle(-9, -98, 3.5, INK) + circle(9, -98, 3.5, INK)
        snowman += polygon('0,-92 26,-86 0,-84', ORANGE, 3) + box(-26, -74, 52, 12, 6, RED) + box(8, -72, 12, 34, 5, RED)
        snowman += box(-24, -124, 48, 9, 4, INK) + box(-16, -154, 32, 34, 4, INK)
        front = place(snowman, 740, 656, 0.9)
    elif season == 'CNY':
        front = stroke('M-10 60Q320 190 640 80T1290 90', '#8f1c2a', 4)
        front += ''.join(sign('CNY', x - 40, y, 80) for x, y in ((130, 106), (330, 128), (560, 92), (760, 62), (980, 72), (1180, 88)))
        air = ''.join(petal(x, y, 8 * s, '#ffd0da') for x, y, s in many[:36])
    elif season == 'Vltine':
        front = ''.join(balloon(x, y, 6, '#fff') + heart(x, y, s) for x, y,
                        s in ((440, 200, 56), (500, 140, 42), (860, 120, 60), (930, 190, 40), (1190, 300, 50)))
        air = ''.join(heart(x, y, 12 * s, PINK) for x, y, s in many[:26])
    elif season == 'Easter':
        front = ''.join(turned(t, x, y, sign('Easter', x - s / 2, y - s, s)) for x, y, s,
                        t in ((130, 656, 84, -10), (210, 660, 64, 12), (700, 660, 76, 8), (1030, 664, 92, -8)))
        air = ''.join(petal(x, y, 7 * s, '#fff') for x, y, s in many[:30])
    elif season == 'Summer':
        shade = path('M-90 -120Q0 -220 90 -120Q68 -134 45 -120Q22 -134 0 -120Q-22 -134 -45 -120Q-68 -134 -90 -120Z', RED)
        shade += path('M-45 -120Q-34 -190 0 -192Q34 -190 45 -120Q22 -134 0 -120Q-22 -134 -45 -120Z', '#fff') + line(0, -120, 0, 0, '#fff', 8)
        front = place(shade, 740, 662, 0.8, 8) + place(shade.replace(RED, BLUE), 170, 662, 0.84, -8)
        front += place(circle(0, 0, 30, '#fff')
                       + path('M0 0L30 0A30 30 0 0 1 15 26ZM0 0L-15 26A30 30 0 0 1 -30 0ZM0 0L-15 -26A30 30 0 0 1 15 -26Z', RED), 990, 676)
    elif season == 'Hlwn':
        front = ''.join(sign('Hlwn', x, y, s) for x, y, s in ((110, 560, 100), (680, 556, 110), (980, 590, 74)))
        bat = path('M0 8Q-8 -2 -14 6Q-20 -4 -30 0Q-26 -14 -10 -12L-6 -20L0 -14L6 -20L10 -12Q26 -14 30 0Q20 -4 14 6Q8 -2 0 8Z', '#1d1548')
        air = ''.join(place(bat, x, y * .6, 0.7 + s) for x, y, s in many[:12]) + ''.join(circle(x, y * .5, 1.6, '#fff3c4') for x, y, s in many[12:50])
    elif season == 'Western':
        front = ''.join(sign('Western', x, y, s) for x, y, s in ((60, 530, 130), (720, 556, 104)))
        air = ''.join(circle(x, 560 + y * .2, 3 * s, '#fff3dc', 'opacity="0.6"') for x, y, s in many[:26])
    elif season == 'SciFi':
        planet = circle(0, 0, 62, ORANGE) + path('M-56 -24Q0 -10 56 -24L60 -6Q0 10 -61 -6Z', '#ffc98a')
        planet += '<ellipse rx="104" ry="24" fill="none" stroke="#ffe1b0" stroke-width="10" stroke-dasharray="250 160"/>'
        air = ''.join(circle(x, y * .8, 2 * s, '#fff') for x, y, s in many) + ''.join(sparkle(x, y * .6, 14 * s) for x, y, s in many[:8])
        air += place(planet, 560, 150, 1, -16)
        front = place('<ellipse rx="70" ry="20" fill="#b9c6e8"/><ellipse cy="-16" rx="34" ry="22" fill="#8fe0f5"/>'
                      + ''.join(circle(x, 4, 5, GOLD) for x in (-42, -14, 14, 42)), 860, 170, 1, -8)
    elif season == 'Adventure':
        stone = box(-52, -150, 104, 150, 22, '#a9b09a') + box(-60, -116, 120, 20, 8, '#8f967f') + box(-34, -90, 24, 14, 4, '#4a5240')
        stone += box(10, -90, 24, 14, 4, '#4a5240') + box(-12, -92, 24, 48, 8, '#bcc4ac') + box(-26, -34, 52, 14, 5, '#4a5240')
        stone += path('M-52 -140Q-30 -160 0 -148Q30 -164 52 -140L52 -126Q20 -136 0 -128Q-30 -140 -52 -126Z', '#5fae5c')
        front = place(stone, 150, 660, 0.8, -3) + place(stone, 990, 664, 0.62, 4)
        leaf = path('M0 0Q40 -60 130 -60Q110 0 40 14Q10 16 0 0Z', '#2f7f50')
        air = ''.join(place(leaf, x, y, s, t) for x, y, s, t in ((0, 40, 1.6, 20), (-20, 130, 1.3, 50), (1290, 30, 1.7, 160), (1300, 150, 1.4, 200)))
    return front, air


def landmark(season):
    """What a season is known by from afar, on the hill in the middle; its foot is at 0, 0."""
    def windows(*places):
        return ''.join(box(x - 7, y, 14, 22, 7, '#ffd873') for x, y in places)

    def roof(y, width, color):
        return path(f'M{-width} {y}Q{-width * .5} {y - 12} {-width * .45} {y - 46}H{width * .45}Q{width * .5} {y - 12} {width} {y}Z', color, color, 8,
                    'stroke-linejoin="round"')
    if season == 'None':
        return tent(0, 0, 210, 210, [RED, '#fff7e8'])
    if season == 'CNY':
        floors = ''.join(box(-w, y, 2 * w, 64, 4, '#c9303f') + ''.join(box(x - 9, y + 18, 18, 46, 5, GOLD) for x in (-w * .55, 0, w * .55)) for y,
                         w in ((-64, 84), (-156, 64), (-244, 46)))
        return (floors + roof(-62, 122, '#8f1c2a') + roof(-152, 98, '#8f1c2a') + roof(-240, 76, '#8f1c2a') + stroke('M0 -290V-322', GOLD, 9)
                + circle(0, -326, 9, GOLD))
    if season == 'Vltine':
        arch = path('M-120 0V-70A120 110 0 0 1 120 -70V0H76V-60A76 70 0 0 0 -76 -60V0Z', '#fff') + path('M-76 0V-60A76 70 0 0 1 76 -60V0Z', '#a83a66')
        swan = path('M-34 -4Q-44 -34 -10 -30Q8 -30 8 -44Q6 -62 22 -62Q34 -60 30 -48L44 -44L30 -42Q34 -10 16 -4Z', '#fff') + circle(24, -54, 3, INK)
        return arch + ''.join(heart(x, y, 30) for x, y in ((-106, -64), (-84, -124), (84, -124), (106, -64))) + heart(0, -214, 130) + swan
    if season == 'Summer':
        tower = path('M-34 0L-24 -200H24L34 0Z', '#fff') + path('M-31 -60H31L34 0H-34ZM-27.5 -130H27.5L30 -90H-30Z', RED)
        tower += box(-34, -208, 68, 12, 5, INK) + box(-20, -246, 40, 40, 5, '#ffe9a4') + polygon('-30,-244 30,-244 0,-276', RED, 7)
        return tower
    if season == 'Hlwn':
        towers = ''.join(box(x - w / 2, -h, w, h, 3, '#1d1548')
                         + polygon(f'{x - w / 2 - 10},{-h} {x + w / 2 + 10},{-h} {x + lean},{-h - w * 1.5}', '#1d1548', 5) for x, w, h,
                         lean in ((-86, 46, 150, -6), (0, 70, 210, 10), (84, 40, 120, 6)))
        return (box(-96, -96, 190, 96, 0, '#1d1548') + towers + windows((-86, -130), (0, -190), (-14, -140), (16, -140), (84, -104))
                + path('M-18 0V-34A18 18 0 0 1 18 -34V0Z', '#ffb36b'))
    if season == 'Western':
        tank = stroke('M-40 0L-28 -110M40 0L28 -110M-36 -40H36M-36 -40L30 -100M36 -40L-30 -100', BARK, 9) + box(-50, -186, 100, 80, 6, WOOD)
        tank += box(-50, -166, 100, 8, 0, BARK) + box(-50, -130, 100, 8, 0, BARK) + polygon('-62,-184 62,-184 0,-230', RED, 6)
        return tank
    if season == 'SciFi':
        dome = path('M-150 0A80 80 0 0 1 10 0Z', '#8fe0f5', more='opacity="0.6"') + path('M-150 0A80 80 0 0 1 10 0', stroke='#fff', width=7)
        dome += box(-160, -10, 180, 16, 8, PLUM)
        return (dome + tree(-90, -4, 44, '#5ad0c0', '#38a0a0') + box(44, -230, 14, 230, 3, SLATE) + stroke('M51 -200H80M51 -120H80', SLATE, 8)
                + place(place(rocket(), -64, -64, 1, -24), 138, -124, 1.9, 0) + box(34, -8, 170, 16, 8, SLATE))
    if season == 'Adventure':
        steps = ''.join(box(-w, -h, 2 * w, 46, 4, c) for w, h,
                        c in ((150, 44, '#9a9f78'), (118, 88, '#a9ae86'), (86, 132, '#b8bd95'), (54, 176, '#c7cca4')))
        return (steps + path('M-26 0L-16 -176H16L26 0Z', '#e0dfb8')
                + ''.join(stroke(f'M{-24 + i} {-8 - i * 16}H{24 - i}', '#a9ae86', 4) for i in range(11)) + box(-34, -222, 68, 50, 5, '#b8bd95')
                + path('M-13 -174V-196A13 13 0 0 1 13 -196V-174Z', '#4a5240') + box(-42, -232, 84, 14, 6, '#9a9f78'))
    return sign(season, -130, -254, 260)


def draw_parks():
    for place_number, (season, (sky, ground, (rail, post), (leaf, shade), tents)) in enumerate(PARKS.items()):
        front, air = scattered(season)
        is_dark = season in ('Hlwn', 'SciFi')
        light = '#ffe2a8' if is_dark else '#fff3c4'
        body = SKY
        body += (sign('Summer', 910, 50, 200) if season == 'Summer' else circle(1010, 150, 66, light)
                 + circle(1010, 150, 100, light, 'opacity="0.3"'))
        if not is_dark:
            body += cloud(190, 130, 42) + cloud(620, 90, 28, 0.75) + cloud(1170, 260, 34, 0.8)
        body += hill(190, 46, 0.6, ground[0]) + hill(150, 34, 2.4, ground[1]) + coaster([60, 250, 70, 190, 60, 130, 50], 105, 610, 560, rail, post)
        if season == 'Western':
            body += ''.join(path(f'M{x} 600L{x + w * .16:.0f} {600 - h}H{x + w * .84:.0f}L{x + w} 600Z', '#c8704a')
                            + path(f'M{x + w * .16:.0f} {600 - h}H{x + w * .84:.0f}L{x + w * .86:.0f} {630 - h}H{x + w * .14:.0f}Z', '#eda070')
                            for x, w, h in ((-40, 200, 230), (400, 170, 190), (1080, 240, 260)))
        body += wheel(270, 350, 166, '#f7f3ea' if not is_dark else '#d8c8f0', CABINS, 600) + hill(110, 20, 4, ground[2], 900)
        body = body + place(landmark(season), 560, 618, 1.16) + tent(1120, 650, 140, 140, tents[1]) + tent(860, 656, 110, 110, tents[0])
        snowy = (''.join(path(f'M{x - s * .34:.0f} {650 - s * 1.2:.0f}Q{x - s * .08:.0f} {650 - s * 1.75:.0f} {x + s * .3:.0f} '
                              f'{650 - s * 1.2:.0f}Q{x:.0f} {650 - s * 1.05:.0f} {x - s * .34:.0f} {650 - s * 1.2:.0f}Z', '#fff') for x, s in TREES)
                              if season == 'Xmas' else '')
        body += ''.join(tree(x, 650, s, leaf, shade) for x, s in TREES) + snowy + air + front
        if place_number % 2:  # so that not all are laid out alike
            body = SKY + f'<g transform="translate({WIDTH} 0) scale(-1 1)">{body}</g>'
        if season != 'None':  # which has the general one
            save(season + '/Loading', WIDTH, body + LOWER, gradient('sky', (0, sky[0]), (0.55, sky[1]), (1, sky[2])) + SHADE, height=HEIGHT)
        # The same without the shade, in a strip, for the head of the season's screen
        save(season + '/Banner', 960, place(body, 0, -225), gradient('sky', (0, sky[0]), (0.55, sky[1]), (1, sky[2])), unit=WIDTH, height=330)


TREES = ((50, 95), (400, 74), (740, 80), (980, 74), (1230, 104))

if __name__ == '__main__':
    draw({'Seasons': (draw_logos, draw_grounds, draw_parks)})
