namespace Quorzel.Animations;

static class Colours
{
    public static readonly double[] Night = Of(0x091719),
        Reef = Of(0x1B3B3E),
        Line = Of(0x3B5C5D),
        Ivory = Of(0xF7EEDD),
        Brass = Of(0xDDAA52),
        BrassLight = Of(0xF3D593),
        Ink = Of(0x16222A),
        Mint = Of(0x7FDDAE);

    static double[] Of(int rgb) => [(rgb >> 16) / 255.0, (rgb >> 8 & 255) / 255.0, (rgb & 255) / 255.0, 1];
}
