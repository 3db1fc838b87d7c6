"""Draws the pictures that widgets and data sets name: further currencies, stamps, faces, the grounds of cards, help pages.

Run it from the project's root after a change: python3 tools/pictures/DrawIcons.py, with ONLY=name before it for one picture.
"""
import base64
import math
import pathlib
import random

import DrawPictures
from DrawPictures import CABINS, circle, cloud, coaster, gradient, line, path, save, tent, tree, wheel

ICON = 128


def star(x, y, outer, inner, points=5):
    corners = [(x + r * math.sin(math.pi * i / points), y - r * math.cos(math.pi * i / points))
               for i in range(2 * points) for r in [outer if i % 2 == 0 else inner]]
    return ' '.join(f'{a:.1f},{b:.1f}' for a, b in corners)


def polygon(points, fill, width=0):
    return f'<polygon points="{points}" fill="{fill}" stroke="{fill}" stroke-width="{width}" stroke-linejoin="round"/>'


def box(x, y, width, height, radius, fill, more=''):
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" rx="{radius}" fill="{fill}" {more}/>'


def shine(x, y):
    return f'<ellipse cx="{x}" cy="{y}" rx="11" ry="7" fill="#fff" opacity="0.6" transform="rotate(-35 {x} {y})"/>'


def medal(dark, main, light, sign):
    return circle(64, 68, 56, dark) + circle(64, 62, 56, main) + circle(64, 62, 43, light, f'stroke="{dark}" stroke-width="4"') + sign


def letter(text, color, size=58, y=83):
    return (f'<text x="64" y="{y}" font-family="Noto Sans" font-weight="900" font-size="{size}" text-anchor="middle" fill="{color}">'
            f'{text}</text>')


def draw_currencies():
    note = box(8, 34, 112, 68, 12, '#1c6b34') + box(8, 28, 112, 68, 12, '#4fbf67')
    note += box(18, 38, 92, 48, 6, 'none', 'stroke="#d9f5dd" stroke-width="4"') + circle(64, 62, 19, '#d9f5dd') + letter('$', '#2c8a47', 32, 73)
    save('Dollar', ICON, ICON, note)

    fur, dark = '#c98a4b', '#8f5a28'
    teddy = ''.join(circle(x, 34, 20, dark) + circle(x, 31, 20, fur) + circle(x, 32, 10, '#f0c796') for x in (28, 100))
    teddy += circle(64, 71, 50, dark) + circle(64, 66, 50, fur) + f'<ellipse cx="64" cy="84" rx="24" ry="19" fill="#f0c796"/>'
    teddy += circle(45, 59, 6.5, '#3b2412') + circle(83, 59, 6.5, '#3b2412') + f'<ellipse cx="64" cy="76" rx="9" ry="6.5" fill="#3b2412"/>'
    save('Teddy', ICON, ICON, teddy + path('M64 82v6q-9 9-16 2M64 88q9 9 16 2', stroke='#3b2412', width=4))

    rim = polygon(star(64, 71, 51, 25), '#fffdf0', 23)  # it also lies on gold
    save('StarOn', ICON, ICON, rim + polygon(star(64, 72, 50, 24), '#b86a00', 11) + polygon(star(64, 66, 50, 24), '#ffc233', 11)
         + polygon(star(64, 67, 32, 15), '#ffe08a', 6))
    starfish = polygon(star(64, 73, 47, 25), '#b53a2a', 24) + polygon(star(64, 66, 47, 25), '#ff7a59', 24)
    for arm in range(5):  # each with its dots; its face is in the middle
        turn = 2 * math.pi * arm / 5
        starfish += ''.join(circle(64 + r * math.sin(turn), 66 - r * math.cos(turn), size, '#ffd7c2') for r, size in ((44, 4), (32, 6)))
    starfish += circle(54, 62, 6, '#3b2412') + circle(74, 62, 6, '#3b2412') + path('M55 73q9 9 18 0', stroke='#3b2412', width=5)
    save('Fame', ICON, ICON, starfish)

    flag = line(34, 18, 34, 116, '#7a4b2a', 9) + path('M38 22q22-14 42 0t40 0v46q-20 14-40 0t-42 0z', '#a81f33', more='transform="translate(0 5)"')
    flag += path('M38 22q22-14 42 0t40 0v46q-20 14-40 0t-42 0z', '#f4495d') + polygon(star(78, 46, 17, 8), '#fff', 3)
    save('FlagToken', ICON, ICON, flag)

    tower = box(42, 42, 44, 44, 3, '#0f5e8c') + polygon('36,44 92,44 64,26', '#0f5e8c', 4)
    tower += ''.join(box(x, y, 8, 9, 2, '#bfe9ff') for x in (49, 60, 71) for y in (50, 64))
    save('CorpCoin', ICON, ICON, medal('#0f5e8c', '#42a5f5', '#8fd0fb', tower))
    save('QuintoraToken', ICON, ICON, medal('#5a2a86', '#ab6fe0', '#d3aef2', letter('Q', '#5a2a86')))

    gift = box(16, 54, 96, 60, 8, '#a3561a') + box(16, 50, 96, 58, 8, '#ff9d3d') + box(10, 36, 108, 26, 8, '#ffb766')
    gift += box(55, 36, 18, 72, 0, '#fff') + path('M64 36C30 38 26 10 44 12Q58 14 64 36C70 14 84 10 92 16C100 26 88 38 64 36z', 'none', '#fff', 9)
    save('Offerwall', ICON, ICON, gift)

    challenge = polygon(star(64, 72, 54, 36, 8), '#0d6e63', 8) + polygon(star(64, 65, 54, 36, 8), '#2fc7b2', 8)
    save('CorpChallengeStar', ICON, ICON, challenge + polygon(star(64, 65, 28, 13), '#fff', 6))


RARITIES = {'Common': ('#0c4fb0', '#3a86f6', '#cfe2ff'), 'Rare': ('#b35400', '#ff8f2b', '#ffe3c7'), 'Epic': ('#7c1284', '#c94fd2', '#f5d2f7'),
            'Legendary': ('#a98600', '#f7d81e', '#fff6bf'), 'Special': ('#0d7a4a', '#33bf7f', '#cff5e1')}


def draw_dot():
    save('Dot', 32, 32, circle(16, 16, 15, '#fff'))
    save('Disc', 256, 256, circle(128, 128, 127, '#fff'))  # large enough to be a ring


def draw_stamps():
    for name, (dark, main, light) in RARITIES.items():
        holes = ''.join(circle(16 + i * 16, y, 5, '#000') for i in range(7) for y in (8, 120))
        holes += ''.join(circle(x, 8 + i * 16, 5, '#000') for i in range(8) for x in (16, 112))
        mask = f'<mask id="edge"><rect width="128" height="128" fill="#fff"/>{holes}</mask>'
        body = f'<g mask="url(#edge)">{box(16, 8, 96, 112, 2, "#fffaf0")}</g>' + box(27, 20, 74, 88, 5, main)
        body += polygon(star(64, 64, 27, 13), light, 7) + path('M20 100q14-10 28 0t28 0', stroke=dark, width=4, more='opacity="0.55"')
        save('Stamp' + name, ICON, ICON, f'<g transform="rotate(-6 64 64)">{body}</g>', mask)


def draw_faces():
    mouths = ['M40 92q24-26 48 0', 'M42 88q22-14 44 0', 'M42 86h44', 'M42 83q22 9 44 0', 'M40 80q24 22 48 0', 'M38 78q26 34 52 0z']
    colors = [('#a81f33', '#f4495d'), ('#b35400', '#ff9d3d'), ('#b88a00', '#ffd24d'), ('#8f8f12', '#d3d948'), ('#5d8f1e', '#a5d64c'),
              ('#1f7d36', '#55c46c')]
    for i, (mouth, (dark, main)) in enumerate(zip(mouths, colors)):
        face = circle(64, 69, 56, dark) + circle(64, 63, 56, main) + shine(36, 34)
        face += ''.join(f'<ellipse cx="{x}" cy="52" rx="7" ry="10" fill="#33261d"/>' for x in (44, 84))
        save(f'Face{i + 1}', ICON, ICON, face + path(mouth, '#fff' if i == 5 else 'none', '#33261d', 7, 'stroke-linejoin="round"'))


def draw_card_grounds():
    for name, (dark, main, light) in RARITIES.items():
        rays = ''.join(f'<polygon points="128,170 {128 + 400 * math.cos(a):.0f},{170 + 400 * math.sin(a):.0f} '
                       f'{128 + 400 * math.cos(a + .17):.0f},{170 + 400 * math.sin(a + .17):.0f}" fill="#fff" opacity="0.13"/>'
                       for a in (math.pi * i / 9 for i in range(18)))
        save('Ground' + name, 256, 360, f'<rect width="256" height="360" fill="url(#g)"/>{rays}' + circle(128, 170, 84, light, 'opacity="0.35"'),
             gradient('g', (0, main), (1, dark)))


def help_page(name, sky, body):
    ground = f'<rect width="640" height="360" fill="url(#sky)"/>' + cloud(90, 60, 24) + cloud(540, 84, 30, 0.8)
    save(name, 640, 360, ground + body, gradient('sky', *sky))


def draw_help():
    grass = '<ellipse cx="320" cy="392" rx="470" ry="96" fill="#69bf7b"/>'
    day, night = ((0, '#2e9be6'), (1, '#d6f3fb')), ((0, '#2b2360'), (1, '#a264b8'))
    goal = path('M250 304v-150', stroke='#7a4b2a', width=10) + path('M256 156q42-26 80 0t80 0v76q-40 26-80 0t-80 0z', '#f4495d')
    goal += polygon(star(336, 194, 27, 13), '#fff', 5)
    help_page('CorpChallengeHelpPanelInfo_1', day, grass + wheel(132, 214, 80, '#f7f3ea', CABINS, 322) + goal + tree(520, 324, 90, '#57b86b', '#3d9a55'))
    fields = [CABINS[i % 4] for i in range(8)]
    slices = ''.join(path(f'M320 176L{320 + 116 * math.cos(a):.1f} {176 + 116 * math.sin(a):.1f}'
                          f'A116 116 0 0 1 {320 + 116 * math.cos(a + math.pi / 4):.1f} {176 + 116 * math.sin(a + math.pi / 4):.1f}z', fields[i])
                     for i, a in enumerate(math.pi * i / 4 for i in range(8)))
    fortune = polygon('270,330 370,330 320,200', '#8a5a3b', 12) + circle(320, 182, 130, '#b86a00') + circle(320, 176, 130, '#ffd24d') + slices
    fortune += circle(320, 176, 26, '#fff') + polygon(star(320, 177, 16, 8), '#ffc233', 4) + polygon('300,34 340,34 320,76', '#fff', 6)
    help_page('CasinoHelpPanelInfo_1', night, fortune)
    shape = 'M-70 -38h140v24a14 14 0 0 0 0 28v24h-140v-24a14 14 0 0 0 0 -28z'
    ticket = path(shape, '#8e2f9e', '#8e2f9e', 10, 'transform="translate(0 7)"') + path(shape, '#d45fe6', '#d45fe6', 10)
    ticket += box(-46, -26, 92, 52, 7, 'none', 'stroke="#fff" stroke-width="5" stroke-dasharray="10 7"')
    tickets = ''.join(f'<g transform="translate({x} {y}) rotate({turn})">{ticket}</g>'
                      for x, y, turn in ((212, 226, -18), (428, 222, 16), (320, 156, -4)))
    help_page('CasinoHelpPanelInfo_2', night, tickets)
    track = coaster([20, 90, 40, 130, 60, 20], 96, 40, 270, '#ef5350', '#b9d9ea')
    help_page('MiniGamesHelpPanelInfo_1', day, track + grass + tent(480, 320, 150, 140, ['#42a5f5', '#fff7e8'])
              + polygon(star(180, 120, 30, 14), '#ffc233', 6))


# What buttons and lists show. A sign is white, to stand on any ground; a thing has its own colours. Both have a darker lower edge.


def edge(color, opacity, size):
    """A filter that puts the picture's own shade below it."""
    return (f'<filter id="edge" filterUnits="userSpaceOnUse" x="0" y="0" width="{size}" height="{size}"><feFlood flood-color="{color}" '
            f'flood-opacity="{opacity}"/><feComposite in2="SourceAlpha" operator="in"/><feOffset dy="6"/><feMerge><feMergeNode/>'
            '<feMergeNode in="SourceGraphic"/></feMerge></filter>')


def raised(name, body, color, opacity=1.0):
    save(name, ICON, ICON, f'<g filter="url(#edge)"><g transform="translate(0 -3)">{body}</g></g>', edge(color, opacity, ICON))


def stroke(points, color='#fff', width=15, fill='none'):
    return path(points, fill, color, width, 'stroke-linejoin="round"')


def arrow(angle):
    """From the middle outwards, in a box of 128."""
    return f'<g transform="rotate({angle} 64 64)">{stroke("M64 52V24M50 34L64 20L78 34", width=12)}</g>'


SIGNS = {
    'Plus': stroke('M64 30V98M30 64H98', width=20),
    'Minus': stroke('M30 64H98', width=20),
    'Close': stroke('M38 38L90 90M90 38L38 90', width=20),
    'Check': stroke('M30 66L54 90L100 42', width=20),
    'Back': stroke('M78 30L44 64L78 98', width=20),
    'Next': stroke('M50 30L84 64L50 98', width=20),
    'Info': circle(64, 30, 11, '#fff') + stroke('M64 58V100', width=20),
    'Play': stroke('M46 32L94 64L46 96Z', fill='#fff', width=14),
    'Undo': stroke('M40 46H76A24 24 0 0 1 76 96H48', width=15) + stroke('M54 26L32 46L54 66', width=15),
    'Delete': stroke('M28 40H100M50 38V26H78V38', width=12) + stroke('M38 54L44 102H84L90 54Z', fill='#fff', width=12),
    'Move': ''.join(arrow(a) for a in (0, 90, 180, 270)) + circle(64, 64, 9, '#fff'),
    'Upgrade': stroke('M64 26L98 62H80V98H48V62H30Z', fill='#fff', width=12),
    'Search': circle(56, 54, 28, 'none', 'stroke="#fff" stroke-width="14"') + stroke('M78 76L100 98', width=18),
    'Lock': box(30, 56, 68, 50, 12, '#fff') + stroke('M44 58V42A20 20 0 0 1 84 42V58', width=13),
    'Mirror': stroke('M64 22V106', width=8) + stroke('M46 42V90L20 90Z', fill='#fff', width=9) + stroke('M82 42V90L108 90Z', width=9),
    'Flatten': stroke('M20 86H108', width=14) + stroke('M24 62C44 62 44 30 64 30S84 62 104 62', width=10),
    'Loop': stroke('M16 96H60C96 96 100 30 64 30S32 96 68 96H112', width=13),
    'Unselect': circle(64, 64, 38, 'none', 'stroke="#fff" stroke-width="12" stroke-dasharray="20 14"') + circle(64, 64, 12, '#fff'),
    'Wide': stroke('M18 64H110M36 44L16 64L36 84M92 44L112 64L92 84', width=13),
    'Eye': stroke('M16 64Q64 18 112 64Q64 110 16 64Z', width=12) + circle(64, 64, 15, '#fff'),
    'Save': stroke('M64 26V74M42 56L64 78L86 56M26 88V102H102V88', width=14),
    # Of the building tools
    'Rotate': stroke('M96 84A36 36 0 1 1 98 50', width=15) + stroke('M102 24V52H74', width=15),
    'Box': stroke('M24 46H104V100H24Z', fill='#fff', width=12) + stroke('M18 42L34 22H94L110 42', width=10) + box(50, 56, 28, 10, 5, '#b9a8d9'),
    'Sell': stroke('M22 60V26H56L106 76L72 110Z', fill='#fff', width=11) + circle(44, 47, 9, '#b9a8d9'),
    'Copy': stroke('M48 48H104V104H48Z', width=12) + stroke('M30 80H24V24H80V30', width=12) + stroke('M76 62V90M62 76H90', width=10),
    'Brush': stroke('M104 20L62 66', width=17) + path('M54 62L70 78Q66 108 22 106Q36 96 36 80Q40 64 54 62Z', '#fff', '#fff', 6),
    'Reach': circle(64, 64, 13, '#fff') + circle(64, 64, 30, 'none', 'stroke="#fff" stroke-width="9"')
             + circle(64, 64, 48, 'none', 'stroke="#fff" stroke-width="8" stroke-dasharray="16 11"'),
    'Question': stroke('M44 46A20 20 0 1 1 72 64Q64 68 64 78', width=16) + circle(64, 102, 10, '#fff'),
    'Up': stroke('M30 80L64 46L98 80', width=20),
    'EyeOff': stroke('M16 64Q64 18 112 64Q64 110 16 64Z', width=12) + circle(64, 64, 15, '#fff') + stroke('M28 104L100 24', width=13),
    'CheckPath': stroke('M34 50L56 72L96 28', width=18) + stroke('M20 102H40M56 102H74M90 102H108', width=14),
    # Building coasters and riding along
    'Height': stroke('M64 22V106M42 44L64 22L86 44M42 84L64 106L86 84', width=14),
    'Twist': stroke('M22 84A44 44 0 0 1 106 84', width=14) + stroke('M14 62L22 86L44 76M114 62L106 86L84 76', width=12) + circle(64, 92, 11, '#fff'),
    'Pencil': f'<g transform="rotate(45 64 64)">{box(50, 10, 28, 16, 7, "#fff")}{box(50, 32, 28, 54, 2, "#fff")}{stroke("M54 94H74L64 112Z", fill="#fff", width=6)}</g>',
    'Arrow': stroke('M24 64H100M72 36L100 64L72 92', width=17),
    'Fast': stroke('M28 36L60 64L28 92ZM70 36L102 64L70 92Z', fill='#fff', width=12),
    'Ghost': path('M28 108V58A36 36 0 0 1 100 58V108L88 96L76 108L64 96L52 108L40 96Z', '#fff', '#fff', 8, 'stroke-linejoin="round"')
             + circle(52, 58, 8, '#6b5c8a') + circle(78, 58, 8, '#6b5c8a'),
    'Boxes': stroke('M64 18L106 40V88L64 110L22 88V40Z M22 40L64 62L106 40M64 62V110', width=11),
}


def draw_signs():
    for name, body in SIGNS.items():
        raised(name, body, '#2b1b4d', 0.28)


def person(x, y, size, shirt, skin='#ffd3ad', hair='#7a4b2a'):
    body = path('M-26 44V34Q-26 8 0 8T26 34V44Z', shirt) + circle(0, -14, 20, skin) + path('M-21 -14A21 21 0 0 1 21 -14Q10 -26 -2 -22T-21 -14Z', hair)
    body += circle(-7, -10, 2.7, '#3b2b4a') + circle(8, -10, 2.7, '#3b2b4a') + stroke('M-5 -2Q0.5 3 6 -2', '#3b2b4a', 2.4)
    return f'<g transform="translate({x} {y}) scale({size})">{body}</g>'


def gear(x, y, outer, color, teeth=8):
    turns = ''.join(f'<rect x="{x - 11}" y="{y - outer}" width="22" height="30" rx="7" fill="{color}" transform="rotate({360 * i / teeth} {x} {y})"/>'
                    for i in range(teeth))
    return turns + circle(x, y, outer - 12, color)


def draw_things():
    hammer = f'{box(56, 40, 16, 80, 8, "#c98544")}{box(26, 12, 62, 36, 12, "#7d8fb3")}{box(26, 12, 62, 13, 6, "#a9b9d6")}'
    snow = path('M22 22Q20 4 40 6Q54 -6 70 4Q94 2 92 22Q86 31 78 22Q69 36 60 23Q50 33 41 23Q30 32 22 22Z', '#fff')
    for name, more in (('Build', ''), ('Build_Xmas', snow)):
        raised(name, f'<g transform="rotate(40 64 64)">{hammer}{more}</g>', '#5a3a52')
    board = box(22, 18, 84, 98, 14, '#ff9d3d') + box(32, 32, 64, 74, 8, '#fffaf0') + box(44, 10, 40, 20, 9, '#7a5a8c')
    for y, done in ((48, True), (68, True), (88, False)):
        board += stroke(f'M40 {y}l5 5l9 -10', '#4fbf67', 6) if done else circle(46, y, 5, '#d8cbe0')
        board += stroke(f'M64 {y}H86', '#b9a8c9', 6)
    raised('Missions', board, '#b35400')
    stall = box(24, 58, 80, 52, 8, '#fff3dc') + box(36, 72, 24, 38, 5, '#c98544') + box(68, 72, 28, 22, 5, '#8fd0fb')
    stall += ''.join(path(f'M{14 + 20 * i} 22h20v38a10 10 0 0 1 -20 0z', '#f4495d' if i % 2 == 0 else '#fff') for i in range(5))
    raised('Shop', stall, '#8f2440')
    folds = path('M12 32L46 20V100L12 112Z', '#8fd98a') + path('M46 20L82 32V112L46 100Z', '#6cc46a') + path('M82 32L116 20V100L82 112Z', '#8fd98a')
    folds += stroke('M24 92Q40 70 60 78', '#fff6d8', 7) + path('M84 86Q58 54 70 38A17 17 0 0 1 100 40Q108 58 84 86Z', '#f4495d') + circle(85, 48, 8, '#fff')
    raised('Map', folds, '#3d7d48')
    raised('Settings', gear(64, 64, 54, '#9fb0cf') + circle(64, 64, 27, '#dfe7f5') + circle(64, 64, 15, '#7d8fb3'), '#5c6c92')
    cup = stroke('M30 34H14Q14 66 40 68M98 34H114Q114 66 88 68', '#ffc233', 10) + path('M30 18H98V48Q98 84 64 84T30 48Z', '#ffc233')
    cup += path('M40 26H52V60Q40 52 40 40Z', '#ffe9a8') + box(56, 80, 16, 18, 0, '#e09a12') + box(38, 94, 52, 20, 7, '#8a5a3b')
    raised('Achievements', cup, '#a05c00')
    horn = path('M20 50L86 20V100L20 76Z', '#f4495d', '#f4495d', 8, 'stroke-linejoin="round"') + box(82, 12, 16, 96, 8, '#fff3dc')
    horn += path('M36 82H56L62 112H44Z', '#8f2440', '#8f2440', 6, 'stroke-linejoin="round"') + stroke('M108 44L118 36M110 62H122M108 80L118 88', '#ffc233', 7)
    raised('Marketing', horn, '#8f2440')
    raised('Guests', person(88, 62, 0.92, '#42a5f5', hair='#3b2412') + person(44, 70, 1.12, '#ff9d3d'), '#5a3a52')
    gate = box(18, 44, 26, 68, 5, '#ffe1b0') + box(84, 44, 26, 68, 5, '#ffe1b0') + box(40, 58, 48, 22, 3, '#fff3dc')
    gate += path('M44 112V90A20 20 0 0 1 84 90V112Z', '#7a4b2a') + polygon('14,46 48,46 31,16', '#f4495d', 5) + polygon('80,46 114,46 97,16', '#f4495d', 5)
    raised('ParkValue', gate + polygon(star(64, 56, 15, 7), '#ffc233', 4), '#a0632a')
    shovel = f'<g transform="rotate(38 64 64)">{box(57, 14, 14, 62, 7, "#c98544")}{box(42, 6, 44, 15, 7, "#8f5a28")}{path("M40 68H88V92Q88 112 64 124Q40 112 40 92Z", "#9fb0cf")}</g>'
    raised('Terraform', shovel, '#5a4a6c')
    raised('HeatMap', path('M64 10Q104 48 100 82A36 36 0 0 1 28 82Q28 62 42 48Q46 62 54 62Q50 34 64 10Z', '#ff7b3a')
           + path('M64 58Q86 78 82 94A18 18 0 0 1 46 94Q46 78 64 58Z', '#ffd24d'), '#b3361e')
    heads = person(64, 74, 1.2, '#f4495d', hair='#f2b632')
    raised('Social', person(28, 62, 0.8, '#55c46c', hair='#3b2412') + person(100, 62, 0.8, '#ab6fe0') + heads, '#5a3a52')
    petals = ''.join(circle(64 + 26 * math.cos(a), 46 + 26 * math.sin(a), 18, '#ff8fb1') for a in (2 * math.pi * i / 6 for i in range(6)))
    raised('Decoration', stroke('M64 60V116', '#4fbf67', 9) + path('M64 108Q88 104 96 82Q70 80 64 108Z', '#4fbf67') + petals + circle(64, 46, 15, '#ffd24d'), '#a33a66')
    palette = path('M64 14C28 14 10 42 12 70C14 100 40 114 62 112C76 111 66 94 76 88C90 80 116 92 116 60C116 34 94 14 64 14Z', '#f0c796')
    palette += ''.join(circle(x, y, 10, c) for x, y, c in ((40, 46, '#f4495d'), (66, 34, '#ffc233'), (90, 48, '#42a5f5'), (34, 74, '#55c46c')))
    raised('Customisation', palette, '#9c6a34')
    raised('Stats', box(18, 66, 24, 44, 6, '#42a5f5') + box(52, 42, 24, 68, 6, '#ffc233') + box(86, 18, 24, 92, 6, '#55c46c'), '#4a5a7c')
    raised('Clock', circle(64, 64, 50, '#42a5f5') + circle(64, 64, 37, '#fff') + stroke('M64 42V66L80 74', '#3b3355', 9), '#0f5e8c')
    raised('Intensity', path('M74 10L28 70H58L50 118L100 52H68Z', '#ffc233', '#ffc233', 6, 'stroke-linejoin="round"'), '#b86a00')
    sick = circle(64, 64, 52, '#8fcf5a') + stroke('M38 48L52 56L38 62M90 48L76 56L90 62', '#2f5a1e', 7) + stroke('M38 88Q46 76 55 86T73 86T90 84', '#2f5a1e', 7)
    raised('Nausea', sick, '#4f8a2a')
    burst = polygon(star(64, 64, 56, 36, 10), '#ff5f7e', 5) + circle(64, 64, 32, '#ffe1e8') + stroke('M46 56Q52 48 58 56M70 56Q76 48 82 56', '#8f2440', 6)
    raised('Excitement', burst + path('M46 68H82Q80 88 64 88T46 68Z', '#8f2440'), '#a8264a')
    wrench = path('M88 12A30 30 0 0 0 60 50L18 92A14 14 0 0 0 38 112L80 70A30 30 0 0 0 116 40L98 56L80 50L74 32Z', '#9fb0cf')
    raised('Service', wrench, '#5c6c92')
    raised('Camera', box(12, 34, 104, 76, 16, '#7d5bd0') + box(44, 20, 40, 24, 9, '#7d5bd0') + circle(64, 72, 28, '#fff') + circle(64, 72, 19, '#3f8fdb')
           + circle(57, 65, 6, '#cfe9ff') + circle(100, 50, 6, '#ffd24d'), '#4a2f8c')
    moon = path('M78 14A52 52 0 1 0 116 88A44 44 0 0 1 78 14Z', '#8f7ae6') + stroke('M84 34H104L84 56H104', '#5a45b0', 8)
    raised('Rest', moon, '#4a3796')
    train = path('M18 46H64V26H104Q112 50 112 84H18Z', '#f4495d') + box(70, 36, 26, 20, 5, '#cfe9ff') + box(12, 80, 106, 16, 6, '#ffc233')
    raised('Train', train + ''.join(circle(x, 98, 13, '#3b3355') + circle(x, 98, 5, '#fff') for x in (36, 66, 96)), '#8f2440')
    station = box(20, 90, 88, 20, 5, '#c9b8d8') + box(28, 50, 10, 44, 3, '#8a5a3b') + box(90, 50, 10, 44, 3, '#8a5a3b')
    raised('Station', station + path('M8 54L26 22H102L120 54Z', '#42a5f5', '#42a5f5', 6, 'stroke-linejoin="round"') + circle(64, 40, 10, '#fff'), '#0f5e8c')
    pencil = box(50, 30, 28, 62, 0, '#ffc233') + box(50, 12, 28, 16, 7, '#ff8fb1') + box(50, 24, 28, 9, 0, '#c9d6ec') + path('M50 92H78L64 118Z', '#ffe1b0')
    raised('Edit', f'<g transform="rotate(38 64 64)">{pencil}{path("M59 108H69L64 118Z", "#3b3355")}</g>', '#a05c00')
    raised('Upgradable', circle(64, 64, 54, '#58c34a') + f'<g transform="translate(64 64) scale(0.74) translate(-64 -62)">{SIGNS["Upgrade"]}</g>', '#2c7a2a')


# Pictures of what can be built, larger than icons: cards and panels show them.
def ride(name, body):
    ground = '<ellipse cx="128" cy="222" rx="108" ry="20" fill="#6cbf55" opacity="0.9"/>'
    save(name, 256, 256, ground + f'<g filter="url(#edge)">{body}</g>', edge('#3c2a5a', 0.9, 256))


def stripes(points, colors):
    """Fields between a top point and the foot of a roof."""
    (x, y), left, right, foot = points
    step = (right - left) / len(colors)
    return ''.join(path(f'M{x} {y}L{left + step * i:.1f} {foot}Q{left + step * (i + 0.5):.1f} {foot + 14} {left + step * (i + 1):.1f} {foot}Z', c)
                   for i, c in enumerate(colors))


def draw_rides():
    red, cream = '#f4495d', '#fff3dc'
    horses = ''.join(box(x, 104, 6, 92, 3, '#ffc233') + path(f'M{x - 20} 162q4 -18 22 -16l8 -14q12 0 12 12l-8 12v14h-34z', c)
                     for x, c in ((70, '#fff'), (122, '#8fd0fb'), (176, '#ffd24d')))
    carousel = box(38, 186, 180, 34, 15, '#e8b04b') + box(38, 186, 180, 14, 7, cream) + box(112, 96, 32, 96, 6, '#2fa9a0') + horses
    carousel += stripes(((128, 30), 24, 232, 100), [red, cream] * 4 + [red]) + circle(128, 28, 9, '#ffc233')
    ride('RideCarousel', carousel)
    ride('RideWheel', wheel(128, 108, 88, '#fff7ea', CABINS, 222) + circle(128, 108, 13, '#ffc233'))
    supports = ''.join(box(x, y, 8, 222 - y, 3, '#c9b8d8') for x, y in ((40, 96), (84, 60), (128, 150), (176, 100), (216, 150)))
    track = 'M18 200C36 200 34 60 72 56S106 178 138 178S150 84 184 84S214 170 240 170'
    cars = ''.join(f'<g transform="translate({x} {y}) rotate({a})">{box(-17, -20, 34, 22, 8, c)}{circle(0, -25, 8, "#ffd3ad")}</g>'
                   for x, y, a, c in ((62, 52, -8, red), (100, 92, 72, '#42a5f5')))
    ride('RideCoaster', supports + stroke(track, '#f4495d', 13) + stroke(track, '#ffb3bf', 4) + cars)
    hull = path('M38 138Q128 220 218 138L206 178Q128 226 50 178Z', '#c98544') + path('M38 138Q128 204 218 138L214 150Q128 214 42 150Z', '#ffc233')
    frame = stroke('M64 222L128 44L192 222', '#42a5f5', 14) + circle(128, 44, 15, '#ffc233') + stroke('M128 50V150', '#7d8fb3', 9)
    ride('RideShip', frame + hull + ''.join(circle(x, y, 11, c) for x, y, c in ((84, 154, '#ffd3ad'), (112, 164, '#e0a37c'), (144, 164, '#ffd3ad'), (172, 154, '#8f5a3b'))))
    tower = box(108, 26, 40, 196, 8, '#7d5bd0') + ''.join(stroke(f'M114 {y}L142 {y + 24}M142 {y}L114 {y + 24}', '#c3acf2', 5) for y in range(40, 200, 30))
    ride('RideTower', tower + box(76, 96, 104, 30, 12, '#ffc233') + ''.join(circle(x, 92, 11, '#ffd3ad') for x in (92, 118, 140, 164))
         + polygon('104,28 152,28 128,4', red, 6) + box(84, 204, 88, 20, 8, '#c9b8d8'))
    cups = box(28, 190, 200, 30, 15, '#ffd9e4') + ''.join(path(f'M{x - 34} {y}H{x + 34}Q{x + 30} {y + 46} {x} {y + 46}T{x - 34} {y}Z', c)
           + stroke(f'M{x + 34} {y + 8}q16 2 8 18', c, 8) + circle(x - 10, y - 8, 12, '#ffd3ad') + circle(x + 14, y - 8, 12, '#e0a37c')
           for x, y, c in ((128, 92, '#ab6fe0'), (76, 148, '#42a5f5'), (176, 148, red)))
    ride('RideCups', cups)
    stand = box(52, 128, 152, 94, 8, cream) + box(66, 142, 124, 40, 6, '#8a5a3b') + stripes(((128, 96), 40, 216, 128), [red, cream] * 3 + [red])
    bun = path('M76 74Q76 26 128 26T180 74Z', '#f2a13c') + box(70, 74, 116, 12, 6, '#7fcf4f') + box(74, 84, 108, 14, 7, '#7a4023') + box(78, 96, 100, 16, 8, '#f2a13c')
    ride('StandBurger', stand + bun + ''.join(f'<ellipse cx="{x}" cy="{y}" rx="5" ry="3.4" fill="#fff3dc"/>' for x, y in ((104, 50), (128, 40), (150, 52), (122, 60))))
    cone = path('M92 112L128 214L164 112Z', '#e8a95c', '#e8a95c', 8, 'stroke-linejoin="round"') + stroke('M104 124L140 176M150 124L116 176', '#c98544', 5)
    ride('StandIce', cone + circle(100, 92, 34, '#ff8fb1') + circle(156, 92, 34, '#fff3dc') + circle(128, 58, 36, '#8fe0d0') + circle(128, 20, 11, red))
    basin = f'<ellipse cx="128" cy="196" rx="92" ry="26" fill="#c9b8d8"/><ellipse cx="128" cy="190" rx="76" ry="18" fill="#8fe0f5"/>' + box(116, 100, 24, 92, 8, '#c9b8d8')
    jets = stroke('M128 96C128 40 70 50 60 120M128 96C128 40 186 50 196 120M128 96V44', '#8fe0f5', 10) + path('M86 108H170Q164 130 128 130T86 108Z', '#e3d8ec')
    ride('DecoFountain', basin + jets)
    ride('DecoTree', box(116, 140, 24, 84, 8, '#8a5a34') + circle(128, 92, 62, '#4fae4f') + circle(90, 122, 38, '#4fae4f') + circle(168, 122, 38, '#4fae4f')
         + circle(112, 74, 26, '#7fd06c') + ''.join(circle(x, y, 8, red) for x, y in ((150, 90), (100, 124), (164, 128), (130, 52))))


# ---- What building, looking around and the guests need: tools, kinds of paths and fences, the signs above the park
def picture(name, x, y, size):
    """One that was drawn before, as a part of another."""
    data = base64.b64encode(pathlib.Path(f'assets/UI/Pictures/{name}.png').read_bytes()).decode()
    return f'<image x="{x}" y="{y}" width="{size}" height="{size}" href="data:image/png;base64,{data}"/>'


def fence(color, heads):
    posts = ''.join(box(x, 30, 18, 80, 5, color) + (polygon(f'{x + 1},34 {x + 17},34 {x + 9},20', color, 4) if heads else circle(x + 9, 30, 11, color))
                    for x in (12, 42, 72, 102 - 4))
    return box(4, 48, 120, 12, 4, color, 'opacity="0.75"') + box(4, 80, 120, 12, 4, color, 'opacity="0.75"') + posts


def tiles(ground, stones):
    """A piece of a path, seen from above at an angle."""
    body = path('M64 14L120 58L64 104L8 58Z', ground, ground, 10, 'stroke-linejoin="round"')
    for row in range(3):
        for column in range(3):
            x, y = 64 + 17.5 * (column - row), 28 + 15 * (column + row)
            body += path(f'M{x} {y - 11:.1f}L{x + 14:.1f} {y}L{x} {y + 11:.1f}L{x - 14:.1f} {y}Z', stones[(row + column) % len(stones)])
    return body


def draw_tools():
    raised('Path', tiles('#c9b08a', ['#fff3dc', '#e8d3ac']), '#8a6a42')
    raised('PathBrick', tiles('#a8452f', ['#e0694c', '#cf5a40']), '#6e2a1c')
    raised('PathWood', tiles('#8a5a34', ['#c98d55', '#b87b45']), '#5a3818')
    raised('PathSlate', tiles('#5c6c92', ['#9fb0cf', '#8a9cc0']), '#3c4868')
    raised('PathCandy', tiles('#d8588a', ['#fff', '#ff9fc2']), '#8f2a56')
    raised('PathPool', tiles('#6cc3dc', ['#fff', '#b5ecf2']), '#2a7f94')
    raised('Fence', fence('#d99a5b', True), '#8a5a2b')
    raised('FenceWhite', fence('#e9e2f2', True), '#8d7d9e')
    raised('FenceStone', fence('#a9b4cc', False), '#5c6c92')
    raised('FenceHedge', box(6, 40, 116, 66, 20, '#4fae4f') + ''.join(circle(x, 42, 16, '#6cc46a') for x in (22, 50, 78, 106))
           + ''.join(circle(x, y, 6, '#ff8fb1') for x, y in ((30, 74), (62, 88), (94, 70))), '#2c6b34')
    leaves = ''.join(path(f'M{x + 9} 36Q{x - 14} 22 {x - 7} 44M{x + 9} 36Q{x + 32} 22 {x + 25} 44M{x + 9} 38V16', '#4fae4f', '#4fae4f', 8, 'stroke-linejoin="round"')
                     for x in (16, 55, 94))
    palms = ''.join(box(x, 30, 18, 80, 7, '#b87b45') + box(x, 72, 18, 6, 2, '#8a5a34') for x in (16, 55, 94))
    raised('FenceTiki', palms + box(4, 56, 120, 11, 5, '#f5d490') + box(4, 86, 120, 11, 5, '#f5d490') + leaves, '#5a3818')
    raised('FenceColor', ''.join(box(x, 24, 20, 86, 8, c) for x, c in ((8, '#f4495d'), (32, '#ffc233'), (56, '#55c46c'), (80, '#42a5f5'), (104, '#ab6fe0'))), '#5a3a52')
    towers = ''.join(box(x, 104, 52, 112, 6, '#fff3dc') + box(x + 10, 150, 32, 26, 5, '#8a5a3b') + box(x + 6, 172, 40, 10, 4, '#ffc233')
                     + polygon(f'{x - 12},106 {x + 64},106 {x + 26},36', '#f4495d', 8) + circle(x + 26, 32, 7, '#ffc233') for x in (20, 184))
    arch = stroke('M76 216V140M180 216V140', '#c9b8d8', 14) + path('M60 142Q128 72 196 142V112Q128 44 60 112Z', '#f4495d', '#f4495d', 6)
    ride('ParkEntrance', arch + towers + polygon(star(128, 82, 26, 12), '#ffc233', 7))
    blades = ''.join(path(f'M{x - 9} 104Q{x - 4} 60 {x + lean} {top}Q{x + 12} 66 {x + 9} 104Z', c)
                     for x, lean, top, c in ((28, -12, 50, '#4fae4f'), (50, -4, 28, '#6cc46a'), (76, 6, 24, '#4fae4f'), (100, 14, 48, '#6cc46a')))
    raised('Grass', blades + path('M10 98H118V106Q118 116 108 116H20Q10 116 10 106Z', '#8a5a34'), '#4a3018')
    heap = path('M8 106Q10 92 30 84Q44 50 66 50T98 80Q118 90 120 106Q120 114 110 114H18Q8 114 8 106Z', '#f5d490')
    heap += path('M30 84Q44 50 66 50Q76 50 84 58Q62 60 52 84T12 112Q8 110 8 106Q10 92 30 84Z', '#ffe7b3')
    raised('Sand', heap + polygon(star(84, 92, 22, 10), '#ff8a65', 6) + ''.join(circle(x, y, 3.4, '#c99a52') for x, y in ((40, 100), (58, 92), (60, 70), (108, 106))),
           '#a8743a')
    fingers = ''.join(box(x, top, 17, 60, 8.5, '#ffd3ad') for x, top in ((36, 26), (55, 16), (74, 22), (92, 36)))
    raised('Hand', fingers + path('M36 62H109V84Q109 116 76 116Q56 116 44 100L18 74Q14 62 28 62L40 72Z', '#ffd3ad'), '#b87b52')
    can = box(30, 42, 68, 70, 8, '#dfe7f5') + f'<ellipse cx="64" cy="42" rx="34" ry="12" fill="#f4495d"/>' + path('M30 46Q32 78 44 78T54 62T66 70T98 46Z', '#f4495d')
    raised('Paint', stroke('M32 44Q64 -6 96 44', '#9fb0cf', 6) + can, '#5c6c92')
    crate = box(14, 40, 100, 72, 8, '#d99a5b') + box(8, 26, 112, 26, 7, '#edb878') + box(52, 26, 24, 42, 3, '#fff3dc')
    raised('Storage', crate, '#8a5a2b')
    full = box(14, 62, 100, 54, 8, '#d99a5b') + box(14, 62, 100, 12, 6, '#8a5a2b') + box(52, 84, 24, 20, 4, '#fff3dc')
    raised('StoreAll', stroke('M64 10V56M44 38L64 58L84 38', '#ee5548', 14) + full, '#8a5a2b')
    hat = polygon('64,14 102,100 26,100', '#ab6fe0', 8) + ''.join(circle(x, y, 8, c) for x, y, c in ((58, 54, '#ffc233'), (78, 76, '#fff'), (48, 84, '#ff8fb1')))
    raised('Costume', hat + box(16, 94, 96, 18, 9, '#ffc233') + circle(64, 16, 13, '#ff6f91'), '#5a2a86')
    rays = ''.join(f'<g transform="rotate({a} 64 58)">{stroke("M64 40V16", c, 8)}{circle(64, 8, 5, c)}</g>'
                   for a, c in zip(range(0, 360, 45), ['#ffc233', '#ff6f91'] * 4))
    raised('Firework', rays + circle(64, 58, 9, '#fff') + stroke('M64 74V118', '#c9b8f0', 6), '#5a3a8c')
    soap = box(18, 62, 92, 48, 20, '#7fd6e8') + box(34, 74, 60, 20, 10, '#c4f0f7') + ''.join(
        circle(x, y, r, '#e3fafd', 'stroke="#7fd6e8" stroke-width="5"') for x, y, r in ((40, 42, 17), (76, 32, 21), (102, 52, 10)))
    raised('Hygiene', soap, '#2a7f94')
    cake = path('M20 66H108V102Q108 112 98 112H30Q20 112 20 102Z', '#ffb3c9') + path('M20 66Q20 46 36 46H92Q108 46 108 66Q100 82 91 68Q82 84 73 68Q64 84 55 68Q46 84 37 68Q28 82 20 66Z', '#fffaf0')
    raised('Age', cake + box(58, 24, 12, 26, 4, '#42a5f5') + path('M64 4Q76 18 64 24Q52 18 64 4Z', '#ffc233'), '#a33a66')


# A drop that points at what it belongs to. Its colour tells from afar what there is to do.
def marker(name, color, dark, body, badge=''):
    drop = 'M96 204Q84 186 62 176A84 84 0 1 1 130 176Q108 186 96 204Z'
    ground = path(drop, '#2b1b4d', more='opacity="0.28" transform="translate(0 8)"') + path(drop, '#fff') + circle(96, 98, 73, dark) + circle(96, 94, 71, color)
    save('Marker' + name, 192, 216, ground + body + badge)


def draw_markers():
    alarm = circle(158, 36, 32, '#fff') + circle(158, 36, 26, '#ee5548') + box(153, 19, 10, 21, 5, '#fff') + circle(158, 50, 5.5, '#fff')
    marker('Collect', '#ffd873', '#e8a21c', picture('Coin', 41, 38, 110))
    marker('CollectFull', '#ffb04a', '#d9761a', picture('Coin', 62, 28, 84) + picture('Coin', 30, 64, 84) + picture('Coin', 78, 68, 84), alarm)
    marker('CollectAll', '#9be084', '#4fa83c', picture('Coin', 62, 28, 84) + picture('Coin', 30, 64, 84) + picture('Coin', 78, 68, 84))
    marker('Broken', '#ff8a7d', '#d63c30', picture('Service', 46, 42, 100))
    gap = stroke('M42 116L68 100M124 76L150 60', '#fff', 24) + stroke('M82 72L92 88M100 104L110 120M78 112L88 102M104 88L114 78', '#ffe08a', 9)
    marker('Disconnected', '#a78fe0', '#6e4fc0', gap)
    sign = stroke('M96 40L58 76M96 40L134 76', '#fff', 7) + box(42, 74, 108, 54, 10, '#fff') + stroke('M82 88L110 114M110 88L82 114', '#2f7fc4', 11)
    marker('NotOpen', '#6fbdf2', '#2f7fc4', sign)
    marker('Gift', '#ffb3d1', '#e0578f', picture('Offerwall', 43, 36, 106))
    marker('NewFrame', '#c8b2f5', '#7d5bd0', picture('Camera', 44, 40, 104))
    marker('Fireworks', '#4a3a8c', '#2b2145', picture('Firework', 40, 36, 112))
    marker('Hearts', '#ffd0d8', '#e8687c', picture('Heart', 44, 44, 104))
    marker('CorpCoins', '#bfe6ff', '#3f8fdb', picture('CorpCoin', 43, 40, 106))
    marker('Fame', '#a5e6f2', '#2a9fb8', picture('Fame', 41, 36, 110))
    land = box(52, 48, 88, 60, 10, '#c98544') + box(60, 56, 72, 44, 6, '#fff3dc') + box(88, 104, 16, 38, 5, '#8f5a28')
    marker('Land', '#a5dd7e', '#55a53c', land + stroke('M96 64V92M82 78H110', '#55a53c', 11))
    marker('Locked', '#b9b2cc', '#8d84a6', picture('Lock', 48, 42, 96))
    marker('Casino', '#c8b2f5', '#7d5bd0', picture('WheelRim', 38, 36, 116) + picture('WheelHub', 74, 72, 44))
    joystick = stroke('M96 66L104 118', '#fff', 12) + circle(93, 58, 25, '#ee5548') + shine(84, 49) + box(58, 112, 78, 30, 10, '#4a3a8c') + circle(122, 122, 6, '#ffc233')
    marker('Arcade', '#9be084', '#4fa83c', joystick)
    marker('Mall', '#ffb3d1', '#e0578f', picture('CardPack', 43, 38, 106))
    marker('TradingFair', '#a5e6f2', '#2a9fb8', picture('CardCommon', 34, 50, 76) + picture('CardRare', 80, 40, 80))
    marker('Heliport', '#bfe6ff', '#3f8fdb', picture('Helicopter', 34, 32, 124))
    marker('Office', '#ffd873', '#e8a21c', picture('CoinPile', 42, 38, 108))
    marker('Tickets', '#d8c2ff', '#8a63d8', picture('Ticket', 44, 42, 104))
    marker('Train', '#9be084', '#4fa83c', picture('Guests', 43, 42, 106))
    scale = gradient('scale', (0, '#d90000'), (0.25, '#cc7300'), (0.5, '#d1d900'), (0.75, '#87d900'), (1, '#00d908'), across=True)
    save('HeatScale', 512, 44, '<rect width="512" height="44" rx="22" fill="url(#scale)"/>', scale)
    # White, to be tinted: a spot of paint, what joins a bubble to its owner, and the puffs under a thought
    save('BubbleTail', 64, 48, path('M2 0H62Q46 10 36 38Q32 46 28 38Q18 10 2 0Z', '#d1d1d1') + path('M2 0H62Q46 6 36 31Q32 39 28 31Q18 6 2 0Z', '#fff'))
    blob = 'M62 12Q84 8 92 26Q114 26 114 48Q124 66 108 78Q108 102 86 102Q74 122 56 110Q34 116 30 96Q8 88 16 66Q6 44 28 36Q36 12 62 12Z'
    save('Splat', ICON, ICON, path(blob, '#d4d4d4', more='transform="translate(0 5)"') + path(blob, '#fff') + shine(42, 42))
    puffs = ''.join(circle(x, y, r, '#fff') for x, y, r in ((66, 62, 44), (112, 50, 46), (146, 82, 40), (106, 104, 46), (56, 100, 38),
                                                            (62, 164, 16), (40, 192, 10)))
    shade = f'<g opacity="0.28" transform="translate(0 8)">{puffs.replace("#fff", "#2b1b4d")}</g>'
    save('Thought', 192, 216, shade + puffs)
    save('ThoughtOfExpert', 192, 216, shade + puffs.replace('#fff', '#ffdf80'))


# What guests think of: a thing with a mark that says whether they like it.
def thing(name):
    return picture(name, 8, 6, 104)


def draw_thoughts():
    cross = circle(98, 98, 27, '#fff') + circle(98, 98, 22, '#ee5548') + stroke('M90 90L106 106M106 90L90 106', width=7)
    check = circle(98, 98, 27, '#fff') + circle(98, 98, 22, '#55b93f') + stroke('M88 99L96 106L108 91', width=7)
    balloons = ''.join(stroke(f'M{x} {y + 30}Q{x + 4} 92 58 116', '#8d7d9e', 3) + f'<ellipse cx="{x}" cy="{y}" rx="21" ry="26" fill="{c}"/>' + shine(x - 7, y - 9)
                       for x, y, c in ((36, 46, '#42a5f5'), (84, 44, '#ffc233'), (60, 34, '#f4495d')))
    roll = path('M50 14H88Q108 30 108 56V108H74V88H50Z', '#b9c3d6') + circle(50, 51, 37, '#e9edf6', 'stroke="#b9c3d6" stroke-width="5"') + circle(50, 51, 13, '#c98544')
    apple = circle(44, 70, 32, '#f4495d') + circle(72, 70, 32, '#f4495d') + stroke('M58 44Q58 26 68 18', '#8a5a34', 7) + path('M64 32Q84 12 98 26Q86 44 64 32Z', '#55c46c')
    pizza = path('M10 30Q60 2 112 30L60 118Z', '#f2b632') + stroke('M12 30Q60 4 110 30', '#c98544', 13) + ''.join(circle(x, y, 9, '#e0503c') for x, y in ((44, 48), (76, 50), (60, 80)))
    rice = circle(62, 50, 38, '#f4efe2', 'stroke="#d9cfb8" stroke-width="4"') + path('M14 54H110Q108 108 62 108T14 54Z', '#e0503c') + stroke('M70 40L112 10M82 46L120 22', '#8a5a34', 6)
    taco = path('M8 92Q12 30 62 30T114 92Z', '#6cc46a') + ''.join(circle(x, 42, 10, '#f4495d') for x in (36, 62, 88)) + path('M8 98Q16 48 62 48T114 98Z', '#f2b632')
    fries = ''.join(box(x, y, 12, 60, 3, c) for x, y, c in ((30, 26, '#f2b632'), (44, 14, '#ffd24d'), (58, 22, '#f2b632'), (72, 12, '#ffd24d'), (84, 28, '#f2b632')))
    fries += path('M22 54Q62 74 104 54L94 114H32Z', '#f4495d', '#f4495d', 6, 'stroke-linejoin="round"')
    hill = path('M14 102Q20 76 40 76Q42 52 62 50Q82 52 84 76Q106 78 110 102Z', '#9c7a4a') + ''.join(stroke(f'M{x} 40q8 -9 0 -18t0 -16', '#9dc04a', 6) for x in (40, 64, 88))

    def bin_of(color):
        return box(24, 36, 76, 14, 6, color) + stroke('M50 32V24H74V32', color, 8) + path('M32 56H92L86 114H38Z', color) + stroke('M52 68V100M72 68V100', '#fff', 6)

    def cog(color):
        return gear(64, 64, 54, color) + circle(64, 64, 20, '#fff')

    icons = {
        'Icon_Negative_Balloon': balloons + cross, 'Icon_Positive_Balloon': balloons + check, 'Icon_Negative_Toilet': roll + cross,
        'Icon_Negative_Food': thing('StandBurger') + cross, 'Icon_Positive_Food': thing('StandBurger') + check,
        'Icon_Negative_Full': thing('Guests') + cross, 'Icon_Negative_Access': thing('Path') + cross, 'Icon_Negative_Broken': thing('Service') + cross,
        'Icon_Negative_Price': thing('Coin') + cross, 'Icon_Positive_Price': thing('Coin') + check, 'Icon_Positive_Decoration': thing('Decoration') + check,
        'Icon_QuestionMark': circle(64, 64, 54, '#2f9be0') + SIGNS['Question'], 'Icon_exclamation_blue': circle(64, 64, 54, '#2f9be0') + stroke('M64 30V70', width=18) + circle(64, 96, 10, '#fff'),
        'Icon_cog_red': cog('#ee5548'), 'Icon_cog_blue': cog('#2f9be0'), 'trash_red': bin_of('#ee5548'), 'trash_blue': bin_of('#2f9be0'),
        'Icon_Dirty_Red': hill + cross, 'Icon_Negative_Entertainer': thing('Costume') + cross, 'Icon_Positive_Entertainer': thing('Costume') + check,
        'Icon_Positive_EntertainerCoverage': thing('Costume') + picture('Heart', 70, 70, 54), 'Icon_Positive_Train': thing('Train') + check,
        'Icon_Negative_FastFood': fries + cross, 'Icon_Negative_Sweets': thing('StandIce') + cross, 'Icon_Negative_HealthyFood': apple + cross,
        'Icon_Negative_ItalianFood': pizza + cross, 'Icon_Negative_AsianFood': rice + cross, 'Icon_Negative_MexicanFood': taco + cross,
    }
    for name, body in icons.items():
        save(name, ICON, ICON, body)


def draw_moods():
    for i, mood in enumerate(('PissedOff', 'Sad', 'Neutral', 'SlightlyHappy', 'VeryHappy', 'Euphoric')):
        save(f'Peep_Mood_{i}_{mood}', ICON, ICON, picture(f'Face{i + 1}', 0, 0, ICON))


# ---- Great moments: light, confetti, a star, a ribbon
def turned(angle, x, y, body):
    return f'<g transform="rotate({angle:.1f} {x} {y})">{body}</g>'


def fading(name, *stops):
    marks = ''.join(f'<stop offset="{at}" stop-color="#fff" stop-opacity="{opacity}"/>' for at, opacity in stops)
    return f'<radialGradient id="{name}">{marks}</radialGradient>'


def draw_feast():
    # Light is white, to be tinted.
    save('Glow', 256, 256, circle(128, 128, 128, 'url(#glow)'), fading('glow', (0, 1), (0.35, 0.72), (0.7, 0.2), (1, 0)))
    width = math.pi / 14
    rays = ''.join(f'<polygon points="256,256 {256 + 270 * math.cos(a - width / 2):.1f},{256 + 270 * math.sin(a - width / 2):.1f} '
                   f'{256 + 270 * math.cos(a + width / 2):.1f},{256 + 270 * math.sin(a + width / 2):.1f}" fill="url(#ray)"/>'
                   for a in (2 * width * i for i in range(14)))
    save('Rays', 1024, 1024, f'<g transform="scale(2)">{rays}</g>', fading('ray', (0, 1), (0.45, 0.75), (1, 0)).replace(
        '<radialGradient id="ray">', '<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="256" cy="256" r="256">'))

    # For the ground of a card, in whatever shape: to its very edges.
    beams = ''.join(f'<polygon points="128,128 {128 + 400 * math.cos(a - width / 2):.1f},{128 + 400 * math.sin(a - width / 2):.1f} '
                    f'{128 + 400 * math.cos(a + width / 2):.1f},{128 + 400 * math.sin(a + width / 2):.1f}" fill="#fff"/>'
                    for a in (2 * width * (i + 0.25) for i in range(14)))
    save('CardRays', 256, 256, f'<clipPath id="c">{box(0, 0, 256, 256, 14, "#fff")}</clipPath><g clip-path="url(#c)">{beams}</g>')

    chance = random.Random(7)
    colors = ['#ffc233', '#f4495d', '#42a5f5', '#55c46c', '#ab6fe0', '#ff8fb1', '#fff3dc']
    pieces = ''
    for i in range(64):
        a, r = chance.uniform(0, 2 * math.pi), 250 * math.sqrt(chance.uniform(0.2, 1))
        x, y, size, color = 256 + r * math.cos(a), 256 + r * math.sin(a), chance.uniform(9, 15), colors[i % len(colors)]
        kind = i % 4
        piece = (circle(x, y, size * 0.55, color) if kind == 0 else
                 path(f'M{x:.0f} {y:.0f}q{size:.0f} {-size:.0f} {2 * size:.0f} 0t{2 * size:.0f} 0', stroke=color, width=4) if kind == 1 else
                 box(f'{x:.0f}', f'{y:.0f}', f'{size * 1.6:.0f}', f'{size * 0.8:.0f}', 2, color))
        pieces += turned(chance.uniform(0, 360), round(x), round(y), piece)
    save('Confetti', 1024, 1024, f'<g transform="scale(2)">{pieces}</g>')

    # Each point has a light and a dark half.
    tips = [(256 + r * math.sin(math.pi * i / 5), 254 - r * math.cos(math.pi * i / 5)) for i in range(10) for r in [206 if i % 2 == 0 else 112]]
    halves = ''.join(path(f'M256 254L{tips[i][0]:.1f} {tips[i][1]:.1f}L{tips[(i + 1) % 10][0]:.1f} {tips[(i + 1) % 10][1]:.1f}Z',
                          '#ffd766' if i % 2 else '#ffbe2e') for i in range(10))
    body = polygon(star(256, 274, 206, 112), '#b86a00', 62) + polygon(star(256, 254, 206, 112), '#fff3c9', 62)
    emblem = body + polygon(star(256, 254, 206, 112), '#ffb51f', 40) + halves
    save('LevelStar', 512, 512, emblem)
    save('LevelPlate', 512, 512, emblem + circle(256, 256, 104, '#fff3c9') + circle(256, 256, 92, '#fff'))  # with room for its number

    # White, to be tinted; its fold lies in the shade of the band.
    tail = polygon('0,14 62,14 62,84 0,84 26,49', '#9a9a9a') + polygon('0,0 62,0 62,70 0,70 26,35', '#d2d2d2')
    save('RibbonTail', 104, 84, tail + polygon('62,0 104,0 104,66 62,84', '#7c7c7c'))


# ---- Cards and the places that give them
def draw_card_backs():
    for name, (dark, main, light) in {'card_back': ('#3c2a86', '#6b4fd0', '#a48bf0'), 'card_back_Scenario': ('#93301c', '#e8623c', '#ffab85'),
                                      'card_back_WP': ('#0d6e7c', '#1fb3c4', '#86e6ee')}.items():
        diamonds = ''.join(polygon(f'{x},{y - 17} {x + 17},{y} {x},{y + 17} {x - 17},{y}', light)
                           for i in range(9) for j in range(12) for x, y in [(6 + i * 36 + j % 2 * 18, 18 + j * 36)])
        back = box(0, 8, 300, 422, 26, '#c9bcd8') + box(0, 0, 300, 422, 26, '#fff') + box(13, 13, 274, 396, 16, 'url(#g)')
        back += f'<g opacity="0.2" clip-path="url(#in)">{diamonds}</g>' + circle(150, 211, 92, dark) + circle(150, 205, 92, '#fff')
        back += circle(150, 205, 80, main) + wheel(150, 197, 50, '#fff', ['#ffc233', '#ff8fb1', '#8fe0f5', '#a5e88f'], 262)
        back += polygon(star(150, 198, 17, 8), '#ffc233', 5)
        save(name, 300, 430, f'<g transform="translate(3 3) scale(0.98)">{back}</g>',
             gradient('g', (0, main), (1, dark)) + '<clipPath id="in"><rect x="13" y="13" width="274" height="396" rx="16"/></clipPath>')


# A pouch of foil in two pieces that fit together: the strip at its top is torn off. Dark, main and light colour, and what it shows.
POUCHES = {
    'Folder': ('#3c2a86', '#7a55e0', '#b9a2ff', 'RideWheel'), 'Coaster': ('#8f1c33', '#f0485c', '#ffa6ae', 'RideCoaster'),
    'Scientist': ('#0d6e63', '#1fb39e', '#96efe0', 'Costume'), 'Gift': ('#a02468', '#f56aa6', '#ffc1dc', 'CardPack'),
    'Paint': ('#1c5a9c', '#3d9ff0', '#a9dcff', 'Paint'), 'Royal': ('#a85f00', '#f8b32a', '#ffe9a0', 'LevelStar'),
    'Expert': ('#1b2a5c', '#3d5cc0', '#9db8ff', 'ExpertRide'),
}


def draw_pouches():
    def teeth(y, height, start, end, steps):
        across = (end - start) / steps
        return ' '.join(f'{start + across * i:.1f},{y + (height if i % 2 else 0):.1f}' for i in range(steps + 1))

    # The tear is ragged, the same on both sides.
    tear = [(30 + 360 * i / 24, 112 + (0, 9, -5, 6, -8, 4)[i % 6]) for i in range(25)]
    there, back = (' '.join(f'{x:.1f},{y:.1f}' for x, y in points) for points in (tear, reversed(tear)))
    bottom, top = f'398,300 390,548 {teeth(560, -14, 390, 30, 36)} 22,300', teeth(28, -14, 30, 390, 36)
    body, strip = f'{there} {bottom}', f'{top} {back}'
    clips = f'<clipPath id="body"><polygon points="{body}"/></clipPath><clipPath id="strip"><polygon points="{strip}"/></clipPath>'
    for name, (dark, main, light, sign) in POUCHES.items():
        rays = ''.join(f'<polygon points="210,320 {210 + 460 * math.cos(a):.0f},{320 + 460 * math.sin(a):.0f} {210 + 460 * math.cos(a + .16):.0f},'
                       f'{320 + 460 * math.sin(a + .16):.0f}" fill="{light}" opacity="0.28"/>' for a in (math.pi * i / 9 for i in range(18)))
        foil = box(0, 0, 420, 580, 0, 'url(#across)') + rays
        foil += ''.join(path(f'M{x} 0L{x - 90} 580H{x - 90 + w}L{x + w} 0Z', '#fff', more=f'opacity="{o}"') for x, w, o in ((130, 46, 0.2), (196, 14, 0.26), (420, 30, 0.13)))
        seams = ''.join(line(x, a, x, b, dark, 3) for x in range(36, 390, 12) for a, b in ((24, 50), (532, 552)))
        foil += f'<g opacity="0.4">{seams}</g>' + box(0, 0, 16, 580, 0, dark, 'opacity="0.25"') + box(398, 0, 30, 580, 0, dark, 'opacity="0.3"')
        picture_size = 196 if sign != 'ExpertRide' else 178
        badge = circle(210, 330, 138, dark) + circle(210, 322, 138, '#fff') + circle(210, 322, 122, light) + circle(210, 322, 122, 'url(#shine)')
        badge += picture(sign, 210 - picture_size / 2, 322 - picture_size / 2, picture_size)
        stars = ''.join(polygon(star(x, y, r, r / 2), '#fff', 4) for x, y, r in ((70, 180, 15), (352, 168, 19), (62, 470, 17), (356, 486, 13), (108, 508, 8), (318, 148, 7)))
        shades = (gradient('across', (0, dark), (0.14, main), (0.5, main), (0.8, main), (1, dark), across=True) + clips
                  + '<radialGradient id="shine" cx="0.4" cy="0.3"><stop offset="0" stop-color="#fff" stop-opacity="0.8"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>')
        edge_of = '<polyline points="{}" fill="none" stroke="#fff" stroke-width="5" stroke-linejoin="round" opacity="0.85"/>'.format
        first, last = there.split()[0], there.split()[-1]
        save(f'{name}Body', 420, 580, f'<g clip-path="url(#body)">{foil}{badge}{stars}</g>' + edge_of(f'{last} {bottom} {first}'), shades)
        save(f'{name}Strip', 420, 580, f'<g clip-path="url(#strip)">{foil}</g>' + edge_of(f'{first} {top} {last}'), shades)


def expert(name, shirt, skin, hair, behind='', before='', brow='#5a3a2c'):
    """From the shoulders up. What is before the face covers the hair too: hats, glasses."""
    shade = '<g opacity="0.16">' + box(104, 160, 48, 30, 10, '#6b2a10') + '</g>'
    body = path('M22 262V236Q24 190 92 182H164Q232 190 234 236V262Z', shirt) + box(104, 148, 48, 52, 20, skin) + shade
    head = circle(72, 122, 14, skin) + circle(184, 122, 14, skin) + box(74, 54, 108, 122, 50, skin)
    face = ''.join(f'<ellipse cx="{x}" cy="118" rx="7.5" ry="10" fill="#33261d"/>' + circle(x + 2.5, 114, 2.6, '#fff') for x in (105, 151))
    face += ''.join(circle(x, 141, 11, '#ff6b5e', 'opacity="0.28"') for x in (92, 164))
    face += path('M95 98q9 -8 20 -2M141 96q11 -6 20 2', stroke=brow, width=6) + path('M110 144Q128 162 146 144Z', '#fff', '#a0402f', 5, 'stroke-linejoin="round"')
    save(name, 256, 336, f'<g filter="url(#edge)"><g transform="translate(0 80)">{behind}{body}{head}{face}{hair}{before}</g></g>', edge('#3c2a5a', 0.5, 336))


def cap_of_hair(color, low=104):
    return path(f'M70 {low}Q62 40 128 38T186 {low}Q180 78 150 76Q120 86 92 74Q78 82 70 {low}Z', color)


def draw_experts():
    red, cream, gold = '#f4495d', '#fff3dc', '#ffc233'
    hat = box(52, 50, 152, 18, 9, '#8f2440') + path('M80 52L74 2H182L176 52Z', red) + path('M79 50L77 34H179L177 50Z', gold)
    vest = path('M92 182L128 236L164 182L176 184L150 262H106L80 184Z', cream) + path('M128 204L104 192V218ZM128 204L152 192V218Z', red, red, 4, 'stroke-linejoin="round"')
    curls = ''.join(circle(x, y, r, '#7a4b2a') for x, y, r in ((64, 106, 26), (192, 106, 26), (54, 142, 28), (202, 142, 28), (62, 178, 24), (194, 178, 24)))
    expert('ExpertRide', red, '#ffd3ad', cap_of_hair('#7a4b2a', 104), behind=curls, before=vest + hat)
    toque = ''.join(circle(x, y, r, '#fff') for x, y, r in ((86, 34, 28), (128, 24, 32), (170, 34, 28))) + box(78, 36, 100, 40, 8, '#fff') + box(78, 62, 100, 14, 5, '#dfe7f5')
    scarf = path('M92 184Q128 214 164 184L160 204Q128 226 96 204Z', red) + ''.join(circle(x, y, 5, '#c9b8d8') for x in (112, 144) for y in (232, 252))
    expert('ExpertRestaurant', '#fffaf0', '#c98a5c', cap_of_hair('#3b2412', 100), before=scarf + toque, brow='#3b2412')
    bun = circle(128, 26, 30, '#e08a2c') + cap_of_hair('#e08a2c', 128)
    glasses = ''.join(circle(x, 118, 20, '#cfe9ff', f'fill-opacity="0.35" stroke="#7d5bd0" stroke-width="6"') for x in (104, 152)) + line(123, 116, 133, 116, '#7d5bd0', 6)
    apron = path('M88 186L96 262H160L168 186L150 214H106Z', '#2fc7b2') + polygon(star(128, 240, 13, 6), '#fff', 3)
    expert('ExpertShop', '#ff8fb1', '#ffd3ad', '', behind=circle(128, 26, 30, '#e08a2c'), before=cap_of_hair('#e08a2c', 130) + glasses + apron, brow='#b5651d')
    helmet = path('M66 84Q66 20 128 20T190 84Z', gold) + box(54, 76, 148, 16, 8, '#e8a11c') + box(116, 14, 24, 60, 10, '#ffdf8a')
    wrench = f'<g transform="translate(170 150) rotate(14) scale(0.8)">{path("M88 12A30 30 0 0 0 60 50L18 92A14 14 0 0 0 38 112L80 70A30 30 0 0 0 116 40L98 56L80 50L74 32Z", "#9fb0cf")}</g>'
    straps = box(74, 184, 22, 80, 4, '#2f6fc0') + box(160, 184, 22, 80, 4, '#2f6fc0') + box(74, 222, 108, 44, 8, '#2f6fc0') + circle(85, 226, 6, gold) + circle(171, 226, 6, gold)
    expert('ExpertMaintenance', '#ff9d3d', '#8f5a3b', '', behind=wrench, before=straps + helmet, brow='#2b1a10')
    visor = cap_of_hair('#5a5a6c', 112) + path('M66 88Q128 60 190 88L204 106Q128 78 52 106Z', '#2c9a4e') + path('M66 88Q128 60 190 88L188 76Q128 50 68 76Z', '#55c46c')
    coin = circle(206, 206, 32, '#b86a00') + circle(206, 201, 32, gold) + polygon(star(206, 201, 17, 8), '#fff3c0', 3)
    tie = path('M92 184L128 208L164 184L150 262H106Z', '#fff') + path('M120 206H136L132 218L140 252L128 262L116 252L124 218Z', '#2c9a4e')
    expert('ExpertStorage', '#6a6f8c', '#f0c39a', '', before=visor + tie + coin, brow='#5a5a6c')
    wild = path('M66 116Q40 90 60 72Q44 40 80 44Q84 10 116 28Q140 -2 158 28Q194 20 186 52Q216 62 196 86Q206 104 190 118Q186 82 160 78Q120 90 92 76Q72 86 66 116Z', '#8f5ae0')
    goggles = box(66, 62, 124, 16, 6, '#5a3a2c') + ''.join(circle(x, 70, 22, '#c98544') + circle(x, 70, 15, '#8fe0f5') + circle(x - 5, 65, 5, '#fff') for x in (102, 154))
    jacket = path('M92 182L128 262L164 182L184 188L160 262H96L72 188Z', '#3b3355') + path('M104 184L128 232L152 184Z', '#fff')
    expert('ExpertThrill', '#8a5a34', '#ffd3ad', '', before=wild + goggles + jacket, brow='#6a3ac0')

    nobody = path('M22 262V236Q24 190 92 182H164Q232 190 234 236V262Z', '#fff') + box(104, 148, 48, 52, 20, '#fff') + box(70, 50, 116, 126, 54, '#fff')
    save('ExpertMissing', 256, 336, f'<g transform="translate(0 80)">{nobody}</g>')


def draw_wheel_of_fortune():
    """A field of an eighth, white to be tinted; the others are whole."""
    half = math.radians(22.1)
    x, y = 500 * math.sin(half), 500 - 500 * math.cos(half)
    save('WheelField', 384, 500, path(f'M192 500L{192 - x:.1f} {y:.1f}A500 500 0 0 1 {192 + x:.1f} {y:.1f}Z', '#fff'))
    rim = circle(320, 326, 300, 'none', 'stroke="#8f2440" stroke-width="40"') + circle(320, 320, 300, 'none', 'stroke="#f4495d" stroke-width="40"')
    rim += circle(320, 320, 281, 'none', 'stroke="#ffc233" stroke-width="6"') + circle(320, 320, 318, 'none', 'stroke="#ffc233" stroke-width="4"')
    rim += ''.join(circle(320 + 300 * math.sin(a), 320 - 300 * math.cos(a), 8, '#ffd9de') for a in (math.pi * (i + 0.5) / 4 for i in range(8)))
    save('WheelRim', 640, 640, rim)
    save('WheelHub', 160, 160, circle(80, 86, 70, '#a05c00') + circle(80, 78, 70, '#ffc233') + circle(80, 78, 56, '#fff6d8')
         + polygon(star(80, 80, 38, 18), '#b86a00', 8) + polygon(star(80, 76, 38, 18), '#ffb92e', 8))
    save('WheelArrow', 120, 140, path('M18 24H102L60 122Z', '#b5aac2', '#b5aac2', 22, 'stroke-linejoin="round" transform="translate(0 7)"')
         + path('M18 24H102L60 122Z', '#fff', '#fff', 22, 'stroke-linejoin="round"') + path('M26 28H94L60 108Z', '#2f9be0', '#2f9be0', 8, 'stroke-linejoin="round"')
         + circle(60, 46, 12, '#fff'))


def draw_landmarks():
    red, dark, cream = '#f4495d', '#b3283c', '#fff3dc'
    flyer = box(20, 104, 150, 24, 12, dark) + box(20, 100, 150, 22, 11, red) + path('M8 62H40L56 112H28Z', '#ffc233', '#ffc233', 6, 'stroke-linejoin="round"')
    flyer += path('M150 96Q170 52 252 52Q372 52 384 132Q384 182 300 184H206Q150 176 150 96Z', red) + path('M152 128Q200 146 384 136Q380 182 300 184H206Q158 178 152 128Z', cream)
    flyer += path('M288 66Q362 74 370 130H288Z', '#bfe9ff', '#fff', 7, 'stroke-linejoin="round"') + circle(326, 106, 15, '#ffd3ad') + path('M310 104A16 16 0 0 1 342 104Z', '#42a5f5')
    flyer += box(306, 118, 40, 12, 6, '#42a5f5') + path('M300 74Q318 76 328 84', stroke='#fff', width=6, more='opacity="0.8"') + box(182, 76, 78, 44, 10, '#bfe9ff', 'stroke="#fff" stroke-width="6"')
    flyer += box(250, 30, 14, 28, 4, '#7d8fb3') + stroke('M212 184L200 212M306 184L318 212M176 214H344Q362 214 364 200', '#7d8fb3', 9)
    flyer += box(96, 20, 324, 12, 6, '#5c6c92') + box(96, 18, 324, 8, 4, '#9fb0cf') + circle(257, 25, 12, '#ffc233') + circle(30, 108, 26, 'none', 'stroke="#9fb0cf" stroke-width="7"')
    save('Helicopter', 440, 232, f'<g filter="url(#edge)">{flyer}</g>', edge('#3c2a5a', 0.35, 440))
    save('Cloud', 256, 128, cloud(128, 74, 40, 1))
    stripes_count, width = 14, 1120 / 14
    roof = ''.join(path(f'M{i * width:.0f} 14h{width:.0f}v74a{width / 2:.0f} 30 0 0 1 {-width:.0f} 0z', red if i % 2 == 0 else cream) for i in range(stripes_count))
    low = ''.join(path(f'M{i * width:.0f} 70h{width:.0f}v26a{width / 2:.0f} 30 0 0 1 {-width:.0f} 0z', dark if i % 2 == 0 else '#d9c3a4') for i in range(stripes_count))
    save('Awning', 1120, 132, low + roof + box(0, 0, 1120, 24, 12, dark) + box(0, 0, 1120, 17, 8, '#ff7b88'))
    pile = ''
    for x, foot, count in ((92, 196, 4), (168, 200, 6), (128, 222, 3)):
        for i in range(count):
            pile += f'<ellipse cx="{x}" cy="{foot - i * 17 + 6}" rx="44" ry="20" fill="#b86a00"/><ellipse cx="{x}" cy="{foot - i * 17}" rx="44" ry="20" fill="#ffc233"/>'
        pile += f'<ellipse cx="{x}" cy="{foot - (count - 1) * 17}" rx="30" ry="12" fill="#ffe08a"/>'
    coin = circle(128, 66, 42, '#b86a00') + circle(128, 60, 42, '#ffc233') + circle(128, 60, 31, '#ffe08a') + polygon(star(128, 61, 20, 10), '#e58a12', 4)
    save('CoinPile', 256, 256, pile + turned(-14, 128, 60, coin))


def draw_small_cards():
    """Cards of a rarity, where it does not matter which."""
    for name, (dark, main, light) in RARITIES.items():
        card = box(15, 8, 98, 116, 13, '#c9bcd8') + box(15, 3, 98, 116, 13, '#fff') + box(22, 10, 84, 102, 8, main)
        rays = ''.join(f'<polygon points="64,61 {64 + 90 * math.cos(a):.0f},{61 + 90 * math.sin(a):.0f} {64 + 90 * math.cos(a + 0.26):.0f},'
                       f'{61 + 90 * math.sin(a + 0.26):.0f}" fill="#fff" opacity="0.16"/>' for a in (math.pi * i / 6 for i in range(12)))
        card += f'<g clip-path="url(#in)">{rays}</g>' + polygon(star(64, 66, 31, 15), dark, 7) + polygon(star(64, 61, 31, 15), light, 7)
        save('Card' + name, ICON, ICON, turned(6, 64, 62, card), '<clipPath id="in"><rect x="22" y="10" width="84" height="102" rx="8"/></clipPath>')
    gift = box(30, 62, 68, 50, 8, '#ab6fe0') + box(22, 44, 84, 24, 8, '#c99af0') + box(56, 44, 16, 68, 0, '#ffc233')
    raised('CardPack', gift + path('M64 44C34 42 32 16 48 18Q60 20 64 44C68 20 80 16 88 20C96 30 88 44 64 44z', 'none', '#ffc233', 9), '#5a2a86')


# ---- What is built into a coaster
RAIL, SHINE = '#f4495d', '#ffb3bf'


def rail(points, color=RAIL, shine=SHINE):
    return stroke(points, color, 15) + stroke(points, shine, 4)


def car(x, y, turn, color):
    return f'<g transform="translate({x} {y}) rotate({turn})">{box(-19, -26, 38, 24, 9, color)}{circle(-7, -32, 8, "#ffd3ad")}{circle(9, -32, 8, "#e0a37c")}</g>'


def posts(*places):
    return ''.join(box(x - 4, y, 8, 222 - y, 3, '#c9b8d8') for x, y in places)


def draw_coaster_parts():
    ride('PartLoop', posts((34, 196), (222, 196)) + rail('M14 196H112C206 196 208 42 128 42S50 196 144 196H242') + car(58, 190, 0, '#42a5f5') + car(196, 132, -84, '#ffc233'))
    turns = ''.join(rail(f'M{x} 168C{x + 6} 92 {x + 58} 92 {x + 58} 128S{x + 16} 168 {x + 58} 168', '#8f62dd', '#d3bff5') for x in (24, 86, 148))
    ride('PartCorkscrew', posts((52, 164), (114, 164), (176, 164), (220, 164)) + stroke('M10 168H246', '#8f62dd', 15) + turns + car(208, 162, 0, RAIL))
    rings = ''.join(f'<ellipse cx="128" cy="{y}" rx="{r}" ry="{r * .3:.0f}" fill="none" stroke="{c}" stroke-width="{w}"/>'
                    for y, r in ((178, 92), (136, 76), (96, 60), (60, 44)) for c, w in (('#2fa9a0', 15), ('#a5e6df', 4)))
    ride('PartHelix', box(120, 40, 16, 180, 6, '#c9b8d8') + rings + car(98, 202, 8, '#ffc233'))
    hills = 'M12 190C34 190 38 70 70 70S100 176 126 176S146 104 168 104S192 182 212 182H246'
    ride('PartHills', posts((70, 74), (126, 180), (168, 108), (212, 186)) + rail(hills, '#ff8f2b', '#ffd9b0') + car(70, 66, 0, '#42a5f5') + car(168, 100, 0, '#55c46c'))
    water = '<ellipse cx="140" cy="206" rx="104" ry="24" fill="#42a5f5"/><ellipse cx="140" cy="200" rx="92" ry="17" fill="#8fd8ff"/>'
    spray = stroke('M116 190Q96 120 56 130M150 190Q150 96 138 84M178 190Q196 120 232 128', '#e3f6ff', 13)
    ride('PartSplash', posts((40, 70)) + water + rail('M16 58C70 58 84 192 150 198', '#42a5f5', '#cfe9ff') + spray + car(146, 196, 12, RAIL))

    dashes = 'stroke="#fff" stroke-width="13" stroke-dasharray="42 25.4" stroke-linecap="round"'
    save('NodeRing', 256, 256, circle(128, 132, 116, 'none', dashes.replace('#fff', '#2b2145') + ' opacity="0.45"') + circle(128, 128, 116, 'none', dashes))

    grid = ''.join(stroke(f'M{x} 22V106', '#5aaef0', 2) for x in range(30, 110, 16))
    grid += ''.join(stroke(f'M14 {y}H114', '#5aaef0', 2) for y in range(34, 106, 16))
    sheet = box(12, 18, 104, 92, 10, '#2f86d8') + grid + stroke('M22 92C36 92 38 40 56 40S72 86 84 86S94 62 106 62', '#fff', 8)
    sheet += path('M92 18H106Q116 18 116 28V42Q92 42 92 18Z', '#bfe2ff')
    raised('Blueprint', sheet, '#14508f')


# ---- Messages to the player
def draw_messages():
    skin, hair, coat = '#ffd3ad', '#b5482e', '#2fa9a0'
    arm = stroke('M398 470Q452 400 438 316', coat, 62) + stroke('M434 330L438 312', '#fff', 62)
    arm += stroke('M438 262L420 214M438 262L444 204M440 264L470 216M440 270L488 244', skin, 21)
    arm += circle(440, 276, 34, skin)
    body = path('M92 512V462Q96 366 200 358H312Q414 366 420 462V512Z', coat) + path('M206 356L256 452L306 356Z', '#fff')
    body += path('M214 352H298L256 404Z', skin)
    body += polygon('206,378 256,400 206,430', '#f4495d', 12) + polygon('306,378 256,400 306,430', '#f4495d', 12)
    body += circle(256, 402, 17, '#c9303f')
    body += polygon(star(346, 434, 20, 10), '#ffc233', 6) + stroke('M198 512V440', '#238a83', 5)
    back = path('M122 232Q116 92 256 88T390 232Q408 330 366 372H146Q104 330 122 232Z', hair) + circle(256, 96, 0, hair)
    head = box(226, 310, 60, 60, 22, '#f0b78c') + circle(146, 244, 22, skin) + circle(366, 244, 22, skin)
    head += path('M146 216Q146 130 256 130T366 216V244Q362 348 256 348T146 244Z', skin)
    fringe = path('M138 232Q130 138 246 134Q380 130 374 232Q352 214 342 184Q270 214 196 186Q172 222 138 232Z', hair)
    eyes = ''.join(f'<ellipse cx="{x}" cy="248" rx="14" ry="19" fill="#3b2412"/>' + circle(x + 5, 241, 5.5, '#fff') for x in (206, 306))
    face = eyes + circle(176, 288, 19, '#ff9d8a', 'opacity="0.55"') + circle(336, 288, 19, '#ff9d8a', 'opacity="0.55"')
    face += stroke('M252 262Q256 272 262 268', '#e09a78', 7)
    glad = stroke('M184 216Q204 204 222 214M290 214Q308 204 328 216', '#8a3420', 8)
    glad += path('M214 290H298Q294 332 256 332T214 290Z', '#8f2440') + path('M222 290H290V300H222Z', '#fff')
    sorry = stroke('M182 222Q198 206 224 202M288 202Q314 206 330 222', '#8a3420', 8) + stroke('M224 314Q238 296 254 306T290 300', '#8f2440', 9)
    sorry += path('M352 176Q372 206 352 212T352 176Z', '#8fd8ff')
    cap = path('M128 158Q138 44 256 44T384 158Q256 112 128 158Z', '#f4495d')
    cap += path('M196 56Q188 96 186 132L236 122V45Q214 48 196 56ZM316 56Q324 96 326 132L276 122V45Q298 48 316 56Z', '#fff3dc')
    cap += path('M112 172Q256 96 400 172Q404 188 384 186Q256 136 128 186Q108 188 112 172Z', '#c9303f') + circle(256, 96, 28, '#ffc233')
    cap += polygon(star(256, 97, 16, 8), '#fff', 4)
    save('Advisor', 512, 512, back + arm + body + head + fringe + face + glad + cap)
    save('AdvisorSorry', 512, 512, back + body + head + fringe + face + sorry + cap)

    screen = box(-84, -150, 168, 300, 16, 'url(#sky)') + '<ellipse cx="0" cy="150" rx="120" ry="70" fill="#6cc46a"/>'
    screen += wheel(0, 52, 54, '#fff7ea', CABINS, 124)
    phone = box(-102, -176, 204, 360, 34, '#2b2145') + box(-102, -182, 204, 360, 34, '#55467c')
    phone += f'<g clip-path="url(#glass)">{screen}</g>' + box(-26, -172, 52, 10, 5, '#2b2145')
    note = box(-124, -106, 248, 66, 20, '#c9b8d8') + box(-124, -112, 248, 66, 20, '#fff') + circle(-92, -79, 21, '#55b93f')
    note += stroke('M-100 -78L-94 -72L-83 -85', '#fff', 7)
    note += box(-60, -97, 150, 13, 6, '#8d7d9e') + box(-60, -74, 104, 11, 5, '#d8cbe0')
    bell = circle(0, 56, 17, '#b86a00')
    bell += path('M-52 48Q-40 32 -40 0Q-38 -42 0 -42T40 0Q40 32 52 48Z', '#b86a00', '#b86a00', 14, 'stroke-linejoin="round"')
    bell += path('M-52 40Q-40 24 -40 -8Q-38 -50 0 -50T40 -8Q40 24 52 40Z', '#ffc233', '#ffc233', 14, 'stroke-linejoin="round"')
    bell += path('M-26 -6Q-24 -36 0 -38', stroke='#ffe9a8', width=11)
    bell += circle(0, -62, 11, '#ffc233')
    bell += circle(44, -40, 27, '#fff') + circle(44, -40, 22, '#f4495d') + letter('1', '#fff', 32, -28).replace('x="64"', 'x="44"')
    save('Reminder', 512, 512, f'<g transform="translate(226 250) rotate(-8)">{phone}{note}</g><g transform="translate(392 376) rotate(14) scale(1.25)">{bell}</g>',
         gradient('sky', (0, '#2e9be6'), (1, '#d6f3fb')) + '<clipPath id="glass"><rect x="-84" y="-150" width="168" height="300" rx="16"/></clipPath>')

    page = box(62, 92, 388, 384, 52, '#c9b8d8') + box(62, 76, 388, 384, 52, '#fff') + path('M62 196V128Q62 76 114 76H398Q450 76 450 128V196Z', '#ee5548')
    page += ''.join(box(x - 18, 36, 36, 92, 18, '#46345c') for x in (166, 346))
    days = [(x, y) for y in (252, 328, 404) for x in (132, 215, 298, 381)][:11]
    page += ''.join(box(x - 25, y - 25, 50, 50, 14, '#55b93f' if i < 4 else '#e6dcc8') for i, (x, y) in enumerate(days))
    page += ''.join(stroke(f'M{x - 12} {y}L{x - 3} {y + 9}L{x + 13} {y - 10}', '#fff', 9) for x, y in days[:4])
    save('Calendar', 512, 512, page + polygon(star(381, 404, 46, 22), '#b86a00', 18) + polygon(star(381, 398, 46, 22), '#ffc233', 18))

    def coin(x, y, r):
        ground = circle(x, y + r * .14, r, '#b86a00') + circle(x, y, r, '#ffc233') + circle(x, y, r * .76, '#ffdc7a')
        return ground + polygon(star(x, y + 2, r * .5, r * .25), '#e58a12', r * .12)
    pile = coin(122, 330, 70) + coin(394, 330, 70) + coin(190, 386, 82) + coin(326, 392, 82)
    sign = ''.join(f'<text x="256" y="{y}" font-family="Noto Sans" font-weight="900" font-size="290" text-anchor="middle" fill="{fill}" stroke="{edge}" '
                   f'stroke-width="{width}" stroke-linejoin="round">x2</text>'
                   for y, fill, edge, width in ((306, '#8f2440', '#8f2440', 46), (290, '#fff', '#fff', 46), (290, '#f4495d', '#f4495d', 6)))
    save('DoubleReward', 512, 512, pile + sign)

    def land(x, y, w, fill, more=''):
        return f'<polygon points="{x - w},{y} {x},{y - w * .5} {x + w},{y} {x},{y + w * .5}" fill="{fill}" stroke-linejoin="round" {more}/>'
    big = land(380, 262, 350, '#4a9a3f') + land(380, 246, 350, '#8fd98a', 'stroke="#8fd98a" stroke-width="8"')
    big += ''.join(path(f'M{30 + 87.5 * i:.0f} {246 + 43.75 * i:.0f}l350 -175M{730 - 87.5 * i:.0f} {246 + 43.75 * i:.0f}l-350 -175',
                        stroke='#a6e5a0', width=4) for i in (1, 2, 3))
    small = land(380, 252, 182, '#3d7d48') + land(380, 242, 182, '#5fb955', 'stroke="#fff3dc" stroke-width="9"')
    way = 'M-26 0H22M4 -20L26 0L4 20'
    way = stroke(way, '#b86a00', 17) + f'<g transform="translate(0 -5)">{stroke(way, "#ffc233", 17)}</g>'
    ways = ''.join(f'<g transform="translate({x} {y}) rotate({a})">{way}</g>'
                   for x, y, a in ((162, 350, 153), (598, 350, 27), (150, 150, 207), (610, 150, -27)))
    inside = tent(296, 262, 84, 74, ['#f4495d', '#fff7e8']) + wheel(394, 138, 76, '#fff7ea', CABINS, 238)
    inside += tree(480, 262, 40, '#57b86b', '#3d9a55') + tree(330, 300, 36, '#57b86b', '#3d9a55')
    inside += tent(436, 300, 62, 54, ['#42a5f5', '#fff7e8'])
    save('BiggerPark', 760, 400, f'<g transform="translate(0 -48)">{big + small + inside + ways}</g>')


# The small pictures beside the names of stats, for light grounds: a thing, or a white sign on a disc of its own colour.
def draw_stats():
    things = {
        'Excitement': 'Excitement ExcitementBonus', 'Intensity': 'Intensity', 'Nausea': 'Nausea NauseaReduction', 'Face6': 'Fun QualityPrice Satisfaction', 'StandBurger': 'Food',
        'Hygiene': 'Hygiene BathroomHygiene BathroomCoverage', 'Guests': 'MaxCapacity MaxCapacityBonus PeepLoad Load', 'CoinPile': 'Storage StorageBonus IsCollector',
        'Service': 'Durability DurabilityBonus MaintenanceCoverage img_UI_iconDurability', 'Decoration': 'Decoration DecorationInfluence TrophyDecorationBonus Theme Season',
        'Coin': 'Revenue RevenueBonus HourlyRevenue CorpCoinGeneration img_UI_revenuBonus', 'Clock': 'Duration', 'Rest': 'Cooldown', 'Heart': 'HeartGeneration DoubleHeartBonus',
        'Costume': 'EntertainerCoverage', 'Path': 'PathCoverage',
    }
    for name, stats in things.items():
        for stat in stats.split():
            save(stat, ICON, ICON, picture(name, 0, 0, ICON))
    signs = {
        ('Reach', '#2f9be0'): 'CoverageRange ActivityCoverage img_UI_iconRange', ('Info', '#2f9be0'): 'InformationCoverage InfoBoothInfluenceCount',
        ('Wide', '#8f62dd'): 'MaxLength MaxLengthBonus CoasterTrackLength CurrentLength', ('Height', '#55b93f'): 'AvHeight', ('Fast', '#ee5548'): 'AvSpeed',
        ('Twist', '#ff8f2b'): 'AvBanking', ('Flatten', '#2f9be0'): 'DropCount', ('Up', '#62bdf5'): 'AirTimeCount', ('Loop', '#c94fd2'): 'InversionCount',
        ('Delete', '#55b93f'): 'JanitorCoverage',
    }
    for (sign, color), stats in signs.items():
        for stat in stats.split():
            save(stat, ICON, ICON, circle(64, 64, 60, color) + f'<g transform="translate(64 64) scale(0.8) translate(-64 -64)">{SIGNS[sign]}</g>')


# ---- The build menu's tabs, which tables name: links to the pictures of the things themselves
TABS = {
    'Attraction': 'RideWheel', 'Ride': 'RideCarousel', 'Coaster': 'RideCoaster', 'Blueprint': 'Blueprint', 'Restaurant': 'StandBurger',
    'Shop': 'Shop', 'Service': 'Service', 'Decoration': 'Decoration', 'Foliage': 'DecoTree', 'Statue': 'DecoFountain', 'Theme': 'Costume',
    'Customisation': 'Customisation', 'Color': 'Paint', 'Pools': 'Splash', 'SlidesStructure': 'PartSplash', 'Exibits': 'Teddy', 'Props': 'Decoration',
    'Special': 'Decoration',
}
# Cards without a model
PORTRAITS = {
    'Wooden_HellixDown': 'PartHelix', 'WildMouse_CheeseCorner': 'PartHills', 'Metallic_Loop': 'PartLoop', 'Metallic_Corkscrew': 'PartCorkscrew',
    'Inverted_ZeroRoll': 'PartCorkscrew', 'Hyper_CamelHump': 'PartHills', 'Winged_KeyHole': 'PartLoop',
}


def link(things):
    DrawPictures.OUT.mkdir(parents=True, exist_ok=True)
    for name, thing in things.items():
        file = DrawPictures.OUT / (name + '.png')
        file.unlink(missing_ok=True)
        file.symlink_to(f'../UI/Pictures/{thing}.png')


def draw_tabs():
    link(TABS)


def draw_portraits():
    link(PORTRAITS)


def draw_garland():
    """Fairy lights on a string, for a wall at Christmas."""
    hang = lambda x: 14 + 30 * abs(math.sin(x / 160 * math.pi))
    string = path('M0 14' + ''.join(f'L{x} {hang(x):.1f}' for x in range(8, 641, 8)), 'none', '#2c7a2a', 5)
    lights = ''
    for i, x in enumerate(range(16, 640, 32)):
        y, color = hang(x), ('#f4495d', '#ffc233', '#42a5f5', '#55c46c')[i % 4]
        lights += circle(x, y + 15, 17, color, 'opacity="0.3"') + box(x - 4, y - 3, 8, 9, 2, '#1c5a2a')
        lights += f'<ellipse cx="{x}" cy="{y + 14:.1f}" rx="8" ry="11" fill="{color}"/>' + circle(x - 3, y + 10, 2.5, '#fff')
    save('Garland', 640, 80, string + lights)


FOLDERS = {'UI/Pictures': (draw_currencies, draw_garland, draw_dot, draw_stamps, draw_faces, draw_signs, draw_things, draw_rides, draw_tools, draw_markers, draw_feast,
                           draw_small_cards, draw_experts, draw_wheel_of_fortune, draw_landmarks, draw_coaster_parts, draw_messages),
           'CardBack': (draw_card_grounds, draw_card_backs), 'CardOpening': (draw_pouches,), 'HelpPanels': (draw_help,),
           'Billboards/Peep_ThoughtBubbles': (draw_thoughts,), 'PeepMoods': (draw_moods,), 'SmallStatIcons': (draw_stats,),
           'BuildMenu': (draw_tabs,), 'Portraits': (draw_portraits,)}
if __name__ == '__main__':
    for folder, draws in FOLDERS.items():
        DrawPictures.OUT = pathlib.Path('assets') / folder
        for draw in draws:
            draw()
