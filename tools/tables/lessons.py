"""The lessons, to be read like a script: what the advisor says, what it points at, and what the player does then. The texts stand in
screens/Tutorial.txt.

Each visit of the park raises "GameStart", and most lessons wait for nothing else. Of those that could begin the first one here does, so this is
the order in which they are taught, and none depends on the end of another. A condition keeps a lesson back until it makes sense, a pause until
the player has had time to play.
"""
import re

from rows import number

PAUSE = 40  # seconds of peace before a lesson that nobody has asked for
AT_TOP = {"panelAnchorHorizontal": 0.5, "panelAnchorVertical": 1, "panelPivotHorizontal": 0.5, "panelPivotVertical": 1,
          "panelPositionHorizontal": -88, "panelPositionVertical": -8}  # between the level and the coins

BELOW_TITLE = AT_TOP | {"panelPositionVertical": -96}  # for screens with their buttons at the bottom
BELOW_LIST = {"panelPositionHorizontal": 24, "panelPositionVertical": 14}  # beside the buttons
BELOW_TABS = AT_TOP | {"panelPositionVertical": -160}

# From which side the hand or arrow comes: it points down, unless there is no room above.
SIDES = {"Up": ("playerLevel", "peepsInfoBar", "happinessInfoBar", "softResourcesInfoBar", "hardResourcesInfoBar", "heartResourcesInfoBar",
                "fameResourcesInfoBar"),
         "Left": ("dailyRewardButton", "scenarioGoalsButton", "moveWidget", "heightWidget"), "Right": ("shopButton",)}

# In the coaster builder: beside its tools, where no handle is; and above them, once the test ride's button is beside them
BESIDE_TOOLS = {"panelAnchorHorizontal": 1, "panelPivotHorizontal": 1, "panelPositionHorizontal": -14, "panelPositionVertical": 14,
                "panelWidth": 690}
ABOVE_TOOLS = {"panelAnchorHorizontal": 0.5, "panelPivotHorizontal": 0.5, "panelPositionVertical": 142}

# What a new player does not need to see at once. The lesson on guests shows it, that on the shop the shop.
HIDDEN = ("DailyPackButton;ParkHubButton;MarketingButton;ParkExpertsButton;SocialButton;ParkValueInfoBar;PeepsCountInfoBar;HappinessInfoBar;"
          "HeartsInfoBar;TicketsInfoBar")


def read(text, at="", **more):
    """The player reads it. An arrow shows what it is about."""
    step = {"text": [text if "__" in text else f"lesson__{text}"]}
    if at:
        step |= {"pointOfInterest": at, "markerAngle": next((side for side, names in SIDES.items() if at[1:].split(")")[0] in names), "Down")}
    return step | more


def press(text, at, **more):
    """The player presses what a hand points at; all else is dark."""
    return read(text, at, partialBlockPanel=True, canSkip=True, **more)


def do(text, action, at="", **more):
    """The player does it: no button leads on."""
    return read(text, at, triggerId=action, canSkip=True, **more)


def silently(action):
    """Prepares the next step."""
    return {"triggerId": action}


def build(card, drag, place=None):
    """A hand drags the card into the park, once the player has it and can pay for it. Who has learned how to place it is left alone then."""
    steps = [do(drag, f"DragRide({card})", isBuildEntitySequence=True, **AT_TOP)]
    return steps + [do(place, f"PlaceBuilding({card})", **AT_TOP)] if place else steps


def offer(card, text):
    """To who knows how to build: it begins with the button, and closing the menu is a no."""
    return [press(text, "(buildMenuButton)"), do("card_drag", f"OfferRide({card})", isBuildEntitySequence=True, **AT_TOP)]


def lesson(sequence, *steps, on="GameStart", when="", level=0, feature="None", where="MainPark", pause=0, skips=(), reward=""):
    """`when` is a condition, "HasCard(Flat_Teacups)", and `reward` a TutorialRewardEvent, for its end."""
    condition, parameter = re.fullmatch(r"(\w*)(?:\((.*)\))?", when).groups()
    begin = {"sequenceTrigger": on, "triggerLevel": level, "triggerCondition": condition, "triggerConditionParameter": parameter or "",
             "feature": number("FeatureEnum", feature), "pause": pause}
    rows = []
    for count, step in enumerate(steps, start=1):
        row = {"sequence": sequence, "step": count, "gameContext": number("GameContextEnum", where)}
        row |= {key: value for key, value in begin.items() if value and count == 1}
        rows.append(row | step | ({"skipDependency": list(skips)} if skips else {}))
    rows[-1] |= {"eventOnEnd": reward} if reward else {}
    return rows


def lead_path_to(sequence, card, pause=0):
    """For who has built it away from all paths."""
    return lesson(sequence, press("path_open", "(terraformButton)"), do("path_more", f"ValidPlacement({card})", **AT_TOP), when=f"LacksPath({card})",
                  pause=pause)


def on_screen(sequence, view, text, at="", on="GameStart", level=0, where="MainPark", **more):
    """About a screen, when it opens for the first time."""
    return lesson(sequence, read(text, at, canAppearOnTopOfDialog=True, **more), on=on, when=f"IsActiveView({view})", level=level, where=where)


def landmark(sequence, action, text, level, feature="None", when=""):
    """The camera flies there, and the building opens when the player has read it."""
    return lesson(sequence, read(text, triggerId=action), level=level, feature=feature, when=when, pause=PAUSE)


FIRST_MINUTES = (1003, 1004, 1005, 10052, 1006, 1014, 1013, 1007, 1015, 1008)

LESSONS = [
    # ---- The first minutes: a ride, a path, the first coins, burgers, toilets
    lesson(1001, read("gate", canSkip=True, hudElementsToHide=HIDDEN, **AT_TOP), skips=FIRST_MINUTES, reward="FirstPack"),
    lesson(1003, *build("Flat_MerryGoRound", "ride_drag", "ride_place")),
    lesson(1004, press("path_open", "(terraformButton)"), do("path_draw", "ValidPlacement(Flat_MerryGoRound)", **AT_TOP),
           when="LacksPath(Flat_MerryGoRound)"),
    lesson(1005, silently("ShowMainHUD"), do("till", "EmptyTill(Flat_MerryGoRound)", **AT_TOP),
           when="HasConnectedEntity(Flat_MerryGoRound)"),
    lesson(10052, silently("OpenCloseMissionBubble"), press("mission", "(claimButton)"), silently("ShowMainHUD"), feature="MissionSystem_UI",
           when="HasConnectedEntity(Flat_MerryGoRound)"),
    lesson(1006, press("food_menu", "(buildMenuButton)"), *build("Resto_BurgerStand", "food_drag", "food_place"),
           when="HasPlaced(Flat_MerryGoRound)"),
    lead_path_to(1014, "Resto_BurgerStand"),
    lesson(1013, do("look_move", "MoveCamera", **AT_TOP), do("look_far", "ZoomCamera", **AT_TOP), when="HasPlaced(Resto_BurgerStand)"),
    lesson(1007, *build("Utilities_Toilets", "toilets_drag", "toilets_place"), when="HasPlaced(Resto_BurgerStand)"),
    lead_path_to(1015, "Utilities_Toilets"),
    lesson(1008, read("guests", "(peepsInfoBar);(happinessInfoBar)", hudElementsToEnable=HIDDEN, triggerOnEnd="FirstTutorialEnd"), level=2),

    # ---- The first coaster, for which all else waits
    lesson(8001, read("coaster_gift"), silently("GivePackTutorial07"), when="IsAtLeisure", level=4),
    lesson(8002, do("coaster_drag", "DragCoaster", isBuildEntitySequence=True, **AT_TOP), do("coaster_place", "DropCoaster", **AT_TOP),
           press("coaster_edit", "(editTrackButton)", sequenceTrigger="PlaceCoaster"), level=4),
    lesson(8003, do("track_pull", "DragAddNode", "(moveWidget)", **BESIDE_TOOLS),
           do("track_up", "ChangeHeight", "(heightWidget)", sequenceTrigger="NodeAdded", **BESIDE_TOOLS),
           do("track_close", "CloseTrack", sequenceTrigger="HeightChanged", **BESIDE_TOOLS),
           do("tutorial__coaster__runTestButton", "WaitTestCoaster", sequenceTrigger="TrackClosed", **ABOVE_TOOLS),
           read("track_open", "(open)", **AT_TOP), when="IsTrackOpen"),
    lead_path_to(8008, "Wooden_BYO", pause=PAUSE),
    lesson(8004, press("special_open", "(addSpecialButton)", triggerId="WaitInsertMenu", **BESIDE_TOOLS),
           do("special_add", "DragSpecialInsert", canAppearOnTopOfDialog=True, **AT_TOP),
           on="EditCoaster", when="IsShown((addSpecialButton))", level=5),
    lesson(8006, read("challenge_goals", "(challengeCard)", **BESIDE_TOOLS), on="EditCoasterChallenge", when="IsShown((challengeCard))", level=5),
    lesson(8005, read("ride_along", "(coasterCameraButtonElement)"), when="IsShown((coasterCameraButtonElement))", level=5, feature="Coaster_Camera"),

    # ---- The first evening, a thing at a time
    lesson(11, silently("SelectBuilding(Flat_MerryGoRound)"), press("upgrade_panel", "(upgradeButton)"),
           press("upgrade_card", "(upgradeButton)", canAppearOnTopOfDialog=True), on="CanUpgradeMerryGoRound", when="IsAtLeisure", level=2),
    lesson(8, read("shop", "(shopButton)", hudElementsToEnable="ShopButton"), level=2, pause=PAUSE),
    lesson(15, read("flowers", **AT_TOP), on="PropPlacing", when="IsPlacingProp"),
    lesson(1009, *offer("Shop_GiantTeddyBearStand", "teddy"), level=2, pause=PAUSE),
    lesson(1010, read("level", "(playerLevel)"), level=3, pause=PAUSE),
    lesson(16, read("daily", "(dailyRewardButton)"), when="IsShown((dailyRewardButton))", level=3, pause=PAUSE),
    lesson(9, read("tickets", "(hardResourcesInfoBar)"), on="OnEnoughTicketForPack", level=4, pause=PAUSE),
    lesson(31, read("card_to_coins", "(softResourcesInfoBar)"), on="CardToGoldOnRecap", when="IsAtLeisure"),
    lesson(12, read("hearts", "(heartResourcesInfoBar)"), on="HeartReceived"),
    lesson(28, do("colour_choose", "WaitSelectValidBuilding", **AT_TOP), press("colour_brush", "(colorSelectionButton)"),
           do("colour_pick", "WaitChangeColor", **AT_TOP), on="ReceiveColor", level=2, pause=PAUSE, reward="ColorPack"),
    lesson(7, silently("FocusParkExpansion"), read("land", pause=PAUSE), on="LevelUpForParkExpansion", level=3, pause=PAUSE),
    lesson(14, silently("SetupPriceTuto"), press("price_look", "(priceTuningButton)"), do("price_set", "ChangePrice", "(priceSlider)", **AT_TOP),
           read("price_done", sequenceTrigger="PriceChanged", triggerCondition="IsPriceFair",
           **AT_TOP), on="OpenLargeInfoPanel", when="HasMispricedRide", level=5,
           pause=PAUSE),

    # ---- Who and what helps, as soon as the player can afford it
    landmark(54, "FocusOpenOffice", "office", 10, "Office", when="HasBrokenRides(3)"),
    lesson(13, do("broken", "RepairRide"), on="BrokenRide", when="IsAtLeisure"),
    lesson(24, *offer("Utilities_Janitor", "janitor"), level=4, pause=PAUSE),
    lesson(4, *offer("Utilities_Information", "information"), level=5, pause=PAUSE),
    lesson(5, *offer("Utilities_Maintenance", "mechanic"), level=6, pause=PAUSE),
    lesson(25, press("entertainer", "(buildMenuButton)"), silently("ShowEntertainers"), on="ReceiveEntertainerBooth", level=3, pause=PAUSE),
    lesson(26001, read("photo_place", "(buildMenuButton)"), when="CanPlace(Utilities_PhotoBooth)", pause=PAUSE),  # lessons can't place it
    lesson(30, *offer("Utilities_Collector", "collector"), pause=PAUSE, reward="CollectorCoins"),

    # ---- Beside the park, with the level that opens it
    landmark(51, "FocusOpenBillboard", "billboard", 4, "Billboard"),
    landmark(52, "FocusOpenTrain", "train", 6, "TrainStation", when="HasHearts(20)"),  # what a train costs
    landmark(35, "FocusOpenMallCoroutine", "mall", 7, "Mall"),
    landmark(42, "FocusOpenCasinoCoroutine", "wheel", 8, "Casino"),
    landmark(53, "Focus(ArcadePalace)", "arcade", 9, when="CanPlayGame"),
    landmark(44, "FocusOpenHelicoCoroutine", "heliport", 14, "Helipad"),
    lesson(68, read("bears"), when="HasMiniGameEventsPrerequisitesSatisfied(60)", level=11, feature="MiniGameEvent", pause=PAUSE),
    lesson(39, read("fair", canAppearOnTopOfDialog=True, **BELOW_TITLE), silently("GivePackTutorialFair"), on="OpenFair",
           when="IsActiveView(TradingFairView)"),

    # ---- Screens, when the player first opens them
    on_screen(55, "TerraformToolSelectionHUDView", "fences", "(fenceToggle)", on="OpenTerraforming"),
    on_screen(56, "MissionView", "challenge", "(challengeTab)", level=5),
    on_screen(57, "AchievementsView", "medals"),
    on_screen(58, "SaveBlueprintPopupView", "blueprint"),
    on_screen(59, "MarketingCampaignsView", "marketing", **BELOW_TITLE),
    on_screen(60, "SeasonalEventView", "season"),
    on_screen(61, "ParkExpertsView", "experts"),
    on_screen(62, "SocialView", "friends", "(addFriendButton)", **BELOW_LIST),
    on_screen(27, "EditModeHUDView", "edit", **BELOW_TITLE),
    on_screen(10, "HeatmapsView", "heat", **BELOW_TITLE),
    on_screen(26002, "ScreenshotHUDView", "photo_use"),
    on_screen(63, "ParkEntityInfoView", "past_max", on="UpgradePastMax"),

    # ---- The map and its other parks
    lesson(64, press("map", "(parkHubButton)"), level=8, pause=PAUSE),
    lesson(2, read("map_park", "(mainParkButton)", triggerId="HighlightMainPark", **AT_TOP), on="ParkHub", where="ParkHub"),
    lesson(201, do("map_far", "PointScenarios", "(scenariosButton)"), do("map_first", "PointScenario1", **AT_TOP), on="ScenarioHub",
           where="ParkHub", level=12),
    lesson(202, read("goals", "(scenarioGoalsButton)"), where="Scenarios"),
    lesson(204, read("water_park", "(fameResourcesInfoBar)"), where="WaterPark"),
    on_screen(203, "ScenarioResearchView", "research", where="Scenarios"),

    # ---- Corporations
    lesson(6, read("corp_open", "(corpsCollapsibleMenu)"), when="HasAccessToCorps", level=16, feature="Corporation_System", pause=PAUSE),
    lesson(65, read("corp_joined"), silently("GivePlayerCorpCoinsForStation"), when="IsInCorp", pause=PAUSE),
    landmark(69, "FocusOpenCorpMall", "corp_mall", 16, "CorpMall", when="IsInCorp"),
    lesson(66, read("corp_cards", "(requestButton)", canAppearOnTopOfDialog=True, **BELOW_TABS), when="IsShown((donations))"),
    lesson(67, read("corp_chat", "(chatInputField)", canAppearOnTopOfDialog=True, **BELOW_TABS), when="IsShown((chat))", feature="Corporation_Chat"),
]


def tables():
    return {"JSONFiles/TutorialSequence": [row for rows in LESSONS for row in rows]}
