using Quorzel.Rules.Boards;

namespace Quorzel.Rules.Chess;

/// <summary>Why a game is over by the position alone.</summary>
public enum Ending
{
    None,
    Checkmate,
    Stalemate,
    Repetition,
    FiftyMoves,
    TooLittleMaterial,
}

/// <summary>A game as it goes on: its position, and what was there before.</summary>
public sealed class Match(Position start)
{
    const int FiftyMoves = 100,
        Repetitions = 3;

    readonly List<ulong> seen = [start.KeyOfRepetition];

    public Position Position { get; private set; } = start;

    public List<Move> LegalMoves { get; private set; } = start.LegalMoves();

    /// <summary>The keys of all positions so far.</summary>
    public IReadOnlyList<ulong> Seen => seen;

    public Ending Ending =>
        LegalMoves.Count == 0
            ? Position.IsCheck
                ? Ending.Checkmate
                : Ending.Stalemate
            : !CanMate(Position)
                ? Ending.TooLittleMaterial
                : seen.Count(key => key == seen[^1]) >= Repetitions
                    ? Ending.Repetition
                    : Position.QuietMoves >= FiftyMoves
                        ? Ending.FiftyMoves
                        : Ending.None;

    public void Play(Move move)
    {
        Position = Position.After(move);
        LegalMoves = Position.LegalMoves();
        seen.Add(Position.KeyOfRepetition);
    }

    /// <summary>Whether any mate is left: not with kings and one light piece, or with bishops on squares of one colour.</summary>
    static bool CanMate(Position position)
    {
        var (knights, bishops) = (0, new HashSet<int>());
        for (byte index = 0; index < Square.Count; index++)
        {
            var square = new Square(index);
            switch (position[square].Kind)
            {
                case PieceKind.None or PieceKind.King:
                    break;
                case PieceKind.Knight:
                    knights++;
                    break;
                case PieceKind.Bishop:
                    bishops.Add((square.Row + square.Column) % 2);
                    break;
                default:
                    return true;
            }
        }
        return knights + bishops.Count > 1;
    }

    /// <summary>Whether a side has anything besides its king.</summary>
    public bool HasMen(Side side) =>
        Enumerable
            .Range(0, Square.Count)
            .Any(square => Position[new((byte)square)] is { IsNone: false, Kind: not PieceKind.King } piece && piece.Side == side);
}
