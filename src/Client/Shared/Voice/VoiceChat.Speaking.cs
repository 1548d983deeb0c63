/*
 * Runs the voice chat from step to step: it logs out when the time has come, opens or closes the
 * microphone and reports who speaks. Speak reads the microphone through the codec and sends each
 * piece over the line. When the window is paused, the mute settings and the channel are put aside,
 * and they are taken up again on return.
 */
namespace Quorzel;

// The microphone is open only while the player is in a channel and may be heard.
public sealed partial class VoiceChat
{
    /// <summary>Seconds after which a microphone that could not be opened is tried again: one may have been plugged in.</summary>
    const double BetweenTries = 10;

    IHearing? microphone;
    VoiceCodec? codec;
    double nextTry;
    bool wasAnybodySpeaking,
        wasInputMuted,
        wasOutputMuted;

    /// <summary>The others hear what the player says.</summary>
    public static bool IsMicrophoneOpen => Instance is { microphone: not null };

    protected override void InitializeOnAwake() => OurSceneManager.Resetting.Add(OnResetToSplash);

    protected override void Step()
    {
        var state = run.Value;
        // Without a planned logout LogoutAt is null, and the comparison is false.
        if (state.LogoutAt <= Time.Unscaled)
            LogOut();
        if (IsConnectedToChannel && !state.IsInputMuted)
            Speak(state);
        else
            CloseMicrophone();
        var isAnybodySpeaking = Participants.Any(static participant => participant.SpeechDetected);
        // Raised once more after the last speaker falls silent, so that listeners learn of the
        // end.
        if (isAnybodySpeaking || wasAnybodySpeaking)
            OnChannelSpeakersAudioEnergyChanged.Raise();
        wasAnybodySpeaking = isAnybodySpeaking;
    }

    /// <summary>Nobody is heard while the window is out of sight.</summary>
    protected override void WhenPaused(bool paused)
    {
        var state = run.Value;
        if (state.Line is null)
            return;
        if (paused)
        {
            (wasInputMuted, wasOutputMuted) = (state.IsInputMuted, state.IsOutputMuted);
            SetInputMuted(true);
            SetOutputMuted(true);
            // Read before the exit, which clears both Requested and LeftForAWhile.
            var channel = state.Requested;
            if (InputDevicePermissions.IsMicPermissionGranted())
                ExitAllChannelsAndLogout();
            state.LeftForAWhile = channel;
            return;
        }
        SetInputMuted(wasInputMuted);
        SetOutputMuted(wasOutputMuted);
        if (state.LeftForAWhile == "")
            return;
        // Set before connecting, because GoWhereRequested clears it on arrival, which may be at
        // once.
        IsComingBack = true;
        ConnectToChannel(state.LeftForAWhile);
    }

    protected override void WhenDestroyed() => CloseMicrophone();

    void Speak(Run state)
    {
        if (microphone is null)
        {
            if (Time.Unscaled < nextTry)
                return;
            nextTry = Time.Unscaled + BetweenTries;
            microphone = GameHost.Current.Platform.Microphone.Open();
            if (microphone is null)
                return;
            OnInputDeviceMutedStatusChanged.Raise();
        }
        codec ??= new();
        // Decibels become a factor: 0 gives 1, 20 gives 10 and -20 gives 0.1.
        codec.Listen(microphone, MathF.Pow(10, state.InputVolume / 20f), (piece, samples) =>
        {
            state.Line!.Speak(piece);
            if (SignedIn.User is { } player)
                GetParticipant(player.id)?.Speak(samples);
        });
    }

    /// <summary>
    /// Called at each step without speech to send, so it must bear repetition. Clearing nextTry
    /// lets the next Speak try at once instead of waiting out the 10 seconds.
    /// </summary>
    void CloseMicrophone()
    {
        nextTry = 0;
        if (microphone is null)
            return;
        microphone.Dispose();
        codec?.Dispose();
        (microphone, codec) = (null, null);
        OnInputDeviceMutedStatusChanged.Raise();
    }
}
