using System.Numerics;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>Walks a pawn from block to block, and then along whatever it has come to stand on.</summary>
sealed class PlayerMovement : Component
{
    public enum MoveType
    {
        Stop,
        Platform,
        WayPoints,
        SwitchPowerUp,
    }

    const float speed = 7,
        RiseSpeed = 20,
        HopHeight = 0.5f,
        RiseBlocks = 4,
        GlideTime = 0.1f,
        GlideEnd = 0.1f;
    const float SnakeSpeed = 8,
        TrapSpeed = 10,
        LadderSpeed = 8;

    /// <param name="Left">The block that the pawn hops off; 0 when it walks backwards, which nothing on the way minds.</param>
    readonly record struct Leg(Vector2 From, Vector2 To, int Left, int Reached, bool IsRise = false);

    readonly Queue<Leg> legs = [];
    IReadOnlyList<Vector2> waypoints = [];
    Property? ride;
    Leg leg;
    float share,
        speedWayPoints;
    int next;
    Vector2 velocity;
    Action? arrived;

    public required Player player { get; init; }

    public MoveType Type { get; private set; }

    public bool IsResting => Type == MoveType.Stop;

    static Platforms Platforms => GameController.Instance.Platforms;

    PlayerAnimation Animation => player.Animation;

    public void Cancel() => Type = MoveType.Stop;

    /// <param name="property">Where the walk ends, and what it does then.</param>
    public void StartMoveOnPlatform(int from, int to, Property? property)
    {
        if (from == to)
            return;
        ride = property;
        player.CurrentPlatform = to;
        legs.Clear();
        if (to < from)
            PlanBack(from, to);
        else
            PlanAhead(from, to);
        if (legs.Count > 0)
            (Type, leg, share) = (MoveType.Platform, legs.Dequeue(), 0);
        Transform.AnchoredPosition = leg.From;
        Begin();
    }

    /// <summary>Glides to a place below another object.</summary>
    public void StartMoveForSwitchPowerUp(Vector2 end, Action? then = null)
    {
        (Type, waypoints, velocity, arrived) = (MoveType.SwitchPowerUp, [end], default, then);
    }

    public static float GetSnakeSpeed(int count) => count / 10 * 5 + SnakeSpeed;

    public static float GetLadderSpeed(int fromPlatform, int toPlatform) =>
        toPlatform == 0 ? LadderSpeed : (Blocks.GridRowOf(toPlatform) - Blocks.GridRowOf(fromPlatform)) / 3 * 2 + LadderSpeed;

    protected override void Step()
    {
        switch (Type)
        {
            case MoveType.Platform:
                MoveOnPlatform();
                break;
            case MoveType.WayPoints:
                MoveWayPoints();
                break;
            case MoveType.SwitchPowerUp:
                Glide();
                break;
        }
    }

    void PlanAhead(int from, int to)
    {
        if (from == 0)
        {
            legs.Enqueue(new(Transform.AnchoredPosition, player.GetPosition(1), 0, 1));
            from = 1;
        }
        for (var block = from; block <= to; block++)
            Platforms[block].platformType.OrNull()?.BeforeMoving(to);
        for (var block = from; block < to; block++)
        {
            var (here, there) = (player.GetPosition(block), player.GetPosition(block + 1));
            if (!Blocks.IsEdge(block))
            {
                legs.Enqueue(new(here, there, block, block + 1));
                continue;
            }
            var above =
                Platforms.GetPosition(Blocks.GridRowOf(block), Blocks.ColumnOf(block)) + new Vector2(0, RiseBlocks * Platforms.BlockSize);
            legs.Enqueue(new(here, above, block, 0, IsRise: true));
            legs.Enqueue(new(above, there, 0, block + 1));
        }
    }

    void PlanBack(int from, int to)
    {
        for (var block = from; block >= to; block--)
            Platforms[block].platformType.OrNull()?.BeforeMoving(to);
        for (var block = from; block > to; block--)
            legs.Enqueue(new(player.GetPosition(block), player.GetPosition(block - 1), 0, 0));
    }

    void Begin()
    {
        if (leg.Left == 0)
            return;
        Animation.Direction(leg.Left);
        if (leg.IsRise)
            Animation.JumpBig();
        else
            Animation.Jump();
        Platforms[leg.Left].platformType.OrNull()?.OnPlayerMoving(player);
    }

    void MoveOnPlatform()
    {
        var (distance, rate) = leg.IsRise ? (leg.To.Y - leg.From.Y, RiseSpeed) : (MathF.Abs(leg.To.X - leg.From.X), speed);
        share = distance < 0.01f ? 1 : MathF.Min(1, share + rate * Time.Delta / distance);
        var hop = leg.IsRise ? 0 : 4 * HopHeight * share * (1 - share);
        Transform.AnchoredPosition = Motion.Blend(leg.From, leg.To, share) + new Vector2(0, hop);
        if (share < 1)
            return;
        var isLast = legs.Count == 0;
        Land(isLast);
        if (!isLast)
        {
            (leg, share) = (legs.Dequeue(), 0);
            Begin();
        }
        else
        {
            Type = MoveType.Stop;
            if (ride is null)
                player.Stop();
            else
                MoveTheActionMove(ride);
        }
    }

    void Land(bool isLast)
    {
        if (leg.Reached == 0)
            return;
        if (leg.Reached > 1)
            Platforms[leg.Reached - 1].platformType.OrNull()?.OnPlayerLeaving(player);
        if (isLast)
            Platforms[leg.Reached].platformType.OrNull()?.OnPlayerStanding(player);
    }

    void MoveTheActionMove(Property property)
    {
        var (from, to) = (property.FromPlatform, property.ToPlatform);
        Vector2[] straight = [player.GetPosition(from), player.GetPosition(to)];
        player.CurrentPlatform = to;
        switch (property.Type)
        {
            case ObstacleKind.Bouncer:
                StartMoveOnPlatform(from, to, null);
                Animation.JumpBig();
                break;
            case ObstacleKind.Spike:
                StartMoveOnPlatform(from, to, null);
                Animation.Damage();
                break;
            case ObstacleKind.Snake:
                Animation.SnakeMeal();
                Follow(property.Positions, GetSnakeSpeed(property.Positions.Count), "player_falling");
                break;
            case ObstacleKind.Trap:
                Animation.TrapFall();
                Follow(straight, TrapSpeed, "player_falling");
                break;
            case ObstacleKind.Ladder:
                Animation.Climb();
                Follow(straight, GetLadderSpeed(from, to));
                break;
            default:
                player.Stop();
                break;
        }
    }

    void Follow(IReadOnlyList<Vector2> points, float rate, string sound = "")
    {
        (Type, waypoints, next, share, speedWayPoints) = (MoveType.WayPoints, points, 1, 0, rate);
        arrived = () =>
        {
            if (sound != "")
                Sounds.PlaySFX(sound);
            player.Stop();
        };
    }

    void MoveWayPoints()
    {
        var (from, to) = (waypoints[next - 1], waypoints[next]);
        var distance = Vector2.Distance(from, to);
        share = distance < 0.01f ? 1 : MathF.Min(1, share + speedWayPoints * Time.Delta / distance);
        Transform.AnchoredPosition = Motion.Blend(from, to, share);
        if (share < 1)
            return;
        (share, next) = (0, next + 1);
        if (next < waypoints.Count)
            return;
        Type = MoveType.Stop;
        arrived?.Invoke();
    }

    void Glide()
    {
        Transform.AnchoredPosition = Motion.Smooth(Transform.AnchoredPosition, waypoints[0], ref velocity, GlideTime, Time.Delta);
        if (Vector2.Distance(Transform.AnchoredPosition, waypoints[0]) > GlideEnd)
            return;
        Type = MoveType.Stop;
        arrived?.Invoke();
    }
}
