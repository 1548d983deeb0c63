/*
 * Gives the first-visit screens and the yearly look back their sounds, entered for Recipes.All by
 * the assembly attribute. The numbered steps share the helper Wakes and differ in pitch alone, so
 * a change there reaches both the Onboarding and the Year series.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<FirstStepSounds>]

namespace Quorzel.Sounds;

/// <summary>Screens that open to a new player, and the look back at a year. Pictures wake up one step higher each.</summary>
sealed class FirstStepSounds : IRecipes
{
    /// <summary>
    /// Year/step_1 to step_5 climb D4, G4, A4, B4, D5, and Year/win runs up to the same D5. In
    /// trophy_road_movement the knock at .3 closes the slide.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("Onboarding/unlocking_clubs", new Take(.8, .6).Wood(0, 170, 1, .03).Note(.1, D4, .1).Note(.22, G4, .1).Note(.34, B4, .16)),
            ("Onboarding/unlocking_events", new Take(.8, .6).Wood(0, 190, 1, .03).Note(.1, G4, .1).Note(.22, A4, .1).Note(.34, D5, .16)),
            (
                "Onboarding/pillars_entering",
                new Take(.5, .4).Paper(0, .12, 700, .5, .08).Paper(.1, .12, 800, .5, .08).Paper(.2, .12, 900, .5, .08)
            ),
            ("Onboarding/artwork_activation_1", Wakes(G4)),
            ("Onboarding/artwork_activation_2", Wakes(A4)),
            ("Onboarding/artwork_activation_3", Wakes(B4)),
            ("Onboarding/trophy_road_movement", new Take(.5, .4).Paper(0, .3, 1100, .4, .15).Wood(.3, 260, .5, .02)),
            ("Year/step_1", Wakes(D4)),
            ("Year/step_2", Wakes(G4)),
            ("Year/step_3", Wakes(A4)),
            ("Year/step_4", Wakes(B4)),
            ("Year/step_5", Wakes(D5)),
            ("Year/win", new Take(.8, .65).Note(0, D4, .1).Note(.1, G4, .1).Note(.2, B4, .1).Note(.32, D5, .18)),
        ];

    /// <summary>
    /// The knock at 320 stays fixed and the note follows .04 later, so the ear compares the notes
    /// alone.
    /// </summary>
    static Take Wakes(double pitch) => new Take(.34, .5).Wood(0, 320, .6, .02).Note(.04, pitch, .12);
}
