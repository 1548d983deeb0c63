/*
 * Works out from a walk or a power-up how many seconds its showing takes, adding up fixed parts
 * and parts that grow with the distance or the number of players.
 */
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.LocalServer.Tables.SnakesAndLadders;

/// <summary>How long clients take to show what happens.</summary>
static class Shown
{
    const double Step = 0.17,
        Climb = 0.3,
        Card = 2;

    public static readonly TimeSpan Rolling = TimeSpan.FromSeconds(1.2),
        Seating = TimeSpan.FromSeconds(2.2),
        Throw = TimeSpan.FromSeconds(1),
        Pass = TimeSpan.FromSeconds(0.9);

    /// <summary>
    /// The walk to the thrown block comes first, then the ride if there is one. Spikes and bouncers
    /// move block by block, so their time grows with the distance; the others take a fixed time.
    /// </summary>
    public static TimeSpan LengthOf(Walk walk) =>
        TimeSpan.FromSeconds(
            Steps(walk.From, walk.To)
                + (
                    walk.Ride?.Kind switch
                    {
                        null => 0,
                        ObstacleKind.Spike or ObstacleKind.Bouncer => 0.4 + Steps(walk.To, walk.End),
                        ObstacleKind.Snake => 1.8,
                        _ => 1.2,
                    }
                )
        );

    /// <summary>
    /// The card itself is shown first: Reverse among 4 players takes 2 + 0.8 + 4 × 0.25 = 3.8
    /// seconds.
    /// </summary>
    public static TimeSpan LengthOf(PowerUpKind kind, int players) =>
        TimeSpan.FromSeconds(
            Card
                + kind switch
                {
                    PowerUpKind.SwitchPlayers => 3.2,
                    PowerUpKind.DestroyPowerUps => 1 + 0.25 * players,
                    PowerUpKind.FreezeLadders => 2,
                    PowerUpKind.Reverse => 0.8 + 0.25 * players,
                    _ => 0.8,
                }
        );

    /// <summary>
    /// Three blocks within a row take 0.51 seconds; if they lead into the next row, 0.81. Direction
    /// does not matter.
    /// </summary>
    static double Steps(int from, int to) => Step * Math.Abs(to - from) + Climb * Math.Abs(Blocks.RowOf(to) - Blocks.RowOf(from));
}
