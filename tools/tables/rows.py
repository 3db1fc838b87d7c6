"""What all generated tables share: the game's enumerations by name, and rows written one a line."""
import json
import pathlib
import re

ROOT = pathlib.Path(__file__).resolve().parents[2]
MEMBERS = re.compile(r"enum class (\w+)[^{;]*\{(.*?)\}", re.S)
MORE_MEMBERS = re.compile(r"^ENUM_MEMBER\((\w+), (\w+), (\d+)\)", re.M)  # that classes bring along
COMMENT = re.compile(r"//[^\n]*|/\*.*?\*/", re.S)


def _members(text):
    numbers, number = {}, -1
    for member in filter(None, (part.strip() for part in COMMENT.sub("", text).split(","))):
        name, _, value = (part.strip() for part in member.partition("="))
        number = numbers[value] if value in numbers else int(value, 0) if value else number + 1
        numbers[name] = number
    return numbers


def _enumerations():
    found = {}
    for header in sorted((ROOT / "game").rglob("*.h")):
        for name, members in MEMBERS.findall(COMMENT.sub("", header.read_text(encoding="utf-8"))):
            try:
                found[name] = _members(members)
            except ValueError:  # values that are computed: none that tables hold
                continue
    for source in sorted((ROOT / "game").rglob("*.*")):
        for name, member, value in MORE_MEMBERS.findall(source.read_text(encoding="utf-8")):
            found[name][member] = int(value)
    return found


ENUMERATIONS = _enumerations()


def number(enumeration, member):
    """The number of an enumeration's member, as tables store it."""
    return ENUMERATIONS[enumeration][member]


def text(rows):
    """A table as text: a list with one row a line, so that a change of one row is one line of a diff."""
    lines = (json.dumps(row, ensure_ascii=False, separators=(",", ":")) for row in rows)
    return "[\n" + ",\n".join(lines) + "\n]\n" if rows else "[]\n"
