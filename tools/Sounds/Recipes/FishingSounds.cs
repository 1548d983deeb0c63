/*
 * Lists the sounds of a card game's captures, calls and counter, entered for Recipes.All by the
 * assembly attribute.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<FishingSounds>]

namespace Quorzel.Sounds;

sealed class FishingSounds : IRecipes
{
    /// <summary>
    /// From darba to ashra the knocks grow from one to three, and the first gets lower and
    /// stronger: 190 at 1, 160 at 1.2, 125 at 1.4. It starts .004 after the card, so both are heard
    /// as one blow.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("InGame/basra", new Take(.39, .6).Card(0).Note(.05, D4, .07).Note(.14, A4, .09)),
            ("InGame/ronda", new Take(.34, .5).Wood(0, 230, .6).Note(.05, G4, .06).Note(.14, A4, .07)),
            ("InGame/tringa", new Take(.39, .5).Wood(0, 230, .6).Note(.04, G4, .05).Note(.11, A4, .05).Note(.18, B4, .07)),
            ("InGame/misa", new Take(.3, .5).Paper(0, .08, 1700, .8, .1).Wood(.13, 260, .6)),
            // Each blow is harder than the one before it.
            ("InGame/darba", new Take(.2, .65).Card(0).Wood(.004, 190, 1)),
            ("InGame/khamsa", new Take(.28, .7).Card(0).Wood(.004, 160, 1.2).Wood(.1, 190, .7)),
            ("InGame/ashra", new Take(.36, .75).Card(0).Wood(.004, 125, 1.4).Wood(.09, 160, .9).Wood(.18, 190, .7)),
            ("InGame/counter", new Take(.06, .35).Wood(0, 860, 1, .01)),
        ];
}
