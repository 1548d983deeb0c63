/*
 * Opens tables of Trix and its relatives at their main moments: choosing a contract, doubling,
 * laying rows, playing tricks and reading scores. The helpers Choose, Double and Rows fill a
 * TableSample with the state of one phase, and most states include the shared Scores text.
 * ShowScores goes on to the score pop-up of VavaderSamples, and LandKing schedules a step for
 * after the table is up.
 */
using Quorzel.Look;

[assembly: Samples<TrixSamples>]

namespace Quorzel.Look;

sealed class TrixSamples : ISamples
{
    /// <summary>
    /// Keys without outer braces, to be put inside an object; whatever follows it there needs a
    /// comma first.
    /// </summary>
    const string Scores =
        """ "partnering":false,"overall_scores":[-15,-155,40,-370],"hands":["King","Queens","Diamonds","Ltoosh","Trix"] """;

    /// <summary>
    /// A full hand of thirteen, which Double relies on when it swaps cards.
    /// </summary>
    static readonly int[] whole = [11, 7, 2, 23, 22, 16, 34, 31, 27, 50, 45, 43, 39];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["trix_choose"] = () => Choose("Trix", """["King","Queens","Diamonds","Ltoosh","Trix"]""", "[]"),
            ["trix_choose_complex"] = () => Choose("TrixComplex", """["Complex","Trix"]""", "[]"),
            ["kasra_choose"] = () => Choose("Kasra", """["King","Queens","Diamonds","Ltoosh","Trix","tarneeb"]""", "[]"),
            ["trix_double"] = () => Double("King"),
            ["trix_double_many"] = () => Double("Complex", 10, 36, 49),
            ["trix_rows"] = () => Rows("Trix"),
            ["kasra_rows"] = () => Rows("Kasra"),
            ["kasra_trump"] = () =>
                new TableSample
                {
                    Module = "Kasra",
                    State = $$"""{ {{Scores}},"dealer":1,"current_hand":"Games::Kasra::tarneeb"}""",
                    Hand = """{"scores":[0,15,30,0],"tarneeb":2,"bidder":1}""",
                }.Open(),
            ["trix_watched"] = () =>
                new TableSample
                {
                    Module = "TrixPartner",
                    IsWatching = true,
                    State = """{"dealer":0,"current_hand":"Games::Trix::Queens","team_scores":[-130,205]}""",
                    Hand =
                        """{"scores":[0,-25,-50,0],"stacks":{"stack_p_0":{"contains_new":[{"id":40,"val":-1},{"id":41,"val":-1}]},"stack_pv_0":{"contains_new":[{"id":50,"val":23},{"id":51,"val":10}]}}}""",
                }.Open(),
            ["trix_scores"] = () => ShowScores("Trix"),
            ["trix_scores_partners"] = () => ShowScores("TrixPartner"),
            ["trix_king_lands"] = LandKing,
            ["trix_trick"] = () =>
                new TableSample
                {
                    Module = "Trix",
                    State = $$"""{ {{Scores}},"dealer":1,"current_hand":"Games::Trix::Queens"}""",
                    Mine = [11, 6, 20, 16, 38, 35, 47, 44],
                    Hand =
                        """{"scores":[0,-25,-50,-370],"stacks":{"stack_pv_1":{"contains_new":[{"id":51,"val":10}]},"stack_pv_2":{"contains_new":[{"id":49,"val":36}]},"stack_pv_3":{"contains_new":[{"id":48,"val":49}]},"stack_pv_0":{"contains_new":[{"id":47,"val":23}]}}}""",
                }.Open(),
        };

    /// <summary>
    /// Each entry of track_scores is one finished hand: the points of the four seats, then the
    /// contract.
    /// </summary>
    static void ShowScores(string module)
    {
        // The key partnering appears twice in this text, as false within Scores and again after
        // it. Json.NET by default keeps the later one, which is true for any module but Trix.
        new TableSample
        {
            Module = module,
            State = $$"""
                { {{Scores}},"partnering":{{(
                    module == "Trix" ? "false" : "true"
                )}},"team_scores":[-30,120],"dealer":1,"current_hand":"Games::Trix::Queens","track_scores":[
                    [[0,0,0,-75],"Games::Trix::King"],[[-25,-50,0,-25],"Games::Trix::Queens"],[[-30,-20,-60,-20],"Games::Trix::Diamonds"],
                    [[-45,-60,-30,-60],"Games::Trix::Ltoosh"],[[200,100,150,50],"Games::Trix::Trix"]]}
                """,
        }.Open();
        // Comes after Open, as the pop-up belongs to the table that is now up.
        VavaderSamples.ShowScores();
    }

    /// <summary>Half a second after the table has come.</summary>
    static void LandKing()
    {
        // The null in Trick leaves seat 0 without a card while the other three have played.
        new TableSample
        {
            Module = "Trix",
            State = $$"""{ {{Scores}},"dealer":1,"current_hand":"Games::Trix::King"}""",
            Mine = [6, 23, 20, 16, 38, 35, 47, 44],
            Trick = [null, 4, 11, 8],
        }.Open();
        var table = TrixUIController.Instance!;
        // The card is searched for by value but passed on by its ID, which is a different number.
        // The search waits until the delay is over, and First throws if no card on the table has
        // that value.
        table.CallLater(
            () =>
                table.SetKingOfHeartsCardController(
                    2,
                    CardsController.ins!.allCards.First(card => card.Value == Trix.KingOfHeartsCardValue).ID
                ),
            0.5
        );
    }

    /// <summary>
    /// Both hands and played are inserted unquoted, so they have to be JSON arrays; the empty one
    /// means that no contract has been played.
    /// </summary>
    static void Choose(string module, string hands, string played) =>
        new TableSample
        {
            Module = module,
            State =
                $$"""{ {{Scores}},"state":"before_hands","dealer":0,"current_hand":"Games::Trix::Prep","hands":{{hands}},"played_hands":{{played}}}""",
            Mine = whole,
            Closed = 13,
            Trick = [],
        }.Open();

    /// <summary>
    /// Keeps the hand at thirteen cards. For 10, 36 and 49, none of which is in whole, it takes the
    /// first ten of whole and adds the three. A queen that is already there is removed first, so it
    /// isn't held twice.
    /// </summary>
    static void Double(string contract, params int[] queens) =>
        new TableSample
        {
            Module = "TrixComplex",
            State = $$"""{ {{Scores}},"state":"hand_more","dealer":2,"current_hand":"Games::Trix::{{contract}}"}""",
            Hand = """{"player_turn":-1,"more_ready":[false,false,true,false]}""",
            Mine = [.. whole.Except(queens).Take(13 - queens.Length), .. queens],
            Closed = 13,
            Trick = [],
        }.Open();

    /// <summary>
    /// The ids run on from 40 to 50 across the three stacks, so that no two cards share one. The
    /// viewer holds nine cards against eight for the others, as before a move of their own.
    /// </summary>
    static void Rows(string module) =>
        new TableSample
        {
            Module = module,
            State = $$"""{ {{Scores}},"dealer":2,"current_hand":"Games::Trix::Trix"}""",
            Hand = """
                {"scores":[0,0,0,0],"stacks":{
                    "stack_t_0":{"contains_new":[{"id":40,"val":6},{"id":41,"val":7},{"id":42,"val":8},{"id":43,"val":9},{"id":44,"val":10}]},
                    "stack_t_1":{"contains_new":[{"id":45,"val":21},{"id":46,"val":22},{"id":47,"val":23},{"id":48,"val":24},{"id":49,"val":25}]},
                    "stack_t_2":{"contains_new":[{"id":50,"val":48}]}}}
                """,
            Mine = [11, 3, 20, 17, 43, 39, 36, 34, 27],
            Closed = 8,
            Trick = [],
        }.Open();
}
