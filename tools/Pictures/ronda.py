"""Ronda's forty cards: coins, cups, swords and clubs, each from 1 to 7, with a jack (10), a knight (11) and a king (12).

Paper, figures and numerals are those of the other cards.
"""
import cards
from cards import H, INDEX, LEFT, MID, RIGHT, card, face, rank, twice
from shapes import BRASS, BRASS_DARK, BRASS_LIGHT, INK, IVORY, SKIN, SKIN_SHADE, n, star, write

SUITS = ["coins", "cups", "swords", "clubs"]
RANKS = ["1", "2", "3", "4", "5", "6", "7", "10", "11", "12"]
# colour, darker shade, pale tint
COLOURS = {
    "coins": ("#9C5C08", "#5E3503", "#F7E7C6"),
    "cups": ("#B01E32", "#741022", "#F6E0D6"),
    "swords": ("#1D3A5C", "#0F2239", "#DFE5E6"),
    "clubs": ("#14543F", "#0A3428", "#DEE8DA"),
}
cards.GLYPHS["1"] = (34, "M5,25L20,11V91")
cards.GLYPHS["11"] = (60, "M3,25L17,11V91M34,25L48,11V91")
cards.GLYPHS["12"] = (68, "M1,24L12,11V91M29,31C29,17,36,9,46,9C57,9,63,18,63,30C63,43,55,52,31,91H66")


# ---------------------------------------------------------------- the four signs, around (0, 0)
def coin(rich=False):
    """100 across."""
    rim = f'<path d="{star(0, 0, 36, points=16, inner=31)}" fill="none" stroke="{BRASS_DARK}" stroke-width="2" stroke-linejoin="round"/>' if rich else ""
    return (f'<circle r="48" fill="{BRASS}" stroke="#6E4208" stroke-width="5"/>'
            f'<path d="M-40,-12A42,42 0 0 1 40,-12A46,46 0 0 0 -40,-12Z" fill="{BRASS_LIGHT}"/>'
            f'<circle r="33" fill="{"#8A540C" if not rich else "#7A4A0A"}"/>{rim}'
            f'<path d="{star(0, 0, 28)}" fill="{BRASS_LIGHT}"/><circle r="8.5" fill="#7A4A0A"/>')


def cup(rich=False):
    """84 wide, 116 high."""
    c, dark, _ = COLOURS["cups"]
    gem = f'<path d="{star(0, -14, 14)}" fill="{BRASS_LIGHT}"/>'
    if rich:
        gem = (f'<path d="M-35,-30Q0,-18,35,-30" fill="none" stroke="{BRASS}" stroke-width="3.5"/>'
               f'<path d="{star(0, -10, 11)}" fill="{BRASS_LIGHT}"/>'
               f'<path d="{star(-20, -14, 6)}{star(20, -14, 6)}" fill="{BRASS}"/>')
    return (f'<path d="M-38,-46H38C39,-8,24,10,9,17V30C11,40,24,44,30,54H-30C-24,44,-11,40,-9,30V17C-24,10,-39,-8,-38,-46Z" fill="{c}"/>'
            f'<path d="M0,-46H38C39,-8,24,10,9,17V30C11,40,24,44,30,54H0Z" fill="{dark}" opacity=".4"/>'
            f'<path d="M-42,-58H42V-45H-42ZM-12,17H12V27H-12ZM-34,50H34V58H-34Z" fill="{BRASS}"/>{gem}')


def sword(rich=False):
    """A sabre, 60 wide, 190 high, point up."""
    c, dark, _ = COLOURS["swords"]
    fuller = f'<path d="M2,28C-6,-14,-3,-48,16,-76" fill="none" stroke="#C6D2DA" stroke-width="{3 if rich else 4.5}" stroke-linecap="round"/>'
    return (f'<path d="M-10,40C-25,-14,-16,-66,30,-98C16,-62,22,-12,12,40Z" fill="{c}"/>{fuller}'
            f'<path d="M-6,48H6V76H-6Z" fill="{dark}"/>'
            f'<path d="M-27,34C-20,40,20,40,27,34C32,36,32,44,27,47C18,51,-18,51,-27,47C-32,44,-32,36,-27,34Z" fill="{BRASS}" stroke="{BRASS_DARK}" stroke-width="2"/>'
            f'<path d="M-10,74H10C14,84,8,94,0,94C-8,94,-14,84,-10,74Z" fill="{BRASS}" stroke="{BRASS_DARK}" stroke-width="2"/>'
            + (f'<path d="M-6,57H6M-6,66H6" stroke="{BRASS_LIGHT}" stroke-width="2.5"/>' if rich else ""))


def club(rich=False):
    """A lopped branch, 60 wide, 190 high, thick end up."""
    c, dark, _ = COLOURS["clubs"]
    knots = [(-17, -44, -24), (17, -10, 24), (-12, 26, -24)]
    out = (f'<path d="M-25,-64C-27,-88,-14,-95,0,-95C14,-95,27,-88,25,-64L11,84C10,95,-10,95,-11,84Z" fill="{c}"/>'
           f'<path d="M2,-95C15,-95,27,-88,25,-64L11,84C10,92,4,93,2,93Z" fill="{dark}" opacity=".45"/>')
    for x, y, a in knots:
        out += (f'<g transform="translate({x} {y}) rotate({a})"><path d="M-9,-13H9V2H-9Z" fill="{c}"/><ellipse cy="-13" rx="9.5" ry="5.5" fill="{BRASS_LIGHT}" stroke="{dark}" stroke-width="2"/></g>')
    out += f'<path d="M-13.5,60L13.5,60L12.4,71L-12.4,71Z" fill="{BRASS}"/>'
    out += f'<path d="M-25.5,-70L25.5,-70L24.6,-58L-24.6,-58Z" fill="{BRASS}"/>'
    return out


SIGNS = {"coins": coin, "cups": cup, "swords": sword, "clubs": club}
TALL = ("swords", "clubs")


def sign(suit, x, y, scale, turn=0.0, rich=False):
    spin = f" rotate({n(turn)})" if turn else ""
    return f'<g transform="translate({n(x)} {n(y)}){spin} scale({scale:.3f})">{SIGNS[suit](rich)}</g>'


def corners(suit, r):
    small = {"coins": (0.78, 0), "cups": (0.74, 0), "swords": (0.56, 30), "clubs": (0.52, 30)}[suit]
    return twice(rank(r, INDEX, 34, 124, COLOURS[suit][0]) + sign(suit, INDEX, 216, small[0], small[1]))


# ---------------------------------------------------------------- 1 to 7
def number(suit, r):
    scale = {"coins": 1.12, "cups": 1.04, "swords": 0.94, "clubs": 0.94}[suit]
    top, low = 152, H - 152
    spots = {
        "2": [(MID, top, 0), (MID, low, 180)],
        "3": [(MID, top, 0), (MID, 350, 0), (MID, low, 180)],
        "4": [(LEFT, top, 0), (RIGHT, top, 0), (LEFT, low, 180), (RIGHT, low, 180)],
        "5": [(LEFT, top, 0), (RIGHT, top, 0), (MID, 350, 0), (LEFT, low, 180), (RIGHT, low, 180)],
        "6": [(LEFT, top, 0), (RIGHT, top, 0), (LEFT, 350, 0), (RIGHT, 350, 0), (LEFT, low, 180), (RIGHT, low, 180)],
        "7": [(LEFT, top, 0), (RIGHT, top, 0), (LEFT, 350, 0), (RIGHT, 350, 0), (MID, 251, 0), (LEFT, low, 180), (RIGHT, low, 180)],
    }[r]
    if r in "67":
        scale *= 0.92
    if r == "7":
        scale *= 0.9
    return "".join(sign(suit, x, y, scale, t) for x, y, t in spots)


def one(suit):
    c, dark, tint = COLOURS[suit]
    big = {"coins": (2.5, 350), "cups": (2.15, 352), "swords": (2.0, 352), "clubs": (2.0, 350)}[suit]
    r = 178
    out = f'<path d="{star(250, 350, r)}" fill="{tint}"/><path d="{star(250, 350, r)}" fill="none" stroke="{BRASS}" stroke-width="5" stroke-linejoin="round"/>'
    out += f'<path d="{star(250, 350, r - 20)}" fill="none" stroke="{BRASS}" stroke-width="2" stroke-linejoin="round"/>'
    return out + sign(suit, 250, big[1], big[0], rich=True)


# ---------------------------------------------------------------- 10, 11, 12
def held(suit):
    """The sign in the figure's hand, on the right of the upper half."""
    hand = f'<path d="M318,300C318,291,326,287,334,287C343,287,350,292,350,300C350,309,343,314,334,314C325,314,318,309,318,300Z" fill="{SKIN}" stroke="{SKIN_SHADE}" stroke-width="2"/>'
    sleeve = f'<path d="M312,322L356,314L362,350H304Z" fill="{IVORY}" stroke="{BRASS_DARK}" stroke-width="2.5" stroke-linejoin="round"/>'
    if suit in TALL:
        y = 226 if suit == "swords" else 214
        return sign(suit, 334, y, 0.98 if suit == "swords" else 0.9) + sleeve + hand
    return sleeve + hand + sign(suit, 334, 252 if suit == "coins" else 242, 0.8)


def jack(suit, colours):
    s = cards.jack("hearts", colours)
    return s[:s.rindex("<path")] + held(suit)


def king(suit, colours):
    return cards.king(suit, colours) + held(suit)


def knight(suit, colours):
    c, dark, _ = colours
    coat = (f'<path d="M120,350V312C144,282,182,264,228,256H272C318,264,356,282,380,312V350Z" fill="{c}"/>'
            f'<path d="M250,256H272C318,264,356,282,380,312V350H250Z" fill="{dark}" opacity=".4"/>')
    mail = (f'<path d="M198,138H302V226C302,262,284,286,250,300C216,286,198,262,198,226Z" fill="#4C5C66"/>'
            f'<path d="M204,240Q250,276,296,240M212,256Q250,288,288,256" fill="none" stroke="#9DAEB6" stroke-width="3.5" stroke-dasharray="5 5"/>')
    beard = (f'<path d="M213,186C215,204,226,206,238,201Q250,197,262,201C274,206,285,204,287,186V200C285,224,268,236,250,238C232,236,215,224,213,200Z" fill="{INK}"/>'
             f'<path d="M239,211Q250,205,261,211Q250,219,239,211Z" fill="#A8303A"/>')
    helmet = (f'<path d="M196,154C196,112,222,92,250,54C278,92,304,112,304,154Q250,134,196,154Z" fill="{BRASS}" stroke="{BRASS_DARK}" stroke-width="2.5" stroke-linejoin="round"/>'
              f'<path d="M250,54C278,92,304,112,304,154Q278,143,250,143Z" fill="{BRASS_DARK}" opacity=".35"/>'
              f'<path d="M197,146Q250,126,303,146" fill="none" stroke="{c}" stroke-width="9"/>'
              f'<path d="M245,132H255V176L250,182L245,176Z" fill="{BRASS_LIGHT}" stroke="{BRASS_DARK}" stroke-width="2" stroke-linejoin="round"/>'
              f'<circle cx="250" cy="52" r="7" fill="{BRASS_LIGHT}" stroke="{BRASS_DARK}" stroke-width="2"/>')
    horse = (f'<path d="M214,224C250,246,266,296,266,350H150L170,350Z" fill="{dark}"/>'
             f'<path d="M226,196L228,236L206,226Z" fill="{IVORY}" stroke="{BRASS_DARK}" stroke-width="2.5" stroke-linejoin="round"/>'
             f'<path d="M206,190L198,224C180,238,162,262,146,286C136,300,133,314,141,322C150,330,165,328,171,319C177,310,186,306,193,307C199,308,200,314,199,320L188,350H248C250,304,240,256,217,226Z" fill="{IVORY}" stroke="{BRASS_DARK}" stroke-width="2.5" stroke-linejoin="round"/>'
             f'<path d="M158,268L190,308M190,308C206,300,214,276,208,234" fill="none" stroke="{c}" stroke-width="5.5" stroke-linejoin="round"/>'
             f'<path d="M183,255Q190,250,196,256" fill="none" stroke="{INK}" stroke-width="4.5" stroke-linecap="round"/>'
             f'<path d="M147,306Q151,303,154,307M144,317H157" fill="none" stroke="{INK}" stroke-width="3.5" stroke-linecap="round"/>'
             f'<path d="{star(190, 308, 9)}" fill="{BRASS}" stroke="{BRASS_DARK}" stroke-width="1.5"/>')
    return coat + mail + face(250, 180) + beard + helmet + held(suit) + horse


def draw():
    for suit in SUITS:
        for r in RANKS:
            if r == "1":
                middle = one(suit)
            elif r in ("10", "11", "12"):
                middle = cards.court({"10": jack, "11": knight, "12": king}[r], suit, COLOURS[suit])
            else:
                middle = number(suit, r)
            write(f"Cards/ronda/{suit}-{r}", card(corners(suit, r) + middle))
