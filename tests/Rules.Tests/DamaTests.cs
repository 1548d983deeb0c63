/*
 * Checks Dama moves, captures, crowning and draws on small boards written as text. Read turns the
 * named rows into a Position, and After gives the position that follows a step. A capture of
 * several pieces is played as several steps, and the turn changes only when the last of them is
 * done.
 */
using Quorzel.Rules.Boards;
using Quorzel.Rules.Dama;

namespace Quorzel.Rules.Tests;

public sealed class DamaTests
{
    // Small letters are men and capital ones kings; "w" belongs to seat 0, at the bottom, which is to move.
    [Theory]
    [InlineData("men go ahead and sideways", "6: ...w....", "63-53 63-62 63-64")]
    [InlineData("men in the way stop them", "6: bbwbb... 5: ..b..... 4: ..b.....", "")]
    [InlineData("a king goes as far as the way is free", "7: W.w..... 5: w.......", "50-40 50-51 70-60 70-71 72-62 72-71 72-73")]
    [InlineData("who can take must", "6: w...b... 4: ....w... 3: ....b...", "44-24")]
    [InlineData("and as many as possible", "5: w.w..... 4: b.b..... 2: ..b.....", "52-32")]
    [InlineData("a king takes from afar and lands where it can go on", "7: W....... 4: b....... 1: ...b....", "70-10")]
    [InlineData(
        "nobody takes two that stand together",
        "7: W....... 4: b....... 3: b.......",
        "70-60 70-50 70-71 70-72 70-73 70-74 70-75 70-76 70-77"
    )]
    public void Only_these_steps_are_allowed(string rule, string board, string expected)
    {
        // Each step is written as row and column of both ends, so 63-53 goes from row 6 to row 5
        // in column 3.
        var steps = Read(board).LegalSteps().Select(step => $"{step.From.Row}{step.From.Column}-{step.To.Row}{step.To.Column}");
        // Both sides are sorted, because the order in which steps are found does not matter here.
        Assert.True(
            expected.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order().SequenceEqual(steps.Order()),
            $"{rule}: {string.Join(' ', steps)}"
        );
    }

    [Fact]
    public void The_man_that_has_taken_goes_on_but_never_turns_right_round()
    {
        var position = Read("7: W..b.b.. 6: .......w");
        // The king jumps (7,3) and lands on (7,4). It keeps the turn because (7,5) can be taken
        // too, and the other man may not move meanwhile.
        position = position.After(new(new(7, 0), new(7, 4)));
        Assert.Equal((0, -1), (position.Turn, position.OwnerOf(new(7, 3))));
        Assert.Equal([new(new(7, 4), new(7, 6)), new(new(7, 4), new(7, 7))], position.LegalSteps());

        // A piece behind it now stays.
        position = Read("7: .bW.b... 0: b.......").After(new(new(7, 2), new(7, 5)));
        // From (7,5) the piece on (7,1) could be reached only by turning right round, so the turn
        // passes to seat 1.
        Assert.Equal(1, position.Turn);
    }

    [Fact]
    public void A_man_becomes_a_king_once_it_ends_its_move_in_the_last_row()
    {
        // After landing on (0,0) the man has no neighbour to take, so its move ends and it is
        // crowned. A king could have reached the piece in column 2, but the crown comes too late
        // for that.
        var position = Read("2: w....... 1: b....... 0: ..b..b..").After(new(new(2, 0), new(0, 0)));
        Assert.True(position.IsKing(new(0, 0)));
        Assert.Equal((1, 0), (position.Turn, position.QuietMoves));

        // With a piece right beside it the man must go on, so it stays a man on (0,0) and is
        // crowned on (0,2).
        position = Read("2: w....... 1: b....... 0: .b...b..").After(new(new(2, 0), new(0, 0)));
        Assert.False(position.IsKing(new(0, 0)));
        Assert.True(position.After(new(new(0, 0), new(0, 2))).IsKing(new(0, 2)));
    }

    /// <summary>
    /// One king against one is a draw unless the side to move can take at once, as in the second
    /// row. Otherwise 50 quiet moves are still allowed and 51 are not.
    /// </summary>
    [Theory]
    [InlineData("7: W....... 0: .......B", 0, true)]
    [InlineData("7: W..B....", 0, false)]
    [InlineData("7: W....... 0: .......b", 0, false)]
    [InlineData("7: w....... 0: bb.....b", 50, false)]
    [InlineData("7: w....... 0: bb.....b", 51, true)]
    public void Nobody_can_win_any_more(string board, int quietMoves, bool expected) =>
        Assert.Equal(expected, Read(board, quietMoves).IsDrawn);

    [Fact]
    public void Positions_are_the_same_however_they_came_about()
    {
        Step[] steps = [Go(5, 0, 4, 0), Go(2, 0, 3, 0), Go(5, 7, 4, 7), Go(2, 7, 3, 7)];
        var (one, other) = (Position.Start, Position.Start);
        foreach (var step in steps)
            one = one.After(step);
        // The same two pairs of moves in the other order keep the seats alternating and reach the
        // same board.
        foreach (var step in new[] { steps[2], steps[3], steps[0], steps[1] })
            other = other.After(step);
        Assert.Equal(one.Key, other.Key);
        // Without this a key that never changes would pass.
        Assert.NotEqual(Position.Start.Key, one.Key);
    }

    static Step Go(int row, int column, int toRow, int toColumn) => new(new(row, column), new(toRow, toColumn));

    /// <summary>Rows by their number.</summary>
    static Position Read(string board, int quietMoves = 0)
    {
        // Words come in pairs, a row label and its cells, and rows left out are empty.
        var words = board.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var men = (
            from i in Enumerable.Range(0, words.Length / 2)
            from column in Enumerable.Range(0, Square.Side)
            select (At: (words[2 * i][0] - '0') * Square.Side + column, Man: words[2 * i + 1][column])
        ).ToArray();
        // Kings are listed twice, once among their owner's pieces and once among the kings.
        int[] Where(string letters) => [.. men.Where(man => letters.Contains(man.Man, StringComparison.Ordinal)).Select(man => man.At)];
        return Position.Of(Where("wW"), Where("bB"), Where("WB"), quietMoves: quietMoves);
    }
}
