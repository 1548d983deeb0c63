/*
 * Makes the coin sounds of a token safe for Recipes.All; Fill lays down the coins, and some
 * entries add closing notes.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<SafeSounds>]

namespace Quorzel.Sounds;

/// <summary>Coins that fall into a wooden box through its slot: the fuller it is, the higher they ring.</summary>
sealed class SafeSounds : IRecipes
{
    /// <summary>
    /// Closing notes start at the seconds given to Fill, so change both together.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("TokensSafe/FillingUp1.5", Fill(1.25, 8, 0)),
            ("TokensSafe/FillingUp", Fill(2.5, 15, 0)),
            ("TokensSafe/FillingUpToMin", Fill(2.5, 15, 1).Note(2.5, G4, .12).Note(2.64, D5, .16)),
            ("TokensSafe/FillingUpToMax", Fill(2.5, 18, 2).Note(2.5, G4, .12).Note(2.62, B4, .12).Note(2.74, D5, .2)),
            ("TokensSafe/Redeeming", Fill(3.6, 30, 2).Note(3.6, D5, .12).Note(3.74, G4 * 2, .2)),
            ("TokensSafe/Slide", new Take(.4, .5).Paper(0, .3, 900, .5, .08).Wood(.28, 160, .5, .03)),
        ];

    static Take Fill(double seconds, int coins, int fullness)
    {
        // The extra half second holds the closing notes.
        var take = new Take(seconds + .5, .55);
        for (var i = 0; i < coins; i++)
        {
            var at = .02 + i * seconds / coins;
            // Pitch starts at 1300, 1560 or 1820 by fullness and climbs by up to 900; the
            // remainder adds 0 to 360, so neighbouring coins differ.
            take.Wood(at, 1300 + 260 * fullness + 900.0 * i / coins + i * 5 % 7 * 60, .3, .028).Wood(at + .012, 210, .22, .02);
        }
        return take;
    }
}
