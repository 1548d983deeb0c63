"""The colour cards, and what moves on their table: 64 faces in four colours with a sign for each, ring, arrows and marks."""
import json
import math
import os
import re

import cards
from shapes import ASSETS, IVORY, PAPER, PAPER_EDGE, at, box, disc, line, mix, n, path, star, svg, write

CARDS, TABLE = "Sprites/Cards/Uno", "Sprites/Uno"
NIGHT, BRASS, LIGHT = "#14222E", "#C8963E", "#F3D593"
W, H = 588, 800
GLYPHS = cards.GLYPHS | {
    "0": (62, "M31,9C45,9,53,23,53,50C53,77,45,91,31,91C17,91,9,77,9,50C9,23,17,9,31,9Z"),
    "1": (38, "M6,25L25,11V91"),
    "+": (58, "M29,26V74M5,50H53"),
    "x": (50, "M8,36L42,70M42,36L8,70"),
}

# face, lighter, darker, text on the face, text on ivory
COLOURS = {
    "red": ("#C71D2D", "#DE3C48", "#9B1020", IVORY, "#B01527"),
    "green": ("#35871B", "#4BA32A", "#226411", IVORY, "#2A7013"),
    "blue": ("#1062AD", "#2A80CF", "#0A4680", IVORY, "#0E579A"),
    "yellow": ("#F6B520", "#FFCB4D", "#DB9408", "#35230A", "#8A5600"),
}
# A sign for each colour, in a box of 100: nobody has to tell red from green.
SIGNS = {
    "red": "M-13,-34L-22,-50L-7,-43L0,-52L7,-43L22,-50L13,-34C34,-28,44,-10,44,8C44,32,24,48,0,48C-24,48,-44,32,-44,8C-44,-10,-34,-28,-13,-34Z",
    "green": "M0,-52C34,-26,42,2,26,26C20,34,12,38,5,39V52H-5V39C-12,38,-20,34,-26,26C-42,2,-34,-26,0,-52Z",
    "blue": "M0,-52C16,-22,36,-4,36,18C36,38,20,51,0,51C-20,51,-36,38,-36,18C-36,-4,-16,-22,0,-52Z",
    "yellow": star(0, 0, 52, 0, 12, 33),
}
CUTS = {      # lines cut out of a sign
    "red": "M-16,2h.1M8,-10h.1M17,14h.1M-6,24h.1",
    "green": "M0,36V-24M0,16L-15,2M0,16L15,2M0,-4L-12,-15M0,-4L12,-15",
    "blue": "M-18,20C-18,30,-11,36,-3,37",
    "yellow": "M18,0A18,18 0 1 0 -18,0A18,18 0 1 0 18,0",
}
ORDER = list(COLOURS)


def number(text, cx, top, height, colour, weight=17):
    k, gap = height / 100, 5
    x = cx - (sum(GLYPHS[c][0] for c in text) + gap * (len(text) - 1)) * k / 2
    strokes = ""
    for c in text:
        width, d = GLYPHS[c]
        strokes += f'<path transform="translate({n(x)} {n(top)}) scale({k:.3f})" d="{d}"/>'
        x += (width + gap) * k
    return f'<g fill="none" stroke="{colour}" stroke-width="{weight}" stroke-linejoin="round">{strokes}</g>'


def sheet(content):
    """As large as the other cards."""
    return svg(294, 400, content, (0, 0, W, H))


def sign(name, x, y, size, colour, cut):
    return at(x, y, path(SIGNS[name], colour) + line(CUTS[name], cut, 10 if name == "red" else 6), size / 100)


def paper():
    return box(1.5, 1.5, W - 3, H - 3, 44, PAPER, f'stroke="{PAPER_EDGE}" stroke-width="3"')


def field(light, face, dark, ink):
    """The glazed tile: one colour, lit from above, with a star drawn into the glaze."""
    rays = star(294, 400, 420) + star(294, 400, 392) + star(294, 400, 302, math.pi / 8) + star(294, 400, 282, math.pi / 8)
    lines = line(rays, ink, 3.5, 'opacity=".22"')
    return (f'<defs><clipPath id="f"><rect x="20" y="20" width="548" height="760" rx="30"/></clipPath>'
            f'<linearGradient id="g" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{light}"/><stop offset=".45" stop-color="{face}"/><stop offset="1" stop-color="{dark}"/></linearGradient></defs>'
            + box(20, 20, 548, 760, 30, "url(#g)") + f'<g clip-path="url(#f)">{lines}</g>')


def twice(content):
    again = re.sub("<defs>.*?</defs>", "", content)
    return f'<g>{content}</g><g transform="rotate(180 294 400)">{again}</g>'


def medal(edge):
    return path(star(294, 400, 216), "none", f'stroke="{edge}" stroke-width="5" stroke-linejoin="round" opacity=".75"') + path(star(294, 400, 196), IVORY) + path(star(294, 400, 178), "none", f'stroke="{BRASS}" stroke-width="3" stroke-linejoin="round"')


def playing_card(x, y, w, turn, fill, edge, mark=None):
    h = w * 1.4
    return at(x, y, box(-w / 2, -h / 2, w, h, w * .13, fill, f'stroke="{edge}" stroke-width="6"') + path(star(0, 0, w * .27), mark or edge), 1, turn)


def skip(a, b):
    """A turn leaps over a seat."""
    return (disc(-66, 50, 20, a) + disc(0, 50, 16, "none", f'stroke="{b}" stroke-width="9"') + disc(66, 50, 20, a) + line("M-66,12C-66,-70,66,-70,66,-34", a, 17)
            + path("M34,-34H98L66,12Z", a, f'stroke="{a}" stroke-width="7" stroke-linejoin="round"'))


def reverse(a, b):
    """The way of play turns back on itself."""
    return (line("M-66,44H22A46,46 0 0 0 22,-48H-40", a, 25) + path("M-38,-92V-4L-98,-48Z", a, f'stroke="{a}" stroke-width="7" stroke-linejoin="round"') + path(star(-84, 44, 21), b))


def centre(name, colour):
    face, light, dark, _, text = COLOURS[colour]
    if name == "skip":
        return at(294, 400, skip(text, BRASS), 1.12)
    if name == "reverse":
        return at(300, 402, reverse(text, BRASS), 1.08)
    if name == "draw_two":
        return playing_card(258, 408, 122, -13, light, IVORY, IVORY) + playing_card(328, 396, 122, 9, face, IVORY, IVORY)
    bar = box(266, 510, 56, 12, 6, text) if name in "69" else ""
    return number(name, 294, 298 if bar else 304, 198 if bar else 196, text, 17) + bar


def index(name, colour):
    """Upper left: what the card is and, below it, the sign of its colour."""
    face, _, dark, ink, _ = COLOURS[colour]
    if name == "skip":
        top = at(94, 108, skip(ink, ink), .62)
    elif name == "reverse":
        top = at(98, 108, reverse(ink, ink), .58)
    elif name == "draw_two":
        top = number("+2", 96, 62, 84, ink, 18)
    else:
        top = number(name, 92, 44, 132, ink, 17)
    return top + sign(colour, 92, 226, 72, ink, face)


def coloured(name, colour):
    face, light, dark, ink, _ = COLOURS[colour]
    return sheet(paper() + field(light, face, dark, ink) + twice(index(name, colour)) + medal(ink) + centre(name, colour))


def four(x, y, r, chosen=None, signs=False, rim=IVORY, name="q"):
    """The star of four colours; with one chosen, the others stand back."""
    parts, marks = "", ""
    for i, c in enumerate(ORDER):
        dx, dy = ((-1, -1), (1, -1), (1, 1), (-1, 1))[i]
        fill = COLOURS[c][0] if chosen in (None, c) else mix(COLOURS[c][0], "#E9E0CC", .82)
        parts += box(x if dx > 0 else x - r, y if dy > 0 else y - r, r, r, 0, fill)
        if signs:
            marks += sign(c, x + dx * r * .42, y + dy * r * .42, r * .36, COLOURS[c][3] if chosen in (None, c) else "#FBF5E8", fill)
    return (f'<defs><clipPath id="{name}"><path d="{star(x, y, r)}"/></clipPath></defs><g clip-path="url(#{name})">{parts}{line(f"M{x},{y - r}V{y + r}M{x - r},{y}H{x + r}", rim, r * .045)}</g>'
            + line(star(x, y, r), rim, r * .045) + marks)


def wild(name, chosen=None):
    """Night, until a colour is named."""
    if chosen:
        face, light, dark, ink, _ = COLOURS[chosen]
        ground = field(light, face, dark, ink)
    else:
        ink, ground = IVORY, field("#24384A", NIGHT, "#0A141C", LIGHT)
    if name == "wildcard":
        small = four(92, 106, 56, chosen, rim=ink)
        middle = path(star(294, 400, 222), "none", f'stroke="{LIGHT if not chosen else ink}" stroke-width="5" stroke-linejoin="round" opacity=".8"') + four(294, 400, 200, chosen, True, IVORY, "b") + path(star(294, 400, 50), IVORY) + path(star(294, 400, 32), BRASS)
    else:
        small = number("+4", 98, 62, 84, ink, 18)
        middle = medal(LIGHT if not chosen else ink) + "".join(playing_card(x, y, 94, t, COLOURS[c][0], IVORY, COLOURS[c][3]) for c, x, y, t in zip(ORDER, (200, 260, 326, 386), (422, 394, 394, 422), (-24, -8, 8, 24)))
    below = sign(chosen, 92, 226, 72, ink, COLOURS[chosen][0]) if chosen else "" if name == "wildcard" else four(92, 222, 42, rim=ink)
    return sheet(paper() + ground + twice(small + below) + middle)


def back():
    step = 72
    tiles = "".join(star(294 + (i - 4) * step, 400 + (j - 6) * step, step / 2) for j in range(13) for i in range(9))
    return sheet(paper() + '<defs><clipPath id="f"><rect x="30" y="30" width="528" height="740" rx="24"/></clipPath></defs>' + box(30, 30, 528, 740, 24, NIGHT)
               + f'<g clip-path="url(#f)"><path d="{tiles}" fill="#1D3040" stroke="#8F7140" stroke-width="2.5" stroke-linejoin="round"/></g>' + box(41, 41, 506, 718, 17, "none", f'stroke="{BRASS}" stroke-width="4"')
               + path(star(294, 400, 172), NIGHT, f'stroke="{LIGHT}" stroke-width="6" stroke-linejoin="round"') + four(294, 400, 138, None, False, LIGHT, "b") + path(star(294, 400, 42), NIGHT, f'stroke="{LIGHT}" stroke-width="5" stroke-linejoin="round"'))


# ---------------------------------------------------------------- what moves on the table
def comet(cx, cy, r, a0, a1, thick, steps=14):
    """An arc that swells towards its end."""
    out, inn = [], []
    for i in range(steps + 1):
        t = i / steps
        a = math.radians(a0 + (a1 - a0) * t)
        w = thick * t ** 1.2 / 2
        out.append(f"{n(cx + (r + w) * math.cos(a))},{n(cy + (r + w) * math.sin(a))}")
        inn.append(f"{n(cx + (r - w) * math.cos(a))},{n(cy + (r - w) * math.sin(a))}")
    return "M" + "L".join(out + inn[::-1]) + "Z"


def ring():
    """640 wide, white, to be tinted. What turns on it is painted by the client."""
    return svg(640, 640, disc(320, 320, 300, "none", 'stroke="#FFFFFF" stroke-width="16"') + disc(320, 320, 282, "none", 'stroke="#FFFFFF" stroke-width="2" opacity=".6"'))


def badge(content, fill, edge=LIGHT):
    return svg(160, 160, path(star(80, 80, 76), "#0B1A1D") + path(star(80, 80, 70), fill) + path(star(80, 80, 62), "none", f'stroke="{edge}" stroke-width="3" stroke-linejoin="round"') + content)


def sweep():
    """The turn passes on: a quarter of the ring, white, fading at its tail."""
    return svg(640, 640, "".join(path(comet(320, 320, 300, -180 + i * 9, -90, 34 - i * 3), "#FFFFFF", f'opacity="{.10 + i * .05:.2f}"') for i in range(8)))


def marks():
    return {
        "ring": ring(), "sweep": sweep(),
        "middle": svg(640, 640, disc(320, 320, 288, "#FFFFFF")),
        "skip": badge(at(80, 80, skip(IVORY, LIGHT), .42), "#8E1A2C"),
        "plus-two": badge(number("+2", 80, 50, 60, IVORY, 18), "#1F5686"), "plus-four": badge(number("+4", 80, 50, 60, IVORY, 18), "#684592"),
        "plus": badge("", "#684592"),
        "caught": badge(number("+2", 80, 72, 44, IVORY, 18) + path("M52,58Q80,28,108,58Q80,84,52,58Z", IVORY) + disc(80, 57, 10, "#96600F"), "#96600F"),
        "last-card": badge(playing_card(80, 80, 46, 8, IVORY, "#35230A", "#C71D2D"), BRASS, "#FBF5E8"),
        **{f"pick-{c}": svg(240, 240, box(4, 4, 232, 232, 40, COLOURS[c][2]) + box(4, 4, 232, 222, 40, COLOURS[c][0]) + path(star(120, 116, 92), "none", f'stroke="{COLOURS[c][3]}" stroke-width="3" opacity=".45"') + sign(c, 120, 116, 112, COLOURS[c][3], COLOURS[c][0])) for c in ORDER},
        **{f"sign-{c}": svg(100, 108, at(50, 54, path(SIGNS[c], "#FFFFFF"), .98)) for c in ORDER},
    }


def deck():
    """All 108, in the order of their values."""
    every = []
    for c in ORDER:
        every += [(c, "0", 0)] + [(c, str(v), v) for v in range(1, 10) for _ in (0, 1)] + [(c, name, 20) for name in ("skip", "reverse", "draw_two") for _ in (0, 1)]
    return every + [("", "wildcard", 50)] * 4 + [("", "draw_four", 50)] * 4


def draw():
    for c in ORDER:
        for name in [str(v) for v in range(10)] + ["skip", "reverse", "draw_two"]:
            write(f"{CARDS}/{c}_{name}", coloured(name, c))
        write(f"{CARDS}/wildcard_{c}", wild("wildcard", c))
        write(f"{CARDS}/draw_four_{c}", wild("draw_four", c))
    write(f"{CARDS}/wildcard", wild("wildcard"))
    write(f"{CARDS}/draw_four", wild("draw_four"))
    write(f"{CARDS}/back", back())
    for name, text in marks().items():
        write(f"{TABLE}/{name}", text)
    with open(os.path.join(ASSETS, CARDS, "uno_cards.json"), "w", encoding="utf-8", newline="\n") as f:
        f.write("[\n" + ",\n".join(json.dumps({"color": c, "name": name, "value": v}) for c, name, v in deck()) + "\n]\n")
