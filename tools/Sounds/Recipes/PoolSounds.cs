/*
 * Lists the sounds of a pool table for Recipes.All, made from wooden knocks whose pitch and
 * spacing suggest the size and motion of what is struck.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<PoolSounds>]

namespace Quorzel.Sounds;

sealed class PoolSounds : IRecipes
{
    /// <summary>
    /// Part of the resource path of each sound below.
    /// </summary>
    const string Folder = "InGame/Pool/";

    /// <summary>
    /// Motion is drawn by fading: rail knocks five times at steps of .1 while pitch sinks from 320
    /// to 270 and strength from .6 to .2. The rack's four high clicks are unevenly spaced so that
    /// they sound like separate balls, and a low knock at .24 settles them.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            (Folder + "balls", new Take(.09, .8).Wood(0, 1900, 1, .008).Wood(.001, 2900, .5, .006)),
            (Folder + "cue", new Take(.12, .7).Wood(0, 900, 1, .012).Wood(.004, 420, .5, .014)),
            (Folder + "cushion", new Take(.16, .6).Wood(0, 140, 1.2, .03).Wood(.004, 260, .4, .02)),
            (Folder + "pocket", new Take(.34, .8).Wood(0, 210, 1.2, .03).Wood(.09, 180, .7, .03).Wood(.17, 170, .4, .03)),
            (
                Folder + "rail",
                new Take(.5, .5)
                    .Wood(0, 320, .6, .02)
                    .Wood(.1, 300, .5, .02)
                    .Wood(.2, 290, .4, .02)
                    .Wood(.3, 280, .3, .02)
                    .Wood(.4, 270, .2, .02)
            ),
            (
                Folder + "rack",
                new Take(.42, .8)
                    .Wood(0, 1500, .6, .01)
                    .Wood(.05, 1700, .5, .01)
                    .Wood(.09, 1400, .5, .01)
                    .Wood(.16, 1600, .4, .01)
                    .Wood(.24, 300, .7, .03)
            ),
            (Folder + "message", new Take(.3, .5).Wood(0, 240, .8, .025).Note(.05, D3, .09)),
        ];
}
