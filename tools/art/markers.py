"""What stands on the map and in lists for a venue: the symbols of the categories, hexagons, stars and badges."""
from motifs import *

W = "#FFFFFF"
L = 0.58  # how much of the ground the second tone lets through


def bar(x, y, w, h, r=2.5, opacity=1):
    return rect(x, y, w, h, W, r, opacity)


def row(xs, y, w, h, r=1.5, opacity=L):
    return "".join(bar(x, y, w, h, r, opacity) for x in xs)


# White, so that they fit every hexagon.
CATEGORIES = {
    "cafe": line("M24 8Q20 13 24 18M35 8Q31 13 35 18", W, 4, L) + line("M44 30H49A6 6 0 0 1 49 42H43", W, 4.5, L)
            + path("M11 24H46V38A13 13 0 0 1 33 51H24A13 13 0 0 1 11 38Z", W) + bar(8, 54, 41, 5, 2.5, L),
    "bakery": path("M10 20Q10 9 21 9H43Q54 9 54 20Q54 27 50 29V50A5 5 0 0 1 45 55H19A5 5 0 0 1 14 50V29Q10 27 10 20Z",
                   W, L)
              + path("M16 20Q16 15 22 15H42Q48 15 48 20 48 25 44 26V49H20V26Q16 25 16 20Z", W),
    "restaurant": path("M14 7V21A9 9 0 0 0 20 29.500V54A3.500 3.500 0 0 0 27 54V29.500A9 9 0 0 0 33 21V7H29V20H25.500"
                       "V7H21.500V20H18V7Z", W)
                  + path("M50 7Q39 13 39 34H43.500V54A3.500 3.500 0 0 0 50 54Z", W, L),
    "iceCream": disc(23, 22, 11, W) + disc(41, 22, 11, W, 0.8) + disc(32, 14, 10, W)
                + path("M13 32H51L35 58A3.500 3.500 0 0 1 29 58Z", W, L),
    "bookshop": bar(9, 12, 12, 42) + bar(23, 18, 11, 36, 2.5, L) + at(0, 0, 1, bar(39, 15, 12, 40), turn=-12)
                + bar(6, 55, 52, 4, 2, L),
    "library": path("M30 15Q20 8 6 11V49Q20 46 30 53Z", W) + path("M34 15Q44 8 58 11V49Q44 46 34 53Z", W, L),
    "grocer": path("M32 20Q22 12 14 20 6 30 13 44 20 58 32 53 44 58 51 44 58 30 50 20 42 12 32 20Z", W)
              + path("M33 14Q34 5 45 4 44 14 33 14Z", W, L),
    "boutique": line("M22 25V18A10 10 0 0 1 42 18V25", W, 4.5, L)
                + path("M12 21H52L55 52A6 6 0 0 1 49 58H15A6 6 0 0 1 9 52Z", W),
    "park": bar(19, 38, 6, 20, 2, L) + disc(22, 24, 15, W) + bar(43, 42, 5, 16, 2, L) + disc(45.5, 34, 11, W, 0.8)
            + bar(6, 55, 52, 4, 2, L),
    "gym": bar(20, 28, 24, 8, 2, L) + bar(13, 15, 9, 34, 4) + bar(42, 15, 9, 34, 4) + bar(5, 22, 7, 20, 3, L)
           + bar(52, 22, 7, 20, 3, L),
    "cinema": path("M8 27H56V50A6 6 0 0 1 50 56H14A6 6 0 0 1 8 50Z", W)
              + at(0, 0, 1, path("M8 22V15A4 4 0 0 1 12 11H16L22 22ZM27 22 21 11H31L37 22ZM42 22 36 11H46L52 22ZM57 22"
                                 " 51 11A5 5 0 0 1 56 16Z", W, L), turn=-6),
    "museum": path("M32 6 57 19V24H7V19Z", W) + row((11, 22, 35.5, 46.5), 27, 7, 21, 2) + bar(6, 51, 52, 7, 2.5),
    "theatre": path("M26 20H56V38A15 16 0 0 1 41 55 15 16 0 0 1 30 49Q26 42 26 36Z", W, L)
               + path("M6 10H40V28A17 18 0 0 1 23 46 17 18 0 0 1 6 28ZM13 20A3.500 3.500 0 0 0 20 20ZM26 20A3.500"
                      " 3.500 0 0 0 33 20Z"
                      "M14 30A9.500 8 0 0 0 32 30Z", W),
    "hotel": bar(6, 13, 6, 42, 3) + disc(21, 30, 6.5, W, L) + path("M30 23H48A10 10 0 0 1 58 33V39H30Z", W, L)
             + bar(6, 39, 52, 9, 2) + bar(52, 39, 6, 16, 3),
    "station": path("M14 6H50A6 6 0 0 1 56 12V42A8 8 0 0 1 48 50H16A8 8 0 0 1 8 42V12A6 6 0 0 1 14 6ZM15 14V28H30V14Z"
                    "M34 14V28H49V14Z"
                    "M16 38A4 4 0 0 0 24 38 4 4 0 0 0 16 38ZM40 38A4 4 0 0 0 48 38 4 4 0 0 0 40 38Z", W)
               + line("M18 54 13 60M46 54 51 60", W, 5, L),
    "office": path("M14 12A5 5 0 0 1 19 7H35A5 5 0 0 1 40 12V58H14ZM20 15V20H25V15ZM29 15V20H34V15ZM20 26V31H25V26ZM29"
                   " 26V31H34V26Z"
                   "M20 37V42H25V37ZM29 37V42H34V37Z", W) + path("M43 26H49A5 5 0 0 1 54 31V58H43Z", W, L),
    "pharmacy": path("M25 7H39A3 3 0 0 1 42 10V22H54A3 3 0 0 1 57 25V39A3 3 0 0 1 54 42H42V54A3 3 0 0 1 39 57H25A3 3 0"
                     " 0 1 22 54V42H10"
                     "A3 3 0 0 1 7 39V25A3 3 0 0 1 10 22H22V10A3 3 0 0 1 25 7Z", W, L)
    + path("M28 16H36V28H48V36H36V48H28V36H16V28H28Z", W),
    "school": path("M14 32V45Q32 57 50 45V32Z", W, L) + path("M32 9 60 23 32 37 4 23Z", W) + line("M55 25V42", W, 4)
              + disc(55, 46, 4, W),
    "nftTouristAttraction": line("M32 32 18 58M32 32 46 58", W, 5, L)
                            + "".join(line(f"M32 28L{n(x)} {n(y)}", W, 2.5, L) + disc(x, y, 5, W)
                                      for x, y in ring_points(32, 28, (20,), 8)) + disc(32, 28, 6, W),
    "nftHistoricSite": path("M6 12H12V18H16V12H22V30H26V26H30V30H34V26H38V30H42V12H48V18H52V12H58V56H39V46A7 7 0 0 0"
                            " 25 46V56H6Z", W)
                       + path("M25 56V46A7 7 0 0 1 39 46V56Z", W, 0.35) + path("M32 8 42 12 32 16V26H29V7Z", W, L),
    "nftTrainStation": path("M8 56V32A24 24 0 0 1 56 32V56H48V33A16 16 0 0 0 16 33V56Z", W) + disc(32, 18, 5, W, 0.35)
                       + path("M22 36H42A4 4 0 0 1 46 40V52H18V40A4 4 0 0 1 22 36Z", W, L) + bar(5, 54, 54, 5, 2.5),
    "nftAirport": at(0, 0, 1, path("M28 10A4 4 0 0 1 36 10V24L58 38V44L36 38V50L43 55V59L32 56 21 59V55L28 50V38L6 44"
                                   "V38L28 24Z", W),
                     turn=45),
    "nftHq": line("M32 16V6", W, 3.5) + path("M33 4 45 8 33 12Z", W, L)
    + path("M20 17H44V58H20ZM26 23V29H30V23ZM34 23V29H38V23ZM26 34V40H30V34ZM34 34V40H38V34Z"
             "M28 47V58H36V47Z", W) + path("M8 32H17V58H8ZM47 32H56V58H47Z", W, L),
    "nftFamousBuilding": bar(30, 4, 4, 14, 2, L) + path("M28.500 24H35.500L41 57H23Z", W) + oval(32, 24, 15, 6.5, W)
                         + bar(22, 14.5, 20, 6, 3, L) + bar(14, 54, 36, 5, 2.5, L),
    "nftParliament": line("M32 14V7", W, 4) + path("M17 31A15 17 0 0 1 47 31Z", W) + bar(12, 32, 40, 6, 2)
                     + row((15, 24, 33.5, 43), 40, 6, 11, 1) + bar(6, 52, 52, 6, 2.5),
    "nftAreaCity": path("M8 30H20V56H8ZM44 24H56V56H44Z", W, L)
    + path("M22 14A4 4 0 0 1 26 10H38A4 4 0 0 1 42 14V56H22ZM28 17V22H36V17ZM28 27V32H36V27ZM28 37V42H36V37Z", W)
                   + bar(5, 54, 54, 5, 2.5),
    "nftAreaCountry": path("M6 17 23 9V47L6 55ZM41 17 58 9V47L41 55Z", W) + path("M23 9 41 17V55L23 47Z", W, L),
    "default": path("M32 9 57 31H50V51A5 5 0 0 1 45 56H19A5 5 0 0 1 14 51V31H7Z", W)
    + path("M26 56V42A6 6 0 0 1 38 42V56Z", W, 0.35)
               + path("M26 56V42A6 6 0 0 1 38 42V56Z", "#5B6B8C", 0.4),
    "country": bar(13, 6, 6, 53, 3) + path("M19 10Q29 5 37 10 46 15 55 10V37Q46 42 37 37 29 32 19 37Z", W, 0.85),
    "monumentLandmark": path("M28 12 32 5 36 12 39 44H25Z", W) + bar(19, 44, 26, 7, 2, L) + bar(12, 51, 40, 8, 2.5),
}


def categories():
    for name, picture in CATEGORIES.items():
        save("assets_markers_categories", name, 64, 64, picture)


def marker(base, second, rim=W):
    """A hexagon with a rim, and a shadow on the map."""
    return (hexagon(100, 114, 104, INK, opacity=0.16) + hexagon(100, 106, 104, rim) + hexagon(100, 106, 90, base)
            + half_hexagon(100, 106, 90, second))


def badge(base, second, *content):
    return disc(32, 32, 31, W) + disc(32, 32, 26, second) + disc(31, 31, 24.5, base) + "".join(content)


def combined():
    bundle = "assets_markers_combined"
    arrow = line(UP, W, 9)
    sheet = (path("M20 14H37L45 22V47A4 4 0 0 1 41 51H23A4 4 0 0 1 19 47V18Z", W)
             + line("M26 27H38M26 34H38M26 41H33", SLATE, 3))
    for name, (base, second) in COLLECTIONS.items():
        collection = f"collection.{name}"
        save(bundle, collection, 200, 220, marker(base, second))
        ending = name if name == "default" else collection
        level = rect(0, 0, 88, 56, W, 28) + rect(6, 6, 76, 44, second, 22)
        save(bundle, f"level{'' if name == 'default' else 's'}_{ending}", 88, 56, level)
        save(bundle, f"paperwork_{ending}", 64, 64, badge(base, second, sheet))
        save(bundle, f"levelup_{ending}", 64, 64, badge(base, second, at(13, 13, 0.6, arrow)))
    save(bundle, "trend_1", 64, 64, badge(CORAL, CORAL2, line("M17 42 27 31 34 38 46 23M36 22H47V33", W, 5.5)))
    for count in range(1, 6):
        start = 100 - (count - 1) * 18
        places = [(start + 36 * i, 24 + abs(start + 36 * i - 100) * -0.0) for i in range(count)]
        save(bundle, f"stars_{count}", 200, 48, *(star(x, y, 23, W) for x, y in places),
             *(star(x, y, 17, GOLD) for x, y in places))
    for tier, (base, second) in enumerate(TIERS, 1):
        save(bundle, f"hex_prem_t{tier}_inside", 200, 220, hexagon(100, 106, 88, base),
             half_hexagon(100, 106, 88, second),
             hexagon(100, 106, 66, W, opacity=0.12))
        save(bundle, f"hex_prem_t{tier}_frame", 200, 220,
             frame(GOLD if tier == 5 else base, GOLD2 if tier == 5 else second, tier))
    save(bundle, "hex_prem_land_inside", 200, 220,
         '<radialGradient id="g" cx="0.5" cy="0.5" r="0.5"><stop offset="0.62" stop-color="#14213D" stop-opacity="0"/>'
         '<stop offset="1" stop-color="#14213D" stop-opacity="0.42"/></radialGradient>',
         hexagon(100, 106, 88, "url(#g)"))
    save(bundle, "hex_prem_land_frame", 200, 220, frame(VIOLET, VIOLET2, 3))


def frame(base, second, gems):
    """A ring around the hexagon, with a gem for each tier at its foot."""
    def ring(outer, inner, colour):
        return path(polygon(ring_points(100, 106, (outer,), 6), outer * 0.2)
                    + polygon(ring_points(100, 106, (inner,), 6)[::-1], inner * 0.2), colour)
    xs = [100 + (i - (gems - 1) / 2) * 22 for i in range(gems)]
    return (ring(106, 84, W) + ring(101, 88, second) + ring(101, 94, base)
            + rect(xs[0] - 17, 180, xs[-1] - xs[0] + 34, 34, W, 17)
            + rect(xs[0] - 12, 185, xs[-1] - xs[0] + 24, 24, second, 12)
            + "".join(path(f"M{n(x)} 188.500 {n(x + 8)} 197 {n(x)} 205.500 {n(x - 8)} 197Z", "#FFE9BF") for x in xs))


if __name__ == "__main__":
    categories()
    combined()
