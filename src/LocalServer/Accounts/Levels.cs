using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Accounts;

/// <summary>The experience that each level asks for.</summary>
static class Levels
{
    static readonly int[] Starts = [.. Enumerable.Range(0, 60).Select(level => 60 * level * (level + 1))];

    public static int Highest => Starts.Length;

    public static int Of(int experience) => Starts.Count(start => start <= experience);

    public static JArray Describe() => new(Starts.Select((start, level) =>
        new JObject { ["min_exp"] = start, ["acc_tokens"] = 250 * level }));
}
