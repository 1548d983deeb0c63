namespace Quorzel.Rules.Physics;

/// <summary>Something fixed that discs bounce off.</summary>
public abstract record Obstacle(int Id)
{
    /// <summary>When a disc will touch it, going straight on; null if not within the time.</summary>
    public abstract double? Meets(Disc disc, double within);

    /// <summary>The direction in which it pushes a disc that touches it.</summary>
    public abstract Vec Away(Disc disc);

    /// <summary>When two round things touch whose centres are so far apart and move so towards each other.</summary>
    internal static double? Meet(Vec apart, Vec speed, double reach, double within)
    {
        var closing = apart.Dot(speed);
        if (closing >= 0)
            return null;
        var gap = apart.Dot(apart) - reach * reach;
        if (gap <= 0)
            return 0;
        var square = speed.Dot(speed);
        var root = closing * closing - square * gap;
        if (root < 0)
            return null;
        var time = (-closing - Math.Sqrt(root)) / square;
        return time <= within ? time : null;
    }
}

/// <summary>A straight piece that stops whatever comes from the side where the plane's middle lies.</summary>
public sealed record Wall : Obstacle
{
    readonly Vec from,
        along,
        away;
    readonly double length;

    public Wall(int id, Vec from, Vec to)
        : base(id)
    {
        this.from = from;
        length = (to - from).Length;
        along = (to - from).Unit;
        away = along.Turned.Dot(-from) > 0 ? along.Turned : -along.Turned;
    }

    public override Vec Away(Disc disc) => away;

    public override double? Meets(Disc disc, double within)
    {
        var closing = -disc.Velocity.Dot(away);
        if (closing <= 0)
            return null;
        var gap = (disc.Position - from).Dot(away) - disc.Radius;
        if (gap > closing * within || gap < -disc.Radius)
            return null;
        var time = Math.Max(gap, 0) / closing;
        var place = (disc.Position + disc.Velocity * time - from).Dot(along);
        return place >= 0 && place <= length ? time : null;
    }
}

/// <summary>A round piece.</summary>
public sealed record Post(int Id, Vec Centre, double Radius) : Obstacle(Id)
{
    public override Vec Away(Disc disc) => (disc.Position - Centre).Unit;

    public override double? Meets(Disc disc, double within) => Meet(disc.Position - Centre, disc.Velocity, Radius + disc.Radius, within);
}
