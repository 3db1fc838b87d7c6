#!/usr/bin/env python3
"""Writes ViewRegistrar.json, ModalPanelRegister.json and the L10N tables into assets/ from screens/, where each feature has one file for its
views, pop-ups and texts. With --check it changes nothing and names the files that differ from what it would write.

    view MainHUDView layer=Main keepAlive              a screen; its template is UI/Views/MainHUDView, or another with template=Name
    view ConfirmationView dialog                       stands among the dialogs instead of on a layer
    view PeepView layer=Panel besideSelection          flags tell what it is to others: see ViewRecord in game/ViewManager/ViewRegistrar.h
    view ShopView dialog sounds=Menu hud=Nothing       what it does around it while it is open: see the same record
    view SplashView layer=Splash silent // a curtain   it isn't heard when it opens and closes, and why not
    view MissionView layer=Panel later                 its code is still to be written: nothing leads to it, for the game does not know it yet
    popup LevelUpView GameplayPopup                    which kind of pop-up it is; "designed" behind it: designers' data may open it
    hud__build: Build | Bauen | Construir | ...        a text in all languages, in the order of LANGUAGES
    // a remark

Within a text \\n begins a new line. "=" in place of the English: make.py writes it, from cards.py.
"""
import json
import pathlib
import re
import sys

ROOT = pathlib.Path(__file__).resolve().parents[2]
LANGUAGES = ("en", "de", "es", "fr", "it", "ja", "ko", "nl", "ptBR", "ru", "sv")
CARD_TEXTS = ("card_name__", "card_desc__", "card_type__")
FLAGS = {"keepAlive", "ofPark", "ofGame", "building", "besideSelection"}
# The enumerations of that record, in their order.
AROUND = {"sounds": ("Popup", "Menu", "Level", "None"), "hud": ("All", "AllButIcons", "Values", "Nothing"),
          "markers": ("All", "AllButThoughts", "Nothing")}
REGISTRAR, REGISTER = ROOT / "assets/UI/ViewRegistrar.json", ROOT / "assets/UI/ModalPanelRegister.json"


def table_path(language):
    return ROOT / f"assets/JSONFiles/L10N_{language}.json"


def read(path):
    return json.loads(path.read_text(encoding="utf-8"))


class Screens:
    """What all files of the features say together."""

    def __init__(self, layers):
        self.layers = [layer["layerName"] for layer in layers]
        self.views, self.panels, self.texts, self.faults = {}, {}, {}, []
        self.later = set()
        for path in sorted((ROOT / "tools/tables/screens").glob("*.txt")):
            for number, line in enumerate(path.read_text(encoding="utf-8").splitlines(), 1):
                line = line.rstrip(" ")
                if not line or line.startswith("//"):
                    continue
                try:
                    self.add(line)
                except (ValueError, KeyError, IndexError) as fault:
                    self.faults.append(f"{path.relative_to(ROOT)}:{number}: {fault or 'not understood'}")

        self.look_for_popups_without_kind()

    def look_for_popups_without_kind(self):
        """The queue would never open them."""
        asked = re.compile(r"RequestDisplay\(\s*\{(?:\.viewID = )?View::(\w+)")
        for path in sorted((ROOT / "game").rglob("*.cpp")):
            for name in asked.findall(path.read_text(encoding="utf-8")):
                if name not in self.panels:
                    self.faults.append(f"{path.relative_to(ROOT)}: {name} needs a line `popup {name} ...`")

    def add(self, line):
        kind, _, rest = line.partition(" ")
        if kind == "view":
            words, _, remark = rest.partition(" // ")
            self.view(*words.split(), remark=remark)
        elif kind == "popup":
            self.popup(*rest.split(" //")[0].split())
        else:
            self.text(line)

    @staticmethod
    def once(entries, name, value):
        if name in entries:
            raise ValueError(f"{name} is there already")
        entries[name] = value

    def view(self, name, *words, remark=""):
        row, template = {"viewID": name}, name
        for word in words:
            key, _, value = word.partition("=")
            if key == "layer":
                row["layer"] = self.layers.index(value)
            elif key == "template":
                template = value
            elif key == "dialog":
                row["isDialog"] = True
            elif key in FLAGS:
                row[key] = True
            elif value in AROUND.get(key, ()):
                row[key] = AROUND[key].index(value)
            elif key == "silent" and remark:
                row["sounds"] = AROUND["sounds"].index("None")
            elif key == "later":
                self.later.add(name)
            else:
                raise ValueError(f"a view has no {word}" + " without a remark why" * (key == "silent"))
        if ("layer" in row) == ("isDialog" in row):
            raise ValueError(f"{name} needs a layer, or is a dialog")
        row["view"] = template if "/" in template else f"UI/Views/{template}"
        self.once(self.views, name, row)

    def popup(self, name, kind, designed=""):
        self.once(self.panels, name, (designed == "designed", {"viewName": name, "panelType": kind}))

    def text(self, line):
        key, colon, values = line.partition(": ")
        if not colon or " " in key and not key.startswith("m_"):
            raise ValueError("a text is key: English | German | ...")
        values = [value.strip(" ").replace("\\n", "\n") for value in values.split(" | ")]
        if len(values) > len(LANGUAGES):
            raise ValueError(f"{key} has more texts than there are languages")
        self.once(self.texts, key.replace("\\n", "\n"), values)

    def files(self, layers):
        """All files as they should be: path and text."""
        views = [view for name, view in sorted(self.views.items()) if name not in self.later]
        yield REGISTRAR, '{\n  "layers": ' + rows(layers) + ',\n  "viewRecords": ' + rows(views) + "\n}\n"
        panels = [panel for name, panel in sorted(self.panels.items()) if name not in self.later]
        designed, coded = (rows(row for is_designed, row in panels if is_designed == wanted) for wanted in (True, False))
        yield REGISTER, f'{{\n  "designControlledPanels": {designed},\n  "codeControlledPanels": {coded}\n}}\n'
        for place, language in enumerate(LANGUAGES):
            texts = [{"strId": key, "strValue": values[place]} for key, values in self.texts.items()
                     if place < len(values) and values[place] not in ("", "=")]
            if language == "en":
                texts += [row for row in read(table_path(language)) if row["strId"].startswith(CARD_TEXTS)]
            lines = ",\n".join(json.dumps(row, ensure_ascii=False, separators=(",", ":")) for row in texts)
            yield table_path(language), f"[\n{lines}\n]\n"


def rows(records):
    lines = ",\n".join("    " + json.dumps(record, ensure_ascii=False) for record in records)
    return f"[\n{lines}\n  ]" if lines else "[]"


def run():
    layers = read(REGISTRAR)["layers"]
    screens = Screens(layers)
    if screens.faults:
        print("\n".join(screens.faults))
        return 1
    different = [(path, text) for path, text in screens.files(layers) if path.read_text(encoding="utf-8") != text]
    for path, text in different:
        if "--check" in sys.argv:
            print(path.relative_to(ROOT))
        else:
            path.write_text(text, encoding="utf-8")
    return bool(different) and "--check" in sys.argv


if __name__ == "__main__":
    sys.exit(run())
