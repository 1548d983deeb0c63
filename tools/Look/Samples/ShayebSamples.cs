/*
 * Opens the Shayeb table in three situations that differ only in the passed flags and the
 * took_card value.
 */
using Quorzel.Look;

[assembly: Samples<ShayebSamples>]

namespace Quorzel.Look;

sealed class ShayebSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["shayeb"] = () => Open("true,true,true,true", "true"),
            ["shayeb_draw"] = () => Open("true,true,true,true", "false"),
            ["shayeb_discard"] = () => Open("true,false,false,false", "null"),
        };

    /// <summary>
    /// Both arguments go into the JSON as they stand, so they must be valid there: four flags
    /// parted by commas, and true, false or null.
    /// </summary>
    static void Open(string passed, string tookCard)
    {
        // Written before the table opens, so that a value stored by an earlier run does not carry
        // over.
        StorageHelper.ES3_Save(StorageHelper.ShayebDiscardPhaseKey, false);
        // Every sixth place, from 5 to 23, stays empty, which leaves 20 pairs. Place 7 holds cards
        // 7 and 20.
        new MeldSample
        {
            Module = "Shayeb",
            Mine = [3, 16, 7, 9, 12, 25, 11, 30],
            Closed = 9,
            Melds = Enumerable
                .Range(0, 24)
                .Where(place => place % 6 < 5)
                .ToDictionary(place => place, place => new[] { place % 11, place % 11 + 13 }),
            Fire = [],
            State =
                $$"""{"partnering":false,"round":"1","num_rounds":5,"overall_scores":[3,0,2,1],"team_scores":null,"passed":[{{passed}}],"took_card":{{tookCard}},"draw_from":3}""",
        }.Open();
    }
}
