/*
 * Builds tables of the property-trading games from short texts of card names. Open looks up the
 * deck of the module, turns names into card values with Find, lays out hand, properties and banks,
 * and merges the sample's state over defaults. Ask adds an action in progress to that state, and
 * Then runs a step of the game's interface shortly after the table is up. They share the static
 * deck in list, which has to be set before Find or Value is called.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Rules.Deal;

[assembly: Samples<TradingSamples>]

namespace Quorzel.Look;

/// <summary>Tables of the games that trade property. Cards are named by their pictures, plain properties by their colours.</summary>
sealed class TradingSamples : ISamples
{
    /// <summary>
    /// Names are parted by single spaces, since Open splits on them; a double space would yield an
    /// empty name to look up.
    /// </summary>
    const string Mine = "lightblue orange 3 rent_red_orange sly_deal just_say_no",
        MyBank = "1 2 4";

    /// <summary>
    /// A wild card lies under the colour before the colon: red:wildcard_red_orange is in the red
    /// set of seat 0.
    /// </summary>
    static readonly string[] few =
    [
        "red:red red:red red:wildcard_red_orange lightblue:lightblue lightblue:lightblue brown:brown",
        "gray:gray gray:wildcard_gray_brown lightpink:lightpink lightpink:wildcard_all green:green green:green green:wildcard_green_black",
        "blue:blue blue:blue blue:house yellow:yellow yellow:wildcard_yellow_lightgreen orange:orange",
        "black:black black:black black:black black:black pink:pink lightgreen:lightgreen lightgreen:lightgreen",
    ];

    /// <summary>
    /// Seat 1 is far ahead, with pairs of gray, brown and blue and one green, while each other seat
    /// has a single card.
    /// </summary>
    static readonly string[] won =
    [
        "red:red",
        "gray:gray gray:wildcard_gray_brown brown:brown brown:brown blue:blue blue:blue green:green",
        "yellow:yellow",
        "black:black",
    ];

    /// <summary>
    /// Spreads eight colours before each seat, to show a crowded table.
    /// </summary>
    static readonly string[] many =
    [
        "red:red red:red red:red green:green green:wildcard_green_black lightgreen:lightgreen yellow:yellow orange:orange blue:wildcard_blue_lightblue gray:gray brown:brown",
        "green:green lightgreen:wildcard_yellow_lightgreen blue:blue lightblue:lightblue black:black lightpink:lightpink pink:wildcard_lightpink_pink orange:orange",
        "green:green black:black lightgreen:lightgreen yellow:yellow orange:wildcard_red_orange lightpink:lightpink lightblue:lightblue gray:gray",
        "pink:pink pink:pink green:green black:black lightpink:lightpink orange:orange lightblue:wildcard_all brown:brown yellow:yellow",
    ];

    /// <summary>
    /// The deck of the module opened last. It is null until Open or Ask has run, so the samples
    /// that need Value call it inside the action given to Then, which runs after Open.
    /// </summary>
    static DealCards list = null!;

    public static Dictionary<string, Action> All =>
        new()
        {
            ["trading"] = () => Open("ZevizOvev", few, """{"locked_assets":[0,0,0,1]}"""),
            ["trading_many"] = () => Open("ZevizOvev", many, """{"locked_assets":[0,0,0,1]}"""),
            ["trading_recorded"] = () => Open("ZevizOvev", few, "{}", isRecorded: true),
            ["trading_won"] = () =>
                Then(won, _ =>
                    Resources
                        .Load<Template>("Prefabs/Popups/Games/PreSummaryEffects/ZevizOvevPreSummaryEffect")!
                        .Create(Scenes.Find("Deal")!)
                ),
            ["trading_two"] = () =>
                Open("ZodadaDeal", ["red:red red:red", "blue:blue lightgreen:lightgreen lightgreen:lightgreen"], "{}", players: 2),
            ["trading_badges"] = () =>
                Open(
                    "ZevizOvev",
                    few,
                    """{"hs":{"player_turn":1},"num_turns":[0,2,0,0],"max_turns":[3,3,0,1],"skip_new_cards":[false,false,false,true]}"""
                ),
            ["trading_steal"] = () => Ask("ZevizOvev", many, "sly_deal", "choose_property"),
            ["trading_player"] = () => Ask("ZevizOvev", few, "debt_collector", "choose_player"),
            ["trading_pay"] = () => Ask("ZevizOvev", few, "debt_collector", "pay", by: 1),
            ["trading_pay_much"] = () =>
                Ask(
                    "ZevizOvev",
                    [
                        "red:red red:red red:red green:green green:green green:wildcard_green_black lightgreen:lightgreen lightgreen:lightgreen yellow:yellow yellow:yellow orange:orange orange:orange blue:blue gray:gray brown:brown",
                        .. many[1..],
                    ],
                    "debt_collector",
                    "pay",
                    by: 1,
                    bank: "1 1 2 2 3 4 5 5 6 7 8 9 10 house rent_all birthday"
                ),
            ["trading_attack"] = () => Ask("ZevizOvev", few, "sly_deal", "sly_deal", by: 1, taken: "lightblue"),
            ["trading_helpless"] = () =>
                Ask("ZevizOvev", few, "deal_breaker", "deal_breaker", by: 1, hand: "lightblue orange 3", more: ",\"color\":\"red\""),
            ["trading_shown"] = () =>
                Ask(
                    "ZevizOvev",
                    few,
                    "show_cards",
                    "show_cards",
                    by: 0,
                    more: ",\"show_cards_popup\":true,\"chosen_player\":2,\"player_stack\":[1,40,50,60,90]"
                ),
            ["trading_burn"] = () => Open("ZevizOvev", few, """{"hand_state":"burn_hand"}""", hand: Mine + " 1 2 5"),
            ["trading_rent"] = () =>
                Then(few, table =>
                    table.PromptForRentColorSet(new() { ["val"] = Value("rent_red_orange"), ["toStack"] = "stack_table_fire" })
                ),
            ["trading_color"] = () =>
                Then(few, table =>
                    table.ChooseColor(new() { ["val"] = Value("wildcard_all"), ["toStack"] = "prop_0" }, changeByPlayer: false)
                ),
            ["trading_to_bank"] = () => Then(few, table => table.MoveActionCardToBank([], CardsController.ins!.allCards[4])),
            ["trading_bank"] = () => Then(few, table => table.BankPopUp(2)),
            ["trading_copy"] = () => Then(few, table => table.ChooseActionCard()),
            ["trading_explained"] = () =>
                Then(few, static _ => Scenes.FindFirst<DealNotice>(includeInactive: true)!.Explain(Value("force_to_pay"))),
            ["trading_set"] = () => Then(few, table => table.PickSet(table.Areas[0].Sets[0])),
        };

    /// <summary>
    /// Starts with nothing used, so it gives the first match in the deck, whether or not that card
    /// already lies on the table.
    /// </summary>
    static int Value(string name) => Find(name, []);

    /// <summary>
    /// The delay leaves the table half a second to come up; DealGameUI.Instance is read only then,
    /// not when the call is scheduled.
    /// </summary>
    static void Then(string[] sets, Action<DealGameUI> show)
    {
        Open("ZevizOvev", sets, "{}");
        GameEventManager.instance!.CallLater(() => show(DealGameUI.Instance!), 0.5);
    }

    /// <summary>
    /// Here card is the one that was played and step is what is now being asked about it. For
    /// debt_collector the step may be choose_player, for the one who plays it, or pay, for the one
    /// who owes. The text in more is appended as it is, so it has to begin with a comma.
    /// </summary>
    static void Ask(
        string module,
        string[] sets,
        string card,
        string step,
        int by = 0,
        string taken = "",
        string hand = Mine,
        string more = "",
        string bank = MyBank
    )
    {
        // Open sets this too, but the texts below call Value before Open is reached.
        list = ((DealGame)GameStore.GetGame(module)!).List;
        // Empty when nothing is taken, which leaves the JSON valid. For lightblue it gives seat 1,
        // the card's value and the colour.
        var property = taken == "" ? "" : $",\"chosen_property\":[1,{Value(taken)},\"{taken}\"]";
        // With by at 0 the viewer is the one who acts and no target is written; with any other
        // seat the action is aimed at seat 0, for a payment of 5.
        var target = by == 0 ? "" : ",\"chosen_player\":0,\"payment_value\":5";
        Open(
            module,
            sets,
            $$"""{"in_action":{"action":"{{step}}","original_action":"{{card}}","original_card":{{Value(card)}},"original_turn":{{by}}{{target}}{{property}}{{more}} } }""",
            hand: hand,
            bank: bank
        );
    }

    /// <summary>One that is still free, or else any.</summary>
    static int Find(string name, HashSet<int> used)
    {
        // A value is the card's index in the deck. A name matches a picture or, for plain
        // properties, the first colour, so "red" finds a red property but not a wild card that can
        // be red.
        int[] all =
        [
            .. Enumerable
                .Range(0, list.All.Count)
                .Where(value =>
                    list[value].Picture == name
                    || (list[value] is { IsProperty: true, IsWild: false } property && property.Color[0] == name)
                ),
        ];
        // The fallback lets a sample name more copies than the deck has, by repeating the first
        // match. It is evaluated in each call, so a name without any match throws here.
        var found = all.FirstOrDefault(value => !used.Contains(value), all[0]);
        used.Add(found);
        return found;
    }

    /// <param name="sets">By seat; before each card the colour that it lies in.</param>
    static void Open(
        string module,
        string[] sets,
        string state,
        string hand = Mine,
        int players = 4,
        bool isRecorded = false,
        string bank = MyBank
    )
    {
        list = ((DealGame)GameStore.GetGame(module)!).List;
        // Both are shared by the local functions below. Cards are claimed in the order hand,
        // table, then each seat's properties and bank, so the later ones are the first to get
        // repeats when copies run out.
        var (used, id) = (new HashSet<int>(), 60);
        int[] mine = [.. hand.Split(' ').Select(name => Find(name, used))];
        // JArray walks the sequence at once, so ids and used cards are taken in the order in which
        // the stacks are written: the three on the table get 60 to 62, and prop_0 starts at 63.
        JObject Stack(IEnumerable<JObject> cards) => new() { ["contains_new"] = new JArray(cards) };
        JObject Card(string name, string? color = null) =>
            new()
            {
                ["id"] = id++,
                ["val"] = Find(name, used),
                ["color"] = color,
            };
        var stacks = new JObject
        {
            ["sane_table"] = null,
            ["stack_table_fire"] = Stack(new[] { "birthday", "house", "debt_collector" }.Select(name => Card(name))),
        };
        for (var seat = 0; seat < players; seat++)
        {
            // Each entry needs its colon: the part before it becomes the colour and the part after
            // it the name to look up.
            stacks[$"prop_{seat}"] = Stack(sets[seat].Split(' ').Select(card => card.Split(':')).Select(card => Card(card[1], card[0])));
            // Only the bank of seat 0 can be chosen. The list has four entries and sets is indexed
            // by seat too, so players may not exceed four or the length of sets.
            stacks[$"bank_{seat}"] = Stack(new[] { bank, "5 7", "1 3 rent_all", "2 2" }[seat].Split(' ').Select(name => Card(name)));
        }
        var whole = (JObject)Json.Parse("""{"hand_state":"in_hand","num_turns":[1,0,0,0],"max_turns":[3,3,3,3]}""");
        // Arrays are replaced because Json.NET would otherwise append them: num_turns of [1,0,0,0]
        // merged with [0,2,0,0] would have eight entries.
        whole.Merge(Json.Parse(state), new() { MergeArrayHandling = MergeArrayHandling.Replace });
        new TableSample
        {
            Module = module,
            Players = players,
            Mine = mine,
            Closed = 5,
            IsRecorded = isRecorded,
            Trick = [],
            State = whole.ToString(),
            Hand = new JObject { ["stacks"] = stacks }.ToString(),
        }.Open();
    }
}
