"""What the mini-games bring and cost, their week, and the gift of each day. make.py writes the tables from it. The rules of the games
themselves are tables written by hand.
"""
import balance
import offers
import tasks
from rows import number

# The three marks of a game: minutes of the park's income, tickets, and teddy bears in the weeks that feature it. Each play adds up all that it reaches.
MARKS = ((0.3, 0, 5), (0.6, 0, 10), (1.1, 1, 20))
EVENT_LEVEL = 11


def rewards():
    for low, high, *_ in tasks.STAGES:
        middle = (low + (tasks.LAST_LEVEL if high == -1 else high)) // 2
        for minutes, tickets, teddies in MARKS:
            money = {"Coin": balance.friendly(tasks.earned(middle) * minutes), "Ticket": tickets, "Teddy": teddies}
            yield {"rewardValue": [amount for amount in money.values() if amount],
                   "rewardType": [number("CurrencyTypeEnum", kind) for kind, amount in money.items() if amount], "minLevel": low}


# The week of gifts: what it is, how much, and the pack that gives it. Who misses a day begins anew.
WEEK = (("Coins", 0, "Daily_Coins_Small", "Coin"), ("CardPack", 1, "Pack_Reward_Small", "CardPack"), ("Heart", 5, "Daily_Hearts", "Heart"),
        ("Coins", 0, "Daily_Coins_Large", "CoinPile"), ("Ticket", 3, "Daily_Tickets", "Ticket"), ("CardPack", 1, "Pack_Reward_Medium", "CardPack"),
        ("CardPack", 1, "Pack_Reward_Large", "Packs/Pack_Reward_Large"))


def tables():
    """By their names below assets/."""
    pictures = {"tickets": "UI/Pictures/Ticket", "hearts": "UI/Pictures/Heart", "cards": "UI/Pictures/CardPack"}
    found = {
        # The first play of each day is free, then 3, 6, 12 and 24 tickets: at the most it brings twice what the shop gives for them.
        "MiniGameCost": [{"startCost": 3, "increment": 2, "maxCost": 24, "currencyUsed": number("CurrencyTypeEnum", "Ticket")}],
        "MiniGameRewards": list(rewards()),
        "LeaderboardSettings": [{"Name": "MiniGameEvent", "EntriesToFetch": 100, "LiveResetFrequency": number("ResetFrequencyEnum", "Weekly"),
                                 "DelayBeforeRefreshingInventoryInSeconds": 60}],
        "MiniGameEventLevelUnlock": [{"unlockLevel": EVENT_LEVEL}],
        "MiniGameEventGracePeriods": [{"LivePeriodBeforeInMinutes": 60, "LivePeriodAfterInMinutes": 30}],
        "MiniGameEventRewards": [{"MiniGameEventBracket11Pack": f"VozivudChallenge_{len(offers.PRIZES):02}", "LastPositionToEarnReward": offers.LAST_PRIZE}],
        "MiniGameEventLeaderboardDescriptions": [
            {"FirstPosition": first, "Icon": "UI/Pictures/Offerwall", "Reward1Type": pictures["cards"], "Reward1Amount": 1, "Reward2Type": pictures["tickets"],
             "Reward2Amount": tickets, "Reward3Type": pictures["hearts"], "Reward3Amount": hearts} for first, tickets, hearts, _ in offers.PRIZES],
        "DailyLoginReward": [{"id": day, "type": number("RewardEnum", kind), "amount": amount, "packName": pack, "rewardBgImg": "",
                              "rewardFgImg": picture if "/" in picture else f"UI/Pictures/{picture}"} for day, (kind, amount, pack, picture) in enumerate(WEEK, start=1)],
    }
    return {f"JSONFiles/{name}": rows for name, rows in found.items()}
