"""Draws the pictures that widgets and data sets name: further currencies, stamps, faces, the grounds of cards, help pages.

Run it from the project's root after a change: python3 tools/pictures/DrawIcons.py. See DrawPictures.py for what it needs.
"""
import math
import pathlib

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

    save('Fame', ICON, ICON, polygon(star(64, 73, 52, 25), '#b86a00', 12) + polygon(star(64, 66, 52, 25), '#ffc233', 12)
         + polygon(star(64, 67, 33, 16), '#ffe08a', 6))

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
}


def draw_signs():
    for name, body in SIGNS.items():
        raised(name, body, '#2b1b4d', 0.28)


def person(x, y, size, shirt, skin='#ffd3ad', hair='#7a4b2a'):
    body = path('M-26 44V34Q-26 8 0 8T26 34V44Z', shirt) + circle(0, -14, 20, skin) + path('M-21 -14A21 21 0 0 1 21 -14Q10 -26 -2 -22T-21 -14Z', hair)
    return f'<g transform="translate({x} {y}) scale({size})">{body}</g>'


def gear(x, y, outer, color, teeth=8):
    turns = ''.join(f'<rect x="{x - 11}" y="{y - outer}" width="22" height="30" rx="7" fill="{color}" transform="rotate({360 * i / teeth} {x} {y})"/>'
                    for i in range(teeth))
    return turns + circle(x, y, outer - 12, color)


def draw_things():
    hammer = f'<g transform="rotate(40 64 64)">{box(56, 40, 16, 80, 8, "#c98544")}{box(26, 12, 62, 36, 12, "#7d8fb3")}{box(26, 12, 62, 13, 6, "#a9b9d6")}</g>'
    raised('Build', hammer, '#5a3a52')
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


FOLDERS = {'UI/Pictures': (draw_currencies, draw_dot, draw_stamps, draw_faces, draw_signs, draw_things, draw_rides), 'CardBack': (draw_card_grounds,), 'HelpPanels': (draw_help,)}
for folder, draws in FOLDERS.items():
    DrawPictures.OUT = pathlib.Path('assets') / folder
    for draw in draws:
        draw()
