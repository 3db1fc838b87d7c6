"""The water park's own cards, in the forms of cards.py. Their prices are in fame, the only money that counts there."""

RIDES = [
    ("WP_PaddlingPool", "Common", 1, "Pools", (4, 3, 1), 10, (20, 4, 0), None,
     "Paddling Pool", "Knee-deep. Depends on the knee."),
    ("WP_SnailSlide", "Common", 1, "SlidesStructure", (3, 3, 3), 8, (24, 14, 2), None,
     "Snail Slide", "The slowest slide in town, and proud of it."),
    ("WP_LazyLagoon", "Common", 2, "Pools", (5, 4, 1), 12, (28, 6, 0), None,
     "Lazy Lagoon", "Please do not wake the swimmers."),
    ("WP_PirateSplash", "Rare", 3, "SlidesStructure", (5, 4, 5), 14, (46, 30, 6), "Pirate",
     "Pirate Splash", "The ship is full of holes. That is the fun."),
    ("WP_WaveMachine", "Rare", 5, "Pools", (6, 5, 2), 18, (56, 44, 10), None,
     "The Big Wave", "It waves at everybody."),
    ("WP_PlugHole", "Rare", 7, "SlidesStructure", (4, 4, 6), 16, (66, 70, 28), None,
     "The Plughole", "Round and round and then, well, down."),
    ("WP_OtterBay", "Epic", 8, "Exibits", (5, 4, 2), 20, (72, 2, 0), None,
     "Otter Bay", "They hold hands while they sleep. Bring tissues."),
    ("WP_KrakenCanyon", "Legendary", 10, "SlidesStructure", (6, 6, 8), 28, (94, 86, 22), "Pirate",
     "Kraken Canyon", "Eight slides, one very patient kraken."),
]

RESTOS = [
    ("WP_FishCone", "Common", 1, "FastFood", (2, 2, 3), 8, 20, 8, None,
     "Fish in a Cone", "The seagulls have ordered already."),
    ("WP_CoconutBar", "Common", 2, "Healthy", (2, 2, 3), 8, 22, 4, None,
     "Coconut Bar", "Shaken by the palm tree itself."),
    ("WP_LollyLighthouse", "Rare", 4, "Sweets", (2, 2, 5), 12, 40, 10, None,
     "Lolly Lighthouse", "Guides the hungry home."),
]

SHOPS = [
    ("WP_FlipFlopShop", "Common", 1, (2, 1, 3), 7, 16, None,
     "Flip-Flop Shop", "Sold in pairs, lost one by one."),
    ("WP_RubberRings", "Common", 3, (2, 2, 3), 9, 24, None,
     "Rubber Rings", "The duck ones are always gone first."),
]

PROPS = [
    ("WP_Palm", "Common", 1, "Foliage", (1, 1, 4), 2, 2, None, "Palm Tree", "Do not nap below it."),
    ("WP_Parasol", "Common", 1, "Props", (1, 1, 2), 3, 1, None, "Parasol", "A small piece of shade for hire."),
    ("WP_SandCastle", "Common", 2, "Props", (1, 1, 1), 3, 2, None, "Sandcastle", "Sea view, one bucket, no stairs."),
    ("WP_Lifeguard", "Common", 3, "Props", (1, 1, 3), 4, 2, None, "Lifeguard Chair", "The whistle works. We are sorry."),
    ("WP_StoneDolphin", "Rare", 5, "Statue", (2, 1, 3), 8, 3, None, "Stone Dolphin", "Jumped once and liked it up there."),
]

COASTERS = [
    ("LogFlume", 3, "Common", 12, (36, 26, 4), 90, "Log Flume", "You will get wet. So will your phone.",
     [("LogFlume_OtterHops", "Common", 4, (9, 6, 1), 0, "Otter Hops", "Hop, hop, splash.")]),
    ("Aquatube", 6, "Rare", 14, (50, 48, 12), 100, "Aqua Tube", "A straw, and you are the drink.",
     [("Aquatube_CurlyStraw", "Rare", 7, (14, 10, 6), 0, "Curly Straw", "For people who drink slowly.")]),
]

TRAINS = [
    ("LogFlume_BathTrain", "LogFlume", "Rare", 5, 5, "Bathtub Boat", "Please bring your own duck."),
    ("Aquatube_DonutTrain", "Aquatube", "Epic", 8, 8, "Doughnut Boat", "Please don’t eat the boat."),
]
STATIONS = [
    ("LogFlume_SawmillStation", "LogFlume", "Rare", 6, 1200, "Old Sawmill", "The saw is off. It only dreams."),
    ("Aquatube_TeapotStation", "Aquatube", "Epic", 9, 3000, "Teapot Station", "You leave by the spout."),
]
BLUEPRINTS = [
    ("LogFlume_BluePrint_01", "LogFlume", "Common", 3, "Big Drip", "It starts with a drop."),
    ("Aquatube_BluePrint_01", "Aquatube", "Rare", 6, "Last Sip", "Makes the sound, too."),
]
