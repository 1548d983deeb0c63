using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;
using Ball = Quorzel.Rules.Physics.ExternalPhysics.Pool.Ball;

namespace Quorzel.LocalServer.Tables.Pool;

/// <summary>The shot of one player for the right to break: a ball is to come as near to a target as possible. Nobody sees the other's.</summary>
sealed class PracticeShot
{
    /// <summary>It comes before the first turn of the game.</summary>
    const int Turn = -1;

    readonly Vec target;

    PracticeShot(Vec ball, Vec target)
    {
        this.target = target;
        Scene = new([PoolScene.At(0, PoolScene.HeadSpot), PoolScene.At(1, ball)], Turn);
    }

    public PoolScene Scene { get; }

    public bool IsDone { get; private set; }

    /// <summary>How long the balls roll.</summary>
    public TimeSpan? Lasts { get; private set; }

    public bool IsDue => !IsDone && !Scene.IsRunning;

    /// <summary>None if the ball is gone, or has not been played at all.</summary>
    public double? Distance { get; private set; }

    /// <summary>The same for both seats.</summary>
    public static PracticeShot[] ForBoth(Random random)
    {
        Vec ball = new(0.1 + 0.15 * random.NextDouble(), 0.3 * random.NextDouble() - 0.15);
        Vec target = new(0.6 + 0.25 * random.NextDouble(), 0.5 * random.NextDouble() - 0.25);
        return [new(ball, target), new(ball, target)];
    }

    public Outcome Shoot(string message, PoolCue cue)
    {
        var outcome = Scene.Shoot(message, cue, InHand.No, out var lasts);
        if (outcome == Outcome.Done)
            Lasts = lasts;
        return outcome;
    }

    public void Settle()
    {
        Scene.Settle();
        (IsDone, Lasts) = (true, null);
        if (Scene.Balls.Find(ball => ball.number != 0) is { } ball)
            Distance = (PlaceOf(ball) - target).Length;
    }

    public void GiveUp()
    {
        Scene.Turn();
        IsDone = true;
    }

    public void Describe(JObject state)
    {
        Scene.Describe(state);
        state["scene_state"]!["target"] = new JObject { ["center"] = new JArray(target.X, target.Y) };
    }

    /// <summary>How fast a ball has to be struck, and where to, for the target.</summary>
    public Vec Target => target;

    static Vec PlaceOf(Ball ball) => new(ball.center.x, ball.center.y);
}
