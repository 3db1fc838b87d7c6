"""Pop-ups without code: when each comes, for whom, and where its button leads. make.py writes the tables from it; the texts stand in
screens/News.txt, as news__<name>__title and __text.

They are rare: news comes once, an offer once in three days at the most and never twice in one evening, and each can be closed. The first row
that fits is the one that a player who enters a park sees.
"""
import offers as shop
import seasons
from rows import number

NEVER_AGAIN = 100_000  # hours
PICTURES = "UI/Pictures/"


def view_id(name):
    """The hash by which the game knows a view."""
    hashes = [5381, 5381]
    for place, letter in enumerate(name):
        hashes[place % 2] = (hashes[place % 2] * 33 & 0xFFFFFFFF) ^ ord(letter)
    value = (hashes[0] + hashes[1] * 1566083941) & 0xFFFFFFFF
    return value - (1 << 32) if value >> 31 else value


# What can be asked of a player: the table, the group's field and the row's own id.
CONDITIONS = {
    "level": ("PlayerLevelCondition", "playerLevelConditionID"), "coins": ("PlayerCoinsCondition", "playerCoinsConditionID"),
    "tickets": ("PlayerTicketsCondition", "playerTicketsConditionID"), "vip": ("VIPCondition", "vipConditionID"),
    "dates": ("DateCondition", "dateConditionID"), "season": ("SeasonCondition", "seasonConditionID"),
    "pass": ("SeasonPassCondition", "seasonPassConditionID"), "notBought": ("AlreadyBoughtCondition", "alreadyBoughtConditionID"),
    "days": ("DayCountCondition", "dayCountConditionID"), "shown": ("PopupShownCondition", "popupShownConditionID"),
    "feature": ("FeatureStatesPopupCondition", "isFeatureActiveConditionID"),
    "offersSeen": ("ContextualOffersSeenCondition", "contextualOffersSeenConditionID")}
OTHERS = ("CardLevelCondition", "PlayerMoneySpentCondition", "ScenarioAccessCondition", "MadeInAppPurchaseCondition", "WatchAnAdCondition",
          "PlayerCountryCondition")  # nobody is chosen by what he has paid, or where he lives


def condition(kind, value):
    """The row without its id."""
    operator = {"operatorType": number("OperatorTypeEnum", "GreaterThanOrEqual")}
    fewer = {"operatorType": number("OperatorTypeEnum", "LessThan")}
    return {"level": operator | {"level": value}, "coins": operator | {"amount": value}, "tickets": operator | {"amount": value},
            "vip": {"vipStatus": value}, "dates": {"activityPeriods": value}, "season": {"season": value}, "pass": {"seasonPassStatus": value},
            "notBought": {"showIfAlreadyBought": False, "packIdToBuy": value}, "days": {"minimumDayCount": value},
            "shown": {"wasPopupShown": True, "popupName": value}, "feature": {"feature": value}, "offersSeen": fewer | {"amount": value}}[kind]


def feature(name):
    return number("FeatureEnum", name)


# ---- The news: name, conditions, picture, where the button leads, hours until it may come again, whether the event brings it or code asks for it
ENTERED = "GameStateEvent.ParkEntered"


def news():
    for season in seasons.LOOKS:
        yield (f"Season_{season}", {"level": seasons.SEASON_LEVEL, "season": seasons.season_number(season)}, f"Portraits/{seasons.LOOKS[season][3]}",
               "ShowSeasonalEventInfo", 60 * 24, ENTERED)
    yield "Season_Rewards", {}, PICTURES + "CardPack", "None", 0, ""
    yield "Challenge_Rewards", {}, PICTURES + "CorpChallengeStar", "None", 0, ""
    # Each of these once: conditions, picture, link.
    for name, wanted, picture, button in (
            ("Friends", {"level": 5, "days": 2}, PICTURES + "Social", "SocialMenu"),
            ("Experts", {"level": 9, "feature": feature("ParkExperts")}, PICTURES + "ExpertRide", "ParkExpertsOfficeView"),
            ("MiniGameWeek", {"level": 11, "days": 3, "feature": feature("MiniGameEvent")}, PICTURES + "Teddy", "None"),
            ("Corporations", {"level": 16, "feature": feature("Corporation_System")}, "Portraits/Prop_Handshake", "Corporation"),
            ("CorpMall", {"level": 17, "feature": feature("CorpMall"), "shown": "Corporations"}, "Portraits/Prop_GreatStapler", "CorpStationView"),
            ("Week", {"days": 7}, "Portraits/Prop_CakeDay", "None"), ("Month", {"days": 30}, "Portraits/Trophy_AllJunior", "None"),
            ("Hundred", {"days": 100}, "Portraits/Flat_GoldenCarousel", "None")):
        yield name, wanted, picture, button, NEVER_AGAIN, ENTERED


# ---- Offers: name, pack, conditions, picture, and whether each card is named. The first two are asked for when a player lacks coins, and when one
# leaves a finished coaster.
def offers():
    calm = {"feature": feature("ContextualOffers"), "offersSeen": 1}
    yield "Offer_Coins", "Coins_Bucket", {}, PICTURES + "CoinPile", False, ""
    yield "Offer_Track", "CardPack_Coasters_50Off", {}, PICTURES + "RideCoaster", False, ""
    yield "Offer_Summer", "Pack_Summer_Large", {}, "Packs/Pack_Summer_Large", False, ""
    for name, pack, level, days, picture, names_cards in (
            ("Offer_Paint", "Pack_Colors_50Off", 8, half_price(), PICTURES + "Paint", False),
            ("Offer_Canada", "Bundle_CanadaDay", 6, summer("28/06", "03/07"), "Shop/Bundle_CanadaDay", True),
            ("Offer_Canada_B", "Bundle_CanadaDay_B", 6, summer("28/06", "03/07"), "Shop/Bundle_CanadaDay", True),  # for those who see the other price
            ("Offer_Fourth", "Bundle_IndependenceDay", 6, summer("04/07", "08/07"), "Shop/Bundle_IndependenceDay", True)):
        yield name, pack, calm | {"level": level, "days": 3, "notBought": pack, "dates": days}, picture, names_cards, ENTERED


OWN_SCREENS = {"Offer_Canada": "CanadaDayView", "Offer_Fourth": "IndependenceDayView"}


def popups_of_packs():
    for name, pack, *_ in offers():
        yield {"dynamicPopupName": name, "shopPackName": pack}
    yield {"dynamicPopupName": "Offer_Canada", "shopPackName": "Bundle_CanadaDay_B"}  # some players see this price, the others that


def half_price():
    return ",".join(f"{first}-{last}" for first, last in shop.HALF_PRICE_COLOURS)


def summer(first, last):
    return ",".join(f"{first}/{year}-{last}/{year}" for year in (2026, 2027))


TRIGGERS = (("MISSING_GOLD_IAP", "Offer_Coins", (("ShowMissingCoinAmount", 3, "GreaterOrEqualThan"), ("MaxPlayerLevel", 6, "GreaterOrEqualThan"),
                                                 ("MaxAccountAge", 1, "GreaterOrEqualThan"))),
            ("COASTER_EDITION_IAP", "Offer_Track", (("CoasterEditionAmount", 2, "GreaterOrEqualThan"), ("MaxPlayerLevel", 8, "GreaterOrEqualThan"))),
            ("MISSED_SEASON", "Offer_Summer", (("DistanceFromSummerInDays", 1, "GreaterOrEqualThan"),
                                               ("DistanceFromSummerInDays", 21, "LessOrEqualThan"), ("SeasonCardAmount", 2, "LessThan"),
                                               ("MaxPlayerLevel", 8, "GreaterOrEqualThan"), ("DisplayedPopupAmount", 1, "LessThan"))))


def text(name, part):
    """Its key. The same offer at another price has the same texts."""
    return f"news__{name.removesuffix('_B')}__{part}"


def content(name, view, picture, button):
    return {"popupName": name, "viewID": view_id(view), "imageID": picture.split("/")[-1], "path": picture[:picture.rindex("/") + 1],
            "textButtonActionLocLine": "news__fine" if button == "None" else "news__look", "textSideLocLine": text(name, "text"), "showSideBar": True,
            "shouldBrisellaAppear": True, "shouldCloseButtonAppear": True, "buttonAction": number("ButtonLinkEnum", button),
            "pointCutLocation": number("PointCutLocationEnum", "MainPark"), "devicePlatform": number("DevicePlatformEnum", "All")}


def tables():
    """By their names below assets/."""
    popups, infos, shown_offers, groups, popup_groups = [], [], [], [], []
    rows = {table: [] for table, _ in CONDITIONS.values()} | {table: [] for table in OTHERS}

    def add(name, wanted, hours, event):
        title = "" if name == "MiniGamePrize" else text(name, "title")  # it has its own
        popups.append({"popupName": name, "priority": len(popups) + 1, "title": title, "pointcutCount": 1, "pointcutHours": float(hours),
                       "checkConditionOnEvent": event})
        if not event:
            return
        group = {"andConditionID": len(groups) + 1}
        for kind, value in wanted.items():
            table, field = CONDITIONS[kind]
            row = condition(kind, value)
            known = next((old[field] for old in rows[table] if {key: old[key] for key in row} == row), None)
            if known is None:
                known = len(rows[table]) + 1
                rows[table].append({field: known} | row)
            group[field] = known
        groups.append(group)
        popup_groups.append({"popupID": name, "andConditionID": group["andConditionID"]})

    for name, wanted, picture, button, hours, event in news():
        add(name, wanted, hours, event)
        infos.append(content(name, "DynamicPopupView", picture, button))
    add("MiniGamePrize", {}, 0, "")
    infos.append(content("MiniGamePrize", "MinigameEventResultsPopupView", PICTURES + "Teddy", "None") | {"textSideLocLine": ""})
    for name, pack, wanted, picture, names_cards, event in offers():
        add(name, wanted, 3 * 24, event)
        infos.append(content(name, OWN_SCREENS.get(name, "ContextualOfferPopupView"), picture, "None"))
        shown_offers.append(infos[-1] | {"packIdentificationName": pack, "headerName": text(name, "title"), "customTextLoc": text(name, "text"),
                                         "displayAllCardNamesInPack": names_cards})
    triggers, asked = [], []
    for identity, popup, wanted in TRIGGERS:
        ids = []
        for kind, value, operator in wanted:
            asked.append({"ID": len(asked) + 1, "condition": number("TriggerConditionEnum", kind), "value": value,
                          "equalityOperator": number("EqualityOperatorsEnum", operator)})
            ids.append(str(asked[-1]["ID"]))
        triggers.append({"ID": identity, "TriggerConditionID": ",".join(ids), "popupName": popup,
                         "packID": next(pack for name, pack, *_ in offers() if name == popup)})
    found = {"PopUps": popups, "DynamicPopupInfo": infos, "ContextualPopupInfo": shown_offers, "IAPTriggerPopup": triggers, "TriggerCondition": asked,
             "DynamicPopupForShopPack": list(popups_of_packs()),
             "OneTimePopupDisplay": [{"methodId": "EndOfSeasonRewardClaim", "popupName": "Season_Rewards"}],
             "MiniGameEventEndingPopup": [{"PopupName": "MiniGamePrize"}]}
    conditions = rows | {"PopUpAndConditions": groups, "PopUpConditions": popup_groups}
    return {f"JSONFiles/{name}": table for name, table in found.items()} | {
        f"JSONFiles/JSONFileDynamicPopups/Conditions/{name}": table for name, table in conditions.items()}
