"""The draughtsmen of Dama, seen from above, and the marks on their board."""
from boards import BRASS_LIGHT, SIZE, dama_board, fine
from shapes import star, svg, write

STONES = {
    "ivory": dict(top=("#FFFDF5", "#EAD9B6"), edge="#A98A5C", line="#3A2416", cut="#B3935F", light="#FFFFFF", seal="#E2CDA0"),
    "red": dict(top=("#CF4257", "#93203A"), edge="#4E0D1D", line="#25060D", cut="#5E1023", light="#F0949F", seal="#B02C45"),
}


def draughtsman(side, crowned):
    c, i = STONES[side], side[0] + ("k" if crowned else "m")
    o = [
        f'<defs><linearGradient id="{i}t" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{c["top"][0]}"/><stop offset="1" stop-color="{c["top"][1]}"/></linearGradient>'
        f'<linearGradient id="{i}d" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{c["top"][1]}"/><stop offset="1" stop-color="{c["top"][0]}"/></linearGradient>'
        f'<linearGradient id="{i}g" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FBE3AC"/><stop offset=".5" stop-color="#DDAA52"/><stop offset="1" stop-color="#9A6C1C"/></linearGradient>'
        f'<radialGradient id="{i}s"><stop offset="0" stop-color="#000" stop-opacity=".6"/><stop offset=".8" stop-color="#000" stop-opacity=".5"/><stop offset="1" stop-color="#000" stop-opacity="0"/></radialGradient></defs>',
        f'<circle cx="100" cy="111" r="89" fill="url(#{i}s)"/>',
        f'<circle cx="100" cy="104" r="82" fill="{c["edge"]}" stroke="{c["line"]}" stroke-width="4"/>',
        f'<circle cx="100" cy="95" r="82" fill="url(#{i}t)" stroke="{c["line"]}" stroke-width="4"/>',
        f'<path d="M25,82A77,77 0 0 1 175,82" fill="none" stroke="{c["light"]}" stroke-width="3" stroke-linecap="round" opacity=".7"/>',
    ]
    if crowned:
        o.append(f'<circle cx="100" cy="95" r="63" fill="url(#{i}d)" stroke="url(#{i}g)" stroke-width="11"/>')
        o.append(f'<circle cx="100" cy="95" r="69.5" fill="none" stroke="{c["line"]}" stroke-width="2.5"/><circle cx="100" cy="95" r="57" fill="none" stroke="{c["line"]}" stroke-width="2.5"/>')
        o.append(f'<path d="M68,121L61,79L81,93L100,64L119,93L139,79L132,121Q100,113,68,121Z" fill="url(#{i}g)" stroke="{c["line"]}" stroke-width="4" stroke-linejoin="round"/>')
        for x, y in ((61, 77), (100, 62), (139, 77)):
            o.append(f'<circle cx="{x}" cy="{y}" r="6" fill="{BRASS_LIGHT}" stroke="{c["line"]}" stroke-width="3"/>')
    else:
        o.append(f'<circle cx="100" cy="95" r="60" fill="url(#{i}d)" stroke="{c["cut"]}" stroke-width="4"/>')
        o.append(f'<path d="{star(100, 95, 40)}" fill="{c["seal"]}" stroke="{c["cut"]}" stroke-width="4" stroke-linejoin="round"/>')
        o.append(f'<circle cx="100" cy="95" r="13" fill="none" stroke="{c["cut"]}" stroke-width="4"/>')
    return "".join(o)


# As code numbers them: the selected man, those that may move, and where they may go.
MARKS = (
    '<rect x="5" y="5" width="190" height="190" rx="10" fill="#DDAA52" opacity=".55"/>'
    '<rect x="8" y="8" width="184" height="184" rx="8" fill="none" stroke="#F3D593" stroke-width="8"/>',
    '<circle cx="100" cy="100" r="91" fill="#DDAA52" opacity=".22"/><circle cx="100" cy="100" r="91" fill="none" stroke="#F3D593" stroke-width="7"/>',
    f'<path d="{star(100, 100, 40)}" fill="#F3D593"/><path d="{star(100, 100, 62)}" fill="none" stroke="#F3D593" stroke-width="6" stroke-linejoin="round" opacity=".75"/>',
)


def home():
    out = []
    for side, crowned, x, y, k in (("red", False, 150, 240, 1.3), ("ivory", False, 646, 240, 1.3), ("ivory", False, 262, 226, 1.55), ("red", False, 534, 226, 1.55), ("ivory", True, 398, 212, 1.95)):
        i = f"{x}"
        d = draughtsman(side, crowned)
        for g in "tdgs":
            d = d.replace(f'"{side[0]}{"k" if crowned else "m"}{g}"', f'"h{i}{g}"').replace(f'#{side[0]}{"k" if crowned else "m"}{g})', f'#h{i}{g})')
        out.append(f'<g transform="translate({fine(x - 100 * k)} {fine(y - 100 * k)}) scale({k})">{d}</g>')
    return "".join(out)


def draw():
    for crowned in (False, True):
        for seat, side in enumerate(STONES):
            write(f"InGame/BoardPawns/Dama/{seat + 2 * crowned}", svg(200, 200, draughtsman(side, crowned)))
    for number, mark in enumerate(MARKS):
        write(f"InGame/BoardPawns/Highlights/{number}", svg(200, 200, mark))
    write("InGame/Boards/dama", svg(SIZE, SIZE, dama_board()))
    write("GameIcons/Dama", svg(796, 432, home()))
