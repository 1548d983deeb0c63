using System.Numerics;

namespace Quorzel.Games.ShootIt;

/// <summary>The ball. Its radius is 1.</summary>
sealed class ShootItBall : Component
{
    public required BallRenderer picture { get; init; }

    /// <summary>Shows its way, unless it jumps.</summary>
    public required Trail ballTrail { get; init; }

    /// <summary>The ball, and its trail, which lies beside it.</summary>
    public static (SceneObject Ball, SceneObject Trail) Build()
    {
        // The drawing of the light has a little air round the ball.
        const float Light = 2 * 128 / 124f;
        var picture = new BallRenderer
        {
            Skin = Resources.Load<Sprite>("Sprites/ShootIt/football"),
            Radius = 1,
            SortingLayer = SortingLayer.InGame,
            SortingOrder = FieldOrder.Ball,
        };
        var ball = new SceneObject("Ball")
        {
            Transform = { LocalScale = default },
            Children =
            {
                FieldOrder.ShadowBelow(),
                new SceneObject("Picture") { Components = { picture } },
                new SceneObject("Light") { Components = { FieldOrder.Picture("ball-light", new(Light), FieldOrder.Ball + 1) } },
            },
        };
        var trail = new Trail
        {
            Target = ball.Transform,
            Width = 0.44f,
            Color = Interface.Theme.Ivory.WithAlpha(70),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = FieldOrder.Trail,
        };
        ball.Components.Add(new ShootItBall { picture = picture, ballTrail = trail });
        return (ball, new SceneObject("Trail") { Components = { trail } });
    }

    public void JumpTo(Vector2 place)
    {
        Transform.LocalPosition = new(place, 0);
        ballTrail.Object.SetActive(true);
        ballTrail.Clear();
    }

    /// <param name="way">Gone since the last frame, in units of the field.</param>
    public void Roll(Vector2 way)
    {
        var length = way.Length();
        if (length > 0 && Transform.LocalScale.X > 0)
            picture.Turn = Quaternion.Normalize(
                Quaternion.CreateFromAxisAngle(new Vector3(-way.Y, way.X, 0) / length, length / Transform.LocalScale.X) * picture.Turn
            );
    }

    protected override void WhenCreated() => ShootIt.Match.Ball = this;
}
