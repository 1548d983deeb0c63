namespace Quorzel.Rules.Physics.Pool;

/// <summary>How the cue meets the cue ball.</summary>
/// <param name="Force">From 0 to 1.</param>
/// <param name="Offset">Where on the ball, to the right and up; 1 is half its radius, beyond which a tip slips off.</param>
/// <param name="Incline">How steeply the cue comes down, in degrees.</param>
public readonly record struct PoolShot(Vec Direction, double Force, Vec Offset = default, double Incline = 0)
{
    const double HardestSpeed = 9;

    /// <summary>What the cue gives to both, 1 being a plain one.</summary>
    public double Power { get; init; } = 1;
    public double Spin { get; init; } = 1;

    public void Strike(PoolBall ball)
    {
        var speed = Math.Clamp(Force, 0, 1) * HardestSpeed * Math.Clamp(Power, 0.5, 1.5);
        var ahead = Direction.Unit;
        var offset = Offset.Length > 1 ? Offset.Unit : Offset;
        var (right, up) = (offset.X / 2, offset.Y / 2);
        var depth = Math.Sqrt(1 - right * right - up * up);
        var steepness = Trigonometry.Radians(Math.Clamp(Incline, 0, 85));
        var (sine, cosine) = (Trigonometry.Sine(steepness), Trigonometry.Cosine(steepness));
        // A cue that comes down turns the ball also about the line of the shot, which makes its way curved.
        var turn = 2.5 * speed / ball.Radius * Math.Clamp(Spin, 0, 1.5);
        ball.Velocity = ahead * (speed * cosine);
        ball.Roll = ahead.Turned * (turn * (up * cosine - depth * sine)) + ahead * (turn * right * sine);
        ball.Side = turn * right * cosine;
    }
}
