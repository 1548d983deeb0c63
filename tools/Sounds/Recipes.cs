/*
 * Describes short game sounds as strokes of wood, paper and string laid into a Take, which
 * Program.cs encodes under the same names. A stroke's first argument is its start in seconds. The
 * helpers take a Take, add strokes from a given moment on and return it, so calls can be chained
 * or nested, the innermost being laid first. The takes are built afresh on each read of All.
 */
namespace Quorzel.Sounds;

/// <summary>Every sound by its resource path. Dry, close and wooden; only shuffling lasts longer than 400 ms.</summary>
static class Recipes
{
    /// <summary>
    /// Pitches in hertz. D3, D4 and D5 are octaves, so each is twice the one before.
    /// </summary>
    const double D3 = 146.83, G3 = 196, A3 = 220, D4 = 293.66, G4 = 392, A4 = 440, B4 = 493.88, D5 = 587.33;

    /// <summary>
    /// A name is also the path below the sounds folder, so renaming an entry moves its file. In
    /// "turn" the inner Note lays G3 at 0, and the outer one adds G4 12 ms later at .35 of the
    /// gain. The games tab lies a whole tone above D4, at about 330 Hz.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
    [
        ("InGame/card_played", Card(new(.16, .6), 0)),
        ("InGame/handgame_tarkeeb", Card(Card(new(.3, .6), 0), .11)),
        ("InGame/trix_queen", Card(new Take(.24, .7), 0).Wood(.002, 150, 1.1)),
        ("InGame/trix_king", Card(new Take(.3, .75), 0).Wood(.002, 125, 1.3).Wood(.09, 150, .5)),
        ("InGame/shuffle", Shuffle()),
        ("Shared/CardDealing", new Take(.15, .45).Paper(0, .018, 3400, .8, .045).Paper(.06, .012, 1500, 1.1).Wood(.06, 170, .12, .02)),
        ("InGame/collect", new Take(.34, .45).Paper(0, .06, 1900, .9, .12).Paper(.07, .04, 3000, .6, .08).Paper(.235, .014, 1300, 1.5).Wood(.235, 160, .25, .025)),
        ("InGame/pass", new Take(.3, .65).Wood(0, 205, 1).Wood(.125, 190, .8)),
        ("InGame/refuse", new Take(.16, .45).Wood(0, 140, 1, .024)),
        ("InGame/tick", new Take(.05, .3).Wood(0, 1150, 1, .007)),

        ("InGame/turn", Note(Note(new(.39, .6), 0, G3, .13), .012, G4, .08, .35)),
        ("InGame/in_hand", Note(new Take(.36, .5).Wood(0, 180, .35), .06, D3, .11)),
        ("InGame/win", Rise(D4, A4)),
        ("InGame/lose", Note(Note(new(.39, .5), 0, A3, .08), .15, D3, .09)),
        ("InGame/zodada_deal_winner", Rise(G4, D5)),
        ("InGame/game_conclusion", Note(Note(Note(new(.39, .6), 0, D4, .07), .08, G4, .07), .16, B4, .09)),
        ("InGame/new_player", Note(new Take(.28, .4).Wood(0, 230, .3), .03, A4, .07)),
        ("InGame/leave_game", Note(new Take(.28, .4).Wood(0, 190, .3), .03, D4, .07)),
        ("InGame/general_chat", new Take(.2, .4).Wood(0, 620, 1, .022).Wood(.075, 830, .9, .022)),
        ("UI/notification", Note(Note(new(.36, .5), 0, A4, .06), .09, D5, .09)),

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

    /// <summary>The card's flat slap, its edge, and the table below the cloth.</summary>
    static Take Card(Take take, double at) =>
        take.Paper(at, .011, 2300, 1.6).Paper(at, .028, 850, 1.1).Wood(at + .001, 135, .3, .02);

    /// <summary>Two halves that run into each other, ever faster, and are squared on the table.</summary>
    static Take Shuffle()
    {
        // The last stroke below starts at about .73 s, which leaves some .2 s for it to die away.
        var take = new Take(.95, .5);
        var at = 0.0;
        // The gap shrinks from 30 ms to 12.6 ms, so the 30 strokes take about .64 s together.
        // Pitch runs through five steps and loudness through three, so the pattern repeats only
        // after 15 strokes.
        for (var i = 0; i < 30; i++)
        {
            // The result is dropped here, which works because a stroke changes the take it is
            // called on.
            take.Paper(at, .006, 2000 + i % 5 * 320, .55 + i % 3 * .15);
            at += .03 - i * .0006;
        }
        return take.Paper(at, .03, 1500, .5, .06).Paper(at + .09, .014, 1200, 1.5).Wood(at + .09, 150, .4, .025);
    }

    /// <summary>A string with the tap of the plectrum.</summary>
    static Take Note(Take take, double at, double pitch, double fade, double gain = 1) =>
        take.Pluck(at, pitch, gain, fade).Wood(at, pitch * 1.5, gain * .06, .01);

    /// <summary>
    /// Both uses climb by a fifth, D4 to A4 and G4 to D5, with the second note .13 s after the
    /// first.
    /// </summary>
    static Take Rise(double first, double second) => Note(Note(new(.39, .6), 0, first, .08), .13, second, .1);

    static Take Tab(double pitch) => new Take(.12, .35).Wood(0, pitch, 1, .022);

    /// <summary>
    /// Two dull knocks, the second 70 ms later and softer. The pitch falls in the first two
    /// variants and rises in the third.
    /// </summary>
    static Take Locked(double first, double second) => new Take(.2, .4).Wood(0, first, 1, .02).Wood(.07, second, .8, .02);
}
