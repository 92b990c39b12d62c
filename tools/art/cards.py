"""Reward cards, 240 x 320, and their backs."""
from chests import opened
from motifs import *
from staff import TEACHERS

WHITE = "#FFFFFF"


def card(base, second, *picture):
    return (rect(0, 0, 240, 320, WHITE, 34) + rect(10, 10, 220, 300, base, 26)
            + path("M230 96V284A26 26 0 0 1 204 310H50Z", second)
            + disc(120, 150, 84, WHITE, 0.22) + "".join(picture))


def pile(picture, places):
    return "".join(at(x, y, size, picture, turn=turn) for x, y, size, turn in places)


PILES = [  # one coin to a heap of them
    [(56, 86, 2, 0)],
    [(34, 74, 1.7, -10), (98, 112, 1.7, 8)],
    [(64, 60, 1.6, 0), (26, 122, 1.6, -12), (108, 122, 1.6, 12)],
    [(28, 68, 1.5, -8), (114, 68, 1.5, 8), (24, 140, 1.5, -14), (118, 140, 1.5, 14), (70, 110, 1.6, 0)],
    [(68, 40, 1.4, 0), (26, 84, 1.4, -8), (112, 84, 1.4, 8), (14, 150, 1.4, -14), (124, 150, 1.4, 14),
     (68, 130, 1.6, 0)],
    [(70, 30, 1.3, 0), (30, 66, 1.3, -10), (110, 66, 1.3, 10), (14, 116, 1.3, -16), (126, 116, 1.3, 16),
     (18, 168, 1.3, -20), (122, 168, 1.3, 20),
     (68, 164, 1.4, 4), (66, 100, 1.6, 0)],
]
VIOLETS, GREENS, BLUES, GOLDS, CORALS, TEALS = (("#9F88EA", "#8A70DF"), ("#5FD3A2", "#43C18C"), ("#7CC4F2", "#5FB3EA"),
                                                ("#FFD98A", "#FCC964"),
                                                ("#FF9C82", "#FC8467"), ("#6AD0C8", "#4CBFB6"))
CARDS = {
    "influence": (("#DDD2FB", "#CBBBF5"), influence()), "freeUpgrade": (TEALS, brick_up()),
    "freePrintShares": (BLUES, printer()), "freeAgentJump": (GREENS, jump()),
    "chestExpiry": (CORALS, hourglass()), "unlock_marketplace": (CORALS, stall()), "unlock_offers": (BLUES, envelope()),
    "unlock_feature": (VIOLETS, gift()),
}


def back():
    pattern = "".join(hexagon(x, y, 21, WHITE, opacity=0.1) for row in range(7) for x, y in [
        (40 + column * 40 + row % 2 * 20, 40 + row * 40) for column in range(5 - row % 2)])
    return (rect(0, 0, 240, 320, WHITE, 34) + rect(10, 10, 220, 300, "#7B5CD6", 26)
            + path("M230 96V284A26 26 0 0 1 204 310H50Z", "#6A4CC2")
            + pattern + hexagon(120, 160, 66, GOLD) + half_hexagon(120, 160, 66, GOLD2)
            + hexagon(120, 160, 54, "#FFD777")
            + path("M120 122 156 154H146V190H128V168H112V190H94V154H84Z", "#7B5CD6"))


for number, places in enumerate(PILES, 1):
    save("assets_cards", f"card_coin_{number:02}", 240, 320, card(*GOLDS, pile(coin(), places)))
BEFORE = [(24, 196, 1.1, -12), (86, 210, 1.2, 4), (152, 196, 1.1, 12)]  # coins before a chest
save("assets_cards", "card_coin_07", 240, 320,
     card(*GOLDS, f'<g transform="translate(24 62) scale(0.75)">{opened()}</g>'))
save("assets_cards", "card_coin_08", 240, 320, card(
    *GOLDS, f'<g transform="translate(18 30) scale(0.8)">{opened("#9278E4", VIOLET)}</g>', pile(coin(), BEFORE)))
save("assets_cards", "card_cash_01", 240, 320, card(*GREENS, pile(cash(), [(40, 58, 2.2, -8), (64, 112, 2.2, 6)])))
for name, (ground, picture) in CARDS.items():
    save("assets_cards", f"card_{name}", 240, 320, card(*ground, at(46, 76, 2.3, picture)))
for name, (person, thing, colour) in TEACHERS.items():
    # Face and sign stand where a tag at the top and a caption at the bottom leave them in sight.
    save("assets_cards", f"card_skill_{name}", 240, 320, rect(0, 0, 240, 320, WHITE, 34),
         rect(10, 10, 220, 300, colour, 26, 0.45), disc(120, 150, 84, WHITE, 0.4),
         '<g transform="translate(-8 54) scale(2)">' + person + "</g>",
         shape("rect", "none", x=5, y=5, width=230, height=310, rx=31, stroke=WHITE, stroke_width=10),
         disc(190, 108, 34, WHITE), at(167.5, 85.5, 0.7, thing))
save("assets_cards", "card_random_reverse", 240, 320, back())
save("assets_cards", "card_random_reverse_off", 240, 320, greyed(back()))
