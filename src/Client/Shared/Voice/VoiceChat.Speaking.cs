namespace Quorzel;

// The microphone is open only while the player is in a channel and may be heard.
public sealed partial class VoiceChat
{
    IHearing? microphone;
    VoiceCodec? codec;
    /// <summary>It could not be opened, and is not tried again before something changes.</summary>
    bool isDeaf;
    bool wasAnybodySpeaking, wasInputMuted, wasOutputMuted;
    string channelBeforeLosingFocus = "";

    protected override void InitializeOnAwake() => OurSceneManager.Resetting.Add(OnResetToSplash);

    protected override void Step()
    {
        var state = run.Value;
        if (state.LogoutAt <= Time.Unscaled)
            LogOut();
        if (IsConnectedToChannel && !state.IsInputMuted)
            Speak(state);
        else
            CloseMicrophone();
        var isAnybodySpeaking = Participants.Any(static participant => participant.SpeechDetected);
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
            (wasInputMuted, wasOutputMuted, channelBeforeLosingFocus) = (state.IsInputMuted, state.IsOutputMuted, state.Requested);
            SetInputMuted(true);
            SetOutputMuted(true);
            if (InputDevicePermissions.IsMicPermissionGranted())
                ExitAllChannelsAndLogout();
            return;
        }
        SetInputMuted(wasInputMuted);
        SetOutputMuted(wasOutputMuted);
        if (channelBeforeLosingFocus != "")
            ConnectToChannel(channelBeforeLosingFocus);
        channelBeforeLosingFocus = "";
    }

    protected override void WhenDestroyed() => CloseMicrophone();

    void Speak(Run state)
    {
        if (microphone is null && !isDeaf)
        {
            microphone = GameHost.Current.Platform.Microphone.Open();
            isDeaf = microphone is null;
        }
        if (microphone is null)
            return;
        codec ??= new();
        codec.Listen(microphone, MathF.Pow(10, state.InputVolume / 20f), (piece, samples) =>
        {
            state.Line!.Speak(piece);
            if (SignedIn.User is { } player)
                GetParticipant(player.id)?.Speak(samples);
        });
    }

    void CloseMicrophone()
    {
        microphone?.Dispose();
        codec?.Dispose();
        (microphone, codec, isDeaf) = (null, null, false);
    }
}
