#!/usr/bin/env python3
"""fonts.py OUT TEXTS...: puts the fonts for all languages of the game in the folder OUT, regular and bold.

Chinese, Japanese and Korean share characters and write them each in their own way, so each has a font of its own. It
holds the everyday characters that the language's standard lists first, and those others of the standard that stand in
the game's texts, which are the files in the folders TEXTS. What players type beyond that comes from the system's fonts.
"""
import shutil
import sys
from pathlib import Path

from fontTools import subset

SANS = "/usr/share/fonts/truetype/noto/NotoSans{script}-{weight}.ttf"
CJK = "/usr/share/fonts/opentype/noto/NotoSansCJK-{weight}.ttc"
SCRIPTS = ["", "Arabic", "Bengali", "Devanagari", "Georgian", "Hebrew", "Thai"]
STANDARDS = {  # number in the collection, the standard, first and last of its everyday characters
    "JP": (0, "euc_jp", 0xB0A1, 0xCFD3),
    "KR": (1, "euc_kr", 0xB0A1, 0xC8FE),
    "SC": (2, "gb2312", 0xB0A1, 0xD7F9),
    "TC": (3, "big5", 0xA440, 0xC67E),
}
SIGNS = {chr(code) for first, last in [(0x20, 0x7E), (0x3000, 0x3011), (0x3041, 0x3096), (0x30A1, 0x30FC),
                                       (0xFF01, 0xFF5E)] for code in range(first, last + 1)}


def main(out, folders):
    out.mkdir(parents=True, exist_ok=True)
    texts = {character for folder in folders for file in folder.glob("*.*")
             for character in file.read_text(encoding="utf-8")}
    for weight in ("Regular", "Bold"):
        for script in SCRIPTS:
            shutil.copy(SANS.format(script=script, weight=weight), out)
        for language, standard in STANDARDS.items():
            write_part(CJK.format(weight=weight), *standard, texts, out / f"NotoSans{language}-{weight}.otf")


def write_part(collection, number, standard, first, last, texts, out):
    options = subset.Options(font_number=number, layout_features=[], hinting=False)
    font = subset.load_font(collection, options)
    part = subset.Subsetter(options)
    part.populate(text="".join(SIGNS | everyday(standard, first, last)
                               | {character for character in texts if character > "\u2e7f" and known(standard, character)}))
    part.subset(font)
    subset.save_font(font, out, options)


def everyday(standard, first, last):
    codes = (code.to_bytes(2, "big") for code in range(first, last + 1))
    return {character for code in codes for character in code.decode(standard, "ignore") if character > "\u2e7f"}


def known(standard, character):
    return bool(character.encode(standard, "ignore"))


if __name__ == "__main__":
    main(Path(sys.argv[1]), [Path(folder) for folder in sys.argv[2:]])
