using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Accounts;

/// <summary>The experience that each level asks for.</summary>
static class Levels
{
    const int Highest = 60;

    // Clients read the end of a level from the next, so there is one more, which nobody reaches.
    static readonly int[] Starts = [.. Enumerable.Range(0, Highest + 1).Select(level => 60 * level * (level + 1))];

    public static int MostPoints => Starts[^1] - 1;

    /// <param name="level">From 1.</param>
    public static int StartOf(int level) => Starts[Math.Clamp(level, 1, Highest) - 1];

    public static int Of(int experience) => Starts.Count(start => start <= experience);

    public static JArray Describe() => new(Starts.Select((start, level) =>
        new JObject { ["min_exp"] = start, ["acc_tokens"] = 250 * level }));
}
