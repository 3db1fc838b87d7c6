"""Draws packs of cards, all that the shop sells, its tabs, and the grounds of its offers.

Run it from the project's root after a change: python3 tools/pictures/DrawShop.py. See DrawPictures.py for what it needs. Packs are named as in
the table CardPackData, the shop's things as in tools/tables/offers.py.
"""

import DrawSeasons
from DrawIcons import POUCHES, box, person, polygon, star, stroke, turned
from DrawPictures import circle, gradient, path
from DrawSeasons import SEASONS, sign
from DrawTasks import COMMON, EPIC, RARE
from Things import (BARK, BLUE, CREAM, GOLD, GREEN, INK, ORANGE, PINK, PLUM, RED, SLATE, STEEL, TEAL, WOOD, badge, card, coin, draw, heart, inside,
                    place, rays, save, solid, thing)


def pouch(colors, emblem, size=112.0, x=128, y=128, scale=1.0, turn=0.0):
    """Of foil, as the one that is torn open. The emblem is 128 wide."""
    dark, main, light = colors
    top, bottom = (' '.join(f'{start + step * i / 20:.1f},{edge + (depth if i % 2 else 0)}' for i in range(21)) for start, step, edge,
                   depth in ((42, 172, 8, 8), (214, -172, 246, -8)))
    outline = f'{top} 218,128 {bottom} 38,128'
    foil = f'<defs><clipPath id="pouch"><polygon points="{outline}"/></clipPath>{gradient("foil", (0, dark), (0.16, main), (0.84, main), (1, dark), across=True)}</defs>'
    foil += f'<polygon points="{outline}" fill="url(#foil)"/><g clip-path="url(#pouch)">' + rays(128, 131, 220, light, 14, 0.32)
    foil += path('M86 0L50 256H74L110 0ZM124 0L88 256H96L132 0Z', '#fff', more='opacity="0.22"')
    foil += ''.join(stroke(f'M{x} {y}v12', dark, 3) for x in range(46, 214, 9) for y in (22, 220)) + '</g>'
    disc = circle(128, 137, 68, dark) + circle(128, 131, 68, '#fff') + circle(128, 131, 59, light)
    disc += inside(128, 128, emblem, 128 - size / 2, 131 - size / 2, size)
    return place(place(inside(256, 256, solid(foil, dark, 7) + disc, 0, 0, 256), -128, -128), x, y, scale, turn)


def emblem(name, size=104):
    return thing(name, 64 - size / 2, 62 - size / 2, size)


def sale():
    """Cheaper than else."""
    return place(circle(0, 5, 40, '#8f2440') + polygon(star(0, 0, 46, 37, 12), '#fff', 6) + polygon(star(0, 0, 40, 32, 12), RED, 4)
                 + stroke('M14 -18L-14 18', '#fff', 8) + circle(-14, -12, 7, 'none', 'stroke="#fff" stroke-width="7"')
                 + circle(14, 12, 7, 'none', 'stroke="#fff" stroke-width="7"'), 206, 204)


def numbered(digit):
    """One of a row."""
    text = (f'<text x="0" y="21" font-family="Noto Sans" font-weight="900" font-size="58" text-anchor="middle" fill="#8a4a00">{digit}</text>')
    return place(circle(0, 6, 44, '#b86a00') + circle(0, 0, 44, '#fff') + circle(0, 0, 37, GOLD) + text, 200, 202)


def stars(count):
    return ''.join(polygon(star(x, y, r, r / 2), GOLD, 6) for x, y,
                   r in {1: [(64, 66, 40)], 2: [(42, 72, 29), (86, 54, 29)], 3: [(64, 36, 25), (36, 82, 25), (92, 82, 25)]}[count])


def crown(x=64, y=64, scale=1.0):
    return place(path('M-46 30L-52 -24L-24 -2L0 -38L24 -2L52 -24L46 30Z', GOLD, GOLD, 8, 'stroke-linejoin="round"')
                 + box(-48, 22, 96, 16, 6, '#e8970f')
                 + ''.join(circle(px, py, 8, c) for px, py, c in ((-52, -26, RED), (0, -40, RED), (52, -26, RED)))
                 + circle(0, 8, 9, PLUM), x, y, scale)


def envelope(x=64, y=64, scale=1.0):
    return place(box(-50, -32, 100, 70, 9, '#fff') + stroke('M-44 -26L0 10L44 -26', '#c9b8d8', 7) + circle(0, 10, 13, RED)
                 + polygon(star(0, 10, 7, 3.5), '#fff', 2), x, y, scale)


def paints(*colors):
    def pot(color):
        body = box(-24, -20, 48, 50, 6, '#dfe7f5') + f'<ellipse cy="-20" rx="24" ry="9" fill="{color}"/>'
        body += path('M-24 -18Q-22 8 -13 8T-3 -4T8 4T24 -18Z', color)
        return body + stroke('M-23 -20Q0 -56 23 -20', STEEL, 4)
    return ''.join(place(pot(color), x, y, 0.82) for color, (x, y) in zip(colors, ((36, 88), (92, 88), (64, 46))))


def packs():
    """Their pouch has the colours of the one that they come in."""
    folder, coaster, gift, paint, royal, expert = (POUCHES[name][:3] for name in ('Folder', 'Coaster', 'Gift', 'Paint', 'Royal', 'Expert'))
    fan = ''.join(card(x, y, 46, c, turn=t) for x, y, c, t in ((32, 66, COMMON, -20), (64, 58, EPIC, 0), (96, 66, RARE, 20)))
    found = {
        'CardPack_Welcome': pouch(gift, emblem('ParkEntrance', 116)), 'CardPack_Levelup': pouch(folder, emblem('LevelStar', 112)),
        'CardPack_Levelup_Rare': pouch(royal, emblem('CardRare', 100)),
        'CardPack_Levelup_Epic': pouch(royal, emblem('CardEpic', 100)), 'CardPack_02': pouch(coaster, emblem('RideCoaster', 112)),
        'CardPack_03': pouch(royal, fan), 'CardPack_Coasters': pouch(coaster, emblem('PartLoop', 112)),
        'CardPack_Coasters_50Off': pouch(coaster, emblem('PartLoop', 112)),
        'Pack_Shop_Levelup': pouch(folder, place(fan, 0, 0) + polygon(star(64, 108, 15, 7), GOLD, 5)),
        'Pack_Reward_Small': pouch(gift, stars(1), 96), 'Pack_Reward_Medium': pouch(gift, stars(2), 104),
        'Pack_Reward_Large': pouch(gift, stars(3), 104), 'Pack_Reward_CoasterSpecial': pouch(coaster, emblem('PartCorkscrew', 112)),
        'Pack_DailyFree': pouch(gift, solid(envelope(), '#8d7d9e', 5, 128)),
        'Pack_DailyFreeAd': pouch(gift, solid(envelope(46, 46, .8) + envelope(74, 80, .8), '#8d7d9e', 5, 128)),
        'Pack_VIPFree': pouch(royal, solid(crown(), '#a85f00', 5, 128)),
        'Pack_VIP_Collector': pouch(royal, emblem('CoinPile', 100) + solid(crown(96, 96, .42), '#a85f00', 4, 128)),
        'Pack_Friend': pouch(gift, emblem('Social', 100)),
        'Pack_Friend_Christmas': pouch(('#1c4f8f', '#4f9fe8', '#d9f0fb'), DrawSeasons.flake(64, 64, 46, '#2f86d8')),
        'Pack_Seasonal_Reward': pouch(gift, sign('Summer', 14, 10, 100)),
        'Pack_Special_Rides_Mini': pouch(folder, emblem('RideCups', 112)), 'Pack_Colors': pouch(paint, emblem('Customisation', 100)),
        'Pack_Colors_50Off': pouch(paint, emblem('Customisation', 100)),
        'Pack_Colors_Quarter': pouch(paint, solid(paints(RED, BLUE, GREEN), '#5c6c92', 4, 128)),
        'Pack_3_Colors': pouch(paint, solid(paints(GOLD, PINK, TEAL), '#5c6c92', 4, 128)), 'Pack_Tutorial_Color': pouch(paint, emblem('Paint', 96)),
        'Pack_Expert_Ad': pouch(expert, thing('ExpertRide', 18, 2, 92)), 'Pack_Tutorial_01': pouch(folder, emblem('RideCarousel', 112)),
        'Pack_Tutorial_03': pouch(folder, emblem('DecoTree', 112)), 'Pack_Tutorial_07': pouch(coaster, emblem('PartHills', 112)),
        'Pack_Tutorial_09': pouch(folder, emblem('Hygiene', 96)), 'Pack_Tutorial_Maintenance': pouch(folder, emblem('Service', 96)),
        'Pack_Theme_Western': pouch(SEASONS['Western'][1:], sign('Western', 8, 6, 112)),
        'Pack_Theme_SciFi': pouch(SEASONS['SciFi'][1:], sign('SciFi', 8, 6, 112)),
        'Pack_Theme_Classic': pouch(('#8f2440', '#e0566e', '#fff3dc'), emblem('RideWheel', 112)),
        'Pack_Theme_Adventure': pouch(SEASONS['Adventure'][1:], sign('Adventure', 10, 6, 108)),
        'Pack_Theme_Foliage': pouch(('#2c7a2a', '#5fc04f', '#e3f7d0'), emblem('Decoration', 100)),
    }
    found |= {f'CardPack_Progression_{digit:02}': pouch(folder, emblem('Build', 92)) + numbered(digit) for digit in range(1, 10)}
    for season in SEASONS:
        if season != 'None':
            found[f'Pack_{season}_Small'] = pouch(SEASONS[season][1:], sign(season, 10, 8, 108))
            found[f'Pack_{season}_Large'] = pouch(SEASONS[season][1:], sign(season, 10, 8, 108), x=96, y=136, scale=0.88,
                                                  turn=-9) + pouch(SEASONS[season][1:], sign(season, 10, 8, 108), x=160, y=130, scale=0.94, turn=8)
    found['Pack_Season_Finale'] = pouch(royal, emblem('Firework', 104))
    return found


def draw_packs():
    for name, body in packs().items():
        save(name, 256, body)


# ---- What the shop sells. Dearer things are larger, so that the eye compares them before the mind
def heap(*places):
    return ''.join(coin(x, y, r) for x, y, r in places)


def ticket(x, y, scale=1.0, turn=0.0, color='#d45fe6', dark='#8e2f9e'):
    shape = 'M-60 -34h120v22a12 12 0 0 0 0 24v22h-120v-22a12 12 0 0 0 0 -24z'
    return place(path(shape, dark, dark, 8, 'transform="translate(0 6)"') + path(shape, color, color, 8)
                 + box(-38, -24, 76, 48, 6, 'none', 'stroke="#fff" stroke-width="5" stroke-dasharray="9 6"'), x, y, scale, turn)


def season_pass(season):
    """A card on a ribbon."""
    _, dark, main, light = SEASONS[season]
    ribbon = stroke('M84 10Q128 70 128 92Q128 70 172 10', dark, 15)
    body = box(58, 82, 140, 164, 20, '#fff') + box(70, 94, 116, 140, 12, main)
    body += f'<svg x="70" y="94" width="116" height="140" viewBox="70 94 116 140">{rays(128, 160, 130, light, 12, 0.35)}</svg>'
    body += box(108, 74, 40, 17, 8, GOLD)
    return solid(ribbon + body, '#3c2a5a') + sign(season, 74, 104, 108) + ''.join(polygon(star(x, 224, 8, 4), GOLD, 3) for x in (100, 128, 156))


def goods():
    pocket = path('M50 116H206V176Q206 230 128 240Q50 230 50 176Z', '#4a8fe0')
    pocket += path('M64 132H192V174Q192 216 128 224Q64 216 64 174Z', 'none', '#ffdc7a', 5, 'stroke-dasharray="11 8"')
    pocket += box(44, 104, 168, 22, 8, '#2f6fc0')
    bucket = path('M52 106H204L186 236H70Z', STEEL, STEEL, 8, 'stroke-linejoin="round"') + box(44, 96, 168, 20, 10, '#c9d6ec')
    bucket += path('M78 130L88 222H104L96 130Z', '#dfe7f5') + stroke('M56 118Q128 238 200 118', '#7d8fb3', 7)
    truck = path('M8 92H160V206H8Z', GREEN, GREEN, 8, 'stroke-linejoin="round"')
    truck += path('M168 122H210L240 160V206H168Z', RED, RED, 8, 'stroke-linejoin="round"') + path('M182 134H206L224 160H182Z', '#cfe9ff')
    truck += box(0, 196, 248, 18, 7, INK) + ''.join(circle(x, 214, 24, INK) + circle(x, 214, 11, '#dfe7f5') for x in (50, 114, 204))
    truck += polygon(star(84, 150, 32, 15), '#fff', 7)
    roll = ''.join(ticket(x, y, 0.62, t) for x, y, t in ((196, 214, 18), (134, 202, 6))) + circle(88, 118, 74, '#8e2f9e')
    roll += circle(88, 110, 74, '#d45fe6') + ''.join(circle(88, 110, r, 'none', 'stroke="#b848ca" stroke-width="5"') for r in (60, 46))
    roll += circle(88, 110, 30, '#fff') + circle(88, 110, 17, '#8e2f9e')
    tickets_box = ''.join(ticket(x, y, 0.72, t) for x, y, t in ((82, 84, -74), (128, 70, -92), (176, 86, -106), (104, 104, -84), (152, 100, -98)))
    chest = path('M28 122H228L214 238H42Z', WOOD, WOOD, 8, 'stroke-linejoin="round"') + box(20, 108, 216, 28, 9, '#edb878')
    chest += polygon(star(128, 186, 28, 13), GOLD, 6)
    booth = box(44, 92, 168, 150, 8, CREAM) + box(70, 108, 116, 62, 8, '#6b3fa0') + box(34, 168, 188, 18, 8, PLUM)
    booth += ''.join(path(f'M{30 + 28 * i} 34h28v52a14 13 0 0 1 -28 0z', PLUM if i % 2 == 0 else '#fff') for i in range(7))
    booth += box(24, 26, 208, 18, 8, '#7d44b0')
    seller = f'<svg x="70" y="108" width="116" height="62" viewBox="70 108 116 62">{person(128, 150, 1.15, RED)}</svg>'
    bouquet = path('M74 130H182L142 246H114Z', '#fff3dc') + path('M86 134L116 242M170 134L140 242', stroke='#e0c9a0', width=5)
    bouquet += box(98, 186, 60, 16, 7, PINK)
    wave = path('M8 226V160Q30 60 128 44Q214 36 232 104Q204 76 170 92Q140 110 160 150Q184 196 248 190V226Q248 240 234 240H22Q8 240 8 226Z', BLUE)
    wave += path('M8 226V190Q70 214 128 204T248 200V226Q248 240 234 240H22Q8 240 8 226Z', '#8fd8ff')
    wave += ''.join(circle(x, y, r, '#fff') for x, y, r in ((206, 66, 17), (228, 92, 14), (180, 52, 14), (152, 46, 10)))
    splash = f'<ellipse cx="128" cy="212" rx="112" ry="34" fill="{BLUE}"/><ellipse cx="128" cy="204" rx="94" ry="23" fill="#8fd8ff"/>'
    splash += ''.join(path(f'M{x - 13} 206Q{x - 10} {(top + 206) / 2} {tip} {top}Q{x + 14} {(top + 206) / 2} {x + 15} 206Z', BLUE)
                      + circle(tip, top - 4, r, BLUE) for x, tip, top,
                      r in ((40, 14, 126, 10), (76, 58, 78, 12), (180, 198, 78, 12), (216, 242, 126, 10)))
    splash += ''.join(circle(x, y, r, '#8fd8ff') for x, y, r in ((30, 84, 9), (84, 40, 8), (172, 40, 8), (226, 84, 9)))
    purse = path('M44 116Q24 234 128 234T212 116Q128 88 44 116Z', BLUE) + path('M48 116Q128 84 208 116Q172 70 128 70T48 116Z', '#0f5e8c')
    purse += circle(128, 88, 15, GOLD)
    safe = box(24, 50, 208, 176, 18, SLATE) + box(42, 68, 172, 140, 10, STEEL) + circle(128, 138, 44, SLATE)
    safe += ''.join(turned(a, 128, 138, stroke('M128 138V104', '#dfe7f5', 12)) for a in range(0, 360, 60)) + circle(128, 138, 14, GOLD)
    safe += box(44, 222, 34, 20, 5, INK) + box(178, 222, 34, 20, 5, INK)
    phone = box(70, 14, 116, 226, 24, INK) + box(80, 28, 96, 186, 12, '#8fd8ff') + circle(128, 227, 7, '#7d8fb3')
    cards = ''.join(card(x, y, 84, c, turn=t) for x, y, c, t in ((60, 138, COMMON, -20), (128, 118, EPIC, 0), (196, 138, RARE, 20)))
    garden = thing('DecoTree', -20, 0, 190) + thing('Decoration', 146, 56, 96, 6) + thing('DecoFountain', 74, 116, 134)
    power = heap((66, 190, 44), (150, 204, 40), (108, 150, 42)) + ticket(160, 96, 0.98, -18)
    leaf = path('M0 -100L16 -62L42 -74L34 -26L70 -56L78 -36L104 -40L92 -6L106 4L50 44L56 64L6 56V100H-6V56L-56 64L-50 44L-106 4L-92 -6L-104 -40L-78 '
                '-36L-70 -56L-34 -26L-42 -74L-16 -62Z', RED, RED, 6, 'stroke-linejoin="round"')
    burst = ''.join(turned(a, 128, 112, stroke('M128 74V30', c, 9) + circle(128, 20, 8, c)) for a,
                    c in zip(range(0, 360, 30), (RED, '#fff', BLUE) * 4))
    burst += circle(128, 112, 15, GOLD)
    plane = path('M30 108Q20 74 66 76L178 80Q230 86 236 116Q230 138 190 138H70Q36 138 30 108Z', RED)
    plane += path('M96 98L66 48H94L140 98ZM28 96L10 62H32L58 92Z', '#b3283c') + path('M186 92H216Q228 102 230 112H186Z', '#cfe9ff')
    plane += stroke('M240 92V140', STEEL, 8)
    trail = path('M12 176Q70 150 128 176T244 176V232Q186 256 128 232T12 232Z', GOLD)
    trail += ''.join(polygon(star(x, y, 16, 8), '#fff', 4) for x, y in ((62, 200), (128, 208), (194, 204)))
    teddy = lambda color, place_number: solid(path('M48 158L28 250L72 230L92 254L104 170ZM208 158L228 250L184 230L164 254L152 170Z', color),
                                              '#3c2a5a') + thing('Teddy', 28, 6,
                                                                 200) + (solid(crown(128, 42, 0.82), '#a85f00') if place_number == 1 else '')
    found = {
        'Coins_Pocket': heap((94, 92, 34), (150, 84, 36)) + solid(pocket, '#1c4f8f'),
        'Coins_Bucket': heap((86, 76, 36), (170, 78, 36), (128, 58, 40), (106, 96, 34), (152, 98, 34)) + solid(bucket, '#5c6c92'),
        'Coins_Truck': heap((36, 74, 34), (130, 76, 34), (84, 54, 40), (60, 92, 30), (108, 92, 32)) + solid(truck, '#1c1730'),
        'Tickets_Roll': solid(roll, '#5a1c68'), 'Tickets_Box': tickets_box + solid(chest, BARK),
        'Tickets_Booth': solid(booth, '#5a2a86') + seller + ticket(74, 214, 0.6, -8) + ticket(182, 212, 0.6, 10),
        'Offer_Wall': ''.join(thing('Offerwall' if (row + column) % 2 else 'CardPack', 6 + 82 * column, 6 + 82 * row, 80) for row in range(3)
                              for column in range(3)),
        'Hearts_Handful': heart(84, 104, 100, PINK) + heart(170, 110, 100) + heart(126, 168, 124),
        'Hearts_Bouquet': solid(bouquet, '#c9b08a')
        + ''.join(heart(x, y, s, c) for x, y, s,
                  c in ((64, 84, 70, PINK), (192, 84, 70, RED), (98, 50, 70, RED), (160, 50, 70, PINK), (128, 96, 84, RED), (88, 118, 56, RED),
                        (168, 118, 56, PINK))),
        'Fame_Splash': solid(splash, '#0f5e8c') + thing('Fame', 58, 62, 140),
        'Fame_Wave': solid(wave, '#0f5e8c')
        + ''.join(thing('Fame', x, y, s, t) for x, y, s, t in ((14, 96, 96, -10), (150, 126, 96, 10), (78, 136, 104, 0))),
        'Cards_New': pouch(POUCHES['Folder'][:3], emblem('LevelStar', 112)),
        'CardPack_Levelup': pouch(POUCHES['Folder'][:3], emblem('LevelStar', 112)), 'Cards_Big': cards,
        'Stamps_Common': ''.join(thing('StampCommon', x, y, 118, t) for x, y, t in ((8, 20, -10), (126, 16, 8), (66, 116, -2))),
        'Stamps_Rare': ''.join(thing('StampRare', x, y, 128, t) for x, y, t in ((4, 20, -10), (120, 26, 8), (62, 114, -2))),
        'Stamps_Epic': ''.join(thing('StampEpic', x, y, 150, t) for x, y, t in ((6, 20, -10), (96, 80, 8))),
        'Expert_Call': solid(phone, '#1c1730')
        + f'<svg x="80" y="28" width="96" height="186" viewBox="80 28 96 186">{thing("ExpertRide", 72, 66, 112)}</svg>'
        + badge('Play', GREEN, 186, 204, 32),
        'Expert_Party': thing('ExpertRestaurant', -12, 20, 142) + thing('ExpertThrill', 126, 20, 142) + thing('ExpertShop', 46, 28, 164),
        'CorpCoins_Purse': thing('CorpCoin', 56, 26, 76) + thing('CorpCoin', 122, 18, 80) + solid(purse, '#0a4468'),
        'CorpCoins_Safe': solid(safe, '#4a5a7c') + thing('CorpCoin', 2, 158, 92) + thing('CorpCoin', 162, 162, 88), 'Bundle_Collector': cards,
        'Bundle_Designer': garden, 'Bundle_Power': power,
        'Bundle_PowerDesigner': thing('DecoTree', -14, -8, 176) + heap((166, 196, 36), (206, 214, 30), (124, 214, 32)) + ticket(174, 120, 0.84, -14),
        'Bundle_CollectorPower': card(78, 100, 104, COMMON, turn=-14) + card(156, 92, 104, EPIC, turn=8) + heap((66, 214, 32), (118, 220, 30))
        + ticket(184, 206, 0.8, -10),
        'Bundle_CollectorDesigner': card(84, 96, 104, RARE, turn=-12) + thing('DecoTree', 96, 10, 168) + thing('Decoration', 30, 142, 104),
        'Bundle_All': card(66, 84, 92, COMMON, turn=-14) + card(190, 84, 92, EPIC, turn=14) + thing('DecoTree', 46, -16, 164)
        + heap((46, 212, 36), (96, 222, 30)) + ticket(180, 206, 0.92, -8),
        'Bundle_CanadaDay': solid(place(leaf, 128, 112), '#8f1c2a') + ticket(74, 214, 0.7, -10) + thing('Firework', 160, 146, 100),
        'Bundle_IndependenceDay': solid(burst, '#5a3a8c') + ticket(76, 206, 0.8, -10) + thing('StandIce', 142, 116, 124),
        'Campaign_Premium': solid(plane, '#6e1a2a') + solid(trail, '#b86a00'),
        'CorpChallenge_Campaign': thing('CorpChallengeStar', 18, 8, 190) + thing('Marketing', 122, 122, 126),
        'Subscription_VIP_599': thing('LevelStar', 10, 18, 236) + solid(crown(128, 66, 1.0), '#a85f00'),
        'Level_VIP': thing('LevelPlate', 16, 22, 224) + solid(crown(128, 33, 0.56), '#a85f00'),
        'Daily_Coins_Small': heap((92, 150, 58), (164, 112, 62)), 'Daily_Coins_Large': thing('CoinPile', 0, -10, 256),
        'Daily_Tickets': ticket(108, 96, 1.25, -14) + ticket(146, 172, 1.25, 8), 'Daily_Hearts': heart(92, 104, 120, PINK) + heart(162, 156, 130),
    }
    for prize, color in enumerate((GOLD, '#b4c2dc', '#d98a4e', RED, BLUE, GREEN, PLUM, ORANGE, TEAL, PINK, STEEL), start=1):
        found[f'VozivudChallenge_{prize:02}'] = teddy(color, prize)
    return found | {f'SeasonPass_{season}': season_pass(season) for season in SEASONS if season != 'None'}


def draw_goods():
    for name, body in goods().items():
        save(name, 256, body)


# ---- Its tabs, and what stands behind things and offers
TABS = {  # sign, dark and light colour of the ground
    'Offers': (None, '#b3283c', '#ff8a7d'), 'CardsPack': (None, '#3c2a86', '#a48bf0'), 'Coasters': ('RideCoaster', '#8f1c33', '#ffa6ae'),
    'Coins': ('CoinPile', '#b8740f', '#ffe08a'),
    'Tickets': (None, '#6e2a80', '#e0a5ec'), 'Hearts': ('Heart', '#a82a4a', '#ffc1cf'), 'Stamps': ('StampRare', '#b35400', '#ffd2a0'),
    'ParkExperts': ('ExpertRide', '#1b2a5c', '#9db8ff'), 'CorpCoins': ('CorpCoin', '#0f5e8c', '#a9dcff'),
    'Fame': ('Fame', '#0d6e7c', '#86e6ee'), 'VIP': (None, '#8a4a00', '#ffd873'), 'Misc': ('Offerwall', '#2c7a2a', '#b5ecae'),
}


def draw_tabs():
    own = {'Offers': thing('Offerwall', 4, 0, 104) + place(sale(), 96 - 206 * .5, 94 - 204 * .5, 0.5),
           'CardsPack': pouch(POUCHES['Folder'][:3], emblem('LevelStar', 112), x=64, y=64, scale=0.49), 'Tickets': thing('Ticket', 0, 0, 128),
           'VIP': solid(crown(), '#a85f00', 6, 128)}
    for tab, (name, dark, light) in TABS.items():
        save('Category_' + tab, 160, own.get(tab) or thing(name, 16 if name == 'ExpertRide' else 4, 0, 96 if name == 'ExpertRide' else 120), unit=128)
        ground = '<rect width="320" height="320" fill="url(#ground)"/>' + rays(160, 150, 260, '#fff', 14, 0.2)
        save('Ground_' + tab, 320, rounded(ground + circle(160, 150, 104, '#fff', 'opacity="0.22"'), 320, 320, 28),
             gradient('ground', (0, light), (1, dark)))
    save('Button', 192, thing('Shop', 0, 0, 120) + thing('Offerwall', 70, 66, 58), unit=128)


def rounded(body, width, height, radius):
    """As all grounds on a screen are."""
    return (f'<clipPath id="round"><rect width="{width}" height="{height}" rx="{radius}"/></clipPath>'
            f'<g clip-path="url(#round)">{body}</g>')


def draw_banners():
    """Nearly white: they take the colour of their offer."""
    card_sign = lambda x, y, t: turned(t, x, y, box(x - 24, y - 32, 48, 64, 8, '#fff') + polygon(star(x, y, 15, 7), '#c4c4c4', 4))
    track = lambda x, y, t: stroke(f'M{x - 60} {y + 20}C{x - 30} {y + 20} {x - 34} {y - 30} {x - 8} {y - 30}S{x + 14} {y + 20} {x + 44} {y + 20}',
                                   '#fff', 11)
    pot = lambda x, y, t: circle(x, y, 26, '#fff') + circle(x + 30, y + 14, 12, '#fff') + circle(x - 24, y + 26, 9, '#fff')
    gift = lambda x, y, t: turned(t, x, y,
                                  box(x - 26, y - 16, 52, 44, 6, '#fff') + box(x - 6, y - 16, 12, 44, 0, '#c4c4c4')
                                  + stroke(f'M{x} {y - 18}Q{x - 30} {y - 44} {x - 20} {y - 18}M{x} {y - 18}Q{x + 30} {y - 44} {x + 20} {y - 18}',
                                           '#fff', 7))
    spark = lambda x, y, t: ''.join(turned(a, x, y, stroke(f'M{x} {y - 14}V{y - 32}', '#fff', 7)) for a in range(0, 360, 45))
    sign_post = lambda x, y, t: polygon(star(x, y, 30, 15), '#fff', 8)
    royal = lambda x, y, t: place(path('M-30 20L-34 -16L-16 -2L0 -26L16 -2L34 -16L30 20Z', '#fff', '#fff', 6, 'stroke-linejoin="round"'), x, y, 1, t)
    leaf = lambda x, y, t: place(path('M-34 20Q-34 -30 34 -30Q34 30 -18 26Z', '#fff'), x, y, 1, t)
    for kind, motif in {'Cards': card_sign, 'Coasters': track, 'Colors': pot, 'Bundle': gift, 'Holiday': spark, 'Level': sign_post, 'VIP': royal,
                        'Theme': leaf}.items():
        for name, width, height in ((f'Banner_{kind}', 960, 320), (f'Banner_{kind}_Square', 480, 480)):
            motifs = ''.join(motif(column * 120 + row % 2 * 60, 40 + row * 104, (-14, 10, 4)[(row + column) % 3]) for row in range(5)
                             for column in range(9))
            ground = f'<rect width="{width}" height="{height}" fill="url(#ground)"/>' + rays(width / 2, height / 2, 700, '#fff', 18, 0.4)
            save(name, width, rounded(ground + f'<g opacity="0.35">{motifs}</g>', width, height, 36),
                 gradient('ground', (0, '#e8e8e8'), (1, '#b4b4b4')), height=height)


if __name__ == '__main__':
    draw({'Packs': (draw_packs,), 'Shop': (draw_goods, draw_tabs, draw_banners)})
