"""Draws all pictures anew: python3 tools/pictures/DrawAll.py, from the project's root."""
import concurrent.futures
import pathlib
import subprocess
import sys

HERE = pathlib.Path(__file__).parent
FIRST = 'DrawPictures.py', 'DrawIcons.py'  # the others put these together


def draw(name):
    subprocess.run([sys.executable, HERE / name], check=True)


if __name__ == '__main__':
    for script in FIRST:
        draw(script)
    with concurrent.futures.ThreadPoolExecutor() as pool:
        list(pool.map(draw, sorted({file.name for file in HERE.glob('Draw*.py')} - {*FIRST, 'DrawAll.py'})))
