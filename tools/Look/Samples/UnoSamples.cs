/*
 * Opens Uno tables, some at rest and some with a change that arrives while one is looking. Open
 * merges the sample's keys over a default state, builds the deck and the played cards, and sets
 * the tutorial flag. Later opens the plain table and sends changes to the game store a second
 * afterwards. The samples with a pop-up or remark call it once Open has returned, since they work
 * on the table's interface.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

[assembly: Samples<UnoSamples>]

namespace Quorzel.Look;

sealed class UnoSamples : ISamples
{
    /// <summary>
    /// The deck is drawn with InDeck less 14, that is 53 closed cards; OtherHands is the first id
    /// given to a card in the stacks.
    /// </summary>
    const int InDeck = 67,
        OtherHands = 40;

    /// <summary>A red 3, a red skip, a green 1, a blue 5, a yellow 7, and both wild cards.</summary>
    static readonly int[] mine = [5, 20, 26, 60, 88, 100, 104];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["uno"] = () => Open("Uno", """{"uno":[false,false,true,false]}"""),
            ["uno_color"] = () =>
            {
                Open("Uno");
                UnoGameUI.Instance!.ShowChangeColorPopUp([]);
            },
            ["uno_drawn"] = () => Open("Uno", """{"drawed_card":[6,104]}"""),
            ["uno_nothing_fits"] = () => Open("Uno", """{"last_card":["green","9"]}""", hand: [5, 60, 88]),
            ["uno_tutorial"] = () =>
            {
                StorageHelper.WriteStorage("UnoTutorial", "0");
                Open("Uno", tutorial: "0");
            },
            ["uno_remark"] = () =>
            {
                Open("Uno");
                Remark.Say("uno_warning", "ingame.uno.warning_not_available");
            },
            ["uno_remark_beside_question"] = () =>
            {
                Open("Uno");
                UnoGameUI.Instance!.ShowChangeColorPopUp([]);
                // Waits half a second so that the question is already up when the remark comes.
                UnoGameUI.Instance.CallLater(static () => Remark.Say("uno_warning", "ingame.uno.warning_not_available"), 0.5);
            },
            ["uno_reverse"] = () => Later("""{"direction":1,"last_card":["green","reverse"]}"""),
            ["uno_skipped"] = () => Later("""{"action_on":[null,null,null,"draw_2"],"last_card":["red","draw_two"],"hs":3}"""),
            ["uno_call"] = () => Later("""{"uno":[false,true,false,false]}"""),
            ["uno_plus_penalty"] = () =>
                Open("UnoPlus", """{"stacked_cards_value":6,"action_on":["draw_4",null,null,null],"last_card":["blue","draw_four"]}"""),
            ["uno_plus_tutorial"] = GameCardLBHelper.ShowUnoPlusTutorial,
        };

    /// <summary>Shows what happens a second after the table has come up.</summary>
    /// <param name="changes">Keys of the state; "hs" is the seat that is to move.</param>
    static void Later(string changes)
    {
        // The table opens with the default state, so that the changes below differ from what is
        // shown.
        Open("Uno");
        // Each key becomes one change with a path and a value: "uno" gives the path ["uno"], while
        // "hs":3 gives ["hs","player_turn"] and 3. They go out in a single update and not
        // silently, as news of a running game would.
        GameEventManager.instance!.CallLater(
            () =>
                GameStore.UpdateKeys(
                    [
                        .. ((JObject)Json.Parse(changes))
                            .Properties()
                            .Select(change => new JArray(
                                "change",
                                change.Name == "hs" ? new JArray("hs", "player_turn") : new JArray(change.Name),
                                change.Value
                            )),
                    ],
                    silent: false,
                    fromRecording: false
                ),
            1
        );
    }

    /// <summary>
    /// Without a hand the cards of mine are used. The sample where nothing fits passes a red 3, a
    /// blue 5 and a yellow 7 against a green 9, which share neither colour nor number.
    /// </summary>
    static void Open(string module, string state = "{}", int[]? hand = null, string tutorial = "1")
    {
        // Written before the table opens and on each call, so a sample that wants the tutorial has
        // to pass "0"; otherwise "1" replaces what was stored.
        StorageHelper.WriteStorage("UnoTutorial", tutorial);
        // Counts on through both stacks: the deck takes 40 to 92 and the played cards 93 to 96.
        var ids = OtherHands;
        JObject Stack(IEnumerable<int> values) =>
            new() { ["contains_new"] = new JArray(values.Select(value => new JObject { ["id"] = ids++, ["val"] = value })) };
        var whole = (JObject)
            Json.Parse(
                """{"direction":-1,"last_card":["red","7"],"uno":[false,false,false,false],"partnering":false,"action_on":[null,null,null,null]}"""
            );
        // Replacing keeps last_card at two entries and the lists by seat at four; Json.NET would
        // append to them by default.
        whole.Merge(Json.Parse(state), new() { MergeArrayHandling = MergeArrayHandling.Replace });
        new TableSample
        {
            Module = module,
            Mine = hand ?? mine,
            Closed = 5,
            Trick = [],
            State = whole.ToString(),
            Hand = new JObject
            {
                ["stacks"] = new JObject
                {
                    ["stack_deck"] = Stack(Enumerable.Repeat(-1, InDeck - 14)),
                    ["stack_table_fire"] = Stack([102, 27, 13, 14]),
                    ["sane_table"] = null,
                },
            }.ToString(),
        }.Open();
    }
}
