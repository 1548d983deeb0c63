/*
 * Opens Biriba tables before or after the draw, and a Brazilian table on which the player takes a
 * hundred. Open builds the Biriba ones from a shared hand, melds and scores. TakeHundred instead
 * starts from a single card and then feeds the store the changes that bring the new hand, so that
 * the change itself can be seen.
 */
using Quorzel.Look;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<BiribaSamples>]

namespace Quorzel.Look;

sealed class BiribaSamples : ISamples
{
    /// <summary>
    /// Members for the state without outer braces. The number after "ontable_" is a key of the
    /// melds below, and only four of the seven have an entry. Those marked as biriba hold seven
    /// cards or more, while meld 1 has three.
    /// </summary>
    const string Scores = """
        "ontable_scores":{"ontable_0":[200,{"full":false,"biriba":true,"clean":true}],"ontable_200":[100,{"full":false,"biriba":true,"clean":false}],
        "ontable_100":[100,{"full":false,"biriba":true,"clean":false}],"ontable_1":[0,{"full":false,"biriba":false,"clean":true}]}
        """;

    static readonly int[] mine = [7, 20, 46, 21, 22, 24, 29, 30, 32, 52, 0];

    static readonly Dictionary<int, int[]> melds = new()
    {
        [0] = [3, 4, 5, 6, 7, 8, 9],
        [1] = [40, 41, 42],
        [200] = [14, 15, 16, 52, 18, 19, 20, 21],
        [201] = [27, 28, 29, 30],
        [100] = [30, 31, 0, 33, 34, 35, 36],
        [300] = [9, 10, 11, 12],
        [301] = [45, 46, 47, 48, 49, 50],
    };

    public static Dictionary<string, Action> All =>
        new()
        {
            ["biriba"] = () => Open(hasDrawn: true),
            ["biriba_take"] = () =>
            {
                // The popup offers the fire pile, so the table beneath must be one where the
                // player has not drawn yet.
                Open(hasDrawn: false);
                PopupsScheduler.Show(
                    new BasePopup("biriba_take_fire_popup") { TemplatePath = "Prefabs/Popups/Games/Biriba/BiribaTakeFirePopup" }
                );
            },
            ["brazilian_hundred"] = TakeHundred,
        };

    /// <summary>The player has laid down the last card, and goes on with a hundred.</summary>
    static void TakeHundred()
    {
        // The table starts with one card, no melds and nobody recorded as taking a hundred; the
        // later change fills that record.
        new MeldSample
        {
            Module = "Brazilian",
            Mine = [3],
            Melds = [],
            State = """{"partnering":true,"overall_scores":[640,385,640,385],"team_scores":[640,385],"hundred_taken_by":{}}""",
        }.Open();
        // Reuses the eleven cards of the shared hand as new ones, with ids 60 to 70. The ids count
        // up from the position, so no two are the same.
        var cards = string.Join(',', mine.Select(static (card, i) => $$"""{"id":{{60 + i}},"val":{{card}}}"""));
        // Delayed so that the table is up with its first state before the change arrives. The
        // record of who took the hundred and the new cards go in one update, in that order.
        GameEventManager.instance!.CallLater(
            () =>
                GameStore.UpdateKeys(
                    [
                        Json.Parse("""["change",["hundred_taken_by"],{"hundred_0":0}]"""),
                        Json.Parse($$"""["change",["hs","stacks","stack_p_0"],{"contains_new":[{{cards}}]}]"""),
                    ],
                    silent: true,
                    fromRecording: false
                ),
            1
        );
    }

    /// <summary>
    /// The one argument feeds HasDrawn; the hand, the melds and the JSON are the same either way.
    /// </summary>
    static void Open(bool hasDrawn) =>
        new MeldSample
        {
            Module = "Biriba",
            Mine = mine,
            Closed = 8,
            Melds = melds,
            Fire = [42, 37, 14, 4, 48],
            HasDrawn = hasDrawn,
            State =
                $$"""{"partnering":true,"round":"1","num_rounds":0,"overall_scores":[640,385,640,385],"team_scores":[640,385],"trump":2,"biribaki_owner":["","biribaki_0","",""],{{Scores}}}""",
        }.Open();
}
