/*
 * Shows a hand over the cue ball and keeps track of whether the ball is being held. EnableHand and
 * DisableHand decide whether the hand may be seen, while TakeBallInHand and DropBallFromHand mark
 * the start and end of a move and pass it on to GameManager. LateStep then turns both flags into
 * the look of the hand in each frame. The ball itself is not moved here: callers get a permitted
 * place from GetClampedPosition.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Games.Pool;

/// <summary>The hand over a cue ball that may be put elsewhere, and where it may lie.</summary>
sealed class BallInHandController : Component
{
    const float HandSize = 120 / PoolTable.Unit;

    static readonly SKColor colorNormal = Interface.Theme.Ivory,
        colorOverlap = Interface.Theme.Coral;

    /// <summary>While it waits, it lets the ball be seen.</summary>
    const byte initialHandOpacity = 190;

    /// <summary>Where the middle of the ball may lie.</summary>
    readonly record struct Boundry(Vector2 Min, Vector2 Max);

    /// <summary>
    /// The cloth reaches from -1 to 1 across and from -0.5 to 0.5 in height. One radius is taken
    /// off at each side, so that the whole ball stays on it.
    /// </summary>
    static readonly Boundry tableBoundry = new(
        new(PoolTable.Radius - 1, PoolTable.Radius - 0.5f),
        new(1 - PoolTable.Radius, 0.5f - PoolTable.Radius)
    );

    /// <summary>
    /// Must stay below tableBoundry, because static fields are set in the order they are written.
    /// The middle of the ball may lie right on the head line.
    /// </summary>
    static readonly Boundry kitchenBoundry = tableBoundry with { Max = tableBoundry.Max with { X = PoolTable.HeadLine } };

    /// <summary>
    /// The two are independent: an enabled hand waits over the ball until it is taken.
    /// </summary>
    bool isBallInHand,
        isHandEnabled;

    public required SpriteRenderer handOpenSprite { get; init; }

    public required Transform cueBall { get; init; }

    public required SceneObject kitchenOverlay { get; init; }

    public required SceneObject tableOverlay { get; init; }

    public static (SceneObject Object, BallInHandController Controller) Build(Transform cueBall)
    {
        // The left edge is always at -1, so the width is right + 1 and the middle (right - 1) / 2.
        // For the whole cloth, right is 1, which gives a width of 2 round 0.
        static SceneObject Overlay(string name, float right) =>
            new(name)
            {
                ActiveSelf = false,
                Transform = { AnchoredPosition = new((right - 1) / 2, 0) },
                Components =
                {
                    new SpriteRenderer
                    {
                        Sprite = Sprite.White,
                        Size = new(right + 1, 1),
                        Color = Interface.Theme.Mint.WithAlpha(42),
                        SortingLayer = SortingLayer.InGame,
                        SortingOrder = PoolOrder.Area,
                    },
                },
            };
        // The picture is shifted inside its wrapper, so that LateStep can put the wrapper exactly
        // on the ball.
        var picture = PoolTable.Picture("hand", new(HandSize), PoolOrder.Hand);
        var wrapper = new SceneObject("Icon")
        {
            ActiveSelf = false,
            Children =
            {
                new SceneObject("Picture") { Transform = { AnchoredPosition = new(0.012f, -0.075f) }, Components = { picture } },
            },
        };
        // The kitchen is drawn one radius past the head line, since a ball whose middle is on the
        // line reaches that far.
        var controller = new BallInHandController
        {
            handOpenSprite = picture,
            cueBall = cueBall,
            kitchenOverlay = Overlay("Kitchen", PoolTable.HeadLine + PoolTable.Radius),
            tableOverlay = Overlay("Cloth", 1),
        };
        return (
            new("Hand") { Components = { controller }, Children = { controller.kitchenOverlay, controller.tableOverlay, wrapper } },
            controller
        );
    }

    /// <summary>
    /// Relies on Build having put the picture's object straight into the icon.
    /// </summary>
    SceneObject Wrapper => handOpenSprite.Object.Parent!;

    public Vector2 GetCueBallPosition() => cueBall.AnchoredPosition;

    public static Vector2 GetClampedPosition(BallInHandType type, Vector2 place)
    {
        // Any type other than Kitchen gets the whole cloth. Each axis is clamped by itself, so (2,
        // 0) becomes (1 - Radius, 0). Other balls are not looked at.
        var area = type == BallInHandType.Kitchen ? kitchenBoundry : tableBoundry;
        return Vector2.Clamp(place, area.Min, area.Max);
    }

    public void TakeBallInHand(BallInHandType type)
    {
        // A repeated call does nothing, so GameManager hears of one beginning for each end.
        if (isBallInHand)
            return;
        isBallInHand = true;
        // The permitted area is shown just to the player who places the ball, but GameManager is
        // told in either case.
        if (GameStore.IsMyTurn())
        {
            kitchenOverlay.SetActive(type == BallInHandType.Kitchen);
            tableOverlay.SetActive(type != BallInHandType.Kitchen);
        }
        GameManager.Instance.BeginBallInHand();
    }

    public void DropBallFromHand()
    {
        if (!isBallInHand)
            return;
        isBallInHand = false;
        // Both are hidden without asking whose turn it is, as it may have changed since the ball
        // was taken.
        kitchenOverlay.SetActive(false);
        tableOverlay.SetActive(false);
        GameManager.Instance.EndBallInHand();
    }

    public void EnableHand() => isHandEnabled = true;

    public void DisableHand() => isHandEnabled = false;

    protected override void LateStep()
    {
        // Done in LateStep, so that the hand follows the place the ball was given during this
        // frame's steps.
        Wrapper.SetActive(isHandEnabled && !GameManager.Instance.IsAnimating && !GameManager.IsInAnimationState);
        Wrapper.Transform.AnchoredPosition = cueBall.AnchoredPosition;
        handOpenSprite.Color = (isBallInHand && GameManager.Instance.DoesBallInHandOverlap ? colorOverlap : colorNormal).WithAlpha(
            isBallInHand ? (byte)255 : initialHandOpacity
        );
    }
}
