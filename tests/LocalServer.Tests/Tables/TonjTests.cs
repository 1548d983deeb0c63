/*
 * Plays the module "Tonj" between seats 0 and 1 and checks what moves lead to. One test runs whole
 * games, in which GoOn plays seat 0 and PlayAnything makes random moves for seat 1. The others
 * start from Lay, which returns a game with seat 0 to act and chosen cards in chosen stacks, and
 * then send "open_card" and "move" through Act. Top reads the last card of a stack as a given
 * viewer sees it, so it serves both to name the card for a move and to check who can see it.
 */
using Newtonsoft.Json;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class TonjTests
{
    /// <summary>
    /// Where seat 1 may take a card from when it plays at random. Houses is computed on each use,
    /// so the order of the static members does not matter here.
    /// </summary>
    static readonly string[] sources = ["stack_p_1_deck", "stack_p_1_starter", .. Houses];

    static IEnumerable<string> Houses => Enumerable.Range(0, 8).Select(number => $"stack_h_{number}");

    [Fact]
    public void Opponents_do_clearly_better_than_chance()
    {
        // The generator is seeded and shared by all ten games, so a run can be repeated while seat
        // 1 plays differently in each.
        var random = new Random(3);
        var won = 0;
        for (var seed = 0; seed < 10; seed++)
        {
            var game = BareGame.Make("Tonj", seed);
            game.Deal();
            while (game.State != TableState.Over)
            {
                // During a pause, or when seat 0 is to act, GoOn carries the game along. Random
                // moves are only tried when seat 1 can really make one.
                if (game.Pause is null && game.ToAct[0] == 1)
                    PlayAnything(game, random);
                else
                    game.GoOn();
            }
            // A winner entry begins with the seat. A game with several winners counts as won if
            // seat 0 is among them.
            if (game.Show()["final_result"]!["winners"]!.Any(winner => (int)winner[0]! == 0))
                won++;
        }
        Assert.InRange(won, 9, 10);
    }

    [Theory]
    [InlineData("♥9", "stack_p_0_fire", 0)] // nothing can go up
    [InlineData("♥3", "stack_p_0_deck", 1)] // the card itself
    [InlineData("♥9 ♣2", "stack_p_0_deck", 1)] // the top of a house
    public void Whoever_overlooks_a_card_that_can_go_up_loses_the_turn(string deckAndHouse, string lands, int heard)
    {
        // The first card goes on top of seat 0's deck, any others into house 0. ♥3 can go up on
        // ♥2, and ♣2 from the house on ♣A, but ♥9 fits on neither.
        var cards = Read(deckAndHouse);
        var game = Lay(
            new()
            {
                ["stack_p_0_deck"] = [.. Read("♠J ♠Q"), cards[0]],
                ["stack_h_0"] = cards[1..],
                ["stack_t_0"] = Read("♥A ♥2"),
                ["stack_t_3"] = Read("♣A"),
            }
        );
        Assert.Equal(Outcome.Done, game.Act(0, new() { ["action"] = "open_card" }));
        Assert.Equal(cards[0].Value, Top(game, "stack_p_0_deck", viewer: 1));
        // With the deck card open, a move from the starter is refused, and the turn stays with
        // seat 0.
        Assert.Equal(Outcome.Refused, Move(game, "stack_p_0_starter", "stack_h_7"));
        // The move itself is Done in all three rows. That something was overlooked shows only in
        // where the card lies afterwards and in the sound announced.
        Assert.Equal(Outcome.Done, Move(game, "stack_p_0_deck", "stack_p_0_fire"));

        Assert.Equal(1, game.ToAct[0]);
        // Viewer.Recording gets the real value even where the card lies face down for the seats.
        Assert.Equal(cards[0].Value, Top(game, lands, Viewer.Recording));
        // What comes back lies face down.
        Assert.Equal(-1, Top(game, "stack_p_0_deck", viewer: 0));
        Assert.Equal(
            heard == 0 ? [] : ["""["playSound","tonj",1]"""],
            game.TakeAnnouncements().Select(entry => entry.Command.ToString(Formatting.None))
        );
    }

    [Fact]
    public void Discards_are_turned_over_when_the_deck_is_used_up()
    {
        var game = Lay(
            new()
            {
                ["stack_p_0_deck"] = Read("♥9"),
                ["stack_p_0_fire"] = Read("♠J ♠Q"),
                ["stack_h_0"] = Read("♣T"),
            }
        );
        game.Act(0, new() { ["action"] = "open_card" });
        // This empties the deck, as ♥9 was its only card.
        Assert.Equal(Outcome.Done, Move(game, "stack_p_0_deck", "stack_h_0"));
        // The pile is reversed: ♠J lay under ♠Q and is now on top. Seat 0 still has the turn.
        Assert.Equal((0, Read("♠J")[0].Value), (game.ToAct[0], Top(game, "stack_p_0_deck", Viewer.Recording)));
        Assert.All([0, Viewer.Watching], viewer => Assert.Equal(-1, Top(game, "stack_p_0_deck", viewer)));
    }

    [Fact]
    public void Who_has_laid_the_last_card_wins()
    {
        // No deck is named for seat 0, so the starter is the last card it has to lay.
        var game = Lay(new() { ["stack_p_0_starter"] = Read("♥9"), ["stack_h_0"] = Read("♣T") });
        Assert.Equal(Outcome.Done, Move(game, "stack_p_0_starter", "stack_h_0"));
        Assert.Equal((TableState.Over, 0), (game.State, (int)game.Show()["final_result"]!["winners"]![0]![0]!));
    }

    /// <summary>The player in seat 0 has the turn; both have a starter, unless told otherwise.</summary>
    static CardGame Lay(Dictionary<string, Card[]> wanted)
    {
        // Who begins depends on the seed, so seeds are tried from 0 upwards until seat 0 has the
        // turn.
        for (var seed = 0; ; seed++)
        {
            var game = (CardGame)BareGame.Make("Tonj", seed);
            game.Deal();
            game.Continue();
            if (game.ToAct[0] != 0)
                continue;
            // TryAdd leaves alone what the test has named itself. It also adds to the caller's
            // dictionary.
            wanted.TryAdd("stack_p_0_starter", Read("♦K"));
            wanted.TryAdd("stack_p_1_deck", Read("♣K ♣Q"));
            Assert.True(game.Lay(wanted));
            return game;
        }
    }

    /// <summary>
    /// Moves the top card. It is read as the recording, since a seat would get -1 for a card lying
    /// face down.
    /// </summary>
    static Outcome Move(TableGame game, string from, string to) => Move(game, Top(game, from, Viewer.Recording), from, to);

    static Outcome Move(TableGame game, int? card, string from, string to) =>
        game.Act(
            game.ToAct[0],
            new()
            {
                ["action"] = "move",
                ["card"] = card,
                ["from_name"] = from,
                ["to_name"] = to,
            }
        );

    /// <summary>
    /// Makes one step for seat 1: it opens a card if that is accepted, and otherwise tries pairs of
    /// stacks in random order.
    /// </summary>
    static void PlayAnything(TableGame game, Random random)
    {
        string[] targets =
        [
            "stack_p_1_fire",
            "stack_p_0_starter",
            "stack_p_0_fire",
            .. Houses,
            .. Enumerable.Range(0, 8).Select(number => $"stack_t_{number}"),
        ];
        var moves = sources.SelectMany(from => targets.Select(to => (from, to))).ToArray();
        random.Shuffle(moves);
        if (game.Act(1, new() { ["action"] = "open_card" }) == Outcome.Done)
            return;
        var tops = sources.ToDictionary(from => from, from => Top(game, from, Viewer.Recording));
        // Contains stops at the first pair that is accepted, so just one move is made and the tops
        // read before stay valid until then. Empty stacks are skipped, and the test fails if no
        // pair is accepted.
        Assert.Contains(moves, move => tops[move.from] is { } top && Move(game, top, move.from, move.to) == Outcome.Done);
    }

    /// <summary>
    /// The last entry is the top card. Gives null for an empty stack and -1 for a card this viewer
    /// may not see.
    /// </summary>
    static int? Top(TableGame game, string stack, int viewer) =>
        (int?)game.Show(viewer)["hs"]!["stacks"]![stack]!["contains_new"]!.LastOrDefault()?["val"];

    static Card[] Read(string cards) => [.. cards.Split(' ').Select(Card.Parse)];
}
