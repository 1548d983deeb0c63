/*
 * Describes the sounds of opening a pack, from the first tap to the claim, as strokes laid into
 * Takes. Paper stands for the wrapping, Card for the cards, and notes and glass for what is found.
 * Card reveals come from Reveal, which draws on the shared scale; the legendary one adds two glass
 * strokes on top. Numbered series are made from a range, so that their pitch climbs with the
 * number.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<CollectableSounds>]

namespace Quorzel.Sounds;

/// <summary>A pack that is torn open, the cards in it, and what they unlock. The rarer a card, the more notes it has.</summary>
sealed class CollectableSounds : IRecipes
{
    /// <summary>
    /// Ends in a slash because names are simply appended to it.
    /// </summary>
    const string Folder = "Collectables/";

    /// <summary>
    /// Must rise and hold five notes, as Reveal counts on that length when it centres its run.
    /// </summary>
    static readonly double[] scale = [D4, G4, A4, B4, D5];

    /// <summary>
    /// The twelve summary items climb from 394 to 768 Hz in steps of 34, and the four card impacts
    /// from 480 to 660 in steps of 60.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            (Folder + "music", Songs.Play(Songs.Rast, 130.81, beat: .42, seed: 12, bars: 12)),
            (Folder + "tap", new Take(.06, .35).Wood(0, 520, .8, .014)),
            (Folder + "pack_reveal", new Take(.5, .5).Paper(0, .16, 900, .8, .12).Wood(.28, 190, 1, .05)),
            (Folder + "pack_idle", new Take(2.6, .16).Card(0).Paper(0, .3, 1500, .5, .25).Paper(1.4, .3, 1300, .5, .25)),
            (
                Folder + "pack_open",
                new Take(.7, .55)
                    .Paper(0, .05, 3200, .9, .02)
                    .Paper(.06, .05, 3600, .9, .02)
                    .Paper(.12, .05, 4000, 1, .02)
                    .Paper(.2, .14, 2600, 1, .03)
            ),
            (Folder + "pack_open_glow", new Take(.9, .4).Note(0, D4, .25).Note(.08, A4, .25).Glass(.16, 1760, .25)),
            (Folder + "pack_movement", new Take(.4, .4).Paper(0, .12, 700, .8, .08)),
            (Folder + "pack_shoot", new Take(.25, .45).Wood(0, 170, 1, .04).Paper(.02, .06, 1400, .6)),
            (Folder + "card_shuffle", new Take(.12, .4).Card(0)),
            (Folder + "card_shoot", new Take(.3, .45).Card(0).Paper(.03, .1, 1900, .5)),
            (Folder + "item_shoot", new Take(.3, .45).Wood(0, 620, .7, .02).Paper(.02, .1, 1500, .5)),
            (Folder + "reveal_card_common", Reveal(1)),
            (Folder + "reveal_card_rare", Reveal(2)),
            (Folder + "reveal_card_epic", Reveal(4)),
            (Folder + "reveal_card_legendary", Reveal(5).Glass(.62, 2350, .3).Glass(.74, 3140, .25)),
            (Folder + "reveal_item_common", new Take(.3, .45).Glass(0, 1480, .3).Wood(0, 700, .5, .02)),
            (Folder + "reveal_item_rare", new Take(.5, .45).Glass(0, 1480, .3).Glass(.1, 1980, .3).Glass(.2, 2350, .25)),
            (Folder + "summary_start", new Take(.6, .5).Paper(0, .12, 1100, .6, .06).Note(.1, G4, .1).Note(.2, D5, .16)),
            .. Enumerable
                .Range(1, 12)
                .Select(i => (Folder + $"summary_item_{i}", new Take(.14, .4).Wood(0, 360 + 34 * i, .9, .02).Card(.01))),
            (Folder + "summary_move", new Take(.4, .45).Paper(0, .14, 1300, .8, .1)),
            (Folder + "summary_impact_item", new Take(.22, .4).Glass(0, 1660, .35).Wood(0, 900, .4, .02)),
            .. Enumerable
                .Range(1, 4)
                .Select(i => (Folder + $"summary_impact_card_{i}", new Take(.12, .4).Card(0).Wood(.01, 420 + 60 * i, .6, .02))),
            (
                Folder + "claim_reveal",
                new Take(1.1, .5).Note(0, D4, .12).Note(.12, G4, .12).Note(.24, B4, .14).Note(.4, D5, .3).Glass(.5, 2350, .25)
            ),
            (Folder + "claim_move", new Take(.5, .45).Paper(0, .16, 1200, .8, .12).Wood(.44, 520, .8, .03)),
        ];

    /// <summary>
    /// Takes 1 to 5 notes; with more, the index would leave the scale. The take grows by .1 s a
    /// note, so the five of a legendary card get .85 s, enough for the glass added at .62 and .74.
    /// </summary>
    static Take Reveal(int notes)
    {
        var take = new Take(.35 + .1 * notes, .5).Card(0);
        // The run starts at (5 - notes) / 2, rounded down, to sit near the middle of the scale:
        // one note plays A4, two play G4 and A4, four play D4 to B4. Later notes fade more slowly,
        // so the last one lingers.
        for (var i = 0; i < notes; i++)
            take.Note(.04 + .09 * i, scale[i + (5 - notes) / 2], .12 + .03 * i);
        return take;
    }
}
