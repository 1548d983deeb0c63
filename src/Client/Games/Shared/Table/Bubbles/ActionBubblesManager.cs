namespace Quorzel;

/// <summary>Lies on the table and shows what its players say.</summary>
public sealed class ActionBubblesManager : Component
{
    public Template? bubblePrefab = Resources.Load<Template>("Games/ActionBubble");

    public void Emit(ActionBubbleData data)
    {
        // Some who speak have no seat.
        if (bubblePrefab == null || SpeechBubble.PlaceOf(data.player) is not { } place)
            return;
        var bubble = bubblePrefab.Create(place).Get<ActionBubble>()!;
        SpeechBubble.Stand(bubble.Object);
        bubble.startFade(data.duration);
        bubble.SetContent(data.content, data.type, data.additionalContent);
    }

    protected override void WhenEnabled() => Listen(SharedEvents.OnActionBubbleEmit, Emit);
}
