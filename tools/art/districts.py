"""The collections of venues: a street for each, and its marker. And the areas that stand on the map."""
from houses import *
from markers import CATEGORIES, marker

WHITE = "#FFFFFF"
STREETS = {  # the marker's symbol, the symbols over the street, and its walls
    "food": ("restaurant", ("cafe", "restaurant", "iceCream"), ("sand", "coral", "white")),
    "shopping": ("boutique", ("bookshop", "boutique", "grocer"), ("white", "pink", "violet")),
    "leisure": ("park", ("gym", "cinema", "park"), ("green", "navy", "sand")),
    "culture": ("theatre", ("museum", "theatre", "library"), ("white", "violet", "sand")),
    "travel": ("nftAirport", ("station", "hotel", "nftAirport"), ("white", "blue", "navy")),
    "urban": ("office", ("school", "office", "pharmacy"), ("sand", "navy", "white")),
    "premium": ("hotel", ("theatre", "hotel", "restaurant"), ("white", "gold", "navy")),
    "landmark": ("nftHistoricSite", ("nftTrainStation", "nftHistoricSite", "nftParliament"), ("sand", "teal", "white")),
    "landPremium": ("nftAreaCity", ("nftAreaCountry", "nftAreaCity", "country"), ("white", "violet", "blue")),
}


def street(base, second, symbols, walls):
    """480 x 300, with round corners."""
    y = 252
    houses = ""
    for x, w, h, look, symbol in zip((44, 176, 318), (112, 128, 118), (104, 140, 112), walls, symbols):
        houses += wall(x, y, w, h, look, 2 if w != 128 else 12)
        if w != 128:
            houses += gable(x, y - h + 2, w, 46, base, second)
        houses += windows(x + 8, y - 62, w - 16, h - 70, 3, 1 if w != 128 else 2, GLASS if look not in ("blue", "navy")
                          else "#E3F3FE", lit=(1, 5), gap=0.5)
        houses += (awning(x, y - 58, w, 22, base, 4) + rect(x + 12, y - 32, w * 0.42, 24, GLASS, 5)
                   + door(x + w * 0.66, y, 26, 34))
        top = y - h - (46 if w != 128 else 6)
        houses += (disc(x + w / 2, top, 29, WHITE) + disc(x + w / 2, top, 25, second)
                   + at(x + w / 2 - 15, top - 15, 0.47, CATEGORIES[symbol]))
    return (rect(0, 0, 480, 300, base, 36, 0.28) + disc(420, 44, 22, "#FFD05E") + houses + tree(26, 256, 70)
            + fir(456, 256, 66) + tree(309, 256, 46)
            + path("M0 250H480V264A36 36 0 0 1 444 300H36A36 36 0 0 1 0 264Z", second)
            + rect(0, 250, 480, 10, WHITE, opacity=0.5))


def area(sky, ground, ground2, *things):
    """As large as the inside of a premium marker; the things stand on y = 134."""
    corners = ring_points(100, 106, (88,), 6)
    low = to("M", (corners[4][0], 132)) + to("L", (corners[1][0], 132))
    for i in (2, 3, 4):
        begin, end = corner_ends(corners[i - 1], corners[i], corners[i + 1], 17.6)
        low += to("L", begin) + to("Q", corners[i], end)
    return (hexagon(100, 106, 88, sky) + "".join(things) + path(low + "Z", ground)
            + rect(corners[4][0], 132, corners[1][0] - corners[4][0], 7, ground2))


if __name__ == "__main__":
    for name, (sign, symbols, walls) in STREETS.items():
        base, second = COLLECTIONS[name]
        save("assets_collections/plain", f"collection.{name}", 480, 300, street(base, second, symbols, walls))
        save("assets_markers_collections", f"collection.{name}", 200, 220, marker(base, second),
             at(52, 58, 1.5, CATEGORIES[sign]))
    save("assets_markers_nft/plain", "area_city", 200, 220, area(
        "#BFE0FA", "#8FD6A8", GREEN, disc(142, 62, 11, "#FFD05E"), wall(48, 134, 30, 46, "coral", 4),
        windows(50, 128, 26, 36, 2, 3, "#FFF3DC", lit=(1,)),
        wall(80, 134, 38, 88, "navy", 6), windows(83, 126, 32, 74, 2, 5, "#BFE0FA", lit=(2, 7)),
        wall(121, 134, 32, 60, "violet", 4),
        windows(123, 128, 28, 48, 2, 3, "#E9E1FF", lit=(0,))))
    save("assets_markers_nft/plain", "area_country", 200, 220, area(
        "#D3F0F5", "#9ADB8E", "#62C268", disc(66, 76, 12, "#FFD05E"),
        path(polygon([(44, 136), (88, 66), (132, 136)], 8), "#8FB3D6"),
        path(polygon([(84, 136), (126, 80), (164, 136)], 8), "#6C95C0"),
        path(polygon([(88, 66), (101, 87), (88, 82), (75, 87)], 3), WHITE),
        wall(78, 140, 30, 20, "white", 1), gable(78, 121, 30, 16), fir(58, 140, 34), fir(128, 140, 40)))
