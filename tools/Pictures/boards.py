"""Wooden boards of eight by eight."""
from shapes import star

BRASS, BRASS_LIGHT = "#DDAA52", "#F3D593"

# Strokes in a box 100 high, as on the playing cards.
GLYPHS = {
    "A": (64, "M7,91L32,9L57,91M16,65H48"),
    "B": (58, "M10,9V91H30C43,91,51,83,51,69C51,56,43,48,30,48H10M10,9H28C40,9,47,17,47,28C47,40,40,48,28,48"),
    "C": (60, "M52,26C48,15,41,9,31,9C17,9,9,24,9,50C9,76,17,91,31,91C41,91,48,85,52,74"),
    "D": (62, "M10,9V91H26C43,91,53,76,53,50C53,24,43,9,26,9Z"),
    "E": (54, "M47,9H10V91H47M10,48H41"),
    "F": (52, "M46,9H10V91M10,49H40"),
    "G": (62, "M53,26C49,15,42,9,32,9C17,9,9,24,9,50C9,76,17,91,32,91C46,91,54,81,54,66V54H35"),
    "H": (62, "M10,9V91M52,9V91M10,49H52"),
    "1": (34, "M6,25L22,11V91"),
    "2": (60, "M9,31C9,17,18,9,30,9C43,9,51,18,51,30C51,43,43,51,10,91H53"),
    "3": (60, "M11,9H49L28,41C43,41,52,51,52,65C52,81,43,91,29,91C18,91,11,86,8,76"),
    "4": (62, "M43,91V9L9,67H56"),
    "5": (60, "M49,9H17L13,47C18,42,23,40,30,40C43,40,52,50,52,65C52,81,43,91,29,91C19,91,12,86,8,77"),
    "6": (60, "M41,9C20,22,9,42,9,64C9,81,18,91,30,91C43,91,51,81,51,66C51,52,43,43,31,43C19,43,10,52,9,64"),
    "7": (58, "M8,9H50L23,91"),
    "8": (60, "M30,9C42,9,49,17,49,28C49,39,42,47,30,47C18,47,11,39,11,28C11,17,18,9,30,9ZM30,47C43,47,52,56,52,69"
              "C52,82,43,91,30,91C17,91,8,82,8,69C8,56,17,47,30,47Z"),
}

FRAME, CELL = 40, 120
SIZE = 2 * FRAME + 8 * CELL


def fine(v):
    return f"{v:.2f}".rstrip("0").rstrip(".")


class Dice:
    """The same small unevenness at every run."""

    def __init__(self, seed):
        self.x = seed

    def __call__(self, a, b):
        self.x = (self.x * 1103515245 + 12345) % 2 ** 31
        return a + (b - a) * (self.x / 2 ** 31)


def mix(a, b, t):
    p = [int(c[i:i + 2], 16) for c in (a, b) for i in (1, 3, 5)]
    return "#" + "".join(f"{round(p[i] + (p[i + 3] - p[i]) * t):02X}" for i in range(3))


def rail(inner="#052423"):
    """Walnut with a brass thread, like the rail of the table."""
    f = FRAME
    return (
        f'<defs><linearGradient id="rl" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#7A4C30"/>'
        f'<stop offset=".5" stop-color="#55331F"/><stop offset="1" stop-color="#3A2218"/></linearGradient></defs>'
        f'<rect width="{SIZE}" height="{SIZE}" rx="28" fill="url(#rl)"/>'
        f'<rect x="1.5" y="1.5" width="{SIZE - 3}" height="{SIZE - 3}" rx="26.5" fill="none" stroke="#A9744C" stroke-width="3" opacity=".6"/>'
        f'<rect x="{f - 7}" y="{f - 7}" width="{SIZE - 2 * f + 14}" height="{SIZE - 2 * f + 14}" rx="5" fill="{BRASS}"/>'
        f'<rect x="{f - 3}" y="{f - 3}" width="{SIZE - 2 * f + 6}" height="{SIZE - 2 * f + 6}" rx="2" fill="{inner}"/>')


def lamp():
    """Brighter in the middle, as under the lamp."""
    f, w = FRAME, 8 * CELL
    return (f'<defs><radialGradient id="lp" gradientUnits="userSpaceOnUse" cx="{SIZE // 2}" cy="{SIZE // 2 - 60}" r="760">'
            f'<stop offset="0" stop-color="#FFF3D6" stop-opacity=".12"/><stop offset=".45" stop-color="#FFF3D6" stop-opacity="0"/>'
            f'<stop offset=".46" stop-color="#1C0D05" stop-opacity="0"/><stop offset="1" stop-color="#1C0D05" stop-opacity=".24"/></radialGradient>'
            f'<linearGradient id="ls" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#000" stop-opacity=".4"/><stop offset="1" stop-color="#000" stop-opacity="0"/></linearGradient></defs>'
            f'<rect x="{f}" y="{f}" width="{w}" height="{w}" fill="url(#lp)"/><rect x="{f}" y="{f}" width="{w}" height="16" fill="url(#ls)"/>')


def chess_board(black=False):
    out, dice = [rail("#2A170E")], Dice(7)
    light, dark = ("#DEC696", "#D2B783"), ("#90623E", "#7E5233")
    grain = {True: [], False: []}
    for r in range(8):
        for c in range(8):
            x, y = FRAME + c * CELL, FRAME + r * CELL
            pale = (r + c) % 2 == 0
            a, b = light if pale else dark
            out.append(f'<rect x="{x}" y="{y}" width="{CELL}" height="{CELL}" fill="{mix(a, b, dice(0, 1))}"/>')
            bend = dice(-9, 9)
            for k in range(4):
                gy = y + 12 + k * 28 + dice(0, 16)
                grain[pale].append(f"M{x},{fine(round(gy, 1))}q{CELL // 2},{fine(round(bend, 1))},{CELL},{fine(round(dice(-3, 3), 1))}")
    for pale, colour, o in ((True, "#A67C48", .22), (False, "#4A2A16", .26)):
        out.append(f'<path d="{"".join(grain[pale])}" fill="none" stroke="{colour}" stroke-width="2" opacity="{o}"/>')
    out.append(lamp())
    text = []
    for i in range(8):
        letter, digit = "ABCDEFGH"[7 - i if black else i], str(i + 1 if black else 8 - i)
        at = FRAME + i * CELL + CELL / 2
        for ch, x, y in ((letter, at, SIZE - 17), (letter, at, 17), (digit, 17, at), (digit, SIZE - 17, at)):
            w, d = GLYPHS[ch]
            text.append(f'<path transform="translate({fine(x - w * .1)} {fine(y - 10)}) scale(.2)" d="{d}"/>')
    out.append(f'<g fill="none" stroke="{BRASS_LIGHT}" stroke-width="14" stroke-linecap="round" stroke-linejoin="round">{"".join(text)}</g>')
    for x in (17, SIZE - 17):
        for y in (17, SIZE - 17):
            out.append(f'<path d="{star(x, y, 8.5)}" fill="{BRASS}"/>')
    return "".join(out)


def dama_board():
    """Dark stone, every cell alike, threads of brass between them."""
    out, dice = [rail("#0A1A20")], Dice(3)
    for r in range(8):
        for c in range(8):
            x, y = FRAME + c * CELL, FRAME + r * CELL
            out.append(f'<rect x="{x}" y="{y}" width="{CELL}" height="{CELL}" fill="{mix("#2C4A55", "#24404B", dice(0, 1))}"/>')
    a, b = FRAME, SIZE - FRAME
    lines = "".join(f"M{a + i * CELL},{a}V{b}M{a},{a + i * CELL}H{b}" for i in range(1, 8))
    out.append(f'<path d="{lines}" stroke="#0C1B21" stroke-width="7" opacity=".55"/><path d="{lines}" stroke="#B98B3E" stroke-width="3"/>')
    knots = "".join(star(a + i * CELL, a + j * CELL, 9) for i in range(1, 8) for j in range(1, 8))
    out.append(f'<path d="{knots}" fill="{BRASS}" stroke="#12262D" stroke-width="2"/>{lamp()}')
    for x in (17, SIZE - 17):
        for y in (17, SIZE - 17):
            out.append(f'<path d="{star(x, y, 8.5)}" fill="{BRASS}"/>')
    return "".join(out)
