"""Finds what a player could never do, such as goals for which the parts come later, and what nobody would do: build a useless card."""
import itertools
import json

import cards
import tasks
from rows import ENUMERATIONS, ROOT, number

SUPPOSED_LEVELS = 2  # card levels that a player has by the time a piece is asked for


def coaster_faults(tables):
    cards = {row["identificationName"]: row for name, rows in tables.items() if name.startswith("JSONFiles/ParkEntityCoaster") for row in rows}
    bonuses = {row["coasterType"]: row["lengthBonus"] for row in tables["JSONFiles/ParkEntityCoasterBaseSet"]}
    opens = {row["coasterType"]: row["levelUnlock"] for row in tables["JSONFiles/ParkEntityCoasterBYO"]}
    limits = {row["coasterType"]: row for row in json.loads((ROOT / "assets/JSONFiles/CoasterLimitation.json").read_text(encoding="utf-8"))}
    for row in tables["JSONFiles/ChallengeTable"]:
        name, level, kind = row["assetName"], row["pLevelMin"], row["coasterType"]
        built = [one for one, first in opens.items() if first <= level and kind in (0, one)]
        if not built:
            yield f"{name}: no such coaster at level {level}"
            continue
        longest = max(limits[one]["maxLength"] + bonuses[one][0 if row["tuto"] else SUPPOSED_LEVELS] for one in built)
        if row.get("minLength", 0) > longest:
            yield f"{name}: no track of {row['minLength']} at level {level}, but {longest}"
        if row.get("minAverageHeight", 0) * 2 > max(limits[one]["maxHeight"] for one in built) * 10:
            yield f"{name}: too high at level {level}"
        inversions = sum(card["inversion"] * card["placingLimitation"][SUPPOSED_LEVELS] for card in cards.values()
                         if "inversion" in card and card["coasterType"] in built and card["levelUnlock"] <= level)
        if row.get("minInversionCount", 0) > inversions:
            yield f"{name}: only {inversions} inversions at level {level}"
        for wanted, amount in zip(row["requiredSpecialId"], row["requiredSpecialAmount"], strict=True):
            if wanted and (cards[wanted]["levelUnlock"] > level or max(cards[wanted]["placingLimitation"]) < amount):
                yield f"{name}: not {amount} {wanted} at level {level}"
        for field, table in (("trainModifier", "Train"), ("stationModifier", "Station")):
            parts = [card for card in tables[f"JSONFiles/ParkEntityCoaster{table}"] if card["coasterType"] == kind and card["levelUnlock"] <= level]
            if row.get(field) and not parts:
                yield f"{name}: no {field} at level {level}"


def mission_faults(tables):
    rows = tables["JSONFiles/MissionTable"]
    for level in range(1, 100):
        kinds = {row["objective"] for row in rows if row["minLevel"] <= level and (row["maxLevel"] == -1 or level <= row["maxLevel"])}
        if len(kinds) < 7:  # three at a time, none like the one before it
            yield f"level {level}: too few missions to choose from"
    for row in rows:
        if row["minObjective1"] > row["maxObjective1"] or row["maxObjective1"] < 1 or row["coin"] < 1 or row["xp"] < 1:
            yield f"{row['missionId']}: asks or pays nothing"


def medal_faults(tables):
    tiers = itertools.groupby((row for row in tables["JSONFiles/Achievement"] if row["isTier"]), lambda row: row["assetName"][:-1])
    for name, rows in tiers:
        values = [(row["amount"], row.get("value", 0)) for row in rows]
        if len(values) != 3 or any(low >= high for low, high in itertools.pairwise(values)):
            yield f"{name}: its medals are out of order"
    statues = {row["achievementUnlock"] for row in tables["JSONFiles/ParkEntityProp"] if "achievementUnlock" in row}
    for row in tables["JSONFiles/Achievement"]:
        if not row["isTier"] and row["assetName"] not in statues:
            yield f"{row['assetName']}: without a statue"


def scenario_faults(tables):
    names = [row["identificationName"] for row in tables["JSONFiles/ScenarioTable"]]
    types = sorted((value, name) for name, value in ENUMERATIONS["ScenarioType"].items() if value >= 0)
    if names != [name for _, name in types]:
        yield "scenarios: not in the order of ScenarioType"
    for row in tables["JSONFiles/ScenarioTable"]:
        name = row["identificationName"]
        for place, criterion in enumerate(row["goal1Criteria"]):
            goals = [(row[f"goal{goal}Value"][place], row[f"goal{goal}SecondValue"][place]) for goal in (1, 2, 3)]
            is_less = "Max" in criterion or "Less" in criterion and goals[0][0] == goals[2][0]
            if any(low >= high for low, high in itertools.pairwise(reversed(goals) if is_less else goals)):
                yield f"{name}: {criterion} does not get harder"
        taken = {(x, y) for x in range(tasks.GATE[0], tasks.GATE[2] + 1) for y in range(tasks.GATE[1], tasks.GATE[3] + 1)}
        for blocker in tables[f"JSONFilesScenario/{name}/ScenarioLandBlocker"]:
            tiles = {(x, y) for x in range(blocker["bottomLeftXIndex"], blocker["topRightXIndex"] + 1)
                     for y in range(blocker["bottomLeftYIndex"], blocker["topRightYIndex"] + 1)}
            if tiles & taken or max(itertools.chain(*tiles)) >= tasks.SIDE:
                yield f"{name}: {blocker['landBlockerName']} stands in the way"
            taken |= tiles
    for name, rows in tables.items():
        packs = [row["cardPackId"] for row in rows] if name.endswith("/ScenarioResearch") else []
        if len(packs) != len(set(packs)):
            yield f"{name}: two offers bring the same pack"
    reached = max(row["amount"] for row in tables["JSONFiles/Achievement"]
                  if row["achievementGoal"] == number("AchievementGoalEnum", "LaunchedScenarioCount"))
    if reached > len(names):
        yield "achievements: more scenarios than there are"


def card_faults(tables):
    known = {row["identificationName"] for rows in tables.values() for row in rows if "cardType" in row}
    for identity, *_ in cards.BEHAVIOURS:
        if identity not in known:
            yield f"{identity}: there is no such card for a behaviour"
    for name in ("ParkEntityProp", "ParkEntityEntertainer"):
        for card, other in itertools.permutations(tables[f"JSONFiles/{name}"], 2):
            # One that comes only with a season, an achievement or a corporation takes nobody's place.
            if card["cardRarity"] == other["cardRarity"] and other["weight"] and "seasonal" not in other and is_useless_beside(card, other):
                yield f"{card['identificationName']}: useless beside {other['identificationName']}, which does as much"


def is_useless_beside(card, other):
    """Decorations and entertainers do what they do within a range, and what their behaviours add. An earlier, cheaper and smaller one must do
    less of something."""
    takes = [(row["levelUnlock"], row.get("placingCost", 0), row["length"] * row["width"]) for row in (card, other)]
    gives = [(row.get("decoration", [0])[0], row["range"][0]) for row in (card, other)]
    return (all(own >= others for own, others in zip(*takes)) and all(own <= others for own, others in zip(*gives))
            and set(card.get("brickIds", [])) <= set(other.get("brickIds", [])))


def faults(tables):
    return [*card_faults(tables), *coaster_faults(tables), *mission_faults(tables), *medal_faults(tables), *scenario_faults(tables)]
