using System.Numerics;
using Quorzel.Rules.Boards;

namespace Quorzel.Rules.Dama;

/// <summary>
/// What stands where, and who is to move. Men go straight ahead or sideways, kings as far as they like. A step makes a
/// new position.
/// </summary>
public partial struct Position
{
    /// <summary>The game is drawn after so many moves without a capture.</summary>
    public const int QuietMovesToDraw = 51;

    const int FactsOfTaking = 4 * Square.Count,
        FactOfTurn = FactsOfTaking + Square.Count * (Lines.Straight + 1);

    /// <summary>A bit for each square.</summary>
    ulong near,
        far,
        kings;

    ulong placement;

    /// <summary>The man that goes on taking, and whence it has just come.</summary>
    Square? taking;
    int cameFrom;

    /// <summary>Each seat has two rows of men, the last one behind them being free.</summary>
    public static Position Start { get; } =
        Of([.. Enumerable.Range(5 * Square.Side, 2 * Square.Side)], [.. Enumerable.Range(Square.Side, 2 * Square.Side)], []);

    /// <summary>The seat that is to move.</summary>
    public int Turn { get; private set; }

    /// <summary>Moves since a piece was taken.</summary>
    public int QuietMoves { get; private set; }

    /// <summary>The same for positions from which the game goes on alike.</summary>
    public readonly ulong Key =>
        placement
        ^ (taking is { } square ? PositionKeys.Of(FactsOfTaking + square.Index * (Lines.Straight + 1) + cameFrom) : 0)
        ^ (Turn == 0 ? 0 : PositionKeys.Of(FactOfTurn));

    readonly ulong Occupied => near | far;

    /// <summary>Nobody can win: a king is alone with another one, or nothing has been taken for long.</summary>
    public readonly bool IsDrawn =>
        QuietMoves >= QuietMovesToDraw
        || (Occupied == kings && BitOperations.PopCount(near) == 1 && BitOperations.PopCount(far) == 1 && !MustTake);

    /// <param name="near">The squares of seat 0's men and kings.</param>
    /// <param name="kings">Those that are kings, of both.</param>
    public static Position Of(int[] near, int[] far, int[] kings, int turn = 0, int quietMoves = 0)
    {
        var position = new Position { Turn = turn, QuietMoves = quietMoves };
        foreach (var square in near.Concat(far))
            position.Put(new((byte)square), near.Contains(square) ? 0 : 1, kings.Contains(square));
        return position;
    }

    /// <summary>The seat whose man stands there, or −1.</summary>
    public readonly int OwnerOf(Square square) =>
        Has(near, square) ? 0
        : Has(far, square) ? 1
        : -1;

    public readonly bool IsKing(Square square) => Has(kings, square);

    public readonly int Count(int seat) => BitOperations.PopCount(seat == 0 ? near : far);

    public readonly Position After(Step step)
    {
        var next = this;
        next.Play(step);
        return next;
    }

    /// <summary>Where the piece stands that a step takes.</summary>
    public readonly Square? TakenBy(Step step)
    {
        foreach (var square in Lines.From(step.From, Lines.Towards(step.From, step.To)))
        {
            if (square == step.To)
                return null;
            if (Has(Occupied, square))
                return square;
        }
        return null;
    }

    void Play(Step step)
    {
        var (taken, isKing) = (TakenBy(step), IsKing(step.From));
        Lift(step.From);
        if (taken is { } victim)
        {
            Lift(victim);
            cameFrom = Lines.Towards(step.To, step.From);
        }
        Put(step.To, Turn, isKing);
        QuietMoves = taken is null ? QuietMoves + 1 : 0;
        if (taken is not null && LongestCapture(step.To, cameFrom) > 0)
        {
            taking = step.To;
            return;
        }
        if (!isKing && step.To.Row == LastRow(Turn))
        {
            Lift(step.To);
            Put(step.To, Turn, isKing: true);
        }
        (taking, Turn) = (null, 1 - Turn);
    }

    void Put(Square square, int seat, bool isKing)
    {
        var bit = Bit(square);
        if (seat == 0)
            near |= bit;
        else
            far |= bit;
        if (isKing)
            kings |= bit;
        placement ^= KeyOf(square);
    }

    void Lift(Square square)
    {
        placement ^= KeyOf(square);
        var others = ~Bit(square);
        (near, far, kings) = (near & others, far & others, kings & others);
    }

    readonly ulong KeyOf(Square square) => PositionKeys.Of((OwnerOf(square) * 2 + (IsKing(square) ? 1 : 0)) * Square.Count + square.Index);

    static int LastRow(int seat) => seat == 0 ? 0 : Square.Side - 1;

    static ulong Bit(Square square) => 1UL << square.Index;

    static bool Has(ulong squares, Square square) => (squares & Bit(square)) != 0;
}
