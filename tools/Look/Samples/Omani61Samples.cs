/*
 * Opens six-player Omani61 tables in play, near the last cards and while choosing partners, and
 * the two score popups over such a table. Play joins the shared Taken state with a given hand;
 * Show calls Play first and then schedules the popup.
 */
using Quorzel.Look;

[assembly: Samples<Omani61Samples>]

namespace Quorzel.Look;

sealed class Omani61Samples : ISamples
{
    /// <summary>
    /// Stack properties without outer braces, to be placed inside a "stacks" object. Ids run from
    /// 30 to 48 without 35, which the trump card in "omani61" takes.
    /// </summary>
    const string Piles = """
        "stack_deck":{"contains_new":[{"id":30,"val":-1},{"id":31,"val":-1},{"id":32,"val":-1},{"id":33,"val":-1},{"id":34,"val":-1}]},
        "stack_excluded_0":{"contains_new":[{"id":36,"val":0},{"id":37,"val":1},{"id":38,"val":2},{"id":39,"val":3},{"id":40,"val":26},{"id":41,"val":27},{"id":42,"val":28},{"id":43,"val":29}]},
        "stack_excluded_1":{"contains_new":[{"id":44,"val":13},{"id":45,"val":14},{"id":46,"val":15},{"id":47,"val":16},{"id":48,"val":39}]}
        """;

    /// <summary>
    /// Also a fragment, wrapped in braces by Play. In amwal the first list pairs cards with players
    /// 0, 2 and 4, the second with 1, 3 and 5.
    /// </summary>
    const string Taken =
        """ "team_scores":[0,3],"eats":[11,20,0,24,14,4],"amwal":[[[0,12],[4,21],[4,11],[2,25]],[[1,8],[1,34],[3,38],[3,51],[3,9],[5,50]]],"game_options":{"play_timeout":20,"final_score":61}""";

    public static Dictionary<string, Action> All =>
        new()
        {
            ["omani61"] = () => Play($$"""{"stacks":{ "stack_trump":{"contains_new":[{"id":35,"val":33}]}, {{Piles}} },"tarneeb":2}"""),
            ["omani61_last_cards"] = () => Play("""{"stacks":{"stack_pv_3":{"contains_new":[{"id":35,"val":33}]}},"tarneeb":2}"""),
            ["omani61_partners"] = () =>
                new TableSample
                {
                    Module = "Omani61",
                    Players = 6,
                    Mine = [],
                    Closed = 0,
                    Trick = [],
                    State = """{"state":"partnering","partner_chooser":0}""",
                }.Open(),
            ["omani61_taken"] = () => Show("Omani61ScoreAmwalPopup"),
            ["omani61_scores"] = () => Show("Omani61ScorePopup"),
        };

    static void Play(string hand) =>
        new TableSample
        {
            Module = "Omani61",
            Players = 6,
            Mine = [22, 12, 36],
            Closed = 3,
            Trick = [null, null, null, 24, 8, 45],
            State = $$"""{ {{Taken}} }""",
            Hand = hand,
        }.Open();

    static void Show(string popup)
    {
        // The space between the closing braces matters: under $$ two adjacent ones would be read
        // as the end of a placeholder.
        Play($$"""{"stacks":{ {{Piles}} } }""");
        // The popup's name doubles as the last part of its template path, so the two must match.
        Quorzel.Shared.UI.Popups.Core.PopupsScheduler.Show(new(popup) { TemplatePath = "Prefabs/Popups/Games/Omani61/" + popup });
    }
}
