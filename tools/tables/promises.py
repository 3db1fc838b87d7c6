"""Finds what the shop, the seasons, the corporations and the mini-games promise and do not have: names that lead nowhere, prizes out of reach,
larger packs that are the worse ones."""
import datetime
import itertools
import json

import challengeparks
import corporations
import offers
import seasons
from rows import ROOT, number

MOST_MISSIONS = 8  # a day, for who wants all milestones of a season
PICTURE_FIELDS = ("displayedImage", "iconPath", "buttonImage", "rewardFgImg", "seasonPassRewardFgImg", "seasonIconPath", "bannerTextStringID1",
                  "bannerTextStringID2", "bannerTextStringID3", "pastOfferIcon", "currentOfferIcon", "futureOfferIcon", "peepBubbleIcon", "Icon", "Reward1Type", "Reward2Type", "Reward3Type", "backgroundAsset")


def texts():
    lines = itertools.chain.from_iterable(path.read_text(encoding="utf-8").splitlines() for path in (ROOT / "tools/tables/screens").glob("*.txt"))
    return {line.partition(": ")[0] for line in lines}


def is_picture(path):
    folder, _, name = path.rpartition("/")
    return (ROOT / f"assets/{path}.png").exists() or folder == "Portraits" and (ROOT / f"assets/Models/{name}.model").exists()


def name_faults(tables, own):
    """Of the tables that these tools write."""
    known = texts()
    kinds = ("JSONFiles/ParkEntity", "JSONFiles/SeasonPass", "JSONFiles/ParkExperts")
    cards = {row["identificationName"] for name, rows in tables.items() if name.startswith(kinds) for row in rows if "identificationName" in row}
    packs = {row["identificationName"] for row in tables["JSONFiles/CardPackData"]}
    sold = {row["identificationName"] for row in tables["JSONFiles/ShopPack"]}
    popups = {row["popupName"] for row in tables["JSONFiles/DynamicPopupInfo"]}
    fields = {"articlePack": packs, "rewardPackID": packs, "cardPackRewardID": packs, "forcedCardId": cards, "entities": cards, "cardID": cards,
              "parentPack": sold, "relatedShopItem": sold, "identificationtName": sold, "shopPackName": sold, "packID": sold, "packIdToBuy": sold,
              "packIdentificationName": sold, "MiniGameEventBracket11Pack": sold, "stringValue": packs | sold, "seasonPassStringValue": packs | sold,
              "rewardId": packs | sold, "packName": packs | sold, "popupID": popups, "popupName": popups, "dynamicPopupName": popups}
    for table, row in ((table, row) for table in own for row in tables[table]):
        for field, value in row.items():
            is_own_name = table.endswith("ShopBanner") and field == "identificationtName"
            for one in value if isinstance(value, list) else [value]:
                if field in fields and not is_own_name and isinstance(one, str) and one and one not in fields[field]:
                    yield f"{table}: {field} names {one}, which there is not"
                if isinstance(one, str) and "__" in one and one not in known and f"{one}_plural" not in known and not one.startswith("card_"):
                    yield f"{table}: no text {one}"
                if field in PICTURE_FIELDS and one and not is_picture(one):
                    yield f"{table}: no picture {one}"


def shop_faults(tables):
    packs, cards = ({row["identificationName"]: row for row in tables[f"JSONFiles/{name}"]} for name in ("ShopPack", "CardPackData"))
    for family, article in ((("Coins_Pocket", "Coins_Bucket", "Coins_Truck"), "articleAmountCoins"),
                            (("Tickets_Roll", "Tickets_Box", "Tickets_Booth"), "articleAmountTickets"), (("Hearts_Handful", "Hearts_Bouquet"), "articleAmountHearts"), (("Fame_Splash", "Fame_Wave"), "articleAmountFame"),
                            (("CorpCoins_Purse", "CorpCoins_Safe"), "articleAmountCorpCoins")):
        values = [packs[name][article] / packs[name]["price"] for name in family]
        if any(low > high for low, high in itertools.pairwise(values)):
            yield f"{family}: a larger one is the worse one"
    for name, pack in packs.items():
        parent = packs.get(pack.get("parentPack"))
        if parent and (parent["price"] <= pack["price"] or parent["priceType"] != pack["priceType"]):
            yield f"{name}: no better than {parent['identificationName']}"
        drawn = cards.get(pack.get("articlePack", ""))
        if pack["priceType"] == number("CurrencyTypeEnum", "Dollar") and drawn and drawn["maxFillerAmount"]:
            yield f"{name}: luck for money"


def day(text):
    return datetime.datetime.strptime(text, "%d/%m/%Y")


def season_faults(tables):
    for (name, first, last), (following, begins, _) in itertools.pairwise(seasons.RUNS):
        if not day(first) < day(last) < day(begins):
            yield f"{name} of {first}: does not end before {following}"
    objectives = {row["id"]: row["amount"] for row in tables["JSONFiles/Objective"]}
    runs = {seasons.event(name, first): (day(last) - day(first)).days for name, first, last in seasons.RUNS}
    for event, rows in itertools.groupby(tables["JSONFiles/SeasonalMilestoneRewards"], lambda row: row["eventID"]):
        rows = list(rows)
        amounts = [objectives[row["objectiveID"]] for row in rows]
        if [row["milestoneValue"] for row in rows] != list(range(1, len(rows) + 1)) or any(low >= high for low, high in itertools.pairwise(amounts)):
            yield f"{event}: its milestones are out of order"
        if amounts[-1] > runs[event] * MOST_MISSIONS:
            yield f"{event}: {amounts[-1]} missions in {runs[event]} days"


def corporation_faults(tables):
    rows = tables["JSONFiles/CorpChallenge"]
    for before, after in itertools.pairwise(rows):
        if before["hardEndDate"] != after["startDate"] or not day(before["startDate"]) < day(before["softEndDate"]) < day(before["hardEndDate"]):
            yield f"{after['challengeId']}: does not follow the one before"
    for slot in range(len(corporations.SLOTS)):
        offered = [row for row in tables["JSONFiles/ClanMallCardDropRate"] if row["cardSlot"][slot] > 0]
        if not offered:
            yield f"the corporation's mall: nothing for slot {slot}"
    for name in ("Daily", "Event"):
        needed = rows[0][f"numGenerated{name}Missions"]
        if sum(row["minLevel"] <= corporations.LEVEL for row in tables[f"JSONFiles/CorpChallenge{name}Missions"]) < 2 * needed:
            yield f"the challenge's missions {name}: too few to choose from"
    for length, width in challengeparks.site_sizes(tables):
        for stage in "AB":
            if not (ROOT / f"assets/Models/Corps_CorpChallenge_{length}x{width}{stage}.model").exists():
                yield f"no building site {stage} of {length} by {width} tiles"
    for layer in corporations.LOGO:
        for row in tables[f"JSONFiles/CorpLogo{layer}"]:
            if not is_picture(row["imagePath"] + row["imageName"]):
                yield f"no picture {row['imagePath']}{row['imageName']}"


def game_faults(tables):
    boards = json.loads((ROOT / "assets/Backend/Leaderboards.json").read_text(encoding="utf-8"))
    given = [(prize["lastPosition"], prize["item"]) for board in boards if board["statistic"] == "MiniGameEvent" for prize in board["prizes"]]
    if given != [(first - 1, f"VozivudChallenge_{place:02}") for place, (first, *_) in enumerate(offers.PRIZES[1:], start=1)]:
        yield "the mini-games' week: the backend gives other prizes"


def faults(tables, own):
    return [*name_faults(tables, own), *shop_faults(tables), *season_faults(tables), *corporation_faults(tables), *game_faults(tables)]
