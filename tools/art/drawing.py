"""What the scripts in this folder draw with: the palette, and shapes as pieces of SVG.

The look: flat, a base colour and one second tone, rounded, no outlines. Pictures are composed from motifs that stand in
a box of 64 x 64 (see motifs.py) and are placed with at().
"""
import json
import math
import re
from pathlib import Path

ART = Path(__file__).resolve().parents[2] / "content" / "art"

# Base and second tone.
GREEN, GREEN2 = "#1FA971", "#17875A"
GOLD, GOLD2 = "#F2B134", "#D9901A"
VIOLET, VIOLET2 = "#7B5CD6", "#5636AE"
CORAL, CORAL2 = "#FF6B4A", "#E04E2F"
RED, RED2 = "#D64550", "#B2303B"
NAVY, NAVY2 = "#27527F", "#1D3557"
BLUE, BLUE2 = "#3FA7E8", "#1F7FC4"
TEAL, TEAL2 = "#2BB3A8", "#148C83"
PINK, PINK2 = "#F06CA0", "#D64584"
SLATE, SLATE2 = "#8FA0C0", "#5B6B8C"
PALE, PALE2 = "#FFFFFF", "#D8E1F0"
SAND, SAND2 = "#FFE9BF", "#F5CF8A"
INK = "#14213D"
TIERS = [(TEAL, TEAL2), (BLUE, BLUE2), (VIOLET, VIOLET2), (GOLD, GOLD2), (NAVY, NAVY2)]
COLLECTIONS = {
    "food": ("#FF8A5B", "#F2613F"), "shopping": (PINK, PINK2), "leisure": ("#3CC08A", GREEN),
    "culture": ("#8E6BE0", "#6B48C2"), "travel": (BLUE, BLUE2), "urban": ("#6C86B8", "#4A6496"),
    "premium": (GOLD, GOLD2), "landmark": (TEAL, TEAL2), "landPremium": (VIOLET, VIOLET2),
    "default": (SLATE, "#7488AD"),
}


def n(value):
    return f"{value:.2f}".rstrip("0").rstrip(".") if isinstance(value, float) else str(value)


def shape(name, fill, opacity=1, **attributes):
    """shape("rect", RED, x=1, y=2, stroke_width=3)"""
    faint = f' fill-opacity="{n(opacity)}"' if opacity != 1 else ""
    return f'<{name} fill="{fill}"{faint}' + "".join(
        f' {key.replace("_", "-")}="{n(value)}"' for key, value in attributes.items()) + "/>"


def rect(x, y, w, h, fill, r=0, opacity=1):
    return shape("rect", fill, opacity, x=x, y=y, width=w, height=h, **({"rx": r} if r else {}))


def disc(x, y, r, fill, opacity=1):
    return shape("circle", fill, opacity, cx=x, cy=y, r=r)


def oval(x, y, rx, ry, fill, opacity=1):
    return shape("ellipse", fill, opacity, cx=x, cy=y, rx=rx, ry=ry)


def path(d, fill, opacity=1):
    return shape("path", fill, opacity, d=d)


def line(d, colour, width, opacity=1):
    """A bar or a bow of even width with round ends."""
    faint = f' stroke-opacity="{n(opacity)}"' if opacity != 1 else ""
    return (f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{n(width)}" stroke-linecap="round" '
            f'stroke-linejoin="round"{faint}/>')


def at(x, y, scale, *pieces, turn=0):
    """Pieces with their corner at (x, y); turned about the middle of their box."""
    turned = f" rotate({n(turn)} 32 32)" if turn else ""
    return f'<g transform="translate({n(x)} {n(y)}) scale({n(scale)}){turned}">' + "".join(pieces) + "</g>"


def gradient(name, top, bottom, opacities=(1, 1), x2=0, y2=1):
    stops = "".join(f'<stop offset="{i}" stop-color="{colour}"' +
                    (f' stop-opacity="{n(opacity)}"' if opacity != 1 else "") + "/>"
                    for i, (colour, opacity) in enumerate(zip((top, bottom), opacities)))
    return f'<linearGradient id="{name}" x1="0" y1="0" x2="{x2}" y2="{y2}">{stops}</linearGradient>'


def between(a, b, part):
    return tuple(p + (q - p) * part for p, q in zip(a, b))


def corner_ends(before, corner, after, radius):
    """Where the bow at a round corner begins and ends."""
    return [between(corner, other, min(radius / math.dist(corner, other), 0.5)) for other in (before, after)]


def to(letter, *points):
    return letter + " ".join(f"{n(float(x))} {n(float(y))}" for x, y in points)


def polygon(points, radius):
    """The path of a polygon with round corners."""
    d = ""
    for i, corner in enumerate(points):
        begin, end = corner_ends(points[i - 1], corner, points[(i + 1) % len(points)], radius)
        d += to("L" if d else "M", begin) + to("Q", corner, end)
    return d + "Z"


def ring_points(x, y, radii, count, start=-90):
    """Points around a centre; two radii make a star."""
    return [(x + radii[i % len(radii)] * math.cos(math.radians(start + i * 360 / count)),
             y + radii[i % len(radii)] * math.sin(math.radians(start + i * 360 / count))) for i in range(count)]


def star(x, y, r, fill, inner=0.52, corners=5, opacity=1):
    return path(polygon(ring_points(x, y, (r, r * inner), corners * 2), r * 0.16), fill, opacity)


def hexagon(x, y, r, fill, corner=0.2, opacity=1):
    return path(polygon(ring_points(x, y, (r,), 6), r * corner), fill, opacity)


def right_half(points, radius, fill, opacity=1):
    """What a polygon with round corners has to the right of its first point, for the second tone. Clockwise."""
    x = points[0][0]
    first = corner_ends(points[-1], points[0], points[1], radius)[1]
    d = to("M", (x, between(points[0], first, 0.5)[1])) + to("Q", between(points[0], first, 0.5), first)
    for i in range(1, len(points)):
        begin, end = corner_ends(points[i - 1], points[i], points[(i + 1) % len(points)], radius)
        if points[i][0] < x - 0.01:  # an edge crosses the middle
            d += to("L", (x, points[i][1]))
            break
        if points[i][0] < x + 0.01:
            d += to("L", begin) + to("Q", between(points[i], begin, 0.5), (x, between(points[i], begin, 0.5)[1]))
            break
        d += to("L", begin) + to("Q", points[i], end)
    return path(d + "Z", fill, opacity)


def half_hexagon(x, y, r, fill, corner=0.2, opacity=1):
    return right_half(ring_points(x, y, (r,), 6), r * corner, fill, opacity)


def greyed(picture):
    """The same picture for a thing that is not to be had yet."""
    def grey(match):
        red, green, blue = (int(match[0][i:i + 2], 16) for i in (1, 3, 5))
        light = (0.3 * red + 0.59 * green + 0.11 * blue) * 0.45 + 130
        return "#" + "".join(f"{round(light * tint):02X}" for tint in (0.93, 0.97, 1.03))
    return re.sub("#[0-9A-Fa-f]{6}", grey, picture)


def save(bundle, name, width, height, *pieces, folder=ART):
    file = folder / bundle / f"{name}.svg"
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {n(width)} {n(height)}">\n'
                    "<!-- Written by tools/art: change it there. -->\n"
                    + "\n".join(pieces) + "\n</svg>\n")


def borders(bundle, names, border):
    """Notes what is not stretched of pictures: left, top, right, bottom."""
    file = ART / bundle / "index.json"
    index = json.loads(file.read_text()) if file.exists() else {}
    pictures = index.pop("pictures", {})
    for name in names:
        pictures.setdefault(name, {})["border"] = border
    lines = [f'    {json.dumps(key)}: {json.dumps(value)}' for key, value in index.items()]
    looks = [f"        {json.dumps(name)}: {json.dumps(look)}" for name, look in sorted(pictures.items())]
    lines.append('    "pictures": {\n' + ",\n".join(looks) + "\n    }")
    file.write_text("{\n" + ",\n".join(lines) + "\n}\n")
