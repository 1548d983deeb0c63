namespace Quorzel.LocalServer.Pictures;

/// <summary>Draws tables and covers in the colours of a cloth. Each level is richer than the one before.</summary>
sealed record Cloth(string Name, string Arabic, string English, Colour Light, Colour Dark)
{
    public static readonly IReadOnlyList<Cloth> All =
    [
        new("saffron", "الزعفران", "Saffron", Colour.Of(0xC98A2B), Colour.Of(0x4E2A0A)),
        new("rose", "الورد", "Rose", Colour.Of(0xB4506E), Colour.Of(0x431428)),
        new("indigo", "النيلة", "Indigo", Colour.Of(0x3E55A8), Colour.Of(0x121C4A)),
        new("olive", "الزيتون", "Olive", Colour.Of(0x7B8A3A), Colour.Of(0x262E10)),
        new("coffee", "القهوة", "Coffee", Colour.Of(0x7A4E33), Colour.Of(0x26140B)),
        new("sea", "البحر", "Sea", Colour.Of(0x2A8C94), Colour.Of(0x0A3038)),
        new("violet", "البنفسج", "Violet", Colour.Of(0x7C4FB0), Colour.Of(0x27103F)),
        new("amber", "الكهرمان", "Amber", Colour.Of(0xC26A26), Colour.Of(0x451A08)),
        new("falcon", "الصقر", "Falcon", Colour.Of(0x8A7A62), Colour.Of(0x2C241A)),
        new("mint", "النعناع", "Mint", Colour.Of(0x2F9A72), Colour.Of(0x0B3A2C)),
        new("ruby", "الياقوت", "Ruby", Colour.Of(0xB02A42), Colour.Of(0x3E0814)),
        new("sky", "السماء", "Sky", Colour.Of(0x4C93C4), Colour.Of(0x13344E)),
        new("plum", "البرقوق", "Plum", Colour.Of(0x84406E), Colour.Of(0x2C0E26)),
        new("sand", "الرمال", "Sand", Colour.Of(0xB79A62), Colour.Of(0x44341A)),
        new("cedar", "الأرز", "Cedar wood", Colour.Of(0x4B7A3E), Colour.Of(0x152A10)),
        new("slate", "الحجر", "Slate", Colour.Of(0x5E7886), Colour.Of(0x18242C)),
    ];

    static readonly Colour Ivory = Colour.Of(0xF7EEDD),
        Brass = Colour.Of(0xDDAA52),
        Walnut = Colour.Of(0x8E5C3A),
        WalnutDark = Colour.Of(0x341C0E);

    public byte[] Table(int level, int width, int height) =>
        Png.Encode(
            width,
            height,
            (column, row) =>
            {
                var inside = Inside(column, row, width, height);
                var (x, y) = ((column + 0.5 - width / 2.0) / height, (row + 0.5) / height - 0.5);
                var cloth = Light.Mix(Dark, Math.Sqrt(x * x + y * y) * 1.25 * height / Math.Max(width, height) * 1.1);
                for (var ring = 0; ring <= level; ring++)
                    cloth = cloth.Mix(
                        level == 2 ? Brass : Ivory,
                        Line(Drawings.Star(x, y) - 0.12 - 0.07 * ring, 0.0022) * (0.22 + 0.1 * level)
                    );
                var rail = Walnut.Mix(WalnutDark, y + 0.5);
                return rail.Mix(Brass, Over(inside - 0.042 * height))
                    .Mix(Dark.Mix(WalnutDark, 0.5), Over(inside - 0.05 * height))
                    .Mix(cloth, Over(inside - 0.058 * height));
            },
            (column, row) => Over(Inside(column, row, width, height))
        );

    /// <summary>Dunes at night, or a row of arches before them.</summary>
    public byte[] Cover(int level, int width, int height) => Png.Encode(width, height, (column, row) =>
        {
            var (x, y) = ((column + 0.5) / height, (row + 0.5) / height);
            var sky = Dark.Mix(Light, y * 0.9).Mix(Ivory, Over((0.085 - Distance(x - 1.5, y - 0.24)) * height) * 0.9);
            var star = Drawings.Star(Fraction(x * 5 + Math.Floor(y * 5) * 0.37) - 0.5, Fraction(y * 5) - 0.5);
            sky = sky.Mix(Ivory, Over((0.035 + 0.012 * level - star) * height / 5) * Math.Max(0, 0.75 - y * 1.3));
            var far = y - 0.66 - 0.05 * Math.Sin(x * 3.1 + 0.6);
            var near = y - 0.8 - 0.06 * Math.Sin(x * 2.3 + 2.4);
            var ground = sky.Mix(Light.Mix(Dark, 0.45), Over(far * height)).Mix(Dark.Mix(WalnutDark, 0.35), Over(near * height));
            if (level == 0)
                return ground;
            // Pointed arches stand on columns.
            var (across, up) = (Math.Abs(Fraction(x * 3) - 0.5) / 3, y - 0.62);
            var opening = up > 0 ? 0.12 - across : 0.12 - Distance(across + 0.06, up) * 0.68 + 0.012;
            var wall = Math.Min(y - 0.4, -Math.Min(opening, 1));
            var stone = Dark.Mix(WalnutDark, 0.6).Mix(Brass, level == 2 ? Line(opening + 0.012, 0.004) * 0.9 : 0);
            return ground.Mix(stone, Over(wall * height)).Mix(Brass, level == 2 ? Line(y - 0.405, 0.004) : 0);
        });

    // How many points inside the edge, which is as round as a table's.
    static double Inside(int column, int row, int width, int height)
    {
        var radius = height * 0.42;
        var (x, y) = (
            Math.Abs(column + 0.5 - width / 2.0) - width / 2.0 + radius,
            Math.Abs(row + 0.5 - height / 2.0) - height / 2.0 + radius
        );
        return radius - Distance(Math.Max(x, 0), Math.Max(y, 0)) - Math.Min(Math.Max(x, y), 0);
    }

    static double Over(double points) => Math.Clamp(points + 0.5, 0, 1);

    static double Line(double distance, double half) => Math.Clamp(1.5 - Math.Abs(distance) / half, 0, 1);

    static double Distance(double x, double y) => Math.Sqrt(x * x + y * y);

    static double Fraction(double value) => value - Math.Floor(value);
}
