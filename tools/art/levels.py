"""The building of a property at each of its levels: from a fenced plot to the town's pride."""
from houses import *

GROUND = 214
LEVELS = 20


def plot():
    return oval(128, 216, 118, 32, "#8FD6A8") + oval(128, 211, 118, 32, "#B5E8C4")


def bare():
    posts = "".join(rect(x, 190, 8, 28, "#E8C79A", 3) for x in range(44, 212, 20))
    sign = (rect(122, 132, 10, 82, "#B98A5C", 4) + rect(78, 106, 98, 54, "#B98A5C", 10)
            + rect(78, 101, 98, 54, "#F0D2A6", 10))
    house = path("M127 108 149 126H143V146H111V126H105Z", CORAL)
    return sign + house + rect(38, 196, 180, 7, "#D9B27F", 3) + posts + fir(208, 205, 62)


def shop(step):
    """A cottage that becomes a corner shop."""
    w, h = 84 + step * 12, 56 + step * 11
    x, top = 128 - w / 2, GROUND - h
    look = ("white", "sand", "white", "sand")[step]
    out = (wall(x, GROUND, w, h, look, 2)
           + gable(x, top + 2, w, 40 + step * 4, *((TEAL, TEAL2), (CORAL, CORAL2), (BLUE, BLUE2), (RED, RED2))[step]))
    out += door(x + w * 0.62, GROUND, 22, 38, NAVY) + rect(x + 10, GROUND - 36, w * 0.42, 24, GLASS, 5)
    if step:
        out += awning(x + 4, GROUND - 46, w - 8, 17, (CORAL, CORAL, BLUE, RED)[step], 4)
    if step > 1:
        out += windows(x + 6, GROUND - 48, w - 12, h - 50, 3, 1, lit=(1,), gap=0.5)
    return out


def town_house(step):
    w, floors = 104 + step * 5, 3 + step // 2
    h = 34 + floors * 29
    x = 128 - w / 2
    look = ("coral", "pink", "violet", "teal", "green")[step]
    out = wall(x, GROUND, w, h, look, 4) + rect(x - 6, GROUND - h - 4, w + 12, 13, "#FFFFFF", 5)
    out += windows(x + 6, GROUND - 40, w - 12, h - 56, 4, floors, "#FFF3DC", lit=(1, 6, 11))
    out += (rect(x + 8, GROUND - 32, 34, 24, GLASS, 4) + rect(x + w - 42, GROUND - 32, 34, 24, GLASS, 4)
            + door(117, GROUND, 22, 34))
    out += awning(x + 2, GROUND - 42, w - 4, 15, GOLD, 5)
    if step > 1:
        out = rect(x + 14, GROUND - h - 22, 12, 24, "#C9D6EA", 3) + out
    if step > 3:
        out = flag(x + w - 20, GROUND - h, 34) + out
    return out


def office(step):
    w, h = 74 + step * 4, 140 + step * 8
    x = 112 - w / 2
    look, wing = (("blue", "navy"), ("violet", "white"), ("teal", "navy"), ("navy", "blue"), ("white", "violet"))[step]
    glass = "#2C5A8A" if look == "white" else "#E3F3FE"
    out = wall(x + w - 8, GROUND, 62, 62 + step * 10, wing, 6) + windows(
        x + w, GROUND - 18, 50, 40 + step * 10, 2, 2 + step // 2, "#DCEBFA" if wing != "white" else "#5C86B4", lit=(1,))
    out += (wall(x, GROUND, w, h, look, 10)
            + windows(x + 7, GROUND - 34, w - 14, h - 46, 3, 5 + step // 2, glass, lit=(2, 7, 9)))
    out += door(x + w / 2 - 14, GROUND, 28, 30, GOLD) + rect(x + w / 2 - 22, GROUND - 34, 44, 7, "#FFFFFF", 3)
    if step > 0:
        out = rect(x + w / 2 - 3, GROUND - h - 22, 6, 26, SLATE2, 3) + disc(x + w / 2, GROUND - h - 22, 5, CORAL) + out
    return out


def towers(step):
    h = 156 + step * 7
    out = wall(56, GROUND, 56, h - 42, ("gold", "pink", "green", "coral", "violet")[step], 14)
    out += windows(61, GROUND - 20, 46, h - 78, 2, 6, "#FFF6E3", lit=(3, 6))
    out += wall(144, GROUND, 58, h - 62, ("blue", "teal", "violet", "blue", "teal")[step], 14)
    out += windows(149, GROUND - 20, 48, h - 98, 2, 5, "#E3F3FE", lit=(0, 5))
    out += wall(96, GROUND, 64, h, ("navy", "navy", "white", "navy", "white")[step], 20)
    out += windows(102, GROUND - 36, 52, h - 60, 3, 7, "#4B7DB0" if step in (2, 4) else "#BFE0FA", lit=(1, 8, 9, 17))
    out += door(114, GROUND, 28, 32, GOLD) + awning(106, GROUND - 40, 44, 12, CORAL, 3)
    if step > 1:
        out += tree(76, GROUND - h + 44, 26) + tree(94, GROUND - h + 44, 20)
    return rect(125, GROUND - h - 16, 6, 20, SLATE2, 3) + disc(128, GROUND - h - 17, 5.5, GOLD) + out


def pride():
    crown = path(polygon([(96, 40), (92, 10), (112, 24), (128, 2), (144, 24), (164, 10), (160, 40)], 4), GOLD)
    crown += path(polygon([(128, 2), (144, 24), (164, 10), (160, 40), (128, 40)], 3), GOLD2)
    body = wall(50, GROUND, 54, 116, "gold", 16) + windows(55, GROUND - 18, 44, 84, 2, 5, "#FFF6E3", lit=(4,))
    body += wall(152, GROUND, 54, 116, "gold", 16) + windows(157, GROUND - 18, 44, 84, 2, 5, "#FFF6E3", lit=(1,))
    body += wall(92, GROUND, 72, 178, "white", 8) + rect(88, 34, 80, 12, GOLD, 5)
    return crown + body + windows(99, GROUND - 42, 58, 120, 3, 6, "#5C93C9",
                                  lit=(4, 8, 12)) + door(112, GROUND, 32, 38, GOLD2) + star(
        128, GROUND - 46, 12, GOLD)


def surroundings(level):
    out = ""
    if level >= 2:
        out += tree(36, 216, 40 + min(level, 10) * 2)
    if level >= 4:
        out += fir(222, 216, 44 + min(level, 10) * 2)
    if level >= 7:
        out += lamp(62, 226, 40)
    if level >= 12:
        out += lamp(196, 226, 40)
    return out


def building(level):
    if level == 0:
        return bare()
    if level >= LEVELS:
        return pride()
    kind, step = ((shop, level - 1) if level < 5 else (town_house, level - 5) if level < 10 else
                  (office, level - 10) if level < 15 else (towers, level - 15))
    return kind(step)


if __name__ == "__main__":
    for level in range(LEVELS + 1):
        save("assets_levelup_building_default", f"default.{level:03}.6x", 256, 256, plot(), building(level),
             surroundings(level))
