"""The frames around avatars, richer with the player's level. The picture shows through a disc of radius 96 around
(128, 128); the level stands on the plate around (128, 226)."""
from drawing import *

RINGS = [  # first level, ring, second tone, gems, wings
    (0, SLATE, "#7488AD", 0, 0), (1, "#2CC486", GREEN, 0, 0), (10, TEAL, TEAL2, 1, 0), (20, BLUE, BLUE2, 2, 0),
         (30, "#9278E4", VIOLET, 2, 1),
    (40, PINK, PINK2, 3, 1), (50, CORAL, CORAL2, 3, 2), (75, GOLD, GOLD2, 4, 2), (100, "#FFD05E", GOLD, 5, 3)]


def leaf(x, y, size, turn, colour):
    return (f'<path transform="translate({n(x)} {n(y)}) rotate({n(turn)})" fill="{colour}" d="M0 0Q{n(size * 0.5)}'
            f' {n(-size * 0.5)} 0 {n(-size)} '
            f'{n(-size * 0.5)} {n(-size * 0.5)} 0 0Z"/>')


def wreath(count, base, second):
    out = ""
    for side, colour in ((-1, base), (1, second)):
        for i in range(count * 3):
            angle = math.radians(120 - i * 17)
            out += leaf(128 + side * 106 * math.sin(angle), 128 - 106 * math.cos(angle), 25,
                        side * (math.degrees(angle) + 8 - 40), colour)
    return out


def frame(base, second, gems, wings):
    hole = "M128 32A96 96 0 1 0 128 224 96 96 0 1 0 128 32Z"
    out = wreath(wings, GOLD, GOLD2) if wings else ""
    out += path("M128 16A112 112 0 0 1 128 240 112 112 0 0 1 128 16Z" + hole, base)
    out += path("M128 16A112 112 0 0 1 128 240V224A96 96 0 0 0 128 32Z", second)
    for i in range(gems):
        angle = math.radians((i - (gems - 1) / 2) * 24)
        x, y = 128 + 104 * math.sin(angle), 128 - 104 * math.cos(angle)
        out += (disc(x, y, 14, "#FFFFFF") + disc(x, y, 10, GOLD if base not in (GOLD, "#FFD05E") else CORAL)
                + disc(x - 2.5, y - 2.5, 3.5, "#FFFFFF", 0.7))
    return out + rect(82, 202, 92, 50, "#FFFFFF", 25) + rect(88, 208, 80, 38, second, 19)


for level, *look in RINGS:
    save("assets_frames", f"frame_lv{level:03}", 256, 256, frame(*look))
