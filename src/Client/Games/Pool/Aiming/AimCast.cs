using System.Numerics;
using Quorzel.Rules.Physics;
using Quorzel.Rules.Physics.Pool;
using RulesTable = Quorzel.Rules.Physics.Pool.PoolTable;

namespace Quorzel.Games.Pool;

/// <summary>What the cue ball would touch first, by the same cushions that the simulation has.</summary>
sealed class AimCast(IReadOnlyList<float>? measures)
{
    const double Farthest = 15;

    /// <summary>Behind the pockets, where the simulation has no walls: an aim always ends somewhere.</summary>
    const double BehindPockets = 0.04;

    readonly RulesTable table = measures is { Count: >= 10 } ? new(measures) : RulesTable.Usual;

    /// <param name="Contact">Where the cue ball lies then.</param>
    public readonly record struct Hit(Vector2 Contact, BallController3D? Ball);

    /// <summary>None without a direction.</summary>
    public Hit? Cast(Vector2 from, Vector2 direction, IEnumerable<BallController3D> balls)
    {
        if (direction.Length() < 1e-5f)
            return null;
        var way = Vector2.Normalize(direction);
        var disc = new Disc(0, PoolBall.BallRadius, new(from.X, from.Y)) { Velocity = new(way.X, way.Y) };
        var (distance, hit) = (ToEdge(disc), (BallController3D?)null);
        foreach (var cushion in table.Cushions)
            distance = cushion.Meets(disc, distance) ?? distance;
        foreach (var ball in balls)
        {
            if (
                ball.Number == 0
                || !ball.IsOnTable
                || new Post(0, new(ball.Position.X, ball.Position.Y), PoolBall.BallRadius).Meets(disc, distance) is not { } nearer
            )
                continue;
            (distance, hit) = (nearer, ball);
        }
        return new(from + way * (float)distance, hit);
    }

    double ToEdge(Disc disc) =>
        Math.Clamp(
            Math.Min(
                Along(disc.Position.X, disc.Velocity.X, table.HalfLength + BehindPockets),
                Along(disc.Position.Y, disc.Velocity.Y, table.HalfWidth + BehindPockets)
            ),
            0,
            Farthest
        );

    static double Along(double place, double speed, double edge) => speed == 0 ? Farthest : (Math.Sign(speed) * edge - place) / speed;
}
