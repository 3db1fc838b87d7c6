"""The parks of the corporations' challenges: what stands where, and with how many stars each building is finished. make.py writes their records
below assets/Corporations and the table ChallengeProgression from it.

Streets divide the ground into eight blocks. A block has two rows of buildings, each facing its own street; trees fill what is left.
"""
import json

import corporations

SIDE = 32  # tiles
AVENUES, STREETS, LAST = (1, 15, 16, 30), (1, 8, 15, 22, 29), 29
GATE = (11, 20, 5)  # from and to which column nothing is built, up to which row
GUESTS = (14, 40)  # that the first and the last building bring
TREES = {"Harbour": ("Prop_FlowerBed", "Prop_HappyCactus"), "Orchard": ("Prop_OakTree", "Prop_CherryTree")}

# In the order in which they are built: the lower and the upper row of each block, from the gate outwards.
BUILDINGS = {
    "Harbour": ((("Resto_BurgerStand", "Flat_Teacups", "Utilities_Toilets"), ("Flat_SwingingGalleon",)),
                (("Flat_HammockHarbour", "Resto_BrainFreeze", "Utilities_Information"), ("Shop_BalloonBunch", "Flat_SkySwings")),
                (("Flat_DizzyOctopus", "Resto_TacoTaxi"), ("Flat_WaterGun",)), (("Flat_GrandWheel",), ("Resto_NoodleKnot",)),
                (("Flat_SpinCycle", "Shop_SillyHats"), ("Flat_LuckyDip",)), (("Flat_BumperCars",), ("Shop_TreasureChest",)),
                (("Flat_GulpTower",), ()), (("Prop_Fountain",), ())),
    "Orchard": ((("Flat_MerryGoRound", "Resto_LeafyGreens", "Utilities_Toilets"), ("Flat_FrogHopper", "Shop_MapMaker")),
                (("Flat_KangarooClub", "Utilities_Information"), ("Flat_SpiralSlide",)),
                (("Flat_TurnipExpress", "Resto_CoffeeCorner"), ("Flat_LuckyDip",)), (("Flat_WobblyMirrors", "Resto_PizzaVolcano"), ("Shop_LoveLocks",)),
                (("Flat_RocketRing", "Resto_PancakeTower"), ()), (("Flat_RunawayWagons",), ("Shop_SouvenirSafe",)), (("Flat_GoldenCarousel",), ()),
                (("Prop_TopiaryElephant",), ())),
}


def blocks():
    """Columns and rows of each, those at the gate first."""
    for low, high in zip(STREETS, STREETS[1:]):
        for first, last in ((17, 29), (2, 14)):
            if low + 1 <= GATE[2]:
                first, last = (GATE[1] + 1, last) if first > GATE[0] else (first, GATE[0] - 1)
            yield first, last, low + 1, high - 1


def sizes(tables):
    return {row["identificationName"]: (row["length"], row["width"]) for name, rows in tables.items() if name.startswith("JSONFiles/ParkEntity")
            for row in rows if "length" in row}


def layout(park, tables):
    """Card, lowest tile and quarter turns of all that stands in it: buildings in their order, then trees."""
    known, placed, taken = sizes(tables), [], set()

    def place(card, x, y, turns):
        length, width = known[card]
        tiles = {(x + right, y + up) for right in range(length) for up in range(width)}
        if tiles & taken:
            raise ValueError(f"{park}: no room for {card}")
        taken.update(tiles)
        placed.append((card, x, y, turns))

    for (first, last, low, high), (lower, upper) in zip(blocks(), BUILDINGS[park]):
        for row, turns in ((lower, 0), (upper, 2)):
            x = first
            for card in row:
                length, width = known[card]
                if x + length - 1 > last:
                    raise ValueError(f"{park}: no room for {card}")
                place(card, x, low if turns == 0 else high - width + 1, turns)
                x += length + 1
    count = len(placed)
    for index, (first, last, low, high) in enumerate(blocks()):
        for x in range(first, last + 1, 2):
            for y in range(low + x // 2 % 2, high + 1, 2):
                if (x, y) not in taken and (x * 7 + y * 5 + index) % 3:
                    place(TREES[park][(x + y + index) % 2], x, y, 0)
    return placed, count


def world():
    def is_path(x, y):
        return y <= LAST and (x in AVENUES[1:3] or (y in STREETS and AVENUES[0] <= x <= AVENUES[-1]) or (x in AVENUES and y >= STREETS[0]))
    tiles = "".join("1" if is_path(x, y) else "0" for x in range(SIDE) for y in range(SIDE))
    return {"worldWidthSize": SIDE, "worldHeightSize": SIDE, "worldBlockInfo": tiles, "worldBlockPathInfo": "", "worldBlockFenceInfo": ""}


def record(placed):
    """As a park is saved: a column for each value."""
    count = len(placed)
    return {"parkEntranceSaveData": {"currentPrice": 0, "lastCashCollectDateTimeString": ""}, "dataVersion": 1, "worldWidthSize": SIDE, "worldHeightSize": SIDE,
            "parkEntityInstanceNumbers": [1 + sum(card == before for before, *_ in placed[:index]) for index, (card, *_) in enumerate(placed)],
            "identificationName": [card for card, *_ in placed], "position": [{"x": x, "y": y} for _, x, y, _ in placed],
            "rotation": [turns for *_, turns in placed], "currentPrice": [-1] * count, "numRequestsPresimulation": [-1] * count,
            "avgSatisfaction": [-1] * count, "parkEntityIds": list(range(1, count + 1)), "entityIsOpen": [1] * count}


def files(tables):
    """By their names below assets/, as text."""
    found = {}
    for park in BUILDINGS:
        placed, _ = layout(park, tables)
        for name, content in (("World", world()), ("Park", record(placed))):
            found[f"Corporations/CorpChallenges/{park}/{name}"] = json.dumps(content, separators=(",", ":")) + "\n"
    return found


def progression(tables):
    """Each building begins when the one before it is finished, and the last one is there with the last reward."""
    stars = corporations.MILESTONES[-1][0]
    plans = {park: layout(park, tables) for park in BUILDINGS}
    for challenge in corporations.challenges():
        placed, count = plans[challenge["challengeId"].partition("_")[0]]
        for index in range(count):
            yield {"challengeId": challenge["challengeId"], "parkEntityId": index + 1, "entityInstanceId": record(placed)["parkEntityInstanceNumbers"][index],
                   "startConstructionAtCurrencyValue": round(stars * index / count), "endConstructionAtCurrencyValue": round(stars * (index + 1) / count),
                   "peepCountValue": GUESTS[0] + round((GUESTS[1] - GUESTS[0]) * index / (count - 1))}


def site_sizes(tables):
    """Of the buildings whose sites need a model."""
    known, plans = sizes(tables), [layout(park, tables) for park in BUILDINGS]
    return sorted({known[card] for placed, count in plans for card, *_ in placed[:count]})
