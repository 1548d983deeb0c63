/*
 * Plays Klondike and Spider through their own Best moves and checks rules and score after each
 * move or at the end of a game. Deals supplies shuffled games from a fixed seed, so each run sees
 * the same ones. Find looks a moving card up by its id, which has to happen before Do changes the
 * stacks.
 */
using Quorzel.Rules.Cards;
using Quorzel.Rules.Solitaire;

namespace Quorzel.Rules.Tests;

public class PatienceTests
{
    [Fact]
    public void The_deck_of_Klondike_is_turned_three_times_for_nothing()
    {
        var game = new Klondike(Card.Pack, [.. Card.Pack.Select((_, id) => id)]);
        // The draws that empty the 24 cards of the talon, and one more that takes the waste up
        // again. A page of 3 would make 24 / 3 + 1 = 9.
        const int toEmptyAndTakeUp = 24 / Klondike.Page + 1;
        for (var turn = 0; turn < Klondike.FreeFlips * toEmptyAndTakeUp; turn++)
            Assert.True(game.Draw());
        Assert.Equal((0, 0), (game.FreeFlipsLeft, game.Changes.Count));
        // The free flips are spent, so the last draw of this round, which takes up the waste,
        // costs 20.
        for (var turn = 0; turn < toEmptyAndTakeUp; turn++)
            game.Draw();
        Assert.Equal(-20, game.Changes[Klondike.Waste]);

        // Undoing must give back the free flips and the points as well as the cards.
        while (game.CanUndo)
            game.Undo();
        Assert.Equal((Klondike.FreeFlips, 24, 0), (game.FreeFlipsLeft, game.Stacks[Klondike.Talon].Cards.Count, game.Score));
    }

    [Fact]
    public void Cards_of_Klondike_go_down_in_turning_colours_and_up_in_suit()
    {
        var allowed = 0;
        foreach (var game in Deals(Card.Pack, 20, (cards, ids) => new Klondike(cards, ids)))
        {
            // Stops when there is no move left or when the best one has no target stack, so only
            // moves between stacks are checked.
            while (game.Best() is { To: { } to } move)
            {
                var (from, index) = Find(game, move);
                var (card, top, score) = (from.Cards[index], game.Stacks[to].Top, game.Score);
                Assert.True(game.Do(move));
                // Ranks run from 0, which opens a foundation, to 12, which opens an empty column.
                // There the missing top has a null colour, which differs from both true and false,
                // so the colour test passes.
                Assert.True(
                    to.StartsWith("foundation", StringComparison.Ordinal)
                        ? card.Rank == (top is { } below ? below.Rank + 1 : 0) && (top is null || top.Value.Card.Suit == card.Card.Suit)
                        : card.Rank == (top is { } above ? above.Rank - 1 : 12) && top?.IsRed != card.IsRed
                );
                Assert.True(game.Score >= score || from.Name.StartsWith("foundation", StringComparison.Ordinal));
                allowed++;
            }
        }
        Assert.True(allowed > 20);
    }

    [Fact]
    public void Spider_costs_a_point_a_move_and_brings_a_hundred_a_suit()
    {
        var won = 0;
        foreach (var game in Deals(Spider.Pack, 12, (cards, ids) => new Spider(cards, ids)))
        {
            var moves = 0;
            // The limit ends games that go on without being won; these are skipped below.
            for (var turn = 0; turn < 600 && !game.IsWon && game.Best() is { } move; turn++)
            {
                Assert.True(game.Do(move));
                // Moves without a target stack cost nothing and are left out of the count that the
                // score is checked against.
                if (move.To is not null)
                    moves++;
            }
            if (!game.IsWon)
                continue;
            won++;
            Assert.Equal(500 - moves + Spider.Suits * 100, game.Score);
        }
        // Without enough games won, the check of the score would hardly have run.
        Assert.True(won > 3);
    }

    static (PatienceStack From, int Index) Find(Patience game, PatienceMove move)
    {
        var from = game.Stacks[move.From];
        return (from, from.Cards.FindIndex(card => card.Id == move.Id));
    }

    static IEnumerable<T> Deals<T>(IReadOnlyList<Card> pack, int count, Func<IReadOnlyList<Card>, IReadOnlyList<int>, T> deal)
    {
        var random = new Random(15);
        for (var i = 0; i < count; i++)
        {
            var shuffled = pack.ToArray();
            random.Shuffle(shuffled);
            yield return deal(shuffled, [.. Enumerable.Range(0, pack.Count)]);
        }
    }
}
