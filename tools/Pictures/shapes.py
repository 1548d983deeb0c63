"""What all pictures share: colours, the star, the suits, and writing a file."""
import math
import os

ASSETS = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "assets")

PAPER, PAPER_EDGE = "#FBF5E8", "#D9CCAE"
BRASS, BRASS_LIGHT, BRASS_DARK = "#C8963E", "#EBC982", "#8A6220"
INK, IVORY, SKIN, SKIN_SHADE = "#18242E", "#FBF5E8", "#E3B183", "#C98F5F"

# Suit signs in a 100 x 100 box around (0, 0).
PIPS = {
    "hearts": "M0,47C-9,31-47,12-47-17C-47-35-35-46-21-46C-11-46-3-40,0-30C3-40,11-46,21-46C35-46,47-35,47-17C47,12,9,31,0,47Z",
    "diamonds": "M0-50C9-30,22-13,39,0C22,13,9,30,0,50C-9,30-22,13-39,0C-22-13-9-30,0-50Z",
    "spades": "M0-49C9-32,46-10,46,16C46,30,36,39,24,39C15,39,8,35,4,28C5,38,10,45,19,49H-19C-10,45-5,38-4,28C-8,35-15,39-24,39C-36,39-46,30-46,16C-46-10-9-32,0-49Z",
    "clubs": "M0-48A22.5,22.5 0 0 1 16.5-10.2A22.5,22.5 0 1 1 4.5,24C5.5,36,10,45,19,49H-19C-10,45-5.5,36-4.5,24A22.5,22.5 0 1 1-16.5-10.2A22.5,22.5 0 0 1 0-48Z",
}


def n(value):
    return f"{value:.1f}".rstrip("0").rstrip(".")


def pip(suit, x, y, size, colour, flip=False):
    turn = " rotate(180)" if flip else ""
    return f'<path transform="translate({n(x)} {n(y)}){turn} scale({size / 100:.3f})" fill="{colour}" d="{PIPS[suit]}"/>'


def star(cx, cy, r, turn=0.0, points=8, inner=None):
    """The eight-pointed star of two squares, unless told otherwise; `inner` is the radius of the notches."""
    inner = inner or r * math.cos(math.pi / 4) / math.cos(math.pi / 8)
    corners = []
    for i in range(2 * points):
        a = math.pi * i / points + turn - math.pi / 2
        q = r if i % 2 == 0 else inner
        corners.append(f"{n(cx + q * math.cos(a))},{n(cy + q * math.sin(a))}")
    return "M" + "L".join(corners) + "Z"


def mix(a, b, t):
    """Colour a with the part t of colour b."""
    a, b = ([int(c[i:i + 2], 16) for i in (1, 3, 5)] for c in (a, b))
    return "#" + "".join(f"{round(x + (y - x) * t):02X}" for x, y in zip(a, b))


def path(d, fill, more=""):
    return f'<path d="{d}" fill="{fill}"{" " + more if more else ""}/>'


def line(d, stroke, width, more=""):
    return f'<path d="{d}" fill="none" stroke="{stroke}" stroke-width="{n(width)}" stroke-linecap="round" stroke-linejoin="round"{" " + more if more else ""}/>'


def disc(x, y, r, fill, more=""):
    return f'<circle cx="{n(x)}" cy="{n(y)}" r="{n(r)}" fill="{fill}"{" " + more if more else ""}/>'


def box(x, y, width, height, r, fill, more=""):
    corners = f' rx="{n(r)}"' if r else ""
    return f'<rect x="{n(x)}" y="{n(y)}" width="{n(width)}" height="{n(height)}"{corners} fill="{fill}"{" " + more if more else ""}/>'


def at(x, y, content, scale=1.0, turn=0.0):
    spin, size = f" rotate({n(turn)})" if turn else "", f" scale({scale:.3f})" if scale != 1 else ""
    return f'<g transform="translate({n(x)} {n(y)}){spin}{size}">{content}</g>'


def svg(width, height, content, box=None):
    x, y, w, h = box or (0, 0, width, height)
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{n(width)}" height="{n(height)}" '
            f'viewBox="{x:g} {y:g} {w:g} {h:g}">{content}</svg>\n')


def write(path, text):
    path = os.path.join(ASSETS, path + ".svg")
    os.makedirs(os.path.dirname(path), exist_ok=True)
    with open(path, "w", encoding="utf-8", newline="\n") as f:
        f.write(text)
