"""Signs of achievements, upgrades and quests."""
from motifs import *

ACHIEVEMENTS = {"landlord": (key(), CORAL, CORAL2), "shareholder": (shares(), NAVY, NAVY2),
                "collector": (bag(), GOLD, GOLD2),
                "builder": (helmet(), BLUE, BLUE2), "explorer": (compass(), TEAL, TEAL2),
                "trader": (exchange(), VIOLET, VIOLET2)}
UPGRADES = {"signage": signage(), "wifi": wifi(), "terrace": terrace(), "solar": solar()}
QUESTS = {  # the sign, and the colours behind it
    "near_buy": (pointer(), "#BFE0FA", "#9DCDF4"), "collect_income": (bag(), "#FFE9BF", "#FCD88F"),
          "use_boost": (rocket(), "#D9D0F5", "#C3B5EE"),
    "collect_case": (gift(), "#CDEFD9", "#A9E0BF"), "earn_coins": (with_sign(video(), coin()), "#FFDCD0", "#FFC5B3"),
    "agent_buy": (briefcase(), "#D3F0F5", "#AEE2EA"), "refill_cash": (with_sign(cash(), plus()), "#FBD0DF", "#F6B4CB")}


def medal(picture, base, second):
    petals = ring_points(64, 64, (62, 55), 24)
    return (path(polygon(petals, 7), GOLD) + disc(64, 64, 47, "#FFFFFF") + disc(64, 64, 42, second, 0.28)
            + path("M64 22A42 42 0 0 1 64 106Z", second, 0.14)
            + at(36, 36, 0.875, picture))


def tile(base, second):
    return (rect(0, 0, 256, 256, base, 36) + path("M256 92V220A36 36 0 0 1 220 256H60Z", second)
            + disc(52, 52, 18, "#FFFFFF", 0.35)
            + disc(92, 30, 8, "#FFFFFF", 0.35) + disc(214, 208, 14, "#FFFFFF", 0.35))


if __name__ == "__main__":
    for name, look in ACHIEVEMENTS.items():
        save("assets_icons", name, 128, 128, medal(*look))
    for name, picture in UPGRADES.items():
        save("assets_upgrade", name, 64, 64, picture)
        save("assets_upgrade", name + "_off", 64, 64, greyed(picture))
    for name, (picture, *ground) in QUESTS.items():
        save("assets_challenges", f"quest_{name}", 64, 64, picture)
        save("assets_challenges", f"quest_{name}_background", 256, 256, tile(*ground))
