namespace Quorzel.Rules.Physics.Pool;

/// <summary>What a shot did, frame by frame.</summary>
public sealed class PoolReplay
{
    public const int Balls = 16;

    /// <summary>For each ball its frames, as long as it is on the table.</summary>
    public IReadOnlyList<List<PoolFrame>> Frames { get; } = [.. Enumerable.Range(0, Balls).Select(_ => new List<PoolFrame>())];
    public List<PoolContact> Contacts { get; } = [];
    public List<Potting> Pottings { get; } = [];
    public int Iterations { get; set; }
}

/// <param name="Turn">A quaternion in the scene's axes, of which the second points up.</param>
public readonly record struct PoolFrame(Vec Position, (double X, double Y, double Z, double W) Turn, double Speed)
{
    /// <summary>From the cloth's axes to the scene's and back: two change places, and in a mirror turns go the other way.</summary>
    public static (double X, double Y, double Z, double W) Mirror((double X, double Y, double Z, double W) turn) =>
        (-turn.X, -turn.Z, -turn.Y, turn.W);
}

/// <param name="Other">The number of another ball, or of a piece of cushion.</param>
public readonly record struct PoolContact(int Ball, int Other, int Iteration);

public readonly record struct Potting(int Ball, int Pocket, int Iteration, Vec Velocity);
