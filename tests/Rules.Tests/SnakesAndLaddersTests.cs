/*
 * Checks the board, the random plans and the power-ups of snakes and ladders. The board tests
 * compare fixed blocks and many seeded plans with the rules of layout. The race tests first put
 * players on chosen blocks with Play and then ask Foresee where a roll would lead, which tells the
 * outcome without playing it.
 */
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Rules.Tests;

public sealed class SnakesAndLaddersTests
{
    [Fact]
    public void Blocks_lie_in_rows_that_turn_round_at_their_ends()
    {
        // Rows hold eight blocks, but the first has only seven, from column 2. Even rows run from
        // column 1 to 8, odd ones back from 7 to 0. Block 100 is 12 * 8 + 4, so it lies in row 12,
        // four after column 1, in column 5.
        Assert.Equal(
            [(0, 2), (0, 8), (1, 7), (1, 0), (2, 1), (2, 8), (12, 5)],
            new[] { 1, 7, 8, 15, 16, 23, 100 }.Select(block => (Blocks.RowOf(block), Blocks.ColumnOf(block)))
        );
        Assert.All(Enumerable.Range(1, Blocks.Usual), block => Assert.Equal(block, Blocks.At(Blocks.RowOf(block), Blocks.ColumnOf(block))));
        Assert.Equal([7, 15, 23, 31, 39, 47], Enumerable.Range(1, Blocks.Quick).Where(Blocks.IsEdge));
    }

    [Theory]
    [InlineData(Blocks.Usual, 30)]
    [InlineData(Blocks.Quick, 12)]
    public void Nothing_crosses_a_snake_and_no_block_has_two_things(int count, int atLeast)
    {
        for (var seed = 0; seed < 200; seed++)
        {
            var things = new Plan(count, new Random(seed)).Obstacles;
            Assert.True(things.Count >= atLeast, $"{things.Count} things of seed {seed}");
            // A thing whose To is 0 leads nowhere and takes up only its own block.
            var blocks = things.SelectMany(thing => thing.To == 0 ? [thing.From] : new[] { thing.From, thing.To }).ToArray();
            Assert.Equal(blocks.Distinct(), blocks);
            Assert.DoesNotContain(count, blocks);
            var bodies = things
                .Where(thing => thing.Kind == ObstacleKind.Snake)
                .SelectMany(snake => Plan.BodyOf(snake.From, snake.To))
                .Concat(things.Where(thing => thing.Kind == ObstacleKind.Ladder).SelectMany(ladder => Plan.BodyOf(ladder.To, ladder.From)))
                .ToArray();
            // Bodies of snakes and ladders together may not share a place. Both are asked for from
            // the higher end down, which is why a ladder's ends are swapped.
            Assert.Equal(bodies.Distinct(), bodies);
            var hanging = things
                .Where(thing => thing.Kind == ObstacleKind.Snake)
                .SelectMany(snake => Plan.HangingOf(snake.From, snake.To))
                .ToArray();
            Assert.Equal(hanging.Distinct(), hanging);
            Assert.DoesNotContain(
                things.Where(thing => thing.Kind == ObstacleKind.Ladder).SelectMany(ladder => Plan.HangingOf(ladder.To, ladder.From)),
                hanging.Contains
            );
            // Ladders and bouncers lead up and the rest do not; a To of 0 also counts as not
            // higher.
            Assert.All(things, thing => Assert.Equal(thing.Kind is ObstacleKind.Ladder or ObstacleKind.Bouncer, thing.To > thing.From));
        }
    }

    [Fact]
    public void Power_ups_last_until_the_next_move_of_those_they_concern()
    {
        var race = new Race(new Plan(Blocks.Usual, new Random(1)), 3, new Random(1));
        Go(0, 30);
        Go(1, 20);
        race.Held[0].AddRange([PowerUpKind.Reverse, PowerUpKind.DoubleRollValue]);
        race.Activate(0, 0);
        // Index 0 again, as the first call has taken Reverse out of the hand and DoubleRollValue
        // has moved up.
        race.Activate(0, 0);
        // The doubled roll takes seat 0 from 30 to 36, and Reverse takes seat 1 from 20 back to
        // 17. Seat 2 has not set out yet and cannot go back, so it has no move.
        Assert.Equal((36, 17), (race.Foresee(0, 3)!.Value.To, race.Foresee(1, 3)!.Value.To));
        Assert.Null(race.Foresee(2, 3));
        Assert.False(race.MayActivate(0, PowerUpKind.Reverse));

        // Reverse concerns seats 1 and 2 and lasts until both have moved; the doubled roll waits
        // for seat 0.
        race.Expire(1);
        Assert.Equal([PowerUpKind.Reverse], race.EndingWith(2).Select(power => power.Kind));
        race.Expire(2);
        Assert.Equal([PowerUpKind.DoubleRollValue], race.Active.Select(power => power.Kind));

        void Go(int seat, int block) => race.Play(seat, new(0, block, null));
    }

    [Fact]
    public void The_last_block_is_reached_exactly_and_a_shield_spares_from_what_lies_on_the_way()
    {
        var plan = new Plan(Blocks.Usual, new Random(3));
        var race = new Race(plan, 2, new Random(3));
        race.Play(0, new(0, 97, null));
        // From 97 a four would lead to 101, past the end, so there is no move.
        Assert.Null(race.Foresee(0, 4));
        Assert.Equal(100, race.Foresee(0, 3)!.Value.End);

        var snake = plan.Obstacles.First(thing => thing.Kind == ObstacleKind.Snake);
        // One block before the snake's head, so that a roll of one lands on it.
        race.Play(1, new(0, snake.From - 1, null));
        Assert.Equal(snake.To, race.Foresee(1, 1)!.Value.End);
        race.Held[1].Add(PowerUpKind.Shield);
        race.Activate(1, 0);
        Assert.Equal(snake.From, race.Foresee(1, 1)!.Value.End);
    }
}
