"""What there is to do besides building: missions, achievements, coaster challenges and scenarios. make.py writes the tables from it; the
texts stand in screens/Missions.txt, Achievements.txt and Scenarios.txt.

Rewards follow from what a park earns at the player's level. All missions of a day together pay about a fifth of what the park earns
meanwhile, a week's coaster challenge about an hour of it.
"""
import bisect
import json
import math

import balance
from rows import ROOT, number

# Coins a minute by player level, as simulated players reach them. Later parks grow slowly.
EVENING = ((1, 90), (5, 530), (9, 2130), (12, 6100), (15, 13000), (19, 26500))
LATER = 1.06


def earned(level):
    """Coins a minute of a good park."""
    if level >= EVENING[-1][0]:
        return EVENING[-1][1] * LATER ** (level - EVENING[-1][0])
    step = bisect.bisect_right([known for known, _ in EVENING], level)
    (low, before), (high, after) = EVENING[step - 1], EVENING[step]
    return before * (after / before) ** ((level - low) / (high - low))


def experience():
    """What each player level costs."""
    levels = json.loads((ROOT / "assets/JSONFiles/PlayerLevel.json").read_text(encoding="utf-8"))
    needed = {row["playerLevel"]: row["xpNeeded"] for row in levels}
    return {level: needed[level + 1] - needed[level] for level in needed if level + 1 in needed}


# ---- Missions

# Levels of the player from and to, minutes until a mission makes room for another, and what it pays: minutes of the park's income, and the
# share of a level. In the first evening missions follow each other within minutes, later a player comes some times a day.
STAGES = (
    (1, 3, 45, 0.5, 0.08), (4, 6, 60, 0.6, 0.08), (7, 9, 90, 0.7, 0.08), (10, 12, 120, 0.8, 0.08), (13, 15, 180, 0.9, 0.08),
    (16, 18, 240, 1.0, 0.08), (19, 23, 300, 2.2, 0.08), (24, 29, 360, 3.5, 0.075), (30, 37, 480, 3.5, 0.065), (38, -1, 600, 3.5, 0.05))
LAST_LEVEL = 50  # that the last stage is made for

SMALL, MEDIUM, LARGE = "Pack_Reward_Small", "Pack_Reward_Medium", "Pack_Reward_Large"

# Name, from which level, effort against others, tickets, pack, and the targets of the first and of the last stage. What a target counts is up
# to its kind (game/Missions/Objectives): mostly steps, for coins per cent of an hour's earnings, for what the park has, how much more.
MISSIONS = (
    ("CollectBuilding", 1, 0.8, 0, "", (4, 8), (20, 40), {}),
    ("Tap", 1, 0.6, 0, "", (3, 5), (12, 24), {}),
    ("GatherCoins", 1, 1.1, 0, "", (5, 8), (60, 100), {}),
    ("SpendCoins", 1, 1.0, 0, "", (3, 8), (15, 80), {}),
    ("OpenPack", 1, 0.6, 0, "", (1, 1), (2, 4), {}),
    ("Upgrade", 1, 1.3, 1, SMALL, (1, 2), (4, 7), {}),
    ("UpgradeCommon", 4, 1.0, 0, "", (1, 2), (3, 6), {}),
    ("UpgradeRide", 6, 1.0, 0, "", (3, 3), (8, 8), {"objective": "UpgradeCardType", "setSpecific": "FlatRide"}),
    ("UpgradeResto", 8, 1.0, 0, "", (4, 4), (8, 8), {"objective": "UpgradeCardType", "setSpecific": "Resto"}),
    ("UpgradeShop", 8, 1.0, 0, "", (4, 4), (8, 8), {"objective": "UpgradeCardType", "setSpecific": "Shop"}),
    ("Place", 4, 1.0, 0, "", (1, 2), (2, 5), {}),
    ("PlaceFlatRide", 2, 1.1, 0, SMALL, (1, 1), (1, 3), {}),
    ("PlaceShop", 2, 1.0, 0, "", (1, 1), (1, 3), {}),
    ("PlaceProp", 1, 0.7, 0, "", (2, 5), (8, 16), {}),
    ("ItemPlaced", 5, 0.9, 0, "", (3, 8), (10, 25), {}),
    ("PeepCount", 3, 1.2, 0, "", (10, 30), (80, 300), {}),
    ("PeepSatisfaction", 5, 1.4, 1, "", (50, 88), (70, 96), {"second": (2, 6)}),
    ("BuildingSatisfaction", 9, 1.2, 0, "", (1, 2), (2, 6), {"second": (5, 90)}),
    ("DecorationValue", 7, 1.2, 0, "", (1, 2), (2, 6), {"second": (5, 80)}),
    ("ParkValue", 8, 1.2, 1, "", (4, 15), (15, 100), {}),
    ("PlayerLevel", 7, 1.5, 1, MEDIUM, (50, 100), (70, 100), {}),
    ("FixRide", 6, 0.9, 0, "", (1, 2), (3, 6), {}),
    ("Expand", 6, 1.6, 2, SMALL, (1, 1), (1, 1), {}),
    ("AcquireCard", 10, 1.0, 0, "", (8, 14), (10, 18), {}),
    ("AcquireRide", 4, 0.7, 0, "", (1, 1), (1, 1), {"objective": "AcquireCardType", "setSpecific": "FlatRide"}),
    ("AcquireResto", 4, 0.7, 0, "", (1, 1), (1, 1), {"objective": "AcquireCardType", "setSpecific": "Resto"}),
    ("Color", 7, 0.8, 0, "", (1, 2), (3, 6), {}),
    ("GatherHearts", 6, 1.0, 0, "", (3, 5), (15, 30), {}),
    ("SpendHearts", 10, 1.0, 0, SMALL, (3, 5), (10, 20), {}),
    ("Send", 5, 0.8, 0, SMALL, (1, 1), (2, 6), {}),
    ("CompleteMiniGame", 11, 1.0, 0, "", (1, 1), (2, 4), {}),
    ("PeepTrain", 6, 0.8, 0, "", (1, 1), (1, 1), {"feature": "TrainStation"}),
    ("Marketing", 7, 0.8, 0, "", (1, 1), (1, 1), {}),
    ("Mall", 8, 1.1, 0, "", (1, 1), (2, 4), {"feature": "Mall"}),
    ("Casino", 8, 1.0, 2, "", (1, 1), (1, 2), {"feature": "Casino"}),
    ("HireParkExpert", 9, 1.0, 1, "", (1, 1), (1, 2), {"feature": "ParkExperts"}),
    ("Office", 10, 0.9, 0, SMALL, (1, 1), (1, 1), {"feature": "Office"}),
    ("Helicopter", 14, 1.2, 1, MEDIUM, (1, 1), (1, 1), {"feature": "Helipad"}),
    ("TradingFair", 24, 1.2, 1, "", (1, 1), (1, 2), {"feature": "TradingFair"}),
)
# Where a kind of cards is drawn, so much of the target is meant for it: these are rarer.
RATIOS = {"Upgrade": {"Rare": 0.6, "Epic": 0.4}, "AcquireCard": {"Rare": 0.35, "Epic": 0.08}, "Place": {"Resto": 0.6, "Shop": 0.6}}
PACK_PRICES = {"": 0, SMALL: 5, MEDIUM: 10, LARGE: 20}


def skip_price(minutes, share, effort, tickets, pack):
    """What the shop would take for it: a ticket for each 0.6 minutes of income, and three for each fiftieth of a level. Tickets count twice,
    as they do at weekends."""
    return math.ceil(effort * (minutes / 0.6 + 150 * share)) + PACK_PRICES[pack] + 2 * tickets


def between(first, last, share):
    return [round(low + (high - low) * share) for low, high in zip(first, last)]


def missions():
    level_costs = experience()
    for name, opens, effort, tickets, pack, first, last, more in MISSIONS:
        for index, (low, high, timer, minutes, share) in enumerate(STAGES):
            if high != -1 and high < opens:
                continue
            low = max(low, opens)
            middle = (low + (high if high != -1 else LAST_LEVEL)) // 2
            least, most = between(first, last, index / (len(STAGES) - 1))
            row = {"missionId": f"{name}_{index + 1}", "minLevel": low, "maxLevel": high, "timer": timer,
                   "completeCost": skip_price(minutes, share, effort, tickets, pack), "locId": f"mission__{name}",
                   "icon": f"Missions/{name}", "objective": number("ObjectiveEnum", more.get("objective", name)),
                   "minObjective1": least, "maxObjective1": most}
            if "second" in more:
                row["minObjective2"], row["maxObjective2"] = more["second"]
            row |= {"roundObjective": 1, "xp": balance.friendly(level_costs[middle] * share * effort),
                    "coin": balance.friendly(earned(middle) * minutes * effort), "ticket": tickets, "cardPackId": pack}
            if "setSpecific" in more:
                row["setSpecific"] = more["setSpecific"]
            if "feature" in more:
                row["feature"] = number("FeatureEnum", more["feature"])
            yield row


def ratios():
    return [{"objective": number("ObjectiveEnum", objective), "param": kind, "objectiveRatio": ratio}
            for objective, kinds in RATIOS.items() for kind, ratio in kinds.items()]


# ---- Achievements

PARK, COASTER, MANAGEMENT, COLLECTION = "Park", "Coaster", "Management", "Collection"
TIER_REWARDS = ((2, SMALL), (3, SMALL), (8, MEDIUM))  # tickets and the pack
TROPHY_TICKETS = 10

# Medals: name, tab, what counts, from which level, the amounts of bronze, silver and gold, and whether they are shares. Where "of" is given, one
# building or so many of them must each reach that.
MEDALS = (
    ("GuestCount", PARK, "PeepCount", 1, (150, 1200, 4000), {}),
    ("HappyPark", PARK, "PeepSatisfaction", 1, (70, 82, 92), {"share": True}),
    ("ParkValue", PARK, "ParkValue", 3, (50_000, 5_000_000, 100_000_000), {}),
    ("Scenery", PARK, "DecoValue", 3, (3, 10, 25), {"of": (20, 40, 60)}),
    ("Painter", PARK, "ColoredBuilding", 6, (3, 10, 30), {}),
    ("Flushed", PARK, "BathroomsCount", 1, (2, 5, 12), {}),
    ("Honk", PARK, "CarHonk", 1, (5, 50, 250), {}),
    ("Stargazer", PARK, "TouchFlyingOne", 2, (3, 25, 100), {}),
    ("LongTrack", COASTER, "CoasterLength", 4, (1, 1, 1), {"of": (300, 420, 600)}),
    ("HighTrack", COASTER, "CoasterHeight", 4, (1, 1, 1), {"of": (40, 70, 110)}),
    ("FastTrack", COASTER, "CoasterSpeed", 4, (1, 1, 1), {"of": (45, 70, 90)}),
    ("Applause", COASTER, "CoasterExcitement", 4, (1, 1, 1), {"of": (50, 75, 100)}),
    ("Scream", COASTER, "CoasterIntensity", 4, (1, 1, 1), {"of": (45, 70, 95)}),
    ("Dangler", COASTER, "InvertedSpecialInsert", 14, (1, 2, 3), {}),
    ("Earner", MANAGEMENT, "GatherCoins", 1, (10_000, 1_000_000, 100_000_000), {}),
    ("Spender", MANAGEMENT, "SpendCoins", 1, (10_000, 1_000_000, 100_000_000), {}),
    ("Sweepers", MANAGEMENT, "JanitorCount", 2, (2, 5, 10), {"share": True}),
    ("Signposts", MANAGEMENT, "InfoBoothCount", 5, (2, 5, 10), {"share": True}),
    ("Wrenches", MANAGEMENT, "MechanicalCount", 6, (2, 5, 10), {"share": True}),
    ("MindReader", MANAGEMENT, "PeepBubble", 1, (25, 250, 1500), {}),
    ("Comforter", MANAGEMENT, "PopNegativeBubbles", 2, (10, 80, 400), {}),
    ("FanMail", MANAGEMENT, "PopPositiveBubbles", 2, (15, 120, 600), {}),
    ("PosterStar", MANAGEMENT, "UseBillboardLandmarkCount", 4, (3, 20, 80), {}),
    ("Kitchens", COLLECTION, "EveryFoodType", 2, (2, 4, 6), {}),
    ("Friends", COLLECTION, "FriendsCount", 3, (1, 5, 15), {}),
    ("Globetrotter", COLLECTION, "LaunchedScenarioCount", 12, (1, 5, 12), {}),
)
# Trophies bring a statue, whose card in cards.py bears their name. The game counts by itself how much a whole collection is. Hidden ones
# are a surprise.
TROPHIES = (
    ("AllCoasters", COASTER, "EveryCoasterType", 4, 1, {}),
    ("WeightlessLunch", COASTER, "MoreAirTimeThenDrops", 14, 1, {}),
    ("GreenFaces", COASTER, "CoasterNausea", 7, 1, {"of": 50}),
    ("CloudTickler", COASTER, "CoasterHeight", 25, 1, {"of": 130}),
    ("AllJunior", COLLECTION, "EveryJuniorRides", 1, 1, {}),
    ("AllFamily", COLLECTION, "EveryFamilyRides", 2, 1, {}),
    ("AllThrill", COLLECTION, "EveryThrillRides", 5, 1, {}),
    ("AllCards", COLLECTION, "EveryItems", 10, 1, {}),
    ("AllFlyers", PARK, "TouchFlyingAll", 2, 3, {}),
    ("UpInSmoke", PARK, "UpInSmoke", 3, 1, {"of": 4, "hidden": True}),
    ("BigSmile", PARK, "PeepSatisfaction", 15, 97, {"share": True}),
    ("CrowdPleaser", PARK, "PeepCount", 20, 6000, {}),
    ("Fortune", MANAGEMENT, "ParkValue", 20, 200_000_000, {}),
    ("AllScenarios", COLLECTION, "LaunchedScenarioCount", 12, 16, {}),
)


def achievement(unique, asset, name, tab, goal, level, amount, of, share):
    row = {"uniqueId": unique, "isIn": True, "isObsolete": False, "assetName": asset, "filter": number("AchievementFilterEnum", tab),
           "titleLoc": f"achievement__{name}__name", "objectiveLoc": f"achievement__{name}__desc", "amount": amount,
           "isPercentage": share, "achievementGoal": number("AchievementGoalEnum", goal), "visible": True, "levelUnlock": level}
    return row | ({"value": of} if of else {})


def achievements():
    for name, tab, goal, level, amounts, more in MEDALS:
        for tier, (amount, of, (tickets, pack)) in enumerate(zip(amounts, more.get("of", (0, 0, 0)), TIER_REWARDS, strict=True), start=1):
            yield achievement(f"{name}{tier}", f"Medal_{name}_{tier}", name, tab, goal, level, amount, of, more.get("share", False)) | {
                "isTier": True, "tierNumber": tier, "ticketReward": tickets, "packID": pack} | (
                    {"objectiveLoc": f"achievement__{name}__desc_one"} if amount == 1 and not of else {})
    for name, tab, goal, level, amount, more in TROPHIES:
        yield achievement(name, f"Trophy_{name}", name, tab, goal, level, amount, more.get("of", 0), more.get("share", False)) | {
            "isTier": False, "ticketReward": TROPHY_TICKETS, "packID": "", "visible": not more.get("hidden", False)}


def filters():
    return [{"filter": number("AchievementFilterEnum", tab), "isActive": True, "displayName": f"achievement_filter__{tab}"}
            for tab in (PARK, COASTER, MANAGEMENT, COLLECTION)]


# ---- Coaster challenges

# For beginners, and for who has failed three weeks in a row: name, difficulty, type of coaster, from which level, goals.
FIRST_CHALLENGES = (
    ("FirstDrops", "VeryEasy", "Wooden", 4, {"minDropCount": 2}),
    ("LongWoodie", "Easy", "Wooden", 4, {"minLength": 300}),
    ("TeaOnBoard", "VeryEasy", "None", 4, {"maxN": 20, "minDropCount": 1}),
    ("PocketCoaster", "Easy", "None", 5, {"maxLength": 290, "minDropCount": 2}),
    ("TummyTickle", "Easy", "None", 6, {"minAirTimeCount": 1, "minDropCount": 2}),
    ("DizzyDust", "Easy", "Wooden", 7, {"special": {"Wooden_HellixDown": 1}, "minDropCount": 2}),
)
# One a week for all others, each for up to three ranges of levels: from which one on, difficulty, goals.
CHALLENGES = (
    ("MouseMaze", "WildMouse", ((7, "Easy", {"minDropCount": 3, "maxN": 40}), (18, "Medium", {"minDropCount": 4, "maxN": 36}))),
    ("LoopTheLoop", "Metallic", ((12, "Medium", {"minInversionCount": 1, "minDropCount": 2}),
                                 (20, "Hard", {"minInversionCount": 2, "minDropCount": 3}),
                                 (32, "VeryHard", {"minInversionCount": 3, "minDropCount": 4}))),
    ("GentleGiant", "None", ((8, "Easy", {"minLength": 300, "maxI": 55}), (16, "Medium", {"minLength": 400, "maxI": 65}),
                             (32, "Hard", {"minLength": 560, "maxI": 75}))),
    ("CheeseRun", "WildMouse", ((10, "Medium", {"special": {"WildMouse_CheeseCorner": 1}, "minLength": 220}),
                                (22, "Hard", {"special": {"WildMouse_CheeseCorner": 2}, "minLength": 260}))),
    ("HighFlyer", "None", ((14, "Hard", {"minE": 65, "minAirTimeCount": 2}), (26, "VeryHard", {"minE": 85, "minAirTimeCount": 3}))),
    ("Shortcut", "None", ((9, "Medium", {"maxLength": 270, "minE": 45}), (20, "Hard", {"maxLength": 270, "minE": 60}))),
    ("FeetFirst", "Inverted", ((16, "Medium", {"special": {"Inverted_ZeroRoll": 1}, "minDropCount": 2}),
                               (28, "VeryHard", {"special": {"Inverted_ZeroRoll": 2}, "minDropCount": 3}))),
    ("GrannyApproved", "None", ((8, "Easy", {"maxI": 50, "maxN": 20, "minDropCount": 2}), (18, "Medium", {"maxI": 55, "maxN": 18, "minE": 50}))),
    ("BottleOpener", "Metallic", ((15, "Hard", {"special": {"Metallic_Loop": 1, "Metallic_Corkscrew": 1}}),
                                  (27, "VeryHard", {"special": {"Metallic_Loop": 1, "Metallic_Corkscrew": 2}, "minDropCount": 3}))),
    ("TallStory", "None", ((11, "Medium", {"minAverageHeight": 16}), (28, "Hard", {"minAverageHeight": 30}))),
    ("LateForLunch", "None", ((10, "Medium", {"minAverageSpeed": 50, "minLength": 280}), (28, "Hard", {"minAverageSpeed": 72, "minLength": 400}))),
    ("HoppingMad", "Wooden", ((9, "Medium", {"minAirTimeCount": 2, "minDropCount": 4}), (20, "Hard", {"minAirTimeCount": 3, "minDropCount": 5}))),
    ("DressedUp", "Wooden", ((13, "Medium", {"trainModifier": True, "minDropCount": 3}),
                             (24, "Hard", {"trainModifier": True, "stationModifier": True, "minDropCount": 4}))),
    ("Rooftops", "Hyper", ((28, "Hard", {"minLength": 480, "minDropCount": 3}), (36, "VeryHard", {"minLength": 580, "minDropCount": 5}))),
    ("CamelTrain", "Hyper", ((30, "Hard", {"special": {"Hyper_CamelHump": 1}, "minAirTimeCount": 3}),
                             (40, "ExtraHard", {"special": {"Hyper_CamelHump": 2}, "minAirTimeCount": 5}))),
    ("NeedleThread", "Winged", ((44, "ExtraHard", {"special": {"Winged_KeyHole": 1}, "minLength": 420, "maxN": 75}),)),
)
BEGINNERS_MINUTES, WEEKLY_MINUTES = 4, 60  # of the park's income


def challenge(name, title, is_first, difficulty, kind, low, high, week, goals):
    rank = number("ChallengeDifficultyEnum", difficulty)
    middle = low + 1
    pack = "CardPack_02" if rank <= 2 else "Pack_Reward_CoasterSpecial" if rank == 3 else "CardPack_Coasters"
    special = list(goals.get("special", {}).items()) + [("", 0)] * 3
    return {"assetName": name, "locId": f"challenge__{title}", "imageId": f"Challenges/{title}", "tuto": is_first, "difficulty": rank,
            "pLevelMin": low, "pLevelMax": high, "week": week, "coasterType": number("CoasterTypeEnum", kind),
            **{goal: value for goal, value in goals.items() if goal != "special"},
            "requiredSpecialId": [card for card, _ in special[:3]], "requiredSpecialAmount": [amount for _, amount in special[:3]],
            "cardPack": pack, "tickets": 2 + 2 * rank,
            "coins": balance.friendly(earned(middle) * (BEGINNERS_MINUTES if is_first else WEEKLY_MINUTES * min(1, low / 16) * (3 + rank) / 6)),
            "rewardXp": balance.friendly(experience()[middle] * (0.2 + 0.08 * rank))}


def challenges():
    for week, (name, difficulty, kind, level, goals) in enumerate(FIRST_CHALLENGES, start=1):
        yield challenge(name, name, True, difficulty, kind, level, 0, week, goals)
    for week, (name, kind, ranges) in enumerate(CHALLENGES, start=1):
        for index, (level, difficulty, goals) in enumerate(ranges):
            high = ranges[index + 1][0] - 1 if index + 1 < len(ranges) else 0
            yield challenge(f"{name}{index + 1 if index else ''}", name, False, difficulty, kind, level, high, week, goals)


# ---- Scenarios

# What stands in the way in their parks, each on so many tiles: a model of this name.
BLOCKERS = {"Blocker_Pond": (5, 4), "Blocker_Rocks": (3, 3), "Blocker_Wood": (6, 4), "Blocker_Ruin": (4, 4), "Blocker_Hill": (6, 6),
            "Blocker_Meadow": (4, 3)}
SIDE = 32  # tiles of their parks
GATE = (11, 0, 20, 5)  # these stay free

# In the order of ScenarioType, which is also how hard they are: days, twists, how many things may stand, what is counted,
# with the goals of all three medals, and what is in the way. A goal of two numbers counts what reaches the second one.
SCENARIOS = (
    ("ScenarioSmallBuildings", 7, {"RideCapacityMalus": 0.75}, 150,
     {"Satisfaction": (70, 79, 87), "RideAndDecoration": ((3, 15), (6, 20), (10, 30))}, "Pond 3,20 Rocks 25,8 Meadow 22,26"),
    ("ScenarioNoPriceChange", 7, {"NoPriceChange": 1}, 250,
     {"PeepCount": (200, 420, 700), "PropCount": (15, 40, 80)}, "Ruin 4,12 Wood 23,24 Rocks 26,4"),
    ("ScenarioNoDecoration", 7, {}, 250,
     {"RidesCount": (10, 18, 28), "Satisfaction": (62, 70, 78)}, "Hill 23,22 Rocks 3,6 Rocks 5,24 Rocks 27,12"),
    ("ScenarioPathMax", 8, {"PathMax": 90}, 250,
     {"RevenuePerHour": (50000, 100000, 150000), "PropCount": (20, 45, 70)}, "Wood 2,8 Wood 24,8 Pond 13,27"),
    ("ScenarioFreeRides", 8, {"FreeRides": 1}, 250,
     {"BuildingCount": (40, 90, 150), "GatherCoins": (30000, 200000, 800000)}, "Meadow 3,10 Meadow 25,18 Ruin 4,25"),
    ("ScenarioFoodFair", 8, {"BuildingFoodMalus": 0.8}, 250,
     {"RevenuePerHour": (55000, 140000, 280000), "RestoAndSatisfaction": ((3, 50), (6, 60), (10, 70))}, "Pond 22,20 Meadow 3,26 Wood 2,7"),
    ("ScenarioEden", 9, {"HygieneMalus": 0.7}, 250,
     {"AverageDecoration": (15, 28, 42), "PeepCount": (200, 400, 650)}, "Pond 4,8 Pond 23,12 Wood 3,25 Hill 22,25"),
    ("ScenarioGardenPark", 9, {"BuildingHygieneMalus": 0.8}, 250,
     {"PropCount": (25, 45, 65), "RideLessNausea": ((5, 12), (7, 12), (9, 12))}, "Wood 2,20 Wood 24,20 Pond 13,14 Meadow 26,5"),
    ("ScenarioFunOverFood", 9, {"FoodMalus": 0.6}, 250,
     {"FoodMax": (60, 50, 40), "PeepCount": (180, 380, 600)}, "Ruin 24,6 Rocks 4,4 Rocks 5,18 Pond 20,26"),
    ("ScenarioUtilitarianism", 10, {"NoPriceChange": 1, "HygieneMalus": 0.8}, 250,
     {"Satisfaction": (70, 79, 87), "PeepCount": (220, 450, 750)}, "Hill 2,10 Rocks 26,26 Wood 22,9"),
    ("ScenarioCementedPaths", 10, {"NoPath": 1}, 250,
     {"RevenuePerHour": (60000, 150000, 300000), "RidesCount": (9, 14, 20)}, "Pond 4,9 Ruin 24,16 Rocks 20,23"),
    ("ScenarioMiniCoasterCanopy", 14, {"UnbreakableRides": 1}, 250,
     {"CoasterWithExcitement": ((1, 42), (2, 50), (3, 58)), "CoasterLessLength": ((1, 330), (2, 325), (3, 320))}, "Wood 2,6 Wood 24,27 Wood 3,28"),
    ("ScenarioSmallMarvel", 10, {"PathMax": 70}, 90,
     {"BuildingMaxCount": (60, 55, 50), "Satisfaction": (68, 74, 79)}, "Hill 2,22 Hill 24,22 Pond 3,7 Ruin 25,7"),
    ("ScenarioLongBuffet", 12, {"FoodMalus": 0.7, "HygieneMalus": 0.8}, 250,
     {"PeepCount": (220, 420, 600), "RestoAndSatisfaction": ((4, 50), (8, 58), (13, 66))}, "Meadow 3,8 Meadow 25,10 Wood 13,26 Rocks 4,22"),
    ("ScenarioSmallButDurable", 12, {"UnbreakableRides": 1, "RideCapacityMalus": 0.7}, 250,
     {"PeepCount": (140, 210, 290), "RevenuePerHour": (45000, 90000, 150000)}, "Rocks 3,5 Rocks 26,5 Rocks 3,26 Rocks 26,26 Ruin 14,16"),
    ("ScenarioLargerThanLife", 14, {"RideCapacityMalus": 1.5}, 250,
     {"ParkValue": (30000, 100000, 220000), "RidesCount": (10, 13, 16)}, "Hill 2,14 Hill 24,14 Wood 13,28"),
)
# Experience, tickets and fame of the first and the last scenario, and how much of them each goal and the mere end bring.
FIRST_REWARD, LAST_REWARD = {"XP": 1200, "Ticket": 5, "AquaCoinsCurrency": 2400}, {"XP": 8000, "Ticket": 20, "AquaCoinsCurrency": 9000}
SHARES = {"Goal1": {"XP": 0.15, "AquaCoinsCurrency": 0.2}, "Goal2": {"XP": 0.25, "AquaCoinsCurrency": 0.3},
          "Goal3": {"XP": 0.4, "AquaCoinsCurrency": 0.5}, "Done": {"XP": 0.2, "Ticket": 1}}
# Those who have reached all goals take a snow globe home: its place in the row, its price and how pretty it is.
SOUVENIR_PRICE, SOUVENIR_DECORATION, SOUVENIR_REACH = 500, 8, 3


def souvenir(scenario):
    return f"Globe_{scenario.removeprefix('Scenario')}"


def rewards():
    """By scenario and part, as rows of the table of rewards."""
    for index, (name, *_) in enumerate(SCENARIOS):
        for part, shares in SHARES.items():
            for kind, share in shares.items():
                whole = FIRST_REWARD[kind] + (LAST_REWARD[kind] - FIRST_REWARD[kind]) * index / (len(SCENARIOS) - 1)
                yield name, part, {"rewardID": f"{name.removeprefix('Scenario')}_{part}_{kind}", "type": number("RewardTypeEnum", kind),
                                   "value": balance.friendly(whole * share), "card": []}
            if part == "Goal3":
                yield name, part, {"rewardID": f"{name.removeprefix('Scenario')}_{part}_Card", "type": number("RewardTypeEnum", "Card"), "value": 1,
                                   "card": [souvenir(name)]}


def scenarios():
    for name, days, twists, _, criteria, _ in SCENARIOS:
        ids = {part: [row["rewardID"] for scenario, its_part, row in rewards() if (scenario, its_part) == (name, part)] for part in SHARES}
        row = {"isIn": True, "identificationName": name, "locNameID": f"scenario__{name}__name", "locDescID": f"scenario__{name}__desc",
               "locExtendedDescID": f"scenario__{name}__long", "seasonal": "", "duration": days, "layout": name, "startingCardSet": "",
               "twist": list(twists), "twistValue": [float(value) for value in twists.values()], "completionReward": ids["Done"]}
        goals = [[values[goal] if isinstance(values[goal], tuple) else (values[goal], 0) for values in criteria.values()] for goal in range(3)]
        row |= {f"goal{goal}Criteria": list(criteria) for goal in (1, 2, 3)}
        row |= {f"goal{goal}Value": [value for value, _ in goals[goal - 1]] for goal in (1, 2, 3)}
        row |= {f"goal{goal}SecondValue": [second for _, second in goals[goal - 1]] for goal in (1, 2, 3)}
        yield row | {f"rewardGoal{goal}": ids[f"Goal{goal}"] for goal in (1, 2, 3)}


def blockers(places):
    words = places.split()
    for kind, corner in zip(words[::2], words[1::2], strict=True):
        x, y = map(int, corner.split(","))
        length, width = BLOCKERS[f"Blocker_{kind}"]
        yield {"landBlockerName": f"Blocker_{kind}", "bottomLeftXIndex": x, "bottomLeftYIndex": y, "topRightXIndex": x + length - 1,
               "topRightYIndex": y + width - 1}


def research():
    """For all scenarios, and what the one about coasters has instead. No two offers of a park may bring the same pack."""
    def offers(rows):
        return [{"title": f"scenario_research__{number}", "image": f"Research/{number}", "coin": coins, "ticket": tickets, "duration": minutes,
                 "cardPackId": pack} for number, coins, tickets, minutes, pack in rows]
    usual = offers(((1, 1000, 0, 30, SMALL), (2, 4000, 0, 120, MEDIUM), (4, 7000, 0, 240, "CardPack_02"),
                    (5, 15000, 0, 480, "Pack_Shop_Levelup"), (3, 0, 5, 240, LARGE)))
    coasters = offers(((6, 500, 0, 15, "Pack_Tutorial_07"), (2, 4000, 0, 120, MEDIUM), (4, 7000, 0, 180, "CardPack_02"),
                       (5, 15000, 0, 480, "CardPack_Coasters"), (3, 0, 5, 240, "Pack_Reward_CoasterSpecial")))
    return {"JSONFilesScenario/Scenario/ScenarioResearch": usual, "JSONFilesScenario/ScenarioMiniCoasterCanopy/ScenarioResearch": coasters,
            "JSONFiles/ScenarioResearch": usual}


def cemented_paths():
    """A street grid for the park in which nobody can lay a path: two avenues from the gate, and streets with room for rides on both sides."""
    locked = {(x, y) for name, *_, places in SCENARIOS if name == "ScenarioCementedPaths" for row in blockers(places)
              for x in range(row["bottomLeftXIndex"], row["topRightXIndex"] + 1) for y in range(row["bottomLeftYIndex"], row["topRightYIndex"] + 1)}

    def is_path(x, y):
        is_avenue = x in (15, 16) and y <= 29
        return (x, y) not in locked and (is_avenue or (y in (1, 8, 15, 22, 29) and 1 <= x <= 30) or (x in (1, 30) and 1 <= y <= 29))
    tiles = "".join("1" if is_path(x, y) else "0" for x in range(SIDE) for y in range(SIDE))
    return json.dumps({"worldWidthSize": SIDE, "worldHeightSize": SIDE, "worldBlockInfo": tiles, "worldBlockPathInfo": "",
                       "worldBlockFenceInfo": ""}, separators=(",", ":")) + "\n"


# ---- All of them

def tables():
    """By their names below assets/."""
    found = {"MissionTable": list(missions()), "MissionParamTable": ratios(), "Achievement": list(achievements()), "AchievementFilter": filters(),
             "ChallengeTable": list(challenges()), "ScenarioTable": list(scenarios()), "ScenarioRewardTable": [row for _, _, row in rewards()],
             "ScenarioObjectiveLoc": [{"criteria": name, "locId": f"scenario__goal__{name}"}
                                      for name in dict.fromkeys(name for scenario in SCENARIOS for name in scenario[4])]}
    files = {f"JSONFiles/{name}": rows for name, rows in found.items()} | research()
    for name, _, _, things, _, places in SCENARIOS:
        own = {"ParkLimitation": [{"maxEntities": things}], "ScenarioLandBlocker": list(blockers(places))}
        files |= {f"JSONFilesScenario/{name}/{table}": rows for table, rows in own.items()}
    return files | {"JSONFilesScenario/ScenarioNoDecoration/ParkEntityProp": []}
