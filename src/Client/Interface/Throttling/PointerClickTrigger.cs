namespace Quorzel;

/// <summary>Takes clicks for an object that is no button.</summary>
public sealed class PointerClickTrigger : Component, IClickHandler
{
    public UiEvent Clicked { get; set; } = [];

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Left)
            Clicked.Raise();
    }
}
