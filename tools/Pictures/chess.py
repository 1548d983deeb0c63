"""The chessmen, and what is marked on their board. Light comes from above, a little from the left."""
from boards import BRASS, SIZE, chess_board, fine
from shapes import star, svg, write

TRAY, CHOICE = (372, 96), (120, 148)

# body gradient (left to right), line, inner line, eye
SIDES = {
    "white": dict(body=("#E6D3AE", "#FFFCF3", "#F6EBD2", "#BC9A68"), line="#3A2416", cut="#8B6A42", mane="#B78A52", eye="#3A2416"),
    "black": dict(body=("#22323A", "#5A707A", "#26363E", "#0B1317"), line="#060B0E", cut="#9FB0B2", mane="#0D161B", eye="#E9D9BE"),
}


def turned(*steps, cx=100):
    """A shape as from a lathe: the right half from top to bottom, mirrored."""
    right, left, pen = [], [], None
    for s in steps:
        p = [(s[i], s[i + 1]) for i in range(0, len(s), 2)]
        if pen is None:
            right.append(f"M{fine(cx + p[0][0])},{fine(p[0][1])}")
        elif len(p) == 1:
            right.append(f"L{fine(cx + p[0][0])},{fine(p[0][1])}")
            left.append(f"L{fine(cx - pen[0])},{fine(pen[1])}")
        else:
            right.append("C" + " ".join(f"{fine(cx + x)},{fine(y)}" for x, y in p))
            back = [p[1], p[0], pen]
            left.append("C" + " ".join(f"{fine(cx - x)},{fine(y)}" for x, y in back))
        pen = p[-1]
    return "".join(right) + f"L{fine(cx - pen[0])},{fine(pen[1])}" + "".join(reversed(left)) + "Z"


class Man:
    """One chessman in a box of 200 x 200, standing on y = 184."""

    def __init__(self, side, name, weight=1):
        self.c, self.id, self.out, self.weight = SIDES[side], f"{side[0]}{name[:2]}", [], weight

    def defs(self):
        b = self.c["body"]
        return (
            f'<linearGradient id="{self.id}b" gradientUnits="userSpaceOnUse" x1="48" y1="0" x2="152" y2="0">'
            f'<stop offset="0" stop-color="{b[0]}"/><stop offset=".3" stop-color="{b[1]}"/>'
            f'<stop offset=".6" stop-color="{b[2]}"/><stop offset="1" stop-color="{b[3]}"/></linearGradient>'
            f'<linearGradient id="{self.id}g" gradientUnits="userSpaceOnUse" x1="52" y1="0" x2="148" y2="0">'
            f'<stop offset="0" stop-color="#B98230"/><stop offset=".3" stop-color="#FBE3AC"/>'
            f'<stop offset=".6" stop-color="#DDAA52"/><stop offset="1" stop-color="#8A5F10"/></linearGradient>'
            f'<radialGradient id="{self.id}s" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="66" gradientTransform="translate(100 184) scale(1 .17)">'
            f'<stop offset="0" stop-color="#000" stop-opacity=".55"/><stop offset=".7" stop-color="#000" stop-opacity=".38"/>'
            f'<stop offset="1" stop-color="#000" stop-opacity="0"/></radialGradient>')

    def body(self, d, w=4):
        self.out.append(f'<path d="{d}" fill="url(#{self.id}b)" stroke="{self.c["line"]}" stroke-width="{fine(w * self.weight)}" stroke-linejoin="round"/>')

    def brass(self, d, w=3.6):
        self.out.append(f'<path d="{d}" fill="url(#{self.id}g)" stroke="{self.c["line"]}" stroke-width="{fine(w * self.weight)}" stroke-linejoin="round"/>')

    def line(self, d, w=4, colour=None, o=1):
        op = f' opacity="{o}"' if o != 1 else ""
        self.out.append(f'<path d="{d}" fill="none" stroke="{colour or self.c["cut"]}" stroke-width="{fine(w * self.weight)}" stroke-linecap="round" stroke-linejoin="round"{op}/>')

    def fill(self, d, colour, o=1):
        op = f' opacity="{o}"' if o != 1 else ""
        self.out.append(f'<path d="{d}" fill="{colour}"{op}/>')

    def foot(self, w):
        """Plinth and moulding that all men share."""
        self.body(turned((w - 9, 150), (w - 3, 150, w - 3, 164, w - 7, 165), (w - 7, 167)))
        self.body(turned((w - 5, 164), (w + 2, 164, w + 3, 169, w + 3, 174), (w + 3, 181, w, 184, w - 6, 184)))
        self.line(f"M{fine(100 - w + 5)},174.5H{fine(100 + w - 5)}", 2.5, o=.55)

    def inner(self, k):
        foot = f'<ellipse cx="100" cy="184" rx="66" ry="11" fill="url(#{self.id}s)"/>'
        man = "".join(self.out)
        if k != 1:
            man = f'<g transform="translate({fine(100 - 100 * k)} {fine(184 - 184 * k)}) scale({k})">{man}</g>'
        return f"<defs>{self.defs()}</defs>{foot}{man}"


def pawn(m):
    m.body(turned((13, 92), (14, 120, 24, 140, 33, 152)))
    m.foot(42)
    m.brass(turned((17, 88), (25, 88, 27, 92, 27, 95), (27, 99, 23, 101, 17, 101)))
    m.body(turned((0, 42), (14, 42, 25, 53, 25, 67), (25, 79, 19, 86, 12, 90)))


def rook(m):
    m.body(turned((25, 84), (26, 118, 30, 138, 38, 152)))
    m.foot(47)
    # pointed gate
    m.fill("M100,102C107,108,110,114,110,121V140H90V121C90,114,93,108,100,102Z", m.c["line"])
    m.brass(turned((27, 76), (35, 76, 36, 80, 36, 82), (36, 87, 33, 88, 27, 88)))
    m.body("M60,38H77V50H91.5V38H108.5V50H123V38H140V62C140,70,136,75,128,77H72C64,75,60,70,60,62Z")
    m.line("M66,62H134", 2.5, o=.55)


def bishop(m):
    m.body(turned((13, 98), (14, 124, 26, 140, 36, 152)))
    m.foot(45)
    m.brass(turned((18, 93), (28, 93, 30, 97, 30, 100), (30, 105, 26, 107, 18, 107)))
    # dome with its cut
    m.body(turned((0, 30), (6, 42, 28, 54, 28, 74), (28, 84, 23, 91, 15, 95)))
    m.line("M104,73L118,52", 6.5, m.c["line"])
    m.brass("M100,17A8.5,8.5 0 1 1 99.9,17Z", 3.5)


def queen(m):
    m.body(turned((14, 92), (15, 122, 28, 140, 40, 152)))
    m.foot(49)
    m.brass(turned((19, 84), (29, 84, 31, 88, 31, 91), (31, 96, 27, 98, 19, 98)))
    m.body("M82,86C78,72,70,60,58,47L76,56L80,36L93,53L100,30L107,53L120,36L124,56L142,47C130,60,122,72,118,86Z")
    m.line("M80,77Q100,71,120,77", 4.5, BRASS)
    for x, y, r in ((57, 43, 6.5), (79, 31, 6.5), (100, 24, 7.5), (121, 31, 6.5), (143, 43, 6.5)):
        m.brass(f"M{x},{fine(y - r)}A{r},{r} 0 1 1 {fine(x - .1)},{fine(y - r)}Z", 3.5)


def king(m):
    m.body(turned((15, 92), (16, 122, 29, 140, 41, 152)))
    m.foot(50)
    m.brass(turned((20, 84), (30, 84, 32, 88, 32, 91), (32, 96, 28, 98, 20, 98)))
    m.body(turned((0, 43), (12, 34, 45, 33, 45, 53), (45, 67, 31, 74, 24, 86)))
    m.line("M100,45C89,53,86,64,88,72M100,45C111,53,114,64,112,72", 3, o=.7)
    m.line("M77,78Q100,71,123,78", 4.5, BRASS)
    m.brass(star(100, 22, 17.5), 3.4)


def knight(m):
    # neck and head of an Arabian: dished nose, small muzzle, high crest
    m.body("M62,154C59,134,72,121,87,108C79,107,72,110,65,115C58,120,48,123,42,118C35,113,34,104,38,96"
           "C44,84,54,76,58,64C61,53,67,45,76,40L75,18L91,32C124,36,147,64,148,104C149,124,144,142,141,154Z")
    # mane
    m.fill("M91,32C124,36,147,64,148,104C149,124,144,142,141,154H122C129,134,128,120,122,112C124,104,121,92,114,87"
           "C114,76,108,67,99,64C98,54,92,47,82,45Z", m.c["mane"])
    m.line("M82,45C92,47,98,54,99,64C108,67,114,76,114,87C121,92,124,104,122,112C128,120,129,134,124,146", 3.5, m.c["line"])
    m.line("M91,32C124,36,147,64,148,104C149,124,144,142,141,154", 4.5, m.c["line"])
    m.line("M88,74C97,84,96,99,87,108", 3, o=.8)
    m.line("M64,67Q71,74,80,69", 3.8, m.c["eye"])
    m.fill("M43,101C46,97,50,98,51,101C49,104,45,105,43,101Z", m.c["eye"])
    m.line("M43,113Q51,112,57,107", 3, m.c["eye"])
    m.foot(48)
    m.brass("M60,140C84,148,118,148,143,140L142,151C118,158,84,158,61,151Z")


# so that the small men fill their squares as well as the tall ones
GROW = {"pawn": 1.06, "rook": 1.07, "bishop": 1.05, "knight": 1.08}
MEN = {"king": king, "queen": queen, "rook": rook, "bishop": bishop, "knight": knight, "pawn": pawn}


def man(side, name, weight=1):
    m = Man(side, name, weight)
    MEN[name](m)
    return m.inner(GROW.get(name, 1))


def marks():
    def frame(colour, w, extra=""):
        return f'<rect x="{fine(w / 2)}" y="{fine(w / 2)}" width="{fine(200 - w)}" height="{fine(200 - w)}" fill="none" stroke="{colour}" stroke-width="{fine(w)}"{extra}/>'
    glow = ('<defs><radialGradient id="ck"><stop offset="0" stop-color="#E0324B" stop-opacity=".95"/><stop offset=".6" stop-color="#C22740" stop-opacity=".75"/>'
            '<stop offset="1" stop-color="#AE2840" stop-opacity=".35"/></radialGradient></defs><rect width="200" height="200" fill="url(#ck)"/>')
    corner = "M0,0H54L0,54ZM200,0V54L146,0ZM200,200H146L200,146ZM0,200V146L54,200Z"
    return {
        "mark-move": '<circle cx="100" cy="100" r="96" fill="#FFF"/>',
        "mark-capture": f'<path d="{corner}" fill="#B5253E"/><path d="M54,0L0,54M146,0L200,54M200,146L146,200M54,200L0,146" stroke="#F0949F" stroke-width="4" opacity=".7"/>',
        "mark-selected": '<rect width="200" height="200" fill="#FFF" opacity=".4"/>' + frame("#FFF", 13),
        "mark-drop": frame("#F3D593", 12) + '<rect x="12" y="12" width="176" height="176" fill="#F3D593" opacity=".3"/>',
        "mark-finger": '<defs><radialGradient id="fg"><stop offset=".7" stop-color="#FFF" stop-opacity=".34"/><stop offset="1" stop-color="#FFF" stop-opacity="0"/></radialGradient></defs><circle cx="100" cy="100" r="100" fill="url(#fg)"/>',
        "mark-last-fill": '<rect width="200" height="200" fill="#F0B93A" opacity=".58"/>',
        "mark-last-frame": frame("#F8D77E", 7),
        "mark-check-fill": glow,
        "mark-check-frame": frame("#B5253E", 10),
    }


def tray():
    """A groove in the wood for what has been captured."""
    w, h = TRAY
    return ('<linearGradient id="tr" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#5E3C25"/><stop offset=".24" stop-color="#8C5F3E"/>'
            f'<stop offset="1" stop-color="#A2724C"/></linearGradient><rect x="1.5" y="1.5" width="{w - 3}" height="{h - 3}" rx="26.5" fill="url(#tr)" stroke="#2A170E" stroke-width="3"/>')


def choice():
    """A key of light wood, on which men of both colours stand out."""
    w, h = CHOICE
    return ('<linearGradient id="tl" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#EBD7AC"/><stop offset="1" stop-color="#CDB07B"/></linearGradient>'
            f'<rect width="{w}" height="{h}" rx="28" fill="#8F6E40"/><rect width="{w}" height="{h - 6}" rx="28" fill="url(#tl)"/>'
            f'<rect x="1.5" y="1.5" width="{w - 3}" height="{h - 9}" rx="26.5" fill="none" stroke="#FFF6DC" stroke-width="3" opacity=".5"/>')


def home():
    out = []
    for side, name, x, k in (("black", "rook", 118, 1.62), ("black", "queen", 600, 1.86), ("white", "pawn", 714, 1.42), ("white", "knight", 244, 1.86), ("white", "king", 404, 2.2)):
        out.append(f'<g transform="translate({fine(x - 100 * k)} {fine(414 - 184 * k)}) scale({k})">{man(side, name, .62)}</g>')
    return "".join(out)


def draw():
    for side in SIDES:
        for name in MEN:
            write(f"Sprites/Chess/{side}_{name}", svg(200, 200, man(side, name)))
        write(f"Sprites/Chess/board-{side}", svg(SIZE, SIZE, chess_board(black=side == "black")))
    for name, content in marks().items():
        write(f"Sprites/Chess/{name}", svg(200, 200, content))
    write("Sprites/Chess/tray", svg(*TRAY, tray()))
    write("Sprites/Chess/choice", svg(*CHOICE, choice()))
    write("GameIcons/Chess", svg(796, 432, home()))
