"""What the shop sells, and the news and offers that pop up. make.py writes the tables from it; the texts stand in screens/Shop.txt and News.txt.

The shop's promises, which each row keeps:
- What costs money has no luck in it: its buyer reads every card before. Packs that are drawn cost tickets, which all players earn.
- A larger pack is never the worse one, and a crossed-out price is one that was asked for.
- Every offer comes again. No pop-up hurries anybody; each can be closed, and there is one offer in three days at most.
- What is sold can be earned by playing, the season's pass and the collector alone can't.
"""
import datetime

import balance
import seasons
import tasks
from rows import number

# Packs whose coins grow with the player: minutes of what a good park earns at the level. The stages are those of the missions.
COINS = {"Coins_Pocket": 5, "Coins_Bucket": 20, "Coins_Truck": 80, "Daily_Coins_Small": 8, "Daily_Coins_Large": 25,
         "Season_Coins_Few": 15, "Season_Coins_Many": 40, "Season_Coins_Heap": 90, "Bundle_Day0Offer_OptionA_Power": 30,
         "Bundle_Day0Offer_OptionA_PowerDesigner": 30, "Bundle_Day0Offer_OptionA_CollectorPower": 30,
         "Bundle_Day0Offer_OptionA_AllIncluded": 30, "Bundle_Day0Offer_OptionB": 30, "Bundle_CanadaDay": 120, "Bundle_CanadaDay_B": 120,
         "Bundle_IndependenceDay": 120}
# Fame, the water park's money: for its value in millions, the amount of the smaller pack. The larger one has six times as much.
FAME = ((0, 1500), (1, 4000), (5, 12000), (20, 30000), (100, 90000))

# The bundles' cards: so many copies of each. All are there at the player's first levels, so that none lies useless in a drawer.
COLLECTOR = (("Flat_SpiralSlide", "Flat_Teacups", "Resto_BrainFreeze", "Shop_BalloonBunch"), 8)
DESIGNER = (("Prop_OakTree", "Prop_FlowerBed", "Prop_GardenGnome"), 12)
HOLIDAY = (("Prop_DeckChair", "Prop_IcePops", "Resto_LemonadeStand"), 10)
BUNDLE_CARDS = {"Collector": (COLLECTOR,), "Designer": (DESIGNER,), "CollectorDesigner": (COLLECTOR, DESIGNER), "Holiday": (HOLIDAY,)}

DAY, OFFER = 24 * 60, 3 * 24 * 60  # minutes
HALF_PRICE_COLOURS = tuple((f"01/{month:02}/{year}", f"07/{month:02}/{year}") for year in (2026, 2027) for month in (2, 5, 8, 11))
THEMES = ("Western", "SciFi", "Classic", "Adventure", "Foliage")  # each is sold for a month, in turns


def periods(*days):
    """On these days only."""
    return {"isActive": False, "activityPeriods": ",".join(f"{first}-{last}" for first, last in days), "targetStateWithinDates": True}


def months(place):
    """Those of a theme, over two years."""
    for index in range(24):
        if index % len(THEMES) != place:
            continue
        first = datetime.date(2026 + (index + 5) // 12, (index + 5) % 12 + 1, 1)
        last = (first + datetime.timedelta(32)).replace(day=1) - datetime.timedelta(1)
        yield f"{first:%d/%m/%Y}", f"{last:%d/%m/%Y}"


# ---- The packs: id, tab, price and its currency, picture, what is in it, and more
PICTURE = "UI/Pictures/"
EVERYWHERE, MAIN_PARK, WATER_PARK = "All", "MainPark", "WaterPark"
CARDS = "MainScenario"  # the water park has all of its cards from the start, and no use for more
FIRST_DAY = "Bundle_Day0Offer_OptionA_"


def packs():
    prices = {}

    def pack(identity, tab, price, currency, level=1, park=EVERYWHERE, text=None, picture=None, **more):
        drawn = more.get("articlePack") == identity  # then it is called like its cards, and looks like them
        row = {"identificationName": identity, "displayName": f"card_pack__{identity}" if drawn else f"shop_pack__{text or identity}",
               "displayedImage": f"Packs/{identity}" if drawn else f"Shop/{picture or identity}",
               "isActive": True, "levelUnlock": level, "price": float(price), "priceType": number("CurrencyTypeEnum", currency),
               "devicePlatform": number("DevicePlatformEnum", "All"), "shopCategory": number("ShopCategoryEnum", tab),
               "parkContext": number("ShopParkContextEnum", park)}
        if identity in COINS:
            row["articleAmountCoins"] = coins(COINS[identity], 1)
        row |= more
        prices[identity] = price
        if "parentPack" in more:
            row["sticker"] = f"−{round(100 * (1 - price / prices[more['parentPack']]))}%"
        return row

    # Coins, tickets, hearts, fame
    yield pack("Coins_Pocket", "Coins", 10, "Ticket")
    yield pack("Coins_Bucket", "Coins", 35, "Ticket", popularBadge=True)
    yield pack("Coins_Truck", "Coins", 120, "Ticket")
    yield pack("Tickets_Roll", "Tickets", 1.99, "Dollar", articleAmountTickets=40)
    yield pack("Tickets_Box", "Tickets", 4.99, "Dollar", articleAmountTickets=120, popularBadge=True)
    yield pack("Tickets_Booth", "Tickets", 19.99, "Dollar", articleAmountTickets=600)
    yield pack("Offer_Wall", "Tickets", 0, "OfferwallTapJoy", level=5)
    yield pack("Hearts_Handful", "Hearts", 15, "Ticket", level=6, articleAmountHearts=25)
    yield pack("Hearts_Bouquet", "Hearts", 50, "Ticket", level=6, articleAmountHearts=100)
    yield pack("Fame_Splash", "Fame", 15, "Ticket", level=8, park=WATER_PARK, articleAmountFame=FAME[0][1])
    yield pack("Fame_Wave", "Fame", 60, "Ticket", level=8, park=WATER_PARK, articleAmountFame=6 * FAME[0][1])

    # Cards. Before level 4 the packs of the levels themselves bring all that is new.
    yield pack("Cards_New", "CardsPack", 30, "Ticket", level=4, park=CARDS, articlePack="Pack_Shop_Levelup")
    yield pack("CardPack_Levelup", "CardsPack", 20, "Ticket", level=4, park=CARDS, articlePack="Pack_Shop_Levelup", parentPack="Cards_New",
               duration=DAY, showCountdown=True)
    yield pack("Cards_Big", "CardsPack", 60, "Ticket", level=18, park=CARDS, articlePack="CardPack_03")
    for place, theme in enumerate(THEMES):
        yield pack(f"Pack_Theme_{theme}", "CardsPack", 24, "Ticket", level=20, park=MAIN_PARK, articlePack=f"Pack_Theme_{theme}",
                   **periods(*months(place)))
    # Who let the summer pass gets another chance: news.py says when.
    yield pack("Pack_Summer_Large", "CardsPack", 24, "Ticket", level=seasons.SEASON_LEVEL, park=MAIN_PARK, articlePack="Pack_Summer_Large",
               displayName="card_pack__Season_Large", duration=OFFER, showCountdown=True)
    yield pack("CardPack_Coasters", "Coasters", 50, "Ticket", level=4, park=CARDS, articlePack="CardPack_Coasters")
    yield pack("CardPack_Coasters_50Off", "Coasters", 25, "Ticket", level=4, park=CARDS, articlePack="CardPack_Coasters_50Off",
               parentPack="CardPack_Coasters", duration=OFFER, showCountdown=True)
    yield pack("Pack_Colors", "CardsPack", 40, "Ticket", level=6, park=MAIN_PARK, articlePack="Pack_Colors")
    yield pack("Pack_Colors_50Off", "CardsPack", 20, "Ticket", level=6, park=MAIN_PARK, articlePack="Pack_Colors_50Off", parentPack="Pack_Colors",
               showCountdown=True, **periods(*HALF_PRICE_COLOURS))
    yield pack("Pack_Colors_Quarter", "CardsPack", 15, "Ticket", level=6, park=MAIN_PARK, articlePack="Pack_Colors_Quarter")

    # One box for each stretch of the way, once and cheap. Who lets it pass finds it again a week later.
    yield pack("CardPack_Welcome", "Offers", 8, "Ticket", level=3, park=MAIN_PARK, articlePack="CardPack_Welcome", duration=OFFER, oneTime=True,
               showCountdown=True)
    for index, level in enumerate((5, 8, 11, 14, 18, 23, 28, 34, 40), start=1):
        box = f"CardPack_Progression_{index:02}"
        yield pack(box, "Offers", 10 + 2 * index, "Ticket", level=level, park=MAIN_PARK, articlePack=box, duration=OFFER, oneTime=True,
                   showCountdown=True)

    # Stamps, experts, the corporation's coins
    yield pack("Stamps_Common", "Stamps", 20, "Ticket", level=8, articleAmountCommonStamps=5)
    yield pack("Stamps_Rare", "Stamps", 40, "Ticket", level=12, articleAmountRareStamps=3)
    yield pack("Stamps_Epic", "Stamps", 80, "Ticket", level=20, articleAmountEpicStamps=2)
    # For coins they cost about a day's income: there is always something to save for, also when all is built.
    yield pack("Stamps_Common_Coins", "Stamps", 15_000_000, "Coin", level=20, text="Stamps_Common", picture="Stamps_Common", articleAmountCommonStamps=5)
    yield pack("Stamps_Rare_Coins", "Stamps", 20_000_000, "Coin", level=20, text="Stamps_Rare", picture="Stamps_Rare", articleAmountRareStamps=3)
    yield pack("Expert_Call", "ParkExperts", 25, "Ticket", level=9, park=MAIN_PARK, articlePack="Pack_Expert_Ad")
    yield pack("Expert_Party", "ParkExperts", 65, "Ticket", level=12, park=MAIN_PARK, articlePack="Pack_Expert_Party")
    corporation = {"feature": number("FeatureEnum", "Corporation_System")}
    yield pack("CorpCoins_Purse", "CorpCoins", 20, "Ticket", level=16, park=MAIN_PARK, articleAmountCorpCoins=25, **corporation)
    yield pack("CorpCoins_Safe", "CorpCoins", 70, "Ticket", level=16, park=MAIN_PARK, articleAmountCorpCoins=100, **corporation)

    # For money: the first day's bundles, of which each holds what its name says, two summer holidays, the passes, campaigns, the subscription
    def bundle(identity, price, tickets=0, cards="", **more):
        contents = {"articlePack": f"Bundle_{cards}"} if cards else {}
        return pack(identity, "Offers", price, "Dollar", level=6, park=MAIN_PARK, articleAmountTickets=tickets, showCountdown=True,
                    oneTime=True, **contents, **more)
    yield bundle(FIRST_DAY + "Collector", 1.99, picture="Bundle_Collector", cards="Collector", text="Bundle_Collector", duration=OFFER)
    yield bundle(FIRST_DAY + "Designer", 1.99, picture="Bundle_Designer", cards="Designer", text="Bundle_Designer", duration=OFFER)
    yield bundle(FIRST_DAY + "Power", 1.99, picture="Bundle_Power", tickets=45, text="Bundle_Power", duration=OFFER)
    yield bundle(FIRST_DAY + "PowerDesigner", 2.99, picture="Bundle_PowerDesigner", tickets=45, cards="Designer", text="Bundle_Two", duration=OFFER)
    yield bundle(FIRST_DAY + "CollectorPower", 2.99, picture="Bundle_CollectorPower", tickets=45, cards="Collector", text="Bundle_Two",
                 duration=OFFER)
    yield bundle(FIRST_DAY + "CollectorDesigner", 2.99, picture="Bundle_CollectorDesigner", cards="CollectorDesigner", text="Bundle_Two",
                 duration=OFFER)
    yield bundle(FIRST_DAY + "AllIncluded", 3.99, picture="Bundle_All", tickets=45, cards="CollectorDesigner", text="Bundle_All", duration=OFFER)
    yield bundle("Bundle_Day0Offer_OptionB", 3.99, picture="Bundle_All", tickets=45, cards="CollectorDesigner", text="Bundle_All", duration=OFFER)
    holidays = {"text": "Bundle_Holiday", "tickets": 60, "cards": "Holiday"}
    for identity, first, last in (("Bundle_CanadaDay", "28/06", "03/07"), ("Bundle_CanadaDay_B", "28/06", "03/07"),
                                  ("Bundle_IndependenceDay", "04/07", "08/07")):
        yield bundle(identity, 4.99, picture=identity.removesuffix("_B"), **holidays,
                     **periods(*((f"{first}/{year}", f"{last}/{year}") for year in (2026, 2027))))
    for card, season, first in seasons.passes():
        run = next((begin, end) for name, begin, end in seasons.RUNS if (name, begin) == (season, first))
        yield pack(card.replace("SeasonPass", "SeasonPass_NonRenew"), "Offers", seasons.PASS_PRICE, "Dollar", level=seasons.SEASON_LEVEL,
                   park=MAIN_PARK, text="SeasonPass", picture=f"SeasonPass_{season}", articlePack=f"Pack_{card}",
                   seasonal=seasons.season_number(season), oneTime=True,
                   feature=number("FeatureEnum", "SeasonPassPurchaseButton"), infoLocId="shop__season_pass__desc", **periods(run))
    yield pack("Campaign_Premium", "Misc", 2.99, "Dollar", level=7, park=MAIN_PARK, infoLocId="shop__campaign_premium")
    yield pack("CorpChallenge_Campaign", "Misc", 1.99, "Dollar", level=16, infoLocId="shop__corp_campaign",
               feature=number("FeatureEnum", "Corporation_Challenge"))
    yield pack("Subscription_VIP_599", "VIP", 5.99, "Dollar", level=3)

    # Never sold: gifts, and the prizes of the mini-games' week
    given = {"isActive": False}
    yield pack("Daily_Coins_Small", "Coins", 0, "None", **given)
    yield pack("Daily_Coins_Large", "Coins", 0, "None", **given)
    yield pack("Daily_Tickets", "Misc", 0, "None", articleAmountTickets=3, **given)
    yield pack("Daily_Hearts", "Misc", 0, "None", articleAmountHearts=5, **given)
    for identity, picture in (("Season_Coins_Few", "Coins_Pocket"), ("Season_Coins_Many", "Coins_Bucket"), ("Season_Coins_Heap", "Coins_Truck")):
        yield pack(identity, "Coins", 0, "None", text="Season_Coins", picture=picture, **given)
    for place, (_, tickets, hearts, cards) in enumerate(PRIZES, start=1):
        yield pack(f"VozivudChallenge_{place:02}", "Misc", 0, "None", text="TeddyPrize", articleAmountTickets=tickets,
                   articleAmountHearts=hearts, articlePack=cards, **given)


# The prizes of the mini-games' week: the first place of each range, tickets, hearts and cards. The neighbours play too, but who plays every day
# stands among the first ten.
PRIZES = ((1, 20, 40, "Pack_Reward_Large"), (2, 15, 30, "Pack_Reward_Large"), (3, 12, 25, "Pack_Reward_Large"), (4, 8, 20, "Pack_Reward_Medium"),
          (11, 6, 15, "Pack_Reward_Medium"), (26, 5, 12, "Pack_Reward_Medium"), (51, 4, 10, "Pack_Reward_Small"), (101, 3, 8, "Pack_Reward_Small"),
          (251, 2, 6, "Pack_Reward_Small"), (501, 1, 5, "Pack_Reward_Small"), (1001, 0, 5, "Pack_Reward_Small"))
LAST_PRIZE = 100_000


def coins(minutes, level):
    return balance.friendly(tasks.earned(level) * minutes)


def amounts():
    """Of coins: by the middle of each stage, as missions pay."""
    for identity, minutes in COINS.items():
        for low, high, *_ in tasks.STAGES:
            last = 999 if high == -1 else high
            yield {"minLevel": low, "maxLevel": last, "articleAmount": coins(minutes, (low + min(last, tasks.LAST_LEVEL)) // 2),
                   "identificationtName": identity, "seasonal": ""}


def card_packs():
    """What the bundles hold, card by card."""
    def pack(identity, text, ids, copies, **more):
        return {"identificationName": identity, "packType": number("PackTypeEnum", "Special"), "locId": f"shop_pack__{text}",
                "packIcon": PICTURE + "CardPack", "ceremonyPack": "04_Gift", "multiplierCommon": copies, "multiplierRare": copies,
                "multiplierEpic": 1, "multiplierLegendary": 1,
                "maxFillerAmount": 0, "total": copies * len(ids), "pLevelScale": False, "forcedCardId": list(ids)} | more
    for name, parts in BUNDLE_CARDS.items():
        ids = [card for cards, _ in parts for card in cards]
        yield pack(f"Bundle_{name}", {"CollectorDesigner": "Bundle_Two"}.get(name, f"Bundle_{name}"), ids, min(copies for _, copies in parts))
    yield pack("Pack_Expert_Party", "Expert_Party", ("Expert_Ride", "Expert_Shop", "Expert_Restaurant"), 2)


def pack_of(kind, theme):
    """Where the shop opens for a card of this kind that a player lacks."""
    if kind in ("BYO", "Blueprint", "BaseSet", "SpecialInsert", "Station", "TrackModifier", "Train"):
        return "CardPack_Coasters"
    return "Pack_Colors" if kind == "Color" else f"Pack_Theme_{theme}" if theme in THEMES else None


# ---- Banners: the pack, its colour and the cards on it
BANNERS = (("CardPack_Welcome", "Bundle", "#42AD45", ("Flat_MerryGoRound", "Resto_BurgerStand")),
           ("CardPack_Coasters_50Off", "Coasters", "#EE4F3E", ()),
           ("CardPack_Levelup", "Level", "#338CDB", ()),
           ("Pack_Colors_50Off", "Colors", "#9A5FB5", ()),
           ("Bundle_Day0Offer_OptionB", "Bundle", "#F5A62E", ("Flat_Teacups", "Prop_GardenGnome")),
           ("Bundle_CanadaDay", "Holiday", "#DE453D", ("Prop_IcePops",)), ("Bundle_CanadaDay_B", "Holiday", "#DE453D", ("Prop_IcePops",)),
           ("Bundle_IndependenceDay", "Holiday", "#2E86D6", ("Resto_LemonadeStand",)),
           ("Pack_Theme_Western", "Theme", "#C98A4B", ("Prop_WagonWheel", "Resto_ChuckWagon")),
           ("Pack_Theme_SciFi", "Theme", "#5B4391", ("Prop_FriendlyRobot", "Flat_RocketRing")),
           ("Pack_Theme_Adventure", "Theme", "#3F9A50", ("Prop_StoneFace",)),
           ("Pack_Theme_Classic", "Theme", "#22AE9F", ("Prop_BandStand",)), ("Subscription_VIP_599", "VIP", "#3B3A55", ("Utilities_Collector",)))


def banners():
    names = {pack["identificationName"]: pack for pack in packs()}
    for identity, kind, color, cards in BANNERS:
        yield {"identificationtName": f"Banner_{identity}", "relatedShopItem": identity, "titleLocId": names[identity]["displayName"],
               "titleColorCode": "#FFFDF6", "titleOutlineColorCode": "#3B3A55", "smallTitleLocId": names[identity]["displayName"],
               "backgroundAsset": f"Shop/Banner_{kind}", "backgroundSquareAsset": f"Shop/Banner_{kind}_Square", "backgroundColorCode": color,
               "timer": names[identity].get("showCountdown", False), "entities": list(cards),
               "canShowOnShopButton": identity != "Subscription_VIP_599"}


TABS = ("Offers", "CardsPack", "Coasters", "Coins", "Tickets", "Hearts", "Stamps", "ParkExperts", "CorpCoins", "Fame", "VIP")


def products():
    """What the platform's store has: all that costs money."""
    for pack in packs():
        if pack["priceType"] == number("CurrencyTypeEnum", "Dollar"):
            identity, price = pack["identificationName"], pack["price"]
            own = {"storeId": "orvo.vip", "type": 2} if pack["shopCategory"] == number("ShopCategoryEnum", "VIP") else {
                "storeId": "orvo." + identity.lower().replace("_", ".")}
            yield {"id": identity, **own, "price": price, "currency": "USD", "priceText": f"${price:.2f}"}


def tables():
    """By their names below assets/."""
    fame = [{"articleAmount": amount * share, "minParkValue": value, "identificationtName": identity}
            for identity, share in (("Fame_Splash", 1), ("Fame_Wave", 6)) for value, amount in FAME]
    found = {"ShopPack": list(packs()), "ShopPackArticleByLevel": list(amounts()), "ShopPackArticleByParkValue": fame, "ShopBanner": list(banners()),
             "ShopCategory": [{"shopCategory": number("ShopCategoryEnum", tab), "isActive": True, "displayName": f"shop_category__{tab}",
                               "iconPath": f"Shop/Category_{tab}"} for tab in TABS],
             # What lasts for weeks would stand on every day of the calendar.
             "CalendarShopPackVisibility": [{"shopPackName": pack["identificationName"], "showOffer": False} for pack in packs()
                                            if pack["identificationName"].startswith(("Pack_Theme_", "SeasonPass_"))],
             "ShopButton": [{"buttonImage": "Shop/Button", "buttonLocLine": "shop_button", "isBouncing": False}]}
    return {f"JSONFiles/{name}": rows for name, rows in found.items()} | {"Backend/StoreProducts": list(products())}
