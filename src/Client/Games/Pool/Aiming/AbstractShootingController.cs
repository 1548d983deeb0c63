namespace Quorzel.Games.Pool;

/// <summary>A control for the player's shot. It rests while there is nothing to shoot.</summary>
abstract class AbstractShootingController : Component, IPressHandler, IDragHandler
{
    public abstract void OnPointerDown(PointerEvent pointer);

    public abstract void OnPointerUp(PointerEvent pointer);

    public virtual void OnBeginDrag(PointerEvent pointer) { }

    public abstract void OnDrag(PointerEvent pointer);

    public virtual void OnEndDrag(PointerEvent pointer) { }

    public static bool IsDisabled() =>
        !GameManager.IsMyTurn
        || GameManager.Instance is { IsAnimating: true } or { ShouldCallPocket: true } or { IsBallInHand: true }
        || GameManager.IsInAnimationState;
}
