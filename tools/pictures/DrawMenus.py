"""Draws what menus show beside their words: tabs of the build menu and of the settings, friends and post, help pages, campaigns, and news.

Run it from the project's root after a change: python3 tools/pictures/DrawMenus.py. See DrawPictures.py for what it needs.
"""

import DrawIcons
from DrawIcons import box, car, person, polygon, posts, rail, star, stroke
from DrawPictures import circle, cloud, gradient, path
from DrawSeasons import sign
from DrawShop import crown, envelope
from DrawTasks import COMMON, EPIC, RARE
from Things import (BARK, BLUE, DARK, GOLD, GREEN, INK, ORANGE, PINK, PLUM, RED, SKINS, SLATE, STEEL, TEAL, WOOD, badge, card, draw, place, rays,
                    save, solid, sparkle, thing)


# ---- The build menu: kinds of coasters by their track, the rest by what there is most of
def draw_tabs():
    def track(name, body, dark='#3c2a5a'):
        save(name, 128, '<ellipse cx="128" cy="222" rx="108" ry="20" fill="#6cbf55"/>' + solid(body, dark), unit=256)
    planks = 'M14 200C50 200 52 66 98 66S148 150 178 150S214 110 242 110'
    beams = ''.join(stroke(f'M{x} {y}V220M{x - 12} {y + 44}L{x + 14} {y + 24}', WOOD, 8) for x,
                    y in ((66, 110), (98, 76), (132, 106), (178, 160), (214, 130)))
    track('Wooden', beams + stroke(planks, BARK, 22) + f'<path d="{planks}" fill="none" stroke="#f0c796" stroke-width="20" stroke-dasharray="7 8"/>'
          + car(98, 56, 0, RED))
    track('Metallic', posts((50, 196), (206, 196)) + rail('M14 198H112C206 198 208 44 128 44S50 198 144 198H242', BLUE, '#cfe9ff')
          + car(58, 190, 0, RED) + car(196, 134, -84, GOLD))
    track('WildMouse', posts((50, 84), (130, 84), (206, 84)) + rail('M20 80H226V128H36V176H236', PLUM, '#d8c2ff')
          + place(box(-30, -40, 60, 34, 16, '#a9b4cc') + circle(-2, -44, 15, '#a9b4cc') + circle(-2, -44, 8, PINK) + circle(30, -20, 6, RED)
                  + circle(14, -28, 4, '#33261d'), 120, 128, 1.3))
    seats = ''.join(box(x - 17, 100, 34, 46, 10, c) + circle(x, 90, 15, s) + stroke(f'M{x - 8} 146V176M{x + 8} 146V176', INK, 9)
                    + stroke(f'M{x} 58V76', SLATE, 9) for x, c, s in ((62, RED, SKINS[0]), (128, GREEN, SKINS[2]), (194, BLUE, SKINS[1])))
    track('Inverted', box(18, 40, 10, 180, 4, '#c9b8d8') + box(228, 40, 10, 180, 4, '#c9b8d8') + rail('M10 52H246', TEAL, '#a5e6df') + seats)
    track('Hyper', posts((84, 60), (46, 140), (122, 140), (188, 140))
          + rail('M10 204C44 204 52 56 84 56S120 204 148 204S168 124 190 124S222 204 246 204', ORANGE, '#ffe1b0') + car(84, 48, 0, BLUE))
    wings = path('M-18 -16L-84 -40L-78 -8ZM18 -16L84 -40L78 -8Z', GOLD, GOLD, 8, 'stroke-linejoin="round"') + circle(-58, -34, 15, SKINS[0])
    wings += circle(58, -34, 15, SKINS[2]) + box(-26, -50, 52, 50, 16, RED) + polygon(star(0, -25, 13, 6), '#fff', 3)
    track('Winged', posts((60, 178), (196, 178)) + rail('M10 190Q128 130 246 190', PLUM, '#d8c2ff') + place(wings, 128, 148, 1.25))
    log = box(-50, -30, 100, 36, 18, WOOD)
    log += f'<ellipse cx="42" cy="-12" rx="11" ry="17" fill="#f0c796"/><ellipse cx="42" cy="-12" rx="5" ry="9" fill="{BARK}"/>'
    log += circle(-20, -42, 15, SKINS[0]) + circle(12, -42, 15, SKINS[1])
    track('LogFlume', posts((54, 90), (120, 130)) + stroke('M14 74C90 74 120 190 236 196', BLUE, 34)
          + stroke('M14 74C90 74 120 190 236 196', '#bfe9ff', 15) + place(log, 116, 126, 1.0, 36)
          + ''.join(circle(x, y, r, '#fff') for x, y, r in ((214, 174, 13), (234, 156, 9), (196, 160, 8))))
    tube = 'M36 40C150 20 230 70 190 112S40 120 56 164S150 196 226 196'
    track('Aquatube', posts((60, 60), (190, 112)) + stroke(tube, '#0d8fa3', 46) + stroke(tube, '#3fc4d8', 36)
          + stroke('M40 32C140 16 210 52 184 92', '#b5f0f7', 9) + circle(226, 196, 24, '#0d6e7c') + circle(226, 196, 16, '#8fe0f5'))
    for theme in ('Adventure', 'SciFi', 'Western'):
        save(theme, 128, sign(theme))


LINKS = {'Classic': 'ParkEntrance', 'Entertainers': 'Costume', 'Family': 'RideCarousel', 'Junior': 'RideCups', 'Thrill': 'RideTower',
         'FoodAndDrink': 'StandBurger', 'Utilities': 'Service'}


def link_tabs():
    DrawIcons.link(LINKS)


# ---- Things beside words, for light grounds
def draw_things():
    def thing_of(name, body, dark, depth=6):
        save(name, 128, solid(place(body, 0, -3), dark, depth, 128))
    thing_of('Chat', path('M22 20H92Q104 20 104 32V66Q104 78 92 78H52L30 98V78H22Q10 78 10 66V32Q10 20 22 20Z', '#43a4f5')
             + ''.join(circle(x, 49, 7, '#fff') for x in (34, 57, 80)), '#1f5f9e')
    thing_of('Letter', envelope(64, 64, 1.12).replace('#fff"', '#fff6e6"', 1), '#a88f6a')
    thing_of('Key', circle(38, 62, 29, GOLD) + circle(38, 62, 13, '#fff') + box(62, 53, 60, 18, 7, GOLD) + box(88, 64, 12, 24, 4, GOLD)
             + box(108, 64, 12, 18, 4, GOLD), '#b86a00')
    pad = path('M34 34H94Q124 34 124 84Q122 108 106 104Q94 100 86 84H42Q34 100 22 104Q6 108 4 84Q4 34 34 34Z', PLUM)
    pad += stroke('M38 50V70M28 60H48', '#fff', 9)
    thing_of('Gamepad', pad + ''.join(circle(x, y, 6, c) for x, y, c in ((90, 48, GOLD), (102, 60, RED), (90, 72, GREEN), (78, 60, BLUE))), '#4a2f8c')
    thing_of('TwoHeads', person(90, 66, 0.98, PINK, SKINS[2], '#3b2412') + person(40, 70, 1.12, BLUE), '#3c2a5a')
    code = box(8, 28, 112, 76, 13, '#fffaf0') + circle(36, 62, 14, SKINS[0]) + path('M22 60A14 14 0 0 1 50 60Z', BARK)
    code += path('M16 94Q18 78 36 78T56 94Z', BLUE) + ''.join(box(64 + 13 * i, 48, 8, 12, 2, c) for i, c in enumerate((INK, RED, INK, INK)))
    code += ''.join(box(64 + 13 * i, 70, 8, 12, 2, c) for i, c in enumerate((INK, INK, GREEN, INK)))
    thing_of('FriendCode', code, '#a88f6a')
    friend = person(48, 72, 1.2, ORANGE)
    save('RequestIn', 128, solid(friend, '#5a3a52', 6, 128) + badge('Plus', GREEN))
    save('RequestOut', 128, solid(friend, '#5a3a52', 6, 128) + badge('Arrow', BLUE))
    save('StarOff', 128, polygon(star(64, 72, 52, 25), '#a99bb8', 12) + polygon(star(64, 66, 52, 25), '#d8cbe0', 12)
         + polygon(star(64, 67, 35, 17), '#c9b8d8', 6))
    globe = circle(64, 64, 54, BLUE)
    globe += path('M26 40Q36 18 62 20Q76 30 62 42Q50 44 50 56Q36 62 26 40ZM60 66Q84 58 96 76Q92 100 72 106Q56 98 60 66ZM88 30Q106 36 112 56Q98 58 88 '
                  '46Z', GREEN)
    thing_of('Globe', globe + stroke('M22 44Q30 24 46 18', '#cfe9ff', 6), '#0f5e8c')
    ring = circle(64, 106, 13, '#b86a00') + path('M18 92Q32 78 32 54Q34 20 64 20T96 54Q96 78 110 92Z', GOLD, GOLD, 8, 'stroke-linejoin="round"')
    ring += path('M46 56Q48 36 62 33', stroke='#ffe9a8', width=8) + circle(64, 16, 9, GOLD)
    thing_of('Bell', ring, '#b86a00')
    chip = ''.join(box(a, b, w, h, 3, STEEL) for i in (36, 58, 80) for a, b, w, h in ((i, 8, 12, 112), (8, i, 112, 12)))
    chip += box(22, 22, 84, 84, 12, '#3f9a6c') + box(42, 42, 44, 44, 7, '#d6f5e2') + polygon('70,44 52,68 62,68 58,84 78,60 67,60', GOLD, 3)
    thing_of('Chip', chip, '#1c4f38')
    save('CoasterCam', 128, thing('RideCoaster', -6, -10, 128) + thing('Camera', 58, 62, 68))
    def leaflet(x, y, turn, color):
        page = box(-26, -36, 52, 72, 6, '#fff') + box(-26, -36, 52, 30, 6, color) + polygon(star(0, -21, 10, 5), '#fff', 3)
        return place(box(-26, -31, 52, 72, 6, '#8d7d9e') + page + ''.join(box(-17, at, w, 6, 3, '#c9bcd8') for at, w in ((2, 34), (12, 34), (22, 20))), x, y, 1, turn)
    save('Flyers', 128, leaflet(36, 62, -20, BLUE) + leaflet(92, 62, 20, GREEN) + leaflet(64, 66, -2, RED))
    for campaign, (color, count) in {'Free': (GREEN, 1), 'Paid': (BLUE, 2), 'Premium': (PLUM, 3)}.items():
        save('Campaign' + campaign, 192,
             circle(64, 68, 58, DARK[color]) + circle(64, 62, 58, '#fff') + circle(64, 62, 51, color) + rays(64, 62, 50, '#fff', 12, 0.2)
             + thing('Marketing', 20, 14, 84)
             + ''.join(thing('CorpChallengeStar', 64 - 17 * count + 34 * i, 84, 36) for i in range(count)), unit=128)


# ---- News, large
def draw_news():
    gift = thing('Offerwall', 120, 190, 290)
    pops = card(118, 190, 150, COMMON, turn=-20) + card(256, 140, 160, EPIC, turn=2) + card(396, 190, 150, RARE, turn=20)
    save('NewsStarter', 512, rays(256, 250, 256, GOLD, 14, 0.5) + pops + gift
         + ''.join(polygon(star(x, y, r, r / 2), GOLD, 6) for x, y, r in ((50, 330, 24), (464, 340, 28), (60, 90, 18), (452, 70, 20))))
    track = posts((34, 196), (222, 196)) + rail('M14 196H112C206 196 208 42 128 42S50 196 144 196H242') + car(44, 190, 0, BLUE)
    track += car(196, 132, -84, GOLD) + car(128, 54, 180, GREEN)
    save('NewsChallenge', 512, place(track, -2, 66, 1.38) + thing('Achievements', 338, 180, 172))
    save('NewsRoyal', 512, rays(256, 250, 256, GOLD, 14, 0.5) + thing('LevelStar', 56, 96, 400)
         + solid(place(crown(0, 0, 2.1), 256, 120), '#a85f00', 12, 512))


def draw_corner():
    """What is missing at a round corner: laid over a picture it rounds that."""
    save('Corner', 64, path('M0 0H64A64 64 0 0 0 0 64Z', '#fafafa'))  # as white as the faces of panels are


# ---- Help
def page(name, body, sky=((0, '#2e9be6'), (1, '#d6f3fb')), ground='#7fcf7a'):
    save(name, 640, '<rect width="640" height="360" fill="url(#sky)"/>' + cloud(80, 64, 26) + cloud(560, 56, 30, 0.8)
         + path('M0 280Q320 230 640 280V360H0Z', ground) + body, gradient('sky', *sky), height=360)


def draw_help_about_playing():
    """The corporations' challenge, and the mini-games."""
    arrow = lambda x: place(stroke('M0 0H54M32 -22L54 0L32 22', '#fff', 17), x, 180)
    page('CorpChallengeHelpPanelInfo_2', thing('Missions', 36, 100, 150) + arrow(206) + thing('CorpChallengeStar', 276, 118, 124) + arrow(412)
         + thing('RideCarousel', 470, 84, 168))

    def way(things):  # a bar that is half full, with what waits on it
        bar = box(60, 226, 520, 36, 18, '#fff') + box(66, 232, 290, 24, 12, GOLD)
        return bar + ''.join(thing(name, x - size / 2, 244 - size / 2 - lift, size) for name, x, size, lift in things)
    page('CorpChallengeHelpPanelInfo_3', way([('CorpChallengeStar', 60, 84, 0)] + [('Offerwall', x, size, 80) for x, size in ((210, 100), (350, 120), (510, 146))]))
    night = ((0, '#2b2360'), (1, '#8a63c8')), '#4f8f6a'
    page('MiniGamesHelpPanelInfo_2', way([('StarOn', x, 74, 0) for x in (190, 320, 450)] + [('Coin', 190, 84, 90), ('CoinPile', 320, 110, 96), ('Ticket', 450, 110, 96)]), *night)
    page('MiniGamesHelpPanelInfo_3', rays(320, 190, 480, GOLD, 14, 0.4) + thing('Teddy', 150, 70, 230) + thing('Achievements', 350, 110, 180), *night)


def draw_help():
    up = place(thing('Upgradable', 0, 0, 128), 470, 40, 0.62)
    page('ParkExperts_1', thing('RideCarousel', 330, 60, 260) + thing('ExpertRide', 60, 40, 250) + up
         + ''.join(sparkle(x, y, r) for x, y, r in ((360, 90, 18), (590, 130, 22), (330, 220, 14))))
    bed = path('M0 150V0Q0 -12 12 -12T24 0V78H300Q316 78 316 94V150H294V132H22V150Z', WOOD) + box(26, 26, 96, 56, 24, '#fff')
    bed += path('M104 82Q108 30 180 30H270Q298 30 298 58V110H88Z', BLUE)
    bed += ''.join(polygon(star(x, y, 12, 6), '#fff', 4) for x, y in ((150, 74), (204, 60), (256, 84), (176, 100)))
    sleeper = circle(76, 22, 36, SKINS[0]) + path('M36 14Q40 -30 92 -26L136 -58L112 -6L114 14Q76 -4 36 14Z', PLUM) + circle(138, -60, 10, '#fff')
    sleeper += stroke('M56 26q8 7 16 0M84 26q8 7 16 0', '#33261d', 5) + stroke('M70 42q8 6 16 0', '#a0402f', 5)
    page('ParkExperts_2', place(bed + sleeper, 120, 170) + thing('Rest', 350, 22, 116) + thing('Ticket', 482, 196, 124, 6)
         + thing('Clock', 20, 180, 84), ((0, '#2b2360'), (1, '#8a63c8')), '#4f8f6a')
    fan = ''.join(place(card(0, 0, 112, RARE, thing('ExpertRide', -36, -50, 72)), 130 + i * 62, 186 - abs(i - 1.5) * -10, 1, -12 + i * 8)
                  for i in range(4))
    page('ParkExperts_3', fan + place(stroke('M0 0H54M32 -22L54 0L32 22', '#fff', 17), 384, 180) + thing('ExpertRide', 448, 132, 176)
         + thing('LevelStar', 552, 262, 80))


if __name__ == '__main__':
    draw({'BuildMenu': (draw_tabs, link_tabs), 'UI/Pictures': (draw_things, draw_news, draw_corner), 'HelpPanels': (draw_help, draw_help_about_playing)})
