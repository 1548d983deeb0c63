namespace Quorzel.LocalServer.Tables.Boards;

/// <summary>What <see cref="Lookahead{TGame,TPosition,TMove}"/> has to know of a game for two who see everything.</summary>
interface IBoardGame<TPosition, TMove>
{
    /// <summary>The same for positions from which the game goes on alike.</summary>
    ulong KeyOf(in TPosition position);

    /// <summary>The seat that is to move.</summary>
    int TurnOf(in TPosition position);

    /// <param name="onlySharp">Only moves that may change the judgement at once, such as captures.</param>
    /// <returns>How many there are.</returns>
    int FindMoves(in TPosition position, Span<TMove> moves, bool onlySharp);

    /// <summary>Makes a move, unless it turns out to be against the rules.</summary>
    bool TryMove(in TPosition position, TMove move, out TPosition after);

    /// <summary>Moves that promise more are tried first.</summary>
    int PromiseOf(in TPosition position, TMove move);

    /// <summary>Whether nothing can be said before the next move: whoever is to move has no free choice.</summary>
    bool IsTense(in TPosition position);

    /// <summary>How the one who is to move stands, in hundredths of the least piece.</summary>
    int Judge(in TPosition position);

    bool IsDrawn(in TPosition position);

    /// <summary>Whether somebody who cannot move has lost, and not drawn.</summary>
    bool IsLostWithoutMoves(in TPosition position);
}
