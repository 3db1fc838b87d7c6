"""Draws the pictures of the loading screens, the logo and the currencies into assets/UI/Pictures.

Run it from the project's root after a change: python3 tools/pictures/DrawPictures.py. All Draw*.py do the same, and with ONLY=name
before it they write only the pictures whose path holds that.
"""
import math
import os
import pathlib
import random
import subprocess

OUT = pathlib.Path('assets/UI/Pictures')
WIDTH, HEIGHT = 1280, 720
DRAWN = {}  # every drawing by its name: width, height and content, see Things.py
WRITES = True


def save(name, width, height, body, defs=''):
    DRAWN[name] = width, height, f'<defs>{defs}</defs>{body}'
    if WRITES:
        write(OUT / (name + '.png'), *DRAWN[name])


def write(file, width, height, content):
    if os.environ.get('ONLY', '') not in str(file):
        return
    file.parent.mkdir(parents=True, exist_ok=True)
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">{content}</svg>'
    subprocess.run(['rsvg-convert', '-o', str(file)], input=svg.encode(), check=True)


def gradient(name, *stops, across=False):
    x, y = (1, 0) if across else (0, 1)
    marks = ''.join(f'<stop offset="{at}" stop-color="{color}"/>' for at, color in stops)
    return f'<linearGradient id="{name}" x1="0" y1="0" x2="{x}" y2="{y}">{marks}</linearGradient>'


def circle(x, y, r, fill, more=''):
    return f'<circle cx="{x:.1f}" cy="{y:.1f}" r="{r:.1f}" fill="{fill}" {more}/>'


def line(x1, y1, x2, y2, color, width):
    return (f'<line x1="{x1:.1f}" y1="{y1:.1f}" x2="{x2:.1f}" y2="{y2:.1f}" stroke="{color}" stroke-width="{width}" '
            'stroke-linecap="round"/>')


def path(points, fill='none', stroke='none', width=0, more=''):
    return f'<path d="{points}" fill="{fill}" stroke="{stroke}" stroke-width="{width}" stroke-linecap="round" {more}/>'


def hill(height, swing, phase, fill, length=640):
    points = [f'{x},{HEIGHT - height - swing * math.sin(x / length * 2 * math.pi + phase):.1f}' for x in range(0, WIDTH + 41, 40)]
    return f'<polygon points="0,{HEIGHT} {" ".join(points)} {WIDTH},{HEIGHT}" fill="{fill}"/>'


def cloud(x, y, size, opacity=0.9):
    puffs = [(0, 0, 1), (-1.1, 0.25, 0.7), (1.1, 0.2, 0.75), (0.45, -0.45, 0.75)]
    body = ''.join(circle(x + dx * size, y + dy * size, r * size, '#fff') for dx, dy, r in puffs)
    foot = f'<rect x="{x - 1.8 * size}" y="{y + 0.3 * size}" width="{3.6 * size}" height="{0.65 * size}" rx="{0.32 * size}" fill="#fff"/>'
    return f'<g opacity="{opacity}">{body}{foot}</g>'


def wheel(x, y, radius, rim, cabins, ground):
    """A Ferris wheel on two legs."""
    parts = [line(x, y, x + side * radius * 0.55, ground, rim, radius * 0.07) for side in (-1, 1)]
    spokes = 12
    for i in range(spokes):
        a = 2 * math.pi * i / spokes + 0.13
        parts.append(line(x, y, x + radius * math.cos(a), y + radius * math.sin(a), rim, radius * 0.02))
    for r, width in ((1, 0.05), (0.86, 0.025)):
        parts.append(circle(x, y, radius * r, 'none', f'stroke="{rim}" stroke-width="{radius * width}"'))
    for i in range(spokes):
        a = 2 * math.pi * i / spokes + 0.13
        cx, cy, s = x + radius * math.cos(a), y + radius * math.sin(a), radius * 0.1
        color = cabins[i % len(cabins)]
        parts.append(path(f'M{cx - s} {cy + s * .5}a{s} {s} 0 0 1 {2 * s} 0z', '#fff'))
        parts.append(f'<rect x="{cx - s}" y="{cy + s * .5}" width="{2 * s}" height="{s * 1.1}" rx="{s * .35}" fill="{color}"/>')
    parts.append(circle(x, y, radius * 0.1, cabins[0]) + circle(x, y, radius * 0.05, '#fff'))
    return ''.join(parts)


def coaster(heights, step, left, ground, rail, post):
    """A track through points at even distances, on posts."""
    points = [(left + i * step, ground - h) for i, h in enumerate(heights)]
    d = f'M{points[0][0]} {points[0][1]}'
    for (x1, y1), (x2, y2) in zip(points, points[1:]):
        d += f'C{x1 + step / 2} {y1} {x2 - step / 2} {y2} {x2} {y2}'
    parts = []
    for (x1, y1), (x2, y2) in zip(points, points[1:]):
        for i in range(4):
            t = i / 4
            ease = 3 * t * t - 2 * t ** 3
            x, y = x1 + (x2 - x1) * t, y1 + (y2 - y1) * ease
            parts.append(line(x, y, x, ground + 30, post, 5))
            parts.append(line(x, min(ground, y + 46), x + step / 4, min(ground, y + 46) + 20, post, 3))
    parts.append(path(d, stroke='#fff', width=16) + path(d, stroke=rail, width=9))
    return ''.join(parts)


def tent(x, ground, width, height, colors):
    parts = []
    stripes = 6
    for i in range(stripes):
        a, b = x - width / 2 + width * i / stripes, x - width / 2 + width * (i + 1) / stripes
        parts.append(f'<polygon points="{a},{ground} {b},{ground} {b},{ground - height * .45} {a},{ground - height * .45}" '
                     f'fill="{colors[i % 2]}"/>')
        parts.append(f'<polygon points="{x},{ground - height} {a - 6},{ground - height * .45} {b + 6},{ground - height * .45}" '
                     f'fill="{colors[(i + 1) % 2]}"/>')
        parts.append(circle((a + b) / 2, ground - height * .45, width / stripes / 2, colors[(i + 1) % 2]))
    parts.append(line(x, ground - height, x, ground - height - 30, '#fff', 4))
    parts.append(f'<polygon points="{x},{ground - height - 32} {x + 30},{ground - height - 23} {x},{ground - height - 14}" fill="#ffc233"/>')
    return ''.join(parts)


def tree(x, ground, size, leaf, shade):
    return (f'<rect x="{x - size * .09}" y="{ground - size * .6}" width="{size * .18}" height="{size * .6}" rx="4" fill="#8a5a3b"/>'
            + circle(x, ground - size * .95, size * .5, shade) + circle(x - size * .08, ground - size * 1.02, size * .42, leaf))


def balloon(x, y, size, color):
    return (path(f'M{x} {y + size}q{size * .3} {size} 0 {size * 2.2}', stroke='#fff', width=2, more='opacity="0.7"')
            + f'<ellipse cx="{x}" cy="{y}" rx="{size * .82}" ry="{size}" fill="{color}"/>'
            + f'<ellipse cx="{x - size * .3}" cy="{y - size * .35}" rx="{size * .18}" ry="{size * .3}" fill="#fff" opacity="0.45"/>')


# The lower part is darker: tips and the progress stand there.
SHADE = gradient('shade', (0, '#0b1c3f00'), (1, '#0b1c3fcc')).replace('#0b1c3f00"', '#0b1c3f" stop-opacity="0"').replace(
    '#0b1c3fcc"', '#0b1c3f" stop-opacity="0.75"')
LOWER = f'<rect y="440" width="{WIDTH}" height="280" fill="url(#shade)"/>'
SKY = f'<rect width="{WIDTH}" height="{HEIGHT}" fill="url(#sky)"/>'
CABINS = ['#ef5350', '#ffc233', '#42a5f5', '#66bb6a']


def draw_main_park():
    body = SKY + circle(1010, 150, 70, '#fff3c4') + circle(1010, 150, 105, '#fff3c4', 'opacity="0.35"')
    body += cloud(640, 100, 40) + cloud(1160, 250, 36, 0.8) + cloud(800, 210, 22, 0.6)  # the logo stands at the left
    body += hill(190, 46, 0.6, '#8fd3a0') + hill(150, 34, 2.4, '#69bf7b')
    body += coaster([60, 250, 70, 190, 60, 130, 50], 105, 610, 560, '#ef5350', '#f5f0e4')
    body += wheel(300, 350, 165, '#f7f3ea', CABINS, 600)
    body += hill(110, 20, 4, '#4caf62', 900)
    body += tent(540, 640, 170, 170, ['#ef5350', '#fff7e8']) + tent(1120, 650, 140, 140, ['#42a5f5', '#fff7e8'])
    for x, s in ((60, 95), (130, 70), (460, 60), (700, 80), (940, 70), (1230, 100)):
        body += tree(x, 650, s, '#57b86b', '#3d9a55')
    body += balloon(470, 190, 22, '#ef5350') + balloon(505, 230, 18, '#ffc233') + balloon(880, 120, 20, '#ab6fe0')
    save('LoadingMainPark', WIDTH, HEIGHT, body + LOWER, gradient('sky', (0, '#2e9be6'), (0.55, '#9adcf7'), (1, '#e9f8ef')) + SHADE)


def draw_water_park():
    body = SKY + circle(250, 140, 66, '#fff3c4') + circle(250, 140, 100, '#fff3c4', 'opacity="0.35"')
    body += cloud(520, 120, 34) + cloud(1100, 110, 42, 0.85) + hill(230, 30, 1, '#7fd6c2')
    for color, edge, shift in (('#ff8a3d', '#ffd0a8', 0), ('#ab6fe0', '#e0c6f7', 70)):
        d = f'M{980 - shift} 210C{760 - shift} 200 {1120 - shift} 360 {860 - shift} 370S{620 - shift} 470 {560 - shift} 590'
        body += path(d, stroke=edge, width=46) + path(d, stroke=color, width=34)
    for x in (960, 1010):
        body += line(x, 190, x, 600, '#f5f0e4', 12)
    body += f'<rect x="890" y="180" width="190" height="20" rx="8" fill="#fff7e8"/>' + tent(985, 182, 180, 110, ['#ef5350', '#fff7e8'])
    body += hill(150, 14, 0, '#2fb5e0', 320) + hill(118, 12, 2, '#1f9bd0', 280) + hill(80, 12, 4, '#1683bd', 360)
    for x, y, r, color in ((300, 590, 44, '#ef5350'), (760, 620, 38, '#ffc233'), (1130, 600, 40, '#66bb6a')):
        body += f'<ellipse cx="{x}" cy="{y}" rx="{r}" ry="{r * .42}" fill="none" stroke="#fff" stroke-width="{r * .42}"/>'
        body += (f'<ellipse cx="{x}" cy="{y}" rx="{r}" ry="{r * .42}" fill="none" stroke="{color}" stroke-width="{r * .42}" '
                 f'stroke-dasharray="{r * .6} {r * .6}"/>')
    for x, s in ((90, 190), (180, 150)):
        trunk = f'M{x} 600q{s * .12} {-s * .7} {s * .3} {-s * 1.35}'
        top = (x + s * .3, 600 - s * 1.35)
        body += path(trunk, stroke='#a9754b', width=s * .11)
        for a in (-170, -135, -60, -15, 20, 160):
            dx, dy = s * .75 * math.cos(math.radians(a)), s * .45 * math.sin(math.radians(a))
            body += path(f'M{top[0]} {top[1]}q{dx * .5} {dy - s * .22} {dx} {dy + s * .2}', stroke='#3fae5a', width=s * .12)
    save('LoadingWaterPark', WIDTH, HEIGHT, body + LOWER, gradient('sky', (0, '#16a3d9'), (0.6, '#a8ecf3'), (1, '#f2fbe9')) + SHADE)


def draw_scenario():
    random.seed(4)
    body = SKY + circle(960, 330, 92, '#ffe2a8') + circle(960, 330, 130, '#ffe2a8', 'opacity="0.3"')
    for _ in range(60):
        body += circle(random.uniform(0, WIDTH), random.uniform(0, 260), random.uniform(0.8, 2.4), '#fff', 'opacity="0.8"')
    body += hill(230, 60, 0.4, '#7a4b93', 520) + hill(170, 40, 2.6, '#5d3a80')
    body += coaster([40, 170, 60, 260, 80, 180, 40], 100, 40, 570, '#ffc233', '#b48bc9')
    body += wheel(1010, 380, 165, '#f3dff7', ['#ffc233', '#ff7a59', '#7ee0d2'], 620)
    for x, h in ((690, 190), (740, 250), (790, 190)):
        body += f'<rect x="{x - 24}" y="{600 - h}" width="48" height="{h + 30}" fill="#8e62ad"/>'
        body += f'<polygon points="{x - 32},{600 - h} {x + 32},{600 - h} {x},{530 - h}" fill="#ff7a59"/>'
        body += f'<rect x="{x - 7}" y="{624 - h}" width="14" height="24" rx="7" fill="#ffe2a8"/>'
    body += hill(105, 18, 4, '#43286a', 900)
    for x, s in ((60, 90), (560, 70), (880, 60), (1220, 100)):
        body += tree(x, 650, s, '#5a4392', '#46327c')
    save('LoadingScenario', WIDTH, HEIGHT, body + LOWER, gradient('sky', (0, '#2c2566'), (0.45, '#a2528f'), (0.75, '#ff9a62')) + SHADE)


def draw_logo():
    letters = ('<text x="{x}" y="{y}" font-family="Noto Sans" font-weight="900" font-size="190" letter-spacing="6" text-anchor="middle" {more}>'
               'RVO</text>')
    body = letters.format(x=462, y=208, more='fill="#0d3b73" stroke="#0d3b73" stroke-width="34" stroke-linejoin="round"')
    body += circle(140, 136, 122, '#0d3b73')
    body += letters.format(x=462, y=200, more='fill="#fff" stroke="#fff" stroke-width="12" stroke-linejoin="round"')
    body += letters.format(x=462, y=200, more='fill="url(#gold)"')
    body += circle(140, 130, 106, '#fff') + wheel(140, 126, 80, '#1d6fb8', CABINS, 222)
    save('Logo', 700, 270, body, gradient('gold', (0, '#ffd75e'), (1, '#ff8f1f')))


def draw_splash():
    rays = ''
    for i in range(20):
        a, b = 2 * math.pi * i / 20, 2 * math.pi * (i + 0.5) / 20
        rays += f'<polygon points="640,330 {640 + 900 * math.cos(a)},{330 + 900 * math.sin(a)} {640 + 900 * math.cos(b)},{330 + 900 * math.sin(b)}"/>'
    body = SKY + f'<g fill="#fff" opacity="0.10">{rays}</g>' + cloud(170, 590, 60) + cloud(1110, 600, 66) + cloud(640, 690, 90)
    body += cloud(330, 680, 80) + cloud(960, 690, 84) + cloud(40, 690, 80) + cloud(1250, 690, 80)
    body += balloon(180, 200, 30, '#ef5350') + balloon(1100, 170, 34, '#ffc233') + balloon(1170, 260, 24, '#ab6fe0')
    save('Splash', WIDTH, HEIGHT, body, gradient('sky', (0, '#1f86d8'), (1, '#8fdcf8')))


def draw_icons():
    coin = circle(64, 68, 56, '#b86a00') + circle(64, 62, 56, '#ffc233') + circle(64, 62, 43, '#ffd966', 'stroke="#e39a12" stroke-width="5"')
    star = ' '.join(f'{64 + r * math.sin(math.pi * i / 5):.1f},{63 - r * math.cos(math.pi * i / 5):.1f}' for i in range(10)
                    for r in [28 if i % 2 == 0 else 12.5])
    save('Coin', 128, 128, coin + f'<polygon points="{star}" fill="#e39a12" stroke="#e39a12" stroke-width="6" stroke-linejoin="round"/>')

    shape = 'M12 34h104v18a13 13 0 0 0 0 26v18h-104v-18a13 13 0 0 0 0 -26z'
    ticket = f'<g transform="rotate(-14 64 64)">{path(shape, "#8e2f9e", "#8e2f9e", 10, "transform=&quot;translate(0 5)&quot;")}'
    ticket = ticket.replace('&quot;', '"') + path(shape, '#d45fe6', '#d45fe6', 10)
    ticket += f'<rect x="30" y="42" width="68" height="46" rx="6" fill="none" stroke="#fff" stroke-width="5" stroke-dasharray="9 6"/></g>'
    save('Ticket', 128, 128, ticket)

    heart = 'M64 112C20 78 10 58 14 40C20 14 52 12 64 36C76 12 108 14 114 40C118 58 108 78 64 112z'
    save('Heart', 128, 128, path(heart, '#a81f33', more='transform="translate(0 5)"') + path(heart, '#f4495d')
         + '<ellipse cx="38" cy="42" rx="11" ry="8" fill="#fff" opacity="0.6" transform="rotate(-35 38 42)"/>')


def draw_spinner():
    dots = ''.join(circle(64 + 48 * math.sin(math.pi * i / 4), 64 - 48 * math.cos(math.pi * i / 4), 7 + i * 0.8, '#fff',
                          f'opacity="{0.25 + i * 0.75 / 7:.2f}"') for i in range(8))
    save('Spinner', 128, 128, dots)


if __name__ == '__main__':
    for draw in (draw_main_park, draw_water_park, draw_scenario, draw_splash, draw_logo, draw_icons, draw_spinner):
        draw()
