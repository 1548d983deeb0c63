/*
 * Opens tables of Vavader and other trick games during bidding, in a trick, after a hand and with
 * the scores shown. AskFor and OpenSyrian fill in what their samples have in common, and the rest
 * set up a TableSample themselves. Samples that show a change or a pop-up open the table first and
 * then act on it. ShowScores is shared with TrixSamples.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

[assembly: Samples<VavaderSamples>]

namespace Quorzel.Look;

/// <summary>The whole table of Vavader, in the moments that matter.</summary>
sealed class VavaderSamples : ISamples
{
    /// <summary>
    /// Thirteen cards, to match the thirteen closed ones that AskFor gives the others.
    /// </summary>
    static readonly int[] dealt = [12, 11, 10, 8, 6, 25, 22, 16, 37, 33, 51, 47, 44];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["vavader_bidding"] = () =>
                AskFor("""{"next_bidder":0,"finished_bidding":[false,false,false,false],"bid":7,"bidder":3,"tarneeb":null}"""),
            ["vavader_trump"] = () => AskFor("""{"next_bidder":0,"bid":9,"bidder":0,"tarneeb":null}"""),
            ["vavader_trick"] = ShowTrick,
            ["vavader_hand_won"] = () =>
            {
                // The hand just before it is counted. Seat 1 bid 7, but seats 1 and 3 took only 3
                // and 3; seats 0 and 2 took 4 and 3, so their score is to rise by 7, from 6 to 13.
                new TableSample
                {
                    State = """{"team_scores":[6,26],"overall_scores":[6,26,6,26]}""",
                    Hand = """{"num_eaten":[4,3,3,3],"bid":7,"bidder":1}""",
                    Mine = [],
                    Closed = 0,
                    Trick = [],
                }.Open();
                // Runs a frame with the old scores, so that the update below arrives as a change
                // to a table already shown.
                GameHost.Current.Frame();
                // State and both score lists change in one update. The overall scores repeat the
                // team scores by seat, so 13 stands at seats 0 and 2.
                GameStore.UpdateKeys(
                    [
                        new JArray("change", new JArray("state"), "between_hands"),
                        new JArray("change", new JArray("team_scores"), new JArray(13, 26)),
                        new JArray("change", new JArray("overall_scores"), new JArray(13, 26, 13, 26)),
                    ],
                    silent: false,
                    fromRecording: false
                );
            },
            ["syrian_bidding"] = () => OpenSyrian("hand_more", """{"next_bidder":0,"bids":[0,3,4,0],"bidder":-1}""", []),
            ["scores_sides"] = () =>
            {
                new TableSample
                {
                    State = """{"track_scores":[[[0,9],1,7,true],[[8,0],0,8,true],[[6,-9],3,9,false],[[0,9],1,8,true]]}""",
                }.Open();
                ShowScores();
            },
            ["scores_wide"] = () =>
            {
                new TableSample
                {
                    Module = "Brazilian",
                    IsWide = true,
                    State =
                        """{"partnering":false,"overall_scores":[38,-1250,40,64],"track_scores":[[[0,9],1,7,true],[[8,0],0,8,true],[[6,-9],3,9,false],[[0,9],1,8,true]]}""",
                }.Open();
                ShowScores();
            },
            ["last_trick"] = () =>
            {
                new TableSample { Hand = """{"last_round":[3,[12,25,40,-1]]}""" }.Open();
                // Comes after Open, because the button shows the last_round of the table that is
                // up.
                new LastRoundCardsGameButton().ButtonClicked();
            },
            ["scores_alone"] = () =>
            {
                new TableSample
                {
                    Module = "Leekha",
                    State =
                        """{"non_partnering_scores":true,"overall_scores":[38,21,40,64],"track_scores":[[[4,0,20,2],1],[[14,10,0,2],2]]}""",
                }.Open();
                ShowScores();
            },
            ["syrian_trick"] = () => OpenSyrian("in_hand", """{"bids":[5,3,4,2],"bidder":-1,"num_eaten":[1,0,2,1]}""", [null, 24, 25, 15]),
        };

    /// <summary>
    /// Needs an open table. The frame between lets the pop-up be built before the pictures under
    /// LightBoxCanvas are shown.
    /// </summary>
    public static void ShowScores()
    {
        ScoreTableButton.ShowScoresPopup();
        GameHost.Current.Frame();
        TableSample.ShowPictures(Scenes.Find("LightBoxCanvas")!);
    }

    public static void ShowTrick() => new TableSample().Open();

    /// <summary>
    /// The caller's hand says what is asked: with seat 0 as next bidder and tarneeb null, it is a
    /// bid while the bidder is 3, and the trump once the bidder is 0.
    /// </summary>
    static void AskFor(string hand) =>
        new TableSample
        {
            State = """{"state":"hand_more"}""",
            Hand = hand,
            Mine = dealt,
            Closed = 13,
            Trick = [],
        }.Open();

    /// <summary>
    /// The state is put between quotes here, while hand is passed on as complete JSON. In trick a
    /// null marks a seat that has not played yet, and an empty list is used while bidding.
    /// </summary>
    static void OpenSyrian(string state, string hand, int?[] trick) =>
        new TableSample
        {
            Module = "TarneebSyrian41",
            State =
                $$"""{"state":"{{state}}","non_partnering_scores":true,"overall_scores":[12,-8,31,-1250],"game_options":{"final_score":41} }""",
            Hand = hand,
            Trick = trick,
        }.Open();
}
