"""Draws faces for players without a picture, ranks in corporations, what guests think of experts, and the frames of the photo booth.

Run it from the project's root after a change: python3 tools/pictures/DrawPeople.py. See DrawPictures.py for what it needs.
"""

import DrawIcons
import DrawPictures
from DrawIcons import box, cap_of_hair, polygon, star, stroke
from DrawPictures import circle, line, path
from DrawSeasons import SEASONS, flake, petal, sign
from DrawShop import crown
from Things import (BARK, BLUE, DARK, GOLD, GREEN, INK, ORANGE, PINK, PLUM, RED, TEAL, WOOD, draw, heart, inside, place, rays, save, solid, sparkle,
                    thing)

LIGHT, FAIR, TAN, DEEP = '#ffd3ad', '#f0c39a', '#c98a5c', '#8f5a3b'


def head(shirt, skin, behind='', before='', brow='#5a3a2c'):
    """Shoulders and face, 256 wide, as those of the experts."""
    DrawPictures.WRITES = False
    DrawIcons.expert('Player', shirt, skin, '', behind, before, brow)
    DrawPictures.WRITES = True
    return DrawPictures.DRAWN['Player']


def curls(color, *places):
    return ''.join(circle(x, y, r, color) for x, y, r in places)


def faces():
    """Who they are is up to the player: none is more of a boy or a girl than needed, and each is known by hair and colour."""
    long_hair = lambda color: box(58, 44, 140, 156, 56, color)
    cap = path('M68 84Q66 26 128 26T188 84Z', RED) + path('M150 84Q214 74 226 96Q226 104 214 102Q184 92 150 96Z', '#b3283c')
    cap += circle(128, 28, 8, GOLD) + polygon(star(124, 60, 14, 7), '#fff', 3)
    beanie = path('M66 90Q62 18 128 18T190 90Z', TEAL) + box(60, 76, 136, 26, 12, '#8fe3c2') + circle(128, 16, 18, '#fff')
    phones = stroke('M66 120Q62 30 128 30T190 120', INK, 11) + box(50, 98, 28, 48, 12, PLUM) + box(178, 98, 28, 48, 12, PLUM)
    cowboy = f'<ellipse cx="128" cy="70" rx="104" ry="20" fill="{WOOD}"/>' + path('M76 66Q70 0 104 6Q128 18 152 6Q186 0 180 66Q128 84 76 66Z', WOOD)
    cowboy += path('M76 54Q128 76 180 54V68Q128 90 76 68Z', BARK)
    party = polygon('128,-40 170,64 86,64', GOLD, 10)
    party += ''.join(circle(x, y, 7, c) for x, y, c in ((120, 10, RED), (144, 34, '#fff'), (110, 44, BLUE))) + circle(128, -42, 13, RED)
    glasses = ''.join(circle(x, 118, 20, '#cfe9ff', f'fill-opacity="0.35" stroke="{INK}" stroke-width="6"') for x in (104, 152))
    glasses += line(123, 116, 133, 116, INK, 6)
    beard = path('M76 130Q80 190 128 190T180 130Q172 150 152 140Q128 132 104 140Q84 150 76 130ZM110 152Q128 166 146 152Z', '#b5651d',
                 more='fill-rule="evenodd"')
    mohawk = path('M104 66Q100 -14 128 -26Q156 -14 152 66Z', GREEN) + path('M116 62Q114 0 128 -14Q142 0 140 62Z', '#8fe08a')
    bangs = path('M70 112Q62 40 128 38T186 112Q180 92 176 92H80Q76 92 70 112Z', INK)
    tails = curls('#e8912c', (44, 118, 30), (212, 118, 30)) + circle(62, 92, 11, BLUE) + circle(194, 92, 11, BLUE)
    afro = curls('#3b2412', (128, 52, 62), (76, 76, 46), (180, 76, 46), (62, 116, 34), (194, 116, 34))
    band = path('M72 82Q128 52 184 82V96Q128 68 72 96Z', ORANGE)
    bow = path('M128 26L96 6V48ZM128 26L160 6V48Z', PINK, PINK, 8, 'stroke-linejoin="round"') + circle(128, 27, 10, RED)
    return (
        (BLUE, head(GOLD, LIGHT, before=cap_of_hair('#7a4b2a') + cap)), (PINK, head(PLUM, DEEP, afro, band, '#3b2412')),
        (GREEN, head(ORANGE, LIGHT, tails, cap_of_hair('#e8912c', 116), '#b5651d')),
        (ORANGE, head(TEAL, TAN, long_hair(INK), bangs, INK)),
        (PLUM, head(GREEN, FAIR, before=cap_of_hair('#b5651d') + beard + glasses, brow='#b5651d')),
        (GOLD, head(RED, TAN, long_hair('#5a3a2c'), cap_of_hair('#5a3a2c', 120) + bow)),
        (TEAL, head(PINK, LIGHT, long_hair('#f2c230'), cap_of_hair('#f2c230', 116) + phones, '#b8861a')),
        (RED, head(BLUE, DEEP, before=cap_of_hair('#2b1a10', 96) + beanie, brow='#2b1a10')),
        (BLUE, head(INK, FAIR, before=mohawk + stroke('M78 84Q104 66 116 64M178 84Q152 66 140 64', '#d9a878', 5), brow='#2c7a2a')),
        (GREEN, head(RED, TAN, before=cap_of_hair('#3b2412', 108) + cowboy, brow='#3b2412')),
        (PINK, head(BLUE, LIGHT, curls('#c9452a', (64, 106, 26), (192, 106, 26), (56, 142, 28), (200, 142, 28)), cap_of_hair('#c9452a', 112) + party,
                    '#8f2f1a')),
        (PLUM, head(TEAL, FAIR, circle(128, 20, 30, '#b9c0d0'), cap_of_hair('#b9c0d0', 118) + glasses, '#8a90a4')),
    )


def disc(color, body):
    return (circle(128, 134, 120, DARK[color]) + circle(128, 126, 120, '#fff')
            + f'<svg width="256" height="256"><defs><clipPath id="face"><circle cx="128" cy="126" r="107"/></clipPath></defs>'
            f'<g clip-path="url(#face)">{box(0, 0, 256, 256, 0, color)}{rays(128, 126, 150, "#fff", 12, 0.18)}{body}</g></svg>')


def draw_faces():
    for number, (color, drawn) in enumerate(faces(), start=1):
        save(f'Player{number}', 192, disc(color, inside(*drawn, 34, -22, 188)), unit=256)


# ---- Corporations: a badge for each role
def draw_ranks():
    def shield(dark, main, light, mark):
        shape = 'M64 8L112 22V62Q110 102 64 122Q18 102 16 62V22Z'
        return (solid(path(shape, '#fff', '#fff', 8, 'stroke-linejoin="round"')
                      + place(path(shape, main, main, 2, 'stroke-linejoin="round"'), 6, 6, 0.905)
                      + path('M64 16V112Q26 96 25 62V28Z', light, more='opacity="0.5"'), dark, 5, 128) + mark)
    save('Role_admins', 160, shield('#8a4a00', '#f5a62e', '#ffd873',
                                    solid(place(crown(), 64 - 64 * .56, 62 - 64 * .56, 0.56).replace(GOLD, '#fff'), '#8a4a00', 4, 128)), unit=128)
    save('Role_vp', 160, shield('#3c4868', '#9fb0cf', '#dfe7f5', solid(polygon(star(64, 62, 28, 14), '#fff', 6), '#4a5a7c', 4, 128)), unit=128)
    save('Role_members', 160, shield('#7a4a1c', '#d98a4e', '#f5bd8c',
                                     solid(stroke('M42 58L64 40L86 58M42 82L64 64L86 82', '#fff', 11), '#7a4a1c', 4, 128)), unit=128)


# ---- Experts: beside a thought, and as a sticker on what they help
EXPERTS = {'Ride': RED, 'Restaurant': GREEN, 'Shop': PINK, 'Maintenance': ORANGE, 'Storage': BLUE, 'Thrill': PLUM}


def draw_expert_faces():
    for expert, color in EXPERTS.items():
        save(f'Bubble/{expert}Expert_PeepBubble', 128, thing('Expert' + expert, 16, -26, 224), unit=256)
        save(f'Sticker/{expert}Expert_Sticker', 128, disc(color, thing('Expert' + expert, 38, -14, 180)), unit=256)


# ---- Photo frames: over the whole screen, with a window in the middle
def frame(name, dark, main, light, corners, pattern, plate=False):
    band = path('M0 0H1280V720H0ZM74 46Q44 46 44 76V644Q44 674 74 674H1206Q1236 674 1236 644V76Q1236 46 1206 46Z', '{}', more='fill-rule="evenodd"')
    strip = ''.join(pattern(x, y, light) for x in range(28, 1280, 72) for y in (22, 698))
    strip += ''.join(pattern(x, y, light) for y in range(94, 690, 72) for x in (22, 1258))
    body = place(band.replace('{}', '#1c1730'), 0, 5).replace('<g ', '<g opacity="0.3" ') + band.replace('{}', main) + strip
    body += f'<rect x="44" y="46" width="1192" height="628" rx="30" fill="none" stroke="#fff" stroke-width="7"/><rect x="3" y="3" width="1274" height="714" fill="none" stroke="{dark}" stroke-width="7"/>'
    if plate:  # for the text that belongs to it
        body += solid_wide(box(430, 606, 420, 92, 30, '#fff') + box(440, 616, 400, 72, 22, main), dark)
    for place_number, corner in enumerate(corners):
        if corner:
            body += inside(128, 128, corner, (8, 1082)[place_number % 2], (8, 522)[place_number // 2], 190, (-8, 8, 6, -6)[place_number])
    save(name, 1280, body, height=720)
    small = box(6, 14, 116, 100, 18, dark) + box(6, 8, 116, 100, 18, main) + box(18, 20, 92, 76, 9, '#8fd8ff')
    small += path('M18 78Q50 56 110 74V87Q110 96 101 96H27Q18 96 18 87Z', '#8fd98a')
    save('MenuIcons/' + name, 128, small + inside(128, 128, next(filter(None, corners)), 26, 18, 76))


def solid_wide(body, color):
    return place(body.replace('#fff', color), 0, 8) + body


def draw_frames():
    spot = lambda x, y, c: circle(x, y, 8, c)
    stars = lambda x, y, c: polygon(star(x, y, 12, 6), c, 3)
    hearts = lambda x, y, c: place(path('M0 24C-34 -2 -24 -26 -8 -22Q-2 -20 0 -14Q2 -20 8 -22C24 -26 34 -2 0 24Z', c), x, y, 0.5)
    patterns = {'Xmas': lambda x, y, c: flake(x, y, 14, c), 'Vltine': hearts, 'Easter': lambda x, y, c: petal(x, y, 13, c), 'SciFi': lambda x, y,
                c: sparkle(x, y, 13, c)}
    for season, (_, dark, main, light) in SEASONS.items():
        if season != 'None':
            signed = sign(season)
            frame('Frame_' + season, dark, main, light, (signed, '', '', signed), patterns.get(season, stars if season == 'Western' else spot))
    level, code, cup, guests, double = thing('LevelStar', 0, 0, 128), thing('Social', 4, 4, 118), thing('Achievements', 4, 4, 118), thing('Guests', 4,
        4, 118), thing('DoubleReward', -4, -4, 136)
    frame('Frame_Level', '#a05c00', '#ffb92e', '#fff0b8', (level, '', '', thing('Firework', 4, 4, 118)), stars, plate=True)
    frame('Frame_FriendCode', '#0f5e8c', '#42a5f5', '#cfe9ff', (code, '', '', heart(64, 64, 100)), hearts, plate=True)
    frame('Frame_Champion', '#5a2a86', '#9a5fd8', '#e8d3fb', (cup, '', '', thing('Teddy', 4, 4, 118)), stars)
    frame('Frame_PeepBubble', '#0d6e63', '#2fb5a4', '#c5f3ea', (heart(64, 64, 100), '', '', guests), spot)
    frame('Frame_Peepstagram', '#a33a66', '#f56aa6', '#ffe1ee', (thing('Camera', 4, 4, 118), '', '', heart(64, 64, 100)), hearts)
    frame('Frame_DoubleXP', '#b3283c', '#ff6b5e', '#ffe1b0', (double, '', '', level), stars)
    for building, picture, colors in (('Coaster', 'RideCoaster', ('#8f1c33', '#f0485c', '#ffd0d6')),
                                      ('Wheel', 'RideWheel', ('#1c5a9c', '#3d9ff0', '#d6eeff')),
                                      ('Carousel', 'RideCarousel', ('#b8740f', '#ffb92e', '#fff3dc')),
                                      ('Burger', 'StandBurger', ('#2c7a2a', '#5fc04f', '#e3f7d0'))):
        frame('Frame_' + building, *colors, (thing(picture, -4, -8, 138), '', '', thing(picture, -4, -8, 138)), spot)


if __name__ == '__main__':
    draw({'UI/Pictures': (draw_faces, draw_ranks), 'Items/ParkExperts': (draw_expert_faces,), 'PhotoBoothFrames': (draw_frames,)})
