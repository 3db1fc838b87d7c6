"""What larger pictures are put together from: all that DrawIcons.py and DrawPictures.py draw, sharp at any size, and some parts besides."""
import base64
import concurrent.futures
import math
import pathlib

import DrawIcons
import DrawPictures
from DrawIcons import SIGNS, box, edge, polygon, star, stroke, turned
from DrawPictures import DRAWN, circle, path

RED, GOLD, BLUE, GREEN, PLUM, ORANGE, TEAL, PINK = '#f4495d', '#ffc233', '#42a5f5', '#55c46c', '#ab6fe0', '#ff9d3d', '#2fa9a0', '#ff8fb1'
CREAM, INK, WOOD, BARK, STEEL, SLATE = '#fff3dc', '#3b3355', '#c98544', '#8f5a28', '#9fb0cf', '#7d8fb3'
DARK = {RED: '#b3283c', GOLD: '#b86a00', BLUE: '#0f5e8c', GREEN: '#2c7a2a', PLUM: '#5a2a86', ORANGE: '#b35400', TEAL: '#0d6e63', PINK: '#a33a66',
        CREAM: '#c9b08a', WOOD: BARK, STEEL: '#5c6c92', SLATE: '#4a5a7c', '#fff': '#c9bcd8', INK: '#1c1730'}
SKINS = ('#ffd3ad', '#e0a37c', '#8f5a3b')


def collect():
    """Draws without writing, so that the others can hold it."""
    DrawPictures.WRITES = False
    for draw in (DrawPictures.draw_icons, *DrawIcons.FOLDERS['UI/Pictures']):
        draw()
    DrawPictures.WRITES = True


def inside(width, height, content, x, y, size, turn=0.0):
    """A drawing as a part of another. It keeps its own names, and is as sharp as it is large."""
    tall, density = size * height / width, 4
    text = (f'<svg xmlns="http://www.w3.org/2000/svg" width="{width * density}" height="{height * density}" viewBox="0 0 {width} {height}">'
            f'{content}</svg>')
    image = (f'<image x="{x:.1f}" y="{y:.1f}" width="{size:.1f}" height="{tall:.1f}" '
             f'href="data:image/svg+xml;base64,{base64.b64encode(text.encode()).decode()}"/>')
    return turned(turn, round(x + size / 2), round(y + tall / 2), image) if turn else image


def thing(name, x, y, size, turn=0.0):
    """One that has a name, so wide, with its upper left corner there."""
    if name not in DRAWN:
        collect()
    return inside(*DRAWN[name], x, y, size, turn)


def solid(body, color='#3c2a5a', depth=6, size=256, opacity=1.0):
    """With a darker lower edge, which all things have."""
    more = edge(color, opacity, size).replace('dy="6"', f'dy="{depth}"')
    return inside(size, size, f'<defs>{more}</defs><g filter="url(#edge)">{body}</g>', 0, 0, size)


def save(name, size, body, defs='', unit=None, height=None):
    """The body has `unit` steps from side to side."""
    scale = size / (unit or size)
    content = f'<defs>{defs}</defs>' + (f'<g transform="scale({scale:.4f})">{body}</g>' if scale != 1 else body)
    drawings.append((DrawPictures.OUT / f'{name}.png', size, height or size, content))


drawings = []


def draw(folders):
    """All of a script's pictures."""
    for folder, draws in folders.items():
        DrawPictures.OUT = pathlib.Path('assets') / folder
        for one in draws:
            one()
    with concurrent.futures.ThreadPoolExecutor() as pool:
        list(pool.map(lambda drawing: DrawPictures.write(*drawing), drawings))


def place(body, x, y, scale=1.0, turn=0.0):
    return f'<g transform="translate({x:.1f} {y:.1f}) rotate({turn:.1f}) scale({scale:.3f})">{body}</g>'


def badge(sign, color=GREEN, x=96, y=95, r=26):
    """A disc at the corner that says what is to be done with the thing."""
    ground = circle(x, y + 3, r + 5, '#2b1b4d', 'opacity="0.25"') + circle(x, y, r + 5, '#fff') + circle(x, y, r, DARK[color])
    ground += circle(x, y - 2, r - 1, color)
    return ground + place(place(SIGNS[sign], -64, -64), x, y - 2, r / 50)


def badge_with(name, x=96, y=95, r=26):
    ground = circle(x, y + 3, r + 5, '#2b1b4d', 'opacity="0.25"') + circle(x, y, r + 5, '#fff')
    return ground + thing(name, x - r, y - r, 2 * r)


def card(x, y, width, colors, inner='', turn=0.0):
    """Of a rarity's colours; what it shows stands around its middle, a hundred wide."""
    dark, main, light = colors
    body = box(-49, -57, 98, 116, 13, '#c9bcd8') + box(-49, -62, 98, 116, 13, '#fff') + box(-42, -55, 84, 102, 8, main)
    rays = ''.join(f'<polygon points="0,-4 {70 * math.cos(a):.0f},{70 * math.sin(a) - 4:.0f} '
                   f'{70 * math.cos(a + 0.26):.0f},{70 * math.sin(a + 0.26) - 4:.0f}" '
                   f'fill="{light}" opacity="0.35"/>' for a in (math.pi * i / 6 for i in range(12)))
    body += f'<svg x="-42" y="-55" width="84" height="102" viewBox="-42 -55 84 102">{rays}</svg>'
    return place(body + (inner or polygon(star(0, 1, 31, 15), dark, 7) + polygon(star(0, -4, 31, 15), light, 7)), x, y, width / 98, turn)


def on_card(name, size=86):
    return thing(name, -size / 2, -size / 2 - 4, size)


def rays(x, y, radius, color='#fff', count=12, opacity=0.25, first=0.0):
    half = math.pi / count / 2
    return ''.join(f'<polygon points="{x},{y} {x + radius * math.cos(a - half):.1f},{y + radius * math.sin(a - half):.1f} '
                   f'{x + radius * math.cos(a + half):.1f},{y + radius * math.sin(a + half):.1f}" fill="{color}" opacity="{opacity}"/>'
                   for a in (first + 2 * math.pi * i / count for i in range(count)))


def sparkle(x, y, r, color='#fff'):
    return path(f'M{x} {y - r}Q{x + r * .18:.1f} {y - r * .18:.1f} {x + r} {y}Q{x + r * .18:.1f} {y + r * .18:.1f} {x} {y + r}'
                f'Q{x - r * .18:.1f} {y + r * .18:.1f} {x - r} {y}Q{x - r * .18:.1f} {y - r * .18:.1f} {x} {y - r}Z', color)


def fortune_wheel(x, y, r):
    colors = [RED, GOLD, BLUE, GREEN, PLUM, ORANGE, TEAL, PINK]
    fields = ''.join(path(f'M{x} {y}L{x + r * math.cos(a):.1f} {y + r * math.sin(a):.1f}A{r} {r} 0 0 1 {x + r * math.cos(a + math.pi / 4):.1f} '
                          f'{y + r * math.sin(a + math.pi / 4):.1f}Z', colors[i]) for i, a in enumerate(math.pi * i / 4 for i in range(8)))
    return circle(x, y, r * 1.16, GOLD) + fields + circle(x, y, r * .24, '#fff') + polygon(star(x, y, r * .15, r * .07), GOLD, 3)


def joystick():
    """In a box of 128."""
    machine = box(18, 78, 92, 34, 12, PLUM) + stroke('M64 84V44', '#dfe7f5', 12) + circle(64, 34, 25, RED)
    return (machine + f'<ellipse cx="55" cy="25" rx="8" ry="5" fill="#fff" opacity="0.6" transform="rotate(-35 55 25)"/>' + circle(92, 92, 8, GOLD)
            + circle(34, 92, 8, GREEN))


def corp_tower():
    """The house of a corporation, in a box of 128."""
    body = box(34, 30, 60, 84, 6, BLUE) + box(20, 62, 30, 52, 6, '#2f86d8') + box(78, 50, 32, 64, 6, '#2f86d8')
    body += polygon('34,32 94,32 64,10', '#0f5e8c', 6)
    return body + ''.join(box(x, y, 10, 11, 2, '#d6f1ff') for x in (44, 59, 74) for y in (42, 60, 78)) + box(54, 96, 20, 18, 3, GOLD)


def coin(x, y, r):
    ground = circle(x, y + r * .14, r, '#b86a00') + circle(x, y, r, GOLD) + circle(x, y, r * .76, '#ffdc7a')
    return ground + polygon(star(x, y + r * .03, r * .5, r * .25), '#e58a12', r * .12)


def heart(x, y, size, color=RED):
    """So wide, around its middle."""
    shape = 'M64 112C20 78 10 58 14 40C20 14 52 12 64 36C76 12 108 14 114 40C118 58 108 78 64 112Z'
    body = path(shape, '#a81f33' if color == RED else DARK.get(color, '#a33a66'), more='transform="translate(0 6)"') + path(shape, color)
    return place(place(body + '<ellipse cx="38" cy="42" rx="11" ry="8" fill="#fff" opacity="0.6" transform="rotate(-35 38 42)"/>', -64, -64), x, y,
                 size / 104)
