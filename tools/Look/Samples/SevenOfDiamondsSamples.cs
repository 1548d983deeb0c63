/*
 * Opens the table of the SevenOfDiamondsPartner module in its doubling phase, with rows on the
 * table, as a replay and at the end of a round. States are put together from JSON fragments
 * without outer braces, which Open adds. The result and score samples open the table first and
 * then a popup over it.
 */
using Quorzel.Look;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<SevenOfDiamondsSamples>]

namespace Quorzel.Look;

sealed class SevenOfDiamondsSamples : ISamples
{
    /// <summary>
    /// A list of properties without braces or outer commas; whoever joins it to others writes the
    /// comma.
    /// </summary>
    const string Scores = """ "overall_scores":[320,140],"team_scores":[320,140],"game_options":{"play_timeout":30,"final_score":500} """;
    /// <summary>
    /// The two hands must add up to the overall scores: 0 and 320 make 320, 140 and 0 make 140.
    /// </summary>
    const string Hands =
        """ "track_scores":[[[0,140],1,[[12,25],[],[3,4,7],[9,10]],false],[[320,0],2,[[],[38,20,15],[8],[51,46]],true]] """;

    public static Dictionary<string, Action> All =>
        new()
        {
            ["sevens_doubling"] = () => Open($$""" "state":"doubling","multiplier":1,"passed":[false,false,false,true],{{Scores}} """),
            ["sevens_trebling"] = () =>
                Open($$""" "state":"doubling","multiplier":2,"multiplier_changed_by":3,"passed":[false,true,false,false],{{Scores}} """),
            ["sevens_rows"] = () => Open($$""" "multiplier":3,"multiplier_changed_by":1,"valid_cards":[1,4],{{Scores}} """, Rows),
            ["sevens_replay"] = () => Open(Scores, Rows, isRecorded: true),
            ["sevens_result"] = () =>
            {
                Open($$""" "multiplier":1,{{Scores}},{{Hands}} """);
                PopupsScheduler.Show(
                    new BasePopup("SevenDiamondsRoundPopUp")
                    {
                        TemplatePath = "Prefabs/Popups/Games/SevenOfDiamondsPartner/SevenDiamondsRoundPopup",
                    }
                );
            },
            ["sevens_scores"] = () =>
            {
                Open($$""" {{Scores}},{{Hands}} """);
                ScoreTableButton.ShowScoresPopup();
            },
        };

    /// <summary>Their ids come after those of the hands.</summary>
    static string Rows =>
        $$""" "stacks":{{{Row(0, 33, 3, 4, 5, 6)}},{{Row(1, 37, 18)}},{{Row(2, 38, [.. Enumerable.Range(26, 13)])}},{{Row(3, 51)}}} """;

    /// <summary>
    /// The id counts up with each card, so Row(0, 33, 3, 4, 5, 6) uses 33 to 36 and the next row
    /// starts at 37. The row of thirteen takes 38 to 50, and the last, at 51, is empty. Adding a
    /// card to a row means moving the start of the rows after it.
    /// </summary>
    static string Row(int suit, int id, params int[] cards) =>
        $$""" "stack_t_{{suit}}":{"contains_new":[{{string.Join(',', cards.Select(card => $$"""{"id":{{id++}},"val":{{card}}}"""))}}]} """;

    /// <summary>
    /// The outermost braces of each string are literal, so an empty hand becomes the object {}.
    /// </summary>
    static void Open(string state, string hand = "", bool isRecorded = false) =>
        new TableSample
        {
            Module = "SevenOfDiamondsPartner",
            State = $"{{{state}}}",
            Hand = $"{{{hand}}}",
            Trick = [],
            IsRecorded = isRecorded,
        }.Open();
}
