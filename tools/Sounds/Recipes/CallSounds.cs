using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<CallSounds>]

namespace Quorzel.Sounds;

/// <summary>What is said before the first card, where no voice says it.</summary>
sealed class CallSounds : IRecipes
{
    public static IEnumerable<(string Name, Take Take)> All =>
    [
        ("InGame/batak_pass", new Take(.3, .65).Wood(0, 190, 1).Wood(.11, 165, .8)),
        ("InGame/estimation_dash", new Take(.34, .6).Wood(0, 230, .5).Note(.05, D4, .07).Note(.13, A4, .08)),
        ("InGame/estimation_avoid", new Take(.34, .6).Wood(0, 190, .5).Note(.05, A3, .08).Note(.14, G3, .09)),
    ];
}
