using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<DominoSounds>]

namespace Quorzel.Sounds;

sealed class DominoSounds : IRecipes
{
    public static IEnumerable<(string Name, Take Take)> All =>
    [
        ("Dominoes/play_first_tile_1", new Take(.24, .7).Wood(0, 310, 1.2, .02).Wood(.012, 150, .9, .05)),
        .. Enumerable.Range(1, 6).Select(i => ($"Dominoes/play_tile_{i}", new Take(.2, .6).Wood(0, 380 + 22 * i, 1.1, .016).Wood(.01, 170 + 6 * i, .7, .04))),
        ("Dominoes/pick_tile_boneyard", new Take(.16, .45).Wood(0, 420, .8, .015).Paper(.01, .05, 1400, .5, .02)),
        ("Dominoes/tile_added_to_stack", new Take(.14, .4).Wood(0, 460, .8, .014)),
        ("Dominoes/valid_tile_0", new Take(.2, .4).Note(0, D5, .05)),
        ("Dominoes/boneyard_popup_0", new Take(.34, .45).Paper(0, .1, 1100, .9, .08).Wood(.16, 300, .7, .02).Wood(.2, 340, .5, .02)),
        ("Dominoes/TilesTickingMany", new Take(.39, .4).Wood(0, 460, .8, .012).Wood(.07, 480, .8, .012).Wood(.14, 500, .8, .012).Wood(.21, 520, .8, .012).Wood(.28, 540, .8, .012)),
        ("Dominoes/MergeValues", new Take(.34, .5).Wood(0, 260, .6).Note(.05, G4, .06).Note(.14, D5, .08)),
    ];
}
