namespace Quorzel.Rules.Physics.Pucks;

/// <summary>A body on the pitch. The ball has the number 0.</summary>
public sealed class Puck(int id, double radius, Vec position) : Disc(id, radius, position)
{
    public required double Bounce { get; init; }

    /// <summary>The share of its speed that it loses in a second.</summary>
    public required double Damping { get; set; }

    /// <summary>The speed that it loses in a second, however slow it is.</summary>
    public required double Friction { get; init; }

    public bool IsBall => Id == 0;
}

public readonly record struct PuckContact(int First, int Second, int Frame, double Force);

/// <summary>One shot, from the finger to the last body at rest.</summary>
public sealed class PuckShot(PuckPitch pitch, IReadOnlyList<Puck> pucks)
    : Plane<Puck>(pucks, pitch.Walls, new(pitch.HalfWidth, pitch.HalfHeight))
{
    public required double Frame { get; init; }
    public required double WallBounce { get; init; }

    /// <summary>How fast the ball slows down once it is in the net.</summary>
    public required double NetDamping { get; init; }

    /// <summary>Whatever is slower stands still.</summary>
    public required double Slowest { get; init; }
    public required int FewestFrames { get; init; }
    public required int MostFrames { get; init; }

    public IReadOnlyList<Puck> Pucks => Discs;

    public IReadOnlyList<List<Vec>> Frames { get; } = [.. pucks.Select(_ => new List<Vec>())];
    public List<PuckContact> Contacts { get; } = [];

    /// <summary>When the ball was over a goal line, and at whose end.</summary>
    public (int Frame, int Conceded)? Goal { get; private set; }

    public void Run()
    {
        Keep();
        for (var frame = 1; frame < MostFrames && (frame < FewestFrames || Discs.Any(puck => puck.IsMoving)); frame++)
        {
            foreach (var puck in Discs)
                Slow(puck);
            Advance(Frame);
            Keep();
            if (
                Goal == null
                && Discs.FirstOrDefault(puck => puck.IsBall) is { } ball
                && Math.Abs(ball.Position.X) > pitch.HalfWidth + ball.Radius
            )
            {
                Goal = (frame, ball.Position.X < 0 ? 0 : 1);
                ball.Damping = NetDamping;
            }
        }
    }

    void Slow(Puck puck)
    {
        var speed = puck.Velocity.Length / (1 + puck.Damping * Frame) - puck.Friction * Frame;
        puck.Velocity = speed < Slowest ? default : puck.Velocity.Unit * speed;
    }

    void Keep()
    {
        for (var i = 0; i < Frames.Count; i++)
            Frames[i].Add(Discs[i].Position);
    }

    protected override void Collide(Puck first, Puck second, Vec towards)
    {
        var force =
            (first.Velocity - second.Velocity).Dot(towards)
            * (1 + Math.Max(first.Bounce, second.Bounce))
            / (1 / first.Mass + 1 / second.Mass);
        first.Velocity -= towards * (force / first.Mass);
        second.Velocity += towards * (force / second.Mass);
        Contacts.Add(new(first.Id, second.Id, Frames[0].Count, force));
    }

    protected override void Bounce(Puck puck, Obstacle obstacle, Vec away)
    {
        // Nets give way.
        var bounce = obstacle.Id == PuckPitch.Net ? 0.1 : Math.Max(puck.Bounce, WallBounce);
        var speed = -puck.Velocity.Dot(away) * (1 + bounce);
        puck.Velocity += away * speed;
        Contacts.Add(new(puck.Id, obstacle.Id, Frames[0].Count, speed * puck.Mass));
    }
}
