"""Artwork of premium venues by tier, of loot boxes and of starter packs."""
from chests import closed, sparkle
from motifs import *

WHITE = "#FFFFFF"
BUNDLE, GRADIENTS = "assets_premium", "assets_gradients"
LIGHT = ["#5CD6CC", "#7CC8F6", "#A68BEE", "#FFD05E", "#4B7DB0"]
PACKS = {"bronze": ("#E9A36B", "#C97B42", "#A65D2A"), "silver": ("#D3DDEC", "#AEBDD6", "#7F91B3"),
         "gold": ("#FFDB7D", GOLD, GOLD2)}


def facets(width, height, opacity=0.1):
    """Slanting light on a header."""
    return (path(f"M{n(width * 0.58)} 0H{n(width * 0.78)}L{n(width * 0.78 - height)} {height}"
                 f"H{n(width * 0.58 - height)}Z", WHITE, opacity)
            + path(f"M{n(width * 0.84)} 0H{n(width * 0.89)}L{n(width * 0.89 - height)} {height}"
                   f"H{n(width * 0.84 - height)}Z", WHITE, opacity))


def ground(width, height, top, bottom, corner=0, opacities=(1, 1)):
    """From above to below; `corner` rounds the upper corners."""
    bow = f"A{corner} {corner} 0 0 1"
    d = f"M0 {height}V{corner}{bow} {corner} 0H{width - corner}{bow} {width} {corner}V{height}Z"
    shape = path(d, "url(#g)") if corner else rect(0, 0, width, height, "url(#g)")
    return gradient("g", top, bottom, opacities) + shape


def crown(x, y, size):
    return at(x, y, size, path("M9 48 5.500 21.500 20 31 32 13 44 31 58.500 21.500 55 48Z", WHITE, 0.9),
              rect(9, 51, 46, 7, WHITE, 3.5, 0.9))


def pattern(width, height):
    return "".join(hexagon(x + row % 2 * 36, y, 34, WHITE, opacity=0.09) 
                   for row, y in enumerate(range(20, height + 40, 63)) for x in range(0, width + 40, 72))


def tiers():
    for tier, ((base, second), light) in enumerate(zip(TIERS[:4], LIGHT), 1):
        header, wash = f"header_prem_t{tier}", f"gradient_prem_t{tier}"
        save(BUNDLE, f"{header}_top", 1080, 220, ground(1080, 220, base, second, 48), facets(1080, 220),
             crown(508, 14, 1))
        save(BUNDLE, f"{header}_top_cut", 1080, 140, ground(1080, 140, base, second, 48), facets(1080, 140))
        save(BUNDLE, f"{header}_bottom", 1080, 96, ground(1080, 96, second, second), facets(1080, 96))
        save(BUNDLE, f"{header}_bankSlot", 480, 120, ground(480, 120, base, second, 36), facets(480, 120))
        save(BUNDLE, f"{header}_texture", 540, 252, pattern(540, 252))
        save(GRADIENTS, f"{wash}_bankSlot", 64, 256, ground(64, 256, light, second))
        save(GRADIENTS, f"{wash}_certificate", 64, 256, ground(64, 256, WHITE, light))
        save(GRADIENTS, f"{wash}_startPopup", 64, 256, ground(64, 256, base, second))
        save(GRADIENTS, f"{wash}_propCard", 64, 256, ground(64, 256, second, second, opacities=(0, 0.9)))
    save(BUNDLE, "header_bankSlot_prem_t5", 480, 120, ground(480, 120, NAVY, NAVY2, 36), facets(480, 120),
         rect(0, 112, 480, 8, GOLD))
    save(GRADIENTS, "gradient_bankSlot_t5", 64, 256, ground(64, 256, "#3A6C9E", NAVY2))


def loot_boxes():
    look = ("#9278E4", VIOLET, "#FFD05E", GOLD)
    one = closed(*look)
    stars = sparkle(30, 60, 14, GOLD) + sparkle(226, 40, 18, GOLD) + sparkle(206, 84, 9, GOLD)
    save(BUNDLE, "icon_lootbox", 256, 256, '<g transform="translate(0 20)">' + one + "</g>", stars)
    pieces = [f'<g transform="translate({x} {y}) scale({size})">{one}</g>' for x, y, size in (
        (60, 6, 0.55), (6, 70, 0.6), (110, 70, 0.6), (50, 108, 0.62))]
    save(BUNDLE, "icon_multilootbox_S", 256, 256, *pieces[1:3], stars)
    save(BUNDLE, "icon_multilootbox_L", 256, 256, *pieces, stars)


def section_buttons():
    light = gradient("g", "#2CC486", GREEN)
    save(BUNDLE, "button_buy_prem_closed", 240, 120, light, rect(0, 0, 240, 120, GREEN2, 36),
         rect(0, 0, 240, 112, "url(#g)", 36))
    save(BUNDLE, "button_buy_prem_expanded", 240, 120, light,
         path("M0 120V36A36 36 0 0 1 36 0H204A36 36 0 0 1 240 36V120Z", "url(#g)"))
    borders(BUNDLE, ["button_buy_prem_closed", "button_buy_prem_expanded"], [40, 40, 40, 40])


def packs():
    for name, (light, base, second) in PACKS.items():
        pack = f"starter_{name}"
        for part in ("popup", "bank"):
            save(BUNDLE, f"{pack}_{part}", 160, 320, gradient("g", WHITE, light), rect(0, 0, 160, 320, "url(#g)"))
        save(BUNDLE, f"{pack}_header", 960, 200, ground(960, 200, base, second, 48), facets(960, 200, 0.16))
        save(BUNDLE, f"{pack}_badge", 200, 200, path(polygon(ring_points(100, 100, (98, 84), 28), 9), second),
             path(polygon(ring_points(100, 96, (94, 80), 28), 9), base), disc(100, 96, 66, light))
        save(BUNDLE, f"{pack}_close", 96, 96, disc(48, 48, 44, WHITE), disc(48, 48, 37, second),
             line("M36 36 60 60M60 36 36 60", WHITE, 8))
        # A price tag without figures, which would be wrong in most currencies.
        save(BUNDLE, f"{pack}_crossed_price", 200, 72,
             path("M4 36 30 10Q34 6 40 6H186Q196 6 196 16V56Q196 66 186 66H40Q34 66 30 62Z", WHITE),
             disc(38, 36, 6, second), disc(98, 25, 10, second), disc(134, 47, 10, second),
             line("M134 17 98 55", second, 8))


tiers()
loot_boxes()
section_buttons()
packs()
