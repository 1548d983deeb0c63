namespace Quorzel;

/// <summary>Takes clicks for an object that is no button. It looks the same in every state.</summary>
public sealed class PointerClickTrigger : Control, IClickHandler
{
    public PointerClickTrigger() => Tints = Tints.None;

    public UiEvent Clicked { get; set; } = [];

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Left && IsInteractable)
            Clicked.Raise();
    }
}
