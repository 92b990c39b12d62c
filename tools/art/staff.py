"""People who work for the player: employees, and the teachers of each skill."""
from avatars import BLACK, BLOND, BROWN, GINGER, GREY, bust
from motifs import *

WHITE = "#FFFFFF"


def suit(tie, shirt=WHITE):
    return (path("M47 95 64 124 81 95Q64 104 47 95Z", shirt)
            + path(polygon([(59, 102), (69, 102), (67, 108), (71, 122), (64, 128), (57, 122), (61, 108)], 2), tie))


def blouse(colour):
    return (path("M48 95Q64 116 80 95 72 99 64 99 56 99 48 95Z", colour) + disc(64, 112, 3, colour)
            + disc(64, 121, 3, colour))


EMPLOYEES = {  # the person, what is in the hand, and the colours of the office
    "secretary": (bust("light", "bun", BLOND, (TEAL, TEAL2), extra=blouse(WHITE)), paperwork(), "#CFEFEC", "#AEE0DB"),
    "secretary_senior": (bust("light", "bun", BLOND, (TEAL, TEAL2), extra=blouse(WHITE), glasses=NAVY2),
                         with_sign(paperwork(), trophy()), "#BFE8E3", "#93D3CC"),
    "assistant": (bust("tan", "parted", BROWN, (BLUE, BLUE2), extra=suit(CORAL)), calculator(), "#D5EAFB", "#B4D9F7"),
    "assistant_senior": (bust("tan", "parted", BROWN, (BLUE, BLUE2), extra=suit(GOLD), glasses=INK),
                         with_sign(calculator(), trophy()), "#BFE0FA", "#97CBF3"),
    "manager": (bust("dark", "bob", BLACK, (VIOLET, VIOLET2), extra=suit(GOLD)), briefcase(), "#E3DAF8", "#C9BAF0"),
}
TEACHERS = {
    "accountant": (bust("light", "short", GREY, (GREEN, GREEN2), extra=suit(NAVY), glasses=INK), calculator(), GREEN),
    "zantho": (bust("brown", "cap", BLACK, (BLUE, BLUE2), extra=blouse(GOLD)), compass(), BLUE),
    "lawyer": (bust("tan", "long", BLACK, (NAVY, NAVY2), extra=suit(VIOLET)), scales(), VIOLET),
    "auctioner": (bust("dark", "bald", BLACK, (CORAL, CORAL2), extra=suit(GOLD), beard="#2E2A3A"), hammer(GOLD, GOLD2),
                  CORAL),
    "speculator": (bust("light", "parted", GINGER, (NAVY, NAVY2), extra=suit(RED)), chart(), GOLD),
    "tarvenor": (bust("brown", "curls", BLACK, (PINK, PINK2), extra=suit(NAVY)), key(), PINK),
    "innovator": (bust("light", "tails", BLOND, (TEAL, TEAL2), extra=blouse(WHITE), glasses=VIOLET2), bulb(), TEAL),
}


def with_thing(person, thing):
    """256 x 256, and the thing on a disc at the person's side."""
    return at(0, 0, 2, person) + disc(206, 200, 44, WHITE) + at(176, 170, 0.94, thing)


def office(base, second):
    window = rect(28, 36, 84, 96, WHITE, 12, 0.55) + rect(146, 36, 84, 96, WHITE, 12, 0.55)
    towers = "".join(rect(x, 132 - h, 18, h, second, 4)
                     for x, h in ((38, 44), (60, 66), (82, 34), (156, 58), (178, 38), (200, 70)))
    return (rect(0, 0, 256, 256, base, 36) + window + towers
            + path("M0 176H256V220A36 36 0 0 1 220 256H36A36 36 0 0 1 0 220Z", second))


if __name__ == "__main__":
    for name, (person, thing, *ground) in EMPLOYEES.items():
        save("assets_wlcbck", f"img_{name}", 256, 256, with_thing(person, thing))
        save("assets_wlcbck", f"img_{name}_background", 256, 256, office(*ground))
    for name, (person, thing, colour) in TEACHERS.items():
        save("assets_characters/plain", f"skill_{name}", 256, 256, disc(128, 140, 112, colour, 0.25),
             with_thing(person, thing))
