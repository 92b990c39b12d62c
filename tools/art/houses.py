"""Houses of all sizes. x is the left wall, y the ground."""
from drawing import *

GLASS, LIT = "#CFE6F7", "#FFE08A"
WALLS = {"white": ("#F7FAFF", "#DCE6F5"), "coral": ("#FF8A6B", CORAL), "violet": ("#8E70E0", "#6F50CA"),
         "green": ("#34C48A", GREEN), "blue": ("#55B4EF", "#2C93D8"), "gold": ("#FFC95C", GOLD),
         "pink": ("#F58CB5", PINK),
         "navy": ("#3A6C9E", NAVY), "sand": ("#FFE9BF", "#F5D08F"), "teal": ("#45C7BC", TEAL)}


def wall(x, y, w, h, look, r=6):
    base, second = WALLS[look]
    return (path(f"M{n(x)} {n(y)}V{n(y - h + r)}Q{n(x)} {n(y - h)} {n(x + r)} {n(y - h)}H{n(x + w - r)}Q{n(x + w)}"
                 f" {n(y - h)}"
                 f" {n(x + w)} {n(y - h + r)}V{n(y)}Z", base)
            + path(f"M{n(x + w / 2)} {n(y - h)}H{n(x + w - r)}Q{n(x + w)} {n(y - h)} {n(x + w)} {n(y - h + r)}V{n(y)}"
                   f"H{n(x + w / 2)}Z",
                   second))


def windows(x, y, w, h, columns, rows, colour=GLASS, lit=(), gap=0.45):
    """Fills the box above (x, y) evenly; `lit` counts from the upper left."""
    cell_w, cell_h = w / columns, h / rows
    pane_w, pane_h = cell_w * (1 - gap), cell_h * (1 - gap)
    return "".join(
        rect(x + (i % columns) * cell_w + (cell_w - pane_w) / 2, y - h + (i // columns) * cell_h
             + (cell_h - pane_h) / 2,
             pane_w, pane_h, LIT if i in lit else colour, min(pane_w, pane_h) * 0.22)
        for i in range(columns * rows))


def door(x, y, w, h, colour=NAVY):
    return path(f"M{n(x)} {n(y)}V{n(y - h + w / 2)}A{n(w / 2)} {n(w / 2)} 0 0 1 {n(x + w)} {n(y - h + w / 2)}V{n(y)}Z",
                colour)


def gable(x, y, w, h, base=RED, second=RED2):
    """A roof on walls that end at y."""
    points = [(x + w / 2, y - h), (x + w * 1.08, y), (x - w * 0.08, y)]
    return path(polygon(points, 7), base) + right_half(points, 7, second)


def awning(x, y, w, h, base=CORAL, stripes=4):
    """Hangs down from y."""
    part = w / (stripes * 2)
    return "".join(path(f"M{n(x + i * part)} {n(y)}H{n(x + (i + 1) * part)}V{n(y + h - part / 2)}A{n(part / 2)}"
                        f" {n(part / 2)} 0 0 1 "
                        f"{n(x + i * part)} {n(y + h - part / 2)}Z", "#FFFFFF" if i % 2 else base)
                   for i in range(stripes * 2))


def tree(x, y, size, base="#3CC08A", second=GREEN):
    r = size * 0.32
    return (rect(x - size * 0.05, y - size * 0.5, size * 0.1, size * 0.5, "#9A6A42", size * 0.04)
            + disc(x, y - size * 0.66, r, second) + disc(x - r * 0.12, y - size * 0.68, r * 0.84, base))


def fir(x, y, size, base="#2FA57A", second=GREEN2):
    def part(low, width, high):
        left, top, right = (x - width, y - low), (x, y - high), (x + width, y - low)
        return (path(polygon([left, top, right], size * 0.08), base)
                + path(polygon([(x, y - high + 3), right, (x, y - low)], size * 0.04), second))
    return rect(x - size * 0.05, y - size * 0.2, size * 0.1, size * 0.2,
                "#9A6A42") + part(size * 0.14, size * 0.28, size * 0.7) + part(
        size * 0.42, size * 0.22, size)


def lamp(x, y, h):
    return rect(x - 2, y - h, 4, h, SLATE2, 2) + disc(x, y - h, 7, LIT)


def flag(x, y, h, base=CORAL):
    """On a pole of the height h that stands on y."""
    return rect(x - 1.8, y - h, 3.6, h, SLATE2,
                1.8) + path(f"M{n(x + 1.8)} {n(y - h + 1)}Q{n(x + 14)} {n(y - h - 3)} {n(x + 28)} {n(y - h + 4)}L"
                                                     f"{n(x + 28)} {n(y - h + 20)}Q{n(x + 14)} {n(y - h + 13)}"
                                                     f" {n(x + 1.8)} {n(y - h + 17)}Z", base)


def cloud(x, y, size, opacity):
    """x and y are its lower left end."""
    r = size / 3
    return path(f"M{n(x + r)} {n(y)}A{n(r)} {n(r)} 0 0 1 {n(x + r)} {n(y - 2 * r)}A{n(1.4 * r)} {n(1.4 * r)} 0 0 1"
                f" {n(x + 3.6 * r)} {n(y - 2.6 * r)}"
                f"A{n(r)} {n(r)} 0 0 1 {n(x + 5.2 * r)} {n(y - 2 * r)}A{n(r)} {n(r)} 0 0 1 {n(x + 5.2 * r)} {n(y)}Z",
                "#FFFFFF", opacity)
