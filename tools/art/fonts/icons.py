#!/usr/bin/env python3
"""icons.py LIST FONT: writes a font with the line icons named in LIST, one a line, by their names on tabler.io/icons.

An icon is written as its name: the text "arrow-left" shows the arrow, in the size and colour of the text. A name that
the font does not have shows as a row of question marks.
"""
import logging
import string
import sys
from pathlib import Path

from fontTools import subset
from fontTools.feaLib.builder import addOpenTypeFeaturesFromString
from fontTools.ttLib import TTFont

COLLECTION = "node_modules/@tabler/icons-webfont/dist/fonts/tabler-icons.ttf"
FAMILY = "Icons"


def main(names, out):
    logging.disable(logging.WARNING)  # fontTools finds two bytes too many in the collection
    font = TTFont(COLLECTION, recalcTimestamp=False)
    codes = {name: code for code, name in font.getBestCmap().items()}
    if missing := [name for name in names if name not in codes]:
        sys.exit(f"tabler has no icons called {', '.join(missing)}")
    keep_only(font, [codes[name] for name in names])

    for name in names:  # the collection gives all of them the left edge as their bounds
        font["glyf"][name].recalcBounds(font["glyf"])
        font["hmtx"][name] = (font["hmtx"][name][0], font["glyf"][name].xMin)

    letters = add_letters(font)
    rules = "".join(f"sub {' '.join(letters[letter] for letter in name)} by {name};\n" for name in names)
    systems = "languagesystem DFLT dflt; languagesystem latn dflt;"
    addOpenTypeFeaturesFromString(font, f"{systems} feature liga {{ {rules} }} liga;")
    for number in (1, 4, 16):
        font["name"].setName(FAMILY, number, 3, 1, 0x409)
    font.save(out)


def keep_only(font, codes):
    part = subset.Subsetter(subset.Options(glyph_names=True, layout_features=[], notdef_outline=True))
    part.populate(unicodes=codes)
    part.subset(font)


def add_letters(font):
    """{letter: its glyph}, for the letters of which names are made."""
    letters = {letter: f"letter{ord(letter)}" for letter in string.ascii_lowercase + string.digits + "-"}
    for letter, glyph in letters.items():
        font["glyf"][glyph] = font["glyf"]["question-mark"]
        font["hmtx"][glyph] = font["hmtx"]["question-mark"]
        for table in font["cmap"].tables:
            table.cmap[ord(letter)] = glyph
    return letters


if __name__ == "__main__":
    main(sorted(set(Path(sys.argv[1]).read_text(encoding="utf-8").split())), Path(sys.argv[2]))
