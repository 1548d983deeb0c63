namespace Quorzel.Rules.Physics.Pool;

/// <summary>One shot, from the cue to the last ball at rest.</summary>
public sealed class PoolSimulation : Plane<PoolBall>
{
    const double StepsASecond = 600,
        LongestShot = 30;
    const double BallBounce = 0.95,
        BallFriction = 0.06,
        CushionFriction = 0.2;

    /// <summary>A cushion touches a ball above its middle, by this part of its radius.</summary>
    const double CushionHeight = 0.27;

    /// <summary>How long a ball must be over a pocket's edge to drop: a fast one may come out again.</summary>
    const double Drop = 0.08;

    /// <summary>The edge begins this much of a ball's radius before the line between the jaws.</summary>
    const double Edge = 0.3;

    /// <summary>What a ball keeps of its speed. Rubber swallows more of a hard blow.</summary>
    static double CushionBounce(double speed) => Math.Max(0.85 - 0.05 * speed, 0.5);

    readonly PoolTable table;
    readonly PoolReplay replay = new();

    PoolSimulation(PoolTable table, IReadOnlyList<PoolBall> balls)
        : base(balls, table.Cushions, new(table.HalfLength, table.HalfWidth)) => this.table = table;

    /// <param name="frame">The seconds between two frames of the replay.</param>
    public static PoolReplay Run(PoolTable table, IReadOnlyList<PoolBall> balls, PoolShot shot, double frame)
    {
        if (balls.FirstOrDefault(ball => ball.Id == 0) is not { } cueBall)
            throw new ArgumentException("Without the cue ball nobody can play", nameof(balls));
        if (frame is not (> 0.001 and < 0.1))
            throw new ArgumentOutOfRangeException(nameof(frame));
        shot.Strike(cueBall);
        return new PoolSimulation(table, balls).Run(frame);
    }

    PoolReplay Run(double frame)
    {
        var steps = (int)Math.Ceiling(frame * StepsASecond);
        Keep();
        while (Discs.Any(ball => ball.IsMoving || ball is { IsGone: false, OverPocket: > 0 }) && replay.Iterations * frame < LongestShot)
        {
            replay.Iterations++;
            for (var i = 0; i < steps; i++)
                Step(frame / steps);
            Keep();
        }
        return replay;
    }

    void Step(double seconds)
    {
        foreach (var ball in Discs)
        {
            if (ball.IsMoving)
                ball.Rub(seconds);
        }
        Advance(seconds);
        foreach (var ball in Discs)
        {
            if (!ball.IsGone)
                Pot(ball, seconds);
        }
    }

    void Pot(PoolBall ball, double seconds)
    {
        var (pocket, depth) = table.PocketAt(ball.Position);
        if (pocket == null || depth < -Edge * ball.Radius)
        {
            ball.OverPocket = 0;
            return;
        }
        ball.OverPocket += seconds;
        if (ball.OverPocket < Drop && !table.IsBehindTheJaws(ball.Position))
            return;
        replay.Pottings.Add(new(ball.Id, pocket.Id, replay.Iterations, ball.Velocity));
        ball.IsGone = true;
    }

    void Keep()
    {
        foreach (var ball in Discs)
        {
            if (!ball.IsGone)
                replay.Frames[ball.Id].Add(new(ball.Position, PoolFrame.Mirror(ball.Turn), ball.Velocity.Length));
        }
    }

    protected override void Collide(PoolBall first, PoolBall second, Vec towards)
    {
        replay.Contacts.Add(new(first.Id, second.Id, replay.Iterations));
        var push = (first.Velocity - second.Velocity).Dot(towards) * (1 + BallBounce) / 2;
        first.Velocity -= towards * push;
        second.Velocity += towards * push;

        // The surfaces rub, along the cloth and up and down.
        var across = towards.Turned;
        var along = (first.Velocity - second.Velocity).Dot(across) + first.Radius * (first.Side + second.Side);
        var upwards = -first.Radius * (first.Roll + second.Roll).Dot(across);
        var slip = Math.Sqrt(along * along + upwards * upwards);
        if (slip == 0)
            return;
        var rub = Math.Min(BallFriction * push, slip / 7) / slip;
        var spin = 2.5 / first.Radius * rub;
        first.Velocity -= across * (along * rub);
        second.Velocity += across * (along * rub);
        first.Side -= along * spin;
        second.Side -= along * spin;
        first.Roll += across * (upwards * spin);
        second.Roll += across * (upwards * spin);
    }

    protected override void Bounce(PoolBall ball, Obstacle obstacle, Vec away)
    {
        replay.Contacts.Add(new(ball.Id, obstacle.Id, replay.Iterations));
        var speed = -ball.Velocity.Dot(away);
        var push = speed * (1 + CushionBounce(speed));
        var across = away.Turned;
        ball.Velocity += away * push;
        // It makes the ball roll away, but never faster than half its new speed: a ball that came spinning back would gain energy.
        var roll = ball.Radius * ball.Roll.Dot(across);
        ball.Roll += across * (Math.Clamp(ball.Velocity.Dot(away) / 2 - roll, 0, 2.5 * CushionHeight * push) / ball.Radius);
        var slip = ball.Velocity.Dot(across) - ball.Radius * ball.Side;
        var rub = Math.Sign(slip) * Math.Min(CushionFriction * push, Math.Abs(slip) / 3.5);
        ball.Velocity -= across * rub;
        ball.Side += 2.5 / ball.Radius * rub;
    }
}
