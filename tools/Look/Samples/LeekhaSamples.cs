/*
 * Opens Leekha and Sbeetiya tables during the card exchange, the doubling, the announcing and a
 * trick. The two Leekha actions build their TableSample directly, while the three Sbeetiya ones go
 * through Ask, which differs between them just in the state name.
 */
using Quorzel.Look;

[assembly: Samples<LeekhaSamples>]

namespace Quorzel.Look;

sealed class LeekhaSamples : ISamples
{
    /// <summary>
    /// The exchange sets out thirteen cards, thirteen closed ones and an empty trick, with the
    /// third player already finished. The trick sample sets none of these and so takes the defaults
    /// of TableSample.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["leekha_exchange"] = () =>
                new TableSample
                {
                    Module = "Leekha",
                    State =
                        """{"state":"exchanging","game_options":{"final_score":101},"non_partnering_scores":true,"overall_scores":[38,21,40,64]}""",
                    Hand = """{"finished_exchange":[false,false,true,false],"player_turn":-1}""",
                    Mine = [12, 7, 2, 23, 22, 16, 34, 31, 27, 50, 45, 43, 39],
                    Closed = 13,
                    Trick = [],
                }.Open(),
            ["sbeetiya_exchange"] = () => Ask("exchanging"),
            ["sbeetiya_double"] = () => Ask("doubling"),
            ["sbeetiya_announce"] = () => Ask("announcing"),
            ["leekha_trick"] = () =>
                new TableSample
                {
                    Module = "Leekha",
                    Hand = """{"scores":[3,0,14,1]}""",
                    State =
                        """{"new_engine":true,"game_options":{"final_score":101},"non_partnering_scores":true,"overall_scores":[38,21,40,64]}""",
                }.Open(),
        };

    /// <summary>
    /// The $$ prefix makes double braces the mark of a placeholder, so single braces stay plain
    /// JSON: "doubling" yields {"state":"doubling",...}. The name goes in unescaped and must not
    /// contain quotes.
    /// </summary>
    static void Ask(string state) =>
        new TableSample
        {
            Module = "Sbeetiya",
            State =
                $$"""{"state":"{{state}}","partnering":false,"game_options":{"final_score":101},"overall_scores":[38,21,-10,64],"current_hand":"Games::Sbeetiya::Sbeetiya"}""",
            Hand = """{"player_turn":-1,"has_announced_no_eat":[null,null,true,null]}""",
            Mine = [12, 7, 2, 23, 22, 16, 34, 31, 27, 50, 45, 43, 39],
            Closed = 13,
            Trick = [],
        }.Open();
}
