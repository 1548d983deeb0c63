using System.Text.Json.Nodes;
using SkiaSharp;
using static Quorzel.Animations.Lottie;

namespace Quorzel.Animations;

/// <summary>
/// The levels of a player who has reached a new one: the client writes the numbers in place of the words. Their digits lie in
/// the file as outlines, so that they look alike on every machine.
/// </summary>
static class LevelNumbers
{
    const int Size = 480,
        Middle = Size / 2,
        Letters = 230,
        OutlineSize = 100;
    const string Face = "Digits",
        Characters = "-0123456789";

    /// <summary>Each number comes from where reading ends, and drives out the one before it.</summary>
    public static JsonObject Count(bool isReadFromRight)
    {
        const int first = 24,
            second = 52,
            settled = 84;
        var end = isReadFromRight ? -150 : 150;
        using var face = SKTypeface.FromFamilyName("Noto Sans", SKFontStyle.Bold);
        using var font = new SKFont(face, OutlineSize);
        var middle = Middle + Letters * font.Metrics.CapHeight / OutlineSize / 2;

        var animation = Animation(
            Size,
            [new("Count", 0, settled), new("IdleFinish", settled, 12)],
            Number(
                "NextLevel",
                new(new Track(Middle + end, middle).Move(second, second + 22, Curve.Back, Middle, middle))
                {
                    Scale = new Track(60, 60)
                        .Move(second, second + 22, Curve.Back, 112, 112)
                        .Move(second + 22, settled, Curve.InOut, 100, 100),
                    Opacity = new Track(0).Move(second, second + 8, Curve.Out, 100),
                }
            ),
            Number("CurrentLevel", Passing(first, second)),
            Number("PreviousLevel", Passing(-1, first))
        );
        animation["fonts"] = new JsonObject
        {
            ["list"] = new JsonArray(
                new JsonObject
                {
                    ["fName"] = Face,
                    ["fFamily"] = Face,
                    ["fStyle"] = "Regular",
                    ["ascent"] = 72,
                }
            ),
        };
        animation["chars"] = new JsonArray([.. Characters.Select(character => Drawn(font, character))]);
        return animation;

        Pose Passing(int from, int to)
        {
            var (place, opacity) = (new Track(from < 0 ? Middle : Middle + end, middle), new Track(from < 0 ? 100 : 0));
            if (from >= 0)
            {
                place.Move(from, from + 14, Curve.Out, Middle, middle);
                opacity.Move(from, from + 8, Curve.Out, 100);
            }
            return new(place.Move(to, to + 14, Curve.InOut, Middle - end, middle)) { Opacity = opacity.Move(to, to + 10, Curve.Out, 0) };
        }
    }

    /// <summary>Opens below a title, from its middle.</summary>
    public static JsonObject Line()
    {
        const int width = 640,
            height = 48;
        var line = new Marker("ShortTitle", 0, 24);
        var animation = Animation(
            width,
            [line],
            Layer(
                new(new(width / 2, height / 2))
                {
                    Scale = new Track(0, 0).Move(0, line.End, Curve.Back, 100, 100),
                    Turn = new Track(-90).Move(0, line.End, Curve.Out, 0),
                },
                Group(Outline.Star(14), Fill(Colours.BrassLight))
            ),
            Layer(
                new(new(width / 2, height / 2)) { Scale = new Track(0, 100).Move(4, line.End, Curve.Out, 100, 100) },
                Group(Outline.Parse($"M-{width / 2 - 8},0H-28M28,0H{width / 2 - 8}"), Stroke(Colours.Brass, 3))
            )
        );
        animation["h"] = height;
        return animation;
    }

    static JsonObject Number(string word, Pose pose)
    {
        var layer = Layer(pose);
        layer.Remove("shapes");
        layer["ty"] = 5;
        layer["t"] = new JsonObject
        {
            ["d"] = new JsonObject
            {
                ["k"] = new JsonArray(
                    new JsonObject
                    {
                        ["t"] = 0,
                        ["s"] = new JsonObject
                        {
                            ["s"] = Letters,
                            ["f"] = Face,
                            ["t"] = word,
                            ["j"] = 2,
                            ["tr"] = 0,
                            ["lh"] = Letters,
                            ["ls"] = 0,
                            ["fc"] = new JsonArray([.. Colours.BrassLight.Take(3).Select(part => JsonValue.Create(part))]),
                        },
                    }
                ),
            },
            ["p"] = new JsonObject(),
            ["m"] = new JsonObject { ["g"] = 1, ["a"] = new Track(0, 0).Json },
            ["a"] = new JsonArray(),
        };
        return layer;
    }

    static JsonObject Drawn(SKFont font, char character)
    {
        using var path = font.GetGlyphPath(font.GetGlyph(character));
        return new()
        {
            ["ch"] = character.ToString(),
            ["fFamily"] = Face,
            ["style"] = "Regular",
            ["size"] = OutlineSize,
            ["w"] = Math.Round(font.MeasureText(character.ToString()), 2),
            ["data"] = new JsonObject
            {
                ["shapes"] = new JsonArray(
                    new JsonObject { ["ty"] = "gr", ["it"] = new JsonArray([.. Outline.Parse(path.ToSvgPathData()).Paths]) }
                ),
            },
        };
    }
}
