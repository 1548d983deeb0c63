using System.Numerics;

namespace Quorzel.Games.Pool;

/// <summary>The mark over a pocket into which the black ball may be called.</summary>
sealed class CallPocketController : Component, IWorldPressHandler
{
    enum MarkerState
    {
        TransitionToOff,
        TransitionToOn,
        LoopSelecting,
        TransitionToSelected,
        LoopSelected,
        EightBallSuccessfulPot,
        EightBallFailedPot,
    }

    const float Size = 124 / PoolTable.Unit;

    MarkerState state = MarkerState.TransitionToOff;
    bool isEnabled,
        isPressed;

    public required PocketPosition pocketPosition { get; init; }

    public required SpriteRenderer offer { get; init; }

    public required SpriteRenderer called { get; init; }

    public static SceneObject Build(PocketPosition pocket)
    {
        SpriteRenderer offer = PoolTable.Picture("pocket-offer", new(Size), PoolOrder.Pocket),
            called = PoolTable.Picture("pocket-called", new(Size), PoolOrder.Pocket);
        (offer.Color, called.Color) = (offer.Color.WithAlpha(0), called.Color.WithAlpha(0));
        return new($"Pocket{(int)pocket}")
        {
            Transform = { AnchoredPosition = MiddleOf(GameManager.PocketVector3(pocket)) },
            Components =
            {
                new CircleCollider { Radius = Size * 0.7f },
                new CallPocketController
                {
                    pocketPosition = pocket,
                    offer = offer,
                    called = called,
                },
            },
            Children =
            {
                new SceneObject("Offer") { Components = { offer } },
                new SceneObject("Called") { Components = { called } },
            },
        };
    }

    /// <summary>Balls fall a little deeper into a corner than its hole is drawn.</summary>
    static Vector2 MiddleOf(Vector2 pocket) =>
        pocket.X == 0 ? pocket : pocket - new Vector2(MathF.Sign(pocket.X) * 0.0145f, MathF.Sign(pocket.Y) * 0.0124f);

    public PocketPosition GetPocketPosition() => pocketPosition;

    public void EnablePocketSelection()
    {
        if (isEnabled)
            return;
        isEnabled = true;
        Enter(MarkerState.TransitionToOn);
    }

    public void DisablePocketSelection()
    {
        isEnabled = false;
        if (state != MarkerState.TransitionToOff)
            Enter(MarkerState.TransitionToOff);
    }

    public void SelectPocket()
    {
        if (state is not (MarkerState.LoopSelected or MarkerState.TransitionToSelected))
            Enter(MarkerState.TransitionToSelected);
        isEnabled = false;
        GameManager.Instance.CalledPocket = pocketPosition;
    }

    /// <summary>The black ball has fallen.</summary>
    public void OnBallEntered(PocketPosition pocket)
    {
        if (state is MarkerState.LoopSelected or MarkerState.TransitionToSelected)
            Enter(pocket == pocketPosition ? MarkerState.EightBallSuccessfulPot : MarkerState.EightBallFailedPot);
    }

    void IWorldPressHandler.OnWorldPress() => isPressed = isEnabled && GameManager.IsMyTurn && !Interaction.PreventUserInput();

    void IWorldPressHandler.OnWorldRelease()
    {
        if (isPressed && isEnabled)
            PoolGameController.Instance!.PocketSelected(pocketPosition);
        isPressed = false;
    }

    void Enter(MarkerState next)
    {
        state = next;
        Tweens.Kill(offer);
        Tweens.Kill(called);
        Tweens.Kill(Transform);
        Transform.LocalScale = new(1);
        var (isOffered, isCalled) = (
            next is MarkerState.TransitionToOn or MarkerState.LoopSelecting,
            next is MarkerState.TransitionToSelected or MarkerState.LoopSelected
        );
        offer.FadeTo(isOffered ? 1 : 0, 0.2);
        called.FadeTo(isCalled ? 1 : 0, next == MarkerState.EightBallSuccessfulPot ? 0.9 : 0.25);
        switch (next)
        {
            case MarkerState.TransitionToOn:
                Transform.ScaleTo(1.12f, 0.5).Ease(Ease.InOutSine).Loop(thereAndBack: true);
                break;
            case MarkerState.TransitionToSelected:
                Transform.LocalScale = new(0.7f);
                Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
                break;
            case MarkerState.EightBallSuccessfulPot:
                Transform.ScaleTo(1.9f, 0.9).Ease(Ease.OutCubic);
                break;
            case MarkerState.EightBallFailedPot:
                Transform.ScaleTo(0.4f, 0.25);
                break;
        }
    }
}
