using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<RewardSounds>]

namespace Quorzel.Sounds;

/// <summary>Prizes, and the levels that lead to them. The last of a road ends on the octave.</summary>
sealed class RewardSounds : IRecipes
{
    public static IEnumerable<(string Name, Take Take)> All =>
    [
        ("GameEvent/play_level", new Take(.3, .5).Wood(0, 300, .7, .02).Note(.05, G4, .1)),
        ("GameEvent/prize_open_popup", new Take(.26, .4).Paper(0, .04, 1600, .5, .03).Note(.05, B4, .08, .7)),
        ("GameEvent/open_claim", new Take(.4, .6).Wood(0, 190, 1, .03).Note(.08, D4, .09).Note(.17, A4, .11)),
        ("GameEvent/open_claim_last_level", new Take(.6, .65).Wood(0, 160, 1, .04).Note(.08, D4, .1).Note(.18, G4, .1).Note(.28, B4, .1).Note(.38, D5, .14)),
        ("GameEvent/claim_last_level", new Take(.55, .65).Note(0, G4, .1).Note(.1, B4, .1).Note(.2, D5, .12).Note(.32, G4 * 2, .14)),
        ("Rewards/card_appears", new Take(.36, .5).Paper(0, .09, 900, .6, .06).Wood(.15, 150, .6, .03).Note(.16, D4, .1, .5)),
        ("Rewards/card_turns", new Take(.2, .5).Paper(0, .05, 1800, .7, .03).Card(.09)),
    ];
}
