#!/usr/bin/env python3
"""Writes the tables of all cards, and of what follows from the cards, into assets/. With --check it changes nothing and names the tables
that differ from what it would write.

balance.py holds the rule behind the numbers, cards.py and waterpark.py the cards themselves, tasks.py the missions, achievements,
challenges and scenarios, lessons.py the lessons, stats.py how stats are shown, seasons.py the year, offers.py the shop, news.py what pops
up, corporations.py, challengeparks.py and games.py what their names say. All other tables are written by hand.
"""
import collections
import json
import sys

sys.dont_write_bytecode = True
import balance
import cards
import challengeparks
import corporations
import fair
import games
import lessons
import news
import offers
import promises
import seasons
import stats
import tasks
import taught
import tracks
import waterpark
from rows import ROOT, number, text

FILTERED_SUBCATEGORIES = {"Foliage": "Foliage", "Statue": "Statue", "Props": "Special"}  # every other shelf is a theme
CONDITIONS = {"Resto": 7, "FlatRide": 8, "Shop": 9, "BYO": 10, "Station": 29, "Thrill": 30}  # ids in CardTypeCondition and FilterCondition
CARD_TEXTS = ("card_name__", "card_desc__", "card_type__")
COASTER_BRICK, PARTS_BRICK, MORE_BRICKS = 1, 2, 3
BLUEPRINT_SLOTS = 3
WATER_PARK_LEVEL = 8  # the player level that opens the water park
ADVENTURES = 12  # scenarios have the cards of the first player levels

# The booths that serve the park by the number of their template: id, rarity, unlocking level, footprint, what they do, name and sentence.
# The main park knows a fixed set of these numbers; others are left out of its menu.
SERVICES = {
    "160": ("Utilities_Toilets", "Common", 1, (2, 2, 3), "Bathroom", "Toilets", "The most popular attraction after the second drink."),
    "161": ("Utilities_Janitor", "Common", 2, (2, 2, 3), "Janitor", "Janitor’s Hut", "Three brooms, one legend."),
    "163": ("Utilities_Information", "Common", 5, (2, 2, 3), "Infobooth", "Information",
            "Knows where everything is. Ask about the meaning of life at your own risk."),
    "162": ("Utilities_Maintenance", "Common", 6, (2, 2, 3), "Maintenance", "Repair Shop", "If it moves and should not: tape."),
}


# What the first lessons work with. The missions of the tutorial add what they ask for to the first pack.
LESSONS = {
    "Pack_Tutorial_01": ("Shop_GiantTeddyBearStand", "Flat_Teacups", "Prop_OakTree", "Prop_FlowerBed"),
    "Pack_Tutorial_03": ("Flat_MerryGoRound", "Flat_SpiralSlide", "Prop_GardenGnome"),  # the first is upgraded then
    "Pack_Tutorial_07": ("Wooden_BasePiecesSet", "Wooden_ChainAndBrake", "Wooden_BasicStation", "Wooden_BasicTrain", "Wooden_HellixDown",
                         "Wooden_BluePrint_01"),
    "Pack_Tutorial_09": ("Utilities_Janitor", "Shop_BalloonBunch"),
}


def is_painted(identity):
    """Whether the model has surfaces that colour cards change."""
    model = ROOT / "assets/Models" / f"{identity}.model"
    return identity.startswith(("Flat_", "Resto_", "Shop_", "Prop_", "WP_")) and model.exists() and "main" in model.read_text().split()


class Park:
    """The cards of one kind of park, as rows of its card tables."""

    def __init__(self, folder, texts, unlock=lambda level: {"levelUnlock": level}, last=1000):
        self.folder, self.texts, self.unlock, self.last = folder, texts, unlock, last
        self.tables = collections.defaultdict(list)  # in the order in which they are first named
        self.names = []
        self.kinds = {}  # the tables of cards, numbered

    def has(self, card):
        return card[2] <= self.last

    def card(self, table, identity, rarity, level, kind, family, menu, name, description, theme=None, weight=None, **more):
        """A row with what all cards have. A field that the row does not name keeps its default in the game."""
        self.texts[f"card_name__{identity}"], self.texts[f"card_desc__{identity}"] = name, description
        # Its place on the map among those of its level. A new card at the end of its list changes no other's.
        index = 1000 * self.kinds.setdefault(table, len(self.kinds) + 1) + len(self.tables[table])
        row = {"identificationName": identity, "isIn": True, "index": index,
               "weight": balance.RARITIES[rarity].weight if weight is None else weight,
               "locNameId": f"card_name__{identity}", "locDescId": f"card_desc__{identity}", "locInfoId": f"card_desc__{identity}",
               **self.unlock(level), "cardRarity": number("CardRarityEnum", rarity),
               "cardType": number("CardTypeEnum", kind), "cardFamily": number("CardFamilyEnum", family)}
        if menu:
            category, sub_category, menu_filter = menu
            row |= {"category": number("CategoryEnum", category), "subCategory": number("SubCategoryEnum", sub_category),
                    "filter": number("FilterEnum", menu_filter)}
        if theme:
            row["theme"] = number("FilterEnum", theme)
        if kind == "BYO" or is_painted(identity):
            row["isColorCustomizable"] = True
        if pack := offers.pack_of(kind, theme):
            row["relatedShopPack"] = pack
        row |= more
        if does := [brick for brick, (card, *_) in enumerate(cards.BEHAVIOURS, start=MORE_BRICKS) if card == identity]:
            row["brickIds"] = [*row.get("brickIds", []), *does]
        self.names.append(identity)
        self.tables[table].append(row)
        return row

    def row(self, identity):
        return next(row for rows in self.tables.values() for row in rows if "cardType" in row and row["identificationName"] == identity)

    def building(self, size, rarity, level, share):
        length, width, height = size
        return {"length": length, "width": width, "height": height, "bubbleHeight": float(height),
                "placingCost": balance.cost(level, rarity, share), "placingLimitation": list(balance.RARITIES[rarity].limits)}

    def booth(self, size, rarity, level):
        """A park needs more of these than of any ride."""
        levels = range(balance.RARITIES[rarity].levels)
        return self.building(size, rarity, level, 0.5) | {"placingLimitation": [3 + 2 * step for step in levels]}

    def attraction(self, size, rarity, level, guests, share):
        capacity, price, storage = balance.earnings(level, rarity, guests, share)
        return self.building(size, rarity, level, share) | {"storage": storage, "maxCapacity": capacity, "defaultPrice": price}

    def ride(self, ride, table="ParkEntityRides", **more):
        identity, rarity, level, guests, size, capacity, (excitement, intensity, nausea), theme, name, description = ride
        levels = balance.RARITIES[rarity].levels
        self.card(table, identity, rarity, level, "FlatRide", "Flat", ("Attraction", "Ride", guests), name, description, theme,
                  **self.attraction(size, rarity, level, capacity, 1.0), durability=balance.durability(rarity),
                  excitement=balance.by_level(rarity, excitement, balance.LEVEL_QUALITY), intensity=[intensity] * levels,
                  nausea=[nausea] * levels, range=6, use3DcardRender=True, **more)

    def resto(self, resto, table="ParkEntityResto", **more):
        identity, rarity, level, food_type, size, capacity, food, hygiene, theme, name, description = resto
        levels = balance.RARITIES[rarity].levels
        self.card(table, identity, rarity, level, "Resto", "Flat", ("Attraction", "Restaurant", "FoodAndDrink"), name,
                  description, theme, **self.attraction(size, rarity, level, capacity, 0.9), foodType=number("FoodTypeEnum", food_type),
                  food=balance.by_level(rarity, food, balance.LEVEL_QUALITY), hygiene=[hygiene] * levels,
                  **{"range": self.reach(levels, 7)} | more)

    def shop(self, shop, table="ParkEntityShop", **more):
        identity, rarity, level, size, capacity, fun, theme, name, description = shop
        self.card(table, identity, rarity, level, "Shop", "Flat", ("Attraction", "Shop", "Shop"), name, description, theme,
                  **self.attraction(size, rarity, level, capacity, 0.8), fun=balance.by_level(rarity, fun, balance.LEVEL_QUALITY), range=6,
                  **more)

    def prop(self, prop, table="ParkEntityProp", **more):
        identity, rarity, level, shelf, size, decoration, reach, theme, name, description = prop
        limits = [10 + 5 * step for step in range(balance.RARITIES[rarity].levels)]
        self.card(table, identity, rarity, level, "Prop", "Prop",
                  ("Decoration", FILTERED_SUBCATEGORIES.get(shelf, "Theme"), shelf), name, description, theme,
                  **self.building(size, rarity, level, 0.02 * decoration) | {"placingLimitation": limits},
                  range=self.reach(balance.RARITIES[rarity].levels, reach, 4), decoration=balance.by_level(rarity, decoration, 0.2), **more)

    @staticmethod
    def reach(levels, first, each=3):
        """A range in tiles that grows by one with every few levels."""
        return [first + step // each for step in range(levels)]

    def coaster(self, coaster):
        kind, level, rarity, capacity, (excitement, intensity, nausea), length, name, description, inserts = coaster
        levels, folder = balance.RARITIES[rarity].levels, "CoasterWater/" if kind in ("LogFlume", "Aquatube") else "Coaster/"
        coaster_type = {"coasterType": number("CoasterTypeEnum", kind)}
        menu = ("Attraction", "Coaster", kind)
        guests, price, storage = balance.earnings(level, rarity, capacity * balance.COASTER_TRAINS, balance.COASTER_INCOME)
        placing = {"placingCost": balance.cost(level, rarity, balance.COASTER_COST), "placingLimitation": [2]}
        bricks = {"brickIds": [COASTER_BRICK, PARTS_BRICK]}
        self.card("ParkEntityCoasterBYO", f"{kind}_BYO", rarity, level, "BYO", "BYO", menu, name, description, weight=0, **bricks,
                  **coaster_type, **placing, defaultPrice=price, range=8)
        self.card("ParkEntityCoasterBaseSet", f"{kind}_BasePiecesSet", rarity, level, "BaseSet", "BaseSet", menu, f"{name}: Track",
                  "More track, more fun, more screaming.", **coaster_type,
                  excitement=balance.by_level(rarity, excitement, balance.LEVEL_QUALITY), intensity=[intensity] * levels,
                  nausea=[nausea] * levels, lengthBonus=[length * step // max(1, levels - 1) for step in range(levels)])
        self.card("ParkEntityCoasterBaseTrain", f"{kind}_BasicTrain", rarity, level, "Train", "BaseSet", menu, f"{name}: Train",
                  "Hands up. Hats off.", **coaster_type, maxCapacity=guests)
        self.card("ParkEntityCoasterChainAndBrake", f"{kind}_ChainAndBrake", rarity, level, "TrackModifier", "BaseSet", menu,
                  f"{name}: Brakes", "Up is the chain’s job. Stopping is nobody’s favourite.", **coaster_type,
                  durability=balance.durability(rarity))
        self.card("ParkEntityCoasterBaseStation", f"{kind}_BasicStation", rarity, level, "Station", "BaseSet", menu, f"{name}: Station",
                  "Where brave people change their minds.", length=2, width=5, height=3, bubbleHeight=3.0, placingLimitation=[2],
                  storage=storage, maxCapacity=[0], defaultPrice=price, **coaster_type, resourceFolder=folder)
        for part in ("BasePiecesSet", "ChainAndBrake", "BasicTrain", "BasicStation"):
            self.tables["CoasterRecipe"].append(coaster_type | {
                "coaster": f"{kind}_BYO", "card": f"{kind}_{part}", "coasterTrain": f"{kind}_BasicTrain",
                "trackPlaceHolder": f"{kind}Track", "resourceFolder": folder})
        for identity, its_rarity, its_level, (more_excitement, more_intensity, more_nausea), inversion, its_name, its_text in inserts:
            if its_level <= self.last:
                many = balance.RARITIES[its_rarity].levels
                self.card("ParkEntityCoasterSpecialInsert", identity, its_rarity, its_level, "SpecialInsert", "TrackInsert", menu, its_name,
                          its_text, **coaster_type, excitement=balance.by_level(its_rarity, more_excitement, balance.LEVEL_QUALITY),
                          intensity=[more_intensity] * many, nausea=[more_nausea] * many,
                          placingLimitation=[1 + step // 2 for step in range(many)], inversion=inversion, file=identity,
                          forceAirTime=cards.AIR_TIME.get(identity, -1),
                          isMirroreable=True)
        for slot in range(BLUEPRINT_SLOTS):
            self.card("ParkEntityCoasterBlueprint", f"{kind}_BYO_Custom{slot + 1 if slot else ''}", rarity, level, "Blueprint", "Blueprint",
                      ("Attraction", "Blueprint", kind), f"My {name}", "Drawn by you. The applause is yours too.", weight=0,
                      removeFromCollectionCalculation=True, **bricks, **coaster_type, **placing, defaultPrice=price)

    def coaster_extras(self, kinds):
        """Premade coasters, and better trains and stations."""
        for identity, kind, rarity, level, name, description in kinds.BLUEPRINTS:
            own = self.row(f"{kind}_BYO")
            self.card("ParkEntityCoasterBlueprint", identity, rarity, level, "Blueprint", "Blueprint", ("Attraction", "Blueprint", kind), name,
                      description, brickIds=own["brickIds"], coasterType=own["coasterType"], placingCost=own["placingCost"],
                      defaultPrice=own["defaultPrice"], placingLimitation=[1])
        for table, modifiers, kind, field in (("ParkEntityCoasterTrain", kinds.TRAINS, "Train", "maxCapacity"),
                                              ("ParkEntityCoasterStation", kinds.STATIONS, "Station", "storage")):
            for identity, coaster, rarity, level, bonus, name, description in modifiers:
                self.card(table, identity, rarity, level, kind, "Modifier", ("Attraction", "Coaster", coaster), name, description,
                          coasterType=number("CoasterTypeEnum", coaster), **{field: balance.by_level(rarity, bonus, 0.3)})

    def service(self, identification, service):
        """A booth of the main park. What it does stands in bricks and modifiers of its own, numbered after its template."""
        identity, rarity, level, size, kind, name, description = service
        levels, base = balance.RARITIES[rarity].levels, int(identification) * 10
        stats = {"CoverageRange": self.reach(levels, 8, 2)}
        if kind == "Bathroom":
            stats |= {"MaxCapacity": balance.by_level(rarity, 10, 0.15), "Hygiene": balance.by_level(rarity, 20, 0.1)}
        bricks = []
        for stat, values in stats.items():
            bricks.append(base + len(bricks))
            self.modifier(bricks[-1], stat, "Addition", values, f"stat__{stat}__name", f"stat__{stat}__desc")
            self.tables["StatProviderBrickData"].append({"uniqueId": bricks[-1], "modifierId": bricks[-1], "shouldBeDisplayed": True})
        coverage = {"Bathroom": "BathroomCoverage", "Janitor": "JanitorCoverage", "Infobooth": "InformationCoverage",
                    "Maintenance": "MaintenanceCoverage"}[kind]
        indicator = {"Bathroom": 354, "Janitor": 355, "Infobooth": 356, "Maintenance": 357}[kind]
        bricks.append(base + 5)
        self.tables["CoverageBrickData"].append({
            "uniqueId": base + 5, "requiresConnectionToEntrance": True, "stat": number("StatEnum", coverage),
            "type": number("CoverageTypeEnum", kind), "statSprite": "SmallStatIcons/img_UI_iconRange", "shouldBeDisplayed": True,
            "placementIndicatorId": indicator if kind in ("Bathroom", "Janitor") else -1})
        if kind == "Janitor":
            bricks.append(base + 7)
            self.tables["PeepSpawnerBrickData"].append({"uniqueId": base + 7})
        if kind in ("Infobooth", "Maintenance"):
            helps = ("Durability", "DurabilityBonus", [180 + 60 * step for step in range(levels)], ["FlatRide", "BYO", "Station"])
            informs = ("InfoBoothInfluenceCount", "InfoBoothInfluenceCount", [1] * levels, ["Resto", "FlatRide", "Shop", "BYO", "Station"])
            affected, shown, values, on = helps if kind == "Maintenance" else informs
            self.modifier(base + 6, affected, "Addition", values, f"stat__{shown}__name", f"stat__{shown}__desc", on)
            self.tables["InfluenceBrickData"].append({
                "uniqueId": base + 6, "modifierId": base + 6, "shouldBeDisplayed": kind == "Maintenance", "requiresConnectionToEntrance": True,
                "effectDisplayPriority": 1, "effectDisplayColor": "#FFFF00", "influencingStat": number("StatEnum", shown),
                "influencingStatSprite": f"SmallStatIcons/{shown}", "placementIndicatorId": indicator,
                "rangeStat": number("StatEnum", "CoverageRange")})
            bricks.append(base + 6)
        bricks.append(self.display(base, kind, coverage))
        self.card("ParkEntityUtilities", identity, rarity, level, "Utilities", "Access", ("Attraction", "Service", "Utilities"), name,
                  description, identification=identification, brickIds=bricks, **self.booth(size, rarity, level))

    def display(self, base, kind, coverage):
        """What a booth shows while it is selected: the paths that it serves, the buildings that it helps, or both in turns."""
        paths = {"uniqueId": base + 8, "selfPlacementIndicatorIconPath": f"SmallStatIcons/{coverage}",
                 "selfPlacementIndicatorStatToDisplay": number("StatEnum", coverage), "showPathCoverage": True}
        buildings = {"uniqueId": base + 9, "influenceBrickId": base + 6, "highlightInfluencedEntities": True}
        if kind == "Maintenance":
            self.tables["InfluenceAndCoverageDisplayBrickData"].append(buildings | {
                "selfPlacementIndicatorIconPath": paths["selfPlacementIndicatorIconPath"],
                "selfPlacementIndicatorStatToDisplay": number("StatEnum", coverage),
                "influencePlacementIndicatorIconPath": "SmallStatIcons/DurabilityBonus",
                "areaOfEffectType": number("AreaOfEffectTypeEnum", "Grid"), "areaOfEffectStat": number("StatEnum", "DurabilityBonus")})
            return base + 9
        self.tables["CoverageDisplayBrickData"].append(paths)
        if kind != "Infobooth":
            return base + 8
        self.tables["InfluenceDisplayBrickData"].append(buildings | {
            "influencePlacementIndicatorIconPath": "SmallStatIcons/InfoBoothInfluenceCount", "showAreaOfEffect": True})
        self.tables["DisplayTogglingBrickData"].append({
            "uniqueId": base + 4, "displayBrickIds": [base + 8, base + 9],
            "toggleButtonImagePaths": ["SmallStatIcons/PathCoverage", "SmallStatIcons/InfoBoothInfluenceCount"]})
        return base + 4

    def modifier(self, identity, stat, how, values, name, description, on=()):
        self.tables["StatModifier"].append({
            "modifierId": identity, "name": name, "sprite": f"SmallStatIcons/{stat}", "description": description,
            "modificationType": number("ModificationTypeEnum", how), "inputValue": number("InputValueEnum", "ModifiedStatValue"),
            "level": values, "orConditionIds": [CONDITIONS[kind] for kind in on], "affectedStat": number("StatEnum", stat)})

    def booths(self):
        """The services of all parks but the main one, whose bricks they share."""
        before = {name: list(rows) for name, rows in self.tables.items()}
        for identification, (identity, rarity, level, *rest) in SERVICES.items():
            self.service(identification, (identity, rarity, min(level, 4), *rest))
        for name in [name for name in self.tables if name.endswith("BrickData") or name == "StatModifier"]:
            if name in before:
                self.tables[name] = before[name]
            else:
                del self.tables[name]

    def give(self, *identities):
        """Buildings that cost nothing, so that a player who has spent everything can begin again."""
        for row in self.tables["ParkEntityRides"] + self.tables["ParkEntityResto"]:
            if row["identificationName"] in identities:
                row["placingCost"] = 0

    def start_with(self, *identities):
        for table in self.tables.values():
            for row in table:
                if row.get("identificationName") in identities and "isIn" in row:
                    row["availableOnStart"] = True


def main_park(texts):
    park = Park("JSONFiles", texts)
    for ride in cards.RIDES:
        park.ride(ride, **({"miniGame": True} if ride[0] in cards.GAMES else {}))
    for *ride, bonus, reach, name, description in cards.WHEELS:
        levels = balance.RARITIES[ride[1]].levels
        park.ride((*ride, name, description), "ParkEntityGiantWheel", excitementBonus=balance.by_level(ride[1], bonus, 0.2),
                  influenceRange=park.reach(levels, reach))
    for resto in cards.RESTOS:
        park.resto(resto)
    for shop in cards.SHOPS:
        park.shop(shop)
    for prop in cards.PROPS:
        park.prop(prop)
    helpers(park)
    for coaster in cards.COASTERS:
        park.coaster(coaster)
    park.coaster_extras(cards)
    for identification, service in SERVICES.items():
        park.service(identification, service)
    extra_services(park)
    for identity, rarity, level, code, name, description in cards.COLOURS:
        park.card("ParkEntityColor", identity, rarity, level, "Color", "Color", ("Customisation", "Color", "Color"), name, description,
                  colorCode=code)
    for index, expert in enumerate(cards.EXPERTS):
        hire(park, 500 + index, expert)
    for identity, level, (length, width, height), decoration, reach, name, description in cards.TROPHIES:
        park.card("ParkEntityProp", identity, "Special", level, "Prop", "Prop", ("Decoration", "Statue", "Statue"), name, description, weight=0,
                  achievementUnlock=identity, length=length, width=width, height=height, bubbleHeight=float(height), placingLimitation=[1],
                  range=[reach], decoration=[decoration])
    souvenirs(park)
    seasons.add_cards(park)
    corporations.add_cards(park)
    park.tables["CoasterBrickData"].append({"uniqueId": COASTER_BRICK})
    park.tables["HierarchyBrickData"].append({"uniqueId": PARTS_BRICK})
    for brick, (_, table, row) in enumerate(cards.BEHAVIOURS, start=MORE_BRICKS):
        park.tables[table].append({"uniqueId": brick, **row})  # for all parks
    park.start_with("Flat_MerryGoRound", "Resto_BurgerStand", "Shop_GiantTeddyBearStand", "Utilities_Toilets", "Prop_FlowerBed",
                    "Utilities_PhotoBooth")
    park.give("Flat_MerryGoRound", "Resto_BurgerStand")
    return park


def souvenirs(park):
    """A snow globe from each scenario, for who has reached all its goals. Its texts are the scenario's."""
    for index, (name, *_) in enumerate(tasks.SCENARIOS):
        identity = tasks.souvenir(name)
        park.card("ParkEntityProp", identity, "Special", 12, "Prop", "Prop", ("Decoration", "Statue", "Statue"), "", "", weight=0,
                  removeFromCollectionCalculation=True, length=1, width=1, height=2, bubbleHeight=2.0, placingLimitation=[2],
                  placingCost=tasks.SOUVENIR_PRICE * (index + 1), range=[tasks.SOUVENIR_REACH], decoration=[tasks.SOUVENIR_DECORATION + index],
                  locNameId=f"scenario__{name}__name", locDescId=f"scenario__{name}__desc", locInfoId=f"scenario__{name}__desc")
        for key in ("card_name__", "card_desc__"):
            del park.texts[key + identity]


def helpers(park):
    """What does something for those around it."""
    def levels(card):
        return balance.RARITIES[card[1]].levels

    def grows(card, first):
        return balance.by_level(card[1], first, 0.2)

    for *ride, calm, reach, name, description in cards.CALMING_RIDES:
        park.ride((*ride, name, description), "ParkEntitySkyDragonTemple", nauseaReduction=grows(ride, calm),
                  influenceRange=park.reach(levels(ride), reach))
    for *ride, income, reach, name, description in cards.EARNING_RIDES:
        park.ride((*ride, name, description), "ParkEntityRevenueBoostData", revenueBonus=grows(ride, income),
                  influenceRange=park.reach(levels(ride), reach))
    for ride in cards.QUIET_RIDES:
        park.ride(ride, "ParkEntityButterflyGarden")
    for *resto, income, reach, name, description in cards.EARNING_RESTOS:
        park.resto((*resto, name, description), "ParkEntityRestoWithRevenueBoost", revenueBonus=grows(resto, income),
                   range=park.reach(levels(resto), reach))
    for *shop, income, reach, name, description in cards.EARNING_SHOPS:
        park.shop((*shop, name, description), "ParkEntityShopWithRevenueBoost", revenueBonus=grows(shop, income), hasTypeSpecificBonus=True,
                  influenceRange=park.reach(levels(shop), reach), typeSpecificBonus=number("CardTypeEnum", "FlatRide"))
    for *shop, chance, name, description in cards.ROMANTIC_SHOPS:
        park.shop((*shop, name, description), "ParkEntityLovebirdsShop", doubleHeartBonus=grows(shop, chance))
    for *prop, income, name, description in cards.EARNING_PROPS:
        park.prop((*prop, name, description), "ParkEntityRevenueBoostProps", revenueBonus=grows(prop, income))
    for *prop, income, name, description in cards.GIFT_TREES:
        park.prop((*prop, name, description), "ParkEntityPropGiftTree", revenueBonus=grows(prop, income))
    for *prop, hearts, minutes, name, description in cards.HEART_PROPS:
        park.prop((*prop, name, description), "ParkEntityHeartGeneratingProp", heartGeneration=grows(prop, hearts),
                  productionTime=[minutes] * levels(prop))
    for *prop, colours, name, description in cards.FIREWORKS:
        park.prop((*prop, name, description), "ParkEntityPropWinterFirework", emitStep=1.5, totalSteps=4.0,
                  isParticlesColorCustomizable=True, **dict(zip(("red", "green", "blue"), colours, strict=True)))


def extra_services(park):
    """Entertainers, the collector and the photo booth. Their cards know by themselves what they do."""
    levels = balance.RARITIES["Common"].levels
    shelf = ("Attraction", "Service", "Utilities")
    for identity, level, reach, who, name, description in (
            ("Utilities_Entertainer_Panda", 3, 7, "Panda", "Pandora the Panda", "Black, white, and read all over the comics."),
            ("Utilities_Entertainer_Bunny", 8, 8, "Bunny", "Hopsworth", "Hides eggs all year. Nobody has told him."),
            ("Utilities_Entertainer_Owl", 21, 9, "Owl", "Professor Hoot", "Tells jokes that you get at midnight.")):
        park.card("ParkEntityEntertainer", identity, "Common", level, "Utilities", "Access", ("Attraction", "Service", "Entertainers"), name,
                  description, **park.booth((2, 2, 3), "Common", level), range=park.reach(levels, reach, 2),
                  entertainerType=number("EntertainerTypeEnum", who))
    rare = balance.RARITIES["Rare"].levels
    park.card("ParkEntityCollector", "Utilities_Collector", "Rare", 8, "Utilities", "Access", shelf, "Coin Collector",
              "Empties the tills around it and counts out loud.", identification="177", **park.booth((2, 2, 3), "Rare", 8),
              range=park.reach(rare, 6, 2))
    park.card("ParkEntitySecurityGuard", "Utilities_SecurityGuard", "Rare", 11, "Utilities", "Access", shelf, "Guard Post",
              "He has waved back four million times.", identification="180", **park.booth((2, 2, 3), "Rare", 11), range=park.reach(rare, 7, 2),
              heartGeneration=balance.by_level("Rare", 2, 0.2), productionTime=[180] * rare)
    park.card("ParkEntityJukebox", "Utilities_Jukebox", "Rare", 20, "Utilities", "Access", shelf, "Jukebox",
              "Knows one song for every queue.", feature=number("FeatureEnum", "Corporation_System"), identification="176",
              **park.building((2, 2, 3), "Rare", 20, 0.5), range=park.reach(rare, 5, 2), corpCoinGeneration=balance.by_level("Rare", 5, 0.2),
              productionTime=[360] * rare)
    epic = balance.RARITIES["Epic"].levels
    park.card("ParkEntityDragonEntertainer", "Utilities_Entertainer_Dragon", "Epic", 35, "Utilities", "Access",
              ("Attraction", "Service", "Entertainers"), "Ember the Dragon", "Guards teaspoons, and makes your statues look legendary.",
              **park.booth((2, 2, 3), "Epic", 35), range=park.reach(epic, 8, 2), entertainerType=number("EntertainerTypeEnum", "Dragon"),
              trophyDecoBoost=[2 + step // 3 for step in range(epic)])
    park.card("ParkEntityPhotoBooth", "Utilities_PhotoBooth", "Special", 1, "Utilities", "Access", shelf, "Photo Booth",
              "Four pictures, one of them good.", weight=0, identification="179", length=1, width=1, height=3, bubbleHeight=3.0,
              placingCost=200, placingLimitation=[1])


def hire(park, modifier, expert):
    identity, rarity, level, who, (stat, how, on, first), contract, rest, tickets, name, job, description = expert
    levels = balance.RARITIES[rarity].levels
    park.texts[f"card_type__{identity}"] = job
    park.modifier(modifier, stat, how, balance.by_level(rarity, first, 0.2), f"stat__{stat}__name", f"card_info__{identity}", on)
    park.card("ParkExperts", identity, rarity, level, "ParkExpert", "None", None, name, description,
              feature=number("FeatureEnum", "ParkExperts"), excludeFromLandmarks=True, customImage=identity.replace("_", ""), expertId=number("ExpertIdEnum", who),
              locTypeId=f"card_type__{identity}", locInfoId=f"card_info__{identity}", statModifierIds=[modifier], duration=[contract + 30 * step for step in range(levels)],
              cooldown=[max(30, rest - 10 * step) for step in range(levels)], activationCost=[tickets + step // 2 for step in range(levels)],
              effectDisplayPriority=modifier, effectDisplayColor="#00FF00")


def water_park(texts):
    """Here players own all cards from the start, and better them with fame alone."""
    park = Park("JSONFilesWP", texts, lambda level: {"levelUnlock": WATER_PARK_LEVEL - 1 + level})
    for ride in waterpark.RIDES:
        park.ride(ride)
    for resto in waterpark.RESTOS:
        park.resto(resto)
    for shop in waterpark.SHOPS:
        park.shop(shop)
    for prop in waterpark.PROPS:
        park.prop(prop)
    for coaster in waterpark.COASTERS:
        park.coaster(coaster)
    park.coaster_extras(waterpark)
    park.booths()
    park.start_with(*park.names)
    park.tables["CoasterBrickData"].append({"uniqueId": COASTER_BRICK})
    park.tables["HierarchyBrickData"].append({"uniqueId": PARTS_BRICK})
    return park


def scenarios(texts):
    """The cards that all scenarios share: the simpler ones, a few more each day."""
    park = Park("JSONFilesScenario/Scenario", texts, lambda level: {"dayUnlock": 1 + level // 4}, ADVENTURES)
    for ride in filter(park.has, cards.RIDES):
        park.ride(ride)
    for resto in filter(park.has, cards.RESTOS):
        park.resto(resto)
    for shop in filter(park.has, cards.SHOPS):
        park.shop(shop)
    for prop in filter(park.has, cards.PROPS):
        park.prop(prop)
    for coaster in cards.COASTERS:
        if coaster[1] <= park.last:
            park.coaster(coaster)
    park.booths()
    park.start_with("Flat_MerryGoRound", "Flat_Teacups", "Resto_BurgerStand", "Shop_GiantTeddyBearStand", "Utilities_Toilets",
                    "Utilities_Janitor", "Prop_OakTree", "Prop_FlowerBed")
    return park


def rarities(tables):
    for rarity, rule in balance.RARITIES.items():
        tables["CardPerRarity"].append({"rarity": number("CardRarityEnum", rarity), "levelAmount": rule.levels, "goldValue": rule.gold,
                                        "maxStored": rule.stored, "maxReceive": rule.given, "maxGive": rule.given})
        steps = zip(rule.merge, rule.cost, rule.xp, rule.stamps, strict=True)
        tables[f"{rarity}CardParameter"] += [
            {"level": level, "amountToMerge": merge, "costToMerge": cost, "xpGiven": xp, "stampCost": stamps}
            for level, (merge, cost, xp, stamps) in enumerate(steps, start=2)]
    tables["CardPerRarity"].append({"rarity": number("CardRarityEnum", "Special"), "levelAmount": 1, "goldValue": 100, "maxStored": 1,
                                    "maxReceive": 0, "maxGive": 0})


def follow_up(park):
    """Tables that name every card of the main park that they concern."""
    tables = park.tables

    def cards_of(kind):
        return [row for table in list(tables.values()) for row in table if row.get("cardType") == number("CardTypeEnum", kind)]

    tables["PrefabEntity"] += [{"identification": row["identification"], "identificationName": row["identificationName"]}
                               for row in cards_of("Utilities") if "identification" in row]
    names = {354: "Utilities_Toilets", 355: "Utilities_Janitor", 356: "Utilities_Information", 357: "Utilities_Maintenance"}
    shows = {354: ("PathCoverage", "Coverage", "BathroomCoverage"), 355: ("PathCoverage", "Coverage", "JanitorCoverage"),
             356: ("InfluenceOthersAndCoverage", "Coverage", "InfoBoothInfluenceCount"),
             357: ("InfluenceOthersAndCoverage", "Durability", "DurabilityBonus")}
    for identity, (how, tooltip, stat) in shows.items():
        tables["PlacementIndicatorData"].append(indicator(names[identity], identity, how, tooltip, stat))
    for row in cards_of("Prop"):
        tables["PlacementIndicatorData"].append(indicator(row["identificationName"], row["index"], "InfluenceOthers", "Decoration", "Decoration"))
    for index, row in enumerate(tables["ParkEntityGiantWheel"]):
        tables["PlacementIndicatorData"].append(
            indicator(row["identificationName"], 900 + index, "InfluenceOthers", "Excitement", "ExcitementBonus")
            | {"hasAdditionalIncludes": True, "cardType1": number("CardTypeEnum", "BYO")})
    helps = (("ParkEntitySkyDragonTemple", "NauseaReduction", "NauseaReduction"), ("ParkEntityRevenueBoostData", "Revenue", "RevenueBonus"),
             ("ParkEntityRestoWithRevenueBoost", "Revenue", "RevenueBonus"), ("ParkEntityShopWithRevenueBoost", "Revenue", "RevenueBonus"),
             ("ParkEntityDragonEntertainer", "None", "TrophyDecorationBonus"))
    for index, (table, tooltip, stat) in enumerate(helps):
        tables["PlacementIndicatorData"] += [indicator(row["identificationName"], 920 + index, "InfluenceOthers", tooltip, stat) for row in tables[table]]
    shown = [row for table in list(tables.values()) for row in table
             if row.get("levelUnlock") and "cardType" in row
             and "achievementUnlock" not in row and "seasonal" not in row and not row.get("removeFromCollectionCalculation")]
    shown.sort(key=lambda row: (row["levelUnlock"], row["index"]))
    tables["CardProgression"] += [{"identificationName": row["identificationName"], "index": row["index"]} for row in shown]


def indicator(name, identity, how, tooltip, stat):
    tooltips = ("None", "Coverage", "Decoration", "Excitement", "Revenue", "Durability", "CorporationCoins", "NauseaReduction")
    return {"identificationName": name, "id": identity, "placementIndicatorType": number("PlacementIndicatorTypeEnum", how),
            "toolTipTextType": tooltips.index(tooltip), "statToDisplay": number("StatEnum", stat), "icon": f"SmallStatIcons/{stat}"}


def table(name):
    return json.loads((ROOT / f"assets/JSONFiles/{name}.json").read_text(encoding="utf-8"))


def with_tutorial_packs():
    """The packs, most of them written by hand. Those of the tutorial hold what its missions and lessons need; what the lesson of upgrades works
    with comes often enough for one."""
    written = {pack["identificationName"]: pack for source in (seasons, offers) for pack in source.card_packs()}
    packs = [pack for pack in table("CardPackData") if pack["identificationName"] not in written] + list(written.values())
    wanted = [mission["setSpecific"] for mission in table("TutorialMission") if "setSpecific" in mission]
    for pack in packs:
        if pack["identificationName"] in LESSONS:
            missions = wanted if pack["identificationName"] == "Pack_Tutorial_01" else []
            ids = list(dict.fromkeys([*missions, *LESSONS[pack["identificationName"]]]))
            least = balance.RARITIES["Common"].merge[0] if pack["identificationName"] == "Pack_Tutorial_03" else 1
            copies = max(least, pack["multiplierCommon"])
            pack |= {"forcedCardId": ids, "multiplierCommon": copies, "total": copies * len(ids)}
    return packs


def with_card_texts(texts):
    """The English table with these texts of cards, after all others, which are written by hand."""
    others = [row for row in table("L10N_en") if not row["strId"].startswith(CARD_TEXTS)]
    return others + [{"strId": key, "strValue": value} for key, value in sorted(texts.items())]


def run():
    texts = {}
    main = main_park(texts)
    rarities(main.tables)
    follow_up(main)
    parks = [main, water_park(texts), scenarios(texts)]
    for row in (row for park in parks for rows in park.tables.values() for row in rows if "cardType" in row):
        del row["index"]  # it stands in CardProgression
    main.tables["L10N_en"].extend(with_card_texts(texts))
    main.tables["CardPackData"].extend(with_tutorial_packs())

    tables = {f"{park.folder}/{name}": rows for park in parks for name, rows in park.tables.items()} | tasks.tables() | lessons.tables()
    tables |= stats.tables()
    written = seasons.tables() | offers.tables() | news.tables() | corporations.tables() | games.tables()
    tables |= written | {"JSONFiles/ChallengeProgression": list(challengeparks.progression(tables))}
    if faults := fair.faults(tables) + promises.faults(tables, written) + taught.faults(tables):
        print("\n".join(faults))
        return 1
    files = {name: text(rows) for name, rows in tables.items()}
    files |= challengeparks.files(tables)
    files["DataSets/SeasonalLooks"] = '{"looks": ' + text(seasons.looks()).rstrip() + "}\n"
    files["ParkTemplate/ScenarioCementedPaths/World"] = tasks.cemented_paths()
    files |= {f"Blueprints/{identity}": tracks.track(identity) for identity in tracks.TRACKS}
    files |= {f"{tracks.folder(identity)}/SpecialtyPieces/{identity}": tracks.piece(identity) for identity in tracks.PIECES}
    different = []
    for name, wanted in files.items():
        path = ROOT / "assets" / f"{name}.json"
        if path.exists() and path.read_text(encoding="utf-8") == wanted:
            continue
        different.append(str(path.relative_to(ROOT)))
        if "--check" not in sys.argv:
            path.parent.mkdir(parents=True, exist_ok=True)
            path.write_text(wanted, encoding="utf-8")
    if different:
        print("\n".join(different))
    return bool(different) and "--check" in sys.argv


if __name__ == "__main__":
    sys.exit(run())
