/*
 * Checks which moves three kinds of tawla allow, what a step does to the pawns it meets, and when
 * a game ends. Positions are written as text, which Parse turns into cells with the lowest pawn
 * first, and MovesOf writes all moves of seat 0 back as text to be compared. Points run from 1 to
 * 24 and cell 25 is home. The reason for each row is compared along with the moves, only so that a
 * failure shows it.
 */
using Quorzel.Rules.Tawla;

namespace Quorzel.Rules.Tests;

public sealed class TawlaTests
{
    static readonly Tawla31Rules tawla31 = new();
    static readonly MahbosehRules mahboseh = new();
    static readonly SheeshbeeshRules sheeshbeesh = new();

    // By cell: "w" for pawns of seat 0, "b" for those of seat 1, the lowest first. Cells 26 and 27 hold those that were taken.
    [Theory]
    [InlineData("both dice, although one alone would do", "1:w 2:w 7:bb 4:bb 24:w", "3 5", "1-6 1-6-9 2-5 2-5-10")]
    [InlineData("the higher, if only one can be played", "1:w 8:bb 24:bbb 25:wwwwwwwwwwwwww", "3 4", "1-5")]
    [InlineData("taken pawns first", "26:w 1:ww 3:bb 12:w", "3 5", "26-5 26-5-8")]
    [InlineData("nothing while the way in is closed", "26:w 1:ww 6:bb", "6 6", "")]
    [InlineData("home by exact count", "20:w 23:w 25:wwwwwwwwwwwww", "2 1", "20-21 20-22 20-21-23 23-24 23-25")]
    [InlineData("home with more, if nobody is farther away", "21:w 23:w 25:wwwwwwwwwwwww", "6 5", "21-25")]
    [InlineData("not home while others are on their way", "18:w 24:w 19:bb 20:bb", "1 2", "")]
    [InlineData("doubles four times", "1:w 25:wwwwwwwwwwwwww", "2 2", "1-3 1-3-5 1-3-5-7 1-3-5-7-9")]
    public void All_that_may_be_moved(string why, string pawns, string dice, string expected) =>
        Assert.Equal((why, expected), (why, MovesOf(sheeshbeesh, pawns, dice)));

    /// <summary>
    /// Until the first pawn has reached 19 the others must wait: with 8:w the pawns on 1 stay, with
    /// 19:w they may go.
    /// </summary>
    [Theory]
    [InlineData("one pawn holds a point", "1:ww 4:b", "3 3", "")]
    [InlineData("the first goes ahead", "1:ww 8:w", "1 2", "8-9 8-10 8-9-11")]
    [InlineData("and others follow once it is there", "1:ww 19:w", "1 2", "1-2 1-3 1-2-4 19-20 19-21 19-20-22")]
    public void In_tawla_31_nobody_lands_on_others(string why, string pawns, string dice, string expected) =>
        Assert.Equal((why, expected), (why, MovesOf(tawla31, pawns, dice)));

    /// <summary>
    /// In 4:wb the black pawn lies on top and holds the white one. In the last row either die can
    /// be played but not both, since 3 + 1 + 2 = 6 is closed, so the higher one, 2, must be taken.
    /// </summary>
    [Theory]
    [InlineData("held pawns stay", "4:wb 10:w", "1 2", "10-11 10-12 10-11-13")]
    [InlineData("a single guard is not held in turn", "4:wb 3:w 10:w", "1 1", "10-11 10-11-12 10-11-12-13 10-11-12-13-14")]
    [InlineData("whoever is alone gets held", "3:w 5:b 6:bb", "1 2", "3-5")]
    public void In_mahboseh_pawns_are_held(string why, string pawns, string dice, string expected) =>
        Assert.Equal((why, expected), (why, MovesOf(mahboseh, pawns, dice)));

    [Fact]
    public void A_taken_pawn_goes_to_its_own_side_and_a_held_one_stays_below()
    {
        var before = Parse("3:w 5:b");
        var step = new TawlaStep(3, 5, 2);
        // Both games play from the same position, so Play must return a new one and leave the old
        // as it was.
        var (taken, held) = (sheeshbeesh.Play(before, 0, step), mahboseh.Play(before, 0, step));
        Assert.Equal((1, 0, 1), (taken.CountAt(1, 0), taken.CountOf(1, 5), taken.CountOf(0, 5)));
        // Pawns are numbered through, seat 0 from 0 and seat 1 from 15, so black lies below and
        // white on top.
        Assert.Equal([15, 0], held[5]);
        Assert.Equal(1, MahbosehRules.HeldAt(held, 5));
    }

    [Fact]
    public void Each_game_has_its_ends()
    {
        // All fifteen pawns must be in; the next row has fourteen and one still on 24.
        Assert.Equal(TawlaEnd.AllHome, sheeshbeesh.EndFor(Parse("25:wwwwwwwwwwwwwww"), 0));
        Assert.Equal(TawlaEnd.None, sheeshbeesh.EndFor(Parse("25:wwwwwwwwwwwwww 24:w"), 0));
        Assert.Equal(TawlaEnd.FirstQuarterFilled, tawla31.EndFor(Parse("1:w 2:w 3:w 4:w 5:w 6:w"), 0));
        Assert.Equal(TawlaEnd.Imprisoned, mahboseh.EndFor(Parse("24:bw"), 0));
        Assert.Equal(TawlaEnd.None, mahboseh.EndFor(Parse("23:bw 24:b"), 0));
    }

    static string MovesOf(TawlaRules rules, string pawns, string dice)
    {
        int[] thrown = [.. dice.Split(' ').Select(Number)];
        // One pawn's whole way is a single move: 1-6-9 goes from 1 to 6 and on to 9. The sorting
        // fixes the order that the expected texts are written in.
        return string.Join(
            ' ',
            rules
                .Moves(Parse(pawns), 0, TawlaRules.Values(thrown[0], thrown[1]))
                .OrderBy(move => move.From)
                .ThenBy(move => move.Steps.Count)
                .ThenBy(move => move.To)
                .Select(move => string.Join('-', move.Steps.Select(step => step.To).Prepend(move.From)))
        );
    }

    static TawlaPosition Parse(string pawns) =>
        TawlaPosition.Of(
            pawns
                .Split(' ')
                .Select(part => part.Split(':'))
                .Select(part => (Number(part[0]), part[1].Select(pawn => pawn == 'w' ? 0 : 1).ToArray()))
        );

    static int Number(string text) => int.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
}
