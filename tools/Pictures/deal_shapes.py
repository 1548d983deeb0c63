"""Shapes and colours of the cards that trade property."""
import colorsys
import math

import colours
from shapes import BRASS, INK, IVORY, PAPER, at, box as R, disc as O, line as S, mix, n, path as P, star, svg

EDGE, LIGHT, DARK = "#D9CCAE", "#F3D593", "#8A6220"


def shadow(c):
    """What a colour turns to in the dark: its own hue, yellow leaning to brown; greys turn to night."""
    h, l, s = colorsys.rgb_to_hls(*(int(c[i:i + 2], 16) / 255 for i in (1, 3, 5)))
    if s < .15:
        return "#1B1A2E"
    if .09 < h < .19:
        h, s = .065, .75
    return "#" + "".join(f"{round(v * 255):02X}" for v in colorsys.hls_to_rgb(h, .13, min(.8, s)))


def luminance(c):
    v = [int(c[i:i + 2], 16) / 255 for i in (1, 3, 5)]
    v = [x / 12.92 if x <= .03928 else ((x + .055) / 1.055) ** 2.4 for x in v]
    return .2126 * v[0] + .7152 * v[1] + .0722 * v[2]


def on(c):
    """Ivory or ink, whichever reads better on the colour."""
    y = luminance(c)
    return IVORY if (luminance(IVORY) + .05) / (y + .05) > (y + .05) / (luminance(INK) + .05) * .8 else INK


def arch(x, y, w, h, rise=.62):
    """A pointed arch that fills the box."""
    a, m = w * rise, x + w / 2
    return (f"M{n(x)},{n(y + h)}V{n(y + a)}C{n(x)},{n(y + a * .48)},{n(x + w * .3)},{n(y + a * .2)},{n(m)},{n(y)}"
            f"C{n(x + w * .7)},{n(y + a * .2)},{n(x + w)},{n(y + a * .48)},{n(x + w)},{n(y + a)}V{n(y + h)}Z")


def number(value, cx, top, height, colour, weight=17):
    return colours.number(str(value), cx, top, height, colour, weight)


def shade(name, top, bottom):
    return f'<linearGradient id="{name}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{bottom}"/></linearGradient>'


def words(text, x, y, size, width):
    """For tools/Words, which leaves outlines in their place."""
    return f'<text x="{n(x)}" y="{n(y)}" font-size="{size}" textLength="{width}" fill="{INK}">{text}</text>'
