using Quorzel.Interface;
using Quorzel.Shared.UI.Chat;

[assembly: Quorzel.Entry<Quorzel.VoiceMessageButton>(order: 90)]

namespace Quorzel;

/// <summary>Stands where the send button is while nothing is written.</summary>
sealed class VoiceMessageButton : ChatInputButton
{
    public override string Icon => "microphone";

    public override bool StandsForSend => true;

    public override bool IsOffered => ChatHelper.IsVoiceMessagingEnabled() && !IsInVoiceRoom;

    /// <summary>Whoever is heard by the whole club, or listens to it, records nothing meanwhile.</summary>
    static bool IsInVoiceRoom =>
        ChatHelper.IsCurrentChatOfType(ChatHelper.CLUB_CHAT)
        && UniduxWrapper.State.GetState<ClubsState>().currentGroup?.group_voice is { } room
        && (room.IamSpeaker() || room.IamListener());

    public override SceneObject Build()
    {
        var face = new IconButton("Microphone", Icon) { Surface = new(Theme.Brass, Theme.Ink), Radius = Corners.Pill };
        face.Components.Add(new MicrophoneButton());
        StandOn(face);
        return face;
    }

    /// <summary>Pressing and holding does it all.</summary>
    public override void Press() { }
}
