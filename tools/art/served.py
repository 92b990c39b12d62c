"""Pictures that the game downloads: the sandbox serves them."""
from houses import *
from markers import CATEGORIES
from motifs import *

WHITE = "#FFFFFF"
SERVED = ART.parents[1] / "sandbox" / "data" / "pictures"
ACTIVITIES = {"bought_shares": with_sign(shares(), plus()), "sold_shares": with_sign(shares(), cash()),
              "collected_rent": bag(),
              "level_up_started": helmet(), "outbid": hammer("#E8606A", RED2), "won_auction": trophy(),
              "you_received_offer": envelope(),
              "your_offer_countered": exchange(), "offer_accepted": with_sign(paperwork(), plus()),
              "offer_declined": with_sign(paperwork(), minus()),
              "offer_expired": with_sign(paperwork(), clock())}
SKY = {"Premium": ("#FFE9BF", GOLD), "nft": ("#BFEDE8", TEAL), "nftArea": ("#DDD2FB", VIOLET)}
TOPICS = {
    "ask_support": (envelope(), "#7CC4F2", BLUE2), "coin_sale": (with_sign(coin(), coin()), "#FFD777", GOLD2),
    "invite_friends": (gift(), "#FFB29E", CORAL),
    "rate_game": (star(32, 34, 31, GOLD) + right_half(ring_points(32, 34, (31, 16.1), 10), 5, GOLD2), "#A68BEE",
                  VIOLET), "send_agent": (jump(), "#5FD3A2", GREEN),
    "train_skills": (bulb(), "#7BD6CE", TEAL2), "welcome_news": (emblem(), "#7CC4F2", NAVY),
}
PROMOTIONS = {"after_spending": (bag(), "#FFD777", GOLD2), "after_training": (bulb(), "#A68BEE", VIOLET),
              "first_promotion": (gift(), "#7CC4F2", BLUE2),
              "invited": (envelope(), "#FFB29E", CORAL)}
OFFERS = {"offer_single": (gift(), "#A68BEE", VIOLET2), "offer_trio": (gift(), "#7BD6CE", TEAL2)}


def serve(folder, name, width, height, *pieces):
    save(folder, name, width, height, *pieces, folder=SERVED)


def skyline(width, ground, opacity):
    """Silhouettes along the lower edge."""
    heights = (90, 150, 60, 120, 190, 80, 140, 100, 170, 70)
    return "".join(rect(x, ground - heights[i % 10] * ground / 900, 74, heights[i % 10] * ground / 900 + 20, WHITE, 8,
                        opacity)
                   for i, x in enumerate(range(0, width, 84)))


def rays(x, y, length):
    return "".join(path(to("M", (x, y)) + to("L", *ring_points(x, y, (length,), 48)[i:i + 2]) + "Z", WHITE, 0.1)
                   for i in range(0, 47, 3))


def poster(picture, top, bottom, width, height, size, x=None, y=None, box=64):
    """A picture before a skyline; there is room for texts below it."""
    x, y = x or width / 2, y or height * 0.4
    scale = size / box
    return [gradient("g", top, bottom), rect(0, 0, width, height, "url(#g)"), rays(x, y, height * 1.1),
            skyline(width, height, 0.14),
            disc(x, y, size * 0.78, WHITE, 0.22), at(x - size / 2, y - size / 2, scale, picture)]


def emblem_in_box(picture):
    return at(5, 0, 0.27, picture)


def venue_card(category):
    """A premium venue in its surroundings."""
    kind = "Premium" if category.endswith("Premium") else "nftArea" if category.startswith("nftArea") else "nft"
    top, bottom = SKY[kind]
    symbol = CATEGORIES[category.removesuffix("Premium")]
    return [gradient("g", top, bottom), rect(0, 0, 720, 900, "url(#g)"), disc(566, 150, 62, "#FFF3CE"),
            cloud(70, 190, 84, 0.8), cloud(430, 268, 66, 0.6),
            path("M0 640Q200 560 400 630 560 680 720 600V900H0Z", WHITE, 0.25), at(135, 236, 7, symbol),
            path("M0 640H720V900H0Z", "#7FCF9B"),
            path("M0 640H720V660H0Z", "#B5E8C4"), path("M300 660H420L560 900H160Z", "#E9EEF6"), tree(90, 690, 190),
            fir(640, 690, 200), tree(560, 672, 110),
            fir(170, 672, 110)]


for name, picture in ACTIVITIES.items():
    serve("activity", name, 64, 64, picture)
for category in ["hotelPremium", "theatrePremium", "restaurantPremium",
                 *(name for name in CATEGORIES if name.startswith("nft"))]:
    serve("card", f"category.{category}", 720, 900, *venue_card(category))
for name, (picture, top, bottom) in TOPICS.items():
    if name == "welcome_news":
        picture = emblem_in_box(picture)
    serve("banner", name, 960, 240, *poster(picture, top, bottom, 960, 240, 170, 810, 120))
    serve("banner-popup", name, 840, 1080, *poster(picture, top, bottom, 840, 1080, 400))
for name, (picture, top, bottom) in PROMOTIONS.items():
    serve("promo", name, 840, 1080, *poster(picture, top, bottom, 840, 1080, 400))
    serve("promo-icon", name, 64, 64, picture)
for name, (picture, top, bottom) in OFFERS.items():
    serve("offer", name, 840, 1080, *poster(picture, top, bottom, 840, 1080, 300, y=240))
for tier in range(1, 6):
    serve("contract", f"tier{tier}", 64, 64, contract(tier))
serve("starter-pack", "icon", 64, 64, gift())
