namespace Quorzel.Rules.Physics.Pool;

/// <summary>A ball that rolls, slides and spins on the cloth.</summary>
public sealed class PoolBall(int number, Vec position) : Disc(number, BallRadius, position)
{
    public const double BallRadius = 0.0286;
    const double Gravity = 9.81,
        Sliding = 0.2,
        Rolling = 0.01,
        SpinLostASecond = 10;

    /// <summary>Turning about axes that lie in the cloth, as in rolling.</summary>
    public Vec Roll { get; set; }

    /// <summary>Turning about the upright axis.</summary>
    public double Side { get; set; }

    /// <summary>Which way up it lies: a quaternion in the cloth's axes, with the third one up.</summary>
    public (double X, double Y, double Z, double W) Turn { get; set; } = (0, 0, 0, 1);

    /// <summary>For how long it has been over a pocket.</summary>
    public double OverPocket { get; set; }

    /// <summary>What the cloth does to it for so long.</summary>
    public void Rub(double seconds)
    {
        Rotate(seconds);
        var slip = Velocity + Roll.Turned * Radius;
        var lost = Sliding * Gravity * seconds;
        if (slip.Length > 3.5 * lost)
        {
            Velocity -= slip.Unit * lost;
            Roll += slip.Unit.Turned * (2.5 / Radius * lost);
        }
        else
        {
            var rolling = Velocity - slip * (2 / 7.0);
            lost = Rolling * Gravity * seconds;
            Velocity = rolling.Length > lost ? rolling - rolling.Unit * lost : default;
            Roll = Velocity.Turned / Radius;
        }
        var spin = SpinLostASecond * seconds;
        Side = Velocity == default || Math.Abs(Side) <= spin ? 0 : Side - Math.Sign(Side) * spin;
    }

    void Rotate(double seconds)
    {
        var (x, y, z, w) = Turn;
        var (a, b, c) = (Roll.X * seconds / 2, Roll.Y * seconds / 2, Side * seconds / 2);
        (x, y, z, w) = (x + a * w + b * z - c * y, y + b * w + c * x - a * z, z + c * w + a * y - b * x, w - a * x - b * y - c * z);
        var length = Math.Sqrt(x * x + y * y + z * z + w * w);
        Turn = (x / length, y / length, z / length, w / length);
    }
}
