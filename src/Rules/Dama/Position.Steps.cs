/*
 * Finds the steps allowed to the seat that is to move. FindSteps lets FindCaptures keep the steps
 * that begin a longest capture, and turns to FindQuiet only when there are none. Leaps finds the
 * piece to take in one direction and the squares behind it. A capture of several pieces is played
 * step by step; in between, taking and cameFrom bind the search to the same man.
 */
using System.Numerics;
using Quorzel.Rules.Boards;

namespace Quorzel.Rules.Dama;

public partial struct Position
{
    /// <summary>No position has more steps.</summary>
    public const int MostSteps = 256;

    /// <summary>Stands for no direction.</summary>
    const int Nowhere = Lines.Straight;

    readonly ulong Own => Turn == 0 ? near : far;

    /// <summary>Whoever can take a piece has to.</summary>
    public readonly bool MustTake
    {
        get
        {
            // Each round clears the lowest bit, the one that First has just picked: 1100 becomes
            // 1000.
            for (var left = Movable; left != 0; left &= left - 1)
            {
                if (CanTake(First(left)))
                    return true;
            }
            return false;
        }
    }

    /// <summary>All men of whoever is to move, or the one that goes on taking.</summary>
    readonly ulong Movable => taking is { } square ? Bit(square) : Own;

    /// <summary>All steps that the rules allow.</summary>
    public readonly List<Step> LegalSteps()
    {
        Span<Step> steps = stackalloc Step[MostSteps];
        return [.. steps[..FindSteps(steps)]];
    }

    /// <summary>Finds the steps that the rules allow: who can take must, and as much as possible.</summary>
    /// <returns>How many there are.</returns>
    public readonly int FindSteps(Span<Step> steps, bool onlyCaptures = false)
    {
        // A capture takes at least one piece, so most starts at 1 and a single capture is kept.
        var (count, most) = (0, 1);
        for (var left = Movable; left != 0; left &= left - 1)
        {
            var from = First(left);
            if (CanTake(from))
                FindCaptures(from, steps, ref count, ref most);
        }
        if (count > 0 || onlyCaptures)
            return count;
        for (var left = Movable; left != 0; left &= left - 1)
            FindQuiet(First(left), steps, ref count);
        return count;
    }

    readonly void FindCaptures(Square from, Span<Step> steps, ref int count, ref int most)
    {
        for (var direction = 0; direction < Lines.Straight; direction++)
        {
            if (!MayGo(from, direction, Came))
                continue;
            foreach (var (to, victim) in new Leaps(this, from, direction))
            {
                var all = 1 + Without(from, victim, to).LongestCapture(to, Opposite(direction));
                // A longer capture rules out the steps found so far: count goes back to 0 and they
                // are overwritten. After two steps worth 1, one worth 3 leaves only itself.
                if (all > most)
                    (count, most) = (0, all);
                if (all == most)
                    steps[count++] = new(from, to);
            }
        }
    }

    /// <summary>
    /// Play leaves cameFrom as it was when a capture ends, so it counts only while taking is set.
    /// </summary>
    readonly int Came => taking is null ? Nowhere : cameFrom;

    readonly void FindQuiet(Square from, Span<Step> steps, ref int count)
    {
        for (var direction = 0; direction < Lines.Straight; direction++)
        {
            if (!MayGo(from, direction, Nowhere))
                continue;
            foreach (var to in Lines.From(from, direction))
            {
                if (Has(Occupied, to))
                    break;
                steps[count++] = new(from, to);
                if (!IsKing(from))
                    break;
            }
        }
    }

    /// <summary>How many pieces a man can take in a row.</summary>
    /// <param name="back">The direction from which it has come: nobody turns about.</param>
    readonly int LongestCapture(Square from, int back)
    {
        // Stays 0 if nothing can be taken. The recursion ends because Without removes a victim
        // each time.
        var longest = 0;
        for (var direction = 0; direction < Lines.Straight; direction++)
        {
            if (!MayGo(from, direction, back))
                continue;
            foreach (var (to, victim) in new Leaps(this, from, direction))
                longest = Math.Max(longest, 1 + Without(from, victim, to).LongestCapture(to, Opposite(direction)));
        }
        return longest;
    }

    readonly bool CanTake(Square from)
    {
        for (var direction = 0; direction < Lines.Straight; direction++)
        {
            if (MayGo(from, direction, Came) && new Leaps(this, from, direction).MoveNext())
                return true;
        }
        return false;
    }

    /// <summary>
    /// A man can't go back: seat 0 heads for row 0 and so may not go down, seat 1 not up.
    /// </summary>
    readonly bool MayGo(Square from, int direction, int back) =>
        direction != back && (IsKing(from) || direction != (Turn == 0 ? Lines.Down : Lines.Up));

    /// <summary>The position within a capture; its key is not kept.</summary>
    readonly Position Without(Square from, Square victim, Square to)
    {
        var next = this;
        // The victim goes at once, so the next leap may cross its square. A man who reaches the
        // last row stays a man until the capture is over.
        var (gone, arrived, wasKing) = (~(Bit(from) | Bit(victim)), Bit(to), IsKing(from));
        (next.near, next.far, next.kings) = (near & gone, far & gone, kings & gone);
        if (Turn == 0)
            next.near |= arrived;
        else
            next.far |= arrived;
        if (wasKing)
            next.kings |= arrived;
        return next;
    }

    /// <summary>
    /// Counts on opposite directions differing in the lowest bit only, as 0 and 1 or 2 and 3.
    /// </summary>
    static int Opposite(int direction) => direction ^ 1;

    /// <summary>
    /// The argument must not be 0, which would give 64, a square off the board.
    /// </summary>
    static Square First(ulong squares) => new((byte)BitOperations.TrailingZeroCount(squares));

    /// <summary>The squares on which a man may land behind the next piece of the other side.</summary>
    ref struct Leaps
    {
        readonly ulong occupied;
        readonly ReadOnlySpan<Square> line;
        readonly Square victim;
        readonly int end;
        int at = -1;

        public Leaps(in Position position, Square from, int direction)
        {
            occupied = position.Occupied;
            line = Lines.From(from, direction);
            var next = 0;
            while (position.IsKing(from) && next < line.Length && !Has(occupied, line[next]))
                next++;
            if (next >= line.Length || !Has(occupied & ~position.Own, line[next]))
                return;
            (victim, at) = (line[next], next);
            // For a man with the victim at 0, end is 2, so he can land only on 1; a king may try
            // the rest of the line.
            end = position.IsKing(from) ? line.Length : Math.Min(next + 2, line.Length);
        }

        public readonly (Square To, Square Victim) Current => (line[at], victim);

        public readonly Leaps GetEnumerator() => this;

        /// <summary>
        /// Goes on from the victim to the squares behind it, up to the next piece. Without a
        /// victim, at goes from -1 to 0 and fails the first test.
        /// </summary>
        public bool MoveNext() => ++at > 0 && at < end && !Has(occupied, line[at]);
    }
}
