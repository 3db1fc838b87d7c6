"""How each stat is shown: its name, the form of its value and its place among the others (the smaller first). Then "bricks" where it is
shown only if one of the card's bricks says so, and the stat whose picture it has where it has none of its own.

Its texts, stat__<Name>__name and __desc, stand in screens/Cards.txt. Its picture is SmallStatIcons/<Name>, drawn by draw_stats in
tools/pictures/DrawIcons.py.
"""
from rows import number

STATS = """
Excitement Default 1
Intensity Default 2
Nausea Default 3
Fun Default 1
Food Default 1
Hygiene Default 4
MaxCapacity Default 5
Storage Money 6
Durability Time 7
CoverageRange Default 8
Decoration Percent 1
DecorationInfluence Percent 9
DurabilityBonus Time 2
ExcitementBonus Percent 3
RevenueBonus Percent 3
MaxLength Metric 10
MaxLengthBonus Metric 10
MaxCapacityBonus Default 11
StorageBonus Money 12
PeepLoad Percent 13
QualityPrice QualityPrice 14
Revenue Money 15
Season Season 16
Theme Theme 17
Duration Time 18
Cooldown Time 19
Satisfaction Percent 20
CoasterTrackLength Metric 21 bricks
BathroomCoverage Percent 22 bricks
JanitorCoverage Percent 23 bricks
InformationCoverage Percent 24 bricks
MaintenanceCoverage Percent 25 bricks
InfoBoothInfluenceCount Default 26 bricks
IsCollector None 27
HeartGeneration Default 28
EntertainerCoverage Percent 29 bricks
NauseaReduction Default 30
TrophyDecorationBonus Default 31
DoubleHeartBonus Percent 32
CorpCoinGeneration Default 33
"""


def tables():
    return {"JSONFiles/StatDescription": [row(*line.split()) for line in STATS.strip().splitlines()]}


def row(name, form, place, *more):
    picture = next((word for word in more if word != "bricks"), name)
    return {"stat": number("StatEnum", name), "name": f"stat__{name}__name", "sprite": f"SmallStatIcons/{picture}",
            "description": f"stat__{name}__desc", "statKey": name, "statFormat": form, "displayOrder": int(place),
            **({"isShownByBricks": True} if "bricks" in more else {})}
