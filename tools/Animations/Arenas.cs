/*
 * Builds three Lottie animations as JSON, each from a list of layers in which the earlier lie
 * above the later; the same holds for the groups within a layer. Deals, Scores and Prize place
 * their layers by frame numbers and hand them to Picture, which adds a marker over the whole
 * length and sets the size. Shapes are drawn around the origin or from a fixed edge, so that a
 * pose can move, scale and turn them about that point. Prize also reads a drawing from a file,
 * whose shapes Read turns into groups in reverse, because a drawing lists its lowest shape first.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using System.Xml.Linq;
using SkiaSharp;
using static Quorzel.Animations.Lottie;

namespace Quorzel.Animations;

/// <summary>What an arena is, in three pictures that put themselves together: a deal for each, the better half stays, the last one wins.</summary>
static class Arenas
{
    const int Width = 840,
        Height = 520;

    static readonly double[] paper = Colour("#FBF5E8"),
        heart = Colour("#B01E32"),
        spade = Colour("#1B2A3C"),
        green = Colour("#2F9A70"),
        red = Colour("#7C1A2E"),
        coral = Colour("#FF9F8F"),
        faded = Colour("#A89F84"),
        deepGreen = Colour("#14543F");

    /// <summary>
    /// Centred on the origin, from -43 to 43 and from -60 to 60, so a card grows and tilts about
    /// its middle.
    /// </summary>
    static readonly Outline card = Box(-43, -60, 86, 120, 9),
        heartShape = Outline.Parse(
            "M0,36C-14,24 -38,6 -38,-14C-38,-28 -27,-36 -17,-36C-8,-36 -2,-30 0,-24C2,-30 8,-36 17,-36C27,-36 38,-28 38,-14C38,6 14,24 0,36Z"
        ),
        spadeShape = Outline.Parse(
            "M0,-36C10,-18 34,-6 34,13C34,29 14,33 5,20C6,31 10,36 16,40H-16C-10,36 -6,31 -5,20C-14,33 -34,29 -34,13C-34,-6 -10,-18 0,-36Z"
        );

    /// <summary>Eight hands are dealt, and each player gets on at a pace of his own. One of them is the player.</summary>
    public static JsonObject Deals()
    {
        // Times are frames. The last hand starts at 4 * 7 = 28 and its first card is full size 16
        // frames later, at 44, which is when the bars begin to grow.
        const int track = 108,
            own = 5,
            dealt = 44,
            end = 110;
        // Percent of the track that each hand fills by the end. The place in the array is also the
        // place in the grid, and own points at the 85.
        int[] progress = [40, 70, 55, 30, 60, 85, 45, 65];
        var layers = new List<JsonObject>();
        for (var i = 0; i < progress.Length; i++)
        {
            // Four hands in a row, two rows: i = 5 gives x = 132 + 192 = 324, y = 144 + 236 = 380
            // and a start at frame 20.
            var (x, y, start) = (132 + 192 * (i % 4), 144 + 236 * (i / 4), 4 * i);
            // The heart comes four frames after the spade but is added before it, so it lands on
            // top.
            layers.Add(Layer(Popping(x + 22, y - 2, start + 4, 9), Group(heartShape, Fill(heart)), Group(card, Fill(paper))));
            layers.Add(Layer(Popping(x - 22, y + 2, start, -12), Group(spadeShape, Fill(spade)), Group(card, Fill(paper))));
            // The box starts at x = 0, so scaling its width keeps the left end in place and the
            // bar fills to the right. At 85 percent it covers 91.8 of the 108 units.
            layers.Add(
                Layer(
                    new(new(x - track / 2, y + 78))
                    {
                        Scale = new Track(0, 100).Move(dealt, end, i == own ? Curve.Out : Curve.InOut, progress[i], 100),
                    },
                    Group(Box(0, -6, track, 12, 6), Fill(i == own ? Colours.BrassLight : Colours.Mint))
                )
            );
            // The dark track has to follow the bar in the list, or it would hide it.
            layers.Add(
                Layer(
                    new(new(x - track / 2, y + 78)) { Opacity = new Track(0).Move(start, start + 12, Curve.Out, 100) },
                    Group(Box(0, -6, track, 12, 6), Fill(Colours.Night))
                )
            );
            // A faint disc marks the player's own hand. It is added after that hand's cards and
            // bar and so lies behind them.
            if (i == own)
                layers.Add(
                    Layer(
                        new(new(x, y))
                        {
                            Scale = new Track(40, 40).Move(dealt, dealt + 24, Curve.Back, 100, 100),
                            Opacity = new Track(0).Move(dealt, dealt + 12, Curve.Out, 22),
                        },
                        Group(Disc(0, 0, 104), Fill(Colours.BrassLight))
                    )
                );
        }
        return Picture("first_block_animation", end, layers);
    }

    /// <summary>Scores rise beside each other. Whoever does not reach the line is out.</summary>
    public static JsonObject Scores()
    {
        const int ground = 460,
            risen = 56,
            end = 120;
        // Must stay in falling order: who stays is decided by position, not by height. The line at
        // y = 272 stands for a height of 460 - 272 = 188, so the first four have to be above 188
        // and the rest below.
        int[] heights = [330, 296, 264, 240, 160, 132, 110, 72];
        var layers = new List<JsonObject>();
        for (var i = 0; i < heights.Length; i++)
        {
            // The marks follow one another by four frames: the first begins at 76, when the line
            // is fully drawn, and the last at 56 + 20 + 28 = 104, which ends at 120, the last
            // frame of the picture.
            var (x, stays, marked) = (112 + 88 * i, i < heights.Length / 2, risen + 20 + 4 * i);
            // A tick or a cross on a disc, centred on the top edge of the column. It comes before
            // the column in the list so as to lie over it.
            layers.Add(
                Layer(
                    new(new(x, ground - heights[i])) { Scale = new Track(0, 0).Move(marked, marked + 16, Curve.Back, 100, 100) },
                    Group(Outline.Parse(stays ? "M-12,1L-3,10L13,-8" : "M-9,-9L9,9M9,-9L-9,9"), Stroke(stays ? deepGreen : red, 6)),
                    Group(Disc(0, 0, 24), Stroke(Colours.Ink, 3), Fill(stays ? Colours.Ivory : faded))
                )
            );
            // The box reaches from -heights[i] up to 0, so its foot stays on the ground while it
            // grows. Columns start three frames apart but all finish at risen; those that are out
            // fade to 60 percent along with their mark.
            layers.Add(
                Layer(
                    new(new(x, ground))
                    {
                        Scale = new Track(100, 0).Move(3 * i, risen, Curve.Back, 100, 100),
                        Opacity = stays ? new(100) : new Track(100).Move(marked, marked + 16, Curve.Out, 60),
                    },
                    Group(Box(-34, -heights[i], 68, heights[i], 14), Stroke(stays ? Colours.Mint : coral, 3), Fill(stays ? green : red))
                )
            );
        }
        // Drawn from the middle to both sides, from x = 60 to 780. Being last in the list, it
        // passes behind the columns.
        layers.Add(
            Layer(
                new(new(Width / 2, 272)) { Scale = new Track(0, 100).Move(risen, risen + 20, Curve.Out, 100, 100) },
                Group(Box(-360, -4, 720, 8, 4), Fill(Colours.BrassLight))
            )
        );
        return Picture("second_block_animation", end, layers);
    }

    /// <param name="chest">A drawing of 160 × 160.</param>
    public static JsonObject Prize(string chest)
    {
        const int opened = 26,
            crowned = 52,
            end = 100;
        // Sixteen triangles side by side, 22.5 degrees apart, each with its foot at radius 70 and
        // its tip at 220. Half a step to either side gives the foot, so neighbours share a corner.
        // The first is M-13.7,-68.7L0,-220L13.7,-68.7Z.
        var rays = Outline.Parse(
            string.Concat(
                Enumerable
                    .Range(0, 16)
                    .Select(i =>
                    {
                        var (tip, foot) = (Math.PI * i / 8, Math.PI / 16);
                        // The culture must be invariant, since a decimal comma would be read as a
                        // separator between coordinates.
                        return FormattableString.Invariant(
                            $"M{70 * Math.Sin(tip - foot):0.#},{-70 * Math.Cos(tip - foot):0.#}L{220 * Math.Sin(tip):0.#},{-220 * Math.Cos(tip):0.#}L{70 * Math.Sin(tip + foot):0.#},{-70 * Math.Cos(tip + foot):0.#}Z"
                        );
                    })
            )
        );
        (int X, int Y, int Size)[] sparks =
        [
            (170, 150, 24),
            (660, 130, 28),
            (210, 330, 18),
            (640, 330, 20),
            (130, 260, 14),
            (720, 240, 16),
        ];
        // From front to back: crown, sparks, chest, rays. The crown waits above the picture at y =
        // -90 and drops once the chest has grown. The star is 40 wide and scaled by five times
        // Size in percent, so Size is half its final width: 24 gives 120 percent, or 48. The chest
        // is doubled from 160 to 320. The rays begin ten frames before it is done and turn on
        // until the end.
        List<JsonObject> layers =
        [
            Layer(
                new(new Track(Width / 2, -90).Move(opened, crowned, Curve.Back, Width / 2, 74)),
                Group(Disc(0, 0, 10), Fill(heart)),
                Group(
                    Outline.Parse("M-88,36L-102,-30L-56,2L0,-52L56,2L102,-30L88,36Q0,14 -88,36Z"),
                    Stroke(Colour("#8A5F10"), 5),
                    Fill(Colours.BrassLight)
                )
            ),
            .. sparks.Select(
                (spark, i) =>
                    Layer(
                        new(new(spark.X, spark.Y))
                        {
                            Scale = new Track(0, 0).Move(crowned + 4 * i, crowned + 4 * i + 20, Curve.Back, spark.Size * 5, spark.Size * 5),
                        },
                        Group(Outline.Parse("M0,-20L4,-4L20,0L4,4L0,20L-4,4L-20,0L-4,-4Z"), Fill(Colours.BrassLight))
                    )
            ),
            Layer(new(new(Width / 2, 276)) { Scale = new Track(0, 0).Move(0, opened, Curve.Back, 200, 200) }, Read(chest)),
            Layer(
                new(new(Width / 2, 250))
                {
                    Scale = new Track(30, 30).Move(opened - 10, crowned, Curve.Out, 100, 100),
                    Turn = new Track(0).Move(opened - 10, end, Curve.Out, 45),
                    Opacity = new Track(0).Move(opened - 10, opened + 10, Curve.Out, 16),
                },
                Group(rays, Fill(Colours.BrassLight))
            ),
        ];
        return Picture("third_block_animation", end, layers);
    }

    /// <summary>
    /// The marker covers frames 0 to length; its name is the only thing that labels the picture in
    /// the JSON.
    /// </summary>
    static JsonObject Picture(string marker, int length, List<JsonObject> layers)
    {
        var picture = Animation(Width, [new(marker, 0, length)], [.. layers]);
        // Animation is given just one measure, the width, so the height is set afterwards; without
        // this line it would not be 520.
        picture["h"] = Height;
        return picture;
    }

    /// <summary>
    /// At scale 0 until its start frame, so a card stays unseen until it is dealt, then full size
    /// 16 frames later. The tilt is constant.
    /// </summary>
    static Pose Popping(double x, double y, int start, double turn) =>
        new(new(x, y)) { Turn = new(turn), Scale = new Track(0, 0).Move(start, start + 16, Curve.Back, 100, 100) };

    static Outline Box(double x, double y, double width, double height, double radius)
    {
        // The straight parts between the corners. The radius may be at most half the shorter side,
        // or these turn negative and the outline folds back on itself. For the card they are 86 -
        // 18 = 68 and 120 - 18 = 102.
        var (r, across, down) = (radius, width - 2 * radius, height - 2 * radius);
        return Outline.Parse(
            FormattableString.Invariant(
                $"M{x + r},{y}h{across}a{r},{r} 0 0 1 {r},{r}v{down}a{r},{r} 0 0 1 {-r},{r}h{-across}a{r},{r} 0 0 1 {-r},{-r}v{-down}a{r},{r} 0 0 1 {r},{-r}Z"
            )
        );
    }

    /// <summary>
    /// A box whose corners take up its whole side: both straight parts become 0 and four quarter
    /// arcs remain.
    /// </summary>
    static Outline Disc(double x, double y, double radius) => Box(x - radius, y - radius, 2 * radius, 2 * radius, radius);

    /// <summary>
    /// Red, green and blue from 0 to 1, then an opacity that is always 1, so any alpha in the text
    /// is dropped. Text that is no colour makes Parse throw.
    /// </summary>
    static double[] Colour(string text)
    {
        var colour = SKColor.Parse(text);
        return [colour.Red / 255.0, colour.Green / 255.0, colour.Blue / 255.0, 1];
    }

    /// <summary>Paths, rectangles and circles of a drawing, moved to the origin. The first one lies lowest.</summary>
    static JsonObject[] Read(string file) =>
        [
            .. XDocument
                .Load(file)
                .Root!.Elements()
                .Select(static shape =>
                {
                    // Puts the centre of a 160 × 160 drawing at the origin, so that the layer's
                    // scale makes it grow from its middle.
                    const int middle = -80;
                    // The local name is compared so that the drawing's XML namespace does not
                    // matter. Only direct children of the root arrive here, and whatever is
                    // neither path nor circle is measured as a rectangle.
                    var outline = shape.Name.LocalName switch
                    {
                        "path" => Outline.Parse(shape.Attribute("d")!.Value, middle, middle),
                        "circle" => Disc(Number(shape, "cx") + middle, Number(shape, "cy") + middle, Number(shape, "r")),
                        _ => Box(
                            Number(shape, "x") + middle,
                            Number(shape, "y") + middle,
                            Number(shape, "width"),
                            Number(shape, "height"),
                            Number(shape, "rx")
                        ),
                    };
                    // The stroke goes in before the fill and so lies over it. A shape without a
                    // fill attribute gets no fill, just like one that says "none".
                    var paints = new List<JsonObject>();
                    if (shape.Attribute("stroke")?.Value is { } stroke)
                        paints.Add(Stroke(Colour(stroke), Number(shape, "stroke-width")));
                    if (shape.Attribute("fill")?.Value is { } fill and not "none")
                        paints.Add(Fill(Colour(fill)));
                    return Group(outline, [.. paints]);
                })
                .Reverse(),
        ];

    /// <summary>
    /// A missing attribute counts as 0, which gives a rectangle without rx square corners. Only
    /// plain numbers are read; a unit, as in "3px", throws.
    /// </summary>
    static double Number(XElement shape, string name) => double.Parse(shape.Attribute(name)?.Value ?? "0", CultureInfo.InvariantCulture);
}
