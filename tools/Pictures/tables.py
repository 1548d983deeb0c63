"""Table cloths with and without their wooden rail, upright and wide, and the floors they stand on."""
from shapes import star, svg, write

# Lit centre, cloth, edge, and the shadow under the rail.
CLOTHS = {
    "green": ("#1A7367", "#10524B", "#07302F", "#052423"),
    "pomegranate": ("#8A2A45", "#641A31", "#390D1B", "#27070F"),
    "midnight": ("#2D5F86", "#1C4465", "#0D2439", "#081828"),
}
TALL, WIDE = (912, 1190, 330), (1720, 820, 330)
UPRIGHT = (912, 766, 330)  # stretched between its corners, for upright tables of every height
WHOLE = (1056, 1164, 68)
NEAR = (1500, 830, 330)  # for boards: on a screen of 1080 its long sides are outside
RAIL = 44


def box(width, height, radius, inset):
    return f'x="{inset}" y="{inset}" width="{width - 2 * inset}" height="{height - 2 * inset}" rx="{radius - inset}"'


def stars(cx, cy, r):
    return (f'<path d="{star(cx, cy, r)}{star(cx, cy, r * .91)}{star(cx, cy, r * .65, .3926991)}" fill="none" stroke="#F7EEDD" '
            f'stroke-width="3" stroke-linejoin="round" opacity=".1"/>')


def cloth(size, colours, has_stars=True):
    width, height, radius = size
    light, middle, edge, _ = colours
    cx, cy, r = width / 2, height / 2, min(width, height) / 2 - 126
    reach = max(width, height) * .64
    return (f'<radialGradient id="c" gradientUnits="userSpaceOnUse" cx="{cx:g}" cy="{cy:g}" r="{reach:g}">'
            f'<stop offset="0" stop-color="{light}"/><stop offset=".5" stop-color="{middle}"/><stop offset="1" stop-color="{edge}"/></radialGradient>'
            f'<rect {box(*size, RAIL)} fill="url(#c)"/>' + (stars(cx, cy, r) if has_stars else ""))


def plain(size, colours):
    width, height, _ = size
    return (f'<radialGradient id="c" gradientUnits="userSpaceOnUse" cx="{width / 2:g}" cy="{height / 2:g}" r="900"><stop offset="0" stop-color="{colours[0]}"/>'
            f'<stop offset=".55" stop-color="{colours[1]}"/><stop offset="1" stop-color="{colours[2]}"/></radialGradient><rect {box(*size, RAIL)} fill="url(#c)"/>')


def rail(size, colours):
    return ('<linearGradient id="w" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#7A4C30"/>'
            '<stop offset=".5" stop-color="#55331F"/><stop offset="1" stop-color="#3A2218"/></linearGradient>'
            f'<rect {box(*size, 0)} fill="url(#w)"/>'
            f'<rect {box(*size, 3)} fill="none" stroke="#A9744C" stroke-width="3" opacity=".55"/>'
            f'<rect {box(*size, 32)} fill="#DDAA52"/><rect {box(*size, 37)} fill="{colours[3]}"/>')


def whole(colours):
    """The whole screen is cloth, with a narrow rail, for cards that need all of it."""
    width, height, radius = WHOLE
    cx = width / 2
    return svg(width, height, '<linearGradient id="w" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#7A4C30"/><stop offset="1" stop-color="#3A2218"/></linearGradient>'
               f'<radialGradient id="c" gradientUnits="userSpaceOnUse" cx="{cx:g}" cy="{height * .4:g}" r="1150"><stop offset="0" stop-color="{colours[0]}"/>'
               f'<stop offset=".5" stop-color="{colours[1]}"/><stop offset="1" stop-color="{colours[2]}"/></radialGradient>'
               f'<rect {box(*WHOLE, 0)} fill="url(#w)"/><rect {box(*WHOLE, 11)} fill="#DDAA52"/><rect {box(*WHOLE, 15)} fill="url(#c)"/>')


def floor(width, height, light, middle, edge, centre=.41):
    return svg(width, height, f'<radialGradient id="f" gradientUnits="userSpaceOnUse" cx="{width / 2:g}" cy="{height * centre:g}" r="1250">'
               f'<stop offset="0" stop-color="{light}"/><stop offset=".6" stop-color="{middle}"/><stop offset="1" stop-color="{edge}"/></radialGradient>'
               f'<rect width="{width}" height="{height}" fill="url(#f)"/>')


def card():
    """The cloth behind a game on the home screen, lit from above."""
    return svg(1000, 900, '<radialGradient id="c" gradientUnits="userSpaceOnUse" cx="500" cy="320" r="700"><stop offset="0" stop-color="#17695F"/>'
               '<stop offset=".6" stop-color="#10524B"/><stop offset="1" stop-color="#07302F"/></radialGradient><rect width="1000" height="900" fill="url(#c)"/>')


def draw():
    for name, colours in CLOTHS.items():
        write(f"Tables/{name}", svg(*UPRIGHT[:2], rail(UPRIGHT, colours) + cloth(UPRIGHT, colours, has_stars=False)))
        write(f"Tables/{name}-wide", svg(*WIDE[:2], rail(WIDE, colours) + cloth(WIDE, colours)))
        for suffix, size in (("", TALL), ("-wide", WIDE)):
            width, height, _ = size
            inner = (RAIL, RAIL, width - 2 * RAIL, height - 2 * RAIL)
            write(f"Tables/{name}{suffix}-cloth", svg(*inner[2:], cloth(size, colours), inner))
        write(f"Tables/{name}-whole", whole(colours))
        write(f"Tables/{name}-near", svg(*NEAR[:2], rail(NEAR, colours) + plain(NEAR, colours)))
    write("Tables/star", svg(664, 664, stars(332, 332, 330)))
    write("Sprites/Backgrounds/Background", floor(1080, 2340, "#133A3B", "#0B2023", "#091719"))
    write("Sprites/Backgrounds/BackgroundLandscape", floor(2340, 1080, "#133A3B", "#0B2023", "#091719"))
    write("Sprites/Backgrounds/GameBackground", floor(1080, 2340, "#2A3B36", "#122426", "#091719"))
    write("Sprites/Backgrounds/CompBackground", floor(1080, 2340, "#43263A", "#1D1826", "#0D1119"))
    write("Sprites/Backgrounds/GameCard", card())
