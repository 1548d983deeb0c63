using Quorzel.Rules.Physics;
using Quorzel.Rules.Physics.Pucks;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.LocalServer.Tables.Pucks;

/// <summary>
/// Tries shots and looks at where they lead. An opponent never hits exactly what he aims at, and prefers shots that
/// forgive that.
/// </summary>
/// <param name="scene">A copy.</param>
/// <param name="isFirstShot">A goal would be a foul.</param>
sealed class PuckOpponent(SceneState scene, int seat, bool isFirstShot, int seed)
{
    const int Promising = 6,
        Repeats = 4;

    /// <summary>How far a shot goes astray, in radians and as a share of its force.</summary>
    const double AimError = 0.022,
        ForceError = 0.05;

    static readonly double[] forces = [0.45, 0.7, 1],
        heights = [-1, -0.4, 0.4, 1];

    readonly Random random = new(seed);
    readonly double side = seat == 0 ? 1 : -1;

    double HalfWidth => PuckField.Settings.pitch_width / 2;

    /// <summary>From the middle of a puck to that of the ball it touches.</summary>
    double Reach => PuckField.Settings.puck_radius + PuckField.Settings.ball_radius;

    public ShotInfo Choose()
    {
        var best = Shots()
            .Select(shot => (Shot: shot, Worth: Try(shot)))
            .OrderByDescending(tried => tried.Worth)
            .Take(Promising)
            .MaxBy(tried => tried.Worth + Enumerable.Range(0, Repeats).Sum(_ => Try(Slip(tried.Shot))));
        return Slip(best.Shot);
    }

    IEnumerable<ShotInfo> Shots()
    {
        var ball = scene.ball!.position.ToVec();
        foreach (var puck in PuckField.PucksOf(seat))
        {
            var from = scene.pucks!.First(body => body.id == puck).position.ToVec();
            // Straight into the goal, off either side of the pitch, and anywhere far from the own one.
            foreach (
                var target in heights.SelectMany(y =>
                    (Vec[])
                        [
                            new(side * HalfWidth, y),
                            new(side * HalfWidth, PuckField.Settings.pitch_height - y),
                            new(side * HalfWidth, -PuckField.Settings.pitch_height - y),
                        ]
                )
            )
            {
                var way = (target - ball).Unit;
                var direction = (ball - way * Reach - from).Unit;
                if (direction.Dot(way) < 0.25)
                    continue;
                foreach (var force in forces)
                    yield return Shot(puck, direction, force);
            }
            // Into the way between the ball and the own goal.
            var guard = (ball + new Vec(-side * HalfWidth, 0)) / 2 - from;
            yield return Shot(puck, guard.Unit, Math.Clamp(0.1 + guard.Length / 18, 0.1, 0.8));
            yield return Shot(puck, (ball - from).Unit, 0.6);
        }
    }

    ShotInfo Slip(ShotInfo shot)
    {
        var direction = shot.direction.ToVec();
        return Shot(shot.puck_id, direction + direction.Turned * (AimError * Bell()), shot.force * (1 + ForceError * Bell()));
    }

    /// <summary>About as often as not within a half.</summary>
    double Bell() => random.NextDouble() + random.NextDouble() + random.NextDouble() - 1.5;

    static ShotInfo Shot(uint puck, Vec direction, double force) =>
        new()
        {
            puck_id = puck,
            direction = ExternalPhysics.Point.From(direction.Unit),
            force = (float)Math.Clamp(force, 0, 1),
        };

    double Try(ShotInfo shot)
    {
        var play = Play(PuckField.Request(scene, shot, 0));
        if (play.Goal is { } goal)
            return isFirstShot ? -60
                : goal.Conceded == seat ? -200
                : 100;
        var ball = play.Pucks[^1].Position;
        return side * ball.X + 12 * ChanceOf(seat, play.Pucks) - 40 * ChanceOf(1 - seat, play.Pucks);
    }

    /// <summary>How well the best placed puck of a side could shoot a goal from here, from 0 to 1.</summary>
    double ChanceOf(int shooter, IReadOnlyList<Puck> pucks)
    {
        var ball = pucks[^1];
        var goal = new Vec(shooter == 0 ? HalfWidth : -HalfWidth, 0);
        var way = goal - ball.Position;
        var contact = ball.Position - way.Unit * Reach;
        var best = 0.0;
        foreach (var puck in pucks.Where(puck => !puck.IsBall && PuckField.PucksOf(shooter).Contains((uint)puck.Id)))
        {
            var run = contact - puck.Position;
            var straight = run.Unit.Dot(way.Unit);
            if (
                straight * 10 / (10 + way.Length) <= best
                || !IsFree(ball.Position, way, ball.Radius, pucks, ball)
                || !IsFree(puck.Position, run, puck.Radius, pucks, puck, ball)
            )
                continue;
            best = straight * 10 / (10 + way.Length);
        }
        return best;
    }

    /// <summary>Nothing but these stands in the way.</summary>
    static bool IsFree(Vec from, Vec way, double radius, IReadOnlyList<Puck> pucks, params ReadOnlySpan<Puck> but)
    {
        var (direction, length) = (way.Unit, way.Length);
        foreach (var puck in pucks)
        {
            if (but.Contains(puck))
                continue;
            var along = (puck.Position - from).Dot(direction);
            if (along > 0 && along < length && Math.Abs((puck.Position - from).Dot(direction.Turned)) < radius + puck.Radius)
                return false;
        }
        return true;
    }
}
