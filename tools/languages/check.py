#!/usr/bin/env python3
"""Fails when a text waits for its translation, or a translation has lost a figure, a % or a $ of its English text:
help texts state the rules."""
import re
import sys
import unicodedata
from collections import Counter

sys.dont_write_bytecode = True
from update import LANGUAGES, read

# Words that multiply the number before them, where figures are not counted in thousands.
UNITS = {"千": 10**3, "천": 10**3, "万": 10**4, "萬": 10**4, "만": 10**4, "亿": 10**8, "億": 10**8, "억": 10**8}
MYRIADS = {"ja", "ko", "zh-Hans", "zh-Hant"}
DUALS = {"ar", "he"}  # they say "one" and "two" by the form of the noun
ENGLISH_UNITS = {"million": 10**6, "billion": 10**9}


def figures(text, units):
    """Each figure as the values that it may stand for: as it is written, and times its unit."""
    text = "".join(str(unicodedata.decimal(letter, letter)) for letter in text)
    text = re.sub(r"(?<=\d)[,.٬\u00a0\u202f ](?=(\d\d,)*\d{3}(?!\d))", "", text)
    found = re.findall(rf"(\d+(?:[.,٫]\d+)?)\s?({'|'.join(units)})?", text)
    values = [(float(re.sub("[,٫]", ".", digits)), units.get(unit, 1)) for digits, unit in found]
    return [{value, round(value * times)} if times > 1 else {value} for value, times in values]


def lost(english, translation, language):
    own = figures(translation, UNITS)
    for values in figures(english, ENGLISH_UNITS):
        same = next((candidate for candidate in own if candidate & values), None)
        if same:
            own.remove(same)
        elif not (language in DUALS and values <= {1, 2}):
            yield f"{min(values):g}"
    signs = translation.replace("％", "%").replace("٪", "%")
    if language in MYRIADS:  # their word for the dollar stands behind the unit
        signs = re.sub("美元|ドル|달러", "$", signs)
    yield from (sign for sign in Counter(english) - Counter(signs) if sign in "%$")


def complaints():
    english = read(LANGUAGES / "en.xml")
    for path in sorted(LANGUAGES.glob("*.xml")):
        for name, (text, waits) in read(path).items():
            original = english[name][0]
            if waits:
                yield f"{path.name}: {name} is not translated: {original}"
            elif re.search(r"[\d%$]", original) and (missing := list(lost(original, text, path.stem))):
                yield f"{path.name}: {name} has lost {', '.join(missing)}: {text}"


if __name__ == "__main__":
    sys.exit("\n".join(complaints()) or 0)
