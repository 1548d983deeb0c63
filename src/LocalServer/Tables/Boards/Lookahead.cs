namespace Quorzel.LocalServer.Tables.Boards;

/// <summary>
/// Looks ahead, a move further each time, until so many positions have been seen. No clock is asked, so that a seed
/// gives the same game on any machine.
/// </summary>
/// <param name="seen">The keys of all positions that the game has had.</param>
sealed class Lookahead<TGame, TPosition, TMove>(TGame game, IEnumerable<ulong> seen, int mostPositions)
    where TGame : struct, IBoardGame<TPosition, TMove>
    where TPosition : struct
    where TMove : unmanaged, IEquatable<TMove>
{
    /// <summary>The value of a won position. Each move until then takes one away, so that the shortest way is taken.</summary>
    public const int Won = 100_000;

    const int MostMoves = 256,
        Deepest = 60,
        NearlyWon = Won - 1000,
        Remembered = 1 << 16;

    enum Bound : byte
    {
        None,
        Exact,
        AtLeast,
        AtMost,
    }

    record struct Memory(ulong Key, TMove Move, int Value, short Depth, Bound Bound);

    readonly Memory[] memories = new Memory[Remembered];
    readonly HashSet<ulong> seenTwice = [.. seen.GroupBy(key => key).Where(times => times.Count() > 1).Select(times => times.Key)];
    readonly ulong[] way = new ulong[2 * Deepest + 2];
    int left = mostPositions;
    TMove chosen;
    int valueOfChosen;

    /// <returns>The best move found, and how the one who makes it stands then.</returns>
    public (TMove Move, int Value) Choose(in TPosition position)
    {
        for (var depth = 1; depth <= Deepest && left > 0 && Math.Abs(valueOfChosen) < NearlyWon; depth++)
            Search(position, depth, 0, -Won, Won);
        return (chosen, valueOfChosen);
    }

    int Search(in TPosition position, int depth, int ply, int alpha, int beta)
    {
        left--;
        var key = way[ply] = game.KeyOf(position);
        if (ply > 0 && (game.IsDrawn(position) || IsRepeated(key, ply)))
            return 0;

        var isTense = game.IsTense(position);
        if (isTense)
            depth = Math.Max(depth, 0) + 1;
        if (ply == way.Length - 1)
            return game.Judge(position);

        ref var memory = ref memories[key % Remembered];
        var isKnown = memory.Key == key && memory.Bound != Bound.None;
        if (isKnown && ply > 0 && memory.Depth >= depth && Use(memory, ply, alpha, beta) is { } known)
            return known;

        var (best, first) = (-Won, alpha);
        if (depth <= 0)
        {
            best = game.Judge(position);
            if (best >= beta)
                return best;
            alpha = Math.Max(alpha, best);
        }

        Span<TMove> moves = stackalloc TMove[MostMoves];
        Span<int> promises = stackalloc int[MostMoves];
        moves = moves[..game.FindMoves(position, moves, onlySharp: depth <= 0)];
        TMove? wanted =
            ply == 0 && depth > 1 ? chosen
            : isKnown ? memory.Move
            : null;
        for (var i = 0; i < moves.Length; i++)
            promises[i] = wanted is { } move && moves[i].Equals(move) ? int.MaxValue : game.PromiseOf(position, moves[i]);

        var (tried, bestMove) = (0, default(TMove));
        for (var i = 0; i < moves.Length; i++)
        {
            BringForward(moves, promises, i);
            if (!game.TryMove(position, moves[i], out var after))
                continue;
            tried++;
            // There may be no time to work out even one.
            if (ply == 0 && chosen.Equals(default))
                chosen = moves[i];
            // Who takes several pieces in a row moves again.
            var value =
                game.TurnOf(after) == game.TurnOf(position)
                    ? Search(after, depth - 1, ply + 1, alpha, beta)
                    : -Search(after, depth - 1, ply + 1, -beta, -alpha);
            if (left <= 0)
                return best;
            if (value <= best && tried > 1)
                continue;

            (best, bestMove) = (Math.Max(best, value), moves[i]);
            if (ply == 0)
                (chosen, valueOfChosen) = (bestMove, value);
            alpha = Math.Max(alpha, best);
            if (alpha >= beta)
                break;
        }
        if (tried == 0)
            return depth <= 0 ? best
                : game.IsLostWithoutMoves(position) ? ply - Won
                : 0;

        var bound =
            best >= beta ? Bound.AtLeast
            : best > first ? Bound.Exact
            : Bound.AtMost;
        memory = new(key, bestMove, FromHere(best, ply), (short)depth, bound);
        return best;
    }

    /// <summary>What comes back once on the way can be made to come back again.</summary>
    bool IsRepeated(ulong key, int ply) => seenTwice.Contains(key) || way.AsSpan(0, ply).Contains(key);

    static int? Use(in Memory memory, int ply, int alpha, int beta)
    {
        var value = Math.Abs(memory.Value) < NearlyWon ? memory.Value : memory.Value - Math.Sign(memory.Value) * ply;
        var isEnough = memory.Bound == Bound.Exact || (memory.Bound == Bound.AtLeast ? value >= beta : value <= alpha);
        return isEnough ? value : null;
    }

    /// <summary>A win is counted from the position, and not from where the search began.</summary>
    static int FromHere(int value, int ply) => Math.Abs(value) < NearlyWon ? value : value + Math.Sign(value) * ply;

    static void BringForward(Span<TMove> moves, Span<int> promises, int place)
    {
        var best = place;
        for (var i = place + 1; i < moves.Length; i++)
            if (promises[i] > promises[best])
                best = i;
        (moves[place], moves[best]) = (moves[best], moves[place]);
        (promises[place], promises[best]) = (promises[best], promises[place]);
    }
}
