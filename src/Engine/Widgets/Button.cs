/*
 * Raises an event for each permitted left click.
 */
namespace Quorzel.Engine;

public class Button : Control, IClickHandler
{
    public UiEvent Clicked { get; set; } = new();

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        // A group above can forbid it, too.
        if (pointer.Button == PointerButton.Left && IsInteractable)
            Clicked.Raise();
    }
}
