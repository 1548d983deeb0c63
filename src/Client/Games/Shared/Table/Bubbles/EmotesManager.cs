namespace Quorzel;

/// <summary>Lies on the table and shows the emotes that its players send.</summary>
public sealed class EmotesManager : Component
{
    readonly Template bubble = Resources.Load<Template>("Games/EmoteBubble")!;

    protected override void WhenEnabled() => Listen(SharedEvents.OnEmoteEmit, emote => EmitEmote(emote.Name, emote.PlayerId).Forget());

    async Task EmitEmote(string name, long sender)
    {
        var template = await AddressableHelper.Load(name, ItemsHelpers.AppliesOn.Emote);
        // Seats may have changed while it was on its way.
        if (this == null || template == null || SpeechBubble.PlaceOf(GameStore.GetPlayerIndex(sender)) is not { } place)
            return;
        bubble.Create(place).Get<EmoteBubble>()!.SetEmote(name, template);
    }
}
