using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Deal;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class DealTests
{
    const int Patience = 3000;

    [Theory]
    [InlineData("ZevizOvev", 2)]
    [InlineData("ZevizOvev", 4)]
    [InlineData("VororeroVizo", 4)]
    [InlineData("ZodadaDeal", 3)]
    public void Opponents_do_clearly_better_than_chance_and_no_card_is_lost(string module, int players)
    {
        var random = new Random(5);
        var games = Soak.Times(30, 100);
        var won = 0;
        for (var i = 0; i < games; i++)
        {
            var game = BareGame.Make(module, seed: i, new() { ["num_players"] = players });
            game.Deal();
            for (var step = 0; game.State != TableState.Over; step++)
            {
                Assert.True(step < Patience, "The game does not end");
                if (game.Pause is null && game.ToAct[0] % 2 == 1)
                    ActAnyhow(game, random);
                else
                    game.GoOn();
                var cards = game.Show()["hs"]!["stacks"]!
                    .Values()
                    .SelectMany(pile => pile["contains_new"]!)
                    .Select(card => (int)card["id"]!)
                    .ToArray();
                Assert.Equal(cards.Length, cards.Distinct().Count());
            }
            if (game.Show()["final_result"]!["winners"]!.All(winner => (int)winner[0]! % 2 == 0))
                won++;
        }
        Assert.InRange(won, games * 0.75, games);
    }

    // How many cards each pile has won or lost, besides the card that was played and what it was played with.
    [Theory]
    [InlineData("ZevizOvev", "rent_red_orange", "bank_0 -1, bank_1 +1")]
    [InlineData("ZevizOvev", "birthday", "bank_0 -1, bank_1 +1")]
    [InlineData("ZevizOvev", "saher", "bank_0 -2, bank_1 +2")]
    [InlineData("ZevizOvev", "debt_collector", "bank_0 -2, bank_1 +2")]
    [InlineData("ZevizOvev", "sly_deal", "prop_0 -1, prop_1 +1")]
    [InlineData("ZevizOvev", "sly_deal_plus", "prop_0 -1, prop_1 +1")]
    [InlineData("ZevizOvev", "steal_joker", "prop_0 -1, prop_1 +1")]
    [InlineData("ZevizOvev", "buy_property", "bank_0 +1, bank_1 -1, prop_0 -1, prop_1 +1")]
    [InlineData("ZevizOvev", "burn_to_fire", "prop_0 -1, stack_table_fire +1")]
    [InlineData("ZevizOvev", "take_property_from_all", "prop_0 -1, prop_1 +1")]
    [InlineData("ZevizOvev", "force_deal", "")]
    [InlineData("ZevizOvev", "deal_breaker", "prop_0 -2, prop_1 +2")]
    [InlineData("ZevizOvev", "take_random_card", "stack_p_0 -1, stack_p_1 +1")]
    [InlineData("ZevizOvev", "show_cards", "")]
    [InlineData("ZevizOvev", "skip_turn", "max_turns")]
    [InlineData("ZevizOvev", "only_one_move", "max_turns")]
    [InlineData("ZevizOvev", "skip_new_cards", "skip_new_cards")]
    [InlineData("ZevizOvev", "lock_assets", "locked_assets")]
    [InlineData("ZevizOvev", "lock_assets_plus", "locked_property")]
    [InlineData("ZevizOvev", "jadedha", "stack_table_fire +1")]
    [InlineData("ZevizOvev", "give_the_poor", "bank_0 +1, bank_1 -1")]
    [InlineData("ZevizOvev", "shobeek_lobeek", "bank_1 -1, stack_p_1 +1")]
    [InlineData("VororeroVizo", "force_deal", "")]
    [InlineData("ZodadaDeal", "sly_deal", "prop_0 -1, prop_1 +1")]
    public void An_action_card_does_what_it_says_unless_it_is_stopped(string module, string card, string changes)
    {
        var canBeStopped = card is not ("lock_assets" or "lock_assets_plus" or "jadedha" or "give_the_poor" or "shobeek_lobeek");
        for (var stops = canBeStopped ? 2 : 0; stops >= 0; stops--)
        {
            var table = new Laid(module, $"{card} 10" + (stops == 2 ? " just_say_no" : ""), "6 7 just_say_no");
            // Nothing weaker answers a stop card there.
            if (stops == 2 && module == "ZevizOvev")
                table = new(module, $"{card} 10 ultimate_no", "6 7 just_say_no");
            var (game, before, spent) = (table.Game, table.Game.Show(1), new[] { 0, 1 });
            table.Play(card);
            for (var left = stops; game.Show()["in_action"]!.HasValues; )
            {
                var (seat, asks) = (game.ToAct[0], (string)game.Show()["in_action"]!["action"]!);
                if (left > 0 && !asks.StartsWith("choose", StringComparison.Ordinal) && game.Show()["in_action"]!["player_stack"] is null)
                {
                    Assert.Equal(
                        Outcome.Done,
                        game.Act(seat, new() { ["action"] = "stop_action", ["stop_cards"] = table.StopCardOf(seat) })
                    );
                    spent[seat]++;
                    left--;
                }
                else
                    Assert.Equal(Outcome.Done, game.Act(seat, table.Unstopped(seat)));
            }
            Assert.Equal(1, game.ToAct[0]);
            // A stop card that was answered changes nothing.
            Assert.Equal(stops == 1 ? "" : changes, Changes(before, game.Show(1), spent));
        }
    }

    [Fact]
    public void Who_owes_more_than_he_has_pays_with_all_of_it_and_no_less()
    {
        var table = new Laid("ZodadaDeal", "debt_collector", "6", theirs: "orange wildcard_all", theirBank: "1 2 give_him_what_he_wants");
        table.Play("debt_collector");
        var game = table.Game;
        Assert.Equal(Outcome.Done, game.Act(1, new() { ["action"] = "choose_player", ["chosen_player"] = 0 }));
        JArray Named(string pile, int count) =>
            new(Cards(game.Show(), pile).Take(count).Select(entry => new JArray(entry["id"]!, entry["val"]!)));
        Assert.Equal(
            Outcome.Refused,
            game.Act(
                0,
                new()
                {
                    ["action"] = "accept_action",
                    ["bank_cards"] = Named("bank_0", 2),
                    ["prop_cards"] = new JArray(),
                }
            )
        );
        Assert.Equal(
            Outcome.Done,
            game.Act(
                0,
                new()
                {
                    ["action"] = "accept_action",
                    ["bank_cards"] = Named("bank_0", 2),
                    ["prop_cards"] = Named("prop_0", 1),
                }
            )
        );
        Assert.Equal((1, 1, 1), (Cards(game.Show(), "bank_0").Count, Cards(game.Show(), "prop_0").Count, game.ToAct[0]));
    }

    [Fact]
    public void Nobody_is_told_cards_that_he_may_not_see()
    {
        var table = new Laid("ZevizOvev", "show_cards", "6 7");
        table.Play("show_cards");
        var game = table.Game;
        game.GoOn();
        game.GoOn();
        int Shown(int viewer) => game.Show(viewer)["in_action"]!["player_stack"]!.Count();
        Assert.Equal((2, 0, 0), (Shown(1), Shown(0), Shown(Viewer.Watching)));
        Assert.All(Cards(game.Show(1), "stack_p_0"), card => Assert.Equal(-1, (int)card["val"]!));
    }

    [Fact]
    public void Jail_must_be_played_and_costs_two_turns()
    {
        var table = new Laid("VororeroVizo", "jail 10", "6");
        var game = table.Game;
        Assert.Equal(Outcome.Refused, table.Try("10", "bank_1"));
        Assert.Equal(Outcome.Ignored, game.Act(1, new() { ["action"] = "pass" }));
        table.Play("jail");
        for (var left = 2; left >= 0; left--)
        {
            Assert.Equal((0, left), (game.ToAct[0], (int)game.Show()["skip_turn"]![1]!));
            Assert.Equal(Outcome.Done, game.Act(0, new() { ["action"] = "pass" }));
        }
        Assert.Equal(1, game.ToAct[0]);
    }

    [Fact]
    public void A_copying_card_stands_for_a_building()
    {
        var table = new Laid("ZodadaDeal", "abra_kadabra", "6 7", mine: "red red red");
        var house = table.Value("house");
        Assert.Equal(
            Outcome.Done,
            table.Game.Act(
                1,
                new()
                {
                    ["action"] = "move",
                    ["card"] = house,
                    ["to_name"] = "prop_1",
                    ["color"] = "red",
                    ["abra_kadabra"] = true,
                }
            )
        );
        var built = Cards(table.Game.Show(), "prop_1")[3];
        Assert.Equal((house, "red"), ((int)built["val"]!, (string?)built["color"]));
    }

    /// <summary>Some move that the rules allow, after others that they don't.</summary>
    static void ActAnyhow(TableGame game, Random random)
    {
        var seat = game.ToAct[0];
        var state = game.Show(seat);
        JToken[] Cards(string pile) => [.. state["hs"]!["stacks"]![pile]!["contains_new"]!];
        JToken? Any(JToken[] cards) => cards.Length == 0 ? null : cards[random.Next(cards.Length)];
        JArray? Named(JToken? card) => card is null ? null : [card["id"]!, card["val"]!, card["color"]!];
        string[] colors = [.. DealRules.ZevizOvev.Colors, "white"];
        for (var i = 0; i < 30; i++)
        {
            var (other, card) = (random.Next(game.Seats), Any(Cards($"stack_p_{seat}")));
            var action = new JObject
            {
                ["action"] = state["in_action"]!.HasValues
                    ? new[] { "choose_player", "choose_property", "accept_action", "stop_action" }[random.Next(4)]
                    : new[] { "move", "move", "move", "pass", "change_color" }[random.Next(5)],
                ["card"] = card?["val"],
                ["to_name"] = new[] { $"prop_{seat}", $"bank_{seat}", "stack_table_fire" }[random.Next(3)],
                ["color"] = colors[random.Next(colors.Length)],
                ["chosen_player"] = other,
                ["chosen_property"] = Named(Any(Cards($"prop_{other}"))),
                ["my_property"] = Named(Any(Cards($"prop_{seat}"))),
                ["stop_cards"] = card?["val"],
                ["bank_cards"] = new JArray(Cards($"bank_{seat}").Select(Named)),
                ["prop_cards"] = new JArray(Cards($"prop_{seat}").Where(_ => random.Next(2) == 0).Select(Named)),
            };
            if (game.Act(seat, action) == Outcome.Done)
                return;
        }
        game.GoOn();
    }

    static JArray Cards(JObject state, string pile) => (JArray)state["hs"]!["stacks"]![pile]!["contains_new"]!;

    /// <param name="spent">Cards that each seat has played.</param>
    static string Changes(JObject before, JObject after, int[] spent)
    {
        var keys = new[] { "max_turns", "skip_new_cards", "locked_assets", "locked_property" }.Where(key =>
            !JToken.DeepEquals(before[key], after[key])
        );
        var piles = ((JObject)before["hs"]!["stacks"]!)
            .Properties()
            .Select(pile => pile.Name)
            .Order()
            .Select(pile =>
                (
                    pile,
                    Change: Cards(after, pile).Count
                        - Cards(before, pile).Count
                        + pile switch
                        {
                            "stack_table_fire" => -spent.Sum(),
                            "stack_p_0" or "stack_p_1" => spent[pile[^1] - '0'],
                            _ => 0,
                        }
                )
            )
            .Where(found => found.Change != 0);
        return string.Join(", ", piles.Select(found => $"{found.pile} {found.Change:+0;-0}").Concat(keys));
    }

    /// <summary>A table of two, of whom the second is to move. Cards are named by their pictures, plain properties by their colours.</summary>
    sealed class Laid
    {
        readonly DealCards list;
        readonly HashSet<int> used = [];

        public Laid(
            string module,
            string hand,
            string theirHand,
            string mine = "brown brown red",
            string theirs = "blue blue lightblue wildcard_all black",
            string theirBank = "1 4 2"
        )
        {
            list = DealCards.Read(
                File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "CardLists", module.ToLowerInvariant() + "_cards.json"))
            );
            var game = (CardGame)BareGame.Make(module, options: new() { ["num_players"] = 2 });
            Game = game;
            game.Deal();
            while (game.ToAct[0] != 1)
                game.GoOn();
            Card[] Cards(string names) => [.. names.Split(' ').Select(name => new Card(Value(name)))];
            Assert.True(
                game.Lay(
                    new Dictionary<string, Card[]>
                    {
                        ["stack_p_1"] = Cards(hand),
                        ["stack_p_0"] = Cards(theirHand),
                        ["prop_1"] = Cards(mine),
                        ["prop_0"] = Cards(theirs),
                        ["bank_1"] = Cards("5 3 house birthday"),
                        ["bank_0"] = Cards(theirBank),
                    }
                )
            );
        }

        public TableGame Game { get; }

        /// <summary>Of the next card of that name.</summary>
        public int Value(string name) =>
            Enumerable
                .Range(0, list.All.Count)
                .First(value =>
                    (
                        list[value].Picture == name
                        || (list[value] is { IsProperty: true, IsWild: false } property && property.Color[0] == name)
                    ) && used.Add(value)
                );

        public Outcome Try(string card, string to) =>
            Game.Act(
                1,
                new()
                {
                    ["action"] = "move",
                    ["card"] = Held(1, face => face.Picture == card),
                    ["to_name"] = to,
                    ["color"] = "red",
                    ["chosen_card"] = Cards(Game.Show(), "bank_1")[3]["val"],
                }
            );

        public void Play(string card) => Assert.Equal(Outcome.Done, Try(card, "stack_table_fire"));

        public int StopCardOf(int seat) => Held(seat, face => DealRules.StopCards.Contains(face.Name));

        /// <summary>What an opponent would do that has no stop card.</summary>
        public JObject Unstopped(int seat)
        {
            var choice = Game.Choose(seat);
            if ((string?)choice["action"] != "stop_action")
                return choice;
            var isToPay = (string?)Game.Show()["in_action"]!["action"] == "pay";
            return new()
            {
                ["action"] = "accept_action",
                ["bank_cards"] = isToPay
                    ? new JArray(Cards(Game.Show(), $"bank_{seat}").Take(2).Select(card => new JArray(card["id"]!, card["val"]!)))
                    : null,
            };
        }

        int Held(int seat, Func<DealCard, bool> isWanted) =>
            ((CardGame)Game).HandOf(seat).Select(card => card.Value).First(value => isWanted(list[value]));
    }
}
