using Quorzel.LocalServer.Tables.Boards;
using Quorzel.Rules.Boards;
using Quorzel.Rules.Dama;

namespace Quorzel.LocalServer.Tables.Dama;

/// <summary>What an opponent thinks of a position: who has more, and how far the men have come.</summary>
/// <param name="taste">Decides between moves that are about as good, so that games differ.</param>
readonly struct DamaJudge(ulong taste) : IBoardGame<Position, Step>
{
    const int Man = 100,
        King = 420,
        Row = 5,
        Edge = 4,
        Hunt = 6;

    public ulong KeyOf(in Position position) => position.Key;

    public int TurnOf(in Position position) => position.Turn;

    public int FindMoves(in Position position, Span<Step> moves, bool onlySharp) => position.FindSteps(moves, onlySharp);

    public bool TryMove(in Position position, Step move, out Position after)
    {
        after = position.After(move);
        return true;
    }

    /// <summary>Towards the last row first.</summary>
    public int PromiseOf(in Position position, Step move) =>
        position.IsKing(move.From) ? 0
        : position.Turn == 0 ? Square.Side - move.To.Row
        : move.To.Row + 1;

    /// <summary>Who has to take has hardly a choice.</summary>
    public bool IsTense(in Position position) => position.MustTake;

    public bool IsDrawn(in Position position) => position.IsDrawn;

    public bool IsLostWithoutMoves(in Position position) => true;

    public int Judge(in Position position)
    {
        Span<int> worth = [0, 0],
            count = [0, 0];
        for (byte index = 0; index < Square.Count; index++)
        {
            var square = new Square(index);
            if (position.OwnerOf(square) is not (>= 0 and var owner))
                continue;
            var ahead = owner == 0 ? Square.Side - 1 - square.Row : square.Row;
            worth[owner] += position.IsKing(square) ? King : Man + ahead * Row + (square.Column is 0 or Square.Side - 1 ? Edge : 0);
            count[owner]++;
        }
        var (mine, other) = (position.Turn, 1 - position.Turn);
        var lead = worth[mine] - worth[other];
        // Who leads gains by every exchange.
        return lead + lead * Hunt / (count[0] + count[1] + 1) + (int)((position.Key ^ taste) * 0x9E3779B97F4A7C15 >> 60) - 8;
    }
}
