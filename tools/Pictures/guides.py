"""The two figures who show new players around: half-length, without a ground."""
from avatars import BEARD, DARK_HAIR, GREY_HAIR, LIP, MOUSTACHE, TAN, face, fill, line, neck, smile
from shapes import BRASS, BRASS_LIGHT, INK, IVORY, SKIN, star, svg, write

BODY = "M128,420C128,330,150,268,232,242L250,262L268,242C350,268,372,330,372,420Z"


def open_hand(x, y, sleeve, skin=SKIN):
    """Raised beside the shoulder, palm forwards."""
    arm = fill(f"M{x - 62},420C{x - 58},372,{x - 34},338,{x - 14},{y + 34}L{x + 22},{y + 44}C{x + 14},372,{x + 8},392,{x + 4},420Z", sleeve)
    cuff = line(f"M{x - 17},{y + 36}L{x + 23},{y + 46}", BRASS, 9)
    fingers = "".join(line(f"M{x + a},{y + 6}L{x + b},{y - c}", skin, 12) for a, b, c in ((-10, -20, 22), (1, -4, 32), (13, 12, 32), (23, 28, 22)))
    return arm + fingers + fill(f"M{x - 18},{y}H{x + 30}L{x + 24},{y + 40}Q{x + 4},{y + 48},{x - 14},{y + 34}Z", skin) + line(f"M{x - 14},{y + 20}L{x - 32},{y + 6}", skin, 12) + cuff


def kelvo():
    hat = (fill("M210,150L219,108Q250,99,281,108L290,150Q250,137,210,150Z", "#9C2335") + fill("M250,103Q267,103,281,108L290,150Q270,143,250,143Z", "#741022", ' opacity=".5"')
           + line("M250,105Q286,106,297,124V144", BRASS, 4) + line("M297,142V156", BRASS, 6))
    vest = fill("M146,420C146,340,168,276,222,248L238,300V420ZM354,420C354,340,332,276,278,248L262,300V420Z", "#14543F") + line("M222,248L238,300V420M278,248L262,300V420", BRASS, 4)
    sash = fill("M150,404H350V420H150Z", "#AE2840")
    return (neck() + fill(BODY, IVORY) + vest + sash + face() + fill("M212,150H219V176L212,182ZM288,150H281V176L288,182Z", DARK_HAIR)
            + fill(MOUSTACHE, DARK_HAIR) + smile() + hat + open_hand(372, 236, IVORY))


def sultan():
    turban = (fill("M194,158C172,116,206,84,250,84C294,84,328,116,306,158Q250,128,194,158Z", IVORY)
              + line("M198,148C222,114,262,102,304,112M202,112C240,104,282,118,305,148M222,92C256,94,290,106,308,130", "#CDBF9F", 3)
              + line("M250,110C250,84,262,66,280,56C280,74,270,92,250,110Z", BRASS, 4) + fill(star(250, 122, 17), BRASS) + f'<circle cx="250" cy="122" r="6" fill="{LIP}"/>')
    robe = fill("M222,246L250,300L278,246L292,252L268,420H232L208,252Z", "#7A2440") + line("M208,252L232,420M292,252L268,420", BRASS, 5)
    stars = "".join(fill(star(x, y, 9), BRASS_LIGHT, ' opacity=".55"') for x, y in ((176, 330), (324, 330), (166, 384), (334, 384), (200, 366), (300, 366)))
    return (neck(TAN) + fill(BODY, "#1C4465") + stars + robe + face(TAN) + fill(BEARD, GREY_HAIR) + fill("M222,222Q250,300,278,222Z", GREY_HAIR)
            + fill(MOUSTACHE, "#F4F0E6") + fill("M241,211Q250,207,259,211Q250,217,241,211Z", LIP) + turban + open_hand(372, 236, "#1C4465", TAN[0]))


def draw():
    for guide in (kelvo, sultan):
        write(f"Sprites/Guides/{guide.__name__}", svg(640, 760, guide(), (110, 40, 320, 380)))
