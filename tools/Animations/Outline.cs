using System.Text.Json.Nodes;
using System.Xml.Linq;
using SkiaSharp;

namespace Quorzel.Animations;

/// <summary>Lines about the origin, as Lottie's cubic paths.</summary>
sealed class Outline
{
    readonly List<Contour> contours = [];

    public IEnumerable<JsonObject> Paths => contours.Select(c => c.Path);

    /// <summary>An icon of 48 × 48, moved to the origin.</summary>
    public static Outline Read(string file)
    {
        var path = XDocument.Load(file).Descendants().Single(e => e.Name.LocalName == "path");
        return Parse(path.Attribute("d")!.Value, -24, -24);
    }

    /// <summary>The eight-pointed star of two squares.</summary>
    public static Outline Star(double radius)
    {
        var notch = radius * Math.Cos(Math.PI / 4) / Math.Cos(Math.PI / 8);
        var points = Enumerable.Range(0, 16).Select(i => (Angle: Math.PI * i / 8, Reach: i % 2 == 0 ? radius : notch));
        return Parse(
            "M"
                + string.Join(
                    "L",
                    points.Select(p =>
                        FormattableString.Invariant($"{p.Reach * Math.Sin(p.Angle):0.##},{-p.Reach * Math.Cos(p.Angle):0.##}")
                    )
                )
                + "Z"
        );
    }

    public static Outline Parse(string data, float dx = 0, float dy = 0)
    {
        using var path = SKPath.ParseSvgPathData(data);
        path.Transform(SKMatrix.CreateTranslation(dx, dy));
        using var steps = path.CreateRawIterator();
        var outline = new Outline();
        var points = new SKPoint[4];
        for (var verb = steps.Next(points); verb != SKPathVerb.Done; verb = steps.Next(points))
            outline.Add(verb, points, steps.ConicWeight());
        return outline;
    }

    void Add(SKPathVerb verb, SKPoint[] p, float weight)
    {
        switch (verb)
        {
            case SKPathVerb.Move:
                contours.Add(new Contour(p[0]));
                break;
            case SKPathVerb.Line:
                contours[^1].Curve(p[0], p[1], p[1]);
                break;
            case SKPathVerb.Quad:
                Quad(p[0], p[1], p[2]);
                break;
            case SKPathVerb.Conic:
                var quads = SKPath.ConvertConicToQuads(p[0], p[1], p[2], weight, 1);
                for (var i = 0; i + 2 < quads.Length; i += 2)
                    Quad(quads[i], quads[i + 1], quads[i + 2]);
                break;
            case SKPathVerb.Cubic:
                contours[^1].Curve(p[1], p[2], p[3]);
                break;
            case SKPathVerb.Close:
                contours[^1].Closed = true;
                break;
        }
    }

    void Quad(SKPoint from, SKPoint bend, SKPoint to) => contours[^1].Curve(Between(from, bend), Between(to, bend), to);

    static SKPoint Between(SKPoint a, SKPoint b) => new(a.X + (b.X - a.X) * 2 / 3, a.Y + (b.Y - a.Y) * 2 / 3);

    sealed class Contour(SKPoint start)
    {
        readonly List<SKPoint> corners = [start],
            leaving = [],
            arriving = [start];

        public bool Closed { get; set; }

        public void Curve(SKPoint leave, SKPoint arrive, SKPoint to)
        {
            leaving.Add(leave);
            arriving.Add(arrive);
            corners.Add(to);
        }

        public JsonObject Path =>
            new()
            {
                ["ty"] = "sh",
                ["ks"] = new JsonObject
                {
                    ["a"] = 0,
                    ["k"] = new JsonObject
                    {
                        ["c"] = Closed,
                        ["v"] = List(corners.Select(Pair)),
                        ["o"] = List(corners.Zip([.. leaving, corners[^1]], Handle)),
                        ["i"] = List(corners.Zip(arriving, Handle)),
                    },
                },
            };

        static JsonArray List(IEnumerable<JsonArray> pairs) => [.. pairs];

        static JsonArray Handle(SKPoint corner, SKPoint handle) => Pair(handle - corner);

        static JsonArray Pair(SKPoint p) => [Math.Round(p.X, 2), Math.Round(p.Y, 2)];
    }
}
