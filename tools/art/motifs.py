"""Things of the game, each in a box of 64 x 64."""
from drawing import *


def coin(base=GOLD, second=GOLD2, light="#FFD777"):
    house = path("M32 19.5 44.5 31H41v12.5H35V35h-6v8.5h-6V31h-3.500Z", light)
    return disc(32, 32, 28, second) + disc(30.6, 30.6, 26, base) + disc(32, 32, 19.5, second, 0.55) + house


def cash():
    return (rect(8, 22, 52, 32, GREEN2, 7) + rect(4, 12, 52, 32, "#2CC486", 7) + disc(30, 28, 9, "#D6F7E7")
            + disc(13.5, 28, 3.2, "#D6F7E7") + disc(46.5, 28, 3.2, "#D6F7E7"))


def shares():
    return (path("M29 35V9A26 26 0 1 0 55 35Z", BLUE) + path("M29 35H55A26 26 0 0 1 13.500 55.900Z", BLUE2)
            + path("M36 28V4.500A24 24 0 0 1 59.500 28Z", "#8FD0FA"))


def influence():
    crown = "M9 48 5.500 21.500 20 31 32 13 44 31 58.500 21.500 55 48Z"
    return (path(crown, VIOLET) + path("M32 13 44 31 58.500 21.500 55 48H32Z", "#694AC6")
            + rect(9, 46, 46, 10, VIOLET2, 4) + disc(32, 12, 5.5, "#A98FF0") + disc(6.5, 20, 4.5, "#A98FF0")
            + disc(57.5, 20, 4.5, "#A98FF0") + disc(32, 37, 4.5, "#E4DAFF"))


def contract(tier):
    base, second = TIERS[tier - 1]
    seal = GOLD if tier == 5 else "#FFFFFF"
    return (path("M16 5H41L54 18V53A6 6 0 0 1 48 59H16A6 6 0 0 1 10 53V11A6 6 0 0 1 16 5Z", base)
            + path("M41 5 54 18H45A4 4 0 0 1 41 14Z", second)
            + rect(18, 17, 17, 5, "#FFFFFF", 2.5, 0.85) + rect(18, 27, 28, 5, "#FFFFFF", 2.5, 0.85)
            + path("M36 46 34 62 41 57.500 48 62 46 46Z", second) + disc(41, 44, 10, seal) + disc(41, 44, 4.5, second))


def trophy():
    return (line("M17 15H7Q7 31 20 32M47 15H57Q57 31 44 32", GOLD2, 5.5) + path("M15 6H49V24A17 17 0 0 1 15 24Z", GOLD)
            + path("M32 6H49V24A17 17 0 0 1 32 41Z", GOLD2) + rect(28, 38, 8, 12, GOLD2)
            + rect(17, 49, 30, 10, NAVY, 4) + star(32, 21, 9, "#FFF1C9"))


def video(base=CORAL, second=CORAL2):
    return (rect(4, 10, 56, 44, second, 12) + rect(4, 10, 56, 39, base, 12)
            + path(polygon([(24, 18), (46, 30), (24, 42)], 5), "#FFFFFF"))


def hammer(base, second):
    head = rect(15, 12, 34, 17, base, 3) + rect(12, 9, 8, 23, second, 4) + rect(44, 9, 8, 23, second, 4)
    return (at(0, 0, 1, rect(28, 26, 8, 36, second, 4) + head, turn=-45) + rect(30, 50, 30, 9, base, 4.5))


def helmet():
    return (path("M8 43A24 27 0 0 1 56 43Z", "#FFA63D") + path("M32 16A24 27 0 0 1 56 43H32Z", "#F0842A")
            + rect(27, 11, 10, 26, "#FFD08A", 5) + rect(3, 41, 58, 11, "#D96A16", 5.5))


def paperwork():
    return (rect(9, 9, 46, 51, "#6C86B8", 7) + rect(15, 16, 34, 38, "#FFFFFF", 3) + rect(22, 4, 20, 12, "#4A6496", 5)
            + rect(20, 23, 24, 4.5, PALE2, 2) + rect(20, 32, 24, 4.5, PALE2, 2)
            + line("M22 44 27 48.500 36 40", GREEN, 5))


def clock(base=BLUE, second=BLUE2):
    return (disc(32, 32, 28, second) + disc(32, 32, 21, "#FFFFFF") + path("M32 11A21 21 0 0 1 32 53Z", "#E4ECF7")
            + line("M32 20V32L40 37", NAVY2, 5.5))


def clock_with(arrow, colour):
    return at(0, 0, 0.86, clock()) + disc(46, 46, 17, "#FFFFFF") + disc(46, 46, 14.5, colour) + at(
        33, 33, 0.406, line(arrow, "#FFFFFF", 9))


def lock(base=SLATE2, second="#8493B2"):
    return (line("M20 30V20A12 12 0 0 1 44 20V30", second, 7.5) + rect(10, 27, 44, 33, base, 9)
            + disc(32, 41, 4.5, "#FFFFFF") + rect(29.8, 41, 4.4, 10, "#FFFFFF", 2.2))


UP = "M32 52V13M15 29 32 12 49 29"
DOWN = "M32 12V51M15 35 32 52 49 35"
CURRENCIES = [
    ("shares", shares()), ("cash", cash()), ("coins", coin()), ("influence", influence()),
    *((f"contract_{tier}", contract(tier)) for tier in range(1, 6)),
    ("trophy", trophy()), ("video", video()), ("hammer_outbid", hammer("#E8606A", RED2)),
    ("hammer_bidders", hammer("#FFFFFF", "#C9D6EA")), ("hammer_winning", hammer("#2CC486", GREEN2)),
    ("construction", helmet()), ("paperwork", paperwork()), ("time", clock()),
    ("time_up", clock_with(UP, GREEN)), ("time_down", clock_with(DOWN, RED)),
]
