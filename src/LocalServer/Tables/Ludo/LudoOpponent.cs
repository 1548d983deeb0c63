/*
 * Picks a move by searching the orders in which the dice can be played. Best tries each legal die
 * and pawn, calls itself with the dice that remain, and lets Judge score the position once nothing
 * more can be moved. Only the first move of the best line is returned, so the search runs afresh
 * for the next die.
 */
using Quorzel.Rules.Ludo;

namespace Quorzel.LocalServer.Tables.Ludo;

/// <summary>Tries all orders of its dice, and likes to take, to be safe and to have pawns on their way.</summary>
static class LudoOpponent
{
    /// <summary>
    /// Reach is a double so that the division in Judge keeps its fraction: two dangerous throws of
    /// six leave two thirds of a pawn's value.
    /// </summary>
    const double OnBoard = 8,
        Safe = 4,
        AtHome = 12,
        PerThrow = 7,
        Reach = 6;

    /// <summary>
    /// At least one die must be playable, or there is no first move and reading its value throws.
    /// </summary>
    public static (int Pawn, int Die) Choose(LudoPosition position, int colour, IReadOnlyList<int> dice) =>
        Best(position, colour, dice).First!.Value;

    static ((int, int)? First, double Worth) Best(LudoPosition position, int colour, IReadOnlyList<int> dice)
    {
        ((int, int)? First, double Worth) best = (null, double.MinValue);
        // Equal dice lead to the same positions, so one of them is enough.
        foreach (var die in dice.Distinct())
        {
            var left = dice.ToList();
            left.Remove(die);
            foreach (var pawn in position.PawnsOf(colour).Where(pawn => position.MayMove(pawn, die)))
            {
                var next = position.Move(pawn, die);
                var isPaid = position.TakenBy(pawn, die).Count > 0 || next[pawn] == LudoBoard.WayHome;
                var worth = Best(next, colour, left).Worth + (isPaid ? PerThrow : 0);
                if (worth > best.Worth)
                    best = ((pawn, die), worth);
            }
        }
        return best.First is null ? (null, Judge(position, colour)) : best;
    }

    static double Judge(LudoPosition position, int colour)
    {
        var worth = 0.0;
        for (var pawn = 0; pawn < LudoBoard.Pawns; pawn++)
        {
            if (position[pawn] == LudoPosition.InYard)
                continue;
            // A pawn at 10, not yet home, is worth 18. For this colour that becomes 22 if it is
            // safe and 9 if three throws could take it; for another colour it counts as minus 18.
            var value = OnBoard + position[pawn] + (position[pawn] == LudoBoard.WayHome ? AtHome : 0);
            if (LudoBoard.ColourOf(pawn) != colour)
                worth -= value;
            else if (position[pawn] > LudoBoard.LastOnTrack || LudoBoard.SafeCells.Contains(position.CellOf(pawn)))
                worth += value + Safe;
            else
                worth += value * (1 - Hunters(position, pawn) / Reach);
        }
        return worth;
    }

    /// <summary>The throws with which others could take the pawn.</summary>
    static int Hunters(LudoPosition position, int pawn) =>
        Enumerable
            .Range(1, (int)Reach)
            .Count(die =>
                Enumerable
                    .Range(0, LudoBoard.Pawns)
                    .Any(other =>
                        position[other] != LudoPosition.InYard
                        && position.MayMove(other, die)
                        && position.TakenBy(other, die).Contains(pawn)
                    )
            );
}
