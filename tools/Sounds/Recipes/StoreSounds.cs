using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<StoreSounds>]

namespace Quorzel.Sounds;

/// <summary>Coins that were bought, poured out: the larger the heap, the more of them, and the higher they end.</summary>
sealed class StoreSounds : IRecipes
{
    static readonly double[] steps = [G4, B4, D5, G4 * 2, B4 * 2, D5 * 2];

    public static IEnumerable<(string Name, Take Take)> All =>
        steps.Select((_, tier) => ($"TokensEarn/token_purchase_t{tier}", Pour(tier)));

    static Take Pour(int tier)
    {
        var coins = 2 * tier + 5;
        var apart = (.25 + .05 * tier) / coins;
        var take = new Take(.75 + .12 * tier, .6).Paper(0, .05, 1400, .4, .03);
        for (var i = 0; i < coins; i++)
            take.Wood(.02 + i * apart, 1900 + 170 * (i * 5 % 7), .35, .03);
        for (var i = 0; i <= tier; i++)
            take.Note(.2 + .09 * i, steps[i], .12, .8);
        return take;
    }
}
