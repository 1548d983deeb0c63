/*
 * Opens Kout tables fixed at chosen moments of play, each under a name in a dictionary of actions.
 * An action passes a JSON fragment to one of three helpers: Ask for the bidding moments, Play for
 * tricks under way, Partner for choosing partners. The helper completes the fragment, wraps it in
 * a TableSample and calls Open.
 */
using Quorzel.Look;

[assembly: Samples<KoutSamples>]

namespace Quorzel.Look;

sealed class KoutSamples : ISamples
{
    /// <summary>
    /// Ask deals these nine cards and sets Closed to 9, so a change of length belongs in both
    /// places.
    /// </summary>
    static readonly int[] dealt = [12, 11, 8, 25, 22, 37, 51, 47, 53];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["kout_bidding"] = () => Ask("""{"next_bidder":0,"bid":0,"bidder":null,"finished_bidding":[false,false,true,true]}"""),
            ["kout_forced"] = () =>
                Ask("""{"next_bidder":0,"bid":0,"bidder":null,"forced_to_bid":true,"finished_bidding":[false,true,true,true]}"""),
            ["kout_raise"] = () => Ask("""{"next_bidder":0,"bid":6,"bidder":3,"finished_bidding":[false,false,true,false]}"""),
            ["kout_trump"] = () => Ask("""{"next_bidder":0,"bid":9,"bidder":0,"finished_bidding":[true,true,true,true]}"""),
            ["kout_trick"] = () => Play("KoutBo4", 4, """{"bid":6,"bidder":1,"num_eaten":[1,1,1,0]}"""),
            ["kout_one_round"] = () => Play("KoutBo6", 6, """{"bid":6,"bidder":1,"num_eaten":[1,1,1,0,0,1]}""", isQuick: true),
            ["kout_trick_six"] = () =>
                Play("KoutBo6", 6, """{"bid":5,"bidder":2,"num_eaten":[1,0,1,1,0,0],"finished_bidding":[true,true,true,true,true,true]}"""),
            ["partner_choice"] = () => Partner("KoutBo4", 4, """{"partner_chooser":0,"partner_with":[]}"""),
            ["partner_two"] = () => Partner("KoutBo6", 6, """{"partner_chooser":0,"partner_with":[]}"""),
            ["partner_asked"] = () => Partner("KoutBo6", 6, """{"partner_chooser":2,"partner_with":[0,3]}"""),
        };

    /// <summary>
    /// The slice drops the opening brace of state so its fields can follow "partnering":
    /// {"partner_chooser":0} becomes {"state":"partnering","partner_chooser":0}. The argument must
    /// therefore start with a brace and hold at least one field, or a comma is left dangling.
    /// </summary>
    static void Partner(string module, int players, string state)
    {
        new TableSample
        {
            Module = module,
            Players = players,
            State = """{"state":"partnering",""" + state[1..],
            Hand = """{"player_turn":-1,"bid":0,"tarneeb":null}""",
            Mine = [],
            Closed = 0,
            Trick = [],
        }.Open();
        // The search below sees what exists after this one frame; a manager that appears later
        // gets no pictures.
        GameHost.Current.Frame();
        foreach (var tile in Scenes.FindAll<PopUpsManager>())
            TableSample.ShowPictures(tile.Object);
    }

    /// <summary>
    /// Here the closing brace is cut off instead, so that "tarneeb":null becomes the last field of
    /// a non-empty hand.
    /// </summary>
    static void Ask(string hand) =>
        new TableSample
        {
            Module = "KoutBo4",
            State = """{"state":"hand_more","game_options":{"final_score":101}}""",
            Hand = hand[..^1] + ""","tarneeb":null}""",
            Mine = dealt,
            Closed = 9,
            Trick = [],
        }.Open();

    /// <summary>
    /// The bool is spelled out by hand because C# would print True, which is not JSON. Trick is
    /// left to the default of TableSample.
    /// </summary>
    static void Play(string module, int players, string hand, bool isQuick = false) =>
        new TableSample
        {
            Module = module,
            Players = players,
            State = $$"""{"quick":{{(isQuick ? "true" : "false")}},"game_options":{"final_score":101},"team_scores":[74,51]}""",
            Hand = hand,
            Mine = [11, 6, 22, 38, 47, 52],
            Closed = 5,
        }.Open();
}
