/*
 * Lays out the fixed obstacles of a pitch centred on (0, 0), once, from full measures that are
 * halved on the way into Ends. PuckShot gives them to its plane and reads the half sizes.
 */
namespace Quorzel.Rules.Physics.Pucks;

/// <summary>A walled pitch that lies wide, with a netted goal in the middle of each end.</summary>
public sealed class PuckPitch(double width, double height, double goalDepth, double goalOpening)
{
    /// <summary>
    /// PuckShot.Bounce knows a net, which gives way, by this number alone.
    /// </summary>
    public const int Border = 100,
        Net = 102;

    /// <summary>From its middle to a goal line.</summary>
    public double HalfWidth => width / 2;
    public double HalfHeight => height / 2;

    public IReadOnlyList<Obstacle> Walls { get; } = [.. Ends(width / 2, height / 2, goalDepth, goalOpening / 2)];

    static IEnumerable<Obstacle> Ends(double right, double top, double depth, double post)
    {
        foreach (var y in (int[])[-1, 1])
            yield return new Wall(Border, new(-right, y * top), new(right, y * top));
        foreach (var x in (int[])[-1, 1])
        {
            foreach (var y in (int[])[-1, 1])
            {
                // Ends at the post, leaving the goal line open: an opening of 2 gives a gap from
                // -1 to 1.
                yield return new Wall(Border, new(x * right, y * top), new(x * right, y * post));
                // Radius 0 makes the post a bare point where border and net meet.
                yield return new Post(Border, new(x * right, y * post), 0);
                yield return new Wall(Net, new(x * right, y * post), new(x * (right + depth), y * post));
            }
            yield return new Wall(Net, new(x * (right + depth), -post), new(x * (right + depth), post));
        }
    }
}
