namespace Quorzel.Games.Pool;

/// <summary>Lies below the open picker: a press beside it closes it.</summary>
sealed class SpinBGInteractions : Component, IClickHandler, IDragHandler
{
    public required SpinController spinController { get; init; }

    public void OnPointerClick(PointerEvent pointer) => spinController.Disable();

    public void OnDrag(PointerEvent pointer) { }
}
