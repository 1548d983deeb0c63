/*
 * Opens Batak tables for bidding, choosing trump, a trick in play and the score list. The two
 * asking samples share Ask, which pairs a state name with the JSON of the hand, while the others
 * fill a TableSample themselves. The score sample opens its table first and then calls for the
 * popup.
 */
using Quorzel.Look;

[assembly: Samples<BatakSamples>]

namespace Quorzel.Look;

sealed class BatakSamples : ISamples
{
    /// <summary>
    /// Members without braces, spliced into each state; the commas around them belong to the
    /// templates.
    /// </summary>
    const string Scores = """ "partnering":false,"overall_scores":[12,-5,31,8],"num_rounds":5 """;

    public static Dictionary<string, Action> All =>
        new()
        {
            ["batak_bidding"] = () => Ask("bidding", """{"finished_bidding":[false,false,true,false],"bid":7,"bidder":3,"trump":null}"""),
            ["batak_trump"] = () => Ask("hand_more", """{"bid":8,"bidder":0,"trump":null}"""),
            ["batak_trick"] = () =>
                new TableSample
                {
                    Module = "Batak",
                    State = $$"""{ {{Scores}},"trump":1,"eat_status":[1,0,-1,0],"valid_cards":[0,2] }""",
                    Hand = """{"trump":1,"bid":7,"bidder":3,"num_eaten":[2,0,0,3]}""",
                }.Open(),
            ["batak_scores"] = () =>
            {
                // The popup is called only after this table, with its two tracked rounds, is open.
                new TableSample
                {
                    Module = "Batak",
                    State = $$"""{ {{Scores}},"track_scores":[[[3,4,-5,6],3,5,1,[0,0,0,1]],[[2,-8,7,4],1,8,0,[0,0,0,0]]] }""",
                }.Open();
                ScoreTableButton.ShowScoresPopup();
            },
        };

    /// <summary>
    /// Nothing has been played yet: thirteen cards, all closed, and an empty trick.
    /// </summary>
    static void Ask(string state, string hand) =>
        new TableSample
        {
            Module = "Batak",
            State = $$"""{"state":"{{state}}",{{Scores}} }""",
            Hand = hand,
            Mine = [12, 7, 2, 23, 22, 16, 34, 31, 27, 50, 45, 43, 39],
            Closed = 13,
            Trick = [],
        }.Open();
}
