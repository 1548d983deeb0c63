using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Accounts;

/// <summary>The experience that each level asks for.</summary>
static class Levels
{
    const int Highest = 60,
        TokensOfEach = 250;

    /// <summary>A gift, with each fifth level.</summary>
    const int ItemOfRounds = 2010;

    static readonly int[] Starts = [.. Enumerable.Range(0, Highest).Select(level => 60 * level * (level + 1))];

    /// <param name="level">From 1.</param>
    public static int StartOf(int level) => Starts[Math.Clamp(level, 1, Highest) - 1];

    public static int Of(int experience) => Starts.Count(start => start <= experience);

    /// <summary>What the levels above the highest so far bring together. None brings anything twice.</summary>
    public static Bundle PrizeFor(int highest, int reached)
    {
        var levels = Enumerable.Range(highest + 1, Math.Max(0, reached - highest)).ToList();
        var rounds = levels.Count(level => level % 5 == 0);
        return new()
        {
            Tokens = levels.Count * TokensOfEach,
            PremiumDays = rounds,
            Items = rounds == 0 ? [] : [new(ItemOfRounds, rounds)],
        };
    }

    public static JArray Describe() =>
        new(Starts.Select((start, level) => new JObject { ["min_exp"] = start, ["acc_tokens"] = TokensOfEach * level }));
}
