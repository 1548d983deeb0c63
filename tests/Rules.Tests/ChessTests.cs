/*
 * Checks the chess rules by counting move sequences from known positions and by playing matches
 * until they end. Positions are read from the usual text notation, and moves are given as two
 * squares such as e2e4.
 */
using Quorzel.Rules.Boards;
using Quorzel.Rules.Chess;

namespace Quorzel.Rules.Tests;

public sealed class ChessTests
{
    // Known numbers: every rule of how pieces move has a part in them.
    [Theory]
    [InlineData("rnbqkbnr/pppppppp/8/8/8/8/PPPPPPPP/RNBQKBNR w KQkq -", 4, 197_281)]
    [InlineData("r3k2r/p1ppqpb1/bn2pnp1/3PN3/1p2P3/2N2Q1p/PPPBBPPP/R3K2R w KQkq -", 3, 97_862)]
    [InlineData("8/2p5/3p4/KP5r/1R3p1k/8/4P1P1/8 w - -", 4, 43_238)]
    [InlineData("r3k2r/Pppp1ppp/1b3nbN/nP6/BBP1P3/q4N2/Pp1P2PP/R2Q1RK1 w kq -", 3, 9_467)]
    public void There_are_as_many_ways_to_go_on_as_chess_has(string position, int depth, int expected) =>
        Assert.Equal(expected, Count(Position.Read(position), depth));

    /// <summary>
    /// Two bishops on squares of one colour cannot mate, but a pair on both colours can. The last
    /// row shows that checkmate goes before the fifty moves, even when the count has reached 100.
    /// </summary>
    [Theory]
    [InlineData("7k/5Q2/6K1/8/8/8/8/8 b - -", Ending.Stalemate)]
    [InlineData("7k/6Q1/6K1/8/8/8/8/8 b - -", Ending.Checkmate)]
    [InlineData("7k/8/6K1/8/8/8/8/B1B5 b - - 99", Ending.TooLittleMaterial)]
    [InlineData("7k/8/6K1/8/8/8/8/BB6 b - - 99", Ending.None)]
    [InlineData("7k/8/6K1/8/8/8/7R/8 b - - 100", Ending.FiftyMoves)]
    [InlineData("7k/6Q1/6K1/8/8/8/8/8 b - - 100", Ending.Checkmate)]
    public void A_game_ends_when_nobody_can_win_it_any_more(string position, Ending expected) =>
        Assert.Equal(expected, new Match(Position.Read(position)).Ending);

    [Fact]
    public void A_game_is_drawn_when_a_position_comes_for_the_third_time()
    {
        var match = new Match(Position.Start);
        var knights = "g1f3 g8f6 f3g1 f6g8".Split(' ');
        // Four knight moves restore the start, so it stands for the second time after four moves
        // and for the third after eight.
        for (var move = 0; move < 8; move++)
        {
            Assert.Equal(Ending.None, match.Ending);
            match.Play(Move(knights[move % 4]));
        }
        Assert.Equal(Ending.Repetition, match.Ending);
    }

    [Fact]
    public void A_pawn_that_may_not_take_in_passing_makes_no_other_position()
    {
        // The rook pins the pawn that stands beside the one that leapt.
        var match = new Match(Position.Read("3k4/8/8/8/3p4/8/4P3/3R2K1 w - -"));
        // Taking on e3 would open the d-file to the king on d8, so this position must count as
        // equal to the later ones, where no such capture is on offer.
        match.Play(Move("e2e4"));
        foreach (var move in "d8c8 g1h1 c8d8 h1g1 d8c8 g1h1 c8d8 h1g1".Split(' '))
        {
            Assert.Equal(Ending.None, match.Ending);
            match.Play(Move(move));
        }
        Assert.Equal(Ending.Repetition, match.Ending);
    }

    static Move Move(string text) => new(At(text[..2]), At(text[2..]));

    /// <summary>
    /// Row 0 is the eighth rank, so g1 becomes row 7, column 6.
    /// </summary>
    static Square At(string name) => new('8' - name[1], name[0] - 'a');

    /// <summary>
    /// Sibling moves all start from the same position, so After must return a new one and leave the
    /// old unchanged.
    /// </summary>
    static int Count(Position position, int depth) =>
        depth == 0 ? 1 : position.LegalMoves().Sum(move => Count(position.After(move), depth - 1));
}
