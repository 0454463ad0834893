#!/usr/bin/env python3
"""Brings everything in line with the English texts, assets/languages/en.xml. Run it after a change of that file.

- src/localisation/NodeList.inc gets the names of the texts.
- In every other language, texts that are new or still wait for translation get today's English, and texts that are
  gone from English go. Translated texts stay untouched.

Then it tells how many texts wait in each language.
"""
import re
import xml.etree.ElementTree as ElementTree
from collections import Counter
from pathlib import Path
from xml.sax.saxutils import escape

HOUSE = Path(__file__).resolve().parents[2]
LANGUAGES = HOUSE / "assets/languages"
NODE_LIST = HOUSE / "src/localisation/NodeList.inc"


def read(path):
    """Name to (text, whether it waits for translation), in the order of the file."""
    elements = list(ElementTree.parse(path).getroot())
    twice = [name for name, count in Counter(element.tag for element in elements).items() if count > 1]
    if twice:
        raise SystemExit(f"{path.name}: more than once: {', '.join(twice)}")
    return {e.tag: ("".join(e.itertext()), e.get("untranslated") == "yes") for e in elements}


def write(path, texts):
    lines = ['<?xml version="1.0" encoding="utf-8"?>', "<resources>"]
    for name, (text, waits) in texts.items():
        mark = ' untranslated="yes"' if waits else ""
        lines.append(f"    <{name}{mark}>{escape(text)}</{name}>" if text else f"    <{name}/>")
    path.write_text("\n".join(lines) + "\n</resources>\n", encoding="utf-8", newline="\n")


def in_line_with(english, texts):
    """The texts of a language, in English order, complete."""
    result = {}
    for name, (english_text, _) in english.items():
        text, waits = texts.get(name, ("", True))
        result[name] = (english_text, bool(english_text)) if waits or not text else (text, False)
    return result


def write_node_list(english):
    names = [name.removeprefix("_") for name in english]
    numbered = Counter(re.sub(r"\d+$", "", name) for name in names if name[-1].isdigit())
    lines = ["// Made by tools/languages/update.py from the English texts. The order is that of the language files.", ""]
    for name, (text, _) in zip(names, english.values()):
        start = text.replace("\\n", " ")[:80].rstrip()
        lines.append(f"NODE({name})" + (f"  // {start}" if start else ""))
    lines += [""] + [f"FAMILY({name})" for name, count in numbered.items() if count > 1]
    NODE_LIST.write_text("\n".join(lines) + "\n", encoding="utf-8", newline="\n")


if __name__ == "__main__":
    english = read(LANGUAGES / "en.xml")
    write(LANGUAGES / "en.xml", english)
    write_node_list(english)
    for path in sorted(LANGUAGES.glob("*.xml")):
        if path.name != "en.xml":
            found = read(path)
            for name in found.keys() - english.keys():
                print(f"{path.name}: no text has the name {name}; dropped: {found[name][0]}")
            texts = in_line_with(english, found)
            write(path, texts)
            print(f"{path.stem:8} {sum(waits for _, waits in texts.values()):5} texts wait for translation")
