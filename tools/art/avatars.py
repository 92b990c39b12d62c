"""Faces that players choose from: people and animals, all looking out of the same square of 128 x 128."""
from drawing import *

HEAD = (64, 60)
SKINS = {"light": ("#FFD9BF", "#F5BFA0"), "tan": ("#EDB98A", "#D99C69"), "brown": ("#B97A50", "#9C6139"),
         "dark": ("#8A5638", "#704229")}


def shoulders(base, second):
    body = "M12 128Q14 100 44 95L64 92 84 95Q114 100 116 128Z"
    return path(body, base) + path("M64 92 84 95Q114 100 116 128H64Z", second)


def eyes(x=64, y=61, apart=11, size=3.6):
    return "".join(oval(x + side * apart, y, size, size * 1.2, INK)
                   + disc(x + side * apart + size * 0.35, y - size * 0.5, size * 0.36, "#FFFFFF") for side in (-1, 1))


def cap_of_hair(colour, fringe="Q84 40 64 41 44 40 40 60"):
    """What lies over the forehead, from ear to ear."""
    return path(f"M37 62Q32 27 64 26 96 27 91 62L88 60{fringe}Z", colour)


HAIR = {  # what is behind the head, and what is before it
    "short": lambda c, d: ("", cap_of_hair(c, "Q87 46 76 42 60 50 46 43 41 48 40 60")),
    "parted": lambda c, d: ("", cap_of_hair(c, "Q88 50 82 46 62 46 54 36 48 48 40 60")),
    "long": lambda c, d: (path("M33 60Q30 22 64 22 98 22 95 60L98 98Q80 106 64 104 48 106 30 98Z", d),
                          cap_of_hair(c, "Q86 48 72 36 58 50 40 60")),
    "bob": lambda c, d: (path("M33 58Q30 22 64 22 98 22 95 58V82Q88 88 80 84H48Q40 88 33 82Z", d),
                         cap_of_hair(c, "Q88 48 84 47H44Q40 48 40 60")),
    "bun": lambda c, d: (disc(64, 20, 13, d), cap_of_hair(c, "Q86 46 64 38 42 46 40 60")),
    "curls": lambda c, d: ("".join(disc(x, y, 15, d) for x, y in ring_points(64, 50, (27,), 9, 0) if y < 70),
                           cap_of_hair(c, "Q86 45 76 44 70 38 64 43 57 38 52 44 43 45 40 60")),
    "tails": lambda c, d: (disc(29, 64, 13, d) + disc(99, 64, 13, d) + disc(36, 56, 4, CORAL) + disc(92, 56, 4, CORAL),
                           cap_of_hair(c, "Q84 44 64 36 44 44 40 60")),
    "bald": lambda c, d: ("", ""),
    "cap": lambda c, d: ("", cap_of_hair(c, "V54H40V60") + path("M37 48Q36 22 64 22 92 22 91 48Z", BLUE)
                         + path("M64 22Q92 22 91 48H64Z", BLUE2)
                         + path("M36 45H92Q106 46 107 52 107 55 102 54H36Q33 49 36 45Z", NAVY)),
    "scarf": lambda c, d: (path("M31 62Q30 22 64 22 98 22 97 62L102 104Q64 118 26 104Z", d),
                           path("M34 62Q32 24 64 24 96 24 94 62 94 86 64 96 34 86 34 62ZM42 62Q43 88 64 88 85 88 86 62"
                                " 86 40 64 40"
                                " 42 40 42 62Z", c)),
}


def bust(skin, hair, hair_colours, clothes, beard=None, glasses=None, extra=""):
    base, second = SKINS[skin]
    behind, before = HAIR[hair](*hair_colours)
    face = [rect(54, 78, 20, 22, second, 9), disc(38, 62, 6, second), disc(90, 62, 6, second),
            path("M39 52Q39 32 64 32 89 32 89 52V62Q88 88 64 89 40 88 39 62Z", base)]
    if hair == "scarf":
        face = face[3:]
    if beard:
        face.append(path("M39 62Q46 70 52 71 64 66 76 71 82 70 89 62 90 94 64 95 38 94 39 62Z", beard))
    face += [disc(47, 72, 4.5, CORAL, 0.22 if not beard else 0), disc(81, 72, 4.5, CORAL, 0.22 if not beard else 0),
             eyes(),
             path("M55 74Q64 77 73 74 71 83 64 83 57 83 55 74Z", "#FFFFFF")]
    if glasses:
        face.append("".join(f'<circle cx="{x}" cy="61" r="9.5" fill="#FFFFFF" fill-opacity="0.25" stroke="{glasses}" '
                            'stroke-width="3"/>' for x in (52.5, 75.5)) + rect(61, 59, 6, 3, glasses))
    return behind + shoulders(*clothes) + extra + "".join(face) + before


def person(ground, *look, **more):
    return rect(0, 0, 128, 128, ground) + disc(64, 70, 56, "#FFFFFF", 0.28) + bust(*look, **more)


BLACK, BROWN, BLOND, GREY, GINGER = (("#2E2A3A", "#211E2B"), ("#7A4A2E", "#5E3620"), ("#F4C45C", "#DDA63A"),
                                     ("#C9D2E3", "#A9B5CC"), ("#E8743B", "#C75A26"))
PEOPLE = {
    "avatar_default_man": person("#BFE0FA", "tan", "short", BROWN, (NAVY, NAVY2)),
    "amara": person("#FFE1A8", "dark", "curls", BLACK, (CORAL, CORAL2)),
    "ben": person("#CDEFD9", "light", "parted", GINGER, (GREEN, GREEN2), glasses=INK),
    "carla": person("#FBD0DF", "tan", "long", BROWN, (VIOLET, VIOLET2)),
    "dev": person("#D9D0F5", "brown", "short", BLACK, (GOLD, GOLD2), beard="#2E2A3A"),
    "elif": person("#CFE9EE", "light", "scarf", (TEAL, TEAL2), (NAVY, NAVY2)),
    "finn": person("#FFD8C9", "light", "cap", BLOND, (RED, RED2)),
    "greta": person("#DDE7F7", "light", "bun", GREY, (PINK, PINK2), glasses=VIOLET2),
    "hugo": person("#FFEBBF", "brown", "bald", BLACK, (TEAL, TEAL2), beard="#4A3328"),
    "ines": person("#D3F0E3", "tan", "bob", BLACK, (GOLD, GOLD2)),
    "jun": person("#F9D9E6", "light", "tails", BLACK, (BLUE, BLUE2)),
}


def animal(ground, fur, second, ears, face):
    head = path("M24 66Q24 30 64 30 104 30 104 66 102 102 64 102 26 102 24 66Z", fur)
    return (rect(0, 0, 128, 128, ground) + disc(64, 70, 56, "#FFFFFF", 0.28)
            + path("M16 128Q20 98 64 96 108 98 112 128Z", second) + ears + head + face)


def pair(piece):
    """A piece of the left side, and its mirror image."""
    return piece + f'<g transform="matrix(-1 0 0 1 128 0)">{piece}</g>'


def snout(colour, y=80, rx=17, ry=12):
    return oval(64, y, rx, ry, colour) + path(f"M57 {y - 8}H71Q72 {y - 2} 64 {y} 56 {y - 2} 57 {y - 8}Z", INK) + line(
        f"M58 {y + 5}Q64 {y + 9} 70 {y + 5}", INK, 2.6)


def pointed(base, inner):
    return pair(path(polygon([(27, 60), (28, 14), (62, 36)], 10), base)
                + path(polygon([(34, 50), (35, 25), (53, 38)], 6), inner))


def rounded(base, inner, r=15):
    return pair(disc(34, 37, r, base) + disc(35, 38, r * 0.55, inner))


ANIMALS = {
    "fox": animal("#FFE2CC", "#F58444", "#DD6A2C", pointed("#DD6A2C", "#3B2A3A"),
                  pair(path("M25 72Q44 66 64 84V102Q30 102 25 72Z", "#FFF6EC")) + eyes(y=66, apart=18, size=4.4)
                  + oval(64, 84, 6.5, 5, INK) + line("M58 92Q64 96 70 92", INK, 2.6)),
    "owl": animal("#E6DEF7", "#9B7658", "#7C5A40", pair(path(polygon([(26, 58), (24, 18), (60, 36)], 6), "#7C5A40")),
                  disc(47, 63, 18, "#FFF3DF") + disc(81, 63, 18, "#FFF3DF") + disc(47, 63, 11, GOLD)
                  + disc(81, 63, 11, GOLD)
                  + eyes(y=63, apart=17, size=6) + path(polygon([(56, 74), (72, 74), (64, 90)], 5), CORAL)),
    "cat": animal("#D9EEF9", "#8294B8", "#66789C", pointed("#66789C", PINK),
                  path("M54 30H59L57 44ZM62 30H66L64 48ZM69 30H74L71 44Z", "#66789C") + eyes(y=64, apart=20, size=5)
                  + snout("#F1F5FC") + pair(line("M20 76H34M22 86 35 83", "#FFFFFF", 2.2))),
    "bear": animal("#F6E7C9", "#A87447", "#8A5A33", rounded("#8A5A33", "#E3BC8F"),
                   eyes(y=62, apart=19, size=4.4) + snout("#EFD3AE", 80, 21, 16)),
    "penguin": animal("#D3F0F5", "#2B4467", "#1D3557", "",
                      path("M64 50Q52 38 40 48 30 60 38 80 48 98 64 99 80 98 90 80 98 60 88 48 76 38 64 50Z", "#FFFFFF")
                      + eyes(y=64, apart=15, size=4.6) + path(polygon([(53, 73), (75, 73), (64, 87)], 6), GOLD)
                      + disc(42, 76, 5, PINK, 0.4) + disc(86, 76, 5, PINK, 0.4)),
    "frog": animal("#E3F6D5", "#62C268", "#46A34E", pair(disc(41, 36, 17, "#62C268") + disc(41, 36, 11.5, "#FFFFFF")),
                   eyes(y=36, apart=22, size=6) + path("M36 70Q64 82 92 70 88 94 64 94 40 94 36 70Z", "#2F7D3B")
                   + path("M48 87Q64 78 80 87 74 94 64 94 54 94 48 87Z", PINK)),
    "lion": animal("#FFF0C2", "#F5BE55", "#DF9F33",
                   "".join(disc(x, y, 17, "#C76F28") for x, y in ring_points(64, 66, (38,), 12)),
                   eyes(y=62, apart=18, size=4.4) + snout("#FFF1D0", 80, 19, 14)),
    "panda": animal("#DFF3E6", "#FFFFFF", "#2F3342", rounded("#2F3342", "#4A5063", 16),
                    pair('<ellipse cx="45" cy="64" rx="11" ry="14" fill="#2F3342" transform="rotate(24 45 64)"/>')
                    + "".join(disc(x, 63, 4.5, "#FFFFFF") + disc(x, 63.5, 2.6, INK) for x in (47, 81))
                    + snout("#F1F4FA", 82, 14, 10)),
}

if __name__ == "__main__":
    for name, picture in {**PEOPLE, **ANIMALS}.items():
        save("assets_avatars", name, 128, 128, picture)
