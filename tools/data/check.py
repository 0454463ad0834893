#!/usr/bin/env python3
"""Checks that the tables in assets/data fit together, prints the first differences and ends with 1 if there are any."""
import csv
import sys
from collections import Counter
from pathlib import Path

DATA = Path(__file__).resolve().parents[2] / "assets" / "data"
IDS = set(range(1, 181))
LEVELS = {2: 1, 3: 5, 4: 7, 5: 5, 6: 136, 8: 3857, 9: 290, 10: 41}  # pairs at each level; all others stand at 7
BOUNDS = dict(zip(  # lowest and highest start value of any country
    "land birth_rate Money Civilians Rebels Reserves Troops APCs Tanks AntiAir Artillery Jets Helicopters "
    "TechEducation TechAgriculture TechSpace TechScience TechIndustry TechArmyUpkeep TechWelfare "
    "TechMilitaryIndustry TechNuclearWarHead TechBiologicalWarHead TechChemicalWarHead TechTroops TechAPCs "
    "TechTanks TechAntiAir TechArtillery TechJets TechHelicopters TechUAVs TechShips TechSubmarines "
    "TechEspionage TechCounterEspionage".split(),
    [(298, 17098242), (7.7, 44.2), (12, 99950), (93920, 1389637446), (0, 2500000), (0, 5000000), (116, 2000000),
     (0, 50049), (0, 21932), (0, 15000), (0, 14408), (0, 5193), (0, 1193), (1, 9), (1, 4), (0, 15), (1, 15), (1, 15),
     (1, 88), (1, 5), (0, 50), (0, 50), (0, 35), (0, 25), (1, 10), (1, 8), (1, 8), (1, 8), (1, 8), (1, 8), (0, 8),
     (0, 8), (1, 7), (1, 6), (1, 12), (1, 12)], strict=True))
ADDED_UP = {3, 4, 6, 19, 20, 23}  # in these scenarios the owner also takes over the treasuries and the armies

wrong = []


def same(what, found, wanted):
    if found != wanted:
        wrong.append(f"{what}: {found}, not {wanted}")


def read(name):
    with open(DATA / name, encoding="utf-8", newline="") as file:
        return list(csv.DictReader(file))


def ids(cell):
    return [int(country) for country in cell.split()]


def pairs(name):
    rows = [(int(row["first"]), int(row["second"]), row) for row in read(name)]
    same(f"{name}, pairs listed twice", [p for p, n in Counter(frozenset(row[:2]) for row in rows).items() if n > 1], [])
    same(f"{name}, higher id first", [row[:2] for row in rows if row[0] >= row[1] and row[2].get("one_way") != "1"], [])
    return rows


countries = {int(row["id"]): row for row in read("countries.csv")}
start = {int(row["id"]): {column: float(value) for column, value in row.items()} for row in read("start_values.csv")}
owned = {int(row["number"]): (int(row["owner"] or 0), ids(row["owned"])) for row in read("scenarios.csv")}

# Completeness: every country stands in every table, with a name of its own in every language.
for name, first in ("countries.csv", 1), ("start_values.csv", 0), ("country_names.csv", 1):
    rows = read(name)
    same(f"{name}, ids", [int(row["id"]) for row in rows], list(range(first, 181)))
    same(f"{name}, empty cells", [(row["id"], column) for row in rows for column in row if not row[column].strip()], [])
for language in [column for column in read("country_names.csv")[0] if column != "id"]:
    names = Counter(row[language] for row in read("country_names.csv"))
    same(f"language {language}, names used twice", [name for name, times in names.items() if times > 1], [])
regions = Counter(country for row in read("regions.csv") for country in ids(row["countries"]))
same("countries outside one continent and the whole world", {c for c in IDS if regions[c] != 2}, {6, 9, 43, 61, 133, 166})

# Bounds.
for column, (low, high) in BOUNDS.items():
    same(f"{column} out of bounds", [c for c in IDS if not low <= start[c][column] <= high], [])

# Fixed totals: an owner starts a scenario with its own land and people and those of the countries it holds.
for row in read("scenario_start_values.csv"):
    scenario, country, column = int(row["scenario"]), int(row["country"]), row["column"]
    owner, held = owned[scenario]
    if country == owner and (column in ("land", "Civilians") or scenario in ADDED_UP):
        same(f"scenario {scenario}, {column} of {country}", float(row["value"]), sum(start[c][column] for c in [owner, *held]))

# Pairs of countries: the counts of each level, the drawn pairs' names and defaults, the borders.
relations = {(first, second): row for first, second, row in pairs("relations.csv")}
same("levels", Counter(int(row["level"]) for row in relations.values() if not row["drawn_up_to"]), LEVELS)
same("pairs that draw at every look", len([row for row in relations.values() if row["drawn_up_to"]]), 4)
for first, second, row in pairs("drawn_pairs.csv"):
    same("names", row["names"], countries[first]["name"] + " - " + countries[second]["name"])
    if row["level"]:
        same(row["names"], row["level"], relations[first, second]["level"])
borders = pairs("land_borders.csv")
inland = {c for c in IDS if countries[c]["landlocked"] == "1"}
same("landlocked without a neighbour", inland - {c for row in borders for c in row[:2]}, set())

# Arms: the suppliers' shares of the computer players' purchases.
same("shares of the suppliers", sum(int(row["thousandths"]) for row in read("weapon_suppliers.csv")), 1000)

# Help: every option has its picture.
sprites = {sprite.stem for sprite in (DATA.parent / "sprites").iterdir()}
same("pictures of the option help that are missing", {row["picture"] for row in read("option_help.csv")} - sprites, set())

print(*wrong[:20], sep="\n")
print(f"{len(wrong)} differences")
sys.exit(bool(wrong))
