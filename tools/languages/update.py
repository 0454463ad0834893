#!/usr/bin/env python3
"""Brings everything in line with the English texts, assets/languages/en.xml. Run it after a change of that file.

- src/localisation/NodeList.inc gets the names of the texts.
- In every other language, texts that are new or still wait for translation get today's English, and texts that are
  gone from English go.
- A translation whose English has changed since the last run waits again; english.sums remembers what the English was.
  All others stay untouched.

Then it tells how many texts wait in each language. With --check it changes nothing and fails if it would.
"""
import re
import sys
import xml.etree.ElementTree as ElementTree
import zlib
from collections import Counter
from pathlib import Path
from xml.sax.saxutils import escape

HOUSE = Path(__file__).resolve().parents[2]
LANGUAGES = HOUSE / "assets/languages"
NODE_LIST = HOUSE / "src/localisation/NodeList.inc"
SUMS = Path(__file__).with_name("english.sums")


def read(path):
    """Name to (text, whether it waits for translation), in the order of the file."""
    elements = list(ElementTree.parse(path).getroot())
    twice = [name for name, count in Counter(element.tag for element in elements).items() if count > 1]
    if twice:
        raise SystemExit(f"{path.name}: more than once: {', '.join(twice)}")
    return {e.tag: ("".join(e.itertext()), e.get("untranslated") == "yes") for e in elements}


def language_file(texts):
    lines = ['<?xml version="1.0" encoding="utf-8"?>', "<resources>"]
    for name, (text, waits) in texts.items():
        mark = ' untranslated="yes"' if waits else ""
        lines.append(f"    <{name}{mark}>{escape(text)}</{name}>" if text else f"    <{name}/>")
    return lines + ["</resources>"]


def node_list(english):
    names = [name.removeprefix("_") for name in english]
    numbered = Counter(re.sub(r"\d+$", "", name) for name in names if name[-1].isdigit())
    lines = ["// Made by tools/languages/update.py from the English texts. The order is that of the language files.", ""]
    lines += [f"NODE({name})" for name in names]
    return lines + [""] + [f"FAMILY({name})" for name, count in numbered.items() if count > 1]


def in_line_with(english, reworded, texts):
    """The texts of a language, in English order, complete."""
    result = {}
    for name, (english_text, _) in english.items():
        text, waits = texts.get(name, ("", True))
        waits = waits or not text or name in reworded
        result[name] = (english_text, bool(english_text)) if waits else (text, False)
    return result


def files_as_they_should_be():
    """Path to lines."""
    english = read(LANGUAGES / "en.xml")
    sums = {name: f"{zlib.crc32(text.encode()):08x}" for name, (text, _) in english.items()}
    sums_before = dict(line.split() for line in SUMS.read_text().splitlines())
    reworded = {name for name in english if sums_before.get(name) != sums[name]}
    files = {
        LANGUAGES / "en.xml": language_file(english),
        NODE_LIST: node_list(english),
        SUMS: [f"{name} {checksum}" for name, checksum in sums.items()],
    }
    for path in sorted(set(LANGUAGES.glob("*.xml")) - {LANGUAGES / "en.xml"}):
        texts = in_line_with(english, reworded, read(path))
        files[path] = language_file(texts)
        if waiting := sum(waits for _, waits in texts.values()):
            print(f"{path.stem:8} {waiting:5} texts wait for translation")
    return files


if __name__ == "__main__":
    for path, lines in files_as_they_should_be().items():
        content = "\n".join(lines) + "\n"
        if path.read_text(encoding="utf-8") == content:
            continue
        if "--check" in sys.argv:
            raise SystemExit(f"{path.name} is not in line with en.xml: run tools/languages/update.py")
        path.write_text(content, encoding="utf-8", newline="\n")
