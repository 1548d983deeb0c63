/*
 * Moves and draws one pool ball as a small state machine. After Put, others set its position and
 * turn; after Pot or SetOnRail, Step moves it instead, through Fall until it vanishes in the
 * pocket, or through Roll until it rests in its slot of the rack. All three calls begin with Show,
 * which undoes what the earlier state did to size, shade and shadow. A ball in the pocket stays
 * there unseen until one of them is called again.
 */
using System.Numerics;

namespace Quorzel.Games.Pool;

/// <summary>A ball: on the table, where others put it, or on its way through a pocket to the rack beside the table.</summary>
sealed class BallController3D : Component
{
    enum State
    {
        OnTable,
        Falling,
        InPocket,
        Rolling,
        InRack,
    }

    const float FallSeconds = 0.18f,
        SizeInPocket = 0.8f;

    /// <summary>The rack beside the table, in which potted balls roll down.</summary>
    public static readonly Vector2 RackMiddle = new Vector2(-916, -4) / PoolTable.Unit;

    /// <summary>
    /// RackTop and RackBottom are heights of the middle of a ball. RackSlope is an acceleration:
    /// half a second after its start a ball rolls at 0.8 per second.
    /// </summary>
    const float RackTop = 0.4378f,
        RackBottom = -0.4486f,
        BetweenBalls = 2 * PoolTable.Radius + 0.002f,
        RackSlope = 1.6f;

    State state;
    Vector2 velocity;
    /// <summary>
    /// Roll uses speed and slotY, Fall uses fell, the seconds since Pot. The parameter of Pot hides
    /// this speed and goes into velocity instead.
    /// </summary>
    float speed,
        fell,
        slotY;
    bool clicks;

    public int Number { get; private init; }

    public required BallRenderer ball { get; init; }

    public required SpriteRenderer light { get; init; }

    public required SceneObject shadow { get; init; }

    public required RingRenderer highlight { get; init; }

    /// <summary>Others place it. Otherwise it moves by itself.</summary>
    public bool IsOnTable => state == State.OnTable;

    public Vector2 Position
    {
        get => Transform.AnchoredPosition;
        set => Transform.AnchoredPosition = value;
    }

    public static SceneObject Build(int number)
    {
        // The drawings have a little air round the ball.
        const float Size = 2 * PoolTable.Radius,
            Air = 128f / 124;
        var ball = new BallRenderer
        {
            Skin = Resources.Load<Sprite>($"Sprites/Pool/balls/texture-{number}"),
            Radius = PoolTable.Radius,
            SortingLayer = SortingLayer.InGame,
            SortingOrder = PoolOrder.Ball,
        };
        var light = PoolTable.Picture("balls/light", new(Size * Air), PoolOrder.Light);
        var highlight = new RingRenderer
        {
            Radius = PoolTable.Radius * 1.45f,
            Width = PoolTable.Radius * 0.3f,
            Color = Interface.Theme.BrassLight.WithAlpha(0),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = PoolOrder.Shadow,
        };
        var shadow = new SceneObject("Shadow")
        {
            Transform = { AnchoredPosition = new(0, -22f / 62 * PoolTable.Radius) },
            Components = { PoolTable.Picture("balls/shadow", new(Size * 160 / 124), PoolOrder.Shadow) },
        };
        return new SceneObject($"Ball{number}")
        {
            Components =
            {
                new BallController3D
                {
                    Number = number,
                    ball = ball,
                    light = light,
                    shadow = shadow,
                    highlight = highlight,
                },
            },
            Children =
            {
                shadow,
                new SceneObject("Highlight") { Components = { highlight } },
                new SceneObject("Ball") { Components = { ball } },
                new SceneObject("Light") { Components = { light } },
            },
        };
    }

    /// <summary>Puts it on the table, or back there.</summary>
    public void Put(Vector2 place)
    {
        Show(State.OnTable, PoolOrder.Ball);
        Position = place;
    }

    /// <summary>By a quaternion in the scene's axes, of which the second points up.</summary>
    public void Turn(float x, float y, float z, float w) => ball.Turn = new(-x, -z, -y, w);

    /// <summary>Lets it go on into a pocket.</summary>
    public void Pot(Vector2 speed)
    {
        // Show turns the shadow on, so it has to run before the shadow is hidden.
        Show(State.Falling, PoolOrder.Falling);
        shadow.SetActive(false);
        (velocity, fell) = (speed, 0);
    }

    /// <summary>Lets it roll down the rack.</summary>
    /// <param name="rank">How many lie there already.</param>
    /// <param name="atOnce">It lies there at once.</param>
    public void SetOnRail(int rank, bool atOnce)
    {
        Show(atOnce ? State.InRack : State.Rolling, PoolOrder.Ball);
        shadow.SetActive(false);
        (slotY, speed, clicks) = (RackBottom + rank * BetweenBalls, 0, rank > 0);
        // The lowest ball has rank 0 and lies at RackBottom. With two there already, the slot is
        // RackBottom + 2 * BetweenBalls.
        Position = new(RackMiddle.X, atOnce ? slotY : RackTop);
        if (!atOnce)
            PoolSounds.Play("rail", 0.4f);
    }

    /// <summary>Shows the player which balls are his.</summary>
    public void PlayHighLightAnimation()
    {
        if (!GameManager.Instance.MyBall(Number) || !IsOnTable)
            return;
        // A sequence still running would pull at the same alpha as the new one.
        Tweens.Kill(highlight);
        Tweens
            .Sequence()
            .Append(highlight.FadeTo(1, 0.25))
            .Append(highlight.FadeTo(0.2f, 0.3))
            .Append(highlight.FadeTo(1, 0.3))
            .Append(highlight.FadeTo(0, 0.6));
    }

    protected override void Step()
    {
        if (state == State.Falling)
            Fall();
        else if (state == State.Rolling)
            Roll();
    }

    void Fall()
    {
        fell += Time.Delta;
        Position += velocity * Time.Delta;
        // At 60 frames a second this keeps 0.85 of the velocity each frame. Without the lower
        // bound, a frame longer than 1/9 second would send the ball backwards.
        velocity *= MathF.Max(0, 1 - 9 * Time.Delta);
        // Halfway, after 0.09 seconds, share is 0.5, the scale 0.9 and the brightness 0.575. The
        // clamp keeps a late frame from shrinking the ball below SizeInPocket.
        var share = Math.Clamp(fell / FallSeconds, 0, 1);
        Transform.LocalScale = new(1 - (1 - SizeInPocket) * share);
        Shade(1 - 0.85f * share);
        if (share < 1)
            return;
        // Step does nothing in this state, and the renderers stay off until Show turns them on
        // again.
        state = State.InPocket;
        ball.Enabled = light.Enabled = false;
    }

    void Roll()
    {
        speed += RackSlope * Time.Delta;
        // The last step is cut to what is left, so that the ball stops at its slot and does not
        // sink into the one below.
        var way = MathF.Min(speed * Time.Delta, Position.Y - slotY);
        Position -= new Vector2(0, way);
        // Rolling without slipping turns a ball by the distance over its radius, in radians.
        ball.Turn = Quaternion.Concatenate(ball.Turn, Quaternion.CreateFromAxisAngle(Vector3.UnitX, way / PoolTable.Radius));
        // The small margin allows for rounding, which could otherwise leave the ball just above
        // its slot and still Rolling.
        if (Position.Y > slotY + 0.0001f)
            return;
        state = State.InRack;
        // The lowest ball has none to knock against, so it arrives silently.
        if (clicks)
            PoolSounds.Play("balls", 0.1f);
    }

    void Show(State next, int order)
    {
        // Every visible trait that Fall or the callers change is set anew here; a new effect on
        // the ball has to be reset here too. On the table and in the rack the light is drawn one
        // order above the ball.
        state = next;
        ball.Enabled = light.Enabled = true;
        (ball.SortingOrder, light.SortingOrder) = (order, order + (order == PoolOrder.Ball ? 1 : 0));
        shadow.SetActive(true);
        Transform.LocalScale = Vector3.One;
        Shade(1);
    }

    void Shade(float brightness)
    {
        // The ball is darkened by a grey tint, but the light is faded by its alpha. Brightness
        // must lie from 0 to 1 to fit a byte: at the end of a fall, 0.15 gives 38.
        var tone = (byte)(255 * brightness);
        ball.Color = new(tone, tone, tone);
        light.Color = light.Color.WithAlpha(tone);
    }
}
