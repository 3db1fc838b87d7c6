"""The one rule behind all cards: what they earn, cost and need at each level. The simulation's own tuning may move these numbers; then
change them here and run make.py again.

A guest pays once a minute in a building, so a full building earns its price times its capacity each minute. From there:

    income   grows with the player level that unlocks the card, and with its rarity
    cost     is that income over a payback time, from a quarter of an hour on. It grows as the park does, so that each new building
             takes some minutes of the whole park's income
    storage  is that income over the time that the building can be left alone
    levels   each add the same share of income, half through more guests and half through a better price
"""

INCOME = 28.0  # coins a minute, full, of a common card unlocked at player level 1
INCOME_GROWTH = 1.14  # for each player level
PAYBACK = 5.0  # minutes at player level 1
PAYBACK_GROWTH = 0.92  # the power of the player level that it grows with
FIRST_EVENING = 18  # the player level that it ends with. The later ones take days, and their cards are of a park that is built already:
LATER_LEVELS = 0.35  # so much of a level does each of them count for the income
LATER_PAYBACK = 1.15  # and so does payback grow with each: who comes twice a day can wait, up to
LONGEST_PAYBACK = 600.0  # minutes
COASTER_INCOME = 8.0  # against a common ride of the same player level
COASTER_COST = 4.5
COASTER_TRAINS = 3  # that run at once
LEVEL_GROWTH = 0.22  # of a card's first income, for each card level
LEVEL_QUALITY = 0.08  # of a card's first excitement, fun or food, for each card level
SPARE_TIME = 30.0  # minutes until a building's storage is full
SPARE_TIME_GROWTH = 0.25  # of that, for each card level
UPGRADE_COSTS = (60, 190, 600, 2000, 6000, 12000, 30000, 80000, 200000)  # coins for each upgrade of a common card
UPGRADE_XP = (20, 36, 65, 120, 210, 380, 680, 1200, 2200)  # experience from it
RARER_COST, RARER_XP = 3.5, 1.6  # the same upgrade of a card that is one step rarer


def friendly(value):
    """The nearest amount with two leading digits, as on a price tag: 1437 is 1400."""
    step = 10 ** max(0, len(str(int(value))) - 2)
    return max(1, int(round(value / step)) * step)


class Rarity:
    def __init__(self, rank, income, weight, limits, merge, stamps, durability, gold, given, stored):
        self.income = income  # against a common card of the same player level
        self.weight = weight  # in packs
        self.limits = limits  # how many can stand in the park, by card level
        self.merge = merge  # copies for each upgrade
        self.cost = [friendly(cost * RARER_COST**rank) for cost in UPGRADE_COSTS[:len(merge)]]  # coins for each upgrade
        self.xp = [friendly(xp * RARER_XP**rank) for xp in UPGRADE_XP[:len(merge)]]  # experience from each upgrade
        self.stamps = stamps  # stamps for each upgrade
        self.durability = durability  # minutes that a full ride holds out, at card level 1
        self.gold = gold  # coins for each copy too many
        self.given = given  # copies that can be given and received at once
        self.stored = stored  # copies that a card at its last level still takes

    @property
    def levels(self):
        return len(self.merge) + 1


# Rarer cards have fewer levels, need fewer copies and earn more, but only a few of them fit in a park.
RARITIES = {
    "Common": Rarity(
        0, 1.0, 100, (2, 2, 3, 3, 4, 4, 5, 5, 6, 6), merge=(2, 3, 5, 8, 12, 18, 27, 40, 60), stamps=(0, 0, 0, 0, 0, 1, 2, 4, 8),
        durability=900, gold=20, given=10, stored=200),
    "Rare": Rarity(
        1, 1.3, 40, (1, 2, 2, 3, 3, 4, 4, 5), merge=(2, 3, 5, 8, 12, 18, 27), stamps=(0, 0, 0, 0, 1, 2, 4),
        durability=1080, gold=80, given=5, stored=100),
    "Epic": Rarity(
        2, 1.7, 15, (1, 1, 2, 2, 3, 3), merge=(1, 2, 3, 5, 8), stamps=(0, 0, 0, 1, 2),
        durability=1260, gold=400, given=2, stored=40),
    "Legendary": Rarity(
        3, 2.5, 4, (1, 1, 1, 2), merge=(1, 2, 4), stamps=(0, 0, 0),
        durability=1500, gold=2000, given=1, stored=10),
}


def income(unlock, rarity, share=1.0):
    """Coins a minute of a full building at card level 1."""
    level = min(unlock, FIRST_EVENING) + LATER_LEVELS * max(0, unlock - FIRST_EVENING)
    return INCOME * INCOME_GROWTH ** (level - 1) * RARITIES[rarity].income * share


def cost(unlock, rarity, share=1.0):
    payback = PAYBACK * min(unlock, FIRST_EVENING) ** PAYBACK_GROWTH * LATER_PAYBACK ** max(0, unlock - FIRST_EVENING)
    return friendly(income(unlock, rarity, share) * min(payback, LONGEST_PAYBACK))


def by_level(rarity, first, growth):
    """A quality for each card level, which grows by a share of the first and never stands still."""
    values = [first]
    for level in range(1, RARITIES[rarity].levels):
        values.append(max(values[-1] + 1, round(first * (1 + growth * level))))
    return values


def earnings(unlock, rarity, capacity, share=1.0):
    """Guests, price and storage of a building for each card level."""
    first = income(unlock, rarity, share)
    guests, prices, stores = [], [], []
    for level in range(RARITIES[rarity].levels):
        wanted = first * (1 + LEVEL_GROWTH * level)
        price = max(1, round(first / capacity * (1 + LEVEL_GROWTH / 2 * level)), prices[-1] if prices else 0)
        guest = max(capacity if not guests else guests[-1] + 1, round(wanted / price))
        guests.append(guest)
        prices.append(price)
        stores.append(friendly(guest * price * SPARE_TIME * (1 + SPARE_TIME_GROWTH * level)))
    return guests, prices, stores


def durability(rarity):
    """Minutes that a full ride waits for its player before it breaks."""
    first = RARITIES[rarity].durability
    return [first + first // 4 * level for level in range(RARITIES[rarity].levels)]
