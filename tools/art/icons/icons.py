#!/usr/bin/env python3
"""icons.py TABLE OUT: draws OUT/<icon>.svg for each row of the table.

An icon is a white drawing of game-icons.net on a tile in the colour of its family, with a second, smaller drawing in a
corner if the row names a badge. A row without a drawing is a plain dot.
"""
import csv
import sys
from pathlib import Path

from glyphs import glyph

TILES = {  # colours at the top and at the bottom
    "war": ("#b5342c", "#6d1512"),
    "spying": ("#5b4a8a", "#2b2147"),
    "un": ("#3b8fd0", "#1c4f80"),
    "diplomacy": ("#2f9c7a", "#135242"),
    "technology": ("#3f6fb5", "#1c3566"),
    "unit": ("#6b7a3a", "#37401a"),
    "money": ("#c99a22", "#7b560a"),
    "world": ("#7a4fa8", "#3a2260"),
    "interface": ("#5c6a78", "#2b333c"),
    "view": ("#2f8795", "#134653"),
    "turn": ("#ffd071", "#e09a1c"),
}
DARK = {"turn": "#241700"}  # drawings are white on the other tiles
DOTS = {"green": "#22a447", "orange": "#f08c1b", "red": "#d02a2a"}


def main(table, out):
    out.mkdir(parents=True, exist_ok=True)
    with open(table, encoding="utf-8", newline="") as file:
        for row in csv.DictReader(file, delimiter="\t"):
            picture = tile(**row) if row["drawing"] else dot(row["family"])
            (out / f"{row['icon']}.svg").write_text(picture, encoding="utf-8")


def dot(colour):
    return ('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64">'
            f'<circle cx="32" cy="32" r="24" fill="{DOTS[colour]}" stroke="#fff" stroke-width="5"/></svg>')


def tile(drawing, badge, family, **_):
    top, bottom = TILES[family]
    x, y, size = (70, 90, 400) if badge else (90, 90, 460)
    return f'''<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 640">
  <linearGradient id="tile" x2="0" y2="1">
    <stop stop-color="{top}"/><stop offset="1" stop-color="{bottom}"/>
  </linearGradient>
  <rect x="8" y="8" width="624" height="624" rx="110" fill="url(#tile)" stroke="#0008" stroke-width="12"/>
  <g opacity=".35">{placed(drawing, "#000", x + 10, y + 12, size)}</g>
  {placed(drawing, DARK.get(family, "#fff"), x, y, size)}
  {corner(badge, bottom) if badge else ""}
</svg>'''


def corner(badge, colour):
    return (f'<circle cx="486" cy="486" r="126" fill="#f4f1e6" stroke="{colour}" stroke-width="14"/>'
            + placed(badge, "#c21f1f" if badge == "cross-mark" else colour, 398, 398, 176))


def placed(drawing, colour, x, y, size):
    return f'<g transform="translate({x} {y}) scale({size / 512})">{glyph(drawing, colour)}</g>'


if __name__ == "__main__":
    main(Path(sys.argv[1]), Path(sys.argv[2]))
