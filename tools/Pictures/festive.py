"""The floor of the festive month: lanterns and a crescent hang over every screen."""
from shapes import n, svg, write
from tables import floor

BRASS, LIGHT = "#DDAA52", "#F3D593"


def lantern(x, y, size):
    """Hangs from its top; the light is in its window."""
    s = size / 100

    def p(dx, dy):
        return f"{n(x + dx * s)},{n(y + dy * s)}"
    body = f"M{p(-26, 46)}L{p(-16, 22)}L{p(0, 8)}L{p(16, 22)}L{p(26, 46)}L{p(18, 96)}H{n(x - 18 * s)}Z"
    glow = f'<circle cx="{n(x)}" cy="{n(y + 62 * s)}" r="{n(74 * s)}" fill="url(#g)"/>'
    return (f'<path d="M{n(x)},0V{n(y + 8 * s)}" stroke="{BRASS}" stroke-width="2" opacity=".35"/>{glow}'
            f'<path d="{body}" fill="#8A5F10" opacity=".55"/>'
            f'<path d="M{p(-17, 50)}L{p(0, 34)}L{p(17, 50)}L{p(12, 88)}H{n(x - 12 * s)}Z" fill="{LIGHT}" opacity=".8"/>'
            f'<path d="{body}M{p(-26, 46)}H{n(x + 26 * s)}M{p(0, 34)}V{n(y + 88 * s)}M{p(-18, 96)}L{p(-10, 108)}H{n(x + 10 * s)}L{p(18, 96)}" '
            f'fill="none" stroke="{BRASS}" stroke-width="{n(3 * s + 1)}" stroke-linejoin="round" opacity=".75"/>')


def lanterns(width, height):
    """Between the header's title and its buttons, so that no screen cuts them off."""
    glow = (f'<radialGradient id="g"><stop offset="0" stop-color="{LIGHT}" stop-opacity=".34"/>'
            f'<stop offset="1" stop-color="{LIGHT}" stop-opacity="0"/></radialGradient>')
    hung = "".join(lantern(x, y, size) for x, y, size in ((212, 66, 92), (306, 20, 68), (width - 212, 66, 92), (width - 306, 20, 68)))
    crescent = f'<path transform="translate({width / 2:g} {height - 132})" d="M34-70A78 78 0 1 0 34 70A62 62 0 1 1 34-70Z" fill="{BRASS}" opacity=".18"/>'
    return svg(width, height, glow + crescent + hung)


def draw():
    write("Sprites/Backgrounds/FestiveBackground", floor(1080, 2340, "#2A2A55", "#14213A", "#091719", .2))
    write("Sprites/Backgrounds/FestiveLanterns", lanterns(1080, 2340))
