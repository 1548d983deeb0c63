"""Coloured marks that are more than an icon: stars, crown, medals, the picture of the home screen, the splash mark."""
import cards
from shapes import BRASS_LIGHT, INK, PAPER, PAPER_EDGE, PIPS, pip, star, svg, write

BRASS, LIGHT, DEEP, DUSK, REEF = "#DDAA52", "#F3D593", "#8A5F10", "#10282B", "#1B3B3E"
TILE = 142
CROWN = "M14,84L8,34L32,52L50,20L68,52L92,34L86,84Q50,74,14,84Z"


def shape(d, fill="none", stroke="none", width=0, more=""):
    edge = f' stroke="{stroke}" stroke-width="{width}" stroke-linejoin="round"' if width else ""
    return f'<path d="{d}" fill="{fill}"{edge}{more}/>'


def crown():
    tips = "".join(f'<circle cx="{x}" cy="{y}" r="6" fill="{LIGHT}" stroke="{DEEP}" stroke-width="2"/>' for x, y in [(8, 31), (50, 16), (92, 31)])
    return (shape(CROWN, BRASS, DEEP, 3) + shape("M15,74Q50,64,85,74", "none", LIGHT, 5) + shape(star(50, 54, 10), PAPER, DEEP, 2) + tips)


def medal(light, colour, dark):
    ribbons = shape("M30,64L18,104L34,98L43,110L52,72Z", "#AE2840") + shape("M70,64L82,104L66,98L57,110L48,72Z", "#741022")
    return ribbons + shape(star(50, 46, 44), colour, dark, 3) + f'<circle cx="50" cy="46" r="24" fill="{light}" stroke="{dark}" stroke-width="2.5"/>'


def soft_shadow(x, y, width, height, radius):
    """Rings of faint black: a blur that any reader draws, and that costs nothing."""
    return "".join(f'<rect x="{x - s}" y="{y - s + 14}" width="{width + 2 * s}" height="{height + 2 * s}" rx="{radius + s}" opacity=".07"/>'
                   for s in (0, 6, 12, 18, 24))


def fan():
    """Four cards held in a hand."""
    held = [("clubs", "j", 324.98, 635.85, -21), ("diamonds", "q", 466.88, 600.47, -7), ("spades", "a", 613.12, 600.47, 7), ("hearts", "k", 755.02, 635.85, 21)]
    content = ""
    for suit, rank, x, y, turn in held:
        face = cards.face_of(suit, rank, cards.COLOURS)
        face = face[face.index(">") + 1:face.rindex("</svg>")]
        for name in "pt":
            face = face.replace(f'id="{name}"', f'id="{name}-{suit}"').replace(f"url(#{name})", f"url(#{name}-{suit})")
        content += f'<g transform="translate({x} {y}) rotate({turn}) scale(.444) translate(-250 -350)">{soft_shadow(-7, 0, 514, 700, 38)}{face}</g>'
    return svg(796, 432, content, (142, 414, 796, 432))


def stars_beside(width, height, step=180):
    """For the floor beside a screen: they come up from nothing at its edge, on the left, and go again."""
    stops = "".join(f'<stop offset="{at}" stop-color="#FFFFFF" stop-opacity="{o}"/>' for at, o in ((0, 0), (.4, 1), (.7, .7), (1, 0)))
    shapes = "".join(star(x, y, step * .5412) for x in range(step // 2, width, step) for y in range(step // 2, height + step, step))
    return svg(width, height, f'<linearGradient id="f" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="{width}" y2="0">{stops}</linearGradient>'
               f'<path d="{shapes}" fill="none" stroke="url(#f)" stroke-width="2.9" stroke-linejoin="round"/>')


def fading_stars(width, height):
    """A field of stars that ends softly towards the bottom."""
    field = "".join(star(x, y, TILE / 2) for y in range(18, height + TILE, TILE) for x in range(width // 2 - 4 * TILE, width + TILE, TILE))
    fade = (f'<linearGradient id="f" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="{height}">'
            '<stop offset=".4" stop-color="#FFFFFF"/><stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></linearGradient>')
    return svg(width, height, fade + shape(field, "none", "url(#f)", 2.5))


def splash():
    """A star that holds a card."""
    card = (f'<rect x="172" y="138" width="168" height="236" rx="20" fill="{PAPER}" stroke="{PAPER_EDGE}" stroke-width="3"/>'
            + shape(star(256, 256, 66), "#E3E4E0", "#C8963E", 3) + pip("spades", 256, 256, 80, "#1B2A3C"))
    behind = f'<rect x="172" y="138" width="168" height="236" rx="20" fill="#0C3A3C" stroke="{BRASS_LIGHT}" stroke-width="4" transform="rotate(-14 256 400)"/>'
    return (shape(star(256, 256, 248), DUSK, BRASS, 8) + shape(star(256, 256, 222), "#10524B", LIGHT, 2.5)
            + f'<g transform="translate(256 256) scale(1.2) translate(-252 -256)">{behind}<g transform="rotate(6 256 400)">{card}</g></g>')


def free_seat():
    """A broken ring around a plus."""
    return (f'<circle cx="92" cy="92" r="88" fill="none" stroke="{LIGHT}" stroke-width="5" stroke-dasharray="22 17.5" stroke-linecap="round"/>'
            + shape("M92,64V120M64,92H120", "none", LIGHT, 7, ' stroke-linecap="round"'))


def card_place():
    """Where a card is awaited on the cloth."""
    return (f'<rect x="2" y="2" width="190" height="266" rx="15" fill="#052423" fill-opacity=".45" stroke="{LIGHT}" stroke-opacity=".85" '
            'stroke-width="4" stroke-dasharray="18 14"/>')


def switch_track(top, bottom, rim):
    face = f'<linearGradient id="f" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{bottom}"/></linearGradient>'
    return svg(148, 74, f'{face}<rect x="1" y="1" width="146" height="72" rx="36" fill="url(#f)" stroke="{rim}" stroke-width="2"/>')


def draw():
    for suit in PIPS:
        write("Suits/" + suit, svg(100, 100, pip(suit, 50, 50, 100, "#FFFFFF")))
    write("Marks/star", svg(100, 100, shape(star(50, 50, 48), "#FFFFFF")))
    write("Marks/free-seat", svg(184, 184, free_seat()))
    write("Marks/card-place", svg(194, 270, card_place()))
    write("Marks/star-frame", svg(256, 256, shape(star(128, 128, 124), "none", BRASS, 5) + shape(star(128, 128, 112), "none", LIGHT, 2, ' opacity=".6"')))
    write("Marks/popup-star", svg(190, 190, shape(star(95, 95, 92), DUSK, BRASS, 5)))
    write("Marks/switch-on", switch_track("#4EA55B", "#10722A", "#57915A"))
    write("Marks/switch-off", switch_track("#232323", "#1C1C1C", "#3B5C5D"))
    write("Marks/switch-handle-on", svg(62, 62, '<circle cx="31" cy="31" r="31" fill="#F7EEDD"/>'))
    write("Marks/switch-handle-off", svg(62, 62, '<circle cx="31" cy="31" r="31" fill="#BFC4B6"/>'))
    write("Marks/tip", svg(44, 20, shape("M0,0L22,20L44,0Z", "#FFFFFF")))
    write("Marks/laid-off", svg(96, 96, '<circle cx="48" cy="48" r="42" fill="#AE2840" fill-opacity=".22" stroke="#FF9F8F" stroke-width="7"/>'))
    write("Marks/crown", svg(100, 100, crown()))
    write("Marks/badge-gold", svg(100, 112, medal(LIGHT, BRASS, DEEP)))
    write("Marks/badge-silver", svg(100, 112, medal("#EDEFEA", "#B9C2BF", "#5F6E6D")))
    write("Marks/badge-bronze", svg(100, 112, medal("#E9BE96", "#BF7A45", "#6E3C1B")))
    write("Marks/badge-level", svg(100, 100, shape(star(50, 50, 47), BRASS, DEEP, 3) + f'<circle cx="50" cy="50" r="29" fill="{INK}"/>'))
    write("Marks/game-plate", svg(528, 528, shape(star(264, 264, 262), "#FFFFFF")))
    write("Marks/game-plate-rim", svg(528, 528, shape(star(264, 264, 262), "none", BRASS, 4)))
    write("GameIcons/Vavader", fan())
    write("Marks/splash", svg(512, 512, splash()))
    write("Patterns/stars-fading", fading_stars(1000, 560))
    write("Patterns/stars-beside", stars_beside(1260, 1620))
