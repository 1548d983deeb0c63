namespace Quorzel.Shared.UI.Chat;

/// <summary>Takes presses on a message. A long one, or the other mouse button, asks what can be done with it.</summary>
sealed class ChatBubble : Control, IClickHandler
{
    const double LongPress = 0.5;

    bool isHeld;

    public ChatBubble() => Tints = Tints.None;

    public Signal<PointerEvent> Clicked { get; } = new();

    public Signal Held { get; } = new();

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        isHeld = false;
        if (pointer.Button == PointerButton.Right)
            Hold();
        else if (pointer.Button == PointerButton.Left)
            CallLater(Hold, LongPress);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        CancelCalls(Hold);
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        base.OnPointerExit(pointer);
        CancelCalls(Hold);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isHeld && pointer.Button == PointerButton.Left)
            Clicked.Raise(pointer);
    }

    void Hold()
    {
        isHeld = true;
        Held.Raise();
    }
}
