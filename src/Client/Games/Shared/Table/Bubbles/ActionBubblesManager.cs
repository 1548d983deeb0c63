namespace Quorzel;

/// <summary>Lies on the table and shows what its players say.</summary>
public sealed class ActionBubblesManager : Component
{
    public Template? bubblePrefab = Resources.Load<Template>("Games/ActionBubble");

    public void Emit(ActionBubbleData data)
    {
        // Some who speak have no seat.
        if (data.player < 0 || bubblePrefab == null || Scenes.FindWithTag(QuickChatHelper.ResolveSeatReference(data.player)) is not { } anchor)
            return;
        var parent = anchor.FindDeepChild("PhraseParent") ?? anchor;
        var bubble = bubblePrefab.Create(parent).Get<ActionBubble>()!;
        bubble.StandAt(parent.Transform);
        bubble.startFade(data.duration);
        bubble.SetContent(data.content, data.type, data.additionalContent);
    }

    protected override void WhenEnabled() => Listen(SharedEvents.OnActionBubbleEmit, Emit);
}
