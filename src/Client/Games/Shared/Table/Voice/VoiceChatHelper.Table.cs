using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Talking at the player's own table.
public static partial class VoiceChatHelper
{
    /// <summary>So quiet that nobody hears it.</summary>
    const int Silence = -50;

    public static bool PlayingInVoiceChatGame() => GameStore.IsVoiceGame() && GameStore.IAmPlaying() && !GameStore.InState("after_hands");

    public static bool IsConnected() =>
        VoiceChat.IsConnectedToChannel && GameStore.GameID is { } table && VoiceChat.MainActiveChannel == VoiceChat.GameChannel(table);

    /// <param name="UIIndex">The seat on the screen.</param>
    public static VoiceParticipant? GetParticipant(int UIIndex) =>
        IsConnected() && GameStore.GetPlayerID(UIIndex) is { } id ? VoiceChat.GetParticipant(id) : null;

    /// <summary>For the player here only.</summary>
    public static void AdjustPlayerVolume(int UIIndex, float volume)
    {
        if (GetParticipant(UIIndex) is not { } participant)
            return;
        participant.LocalVolume = (int)volume;
        VoiceChat.OnChannelParticipantsMutedValuesChanged.Raise();
    }

    public static void ToggleMuteSelf() => SetMuteSelf(!VoiceChat.IsInputDeviceMuted);

    public static void SetMuteSelf(bool mute)
    {
        if (!IsConnected())
            return;
        if (mute)
            VoiceChat.MuteInputDevice();
        else
            VoiceChat.UnmuteInputDevice();
    }

    /// <summary>Whoever hears nobody is not heard either.</summary>
    public static void ToggleMuteChannel()
    {
        if (!IsConnected())
            return;
        if (VoiceChat.IsOutputDeviceMuted)
            VoiceChat.UnmuteOutputDevice();
        else
            VoiceChat.MuteOutputDevice();
        VoiceChat.SetInputDeviceVolume(
            VoiceChat.IsOutputDeviceMuted ? Silence
            : int.TryParse(StorageHelper.ReadStorage(StorageHelper.MicrophoneVolume), out var volume) ? volume
            : 0
        );
    }

    /// <summary>In a game, which goes on without voices, it lies in nobody's way.</summary>
    public static void ShowErrorPopup()
    {
        if (GameStore.IAmPlaying())
            ToastMessage.ShowText(I18n.T("voice_chat.connection_error"));
        else
            PopupsScheduler.Show(new BasePopup("voice_chat_error") { Message = I18n.T("voice_chat.connection_error") });
    }

    /// <summary>A game for talking costs a ticket, so the player is asked first.</summary>
    public static void AskForConsent(Action agreed)
    {
        const string question = "voice_chat_consent";
        var tickets = SignedIn.User?.voice_chat_tickets ?? 0;
        PopupsScheduler.Show(
            new BasePopup(question)
            {
                Header = I18n.T(
                    "voice_chat.consent_popup.tickets_left",
                    "AMOUNT",
                    tickets.ToString(System.Globalization.CultureInfo.InvariantCulture),
                    count: tickets
                ),
                Message = I18n.T("voice_chat.consent_popup.content"),
                Spends = true,
                Buttons =
                [
                    new()
                    {
                        Title = I18n.T("home.play_now"),
                        Callback = () =>
                        {
                            PopupsScheduler.Dismiss(question);
                            agreed();
                        },
                    },
                ],
            }
        );
    }

    /// <summary>Tells the player that the game has cost a ticket.</summary>
    public static IEnumerator<Wait> TriggerConsumptionAnimation()
    {
        yield return Wait.Seconds(2);
        if (OurSceneManager.GetActiveScene().Contains("InGame", StringComparison.Ordinal))
            ToastMessage.ShowText(I18n.T("voice_chat.ticket_consumed"));
    }
}
