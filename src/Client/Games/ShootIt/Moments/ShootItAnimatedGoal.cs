using System.Numerics;

namespace Quorzel.Games.ShootIt;

/// <summary>A net that bulges where it is hit.</summary>
sealed class ShootItAnimatedGoal : Component
{
    const float PowerfulForce = 150,
        OutSeconds = 0.06f,
        BackSeconds = 0.4f;

    const float GoalLine = 9,
        MouthFromMiddle = 0.68f;

    /// <summary>At this width a bulging net reaches as far as one at rest.</summary>
    const float Flat = 0.86f;

    /// <summary>Of the net's picture, in units of the field.</summary>
    static readonly Vector2 size = new(1.56f, 3.3f);

    readonly Match match = ShootIt.Match;

    public required bool isRightGoal { get; init; }
    public required SceneObject idle { get; init; }

    /// <summary>In its place for a moment. It is scaled about the goal's mouth.</summary>
    public required SceneObject bulge { get; init; }

    public static SceneObject Build(bool isRightGoal)
    {
        // Drawn for the left.
        var side = isRightGoal ? 1 : -1;
        var (idle, bulge) = (Net("net-idle"), Net("net-all"));
        bulge.ActiveSelf = false;
        return new(isRightGoal ? "RightGoal" : "LeftGoal")
        {
            Transform = { LocalPosition = new(side * GoalLine, 0, 0), LocalScale = new(-side, 1, 1) },
            Components =
            {
                new ShootItAnimatedGoal
                {
                    isRightGoal = isRightGoal,
                    idle = idle,
                    bulge = bulge,
                },
            },
            Children = { idle, bulge },
        };
    }

    protected override void WhenEnabled()
    {
        Listen(match.OnBallHitGoalNet, OnBallHitGoalNet);
        Listen(match.OnPuckHitGoalNet, OnPuckHitGoalNet);
    }

    void OnBallHitGoalNet(float impactForce) => Hit(match.Ball!.Transform, impactForce, isPuck: false);

    void OnPuckHitGoalNet(uint puckId, float impactForce)
    {
        if (match.SceneObjects.TryGetValue(puckId, out var puck))
            Hit(puck, impactForce, isPuck: true);
    }

    void Hit(Transform body, float impactForce, bool isPuck)
    {
        var place = body.LocalPosition;
        if (place.X > 0 == isRightGoal && GetSuitableAnimationName(new(place.X, place.Y), impactForce, isPuck) is { } name)
            Play(name);
    }

    /// <summary>None for what is not behind the goal line.</summary>
    string? GetSuitableAnimationName(Vector2 bodyPosition, float impactForce, bool isPuck)
    {
        if (match.SceneSettings is not { } field || MathF.Abs(bodyPosition.X) <= field.pitch_width / 2)
            return null;
        var part =
            isPuck ? "all"
            : bodyPosition.Y > field.ball_radius ? "top"
            : bodyPosition.Y < -field.ball_radius ? "bottom"
            : "middle";
        return impactForce > PowerfulForce ? part + "-strong" : part;
    }

    void Play(string name)
    {
        bulge.Find("Picture")!.Get<SpriteRenderer>()!.Sprite = Resources.Load<Sprite>("Sprites/ShootIt/net-" + name);
        Swap(isHit: true);
        Tweens.Kill(bulge.Transform);
        bulge.Transform.LocalScale = new(Flat, 1, 1);
        bulge
            .Transform.ScaleXTo(1, OutSeconds)
            .Ease(Ease.OutQuad)
            .OnComplete(() => bulge.Transform.ScaleXTo(Flat, BackSeconds).Ease(Ease.OutElastic).OnComplete(() => Swap(isHit: false)));
    }

    void Swap(bool isHit)
    {
        bulge.SetActive(isHit);
        idle.SetActive(!isHit);
    }

    static SceneObject Net(string picture) =>
        new("Net")
        {
            Children =
            {
                new SceneObject("Picture")
                {
                    Transform = { LocalPosition = new(-MouthFromMiddle, 0, 0) },
                    Components = { FieldOrder.Picture(picture, size, FieldOrder.Net) },
                },
            },
        };
}
