/*
 * Checks the Ludo track, leaving the yard, reaching home and taking pawns. Positions are never
 * changed in place: each move returns the next one, so several futures can be tried from one
 * position.
 */
using Quorzel.Rules.Ludo;

namespace Quorzel.Rules.Tests;

public sealed class LudoTests
{
    [Fact]
    public void Every_colour_goes_once_round_the_track_and_up_its_own_lane()
    {
        for (var colour = 0; colour < LudoBoard.Colours; colour++)
        {
            // Both ends are included, from the start cell at 0 steps to home, and no cell may come
            // twice.
            int[] way = [.. Enumerable.Range(0, LudoBoard.WayHome + 1).Select(steps => LudoBoard.CellAt(colour, steps))];
            Assert.Equal(way.Length, way.Distinct().Count());
            Assert.Equal(16 + 13 * colour, way[0]);
            Assert.Equal(73 + 6 * colour, way[^1]);
            Assert.Equal(6, way.Count(cell => cell >= 68));
        }
    }

    [Fact]
    public void A_six_brings_a_pawn_out_and_home_is_reached_exactly()
    {
        var position = LudoPosition.Begin;
        Assert.False(position.MayMove(0, 5));
        // Three steps are left, so a 4 is too many and a 3 brings the pawn home.
        position = Advance(position.Move(0, 6), 0, LudoBoard.WayHome - 3);
        Assert.False(position.MayMove(0, 4));
        Assert.Equal(1, position.Move(0, 3).HomeOf(0));
    }

    [Fact]
    public void Pawns_are_taken_but_not_on_safe_cells()
    {
        // Thirteen steps lead from one start to the next, so the other colour waits ten steps on.
        var position = Advance(LudoPosition.Begin.Move(0, 6), 0, 20);
        // Pawn 4 starts 13 cells further, so after 4 steps it stands 3 behind pawn 0, which has
        // gone 20.
        var hunter = Advance(position.Move(4, 6), 4, 4);
        Assert.Equal([0], hunter.TakenBy(4, 3));
        Assert.Equal(0, hunter.Move(4, 3).CellOf(0));
        var safe = hunter.Move(0, 1);
        Assert.Equal(safe.CellOf(0), safe.PathOf(4, 4)[^1]);
        Assert.Empty(safe.TakenBy(4, 4));
    }

    static LudoPosition Advance(LudoPosition position, int pawn, int steps)
    {
        // Twenty steps are played as 6, 6, 6 and 2.
        for (; steps > 0; steps -= 6)
            position = position.Move(pawn, Math.Min(steps, 6));
        return position;
    }
}
