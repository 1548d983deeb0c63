[assembly: Quorzel.TableButton<Quorzel.SpeakerGameButton>(Quorzel.ButtonGroup.MoreActions, order: 35)]

namespace Quorzel;

/// <summary>Turns the voices of the others on and off, at tables that have no room for its button.</summary>
sealed class SpeakerGameButton : TableButton
{
    public override string Icon => "volume";

    public override string Term => "voice_chat.voices";

    public override bool IsOffered => VoiceChatHelper.IsConnected() && !TableLayout.Current.HasRoomForVoice;

    public override void ButtonClicked() => VoiceControls.SpeakerButtonCallback();
}
