#!/usr/bin/env python3
"""fonts.py OUT LANGUAGES: puts the fonts for all languages of the game in the folder OUT, regular and bold.

Chinese, Japanese and Korean share characters and write them each in their own way, so each has a font of its own. It
holds the everyday characters that the country's standard lists first, and all others that the language's file in the
folder LANGUAGES has. What players type beyond that comes from the system's fonts.
"""
import shutil
import sys
from pathlib import Path

from fontTools import subset
from fontTools.ttLib import TTFont

SANS = "/usr/share/fonts/truetype/noto/NotoSans{script}-{weight}.ttf"
CJK = "/usr/share/fonts/opentype/noto/NotoSansCJK-{weight}.ttc"
SCRIPTS = ["", "Bengali", "Devanagari", "Georgian", "Hebrew", "Thai"]
EAST_ASIA = {  # file of the language, number in the collection, standard, first and last of its everyday characters
    "JP": ("ja.xml", 0, "euc_jp", 0xB0A1, 0xCFD3),
    "KR": ("ko.xml", 1, "euc_kr", 0xB0A1, 0xC8FE),
    "SC": ("zh-Hans.xml", 2, "gb2312", 0xB0A1, 0xD7F9),
    "TC": ("zh-Hant.xml", 3, "big5", 0xA440, 0xC67E),
}
SIGNS = {chr(code) for first, last in [(0x20, 0x7E), (0x3000, 0x3011), (0x3041, 0x3096), (0x30A1, 0x30FC),
                                       (0xFF01, 0xFF5E)] for code in range(first, last + 1)}


def main(out, languages):
    out.mkdir(parents=True, exist_ok=True)
    for weight in ("Regular", "Bold"):
        for script in SCRIPTS:
            shutil.copy(SANS.format(script=script, weight=weight), out)
        write_arabic(SANS.format(script="Arabic", weight=weight), out / f"CorvanthArabic-{weight}.ttf")
        for name, (language, number, *standard) in EAST_ASIA.items():
            characters = SIGNS | everyday(*standard) | east_asian((languages / language).read_text(encoding="utf-8"))
            write_part(CJK.format(weight=weight), number, characters, out / f"NotoSans{name}-{weight}.otf")


def write_arabic(source, out):
    """The Arabic font leaves room for stacks of vowel signs that our texts do not have, which makes its lines half as
    high again as Latin ones. Ours has lower lines, and a name of its own, or a system that has the other would use it."""
    ascent, descent = 1130, 500  # thousandths of the size
    font = TTFont(source, recalcTimestamp=False)
    font["hhea"].ascent = font["OS/2"].sTypoAscender = font["OS/2"].usWinAscent = ascent
    font["hhea"].descent = font["OS/2"].sTypoDescender = -descent
    font["OS/2"].usWinDescent = descent
    for name in font["name"].names:
        renamed = str(name).replace("Noto Sans Arabic", "Corvanth Arabic")
        name.string = renamed.replace("NotoSansArabic", "CorvanthArabic")
    font.save(out)


def everyday(standard, first, last):
    codes = (code.to_bytes(2, "big") for code in range(first, last + 1))
    return east_asian("".join(code.decode(standard, "ignore") for code in codes))


def east_asian(text):
    return {character for character in text if character > "\u2e7f"}


def write_part(collection, number, characters, out):
    options = subset.Options(font_number=number, layout_features=[], hinting=False)
    font = subset.load_font(collection, options)
    part = subset.Subsetter(options)
    part.populate(text="".join(characters))
    part.subset(font)
    subset.save_font(font, out, options)


if __name__ == "__main__":
    main(Path(sys.argv[1]), Path(sys.argv[2]))
