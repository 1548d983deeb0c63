using Quorzel.Interface;
using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.VoiceMessages>]

namespace Quorzel.Shared.UI.Chat;

sealed class VoiceMessages() : MessageKind<VoiceChatMessage>("voice");

/// <summary>A recording that a player has sent.</summary>
sealed class VoiceChatMessage : BaseChatMessage, ITemplate
{
    const float Width = 560;

    public required SoundTrackUI Track { get; init; }

    public static SceneObject Build()
    {
        var (frame, track) = (
            new MessageFrame("VoiceMessage"),
            new SoundTrack("Track", new(Theme.Ink, Theme.Ivory), Theme.Light.SecondaryText)
        );
        track.Components.Add(new LayoutElement { PreferredWidth = Width, LayoutPriority = 2 });
        frame.Content.Add(track);
        frame.Components.Add(new VoiceChatMessage { Frame = frame, Track = track.Component });
        return frame;
    }

    protected override void RenderContent(ChatMessage message) => Track.Player = VoiceMessagePlayer.Of(this).PlayerOf(message);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Track.playButton.Component.OnClickWithNoThrottle(() => VoiceMessagePlayer.Of(this).Toggle(CurrentMessage!, Track.slider.Value));
    }

    protected override void Step()
    {
        if (CurrentMessage is not { } message)
            return;
        var player = VoiceMessagePlayer.Of(this);
        Track.Player = player.PlayerOf(message);
        Track.playButton.Object.GetOrAdd<BusyDots>().IsBusy = player.IsLoading(message);
    }
}
