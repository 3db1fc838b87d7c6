#!/usr/bin/env python3
"""Writes TextTables.h beside it: letters, digits and case pairs of all scripts, as ranges."""
import pathlib
import unicodedata

CHARACTERS = [c for c in range(0x110000) if not 0xD800 <= c < 0xE000]
TURKISH = {0x130, 0x131}


def ranges(test):
    """First and last of each run of characters that pass."""
    found = []
    for c in CHARACTERS:
        if not test(chr(c)):
            continue
        if found and found[-1][1] == c - 1:
            found[-1][1] = c
        else:
            found.append([c, c])
    return found


def mapped(c, change):
    other = change(chr(c))
    return ord(other) if len(other) == 1 and c not in TURKISH else c


def mappings(change, extra=None):
    """First, last, step and distance of each run of characters that move by the same distance."""
    found = []
    for c in CHARACTERS:
        other = mapped(c, change)
        if other == c and extra:
            other = extra.get(c, c)
        if other == c:
            continue
        distance = other - c
        if found and found[-1][3] == distance:
            first, last, step, _ = found[-1]
            gap = c - last
            if gap <= 2 and (first == last or gap == step):
                found[-1][1:3] = [c, gap]
                continue
        found.append([c, c, 1, distance])
    return found


def table(kind, name, rows):
    text = ", ".join("{" + ", ".join(str(v) for v in row) + "}" for row in rows)
    return f"inline constexpr {kind} {name}[] = {{{text}}};\n"


# Some small letters have no single capital but are the small form of a title letter; sharp s has no capital in use.
small = {mapped(c, str.lower): c for c in CHARACTERS if unicodedata.category(chr(c)) == "Lt" and mapped(c, str.lower) != c}
pathlib.Path(__file__).with_name("TextTables.h").write_text(
    "#pragma once\n"
    f"// Written by TextTables.py from version {unicodedata.unidata_version} of the Unicode data. Not for reading.\n"
    "#include <cstdint>\n\n"
    "// clang-format off\n"
    "namespace engine {\n\n"
    "struct CharacterRange { char32_t first, last; };\n"
    "struct CaseRange { char32_t first, last; uint32_t step; int32_t distance; };\n"
    + table("CharacterRange", "LETTERS", ranges(lambda c: unicodedata.category(c).startswith("L")))
    + table("CharacterRange", "DIGITS", ranges(lambda c: unicodedata.category(c) == "Nd"))
    + table("CaseRange", "TO_UPPER", mappings(str.upper, small))
    + table("CaseRange", "TO_LOWER", mappings(str.lower))
    + "\n}  // namespace engine\n// clang-format on\n")
