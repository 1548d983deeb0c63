/*
 * Describes the sounds of emotes as strokes timed against the figure's movement, so shifting a
 * start time puts sound and picture out of step. Repeated strokes go through Each, which hands
 * every round its number and its offset in seconds, and Laugh builds on it for the two laughing
 * faces. The drum instead folds a list of beats into one take.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<EmoteSounds>]

namespace Quorzel.Sounds;

/// <summary>What emotes sound like. A recording begins with the figure's first frame and keeps time with it.</summary>
sealed class EmoteSounds : IRecipes
{
    /// <summary>
    /// Hits in seconds. The drum picks its deep ones by index, 0, 3 and 5, so .2, .95 and 1.4; a
    /// beat put in between would move them.
    /// </summary>
    static readonly double[] beats = [.2, .5, .8, .95, 1.25, 1.4, 1.55, 1.7];

    /// <summary>
    /// The purr's loudness follows one sine wave over its 36 strokes, from .5 up to .8, down to .2
    /// and back. The coffee's pitch rises by 18 Hz a stroke with a jitter on top: strokes 0 to 3
    /// give 700, 898, 1096 and 844.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("Emotes/Happy", Laugh(new(.95, .5), count: 4, pace: .17, pitch: 185)),
            ("Emotes/Sad", new Take(2.1, .5).Paper(.45, .03, 3100, .5, .14).Note(.85, A4, .16).Note(1.13, G4, .16).Note(1.45, D4, .22)),
            ("Emotes/SmileWithTeeth", Laugh(new(1.6, .55), count: 9, pace: .15, pitch: 225)),
            ("Emotes/Angry", new Take(1.6, .45).Paper(.5, .1, 5200, 1, .1).Paper(1, .12, 5600, 1, .1)),
            (
                "Emotes/Confused",
                Each(6, .09, new Take(1.9, .45).Throat(.4, .5, 140, 235, 1, 420), (take, i, at) =>
                    take.Paper(1.1 + at, .018, i % 2 == 0 ? 2600 : 3200, .4, .012)
                )
            ),
            (
                "Emotes/Joy",
                Each(17, .083, new Take(1.85, .4), (take, i, at) => take.Throat(.3 + at, .08, 620 + 6 * i, i % 2 == 0 ? 760 : 560, 1, 1350))
            ),
            (
                "Emotes/Camel",
                Each(4, .3, new Take(1.7, .45), (take, i, at) => take.Paper(.2 + at, .03, 620, .8, .03).Paper(.33 + at, .02, 980, .5, .02))
                    .Wood(1.5, 1250, 1.1, .014)
            ),
            (
                "Emotes/Tortoise",
                Each(4, .6, new Take(2.3, .5), (take, i, at) =>
                    take.Wood(at, i % 2 == 0 ? 150 : 175, 1, .04).Glass(.3 + at, 2350, .16).Glass(.36 + at, 2620, .1)
                )
            ),
            (
                "Emotes/Cat",
                Each(36, .039, new Take(1.65, .4), (take, i, at) =>
                        take.Paper(at, .011, i % 18 < 9 ? 170 : 210, .5 + .3 * Math.Sin(i / 18.0 * Math.PI), .004)
                    )
                    .Wood(1.45, 460, .5, .014)
            ),
            (
                "Emotes/Coffee",
                Each(40, .02, new Take(1.95, .4), (take, i, at) => take.Paper(.55 + at, .012, 700 + 18 * i + i * 7 % 5 * 90, .35, .006))
                    .Wood(1.7, 980, 1, .02)
                    .Wood(1.76, 1040, .4, .016)
            ),
            (
                "Emotes/Bead",
                new Take(2.4, .45).Wood(.25, 620, .7, .016).Wood(.75, 540, .7, .016).Glass(1.72, 1760, .8).Glass(1.78, 2637, .5)
            ),
            (
                "Emotes/Drum",
                beats
                    .Select((at, i) => (at, IsDeep: i is 0 or 3 or 5))
                    .Aggregate(new Take(2, .65), (take, hit) =>
                        hit.IsDeep
                            ? take.Wood(hit.at, 92, 1.3, .07).Paper(hit.at, .012, 420, .5)
                            : take.Wood(hit.at, 330, .6, .02).Paper(hit.at, .01, 2300, .8)
                    )
            ),
        ];

    /// <summary>
    /// Each syllable fills .8 of the pace, leaving a short gap, and glides down. The next one
    /// starts lower and softer. For "Happy" the first falls from about 204 to 170 Hz. The count
    /// must stay below 16, as the loudness 1 - .07 * i turns negative at i = 15.
    /// </summary>
    static Take Laugh(Take take, int count, double pace, double pitch) =>
        Each(count, pace, take, (all, i, at) =>
            all.Throat(.15 + at, pace * .8, pitch * (1.1 - .03 * i), pitch * (.92 - .03 * i), 1 - .07 * i)
        );

    /// <summary>
    /// Calls lay with offsets 0, pace, 2 * pace and so on. What a stroke returns is ignored, so lay
    /// must change the take it is given. That same take comes back for further chaining, untouched
    /// if the count is 0.
    /// </summary>
    static Take Each(int count, double pace, Take take, Action<Take, int, double> lay)
    {
        for (var i = 0; i < count; i++)
            lay(take, i, i * pace);
        return take;
    }
}
