/*
 * Describes the sounds of domino tiles, mostly as short knocks of wood laid into Takes, with
 * plucked notes for scores and results. Tiles that are played pair a bright knock with a deeper
 * one about 10 ms later, which gives them the weight of the table.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<DominoSounds>]

namespace Quorzel.Sounds;

sealed class DominoSounds : IRecipes
{
    /// <summary>
    /// The six tile variants differ only in pitch, so that repeated plays do not sound alike: the
    /// bright knock goes from 402 to 512 Hz and the deep one from 176 to 206. The ticking sounds
    /// share a spacing of 70 ms, and Few is the first three knocks of Many. Pluck takes gain before
    /// fade, so the last note of the value counter has a gain of .06 and a fade of .08.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("Dominoes/play_first_tile_1", new Take(.24, .7).Wood(0, 310, 1.2, .02).Wood(.012, 150, .9, .05)),
            .. Enumerable
                .Range(1, 6)
                .Select(i =>
                    ($"Dominoes/play_tile_{i}", new Take(.2, .6).Wood(0, 380 + 22 * i, 1.1, .016).Wood(.01, 170 + 6 * i, .7, .04))
                ),
            ("Dominoes/pick_tile_boneyard", new Take(.16, .45).Wood(0, 420, .8, .015).Paper(.01, .05, 1400, .5, .02)),
            ("Dominoes/tile_added_to_stack", new Take(.14, .4).Wood(0, 460, .8, .014)),
            ("Dominoes/valid_tile_0", new Take(.2, .4).Note(0, D5, .05)),
            ("Dominoes/boneyard_popup_0", new Take(.34, .45).Paper(0, .1, 1100, .9, .08).Wood(.16, 300, .7, .02).Wood(.2, 340, .5, .02)),
            (
                "Dominoes/TilesTickingMany",
                new Take(.39, .4)
                    .Wood(0, 460, .8, .012)
                    .Wood(.07, 480, .8, .012)
                    .Wood(.14, 500, .8, .012)
                    .Wood(.21, 520, .8, .012)
                    .Wood(.28, 540, .8, .012)
            ),
            ("Dominoes/TilesTickingFew", new Take(.25, .4).Wood(0, 460, .8, .012).Wood(.07, 480, .8, .012).Wood(.14, 500, .8, .012)),
            ("Dominoes/TilesTickingSingle", new Take(.12, .4).Wood(0, 480, .8, .012)),
            (
                "Dominoes/tiles_reveal_2",
                new Take(.4, .4)
                    .Paper(0, .08, 1200, .4, .05)
                    .Wood(.08, 420, .5, .012)
                    .Wood(.14, 450, .6, .012)
                    .Wood(.2, 430, .6, .012)
                    .Wood(.26, 470, .5, .012)
            ),
            (
                "Dominoes/TilesValueCounter",
                new Take(.5, .3).Pluck(0, G4, .05, .05).Pluck(.1, A4, .05, .05).Pluck(.2, B4, .05, .05).Pluck(.3, D5, .06, .08)
            ),
            ("Dominoes/LowestTilesValue", new Take(.34, .45).Note(0, G4, .06).Note(.09, B4, .07)),
            ("Dominoes/TieSoundEffect", new Take(.36, .45).Wood(0, 240, .7).Note(.04, G4, .05).Note(.14, G4, .06)),
            ("Dominoes/MergeValues", new Take(.34, .5).Wood(0, 260, .6).Note(.05, G4, .06).Note(.14, D5, .08)),
        ];
}
