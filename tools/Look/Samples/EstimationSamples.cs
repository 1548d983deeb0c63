/*
 * Opens Estimation tables at each stage of a hand, from the dash calls to the score table. Ask
 * builds the stages where the player at seat 0 has to answer or wait, joining JSON fragments into
 * one state. The trick and the scores open their own tables, as they need other members.
 */
using Quorzel.Look;

[assembly: Samples<EstimationSamples>]

namespace Quorzel.Look;

sealed class EstimationSamples : ISamples
{
    /// <summary>
    /// A fragment without braces, to be set between other members. The outer spaces keep its quotes
    /// apart from the raw string's delimiters.
    /// </summary>
    const string Scores = """ "partnering":false,"overall_scores":[112,-25,31,88],"num_rounds":18,"round":7 """;

    /// <summary>
    /// Within an entry the values have to agree. In the estimate, bidder 1 holds bid 6, so
    /// estimations has 6 at index 1, and the null at index 0 goes with next_bidder 0.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["estimation_dash"] = () => Ask("blind_dashing", """ "made_dash_call":[false,true,false,true] """),
            ["estimation_waiting"] = () => Ask("blind_dashing", """ "made_dash_call":[true,true,false,true] """),
            ["estimation_avoid"] = () =>
                Ask(
                    "avoiding",
                    """ "confirmation":false """,
                    """{"ask_for_avoid":[true,false,false,false],"avoiding":[false,false,false,false]}"""
                ),
            ["estimation_bidding"] = () =>
                Ask(
                    "hand_more",
                    """ "confirmation":false """,
                    """{"next_bidder":0,"bid":5,"bid_suit":2,"tarneeb":2,"bidder":1,"states":["","","d",""]}"""
                ),
            ["estimation_confirming"] = () =>
                Ask("hand_more", """ "confirmation":true """, """{"next_bidder":0,"bid":6,"bid_suit":-1,"tarneeb":-1,"bidder":0}"""),
            ["estimation_estimate"] = () =>
                Ask(
                    "estimation",
                    """ "suit_to_follow":null """,
                    """{"next_bidder":0,"bid":6,"bid_suit":1,"tarneeb":1,"bidder":1,"risk_index":0,"estimations":[null,6,4,0],"num_eaten":[0,0,0,0],"states":["","b","",""]}"""
                ),
            ["estimation_super_call"] = () =>
                Ask(
                    "estimation",
                    """ "suit_to_follow":1,"multiplier":2 """,
                    """{"next_bidder":0,"bid":0,"bid_suit":1,"tarneeb":1,"bidder":-1,"estimations":[null,null,4,3]}"""
                ),
            ["estimation_trick"] = () =>
                new TableSample
                {
                    Module = "Estimation",
                    State = $$"""{ {{Scores}},"total_risk":-2,"multiplier":2 }""",
                    Hand =
                        """{"next_bidder":-1,"bid":5,"bid_suit":-1,"tarneeb":-1,"bidder":1,"estimations":[2,5,1,3],"num_eaten":[1,1,2,0],"states":["rr","b","","w"]}""",
                }.Open(),
            ["estimation_scores"] = () =>
            {
                // In each track_scores row, the last number but one is the sum of the third item
                // less 13: 5+5+1+3 gives 1, 2+1+7+1 gives -2, 6+2+3+4 gives 2. Keep this when
                // changing a row.
                new TableSample
                {
                    Module = "Estimation",
                    State = $$"""
                        { {{Scores}},"track_scores":[
                            [[25,-2,11,33],1,[5,5,1,3],-1,["r","b","","w"],[5,3,1,3],1,1],
                            [[0,0,0,0],2,[2,1,7,1],0,["","","b","rr"],[3,2,6,2],-2,1],
                            [[-42,24,-4,24],0,[6,2,3,4],3,["b","","","r"],[5,2,4,2],2,2]] }
                        """,
                }.Open();
                // Runs after Open, because the popup shows the scores of the table that is open.
                ScoreTableButton.ShowScoresPopup();
            },
        };

    /// <summary>
    /// A comma stands before members, so it must hold at least one member and no braces of its own.
    /// Without a hand the table gets an empty object, as in the dash calls.
    /// </summary>
    static void Ask(string state, string members, string hand = "{}") =>
        new TableSample
        {
            Module = "Estimation",
            State = $$"""{"state":"{{state}}",{{Scores}},{{members}} }""",
            Hand = hand,
            Mine = [12, 7, 2, 23, 22, 16, 34, 31, 27, 50, 45, 43, 39],
            Closed = 13,
            Trick = [],
        }.Open();
}
