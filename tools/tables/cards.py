"""The characters of all cards: what is written by hand about each of them. What they cost and earn follows from balance.py.

A row is a card's id, its rarity and the player level that unlocks it, then what its kind has, then its name and a sentence about it.
New cards go to the end of their list. An id is never changed once players have it: their parks are saved with it.
"""
from rows import number

# Flat rides: group of guests, footprint (length, width, height), guests at a time, excitement, intensity and nausea (0 to 100), theme.
RIDES = [
    ("Flat_MerryGoRound", "Common", 1, "Junior", (3, 3, 3), 8, (20, 8, 2), "Classic",
     "Merry-Go-Round", "Seven horses, one swan, and nobody ever wants the swan."),
    ("Flat_Teacups", "Common", 1, "Family", (3, 3, 2), 8, (22, 24, 12), None,
     "Tipsy Teacups", "Tea is served. Please stay inside your cup."),
    ("Flat_SpiralSlide", "Common", 2, "Junior", (2, 2, 4), 8, (24, 14, 3), None,
     "Spiral Slide", "Up the stairs, down the slide, and straight back into the queue."),
    ("Flat_SkySwings", "Common", 3, "Family", (3, 3, 4), 10, (30, 32, 10), "Classic",
     "Sky Swings", "Your shoes may land before you do."),
    ("Flat_BumperCars", "Common", 4, "Family", (4, 3, 2), 10, (34, 36, 8), None,
     "Bumper Cars", "Driving lessons for people who already know everything."),
    ("Flat_FrogHopper", "Common", 5, "Junior", (2, 2, 4), 9, (30, 16, 4), None,
     "Frog Hopper", "Hop, hop, giggle. Some parents giggle louder."),
    ("Flat_SwingingGalleon", "Rare", 5, "Thrill", (5, 3, 4), 12, (46, 58, 26), "Adventure",
     "Swinging Galleon", "A pirate ship that goes nowhere, very fast."),
    ("Flat_BooManor", "Rare", 6, "Family", (4, 4, 4), 12, (48, 38, 6), None,
     "Boo Manor", "The ghosts are friendly. The dust is real."),
    ("Flat_DizzyOctopus", "Common", 7, "Thrill", (3, 3, 3), 12, (44, 56, 30), None,
     "Dizzy Octopus", "Eight arms, and every single one is spinning."),
    ("Flat_GulpTower", "Rare", 8, "Thrill", (2, 2, 8), 12, (58, 72, 24), None,
     "Gulp Tower", "The way up is lovely. The way down is short."),
    ("Flat_KangarooClub", "Common", 9, "Junior", (3, 3, 2), 12, (40, 18, 8), None,
     "Kangaroo Club", "Trampolines for anyone with springs in their socks."),
    ("Flat_WobblyMirrors", "Common", 10, "Family", (3, 2, 2), 13, (42, 22, 4), "Classic",
     "Wobbly Mirrors", "You look taller already."),
    ("Flat_SpinCycle", "Rare", 11, "Thrill", (3, 3, 5), 14, (64, 78, 42), None,
     "Spin Cycle", "Comes with a free dry at the end."),
    ("Flat_RocketRing", "Rare", 12, "Junior", (3, 3, 3), 14, (56, 20, 6), "SciFi",
     "Rocket Ring", "Small rockets for very small astronauts."),
    ("Flat_RunawayWagons", "Rare", 13, "Family", (4, 3, 3), 15, (60, 44, 12), "Western",
     "Runaway Wagons", "The horses left years ago. Nobody told the wagons."),
    ("Flat_BigPendulum", "Epic", 14, "Thrill", (4, 3, 7), 16, (78, 86, 44), None,
     "The Big Pendulum", "Tells the time, as long as the time is AAAAH."),
    ("Flat_CloudCastle", "Epic", 5, "Junior", (4, 4, 5), 18, (74, 18, 2), None,
     "Cloud Castle", "Soft walls, soft floor, soft king."),
    ("Flat_GrumblingVolcano", "Epic", 45, "Family", (5, 5, 5), 20, (80, 46, 10), "Adventure",
     "Grumbling Volcano", "It only wants somebody to talk to."),
    ("Flat_TurnipExpress", "Common", 17, "Junior", (5, 3, 2), 16, (50, 14, 2), None,
     "Turnip Express", "A train ride through giant vegetables. Sit up straight for the leek."),
    ("Flat_UpsideDowner", "Rare", 18, "Thrill", (3, 3, 6), 18, (76, 88, 48), None,
     "Upside Downer", "Found on the floor below: 214 coins and a wig."),
    ("Flat_LogRollers", "Common", 19, "Family", (4, 2, 2), 18, (54, 36, 10), "Western",
     "Log Rollers", "Balance is a matter of opinion."),
    ("Flat_Abduction", "Epic", 20, "Thrill", (4, 4, 6), 22, (88, 90, 36), "SciFi",
     "Abduction!", "They come in peace and leave with your hat."),
    ("Flat_GoldenCarousel", "Legendary", 4, "Junior", (4, 4, 4), 16, (66, 10, 2), "Classic",
     "Golden Carousel", "Even the swan is gold. Now everybody wants the swan."),
    ("Flat_StarCatapult", "Legendary", 10, "Thrill", (3, 3, 9), 20, (94, 94, 40), "SciFi",
     "Star Catapult", "Please tell your neighbours upstairs."),
    ("Flat_MoonlightPalace", "Legendary", 30, "Family", (6, 5, 6), 30, (96, 40, 4), "Adventure",
     "Moonlight Palace", "One thousand and one lamps, and a janitor with a very long ladder."),
    # Games to play: a tap on the building opens them.
    ("Flat_WackAMole", "Common", 4, "Junior", (2, 2, 2), 8, (28, 12, 0), None,
     "Whack-a-Mole", "The moles are paid by the hour."),
    ("Flat_HammerGame", "Common", 6, "Family", (2, 2, 5), 9, (32, 26, 0), "Western",
     "High Striker", "It is all in the wrist. And the hammer."),
    ("Flat_WaterGun", "Common", 8, "Junior", (3, 2, 2), 10, (36, 14, 0), None,
     "Duck Soakers", "The ducks like it. They told us so."),
    ("Flat_FortuneTeller", "Rare", 10, "Family", (2, 2, 2), 11, (46, 22, 0), "Adventure",
     "Madame Maybe", "She sees your future. It is probably fine."),
    ("Flat_JoystickArcade", "Rare", 13, "Thrill", (3, 2, 2), 14, (54, 60, 4), "SciFi",
     "Joystick Arcade", "High scores, low light, sticky buttons."),
]
GAMES = ("Flat_WackAMole", "Flat_HammerGame", "Flat_WaterGun", "Flat_FortuneTeller", "Flat_JoystickArcade")

# Wheels make the coasters around them more exciting: also the first bonus and the range in tiles.
WHEELS = [
    ("Flat_GrandWheel", "Epic", 10, "Family", (6, 3, 9), 18, (70, 16, 2), "Classic", 6, 6,
     "The Grand Wheel", "From the top you can see your house, your car, and the car’s lights, still on."),
]

# Buildings and decorations that do something for those around them, each in a table of its own: what all of its kind have, then what it
# does at first (per cent, or as said) and from how many tiles away.
CALMING_RIDES = [  # less nausea
    ("Flat_HammockHarbour", "Rare", 11, "Junior", (3, 3, 3), 10, (48, 6, 0), None, 6, 5,
     "Hammock Harbour", "Lie down until the world stops turning."),
]
EARNING_RIDES = [  # better business for all tills
    ("Flat_LuckyDip", "Rare", 9, "Family", (3, 2, 3), 12, (50, 16, 0), None, 5, 4,
     "Lucky Dip", "Everybody wins. Mostly keyrings."),
]
QUIET_RIDES = [
    ("Flat_ButterflyGarden", "Epic", 13, "Junior", (5, 4, 4), 18, (72, 4, 0), None,
     "Butterfly Garden", "One landed on the manager. He has not moved since."),
]
EARNING_RESTOS = [
    ("Resto_CoffeeCorner", "Rare", 13, "Sweets", (2, 2, 3), 14, 48, 6, None, 5, 4,
     "Coffee Corner", "After the second cup they buy everything."),
]
EARNING_SHOPS = [  # for rides alone
    ("Shop_MapMaker", "Rare", 9, (2, 1, 3), 11, 34, None, 8, 5,
     "Map Maker", "All roads lead to the rides. He drew them himself."),
]
ROMANTIC_SHOPS = [  # the chance that a guest leaves two hearts
    ("Shop_LoveLocks", "Rare", 10, (2, 1, 3), 11, 36, None, 10,
     "Love Locks", "The keys are in the lake. All four hundred."),
]
EARNING_PROPS = [
    ("Prop_NeonArrow", "Rare", 12, "SciFi", (1, 1, 4), 7, 3, "SciFi", 4,
     "Big Neon Arrow", "Points at things you never knew you needed."),
]
GIFT_TREES = [  # for rides alone
    ("Prop_GiftTree", "Epic", 28, "Foliage", (2, 2, 4), 14, 4, None, 6,
     "Gift Tree", "Blooms in wrapping paper."),
]
HEART_PROPS = [  # hearts, and the minutes that they take
    ("Prop_KissingSwans", "Rare", 10, "Statue", (2, 2, 3), 9, 3, "Classic", 2, 240,
     "Kissing Swans", "They have been at it since the opening."),
]
FIREWORKS = [
    ("Prop_PartyRockets", "Rare", 34, "Statue", (2, 1, 2), 10, 4, None, ("EE4F3E", "62BDF5", "FFCB3D"),
     "Party Rockets", "Stand back. No, further back."),
]

# What a building of these lists does beside: its behaviour's table, and what the row there says.
BEHAVIOURS = [
    ("Prop_SingingFountain", "SimulationCoverageBrickData", {"coverageTypes": [number("CoverageTypeEnum", "Entertainer")]}),  # for guests
]

# Restaurants: what they serve, footprint, guests at a time, food, and what they do to hands and floors.
RESTOS = [
    ("Resto_BurgerStand", "Common", 1, "FastFood", (2, 2, 3), 8, 20, 8, None,
     "Burger Stand", "One of five a day, if you count the pickle."),
    ("Resto_BrainFreeze", "Common", 2, "Sweets", (2, 2, 3), 8, 21, 10, None,
     "Brain Freeze", "Ice cream in thirty colours and four flavours."),
    ("Resto_LeafyGreens", "Common", 4, "Healthy", (2, 2, 3), 8, 24, 2, None,
     "Leafy Greens", "Salad so fresh that it answers back."),
    ("Resto_PizzaVolcano", "Common", 6, "Italian", (3, 2, 3), 10, 30, 10, None,
     "Pizza Volcano", "Erupts with cheese twice a day."),
    ("Resto_TacoTaxi", "Common", 8, "Mexican", (2, 2, 3), 10, 32, 12, None,
     "Taco Taxi", "Stops for everybody who shouts taco."),
    ("Resto_NoodleKnot", "Common", 10, "Asian", (3, 2, 3), 12, 36, 8, None,
     "Noodle Knot", "One noodle a bowl. It is a long one."),
    ("Resto_PancakeTower", "Rare", 11, "Sweets", (3, 3, 4), 14, 46, 12, None,
     "Pancake Tower", "Listed building. Please do not lean on the syrup."),
    ("Resto_ChuckWagon", "Rare", 16, "FastFood", (3, 2, 3), 15, 50, 12, "Western",
     "The Chuck Wagon", "Beans, beans and, for the undecided, beans."),
    ("Resto_ZeroGravity", "Epic", 23, "Healthy", (4, 3, 4), 18, 70, 4, "SciFi",
     "Zero Gravity Grill", "Hold on to your peas."),
    ("Resto_SpaghettiOpera", "Epic", 27, "Italian", (4, 4, 4), 20, 76, 8, "Classic",
     "Spaghetti Opera", "It is not over until the chef sings."),
]

# Shops: footprint, guests at a time, fun.
SHOPS = [
    ("Shop_GiantTeddyBearStand", "Common", 1, (2, 2, 3), 7, 14, None,
     "Giant Teddy Stand", "The bears are bigger than the boot of your car. That is the joke."),
    ("Shop_BalloonBunch", "Common", 2, (1, 1, 3), 7, 16, None,
     "Balloon Bunch", "The seller weighs very little. Hold on to her."),
    ("Shop_SillyHats", "Common", 3, (2, 1, 3), 8, 18, None,
     "Silly Hats", "For heads that take themselves too seriously."),
    ("Shop_FaceFactory", "Common", 5, (2, 1, 3), 8, 22, None,
     "Face Factory", "Arrive as a child, leave as a tiger."),
    ("Shop_SouvenirSafe", "Common", 7, (2, 2, 3), 9, 26, None,
     "Souvenir Safe", "Fridge magnets for people with several fridges."),
    ("Shop_UmbrellaBar", "Common", 9, (1, 1, 3), 9, 28, None,
     "Umbrella Bar", "Prices go up when the first drop falls."),
    ("Shop_PocketRockets", "Rare", 12, (2, 2, 3), 12, 40, "SciFi",
     "Pocket Rockets", "Some assembly required. Some hair may be lost."),
    ("Shop_TreasureChest", "Rare", 15, (2, 2, 3), 13, 46, "Adventure",
     "The Treasure Chest", "X marks the till."),
    ("Shop_MoustacheMuseum", "Epic", 24, (3, 2, 3), 16, 64, "Classic",
     "Moustache Museum", "Exit through the gift beard."),
]

# Decorations: shelf of the build menu, footprint, decoration (per cent for each ride in range), range, theme.
PROPS = [
    ("Prop_OakTree", "Common", 1, "Foliage", (1, 1, 3), 3, 2, None,
     "Climbing Oak", "Has seen three mayors and a lost kite."),
    ("Prop_FlowerBed", "Common", 1, "Foliage", (1, 1, 1), 2, 1, None,
     "Flower Bed", "The bees come with it."),
    ("Prop_GardenGnome", "Common", 2, "Statue", (1, 1, 1), 4, 1, None,
     "Garden Gnome", "Blinks when nobody looks."),
    ("Prop_Fountain", "Common", 3, "Statue", (2, 2, 2), 4, 2, "Classic",
     "Wishing Fountain", "All wishes are recycled."),
    ("Prop_TopiaryElephant", "Common", 5, "Foliage", (2, 1, 2), 5, 2, None,
     "Leafy Elephant", "Never forgets to be watered."),
    ("Prop_BandStand", "Common", 6, "Classic", (2, 2, 3), 6, 2, "Classic",
     "Little Bandstand", "The band knows one song. It knows it well."),
    ("Prop_WagonWheel", "Common", 7, "Western", (1, 1, 1), 4, 2, "Western",
     "Wagon Wheel", "The rest of the wagon is looking for it."),
    ("Prop_HappyCactus", "Common", 8, "Western", (1, 1, 2), 5, 2, "Western",
     "Happy Cactus", "Would love a hug. Please don’t."),
    ("Prop_RopeBridge", "Common", 9, "Adventure", (2, 1, 2), 6, 2, "Adventure",
     "Wobbly Rope Bridge", "Leads from here to here, dramatically."),
    ("Prop_StoneFace", "Rare", 10, "Adventure", (2, 2, 3), 8, 3, "Adventure",
     "Ancient Stone Face", "Made last Tuesday, by somebody ancient."),
    ("Prop_FriendlyRobot", "Rare", 11, "SciFi", (1, 1, 2), 8, 3, "SciFi",
     "Friendly Robot", "Beep means hello. Boop means your laces are undone."),
    ("Prop_SatelliteDish", "Common", 12, "SciFi", (2, 2, 3), 6, 3, "SciFi",
     "Listening Dish", "So far only the neighbours’ radio."),
    ("Prop_CherryTree", "Common", 13, "Foliage", (1, 1, 3), 6, 2, None,
     "Cherry Blossom", "Pink snow without the shovelling."),
    ("Prop_WaterTower", "Rare", 32, "Western", (2, 2, 4), 9, 3, "Western",
     "Old Water Tower", "Leaks in tune."),
    ("Prop_HeroStatue", "Rare", 33, "Statue", (2, 2, 4), 10, 3, "Classic",
     "Statue of Somebody", "A hero, surely. The plaque fell off."),
    ("Prop_RocketTopiary", "Common", 17, "Foliage", (1, 1, 3), 7, 3, "SciFi",
     "Hedge Rocket", "Launches every autumn, leaf by leaf."),
    ("Prop_SingingFountain", "Epic", 22, "Statue", (3, 3, 4), 16, 4, None,
     "Singing Fountain", "A soprano on warm days."),
    ("Prop_LanternArch", "Common", 20, "Classic", (2, 1, 3), 8, 3, "Classic",
     "Lantern Arch", "Walk through it and feel like an entrance."),
]

# Statues for achievements, which alone bring them: the achievement, footprint, decoration, range.
TROPHIES = [
    ("Trophy_AllJunior", 1, (2, 2, 3), 20, 4, "Golden Pony", "It never gets tired. Neither do they."),
    ("Trophy_AllCoasters", 4, (3, 2, 3), 28, 5, "Golden Coaster Car", "Six tracks, one seat, no brakes."),
    ("Trophy_AllFlyers", 2, (2, 2, 3), 18, 5, "Golden Seagull", "Has its eye on your chips."),
    ("Trophy_AllFamily", 2, (2, 2, 3), 21, 4, "Golden Teacup", "Milk first. The family still argues about it."),
    ("Trophy_UpInSmoke", 3, (2, 2, 3), 23, 4, "Golden Spring", "From the machine that made that noise."),
    ("Trophy_AllThrill", 5, (2, 2, 3), 26, 4, "Golden Rocket", "The countdown stops at one. It always stops at one."),
    ("Trophy_GreenFaces", 7, (2, 2, 3), 24, 5, "Golden Bucket", "We do not talk about the bucket."),
    ("Trophy_WeightlessLunch", 14, (2, 2, 3), 27, 4, "Golden Burger", "Last seen two metres above its owner."),
    ("Trophy_AllCards", 10, (2, 2, 3), 34, 5, "Golden Card", "It cannot be upgraded. It has seen things."),
    ("Trophy_AllScenarios", 12, (2, 2, 3), 36, 5, "Globe of Elsewhere", "You have built on every island. Two of them were puddles."),
    ("Trophy_BigSmile", 15, (2, 2, 3), 37, 5, "Golden Grin", "The dentist sends his regards."),
    ("Trophy_Fortune", 20, (2, 2, 3), 35, 6, "Golden Piggy Bank", "Nobody knows how to open it. Nobody needs to."),
    ("Trophy_CrowdPleaser", 20, (2, 2, 3), 38, 5, "Golden Guest", "Number six thousand. He only came to use the toilet."),
    ("Trophy_CloudTickler", 25, (2, 2, 3), 40, 5, "Golden Weathercock", "Says that it is windy. It is always windy up there."),
]

# The six coaster types. Each is built from a base set, a chain-and-brake set, a train and a station; more track pieces come as cards of
# their own. Unlocking level, rarity of the parts, guests, (excitement, intensity, nausea), metres of track that the best base set adds.
COASTERS = [
    ("Wooden", 4, "Common", 12, (34, 30, 8), 90,
     "Woodie", "Creaks on purpose. We checked.",
     [("Wooden_HellixDown", "Common", 5, (8, 6, 3), 0, "Helix Down", "Round and round and round and down.")]),
    ("WildMouse", 7, "Common", 12, (38, 42, 14), 80,
     "Wild Mouse", "Turns like somebody who forgot the cheese.",
     [("WildMouse_CheeseCorner", "Common", 8, (8, 8, 4), 0, "Cheese Corner", "A sharp corner with a smell.")]),
    ("Metallic", 10, "Rare", 16, (46, 48, 16), 110,
     "Steelie", "Smooth as butter, loud as a kettle.",
     [("Metallic_Loop", "Common", 10, (10, 10, 6), 1, "Loop", "The oldest trick in the park."),
      ("Metallic_Corkscrew", "Rare", 12, (14, 14, 10), 1, "Corkscrew", "Opens coasters and mouths.")]),
    ("Inverted", 14, "Rare", 18, (54, 60, 24), 110,
     "Dangler", "The track is above you. So are your feet.",
     [("Inverted_ZeroRoll", "Rare", 14, (16, 14, 10), 1, "Weightless Roll", "For a second your sandwich is free.")]),
    ("Hyper", 25, "Epic", 22, (66, 64, 18), 160,
     "Sky Scraper", "Bring a jacket for the top and a mop for the bottom.",
     [("Hyper_CamelHump", "Rare", 26, (18, 12, 8), 0, "Camel Hump", "Goes over like a good joke.")]),
    ("Winged", 40, "Epic", 24, (74, 70, 22), 140,
     "Wing Rider", "Nothing above you, nothing below you, and whose idea was this?",
     [("Winged_KeyHole", "Epic", 42, (24, 18, 10), 1, "Keyhole", "It looks too narrow. It always looks too narrow.")]),
]

# Special pieces that lift riders off their seats: at which of their points.
AIR_TIME = {"Inverted_ZeroRoll": 6, "Hyper_CamelHump": 4}

# Better trains and stations for all who like to show off: what they add to guests and to storage.
TRAINS = [
    ("Wooden_DragonTrain", "Wooden", "Rare", 6, 4, "Dragon Train", "Breathes fire insurance."),
    ("Metallic_BulletTrain", "Metallic", "Epic", 12, 8, "Silver Streak", "Was here a moment ago."),
    ("WildMouse_CatTrain", "WildMouse", "Rare", 9, 5, "Cat Express", "Right behind the mouse. Always."),
    ("Inverted_BatTrain", "Inverted", "Rare", 16, 7, "Bat Train", "Hangs upside down. Professional."),
    ("Hyper_CometTrain", "Hyper", "Epic", 28, 10, "Comet", "Comes round every two minutes."),
    ("Winged_GooseTrain", "Winged", "Epic", 43, 12, "Wild Goose", "You were warned about the chase."),
]
STATIONS = [
    ("Wooden_CastleStation", "Wooden", "Rare", 8, 1200, "Castle Station", "The drawbridge minds the gap."),
    ("Metallic_SpacePort", "Metallic", "Epic", 38, 9000, "Space Port", "Please have your boarding pass and your lunch ready."),
    ("WildMouse_KitchenStation", "WildMouse", "Rare", 10, 1500, "Kitchen Station", "Somebody left the fridge open."),
    ("Inverted_CaveStation", "Inverted", "Rare", 17, 3000, "Cave Station", "Mind your head, and theirs."),
    ("Hyper_CloudStation", "Hyper", "Epic", 30, 9000, "Cloud Station", "Closed in clear weather."),
    ("Winged_NestStation", "Winged", "Epic", 44, 17000, "Nest Station", "Two eggs and a waiting room."),
]

# Premade coasters. Their tracks are in tracks.py.
BLUEPRINTS = [
    ("Wooden_BluePrint_01", "Wooden", "Common", 4, "Little Thunder", "Already drawn, already tested, already loved."),
    ("WildMouse_BluePrint_01", "WildMouse", "Common", 7, "Crumb Chase", "The cheese always wins."),
    ("Metallic_BluePrint_01", "Metallic", "Rare", 10, "Silver Lining", "Up with the clouds, down with the rain."),
    ("Inverted_BluePrint_01", "Inverted", "Rare", 14, "Loose Laces", "Tie your shoes. Then tie them again."),
    ("Hyper_BluePrint_01", "Hyper", "Epic", 25, "Long Way Down", "The way up is the long one."),
    ("Winged_BluePrint_01", "Winged", "Epic", 40, "First Flight", "Nobody was pushed. Officially."),
]

COLOURS = [
    ("Color_Poppy", "Common", 6, "E4503E", "Poppy Red", "Visible from the moon, if you squint."),
    ("Color_Sunflower", "Common", 6, "F5B82E", "Sunflower Yellow", "Turns towards the ticket booth."),
    ("Color_Lagoon", "Common", 6, "2FA8C6", "Lagoon Blue", "Smells a little of holidays."),
    ("Color_Clover", "Common", 7, "57A55A", "Clover Green", "Four leaves in every pot."),
    ("Color_Plum", "Common", 8, "7F5AA8", "Plum Purple", "Royal, with a stone in it."),
    ("Color_Flamingo", "Common", 9, "F08CA6", "Flamingo Pink", "Dries on one leg."),
    ("Color_Tangerine", "Common", 11, "F08A34", "Tangerine", "Peels off in the best mood."),
    ("Color_Snow", "Common", 12, "F6F4EC", "Fresh Snow", "Until somebody touches it."),
    ("Color_Ink", "Rare", 47, "2B3040", "Midnight Ink", "The paint that hides the other paint."),
    ("Color_Gold", "Epic", 50, "D9A93A", "Parade Gold", "Understatement is for other parks."),
]

# Park experts: what they know about, the stat that they change and how, the cards that they look after (see CONDITIONS in make.py), the
# values for each level, minutes of a contract and of the rest after it, tickets.
EXPERTS = [
    ("Expert_Ride", "Common", 9, "Ride", ("MaxCapacity", "IncreaseByPercentage", ["FlatRide"], 10), 60, 120, 2,
     "Rosie Rollercoast", "Ride Expert", "Finds room for one more. And one more."),
    ("Expert_Restaurant", "Common", 10, "Restaurant", ("Food", "IncreaseByPercentage", ["Resto"], 15), 60, 120, 2,
     "Chef Basil Crumb", "Food Expert", "Tastes everything twice, to be fair."),
    ("Expert_Shop", "Common", 11, "Shop", ("Fun", "IncreaseByPercentage", ["Shop"], 15), 60, 120, 2,
     "Penny Farthing", "Shop Expert", "Could sell you your own hat."),
    ("Expert_Maintenance", "Rare", 12, "Maintenance", ("Durability", "Addition", ["FlatRide", "BYO", "Station"], 600), 1440, 720, 3,
     "Otto Sprocket", "Repair Expert", "Listens to machines. They complain a lot."),
    ("Expert_Storage", "Rare", 36, "Storage", ("Storage", "IncreaseByPercentage", ["FlatRide", "Resto", "Shop", "Station"], 25), 120, 180, 4,
     "Viola Vault", "Money Expert", "Has a bigger piggy bank than you."),
    ("Expert_Thrill", "Epic", 29, "Thrill", ("Excitement", "IncreaseByPercentage", ["Thrill"], 15), 120, 240, 5,
     "Captain Wheee", "Thrill Expert", "Afraid of nothing except lukewarm tea."),
]
