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


FOLDERS = {'UI/Pictures': (draw_currencies, draw_dot, draw_stamps, draw_faces), 'CardBack': (draw_card_grounds,), 'HelpPanels': (draw_help,)}
for folder, draws in FOLDERS.items():
    DrawPictures.OUT = pathlib.Path('assets') / folder
    for draw in draws:
        draw()
