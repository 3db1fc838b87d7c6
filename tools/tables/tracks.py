"""The tracks of the premade coasters, ovals with hills, and the special pieces that players put into theirs. Lengths are units of the world, ten to a tile."""
import json
import math

from rows import text

STATION = 4  # the first points are the station's; nobody moves them
STATION_DISTANCE = 16.0
NODE_DISTANCE = 13.0  # between the others, which the player can drag

# The straights and the radius of the turns, then how high the track is so far behind the start of the station.
TRACKS = {
    "Wooden_BluePrint_01": (80, 20, ((0, 0), (42, 0), (95, 30), (115, 30), (150, 6), (175, 17), (200, 4), (218, 10), (245, 0), (286, 0))),
    "WildMouse_BluePrint_01": (60, 18, ((0, 0), (42, 0), (84, 22), (102, 22), (128, 4), (147, 14), (166, 2), (184, 8), (203, 0), (234, 0))),
    "Metallic_BluePrint_01": (100, 22, ((0, 0), (44, 0), (110, 46), (126, 46), (168, 6), (202, 26), (236, 4), (262, 14), (290, 0), (339, 0))),
    "Inverted_BluePrint_01": (105, 24, ((0, 0), (44, 0), (112, 42), (130, 42), (172, 4), (206, 24), (240, 2), (268, 14), (298, 0), (361, 0))),
    "Hyper_BluePrint_01": (150, 28, ((0, 0), (44, 0), (150, 96), (170, 96), (248, 6), (302, 48), (356, 4), (390, 20), (424, 0), (476, 0))),
    "Winged_BluePrint_01": (130, 26, ((0, 0), (44, 0), (132, 66), (150, 66), (210, 5), (254, 36), (298, 4), (330, 18), (364, 0), (424, 0))),
    "LogFlume_BluePrint_01": (70, 20, ((0, 0), (42, 0), (98, 30), (116, 30), (144, 2), (170, 2), (190, 12), (212, 0), (266, 0))),
    "Aquatube_BluePrint_01": (75, 20, ((0, 0), (48, 0), (60, 20), (100, 17), (130, 11), (165, 9), (200, 4), (235, 1), (250, 0), (276, 0))),
}

# What the way adds to excitement, intensity and nausea, as a test ride finds out. CoasterTrackTest names them anew when they have changed.
DESIGNS = {
    "Wooden_BluePrint_01": (35, 24, 12),
    "WildMouse_BluePrint_01": (33, 27, 16),
    "Metallic_BluePrint_01": (30, 19, 9),
    "Inverted_BluePrint_01": (28, 16, 7),
    "Hyper_BluePrint_01": (32, 28, 18),
    "Winged_BluePrint_01": (27, 17, 9),
    "LogFlume_BluePrint_01": (39, 31, 17),
    "Aquatube_BluePrint_01": (36, 25, 11),
}

# A lap: seconds, average speed in units a second, average height and banking, drops and moments in the air. Also from the test ride.
LAPS = {
    "Wooden_BluePrint_01": (22.8, 13.7, 14.8, 16.5, 2, 0),
    "WildMouse_BluePrint_01": (18.3, 13.8, 11.9, 14.7, 2, 0),
    "Metallic_BluePrint_01": (22.8, 17.1, 19.6, 22.4, 3, 0),
    "Inverted_BluePrint_01": (21.8, 18.9, 25.4, 20.3, 3, 0),
    "Hyper_BluePrint_01": (28.1, 21.9, 37.4, 30.5, 3, 0),
    "Winged_BluePrint_01": (24.7, 20.5, 26.1, 25.8, 3, 0),
    "LogFlume_BluePrint_01": (25.1, 12.3, 12.6, 16.8, 1, 0),
    "Aquatube_BluePrint_01": (21.4, 13.5, 11.2, 7.0, 0, 0),
}


def place(straight, radius, distance):
    """Where an oval is after that distance: up, left round, back, left round."""
    turn = math.pi * radius
    leg, rest = divmod(distance % (2 * (straight + turn)), straight + turn)
    if rest <= straight:
        x, z = 0.0, rest
    else:
        angle = (rest - straight) / radius
        x, z = radius * (math.cos(angle) - 1), straight + radius * math.sin(angle)
    return (x, z) if leg == 0 else (-2 * radius - x, straight - z)


def height(hills, distance):
    """Level at each of the given heights, a soft slope between them."""
    for (start, low), (end, high) in zip(hills, hills[1:]):
        if distance <= end:
            return low + (high - low) * (1 - math.cos(math.pi * (distance - start) / (end - start))) / 2
    return hills[-1][1]


def track(identity):
    """The record of a coaster with this track, as a text."""
    straight, radius, hills = TRACKS[identity]
    around = 2 * (straight + math.pi * radius)

    def at(distance):
        x, z = place(straight, radius, distance)
        return {axis: round(value, 5) + 0.0 for axis, value in zip("xyz", (x, height(hills, distance % around), z))}

    station = (STATION - 1) * STATION_DISTANCE
    nodes = round((around - station) / NODE_DISTANCE)
    distances = [STATION_DISTANCE * i for i in range(STATION)] + [station + (around - station) * i / nodes for i in range(1, nodes)] + [0.0]
    steps = [at(around * i / 1000) for i in range(1001)]
    length = sum(math.dist(a.values(), b.values()) for a, b in zip(steps, steps[1:]))
    points = [{"position": at(distance), "color": {"r": 1, "g": 1, "b": 1, "a": 1}, "normal": {"x": 0, "y": 1, "z": 0}, "size": 1}
              for distance in distances]
    excitement, intensity, nausea = DESIGNS[identity]
    duration, speed, high, banking, drops, air_time = LAPS[identity]
    return (f'{{"closedTrack":true,"lenght":{length:.2f},"excitementLayout":{excitement},"intensityLayout":{intensity},"nauseaLayout":{nausea},'
            f'"duration":{duration},"avSpeed":{speed},"avHeight":{high},"avBanking":{banking},"dropCount":{drops},"airTimeCount":{air_time},'
            f'"splinePointsD":{text(points).strip()}}}\n')


# Special pieces run along +x, up is +y and left is +z. Each tells for a share of its way where the track is and which way is up.
def loop(t):
    angle = 2 * math.pi * t
    return (20 * t + 11 * math.sin(angle), 11 * (1 - math.cos(angle)), 7 * t), (-math.sin(angle), math.cos(angle), 0)


def corkscrew(length, radius):
    def at(t):
        angle = 2 * math.pi * t * t * (3 - 2 * t)  # it begins and ends straight
        return (length * t, radius * (1 - math.cos(angle)), radius * math.sin(angle)), (0, math.cos(angle), -math.sin(angle))
    return at


def helix(t):
    angle = 2 * math.pi * t
    return (18 * math.sin(angle), 16 * (1 - t), 18 * (1 - math.cos(angle)) + 6 * t), (-0.4 * math.sin(angle), 1, 0.4 * math.cos(angle))


def cheese_corner(t):
    return (50 * t, 0, 12 * math.sin(math.pi * t) * math.sin(2 * math.pi * t)), (0, 1, 0)


def camel_hump(t):
    return (80 * t, 26 * math.sin(math.pi * t) ** 2, 0), (0, 1, 0)


def keyhole(t):
    lean = math.pi / 2 * math.sin(math.pi * t) ** 2
    return (60 * t, 6 * math.sin(math.pi * t) ** 2, 0), (0, math.cos(lean), math.sin(lean))


def otter_hops(t):
    return (60 * t, 7 * math.sin(2 * math.pi * t) ** 2, 0), (0, 1, 0)


def curly_straw(t):
    angle = 2 * math.pi * t
    return (14 * math.sin(angle), 12 * (1 - t), 14 * (1 - math.cos(angle)) + 9 * t), (-0.3 * math.sin(angle), 1, 0.3 * math.cos(angle))


PIECES = {
    "Wooden_HellixDown": (helix, 13),
    "WildMouse_CheeseCorner": (cheese_corner, 9),
    "Metallic_Loop": (loop, 11),
    "Metallic_Corkscrew": (corkscrew(48, 6), 13),
    "Inverted_ZeroRoll": (corkscrew(60, 2.5), 13),
    "Hyper_CamelHump": (camel_hump, 9),
    "Winged_KeyHole": (keyhole, 7),
    "LogFlume_OtterHops": (otter_hops, 9),
    "Aquatube_CurlyStraw": (curly_straw, 13),
}


def folder(identity):
    return "CoasterWater" if identity.startswith(("LogFlume", "Aquatube")) else "Coaster"


def piece(identity):
    """The points of a special piece. The one in the middle is its handle."""
    at, count = PIECES[identity]
    places, normals = zip(*(at(i / (count - 1)) for i in range(count)))
    axes = lambda values: {axis: round(value, 5) + 0.0 for axis, value in zip("xyz", values)}
    yellow, black = {"r": 1, "g": 0.92156863, "b": 0.015686275, "a": 1}, {"r": 0, "g": 0, "b": 0, "a": 1}
    return json.dumps({
        "points_position": [axes(place) for place in places], "points_normal": [axes(normal) for normal in normals],
        "points_color": [black if i == count // 2 else yellow for i in range(count)],
        "points_size": [1] * count, "points_type": [0] * count, "filename": identity, "name": identity}, separators=(",", ":")) + "\n"
