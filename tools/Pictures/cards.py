"""The cards: faces, the same in plain red and black (classic), small ones for melds (mini), and backs.

Drawn 500 x 700 with a little more paper at the sides, which makes the 294 x 400 that a card measures on the table.
"""
import math

from shapes import (BRASS, BRASS_DARK, BRASS_LIGHT, INK, IVORY, PAPER, PAPER_EDGE, SKIN, SKIN_SHADE, n, pip, star, svg,
                    write)

W, H, R = 500, 700, 38
SIDE = (H * 294 / 400 - W) / 2
INDEX = 66

SUITS = ["hearts", "spades", "diamonds", "clubs"]          # order of the card values
RANKS = ["2", "3", "4", "5", "6", "7", "8", "9", "10", "j", "q", "k", "a"]
# colour, darker shade, pale tint for panels
COLOURS = {
    "hearts": ("#B01E32", "#741022", "#F6E0D6"),
    "diamonds": ("#BC4410", "#7E2A08", "#F8E4CE"),
    "spades": ("#1B2A3C", "#0D1722", "#E3E4E0"),
    "clubs": ("#14543F", "#0A3428", "#DEE8DA"),
}
CLASSIC = {
    "hearts": ("#C4161C", "#8B0E13", "#F8E6E0"),
    "diamonds": ("#C4161C", "#8B0E13", "#F8E6E0"),
    "spades": ("#161616", "#000000", "#EAE8E2"),
    "clubs": ("#161616", "#000000", "#EAE8E2"),
}


# Ranks: strokes in a box 100 high; width per glyph.
GLYPHS = {
    "2": (60, "M9,31C9,17,18,9,30,9C43,9,51,18,51,30C51,43,43,51,10,91H53"),
    "3": (60, "M11,9H49L28,41C43,41,52,51,52,65C52,81,43,91,29,91C18,91,11,86,8,76"),
    "4": (62, "M43,91V9L9,67H56"),
    "5": (60, "M49,9H17L13,47C18,42,23,40,30,40C43,40,52,50,52,65C52,81,43,91,29,91C19,91,12,86,8,77"),
    "6": (60, "M41,9C20,22,9,42,9,64C9,81,18,91,30,91C43,91,51,81,51,66C51,52,43,43,31,43C19,43,10,52,9,64"),
    "7": (58, "M8,9H50L23,91"),
    "8": (60, "M30,9C42,9,49,17,49,28C49,39,42,47,30,47C18,47,11,39,11,28C11,17,18,9,30,9ZM30,47C43,47,52,56,52,69C52,82,43,91,30,91C17,91,8,82,8,69C8,56,17,47,30,47Z"),
    "9": (60, "M19,91C40,78,51,58,51,36C51,19,42,9,30,9C17,9,9,19,9,34C9,48,17,57,29,57C41,57,50,48,51,36"),
    "10": (72, "M1,22L12,11V91M50,9C60,9,65,22,65,50C65,78,60,91,50,91C40,91,35,78,35,50C35,22,40,9,50,9Z"),
    "j": (54, "M22,9H45V66C45,82,37,91,25,91C14,91,8,84,8,73"),
    "q": (66, "M32,9C47,9,55,23,55,50C55,77,47,91,32,91C17,91,9,77,9,50C9,23,17,9,32,9ZM36,66L58,95"),
    "k": (62, "M11,9V91M52,9L12,58M26,43L54,91"),
    "a": (64, "M7,91L32,9L57,91M16,65H48"),
}


def rank(name, cx, top, height, colour, weight=17):
    width, d = GLYPHS[name]
    weight = weight - 2 if name == "10" else weight
    k = height / 100
    return (f'<path transform="translate({n(cx - width * k / 2)} {n(top)}) scale({k:.3f})" fill="none" stroke="{colour}" '
            f'stroke-width="{weight}" stroke-linejoin="round" stroke-linecap="butt" d="{d}"/>')


def twice(content):
    """The content, and again turned by half a turn about the middle of the card."""
    return f'<g>{content}</g><g transform="rotate(180 250 350)">{content}</g>'


def card(content):
    """A sheet of paper with the content on it. The rectangle takes the stroke half inside."""
    left, width = n(1.5 - SIDE), n(W + 2 * SIDE - 3)
    paper = (f'<rect x="{left}" y="1.5" width="{width}" height="{H - 3}" rx="{R}" fill="{PAPER}" '
             f'stroke="{PAPER_EDGE}" stroke-width="3"/>')
    return svg(294, 400, paper + content, (-SIDE, 0, W + 2 * SIDE, H))


def corners(suit, r, colour):
    return twice(rank(r, INDEX, 34, 124, colour) + pip(suit, INDEX, 210, 76, colour))


# ---------------------------------------------------------------- number cards
LEFT, MID, RIGHT = 176, 250, 324
PLACES = {
    "2": [(MID, 150)], "3": [(MID, 150)], "4": [(LEFT, 150), (RIGHT, 150)], "5": [(LEFT, 150), (RIGHT, 150)],
    "6": [(LEFT, 150), (RIGHT, 150)], "7": [(LEFT, 150), (RIGHT, 150)], "8": [(LEFT, 150), (RIGHT, 150)],
    "9": [(LEFT, 130), (RIGHT, 130), (LEFT, 277), (RIGHT, 277)],
    "10": [(LEFT, 130), (RIGHT, 130), (LEFT, 277), (RIGHT, 277)],
}


def number(suit, r, colour):
    size = 92 if r in "2345678" else 84
    out = []
    for x, y in PLACES[r]:
        out += [pip(suit, x, y, size, colour), pip(suit, x, H - y, size, colour, True)]
    if r in "3579":
        out.append(pip(suit, MID, 350, size, colour))
    if r in "678":
        out += [pip(suit, LEFT, 350, size, colour), pip(suit, RIGHT, 350, size, colour)]
    if r == "7":
        out[-3] = ""
        out.append(pip(suit, MID, 250, size, colour))
    if r == "8":
        out += [pip(suit, MID, 250, size, colour), pip(suit, MID, 450, size, colour, True)]
    if r == "10":
        out += [pip(suit, MID, 204, size, colour), pip(suit, MID, 496, size, colour, True)]
    return "".join(out)


def ace(suit, colours):
    c, dark, tint = colours
    return (f'<path d="{star(250, 350, 178)}" fill="{tint}"/>'
            f'<path d="{star(250, 350, 178)}" fill="none" stroke="{BRASS}" stroke-width="5" stroke-linejoin="round"/>'
            f'<path d="{star(250, 350, 158)}" fill="none" stroke="{BRASS}" stroke-width="2" stroke-linejoin="round"/>'
            + pip(suit, 250, 350, 206, c))


# ---------------------------------------------------------------- court cards
def face(cx, cy):
    """A calm face: brows and nose in one line, closed lids, a small mouth."""
    return (f'<path d="M{cx-38},{cy-34}H{cx+38}V{cy+8}C{cx+38},{cy+36},{cx+20},{cy+54},{cx},{cy+54}C{cx-20},{cy+54},{cx-38},{cy+36},{cx-38},{cy+8}Z" fill="{SKIN}"/>'
            f'<path d="M{cx},{cy-34}H{cx+38}V{cy+8}C{cx+38},{cy+36},{cx+20},{cy+54},{cx},{cy+54}Z" fill="{SKIN_SHADE}" opacity=".35"/>'
            f'<path d="M{cx-29},{cy-9}Q{cx-18},{cy-18},{cx-6},{cy-9}V{cy+14}H{cx+5}M{cx+29},{cy-9}Q{cx+18},{cy-18},{cx+7},{cy-9}" fill="none" stroke="{INK}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>'
            f'<path d="M{cx-26},{cy+2}Q{cx-18},{cy+8},{cx-11},{cy+2}M{cx+11},{cy+2}Q{cx+18},{cy+8},{cx+26},{cy+2}" fill="none" stroke="{INK}" stroke-width="4" stroke-linecap="round"/>')


def mouth(cx, cy, colour):
    return f'<path d="M{cx-10},{cy}Q{cx-4},{cy-5},{cx},{cy-2}Q{cx+4},{cy-5},{cx+10},{cy}Q{cx},{cy+9},{cx-10},{cy}Z" fill="{colour}"/>'


def queen(suit, colours):
    c, dark, _ = colours
    veil = (f'<path d="M250,92C196,92,176,136,176,188C176,236,158,264,126,280V350H374V280C342,264,324,236,324,188C324,136,304,92,250,92Z" fill="{c}"/>'
            f'<path d="M250,92C304,92,324,136,324,188C324,236,342,264,374,280V350H250Z" fill="{dark}" opacity=".35"/>')
    hair = f'<path d="M250,118C214,118,204,146,204,184C204,214,200,236,192,252H308C300,236,296,214,296,184C296,146,286,118,250,118Z" fill="{INK}"/>'
    neck = f'<path d="M232,222H268V262L250,284L232,262Z" fill="{SKIN_SHADE}"/>'
    dress = (f'<path d="M138,350C142,304,188,266,232,256L250,282L268,256C312,266,358,304,362,350Z" fill="{IVORY}"/>'
             f'<path d="M232,256L250,282L268,256L288,264L250,318L212,264Z" fill="{BRASS}"/>'
             f'<path d="M162,350C168,322,196,298,222,288L250,326L278,288C304,298,332,322,338,350Z" fill="{dark}"/>')
    crown = (f'<path d="M204,146L198,98L222,118L236,82L250,108L264,82L278,118L302,98L296,146Q250,128,204,146Z" fill="{BRASS}" stroke="{BRASS_DARK}" stroke-width="2.5" stroke-linejoin="round"/>'
             f'<path d="M207,138Q250,121,293,138" fill="none" stroke="{BRASS_LIGHT}" stroke-width="4"/>'
             + "".join(f'<circle cx="{x}" cy="{y}" r="5.5" fill="{IVORY}" stroke="{BRASS_DARK}" stroke-width="2"/>' for x, y in [(198, 96), (236, 80), (264, 80), (302, 96)]))
    rings = "".join(f'<path d="{star(x, 218, 9)}" fill="{BRASS}"/>' for x in (203, 297))
    return veil + hair + neck + dress + face(250, 176) + mouth(250, 207, "#A8303A") + crown + rings


def king(suit, colours):
    c, dark, _ = colours
    robe = (f'<path d="M120,350V306C140,278,178,260,222,252H278C322,260,360,278,380,306V350Z" fill="{c}"/>'
            f'<path d="M250,252H278C322,260,360,278,380,306V350H250Z" fill="{dark}" opacity=".35"/>'
            f'<path d="M222,252H278L300,350H200Z" fill="{IVORY}"/>'
            f'<path d="M214,254L184,350H204L228,254ZM286,254L316,350H296L272,254Z" fill="{BRASS}"/>'
            + "".join(f'<path d="{star(x, y, 8)}" fill="{BRASS_LIGHT}"/>' for x, y in [(158, 312), (342, 312), (146, 338), (354, 338)]))
    hair = f'<path d="M202,134H298V208H202Z" fill="{INK}"/>'
    beard = (f'<path d="M208,178C212,196,222,199,236,194Q250,188,264,194C278,199,288,196,292,178V222C292,262,270,290,250,306C230,290,208,262,208,222Z" fill="{INK}"/>'
             f'<path d="M226,226Q232,262,250,284M274,226Q268,262,250,284M250,230V284" fill="none" stroke="{IVORY}" stroke-width="2.5" opacity=".45" stroke-linecap="round"/>'
             + f'<path d="M238,209Q250,202,262,209Q250,219,238,209Z" fill="#A8303A"/>')
    crown = (f'<path d="M196,148V96L220,116L250,70L280,116L304,96V148Q250,132,196,148Z" fill="{BRASS}" stroke="{BRASS_DARK}" stroke-width="2.5" stroke-linejoin="round"/>'
             f'<path d="M198,139Q250,123,302,139" fill="none" stroke="{c}" stroke-width="9"/>'
             f'<path d="{star(250, 108, 13)}" fill="{IVORY}" stroke="{BRASS_DARK}" stroke-width="2"/>'
             + "".join(f'<circle cx="{x}" cy="{y}" r="6" fill="{BRASS_LIGHT}" stroke="{BRASS_DARK}" stroke-width="2"/>' for x, y in [(196, 93), (250, 68), (304, 93)]))
    return robe + hair + face(250, 178) + beard + crown


def jack(suit, colours):
    c, dark, _ = colours
    coat = (f'<path d="M228,256H272L250,330Z" fill="{IVORY}"/>'
            f'<path d="M228,256L250,296L272,256C318,264,356,280,380,310V350H120V310C144,280,182,264,228,256Z" fill="{dark}"/>'
            f'<path d="M176,275L282,350H322L206,262ZM306,266L272,290L291,303.5L338,276Z" fill="{BRASS}"/>')
    neck = f'<path d="M230,222H270V258L250,290L230,258Z" fill="{SKIN_SHADE}"/><path d="M222,250L250,292L278,250L290,262L250,314L210,262Z" fill="{IVORY}" stroke="{BRASS_DARK}" stroke-width="2" stroke-linejoin="round"/>'
    hair = f'<path d="M204,140H296V204C296,222,290,232,282,238V180H218V238C210,232,204,222,204,204Z" fill="{INK}"/>'
    cap = (f'<path d="M298,128C322,96,326,76,316,58C296,66,278,88,276,118Z" fill="{BRASS_LIGHT}" stroke="{BRASS_DARK}" stroke-width="2.5" stroke-linejoin="round"/>'
           f'<path d="M313,64C303,82,294,100,286,122" fill="none" stroke="{BRASS_DARK}" stroke-width="2.5" stroke-linecap="round"/>'
           f'<path d="M206,132L218,84Q250,72,282,84L294,132Z" fill="{c}"/>'
           f'<path d="M250,78Q268,78,282,84L294,132H250Z" fill="{dark}" opacity=".35"/>'
           f'<path d="M196,152Q192,126,208,124Q250,112,292,124Q308,126,304,152Q250,136,196,152Z" fill="{IVORY}" stroke="{BRASS_DARK}" stroke-width="2.5" stroke-linejoin="round"/>'
           f'<path d="M222,121L232,142M244,118L254,139M266,119L276,142" fill="none" stroke="{BRASS}" stroke-width="4" stroke-linecap="round"/>')
    moustache = f'<path d="M250,201C240,195,230,201,222,198C228,211,242,212,250,206C258,212,272,211,278,198C270,201,260,195,250,201Z" fill="{INK}"/>'
    return coat + neck + hair + face(250, 178) + moustache + cap + pip(suit, 168, 326, 28, BRASS_LIGHT)


PANEL = 'x="126" y="52" width="248" height="596" rx="16"'


def court(figure, suit, colours):
    c, dark, tint = colours
    half = f'<path d="{star(250, 168, 104)}" fill="none" stroke="{BRASS}" stroke-width="3" stroke-linejoin="round" opacity=".8"/>' + figure(suit, colours)
    sash = (f'<path d="M126,338H374V362H126Z" fill="{BRASS}"/><path d="M126,338H374M126,362H374" stroke="{BRASS_DARK}" stroke-width="2.5"/>'
            + "".join(f'<path d="M{x},342L{x+8},350L{x},358L{x-8},350Z" fill="{IVORY}"/>' for x in range(138, 370, 28)))
    clip = f'<clipPath id="p"><rect {PANEL}/></clipPath>'
    top = '<clipPath id="t"><path d="M126,52H374V350H126Z"/></clipPath>'
    return (f"<defs>{clip}{top}</defs>" f'<rect {PANEL} fill="{tint}"/>'
            f'<g clip-path="url(#p)"><g clip-path="url(#t)">{half}</g><g transform="rotate(180 250 350)"><g clip-path="url(#t)">{half}</g></g>{sash}</g>'
            f'<rect {PANEL} fill="none" stroke="{BRASS}" stroke-width="5"/>')


def joker(colours):
    c, dark, tint = colours

    def half(suit, colours):
        return (f'<path d="M120,350V312C144,282,182,264,228,256H272C318,264,356,282,380,312V350Z" fill="{dark}"/>'
                f'<path d="M250,262L276,258L340,284L322,318L296,296L274,326L250,300L226,326L204,296L178,318L160,284L224,258Z" fill="{BRASS}"/>'
                f'<path d="M232,222H268V266H232Z" fill="{SKIN_SHADE}"/><path d="M204,262L226,250L250,266L274,250L296,262L288,284L250,276L212,284Z" fill="{IVORY}"/>'
                + face(250, 180) + f'<path d="M228,203Q250,226,272,203Q250,212,228,203Z" fill="#A8303A"/>'
                f'<path d="M250,152C236,106,196,78,158,100C144,108,140,126,146,144C160,126,176,130,184,150C190,168,198,178,208,182V152Z" fill="{c}"/>'
                f'<path d="M250,152C264,106,304,78,342,100C356,108,360,126,354,144C340,126,324,130,316,150C310,168,302,178,292,182V152Z" fill="{BRASS}"/>'
                f'<path d="M206,154C216,112,232,84,250,66C268,84,284,112,294,154Q250,138,206,154Z" fill="{IVORY}" stroke="{BRASS_DARK}" stroke-width="2.5"/>'
                f'<path d="M204,162Q250,144,296,162V148Q250,130,204,148Z" fill="{dark}"/>'
                + "".join(f'<path d="{star(x, y, 13)}" fill="{BRASS_LIGHT}" stroke="{BRASS_DARK}" stroke-width="2" stroke-linejoin="round"/>' for x, y in [(146, 152), (354, 152), (250, 64)]))
    index = f'<path d="{star(INDEX, 92, 46)}" fill="{c}"/><path d="{star(INDEX, 92, 20)}" fill="{PAPER}"/>'
    return twice(index) + court(half, "hearts", colours)


def face_of(suit, r, palette):
    colours = palette[suit]
    middle = {"a": lambda: ace(suit, colours), "k": lambda: court(king, suit, colours), "q": lambda: court(queen, suit, colours),
              "j": lambda: court(jack, suit, colours)}.get(r, lambda: number(suit, r, colours[0]))()
    return card(corners(suit, r, colours[0]) + middle)


def mini(suit, r):
    c = COLOURS[suit][0]
    return card(rank(r, 250, 62, 290, c, 18) + pip(suit, 250, 510, 250, c))


def trump(suit, r):
    """The card that tells what is trump: to be read from afar, with a brass frame."""
    c, _, tint = COLOURS[suit]
    frame = f'<rect x="{n(22 - SIDE)}" y="22" width="{n(W + 2 * (SIDE - 22))}" height="{H - 44}" rx="24" fill="{tint}" stroke="{BRASS}" stroke-width="18"/>'
    return card(frame + rank(r, 250, 74, 250, c, 18) + f'<path d="{star(250, 488, 158)}" fill="{PAPER}" stroke="{BRASS}" stroke-width="6" stroke-linejoin="round"/>' + pip(suit, 250, 488, 176, c))


# ---------------------------------------------------------------- backs
# Those of collections come in three levels, each with a richer metal.
COLLECTED = {"sapphire": ("#0D1B46", "#182C68", "#122458"), "amethyst": ("#2A1240", "#41205F", "#351A50"), "cedar": ("#1C3418", "#2B4B24", "#24401E"), "copper": ("#4A2110", "#6A3319", "#5A2A14")}
METALS = ("#8D98A6", "#B98B3E", "#F0CC7C")


def back(deep, mid, line, medal):
    def panel(inset, radius):
        return f'x="{n(inset - SIDE)}" y="{inset}" width="{n(W + 2 * (SIDE - inset))}" height="{H - 2 * inset}" rx="{radius}"'

    grid, columns, rows = 58.0, 7, 10
    x0, y0 = 250 - grid * (columns - 1) / 2, 350 - grid * (rows - 1) / 2
    stars = "".join(star(x0 + i * grid, y0 + j * grid, grid / 2) for j in range(rows) for i in range(columns))
    return card(f'<rect {panel(26, 20)} fill="{deep}"/>'
                f'<path d="{stars}" fill="{mid}" stroke="{line}" stroke-width="2.5" stroke-linejoin="round"/>'
                f'<rect {panel(35, 14)} fill="none" stroke="{line}" stroke-width="4"/>'
                f'<path d="{star(250, 350, 134)}" fill="{deep}" stroke="{BRASS_LIGHT}" stroke-width="6" stroke-linejoin="round"/>'
                f'<path d="{star(250, 350, 114)}" fill="{medal}" stroke="{line}" stroke-width="3" stroke-linejoin="round"/>'
                f'<path d="{star(250, 350, 74, math.pi / 8)}" fill="none" stroke="{BRASS_LIGHT}" stroke-width="4" stroke-linejoin="round"/>'
                f'<path d="{star(250, 350, 46)}" fill="{BRASS_LIGHT}"/><path d="{star(250, 350, 22, math.pi / 8)}" fill="{deep}"/>')


def draw():
    for suit in SUITS:
        for r in RANKS:
            write(f"Cards/faces/{suit}-{r}", face_of(suit, r, COLOURS))
            write(f"Cards/classic/{suit}-{r}", face_of(suit, r, CLASSIC))
            write(f"Cards/mini/{suit}-{r}", mini(suit, r))
            write(f"Cards/trumps/{suit}-{r}", trump(suit, r))
    for name, suit in (("joker-1", "hearts"), ("joker-2", "spades")):
        colour = COLOURS[suit][0]
        write(f"Cards/faces/{name}", card(joker(COLOURS[suit])))
        write(f"Cards/classic/{name}", card(joker(CLASSIC[suit])))
        write(f"Cards/mini/{name}", card(f'<path d="{star(250, 350, 190)}" fill="{colour}"/><path d="{star(250, 350, 84)}" fill="{PAPER}"/>'))
    # Tinted, it veils a card.
    write("Cards/cover", svg(294, 400, f'<rect x="{n(-SIDE)}" width="{n(W + 2 * SIDE)}" height="{H}" rx="{R + 1.5}" fill="#FFFFFF"/>',
                             (-SIDE, 0, W + 2 * SIDE, H)))
    write("Cards/backs/night", back("#0C3A3C", "#124C4B", "#B98B3E", "#0F4444"))
    write("Cards/backs/pomegranate", back("#5E1226", "#761A31", "#C8963E", "#6A152B"))
    for name, (deep, mid, medal) in COLLECTED.items():
        for level, metal in enumerate(METALS, 1):
            write(f"Cards/backs/{name}-{level}", back(deep, mid, metal, medal))
