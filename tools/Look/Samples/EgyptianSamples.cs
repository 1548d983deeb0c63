/*
 * Opens Egyptian Tarneeb tables: Ask for the bidding, Play for a trick under way and for the
 * scores.
 */
using Quorzel.Look;

[assembly: Samples<EgyptianSamples>]

namespace Quorzel.Look;

sealed class EgyptianSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["egyptian_opening"] = () => Ask("[7,7,7,7,7]", """{"bidder":-1,"bid":0,"bid_suit":4}"""),
            ["egyptian_bidding"] = () => Ask("[10,10,9,9,9]", """{"bidder":3,"bid":9,"bid_suit":2}"""),
            ["egyptian_doubled"] = () => Ask("[10,10,9,9,9]", """{"bidder":0,"bid":9,"bid_suit":2}""", multiplier: 2),
            ["egyptian_trick"] = () => Play(multiplier: 4),
            ["egyptian_scores"] = () =>
            {
                // The table comes first, so that the scores popup has its track_scores to show.
                Play(multiplier: 1);
                VavaderSamples.ShowScores();
            },
        };

    /// <summary>
    /// Cuts the closing brace off hand and appends the shared members, so hand must be an object
    /// with at least one member and nothing after the brace: {"bid":9} becomes
    /// {"bid":9,"next_bidder":0,...}. The lowest bids are pasted in as a JSON array.
    /// </summary>
    static void Ask(string lowest, string hand, int multiplier = 1) =>
        new TableSample
        {
            Module = "TarneebEgyptian",
            State = $$"""{"state":"hand_more","multiplier":{{multiplier}},"min_bid":{{lowest}},"out_of_call":[false,true,true,false]}""",
            Hand = hand[..^1] + ""","next_bidder":0,"tarneeb":null,"finished_bidding":[false,true,true,false]}""",
            Mine = [12, 11, 10, 8, 6, 25, 22, 16, 37, 33, 51, 47, 44],
            Closed = 13,
            Trick = [],
        }.Open();

    static void Play(int multiplier) =>
        new TableSample
        {
            Module = "TarneebEgyptian",
            State =
                $$"""{"multiplier":{{multiplier}},"track_scores":[[[0,9],1,7,1,true,1],[[16,0],0,8,-1,true,2],[[6,-9],3,9,3,false,1]]}""",
            Hand = """{"bidder":3,"bid":9,"tarneeb":2}""",
        }.Open();
}
