/*
 * Holds the short sounds of buttons, notices and the navigation bar, entered for Recipes.All by
 * the assembly attribute; open tabs go through Tab and locked ones through Locked.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<InterfaceSounds>]

namespace Quorzel.Sounds;

sealed class InterfaceSounds : IRecipes
{
    /// <summary>
    /// D4 * 9 / 8 is a whole tone above D4, so the five tabs climb a five-note scale in the order
    /// listed.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("UI/notification", new Take(.36, .5).Note(0, A4, .06).Note(.09, D5, .09)),
            ("UI/button", new Take(.08, .4).Wood(0, 420, 1, .014)),
            ("UI/pop_up", new Take(.17, .4).Paper(0, .03, 1400, .5, .05).Wood(.055, 300, .5, .02)),
            ("NavigationBar/navigation_store", Tab(D4)),
            ("NavigationBar/navigation_games", Tab(D4 * 9 / 8)),
            ("NavigationBar/navigation_home", Tab(G4)),
            ("NavigationBar/navigation_clubs", Tab(A4)),
            ("NavigationBar/navigation_events", Tab(B4)),
            ("NavigationBar/locked_feature_1", Locked(155, 148)),
            ("NavigationBar/locked_feature_2", Locked(165, 150)),
            ("NavigationBar/locked_feature_3", Locked(148, 158)),
        ];

    /// <summary>
    /// One knock tuned to a note of the scale.
    /// </summary>
    static Take Tab(double pitch) => new Take(.12, .35).Wood(0, pitch, 1, .022);

    /// <summary>
    /// Two low knocks .07 apart, the second weaker; variants 1 and 2 step down, while variant 3
    /// steps up from 148 to 158.
    /// </summary>
    static Take Locked(double first, double second) => new Take(.2, .4).Wood(0, first, 1, .02).Wood(.07, second, .8, .02);
}
