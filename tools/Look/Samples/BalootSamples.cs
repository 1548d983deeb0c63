/*
 * Builds tables of Baloot and Tito at chosen moments: bidding, play, claims, disputes and results.
 * Samples splice JSON fragments into a state and a hand, mostly through Buy, Play, Claim, Prove
 * and Result, and all of them reach Open, which fills a TableSample and opens it. Some then lay a
 * popup over the table, so the table must be opened first. The constants and card arrays are
 * shared, and the samples only read or slice them.
 */
using Quorzel.Look;

[assembly: Samples<BalootSamples>]

namespace Quorzel.Look;

sealed class BalootSamples : ISamples
{
    /// <summary>
    /// This and the next constants are members of a JSON object without its braces, to be joined
    /// with commas. The space at each end keeps the JSON quotes apart from the quotes that delimit
    /// the raw string.
    /// </summary>
    const string Turned = """ "stack_more_deck":{"contains_new":[{"id":31,"val":20}]} """;
    const string Hokm =
        """ "buying_hash":{"round":1,"sheryeh":"hokm","hokm_suit":1,"sheryeh_buyer":1,"multiplier_amount":"2","multiplier_initiator":2},"hokm_closed":true """;
    const string Sun =
        """ "buying_hash":{"round":2,"sheryeh":"sun","hokm_suit":"","sheryeh_buyer":0,"multiplier_amount":"","multiplier_initiator":null} """;
    const string Scores = """ "dealer":3,"team_scores":[86,104],"eats":[34,21],"game_options":{"play_timeout":30,"final_score":152} """;

    /// <summary>
    /// Card values, not ids. Samples that need fewer cards take the front of the longer array, so
    /// eight[..4] gives 8, 7, 25 and 21.
    /// </summary>
    static readonly int[] five = [8, 25, 21, 18, 37],
        eight = [8, 7, 25, 21, 18, 37, 36, 50];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["baloot_buy"] = () => Buy("""["hokm","sun","ashkal","bas"]"""),
            ["baloot_buy_second"] = () => Buy("""["hearts","diamonds","clubs","sun","ashkal","wala"]""", round: 2),
            ["baloot_confirm"] = () => Buy("""["confirm_hokm","sun"]"""),
            ["baloot_raise"] = () => Buy("""["double","bas"]""", Hokm),
            ["baloot_turned"] = () => Buy("[]", turn: 1),
            ["tito_buy"] = () =>
                Open(
                    $$"""{ {{Scores}},{{Turned}},"buying_hash":{"round":1},"state":"before_hands"}""",
                    """{"player_turn":0,"possible_bids":{"0":["hokm","sun","tito","ashkal","bas"]}}""",
                    five,
                    5,
                    module: "Tito"
                ),
            ["tito_buy_second"] = () =>
                Open(
                    $$"""{ {{Scores}},{{Turned}},"buying_hash":{"round":2},"state":"before_hands"}""",
                    """{"player_turn":0,"possible_bids":{"0":["hearts","diamonds","clubs","sun","tito","ashkal","wala"]}}""",
                    five,
                    5,
                    module: "Tito"
                ),
            ["tito_projects"] = () =>
                Open(
                    $$"""{ {{Scores}},"buying_hash":{"round":1,"sheryeh":"tito","sheryeh_buyer":1} }""",
                    """{"first_playing_round":true}""",
                    eight,
                    8,
                    module: "Tito"
                ),
            ["baloot_projects"] = () => Play("\"first_playing_round\":true", Sun, eight),
            ["baloot_trick"] = () => Play("", Hokm, eight[..4]),
            ["baloot_shown_projects"] = () =>
                Open(
                    $$"""{ {{Scores}},{{Sun}} }""",
                    """
                    {"player_turn":-1,"stacks":{
                        "stack_pv_1":{"contains_new":[{"id":22,"val":31,"corner":"a"},{"id":23,"val":32,"corner":"a"},{"id":24,"val":33,"corner":"a"},{"id":25,"val":45,"corner":"b"},{"id":26,"val":46,"corner":"b"},{"id":27,"val":47,"corner":"b"}]},
                        "stack_pv_3":{"contains_new":[{"id":28,"val":10,"corner":"a"},{"id":29,"val":11,"corner":"a"},{"id":30,"val":12,"corner":"a"}]} } }
                    """,
                    eight[..7],
                    5
                ),
            ["baloot_siwa_right"] = () => Claim("\"siwa_correct\":true"),
            ["baloot_siwa_wrong"] = () => Claim("\"siwa_correct\":false"),
            ["baloot_siwa_judge"] = () => Claim("\"qoyod_game\":true,\"siwa_resolution\":1"),
            ["baloot_siwa_wait"] = () => Claim("\"qoyod_game\":true,\"siwa_resolution\":2"),
            ["baloot_qaid_types"] = () =>
            {
                // The extra member rides on the purchase, which Play splices into the state,
                // because Play's own first argument goes into the hand instead.
                Play("", Hokm + ",\"qoyod_game\":true", eight[..4]);
                // Opened only once the table of the dispute stands beneath it.
                BalootQoyodTypesPopUp.Open();
            },
            ["baloot_qaid_last"] = () =>
                Open(
                    $$"""{ {{Scores}},{{Hokm}},"qoyod_game":true,"state":"before_qaid","before_qaid_max_timeout":30}""",
                    """{"player_turn":[0,1,2,3]}""",
                    [],
                    0
                ),
            ["baloot_qaid_prove"] = () =>
            {
                // Prove runs a frame before it returns, and the lookup on the next step counts on
                // the popup being there by then.
                Prove(caller: 0);
                var popup = Scenes.FindFirst<BalootQaidPopUp>()!;
                // Both picked cards occur in the rounds that Prove writes: 5 ends the second and
                // 33 is in the fourth. Change those rounds and these values together.
                popup.PickUpCard(5);
                popup.PickUpCard(33);
            },
            ["baloot_qaid_watch"] = () => Prove(caller: 3),
            ["baloot_result"] = () =>
                Result(
                    """ "score_hash":{"abnat":[112,70],"score":[0,24],"successful_sheryeh":false},"projects":[["sira","baloot"],["50"]],"ground":[false,true] """
                ),
            ["baloot_result_qaid"] = () =>
                Result(
                    """ "qoyod_game":true,"qaid_type":"qa6e3_hokm","qaid_caller":0,"qaid_result":true,"score_hash":{"abnat":[0,0],"score":[32,0],"successful_sheryeh":true},"projects":[[],[]],"ground":[false,false] """
                ),
        };

    /// <summary>
    /// The round is set by replacing the text "round":1 inside the purchase, so round 2 turns the
    /// default into "round":2, while a purchase without that exact text stays as it is. Bids are
    /// listed for seat 0 whatever the turn, which is why the sample with turn 1 passes an empty
    /// list. The space between the last braces is needed, as two together would be read as the end
    /// of an interpolation.
    /// </summary>
    static void Buy(string bids, string purchase = """ "buying_hash":{"round":1} """, int round = 1, int turn = 0) =>
        Open(
            $$"""{ {{Scores}},{{Turned}},{{purchase.Replace("\"round\":1", $"\"round\":{round}")}},"state":"before_hands"}""",
            $$"""{"player_turn":{{turn}},"possible_bids":{"0":{{bids}} } }""",
            five,
            5
        );

    /// <summary>
    /// The hand argument holds extra members without a trailing comma; the comma is added only when
    /// there are some, so that an empty argument still gives valid JSON. All the cards passed count
    /// as closed. The table's cards 11 and 5 are given twice, in the JSON stack and in the last two
    /// places of the trick, and should be kept equal.
    /// </summary>
    static void Play(string hand, string purchase, int[] mine) =>
        Open(
            $$"""{ {{Scores}},{{purchase}} }""",
            $$"""{ {{(hand == "" ? "" : hand + ",")}}"stacks":{"stack_table":{"contains_new":[{"val":11},{"val":5}]} } }""",
            mine,
            mine.Length,
            trick: [null, null, 11, 5]
        );

    /// <summary>
    /// The claim is one or more JSON members spliced into the state. The turn is a list of all four
    /// seats here, not a single number, and three cards are left in the hand.
    /// </summary>
    static void Claim(string claim) =>
        Open($$"""{ {{Scores}},{{Hokm}},{{claim}},"state":"siwa"}""", """{"player_turn":[0,1,2,3]}""", eight[..3], 3);

    /// <summary>
    /// The caller is both the one who raised the dispute and the one whose turn it is, so 0 and 3
    /// give the view of different seats. Each inner array of the rounds holds four cards.
    /// </summary>
    static void Prove(int caller)
    {
        Open(
            $$"""
            { {{Scores}},{{Hokm}},"qoyod_game":true,"state":"qaid","qaid_type":"qa6e3_hokm","qaid_caller":{{caller}},"rounds_qoyod":[[51,44,47,45],[38,32,37,5],[12,7,6,9],[34,31,10,33]]}
            """,
            $$"""{"player_turn":{{caller}}}""",
            eight[..4],
            4
        );
        // Lets the game react to the new state, so that callers can look up what it opened.
        GameHost.Current.Frame();
    }

    /// <summary>
    /// The hand is over, so no cards are dealt and the turn is -1. The result fragment brings the
    /// scores, projects and other outcome fields, while the purchase details are the same for each
    /// result.
    /// </summary>
    static void Result(string result)
    {
        Open(
            $$"""{ {{Scores}},{{Hokm}},{{result}},"nashra_hash":{"sheryeh":"hokm","multiplier_amount":"2","sheryeh_buyer":2,"multiplier_initiator":3},"state":"between_hands"}""",
            """{"player_turn":-1}""",
            [],
            0
        );
        // Shown by hand after the table, in addition to whatever the state itself brings up.
        Quorzel.Shared.UI.Popups.Core.PopupsScheduler.Show(
            new("BalootLastPurchase") { TemplatePath = "Prefabs/Popups/Games/Baloot/BalootLastPurchasePopup" }
        );
    }

    /// <summary>
    /// A missing trick becomes an empty one. The module defaults to Baloot, and the Tito samples
    /// reuse the same builder by naming theirs.
    /// </summary>
    static void Open(string state, string hand, int[] mine, int closed, int?[]? trick = null, string module = "Baloot") =>
        new TableSample
        {
            Module = module,
            State = state,
            Hand = hand,
            Mine = mine,
            Closed = closed,
            Trick = trick ?? [],
        }.Open();
}
