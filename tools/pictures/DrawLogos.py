"""Draws the layers of corporations' logos into assets/CorpLogo: a shape, a pattern upon it, and a sign on top. Any three fit together.

Run it from the project's root after a change: python3 tools/pictures/DrawLogos.py. See DrawPictures.py for what it needs. Its names stand in
tools/tables/corporations.py.
"""
import math

import DrawSeasons
from DrawGames import duck
from DrawIcons import box, gear, polygon, star, stroke, turned
from DrawPictures import circle, line, path
from DrawShop import crown
from Things import GOLD, INK, PINK, RED, STEEL, draw, fortune_wheel, place, save

SIZE, MIDDLE = 192, 96


def ring(corners, radius, first=0.0):
    return ' '.join(f'{MIDDLE + radius * math.sin(first + 2 * math.pi * i / corners):.1f},{MIDDLE - radius * math.cos(first + 2 * math.pi * i / corners):.1f}'
                    for i in range(corners))


# ---- Shapes: dark and main colour, and how to draw it in a colour, swollen by so much. A circle of 62 fits into each
def outline(points):
    return lambda color, width: path(points, color, color, width, 'stroke-linejoin="round"')


SHAPES = {
    'default': ('#1f6fb5', '#62bdf5', lambda color, width: circle(MIDDLE, MIDDLE, 72 + width / 2, color)),
    'Shield': ('#9c2a24', '#ee4f3e', outline('M30 30Q96 14 162 30V92Q158 148 96 172Q34 148 30 92Z')),
    'Square': ('#2f7a3c', '#6cc24a', lambda color, width: box(28 - width / 2, 28 - width / 2, 136 + width, 136 + width, 24 + width / 2, color)),
    'Diamond': ('#5b2f78', '#9a5fb5', outline('M96 14L178 96L96 178L14 96Z')),
    'Hexagon': ('#a8640a', '#f5a62e', lambda color, width: polygon(ring(6, 78), color, width)),
    'Flower': ('#b84a70', '#ffa3bc', lambda color,
               width: ''.join(circle(MIDDLE + 50 * math.cos(math.pi * i / 4), MIDDLE + 50 * math.sin(math.pi * i / 4), 27 + width / 2, color)
                              for i in range(8))
               + circle(MIDDLE, MIDDLE, 60, color)),
    'Ticket': ('#b8860b', '#ffcb3d', outline('M18 40H174V76A20 20 0 0 0 174 116V152H18V116A20 20 0 0 0 18 76Z')),
    'Drop': ('#0f5c54', '#22ae9f', outline('M96 14C118 46 162 74 162 112A66 62 0 0 1 30 112C30 74 74 46 96 14Z')),
    'Cloud': ('#6f8aa0', '#bfe3f5', lambda color,
              width: ''.join(circle(x, y, r + width / 2, color) for x, y, r in ((50, 108, 36), (94, 72, 50), (142, 104, 38), (98, 122, 46)))),
    'Gear': ('#4a5266', '#a9b8c8', lambda color, width: gear(MIDDLE, MIDDLE, 80 + width / 2, color)),
    'House': ('#8f3f28', '#ff8364', outline('M96 18L176 82H158V170H34V82H16Z')),
    'Heart': ('#8f1f40', '#ee4f72', outline('M96 174C16 118 10 74 28 46C48 18 82 28 96 54C110 28 144 18 164 46C182 74 176 118 96 174Z')),
}


def shape(dark, main, drawn):
    rim = drawn('#fff', 12)
    return place(drawn(dark, 12), 0, 7) + rim + drawn(main, 0)


# ---- Patterns: white, and half clear, within the circle that all shapes have room for
def beams(count, radius=70):
    return ''.join(f'<polygon points="{MIDDLE},{MIDDLE} {MIDDLE + radius * math.cos(a):.1f},{MIDDLE + radius * math.sin(a):.1f} '
                   f'{MIDDLE + radius * math.cos(a + math.pi / count):.1f},{MIDDLE + radius * math.sin(a + math.pi / count):.1f}" fill="#fff"/>'
                   for a in (2 * math.pi * i / count for i in range(count)))


PATTERNS = {
    'default': circle(MIDDLE, MIDDLE, 62, '#fff'), 'Rays': beams(12), 'Halves': box(MIDDLE, 30, 70, 132, 0, '#fff'),
    'Quarters': box(30, 30, 66, 66, 0, '#fff') + box(96, 96, 66, 66, 0, '#fff'),
    'Checks': ''.join(box(34 + 21 * i, 34 + 21 * j, 21, 21, 0, '#fff') for i in range(6) for j in range(6) if (i + j) % 2),
    'Cross': box(80, 30, 32, 132, 0, '#fff') + box(30, 80, 132, 32, 0, '#fff'),
    'Dots': ''.join(circle(36 + 20 * i + j % 2 * 10, 36 + 18 * j, 6, '#fff') for i in range(7) for j in range(8)),
    'Stripes': turned(45, MIDDLE, MIDDLE, ''.join(box(34 + 26 * i, 20, 13, 152, 0, '#fff') for i in range(5))),
    'Ring': circle(MIDDLE, MIDDLE, 50, 'none', 'stroke="#fff" stroke-width="15"'),
    'Waves': ''.join(path(f'M20 {y}q15 -14 30 0t30 0t30 0t30 0t30 0', stroke='#fff', width=9) for y in range(46, 160, 22)),
    'Arrow': ''.join(path(f'M34 {y}L96 {y - 42}L158 {y}', stroke='#fff', width=15) for y in (88, 122, 156, 190)),
    'Track': path('M20 132C52 132 52 56 80 56S106 124 126 124S150 88 176 88', stroke='#fff', width=11)
    + ''.join(line(x, y, x, 170, '#fff', 6) for x, y in ((50, 104), (80, 62), (110, 112), (140, 116))),
}


# ---- Signs: with a white rim, so that they stand out from any colour
def swan():
    return (path('M22 78Q18 108 64 110Q112 108 114 62Q100 76 84 70Q66 62 54 72Q40 66 44 50Q50 34 42 24Q30 10 18 24L4 34L20 38Q32 38 26 54Q20 66 22 '
                 '78Z', '#eef2fb', '#eef2fb', 4) + path('M60 84Q84 92 102 78', stroke='#a9b9d6', width=6) + path('M20 25L2 35L20 38Z', '#f5a62e')
                 + circle(28, 25, 4, INK))


def burger():
    return (path('M10 52Q12 12 64 12T118 52Z', '#f2a13c') + box(6, 54, 116, 13, 6, '#7fcf4f') + box(10, 66, 108, 18, 8, '#7a4023')
            + path('M10 86H118Q116 112 92 112H36Q12 112 10 86Z', '#f2a13c')
            + ''.join(circle(x, y, 4, '#fff3dc') for x, y in ((42, 34), (64, 26), (86, 36))))


SIGNS = {
    'default': polygon(star(64, 68, 52, 25), GOLD, 10) + polygon(star(64, 68, 32, 15), '#ffe08a', 5), 'Burger': burger(),
    'Crown': crown(64, 70, 0.98), 'Rocket': DrawSeasons.rocket(), 'Swan': swan(),
    'Duck': place(duck(GOLD, '#f5a62e'), 0, 0, 0.5), 'Wheel': fortune_wheel(64, 64, 46),
    'Anchor': circle(64, 20, 12, 'none', 'stroke="#2f6fc0" stroke-width="10"')
    + stroke('M64 34V110M38 50H90M16 78Q22 110 64 112Q106 110 112 78', '#2f6fc0', 13) + polygon('4,88 16,66 30,86', '#2f6fc0', 6)
    + polygon('124,88 112,66 98,86', '#2f6fc0', 6),
    'Balloon': path('M64 84q10 14 0 24t0 18', stroke=STEEL, width=5) + f'<ellipse cx="64" cy="44" rx="38" ry="42" fill="{RED}"/>'
    + polygon('54,92 74,92 64,80', RED, 4) + '<ellipse cx="48" cy="28" rx="8" ry="13" fill="#fff" opacity="0.6" transform="rotate(24 48 28)"/>',
    'Ghost': path('M16 114V56Q18 8 64 8T112 56V114L96 100L80 114L64 100L48 114L32 100Z', '#eef0fa', '#eef0fa', 6, 'stroke-linejoin="round"')
    + circle(48, 52, 8, INK) + circle(80, 52, 8, INK) + f'<ellipse cx="64" cy="74" rx="9" ry="11" fill="{INK}"/>',
    'IceCream': path('M34 62L64 122L94 62Z', '#e8a95c', '#e8a95c', 6, 'stroke-linejoin="round"')
    + path('M48 70L76 98M80 70L54 98', stroke='#c98544', width=4) + circle(42, 50, 22, PINK) + circle(86, 50, 22, '#fff3dc')
    + circle(64, 30, 23, '#8fe0d0') + circle(64, 7, 7, RED),
    'Moon': path('M84 10A56 56 0 1 0 116 94A46 46 0 0 1 84 10Z', '#ffd873') + circle(50, 62, 5, INK) + path('M46 80q12 8 22 -2', stroke=INK, width=5),
}
RIM = ('<filter id="rim" filterUnits="userSpaceOnUse" x="0" y="0" width="192" height="192"><feMorphology in="SourceAlpha" operator="dilate" '
       'radius="3.5"/><feGaussianBlur stdDeviation="1.1"/>'
       '<feComponentTransfer result="fat"><feFuncA type="linear" slope="5" intercept="-1.2"/></feComponentTransfer><feFlood '
       'flood-color="#fff"/><feComposite in2="fat" operator="in" result="white"/>'
       '<feFlood flood-color="#2b1b4d" flood-opacity="0.45"/><feComposite in2="fat" operator="in"/><feOffset dy="5" '
       'result="low"/><feMerge><feMergeNode in="low"/><feMergeNode in="white"/>'
       '<feMergeNode in="SourceGraphic"/></feMerge></filter>')


def draw_shapes():
    for name, (dark, main, drawn) in SHAPES.items():
        save(name, SIZE, shape(dark, main, drawn))


def draw_patterns():
    for name, body in PATTERNS.items():
        save(name, SIZE, f'<g clip-path="url(#in)" opacity="0.4">{body}</g>',
             f'<clipPath id="in"><circle cx="{MIDDLE}" cy="{MIDDLE}" r="62"/></clipPath>')


def draw_signs():
    for name, body in SIGNS.items():
        save(name, SIZE, f'<g filter="url(#rim)">{place(body, 46, 44, 0.78)}</g>', RIM)


if __name__ == '__main__':
    draw({'CorpLogo/Background': (draw_shapes,), 'CorpLogo/Pattern': (draw_patterns,), 'CorpLogo/Topper': (draw_signs,)})
