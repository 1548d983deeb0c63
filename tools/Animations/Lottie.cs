using System.Text.Json.Nodes;

namespace Quorzel.Animations;

/// <summary>A stretch of the animation that code plays by its name.</summary>
readonly record struct Marker(string Name, int Start, int Length)
{
    public int End => Start + Length;
}

/// <summary>Where a layer lies: all but its place is optional.</summary>
sealed record Pose(Track Place)
{
    public Track Scale { get; init; } = new(100, 100);
    public Track Turn { get; init; } = new(0);
    public Track Opacity { get; init; } = new(100);
}

/// <summary>The few parts of the Lottie format that our animations are made of.</summary>
static class Lottie
{
    public const int FramesPerSecond = 60;

    /// <summary>Layers are given from the top one down.</summary>
    public static JsonObject Animation(int size, Marker[] markers, params JsonObject[] layers)
    {
        var end = markers.Max(m => m.End) + 1;
        for (var i = 0; i < layers.Length; i++)
        {
            layers[i]["ind"] = i + 1;
            layers[i]["op"] = end;
        }
        return new()
        {
            ["v"] = "5.7.0",
            ["fr"] = FramesPerSecond,
            ["ip"] = 0,
            ["op"] = end,
            ["w"] = size,
            ["h"] = size,
            ["assets"] = new JsonArray(),
            ["layers"] = new JsonArray([.. layers]),
            ["markers"] = new JsonArray([
                .. markers.Select(m => new JsonObject
                {
                    ["cm"] = m.Name,
                    ["tm"] = m.Start,
                    ["dr"] = m.Length,
                }),
            ]),
        };
    }

    public static JsonObject Layer(Pose pose, params JsonObject[] shapes) =>
        new()
        {
            ["ty"] = 4,
            ["ip"] = 0,
            ["st"] = 0,
            ["ks"] = new JsonObject
            {
                ["p"] = pose.Place.Json,
                ["a"] = new Track(0, 0).Json,
                ["s"] = pose.Scale.Json,
                ["r"] = pose.Turn.Json,
                ["o"] = pose.Opacity.Json,
            },
            ["shapes"] = new JsonArray([.. shapes]),
        };

    /// <summary>One outline with its paints, the upper paint first.</summary>
    public static JsonObject Group(Outline outline, params JsonObject[] paints) =>
        new()
        {
            ["ty"] = "gr",
            ["it"] = new JsonArray([
                .. outline.Paths,
                .. paints,
                new JsonObject
                {
                    ["ty"] = "tr",
                    ["p"] = new Track(0, 0).Json,
                    ["a"] = new Track(0, 0).Json,
                    ["s"] = new Track(100, 100).Json,
                    ["r"] = new Track(0).Json,
                    ["o"] = new Track(100).Json,
                },
            ]),
        };

    public static JsonObject Fill(double[] colour) =>
        new()
        {
            ["ty"] = "fl",
            ["c"] = new Track(colour).Json,
            ["o"] = new Track(100).Json,
        };

    public static JsonObject Stroke(double[] colour, double width) => Stroke(new Track(colour), new Track(100), width);

    public static JsonObject Stroke(Track colour, Track opacity, double width) =>
        new()
        {
            ["ty"] = "st",
            ["c"] = colour.Json,
            ["o"] = opacity.Json,
            ["w"] = new Track(width).Json,
            ["lc"] = 2,
            ["lj"] = 2,
        };
}
