"""Corporations: who may do what, what members give each other, their mall with its own cards, and the challenges. make.py writes the tables from
it; the texts stand in screens/Corporations.txt and Challenge.txt.
"""
import datetime

import balance
import seasons
from rows import number

LEVEL = 16  # of the player, from which corporations are open
ROLES = ("admins", "vp", "members")  # by uid: the CEO, vice presidents, managers
# Groups of roles; then by role whom it may promote, demote and fire, and whether it accepts, invites, edits, writes and sees invitations.
NOBODY, MANAGERS, BELOW, ALL, VICE_PRESIDENTS = range(5)
GROUPS = ((), (2,), (1, 2), (0, 1, 2), (1,))
RIGHTS = ((BELOW, VICE_PRESIDENTS, BELOW, ALL, ALL, ALL, ALL, ALL), (MANAGERS, NOBODY, MANAGERS, ALL, ALL, ALL, ALL, ALL),
          (NOBODY, NOBODY, NOBODY, NOBODY, NOBODY, NOBODY, ALL, NOBODY))

# The cards that only the corporation's mall has: shelf, footprint, decoration, reach, how many a day, and the weight in each of its six slots.
TAG = "Corporation"
CARDS = (
    ("Prop_WaterCooler", "Common", "Statue", (1, 1, 2), 6, 3, 10, (5, 3, 2, 0, 0, 0)),
    ("Prop_SuggestionBox", "Common", "Statue", (1, 1, 2), 8, 3, 10, (3, 5, 2, 0, 0, 0)),
    ("Prop_GreatStapler", "Common", "Statue", (2, 1, 1), 10, 4, 10, (2, 3, 5, 0, 0, 0)),
    ("Prop_SecondPlace", "Common", "Statue", (1, 1, 2), 9, 3, 10, (1, 2, 4, 0, 0, 0)),
    ("Prop_TieTree", "Rare", "Foliage", (1, 1, 3), 12, 3, 5, (0, 0, 0, 5, 3, 0)),
    ("Prop_Handshake", "Rare", "Statue", (2, 1, 2), 16, 4, 5, (0, 0, 0, 3, 5, 0)),
    ("Prop_TeamRowers", "Rare", "Statue", (3, 1, 1), 18, 4, 5, (0, 0, 0, 2, 4, 1)),
    ("Prop_CakeDay", "Epic", "Statue", (2, 2, 3), 24, 5, 2, (0, 0, 0, 0, 0, 6)))
# By slot: corporation coins for one copy, and the park's value in millions that opens it. Who gives each day earns some 30 coins.
SLOTS = ((3, 0), (3, 0), (3, 1), (10, 2), (10, 10), (30, 50))

LOGO = {"Background": ("default", "Shield", "Square", "Diamond", "Hexagon", "Flower", "Ticket", "Drop", "Cloud", "Gear", "House", "Heart"),
        "Pattern": ("default", "Stripes", "Checks", "Dots", "Rays", "Waves", "Halves", "Quarters", "Ring", "Arrow", "Cross", "Track"),
        "Topper": ("default", "Wheel", "Rocket", "Duck", "Crown", "IceCream", "Swan", "Balloon", "Ghost", "Burger", "Anchor", "Moon")}


def add_cards(park):
    """To the main park. Packs never bring them, and what the missions call a corporation's card has the tag."""
    for identity, rarity, shelf, size, decoration, reach, _, _ in CARDS:
        park.prop((identity, rarity, LEVEL, shelf, size, decoration, reach, None, "", ""), weight=0, excludeFromPacks=True,
                  removeFromCollectionCalculation=True, tag=[TAG], **seasons.special(identity))
        seasons.forget_texts(park, identity)


# ---- Challenges: three weeks of earning stars, then a week to look back and claim, all year round. The id is the park's name and the month.
FIRST_MONDAY, CHALLENGES, EARNING_DAYS, CLAIMING_DAYS = datetime.date(2026, 5, 25), 24, 21, 7
PARKS = ("Harbour", "Orchard")  # see challengeparks.py
# Stars of all members, and what they bring to each who has given some. The neighbours give some 75 a day, a keen player 28, one who looks in
# every third day 5: together with them a keen one reaches the last gift two days before the end, and the other one all but that. The coins are
# minutes of the park's income.
MILESTONES = ((40, "Coins", 15), (130, "CardPack", "Pack_Reward_Small"), (270, "Heart", 15), (450, "Ticket", 5), (660, "Coins", 40),
              (900, "CardPack", "Pack_Reward_Medium"), (1160, "Ticket", 10), (1430, "Coins", 90), (1700, "CardPack", "Pack_Reward_Large"),
              (1950, "CardPack", "Pack_Season_Finale"))
OWN_SHARE = 25  # stars that open the rewards to a member: two or three days

# Missions: kind, from which level, stars, the targets, and more. What a target counts is as in tasks.py. First those of the day, then the long
# ones.
DAILY = (
    ("CollectBuilding", LEVEL, 4, 15, 30, {}), ("GatherCoins", LEVEL, 5, 40, 70, {}), ("SpendCoins", LEVEL, 5, 15, 50, {}), ("Tap", LEVEL, 3, 10, 20, {}),
    ("OpenPack", LEVEL, 4, 1, 3, {}), ("UpgradeCommon", LEVEL, 6, 2, 4, {}), ("Place", LEVEL, 5, 2, 4, {}), ("PlaceProp", LEVEL, 4, 6, 14, {}),
    ("FixRide", LEVEL, 5, 2, 5, {}), ("GatherHearts", LEVEL, 5, 8, 20, {}), ("PeepTrain", LEVEL, 4, 1, 1, {"feature": "TrainStation"}),
    ("Marketing", LEVEL, 4, 1, 1, {}), ("Mall", LEVEL, 5, 1, 2, {"feature": "Mall"}), ("Casino", LEVEL, 4, 1, 1, {"feature": "Casino"}),
    ("CompleteMiniGame", LEVEL, 4, 2, 3, {}), ("HireParkExpert", LEVEL, 4, 1, 1, {"feature": "ParkExperts"}), ("Send", LEVEL, 4, 1, 3, {}),
    ("RequestACard", LEVEL, 5, 1, 5, {}), ("DonateACard", LEVEL, 8, 2, 6, {}), ("PurchaseCorpStationCard", 18, 6, 2, 5, {"feature": "CorpMall"}))
LONG = (
    ("CollectBuilding", LEVEL, 30, 200, 300, {}), ("GatherCoins", LEVEL, 35, 700, 1200, {}), ("SpendCoins", LEVEL, 35, 300, 800, {}),
    ("OpenPack", LEVEL, 25, 15, 25, {}), ("Upgrade", LEVEL, 40, 20, 35, {}), ("Place", LEVEL, 30, 15, 30, {}), ("PlaceProp", LEVEL, 25, 60, 100, {}),
    ("Tap", LEVEL, 25, 150, 250, {}), ("GatherHearts", LEVEL, 30, 100, 200, {}), ("CompleteMiniGame", LEVEL, 30, 15, 25, {}), ("Expand", LEVEL, 35, 1, 2, {}),
    ("DonateACard", LEVEL, 50, 30, 60, {}), ("PurchaseCorpStationCard", 18, 40, 15, 30, {"feature": "CorpMall"}),
    ("PlaceCorpBuilding", 18, 30, 2, 4, {"tag": True}), ("UpgradeACorpCard", 18, 35, 1, 3, {"tag": True}))


def missions(name, rows, days):
    for kind, level, stars, least, most, more in rows:
        row = {"missionId": f"{name}_{kind}", "minLevel": level, "maxLevel": -1, "timer": days * 24 * 60, "locId": f"mission__{kind}", "icon": f"Missions/{kind}",
               "objective": number("ObjectiveEnum", kind), "minObjective1": least, "maxObjective1": most, "roundObjective": 1,
               "corpChallengeCurrencyAmount": stars}
        if "feature" in more:
            row["feature"] = number("FeatureEnum", more["feature"])
        if "tag" in more:
            row["customParameters"] = [TAG]
        yield row


def challenges():
    for index in range(CHALLENGES):
        first = FIRST_MONDAY + datetime.timedelta(index * (EARNING_DAYS + CLAIMING_DAYS))
        soft, hard = (first + datetime.timedelta(days) for days in (EARNING_DAYS, EARNING_DAYS + CLAIMING_DAYS))
        yield {"challengeId": f"{PARKS[index % len(PARKS)]}_{first:%Y_%m_%d}", "startDate": f"{first:%d/%m/%Y}", "softEndDate": f"{soft:%d/%m/%Y}",
               "hardEndDate": f"{hard:%d/%m/%Y}", "numGeneratedDailyMissions": 3, "numGeneratedEventMissions": 5, "ticketsRequiredToRefresh": 3,
               "minimalContributionForRewards": OWN_SHARE, "adRewardCooldownInMinutes": 8 * 60, "adStarAmountReward": 3}


def rewards():
    for index, (_, kind, value) in enumerate(MILESTONES, start=1):
        yield {"id": index, "type": number("RewardEnum", kind), "rewardAmount": value if kind in ("Heart", "Ticket") else 0,
               "rewardId": seasons.COINS[value] if kind == "Coins" else value if kind == "CardPack" else "", "rewardFgImg": seasons.PICTURES[kind]}


def tables():
    """By their names below assets/."""
    ticket, rarities = number("CurrencyTypeEnum", "Ticket"), {name: number("CardRarityEnum", name) for name in balance.RARITIES}
    columns = ("promote", "demote", "fire", "canAcceptApplications", "canInvite", "canEditCorpInfo", "canSendPM", "canSeeInvitationsSent")
    all_challenges = list(challenges())
    found = {
        "CorpDetails": [{"playerLevel": LEVEL, "corpCreationMinLevel": LEVEL, "currencyToCreate": ticket, "costToCreate": 50, "maxNumMembers": 30, "numVP": 3,
                         "corpNameCharacterLimit": 20, "corpDescriptionCharacterLimit": 140, "applicationExpiration": 72, "vpFiringCooldown": 24,
                         "corpMinParkValue": 0, "groupFetchLimit": 30}],
        "Roles": [{"uid": uid, "name": name, "rolePermission": uid} for uid, name in enumerate(ROLES)],
        "RolePermissions": [{"roleUID": uid, **dict(zip(columns, rights, strict=True))} for uid, rights in enumerate(RIGHTS)],
        "PermissionGroups": [{"uid": uid, **{f"role{role}": role in roles for role in range(len(ROLES))}} for uid, roles in enumerate(GROUPS)],
        "CorpChatParams": [{"characterLimit": 200, "importantMessageCharacterLimit": 140, "chatHistoryLength": 60, "maxNumMessages": 300,
                            "numMessagesToPrune": 100, "frequencyToCheckPruning": 20}],
        # A request is free again after so many hours; the backend forgets it by then.
        "CorpCardDonationInfo": [{"cardRequestCooldown": 8, "commonCardRequestAmount": 10, "rareCardRequestAmount": 4, "epicCardRequestAmount": 1,
                                  "cardRequestPurchaseAmount": 10, "dailyTimerStartTime": 6, "cardRequestResetTime": 8, "xpPerDonationCommon": 2,
                                  "xpPerDonationRare": 5, "xpPerDonationEpic": 20, "corpCoinsPerDonationCommon": 1, "corpCoinsPerDonationRare": 3,
                                  "corpCoinsPerDonationEpic": 12}],
        "CorpCardDonationLimits": [{"commonCardValue": 1, "rareCardValue": 3, "epicCardValue": 12, "dailyCardLimit": 36, "memberDonationLimit": 12}],
        "LimitedCardDonationEvent": [{"cardRarity": rarities["Epic"], "startingDay": 5, "endingDay": 1}],  # Friday to Monday
        "CorpMallDetails": [{"refillCost": 10, "rerollCost": 2, "rerollCostIncrement": 2, "rerollMaxCost": 10, "currencyType": ticket}],
        "ClanMallCardSlots": [{"cardSlot": slot, "costCurrency": number("CurrencyTypeEnum", "CorpCoin"), "costQuantity": cost, "parkValueRequirement": value}
                              for slot, (cost, value) in enumerate(SLOTS)],
        "ClanMallCardDropRate": [{"cardID": identity, "amountAvailable": amount, "cardSlot": list(weights)} for identity, *_, amount, weights in CARDS],
        "CorpChallenge": all_challenges,
        "CorpChallengeMilestones": [{"eventId": challenge["challengeId"], "milestoneId": index, "milestoneValue": stars, "rewardId": index}
                                    for challenge in all_challenges for index, (stars, _, _) in enumerate(MILESTONES, start=1)],
        "CorpChallengeRewards": list(rewards()),
        "CorpChallengeDailyMissions": list(missions("Day", DAILY, 0)), "CorpChallengeEventMissions": list(missions("Long", LONG, EARNING_DAYS)),
        # Money buys a longer campaign than tickets do, not a better one. A third more is a star even for the smallest mission.
        "CorpChallengeMarketingCampaignData": [{"freeTimer": 30, "paidTimer": 240, "premiumTimer": 1440, "freeStarBoost": 0.35, "paidStarBoost": 0.5,
                                                "premiumStarBoost": 0.5, "paidPrice": 15.0}],
    }
    found |= {f"CorpLogo{layer}": [{"imagePath": f"CorpLogo/{layer}/", "imageName": name} for name in names] for layer, names in LOGO.items()}
    return {f"JSONFiles/{name}": rows for name, rows in found.items()}
