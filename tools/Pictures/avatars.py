"""Players' pictures: people of the region, in the manner of the court cards. Square; whoever shows them rounds them."""
from shapes import BRASS, BRASS_LIGHT, IVORY, INK, SKIN, SKIN_SHADE, star, svg, write

LIP = "#A8303A"
DARK_HAIR, BROWN_HAIR, GREY_HAIR = "#16222A", "#3B2318", "#D8D3C6"
LIGHT, TAN, BROWN = (SKIN, SKIN_SHADE), ("#CE935F", "#A8703F"), ("#8F5B3A", "#6B3F26")


def line(d, colour=INK, width=4):
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round"/>'


def fill(d, colour, more=""):
    return f'<path d="{d}" fill="{colour}"{more}/>'


def face(skin=LIGHT):
    """Brows and nose in one line, closed lids."""
    light, shade = skin
    return (fill("M212,142H288V185C288,213,270,231,250,231C230,231,212,213,212,185Z", light)
            + fill("M250,142H288V185C288,213,270,231,250,231Z", shade, ' opacity=".35"')
            + line("M221,168Q232,159,244,168V191H255M279,168Q268,159,257,168")
            + line("M224,179Q232,185,239,179M261,179Q268,185,276,179"))


def neck(skin=LIGHT):
    return fill("M232,216H268V258L250,274L232,258Z", skin[1])


def shoulders(colour):
    return fill("M156,300C162,264,202,246,232,242L250,262L268,242C298,246,338,264,344,300V330H156Z", colour)


def lips(colour=LIP):
    return fill("M240,207Q246,202,250,205Q254,202,260,207Q250,216,240,207Z", colour)


def smile(colour=LIP):
    return line("M236,209Q250,219,264,209", colour, 5)


def earrings():
    return "".join(fill(star(x, 208, 8), BRASS) for x in (207, 293))


def glasses(colour=BRASS_LIGHT):
    return line("M218,184A13.5,13.5 0 1 1 245,184A13.5,13.5 0 1 1 218,184ZM255,184A13.5,13.5 0 1 1 282,184A13.5,13.5 0 1 1 255,184ZM245,182Q250,178,255,182M218,182L211,180M282,182L289,180", colour, 3)


def hijab(colour, fold):
    return (fill("M250,102C200,102,188,146,190,190C191,226,186,250,146,276V330H354V276C314,250,309,226,310,190C312,146,300,102,250,102Z", colour)
            + fill("M196,238Q250,262,304,238L326,330H174Z", fold)
            + face() + lips()
            + fill("M208,176C206,136,222,118,250,118C278,118,294,136,292,176C288,148,274,138,250,138C226,138,212,148,208,176Z", fold))


BEARD = "M212,186C214,200,224,203,236,199Q250,194,264,199C276,203,286,200,288,186V200C286,224,268,238,250,240C232,238,214,224,212,200Z"
MOUSTACHE = "M250,200C240,194,230,200,221,197C228,210,242,211,250,205C258,211,272,210,279,197C270,200,260,194,250,200Z"
HEADCLOTH = "M250,104C200,104,190,140,192,176C192,214,184,250,142,292L212,304L222,200H278L288,304L358,292C316,250,308,214,308,176C310,140,300,104,250,104Z"


def headcloth(pattern=""):
    agal = (fill("M200,150Q250,124,300,150V136Q250,110,200,136Z", DARK_HAIR)
            + fill("M203,132Q250,108,297,132V122Q250,98,203,122Z", DARK_HAIR))
    return shoulders("#F7EEDD") + fill(HEADCLOTH, "#F7EEDD") + pattern + neck() + face(), agal


def salma():
    return "#7A2440", hijab("#E9D9BE", "#C9B48F")


def huda():
    return "#8A5F10", hijab("#2A6494", "#1D4A70")


def omar():
    man, agal = headcloth()
    return "#24506F", man + fill(BEARD, DARK_HAIR) + fill("M238,212Q250,206,262,212Q250,220,238,212Z", LIP) + agal


def faisal():
    weave = "".join(f"M{x},96L{x + 120},300M{x + 120},96L{x},300" for x in range(100, 300, 18))
    pattern = (f'<clipPath id="c"><path d="{HEADCLOTH}"/></clipPath>'
               f'<g clip-path="url(#c)">{line(weave, "#B5303C", 3)}</g>')
    man, agal = headcloth(pattern)
    return "#14543F", man + fill(MOUSTACHE, DARK_HAIR) + fill("M240,222Q250,217,260,222Q258,236,250,237Q242,236,240,222Z", DARK_HAIR) + agal


def yousef():
    return "#1B7352", (neck() + shoulders("#18242E") + face()
                       + fill("M205,182C198,132,214,108,252,108C290,108,302,132,295,182L288,160C270,156,262,146,256,138C244,150,226,156,212,158Z", DARK_HAIR)
                       + smile())


def layla():
    hair = "M250,102C202,102,190,138,192,180C194,224,186,252,172,282H328C314,252,306,224,308,180C310,138,298,102,250,102Z"
    return "#2F6B73", (fill(hair, BROWN_HAIR) + neck() + shoulders("#A8304A") + face() + lips()
                       + fill("M207,184C202,132,222,112,252,112C282,112,298,134,293,184C290,158,278,144,264,134C250,150,224,158,207,184Z", BROWN_HAIR)
                       + earrings())


def nour():
    curls = "".join(f'<circle cx="{x}" cy="{y}" r="{r}" fill="{DARK_HAIR}"/>' for x, y, r in
                    [(250, 128, 30), (222, 130, 24), (278, 130, 24), (204, 154, 22), (296, 154, 22), (198, 182, 20), (302, 182, 20),
                     (202, 208, 18), (298, 208, 18)])
    band = fill("M209,152Q250,128,291,152V139Q250,115,209,139Z", BRASS_LIGHT)
    return "#6E4C98", curls + neck(TAN) + shoulders("#E9D9BE") + face(TAN) + smile() + band + glasses()


def samir():
    hat = (fill("M210,150L219,108Q250,99,281,108L290,150Q250,137,210,150Z", "#9C2335")
           + fill("M250,103Q267,103,281,108L290,150Q270,143,250,143Z", "#741022", ' opacity=".5"')
           + line("M250,105Q286,106,297,124V144", INK, 3) + line("M297,142V156", INK, 6))
    return "#5C4A2A", (neck() + shoulders("#24506F") + fill("M232,246L250,268L268,246L274,262L250,300L226,262Z", IVORY) + face()
                       + fill("M212,150H219V178L212,184ZM288,150H281V178L288,184Z", GREY_HAIR)
                       + fill(BEARD, GREY_HAIR) + fill(MOUSTACHE, "#F4F0E6") + fill("M241,211Q250,207,259,211Q250,217,241,211Z", LIP) + hat)


def idris():
    turban = (fill("M197,157C183,122,212,100,250,100C288,100,317,122,303,157Q250,130,197,157Z", "#F7EEDD")
              + line("M200,149C222,120,260,112,297,120M207,118C240,116,276,126,301,150M232,102C258,106,286,116,304,138", "#CDBF9F", 3))
    return "#8A3F1C", (neck(BROWN) + shoulders("#F7EEDD") + line("M250,264V320", "#CDBF9F", 3) + face(BROWN)
                       + fill("M218,212C226,204,238,200,250,200C262,200,274,204,282,212C276,230,264,240,250,241C236,240,224,230,218,212Z", "#3A3733")
                       + fill("M239,213Q250,207,261,213Q250,220,239,213Z", "#C2685A") + turban)


def amina():
    wrap = (fill("M204,160C188,122,214,104,242,106C244,94,262,90,272,99C290,94,302,110,294,122C302,134,302,148,296,160Q250,128,204,160Z", "#DDAA52")
            + line("M208,147C224,126,252,116,290,122M214,122C236,110,258,110,280,118M243,107C254,110,264,107,272,100", "#9C4A1E", 3.5))
    return "#0F4444", neck(BROWN) + shoulders("#B5482C") + line("M222,254Q250,286,278,254", BRASS_LIGHT, 4) + face(BROWN) + lips("#9C2F3A") + earrings() + wrap


def karim():
    curls = "".join(f'<circle cx="{x}" cy="{y}" r="{r}" fill="{BROWN_HAIR}"/>' for x, y, r in
                    [(214, 142, 17), (226, 124, 19), (246, 116, 21), (268, 120, 20), (286, 138, 17)])
    return "#3F5B2A", (neck(TAN) + shoulders("#C9B48F") + face(TAN) + fill("M210,150Q250,120,290,150V166Q276,146,250,146Q224,146,210,166Z", BROWN_HAIR) + curls
                       + fill(BEARD, BROWN_HAIR) + fill("M238,212Q250,206,262,212Q250,220,238,212Z", LIP))


def tala():
    bun = f'<circle cx="250" cy="114" r="21" fill="{DARK_HAIR}"/>'
    return "#B5653A", (bun + neck() + shoulders("#2F6B73") + face() + smile()
                       + fill("M207,188C198,136,218,114,250,114C282,114,302,136,293,188C290,162,284,150,276,142C256,150,232,150,224,142C216,150,210,162,207,188Z", DARK_HAIR)
                       + earrings() + line("M222,254Q250,280,278,254", BRASS_LIGHT, 4))


def draw():
    for person in (salma, omar, huda, yousef, layla, nour, samir, faisal, idris, amina, karim, tala):
        ground, picture = person()
        box = (152, 92, 196, 196)
        write(f"Avatars/{person.__name__}", svg(256, 256, f'<rect x="152" y="92" width="196" height="196" fill="{ground}"/>{picture}', box))
