namespace Quorzel.Rules.Physics.Pool;

/// <summary>A table with six pockets, from ten measures. Its middle is (0, 0), and x runs along it.</summary>
public sealed class PoolTable
{
    /// <summary>A table a unit wide, which is about a metre.</summary>
    public static readonly IReadOnlyList<float> UsualMeasures = [0.04f, 7, 14, 0.117f, 0.13f, 0.036f, 0.02f, 0.015f, 2, 1];

    public static PoolTable Usual { get; } = new(UsualMeasures);

    readonly double cushion;

    public IReadOnlyList<Obstacle> Cushions { get; }
    public IReadOnlyList<Pocket> Pockets { get; }
    public double HalfLength { get; }
    public double HalfWidth { get; }

    /// <param name="measures">
    /// Cushion's width; angles of the corner and the side pockets in degrees, and their widths; cushion's height;
    /// radius of the jaws' tips at corners and sides; length and width of the table.
    /// </param>
    public PoolTable(IReadOnlyList<float> measures)
    {
        if (measures.Count < 10 || measures.Any(measure => !float.IsFinite(measure)))
            throw new ArgumentException("A pool table has ten measures", nameof(measures));
        cushion = measures[0];
        var (cornerAngle, sideAngle) = (Trigonometry.Radians(measures[1] + 45.0), Trigonometry.Radians(measures[2]));
        double corner = measures[3] * Math.Sqrt(0.5),
            side = measures[4] / 2.0;
        double cornerTip = measures[6],
            sideTip = measures[7];
        (HalfLength, HalfWidth) = (measures[8] / 2.0, measures[9] / 2.0);
        var (cornerSine, cornerCosine) = (Trigonometry.Sine(cornerAngle), Trigonometry.Cosine(cornerAngle));
        var (sideSine, sideCosine) = (Trigonometry.Sine(sideAngle), Trigonometry.Cosine(sideAngle));
        // How far from a jaw's corner its round tip touches the cushion: radius / tan((angle + 90°) / 2).
        var cornerStart = cornerTip * (1 - cornerSine) / cornerCosine;
        var sideStart = sideTip * (1 - sideSine) / sideCosine;

        var pieces = new List<Obstacle>();
        // Half of a long cushion and its two pockets' jaws, seen from the lower right; the others are its mirror images.
        void Long(int first, double x, double y, bool fromCorner)
        {
            Vec At(double alongIt, double behind) => new(x * (HalfLength - alongIt), y * (HalfWidth + behind));
            Obstacle[] cushionPieces =
            [
                new Wall(
                    0,
                    At(corner - cornerStart * cornerSine, cornerStart * cornerCosine),
                    At(corner - cushion * cornerSine / cornerCosine, cushion)
                ),
                new Post(0, At(corner + cornerStart, cornerTip), cornerTip),
                new Wall(0, At(corner + cornerStart, 0), At(HalfLength - side - sideStart, 0)),
                new Post(0, At(HalfLength - side - sideStart, sideTip), sideTip),
                new Wall(
                    0,
                    At(HalfLength - side + sideStart * sideSine, sideStart * sideCosine),
                    At(HalfLength - side + cushion * sideSine, cushion)
                ),
            ];
            Add(first, fromCorner ? cushionPieces : [.. cushionPieces.Reverse()]);
        }
        void Short(int first, double x, double from)
        {
            Obstacle[] Jaw(double y) =>
                [
                    new Wall(
                        0,
                        new(x * (HalfLength + cornerStart * cornerCosine), y * (HalfWidth - corner + cornerStart * cornerSine)),
                        new(x * (HalfLength + cushion), y * (HalfWidth - corner + cushion * cornerSine / cornerCosine))
                    ),
                    new Post(0, new(x * (HalfLength + cornerTip), y * (HalfWidth - corner - cornerStart)), cornerTip),
                ];
            var end = HalfWidth - corner - cornerStart;
            Add(first, [.. Jaw(from), new Wall(0, new(x * HalfLength, -end), new(x * HalfLength, end)), .. Jaw(-from).Reverse()]);
        }
        void Add(int first, Obstacle[] cushionPieces)
        {
            for (var i = 0; i < cushionPieces.Length; i++)
                pieces.Add(cushionPieces[i] with { Id = NumberOf(first + i) });
        }

        Long(101, 1, -1, fromCorner: true);
        Long(106, -1, -1, fromCorner: false);
        Short(111, -1, -1);
        Long(116, -1, 1, fromCorner: true);
        Long(121, 1, 1, fromCorner: false);
        Short(126, 1, 1);
        Cushions = pieces;

        var mouth = Math.Sqrt(0.5);
        Pocket Corner(int id, int x, int y) =>
            new(id, new(x * (HalfLength - corner / 2), y * (HalfWidth - corner / 2)), new(x * mouth, y * mouth));
        Pockets =
        [
            Corner(201, -1, 1),
            new(202, new(0, HalfWidth), new(0, 1)),
            Corner(203, 1, 1),
            Corner(204, -1, -1),
            new(205, new(0, -HalfWidth), new(0, -1)),
            Corner(206, 1, -1),
        ];
    }

    /// <summary>Clients count 125 to the next cushion, so this jaw goes by its tip's number.</summary>
    static int NumberOf(int piece) => piece == 125 ? 124 : piece;

    /// <summary>The pocket whose mouth a place lies in, and how deep.</summary>
    public (Pocket? Pocket, double Depth) PocketAt(Vec place)
    {
        if (Math.Abs(place.X) < HalfLength - 0.1 && Math.Abs(place.Y) < HalfWidth)
            return (null, 0);
        foreach (var pocket in Pockets)
        {
            var from = place - pocket.Mouth;
            if (from.Dot(pocket.Outwards) is > -0.02 and var depth && Math.Abs(from.Dot(pocket.Outwards.Turned)) < 0.12)
                return (pocket, depth);
        }
        return (null, 0);
    }

    /// <summary>Behind the jaws there are no walls any more.</summary>
    public bool IsBehindTheJaws(Vec place) => Math.Abs(place.X) > HalfLength + cushion || Math.Abs(place.Y) > HalfWidth + cushion;
}

/// <param name="Mouth">The middle of the line between its jaws.</param>
public sealed record Pocket(int Id, Vec Mouth, Vec Outwards);
