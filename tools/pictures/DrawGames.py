"""Draws the five mini-games: their signs, their grounds, and all that moves in them; and the hands that show in lessons what fingers can do.

Run it from the project's root after a change: python3 tools/pictures/DrawGames.py. See DrawPictures.py for what it needs.
"""
import math
import random

from DrawIcons import box, polygon, star, stroke, turned
from DrawPictures import circle, gradient, path, tent
from DrawSeasons import petal
from Things import (BLUE, CREAM, DARK, GOLD, GREEN, INK, ORANGE, PINK, PLUM, RED, SKINS, SLATE, STEEL, TEAL, WOOD, draw, inside, place, rays, save,
                    solid, sparkle)


def looks(x, y, gap, r=8):
    return ''.join(circle(x + side * gap / 2, y, r, '#33261d') + circle(x + side * gap / 2 + r * .35, y - r * .35, r * .35, '#fff')
                   for side in (-1, 1))


# ---- Moles. All pieces stand in a box of 256
def mole(kind):
    fur, belly, dark = {'Good': ('#a5714a', '#e8c9a4', '#6e4526'), 'Bad': ('#6b5c8a', '#b9a8d9', '#3c2f5a'),
                        'Gold': (GOLD, '#fff0b8', '#b86a00')}[kind]
    body = path('M66 256L46 200V132Q46 36 128 36T210 132V200L190 256Z', fur) + path('M78 256V176Q82 132 128 132T178 176V256Z', belly)
    body += circle(66, 60, 17, fur) + circle(190, 60, 17, fur) + circle(66, 60, 9, belly) + circle(190, 60, 9, belly)
    teeth = box(112, 150, 15, 24, 4, '#fff') + box(129, 150, 15, 24, 4, '#fff')
    face = teeth + looks(128, 104, 60, 11) + f'<ellipse cx="128" cy="132" rx="25" ry="18" fill="{PINK if kind != "Bad" else RED}"/>'
    face += '<ellipse cx="120" cy="126" rx="7" ry="4.5" fill="#fff" opacity="0.7"/>'
    paws = ''.join(path(f'M{x - 24} 220Q{x - 24} 192 {x} 192T{x + 24} 220Z', dark) for x in (56, 200))
    if kind == 'Bad':  # with a mask and a bow tie: a guest of honour, and not to be hit
        face = teeth + box(66, 88, 124, 34, 17, INK) + ''.join(circle(x, 105, 12, '#fff') + circle(x, 106, 7, '#33261d') for x in (98, 158))
        face += stroke('M82 76L112 88M174 76L144 88', INK, 9) + f'<ellipse cx="128" cy="132" rx="25" ry="18" fill="{RED}"/>'
    if kind == 'Gold':
        face += place(path('M-46 30L-52 -24L-24 -2L0 -38L24 -2L52 -24L46 30Z', '#fff', '#fff', 8, 'stroke-linejoin="round"')
                      + ''.join(circle(x, y, 8, c) for x, y, c in ((-52, -26, RED), (0, -40, RED), (52, -26, RED))), 128, 38, 0.72)
    return body + face + paws


def hole():
    """Behind the mole."""
    return f'<ellipse cx="128" cy="176" rx="120" ry="48" fill="#8a5a34"/><ellipse cx="128" cy="171" rx="98" ry="35" fill="#4a2c18"/>'


def rim():
    """Before it: what is below stays hidden."""
    heap = path('M8 176A120 48 0 0 0 248 176V206Q246 256 128 256T8 206Z', '#a9733f')
    heap += path('M30 171A98 35 0 0 0 226 171L248 176A120 48 0 0 1 8 176Z', '#c98d55')
    return (heap + ''.join(place(path('M0 0Q-10 -22 -16 -26M0 0Q0 -24 2 -32M0 0Q10 -20 18 -24', stroke='#55c46c', width=7), x, y) for x,
                           y in ((36, 228), (214, 232), (128, 250))))


def mallet():
    return turned(34, 128, 128, box(116, 90, 24, 160, 12, WOOD) + box(50, 26, 156, 88, 24, RED) + box(50, 26, 26, 88, 12, GOLD)
                  + box(180, 26, 26, 88, 12, GOLD) + polygon(star(128, 70, 24, 12), '#fff', 5))


# ---- The high striker
def striker_hammer():
    return turned(20, 128, 128, box(116, 80, 22, 172, 11, WOOD) + box(56, 20, 144, 72, 14, SLATE) + box(56, 20, 144, 22, 10, STEEL))


def bell():
    return (path('M128 24Q52 36 56 150Q56 180 34 196H222Q200 180 200 150Q204 36 128 24Z', GOLD)
            + path('M84 74Q96 50 118 46', stroke='#ffe9a8', width=13) + box(28, 188, 200, 22, 11, '#e8970f') + circle(128, 222, 20, '#b86a00')
            + circle(128, 22, 14, '#e8970f'))


def striker():
    lights = ''.join(circle(x, y, 9, '#fff3a8') for y in range(118, 560, 44) for x in (54, 146))
    zones = ''.join(box(74, y, 52, 84, 0, c) for y, c in ((100, RED), (184, ORANGE), (268, GOLD), (352, GREEN), (436, BLUE)))
    tower = box(34, 80, 132, 500, 20, '#7d44b0') + box(68, 94, 64, 440, 10, '#3b2a5c') + zones + lights + box(10, 556, 180, 56, 16, RED)
    tower += box(10, 556, 180, 18, 9, '#ff8a7d')
    return tower + polygon('14,92 186,92 100,10', RED, 12) + polygon(star(100, 62, 24, 12), GOLD, 5)


# ---- The arcade
def flame():
    return path('M44 108Q-10 128 44 148Z', ORANGE) + path('M44 116Q14 128 44 140Z', GOLD)


def ship():
    return (path('M50 76L26 44H84L132 84ZM50 180L26 212H84L132 172Z', PLUM, PLUM, 8, 'stroke-linejoin="round"')
            + path('M40 128Q40 84 110 84H160Q226 90 246 128Q226 166 160 172H110Q40 172 40 128Z', '#eef2fb')
            + path('M126 100H160Q196 104 204 128H126Z', '#62bdf5') + path('M126 100H160Q170 101 178 106L140 112Z', '#cfefff')
            + box(60, 120, 50, 16, 8, RED))


def alien(kind):
    if kind == 1:  # a jelly
        return (path('M28 140Q28 40 128 40T228 140V196Q214 216 200 196Q186 176 172 196Q158 216 144 196Q128 176 112 196Q98 216 84 196Q70 176 56 '
                     '196Q42 216 28 196Z', GREEN) + circle(128, 116, 40, '#fff') + circle(122, 118, 20, '#33261d') + circle(130, 110, 7, '#fff')
                     + path('M98 172Q128 190 158 172', stroke='#2c7a2a', width=8))
    if kind == 2:  # a saucer with its driver
        driver = path('M84 122Q80 50 128 50T172 122Z', PINK) + looks(128, 94, 36, 8) + stroke('M108 56L96 30M148 56L160 30', PINK, 8)
        driver += circle(94, 26, 9, GOLD) + circle(162, 26, 9, GOLD)
        return (driver + path('M62 128A66 84 0 0 1 194 128Z', '#cfefff', more='opacity="0.45"')
                + f'<ellipse cx="128" cy="148" rx="116" ry="40" fill="{BLUE}"/><ellipse cx="128" cy="138" rx="92" ry="22" fill="#8fd0fb"/>'
                + ''.join(circle(x, y, 9, GOLD) for x, y in ((44, 158), (86, 174), (128, 178), (170, 174), (212, 158))))
    if kind == 3:  # all horns and teeth
        return (path('M40 76L20 22L82 52ZM216 76L236 22L174 52Z', GOLD, GOLD, 8, 'stroke-linejoin="round"') + circle(128, 134, 96, PLUM)
                + ''.join(circle(x, y, r, '#fff') + circle(x - 3, y + 2, r * .5, '#33261d') for x, y,
                          r in ((84, 104, 22), (172, 104, 22), (128, 82, 26))) + path('M62 146H194Q186 206 128 206T62 146Z', '#3b2a5c')
                          + ''.join(polygon(f'{x},148 {x + 20},148 {x + 10},170', '#fff', 3) for x in (74, 102, 130, 158)))
    gem = polygon('128,20 222,92 186,214 70,214 34,92', GOLD, 14) + polygon('128,20 128,214 70,214 34,92', '#ffdc7a', 4)  # a treasure that flees
    return (gem + looks(128, 122, 64, 13) + path('M94 152Q128 186 162 152Z', '#fff', '#8a4a00', 6, 'stroke-linejoin="round"') + sparkle(200, 50, 26)
            + sparkle(52, 196, 18))


def houses(seed, color, lit, height):
    """A row that repeats after its own width."""
    chance, x, row = random.Random(seed), 0, ''
    while x < 1024:
        width = min(chance.choice((72, 92, 118)), 1024 - x)
        if 1024 - x - width < 60:
            width = 1024 - x
        tall = chance.uniform(0.5, 0.92) * height
        row += box(x + 2, height - tall, width - 4, tall, 5, color)
        row += (polygon(f'{x + 6},{height - tall + 3:.0f} {x + width - 6},{height - tall + 3:.0f} {x + width / 2},{height - tall - 30:.0f}', color,
                        5) if chance.random() < 0.5 else '')
        row += ''.join(box(x + 16 + i * 24, f'{height - tall + 18 + j * 32:.0f}', 12, 16, 3, lit) for i in range(int((width - 26) / 24))
                       for j in range(int(tall / 32) - 1) if chance.random() < 0.6)
        x += width
    return row


# ---- The fortune teller
def crystal_ball():
    base = path('M66 190H190L214 240H42Z', PLUM, PLUM, 10, 'stroke-linejoin="round"') + box(58, 178, 140, 22, 10, GOLD)
    return (base + circle(128, 108, 88, '#8f7ae6') + circle(128, 108, 88, 'url(#ball)') + path('M74 104Q80 60 116 50', stroke='#fff', width=12)
            + sparkle(150, 110, 36) + sparkle(106, 142, 18) + sparkle(178, 154, 12))


BALL = '<radialGradient id="ball" cx="0.5" cy="0.6"><stop offset="0" stop-color="#ffd9f0" stop-opacity="0.9"/><stop offset="1" stop-color="#8f7ae6" stop-opacity="0"/></radialGradient>'


def tarot_back():
    return (box(34, 8, 188, 240, 20, '#fff') + box(46, 20, 164, 216, 12, '#5a3a9c') + rays(128, 128, 96, '#fff', 16, 0.2)
            + circle(128, 128, 48, GOLD) + circle(146, 118, 40, '#5a3a9c')
            + ''.join(polygon(star(x, y, 11, 5), GOLD, 3) for x, y in ((150, 124), (74, 52), (182, 52), (74, 204), (182, 204))))


def tarot_front():
    return (box(34, 8, 188, 240, 20, '#fff') + box(46, 20, 164, 216, 12, '#fff3dc')
            + box(56, 30, 144, 196, 8, 'none', f'stroke="{GOLD}" stroke-width="4"'))


# ---- The water gun
def duck(color, dark):
    hat = path('M92 54Q92 16 128 16T164 54Z', RED) + box(80, 48, 96, 14, 7, '#b3283c') if color != GOLD else ''
    body = path('M24 172Q20 132 70 138Q84 142 92 134Q70 112 82 76Q96 42 132 46Q172 50 174 96Q174 120 158 138Q208 140 230 108Q248 176 208 212Q180 236 '
                '124 234Q34 232 24 172Z', color)
    return (body + path('M104 168Q150 150 186 172Q172 210 132 208Q104 200 104 168Z', dark)
            + path('M84 88L40 96Q34 110 52 114L88 112Z', ORANGE, ORANGE, 6, 'stroke-linejoin="round"') + circle(112, 84, 10, '#33261d')
            + circle(109, 80, 3.6, '#fff') + place(hat, 0, -2))


def fish():
    return (path('M196 128L246 72Q252 128 246 184Z', ORANGE, ORANGE, 10, 'stroke-linejoin="round"')
            + path('M14 128Q60 50 136 54Q196 62 214 128Q196 194 136 202Q60 206 14 128Z', RED) + path('M110 56Q132 10 176 30L160 66Z', ORANGE)
            + ''.join(path(f'M{x} {a}Q{x + 24} 128 {x} {b}', stroke='#ff9a8f', width=9) for x, a, b in ((112, 84, 172), (146, 78, 178)))
            + circle(66, 112, 15, '#fff') + circle(62, 112, 8, '#33261d') + path('M24 144Q44 158 60 148', stroke='#8f1c33', width=7))


def gun():
    """Seen from behind: it points upwards."""
    return (box(104, 14, 48, 100, 14, ORANGE) + box(112, 4, 32, 26, 8, STEEL) + box(70, 92, 116, 112, 30, BLUE) + box(86, 70, 84, 34, 14, GOLD)
            + circle(128, 148, 34, '#cfefff') + path('M96 152A34 34 0 0 0 160 152Z', '#62bdf5') + box(104, 196, 48, 58, 14, '#2f6fc0'))


def splash():
    return (''.join(path(f'M128 200Q{128 + dx * .4:.0f} {dy + 40} {128 + dx} {dy}Q{128 + dx + 14} {dy + 66} 128 200Z', c)
                    + circle(128 + dx, dy - 6, 13, c) for dx, dy,
                    c in ((-96, 106, BLUE), (96, 106, BLUE), (-56, 56, '#8fd8ff'), (56, 56, '#8fd8ff'), (0, 34, '#fff')))
                    + f'<ellipse cx="128" cy="202" rx="104" ry="24" fill="#8fd8ff"/><ellipse cx="128" cy="200" rx="62" ry="12" fill="#fff"/>')


def waves(color, light):
    """A row that repeats after its own width."""
    edge = 'M0 40' + ''.join(f'Q{x + 32} {8 if (x // 64) % 2 == 0 else 72} {x + 64} 40' for x in range(0, 1024, 64))
    return path(edge + 'V160H0Z', color) + path(edge, stroke=light, width=11)


def draw_pieces():
    pieces = {f'Mole_{kind}': (mole(kind), '#4a2c18') for kind in ('Good', 'Bad', 'Gold')} | {
        'Mallet': (mallet(), '#8f2440'), 'Striker_Hammer': (striker_hammer(), '#3c4868'), 'Striker_Bell': (bell(), '#8a4a00'),
        'Striker_Puck': (box(78, 96, 100, 64, 24, RED) + box(78, 96, 100, 24, 12, '#ff8a7d'), '#8f2440'),
        'Striker_Needle': (path('M110 250L118 30Q128 6 138 30L146 250Z', RED) + circle(128, 222, 32, INK) + circle(128, 222, 14, GOLD), '#8f2440'),
        'Arcade_Ship': (ship(), '#4a5a9c'),
        'Arcade_Missile': (path('M30 104H170Q226 108 236 128Q226 148 170 152H30Z', GOLD)
                           + path('M60 116H180Q204 118 210 128Q204 138 180 140H60Z', '#fff'), '#b86a00'), 'Fortune_Back': (tarot_back(), '#b9a8c9'),
                           'Fortune_Front': (tarot_front(), '#b9a8c9'),
        'Water_Duck1': (duck(GOLD, '#f5a62e'), '#b86a00'), 'Water_Duck2': (duck('#fff', '#dfe7f5'), '#8a9cc0'), 'Water_Fish': (fish(), '#8f1c33'),
        'Water_Gun': (gun(), '#1c4f8f'), 'Water_Splash': (splash(), '#2f86d8'),
    } | {f'Arcade_Alien{kind}': (alien(kind), {1: '#2c7a2a', 2: '#0f5e8c', 3: '#4a2080', 4: '#b86a00'}[kind]) for kind in (1, 2, 3, 4)}
    for name, (body, dark) in pieces.items():
        save(name, 256, solid(body, dark, 8))
    save('Arcade_Flame', 256, place(flame(), -60, -640, 6))
    save('Mole_Hole', 256, hole())
    save('Mole_Rim', 256, rim())
    save('Arcade_Bang', 256, polygon(star(128, 128, 118, 66, 11), ORANGE, 10) + polygon(star(128, 128, 84, 46, 11), GOLD, 8)
         + circle(128, 128, 32, '#fff'))
    save('Fortune_Ball', 256, inside(256, 256, f'<defs>{BALL}</defs>' + crystal_ball(), 0, 0, 256))
    save('Striker_Tower', 200, striker(), height=620)
    for number, (color, lit, height) in enumerate((('#2c2468', '#ffd873', 260), ('#40348c', '#f5a0d0', 220), ('#5a4ab0', '#8fe0f5', 180)), start=1):
        save(f'Arcade_Houses{number}', 1024, houses(number, color, lit, height), height=height)
    chance = random.Random(5)
    save('Arcade_Stars', 1024, ''.join(circle(chance.uniform(6, 1018), chance.uniform(6, 506), chance.uniform(1.5, 4), '#fff',
                                              f'opacity="{chance.uniform(0.4, 1):.2f}"') for _ in range(90))
                                              + ''.join(sparkle(chance.uniform(30, 990), chance.uniform(30, 480), 14, '#fff3c4') for _ in range(9)),
                                              height=512)
    save('Water_Waves1', 1024, waves('#2f9be0', '#bfe9ff'), height=160)
    save('Water_Waves2', 1024, waves('#1f7fc8', '#8fd0fb'), height=160)


# ---- Their grounds, over the whole screen
def draw_grounds():
    def ground(name, stops, body):
        save(name + '_Ground', 1280, '<rect width="1280" height="720" fill="url(#sky)"/>' + body, gradient('sky', *zip((0, 0.6, 1), stops)),
             height=720)
    fence = ''.join(box(x, 150, 44, 150, 10, '#fff') + polygon(f'{x + 4},154 {x + 40},154 {x + 22},126', '#fff', 6) for x in range(6, 1280, 62))
    fence += box(0, 186, 1280, 20, 0, '#e4dcef') + box(0, 250, 1280, 20, 0, '#e4dcef')
    lawn = ''.join(box(0, 290 + row * 86, 1280, 86, 0, c) for row, c in enumerate(('#8fd98a', '#7fcf7a', '#8fd98a', '#7fcf7a', '#8fd98a')))
    ground('WhackAMole', ('#4fb4f2', '#d6f3fb', '#d6f3fb'),
           fence + lawn
           + ''.join(petal(x, y, 10, c) for x, y,
                     c in ((60, 360, '#fff'), (1210, 420, PINK), (90, 660, GOLD), (640, 330, '#fff'), (1180, 680, '#fff'))))
    bulbs = ''.join(circle(x, 46 + 30 * math.sin(x / 1280 * math.pi * 4), 10, (GOLD, PINK, '#8fe0f5', '#fff')[i % 4]) for i,
                    x in enumerate(range(20, 1280, 48)))
    ground('Hammer', ('#2b2360', '#8a4f9c', '#f0a070'),
           rays(640, 420, 900, '#fff', 20, 0.09)
           + path('M0 46' + ''.join(f'L{x} {46 + 30 * math.sin(x / 1280 * math.pi * 4):.0f}' for x in range(0, 1290, 20)), stroke='#1c1730', width=4)
           + bulbs + tent(170, 600, 300, 330, [RED, CREAM]) + tent(1110, 600, 300, 330, [BLUE, CREAM])
           + path('M0 600Q640 560 1280 600V720H0Z', '#5a3a78'))
    ground('Arcade', ('#100d34', '#2c2380', '#8a3fa8'), '')
    save('Arcade_Moon', 168, circle(84, 84, 84, '#ffe2a8') + circle(56, 64, 14, '#f0c98a') + circle(114, 110, 20, '#f0c98a'))
    drapes = ''.join(path(f'M{x} 0H{x + 80}Q{x + 92} 360 {x + 60} 720H{x - 20}Q{x + 16} 360 {x} 0Z', c) for x,
                     c in zip(range(-40, 1300, 80), ('#6b2f8a', '#7d3fa0') * 9))
    ground('FortuneTeller', ('#4a2080', '#6b2f8a', '#3c1a5c'),
           drapes + ''.join(polygon(star(x, y, 13, 6), GOLD, 3, ) for x, y in ((100, 90), (330, 50), (560, 100), (800, 56), (1010, 104), (1200, 60)))
           + '<ellipse cx="640" cy="700" rx="760" ry="250" fill="#2f8f86"/><ellipse cx="640" cy="690" rx="720" ry="226" fill="#3fb5a9"/>'
           + f'<ellipse cx="640" cy="690" rx="690" ry="208" fill="none" stroke="{GOLD}" stroke-width="6" stroke-dasharray="26 16"/>')
    stripes = ''.join(path(f'M{x} 0h80v76a40 34 0 0 1 -80 0z', RED if i % 2 == 0 else CREAM) for i, x in enumerate(range(0, 1280, 80)))
    ground('WaterGun', ('#5cc0ee', '#bdeaf5', '#e9f8ef'),
           path('M0 380Q200 300 420 360T860 340T1280 370V720H0Z', '#98dc84')
           + stripes + box(0, 0, 1280, 22, 0, '#b3283c'))


# ---- Their signs
def draw_signs():
    def sign(name, color, light, body):
        ground = box(6, 14, 244, 236, 44, DARK[color]) + box(6, 6, 244, 236, 44, '#fff') + box(18, 18, 220, 212, 34, color)
        save(name, 256, ground + f'<svg width="256" height="256"><defs><clipPath id="sign"><rect x="18" y="18" width="220" height="212" '
                                 f'rx="34"/></clipPath></defs><g clip-path="url(#sign)">{rays(128, 130, 190, light, 14, 0.3)}{body}</g></svg>')
    part = lambda body, dark, x, y, size, turn=0: inside(256, 256, solid(body, dark, 8), x, y, size, turn)
    sign('WhackAMole', GREEN, '#fff',
         place(hole() + part(mole('Good'), '#4a2c18', 30, 4, 196) + rim(), 22, 34, 0.84) + part(mallet(), '#8f2440', 126, 8, 120, 8))
    sign('Hammer', PLUM, '#fff', place(striker(), 74, 22, 0.56) + part(bell(), '#8a4a00', 92, 14, 76)
         + part(striker_hammer(), '#3c4868', 142, 104, 116, 10))
    sign('Arcade', BLUE, '#fff', part(alien(1), '#2c7a2a', 132, 24, 100, 8) + part(alien(3), '#4a2080', 140, 128, 92)
         + part(flame() + ship(), '#4a5a9c', 20, 66, 130))
    sign('FortuneTeller', PINK, '#fff',
         part(tarot_back(), '#b9a8c9', 6, 40, 130, -16) + part(tarot_back(), '#b9a8c9', 120, 40, 130, 16)
         + inside(256, 256, f'<defs>{BALL}</defs>' + crystal_ball(), 44, 50, 168))
    sign('WaterGun', TEAL, '#fff', part(duck(GOLD, '#f5a62e'), '#b86a00', 44, 30, 170) + place(waves('#2f9be0', '#bfe9ff'), -30, 168, 0.5)
         + part(splash(), '#2f86d8', 140, 130, 80))
    sign('All', PLUM, '#fff', part(tarot_back(), '#b9a8c9', 134, 22, 104, 12) + part(alien(1), '#2c7a2a', 24, 26, 96, -8)
         + part(bell(), '#8a4a00', 92, 76, 78) + part(mole('Good'), '#4a2c18', 18, 122, 116) + part(duck(GOLD, '#f5a62e'), '#b86a00', 124, 130, 106))


# ---- Hands in lessons
def finger_hand():
    """A fist with its first finger stretched upwards, leaning to the left; its tip is at 74, 22."""
    skin, dark = SKINS[0], '#e0a37c'
    hand = box(78, 14, 36, 130, 18, skin)
    hand += path('M78 116Q60 112 52 128L40 152Q36 164 48 172L80 204V232H186V170Q196 150 188 126Q180 112 168 118Q164 104 150 106Q142 106 138 112Q130 '
                 '98 114 106V130H78Z', skin)
    hand += stroke('M114 126V146M140 120V146M166 126V146', dark, 5) + box(72, 216, 122, 34, 10, TEAL) + box(72, 216, 122, 12, 6, '#8fe3c2')
    return place(turned(-16, 128, 128, hand), 8, 2, 0.95)


def arc(x, y, r, first, last, color='#fff', width=13):
    """With a tip at its end."""
    a, b = math.radians(first), math.radians(last)
    tip = (x + r * math.cos(b), y + r * math.sin(b))
    way = b + (math.pi / 2 if last > first else -math.pi / 2)
    wings = ''.join(f'M{tip[0]:.0f} {tip[1]:.0f}L{tip[0] + 24 * math.cos(way + s):.0f} {tip[1] + 24 * math.sin(way + s):.0f}' for s in (2.5, -2.5))
    return stroke(f'M{x + r * math.cos(a):.0f} {y + r * math.sin(a):.0f}A{r} {r} 0 0 {1 if last > first else 0} {tip[0]:.0f} {tip[1]:.0f}{wings}',
                  color, width)


def draw_hands():
    tap = ''.join(path(f'M{76 + r * math.cos(a):.0f} {54 + r * math.sin(a):.0f}L{76 + (r + 18) * math.cos(a):.0f} {54 + (r + 18) * math.sin(a):.0f}',
                       stroke=GOLD, width=9) for r in (30,) for a in (math.pi * (0.91 + i / 4) for i in range(5)))
    save('HandPoint', 256, solid(finger_hand(), '#a86a42', 7))
    save('HandTap', 256, place(solid(finger_hand(), '#a86a42', 7), 16, 30, 0.86) + tap)
    pinch = place(stroke('M104 200L26 128', SKINS[0], 36) + finger_hand(), 40, 8, 0.93)
    spread = turned(-46, 44, 56, stroke('M4 56H84M22 38L4 56L22 74M66 38L84 56L66 74', BLUE, 12))
    save('HandZoom', 256, solid(pinch, '#a86a42', 7) + solid(spread, '#0f5e8c', 5))
    save('HandRotate', 256, solid(place(pinch, 18, 40, 0.84), '#a86a42', 7) + solid(arc(138, 136, 118, 190, 330, BLUE, 14), '#0f5e8c', 5))
    save('HandDrag', 256, solid(stroke('M20 40H64M44 20L20 40L44 60', BLUE, 13) + stroke('M236 40H172M212 20L236 40L212 60', BLUE, 13), '#0f5e8c', 5)
         + place(solid(finger_hand(), '#a86a42', 7), 34, 14, 0.92))


if __name__ == '__main__':
    draw({'MiniGames': (draw_pieces, draw_grounds, draw_signs), 'UI/Pictures': (draw_hands,)})
