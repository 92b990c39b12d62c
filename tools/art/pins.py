"""What stands on the map for people and their ways. The avatar or picture goes on the plain disc."""
from motifs import *

BUNDLE = "assets_markers_combined"


def pin(base, second, ground="#FFFFFF"):
    """Its point is at the lower middle; the disc has its centre at (80, 78) and a radius of 54."""
    drop = "M76 187 24.200 123.500A72 72 0 1 1 135.800 123.500L84 187Q80 191 76 187Z"
    half = "M80 6A72 72 0 0 1 135.800 123.500L84 187Q82 189 80 189.200Z"
    return (oval(80, 190, 24, 8, INK, 0.2) + path(drop, base) + path(half, second) + disc(80, 78, 59, "#FFFFFF")
            + disc(80, 78, 54, ground))


save(BUNDLE, "pin_player", 160, 200, pin("#2CC486", GREEN, "#DDF3E8"))
save(BUNDLE, "pin_agent", 160, 200, pin("#9278E4", VIOLET, "#EAE3FC"), at(46, 44, 1.06, briefcase()))
save(BUNDLE, "route_start", 64, 64, disc(32, 32, 31, "#FFFFFF"), disc(32, 32, 23, VIOLET), disc(32, 32, 9, "#FFFFFF"))
save(BUNDLE, "route_end", 96, 120, oval(26, 112, 16, 6, INK, 0.2), rect(22, 8, 8, 104, SLATE2, 4),
     path("M30 12H86L74 32 86 52H30Z", "#9278E4"), path("M58 12H86L74 32 86 52H58Z", VIOLET))
