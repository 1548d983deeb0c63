using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.EmoteMessages>]

namespace Quorzel.Shared.UI.Chat;

sealed class EmoteMessages() : MessageKind<EmoteChatMessage>("emote");

/// <summary>An emote that moves once when it arrives, and whenever it is pressed.</summary>
sealed class EmoteChatMessage : BaseChatMessage, ITemplate
{
    const float Size = 156;

    public required EmotePicture Emote { get; init; }

    public static SceneObject Build()
    {
        var (frame, emote) = (new MessageFrame("EmoteMessage") { HasPaper = false }, new EmotePicture(Size));
        frame.Content.Add(emote);
        frame.Components.Add(new EmoteChatMessage { Frame = frame, Emote = emote });
        return frame;
    }

    protected override void RenderContent(ChatMessage message)
    {
        Frame.PlaceTime(isBeside: true, isAtRight: !message.IsMyMessage());
        if (message.bubble_data?.emote_data is not { emote_name: { } name } emote)
            return;
        Emote.Component.Show(name);
        emote.playEmote.Clear();
        emote.playEmote.Add(() =>
        {
            if (this != null && CurrentMessage == message && Object.IsActive)
                Emote.Component.Play();
        });
    }

    protected override void OnClick(PointerEvent pointer) => Emote.Component.Play();
}
