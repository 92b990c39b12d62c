"""Chests: the one on the map, those of challenges, and the parcels of the shop."""
from motifs import *

WOOD, WOOD2, DARK = "#C98547", "#A96A34", "#6E4220"


def lock_plate(x, y, size=1):
    return (rect(x - 17 * size, y - 18 * size, 34 * size, 40 * size, GOLD2, 9 * size)
            + rect(x - 17 * size, y - 18 * size, 34 * size, 35 * size, "#FFD05E", 9 * size)
            + disc(x, y - 3 * size, 6 * size, DARK)
            + rect(x - 2.5 * size, y - 2 * size, 5 * size, 13 * size, DARK, 2 * size))


def box(wood, second, metal, metal2):
    """The lower part of a chest, 200 wide, from y = 120 to 214."""
    return (path("M28 120H228V196A18 18 0 0 1 210 214H46A18 18 0 0 1 28 196Z", wood)
            + path("M128 120H228V196A18 18 0 0 1 210 214H128Z", second)
            + rect(28, 150, 200, 6, "#000000", opacity=0.08) + rect(28, 180, 200, 6, "#000000", opacity=0.08)
            + rect(50, 120, 24, 94, metal) + rect(182, 120, 24, 94, metal2) + rect(22, 114, 212, 18, metal, 7)
            + rect(128, 114, 106, 18, metal2, 7))


def lid(wood, second, metal, metal2):
    return (path("M28 116V86Q28 42 80 42H176Q228 42 228 86V116Z", wood)
            + path("M128 42H176Q228 42 228 86V116H128Z", second)
            + path("M50 116V54Q60 44 74 43V116Z", metal) + path("M206 116V54Q196 44 182 43V116Z", metal2))


def sparkle(x, y, r, fill="#FFF1C9"):
    return star(x, y, r, fill, inner=0.32, corners=4)


def closed(wood=WOOD, second=WOOD2, metal="#FFD05E", metal2=GOLD):
    return (oval(128, 216, 112, 14, INK, 0.12) + lid(wood, second, metal, metal2) + box(wood, second, metal, metal2)
            + lock_plate(128, 134))


def opened(wood=WOOD, second=WOOD2, metal="#FFD05E", metal2=GOLD):
    inside = path("M40 120V66Q44 30 84 30H172Q212 30 216 66V120Z", DARK)
    back = (path("M28 118V52Q30 14 82 14H174Q226 14 228 52V118H212V62Q208 34 172 34H84Q48 34 44 62V118Z", second)
            + path("M28 118V52Q30 14 82 14H128V34H84Q48 34 44 62V118Z", wood))
    coins = [(48, 74, 0.8, -14), (158, 74, 0.8, 12), (82, 62, 0.86, 8), (124, 62, 0.86, -6), (104, 78, 0.86, 0)]
    treasure = "".join(at(x, y, size, coin(), turn=turn) for x, y, size, turn in coins)
    shine = sparkle(72, 56, 12) + sparkle(186, 58, 15) + sparkle(130, 48, 10)
    return (oval(128, 216, 112, 14, INK, 0.12) + back + inside + treasure + box(wood, second, metal, metal2)
            + lock_plate(128, 138) + shine)


def radial(name, colour, *stops):
    return f'<radialGradient id="{name}" cx="0.5" cy="0.5" r="0.5">' + "".join(
        f'<stop offset="{offset}" stop-color="{colour}" stop-opacity="{opacity}"/>'
        for offset, opacity in stops) + "</radialGradient>"


def lights():
    """What shines and casts shadows when a chest is opened."""
    fade = ('<radialGradient id="r" gradientUnits="userSpaceOnUse" cx="128" cy="128" r="128">'
            '<stop offset="0.1" stop-color="#FFD777" stop-opacity="0.75"/>'
            '<stop offset="1" stop-color="#FFD777" stop-opacity="0"/></radialGradient>')
    rays = "".join(f'<path fill="url(#r)" transform="rotate({turn} 128 128)" d="M128 128 112 1H144Z"/>'
                   for turn in range(0, 360, 30))
    save("assets_chests/plain", "flare", 256, 256, fade, radial("c", "#FFE5A8", (0, 0.8), (1, 0)), rays,
         disc(128, 128, 84, "url(#c)"))
    save("assets_chests/plain", "chest_shadow", 128, 128, radial("s", "#000000", (0.4, 0.35), (1, 0)),
         oval(64, 114, 64, 12, "url(#s)"))
    save("assets_chests/plain", "treasure_glow", 120, 100, radial("g", "#FFF1C9", (0, 0.8), (1, 0)),
         oval(60, 50, 60, 50, "url(#g)"), sparkle(18, 30, 6), sparkle(100, 22, 8), sparkle(58, 8, 5))
    save("assets_chests/plain", "card_glow", 156, 196, *(
        rect(inset, inset, 156 - 2 * inset, 196 - 2 * inset, "#FFD05E", 35 - inset, 0.02 + inset * 0.009)
        for inset in range(18)))


if __name__ == "__main__":
    save("assets_chests/plain", "chest_closed", 256, 232, closed())
    save("assets_chests/plain", "chest_opened", 256, 232, opened())
    violet = ("#9278E4", VIOLET, "#FFD05E", GOLD)
    save("assets_challenges", "challenge_locked_chest", 256, 232, closed(*violet))
    save("assets_challenges", "challenge_open_chest", 256, 232, opened(*violet))
    save("assets_chests/plain", "case_closed", 256, 232, closed(*violet))
    save("assets_chests/plain", "case_opened", 256, 232, opened(*violet))
    lights()
