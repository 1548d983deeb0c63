/*
 * Builds the JSON of one animated value by collecting keyframes sorted by frame. Jump and Move
 * return the track, so calls chain, and both leave the value they set in a shared field from which
 * the next Move starts. Calls therefore have to follow the order of time.
 */
using System.Text.Json.Nodes;

namespace Quorzel.Animations;

/// <summary>How a value moves between two frames: the handles of a unit curve.</summary>
readonly record struct Curve(double X1, double Y1, double X2, double Y2)
{
    public static readonly Curve Out = new(.2, .6, .35, 1),
        InOut = new(.4, 0, .6, 1),
        Back = new(.34, 1.56, .64, 1),
        Linear = new(.33, .33, .67, .67);
}

/// <summary>A value over time. It stays as it is until it is told to jump or to move.</summary>
sealed class Track(params double[] start)
{
    readonly SortedList<int, JsonObject> keys = new() { [0] = Key(0, start) };
    double[] last = start;

    public Track Jump(int frame, params double[] value)
    {
        keys[frame] = Key(frame, value);
        last = value;
        return this;
    }

    public Track Move(int from, int to, Curve curve, params double[] value)
    {
        // Replaces the held key that an earlier call left at this frame, so a move from 0 to 10
        // followed by one from 10 to 20 shares a single key at 10.
        var begin = keys[from] = Key(from, last);
        begin.Remove("h");
        begin["o"] = Handle(curve.X1, curve.Y1);
        begin["i"] = Handle(curve.X2, curve.Y2);
        return Jump(to, value);
    }

    /// <summary>
    /// Keys are cloned because a JSON node can have only one parent, so a second read would
    /// otherwise throw.
    /// </summary>
    public JsonObject Json =>
        keys.Count == 1
            ? new() { ["a"] = 0, ["k"] = last.Length == 1 ? last[0] : Array(last) }
            : new() { ["a"] = 1, ["k"] = new JsonArray([.. keys.Values.Select(k => k.DeepClone())]) };

    static JsonObject Key(int frame, double[] value) =>
        new()
        {
            ["t"] = frame,
            ["s"] = Array(value),
            ["h"] = 1,
        };

    static JsonObject Handle(double x, double y) => new() { ["x"] = Array([x]), ["y"] = Array([y]) };

    static JsonArray Array(double[] values) => [.. values.Select(v => JsonValue.Create(Math.Round(v, 3)))];
}
