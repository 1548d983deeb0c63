/*
 * Describes three sounds for dealing in property: a rattle of three high knocks, a card with a
 * wooden thud 4 ms behind it, and three rising notes for a full set.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<DealSounds>]

namespace Quorzel.Sounds;

sealed class DealSounds : IRecipes
{
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("InGame/bank_davov", new Take(.26, .45).Wood(0, 980, .5, .012).Wood(.05, 1240, .45, .012).Wood(.11, 1100, .35, .012)),
            ("InGame/property_card", new Take(.2, .55).Card(0).Wood(.004, 190, .7)),
            ("InGame/full_set_davov", new Take(.39, .55).Note(0, D4, .06).Note(.08, A4, .08).Note(.16, D5, .1)),
        ];
}
