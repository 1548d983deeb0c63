/*
 * Checks the modules "Uno" and "UnoPlus", in whole games against random play and in short
 * positions. Lay sets up a position in which the last seat plays on a red 5, and hands are named
 * in the order of play, which runs down the seat numbers. Play lays a named card for whoever has
 * the turn and expects it to be accepted; other actions, and those expected to fail, go to Act
 * directly. Cards are named by their look, and Value turns a name into the number that the game
 * knows.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Uno;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class UnoTests
{
    [Theory]
    [InlineData("Uno", 2)]
    [InlineData("Uno", 4)]
    [InlineData("UnoPlus", 2)]
    [InlineData("UnoPlus", 4)]
    public void Opponents_do_clearly_better_than_chance(string module, int players)
    {
        var random = new Random(3);
        var won = 0;
        const int games = 400;
        for (var i = 0; i < games; i++)
        {
            var game = BareGame.Make(module, seed: i, new() { ["num_players"] = players });
            game.Deal();
            while (game.State != TableState.Over)
            {
                // Odd seats play at random only where the game's own choice for them would be a
                // move. Then some card in the hand can be played, which PlayAny relies on.
                // Drawing, passing and the like are left to GoOn.
                if (game.Pause is null && game.ToAct[0] % 2 == 1 && (string?)game.Choose(game.ToAct[0])["action"] == "move")
                    PlayAny(game, random);
                else
                    game.GoOn();
            }
            // However often the discards were shuffled.
            Assert.Equal(
                Enumerable.Range(0, UnoRules.Pack.Count),
                Piles(game).SelectMany(pile => pile).Select(card => (int)card["id"]!).Order()
            );
            // With four players, seats 0 and 2 both count as the side that plays well, so chance
            // alone would give about half of the games.
            if ((int)game.Show()["final_result"]!["winners"]![0]![0]! % 2 == 0)
                won++;
        }
        // At least 220 of the 400 games must be won.
        Assert.InRange(won, games * 0.55, games);
    }

    [Fact]
    public void The_first_card_drawn_is_one_like_any_other()
    {
        var (acting, games) = (0, 400);
        for (var seed = 0; seed < games; seed++)
        {
            var game = BareGame.Make("Uno", seed);
            game.Deal();
            game.GoOn();
            var seat = game.ToAct[0];
            Assert.Equal(Outcome.Done, game.Act(seat, new() { ["action"] = "draw_card" }));
            // Shown to the seat that drew, as others get -1 instead of the card. The cards that do
            // something are told by their 20 points or more.
            if (UnoRules.Faces[(int)game.Show(seat)["drawed_card"]![1]!].Points >= 20)
                acting++;
        }
        // 32 of the 108 do something.
        Assert.InRange(acting, games * 0.22, games * 0.37);
    }

    // Seat 3 plays on a red 5; play goes clockwise, so seat 2 is next.
    [Theory]
    [InlineData("Uno", 4, "red skip", "skip_turn", 2, 0, 7)]
    [InlineData("Uno", 4, "red draw_two", "draw_2", 2, 0, 9)]
    [InlineData("Uno", 4, "draw_four", "draw_4", 2, 0, 11)]
    [InlineData("Uno", 4, "red reverse", null, 0, 0, 1)]
    [InlineData("Uno", 4, "blue 5", null, 2, 0, 7)]
    [InlineData("Uno", 2, "red reverse", "skip_turn", 0, 0, 7)]
    [InlineData("UnoPlus", 4, "red draw_two", "draw_2", 2, 2, 7)]
    public void A_card_does_what_it_says_to_the_next_player(
        string module,
        int players,
        string card,
        string? effect,
        int turn,
        int penalty,
        int cards
    )
    {
        // The second hand has seven cards and belongs to the next seat: 2 of four players, 0 of
        // two. So 9 and 11 are seven cards and the two or four drawn at once. After a reverse
        // among four, seat 0 is next and has the single card that Lay gives to hands not named.
        var game = Lay(module, players, $"{card}, blue 1, blue 2", "red 1, red 2, red 3, red 4, red 6, red 7, red 8");
        Play(game, card);
        var state = game.Show();
        // In UnoPlus the two cards are not drawn yet but wait in "stacked_cards_value", so the
        // hand stays at seven.
        Assert.Equal(
            (effect, turn, penalty, cards),
            ((string?)state["action_on"]![turn], (int)state["hs"]!["player_turn"]!, (int)state["stacked_cards_value"]!, Count(game, turn))
        );
        // Only rows in which the next player was hit at once go on from here.
        if (effect is null || penalty > 0)
            return;

        // Whoever was hit only passes, and opponents wait until that was seen.
        Assert.Equal(TimeSpan.FromSeconds(2), game.WatchesFor(turn));
        // Any card will do here, as the seat that was hit may not play at all.
        Assert.Equal(Outcome.Refused, game.Act(turn, Move(((CardGame)game).HandOf(turn)[0].Value)));
        Assert.Equal(Outcome.Done, game.Act(turn, new() { ["action"] = "pass" }));
        Assert.NotEqual(turn, game.ToAct[0]);
    }

    [Fact]
    public void Penalties_grow_until_somebody_takes_them()
    {
        // The hands belong to seats 3, 2, 1 and 0, in this order.
        var game = Lay(
            "UnoPlus",
            4,
            "red draw_two, blue 1, blue 2",
            "blue draw_two, red 1, blue 4",
            "draw_four, blue 3, green draw_two",
            "red 9, yellow draw_two, red 4"
        );
        Play(game, "red draw_two");
        // Red 1 would match the colour, but an ordinary card is refused while a penalty is
        // waiting.
        Assert.Equal(Outcome.Refused, game.Act(2, Move(Value("red 1"))));
        Play(game, "blue draw_two");
        Play(game, "draw_four");
        // 2 + 2 + 4 from the three cards played.
        Assert.Equal(8, (int)game.Show()["stacked_cards_value"]!);
        // Play has called red with the draw_four, and yellow does not match that.
        Assert.Equal(Outcome.Refused, game.Act(0, Move(Value("yellow draw_two"))));
        Assert.Equal(Outcome.Done, game.Act(0, new() { ["action"] = "accept" }));
        // Three cards in hand and the eight taken. Taking them clears the penalty but does not end
        // the turn, so a pass has to follow.
        Assert.Equal((11, 0), (Count(game, 0), (int)game.Show()["stacked_cards_value"]!));
        Assert.Equal(Outcome.Done, game.Act(0, new() { ["action"] = "pass" }));
        // Play goes down the seats and from 0 back to 3.
        Assert.Equal(3, game.ToAct[0]);
    }

    [Theory]
    [InlineData("before", 1)]
    [InlineData("after", 1)]
    [InlineData("never", 3)]
    [InlineData("late", 3)] // caught first
    public void Who_does_not_call_uno_in_time_draws_two(string calls, int cards)
    {
        // Seat 3 has one card left after red 1. Being caught brings two more, hence the 3 in the
        // rows.
        var game = Lay("Uno", 4, "red 1, blue 2", "red 4, red 6, red 7");
        if (calls == "before")
            Call(3);
        Play(game, "red 1");
        // By now the turn has passed to seat 2, so a call is accepted from a seat that is not to
        // act.
        if (calls == "after")
            Call(3);
        Assert.Equal(calls is "never" or "late", (bool)game.Show()["uno_available"]!);
        // Seat 0 does the catching, although it is not its turn either. If the call was made there
        // is nothing to catch, and the attempt is ignored rather than refused.
        Assert.Equal(
            calls is "never" or "late" ? Outcome.Done : Outcome.Ignored,
            game.Act(0, new() { ["action"] = "uno", ["catch_player"] = true })
        );
        if (calls == "late")
            Assert.Equal(Outcome.Ignored, game.Act(3, new() { ["action"] = "uno" }));
        Assert.Equal(cards, Count(game, 3));

        void Call(int seat) => Assert.Equal(Outcome.Done, game.Act(seat, new() { ["action"] = "uno" }));
    }

    [Fact]
    public void Nobody_is_caught_once_the_next_card_was_played()
    {
        var game = Lay("Uno", 4, "red 1, blue 2", "red 4, red 6, red 7");
        Play(game, "red 1");
        // Played by seat 2. This ends the time in which seat 3 could have been caught for not
        // calling.
        Play(game, "red 4");
        Assert.Equal(Outcome.Ignored, game.Act(0, new() { ["action"] = "uno", ["catch_player"] = true }));
    }

    [Fact]
    public void Only_the_card_just_drawn_may_be_played_then()
    {
        var game = Lay("Uno", 4, "red 1, blue 2, red 9", "red 4, red 6, red 7");
        Assert.Equal(Outcome.Done, game.Act(3, new() { ["action"] = "draw_card" }));
        // Red 1 fits on the red 5 and could have been played before, but not once a card was
        // drawn.
        Assert.Equal(Outcome.Refused, game.Act(3, Move(Value("red 1"))));
        Assert.Equal(Outcome.Ignored, game.Act(3, new() { ["action"] = "draw_card" }));
        var drawn = (int)game.Show()["drawed_card"]![1]!;
        Assert.Equal(-1, drawn); // seen from seat 0
        // The card drawn need not be played; passing hands the turn to seat 2.
        Assert.Equal(Outcome.Done, game.Act(3, new() { ["action"] = "pass" }));
        Assert.Equal(2, game.ToAct[0]);
    }

    /// <summary>The last seat is to play on a red 5, and the hands follow in the order of play. Whoever has none named gets one card.</summary>
    static TableGame Lay(string module, int players, params string[] hands)
    {
        var game = (CardGame)BareGame.Make(module, options: new() { ["num_players"] = players });
        game.Deal();
        game.Continue();
        // Plain yellow cards for the hands not named. Each is taken from the queue, so no two of
        // these hands get the same one.
        var left = new Queue<Card>(UnoRules.Pack.Where(card => UnoRules.Faces[card.Value] is { Colour: "yellow", Points: < 10 }));
        // Place 0 is the last seat: of four players, the first hand goes to "stack_p_3" and the
        // second to "stack_p_2". Value finds the first card of a look, so naming a look twice in
        // one position would put the same card there twice.
        var cards = Enumerable
            .Range(0, players)
            .ToDictionary(
                place => $"stack_p_{players - 1 - place}",
                place =>
                    place < hands.Length ? [.. hands[place].Split(", ").Select(name => new Card(Value(name)))] : new[] { left.Dequeue() }
            );
        cards["stack_table_fire"] = [new(Value("red 5"))];
        Assert.True(game.Lay(cards));
        // Lay changes the cards but not the turn, and the tests depend on the last seat being the
        // one to act.
        Assert.Equal(players - 1, game.ToAct[0]);
        return game;
    }

    /// <summary>Of the first card that looks like this, such as "red 5" or "draw_four".</summary>
    static int Value(string name) => UnoRules.Faces.ToList().FindIndex(face => $"{face.Colour} {face.Name}".Trim() == name);

    static void Play(TableGame game, string card) => Assert.Equal(Outcome.Done, game.Act(game.ToAct[0], Move(Value(card))));

    /// <summary>
    /// The colour goes along with every card, so a draw_four laid through Play calls red.
    /// </summary>
    static JObject Move(int card, string colour = "red") =>
        new()
        {
            ["action"] = "move",
            ["val"] = card,
            ["color"] = colour,
        };

    static void PlayAny(TableGame game, Random random)
    {
        var seat = game.ToAct[0];
        var cards = ((CardGame)game).HandOf(seat).ToArray();
        random.Shuffle(cards);
        // Contains stops at the first card accepted, so just one is played, and it fails if none
        // is. The colour is drawn anew for each try.
        Assert.Contains(cards, card => game.Act(seat, Move(card.Value, UnoRules.Colours[random.Next(4)])) == Outcome.Done);
    }

    static int Count(TableGame game, int seat) => ((CardGame)game).HandOf(seat).Count;

    /// <summary>
    /// Values gives what each property of the object holds, so every pile is covered whatever its
    /// name. The ids can be read here even for cards whose value is hidden.
    /// </summary>
    static IEnumerable<JToken> Piles(TableGame game) => game.Show()["hs"]!["stacks"]!.Values().Select(pile => pile["contains_new"]!);
}
