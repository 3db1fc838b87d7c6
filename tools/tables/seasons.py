"""The seasons of the year: when they are on, the cards that only they bring, and what their milestones and passes hold. make.py writes the
tables from it; the texts stand in screens/Seasons.txt.

Who comes twice a day and does eight missions reaches the last milestone as the season ends; two a day are enough for four of the ten. They count
missions alone: upgraded cards of a season stay upgraded, so next year they would open everything on the first day. What was not claimed comes
by itself at the end.
"""
import datetime

from rows import number

# ---- The calendar: what is on from which day to which. A line each; the days between are a rest, and some bring old cards back.
RUNS = (
    ("Summer", "26/06/2026", "19/07/2026"), ("SciFi", "14/08/2026", "06/09/2026"), ("Hlwn", "09/10/2026", "01/11/2026"),
    ("Adventure", "06/11/2026", "29/11/2026"), ("Xmas", "11/12/2026", "03/01/2027"),
    ("CNY", "22/01/2027", "07/02/2027"), ("Vltine", "09/02/2027", "21/02/2027"), ("Easter", "12/03/2027", "04/04/2027"),
    ("Western", "30/04/2027", "23/05/2027"), ("Summer", "25/06/2027", "18/07/2027"), ("SciFi", "13/08/2027", "05/09/2027"),
    ("Hlwn", "08/10/2027", "01/11/2027"), ("Adventure", "05/11/2027", "28/11/2027"), ("Xmas", "10/12/2027", "02/01/2028"),
    ("CNY", "14/01/2028", "30/01/2028"), ("Vltine", "04/02/2028", "20/02/2028"), ("Easter", "31/03/2028", "23/04/2028"))
ATTIC_DAYS = 7  # after these days of rest, for as many, cards of the last three seasons come back now and then
ATTIC_RATE = 0.08

# ---- The cards, as in cards.py, but for their texts. Who has both decorations of a season may build its fence. The other seasons are made of
# themes, whose cards come all year.
SEASON_LEVEL, STALL_LEVEL = 6, 10  # of the player
CARDS = {
    "Xmas": (("prop", "Prop_Snowman", "Common", "Statue", (1, 1, 2), 7, 3), ("prop", "Prop_TangledPine", "Rare", "Foliage", (1, 1, 3), 10, 3),
             ("shop", "Shop_MittenMill", "Rare", (2, 1, 3), 12, 43)),
    "CNY": (("prop", "Prop_LanternTower", "Common", "Statue", (1, 1, 3), 8, 3), ("prop", "Prop_PaperDragon", "Rare", "Statue", (3, 1, 2), 13, 4),
            ("resto", "Resto_DumplingDrum", "Rare", "Asian", (2, 2, 3), 13, 44, 8)),
    "Vltine": (("prop", "Prop_HeartHedge", "Common", "Foliage", (1, 1, 2), 6, 4), ("prop", "Prop_CupidRange", "Rare", "Statue", (2, 1, 2), 12, 4),
               ("shop", "Shop_LoveLetters", "Rare", (2, 1, 3), 13, 40)),
    "Easter": (("prop", "Prop_PaintedEgg", "Common", "Statue", (1, 1, 2), 9, 3), ("prop", "Prop_CarrotPatch", "Rare", "Foliage", (2, 1, 1), 11, 4),
               ("resto", "Resto_ChocolateHen", "Rare", "Sweets", (2, 2, 3), 13, 43, 10)),
    "Summer": (("prop", "Prop_DeckChair", "Common", "Statue", (1, 1, 1), 5, 4), ("prop", "Prop_IcePops", "Rare", "Statue", (2, 1, 2), 14, 4),
               ("resto", "Resto_LemonadeStand", "Rare", "Healthy", (2, 1, 3), 12, 42, 3)),
    "Hlwn": (("prop", "Prop_GrinningPumpkin", "Common", "Foliage", (1, 1, 1), 7, 4),
             ("prop", "Prop_BroomParking", "Rare", "Statue", (2, 1, 2), 15, 4),
             ("shop", "Shop_CostumeCrypt", "Rare", (2, 2, 3), 14, 42)),
}
CARD_SHARE = 0.15  # of the cards in packs while their season is on

# ---- How they look: the colour of gauges, what the ground's colours are multiplied with, and who hides in the park.
LOOKS = {
    "Xmas": ("#2E86D6", (1.88, 1.15, 2.78), (1.78, 1.19, 2.67), "Prop_TangledPine", "Entertainer_Xmas"),
    "CNY": ("#EE4F3E", (1.3, 1.06, 1), (1.3, 1.06, 1), "Prop_PaperDragon", "Entertainer_CNY"),
    "Vltine": ("#FFA3BC", (2.15, 1.06, 2.3), (2.15, 1.06, 2.3), "Shop_LoveLetters", "Entertainer_Vltine"),
    "Easter": ("#8FE3C2", (1.22, 1.14, 1.7), (1.22, 1.14, 1.7), "Prop_PaintedEgg", "Entertainer_Easter"),
    "Summer": ("#FFCB3D", (1.32, 1.1, 0.85), (1.32, 1.1, 0.85), "Prop_IcePops", "Entertainer_Summer"),
    "Hlwn": ("#5B4391", (1.68, 0.9, 0.85), (1.68, 0.9, 0.85), "Shop_CostumeCrypt", "Entertainer_Hlwn"),
    "Western": ("#C98A4B", (1.85, 1.12, 1.5), (1.85, 1.12, 1.5), "Resto_ChuckWagon", "Entertainer_Western"),
    "SciFi": ("#5B4391", (0.7, 1.02, 1.75), (0.7, 1.02, 1.75), "Flat_RocketRing", "Entertainer_SciFi"),
    "Adventure": ("#3F9A50", (0.78, 0.93, 1), (0.78, 0.93, 1), "Flat_SwingingGalleon", "Entertainer_Adventure"),
}

# ---- The way: the share of its missions at which a milestone is reached, then what it brings to all and to who has the pass. Coins are
# minutes of what a park earns at the player's level.
MISSIONS_A_DAY = 8
SMALL, LARGE = "small", "large"  # the season's own packs
WAY = (
    (0.03, ("Coins", 15), ("CardPack", SMALL)), (0.08, ("Heart", 10), ("Ticket", 20)), (0.14, ("CardPack", SMALL), ("Coins", 40)),
    (0.22, ("Ticket", 5), ("CardPack", SMALL)), (0.31, ("Coins", 40), ("Heart", 40)), (0.41, ("CardPack", SMALL), ("Ticket", 40)),
    (0.53, ("Heart", 20), ("Coins", 90)), (0.67, ("Ticket", 10), ("CardPack", LARGE)), (0.82, ("CardPack", "Pack_Reward_Large"), ("Ticket", 60)),
    (1.0, ("CardPack", LARGE), ("CardPack", "Pack_Season_Finale")))
BOOST_FROM = 3  # milestones; the highest one reached counts, so all later ones have one
REVENUE_BOOSTS, GUEST_BOOSTS = (2, 3, 4, 5, 6, 7, 8, 10), (0, 2, 3, 4, 6, 8, 10, 12)  # per cent
PASS_PRICE = 4.99
COINS = {15: "Season_Coins_Few", 40: "Season_Coins_Many", 90: "Season_Coins_Heap"}  # packs of the shop: they grow with the player

PICTURES = {"Coins": "UI/Pictures/CoinPile", "Heart": "UI/Pictures/Heart", "Ticket": "UI/Pictures/Ticket", "CardPack": "UI/Pictures/CardPack"}
SEARCH, HIDDEN, SEARCH_PAUSE = 10, 12, 20  # entertainers to find, those that hide (two may keep their secret), and hours until the next search


def date(text):
    return datetime.datetime.strptime(text, "%d/%m/%Y").date()


def season_number(name):
    return number("FilterEnum", name)


def event(name, first):
    return f"{name}_{date(first):%Y_%m}"


def pack(season, size):
    """The season's own cards, or the general surprise where its cards come all year."""
    if size not in (SMALL, LARGE):
        return size
    if season in CARDS:
        return f"Pack_{season}_{size.capitalize()}"
    return "Pack_Reward_Medium" if size == SMALL else "Pack_Reward_Large"


def passes():
    """Name of the card, season and first day of each."""
    return [(f"SeasonPass_{event(name, first)}", name, first) for name, first, _ in RUNS]


def add_cards(park):
    """To the main park. Their texts are those of the screens, in all languages."""
    for season, season_cards in CARDS.items():
        for kind, identity, rarity, *own in season_cards:
            level = SEASON_LEVEL if kind == "prop" else STALL_LEVEL
            getattr(park, kind)((identity, rarity, level, *own, None, "", ""), seasonal=season_number(season), **special(identity))
            forget_texts(park, identity)


def forget_texts(park, identity):
    for key in ("card_name__", "card_desc__"):
        del park.texts[key + identity]


def special(identity):
    """The texts of cards that do not come with the player's level."""
    return {"locNameId": f"special_card__{identity}__name", "locDescId": f"special_card__{identity}__desc",
            "locInfoId": f"special_card__{identity}__desc"}


def card_packs():
    """The seasons' own packs, and each pass, which is a card too."""
    common = {"packType": number("PackTypeEnum", "Reward"), "ceremonyPack": "04_Gift", "fillerWeightCommon": 10, "fillerWeightRare": 8,
              "fillerWeightEpic": 0, "fillerWeightLegendary": 0, "fillerWeightSpecial": 0, "multiplierCommon": 2, "multiplierRare": 1,
              "multiplierEpic": 1, "multiplierLegendary": 1, "maxFillerAmount": 60}
    # As much as the general surprises of the other seasons. Some of each card of the season is in them, the stall's only in the large ones; all
    # else is drawn from all cards, since who has enough of three kinds would get nothing for it.
    for season, season_cards in CARDS.items():
        for size, total, rare, kinds in ((SMALL, 12, 1, 2), (LARGE, 24, 2, 3)):
            yield {"identificationName": pack(season, size), "locId": f"card_pack__Season_{size.capitalize()}",
                   "packIcon": f"Packs/{pack(season, size)}",
                   **common, "fillerWeightEpic": 6, "fillerWeightLegendary": 4, "forcedRare": rare, "total": total, "pLevelScale": True,
                   "forcedCardId": [identity for _, identity, *_ in season_cards[:kinds]], "excludeCardType": [number("CardTypeEnum", "Color")]}
    yield {"identificationName": "Pack_Season_Finale", "locId": "card_pack__Season_Finale", "packIcon": "Packs/Pack_Season_Finale", **common,
           "ceremonyPack": "06_Royal", "fillerWeightEpic": 6, "forcedRare": 3, "forcedEpic": 2, "multiplierCommon": 4, "multiplierRare": 3,
           "total": 36, "pLevelScale": True, "excludeCardType": [number("CardTypeEnum", "ParkExpert"), number("CardTypeEnum", "Color")]}
    for card, season, _ in passes():
        yield {"identificationName": f"Pack_{card}", "locId": "shop_pack__SeasonPass", "packIcon": f"Shop/SeasonPass_{season}", **common,
               "multiplierCommon": 1,
               "maxFillerAmount": 0, "total": 1, "pLevelScale": False, "forcedCardId": [card]}


def rewards():
    """For each season its row for each milestone, then the boosts, which all share. Gives the rows and their ids by season."""
    rows, ids = [], {}
    for season in LOOKS:
        for step, (_, free, paid) in enumerate(WAY, start=1):
            row = {"id": len(rows) + 1}
            for (kind, value), (type_field, amount, text, front) in zip(
                    (free, paid), (("type", "intAmount", "stringValue", "rewardFgImg"),
                                   ("seasonPassType", "seasonPassIntAmount", "seasonPassStringValue", "seasonPassRewardFgImg")), strict=True):
                row |= {type_field: number("RewardEnum", kind), amount: value if kind in ("Heart", "Ticket") else 0,
                        text: COINS[value] if kind == "Coins" else pack(season, value) if kind == "CardPack" else "", front: PICTURES[kind]}
            rows.append(row)
            ids[season, step] = [row["id"]]
    for index, percent in enumerate(zip(REVENUE_BOOSTS, GUEST_BOOSTS, strict=True)):
        for kind, value in zip(("RevenueBoost", "PeepBoost"), percent, strict=True):
            if not value:
                continue
            rows.append({"id": len(rows) + 1, "type": number("RewardEnum", kind), "intAmount": value,
                         "rewardFgImg": "UI/Pictures/Coin" if kind == "RevenueBoost" else "UI/Pictures/Guests"})
            for season in LOOKS:
                ids[season, BOOST_FROM + index].append(rows[-1]["id"])
    return rows, ids


def milestones():
    rewarded, ids = rewards()
    objectives, rows = {}, []
    for season, first, last in RUNS:
        missions = (date(last) - date(first)).days * MISSIONS_A_DAY
        for step, (share, _, _) in enumerate(WAY, start=1):
            amount = max(step, round(missions * share))
            objective = objectives.setdefault(amount, len(objectives) + 1)
            rows.append({"milestoneValue": step, "objectiveID": objective, "stringRewardsID": ",".join(map(str, ids[season, step])),
                         "eventID": event(season, first)})
    kind = number("SeasonalObjectiveEnum", "MissionCompleted")
    return {"SeasonalMilestoneRewards": rows, "Reward": rewarded,
            "Objective": [{"id": identity, "type": kind, "amount": amount} for amount, identity in objectives.items()]}


def attic():
    """Between two seasons the cards of the last three come back for a while."""
    with_cards = [run for run in RUNS if run[0] in CARDS]
    for (_, _, last), (_, following, _) in zip(RUNS, RUNS[1:]):
        begin = date(last) + datetime.timedelta(ATTIC_DAYS)
        end = begin + datetime.timedelta(ATTIC_DAYS - 1)
        old = list(dict.fromkeys(name for name, _, ended in reversed(with_cards) if date(ended) <= date(last)))[:3]
        if end < date(following) and old:
            seasons = [season_number(name) for name in old] + [0, 0]
            yield {"activityPeriods": f"{begin:%d/%m/%Y}-{end:%d/%m/%Y}", "dropRate": ATTIC_RATE, "season1": seasons[0], "season2": seasons[1],
                   "season3": seasons[2]}


def paint(color):
    """"#rrggbb" as a record has it. What is larger than 1 makes the ground lighter than it is, as snow does."""
    if not isinstance(color, str):
        return dict(zip("rgba", (*color, 1), strict=True))
    return {part: round(int(color[at:at + 2], 16) / 255, 3) for part, at in (("r", 1), ("g", 3), ("b", 5))} | {"a": 1}


def looks():
    """For the screens and the ground."""
    def look(season, color, lawn, meadow, banner, entertainer):
        return {"season": season_number(season), "color": paint(color), "logo": f"Seasons/{season}/Logo", "background": f"Seasons/{season}/Ground",
                "banner": f"Seasons/{season}/Banner", "pack": f"Packs/Pack_{season}_Small" if season != "None" else "UI/Pictures/CardPack",
                "pass": f"Shop/SeasonPass_{season}" if season != "None" else "UI/Pictures/CardPack",
                "entertainer": f"Portraits/{entertainer}",
                "loadingScreen": f"Seasons/{season}/Loading" if season != "None" else "UI/Pictures/LoadingMainPark",
                "theme": f"season__{season}__theme", "entertainers": f"season__{season}__entertainers", "lawn": paint(lawn), "meadow": paint(meadow), "snow": 0.8 if season == "Xmas" else 0.0}
    return ([look("None", "#42AD45", "#FFFFFF", "#FFFFFF", "Flat_MerryGoRound", "Entertainer_Panda")]
            + [look(season, *own) for season, own in LOOKS.items()])


def tables():
    """By their names below assets/."""
    every = {name: season_number(name) for name in LOOKS}
    found = milestones() | {
        "SeasonCalendar": [{"eventID": event(name, first), "season": every[name], "firstActiveDay": first, "endDate": last, "canTrigger": True,
                            "nameLocId": f"season__{name}__theme", "visibleInEventCalendar": True, "popupName": f"Season_{name}"}
                           for name, first, last in RUNS],
        "SeasonalAd": [{"season": season, "cooldownInMinutes": 240, "rewardPackID": pack(name, SMALL)} for name, season in every.items()],
        "SeasonalCardsWeightPercentage": [{"season": every[name], "percentageTakenFromRegularCards": CARD_SHARE} for name in CARDS],
        "OutOfSeasonCardDrop": list(attic()),
        "SeasonMainHUDShortcutDisplay": [{"season": season, "showBanner": False, "bannerTextStringID": f"season__{name}__theme",
                                          "seasonIconPath": f"Seasons/{name}/Sign"} for name, season in every.items()],
        "SeasonEventImages": [{"season": season, "eventColor": LOOKS[name][0], "bannerTextStringID1": f"Seasons/{name}/Sign",
                               "bannerTextStringID2": f"Portraits/{LOOKS[name][4]}", "bannerTextStringID3": "UI/Pictures/CardPack"}
                              for name, season in every.items()],
        "EventCalendarConfiguration": [{
            "maxFutureMonthDisplayed": 3, "maxPastMonthDisplayed": 1, "pastOfferLocLine": "calendar__offer__past",
            "pastOfferIcon": "UI/Pictures/Clock",
            "currentOfferLocLine": "calendar__offer__current", "currentOfferIcon": "UI/Pictures/Shop",
            "futureOfferLocLine": "calendar__offer__future", "futureOfferIcon": "UI/Pictures/Reminder"}],
        "SeasonPass": [{"identificationName": card, "isIn": True, "index": index, "weight": 0, "locNameId": "shop_pack__SeasonPass",
                        "locDescId": "shop__season_pass__desc", "locInfoId": "shop__season_pass__desc", "levelUnlock": SEASON_LEVEL,
                        "customImage": "FlagToken", "cardRarity": number("CardRarityEnum", "Special"),
                        "cardType": number("CardTypeEnum", "SeasonPass"), "seasonal": every[name], "excludeFromPacks": True,
                        "removeFromCollectionCalculation": True} for index, (card, name, _) in enumerate(passes(), start=1)],
        "FindEntertainerMiniGame": [{"season": season, "maximumMiniGameScore": SEARCH, "numberOfEntertainersToSpawn": HIDDEN,
                                     "hoursUntilGameRestart": float(SEARCH_PAUSE), "cardPackRewardID": pack(name, SMALL)} for name,
                                     season in every.items()],
        # About ten seconds of the park's income, for the player's level L: 10 L² - 20 L.
        "FindEntertainerOnTapReward": [{"baseCoinReward": 10, "exponentialFactor1": 1.0, "exponentialFactor2": -2.0, "linearFactor": 0.0}],
        "SeasonalMiniGamePeepThoughts": [{"season": season, "peepBubbleIcon": f"Portraits/{LOOKS[name][4]}"} for name, season in every.items()],
    }
    return {f"JSONFiles/{name}": rows for name, rows in found.items()}
