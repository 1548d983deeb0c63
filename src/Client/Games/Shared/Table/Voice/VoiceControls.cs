/*
 * Runs the voice panel of a player who sits at a voice table, and ends his voice connection when
 * he no longer plays or some time after the game. Change decides from connection and game state
 * whether the panel shows, whether it is still connecting and when to log out; Draw then paints
 * the two buttons. Connection events go through Reconnect to Change, while loudness and mute
 * events need just Draw. The static callbacks and IsMicrophoneOpen also serve the badge in
 * VoiceChatUI.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The player's own microphone and loudspeaker, at tables where players talk.</summary>
sealed class VoiceControls : StateWidget
{
    const float Inset = 8;

    /// <summary>Seconds for which players may go on talking about the game that is over.</summary>
    const double AfterGame = 300;

    /// <summary>
    /// Written by Reconnect and read by Change: after a failure the panel stops counting as
    /// connecting, so it hides instead of staying busy. Being static, it is shared by successive
    /// widgets.
    /// </summary>
    static readonly PerRun<bool> hasFailed = new(() => false);
    static readonly PerRun<Func<bool>> asksFirst = new(() => static () => false);

    /// <summary>Settles with the player what would be heard with him, such as the radio. False if there is nothing.</summary>
    public static Func<bool> AsksFirst
    {
        get => asksFirst.Value;
        set => asksFirst.Value = value;
    }

    /// <summary>
    /// mayBeMuted lets BeginMuted run once per widget; isOver remembers the last state seen, so
    /// that the logout timer starts once.
    /// </summary>
    bool mayBeMuted = true,
        isOver;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:players_info"];

    public required SceneObject controllersBackground { get; init; }
    public required IconButton micButton { get; init; }
    public required IconButton speakerButton { get; init; }

    /// <summary>Whoever hears nobody is not heard either.</summary>
    public static bool IsMicrophoneOpen => VoiceChat.IsMicrophoneOpen && !VoiceChat.IsOutputDeviceMuted;

    public static SceneObject Build(TableLayout places)
    {
        var (microphone, speaker) = (
            new IconButton("Microphone", "microphone") { Radius = Corners.Pill },
            new IconButton("Speaker", "volume") { Radius = Corners.Pill }
        );
        var panel = new SceneObject("Panel")
        {
            ActiveSelf = false,
            Components =
            {
                Theme.Panel.Image(Corners.Pill),
                new VerticalGroup { Spacing = Inset, Padding = new(Inset, Inset) },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { microphone, speaker },
        };
        return new SceneObject("VoiceControls")
        {
            Transform = { AnchoredPosition = places.Voice },
            Components =
            {
                new VoiceControls
                {
                    controllersBackground = panel,
                    micButton = microphone,
                    speakerButton = speaker,
                },
            },
            Children = { panel },
        };
    }

    public override void Change()
    {
        var (isConnected, isMine) = (VoiceChatHelper.IsConnected(), GameStore.IsVoiceGame() && GameStore.IAmPlaying());
        // Not connected, but expected to be, and no failure reported since the last status update.
        var isConnecting = !isConnected && VoiceChatHelper.PlayingInVoiceChatGame() && !hasFailed.Value;
        // Without room for the panel, the badge at the player's own seat takes over the
        // microphone.
        controllersBackground.SetActive(TableLayout.Current.HasRoomForVoice && isMine && (isConnected || isConnecting));
        speakerButton.Object.SetActive(isConnected);
        micButton.Object.GetOrAdd<BusyDots>().IsBusy = isConnecting;
        // The left side is read before the assignment, so this compares the old value with the new
        // and is true just when the game ends or the next one begins.
        if (isOver != (isOver = isMine && GameStore.InState("after_hands")))
        {
            // A new game calls off the pending logout. At the end of a game this clears an earlier
            // timer before a new one starts.
            CancelCalls(VoiceChat.ExitAllChannelsAndLogout);
            if (isOver)
                CallLater(VoiceChat.ExitAllChannelsAndLogout, AfterGame);
        }
        if (!isConnected)
            return;
        if (!isMine)
        {
            // The seat is free, though its player still looks on.
            VoiceChat.ExitAllChannelsAndLogout();
            return;
        }
        Draw();
        // Reached only when connected and seated, so the muting acts on a live channel.
        if (mayBeMuted)
            BeginMuted();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        micButton.Component.OnClickWithNoThrottle(MicButtonCallback);
        speakerButton.Component.OnClickWithNoThrottle(SpeakerButtonCallback);
        Listen(VoiceChat.OnConnectionStatusUpdated, () => Reconnect(hasFailed: false));
        Listen(VoiceChat.OnConnectionFailsToRecover, () => Reconnect(hasFailed: true));
        // These three leave the panel's visibility alone, so they skip Change and its logout
        // checks.
        Listen(VoiceChat.OnChannelSpeakersAudioEnergyChanged, Draw);
        Listen(VoiceChat.OnInputDeviceMutedStatusChanged, Draw);
        Listen(VoiceChat.OnOutputDeviceMutedStatusChanged, Draw);
    }

    void Reconnect(bool hasFailed)
    {
        // The parameter hides the field of the same name, hence the class name. The field must be
        // set before Change reads it.
        VoiceControls.hasFailed.Value = hasFailed;
        Change();
        GameEventManager.TriggerEvent("change:buttons");
    }

    void Draw()
    {
        // The voice events call this directly, without the connection check in Change.
        if (!VoiceChatHelper.IsConnected())
            return;
        var (hears, speaks) = (!VoiceChat.IsOutputDeviceMuted, SignedIn.User is { } player && VoiceChat.IsPlayerIdSpeaking(player.id));
        Show(micButton, IsMicrophoneOpen ? "microphone" : "microphone-off", IsMicrophoneOpen, speaks);
        Show(speakerButton, hears ? "volume" : "volume-off", hears, isSpeaking: false);
    }

    static void Show(IconButton button, string icon, bool isOpen, bool isSpeaking)
    {
        var look = VoiceChatUI.Look(isOpen, isSpeaking);
        // Open and closed have different looks, so an equal surface means that the icon is right
        // too. This spares a redraw at each loudness event.
        if (button.Surface == look)
            return;
        button.Surface = look;
        button.Icon = icon;
    }

    /// <summary>Where the server wants it so, nobody is heard before he chooses to be.</summary>
    void BeginMuted()
    {
        // Cleared before the conditions are tested, so a later change of settings or state cannot
        // mute a player in the middle of his talk.
        mayBeMuted = false;
        // Muting needs the setting or a competition, and is skipped in either case if the
        // microphone already counts as on.
        if ((SignedIn.Settings is not { mute_voice_games_mic: true } && !GameStore.IsCompetition()) || GameStore.IsMicrophoneOn())
            return;
        VoiceChatHelper.SetMuteSelf(true);
        VoiceChat.MuteOutputDevice();
        ToastMessage.ShowText(I18n.T("ingame.voice.muted"));
    }

    internal static void SpeakerButtonCallback()
    {
        VoiceChatHelper.ToggleMuteChannel();
        // Read after the toggle, so the message tells the new state.
        ToastMessage.ShowText(I18n.T(VoiceChat.IsOutputDeviceMuted ? "voice_chat.channel_muted" : "voice_chat.channel_unmuted"));
    }

    internal static void MicButtonCallback()
    {
        // An input that is not muted and yet not open is treated like a missing permission:
        // toggling would not help. Otherwise AsksFirst may take over by returning true, and the
        // toggle is then left out here.
        if (!InputDevicePermissions.IsMicPermissionGranted() || (!VoiceChat.IsInputDeviceMuted && !VoiceChat.IsMicrophoneOpen))
            PopupsScheduler.Show(
                new BasePopup("insufficient_permissions")
                {
                    Header = I18n.T("error"),
                    Message = I18n.T("chat.microphone_permission_denied_error"),
                }
            );
        else if (!AsksFirst())
            VoiceChatHelper.ToggleMuteSelf();
    }
}
