"""Grounds of rows, cards and popups. They are stretched: what index.json calls a border keeps its shape."""
from motifs import *

WHITE = "#FFFFFF"
SIDE, CORNER, EDGE = 144, 36, 12  # of rows


def row(ground, mark=None):
    """`mark` colours the left edge."""
    if not mark:
        return rect(0, 0, SIDE, SIDE, ground, CORNER)
    far = SIDE - CORNER
    dip = CORNER - math.sqrt(CORNER ** 2 - (CORNER - EDGE) ** 2)  # how low the round corner is where the edge ends
    arc = f"A{CORNER} {CORNER} 0 0 1"
    return rect(0, 0, SIDE, SIDE, mark, CORNER) + path(
        f"M{EDGE} {n(dip)}{arc} {CORNER} 0H{far}{arc} {SIDE} {CORNER}V{far}{arc} {far} {SIDE}H{CORNER}{arc} {EDGE}"
        f" {n(SIDE - dip)}Z", ground)


ROWS = {
    "list_tile_box_01": row(WHITE), "list_tile_box_02": row("#F9FBFF"), "list_tile_skill_01": row(WHITE),
    "list_tile_skill_02": row("#F9FBFF"),
    "list_tile_skill_promo": row("#FFF4DC", GOLD), "tile_list_paperworks": row("#E8F3FD", BLUE),
    "tile_list_lvlup": row("#FFF0E2", "#FF9A3D"),
    "list_tile_auction_neutral": row(WHITE, SLATE), "list_tile_auction_winning": row("#E4F7EE", GREEN),
    "list_tile_auction_outbid": row("#FDE9EA", RED),
}


def badge(base, second, picture):
    """For the largest shareholder of a venue."""
    petals = ring_points(48, 46, (45, 40), 20)
    return (path("M30 66 22 122 48 106 74 122 66 66Z", second) + path(polygon(petals, 5), base)
            + right_half(petals, 5, second, 0.45) + disc(48, 46, 30, WHITE) + at(27, 25, 0.66, picture))


def box(ground, second, side=144, corner=30):
    return rect(0, 0, side, side, second, corner) + rect(0, 0, side, side - 8, ground, corner)


def handle(is_open, ground, second):
    """The upper part of a section that opens and closes; open, it goes on below."""
    if not is_open:
        return box(ground, second, 96)
    return path("M0 96V30A30 30 0 0 1 30 0H66A30 30 0 0 1 96 30V96Z", ground) + rect(0, 92, 96, 4, second)


if __name__ == "__main__":
    badges = {"st_badge": badge("#FFD05E", GOLD2, influence()),
              "st_badge-1": badge("#C5D0E4", SLATE, at(0, 0, 1, star(32, 33, 27, BLUE)))}
    gold, silver = ("#FFF6DF", "#FBDD9A"), ("#EEF3FA", "#CBD7EA")
    for name, picture in ROWS.items():
        save("assets_lists", name, SIDE, SIDE, picture)
    borders("assets_lists", ROWS, [48, 48, 48, 48])
    for bundle, boxes in {"assets_property_card": ("box_major_shares_property_card", "box_top_shares_property_card",
                                                   "box_major_shares", "box_top_shares"),
                          "assets_ui": ("st_box_major", "st_box_top")}.items():
        for name, picture in badges.items():
            save(bundle, name, 96, 124, picture)
        for i, name in enumerate(boxes):
            save(bundle, name, 144, 144, box(*(silver if i % 2 else gold)))
        borders(bundle, boxes, [40, 40, 40, 48])
    for name in ("list_tile_box_01", "list_tile_box_02"):
        save("assets_ui", name, SIDE, SIDE, ROWS[name])
    borders("assets_ui", ["list_tile_box_01", "list_tile_box_02"], [48, 48, 48, 48])
    for name, is_open in (("box_collapsed", False), ("box_expanded", True)):
        save("assets_property_card", name, 96, 96, handle(is_open, WHITE, PALE2))
    borders("assets_property_card", ["box_collapsed", "box_expanded"], [40, 40, 40, 40])
