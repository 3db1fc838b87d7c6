"""Finds lessons that nobody could follow: they speak of what there is not. Called by itself it also names what the game doesn't do yet: actions and
conditions that are not registered, and triggers that nobody raises."""
import functools
import json
import re

import lessons
from rows import ENUMERATIONS, ROOT

LANGUAGES = 11
BY_NAME = re.compile(r"\((\w+)\)")


@functools.cache
def sources(*suffixes):
    return "\n".join(path.read_text(encoding="utf-8") for suffix in suffixes for path in sorted((ROOT / "game").rglob(f"*{suffix}")))


def registered(registry):
    """What sources enter into a registry of the tutorial."""
    return set(re.findall(rf'{registry}::Add\(\s*"(\w+)"', sources(".cpp")))


def raised(trigger):
    landmark = trigger.removeprefix("Open")
    return trigger == "GameStart" or f'"{trigger}"' in sources(".cpp") or landmark != trigger and landmark in ENUMERATIONS["LandmarkMarkerEnum"]


@functools.cache
def elements():
    """Names in templates, and fields that screens still to be drawn will have."""
    lines = [line.strip() for path in (ROOT / "assets/UI").rglob("*.template") for line in path.read_text(encoding="utf-8").splitlines()]
    fields = re.findall(r"\w+", " ".join(re.findall(r"REFLECT\(([^)]*)\)", sources(".cpp"))))
    return {re.match(r"\w*", line)[0] for line in lines} | set(fields)


@functools.cache
def texts():
    """The keys, with the number of their languages."""
    lines = [line for path in (ROOT / "tools/tables/screens").glob("*.txt") for line in path.read_text(encoding="utf-8").splitlines()]
    return {line.partition(": ")[0]: line.count(" | ") + 1 for line in lines if "__" in line}


def game_faults(step):
    for registry, field in (("TutorialActions", "triggerId"), ("TutorialConditions", "triggerCondition")):
        wanted = step.get(field, "").partition("(")[0]
        if wanted and wanted not in registered(registry):
            yield f"the game has no {wanted}"
    if "sequenceTrigger" in step and not raised(step["sequenceTrigger"]):
        yield f"nobody raises {step['sequenceTrigger']}"


def step_faults(step, cards, packs, first_cards):
    name, action = step.get("triggerId", "").partition("(")[::2]
    condition, parameter = step.get("triggerCondition", ""), step.get("triggerConditionParameter", "")
    for element in BY_NAME.findall(step.get("pointOfInterest", "") + ("" if condition != "IsShown" else parameter)):
        if element not in elements():
            yield f"no screen has a {element}"
    if condition == "IsActiveView" and f"VIEW_ID({parameter})" not in sources(".h"):
        yield f"there is no {parameter}"
    named = [one for one in (action[:-1], parameter) if re.match(r"(Flat|Resto|Shop|Utilities|Prop|Wooden)_", one)]
    for card in named:
        if card not in cards:
            yield f"there is no card {card}"
        elif step["sequence"] in lessons.FIRST_MINUTES and card not in first_cards:
            yield f"the first pack lacks {card}"
    if step.get("packReward") and step["packReward"] not in packs:
        yield f"there is no pack {step['packReward']}"
    for text in step.get("text", ()):
        if texts().get(text) != LANGUAGES:
            yield f"{text} is not there in all languages"
    flags = re.search(r"enum class HUDElementFlag : \w+ \{(.*?)\}", sources(".h"), re.S)[1]
    for field in ("hudElementsToHide", "hudElementsToEnable"):
        for flag in filter(None, step.get(field, "").split(";")):
            if not re.search(rf"\b{flag} =", flags):
                yield f"the HUD has no {flag}"
    if not step.get("text") and not name:
        yield "nothing happens"
    if step.get("partialBlockPanel") and "pointOfInterest" not in step:
        yield "nothing to press"


def each_step(check):
    return [f"lesson {row['sequence']}, step {row['step']}: {fault}" for rows in lessons.LESSONS for row in rows for fault in check(row)]


def faults(tables):
    cards = {row["identificationName"] for name, rows in tables.items() if name.startswith("JSONFiles/ParkEntity")
             for row in rows if "identificationName" in row}
    packs = {row["identificationName"]: row for row in tables["JSONFiles/CardPackData"]}
    found, numbers = [], [rows[0]["sequence"] for rows in lessons.LESSONS]
    found += [f"lesson {number}: there are two" for number in set(numbers) if numbers.count(number) > 1]
    found += each_step(lambda step: step_faults(step, cards, packs, packs["Pack_Tutorial_01"]["forcedCardId"]))
    found += [f"lesson {rows[0]['sequence']}: skips {other}, which there is not" for rows in lessons.LESSONS
              for other in rows[0].get("skipDependency", ()) if other not in numbers]
    found += [f"lesson {rows[0]['sequence']}: says nothing" for rows in lessons.LESSONS if not any("text" in row for row in rows)]
    said = {text for rows in lessons.LESSONS for row in rows for text in row.get("text", ())}
    return found + [f"no lesson says {key}" for key in texts() if key.startswith("lesson__") and key not in said]


def main():
    folder = ROOT / "assets/JSONFiles"
    tables = {f"JSONFiles/{path.stem}": json.loads(path.read_text(encoding="utf-8"))
              for name in ("ParkEntity*", "CardPackData") for path in folder.glob(f"{name}.json")}
    print("\n".join(faults(tables) + each_step(game_faults)) or "Everybody can follow.")


if __name__ == "__main__":
    main()
