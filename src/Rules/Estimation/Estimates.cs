namespace Quorzel.Rules.Estimation;

/// <summary>Everybody says how many tricks he will take, and must take exactly so many. The estimates never add up to 13.</summary>
public static class Estimates
{
    public const int Tricks = 13;

    /// <summary>How many may say 0, dash calls among them.</summary>
    public const int MostZeros = 2;

    /// <param name="before">What has been said so far, null for whoever has not spoken.</param>
    /// <param name="highest">Nobody goes over the caller.</param>
    public static bool MaySay(int estimate, IReadOnlyList<int?> before, int highest)
    {
        var isLast = before.Count(other => other is null) == 1;
        return estimate >= 0
            && estimate <= highest
            && !(estimate == 0 && before.Count(other => other == 0) >= MostZeros)
            && !(isLast && before.Sum() + estimate == Tricks);
    }

    /// <summary>The last to speak runs one risk for every two tricks that the estimates are off.</summary>
    public static int Risks(IEnumerable<int> estimates) => Math.Abs(estimates.Sum() - Tricks) / 2;

    /// <summary>What each seat wins or loses. Nobody does if no estimate was met.</summary>
    public static IReadOnlyList<int> Score(IReadOnlyList<Player> players)
    {
        var met = players.Count(player => player.HasMet);
        if (met == 0)
            return [.. players.Select(_ => 0)];

        var isUnder = players.Sum(player => player.Estimate) < Tricks;
        return
        [
            .. players.Select(player =>
            {
                if (player.IsDash)
                    return (player.HasMet ? 1 : -1) * (isUnder ? 33 : 25);
                var isAlone = (player.HasMet ? met : players.Count - met) == 1;
                var extras = 10 * (player.Risks + (player.IsCaller || player.IsWith ? 1 : 0) + (isAlone ? 1 : 0));
                return player.HasMet ? 10 + player.Taken + extras : -Math.Abs(player.Estimate - player.Taken) - extras;
            }),
        ];
    }

    /// <param name="IsDash">Has said before the bidding that he will take nothing.</param>
    /// <param name="IsWith">Has said as many as the caller.</param>
    public sealed record Player(int Estimate, int Taken, bool IsCaller = false, bool IsWith = false, bool IsDash = false, int Risks = 0)
    {
        public bool HasMet => Estimate == Taken;
    }
}
