/*
 * Checks the rules and displays of the property-trading games on states laid by hand. Lay sets up
 * a fixed two-player position for the tests of what may be dropped or copied and of the card
 * lists, while OpenTable gives a table on which popups and badges can be watched. Tests that need
 * something to happen then send changes through Apply and look at the popup, the badge or the news
 * that results. Value turns a card's name into its number in the current list, so a game has to be
 * open before it is called.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

public class DealTests : TableStage
{
    public DealTests()
    {
        // xUnit builds a new instance for each case, so the assets are in place before any table
        // opens, and Resources.Exists can find the card faces.
        Resources.Mount(Repository.Folder("assets"));
        Resources.Register(typeof(StartScene).Assembly);
    }

    // The player has a complete brown set and one red property, the other player a complete blue set and one orange property.
    [Theory]
    [InlineData("ZevizOvev", "red", "prop_0", true)]
    [InlineData("ZevizOvev", "red", "bank_0", false)]
    [InlineData("ZevizOvev", "5", "bank_0", true)]
    [InlineData("ZevizOvev", "5", "stack_table_fire", false)]
    [InlineData("ZevizOvev", "rent_red_orange", "stack_table_fire", true)]
    [InlineData("ZevizOvev", "rent_blue_lightblue", "stack_table_fire", false)]
    [InlineData("ZevizOvev", "rent_blue_lightblue", "bank_0", true)]
    [InlineData("ZevizOvev", "house", "prop_0", true)]
    [InlineData("ZevizOvev", "hotel", "prop_0", false)] // no house yet
    [InlineData("ZevizOvev", "give_the_poor", "bank_0", false)]
    [InlineData("ZevizOvev", "just_say_no", "stack_table_fire", false)]
    [InlineData("ZevizOvev", "double_the_rent", "stack_table_fire", false)]
    [InlineData("ZevizOvev", "steal_joker", "stack_table_fire", false)]
    [InlineData("ZevizOvev", "take_random_card", "stack_table_fire", false)] // only the player himself holds cards
    [InlineData("ZevizOvev", "sly_deal", "stack_table_fire", true)]
    [InlineData("ZevizOvev", "sly_deal", "stack_table_fire", false, ""","locked_assets":[0,1]""")]
    [InlineData("ZevizOvev", "deal_breaker", "stack_table_fire", true)]
    [InlineData("ZevizOvev", "deal_breaker", "stack_table_fire", false, ""","locked_property":[{"1":"blue"}]""")]
    [InlineData("ZevizOvev", "red", "prop_0", false, ""","num_turns":[3,0]""")]
    [InlineData("ZevizOvev", "red", "prop_0", true, ""","num_turns":[3,0],"max_turns":[4,3]""")]
    [InlineData("VororeroVizo", "jail", "bank_0", false)]
    [InlineData("VororeroVizo", "jail", "stack_table_fire", true, "", "jail")]
    [InlineData("VororeroVizo", "red", "prop_0", false, "", "jail")] // the jail comes first
    public void A_card_goes_where_it_makes_sense(string module, string card, string tag, bool may, string state = "", string held = "5")
    {
        // The state is spliced into the JSON behind another entry, which is why it starts with a
        // comma. Three moves made stop the red card, but with max_turns at 4 a fourth is left. The
        // held card is the player's whole hand: with a jail in it, the red card has to wait.
        Lay(module, state, held);
        Assert.Equal(may, DealPlays.CanDrop(tag, Value(card)));
    }

    [Theory]
    [InlineData("ZevizOvev", false)]
    [InlineData("ZodadaDeal", true)]
    public void A_copying_card_takes_a_whole_set_in_some_games_only(string module, bool may)
    {
        // The position is the same for both rows, so the difference comes from the game's own
        // rules.
        Lay(module, "");
        Assert.Equal(may, DealPlays.CanCopy(Value("deal_breaker")));
    }

    [Fact]
    public void A_choice_stays_open_while_others_come_and_go()
    {
        var table = OpenTable();
        table.ChooseColor(new() { ["val"] = Value("wildcard_all"), ["toStack"] = DealPlays.Properties }, changeByPlayer: false);
        // Here only the other seat is idle, and the choice must survive. It closes once entry 0,
        // the player's own, turns true as well.
        Apply("players_idle = [false,true]");
        Assert.Equal("ColorPopUp", table.CurrentActivePopUp);
        // The player himself has let his time pass.
        Apply("players_idle = [true,true]");
        Assert.Equal("", table.CurrentActivePopUp);
    }

    [Fact]
    public void The_back_key_takes_a_card_back_that_is_still_asked_about()
    {
        var table = OpenTable();
        var card = CardsController.ins!.allCards[(int)GameStore.GetMyStack()[0]["id"]!];
        // The three questions follow each other on one table, so each must be gone entirely before
        // the next is asked.
        foreach (
            var ask in new[]
            {
                () => table.MoveActionCardToBank([], card),
                () => table.ConfirmationPopUp([], isRent: true),
                () => table.PromptForBuilding(Value("house")),
            }
        )
        {
            ask();
            Host.Frames();
            // A question may show itself as a popup or as the cover over the table, so either will
            // do here, while after the key both must be gone.
            Assert.True(table.CurrentActivePopUp != "" || table.Cover.ActiveSelf);
            Host.PressKey(Key.Escape);
            Assert.Equal(("", false), (table.CurrentActivePopUp, table.Cover.ActiveSelf));
            // The key is used up by the question and must not also ask whether to leave the game.
            Assert.False(PopupsScheduler.ContainsPopup("leave_game_popup"));
        }
    }

    [Theory]
    [InlineData(3, true, "badge-skip_new_cards", true)]
    [InlineData(1, true, "badge-only_one_move badge-skip_new_cards", false)]
    [InlineData(0, true, "badge-skip_turn", true)]
    public void A_seat_shows_all_that_hinders_its_player(int moves, bool getsNoCards, string icons, bool hasWords)
    {
        OpenTable();
        // Only entry 1, the seat opposite, is hindered. With one move left and no new cards two
        // icons appear and the words give way; with no move left the skipped turn is shown alone,
        // with its words.
        Apply($"max_turns = [3,{moves}]", $"skip_new_cards = [false,{(getsNoCards ? "true" : "false")}]");
        // Single also fails if a second badge is visible, so the player's own seat must stay
        // without one.
        var badge = Scenes.FindAll<DealHandBadge>().Single(badge => badge.badge.ActiveSelf);
        Assert.Equal(icons, string.Join(' ', badge.icons.Where(icon => icon.Object.ActiveSelf).Select(icon => icon.Sprite!.Name)));
        Assert.Equal(hasWords, badge.text.Object.ActiveSelf);
    }

    // A batch after the answer to an action card; -1 stands for a watcher.
    [Theory]
    [InlineData(0, "rent", 0, "took", "paid.by_me")]
    [InlineData(1, "rent", 0, "took", "paid.to_me")]
    [InlineData(-1, "sly_deal", 0, "took", "took")]
    [InlineData(1, "sly_deal", 0, "took", "took.to_me")]
    [InlineData(0, "deal_breaker", 0, "took", "took_set.by_me")]
    [InlineData(1, "skip_turn", 0, "max_turns = [3,0]", "skip_turn.to_me")]
    [InlineData(1, "", -1, "skip_turn = [0,2]", "jail.to_me")]
    [InlineData(0, "show_cards", 0, "in_action = null", "saw.by_me")]
    [InlineData(0, "rent", 0, "num_turns = [1,0]", null)]
    public void The_table_says_what_was_done_to_whom(int me, string action, int by, string change, string? said)
    {
        // An action by 0 is aimed at 1, and the other way round. Without an action nothing is
        // pending, and the -1 of that row is not used.
        var asked =
            action == ""
                ? "null"
                : $$"""{"original_action":"{{action}}","original_turn":{{by}},"chosen_player":{{1 - by}},"show_cards_popup":true}""";
        // The closing braces are kept apart by spaces, because two in a row would count as the end
        // of an interpolation in this kind of string.
        Open(
            $$"""
            "state":"in_hand","hand_state":"in_hand","max_turns":[3,3],"skip_turn":[0,0],"in_action":{{asked}},
            "hs":{"player_turn":0,"stacks":{"prop_0":{"contains_new":[]},"prop_1":{"contains_new":[{"id":3,"val":5,"color":"green"}]} } }
            """,
            "ZevizOvev",
            players: 2,
            me
        );
        // Took stands for two changes in one batch: card 3 leaves player 1 and appears with player
        // 0. The pending action decides how that is told, as paid after a rent, took after a
        // sly_deal and took_set after a deal_breaker.
        Apply(
            change == "took"
                ?
                [
                    """hs.stacks.prop_0 = {"contains_new":[{"id":3,"val":5,"color":"green"}]}""",
                    """hs.stacks.prop_1 = {"contains_new":[]}""",
                ]
                : [change]
        );
        // A mere count of moves is no news, so nothing may have been announced for the last row.
        Assert.Equal(said is null ? null : "deal.news." + said, DealNews.Last()?.Term);
    }

    [Fact]
    public void Every_card_of_every_list_has_its_faces()
    {
        foreach (var module in new[] { "ZevizOvev", "VororeroVizo", "ZodadaDeal" })
        {
            Lay(module, "");
            var list = DealGame.Current.List;
            // Guards the checks below, which would pass without looking at anything if the list
            // were empty.
            Assert.InRange(list.All.Count, 100, 130);
            foreach (
                var path in Enumerable
                    .Range(0, list.All.Count)
                    .SelectMany(value => new[] { CardDesign.Current.Face(value, false), CardDesign.Current.MiniFace(value) })
                    .Append(CardDesign.Current.Back)
                    .Distinct()
            )
                Assert.True(Resources.Exists(path), path);
            // A colour needs one rent for each number of cards its set can hold, so the two counts
            // must agree.
            Assert.All(DealGame.Current.Rules.Colors, color =>
                Assert.Equal(DealGame.Current.Rules.SlotsOf(color), list.RentsOf(color).Count)
            );
            Assert.All(list.All.Where(card => card.IsAction), card => Assert.True(I18n.TermExists("deal.card." + card.Name), card.Name));
            Assert.All(list.All, card => Assert.True(I18n.TermExists(DealNotice.TermOf(card)), card.Name));
        }
    }

    /// <summary>The player has the turn, and another one sits opposite.</summary>
    static DealGameUI OpenTable()
    {
        // Both seats have made none of their three moves and neither is idle, so a hindrance or a
        // lapse of time comes only from what a test applies.
        new Quorzel.Look.TableSample
        {
            Module = "ZodadaDeal",
            Players = 2,
            Mine = [1],
            Closed = 1,
            Trick = [],
            State = """{"hand_state":"in_hand","num_turns":[0,0],"max_turns":[3,3],"players_idle":[false,false]}""",
        }.Open();
        return DealGameUI.Instance!;
    }

    static void Lay(string module, string state, string held = "5")
    {
        // Opened twice on purpose: the first, bare state makes the module's list current, and only
        // then can Value look up the cards for the full position.
        Open(""" "state":"in_hand" """, module);
        // Ids count from 0 within each stack: brown, brown and red become 0, 1 and 2.
        JObject Stack(params string[] cards) =>
            new()
            {
                ["contains_new"] = new JArray(
                    cards.Select(
                        (card, id) =>
                            new JObject
                            {
                                ["id"] = id,
                                ["val"] = Value(card),
                                ["color"] = card,
                            }
                    )
                ),
            };
        var stacks = new JObject
        {
            ["prop_0"] = Stack("brown", "brown", "red"),
            ["prop_1"] = Stack("blue", "blue", "orange"),
            ["stack_p_0"] = Stack(held),
        };
        Open(
            $$""" "state":"in_hand","hand_state":"in_hand","partnering":false{{state}},"hs":{"player_turn":0,"stacks":{{stacks}} } """,
            module,
            players: 2
        );
    }

    static int Value(string name)
    {
        var list = DealGame.Current.List;
        // A name is either a picture or the first colour of a plain property. Wild cards are left
        // out of the second match, so that "red" does not find a card of several colours. First
        // throws on an unknown name, which keeps a misspelt row from passing.
        return Enumerable
            .Range(0, list.All.Count)
            .First(value =>
                list[value].Picture == name || (list[value] is { IsProperty: true, IsWild: false } property && property.Color[0] == name)
            );
    }
}
