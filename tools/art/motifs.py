"""Things of the game, each in a box of 64 x 64."""
from drawing import *

UP = "M32 52V13M15 29 32 12 49 29"
DOWN = "M32 12V51M15 35 32 52 49 35"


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


def briefcase():
    return (line("M24 20V14A5 5 0 0 1 29 9H35A5 5 0 0 1 40 14V20", "#8A5A33", 5) + rect(6, 18, 52, 38, "#B97A45", 7)
            + path("M32 18H51A7 7 0 0 1 58 25V49A7 7 0 0 1 51 56H32Z", "#9C6236") + rect(6, 32, 52, 5, "#7C4A28")
            + rect(27, 29, 10, 11, GOLD, 3))


def calculator():
    keys = "".join(rect(17 + i % 3 * 11, 29 + i // 3 * 10, 8, 7, GOLD if i == 8 else "#FFFFFF", 2) for i in range(9))
    return rect(10, 4, 44, 57, NAVY2, 8) + rect(10, 4, 44, 53, NAVY, 8) + rect(16, 10, 32, 13, "#BFEBD4", 3) + keys


def bulb():
    return (path("M32 3A21 21 0 0 1 44 41Q42 43 42 47H22Q22 43 20 41A21 21 0 0 1 32 3Z", "#FFD05E")
            + path("M32 3A21 21 0 0 1 44 41Q42 43 42 47H32Z", GOLD) + rect(22, 49, 20, 5, SLATE2, 2.5)
            + rect(25, 56, 14, 5, SLATE, 2.5)
            + line("M27 44V32L32 36 37 32V44", "#FFFFFF", 3))


def scales():
    def pan(x):
        return (line(f"M{x} 14 {x - 9} 35M{x} 14 {x + 9} 35", GOLD2, 2.5)
                + path(f"M{x - 12} 35H{x + 12}A12 10 0 0 1 {x - 12} 35Z", GOLD))
    return (rect(29.5, 8, 5, 46, NAVY, 2) + rect(10, 11, 44, 5, NAVY, 2.5) + disc(32, 9, 5, GOLD)
            + rect(18, 53, 28, 7, NAVY2, 3.5) + pan(13) + pan(51))


def chart():
    return (rect(4, 6, 56, 52, "#FFFFFF", 8) + rect(12, 36, 9, 14, BLUE, 2.5) + rect(27, 28, 9, 22, BLUE, 2.5)
            + rect(42, 20, 9, 30, BLUE2, 2.5)
            + line("M12 28 25 19 34 22 50 10M41 10H50V19", CORAL, 4.5))


def key():
    return at(0, 0, 1, rect(29, 26, 7, 34, GOLD2, 3) + rect(33, 42, 12, 6, GOLD2, 2) + rect(33, 51, 9, 6, GOLD2, 2)
              + disc(32, 17, 15, GOLD)
              + path("M32 2A15 15 0 0 1 32 32Z", GOLD2) + disc(32, 14, 5.5, "#FFF1C9"), turn=40)


def compass():
    return (disc(32, 32, 28, CORAL2) + disc(32, 32, 22, "#FFFFFF") + path("M43 21 36 36 28 28Z", RED)
            + path("M21 43 36 36 28 28Z", NAVY)
            + disc(32, 32, 3, "#FFFFFF"))


def exchange():
    return (line("M9 21H52M40 9 53 21 40 33", "#2CC486", 8) + line("M55 43H12M24 31 11 43 24 55", BLUE2, 8))


def bag():
    return (path("M24 16Q4 32 8 50 10 60 22 60H42Q54 60 56 50 60 32 40 16Z", "#2CC486")
            + path("M32 16H40Q60 32 56 50 54 60 42 60H32Z", GREEN)
            + path("M22 5Q32 10 42 5L40 15H24Z", GREEN2) + rect(21, 13, 22, 6, GOLD, 3) + disc(32, 39, 10.5, "#D6F7E7")
            + path("M32 32 39 38H37V45H27V38H25Z", GREEN2))


def signage():
    return (rect(29, 26, 6, 34, SLATE2, 3) + rect(4, 6, 56, 30, CORAL2, 8) + rect(4, 6, 56, 26, CORAL, 8)
            + star(17, 19, 7, "#FFE9BF")
            + rect(28, 12, 24, 5, "#FFFFFF", 2.5) + rect(28, 21, 16, 5, "#FFFFFF", 2.5, 0.7)
            + rect(18, 57, 28, 5, SLATE, 2.5))


def wifi():
    return (line("M8 27A35 35 0 0 1 56 27", "#8FD0FA", 7) + line("M16 37A23 23 0 0 1 48 37", BLUE, 7)
            + line("M24 46A11 11 0 0 1 40 46", BLUE2, 7)
            + disc(32, 56, 5, NAVY))


def terrace():
    return (rect(30, 8, 4, 50, SLATE2, 2) + path("M4 28A28 24 0 0 1 60 28Z", "#FFFFFF")
            + path("M4 28A28 24 0 0 1 32 4Q18 12 16 28ZM32 4Q24 14 25 28H39Q40 14 32 4ZM60 28"
            "A28 24 0 0 0 32 4Q46 12 48 28Z", CORAL) + rect(12, 42, 40, 5, "#B97A45", 2.5)
            + rect(16, 46, 4, 14, "#9C6236", 2) + rect(44, 46, 4, 14, "#9C6236", 2)
            + rect(22, 57, 20, 4, SLATE, 2))


def solar():
    lines = line("M24 24 19 51M40 24 45 51M12 33H52M10 42H54", "#8FD0FA", 2)
    return disc(48, 13, 10, "#FFD05E") + path(polygon([(14, 24), (50, 24), (60, 52), (4, 52)], 4), NAVY) + path(
        polygon([(32, 24), (50, 24), (60, 52), (32, 52)], 4), NAVY2) + lines + rect(29, 52, 6, 9, SLATE2, 2)


def brick_up():
    """A house that grows."""
    return (path(polygon([(4, 30), (24, 10), (44, 30)], 4), CORAL) + rect(9, 28, 30, 30, "#FFF3DC", 3)
            + rect(24, 28, 15, 30, "#F5D7A6", 3)
            + rect(19, 42, 10, 16, NAVY, 3) + disc(47, 42, 16, "#FFFFFF") + disc(47, 42, 13.5, GREEN)
            + at(35.5, 30.5, 0.36, line(UP, "#FFFFFF", 9)))


def printer():
    return (rect(15, 4, 34, 24, "#FFFFFF", 4) + rect(6, 20, 52, 28, "#6C86B8", 7)
            + path("M32 20H51A7 7 0 0 1 58 27V41A7 7 0 0 1 51 48H32Z", "#4A6496")
            + disc(49, 28, 3, "#9BE8BF") + rect(14, 36, 36, 25, "#FFFFFF", 4) + at(20.500, 37, 0.36, shares()))


def jump():
    """The agent's case, in a hurry."""
    return line("M3 24H15M1 35H12M4 46H15", SLATE, 4.5) + at(14, 8, 0.8, briefcase(), turn=8)


def hourglass():
    return (path("M16 9H48V14Q48 24 36 32 48 40 48 50V55H16V50Q16 40 28 32 16 24 16 14Z", "#DDEBFA")
            + path("M21 19H43Q40 25 32 30 24 25 21 19Z", GOLD)
            + path("M20 53Q21 44 32 40 43 44 44 53Z", GOLD2) + rect(11, 4, 42, 8, VIOLET, 4)
            + rect(11, 52, 42, 8, VIOLET2, 4))


def stall():
    stripes = "".join(path(f"M{6 + i * 13} 12H{19 + i * 13}V27A6.5 6.5 0 0 1 {6 + i * 13} 27Z",
                           "#FFFFFF" if i % 2 else CORAL) for i in range(4))
    counter = rect(6, 42, 52, 18, "#B97A45", 4) + path("M32 42H54A4 4 0 0 1 58 46V56A4 4 0 0 1 54 60H32Z", "#9C6236")
    return (rect(9, 24, 4, 34, SLATE2) + rect(51, 24, 4, 34, SLATE2) + rect(6, 6, 52, 8, CORAL2, 4) + stripes + counter
            + disc(21, 39, 5, RED) + disc(32, 38, 6, GOLD) + disc(43, 39, 5, GREEN))


def envelope():
    return (rect(4, 12, 56, 42, BLUE2, 7) + path("M7 14H57L37 36A7 7 0 0 1 27 36Z", "#BFE0FA")
            + path("M32 38.500A7 7 0 0 0 37 36L57 14H32Z", "#8FD0FA")
            + disc(48, 48, 13, "#FFFFFF") + disc(48, 48, 10.5, GREEN) + path("M48 42 54 47H52V53H44V47H42Z", "#FFFFFF"))


def gift():
    return (rect(9, 28, 46, 32, CORAL, 5) + path("M32 28H55V55A5 5 0 0 1 50 60H32Z", CORAL2)
            + rect(5, 19, 54, 13, "#FF8A6B", 4) + rect(27, 19, 10, 41, "#FFD05E")
            + path("M32 19Q14 19 14 11 16 3 24 6 30 9 32 19ZM32 19Q50 19 50 11 48 3 40 6 34 9 32 19Z", GOLD))


def rocket():
    return at(0, 0, 1, path("M22 40 10 52V40L20 26ZM42 40 54 52V40L44 26Z", CORAL2)
              + path("M32 2Q46 14 44 44H20Q18 14 32 2Z", "#FFFFFF")
              + path("M32 2Q46 14 44 44H32Z", PALE2) + disc(32, 22, 6.5, BLUE) + path("M25 46H39L32 62Z", GOLD),
              turn=35)


def pointer():
    return (path("M32 62Q9 37 9 26A23 23 0 0 1 55 26Q55 37 32 62Z", CORAL)
            + path("M32 3A23 23 0 0 1 55 26Q55 37 32 62Z", CORAL2) + disc(32, 26, 15, "#FFFFFF")
            + path("M32 16 42 25H39V34H25V25H22Z", NAVY))


def with_sign(picture, sign):
    """A smaller picture at the lower right."""
    return at(0, 0, 0.86, picture) + at(30, 30, 0.53, sign)


def plus():
    return disc(32, 32, 31, "#FFFFFF") + disc(32, 32, 26, GREEN) + line("M32 19V45M19 32H45", "#FFFFFF", 8)


def minus():
    return disc(32, 32, 31, "#FFFFFF") + disc(32, 32, 26, RED) + line("M19 32H45", "#FFFFFF", 8)


def emblem():
    """A house in a hexagon that points at its place on the map. 200 x 236."""
    house = [(100, 48), (160, 103), (143, 103), (143, 152), (57, 152), (57, 103), (40, 103)]
    return (path(polygon([(62, 180), (138, 180), (100, 234)], 12), "#FFFFFF") + hexagon(100, 104, 104, "#FFFFFF")
            + hexagon(100, 104, 89, "#2CC486") + half_hexagon(100, 104, 89, GREEN) + path(polygon(house, 9), "#FFFFFF")
            + right_half(house, 9, "#DDF3E8") + at(73, 88, 0.84, coin()))


CURRENCIES = [
    ("shares", shares()), ("cash", cash()), ("coins", coin()), ("influence", influence()),
    *((f"contract_{tier}", contract(tier)) for tier in range(1, 6)),
    ("trophy", trophy()), ("video", video()), ("hammer_outbid", hammer("#E8606A", RED2)),
    ("hammer_bidders", hammer("#FFFFFF", "#C9D6EA")), ("hammer_winning", hammer("#2CC486", GREEN2)),
    ("construction", helmet()), ("paperwork", paperwork()), ("time", clock()),
    ("time_up", clock_with(UP, GREEN)), ("time_down", clock_with(DOWN, RED)),
]
