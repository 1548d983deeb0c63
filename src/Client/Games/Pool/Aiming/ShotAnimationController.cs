using System.Numerics;

namespace Quorzel.Games.Pool;

/// <summary>Draws the cue back and lets it strike. The tip is at 0, and the cue lies to the left of it.</summary>
sealed class ShotAnimationController : Component
{
    /// <summary>Where the tip is at rest, and where it meets the ball; how far it is drawn back for the hardest shot.</summary>
    const float Rest = -(PoolTable.Radius + 10 / PoolTable.Unit),
        Strike = -PoolTable.Radius * 0.8f,
        moveFactor = 96 / PoolTable.Unit;

    const double StrikeSeconds = 0.1,
        moveInAndOutSpeed = 0.5;
    const float SmoothTime = 0.1f;

    static readonly Vector2 size = new Vector2(1800, 56) * 0.52f / PoolTable.Unit;

    float? goal;
    float velocity;

    public required SpriteRenderer sr { get; init; }

    static float TipInPicture => 1796 / 1800f - 0.5f;

    public static SceneObject Build()
    {
        var (picture, shadow) = (PoolTable.Picture("cue", size, PoolOrder.Cue), PoolTable.Picture("cue", size, PoolOrder.CueShadow));
        shadow.Color = SkiaSharp.SKColors.Black.WithAlpha(90);
        var middle = new Vector2(-size.X * TipInPicture, 0);
        return new("Stick")
        {
            Transform = { AnchoredPosition = new(Rest, 0) },
            Components = { new ShotAnimationController { sr = picture } },
            Children =
            {
                new SceneObject("Shadow") { Transform = { AnchoredPosition = middle }, Components = { shadow, new FallingShadow() } },
                new SceneObject("Picture") { Transform = { AnchoredPosition = middle }, Components = { picture } },
            },
        };
    }

    public void UpdateCueSprite(Sprite sprite) => sr.Sprite = sprite;

    public void MoveAway(float powerCoef) => goal = Rest - moveFactor * powerCoef;

    /// <summary>Swings, while the server works the shot out.</summary>
    public void MoveInAndOut()
    {
        goal = null;
        Tweens.Kill(Transform);
        Transform.LocalMoveXTo(Rest, moveInAndOutSpeed).Loop(thereAndBack: true);
    }

    public void KillMove(Action callback)
    {
        goal = null;
        Tweens.Kill(Transform);
        Transform.LocalMoveXTo(Strike, StrikeSeconds).OnComplete(callback);
    }

    protected override void Step()
    {
        if (goal is not { } target)
            return;
        Transform.AnchoredPosition = new(Motion.Smooth(Transform.AnchoredPosition.X, target, ref velocity, SmoothTime, Time.Delta), 0);
    }

    /// <summary>It falls down the screen, however the cue lies.</summary>
    sealed class FallingShadow : Component
    {
        const float Distance = 14 / PoolTable.Unit;

        protected override void LateStep()
        {
            var angle = -float.DegreesToRadians(Transform.Parent!.Parent!.Angle);
            Transform.AnchoredPosition =
                new Vector2(-size.X * TipInPicture, 0) - Distance * new Vector2(-MathF.Sin(angle), MathF.Cos(angle));
        }
    }
}
